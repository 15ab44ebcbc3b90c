#include "features/city/CityPanel.h"

#include "features/city/City.h"
#include "features/city/CityHarvest.h"
#include "features/city/CityRule.h"
#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/core/ScaleType.h"
#include "game/ui/LayerManager.h"
#include "game/ui/UITools.h"
#include "runtime/Screen.h"

namespace {
constexpr Point mapSize{1138, 768};
constexpr Milliseconds longestTap = 240;
constexpr float steady = 5;            // up or down in a frame; aside a tap may slide as it likes
constexpr Seconds longestStep = 0.1;   // after a time in the background the city goes on from where it was
constexpr Milliseconds quiet = 60000;  // from one speech to the next
constexpr Milliseconds again = 1000;   // when nobody can be heard

Point corner;  // of the map on the screen
float scale = 1;

// Behind a window the city is still seen, but it is no longer on the stage: nothing there can be touched or pointed at.
class Backdrop : public DisplayObject {
 public:
  explicit Backdrop(Ref<Sprite> scene) : scene_(std::move(scene)) {}
  Rect area() const override { return {}; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override { scene_->paint(painter, pen); }

 private:
  const Ref<Sprite> scene_;
};
}  // namespace

CityPanel::CityPanel() {
  const auto map = UITools::createImage("common/citybuild/citymap", {.w = mapSize.x, .h = mapSize.y});
  map->setOpaque(true);
  add(map);
  life_->add(buildLayer_), life_->add(elementLayer_), life_->add(bubble_);
  backdrop_ = make<Backdrop>(life_);
  scale = ScaleType::cityScale(Screen::current()->pixels());
  scroll_.setRoom(mapSize * scale, {GameManager::viewRect.w, GameManager::viewRect.h});
}

Point CityPanel::onScreen(Point map) { return corner + map * scale; }

void CityPanel::open() { LayerManager::cityLayer->add(Ref<CityPanel>(this)); }

void CityPanel::close() {
  hideCity();
  removeFromParent();
}

void CityPanel::showCity() {
  scroll_.centre();
  backdrop_->removeFromParent();
  add(life_);
  App::timer.doFrameLoop(1, {this, &CityPanel::step});
  step(0);
}

void CityPanel::hideCity() {
  finger_.reset();
  scroll_.release();
  life_->removeFromParent();
  add(backdrop_);
  App::timer.clearTimer({this, &CityPanel::step});
}

void CityPanel::step(Seconds passed) {
  passed = std::min(passed, longestStep);
  scroll_.step(passed);
  scroll_.place(*this, scale);
  corner = scroll_.corner();

  const Milliseconds time(passed);
  touched_ += time.count, rise_ = 0;
  buildLayer_->step(time), elementLayer_->step(time), bubble_->step(time);
  silence_ += time.count;
  if (silence_ < quiet.count) return;
  CityPeopleItem* speaker = buildLayer_->anyone(&PeopleBubbleView::hasRoom);
  silence_ = speaker ? 0 : quiet.count - again.count;
  if (speaker) bubble_->show(*speaker);
}

void CityPanel::showBuilding(int building) {
  if (!CityFacade::dataManager.find(building)) return;
  constexpr float sign = 50;  // over its roof
  const Rect& view = GameManager::viewRect;
  const Rect room{110, 140, view.w - 220, view.h - 240};
  const Point middle = CityFacade::dataManager.getBuildPoint(building), size = CityRule::getBuildWH(building) * scale;
  scroll_.bring({middle.x - size.x / 2, middle.y - size.y / 2 - sign, size.x, size.y + sign}, room);
}

// One finger at a time. What stops a map in full swing taps nothing.
void CityPanel::touch(Touch& touch) {
  Sprite::touch(touch);
  if (touch.phase == Touch::Wheel) scroll_.hold(), scroll_.follow(touch.at - touch.before), scroll_.release();
  if (touch.phase == Touch::Began && !finger_) {
    finger_ = touch.finger, touched_ = 0, rise_ = 0, dragged_ = false;
    pressed_ = scroll_.rushes() ? nullptr : dynamic_cast<CityTarget*>(touch.target.get());
    if (pressed_) pressed_.get()->bounce();
    scroll_.hold();
  }
  if (finger_ != touch.finger) return;
  if (touch.phase == Touch::Moved) {
    const Point way = touch.at - touch.before;
    scroll_.follow(way);
    rise_ += way.y;
    dragged_ |= touched_ > 0 && std::abs(rise_) > steady;
  }
  if (touch.phase != Touch::Ended) return;
  finger_.reset();
  scroll_.release();
  const Ref<CityTarget> tapped = pressed_.lock();
  if (tapped && !dragged_ && !touch.dragged && touched_ < longestTap.count && tapped->hit(touch.in(*tapped))) tapped->onTap();
}

void CityPanel::harvested(int building) {
  const CityBuildItem* item = buildLayer_->harvested(building);
  if (item) flight_.start(item->toStage(Point{}), storeOf(item->buildVo()).goodsType);
}
