/*
 * Keeps an icon for each buff id in icons_, put in by addOneBuff and taken out by checkBuffAll,
 * with arrange closing up the row after either.
 */
#include "features/battle/scene/BattleBuffIconContainer.h"

#include <algorithm>

#include "game/tables/Battle.h"
#include "game/ui/UITools.h"

namespace {
constexpr const char* pictures[] = {nullptr,         "attack_boost",    "attack_decline", "crit_boost",
                                    "defense_boost", "defense_decline", "parry_boost",    "dodge"};
}

void BattleBuffIconContainer::addOneBuff(int buffId) {
  const int type = buffData.row(buffId).buffType;
  // Types 1 to 7 have a picture; type 0 would reach the null entry, and an id already shown keeps
  // its icon.
  if (type <= 0 || type >= static_cast<int>(std::size(pictures)) || icons_.contains(buffId)) return;
  icons_[buffId] = UITools::createImage(std::string("battle/buff/buff_") + pictures[type]);
  add(icons_[buffId]);
  arrange();
}

void BattleBuffIconContainer::checkBuffAll(const std::vector<U10521CBuffs>& ids) {
  std::erase_if(icons_, [&](const auto& icon) {
    if (std::ranges::find(ids, static_cast<uint32_t>(icon.first), &U10521CBuffs::id) != ids.end()) return false;
    icon.second->removeFromParent();
    return true;
  });
  arrange();
}

void BattleBuffIconContainer::arrange() {
  float x = 0;
  // The map is sorted by buff id, so a new icon with a low id comes in on the left and pushes the
  // others along.
  for (const auto& [id, icon] : icons_) {
    icon->moveTo(x, 0);
    x += icon->width();
  }
}
