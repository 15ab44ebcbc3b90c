/*
 * Fills a window with item heads: a grid of large ones, a line of small ones and a scrolling list
 * of the whole goods table. The large heads go through a helper that counts what it has placed, so
 * the order of the calls decides where each stands. It returns the head, which lets a caller add a
 * filter or a mark to it.
 */
#include "game/goods/GoodsUtils.h"
#include "game/list/ReportUnits.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/ScrollScreen.h"
#include "pilot/Gallery.h"

// Heads of every kind, quality and state, large and small.
namespace {
Ref<GoodsItemVo> item(int32_t baseId, int32_t quality = 0, int32_t extLev = 0) {
  Ref<GoodsItemVo> item = GoodsUtils::getItemVoByBaseId(baseId);
  if (!item) return make<GoodsItemVo>();
  // Zero keeps the quality that the lookup gave. The extLev has no such exception: left out, it
  // becomes 0 and the level 40.
  if (quality) item->quality = quality;
  item->extLev = extLev;
  item->stored.lev = 40 + extLev;
  return item;
}

class Wall {
 public:
  explicit Wall(Sprite& at) : at_(at) {}
  GoodsHead& next(const Ref<GoodsItemVo>& item) {
    GoodsHead& head = next();
    head.setItemVo(item);
    return head;
  }
  GoodsHead& next(const RewardTuple& reward) {
    GoodsHead& head = next();
    head.setReward(reward);
    return head;
  }

 private:
  GoodsHead& next() {
    // With 12 heads placed, the next is in column 2 of row 1, at x 208 and y 166.
    const auto column = static_cast<float>(count_ % 10), row = static_cast<float>(count_ / 10);
    ++count_;
    return at_.add(UITools::createHead({.x = 24 + 92 * column, .y = 64 + 102 * row, .w = 76},
                                       {.showName = true, .showLev = true, .openTips = true}));
  }
  Sprite& at_;
  int count_ = 0;
};

class HeadsWindow : public BaseWindow {
 public:
  HeadsWindow() : BaseWindow({.close = true}) {
    setTitleText("头像");
    Wall wall(content());
    for (int quality = 1; quality <= 5; ++quality) wall.next(item(10000 + quality, quality));
    for (const int lev : {2, 5, 9, 12}) wall.next(item(10005, 5, lev));
    wall.next(item(19100));
    for (int quality = 1; quality <= 5; ++quality) wall.next(item(31000 + 10 * quality, quality));
    for (const int lev : {2, 5, 9, 12}) wall.next(item(31140, 5, lev));
    wall.next(item(37070));
    for (const int id : {20001, 20026, 41120, 45061}) wall.next(item(id));
    const Ref<GoodsItemVo> longName = item(31120, 4, 10);
    longName->name = "太平要术碎片残卷之甲";
    wall.next(longName);
    wall.next(item(10026)).setFilter(FilterTools::grayFilter());
    wall.next(item(10026)).add(UITools::createImage("common/card/icon_Chosed", {.x = 54, .y = -4}));
    for (const int type : {GoodsType::GOLD, GoodsType::COIN, GoodsType::PSTONE, GoodsType::CHALLENGE})
      wall.next(RewardTuple{static_cast<uint32_t>(type), type == GoodsType::COIN ? 1250000u : 0u});
    for (const RewardTuple& reward :
         {RewardTuple{10, 10013, 20, 1}, {10, 20013, 0, 15}, {10, 41120, 5, 30}, {10, 35070, 0, 1}, {10, 99999, 1, 3}})
      wall.next(reward);
    // The 36 heads above fill rows 0 to 3 of the wall, and row 4 would begin at this same 472. A
    // 41st head there would therefore land on these small ones.
    for (int i = 0; i < 24; ++i)
      content().add(UITools::createHead({.x = 24 + 38.f * static_cast<float>(i), .y = 472, .w = 35})).setItemVo(item(10010 + i));
    addList();
  }

 private:
  void addList() {
    std::vector<Ref<GoodsItemVo>> all;
    // Each row of the table is wrapped in an item of its own, so the list grows with the table.
    for (const BaseGoodsItem& row : goodsData.rows()) all.push_back(make<GoodsItemVo>(row));
    content()
        .add(UITools::createList<CommonItemGrid>({.x = 20, .y = 514, .w = 916, .h = 112}, {.layout = ScrollType::HORIZONTAL}))
        .setDataSource(all);
  }
};
}  // namespace

Ref<BaseWindow> Gallery::heads() { return make<HeadsWindow>(); }
