#pragma once
#include <string>

#include "game/core/GameManager.h"
#include "runtime/core/Value.h"
#include "runtime/display/DisplayObject.h"

// What an entry of the pop-up menu is about.
struct MenuVo {
  PlayerId player;                   // whose name was touched
  std::string backWindow = {};       // where the window that the entry opens goes back to
  Value data = {};                   // what single entries need besides: a friend's record, a hero card
  WeakRef<DisplayObject> from = {};  // the row; the menu ends with it
  std::string itemName = {};         // the entry
};

// The small menu at a touched name: "查看信息,添加好友,发送邮件". An entry's text is also the key to what it does, which its
// feature tells once; one that no feature knows just closes the menu.
namespace Menu {
using Act = Callback<const MenuVo&>;
void bind(const std::string& entry, Act act);

void show(const std::string& menus, const MenuVo& menuVo, Point stage);  // takes the place of one that is open
void close();
}  // namespace Menu
