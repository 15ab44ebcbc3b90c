/*
 * Turns texts with brace groups into markup. convert() walks the text, hands plain stretches to
 * one function and groups to another, and joins the results in order. changeSystemStr() uses it
 * with withoutBlanks() and changeHtml(), which picks the markup by the group's first field and
 * passes other kinds to the readers that setReader() has stored.
 */
#include "game/ui/TextUtils.h"

#include <map>

#include "game/tables/Battle.h"
#include "game/tables/Goods.h"
#include "game/tables/Texts.h"
#include "game/ui/ColorUtils.h"

namespace {
using TextUtils::Group;

// Made at the first call, so a reader can be set even while globals of other files are being
// initialised.
std::map<std::string, TextUtils::Reader>& readers() {
  static std::map<std::string, TextUtils::Reader> all;
  return all;
}

// A group cut short by its sender reads as if the rest were empty.
const std::string& field(const Group& group, size_t index) {
  // Static, because the reference handed back must outlive the call.
  static const std::string none;
  return index < group.size() ? group[index] : none;
}

Html underlined(const Html& html) { return "<u>" + html + "</u>"; }
}  // namespace

Html TextUtils::getColorHtml(std::string_view color, const Html& text) {
  return Html("<font color='") + color + "'>" + text + "</font>";
}

Html TextUtils::changeHtml(const Group& group) {
  const std::string& kind = field(group, 0);
  if (kind == "role") return underlined(getColorHtml(field(group, 1), field(group, 5)));
  if (kind == "clan") return getColorHtml(field(group, 1), field(group, 3));
  if (kind == "string") return getColorHtml(field(group, 1), field(group, 2));
  if (kind == "npc" || kind == "wen") return underlined(getColorHtml(field(group, 1), field(group, 2)));
  if (kind == "item") {
    const BaseGoodsItem* item = goodsData.find(toNumber(field(group, 1)));
    return item ? underlined(getColorHtml(ColorUtils::getQualityHtmlColor(item->quality), item->name)) : "";
  }
  if (kind == "unit") {
    const UnitRow* unit = unitData.find(toNumber(field(group, 1)));
    return unit ? getColorHtml(ColorUtils::getQualityHtmlColor(unit->quality), unit->name) : "";
  }
  // A reader runs for its effect alone; the group still adds nothing to the text.
  if (const auto reader = readers().find(kind); reader != readers().end()) reader->second(group);
  return "";
}

std::string TextUtils::withoutBlanks(std::string_view text, bool isHtml) {
  std::string words;
  bool inTag = false;
  for (const char letter : text) {
    // Blanks survive only between the angle brackets: "a b<font size='2'>" becomes "ab<font
    // size='2'>".
    if (isHtml && (letter == '<' || letter == '>')) inTag = letter == '<';
    if ((letter != ' ' || inTag) && letter != '{' && letter != '}') words += letter;
  }
  return words;
}

Html TextUtils::convert(std::string_view text, const std::function<Html(std::string_view)>& between,
                        const std::function<Html(const Group&)>& show) {
  Html html;
  while (!text.empty()) {
    // The closing brace is sought from the opening one on, so a stray one before it doesn't count:
    // "a}b{c}" gives 3 and 5.
    const size_t open = text.find('{'), close = text.find('}', open == text.npos ? 0 : open);
    const bool whole = open != text.npos && close != text.npos;
    // Without a complete group the whole remainder counts as plain words and ends the loop.
    html += between(text.substr(0, whole ? open : text.npos));
    if (!whole) break;
    for (const Group& group : braceGroups(text.substr(open, close - open + 1))) html += show(group);
    text.remove_prefix(close + 1);
  }
  return html;
}

Html TextUtils::changeSystemStr(std::string_view text) {
  return convert(text, [](std::string_view words) { return Html::markup(withoutBlanks(words, true)); }, changeHtml);
}

std::string TextUtils::getMsgToEquipQuality(int quality) {
  switch (quality) {
    case 2: return "引来无尽的吐槽";
    case 3: return "引来各种不服";
    case 4: return "引来大量羡慕嫉妒恨";
    case 5: return "引来众人如狼似虎的目光";
    default: return "";
  }
}

// A kind has one reader: setting another replaces it.
void TextUtils::setReader(const std::string& kind, Reader reader) { readers()[kind] = std::move(reader); }
