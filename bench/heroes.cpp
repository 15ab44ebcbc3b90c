// What it costs to open the mansion with 300 heroes, and a frame while they scroll.
#include "bench/Measure.h"
#include "features/heroes/heroHome/HeroHomePanels.h"
#include "game/core/App.h"
#include "game/goods/BagManager.h"
#include "game/ui/ButtonBus.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "sample/tables/SampleTables.h"

namespace {
void fillBag() {
  const std::vector<int32_t>& kinds = goodsData.heroSortArr();
  for (int32_t id = 1; id <= 300; ++id) {
    const auto hero = make<GoodsItemVo>(goodsData.row(kinds[static_cast<size_t>(id) % kinds.size()]));
    hero->id = id, hero->stored.lev = 1 + id % 60, hero->extLev = id % 4;
    bagManager.heroDic[id] = hero;
  }
}
}  // namespace

int main() {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("GALLIUM_NOOP", "1", 1);  // the driver discards the drawing: the client's own work is measured
  Clock::hold();
  Screen screen("bench", 1138, 640);
  App::timer.start();
  ButtonBus::start();
  fillTables();
  fillBag();

  const auto open = [&] {
    const Ref<HeroHomeHeroPanel> panel = make<HeroHomeHeroPanel>();
    screen.stage().add(panel);
    panel->panelRefresh();
    Loop::pass(1 / 60.0);
    panel->removeFromParent();
  };
  bool fine = Measure::atMost("heroes: ms to open the mansion with 300 heroes", Measure::best(open, 1), 50);

  HeroHomeHeroPanel& panel = screen.stage().add(make<HeroHomeHeroPanel>());
  panel.panelRefresh();
  const auto frame = [&] {
    panel.list().scrollToPosition(panel.list().scrollPosition() + 15);
    Loop::pass(1 / 60.0);
  };
  fine &= Measure::atMost("heroes: ms a frame while 300 heroes scroll", Measure::best(frame), 1);
  return fine ? 0 : 1;
}
