#include "features/growth/upGrade/UpGradeSelectView.h"

#include <algorithm>

#include "features/growth/upGrade/UpGrade.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"

namespace {
constexpr size_t most = UpGradeDataManager::MAX_SELECT_NUM;
constexpr const char* full = "最多吞噬显示8个";

constexpr struct {
  int quality;
  const char *label, *nobody;
} choices[] = {
    {QualityType::GREEN_QUALITY, "全选绿色", "主公，您当前没有任何绿色武将喔"},
    {QualityType::BLUE_QUALITY, "全选蓝色", "主公，您当前没有任何蓝色武将喔"},
    {QualityType::PURPLE_QUALITY, "全选紫色", "主公，您当前没有任何紫色武将喔"},
    {QualityType::ORANGE_QUALITY, "全选橙色", "主公，您当前没有任何橙色武将喔"},
};
}  // namespace

UpGradeSelectView::UpGradeSelectView() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("heroUpGradeSelect/chooseWJTitle");
  for (size_t i = 0; i < toggles_.size(); ++i) {
    toggles_[i] = &content().add(UITools::createTextToggle(choices[i].label, {.x = 30 + 106 * static_cast<float>(i), .y = 575}));
    toggles_[i]->onChange = [this, i] { selectChange(i); };
  }
  ui_.heroes.onTap = [this](const Ref<Fodder>& fodder) { tap(*fodder); };
  ui_.confirm.onClick = [this] { setSelectedList(); };
}

void UpGradeSelectView::open() {
  heroes_.clear();
  for (const Ref<GoodsItemVo>& hero : UpGradeFacade::dataManager.getAllHeroList()) heroes_.push_back(make<Fodder>(hero));
  ui_.heroes.setDataSource(heroes_);
}

size_t UpGradeSelectView::selectNum() const {
  return static_cast<size_t>(std::ranges::count_if(heroes_, [](const Ref<Fodder>& fodder) { return fodder->isSelect; }));
}

void UpGradeSelectView::tap(Fodder& fodder) {
  if (!fodder.isSelect && selectNum() >= most) return Message::show(full);
  fodder.isSelect = !fodder.isSelect;
  showMarks();
}

// The toggles alone say who is marked, whomever the player has tapped before.
void UpGradeSelectView::selectChange(size_t index) {
  size_t marks = 0;
  for (const Ref<Fodder>& fodder : heroes_) {
    fodder->isSelect = false;
    for (size_t i = 0; i < toggles_.size(); ++i)
      fodder->isSelect |= marks < most && toggles_[i]->selected() && fodder->hero->quality == choices[i].quality;
    marks += fodder->isSelect;
  }
  const auto has = [quality = choices[index].quality](const Ref<Fodder>& fodder) { return fodder->hero->quality == quality; };
  const bool on = toggles_[index]->selected();
  showMarks();
  if (on && !toggles_[index]->selected()) Message::show(std::ranges::any_of(heroes_, has) ? full : choices[index].nobody);
}

// A toggle that marks nobody goes out: else it would mark somebody as soon as another one makes room.
void UpGradeSelectView::showMarks() {
  for (size_t i = 0; i < toggles_.size(); ++i) {
    const auto marked = [i](const Ref<Fodder>& fodder) {
      return fodder->isSelect && fodder->hero->quality == choices[i].quality;
    };
    if (std::ranges::none_of(heroes_, marked)) toggles_[i]->showSelected(false);
  }
  ui_.heroes.refresh();
}

void UpGradeSelectView::setSelectedList() {
  UpGradeDataManager::Heroes chosen;
  for (const Ref<Fodder>& fodder : heroes_) {
    if (fodder->isSelect) chosen.push_back(fodder->hero);
  }
  UpGradeFacade::dataManager.setSelectList(std::move(chosen));
  goBack();
}
