/*
 * Lends out skill effects by name and takes them back, so that a played one can be used again in
 * place of a new one.
 */
#include "features/battle/scene/BattleSkillPools.h"

namespace {
std::map<std::string, std::vector<Ref<ParticleEffectNew>>> pools;
}

Ref<ParticleEffectNew> BattleSkillPools::getOneVo(const std::string& name) {
  auto& pool = pools[name];
  if (pool.empty()) return make<ParticleEffectNew>(name, true);
  const Ref<ParticleEffectNew> effect = pool.back();
  pool.pop_back();
  return effect;
}

void BattleSkillPools::storeOneVo(const Ref<ParticleEffectNew>& effect) {
  effect->removeFromParent();
  pools[effect->particleName()].push_back(effect);
}

void BattleSkillPools::clearVo() { pools.clear(); }
