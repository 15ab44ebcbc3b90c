#pragma once
#include "features/battle/settlement/Settlement.h"
#include "game/card/HeadImage.h"
#include "game/core/GameManager.h"
#include "game/list/RewardRow.h"
#include "game/ui/RollNumEffect.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct SettlementResultItem : ListRender {
  static constexpr Point size{186, 38};
  void update() override;
  void clean() override { amount_.stop(); }

 private:
  Image& icon_ = add(UITools::createImage("", {.x = 8}));
  RollNumEffect& amount_ = add(make<RollNumEffect>(130.f, 34.f, "", Style::name.brush()));
  GameText& rank_ = add(UITools::createTxt("", {.w = 186, .h = 34}, Style::name.middle()));
  Image& line_ = add(UITools::createImage("settlement/bg_splitline", {.y = 35, .w = 178}));
};

struct SettlementLosePromoteItem : ListRender {
  static constexpr Point size{96, 119};
  SettlementLosePromoteItem() { showEffect = true; }
  void update() override;

 private:
  Sprite& tile_ = add(make<Sprite>());
  Image& ground_ = tile_.add(UITools::createImage("settlement/bg_Improve"));
  Image& picture_ = tile_.add(make<Image>());
  GameText& title_ = tile_.add(UITools::createTxt("", {.x = 8, .y = 106, .w = 103, .h = 34}, Style::body.middle().level()));
};

struct SettlementViewUi {
  static constexpr float width = 720, height = 455, text = 236;  // text: where it begins, beside the portrait
  static constexpr float overall = 600;                          // with what reaches over its edges
  static constexpr LabelStyle who = Style::name.middle(), caption = Style::name.in(ColorUtils::GOLD);

  Sprite& at;  // the panel's corner
  Scale9Image& ground = at.add(UITools::createScale9Image("settlement/bg_black", {.w = width, .h = height}));
  Image& title = at.add(UITools::createImage("settlement/title_win", {.x = 190, .y = -92}));
  Sprite& portrait = at.add(make<Sprite>());
  BigCardImage& card = portrait.add(make<BigCardImage>(Rect{0, 0, 512, 500}));
  Image& starBg = portrait.add(UITools::createImage("settlement/bg_star", {.x = -96, .y = height - 96}));
  Image* stars[3] = {&star("settlement/star_small", -22, -42), &star("settlement/star_big", 64, -52),
                     &star("settlement/star_small", 150, -42)};

  GameText& attackName = at.add(UITools::createTxt("", {.x = text, .y = 62, .w = 180, .h = 32}, who));
  GameText& attackFight = at.add(UITools::createTxt("", {.x = text, .y = 96, .w = 180, .h = 28}, Style::body.middle()));
  Image& versus = at.add(UITools::createImage("settlement/vs", {.x = text + 190, .y = 56}));
  GameText& defendName = at.add(UITools::createTxt("", {.x = text + 288, .y = 62, .w = 180, .h = 32}, who));
  GameText& defendFight = at.add(UITools::createTxt("", {.x = text + 288, .y = 96, .w = 180, .h = 28}, Style::body.middle()));

  GameText& resultLabel = at.add(UITools::createTxt("结果:", {.x = text, .y = 146, .w = 100, .h = 32}, caption));
  ScrollScreen& results = at.add(UITools::createList<SettlementResultItem>({.x = text + 90, .y = 144, .w = 376, .h = 122},
                                                                           {.layout = ScrollType::ROWS, .stillIfFits = true}));
  GameText& dropLabel = at.add(UITools::createTxt("额外奖励:", {.x = text, .y = 270, .w = 140, .h = 32}, caption));
  GameText& nothing = at.add(UITools::createTxt("本场没有额外奖励", {.x = text, .y = 322, .w = 460, .h = 30},
                                                Style::body.middle().in(ColorUtils::GREY)));
  RewardRow& drops = at.add(UITools::createRewards({.x = text, .y = 298, .w = 470}, {.gap = 2, .isShowGet = false}));

  Sprite& promote = at.add(make<Sprite>());
  GameText& promoteTitle =
      promote.add(UITools::createTxt("快速提升实力", {.x = text, .y = 262, .w = 470, .h = 32}, caption.middle()));
  ScrollScreen& ways = promote.add(UITools::createList<SettlementLosePromoteItem>(
      {.x = text + 36, .y = 298, .w = 390, .h = 122}, {.layout = ScrollType::HORIZONTAL, .gap = 2, .centred = true}));
  BitmapButton& previous = promote.add(UITools::createBitmapButton("settlement/icon_arrow", {.x = text - 4, .y = 326}));
  BitmapButton& next = promote.add(UITools::createBitmapButton("settlement/icon_arrow", {.x = text + 430, .y = 326}));

  BitmapButton& contrastBtn = at.add(UITools::createBitmapButton("settlement/contrastBtn", {.x = text, .y = height - 26}));
  BitmapButton& againBtn = at.add(UITools::createBitmapButton("settlement/againBtn", {.x = text + 160, .y = height - 26}));
  BitmapButton& confirmBtn = at.add(UITools::createBitmapButton("settlement/confirmBtn", {.x = text + 320, .y = height - 26}));
  BitmapButton& harmBtn = at.add(UITools::createBitmapButton("settlement/harmBtn", {.x = width - 118, .y = 6}));

  Image& star(const char* picture, float middle, float y) {
    Image& star = portrait.add(UITools::createImage(picture));
    star.setPivot(star.width() / 2, star.height() / 2);
    star.moveTo(middle, height + y);
    return star;
  }
};

// How the battle has ended: stars and gains, or what may help.
class SettlementView : public BaseWindow {
 public:
  SettlementView();
  const char* kind() const override { return "SettlementView"; }

 protected:
  void open() override;
  void clear() override;

 private:
  void showVictory();
  void showDefeat();
  void landStars();
  void promote(const SettlementPromoteVo& way);

  Sprite& panel_ = content().add(make<Sprite>());
  SettlementViewUi ui_{panel_};
  Tween starTween_;
};
