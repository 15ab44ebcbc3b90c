/*
 * Lists the harm done by the heroes of both sides in two mirrored columns. open sets the fight
 * value of either side and hands the lists their rows. A HarmCountItem shows its row in update,
 * and closing the window brings back the settlement.
 */
#include "features/battle/settlement/HarmCountView.h"

#include "features/battle/BattleFacade.h"
#include "game/goods/GoodsUtils.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"

// Both forms are 287 wide: on the left the bar runs from 98 to 98 + 189, on the right the head
// runs from 193 to 193 + 94.
HarmCountItem::HarmCountItem(bool left)
    : head_(add(UITools::createHead({.x = left ? 0.f : 193.f, .y = 3, .w = 94},
                                    {.showName = false, .openTips = true, .isShowGet = false}))),
      name_(add(
          UITools::createTxt("", {.x = left ? 104.f : 2.f, .y = 18, .w = 182, .h = 34}, left ? Style::name : Style::name.end()))),
      bar_(add(bar(left))) {
  bar_.moveTo(left ? 98 : 0, 60);
}

Ref<ProgressBar> HarmCountItem::bar(bool left) {
  // The fill is 5 + 5 narrower than its bed, 179 in 189, and on the right side it grows from the
  // right end.
  return UITools::createBar(UITools::createScale9Image("harmCount/bar_bg", {.w = 189, .h = 26}),
                            UITools::createScale9Image(left ? "harmCount/attk_bar" : "harmCount/def_bar", {.w = 179, .h = 16}),
                            {}, {.left = 5, .top = 5, .right = 5, .fromRight = !left});
}

void HarmCountItem::update() {
  const auto& row = data<HarmCountHeroVo>();
  const Ref<GoodsItemVo> card = GoodsUtils::getOneGoodsItemVo(*row.armyVo);
  head_.setItemVo(card);
  // An extLevel of 3 adds +3 to the name, one of 0 adds nothing.
  name_.setText(row.armyVo->name + (row.armyVo->extLevel > 0 ? "+" + std::to_string(row.armyVo->extLevel) : ""));
  // Without a card the colour is that of quality 0.
  name_.setColour(ColorUtils::getQualityColor(card ? card->quality : 0));
  bar_.set(row.damage, row.maxHarm);
  bar_.setLabel(std::to_string(row.damage));
}

HarmCountView::HarmCountView() : BaseWindow({.close = true, .type = WindowType::BASIC_SECOND_SMALL, .w = 620, .h = 600}) {
  setTitleImage("harmCount/harmTitle");
}

void HarmCountView::open() {
  ui_.attkFight.setText(std::to_string(BattleFacade::embattle.attackFight()));
  ui_.defFight.setText(std::to_string(BattleFacade::embattle.defendFight()));
  ui_.attkList.setDataSource(SettlementFacade::dataManager.attkList());
  ui_.defList.setDataSource(SettlementFacade::dataManager.defList());
}

void HarmCountView::onCloseHandler() {
  BaseWindow::onCloseHandler();
  WindowManager::openWindow(WindowName::SETTLEMENT_VIEW);
}
