/*
 * Shows the council hall as a paged row of building cards, with the supplies and the remaining
 * work below. Server data arrives through the manager's messages: buildings refill the list,
 * supplies just recolour and rewrite the costs, and the queue text also runs on a one-second
 * timer. A card picks its look from the building's state and hands upgrade taps to DiscussFacade.
 * A building just raised is celebrated once its card is updated.
 */
#include "features/alliance/discuss/DiscussPanel.h"

#include "features/alliance/Alliance.h"
#include "game/core/DateUtil.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleType.h"
#include "game/protocol/Building.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"

DiscussItem::DiscussItem() {
  // The building is looked up at the tap rather than captured, so the button follows whatever the
  // card shows by then.
  ui_.upgrade.onClick = [this] { DiscussFacade::upLev(data<DiscussBuildVo>(), &ui_.upgrade); };
  ui_.info.onClick = [this] {
    const bool tells = !ui_.infoContent.visible();
    // The description takes the place of level, cost and upgrade button, so one of the two is
    // always hidden.
    ui_.infoContent.setVisible(tells), ui_.openContent.setVisible(!tells);
  };
}

void DiscussItem::update() {
  const auto& building = data<DiscussBuildVo>();
  const DiscussBuildConfigs& row = building.config();
  const bool open = building.isReleased() && building.isOpen();
  UITools::setTexture(ui_.title, "discuss/buildTitle/title_" + std::to_string(building.baseId));
  // Centred after the texture is set, as the width comes from it: a title 175 wide starts at (275
  // - 175) / 2 = 50.
  ui_.title.moveTo((size.x - ui_.title.width()) / 2, 8);
  ui_.picture.setVisible(open), ui_.openContent.setVisible(open);
  ui_.info.setVisible(open), ui_.noneContent.setVisible(!open);
  // Any update folds the description away again, matching openContent being shown above.
  ui_.infoContent.setVisible(false);
  // Names the same request that upLev() sends for this building; it has to be set anew as the card
  // may have held another one.
  DiscussFacade::upgrade.mark(ui_.upgrade, {.id = static_cast<uint32_t>(building.id)});
  ui_.none.setText(building.isReleased() ? building.noneTips() : "功能即将开放");
  // The level, cost and celebration below apply to open buildings; a closed one keeps its raised
  // mark.
  if (!open) return;
  UITools::setTexture(ui_.picture, "discuss/build_" + std::to_string(row.resId));
  ui_.level.setText("Lv. " + std::to_string(building.lev));
  ui_.infoContent.setText(row.desc);
  ui_.upgrade.setImageTexture(building.isMaxLev() ? "discuss/fullLevelBtn" : "discuss/upLevBtn");
  showCost();
  if (building.isUpLev) celebrate();
}

// Separate from update() so that a change of supplies can touch the cost alone, without folding
// the description or celebrating.
void DiscussItem::showCost() {
  const auto& building = data<DiscussBuildVo>();
  const int price = building.config().upAssets;
  ui_.price.setVisible(!building.isMaxLev());
  ui_.cost.setText(std::to_string(price));
  ui_.cost.setColour(GameManager::alliance.coin < price ? ColorUtils::RED : ColorUtils::WHITE);
}

void DiscussItem::celebrate() {
  // Clears the mark in the manager, so lists built from now on no longer carry it.
  DiscussFacade::dataManager.seen(data<DiscussBuildVo>().id);
  GameSoundManager::getInstance().playTempSound(SoundType::build_lev);
  if (!effect_) effect_ = make<ParticleEffectNew>(ParticleType::BUILD_LEV_20006);
  effect_->moveTo(size.x / 2, 160);
  add(effect_);
  // The effect leaves the card through this callback, while effect_ keeps the object for the next
  // time.
  effect_->createParticle({effect_.get(), &DisplayObject::removeFromParent});
}

DiscussPanel::DiscussPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("discuss/title");
  list_.setArrows(addArrow(-1), addArrow(1));
  for (int i = 0; i < 2; ++i)
    dots_[i] = &content().add(UITools::createImage("discuss/rot1", {.x = 454 + 30 * static_cast<float>(i), .y = 540}));
  list_.onScroll = [this] { showPage(); };
  hearWhileShown(DiscussMsg::BUILD_UPDATE, {this, &DiscussPanel::buildUpdate});
  hearWhileShown(DiscussMsg::QUEUE_UPDATE, {this, &DiscussPanel::queueUpdate});
  hearWhileShown(AllianceMsg::ALLIANCE_ASSETS_UPDATE, {this, &DiscussPanel::assetsUpdate});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &DiscussPanel::closeThis});
  // The time left is worked out from the clock, so the countdown moves without news from the
  // server.
  eachSecond({this, &DiscussPanel::queueUpdate});
}

BitmapButton& DiscussPanel::addArrow(int way) {
  // Three cards and their gaps take 3 * 275 + 2 * 4 = 833 of the list's 834.
  constexpr int page = 3;  // cards
  BitmapButton& arrow = content().add(UITools::createBitmapButton("discuss/arrow", {.y = 274}, {.showEffect = false}));
  arrow.placeAt(way < 0 ? 12 : 944 - arrow.width(), 274);
  // One picture serves both ways: -1 gives a scale of 1, and 1 mirrors it.
  arrow.setScaleX(static_cast<float>(-way));
  arrow.onClick = [this, way] { list_.scrollByItems(way * page, 0.3); };
  return arrow;
}

void DiscussPanel::open() {
  // Asked for only while nothing is known; the answer comes back as BUILD_UPDATE, and waits_ is
  // shown until then.
  if (DiscussFacade::dataManager.buildList().empty()) App::socket.send(P10350());
  buildUpdate(), assetsUpdate();
}

void DiscussPanel::buildUpdate() {
  const std::vector<DiscussBuildVo> buildings = DiscussFacade::dataManager.buildList();
  waits_.setVisible(buildings.empty());
  list_.setDataSource(buildings);
  showPage();
}

void DiscussPanel::showPage() {
  for (int i = 0; i < 2; ++i) UITools::setTexture(*dots_[i], list_.page() == i ? "discuss/rot2" : "discuss/rot1");
}

void DiscussPanel::queueUpdate() {
  const int64_t left = DiscussFacade::dataManager.totalTimer();
  // Turns red at the same limit at which upLev() refuses.
  queue_.setColour(left >= DiscussDataManager::fullQueue ? ColorUtils::RED : ColorUtils::WHITE);
  queue_.setText("冷却时间： " + (left > 0 ? DateUtil::secondToNewStr(left, 4) : "0天0时0分0秒"));
}

void DiscussPanel::assetsUpdate() {
  assets_.setText(std::to_string(GameManager::alliance.coin));
  for (int i = 0; i < list_.length(); ++i) {
    // A position may have no card to give; it is passed over, and update() will show its cost when
    // it gets one.
    if (auto* item = list_.item<DiscussItem>(i)) item->showCost();
  }
}
