/*
 * Lays out the tabbed treasure window: a column of treasures on the left, the chosen one's
 * description in the middle, and its pieces around it on the right. One panel class serves the
 * tabs; the layout struct holds its fixed parts, while the piece items and the effect are held by
 * the panel because they come and go.
 */
#pragma once
#include "features/snatch/Snatch.h"
#include "features/snatch/SnatchChipItem.h"
#include "game/card/GoodsHead.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/TabWindow.h"

// A treasure that can be made. Data: SnatchVo
class SnatchChooseItem : public ListRender {
 public:
  // The width of the list. The head takes 100 with 6 left on each side, which is where the border
  // shows.
  static constexpr Point size{112, 112};
  SnatchChooseItem() { showEffect = true; }

 protected:
  void update() override;
  // Only the head has to be emptied; the border is set again by each update.
  void clean() override { equip_.cleanHead(); }

 private:
  Image& border_ = add(UITools::createImage("snatch/choose_border"));
  GoodsHead& equip_ = add(UITools::createHead({.x = 6, .y = 6, .w = 100}));
};

// Offsets count from the two constants, so a whole side moves with one number. The choice column
// ends at 146 and the information side at 152 + 370 = 522, each 6 short of its neighbour.
struct SnatchPanelUi {
  static constexpr float info = 152, combine = 528;  // where the two sides begin

  Sprite& at;
  Scale9Image& ground = at.add(UITools::createScale9Image("snatch/bg_info", {.x = 14, .y = 110, .w = 928, .h = 518}));
  Scale9Image& chooseBg = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 20, .y = 116, .w = 126, .h = 506}));
  ScrollScreen& scrollScreen = at.add(UITools::createList<SnatchChooseItem>({.x = 27, .y = 122, .w = 112, .h = 494}, {.gap = 6}));

  Scale9Image& softRect = at.add(UITools::createScale9Image("snatch/soft_rect", {.x = info, .y = 116, .w = 370, .h = 506}));
  Image& light = at.add(UITools::createImage("snatch/bottom_light", {.x = info + 5, .y = 502}));
  Image& titleInfo = at.add(UITools::createImage("snatch/title_info", {.x = info + 85, .y = 124}));
  GameText& infoName = at.add(UITools::createTxt("", {.x = info + 10, .y = 170, .w = 350, .h = 34}, Style::name.middle()));
  // The text inside grows downwards with its content, and this view scrolls whatever goes beyond
  // 150. The exclusive text below works the same way.
  ScrollView& descView = at.add(UITools::createScroll({.x = info + 16, .y = 212, .w = 340, .h = 150}));
  GameText& desc = descView.content().add(UITools::createAutoTxt("", {.w = 336, .h = 24}, Style::body.sized(18), Grow::Down));
  Image& line = at.add(UITools::createImage("snatch/line", {.x = info + 15, .y = 372}));
  GameText& heading = at.add(
      UITools::createTxt("名将专属", {.x = info + 10, .y = 384, .w = 350, .h = 32}, Style::name.middle().in(ColorUtils::YELLOW)));
  ScrollView& exclusiveView = at.add(UITools::createScroll({.x = info + 16, .y = 422, .w = 340, .h = 150}));
  GameText& exclusive =
      exclusiveView.content().add(UITools::createAutoTxt("", {.w = 336, .h = 24}, Style::body.sized(18), Grow::Down));

  Image& vault = at.add(UITools::createImage("snatch/image_bg", {.x = combine, .y = 116}));
  // Holds nothing but the pieces, so they can be cleared and refilled without touching the rest.
  // Its place in the order keeps them above the vault picture and below the head.
  Sprite& itemContent = at.add(make<Sprite>());
  GoodsHead& equip = at.add(UITools::createHead({.x = combine + 152, .y = 276}, {.showName = false, .openTips = true}));
  // Centred on the right side: 528 + 107 + 100 = 735, halfway between 528 and the ground's right
  // edge at 942.
  GameText& equipName = at.add(UITools::createTxt("", {.x = combine + 107, .y = 512, .w = 200, .h = 32}, Style::name.middle()));
  BitmapButton& combineBtn = at.add(UITools::createBitmapButton("snatch/btn_mix", {.x = combine + 122, .y = 552}));
};

// The treasures of one tab, what the chosen one is worth, and its pieces.
class SnatchPanel : public TabPanel {
 public:
  SnatchPanel();
  void panelRefresh() override;
  const char* kind() const override { return "SnatchPanel"; }

 private:
  void choose(const SnatchVo& recipe);
  void showInfo(const SnatchVo& target);
  void showChips(const SnatchVo& target);
  void combineSucceed(uint32_t made);
  void playComplete();

  SnatchPanelUi ui_{*this};
  // These references keep the items alive when showChips takes them off the stage.
  std::vector<Ref<SnatchChipItem>> itemList_;
  // Made anew for each combination and kept so that playComplete can clear and remove it.
  Ref<ParticleEffectNew> particle_;
  uint32_t made_ = 0;  // its effect is still playing
};

class SnatchView : public TabWindow {
 public:
  SnatchView();
  const char* kind() const override { return "SnatchView"; }

 protected:
  void open() override;
};
