#include "features/snatch/SnatchChipItem.h"

#include "features/snatch/Snatch.h"
#include "game/goods/GoodsUtils.h"
#include "game/tips/TipsManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"

SnatchChipItem::SnatchChipItem() {
  constexpr float shown = 35 * 2.05f;
  ui_.headImage.moveTo((Ui::side - shown) / 2, (Ui::side - shown) / 2);
  image_.onClick = [this] { showTip(); };
  snatchBtn_.onClick = [this] { snatch(); };
}

void SnatchChipItem::update(const Ref<GoodsItemVo>& chip, const Rect& cutRect) {
  equipVo_ = chip;
  const Ref<GoodsItemVo> owned = GoodsUtils::getBagItemVoByBaseId(chip->baseId);
  have_ = owned != nullptr;
  ui_.headImage.cleanHead();
  ui_.headImage.resImage("equip_" + std::to_string(chip->cardSrcID), "equip", {.rect = cutRect});
  ui_.num.setText(have_ && owned->num > 0 ? std::to_string(owned->num) : "");
  ui_.headImage.setFilter(have_ ? Filter() : FilterTools::grayFilter());
  snatchBtn_.setFilter(have_ ? FilterTools::grayFilter() : Filter());
  snatchBtn_.setTouchable(!have_);
}

void SnatchChipItem::showTip() {
  if (equipVo_) TipsManager::showTip({.item = equipVo_, .at = image_.toStage({50, 50}), .from = this});
}

void SnatchChipItem::snatch() {
  SnatchFacade::dataManager.targetSnatchChip = equipVo_->baseId;
  WindowManager::openWindow(WindowName::SNATCH_PVP_VIEW, {}, WindowName::SNATCH_VIEW);
}
