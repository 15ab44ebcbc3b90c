/*
 * Defines the requests that the alliance windows send, and the few that need more than sending.
 * Lending a hero is the involved one: lend() notes how the call stood, and when the server agrees
 * count() adds the hero to the figures and announces the change, unless they have moved meanwhile.
 */
#include "features/alliance/Alliance.h"
#include "features/alliance/AllianceRule.h"
#include "game/core/GameManager.h"
#include "game/goods/BagManager.h"

namespace {
constexpr Milliseconds listPause = 3000;

TapTooMany lent;
std::optional<SupportVo> before;  // as the call stood when the hero set out

// A server that has told the call anew since has counted him itself.
void count(const U10837& /*reply*/, const P10837& ask) {
  AllianceChatDataManager& board = AllianceFacade::allianceChatDataManager;
  const SupportVo* now = board.support(ask.mqId);
  const Ref<GoodsItemVo> hero = bagManager.heroDic.get(static_cast<int32_t>(ask.ItemList.front().id));
  // Comes before the early return, so that the pause between two loans begins even when nothing is
  // counted here.
  lent.changed();
  // An empty note also differs from any figures, so a call that was unknown at sending is not
  // counted.
  if (!now || !hero || before != *now) return;
  SupportVo support = *now;
  // A call at 2 heroes and 900 troops becomes 3 and 1300 with a hero whose maxHp() is 400.
  ++support.nowHeroNum, support.nowSupportNum += hero->maxHp();
  board.setSupport(ask.mqId, support);
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_CHAT_UPDATE);
}

Request<P10837, U10837> lending{{.succeeded = count}};
}  // namespace

Request<P10831, U10831> AllianceFacade::search;
// Who is taken in hears 10800, and all else follows from it.
Request<P10810, U10810> AllianceFacade::create{{.succeeded = [] { App::socket.send(P10800()); }, .quiet = true}};
Request<P10812, U10812> AllianceFacade::quit;
Request<P10813, U10813> AllianceFacade::setTerms{{.lost = "服务器没有回应，联盟设置可能没有保存！"}};
Request<P10815, U10815> AllianceFacade::join;
Request<P10816, U10816> AllianceFacade::invite;
Request<P10820, U10820> AllianceFacade::makeLeader;
Request<P10821, U10821> AllianceFacade::makeDeputy;
Request<P10825, U10825> AllianceFacade::remove;
Request<P10809, U10809> AllianceFacade::answer;
Request<P10836, U10836> AllianceFacade::askSupport{{.quiet = true}};

void AllianceFacade::askList() {
  if (listDataManager.askedForList) return;
  // Starts the pause when the request is sent, not when the answer comes.
  listDataManager.askedForList.changed(listPause);
  // A cup above 65535 is sent as 65535.
  App::socket.send(P10832{.honor = AllianceRule::asHonor(GameManager::playerVo->cup)});
}

void AllianceFacade::look(const ClanId& clan) {
  // Set before sending, so it is in place when the answer arrives.
  listDataManager.wanted = clan;
  App::socket.send(P10830{.clan = clan});
}

void AllianceFacade::lend(uint32_t entry, int32_t heroId, BitmapButton* button) {
  if (lent) return;
  lending.send({.mqId = entry, .ItemList = {{static_cast<uint32_t>(heroId)}}}, button, [entry] {
    const SupportVo* support = allianceChatDataManager.support(entry);
    before = support ? std::optional(*support) : std::nullopt;
  });
}
