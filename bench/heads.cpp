// What a wall of all the game's heads costs while it scrolls, and in how many calls it is drawn.
#include "bench/Client.h"
#include "bench/Measure.h"
#include "game/list/ReportUnits.h"
#include "game/ui/ScrollScreen.h"

namespace {
ScrollScreen& wall(Sprite& at) {
  std::vector<Ref<GoodsItemVo>> items;
  for (const BaseGoodsItem& row : goodsData.rows()) items.push_back(make<GoodsItemVo>(row));
  auto& list = at.add(UITools::createList<CommonItemGrid>({.w = 2280, .h = 1280}, {.layout = ScrollType::ROWS}));
  list.setDataSource(items);
  return list;
}
}  // namespace

int main() {
  BenchClient client({.stage = {2280, 1280}});  // room for 200 heads at once

  ScrollScreen& heads = wall(client.screen.stage());
  const float end = heads.maxScrollPosition();
  const auto frame = [&] {
    heads.scrollToPosition(heads.scrollPosition() < end ? heads.scrollPosition() + 20 : 0);
    Loop::pass(1 / 60.0);
  };
  for (int i = 0; i < 300; ++i) frame();  // all pictures and glyphs are there
  bool fine = Measure::atMost("heads: ms a frame while a wall of 200 scrolls", Measure::best(frame), 2);
  fine &= Measure::atMost("heads: calls that draw it", client.screen.painter().stats().drawCalls, 4);
  return fine ? 0 : 1;
}
