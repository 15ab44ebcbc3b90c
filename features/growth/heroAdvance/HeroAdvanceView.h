#pragma once
#include "features/growth/GrowthCosts.h"
#include "features/growth/HeroPreview.h"
#include "features/growth/heroAdvance/HeroAdvance.h"
#include "game/card/CardCommon.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/window/BaseWindow.h"

struct HeroAdvanceViewUi {
  static constexpr float cardScale = 0.9f, middle = 478, cards = 90;

  Sprite& at;
  Image& ground = at.add(UITools::createImage("heroAdvance/ground", {.x = 10, .y = 60}));
  CardCommon& current = at.add(UITools::createCard({.x = 152, .y = cards, .scale = cardScale}));
  CardCommon& next = at.add(UITools::createCard({.x = 584, .y = cards, .scale = cardScale}));
  Image& becomes = at.add(centred("heroAdvance/icon_Advance_1", 220));
  Image& lacking = at.add(centred("heroAdvance/icon_Advance_2", 300));
  GameText& hint = at.add(UITools::createTxt(HeroAdvanceFacade::hint, {.x = 78, .y = 450, .w = 800, .h = 26},
                                             Style::note.middle().in(ColorUtils::GREY)));
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 130, .y = 484, .w = 620, .h = 136}));
  GameText& label = at.add(UITools::createTxt("进阶消耗：", {.x = 142, .y = 534, .w = 110, .h = 30}, Style::body));
  GrowthCosts& costs = at.add(make<GrowthCosts>("heroAdvance/bg_AssetsNeed"));
  GameText& highest = at.add(UITools::createTxt("进阶等级当前已经最高级", {.x = 130, .y = 536, .w = 620, .h = 32},
                                                Style::name.middle().in(ColorUtils::YELLOW)));
  BitmapButton& advance = at.add(UITools::createBitmapButton("heroAdvance/btn_Advance", {.x = 768, .y = 522}));

  static Ref<Image> centred(std::string_view texture, float y) {
    Ref<Image> image = UITools::createImage(texture);
    image->moveTo(middle - image->width() / 2, y - image->height() / 2);
    return image;
  }
};

// A hero beside himself as the next advance will make him, and what that costs.
class HeroAdvanceView : public BaseWindow {
 public:
  HeroAdvanceView();
  const char* kind() const override { return "HeroAdvanceView"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void update();
  void askPreview(const GoodsItemVo& hero);
  void advance();
  void showParticle(const Ref<GoodsItemVo>& before);
  void celebrate(const Ref<GoodsItemVo>& before);

  HeroAdvanceViewUi ui_{content()};
  HeroStage shown_;
  HeroPreview preview_;
  Ref<ParticleEffectNew> effect_;  // while it plays, the heroes stand as they are
};
