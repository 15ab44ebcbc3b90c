/*
 * Draws the tower as a page of five floors, each placed on a balcony of the picture. The
 * background scene is scaled apart from the stage: the stage shrinks to fit inside the view, while
 * the scene is sized to cover it. Messages, figures and buttons are handled by the base window,
 * which calls showRun() when the gates are to be drawn again.
 */
#include "features/ladder/climbTower/ClimbTowerPanel.h"

#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"

namespace {
const LadderLook look{.atlas = "climbTower",
                      .fight = "fightBtn",
                      .greyFight = "gray_fightBtn",
                      .ground = "leftBg",
                      .box = "bg",
                      .best = "quzgzj",
                      .now = "dqzj",
                      .owed = "ljjl",
                      .troops = "xhbl",
                      .rounds = "hhs",
                      .sum = "climbTower/assetsBg"};
constexpr Point towerAt{434, 140}, balconies[] = {{5, 350}, {261, 281}, {44, 228}, {232, 176}, {66, 126}};
}  // namespace

void ClimbTowerStepItem::show(const Ladder& ladder, int floor) {
  const bool next = floor == ladder.last() + 1;
  // Above the top gate there is no row, so the floors left over on the last page are hidden.
  setVisible(ladder.is.gates.find(floor));
  number_.setText(std::to_string(floor));
  UITools::setTexture(state_, floor <= ladder.last() ? "climbTower/gray_attack"
                              : next                 ? "climbTower/yellow_attack"
                                                     : "climbTower/blue_attack");
  swept_.show(next && ladder.isSweeping());
}

ClimbTowerStepItem::ClimbTowerStepItem() {
  swept_.moveTo(20, 20);
  swept_.setScale(0.5f);
}

ClimbTowerPanel::ClimbTowerPanel() : LadderPanel(LadderKind::CLIMBTOWER, look) {
  scene_.add(UITools::createImage("climbTower/panelBg"));
  scene_.add(UITools::createImage("climbTower/tower", {.x = towerAt.x, .y = towerAt.y}));
  stage_.add(UITools::createImage("climbTower/zrpm", {.x = 132, .y = 24}));
  stage_.add(UITools::createImage("climbTower/title", {.x = 439, .y = 4}));
  info_.moveTo(20, 140);
  info_.add(UITools::createImage("climbTower/chatIcon", {.x = 150, .y = 18}));
  for (const Point& at : balconies) {
    floors_.push_back(Ref<ClimbTowerStepItem>(&scene_.add(make<ClimbTowerStepItem>())));
    // Balconies are given relative to the tower, less 65 and 40: the first one lands at 374, 450.
    floors_.back()->moveTo(towerAt.x - 65 + at.x, towerAt.y - 40 + at.y);
  }
  auto sparks = make<ParticleEffectNew>(ParticleType::TOWER_PEX_20078);
  sparks->moveTo(width / 2, 100);
  sparks->setTouchable(false);
  scene_.add(sparks).createParticle();
  placeButtons({487, 545}, {900, 400}, {900, 490}, {30, 30});
}

void ClimbTowerPanel::onResize() {
  LadderPanel::onResize();
  const Rect& view = GameManager::viewRect;
  const float scale = std::max(view.w / width, view.h / height);
  scene_.setScale(scale);
  // The base has just moved this window, so x() and y() are taken off to centre the scene on the
  // view; that is why the base goes first. At 1138 × 768 the scale is 1.2 and 113.8 is lost at
  // either side.
  scene_.moveTo((view.w - width * scale) / 2 - x(), (view.h - height * scale) / 2 - y());
}

// Five floors at a time.
void ClimbTowerPanel::showRun(bool) {
  // The integer division picks the page: gate 5 gives 1, gate 6 gives 6 and so floors 6 to 10.
  const int count = static_cast<int>(floors_.size()), first = (ladder_.current() - 1) / count * count + 1;
  for (int i = 0; i < count; ++i) floors_[i]->show(ladder_, first + i);
}
