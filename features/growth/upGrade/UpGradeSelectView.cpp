/*
 * Lets the player mark heroes in a list and hands the marked ones to the shared data manager as
 * the new selection. The marks stand in FodderItem::marked by hero id, apart from the window;
 * open() clears the bar and fills the list, and confirm() reads the marks back.
 */
#include "features/growth/upGrade/UpGradeSelectView.h"

#include "features/growth/upGrade/UpGrade.h"
#include "game/tables/TypeCodes.h"

namespace {
using namespace QualityType;
const std::vector qualities = {GREEN_QUALITY, BLUE_QUALITY, PURPLE_QUALITY, ORANGE_QUALITY};
}  // namespace

UpGradeSelectView::UpGradeSelectView()
    : BaseWindow({.close = true, .back = true}),
      ticks_(content().add(make<TickBar>(ui_.heroes, &FodderItem::hero, FodderItem::marked, qualities, "武将"))) {
  setTitleImage("heroUpGradeSelect/chooseWJTitle");
  ticks_.moveTo(30, 575);
  ticks_.setMost(UpGradeDataManager::MAX_SELECT_NUM, "最多吞噬显示8个");
  ui_.confirm.onClick = [this] { confirm(); };
}

void UpGradeSelectView::open() {
  ticks_.clear();
  ui_.heroes.setDataSource(UpGradeFacade::dataManager.getAllHeroList());
}

void UpGradeSelectView::confirm() {
  // Asked for anew, so that a mark on a hero who can no longer be devoured is dropped.
  UpGradeDataManager::Heroes chosen = UpGradeFacade::dataManager.getAllHeroList();
  std::erase_if(chosen, [](const Ref<GoodsItemVo>& hero) { return !FodderItem::marked.contains(hero->id); });
  UpGradeFacade::dataManager.setSelectList(std::move(chosen));
  goBack();
}
