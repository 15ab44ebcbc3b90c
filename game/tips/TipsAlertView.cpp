/*
 * Lets the player send an item to the world or the alliance chat. Opening the window closes the
 * tip it came from; both buttons lead to showIn, which takes the item from the window's data and
 * hands it to TipsManager.
 */
#include "game/tips/TipsAlertView.h"

#include "game/core/GameManager.h"
#include "game/tips/TipsManager.h"
#include "game/ui/Message.h"
#include "game/ui/UITools.h"
#include "game/window/WindowManager.h"

namespace {
constexpr float frameW = 411, frameH = 240;
}

TipsAlertView::TipsAlertView() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = frameW, .h = frameH}) {
  setTitleImage("common/title/tipsTitle", 7);
  content().add(UITools::createTxt("您需要将物品展示到哪里?", {.y = 92, .w = frameW, .h = 30}, Style::name.middle()));
  content().add(UITools::createBitmapButton("common/tips/worldBtn", {.x = 35, .y = 155})).onClick = [this] {
    showIn(TipsManager::WORLD);
  };
  content().add(UITools::createBitmapButton("common/tips/allianceBtn", {.x = 216, .y = 155})).onClick = [this] {
    showIn(TipsManager::ALLIANCE);
  };
}

void TipsAlertView::open() { TipsManager::closeTips(); }

void TipsAlertView::showIn(TipsManager::Channel channel) {
  const bool alliance = channel == TipsManager::ALLIANCE;
  // Returns before the window closes, so a player without an alliance can still choose the world.
  if (alliance && !GameManager::alliance) return Message::show("请先加入联盟");
  const Ref<GoodsItemVo> item = openData().isNothing() ? nullptr : openData().to<Ref<GoodsItemVo>>();
  // Without an item or a connection there is no message, but the window closes all the same.
  if (item && TipsManager::requestShow(channel, *item))
    Message::show(alliance ? "您已经把物品展示到联盟频道" : "您已经把物品展示到世界频道", 1);
  WindowManager::closeWindow(windowName());
}
