#pragma once
#include "features/battle/embattle/EmbattleDataManager.h"
#include "features/ladder/Ladder.h"

// The heroes of a ladder's line-up as the grids show them.
namespace ThroughEmbattleHeroes {
std::vector<EmbattleHeroVo> attackers(const Ladder& ladder);
std::vector<EmbattleHeroVo> defenders(const Ladder& ladder);
std::vector<EmbattleHeroVo> bag(const Ladder& ladder, const std::vector<EmbattleHeroVo>& placed);  // the others, the best first
int sortNum(const EmbattleHeroVo& hero);
Amount fight(const std::vector<EmbattleHeroVo>& army);
}  // namespace ThroughEmbattleHeroes
