#pragma once
#include <string>
#include <string_view>

// Text with markup. Only the program's own words, which are literals, may hold some; any other text is shown as it is.
//   label.setHtml("<u>" + Html(friendVo.name) + "</u>");
// What somebody else has marked up, a table or the server, says so: Html::markup(row.desc).
class Html {
 public:
  Html() = default;
  Html(const char* own) : markup_(own) {}
  Html(std::string_view text);
  Html(const std::string& text) : Html(std::string_view(text)) {}
  static Html markup(std::string_view text);

  const std::string& markup() const { return markup_; }
  bool empty() const { return markup_.empty(); }
  Html& operator+=(const Html& more) { return markup_ += more.markup_, *this; }
  friend Html operator+(Html before, const Html& after) { return before += after; }
  bool operator==(const Html&) const = default;

 private:
  std::string markup_;
};
