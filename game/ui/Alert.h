#pragma once
#include <string>

#include "runtime/core/Value.h"

// The questions and notices that stand above all windows. Each closes before its answer is heard.
namespace Alert {
using Answer = Value::Function;

enum Type { CONFIRM = 1, NOTICE, BUY, BUY_OR_REFILL };

void showMsg(const std::string& msg, const Answer& ok = {}, Type type = CONFIRM, const std::string& okLabel = "确 定");

// One price, or two of the same kind: what is missing, and what fills the store. Who can't pay is told so instead.
void showRes(const std::string& msg, Type type, int resType, int price, const Answer& ok, const std::string& refillMsg = {},
             int refillPrice = 0, const Answer& refill = {});
}  // namespace Alert
