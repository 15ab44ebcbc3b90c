/*
 * Builds the alerts that sell something from a price button. PriceAlert::init binds two window
 * names to AlertMsg3 and AlertMsg4, whose build methods stack messages and buttons from top to
 * bottom. Both get their buttons from addPriceButton, which colours the price by what the player
 * holds and puts the check of his means between the click and the purchase.
 */
#include "game/shop/PriceAlerts.h"

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/UITools.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr float middle = 205;  // of the frame

// RMB passes at whatever price, without a look at what is held. For other types holding exactly
// the price is enough: 100 pays for 100.
bool canPay(int resType, Amount price) { return resType == GoodsType::RMB || ClientTools::held(resType) >= price; }
}  // namespace

void PriceAlert::init() {
  WindowManager::bind<AlertMsg3>(WindowName::ALERT_VIEW_3);
  WindowManager::bind<AlertMsg4>(WindowName::ALERT_VIEW_4);
}

void PriceAlert::addPriceButton(int resType, Amount price, const Rect& box, const Alert::Answer& chosen) {
  BitmapButton& button = addButton("", box, chosen);
  const auto add = [&](std::string_view text, const Box& at, Align align) -> GameText& {
    GameText& words = button.add(UITools::createTxt(text, at, {.align = align, .color = ColorUtils::WHITE, .size = 24}));
    words.setEdge(onPictures);
    return words;
  };
  const Box plate{.x = 14, .y = (box.h - 36) / 2, .w = 92, .h = 36};  // the reddened price stays readable on the red button
  button.add(UITools::createScale9Image("common/window/input_bg", plate));
  GameText& figure = add(std::to_string(price), {.x = 18, .y = (box.h - 26) / 2, .w = 84, .h = 26}, Align::Middle);
  const auto showWhetherEnough = [&figure, resType, price] {
    figure.setColour(canPay(resType, price) ? ColorUtils::WHITE : ColorUtils::RED);
  };
  // The bus tells of later changes, so the colour is also set once by hand below. A purse that
  // fills or empties while the alert is open recolours the price.
  App::gameBus.registerMsg(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {&figure, showWhetherEnough});
  showWhetherEnough();
  Image& icon = button.add(UITools::createImage(GoodsType::getGoodsIconUrl(resType, SizeType::MEDIUM)));
  icon.moveTo(112, (box.h - icon.height()) / 2);
  add("购买", {.x = 118 + icon.width(), .y = (box.h - 26) / 2, .w = 60, .h = 26}, Align::Start);
  // Asked once this one is gone: what the player lacks may be offered by an alert of the same kind.
  button.onClick = [this, resType, price, chosen] {
    // The values are copied into the inner function because it runs after the alert has been
    // answered, when the button and its own closure may no longer exist.
    answer({this, [=] {
              if (ClientTools::canBuy(price, resType)) chosen();
            }});
  };
}

void AlertMsg3::build(const AlertData& data) {
  // With the notTips line the message gets less height: it ends at 68 + 86 = 154 instead of 68 +
  // 140 = 208, still above the button at 218.
  addMessage(data.msg, 68, data.more.notTips ? 86 : 140);
  addNotTips(data.more.notTips);
  // A width of 230 starting at 205 - 115 = 90 ends at 320, so the button is centred on the frame.
  addPriceButton(data.resType, data.price, {middle - 115, 218, 230, 55}, data.ok);
}

void AlertMsg4::build(const AlertData& data) {
  // Two pairs of message and button: 68 to 108 and 110 to 165 for the refill, 172 to 212 and 214
  // to 269 for the purchase. A change of one height has to move what follows.
  addMessage(data.refillMsg, 68, 40);
  addPriceButton(data.resType, data.refillPrice, {middle - 115, 110, 230, 55}, data.refill);
  addMessage(data.msg, 172, 40);
  addPriceButton(data.resType, data.price, {middle - 115, 214, 230, 55}, data.ok);
}
