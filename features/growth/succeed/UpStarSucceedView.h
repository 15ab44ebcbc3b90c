#pragma once
#include "features/growth/AttrGains.h"
#include "game/card/GoodsHead.h"
#include "game/ui/NumberLabel.h"
#include "game/window/BaseWindow.h"
#include "runtime/motion/Tween.h"

struct UpStarSucceedViewUi {
  static constexpr float width = 420, height = 440;
  static constexpr float left = 95, right = width - left, middle = width / 2;  // of the heads, and between them

  Sprite& at;
  Scale9Image& bg = at.add(UITools::createScale9Image("common/window/item_frame_4", {.w = width, .h = height}));
  GoodsHead& preHead =
      at.add(UITools::createHead({.x = left - 55, .y = 24}, {.showName = false, .openTips = true, .isShowGet = false}));
  GoodsHead& nextHead = at.add(UITools::createHead({.x = right - 55, .y = 24}, {.showName = false, .openTips = true}));
  Image& headArrow = at.add(arrow(79));
  Image& starArrow = at.add(arrow(156));
  Image& preStar = at.add(UITools::createImage("common/card/icon_Star", {.x = left, .y = 142}));
  Image& nextStar = at.add(UITools::createImage("common/card/icon_Star", {.x = right, .y = 142}));
  NumberLabel& preLev = at.add(stars(left));
  NumberLabel& nextLev = at.add(stars(right));
  GameText& caption =
      at.add(UITools::createTxt("属性提升", {.y = 186, .w = width, .h = 32}, Style::name.middle().in(ColorUtils::YELLOW)));
  AttrGains& attributes = at.add(make<AttrGains>(AttrGains::Look{.arrow = "upStar/icon_Arrow"}));

  static Ref<Image> arrow(float y) {
    Ref<Image> arrow = UITools::createImage("upStar/icon_Arrow");
    arrow->moveTo(middle - arrow->width() / 2, y - arrow->height() / 2);
    return arrow;
  }
  static Ref<NumberLabel> stars(float end) {
    return UITools::createNumber("common/card/num/num_", {.x = end, .y = 141}, {.align = Align::End});
  }
};

// A hero beside himself as he was a star ago. It stands where its middle is put, within the star-up window.
class UpStarSucceedView : public BaseSprite {
 public:
  UpStarSucceedView();
  void open(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after, Callback<> callback);  // called when it has popped up
  void close();
  bool isPlayComplete() const { return isPlayComplete_; }  // it says all: a tap may end it
  const char* kind() const override { return "UpStarSucceedView"; }

 private:
  UpStarSucceedViewUi ui_{*this};
  Tween pop_;
  bool isPlayComplete_ = false;
};
