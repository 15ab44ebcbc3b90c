#include "features/battle/embattle/EmbattleBasePanel.h"

#include <algorithm>

#include "runtime/motion/Tween.h"

namespace {
constexpr int columnLength = 4, columns = 3;
constexpr float lifted = 1.12f, lit = 1, unlit = 0.75f;
constexpr Seconds flight = 0.15;
}  // namespace

EmbattleBasePanel::EmbattleBasePanel(BelongType side, std::string folder) : side_(side), folder_(std::move(folder)) {
  for (int posIndex = 1; posIndex <= places; ++posIndex) {
    const Point corner = cell(posIndex);
    cells_.add(UITools::createImage(folder_ + "/bg_Grid", {.x = corner.x, .y = corner.y})).setAlpha(unlit);
  }
  setTouchGroup(true);
}

Point EmbattleBasePanel::cell(int posIndex) const {
  const int column = (posIndex - 1) / columnLength, row = (posIndex - 1) % columnLength;
  return {titleXSize * static_cast<float>(side_ == ATTACK_SIDE ? columns - 1 - column : column),
          titleYSize * static_cast<float>(row)};
}

// A little above or left of it is still on it: the finger covers what it drags.
int EmbattleBasePanel::posIndexAt(Point own) const {
  if (own.x <= -titleXSize || own.y <= -titleYSize) return 0;
  const int column = static_cast<int>(own.x / titleXSize), row = static_cast<int>(own.y / titleYSize);
  if (column >= columns || row >= columnLength) return 0;
  return (side_ == ATTACK_SIDE ? columns - 1 - column : column) * columnLength + row + 1;
}

void EmbattleBasePanel::update(const std::vector<EmbattleHeroVo>& heroes, bool canDrag, From from) {
  canDrag_ = canDrag;
  held_.reset();
  heroes_.clear();
  tokens_.removeAll();
  std::vector<Ref<EmbattleHeroItem>> homeless;
  for (const EmbattleHeroVo& hero : heroes) {
    const Ref<EmbattleHeroItem> token = make<EmbattleHeroItem>(hero, folder_);
    const int wanted = from == From::BATTLE ? hero.armyVo->posIdx : hero.armyVo->defPos;
    heroes_.push_back(token);
    if (wanted >= 1 && wanted <= places && !at(wanted)) settle(*token, wanted);
    else homeless.push_back(token);
  }
  for (const auto& token : homeless) settle(*token, freePlace());
  sortDepth();
}

Ref<EmbattleHeroItem> EmbattleBasePanel::at(int posIndex) const {
  const auto found = std::ranges::find_if(heroes_, [&](const auto& hero) { return posIndex && hero->posIndex == posIndex; });
  return found == heroes_.end() ? nullptr : *found;
}

int EmbattleBasePanel::freePlace() const {
  int place = 1;
  while (place <= places && at(place)) ++place;
  return place <= places ? place : 0;
}

void EmbattleBasePanel::settle(EmbattleHeroItem& hero, int posIndex) {
  hero.posIndex = posIndex;
  const Point corner = cell(std::max(1, posIndex));
  hero.moveTo(corner.x, corner.y);
  hero.setVisible(posIndex);
}

// Who stands further down is in front.
void EmbattleBasePanel::sortDepth() {
  std::vector<Ref<EmbattleHeroItem>> order = heroes_;
  std::ranges::stable_sort(order, {}, [&](const auto& hero) { return cell(std::max(1, hero->posIndex)).y; });
  for (const auto& hero : order) tokens_.add(hero);
}

void EmbattleBasePanel::touch(Touch& touch) {
  if (touch.phase == Touch::Began && !held_) lift(touch);
  if (!held_ || touch.finger != finger_) return;
  touch.stop();
  if (touch.phase == Touch::Ended) return drop(touch);
  const Point way = touch.at - began_;
  moved_ |= std::hypot(way.x, way.y) >= Touch::tapReach;
  if (!canDrag_ || !moved_) return;
  const Point at = touch.in(*this);
  held_->moveTo(at.x - grip_.x, at.y - grip_.y);
  answer(posIndexAt(at));
}

void EmbattleBasePanel::lift(const Touch& touch) {
  held_ = at(posIndexAt(touch.in(*this)));
  if (held_ && held_->embattleHeroVo().isDie) held_.reset();
  if (!held_) return;
  finger_ = touch.finger, began_ = touch.at, moved_ = false;
  grip_ = touch.in(*held_);
  if (!canDrag_) return;
  tokens_.add(held_);
  Tween::to(*held_, flight, {.scale = lifted});
}

void EmbattleBasePanel::answer(int posIndex) {
  for (int place = 1; place <= places; ++place) cells_.child(place - 1).setAlpha(place == posIndex ? lit : unlit);
}

void EmbattleBasePanel::drop(const Touch& touch) {
  const Ref<EmbattleHeroItem> hero = std::exchange(held_, nullptr);
  answer(0);
  if (!touch.dragged && (!moved_ || !canDrag_)) hero->showTip();
  if (!canDrag_) return;
  const int from = hero->posIndex, to = moved_ ? posIndexAt(touch.in(*this)) : from;
  const Ref<EmbattleHeroItem> other = to && to != from ? at(to) : nullptr;
  const Point home = cell(to ? to : from);
  if (to) hero->posIndex = to;
  if (other) {
    other->posIndex = from;
    const Point place = cell(from);
    Tween::to(*other, flight, {.x = place.x, .y = place.y});
  }
  Tween::to(*hero, flight, {.x = home.x, .y = home.y, .scale = 1});
  if (to) sortDepth();
  onMove();
}
