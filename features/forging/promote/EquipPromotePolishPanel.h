/*
 * Declares the parts of the tab for polishing: a row that sets a present attribute beside a new
 * one, an option with a price for each of three ways, the layout, and the panel. The options carry
 * the check boxes, a pool joins these, and the panel turns the index from the pool into the way
 * that is sent with the request.
 */
#pragma once
#include "features/forging/ResourceBar.h"
#include "features/forging/promote/PromoteParts.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ToggleButton.h"

// One attribute as it is and, beside it, as the new polish would have it.
class PolishDescribeItem : public Sprite {
 public:
  // A row takes 350 with both halves and 152 with the present one alone; rows lie 46 apart, so the
  // third is at y 92.
  static constexpr float width = 350, protoWidth = 152, pitch = 46;
  explicit PolishDescribeItem(float y) { setY(y); }
  void showProto(const GoodsPolishVo& now);
  void showReady(const GoodsPolishVo& coming, const GoodsPolishVo* now);  // now: of the same kind; null: there is none
  const char* kind() const override { return "PolishDescribeItem"; }
};

// A way of polishing, with its price. A tap anywhere on it chooses it.
class PolishOption : public SpriteButton {
 public:
  PolishOption(int way, Point at);
  // Given out so that the panel can put the boxes of its options into one pool.
  ToggleButton& box() { return box_; }
  void choose(bool chosen) { chosen_.setVisible(chosen); }
  const char* kind() const override { return "PolishOption"; }

 private:
  static constexpr float width = 323, height = 140;
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_1", {.w = width, .h = height}));
  // Lies over the frame while the option is chosen, and is made untouchable so that taps still
  // reach the option.
  Scale9Image& chosen_ = add(UITools::createScale9Image("equipPromote/chosen", {.w = width, .h = height}));
  ToggleButton& box_ = add(UITools::createCheckBox({.x = 250, .y = 38}));
};

struct EquipPromotePolishPanelUi {
  static constexpr float textX = 238;  // beside the piece

  Sprite& at;
  Sprite& target = at.add(createPromoteFrame("洗炼对象", {.x = 13, .y = 112, .w = 600, .h = 444}));
  EquipStand& stand = target.add(make<EquipStand>(ParticleType::EQUIP_POLISH_20065, Point{10, 132}, 0.7f));
  GameText& highest = target.add(UITools::createTxt("", {.x = textX, .y = 58, .w = PolishDescribeItem::width, .h = 30},
                                                    Style::body.middle().in(ColorUtils::ORANGE)));
  // Emptied and filled anew by showRows, which also sets its place.
  Sprite& rows = target.add(make<Sprite>());
  Image& line = target.add(UITools::createImage("common/window/line_2", {.x = textX, .y = 376}));
  GameText& score =
      target.add(UITools::createTxt("", {.x = textX, .y = 392, .w = 250, .h = 30}, Style::body.in(ColorUtils::YELLOW)));
  // Gets no place here: showScore puts it and the difference behind the score, whose width varies.
  Image& arrow = target.add(make<Image>());
  GameText& difference = target.add(UITools::createTxt("", {.y = 392, .w = 80, .h = 30}, Style::body));

  PolishOption& first = at.add(make<PolishOption>(1, Point{620, 112}));
  PolishOption& second = at.add(make<PolishOption>(2, Point{620, 264}));
  PolishOption& third = at.add(make<PolishOption>(3, Point{620, 416}));

  ResourceBar& bar = at.add(make<ResourceBar>(std::vector{GoodsType::COIN, GoodsType::PSTONE, GoodsType::GOLD}));
  // Shares its place with accept; showButtons makes one visible and hides the other.
  BitmapButton& polish = at.add(UITools::createBitmapButton("equipPromote/btn_append", {.x = 784, .y = 566}));
  BitmapButton& again = at.add(UITools::createBitmapButton("equipPromote/btn_continue", {.x = 624, .y = 566}));
  BitmapButton& accept = at.add(UITools::createBitmapButton("equipPromote/btn_replace", {.x = 784, .y = 566}));
};

// Rolls further attributes for a piece. What is rolled waits until the player takes it or rolls again.
class EquipPromotePolishPanel : public EquipPromotePanel {
 public:
  EquipPromotePolishPanel();
  void panelUpdate() override;
  const char* kind() const override { return "EquipPromotePolishPanel"; }

 private:
  EquipStand& stand() override { return ui_.stand; }
  void showRows(const GoodsItemVo& equip);
  void showScore(const GoodsItemVo& equip);
  void showButtons(bool decide);  // about a polish that waits
  void choose(int way);
  void polish();
  void polishAgain();
  void accept();
  void take();

  EquipPromotePolishPanelUi ui_{*this};
  // Refers to boxes inside ui_, so it has to stay declared after it. The order matters too: index
  // 0 is the first option, which becomes way 1.
  const Ref<TogglePool> ways_ = make<TogglePool>(
      std::initializer_list<std::reference_wrapper<ToggleButton>>{ui_.first.box(), ui_.second.box(), ui_.third.box()});
  // From 1 to 3; goes out as the polishType of the request.
  int way_ = 1;
};
