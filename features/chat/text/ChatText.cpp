#include "features/chat/text/ChatText.h"

#include "game/tables/Goods.h"
#include "game/tables/Texts.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/TextUtils.h"

namespace {
using TextUtils::Group;
constexpr char32_t facePlace = 0x3000;  // as wide as a character, and draws nothing
constexpr float faceSide = 34;
constexpr std::string_view placeInHtml = "<font size='36'>　</font>";

void replaceAll(std::string& text, std::string_view what, std::string_view by) {
  for (size_t at = text.find(what); at != text.npos; at = text.find(what, at + by.size())) text.replace(at, what.size(), by);
}

std::string field(const Group& group, size_t index) { return index < group.size() ? group[index] : ""; }

Html linked(ChatMarkup& line, ChatLink link, const Html& html) {
  if (html.empty()) return {};
  line.links.push_back(std::move(link));
  return Html("<a href='") + std::to_string(line.links.size() - 1) + "'>" + html + "</a>";
}

// Names of things keep the colour of their quality, all else that of the line.
Html typedGroup(const Group& group) {
  const std::string& kind = group[0];
  if (kind == "item" || kind == "unit") return TextUtils::changeHtml(group);
  const size_t words = kind == "role" ? 5 : kind == "clan" ? 3 : kind == "string" || kind == "npc" || kind == "wen" ? 2 : 0;
  return words ? field(group, words) : "";
}

Html noticeGroup(ChatMarkup& line, const Group& group) {
  const Html html = TextUtils::changeHtml(group);
  const auto number = [&](size_t index) { return toNumber(field(group, index)); };
  if (group[0] == "item") return linked(line, {.baseId = number(1)}, html);
  if (group[0] != "role") return html;
  return linked(line, {.player = {static_cast<uint32_t>(number(2)), field(group, 3), static_cast<uint32_t>(number(4))}}, html);
}

std::string asOneLine(std::string_view text) {
  std::string words;
  for (const char letter : text) {
    if (static_cast<unsigned char>(letter) >= ' ' && letter != 0x7F) words += letter;
  }
  replaceAll(words, "　", "\u00A0\u00A0");
  return words;
}

Html withFaces(ChatMarkup& line, const Html& words) {
  std::string html = words.markup();
  const std::vector<int> faces = Faces::take(html, placeInHtml);
  line.faces.insert(line.faces.end(), faces.begin(), faces.end());
  return Html::markup(html);
}
}  // namespace

ChatMarkup ChatTextParse::typed(std::string_view text) {
  const std::string words = asOneLine(text);
  ChatMarkup line;
  line.html = TextUtils::convert(
      words, [&](std::string_view between) { return withFaces(line, TextUtils::withoutBlanks(between)); }, typedGroup);
  if (line.html.empty()) line.html = words;  // groups that say nothing
  return line;
}

ChatMarkup ChatTextParse::written(std::string_view text) {
  ChatMarkup line;
  line.html = withFaces(line, asOneLine(text));
  return line;
}

ChatMarkup ChatTextParse::notice(std::string_view text) {
  ChatMarkup line;
  line.html = TextUtils::convert(
      text, [](std::string_view between) { return Html::markup(TextUtils::withoutBlanks(between, true)); },
      [&](const Group& group) { return noticeGroup(line, group); });
  return line;
}

std::optional<ChatMarkup> ChatTextParse::show(std::string_view text) {
  for (const Group& group : braceGroups(text)) {
    const BaseGoodsItem* item = group[0] == "show" ? goodsData.find(toNumber(field(group, 2))) : nullptr;
    if (!item) continue;
    ChatMarkup line{.html = item->goodsType < ItemType::WEAPON ? "淡定的展示了麾下的猛将" : "兴致勃勃的拿出了自己的装备"};
    line.html += linked(line, {.baseId = item->baseId, .showId = field(group, 1)},
                        TextUtils::getColorHtml(ColorUtils::getQualityHtmlColor(item->quality), "[" + item->name + "]"));
    const std::string remark = TextUtils::getMsgToEquipQuality(item->quality);
    if (!remark.empty()) line.html += "," + remark;
    return line;
  }
  return std::nullopt;
}

ChatText::ChatText(const ChatMarkup& markup, const Look& look)
    : links_(markup.links),
      text_(
          add(UITools::createAutoTxt(markup.html, {.w = look.width}, Style::name.in(look.color).sized(look.size), Grow::Down))) {
  text_.setTouchable(!links_.empty());
  addFaces(markup.faces, look);
}

void ChatText::addFaces(const std::vector<int>& faces, const Look& look) {
  const auto& chars = text_.layout().chars();
  size_t next = 0;
  for (size_t i = 0; i < chars.size() && next < faces.size(); ++i) {
    if (chars[i].code != facePlace) continue;
    const Rect box = text_.charBox(i);
    const float middle = text_.layout().lineOf(i).baseline() - look.size * 0.36f;  // of the words around it
    Image& face = add(UITools::createImage(look.skin + "/face/" + std::to_string(faces[next++]), {.w = faceSide, .h = faceSide}));
    face.moveTo(box.x + (box.w - faceSide) / 2, middle - faceSide / 2);
  }
}

void ChatText::touch(Touch& touch) {
  Sprite::touch(touch);
  if (touch.phase != Touch::Ended || touch.dragged) return;
  const Point at = touch.in(text_);
  for (const float reach : {0.f, -6.f, 6.f}) {  // a finger is thicker than a word
    const auto link = text_.linkAt(at + Point{0, reach});
    const size_t index = link ? static_cast<size_t>(toNumber(*link)) : links_.size();
    if (index < links_.size()) return onLink(links_[index], touch.at);
  }
}
