/*
 * Draws the four alerts and runs the answer that the player picks. Opening clears the body and
 * lets the alert's own build() fill it from the data it was opened with, by way of shared helpers
 * for texts, tick box and buttons. Each button goes through answer(), which closes the window
 * before it calls back, and the close handler keeps the same order. Price buttons also check after
 * the press whether the player can buy.
 */
#include "game/ui/AlertWindows.h"

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/NotTipsManager.h"
#include "game/ui/UITools.h"
#include "game/window/WindowManager.h"

namespace {
constexpr float frameW = 410, frameH = 300, middle = frameW / 2;

// Only picks the colour of a price; the purchase itself is checked by ClientTools::canBuy() after
// the press. Exactly enough counts as enough, RMB is always payable here, and a kind that isn't
// listed turns its price red.
bool canPay(int resType, int price) {
  const PlayerVo& player = GameManager::playerVo;
  switch (resType) {
    case GoodsType::GOLD: return player->goldNum >= price;
    case GoodsType::COIN: return player->coinNum >= price;
    case GoodsType::FOOD: return player->foodNum >= price;
    case GoodsType::RMB: return true;
    case GoodsType::MATERIALS: return ClientTools::stock.materials >= price;
    default: return false;
  }
}
}  // namespace

AlertBase::AlertBase() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = frameW, .h = frameH}) {
  setTitleImage("common/title/tipsTitle", 0, 7);
  content().add(UITools::createScale9Image("common/window/item_frame_5", {8, 8, 2, 2}, {.x = 9, .y = 60, .w = 392, .h = 230}));
  content().add(body_);
}

void AlertBase::open() {
  clear();
  build(openData().to<AlertData>());
}

// The answer is copied first, because the argument may live in the handler of a button that goes
// with the window. Closing comes before the call, so an answer may open an alert of the same kind
// without having it closed again at once.
void AlertBase::answer(const Alert::Answer& answer) {
  const Alert::Answer chosen = answer;
  WindowManager::closeWindow(windowName());
  chosen({});
}

// The answer is read from openData() before the base class closes the window and called after
// that, so it may open something new.
void AlertBase::onCloseHandler() {
  const Alert::Answer close = openData().to<AlertData>().more.close;
  BaseWindow::onCloseHandler();
  close({});
}

void AlertBase::addMessage(const std::string& html, float top, float height) {
  auto text = UITools::createAutoTxt(html, {.x = (frameW - 350) / 2, .y = top, .w = 350, .h = height},
                                     {.align = Align::Middle, .color = ColorUtils::WHITE, .size = 22});
  text->setVerticalAlign(Align::Middle);
  text->setShrink(true);
  body_->add(text);
}

void AlertBase::addNotTips(Alert::NotTips type) {
  if (type == Alert::ASK_ALWAYS) return;
  BitmapButton& box =
      body_->add(UITools::createBitmapButton("common/window/gouNone", {.x = 85, .y = 158, .scale = 0.6f}, {.showEffect = false}));
  box.add(UITools::createTxtTouchable("本次登陆不再提示", {.x = 74, .y = 12, .w = 320, .h = 40},
                                      {.color = ColorUtils::WHITE, .size = 36}));
  box.onClick = [&box, type] {
    // Each tap flips the flag that NotTipsManager keeps for this type, and the picture follows it.
    // Nothing waits for the answer, so the tick holds even if the player then declines.
    const bool silent = !NotTipsManager::getNoTips(type);
    NotTipsManager::setNoTips(type, silent);
    box.setImageTexture(silent ? "common/window/gouHas" : "common/window/gouNone");
  };
}

BitmapButton& AlertBase::addButton(const std::string& label, const Rect& box, const Alert::Answer& chosen) {
  BitmapButton2& button = body_->add(UITools::createBitmapButton2("", {.x = box.x, .y = box.y, .w = box.w, .h = box.h}));
  if (!label.empty()) button.setLabel(label, 22, ColorUtils::WHITE);
  button.onClick = [this, chosen] { answer(chosen); };
  return button;
}

// The button gets no label of its own, since price, icon and word stand side by side: the price
// fills 8 to 108, the icon starts at 112, and after an icon 40 wide the word starts at 158. The
// handler from addButton() is replaced at the end.
void AlertBase::addPriceButton(int resType, int price, const Rect& box, const Alert::Answer& chosen) {
  BitmapButton& button = addButton("", box, chosen);
  const auto add = [&](std::string_view text, const Box& at, Align align) {
    GameText& label = button.add(UITools::createTxt(
        text, at, {.align = align, .color = canPay(resType, price) ? ColorUtils::WHITE : ColorUtils::RED, .size = 24}));
    label.setEdge({.outline = 3, .rgb = 0x240403});  // the reddened price stays readable on the red button
  };
  add(std::to_string(price), {.x = 8, .y = (box.h - 26) / 2, .w = 100, .h = 26}, Align::Middle);
  Image& icon = button.add(UITools::createImage(GoodsType::getGoodsIconUrl(resType, SizeType::MEDIUM)));
  icon.moveTo(112, (box.h - icon.height()) / 2);
  add("购买", {.x = 118 + icon.width(), .y = (box.h - 26) / 2, .w = 60, .h = 26}, Align::Start);
  // Asked once this one is gone: what the player lacks may be offered by an alert of the same kind.
  button.onClick = [this, resType, price, chosen] {
    // What answer() calls after closing is this wrapper, which passes on to the chosen answer only
    // if canBuy() agrees.
    answer({this, [=] {
              if (ClientTools::canBuy(price, resType)) chosen({});
            }});
  };
}

void AlertMsg1::build(const AlertData& data) {
  // With a tick box the text is held to a height of 86 and ends at 154, just above the box at 158.
  // Without one it may take 140 and end at 208, still clear of the buttons at 222.
  addMessage(data.msg, 68, data.more.notTips ? 86 : 140);
  addNotTips(data.more.notTips);
  // Two buttons 120 wide stand at 55 and 235, which leaves 55 free on either side of the frame.
  addButton(data.okLabel, {middle - 150, 222, 120, 47}, data.ok);
  addButton(data.more.cancelLabel, {middle + 30, 222, 120, 47}, data.more.cancel);
}

void AlertMsg2::build(const AlertData& data) {
  addMessage(data.msg, 68, 140);
  addButton(data.okLabel, {middle - 80, 218, 160, 55}, data.ok);
}

void AlertMsg3::build(const AlertData& data) {
  addMessage(data.msg, 68, data.more.notTips ? 86 : 140);
  addNotTips(data.more.notTips);
  addPriceButton(data.resType, data.price, {middle - 115, 218, 230, 55}, data.ok);
}

void AlertMsg4::build(const AlertData& data) {
  // Two offers stand in one column, each with its own price and answer: text from 68 to 108 and
  // button from 110 to 165, then text from 172 to 212 and button from 214 to 269.
  addMessage(data.refillMsg, 68, 40);
  addPriceButton(data.resType, data.refillPrice, {middle - 115, 110, 230, 55}, data.refill);
  addMessage(data.msg, 172, 40);
  addPriceButton(data.resType, data.price, {middle - 115, 214, 230, 55}, data.ok);
}
