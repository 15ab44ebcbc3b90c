#pragma once

// What the player is told of battles that he hasn't just fought: raids while he was away, and his record against other players.
namespace BattleReports {
void init();
void askStatistics();  // the player's own, for their window
}  // namespace BattleReports
