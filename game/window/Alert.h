#pragma once
#include <concepts>
#include <functional>
#include <string>

#include "game/protocol/Message.h"
#include "runtime/core/Callback.h"
#include "runtime/text/Html.h"

// The questions and notices that stand above all windows. Each closes before its answer is heard, so an answer may ask again.
namespace Alert {
using Answer = Callback<>;

// Questions that the player may silence until log-off: their answer is then yes, at once.
enum NotTips { ASK_ALWAYS, SHOP_UPDATE, EXPLORE_UPDATE, STRIVE_EXCHANGE, HERO_STORY };

// What a question goes by: a price, a state. Once it is another one, the question closes and no answer counts.
//   Alert::showRes("购买？", GoodsType::GOLD, price(), buy, {.goesBy = &price});
class Basis {
 public:
  Basis() = default;
  template <std::invocable Now>
  Basis(Now now) : holds_([now, then = now()] { return now() == then; }) {}
  bool holds() const { return !holds_ || holds_(); }

 private:
  std::function<bool()> holds_;
};

struct More {
  std::string okLabel = "确 定", cancelLabel = "取消";
  Answer cancel = {}, close = {};
  NotTips notTips = ASK_ALWAYS;
  Basis goesBy = {};
};
void showMsg(const Html& html, const Answer& ok = {}, const More& more = {});
void showNotice(const Html& html, const std::string& okLabel, const Answer& ok);

// One price, or two of the same kind: what is missing, and what fills the store. Who can't pay is told so instead.
struct Offer {
  NotTips notTips = ASK_ALWAYS;
  Basis goesBy = {};
  Html refillMsg = {};
  Amount refillPrice = 0;
  Answer refill = {};
};
void showRes(const Html& html, int resType, Amount price, const Answer& ok, const Offer& offer = {});
void closeAlert();
void init();  // binds the windows
}  // namespace Alert
