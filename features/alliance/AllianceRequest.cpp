#include "features/alliance/Alliance.h"
#include "features/alliance/AllianceRule.h"
#include "game/core/GameManager.h"
#include "game/ui/TapTooMany.h"

namespace {
constexpr Milliseconds listPause = 3000;

TapTooMany lent;
Request<P10837, U10837> lending{{.succeeded = [] { lent.changed(); }}};
}  // namespace

// Who is taken in hears 10800, and all else follows from it.
Request<P10810, U10810> AllianceFacade::create{{.succeeded = [] { App::socket.send(P10800()); }}};
Request<P10812, U10812> AllianceFacade::quit;
Request<P10815, U10815> AllianceFacade::join;
Request<P10816, U10816> AllianceFacade::invite;
Request<P10820, U10820> AllianceFacade::makeLeader;
Request<P10821, U10821> AllianceFacade::makeDeputy;
Request<P10825, U10825> AllianceFacade::remove;
Request<P10809, U10809> AllianceFacade::answer;
Request<P10836, U10836> AllianceFacade::askSupport;

void AllianceFacade::askList() {
  static Milliseconds next = 0;
  if (Clock::now() < next && !listDataManager.pushAllianceList.empty()) return;
  next = Clock::now() + listPause;
  App::socket.send(P10832{.honor = AllianceRule::asHonor(GameManager::playerVo->cup)});
}

void AllianceFacade::look(const ClanId& clan) {
  listDataManager.wanted = clan;
  App::socket.send(P10830{.clan = clan});
}

void AllianceFacade::lend(uint32_t entry, int32_t heroId, BitmapButton* button) {
  if (!lent) lending.send({.mqId = entry, .ItemList = {{static_cast<uint32_t>(heroId)}}}, button);
}
