#pragma once
#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "runtime/text/Html.h"

// The brace groups in texts of the server and the tables: "恭喜{role,#ffff00,1001,dev,2,赵云}获得{item,30001}". Blanks in them
// and around them don't count.
namespace TextUtils {
Html changeSystemStr(std::string_view text);  // the whole text; it may hold markup of its own
// The same, with what stands between the groups and the groups themselves as these tell it.
using Group = std::vector<std::string>;
Html convert(std::string_view text, const std::function<Html(std::string_view)>& between,
             const std::function<Html(const Group&)>& show);
std::string withoutBlanks(std::string_view text, bool isHtml = false);  // html keeps those in its tags
Html changeHtml(const std::vector<std::string>& group);                 // one group; a kind that isn't known shows nothing
Html getColorHtml(std::string_view color, const Html& text);

std::string getMsgToEquipQuality(int quality);  // what the chat says of an item that is shown off

// Groups that tell a feature something instead of showing it (an alliance's "donate").
using Reader = std::function<void(const std::vector<std::string>& group)>;
void setReader(const std::string& kind, Reader reader);
}  // namespace TextUtils
