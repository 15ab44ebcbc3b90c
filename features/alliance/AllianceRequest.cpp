#include "features/alliance/AllianceRequest.h"

#include <algorithm>

#include "game/core/GameManager.h"
#include "game/ui/TapTooMany.h"
#include "game/window/Request.h"

namespace {
constexpr Milliseconds listPause = 3000;

// Who is taken in hears 10800, and all else follows from it.
Request<P10810, U10810> creation{{.succeeded = [] { App::socket.send(P10800()); }}};
Request<P10812, U10812> leaving;
Request<P10815, U10815> joining;
Request<P10816, U10816> invitation;
Request<P10820, U10820> leadership;
Request<P10821, U10821> deputyship;
Request<P10825, U10825> removal;
Request<P10809, U10809> answering;
Request<P10836, U10836> supportCall;
TapTooMany lent;
Request<P10837, U10837> lending{{.succeeded = [] { lent.changed(); }}};

template <class Ask, class Answer>
void about(Request<Ask, Answer>& request, const PlayerId& player) {
  Ask ask;
  ask.player = player;
  request.send(ask);
}
}  // namespace

uint32_t AllianceRequest::asHonor(int64_t honor) { return static_cast<uint32_t>(std::clamp<int64_t>(honor, 0, 65535)); }

void AllianceRequest::create(const P10810& terms, BitmapButton* button) { creation.send(terms, button); }
void AllianceRequest::search(const std::string& name) { App::socket.send(P10831{.clanName = name}); }

void AllianceRequest::askList() {
  static Milliseconds next = 0;
  if (Clock::now() < next && !AllianceFacade::listDataManager.pushAllianceList.empty()) return;
  next = Clock::now() + listPause;
  App::socket.send(P10832{.honor = asHonor(GameManager::playerVo->cup)});
}

void AllianceRequest::look(const ClanId& clan) {
  AllianceFacade::listDataManager.wanted = clan;
  App::socket.send(P10830{.clan = clan});
}

void AllianceRequest::join(const ClanId& clan, BitmapButton* button) { joining.send({.clan = clan}, button); }
void AllianceRequest::quit(BitmapButton* button) { leaving.send({}, button); }
void AllianceRequest::saveTerms(const AllianceDataManager::Terms& terms) {
  App::socket.send(
      P10813{.applyType = static_cast<uint32_t>(terms.applyType), .desc = terms.desc, .condHonor = asHonor(terms.condHonor)});
}
void AllianceRequest::invite(const PlayerId& player) { about(invitation, player); }
void AllianceRequest::makeLeader(const PlayerId& member) { about(leadership, member); }
void AllianceRequest::makeDeputy(const PlayerId& member) { about(deputyship, member); }
void AllianceRequest::remove(const PlayerId& member) { about(removal, member); }

void AllianceRequest::answer(const U10805Mq& entry, bool accepts, BitmapButton* button) {
  answering.send({.mqType = entry.type, .mqId = entry.id, .actionId = accepts ? 1u : 2u}, button);
}
void AllianceRequest::askOnline() { App::socket.send(P10841()); }
void AllianceRequest::askRanking() { App::socket.send(P10860()); }
void AllianceRequest::askSupport(const std::string& words, BitmapButton* button) { supportCall.send({.msg = words}, button); }
void AllianceRequest::lend(uint32_t entry, int32_t heroId, BitmapButton* button) {
  if (!lent) lending.send({.mqId = entry, .ItemList = {{static_cast<uint32_t>(heroId)}}}, button);
}
