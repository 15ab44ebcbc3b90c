// What it costs to open the mansion with 300 heroes, and a frame while they scroll.
#include "bench/Client.h"
#include "bench/Measure.h"
#include "features/heroes/heroHome/HeroHomePanels.h"
#include "game/goods/BagManager.h"

namespace {
void fillBag() {
  const std::vector<int32_t>& kinds = goodsData.heroSortArr();
  for (int32_t id = 1; id <= 300; ++id) {
    // Kinds repeat when there are fewer than 300: with 120, heroes 1 and 121 are alike. The list
    // must not be empty, or the remainder divides by zero.
    const auto hero = make<GoodsItemVo>(goodsData.row(kinds[static_cast<size_t>(id) % kinds.size()]));
    hero->id = id, hero->stored.lev = 1 + id % 60, hero->extLev = id % 4;
    bagManager.heroDic[id] = hero;
  }
}
}  // namespace

int main() {
  BenchClient client;
  fillBag();

  HeroHomeHeroPanel& mansion = client.screen.stage().add(make<HeroHomeHeroPanel>());
  // Relies on the list being the panel's first child; with another type there, the cast throws.
  auto& list = dynamic_cast<ScrollScreen&>(mansion.child(0));
  mansion.panelRefresh();
  // Read after the refresh, since the scroll range depends on the list's contents.
  const float end = list.maxScrollPosition();
  const auto frame = [&] {
    list.scrollToPosition(list.scrollPosition() < end ? list.scrollPosition() + 15 : 0);
    Loop::pass(1 / 60.0);
  };
  for (int i = 0; i < 1200; ++i) frame();  // all pictures and glyphs are there

  bool fine = Measure::atMost("heroes: ms a frame while 300 heroes scroll", Measure::best(frame), 1);
  // Taken off the stage, so the frames below don't pay for this panel as well.
  mansion.removeFromParent();
  const auto open = [&] {
    const auto again = make<HeroHomeHeroPanel>();
    client.screen.stage().add(again);
    again->panelRefresh();
    Loop::pass(1 / 60.0);
    again->removeFromParent();
  };
  // One opening a round, so the figure is the quickest of ten, each with its first frame.
  fine &= Measure::atMost("heroes: ms to open the mansion with 300 heroes", Measure::best(open, 1), 50);
  return fine ? 0 : 1;
}
