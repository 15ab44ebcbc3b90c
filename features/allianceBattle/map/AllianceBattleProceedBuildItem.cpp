/*
 * Draws one city from its config and repaints it from each state that update() is given. The name,
 * its colour, the siege arrow, the battle signs and the row of buffs are all derived anew, and
 * only holder_ is remembered, to notice that the city has changed sides. The whole picture sits in
 * content_, which a single button wraps, so that it bounces and takes taps as one.
 */
#include "features/allianceBattle/map/AllianceBattleProceedBuildItem.h"

#include "features/allianceBattle/AllianceBattle.h"

namespace {
constexpr Point middle = AllianceBattleProceedBuildItem::size * 0.5f;
constexpr float badgeAt = 38, bladesScale = 0.38f;

void centreAt(DisplayObject& thing, Point at) { thing.moveTo(at.x - thing.width() / 2, at.y - thing.height() / 2); }

// The order counts: no data gives white, then the enemy of a player who has joined gives red.
// Yellow and blue are left for his own side, or for both sides if he has not joined.
uint32_t colourOf(const AllianceBattleBuildVo& city) {
  const auto& war = AllianceBattleFacade::proceedDataManager;
  if (!city.buildData) return ColorUtils::WHITE;
  if (war.myJoinRoleVo && city.realm() == war.enemyRealm()) return ColorUtils::RED;
  return city.realm() == WarRealm::ATTACK ? ColorUtils::YELLOW : ColorUtils::BLUE;
}
}  // namespace

void AllianceBattleBuffItem::update(const U13003Buff& buff) {
  const bool isEnemys = buff.realm == AllianceBattleFacade::proceedDataManager.enemyRealm();
  UITools::setTexture(sign_,
                      (isEnemys ? "allianceBattleProceed/attk_" : "allianceBattleProceed/def_") + std::to_string(buff.type));
  count_.setNumber(buff.cnt);
}

AllianceBattleProceedBuildItem::AllianceBattleProceedBuildItem(const AllianceBattleCityConfig& city)
    : build_(content_->add(UITools::createImage("allianceBattleProceed/build/build_" + city.resType))) {
  centreAt(build_, {middle.x, 40});
  centreAt(siege_, {middle.x, 40});
  centreAt(attk_, {middle.x, badgeAt - 28});
  blades_.moveTo(middle.x, badgeAt - 20), blades_.setScale(bladesScale);
  for (DisplayObject* thing : {static_cast<DisplayObject*>(&siege_), static_cast<DisplayObject*>(&attk_)})
    thing->setTouchable(false);

  BitmapButton& button = add(UITools::createBitmapButton(content_, {}, {.showEffect = false}));
  // The pivot is in the middle, so that the bounce grows evenly to all sides instead of from the
  // corner.
  button.setPivot(middle.x, middle.y);
  button.moveTo(middle.x, middle.y);
  button.setName("city_" + std::to_string(city.id));
  button.onClick = [this] { onTap(); };
  // Built once and kept stopped; each new touch restarts it from the beginning.
  bounce_ = Tween::sequence({Tween::to(button, 0.15, {.scale = 1.15}), Tween::to(button, 0.15, {.scale = 1})}).stop();
  button.touched().add({this, [this](Touch& touch) {
                          if (touch.phase == Touch::Began) bounce_.restart();
                        }});
  moveTo(static_cast<float>(city.x), static_cast<float>(city.y));
}

void AllianceBattleProceedBuildItem::update(const AllianceBattleBuildVo& city) {
  const std::string title = city.buildData ? city.buildData->label : "";
  name_.setText(title.empty() ? city.is.name : title + "\n" + city.is.name);
  name_.setColour(colourOf(city));
  // A title adds a second line to the name, so the plate grows from 28 to 45. showBuffs() places
  // its row by this height and has to come later.
  plate_.setHeight(title.empty() ? 28 : 45);
  name_.setHeight(plate_.height() - 2);
  siege_.setVisible(AllianceBattleFacade::proceedDataManager.isSiege(city));
  // holder_ starts at 0, so the first update only stores the side and nothing falls. Later a
  // change from one side to another does.
  if (const uint32_t before = std::exchange(holder_, city.realm()); before && before != holder_) fall();
  showState(city);
  showBuffs(city.buildData ? city.buildData->buff : std::vector<U13003Buff>());
}

// Another side has taken it. It may fall again before it has landed.
void AllianceBattleProceedBuildItem::fall() {
  // Tween::from ends at the values it finds. If an earlier fall is cut short, alpha and height
  // must first be put back, or the city would stay half faded or too high.
  Tween::stopAll(build_), Tween::stopAll(plate_);
  build_.setAlpha(1), plate_.setAlpha(1);
  centreAt(build_, {middle.x, 40});
  Tween::from(build_, 0.5, {.y = build_.y() - 26, .alpha = 0}).ease(Ease::outBounce);
  Tween::from(plate_, 0.5, {.alpha = 0});
}

void AllianceBattleProceedBuildItem::showState(const AllianceBattleBuildVo& city) {
  // A running fight takes precedence over a planned one, so the blades and the attack icon are not
  // shown together.
  const bool fights = city.isFighting(), willFight = !fights && city.isContested();
  blades_.show(fights);
  attk_.setVisible(willFight);
  state_.setVisible(fights || willFight);
  if (!state_.visible()) return;
  UITools::setTexture(state_, fights ? "allianceBattleProceed/battling" : "allianceBattleProceed/planBattle");
  // Centred after each change of picture, since the position depends on its width and height.
  centreAt(state_, {middle.x, badgeAt});
}

// Items are added when the list grows and hidden when it shrinks, so they can be used again.
void AllianceBattleProceedBuildItem::showBuffs(const std::vector<U13003Buff>& buffs) {
  while (buffs_.count() < buffs.size()) buffs_.add(make<AllianceBattleBuffItem>());
  constexpr float pitch = AllianceBattleBuffItem::width + 5;
  // The pitch is 26 + 5 = 31. Two buffs start at 77 - 31 = 46, and the second stands at 77.
  const float left = middle.x - pitch * static_cast<float>(buffs.size()) / 2;
  for (size_t i = 0; i < buffs_.count(); ++i) {
    auto& item = static_cast<AllianceBattleBuffItem&>(buffs_.child(i));
    item.setVisible(i < buffs.size());
    if (!item.visible()) continue;
    item.update(buffs[i]);
    item.moveTo(left + pitch * static_cast<float>(i), plate_.y() + plate_.height() - 4);
  }
}
