#include "game/window/Alert.h"

#include "game/window/AlertWindows.h"
#include "game/window/NotTipsManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr const char* windows[] = {WindowName::ALERT_VIEW_1, WindowName::ALERT_VIEW_2, WindowName::ALERT_VIEW_3,
                                   WindowName::ALERT_VIEW_4};

void ask(Alert::Type type, AlertData data) {
  if (NotTipsManager::getNoTips(data.more.notTips)) return data.ok();
  WindowManager::openWindow(windows[type - 1], std::move(data));
}
}  // namespace

void Alert::showMsg(const Html& html, const Answer& ok, Type type, const std::string& okLabel, const More& more) {
  ask(type, {.msg = html, .okLabel = okLabel, .ok = ok, .more = more});
}

void Alert::showRes(const Html& html, Type type, int resType, Amount price, const Answer& ok, const Offer& offer) {
  ask(type, {.msg = html,
             .ok = ok,
             .more = {.notTips = offer.notTips, .goesBy = offer.goesBy},
             .resType = resType,
             .price = price,
             .refillMsg = offer.refillMsg,
             .refillPrice = offer.refillPrice,
             .refill = offer.refill});
}

void Alert::closeAlert() {
  for (const char* window : windows) WindowManager::closeWindow(window);
}

void Alert::init() {
  WindowManager::bind<AlertMsg1>(WindowName::ALERT_VIEW_1);
  WindowManager::bind<AlertMsg2>(WindowName::ALERT_VIEW_2);
}
