#include "game/window/Alert.h"

#include "game/window/AlertWindows.h"
#include "game/window/NotTipsManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr const char* windows[] = {WindowName::ALERT_VIEW_1, WindowName::ALERT_VIEW_2, WindowName::ALERT_VIEW_3,
                                   WindowName::ALERT_VIEW_4};

void ask(const char* window, AlertData data) {
  if (NotTipsManager::getNoTips(data.more.notTips)) return data.ok();
  WindowManager::openWindow(window, std::move(data));
}
}  // namespace

void Alert::showMsg(const Html& html, const Answer& ok, const More& more) {
  ask(WindowName::ALERT_VIEW_1, {.msg = html, .ok = ok, .more = more});
}

void Alert::showNotice(const Html& html, const std::string& okLabel, const Answer& ok) {
  ask(WindowName::ALERT_VIEW_2, {.msg = html, .ok = ok, .more = {.okLabel = okLabel}});
}

void Alert::showRes(const Html& html, int resType, Amount price, const Answer& ok, const Offer& offer) {
  ask(offer.refillPrice ? WindowName::ALERT_VIEW_4 : WindowName::ALERT_VIEW_3,
      {.msg = html,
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
