#pragma once
#include "game/card/HeadImage.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/effects/ParticleType.h"
#include "game/goods/GoodsItemVo.h"
#include "game/ui/UITools.h"

struct UpStarGulpItemUi {
  static constexpr float side = 92;

  Sprite& at;
  Image& ground = at.add(UITools::createImage("upStar/headBg"));
  HeadImage& head = at.add(make<HeadImage>());
  Image& levBg = at.add(UITools::createImage("upStar/headLevBg", {.x = 29, .y = 68}));
  GameText& lev = at.add(UITools::createTxt("", {.x = 29, .y = 69, .w = 34, .h = 20}, Style::body.sized(16).middle().brush()));
};

// A place on the wheel for a copy that the hero takes.
class UpStarGulpItem : public Sprite {
 public:
  UpStarGulpItem(Point wheel, int index, int count);
  void update(const Ref<GoodsItemVo>& hero);  // null: nobody
  const Ref<GoodsItemVo>& itemVo() const { return hero_; }
  void rendering();                // a step of a sixtieth of a second on its way around the wheel
  void flyToCenter(Point centre);  // as a light
  Action<> onClick;
  const char* kind() const override { return "UpStarGulpItem"; }

 private:
  const Point wheel_;
  float angle_;
  Ref<Sprite> face_ = make<Sprite>();
  UpStarGulpItemUi ui_{*face_};
  BitmapButton& button_ = add(UITools::createBitmapButton(face_));
  ParticleEffectNew& light_ = add(make<ParticleEffectNew>(ParticleType::ICON_FLY_20019));
  Ref<GoodsItemVo> hero_;
};
