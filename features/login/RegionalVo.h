#pragma once
#include <string>
#include <vector>

#include "runtime/text/Html.h"

// A game server, as the game centre lists it.
struct RegionalVo {
  int32_t regionalId = 0, port = 0;
  std::string host, ip1;          // its two addresses
  std::string regionalName, hot;  // hot: how busy it is; may be markup
  std::string key;

  bool canConnect() const { return !host.empty() && port > 0 && port <= 0xFFFF; }
  Html regionalNameLabel() const { return regionalName + "(" + Html::markup(hot) + ")"; }
};
inline auto identityOf(const RegionalVo& is) { return is.regionalId; }

// In the order of their ids; a text that is no list holds none.
std::vector<RegionalVo> readRegionalList(const std::string& text);
