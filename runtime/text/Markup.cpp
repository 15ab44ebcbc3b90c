/*
 * Reads plain or marked up UTF-8 text from front to back and hands its characters and styles to a
 * TextLayout. The helpers take what they have read off the front of the view, so the loops end
 * when it is empty. layMarkup tries a "<" with takeTag and a "&" with addEntity; what turns out to
 * be neither goes on as a plain character. Styles keeps a stack of the open tags, whose top is the
 * style for the next characters.
 */
#include "runtime/text/Markup.h"

#include <charconv>

#include "runtime/text/Utf8.h"

namespace {
constexpr uint32_t largestSize = 200;
constexpr size_t longestTag = 1000, deepest = 64;  // no honest text goes beyond

bool letter(char c) { return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z'); }
bool blank(char c) { return c == ' ' || c == '\t' || c == '\n' || c == '\r'; }

std::string lower(std::string_view text) {
  std::string small(text);
  for (char& c : small)
    if (c >= 'A' && c <= 'Z') c += 'a' - 'A';
  return small;
}

// Reads the digits at the front and ignores what follows, so 12px gives 12. No digits, or a value
// beyond 32 bits, give nothing.
std::optional<uint32_t> number(std::string_view text, int base = 10) {
  uint32_t value = 0;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value, base);
  return error == std::errc() && end != text.data() ? std::optional(value) : std::nullopt;
}

// A carriage return, with or without a line feed after it, becomes one line end, and a tab becomes
// a blank.
void addCharacter(std::string_view& text, TextLayout& into) {
  char32_t code = Utf8::take(text);
  if (code == '\r') {
    if (text.starts_with('\n')) text.remove_prefix(1);
    code = '\n';
  }
  into.add(code == '\t' ? U' ' : code);
}

constexpr std::pair<std::string_view, char32_t> entities[] = {{"nbsp", 0xA0}, {"lt", '<'},   {"gt", '>'},
                                                              {"amp", '&'},   {"quot", '"'}, {"apos", '\''}};

// `text` begins with "&".
void addEntity(std::string_view& text, TextLayout& into) {
  // The semicolon has to be among the first 12 characters, the "&" included, so a lone "&" costs
  // only a short search.
  const size_t end = text.substr(0, 12).find(';');
  const std::string_view name = end == text.npos ? std::string_view() : text.substr(1, end - 1);
  std::optional<uint32_t> code;
  if (name.starts_with("#x") || name.starts_with("#X")) {
    code = number(name.substr(2), 16);
  } else if (name.starts_with('#')) {
    code = number(name.substr(1));
  } else {
    const auto known = std::ranges::find(entities, name, &std::pair<std::string_view, char32_t>::first);
    if (known != std::end(entities)) code = known->second;
  }
  // This is no entity: the "&" is added as it is, and what follows it is read as text.
  if (!code) return addCharacter(text, into);
  into.add(*code < 0x110000 ? *code : Utf8::broken);
  text.remove_prefix(end + 1);
}

struct Tag {
  std::string name;
  bool closes = false;
  std::string_view attributes;

  // Goes through the names and values until one matches. Between them it skips whatever isn't a
  // letter, a closing quote too, and a name without a value is passed over.
  std::string_view attribute(std::string_view wanted) const {
    std::string_view rest = attributes;
    while (!rest.empty()) {
      if (!letter(rest[0])) {
        rest.remove_prefix(1);
        continue;
      }
      const std::string name = lower(take(rest, [](char c) { return !blank(c) && c != '='; }));
      take(rest, blank);
      if (!rest.starts_with('=')) continue;
      rest.remove_prefix(1);
      take(rest, blank);
      std::string_view value;
      if (rest.starts_with('"') || rest.starts_with('\'')) {
        const char quote = rest[0];
        rest.remove_prefix(1);
        value = take(rest, [quote](char c) { return c != quote; });
      } else {
        value = take(rest, [](char c) { return !blank(c); });
      }
      if (name == wanted) return value;
    }
    return {};
  }

  template <class Belongs>
  static std::string_view take(std::string_view& text, Belongs belongs) {
    const auto end = std::ranges::find_if_not(text, belongs);
    const std::string_view taken = text.substr(0, end - text.begin());
    text.remove_prefix(taken.size());
    return taken;
  }
};

// `text` begins with "<". Takes the tag off it, or leaves it when this is none.
std::optional<Tag> takeTag(std::string_view& text) {
  // The limit bounds the search, which could otherwise run to the end of the text for every "<"
  // that nothing closes.
  std::string_view rest = text.substr(1, longestTag);
  const bool closes = rest.starts_with('/');
  if (closes) rest.remove_prefix(1);
  if (rest.empty() || !letter(rest[0])) return {};
  char quote = 0;
  size_t end = 0;  // a ">" within quotes doesn't end it
  for (; end < rest.size() && (quote || rest[end] != '>'); ++end) {
    if (quote ? rest[end] == quote : rest[end] == '"' || rest[end] == '\'') quote = quote ? 0 : rest[end];
  }
  // A quote that is never closed would swallow the end of the tag, so then the first ">" counts,
  // even after the quote.
  if (end == rest.size()) end = rest.find('>');
  if (end == rest.npos) return {};
  // The "<", a slash if there is one, the name with its attributes, and the ">": a closing b tag
  // takes 1 + 1 + 1 + 1 characters.
  text.remove_prefix(1 + closes + end + 1);
  rest = rest.substr(0, end);
  const std::string_view name = Tag::take(rest, letter);
  return Tag{.name = lower(name), .closes = closes, .attributes = rest};
}

uint32_t colourOf(std::string_view value, uint32_t otherwise) {
  if (value.starts_with('#')) value.remove_prefix(1);
  if (value.starts_with("0x")) value.remove_prefix(2);
  const auto rgb = number(value, 16);
  return rgb ? *rgb & 0xFFFFFF : otherwise;
}

// The styles that are open, the innermost last.
class Styles {
 public:
  explicit Styles(const TextStyle& style) : open_{{"", style}} {}
  const TextStyle& now() const { return open_.back().second; }

  void apply(const Tag& tag) {
    if (tag.closes) return close(tag.name);
    // The text's own style is the first entry, so 64 tags can be open; further ones are ignored
    // until some close.
    if (open_.size() > deepest) return;
    TextStyle style = now();
    if (tag.name == "b") style.bold = true;
    if (tag.name == "u") style.underline = true;
    if (tag.name == "font") {
      style.rgb = colourOf(tag.attribute("color"), style.rgb);
      if (const auto size = number(tag.attribute("size"))) style.size = std::clamp(*size, 1u, largestSize);
    }
    if (tag.name == "a") {
      style.link = static_cast<int>(links.size());
      links.emplace_back(tag.attribute("href"));
    }
    open_.emplace_back(tag.name, style);
  }

  std::vector<std::string> links;

 private:
  void close(const std::string& name) {
    // The first entry, the text's own style, is left out of the search, so open_ never gets empty
    // and now() has something to return.
    const auto match = std::find_if(open_.rbegin(), open_.rend() - 1, [&](const auto& open) { return open.first == name; });
    // Tags opened within the match end with it: closing a b tag also ends a u that was opened
    // inside. A name that isn't open changes nothing.
    if (match != open_.rend() - 1) open_.erase(match.base() - 1, open_.end());
  }
  std::vector<std::pair<std::string, TextStyle>> open_;
};
}  // namespace

void layPlain(std::string_view text, const TextStyle& style, TextLayout& into) {
  into.setStyle(style);
  while (!text.empty()) addCharacter(text, into);
}

std::vector<std::string> layMarkup(std::string_view html, const TextStyle& style, TextLayout& into) {
  Styles styles(style);
  into.setStyle(style);
  while (!html.empty()) {
    if (html[0] == '<') {
      if (const auto tag = takeTag(html)) {
        if (tag->name == "br") into.add('\n');
        else if (tag->name == "font" || tag->name == "b" || tag->name == "u" || tag->name == "a") styles.apply(*tag);
        into.setStyle(styles.now());
        continue;
      }
    }
    html[0] == '&' ? addEntity(html, into) : addCharacter(html, into);
  }
  return std::move(styles.links);
}
