/*
 * Handles the arsenal's technologies between the server, the stored data and the window. Answers
 * to P10200 replace the stored list and queue and are announced on the game bus; upgrade() checks
 * that data before it sends a request. init() has to run before the window is opened or the first
 * answer arrives, because it binds both.
 */
#include "features/city/arsenal/Arsenal.h"

#include "features/city/City.h"
#include "features/city/arsenal/ArsenalPanel.h"
#include "game/core/StringTool.h"
#include "game/shop/Cooldown.h"
#include "game/tables/Growth.h"
#include "game/window/Alert.h"
#include "game/window/GotoWindow.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/City.h"

namespace {
ArsenalDataManager& data() { return ArsenalFacade::dataManager; }

Request<P10204, U10204> clear{{.succeeded = [](const U10204&, const P10204&) {
  // Empties the waiting time locally, without asking for the whole list again.
  data().queue.told.ts = {};
  App::gameBus.sendMsg(ArsenalMsg::ARMY_INFO_LOADED);
}}};

void offerHigherBuilding(int lev) {
  Alert::showMsg(StringTool::changeTxt("需要兵工院达到{0}级,是否前往升级", lev), [] {
    WindowManager::closeWindow(WindowName::ARSENAL_PANEL);
    WindowManager::openWindow(WindowName::BUILDLIST_VIEW, 2);
  });
}
}  // namespace

// The answer itself is not read: the troop to announce comes from the request that was sent.
Request<P10201, U10201> ArsenalFacade::raise{
    {.succeeded = [](const U10201&,
                     const P10201& asked) { App::gameBus.sendMsg(ArsenalMsg::ARMY_UPDATED, static_cast<int>(asked.troop)); },
     .anyButZero = true}};

void ArsenalFacade::offerToClear() {
  // Both functions read the queue when they are called, so they use what the server told last.
  Cooldown::offerToEnd([] { return data().queue.told.ts; }, [] { clear.send({.queueIdx = data().queue.told.idx}); });
}

void ArsenalFacade::upgrade(const U10200List& technology, BitmapButton* button) {
  const int type = static_cast<int>(technology.type), lev = static_cast<int>(technology.lev);
  const TroopUpRow* step = troopUp.find(type, lev);
  // The checks run from final to curable: nothing left to raise, then a busy queue, then a
  // building that is too low. Only the first that fails is reported, and the price is not among
  // them.
  if (lev >= highest || !step) return Message::show(TechText::highest, 1);
  if (!data().queue.queueUsable()) return offerToClear();
  if (CityFacade::dataManager.getBuildVo(BuildId::ARSENAL).level < step->needBuildLev)
    return offerHigherBuilding(step->needBuildLev);
  raise.send({.troop = technology.type}, button);
}

void ArsenalFacade::init() {
  App::socket.addCMD<U10200>([](const U10200& told) {
    data().armyInfo = told.list;
    // Only the first queue counts; an empty list puts a default one in its place, so front() is
    // never called on nothing.
    data().queue.told = told.queue.empty() ? WorkQueue() : told.queue.front();
    App::gameBus.sendMsg(ArsenalMsg::ARMY_INFO_LOADED);
  });
  WindowManager::bind<ArsenalPanel>(WindowName::ARSENAL_PANEL);
  Unfinished::bind(TaskWindowType::ARSENAL, [] {
    // Counts as one open task only if the building has been raised above level 0 and the queue can
    // take work.
    return CityFacade::dataManager.getBuildVo(BuildId::ARSENAL).level > 0 && data().queue.queueUsable() ? 1 : 0;
  });
}
