#pragma once
#include "game/assets/BaseAssetManager.h"
#include "game/effects/BmpMovieClip.h"

// A clip that loads the atlas of an effect and plays it, centred on its place. Unless it is told otherwise it goes when it has
// played. Its owner gives it to the AnimationPlayer, or steps it:
//   auto ready = make<BaseEffect>("assets/effect/xuqi.atf", assets, BmpMovieClip::Play{.delay = 40, .repeat = 1});
//   AnimationPlayer::add(layer.add(ready));
class BaseEffect : public BmpMovieClip {
 public:
  BaseEffect(std::string url, BaseAssetManager& assets, Play play);
  void dispose() override;
  const char* kind() const override { return "BaseEffect"; }

 private:
  void load();
  void onLoaded();
  const std::string url_;
  Ref<BaseAssetManager> assets_;  // null: it is disposed
  Play onceLoaded_;
};
