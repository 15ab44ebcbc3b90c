#include "features/battle/controls/BattleActionView.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "game/core/GameManager.h"

namespace {
constexpr float INTERVAL = 14, step = BattleActionItemUi::width + INTERVAL, barWidth = 910, barHeight = 13;
constexpr int fullFury = 900;

Ref<ProgressBar> createFuryBar() {
  const auto frame = UITools::createImage("battle/action/fury_fill", {.x = -60, .y = -23});
  return UITools::createBar(UITools::createScale9Image("battle/action/fury_bg", {.w = barWidth, .h = barHeight}),
                            UITools::createScale9Image("battle/action/fury_bar", {.w = barWidth, .h = barHeight}), {},
                            {.slides = true, .speed = 210, .labelSize = 17, .foreground = frame});
}
}  // namespace

BattleActionView::BattleActionView() : furyBar_(add(createFuryBar())) {
  const Rect& view = GameManager::viewRect;
  const float scale = std::min(1.f, (view.w - 40) / (barWidth + 60));
  furyBar_.setScale(scale);
  furyBar_.moveTo((view.w - barWidth * scale) / 2, view.h - 28);
  furyBar_.setMaxNum(fullFury);
  furyBar_.setTouchable(false);

  App::gameBus.registerMsg(BattleUiMsg::ONE_ATK_COMPLETE, {this, &BattleActionView::sellItemChange});
  App::gameBus.registerMsg(BattleUiMsg::FURY_CHANGE, {this, &BattleActionView::furyChange});
  App::gameBus.registerMsg(BattleUiMsg::UNIQUE_SKILL_SELECT, {this, &BattleActionView::uniqueSkillSelect});
  App::gameBus.registerMsg(BattleUiMsg::BATTLE_AUTO_SKILL, {this, &BattleActionView::autoSkill});
  App::gameBus.registerMsg(BattleMsg::ARMY_DEAD, {this, &BattleActionView::armyDeath});
}

void BattleActionView::update() {
  clear();
  std::vector<Ref<ArmyVo>> units = BattleFacade::embattle.attackArmyVos;
  std::ranges::stable_sort(units, {}, [](const Ref<ArmyVo>& unit) { return unit->posIdx; });
  for (const Ref<ArmyVo>& unit : units) {
    const Ref<BattleActionItem> item = make<BattleActionItem>(unit);
    row_.add(item);
    items_.push_back(item);
  }
  placeHeroes();
  furyBar_.jumpTo(BattleFacade::dataManager.furyTotal());
}

// In the corner that the armies leave free: many take two rows, unless the screen is long.
void BattleActionView::placeHeroes() {
  constexpr float left = 0.53f, edge = 14, foot = 44, line = BattleActionItemUi::height + 8;
  const Rect& view = GameManager::viewRect;
  const size_t rows = items_.size() > 4 && view.w <= 2 * view.h ? 2 : 1, columns = (items_.size() + rows - 1) / rows;
  for (size_t i = 0; i < items_.size(); ++i)
    items_[i]->placeAt(step * static_cast<float>(i % columns), line * static_cast<float>(i / columns));
  const float width = step * static_cast<float>(columns) - INTERVAL, height = line * static_cast<float>(rows) - 8;
  const float share = rows > 1 ? 0.25f : 0.2f;  // of the screen's height
  const float scale = std::min({1.f, (view.w * (1 - left) - edge) / width, view.h * share / height});
  row_.setScale(scale);
  for (const auto& item : items_) item->setShownAt(scale);
  row_.moveTo(view.w - edge - width * scale, view.h - foot - height * scale);
}

void BattleActionView::clear() {
  row_.removeAll();
  items_.clear();
  current_.reset();
}

std::optional<Point> BattleActionView::getBattleActionPoint(int index) const {
  if (index < 0 || index >= static_cast<int>(items_.size())) return {};
  return Point{row_.x(), row_.y()} + Point{items_[index]->x(), items_[index]->y()} * row_.scaleX();
}

Ref<BattleActionItem> BattleActionView::getOneItem(int unitId) const {
  const auto found = std::ranges::find_if(items_, [&](const auto& item) { return item->unit().id == unitId; });
  return found == items_.end() ? nullptr : *found;
}

void BattleActionView::sellItemChange(int unitId) {
  if (current_ && current_->unit().id == unitId) return;
  BattleFacade::dataManager.currentSellId = unitId;
  if (const Ref<BattleActionItem> former = std::exchange(current_, nullptr)) {
    former->setIsSellArmy(false);
    if (std::erase(items_, former)) items_.push_back(former);
  }
  current_ = getOneItem(unitId);
  if (current_) current_->setIsSellArmy(true);
}

void BattleActionView::furyChange(int fury) {
  furyBar_.setValue(fury);
  for (const auto& item : items_) item->furyChange();
}

void BattleActionView::uniqueSkillSelect(int unitId, int fury) {
  const Ref<BattleActionItem> item = getOneItem(unitId);
  if (!item) return;
  item->setToSkill();
  BattleFacade::dataManager.addConsumptionFury(fury);
}

// One at a time, who has waited longest. Whether the fury is enough, the server knows.
void BattleActionView::autoSkill() {
  for (const auto& item : items_) {
    const bool hasSkill = skillData.find(item->unit().atkConfig().furySkill);
    if (!hasSkill || item->toSkill() || item->unit().id == BattleFacade::dataManager.currentSellId) continue;
    return App::socket.send(P10519{.unitId = static_cast<uint32_t>(item->unit().id)});
  }
}

void BattleActionView::armyDeath(int unitId) {
  const Ref<BattleActionItem> item = getOneItem(unitId);
  if (!item) return;
  if (current_ == item) current_.reset();
  std::erase(items_, item);
  item->armyDeath();
}
