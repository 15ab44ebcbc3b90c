#pragma once
#include <string>
#include <vector>

#include "game/tables/Activity.h"

struct ActivityTabVo {
  int tabId = 0;
  std::string tabUrl;
  int openLev = 0;
  std::string limitUrl = {};  // shown below that level
  std::string labelRes = {};  // by which the server replaces `tabUrl`
  bool isOpen() const;        // at the player's level
};

namespace ActivityTabRule {
const std::vector<ActivityTabVo>& tabVos();  // by id
// The server may name no picture, or one that there isn't.
std::string picture(const std::string& named, std::string_view otherwise);
}  // namespace ActivityTabRule
