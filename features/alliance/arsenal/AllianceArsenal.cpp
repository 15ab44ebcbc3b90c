/*
 * Runs the alliance's technologies: stores what the server tells of them, and raises one after
 * checking that this is possible. upgrade() goes through the hindrances in order, and either sends
 * the request or shows the first thing that stands in the way. The results go out as messages, to
 * which the panels listen.
 */
#include "features/alliance/arsenal/AllianceArsenal.h"

#include "features/alliance/Alliance.h"
#include "features/alliance/arsenal/AllianceArsenalPanel.h"
#include "features/alliance/discuss/Discuss.h"
#include "game/core/GameManager.h"
#include "game/shop/Cooldown.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
AllianceArsenalDataManager& data() { return AllianceArsenalFacade::dataManager; }

Request<P10252, U10252> clear{{.succeeded = [](const U10252&, const P10252&) {
  // Clears the queue's end time at once, without waiting for the server to tell the list again.
  data().queue.told.ts = {};
  App::gameBus.sendMsg(ArsenalMsg::ARMY_INFO_LOADED);
}}};

void tellTooLow() {
  // Other members only get the message; the leader is offered the way to the window where the
  // building can be raised.
  if (GameManager::alliance.post < AlliancePost::LEADER)
    return Message::show("主公，当前联盟科技已超过联盟军备所等级，请提升联盟军备所等级喔");
  const auto go = [] {
    WindowManager::openWindow(WindowName::ALLIANCE_DISCUSS, {}, WindowName::ALLIANCE_ARSENAL);
    WindowManager::closeWindow(WindowName::ALLIANCE_ARSENAL);  // only now: it is asked where it goes back to
  };
  Alert::showMsg("主公，当前联盟科技已超过联盟军备所等级，是否前往升级？", go,
                 {.goesBy = [] { return GameManager::alliance.post; }});
}
}  // namespace

// Success changes no level here; it only announces which technology was raised, by the key that
// its card also computes.
Request<P10251, U10251> AllianceArsenalFacade::raise{
    {.succeeded = [](const U10251&,
                     const P10251& asked) { App::gameBus.sendMsg(ArsenalMsg::ARMY_UPDATED, keyOf(asked.troop, asked.tech)); },
     .anyButZero = true}};

void AllianceArsenalFacade::offerToClear() {
  // Time and index are read through functions, so they are those of the queue when it is asked,
  // not when the offer is made.
  Cooldown::offerToEnd([] { return data().queue.told.ts; }, [] { clear.send({.queueIdx = data().queue.told.idx}); });
}

void AllianceArsenalFacade::upgrade(const U10250List& technology, BitmapButton* button) {
  // The row of the level to come: for a technology at level 4, that of level 5. No row means that
  // it is at its highest.
  const AllianceArsenalConfig* next = leagueArsenal.find(static_cast<int>(technology.troop), static_cast<int>(technology.tech),
                                                         static_cast<int>(technology.lev) + 1);
  if (!next) return Message::show(TechText::highest, 1);
  if (!data().queue.queueUsable()) return offerToClear();
  const DiscussBuildVo* building = DiscussFacade::dataManager.getBuildVo(AllianceBuildType::ARSENAL);
  // The building must have reached the level that the next row demands; a building not known
  // counts as too low.
  if (!building || building->lev < next->level) return tellTooLow();
  raise.send({.troop = technology.troop, .tech = technology.tech}, button);
}

void AllianceArsenalFacade::init() {
  App::socket.addCMD<U10250>([](const U10250& told) {
    if (!GameManager::alliance) return;  // an answer to who has left since
    data().armyInfo = told.list;
    // Only the first queue is used, and an empty list resets it.
    data().queue.told = told.queue.empty() ? WorkQueue() : told.queue.front();
    App::gameBus.sendMsg(ArsenalMsg::ARMY_INFO_LOADED);
  });
  WindowManager::bind<AllianceArsenalPanel>(WindowName::ALLIANCE_ARSENAL);
}
