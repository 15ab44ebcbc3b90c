#pragma once
#include "features/startAnimation/StartAnimationFacade.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

struct StartAnimationPanelUi {
  static constexpr int pages = 2;
  static constexpr size_t words[pages] = {4, 3};

  Sprite& at;
  const float w = GameManager::viewRect.w, h = GameManager::viewRect.h;
  Quad& dark = at.add(make<Quad>(w, h, 0x000000));  // also where nothing else takes a tap
  Sprite& pictures = at.add(make<Sprite>());
  Image* ground[pages];
  std::vector<Ref<Image>> word[pages];
  ParticleEffectNew& petals;
  BitmapButton& skip;
  Image& logo;

  explicit StartAnimationPanelUi(Sprite& at);
};

// Two paintings whose words appear one by one, then the game's name. A tap brings the next word at once.
class StartAnimationPanel : public BaseWindow {
 public:
  StartAnimationPanel();
  void touch(Touch& touch) override;

 protected:
  void open() override;
  void clear() override;

 private:
  void next(bool atOnce);
  void nextInTime() { next(false); }
  void showWord(bool atOnce);
  void turnPage(bool atOnce);
  void showLogo();
  void end();

  StartAnimationPanelUi ui_{content()};
  Tween step_;  // to the next word, page or end
  int page_ = 0;
  size_t word_ = 0;
  bool isOver_ = false;
};
