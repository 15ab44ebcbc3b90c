// Whatever a server or a player writes gives a text that can be laid out, and no name becomes a tag.
#include "features/chat/text/ChatText.h"
#include "game/ui/TextUtils.h"
#include "runtime/text/TextField.h"

extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  const std::string text(reinterpret_cast<const char*>(data), size);
  TextField field(200, 60, "", TextFormat{.size = 20, .shrink = true});
  for (const Html& html : {Html::markup(text), TextUtils::changeSystemStr(text)}) {
    field.setHtml(html);
    field.textBounds();
  }
  field.setHtml(TextUtils::getColorHtml("#ffffff", text));
  if (field.linkAt({1, 1})) __builtin_trap();

  const ChatMarkup typed = ChatTextParse::typed(text);
  field.setHtml(typed.html);
  if (field.shownText().find('\n') != std::string::npos) __builtin_trap();
  for (float y = 0; y < 60; y += 10)
    if (field.linkAt({1, y})) __builtin_trap();
  for (const ChatMarkup& line : {ChatTextParse::notice(text), ChatTextParse::show(text).value_or(ChatMarkup())})
    field.setHtml(line.html);
  return 0;
}
