/*
 * Escapes the five characters that could act as markup, so that plain text shows as written, while
 * markup() takes its text over unchanged.
 */
#include "runtime/text/Html.h"

Html::Html(std::string_view text) {
  for (const char c : text) {
    if (c == '<') markup_ += "&lt;";
    else if (c == '>') markup_ += "&gt;";
    else if (c == '&') markup_ += "&amp;";
    else if (c == '"') markup_ += "&quot;";
    else if (c == '\'') markup_ += "&#39;";
    else markup_ += c;
  }
}

Html Html::markup(std::string_view text) {
  Html html;
  html.markup_ = text;
  return html;
}
