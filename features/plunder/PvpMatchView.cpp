/*
 * Runs the map on which the player picks a city to plunder. The constructor scales and places the
 * map, then subscribes to the messages that keep it current. open asks the server for cities if
 * none have come yet and draws what the manager holds; the reply leads back through PVP_UPDATE to
 * viewUpdate. Paying for other cities goes through changeBatch, which also starts the wait that
 * greys the button.
 */
#include "features/plunder/PvpMatchView.h"

#include "features/battle/arming/Arming.h"
#include "game/core/GameManager.h"
#include "game/core/ScreenType.h"
#include "game/goods/Army.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Heroes.h"

namespace {
// The size of the map before scaling; the positions of the cities are counted in the same units.
constexpr Point mapSize{1138, 768};
constexpr float citiesBelowEdge = 50, fullHeight = 640;
constexpr Milliseconds beforeShake = 500;
PvpMatchDataManager& data() { return PvpMatchFacade::dataManager; }
}  // namespace

PvpMatchView::PvpMatchView()
    : BaseWindow({.close = true, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
  const Rect view{0, 0, GameManager::viewRect.w, GameManager::viewRect.h};
  // Never below 1, so the map may reach beyond a small screen, where it is dragged, but isn't
  // shrunk.
  const float scale = std::max(1.f, ScreenType::scale_1138_768());
  map_.setSize(mapSize.x, mapSize.y);
  map_.setOpaque(true);
  buildLayer_.setY(citiesBelowEdge);
  scaleLayer_.setScale(scale);
  // On a low screen it begins higher than in the middle: its lowest cities would lie under the controls.
  const float lift = std::max(0.f, fullHeight - view.h) * 0.45f;
  // With scale 1 and a view of 960 by 600 the lift is 40 * 0.45 = 18, and the layer lands at -89,
  // -102. Cutting to whole numbers keeps the picture on full pixels.
  scaleLayer_.moveTo(std::trunc((view.w - mapSize.x * scale) / 2), std::trunc((view.h - mapSize.y * scale) / 2 - lift));
  gestures_ = make<MapDragGestures>(scaleLayer_, mapSize, view);
  showClose();  // above the map

  if (view.w < mapSize.x) ui_.armingBtn.setY(view.h / 2 + 138);  // below the city that else reaches under it
  ui_.armingBtn.setGuideId("gl00");
  ui_.changeBatchBtn.onClick = [this] { changeBatch(); };
  ui_.armingBtn.onClick = [this] { openArming(); };
  hearWhileShown(PvpMatchMsg::PVP_UPDATE, {this, &PvpMatchView::viewUpdate});
  hearWhileShown(PvpMatchMsg::CDCOMPLETE, {this, &PvpMatchView::changeBtnStyle});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &PvpMatchView::showFigures});
  // Windows that lie over the map send these two messages to clear it and to bring it back.
  hearWhileShown(PvpMatchMsg::EXIT_PVP_MATCH, {this, [this] { showControls(false); }});
  hearWhileShown(PvpMatchMsg::ENTER_PVP_MATCH, {this, [this] { showControls(true); }});
}

// The cities look whether a stamp is due before that is forgotten.
void PvpMatchView::open() {
  // The flag falls when setData takes a reply, not here, so an opening before the reply asks once
  // more.
  if (data().firstRequest) PvpMatchFacade::askCities.send({.flag = PvpMatch10508Flag::FIRST_REQUEST});
  viewUpdate();
  // Reset as it is read, so one fall shakes the map once.
  if (!std::exchange(data().isNeedShake, false)) return;
  // Touches stay off for the half second until shake turns them on again.
  setTouchable(false);
  App::timer.doOnce(beforeShake, {this, &PvpMatchView::shake});
}

void PvpMatchView::shake() {
  constexpr Seconds leg = 0.07;
  setTouchable(true);
  const auto to = [this, leg](float place) { return Tween::to(*this, leg, {.x = place, .y = place}).ease(Ease::outSine); };
  // Four legs of 0.07 seconds make 0.28 in all. The last has to end at 0, or the window would stay
  // displaced.
  Tween::sequence({to(15), to(0), to(15), to(0)});
}

void PvpMatchView::viewUpdate() {
  showControls(true);
  showCities();
  showFigures();
  changeBtnStyle();
}

void PvpMatchView::showFigures() {
  ui_.fightingTxt.setText(std::to_string(GameManager::playerVo->fight));
  ui_.coinNumText.setText(std::to_string(data().cost()));
}

void PvpMatchView::showCities() {
  buildLayer_.removeAll();
  // By reference, since the mark is cleared in the manager's own city. On a copy, each redraw
  // would stamp the city again.
  for (auto& [place, city] : data().cities) {
    PvpMatchBuildItem& item = buildLayer_.add(make<PvpMatchBuildItem>(city));
    if (std::exchange(city.isNeedFail, false)) item.stamp();
  }
}

void PvpMatchView::showControls(bool show) {
  buildLayer_.setVisible(show);
  controls_.setVisible(show);
}

void PvpMatchView::changeBtnStyle() {
  ui_.changeBatchBtn.setFilter(data().cdIsComplete() ? Filter() : FilterTools::grayFilter());
}

void PvpMatchView::changeBatch() {
  // Too few coins or a wait still running ends it before anything is sent.
  if (!ClientTools::canBuy(data().cost(), GoodsType::COIN) || !data().cdIsComplete()) return;
  PvpMatchFacade::askCities.send({.flag = PvpMatch10508Flag::REQUEST_UPDATE});
  data().startCd();
  // After startCd, because the style is taken from the state of the wait.
  changeBtnStyle();
}

void PvpMatchView::openArming() {
  // Without the army's data there is nothing to arrange, so the controls stay and no window opens.
  if (!armyStore.u11500) return;
  showControls(false);
  WindowManager::openWindow(WindowName::ARMING_VIEW);
}
