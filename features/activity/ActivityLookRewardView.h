#pragma once
#include "game/assets/ResidentAssetManager.h"
#include "game/effects/EffectMark.h"
#include "game/list/RewardRow.h"

// A reward in a running light.
struct ActivityLookRewardItem : ListRender {  // data: RewardTuple
  static constexpr Point size{112, 124};
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  void removedFromStage() override;
  EffectMark& light_ = add(make<EffectMark>("effect_charge", 50, ResidentAssetManager::instance()));
  GoodsHead& head_ = add(UITools::createHead({.x = 11, .y = 8, .w = 90}, {.openTips = true, .isShowGet = false}));
};

// What has come out of a claim, or may come out of a gift, over the window. A tap beside it closes it.
class ActivityLookRewardView : public Sprite {
 public:
  ActivityLookRewardView();
  void open(const std::vector<RewardTuple>& rewards, const std::string& msg);
  Rect area() const override { return {0, 0, width, height}; }  // the window stays in the middle
  const char* kind() const override { return "ActivityLookRewardView"; }

 private:
  static constexpr float width = 956, height = 636, beyond = 700;  // of the window, and around it
  static constexpr float boxWidth = 520;
  Quad& backdrop_ = add(make<Quad>(width + 2 * beyond, height + 2 * beyond, ColorUtils::BLACK));
  Sprite& box_ = add(make<Sprite>());
  Scale9Image& frame_ = box_.add(UITools::createScale9Image("common/window/item_frame_3", {.w = boxWidth}));
  Image& titleBg_ = box_.add(UITools::createImage("activitys/gift/titleBG"));
  Image& title_ = box_.add(UITools::createImage("activitys/gift/giftTitle"));
  GameText& msg_ = box_.add(UITools::createTxt("", {.x = 20, .y = 62, .w = boxWidth - 40, .h = 30}, Style::body.middle()));
  ScrollScreen& rewards_ = box_.add(UITools::createList<ActivityLookRewardItem>(
      {.x = 20, .y = 100, .w = boxWidth - 40}, {.layout = ScrollType::ROWS, .gap = 4, .centred = true, .stillIfFits = true}));
  BitmapButton& close_ = box_.add(UITools::createBitmapButton("common/window/btn_Close"));
};
