#pragma once
#include "game/effects/ParticleEffectNew.h"

// Skill effects that have played and wait for their next turn, by name.
namespace BattleSkillPools {
Ref<ParticleEffectNew> getOneVo(const std::string& name);
void storeOneVo(const Ref<ParticleEffectNew>& effect);
void clearVo();
}  // namespace BattleSkillPools
