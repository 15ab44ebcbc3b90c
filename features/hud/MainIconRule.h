#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "features/hud/MainFacade.h"
#include "runtime/core/Geometry.h"

enum class MainIconAreaType { None, Active, Left, Right, Everyday, Action, Vip, FirstCharge, Vitality, Chat };

// One icon of the main screen.
struct MainIconVo {
  int iconId;
  int code;  // of the system-open table; 0: at any level
  MainIconAreaType area;
  std::string_view picture;
  std::string_view guideId = {};
  std::string_view window = {};  // what it opens, unless its feature binds an action
  int parent = 0;                // the icon whose window it stands in, instead of an area
  bool later = false;            // its feature puts it up
  Point offset = {};             // of its picture

  std::string iconUrl() const;
  std::string nameUrl() const;  // the caption of one in a window
};

namespace MainIconRule {
const MainIconVo* find(int iconId);
const std::vector<MainIconVo>& all();
std::vector<int> children(int iconId);
int getIconId(int code);  // what a code of the system-open table unlocks; 0: no icon
int getOpenLev(int iconId);
bool isIconOpen(int iconId);  // at the player's level, and with its feature there
}  // namespace MainIconRule
