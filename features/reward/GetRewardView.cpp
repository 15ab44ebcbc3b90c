#include "features/reward/GetRewardView.h"

#include "game/core/App.h"
#include "game/goods/ClientTools.h"
#include "game/ui/GuideButtonManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr const char* guideId = "zl00";
}  // namespace

GetRewardView::GetRewardView() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 420, .h = 330}) {
  setTitleImage("getReward/title_reward");
  ui_.getBtn.id = guideId;
  ui_.getBtn.onClick = [this] { claim(); };
  GuideButtonManager::savePoint(guideId, ui_.getBtn);
}

void GetRewardView::open() {
  if (openData().isNothing()) return;
  const GetReward& reward = openData().to<GetReward>();
  ui_.getBtn.setWaiting(false);  // another reward may be on its way
  ui_.contentText.setText(reward.content);
  ui_.rewards.show(reward.rewards);
}

void GetRewardView::close() {
  BaseWindow::close();
  App::gameBus.sendMsg(GetRewardMsg::CLOSE_GETREWARD);
}

void GetRewardView::claim() {
  if (const GetReward* shown = openData().as<GetReward>())
    ClientTools::receive(shown->rewards, {&ui_.getBtn, [claim = shown->callback, button = &ui_.getBtn] { claim(button); }});
}

void GetRewardFacade::init() { WindowManager::bind<GetRewardView>(WindowName::GETREWARD_VIEW); }
