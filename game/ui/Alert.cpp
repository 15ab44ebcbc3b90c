/*
 * Turns a question or notice into an openWindow message on the game bus, naming the window that
 * its type calls for. The data goes as a list without names, laid out differently for each window;
 * a type that a method doesn't handle opens nothing.
 */
#include "game/ui/Alert.h"

#include "game/core/App.h"

namespace {
void open(const char* window, Value::List data) { App::gameBus.sendMsg("openWindow", Value::List{window, std::move(data)}); }
}  // namespace

void Alert::showMsg(const std::string& msg, const Answer& ok, Type type, const std::string& okLabel) {
  if (type == CONFIRM) open("alert_view_1", {msg, false, 0, okLabel, "取消", ok, Answer(), Answer()});
  if (type == NOTICE) open("alert_view_2", {msg, okLabel, ok, Answer()});
}

void Alert::showRes(const std::string& msg, Type type, int resType, int price, const Answer& ok, const std::string& refillMsg,
                    int refillPrice, const Answer& refill) {
  if (type == BUY) open("alert_view_3", {msg, resType, price, false, 0, ok});
  if (type == BUY_OR_REFILL) open("alert_view_4", {msg, resType, price, ok, refillMsg, refillPrice, refill});
}
