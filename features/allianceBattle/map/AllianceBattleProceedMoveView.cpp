/*
 * Moves the player's army over the map, at rest or on a march. startMove() lays the dots for the
 * whole way and asks for the first leg; continueMove() starts the walk once that leg is granted,
 * and step() moves the army frame by frame to its end. There it asks for the next leg, or, at the
 * last city, clears the march and asks to enter. A way that is not empty means marching, also
 * while an answer is awaited.
 */
#include "features/allianceBattle/map/AllianceBattleProceedMoveView.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/GameManager.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Point resting{10, -30}, walking{10, -10};  // from a road's point to where the army stands
constexpr float arrived = 2, shortWay = 220;
constexpr float portraitScale = 0.62f;

std::vector<Point> roadOf(int from, int to) {
  // Cities without a road between them give an empty list, which callers must expect.
  const AllianceBattleMoveConfig* leg = clanWarMove.find(from, to);
  return leg ? leg->path.list() : std::vector<Point>();
}
}  // namespace

AllianceBattleProceedMoveView::AllianceBattleProceedMoveView(Sprite& dots) : dots_(dots) {
  setName("ownArmy");
  setTouchable(false);
  setVisible(false);
  setPivot(ground_.width() / 2 + 5, ground_.height() - 10);
  face_.setScale(portraitScale);
}

void AllianceBattleProceedMoveView::update() {
  auto& war = AllianceBattleFacade::proceedDataManager;
  const AllianceBattleBuildVo* city = war.oneselfVo();
  // On a march step() decides the position, so a change of the cities must not pull the army back.
  if (isMarching() || !city) return;
  const std::vector<int32_t> neighbours = clanWarMove.getMoveList(city->is.id);
  // The army rests at the start of the road to the city's first neighbour; a city without one
  // leaves it where it was.
  const std::vector<Point> road = neighbours.empty() ? std::vector<Point>() : roadOf(city->is.id, neighbours.front());
  if (road.empty()) return;
  UITools::setTexture(
      ground_, war.myJoinRoleVo->realm == WarRealm::ATTACK ? "allianceBattleProceed/headBg" : "allianceBattleProceed/headBg2");
  UITools::setTexture(
      face_, "allianceBattleProceed/portrait_" + std::to_string(std::clamp(GameManager::playerVo->playerPortrait, 1, 4)));
  const Point at = road.front() + resting, way = at - Point{x(), y()};
  city_ = city->is.id, rest_ = placeAt(at);
  // An army already shown glides over less than 220 pixels, and otherwise it is put there at once.
  const bool isNear = visible() && std::hypot(way.x, way.y) < shortWay;
  Tween::stopAll(*this);
  isNear ? void(Tween::to(*this, 0.3, {.x = at.x, .y = at.y})) : moveTo(at.x, at.y);
  setVisible(true);
}

Rect AllianceBattleProceedMoveView::placeAt(Point reference) const {
  return {reference.x - pivotX(), reference.y - pivotY(), ground_.width(), ground_.height()};
}

Rect AllianceBattleProceedMoveView::leg() const {
  Rect all;
  for (const Point& point : points_) all = all.unite(placeAt(point + walking));
  return all;
}

void AllianceBattleProceedMoveView::startMove(std::vector<int> way) {
  clear();
  // A way holds its starting city too, so fewer than two cities make no leg. By now clear() has
  // already ended any earlier march.
  if (way.size() < 2) return;
  way_ = std::move(way);
  for (size_t i = 0; i + 1 < way_.size(); ++i) {
    for (const Point& point : roadOf(way_[i], way_[i + 1]))
      dots_.add(UITools::createImage("allianceBattleProceed/dot", {.x = point.x, .y = point.y}));
  }
  ask();
}

void AllianceBattleProceedMoveView::ask() {
  // If the request is refused at once, the march ends here and its dots go.
  if (!AllianceBattleFacade::move(AllianceBattleFacade::towards, target())) clear();
}

void AllianceBattleProceedMoveView::continueMove() {
  if (!isMarching()) return;
  // The glide to the resting place may still run and would fight with step() over the position.
  Tween::stopAll(*this);
  points_ = roadOf(way_[leg_], target());
  point_ = 0;
  App::timer.doFrameLoop(1, {this, &AllianceBattleProceedMoveView::step});
}

void AllianceBattleProceedMoveView::step(Seconds passed) {
  if (point_ < points_.size()) {
    const Point way = points_[point_] + walking - Point{x(), y()};
    // At 100 a second a frame of 0.02 s covers 2 pixels. The smaller value keeps the army from
    // running past the point.
    const float length = std::hypot(way.x, way.y), done = std::min(length, speed * static_cast<float>(passed.count));
    // A length of 0 would divide by zero; the army is then already at the point.
    if (length > 0) moveTo(x() + way.x / length * done, y() + way.y / length * done);
    if (length - done < arrived) ++point_;
    return;
  }
  App::timer.clearTimer({this, &AllianceBattleProceedMoveView::step});
  // For three cities leg_ becomes 1, and 1 + 1 < 3 asks for the second leg. Then it becomes 2, and
  // the march is over.
  if (++leg_ + 1 < way_.size()) return ask();
  // Copied before clear() empties the way.
  const int last = way_.back();
  clear();
  AllianceBattleFacade::move(AllianceBattleFacade::into, last);
}

void AllianceBattleProceedMoveView::clear() {
  App::timer.clearTimer({this, &AllianceBattleProceedMoveView::step});
  dots_.removeAll();
  way_.clear(), points_.clear();
  leg_ = point_ = 0;
}
