#pragma once
#include "features/ladder/LadderInfoView.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/effects/EffectMark.h"
#include "game/window/BaseWindow.h"

// What the two main windows have in common: the record, and the buttons to fight, sweep, begin anew and see the ranking. The
// stage is 1138 × 640 and gets smaller on a lower or narrower screen.
class LadderPanel : public BaseWindow {
 protected:
  LadderPanel(LadderKind kind, const LadderLook& look);
  static constexpr float width = 1138, height = 640;

  void placeButtons(Point fight, Point sweep, Point reset, Point rank);  // their corners
  void open() override;
  void close() override;
  void onResize() override;
  void onCloseHandler() override;
  virtual void showRun(bool settled) = 0;  // the gates; settled: nothing has moved, or too much

  Ladder& ladder_;
  const LadderLook look_;
  Sprite& stage_ = content().add(make<Sprite>());
  LadderInfoView& info_;

 private:
  void stateCame(LadderKind kind);
  void swept(LadderKind kind);
  void update();
  void showButtons();
  void showRank();
  void fight();
  void reset();
  BitmapButton& addButton(Action<> act);

  BitmapButton &fight_, &sweep_, &reset_, &rank_;
  GameText& rankText_;
  Scale9Image& resetsGround_;
  GameText& resets_;
  EffectMark& glow_ = stage_.add(make<EffectMark>("effect_icon", 25, ResidentAssetManager::instance()));
};
