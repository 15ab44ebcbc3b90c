/*
 * Lays eight sample cards out in a window, four to a row, so that unusual combinations can be
 * compared at a glance. The window's constructor walks a constant table and turns each entry into
 * an item by looking up its id and overwriting the looked-up values. The item then goes to a card
 * drawn at 0.78 of its size.
 */
#include "game/card/CardCommon.h"
#include "game/goods/GoodsUtils.h"
#include "pilot/Gallery.h"

// Whole cards: every quality, with and without stars, skills and ranks, and those whose picture is missing.
namespace {
struct Sample {
  int32_t baseId, quality, extLev, starLev;
  const char* name = nullptr;
  bool lost = false;  // its picture
};
constexpr Sample samples[] = {{10069, 1, 0, 0},
                              {10057, 2, 0, 1},
                              {10030, 3, 3, 3},
                              {10012, 4, 7, 12},
                              {10001, 5, 10, 5},
                              {19200, 3, 0, 0, "一位名字特别长的女主公"},
                              {10004, 5, 0, 9, "诸葛卧龙"},
                              {10005, 5, 0, 0, "图未到", true}};

Ref<GoodsItemVo> hero(const Sample& sample) {
  Ref<GoodsItemVo> hero = GoodsUtils::getItemVoByBaseId(sample.baseId);
  // An id that finds nothing still gets its card, as a blank item takes its place.
  if (!hero) hero = make<GoodsItemVo>();
  hero->quality = sample.quality;
  hero->extLev = sample.extLev;
  hero->starLev = sample.starLev;
  hero->stored.lev = 99;
  if (sample.name) hero->name = sample.name;
  if (sample.lost) hero->cardSrcID = 0;
  return hero;
}

class CardsWindow : public BaseWindow {
 public:
  CardsWindow() : BaseWindow({.close = true}) {
    setTitleText("卡牌");
    for (size_t i = 0; i < std::size(samples); ++i) {
      // Sample 5 falls in column 1 of row 1, so x is 262 and y is 348.
      const float x = 40 + 222 * static_cast<float>(i % 4), y = 66 + 282 * static_cast<float>(i / 4);
      CardCommon& card = content().add(UITools::createCard({.x = x, .y = y, .scale = 0.78f}));
      card.setItemVo(hero(samples[i]));
      card.setCanTouch(true);
    }
  }
};
}  // namespace

Ref<BaseWindow> Gallery::cards() { return make<CardsWindow>(); }
