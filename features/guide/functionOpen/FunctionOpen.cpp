#include "features/guide/functionOpen/FunctionOpen.h"

#include <deque>

#include "features/battle/BattleFacade.h"
#include "features/city/City.h"
#include "features/guide/functionOpen/FunctionOpenView.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvent.h"
#include "game/tables/Tasks.h"
#include "game/window/WindowManager.h"

namespace {
constexpr Milliseconds cityStands = 100;

// One announcement after the other. In a battle, and until its result has been read, they wait for the way home.
class FunctionOpenController : public IDataManager {
 public:
  Ref<FunctionOpenView> view;

  FunctionOpenController() {
    App::gameBus.registerMsg(FunctionOpenMsg::OPEN, {this, &FunctionOpenController::announce});
    App::gameBus.registerMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE, {this, &FunctionOpenController::next});
    App::gameBus.registerMsg(GameEvent::CONNECTION_LOST, {this, &FunctionOpenController::dispose});
    App::gameBus.registerMsg(CityMsg::ENTER_CITY,
                             {this, [this] { App::timer.doOnce(cityStands, {this, &FunctionOpenController::inCity}); }});
  }
  void dispose() override {
    waiting_.clear();
    if (const Ref<FunctionOpenView> gone = std::exchange(view, nullptr)) gone->close();
  }
  bool announces(int building) const {
    const bool now = view && view->parent() && view->vo().buildId == building;
    return now || std::ranges::any_of(waiting_, [building](int code) { return FunctionOpenVo(code).buildId == building; });
  }

 private:
  // Its icon is gone until it has landed, also while others are announced.
  void announce(int systemOpenId) {
    if (const int icon = FunctionOpenVo(systemOpenId).iconId) App::gameBus.sendMsg(MainIconMsg::REMOVE_ONE_ICON, icon);
    waiting_.push_back(systemOpenId);
    next();
  }
  void next() {
    const BattleDataManager& battle = BattleFacade::dataManager;
    if (waiting_.empty() || FunctionOpenFacade::isShown() || battle.isBattle || battle.isBattleScene) return;
    const FunctionOpenVo vo(waiting_.front());
    waiting_.pop_front();
    if (!vo) return App::gameBus.sendMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE);  // there is nothing to show
    view = make<FunctionOpenView>();
    view->open(vo);
  }
  void inCity() {
    if (WindowManager::targetWindow().empty()) next();
  }

  std::deque<int> waiting_;  // codes of the system-open table
};

FunctionOpenController& controller() {
  static FunctionOpenController controller;
  return controller;
}

// A feature that isn't part of the game yet opens in silence.
void levelOpen() {
  const LevelOpenConfig* row = systemGuide.find(GameManager::playerVo->level);
  if (!row) return;
  const FunctionOpenVo vo(row->code);
  if (vo.iconId && !MainFacade::isIconOpen(vo.iconId)) return;
  if (row->isEffect) return App::gameBus.sendMsg(FunctionOpenMsg::OPEN, row->code);
  if (vo.buildId) return App::gameBus.sendMsg(CityMsg::ADD_ONE_BUILD, vo.buildId);
  App::gameBus.sendMsg(MainIconMsg::ADD_ONE_ICON, vo.iconId);
}
}  // namespace

void FunctionOpenFacade::init() { controller(); }

void LevelOpenFacade::init() { App::gameBus.registerMsg(GameEvent::CITY_UPGRADE, levelOpen); }

bool FunctionOpenFacade::isShown() { return controller().view && controller().view->parent(); }
bool FunctionOpenFacade::announces(int building) { return controller().announces(building); }
std::optional<Point> FunctionOpenFacade::button() { return controller().view ? controller().view->button() : std::nullopt; }
