/*
 * Holds a scaled map with its cities, the army and the ring of buttons, and keeps them together on
 * the screen. The land moves by drag or by glide, and follow() puts the separate menu layer at the
 * same place, so the ring stays at its city. A tap on a city opens the ring; a march chosen there
 * goes to the army, and continueMove() then glides to the leg under way until a drag ends the
 * following.
 */
#include "features/allianceBattle/map/AllianceBattleMapView.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "features/allianceBattle/map/AllianceBattleProceedPanelUi.h"
#include "game/core/ScreenType.h"
#include "game/window/WindowManager.h"
#include "game/window/names/AllianceWar.h"

namespace {
constexpr Point mapSize{1138, 768}, citySize = AllianceBattleProceedBuildItem::size;
AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }
const Rect& screen() { return GameManager::viewRect; }

// Moves an edge of the map as little as brings the piece into the room.
float fitted(float edge, float start, float length, float from, float room) {
  // With the edge at 0, a piece from 900 to 1054 and a room from 0 to 800, the inner limit is 800
  // - 1054 = -254, so the map moves 254 to the left. A piece longer than the room keeps its start
  // in sight, because the outer max wins.
  return std::max(from - start, std::min(edge, from + room - start - length));
}
}  // namespace

AllianceBattleMapView::AllianceBattleMapView(Sprite& menuLayer)
    : menuLayer_(menuLayer),
      menu_(menuLayer.add(make<AllianceBattleProceedBtnView>())),
      gestures_(make<MapDragGestures>(land_, mapSize, Rect{0, 0, screen().w, screen().h})) {
  const float scale = std::max(1.f, ScreenType::scale_1138_768());
  picture_.setSize(mapSize.x, mapSize.y);
  picture_.setOpaque(true);
  dots_.setTouchable(false);
  land_.setScale(scale), menuLayer_.setScale(scale);
  land_.moveTo(std::trunc((screen().w - mapSize.x * scale) / 2), std::trunc((screen().h - mapSize.y * scale) / 2));
  follow();
  gestures_->onMove = [this] {
    follows_ = false;
    // A glide still under way would pull the land back from under the finger.
    Tween::stopAll(land_);
    follow();
  };
  addCities();
  // Added after the cities, so that the army is drawn over them.
  army_ = &cityLayer_.add(make<AllianceBattleProceedMoveView>(dots_));
  menu_.onMarch = [this](const std::vector<int>& way) { march(way); };
  menu_.onLook = [] { WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_CLASH); };
}

void AllianceBattleMapView::addCities() {
  for (const AllianceBattleBuildVo& city : war().buildList()) {
    AllianceBattleProceedBuildItem& item = cityLayer_.add(make<AllianceBattleProceedBuildItem>(city.is));
    item.onTap = [this, id = city.is.id] { openMenu(id); };
    cities_[city.is.id] = &item;
  }
}

void AllianceBattleMapView::update() {
  const int before = army_->city();
  army_->update();
  for (const AllianceBattleBuildVo& city : war().buildList()) updateCity(city.is.id);
  if (army_->city() != before) menu_.isOpen() ? menu_.open() : showArmy();  // he can do other things there now
}

// A city that has no item or no data is passed over, but an open ring on it is still told.
void AllianceBattleMapView::updateCity(int id) {
  const auto item = cities_.find(id);
  const AllianceBattleBuildVo* city = war().getBuildVo(id);
  if (item != cities_.end() && city) item->second->update(*city);
  if (menu_.isOpen() && id == war().targetClickId) menu_.update();
}

void AllianceBattleMapView::close() {
  menu_.close();
  army_->clear();
}

void AllianceBattleMapView::setCovered(bool covered) { cityLayer_.setVisible(!covered), menuLayer_.setVisible(!covered); }

// Around the city, as far as that leaves it whole on the map.
void AllianceBattleMapView::openMenu(int city) {
  constexpr Point size = AllianceBattleProceedBtnView::size, half = citySize * 0.5f;
  constexpr float plate = 4;  // so far it juts out on both sides
  // Set before open(), which finds its city through this id.
  war().targetClickId = city;
  const AllianceBattleProceedBuildItem& item = *cities_.at(city);
  // A city at x = 1000 asks for 1000 + 77 - 110 = 967, but the limit is 1138 - 206 - 4 = 928, so
  // the ring stands at 928.
  menu_.moveTo(std::clamp(item.x() + half.x - 110, plate, mapSize.x - size.x - plate),
               std::clamp(item.y() + half.y - 107, 0.f, mapSize.y - size.y));
  menu_.open();
  glide({menu_.x() - plate, menu_.y(), size.x + 2 * plate, size.y}, {0, 0, screen().w, screen().h});
}

void AllianceBattleMapView::march(const std::vector<int>& way) {
  follows_ = true;
  army_->startMove(way);
}

void AllianceBattleMapView::continueMove() {
  // Without a march the leg is empty, and glide() leaves the land where it is.
  army_->continueMove();
  if (follows_ && !menu_.isOpen()) showClear(army_->leg());
}

void AllianceBattleMapView::stopMove() {
  // The march has to end first, since update() does nothing to an army that is marching.
  army_->clear();
  army_->update();
}

void AllianceBattleMapView::showArmy() {
  const auto city = cities_.find(army_->city());
  if (city != cities_.end()) showClear(army_->place().unite({city->second->x(), city->second->y(), citySize.x, citySize.y}));
}

void AllianceBattleMapView::showClear(const Rect& piece) {
  const float x = land_.x(), scale = land_.scaleX();
  // The room depends on where the piece now lies on the screen, so its edges are turned from map
  // into screen coordinates.
  glide(piece, AllianceBattleProceedPanelUi::clear(x + piece.x * scale, x + piece.right() * scale));
}

void AllianceBattleMapView::glide(const Rect& piece, const Rect& room) {
  if (piece.empty()) return;
  const Point from{land_.x(), land_.y()};
  const float scale = land_.scaleX();
  // The land is put at its goal only for a moment: hold() can correct it there, the result is read
  // back, and the land returns to where the glide begins.
  land_.moveTo(fitted(from.x, piece.x * scale, piece.w * scale, room.x, room.w),
               fitted(from.y, piece.y * scale, piece.h * scale, room.y, room.h));
  gestures_->hold();
  const Point to{land_.x(), land_.y()};
  land_.moveTo(from.x, from.y);
  Tween::stopAll(land_);
  if (to != from) Tween::to(land_, 0.25, {.x = to.x, .y = to.y}).onUpdate({this, &AllianceBattleMapView::follow});
}

void AllianceBattleMapView::follow() { menuLayer_.moveTo(land_.x(), land_.y()); }
