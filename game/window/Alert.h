#pragma once
#include <string>

#include "game/protocol/Message.h"
#include "runtime/core/Value.h"
#include "runtime/text/Html.h"

// The questions and notices that stand above all windows. Each closes before its answer is heard, so an answer may ask again.
namespace Alert {
using Answer = Value::Function;

enum Type { CONFIRM = 1, NOTICE, BUY, BUY_OR_REFILL };

// Questions that the player may silence until log-off: their answer is then yes, at once.
enum NotTips { ASK_ALWAYS, SHOP_UPDATE, EXPLORE_UPDATE, STRIVE_EXCHANGE, HERO_STORY };

struct More {
  std::string cancelLabel = "取消";
  Answer cancel = {}, close = {};
  NotTips notTips = ASK_ALWAYS;
};
void showMsg(const Html& html, const Answer& ok = {}, Type type = CONFIRM, const std::string& okLabel = "确 定",
             const More& more = {});

// One price, or two of the same kind: what is missing, and what fills the store. Who can't pay is told so instead.
struct Offer {
  NotTips notTips = ASK_ALWAYS;
  Html refillMsg = {};
  Amount refillPrice = 0;
  Answer refill = {};
};
void showRes(const Html& html, Type type, int resType, Amount price, const Answer& ok, const Offer& offer = {});
void closeAlert();
void init();  // binds the windows
}  // namespace Alert
