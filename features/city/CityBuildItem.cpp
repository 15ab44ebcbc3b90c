/*
 * Shows one building with its signs and plays its rise and its harvest. update brings the picture,
 * the level and the marks in line with the data, and starts the rise if the level has grown. A
 * rise that is due while the item is off the stage waits in rises_ until addedToStage. Taps open
 * the window or harvest, and are also reported to the guide if it knows the building.
 */
#include "features/city/CityBuildItem.h"

#include "features/city/City.h"
#include "features/city/CityBuildClickManager.h"
#include "features/city/CityHarvest.h"
#include "features/city/CityRule.h"
#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/UITools.h"

namespace {
constexpr Seconds firstLook = 0.4;  // before what has changed meanwhile begins to move
constexpr float harvestRoof = 15;   // how much higher than its box it is pointed at

// All that rise together sound like one.
void soundOnce() {
  // Starts far enough back that the first call isn't muted. Muted calls don't move it, so a long
  // series sounds again every 100 ms or so.
  static Milliseconds last = -1000;
  if (Clock::now() - last < 100) return;
  last = Clock::now();
  GameSoundManager::getInstance().playTempSound(SoundType::build_lev);
}

void burst(Sprite& over, const char* name) {
  ParticleEffectNew& effect = over.add(make<ParticleEffectNew>(name));
  effect.createParticle({&effect, &ParticleEffectNew::dispose});
}
}  // namespace

CityBuildItem::CityBuildItem(const Ref<CityBuildVo>& building) : guideId_(CityRule::getGuideId(building->baseId)) {
  add(image_);
  image_->setName("build_" + std::to_string(building->id));
  image_->onTap = [this] { tapPicture(); };
  signs_->onTapIcon = [this] { tapIcon(); };
  update(building);
}

void CityBuildItem::update(const Ref<CityBuildVo>& building) {
  // Compared with the level the signs show, not with the old building_: that may be the same
  // object, already changed. The first update, from the constructor, has no building_ and so
  // doesn't rise.
  const bool higher = building_ && building->level > signs_->level();
  building_ = building;
  showPicture();
  signs_->setLevel(building->level);
  updateMarks();
  if (higher) rise();
}

void CityBuildItem::showPicture() {
  const BuildRow& row = building_->buildConfig();
  // A level that keeps its picture also keeps its place, so nothing below has to run.
  if (std::exchange(resId_, row.resId) == row.resId) return;
  image_->setTexture(UITools::getTexture(row.resUrl()));
  const Point half{image_->pivotX(), image_->pivotY()};
  const BuildPointRow& corner = building_->pointConfig();
  // The table gives the upper left corner, but the pivot is the middle: corner 100, 200 with half
  // 40, 30 goes to 140, 230. The texture must be set before, as it sets the pivot.
  moveTo(static_cast<float>(corner.x) + half.x, static_cast<float>(corner.y) + half.y);
  signs_->moveTo(x(), y());
  signs_->fit(half);
}

void CityBuildItem::updateMarks() {
  signs_->showMarks(*building_, CityFacade::dataManager.marks(building_->id));
  if (guideId_.empty()) return;
  const float roof = building_->isHarvest() ? harvestRoof : 0;
  // The guide points at the icon if there is one. A harvest without an icon saves no point, so the
  // picture isn't offered in its place.
  if (CityHarvestIcon* icon = signs_->icon()) GuideButtonManager::savePoint(guideId_, *icon, roof);
  else if (!building_->isHarvest()) GuideButtonManager::savePoint(guideId_, *image_, roof);
}

void CityBuildItem::tapPicture() {
  CityBuildClickManager::clickTo(*building_);
  tellGuide();
}

void CityBuildItem::tapIcon() {
  tellGuide();
  if (building_->isHarvest()) clickHarvest(*building_);
}

void CityBuildItem::tellGuide() {
  if (!guideId_.empty()) App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, guideId_);
}

void CityBuildItem::appear() {
  isNew_ = true;
  // Hidden until rise shows them, or the finished building would be seen before it grows.
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{image_.get(), signs_.get()}) part->setVisible(false);
  rise();
}

void CityBuildItem::rise() {
  rises_ = !onStage();
  if (rises_) return;
  image_->setVisible(true), signs_->setVisible(true);
  image_->rise(std::exchange(isNew_, false) ? 0.05f : 0.75f);
  burst(*this, ParticleType::BUILD_LEV_20006);
  soundOnce();
}

void CityBuildItem::addedToStage() {
  // If the item has left the stage again by then, rise notes that and waits for the next time.
  if (rises_) after(firstLook, {this, &CityBuildItem::rise});
}

void CityBuildItem::harvested() {
  burst(*this, building_->baseId == BuildId::FARM ? ParticleType::CITY_FOOD_20003 : ParticleType::CITY_SILVER_20002);
  GameSoundManager::getInstance().playTempSound(building_->buildConfig().choSound);
}
