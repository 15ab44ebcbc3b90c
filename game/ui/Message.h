#pragma once
#include <string_view>

#include "game/report/ShowLog.h"
#include "runtime/text/Html.h"

// What the player is told in passing.
namespace Message {
void show(const Html& html, int ret = 0);  // a toast: red for a failure (ret 0), blue for a success (1)
template <class Reply>
void answer(const Reply& reply) {
  show(Html::markup(reply.msg), static_cast<int>(reply.ret));
}  // in the server's words
void showSystem(std::string_view text);  // a notice that runs three times across the top; may hold brace groups
}  // namespace Message
