#pragma once
#include "features/store/StoreItems.h"
#include "game/card/CardCommon.h"
#include "game/core/TimerManager.h"
#include "game/effects/BaseEffect.h"
#include "game/effects/ParticleEffectNew.h"

// Drawing again, ten at once, or enough. What a draw costs stands over its button.
class ExtractCardButtons : public Sprite {
 public:
  ExtractCardButtons();
  void show(bool again, bool ten);  // beside each other, in the middle
  void showPrices();
  Action<> onAgain, onTen, onConfirm;

 private:
  BitmapButton& again_ = add(UITools::createBitmapButton("extractCard/aginTaskBtn"));
  BitmapButton& ten_ = add(UITools::createBitmapButton("extractCard/tenBtn"));
  BitmapButton& confirm_ = add(UITools::createBitmapButton("extractCard/confirmBtn"));
  StoreSum &price_ = again_.add(make<StoreSum>()), &priceOfTen_ = ten_.add(make<StoreSum>());
};

// One card: light, the rolling back, and then its face. All places count from the middle of the screen.
class ExtractCardOnePanel : public Sprite {
 public:
  ExtractCardOnePanel(const Ref<GoodsItemVo>& card, Callback<> shown);

 private:
  void roll();
  void grow(BmpMovieClip& roll);
  void sparkle();

  ParticleEffectNew& light_;
  CardCommon& face_;
  Ref<ParticleEffectNew> surface_, stars_;
  TimerManager timer_;
  Callback<> shown_;
};

// Up to ten cards turn one after the other.
class ExtractCardGodWillPanel : public Sprite {
 public:
  ExtractCardGodWillPanel(const std::vector<Ref<GoodsItemVo>>& cards, Callback<> shown);

 private:
  struct Slot : Sprite {
    explicit Slot(const Ref<GoodsItemVo>& card);
    void turn(Callback<> turned);
    Image& back = add(UITools::createImage("common/card/bg_Back", {.w = 165, .h = 225}));
    CardCommon& face = add(UITools::createCard({.scale = 0.66f}));
  };
  void oneTurned();

  ParticleEffectNew& ground_;
  TimerManager timer_;
  Callback<> shown_;
  size_t left_;
};

// The rarest of them have the stage.
class ExtractOrangeCardPanel : public Sprite {
 public:
  explicit ExtractOrangeCardPanel(const std::vector<Ref<GoodsItemVo>>& cards);
};
