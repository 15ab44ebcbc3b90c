/*
 * Lays out the window about one rival: who he is at the top, costs and rewards in the middle, his
 * defenders in a sideways list, and the attack button at the bottom. PvpMatchInfoViewUi creates
 * the widgets as it is constructed, and PvpMatchInfoView fills the changing ones by name. Each
 * defender is drawn by a PvpMatchInfoItem, whose data is a hero card.
 */
#pragma once
#include "features/plunder/Plunder.h"
#include "game/card/GoodsHead.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

// One of those who defend the city.
struct PvpMatchInfoItem : ListRender {
  // The head is 90 wide and begins at 5, which leaves 5 on either side of the 100.
  static constexpr Point size{100, 125};

 protected:
  void update() override { heroHead_.setItemVo(data<Ref<GoodsItemVo>>()); }
  // Empties the head, so that a row without its hero doesn't go on showing the last one.
  void clean() override { heroHead_.cleanHead(); }

 private:
  GoodsHead& heroHead_ = add(UITools::createHead({.x = 5, .w = 90}, {.showName = true, .openTips = true, .isShowGet = false}));
};

// The members are initialised in the order they are declared, and each adds itself to the parent
// at once. Moving a declaration therefore also changes what lies above what: backgrounds have to
// stay before the things drawn on them.
struct PvpMatchInfoViewUi {
  static constexpr float width = 772, height = 560;

  // Has to stay the first widget member, because all the initialisers below add to it.
  Sprite& at;
  Image& headBigBg = at.add(UITools::createImage("pvpMatchInfo/headBigBg", {.x = 24, .y = 66}));
  Image& headBg = at.add(UITools::createImage("pvpMatchInfo/headBg", {.x = 40, .y = 76}));
  // The first portrait is a placeholder until update sets the rival's own.
  Image& head = at.add(UITools::createImage("common/portrait/icon_head1", {.x = 46, .y = 82}));
  GameText& nameText = at.add(UITools::createTxt("", {.x = 158, .y = 72, .w = 340, .h = 34}, Style::name));
  GameText& allianceText =
      at.add(UITools::createTxt("", {.x = 158, .y = 108, .w = 340, .h = 30}, Style::body.in(ColorUtils::YELLOW)));
  GameText& defendRateText = at.add(UITools::createTxt("", {.x = 158, .y = 140, .w = 340, .h = 30}, Style::body));
  Image& fightIcon = at.add(UITools::createImage(GoodsType::getGoodsIconUrl(GoodsType::FIGHT), {.x = 560, .y = 78}));
  GameText& fightText = at.add(UITools::createTxt("", {.x = 602, .y = 78, .w = 140, .h = 30}, Style::name.brush()));
  // Medals appear twice: here with what the rival holds, and further down, as winMedalIcon, with
  // what a victory brings.
  Image& medalIcon = at.add(UITools::createImage(GoodsType::getGoodsIconUrl(GoodsType::MEDAL), {.x = 560, .y = 124}));
  GameText& medalText = at.add(UITools::createTxt("", {.x = 602, .y = 124, .w = 140, .h = 30}, Style::name.brush()));
  Image& line = at.add(UITools::createImage("pvpMatchInfo/pvpLine", {.x = 26, .y = 184}));

  GameText& foodLabel = at.add(UITools::createTxt("战斗消耗粮草:", {.x = 40, .y = 196, .w = 140, .h = 28}, Style::body));
  Image& foodIcon = at.add(UITools::createImage(GoodsType::getGoodsIconUrl(GoodsType::FOOD), {.x = 184, .y = 194}));
  // Filled once in the window's constructor, as the price in food doesn't depend on the rival.
  GameText& foodText = at.add(UITools::createTxt("", {.x = 222, .y = 196, .w = 110, .h = 28}, Style::body.brush()));
  GameText& troopsLabel = at.add(UITools::createTxt("当前兵力:", {.x = 400, .y = 196, .w = 100, .h = 28}, Style::body));
  // Troops now and at most, as in 300/500; rewritten whenever the player's figures change while
  // the window is shown.
  GameText& troopsText = at.add(UITools::createTxt("", {.x = 502, .y = 196, .w = 230, .h = 28}, Style::body.brush()));
  GameText& winLabel = at.add(UITools::createTxt("获  胜  奖  励 :", {.x = 40, .y = 232, .w = 140, .h = 28}, Style::body));
  Image& coinIcon = at.add(UITools::createImage(GoodsType::getGoodsIconUrl(GoodsType::COIN), {.x = 184, .y = 230}));
  GameText& coinText = at.add(UITools::createTxt("", {.x = 222, .y = 232, .w = 110, .h = 28}, Style::body.brush()));
  Image& winMedalIcon = at.add(UITools::createImage(GoodsType::getGoodsIconUrl(GoodsType::MEDAL), {.x = 340, .y = 230}));
  GameText& winMedalText = at.add(UITools::createTxt("", {.x = 378, .y = 232, .w = 80, .h = 28}, Style::body.brush()));
  GameText& tipsText = at.add(UITools::createTxt("", {.x = 40, .y = 268, .w = 692, .h = 28}, Style::body.in(ColorUtils::ORANGE)));

  // Added before the title and the list, which lie inside its frame: the list spans 34 to 737
  // across, the box 22 to 750.
  Scale9Image& box = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 22, .y = 304, .w = 728, .h = 178}));
  Image& campTitleBG = at.add(UITools::createImage("pvpMatchInfo/campTitleBG", {.x = 286, .y = 308}));
  GameText& campTitle =
      at.add(UITools::createTxt("敌方阵营", {.x = 286, .y = 308, .w = 200, .h = 30}, Style::body.middle().level()));
  // Six heroes take 6 * 100 + 5 * 8 = 640 of the 703 and fit; a seventh makes it 748, and the list
  // has to scroll.
  ScrollScreen& dropScroll = at.add(
      UITools::createList<PvpMatchInfoItem>({.x = 34, .y = 344, .w = 703, .h = 130},
                                            {.layout = ScrollType::HORIZONTAL, .gap = 8, .centred = true, .stillIfFits = true}));
  // Centred for a button 160 wide: (772 - 160) / 2 = 306. Another picture width needs another
  // number here.
  BitmapButton& plunderBtn = at.add(UITools::createBitmapButton("pvpMatchInfo/pvpBtn", {.x = (width - 160) / 2, .y = 486}));
};

// What a rival has, who defends it, and what a victory brings.
class PvpMatchInfoView : public BaseWindow {
 public:
  PvpMatchInfoView();
  const char* kind() const override { return "PvpMatchInfoView"; }

 protected:
  // The content is read anew at each opening, since the rival may be another one.
  void open() override { update(); }
  void close() override;

 private:
  void update();
  void showTroops();
  void requestPlunder();
  void plunder();

  // Built on the base window's content, which exists by then because bases are constructed before
  // members.
  PvpMatchInfoViewUi ui_{content()};
};
