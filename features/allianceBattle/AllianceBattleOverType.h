#pragma once
#include <cstdint>

// How a war has ended for the player.
namespace AllianceBattleOverType {
inline constexpr int NONE = 0, ATTK_WIN_1 = 1, ATTK_LOSE_2 = 2, ATTK_LOSE_3 = 3, DEFEND_WIN_1 = 4, DEFEND_WIN_2 = 5,
                     DEFEND_LOSE_3 = 6;

// By the winner, 0 for nobody, the player's side, and who holds the attackers' base.
int of(uint32_t winner, uint32_t own, uint32_t attackersBase);
constexpr bool isWon(int type) { return type == ATTK_WIN_1 || type == DEFEND_WIN_1 || type == DEFEND_WIN_2; }
const char* getOverTips(int type);
const char* titleOf(int type);  // its picture
}  // namespace AllianceBattleOverType
