#include "features/guide/functionOpen/FunctionOpen.h"

#include "features/city/City.h"
#include "features/guide/functionOpen/FunctionOpenView.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvent.h"
#include "game/tables/Tasks.h"

namespace {
struct FunctionOpenControler : IDataManager {
  Ref<FunctionOpenView> view;

  void open(int systemOpenId) {
    const FunctionOpenVo vo(systemOpenId);
    if (!vo) return App::gameBus.sendMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE);  // there is nothing to show
    if (view) view->close();
    view = make<FunctionOpenView>();
    view->open(vo);
  }
  void dispose() override {
    if (const Ref<FunctionOpenView> gone = std::exchange(view, nullptr)) gone->close();
  }
};

FunctionOpenControler& controler() {
  static FunctionOpenControler controler;
  return controler;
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

void FunctionOpenFacade::init() {
  App::gameBus.registerMsg(FunctionOpenMsg::OPEN, {&controler(), &FunctionOpenControler::open});
}

void LevelOpenFacade::init() { App::gameBus.registerMsg(GameEvent::CITY_UPGRADE, levelOpen); }

bool FunctionOpenFacade::isShown() { return controler().view && controler().view->parent(); }
std::optional<Point> FunctionOpenFacade::button() { return controler().view ? controler().view->button() : std::nullopt; }
