/*
 * Connects the city's scene with the game bus and the server. Server messages go to the data
 * managers, bus messages to the controller, which passes them on to the panel or its building
 * layer. Marks over buildings take a way of their own: they are stored first and drawn only if the
 * city is shown. CityFacade::init ties all this together and has to run before GAME_START is sent,
 * or nobody opens the city.
 */
#include "features/city/City.h"

#include "features/city/BuildQueues.h"
#include "features/city/CityPanel.h"
#include "features/city/CityRule.h"
#include "features/hud/MainFacade.h"
#include "game/core/BaseController.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/protocol/Building.h"
#include "game/protocol/Player.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"

namespace {
CityDataManager& data() { return CityFacade::dataManager; }
GameSoundManager& sounds() { return GameSoundManager::getInstance(); }

// Holds the panel while the city is open. Code that touches view() directly asks hasShow() first,
// since messages also come while there is no panel.
class CityController : public ViewController<CityPanel> {
 public:
  CityController() : ViewController(true) {}

  void registerEvent() override {
    using namespace CityMsg;
    App::gameBus.registerMsg(GameEvent::GAME_START, {this, &CityController::gameStart});
    App::gameBus.registerMsg(GameEvent::ACTIVATE, [] { sounds().activeSoundPlay(); });
    App::gameBus.registerMsg(GameEvent::DEACTIVATE, [] { sounds().stopAll(); });
    App::gameBus.registerMsg(OPEN_CITY, {this, [this] { openHandler(); }});
    App::gameBus.registerMsg(CLOSE_CITY, {this, [this] { closeHandler(); }});
    App::gameBus.registerMsg(ENTER_CITY, {this, &CityController::enterCity});
    App::gameBus.registerMsg(EXIT_CITY, {this, &CityController::exitCity});
    viewHears(HARVESTED, &CityPanel::harvested);
    viewHears(SHOW_BUILDING, &CityPanel::showBuilding);

    layerHears(CITY_BUILDLIST_START, &CityBuildLayer::cityBuildListInit);
    layerHears(CITY_BUILD_UPDATE, &CityBuildLayer::cityBuildUpdate);
    // The message brings only an id, so the building is looked up here, at the moment it is to be
    // added.
    viewHears(ADD_ONE_BUILD, [](CityPanel& city, int id) { city.buildLayer().addOneBuild(data().find(id)); });
    layerHears(ADD_ONE_PEOPLE, &CityBuildLayer::addOnePeople);
    viewHears(PlayerMsg::MAINUI_PLAYERVO_UPDATE, [](CityPanel& city) {  // a little later: it may be announced first
      App::timer.doOnce(1, {&city.buildLayer(), &CityBuildLayer::addUnlocked});
    });
    viewHears(FARM_UPDATE, [](CityPanel& city) { city.buildLayer().updateMarks(BuildId::FARM); });
    viewHears(MARKET_UPDATE, [](CityPanel& city) { city.buildLayer().updateMarks(BuildId::MARKET); });

    mark(CHARGE_TIP_NUM, [](CityMarks& marks, int num) { marks.tipNum = num; });
    mark(ADD_MESSAGE_EFFECT, [](CityMarks& marks) { marks.message = true; });
    mark(REMOVE_MESSAGE_IMAGE, [](CityMarks& marks) { marks.message = false; });
    mark(ADD_HARVEST_EFFECT, [](CityMarks& marks) { marks.support = true; });
    mark(REMOVE_HARVEST_IMAGE, [](CityMarks& marks) { marks.support = false; });
  }

 private:
  // Spares a lambda for each message: the panel that viewHears hands over is swapped for its
  // building layer, and the method gets the message's data unchanged.
  template <class... Data, class Method>
  void layerHears(const Msg<Data...>& message, Method method) {
    viewHears(message, [method](CityPanel& city, const Data&... data) { (city.buildLayer().*method)(data...); });
  }
  // Kept also while the city isn't shown.
  template <class... Data, class Act>
  void mark(const Msg<int, Data...>& message, Act act) {
    // The stored marks change in either case, so a mark raised while the city is closed isn't
    // lost. Only the redrawing needs a view.
    App::gameBus.registerMsg(message, {this, [this, act](int building, const Data&... data) {
                                         act(CityFacade::dataManager.marks(building), data...);
                                         if (hasShow()) view()->buildLayer().updateMarks(building);
                                       }});
  }

  void gameStart() {
    App::socket.send(P10010());
    App::socket.send(P10300());
    // OPEN_CITY has to come before ENTER_CITY, because enterCity gives up as long as there is no
    // view.
    App::gameBus.sendMsg(CityMsg::OPEN_CITY);
    App::gameBus.sendMsg(CityMsg::ENTER_CITY);
    sounds().playBgSound();
  }
  void enterCity() {
    if (!hasShow()) return;
    view()->showCity();
    App::gameBus.sendMsg(MainMsg::OPEN_MAIN_TOTAL_UI);
  }
  void exitCity() {
    // Without a view the main UI is left alone too, just as in enterCity, so the scene and the UI
    // change together.
    if (!hasShow()) return;
    view()->hideCity();
    App::gameBus.sendMsg(MainMsg::HIDE_MAIN_TOTAL_UI);
  }
};
}  // namespace

int CityFacade::getLevelOpen(int code) { return CityRule::getLevelOpen(code); }
int CityFacade::getGuided(const std::string& buttonId) { return CityRule::getGuided(buttonId); }
std::string harvestGoal(int goodsType) { return "goods_" + std::to_string(goodsType); }

void CityFacade::init() {
  // Static, because the handlers registered on the bus keep its address after init has returned.
  static CityController controller;
  controller.registerEvent();
  App::socket.addCMD<U10010>({&dataManager, &CityDataManager::updateAvoidWarData});
  // Takes changes to single buildings. The list of them all comes with U10300, which BuildFacade
  // handles since it carries the queues as well.
  App::socket.addCMD<U10301>([](const U10301& message) { dataManager.updateBuild(message.updateList); });
  App::socket.addCMD<U10315>([] {});
  BuildFacade::init();
}
