/*
 * Lays out the speech bar and declares the view that fills it. The view owns the bar and a
 * DialogueViewUi holding references to the parts inside, so one set of parts serves each speech in
 * turn.
 */
#pragma once
#include "features/story/DialogueManager.h"
#include "game/card/HeadImage.h"
#include "game/core/GameManager.h"
#include "game/ui/TapTooMany.h"
#include "game/ui/UITools.h"
#include "game/ui/WayBack.h"
#include "game/window/BaseWindow.h"

// Members are built in the order of declaration, and later ones read the sizes of earlier ones, so
// nameBg has to stay ahead of bg and nameTxt.
struct DialogueViewUi {
  static constexpr float barHeight = 216, portraitWidth = 512, portraitHeight = 430, textWidth = 530;

  Sprite& at;
  float width = GameManager::viewRect.w;
  Image& nameBg = at.add(UITools::createImage("common/task/icon_TalkName"));
  // Starts halfway down the name plate, which therefore straddles the bar's top edge: a plate 41
  // high puts it at y = 20.
  Scale9Image& bg = at.addBelow(
      UITools::createScale9Image("common/task/task_bg", {.y = std::floor(nameBg.height() / 2), .w = width, .h = barHeight}),
      nameBg);
  GameText& nameTxt =
      at.add(UITools::createTxt("", {.w = nameBg.width() - 20, .h = nameBg.height()}, Style::title.middle().level()));
  BigCardImage& image = at.add(make<BigCardImage>(Rect{0, 0, portraitWidth, portraitHeight}));
  GameText& contentImage = at.add(UITools::createAutoTxt("", {.w = textWidth}, Style::name, Grow::Down));
};

// It covers the whole screen: a touch anywhere closes it, as the back key does.
class DialogueView : public BaseSprite, public WayBack {
 public:
  DialogueView();
  void open(const Dialogue& dialogue);
  void close();
  void dispose() override;

  Rect area() const override { return {0, 0, GameManager::viewRect.w, GameManager::viewRect.h}; }
  DisplayObject* hit(Point own) override { return area().contains(own) ? this : nullptr; }
  void touch(Touch& touch) override;
  bool stepBack() override;
  const char* kind() const override { return "DialogueView"; }

 private:
  void wait();
  // Must stay ahead of ui_, whose initialisers add their parts to it.
  Sprite& bar_ = add(make<Sprite>());
  DialogueViewUi ui_{bar_};
  Callback<> callBack_;
  Milliseconds delay_ = 0;
  TapTooMany tapTooMany_;
};
