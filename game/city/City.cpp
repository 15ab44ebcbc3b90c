/*
 * Joins the socket and the message bus to the city's data and its panel. Socket answers go to the
 * data manager, while bus messages go through one controller, which reaches the building layer
 * only while the panel is shown. Signs over a building are stored in the data first, so they do
 * not depend on an open panel. CityFacade::init() must run before the first of these messages is
 * posted, since the bus keeps nothing for late listeners.
 */
#include "game/city/City.h"

#include "game/city/BuildQueues.h"
#include "game/city/CityPanel.h"
#include "game/core/BaseController.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr const char* openMainUi = "MainMsg_open_main_total_ui";
constexpr const char* hideMainUi = "MainMsg_hide_main_total_ui";

CityDataManager& data() { return CityFacade::dataManager; }
GameSoundManager& sounds() { return GameSoundManager::getInstance(); }

class CityController : public ViewController<CityPanel> {
 public:
  // With true the base class drops the panel at each close: view() is null from then on, and the
  // next open makes a new one.
  CityController() : ViewController(true) {}

  void registerEvent() override {
    using namespace CityMsg;
    App::gameBus.registerMsg(GameEvent::GAME_START, {this, &CityController::gameStart});
    App::gameBus.registerMsg(GameEvent::ACTIVATE, [] { sounds().activeSoundPlay(); });
    App::gameBus.registerMsg(GameEvent::DEACTIVATE, [] { sounds().stopAll(); });
    App::gameBus.registerMsg(OPEN_CITY, {this, &CityController::openHandler});
    App::gameBus.registerMsg(CLOSE_CITY, {this, &CityController::closeHandler});
    App::gameBus.registerMsg(ENTER_CITY, {this, &CityController::enterCity});
    App::gameBus.registerMsg(EXIT_CITY, {this, &CityController::exitCity});
    App::gameBus.registerMsg(HARVESTED, {this, &CityController::harvested});

    show(CITY_BUILDLIST_START, [](CityBuildLayer& city, const Value&) { city.cityBuildListInit(); });
    show(CITY_BUILD_UPDATE, [](CityBuildLayer& city, const Value& vo) { city.cityBuildUpdate(vo.to<Ref<CityBuildVo>>()); });
    // This message brings only the building's id, so the record is looked up in the data;
    // CITY_BUILD_UPDATE carries the record itself.
    show(ADD_ONE_BUILD, [](CityBuildLayer& city, const Value& id) { city.cityBuildUpdate(data().find(id.to<int>())); });
    show(ADD_ONE_PEOPLE, [](CityBuildLayer& city, const Value& vo) { city.addOnePeople(vo.to<Ref<CityBuildVo>>()); });
    show(PlayerMsg::MAINUI_PLAYERVO_UPDATE, [](CityBuildLayer& city, const Value&) { city.addUnlocked(); });
    show(FARM_UPDATE, [](CityBuildLayer& city, const Value&) { city.updateMarks(BuildId::FARM); });
    show(MARKET_UPDATE, [](CityBuildLayer& city, const Value&) { city.updateMarks(BuildId::MARKET); });

    // Element 0 is the building, which mark() reads for every sign; the number follows it.
    mark(CHARGE_TIP_NUM, [](CityMarks& marks, const Value& more) { marks.tipNum = more.at(1).to<int>(); });
    mark(ADD_MESSAGE_EFFECT, [](CityMarks& marks, const Value&) { marks.message = true; });
    mark(REMOVE_MESSAGE_IMAGE, [](CityMarks& marks, const Value&) { marks.message = false; });
    mark(ADD_HARVEST_EFFECT, [](CityMarks& marks, const Value&) { marks.support = true; });
    mark(REMOVE_HARVEST_IMAGE, [](CityMarks& marks, const Value&) { marks.support = false; });
  }

 private:
  using Show = void (*)(CityBuildLayer& city, const Value& data);
  // Registers a change to the building layer. It is dropped while the panel is closed, because
  // view() may then be null.
  void show(const char* name, Show act) {
    App::gameBus.registerMsg(name, {this, [this, act](const Value& data) {
                                      if (hasShow()) act(view()->buildLayer(), data);
                                    }});
  }
  using Mark = void (*)(CityMarks& marks, const Value& data);
  // Registers a sign over a building. Unlike show(), it changes the stored marks even without a
  // panel and only then redraws that one building.
  void mark(const char* name, Mark act) {
    // The parameter is not called data, as that would hide the data() helper needed below.
    App::gameBus.registerMsg(name, {this, [this, act](const Value& message) {
                                      const int building = message.at(0).to<int>();
                                      act(data().marks(building), message);
                                      if (hasShow()) view()->buildLayer().updateMarks(building);
                                    }});
  }

  void gameStart() {
    App::socket.send(P10010());
    App::socket.send(P10300());
    // The bus delivers at once, so the panel exists when this returns. ENTER_CITY has to come
    // second: enterCity() does nothing without a shown panel.
    App::gameBus.sendMsg(CityMsg::OPEN_CITY);
    App::gameBus.sendMsg(CityMsg::ENTER_CITY);
    sounds().playBgSound();
  }
  void enterCity() {
    if (!hasShow()) return;
    view()->showCity();
    App::gameBus.sendMsg(openMainUi);
  }
  void exitCity() {
    if (!hasShow()) return;
    view()->hideCity();
    App::gameBus.sendMsg(hideMainUi);
  }
  void harvested(int building) {
    if (hasShow()) view()->harvested(building);
  }
};
}  // namespace

std::string harvestGoal(int goodsType) { return "goods_" + std::to_string(goodsType); }

void CityFacade::init() {
  // Static, because the registered callbacks keep pointing at the controller after init() has
  // returned.
  static CityController controller;
  controller.registerEvent();
  App::socket.addCMD<U10010>({&dataManager, &CityDataManager::updateAvoidWarData});
  App::socket.addCMD<U10301>([](const U10301& message) { dataManager.updateBuild(message.updateList); });
  App::socket.addCMD<U10320>({&dataManager, &CityDataManager::onHarvest});
  BuildFacade::init();
}
