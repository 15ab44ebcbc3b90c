#pragma once
#include "game/card/HeadImage.h"
#include "game/goods/GoodsItemVo.h"
#include "game/ui/TapSprite.h"
#include "game/ui/UITools.h"

// Where the parts of a head stand. Most heads show few of them.
struct GoodsHeadUi {
  Sprite& at;
  Image& ground = at.add(UITools::createImage("common/card/reward_bg"));  // also where a picture is missing
  HeadImage& picture = at.add(make<HeadImage>());
  Image& icon = at.add(make<Image>());
  Image& border = at.add(make<Image>());
  Image& mark = at.add(make<Image>());  // of souls and chips
  GameText& lev = at.add(overPicture({.x = 10, .y = 10, .w = 90, .h = 24}, Align::Start));
  GameText& num = at.add(overPicture({.x = 10, .y = 76, .w = 90, .h = 24}, Align::Middle));
  Image& nameBg = at.add(UITools::createImage("common/window/nameBg", {.x = -5, .y = 103}));
  GameText& name = at.add(UITools::createTxt("", {.x = -2, .w = 114, .h = 30}, {.align = Align::Middle}));

  static Ref<GameText> overPicture(const Box& box, Align align);
};

// The framed picture of an item or a reward, as all screens show them.
//   GoodsHead& head = at.add(UITools::createHead({.x = 20, .y = 60}, {.showName = true, .openTips = true}));
//   head.setItemVo(hero);
//   head.setReward({.type = GoodsType::COIN, .val1 = 5000});
class GoodsHead : public TapSprite {
 public:
  static constexpr float side = 110;  // of the frame; the name is below it
  struct Options {
    std::optional<bool> showName = {};  // unless told, only rewards show theirs
    bool showLev = false;               // of equipment
    bool openTips = false;              // at a tap
    bool isShowGet = true;              // the tip offers what only a player at home can do
  };
  explicit GoodsHead(const Options& options);
  GoodsHead() : GoodsHead(Options()) {}

  static int borderStep(const GoodsItemVo& item);  // 0 to 3: how rich its frame is

  void setItemVo(const Ref<GoodsItemVo>& item);  // null changes nothing
  void setReward(const RewardTuple& reward);
  void cleanHead() { ui_.picture.cleanHead(); }  // lets the picture go until the next item
  const Ref<GoodsItemVo>& itemVo() const { return item_; }

  void setTextColor(uint32_t rgb) { ui_.num.setColour(rgb); }  // of the count
  void setAssetManager(BaseAssetManager& assets) { ui_.picture.setAssetManager(assets); }
  const char* kind() const override { return "GoodsHead"; }

 protected:
  void tapped() override;

 private:
  void clear();
  void showPicture(const GoodsItemVo& item, int step);
  void showRewardItem(const RewardTuple& reward);
  void showRewardName(const std::string& name, uint32_t color);
  void showName(const std::string& name, uint32_t color, float size, float y);

  Options options_;
  GoodsHeadUi ui_{content()};
  Ref<GoodsItemVo> item_;
};

namespace UITools {
Ref<GoodsHead> createHead(const Box& box = {}, const GoodsHead::Options& options = {});  // w: of its frame
}
