/*
 * Trims a server ranking to its ten best places and fills each row of a boss ranking with one
 * player's place, name, fights and damage.
 */
#include "features/boss/BossRankItem.h"

#include <algorithm>

std::vector<U12420RoleList> bestTen(std::vector<U12420RoleList> players, uint32_t last) {
  // Place 0 means unranked: with `last` 10, the places 0, 3 and 11 leave only 3.
  std::erase_if(players, [last](const U12420RoleList& player) { return !player.idx || player.idx > last; });
  std::ranges::stable_sort(players, {}, &U12420RoleList::idx);
  players.resize(std::min<size_t>(10, players.size()));
  return players;
}

BossRankItem::BossRankItem(Point size, uint32_t accent, const char* laurel, const char* window)
    : PlayerItem(size, {.accent = accent, .laurel = laurel, .name = columnOf(columns, "玩家"), .choosesFirst = true}),
      window_(window) {}

void BossRankItem::update() {
  const auto& player = data<U12420RoleList>();
  cnt_.setText(std::to_string(player.cnt));
  dmg_.setText(std::to_string(player.dmg));
  show({.id = player.player, .name = player.name, .place = static_cast<int>(player.idx), .backWindow = window_});
}
