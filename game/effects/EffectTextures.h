#pragma once
#include <string>
#include <vector>

#include "runtime/Loop.h"
#include "runtime/gpu/Texture.h"

// Where effects take their pictures from. As it stands it has none: effects then play unseen, and end as they should.
class EffectTextures : public Object {
 public:
  // `loaded` is called once, also when a file is missing.
  virtual void load(const std::vector<std::string>& /*urls*/, Callback<> loaded) { Loop::later(std::move(loaded)); }
  virtual Ref<Texture> getTexture(const std::string& /*name*/) const { return {}; }
  virtual std::vector<Ref<Texture>> getTextures(const std::string& /*prefix*/) const { return {}; }

  static Ref<EffectTextures> resident;      // kept for the whole run
  static Ref<EffectTextures> (*makeOwn)();  // one that goes with its effect
};
inline Ref<EffectTextures> EffectTextures::resident = make<EffectTextures>();
inline Ref<EffectTextures> (*EffectTextures::makeOwn)() = [] { return make<EffectTextures>(); };
