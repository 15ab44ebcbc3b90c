/*
 * Lays out the window of groups, the window of one group's pieces, and the rows that their lists
 * are built from. The children are made by the member initialisers, so declaration order is also
 * the order in which they are added. Rows get their contents in update(), from the data that the
 * list hands them.
 */
#pragma once
#include "features/alliance/furnace/Furnace.h"
#include "game/card/GoodsHead.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

class FurnaceItem : public ListRender {  // data: FurnaceFacadeVo
 public:
  static constexpr Point size{404, 143};
  FurnaceItem();
  void update() override;

 private:
  // Stands first so that it is added before the title and picture.
  Image& background_ = add(UITools::createImage("furnace/itemBg"));
  Image& title_ = add(UITools::createImage("", {.x = 26, .y = 46}));
  Image& picture_ = add(UITools::createImage("", {.x = 200, .y = 2}));
};

// The groups of what the alliance has forged, and what all of it gives.
class FurnacePanel : public BaseWindow {
 public:
  FurnacePanel();

 protected:
  void open() override;

 private:
  // Rewrites only the totals; the groups are set once in open(), as they come from a fixed rule
  // and not from the server's answer.
  void update();

  Image& top_ = content().add(UITools::createImage("furnace/topBg", {.x = 28, .y = 70}));
  GameText& label_ = content().add(
      UITools::createTxt("属性加成：", {.x = 44, .y = 70, .w = 110, .h = 40}, Style::body.level().in(ColorUtils::YELLOW)));
  GameText& total_ = content().add(UITools::createTxt("", {.x = 136, .y = 70, .w = 790, .h = 40}, Style::body.level()));
  // Two columns fill the width exactly: 404 + 20 + 404 = 828. Three rows take 3 * 143 + 2 * 10 =
  // 449 of the 450 in height, so six groups fit. A change to FurnaceItem::size or the gaps needs
  // these numbers worked out again.
  ScrollScreen& groups_ = content().add(UITools::createList<FurnaceItem>(
      {.x = 64, .y = 118, .w = 828, .h = 450}, {.layout = ScrollType::ROWS, .gap = {20, 10}, .stillIfFits = true}));
  GameText& about_ = content().add(
      UITools::createTxt("联盟锻造所可供成员锻造装备，提升武将的装备，秘宝属性。议事厅的等级越高，可提升的装备品质越高",
                         {.x = 28, .y = 584, .w = 900, .h = 30}, Style::note.middle().in(ColorUtils::GREY)));
};

class FurnaceForgingItem : public ListRender {  // data: FurnaceForgingVo
 public:
  static constexpr Point size{229, 458};
  FurnaceForgingItem();
  void update() override;
  // Only the head is cleared; name, description, cost and button are overwritten by the next
  // update().
  void clean() override { head_.cleanHead(); }

 private:
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_3", {.w = size.x, .h = size.y}));
  Image& ground_ = add(UITools::createImage("furnaceForging/itemBg", {.x = 6, .y = 6}));
  GoodsHead& head_ = add(UITools::createHead({.x = 60, .y = 26}, {.showName = false, .openTips = true}));
  Image& plate_ = add(UITools::createImage("common/window/nameBg", {.x = 54, .y = 146}));
  GameText& name_ = add(UITools::createTxt("", {.x = 10, .y = 144, .w = 209, .h = 32}, Style::body.middle().level()));
  // Grows downwards from 192, and the cost line starts at 340, so the text has 148 of height
  // before it runs into it.
  GameText& desc_ = add(UITools::createAutoTxt("", {.x = 22, .y = 192, .w = 196}, Style::body.sized(19), Grow::Down));
  GameText& label_ = add(UITools::createTxt("升级消耗：", {.x = 22, .y = 340, .w = 100, .h = 40}, Style::body.level().sized(19)));
  Image& icon_ = add(UITools::createImage("common/goods/medium_mate", {.x = 112, .y = 340}));
  GameText& cost_ = add(UITools::createTxt("", {.x = 154, .y = 340, .w = 70, .h = 40}, Style::body.level()));
  BitmapButton& forge_ = add(UITools::createBitmapButton("furnaceForging/forgeBtn", {.x = 39, .y = 392}));
};

// The pieces of one group. The alliance's leaders spend its steel on them.
class FurnaceForgingPanel : public BaseWindow {
 public:
  FurnaceForgingPanel();

 protected:
  void open() override;

 private:
  void update();

  Image& top_ = content().add(UITools::createImage("furnaceForging/topBg", {.x = 28, .y = 68}));
  // The list below starts at 106, which leaves 32 for this text: room for one line, though it
  // could grow.
  GameText& bonus_ = content().add(UITools::createAutoTxt("", {.x = 28, .y = 74, .w = 900}, Style::body.middle(), Grow::Down));
  // Four pieces fill the width exactly: 4 * 229 + 3 * 4 = 928. The height is that of
  // FurnaceForgingItem::size.
  ScrollScreen& pieces_ = content().add(UITools::createList<FurnaceForgingItem>(
      {.x = 14, .y = 106, .w = 928, .h = 458}, {.layout = ScrollType::HORIZONTAL, .gap = 4, .stillIfFits = true}));
  Scale9Image& strip_ =
      content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 570, .w = 916, .h = 50}));
  Image& steelIcon_ = content().add(UITools::createImage("common/goods/medium_mate", {.x = 40, .y = 575}));
  GameText& steel_ = content().add(UITools::createTxt("", {.x = 86, .y = 570, .w = 200, .h = 50}, Style::name.brush().level()));
  GameText& about_ = content().add(
      UITools::createTxt("消耗百炼钢可提升武将附加属性", {.x = 500, .y = 570, .w = 420, .h = 50}, Style::body.end().level()));
};
