/*
 * Builds the right panel of the window for a higher quality and declares the view that fills it.
 * The parts get their places as they are created, apart from the gains, which the view's
 * constructor moves. compare then sets contents and moves nothing, so the labels below the gains
 * stay at fixed heights.
 */
#pragma once
#include "features/growth/AttrGains.h"
#include "features/growth/succeed/GrowthSucceedView.h"
#include "game/card/GoodsHead.h"

struct HeroUpQualitySucceedRightPanelUi {
  Sprite& at;
  // Heads 92 wide that start at 45 and 333 have their middles at 91 and 379, each 144 from the
  // panel's middle at 235.
  GoodsHead& lastCard = at.add(UITools::createHead({.x = 45, .w = 92}, {.showName = true}));
  GoodsHead& nextCard = at.add(UITools::createHead({.x = 333, .w = 92}, {.showName = true}));
  Image& desc1 = at.add(centred("heroUpQualitySucceed/desc1", 46));
  Image& label1 = at.add(centred("heroUpQualitySucceed/label1", 146));
  Image& desc = at.add(centred("heroUpQualitySucceed/desc", 166));
  AttrGains& attributes =
      at.add(make<AttrGains>(AttrGains::Look{.arrow = "heroUpQualitySucceed/icon_Arrow", .gap = 4, .complete = true}));
  Image& label = at.add(centred("heroUpQualitySucceed/label", 340));
  Image& skillDesc = at.add(centred("heroUpQualitySucceed/desc", 360));
  GameText& nextSkillText = at.add(UITools::createAutoTxt("", {.x = 30, .y = 370, .w = 410}, Style::note, Grow::Down));

  // y is the middle of the image, not its top. Rounding puts the corner on whole units even when
  // the size is odd; an image 100 wide starts at 185.
  static Ref<Image> centred(std::string_view texture, float y) {
    Ref<Image> image = UITools::createImage(texture);
    image->moveTo(std::round(235 - image->width() / 2), std::round(y - image->height() / 2));
    return image;
  }
};

// The lord has become another card.
class HeroUpQualitySucceedView : public GrowthSucceedView {
 public:
  HeroUpQualitySucceedView() : GrowthSucceedView("heroUpQualitySucceed/label_Success") { ui_.attributes.moveTo(235, 176); }
  const char* kind() const override { return "HeroUpQualitySucceedView"; }

 protected:
  void compare(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after) override;
  const char* light(const GoodsItemVo&) const override;

 private:
  HeroUpQualitySucceedRightPanelUi ui_{panel()};
};
