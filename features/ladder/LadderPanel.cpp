/*
 * Drives the main window that both ladders share: it draws buttons and figures from the Ladder and
 * sends the player's orders back to it. State and sweep messages for the other ladder are dropped;
 * a fitting state message refreshes the figures and, unless a sweep is on, the gates, while a
 * sweep message moves just the gates. How the gates look is left to showRun(), which a derived
 * window supplies. A derived constructor has to call placeButtons(), because the buttons start
 * without picture or position.
 */
#include "features/ladder/LadderPanel.h"

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"

LadderPanel::LadderPanel(LadderKind kind, const LadderLook& look)
    : BaseWindow({.close = false, .type = WindowType::NON, .w = width, .h = height}),
      ladder_(LadderFacade::of(kind)),
      look_(look),
      info_(stage_.add(make<LadderInfoView>(ladder_, look))),
      fight_(addButton([this] { fight(); })),
      sweep_(addButton([this] { WindowManager::openWindow(ladder_.is.selectPanel); })),
      reset_(addButton([this] { reset(); })),
      rank_(addButton([this] { WindowManager::openWindow(ladder_.is.rankPanel, {}, ladder_.is.panel); })),
      rankText_(stage_.add(UITools::createTxt("", {.w = 150, .h = 40}, Style::title.in(ColorUtils::YELLOW)))),
      resetsGround_(stage_.add(UITools::createScale9Image("common/window/input_bg", {.w = 196, .h = 32}))),
      resets_(stage_.add(UITools::createTxt("", {.w = 260, .h = 30}, Style::body.middle()))) {
  const auto close = UITools::createBitmapButton("common/window/btn_Close", {.x = width - 88, .y = 4});
  close->onClick = [this] { closeThis(); };
  close->setName("close"), close->leadsBack = true;
  stage_.add(close);
  fight_.setName("fight"), sweep_.setName("sweep"), reset_.setName("reset"), rank_.setName("ranking");
  hearWhileShown(LadderMsg::STATE, {this, &LadderPanel::stateCame});
  hearWhileShown(LadderMsg::SWEEP, {this, &LadderPanel::swept});
  hearWhileShown(LadderMsg::REWARD, {this, &LadderPanel::showRank});
}

// Wraps the order so that takesOrders() is asked at the moment of the click; while it says no, the
// click does nothing.
BitmapButton& LadderPanel::addButton(Action<> act) {
  BitmapButton& button = stage_.add(UITools::createBitmapButton(make<Image>()));
  button.onClick = [this, act = std::move(act)] {
    if (ladder_.takesOrders()) act();
  };
  return button;
}

// The pictures come first because pivots and offsets are worked out from the buttons' sizes. The
// count of resets is centred under its button: half of the text's 260 is 130, half of the ground's
// 196 is 98.
void LadderPanel::placeButtons(Point fight, Point sweep, Point reset, Point rank) {
  showButtons();
  rank_.setImageTexture(look_.atlas + "/rank_icon");
  const auto place = [](BitmapButton& button, Point corner) {
    button.setPivot(std::trunc(button.width() / 2), std::trunc(button.height() / 2));
    button.placeAt(corner.x, corner.y);
  };
  place(fight_, fight), place(sweep_, sweep), place(reset_, reset), place(rank_, rank);
  glow_.moveTo(rank_.x() + 2, rank_.y() + 2);
  rankText_.moveTo(rank.x + rank_.width() + 26, rank.y + (rank_.height() - 40) / 2);
  const Point below{reset.x + reset_.width() / 2, reset.y + reset_.height() + 4};
  resets_.moveTo(below.x - 130, below.y);
  resetsGround_.moveTo(below.x - 98, below.y - 4);
}

void LadderPanel::onResize() {
  const Rect& view = GameManager::viewRect;
  // Shrinks but never enlarges: a view of 1138 × 480 gives 0.75, so the stage is 853.5 wide and
  // the window moves to x 142, y 0.
  const float scale = std::min({1.f, view.w / width, view.h / height});
  stage_.setScale(scale);
  moveTo(std::floor((view.w - width * scale) / 2), std::floor((view.h - height * scale) / 2));
}

void LadderPanel::open() {
  ladder_.askAll();
  // Draws what the ladder already knows, without waiting for an answer to askAll().
  showRun(true);
  update();
}

void LadderPanel::close() {
  ladder_.stopSweep();
  BaseWindow::close();
}

// Closing can come through here or through close(), so both stop the sweep before the base does
// its part.
void LadderPanel::onCloseHandler() {
  ladder_.stopSweep();
  BaseWindow::onCloseHandler();
}

void LadderPanel::stateCame(LadderKind kind) {
  if (kind != ladder_.is.kind) return;
  // While a sweep runs, swept() moves the gates; a settled redraw here would make the map jump
  // instead of glide.
  if (!ladder_.isSweeping()) showRun(true);
  update();
}

// During a sweep the army goes on from gate to gate at its own pace.
void LadderPanel::swept(LadderKind kind) {
  if (kind == ladder_.is.kind) showRun(false);
}

void LadderPanel::update() {
  info_.update();
  showButtons();
  showRank();
  const int left = ladder_.resets();
  resets_.setText("今日可重置次数：" + std::to_string(left));
  if (ladder_.is.kind == LadderKind::CLIMBTOWER) resets_.setColour(left > 0 ? ColorUtils::GREEN : ColorUtils::RED);
}

void LadderPanel::showButtons() {
  // Picture and touch change together, so a button that shows its grey picture takes no clicks.
  const auto show = [this](BitmapButton& button, const char* picture, const char* grey, bool enabled) {
    button.setImageTexture(look_.atlas + "/" + (enabled ? picture : grey));
    button.setTouchable(enabled);
  };
  show(fight_, look_.fight, look_.greyFight, ladder_.mayFight());
  show(sweep_, "wipeOut_Btn", "gray_wipeOut_btn", ladder_.canSweep());
  show(reset_, "reset_btn", "gray_reset_btn", ladder_.resets() > 0);
}

void LadderPanel::showRank() {
  rankText_.setText(ladder_.rankTips());
  glow_.show(ladder_.isRewardWaiting());
}

void LadderPanel::fight() {
  if (!ClientTools::canBuy(Ladder::stepFood, GoodsType::FOOD)) return;
  if (!ladder_.canFight()) return Message::show("您已闯关至最高关卡，可重置关卡重新闯关！");
  LadderFacade::openEmbattle(ladder_.is.kind);
}

void LadderPanel::reset() {
  // An uncollected reward blocks the reset before any question is put. Otherwise the reset waits
  // in the alert's callback, and the question warns of gates still to be swept if there are some.
  if (ladder_.hasReward()) return Message::show("您还有未领取的闯关奖励，请领取奖励后再重置关卡。");
  Alert::showMsg(
      ladder_.canSweep() ? "您当前还有尚未扫荡的关卡，扫荡后可直接获得奖励，是否重置？" : "确定要结束本次闯关，重置到第一关么？",
      {&reset_, [this] { ladder_.reset(&reset_); }});
}
