/*
 * Shows the player's coins, food and diamonds in three rows at the right edge of the screen. Coins
 * and food are stores with a limit, shown as a bar and "held/max"; diamonds have no limit but a
 * button that opens the shop. refresh() passes the current amounts on, and a store's icon pulses
 * when its amount has grown. A tip over the two stores repeats their amounts with an explanation.
 */
#include "features/hud/MainResourceView.h"

#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

namespace {
constexpr float barWidth = 180, barHeight = 32, pitch = 38, iconSize = 36;
constexpr int rechargeTab = 1;

GameText& addAmount(Sprite& at, const Box& box) {
  GameText& text = at.add(UITools::createTxt("", box, Style::note.middle().brush().level()));
  text.setShrink(true);
  text.setEdge(onPictures);
  return text;
}

Image& addIcon(Sprite& at, int goodsType, float y) {
  Image& icon =
      at.add(UITools::createImage(GoodsType::getGoodsIconUrl(goodsType, SizeType::MEDIUM), {.w = iconSize, .h = iconSize}));
  // The pivot is given in the texture's own pixels, hence half its width and not half of iconSize.
  // It lets the icon pulse around its middle; without a texture it stays at 0.
  icon.setPivot(icon.texture() ? icon.texture()->width() / 2 : 0, icon.texture() ? icon.texture()->height() / 2 : 0);
  // The pivot, and so the icon's middle, lands at x 164 and at half the bar's height.
  icon.moveTo(barWidth - iconSize / 2 + 2, y + 16);
  icon.setName(harvestGoal(goodsType));
  // Keeps the icon from taking touches meant for what lies beneath it.
  icon.setTouchable(false);
  return icon;
}

Ref<DisplayObject> explainStores() {
  // Read when the tip is built, so the amounts are those of that moment.
  const PlayerVo& player = GameManager::playerVo;
  const struct {
    int type;
    Amount held, max;
  } rows[] = {{GoodsType::COIN, player->coinNum, player->coinMax}, {GoodsType::FOOD, player->foodNum, player->foodMax}};
  constexpr float width = 260;
  auto tip = make<Sprite>();
  float y = 0;
  for (const auto& row : rows) {
    const std::string amount = std::to_string(row.held) + "/" + std::to_string(row.max);
    tip->add(UITools::createTxt(amount, {.y = y + 3, .w = width - 34, .h = 24}, Style::note.end()));
    tip->add(UITools::createImage(GoodsType::getGoodsIconUrl(row.type), {.x = width - 26, .y = y + 2}));
    y += 32;
  }
  tip->add(UITools::createAutoTxt("仓库的钱粮，可用于升级建筑和出征，通过闯关和掠夺可以获得大量的白银。", {.y = y, .w = width},
                                  Style::note, Grow::Down));
  return tip;
}
}  // namespace

// The rows stand at y 0, 38 and 76. The tip's area is 70 high and so covers the two stores but not
// the diamonds, leaving the charge button free.
MainResourceView::MainResourceView()
    : coin_(addStore(GoodsType::COIN, 0)),
      food_(addStore(GoodsType::FOOD, pitch)),
      gold_(addDiamonds(2 * pitch)),
      tips_(add(make<TipsMain>(Rect{0, 0, barWidth, pitch + barHeight}, explainStores, TipsMain::Side::Left))) {
  // Leaves a margin of 8 to the right edge, whatever the width of the view.
  moveTo(GameManager::viewRect.w - barWidth - 8, 8);
}

MainResourceView::Store MainResourceView::addStore(int goodsType, float y) {
  ProgressBar& bar =
      add(UITools::createBar(UITools::createImage("common/main/resource_bg"), UITools::createScale9Image("common/main/bar_coin"),
                             {.y = y}, {.left = 2, .top = 4, .right = 2, .fromRight = true, .label = false}));
  // A braced list is evaluated from left to right, so the amount is added above the bar and the
  // icon above both.
  return {bar, addAmount(*this, {.x = 6, .y = y, .w = 138, .h = 32}), addIcon(*this, goodsType, y)};
}

GameText& MainResourceView::addDiamonds(float y) {
  add(UITools::createImage("common/main/resource_bg", {.y = y}));
  addIcon(*this, GoodsType::GOLD, y);
  BitmapButton& charge = add(UITools::createBitmapButton("common/main/btn_charge", {.x = 0, .y = y - 2}));
  charge.onClick = [] { WindowManager::openWindow(WindowName::STORE_VIEW, rechargeTab); };
  // Starts at x 64, not at 6 as in the stores, because the charge button takes up the left end.
  return addAmount(*this, {.x = 64, .y = y, .w = 80, .h = 32});
}

void MainResourceView::refresh() {
  const PlayerVo& player = GameManager::playerVo;
  gold_.setText(std::to_string(player->goldNum));
  coin_.show(player->coinNum, player->coinMax);
  food_.show(player->foodNum, player->foodMax);
  tips_.refresh();
}

void MainResourceView::Store::show(Amount held, Amount max) {
  bar.set(held, max);
  label.setText(std::to_string(held) + "/" + std::to_string(max));
  // Stores the new amount and compares the old one with it. A rise from 100 to 150 pulses; a fall
  // to 120 doesn't, but is remembered, so 130 pulses again.
  if (std::exchange(last, held) >= held) return;
  // The scale at which the icon is iconSize wide: a texture of 72 gives 0.5, and the pulse goes up
  // to 0.65. Without a texture it is 1.
  const float whole = iconSize / (icon.texture() ? icon.texture()->width() : iconSize);
  // A pulse still running is stopped and the scale reset first, or the new one would start from a
  // half-grown icon.
  pulse.stop();
  icon.setScale(whole);
  pulse = Tween::to(icon, 0.15, {.scale = whole * 1.3f}).repeat(3).yoyo();
}
