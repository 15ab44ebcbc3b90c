#pragma once
#include "game/protocol/Message.h"
#include "game/ui/UITools.h"

// What every row of a chat says of the one who speaks.
namespace ChatRule {
enum class From { Name, Link };  // a name before a line can be silenced, one within a line not
void openMenu(const PlayerId& player, From from, Point stage, const WeakRef<DisplayObject>& list = {});
Ref<Sprite> badge(const std::string& name, int vipLev);  // of a game master, else his VIP level
}  // namespace ChatRule
