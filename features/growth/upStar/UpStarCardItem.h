#pragma once
#include "game/card/CardCommon.h"
#include "game/effects/ParticleEffectNew.h"
#include "runtime/motion/Tween.h"

struct UpStarCardItemUi {
  static constexpr float scale = 0.8f, width = scale * CardCommonUi::width, height = scale * CardCommonUi::height;
  static constexpr Point middle{98, 139};  // whole, so that no seam shows between the halves of the lock

  Sprite& at;
  CardCommon& card = at.add(UITools::createCard({.scale = scale}));
  Sprite& rank = at.add(make<Sprite>());
  GameText& caption =
      rank.add(UITools::createTxt("", {.x = -20, .y = height + 8, .w = width + 40, .h = 28}, Style::body.middle()));
  Image& starBg = rank.add(UITools::createImage("upStar/starBg", {.x = width / 2 - 70, .y = height + 38}));
  NumberLabel& star =
      rank.add(UITools::createNumber("upStar/num/num_", {.x = width / 2, .y = height + 42}, {.align = Align::End}));
  Image& xin = rank.add(UITools::createImage("upStar/num/xin", {.x = width / 2 + 2, .y = height + 41}));
  Image& topLock = at.add(UITools::createImage("upStar/topLock"));
  Image& downLock = at.add(UITools::createImage("upStar/downLock", {.y = middle.y}));
};

// The hero with his stars: as he is, or under lock as he will be. Its place is the middle of the card.
class UpStarCardItem : public Sprite {
 public:
  UpStarCardItem(Point home, bool isLock);
  void update(const Ref<GoodsItemVo>& hero, int starLev);                         // null: the card's back
  void moveCenter(Point to, float scale, Seconds time, Callback<> arrived = {});  // the card alone
  void openLock(Callback<> opened);
  void showLightParticle();  // behind it
  void clear();
  const char* kind() const override { return "UpStarCardItem"; }

 private:
  const Point home_;
  const bool isLock_;
  Sprite& behind_ = add(make<Sprite>());
  UpStarCardItemUi ui_{*this};
  Ref<ParticleEffectNew> light_, burst_;
};
