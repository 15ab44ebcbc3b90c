/*
 * Declares the council hall's window, the card for one building and the parts that card is made
 * of. The parts are grouped in sprites so that a card can switch between its open, closed and
 * description states by hiding whole groups. The window keeps no building data itself but passes
 * the manager's list on to its cards.
 */
#pragma once
#include "features/alliance/discuss/Discuss.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// Members are initialised in the order they stand in, so the card comes first and each group
// before the parts added to it. Reordering them would use a reference before it is bound.
struct DiscussItemUi {
  Sprite& at;
  Image& background = at.add(UITools::createImage("discuss/itemBg"));
  Image& title = at.add(UITools::createImage(""));

  Image& picture = at.add(UITools::createImage("", {.x = 12, .y = 66}));
  // Level, cost and upgrade button hang together here, so the description can replace them in one
  // step.
  Sprite& openContent = at.add(make<Sprite>());
  Image& levelPlate = openContent.add(UITools::createImage("common/window/resources_bg_1", {.x = 60, .y = 268}));
  GameText& level =
      openContent.add(UITools::createTxt("", {.x = 60, .y = 268, .w = 155, .h = 34}, Style::name.middle().brush().level()));
  // A group of its own within openContent: at the highest level the cost disappears while the
  // button stays with another picture.
  Sprite& price = openContent.add(make<Sprite>());
  Image& pricePlate = price.add(UITools::createImage("discuss/assetsBg", {.x = 50, .y = 324}));
  Image& costIcon = price.add(UITools::createImage("common/goods/medium_materials", {.x = 62, .y = 324}));
  GameText& cost = price.add(UITools::createTxt("", {.x = 110, .y = 324, .w = 130, .h = 40}, Style::name.brush().level()));
  BitmapButton& upgrade = openContent.add(UITools::createBitmapButton("discuss/upLevBtn", {.x = 62, .y = 384}));

  // Lock and reason, shown whenever openContent is not available because the building is closed.
  Sprite& noneContent = at.add(make<Sprite>());
  Image& lock = noneContent.add(UITools::createImage("discuss/noneOpen", {.x = 62, .y = 82}));
  GameText& none = noneContent.add(
      UITools::createAutoTxt("", {.x = 16, .y = 310, .w = 243}, Style::name.middle().in(ColorUtils::RED), Grow::Down));

  // Added to the card itself, not to openContent, since it is read while that group is hidden.
  GameText& infoContent = at.add(UITools::createAutoTxt("", {.x = 22, .y = 272, .w = 231}, Style::body, Grow::Down));
  BitmapButton& info = at.add(UITools::createBitmapButton("discuss/infoBtn", {.x = 226, .y = 56}));
};

// A building's card: what the next level costs, what it is for, or why it is closed.
class DiscussItem : public ListRender {
 public:
  static constexpr Point size{275, 455};
  DiscussItem();
  void update() override;
  // Public because the window calls it on its cards when the supplies change.
  void showCost();

 private:
  void celebrate();
  // The card's base is complete by the time members are initialised, so parts can be added to it
  // here.
  DiscussItemUi ui_{*this};
  // Empty until the card first celebrates, then kept and reused.
  Ref<ParticleEffectNew> effect_;
};

// The council hall, where the alliance's buildings are raised.
class DiscussPanel : public BaseWindow {
 public:
  DiscussPanel();

 protected:
  void open() override;

 private:
  void buildUpdate();
  void queueUpdate();
  void assetsUpdate();
  void showPage();
  BitmapButton& addArrow(int way);  // -1: back

  Image& lintel_ = content().add(UITools::createImage("discuss/topBg", {.x = 61, .y = 58, .w = 834}));
  ScrollScreen& list_ = content().add(UITools::createList<DiscussItem>(
      {.x = 61, .y = 76, .w = 834, .h = 455}, {.layout = ScrollType::HORIZONTAL, .gap = 4, .pages = true}));
  // These have no value until the constructor sets them, and showPage() follows both, so they must
  // be filled before the list can report scrolling.
  Image* dots_[2];  // one a page
  // Visible as long as the manager knows no building at all.
  GameText& waits_ = content().add(UITools::createTxt("正在获取数据中...", {.x = 178, .y = 280, .w = 600, .h = 34},
                                                      Style::name.middle().in(ColorUtils::GREY)));
  Scale9Image& bar_ =
      content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 566, .w = 916, .h = 52}));
  Image& icon_ = content().add(UITools::createImage("common/goods/medium_materials", {.x = 40, .y = 572}));
  GameText& assets_ = content().add(UITools::createTxt("", {.x = 88, .y = 566, .w = 240, .h = 52}, Style::name.brush().level()));
  GameText& queue_ = content().add(UITools::createTxt("", {.x = 440, .y = 566, .w = 470, .h = 52}, Style::body.end().level()));
};
