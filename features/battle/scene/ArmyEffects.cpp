#include "features/battle/scene/ArmyEffects.h"

#include "features/battle/scene/BattleSkillPools.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"

namespace {
constexpr Point middle{74, 17};

const std::string& nameOf(const SkillRow& skill, FieldUnit::SkillEffect kind) {
  return kind == FieldUnit::RAISE_HAND ? skill.res_effect1 : kind == FieldUnit::HIT ? skill.res_effect3 : skill.res_effect5;
}

void orient(ParticleEffectNew& effect, int rotationType, DirectionType direction) {
  effect.setScaleX(rotationType == RotationType::SCALE ? RotationType::getScaleValue(direction) : 1);
  effect.setRotation(rotationType == RotationType::ROTATION ? RotationType::getRotationValue(direction) : 0);
}
}  // namespace

bool ArmyEffects::playSkill(const SkillRow& skill, FieldUnit::SkillEffect kind, DirectionType direction) {
  if (nameOf(skill, kind).empty()) return false;
  const Ref<ParticleEffectNew> effect = BattleSkillPools::getOneVo(nameOf(skill, kind));
  const bool isHit = kind == FieldUnit::HIT;
  (kind == FieldUnit::DOWN ? below_ : above_).add(effect);
  effect->moveTo(middle.x, middle.y);
  orient(*effect, toNumber(skill.rotationType), direction);
  (isHit ? hits_ : others_).push_back(effect);
  effect->createParticle({this, [this, playing = WeakRef(*effect), isHit] { ended(playing.lock(), isHit); }});
  return true;
}

void ArmyEffects::ended(const Ref<ParticleEffectNew>& effect, bool isHit) {
  if (!std::erase(isHit ? hits_ : others_, effect)) return;
  BattleSkillPools::storeOneVo(effect);
  if (isHit) hitPlayed();
}

void ArmyEffects::addBuff(int buffId) {
  const BuffRow& buff = buffData.row(buffId);
  if (buff.effectId.empty() || buffs_.contains(buffId)) return;
  const auto effect = make<BaseEffect>(Asset::url + "buff/" + buff.effectId + Asset::SUFFIX, HeadAssetManager::instance(),
                                       BmpMovieClip::Play{.delay = 100});
  effect->moveTo(middle.x, middle.y);
  buffs_[buffId] = effect;
  above_.add(effect);
}

void ArmyEffects::keepBuffs(const std::vector<U10521CBuffs>& ids) {
  std::erase_if(buffs_, [&](const auto& buff) {
    if (std::ranges::find(ids, static_cast<uint32_t>(buff.first), &U10521CBuffs::id) != ids.end()) return false;
    buff.second->dispose();
    return true;
  });
}

void ArmyEffects::step(Milliseconds passed) {
  for (const auto& [id, effect] : buffs_) effect->step(passed);
}

void ArmyEffects::clear() {
  keepBuffs({});
  for (const auto& effect : std::exchange(others_, {})) BattleSkillPools::storeOneVo(effect);
  for (const auto& effect : std::exchange(hits_, {})) {
    BattleSkillPools::storeOneVo(effect);
    hitPlayed();
  }
}
