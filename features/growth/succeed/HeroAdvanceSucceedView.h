/*
 * Builds the right panel of the advance window and declares the view that fills it. The struct
 * creates its parts inside the sprite it is given and keeps references to them; the view hands it
 * the base's panel and later sets contents through those references. What sits below the gains
 * gets its final height in compare.
 */
#pragma once
#include "features/growth/AttrGains.h"
#include "features/growth/succeed/GrowthSucceedView.h"
#include "game/card/GoodsHead.h"

struct HeroAdvanceSucceedRightPanelUi {
  // The heads lie equally far from the middle, (95 + 375) / 2 = 235, which is half of the panel's
  // 470. A head 92 wide therefore starts 46 to the left of its own middle.
  static constexpr float left = 95, right = 375, middle = 235;  // the heads' middles, and the arrows'

  // Has to stay the first member: the initialisers below run in the order of declaration and add
  // to it.
  Sprite& at;
  GoodsHead& preHead = at.add(UITools::createHead({.x = left - 46, .w = 92}, {.showName = false}));
  GoodsHead& nextHead = at.add(UITools::createHead({.x = right - 46, .w = 92}, {.showName = false}));
  Image& headArrow = at.add(arrow(46));
  GameText& preName = at.add(UITools::createTxt("", {.x = left - 95, .y = 96, .w = 190, .h = 28}, Style::body.middle()));
  GameText& nextName = at.add(UITools::createTxt("", {.x = right - 95, .y = 96, .w = 190, .h = 28}, Style::body.middle()));
  Image& nameArrow = at.add(arrow(108));
  Sprite& attrText = at.add(heading("属性提升", 130));
  AttrGains& attributes =
      at.add(make<AttrGains>(AttrGains::Look{.arrow = "heroAdvanceSucceed/icon_Arrow", .colon = ": ", .gap = 14}));
  // The 0 holds until compare moves the heading below the gains.
  Sprite& skillNameText = at.add(heading("新增技能", 0));
  GameText& skillText = at.add(UITools::createAutoTxt("", {.w = 470}, Style::body.middle(), Grow::Down));

  // y is where the arrow's middle goes, so a texture of another size stays centred.
  static Ref<Image> arrow(float y) {
    Ref<Image> arrow = UITools::createImage("heroAdvanceSucceed/icon_Arrow");
    arrow->moveTo(middle - arrow->width() / 2, y - arrow->height() / 2);
    return arrow;
  }
  static Ref<Sprite> heading(std::string_view text, float y) {
    auto heading = make<Sprite>();
    heading->setY(y);
    heading->add(UITools::createImage("common/window/titleBg_1", {.x = middle - 95}));
    heading->add(UITools::createTxt(text, {.w = 2 * middle, .h = 34}, Style::body.middle().in(ColorUtils::YELLOW).level()));
    return heading;
  }
};

class HeroAdvanceSucceedView : public GrowthSucceedView {
 public:
  HeroAdvanceSucceedView();
  const char* kind() const override { return "HeroAdvanceSucceedView"; }

 protected:
  void compare(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after) override;
  const char* light(const GoodsItemVo& hero) const override;

 private:
  // The base class is built before this member, so panel() is ready to use here.
  HeroAdvanceSucceedRightPanelUi ui_{panel()};
};
