// What a wall of all the game's heads costs while it scrolls, and in how many calls it is drawn.
#include <filesystem>

#include "bench/Measure.h"
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/card/CommonItem.h"
#include "game/core/App.h"
#include "game/ui/ButtonBus.h"
#include "game/ui/ScrollScreen.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/files/Files.h"
#include "sample/Pages.h"
#include "sample/tables/SampleTables.h"

namespace {
ScrollScreen& wall(Sprite& at) {
  std::vector<CommonItemVo> items;
  for (const BaseGoodsItem& row : goodsData.rows()) items.push_back({make<GoodsItemVo>(row)});
  auto& list = at.add(UITools::createList<CommonItemGrid>({.w = 2280, .h = 1280}, {.layout = ScrollType::ROWS}));
  list.setDataSource(items);
  return list;
}
}  // namespace

int main() {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("GALLIUM_NOOP", "1", 1);  // the driver discards the drawing: the client's own work is measured
  Clock::hold();
  const auto program = std::filesystem::read_symlink("/proc/self/exe");
  Files::setFolders(program.parent_path() / "assets", std::filesystem::temp_directory_path());
  Screen screen("bench", 1140, 640);
  screen.stage().setSize({2280, 1280});  // room for 200 heads at once
  App::timer.start();
  ButtonBus::start();
  fillTables();
  for (const std::string& page : Pages::shared(program.parent_path() / "assets/assets"))
    ModuleAssetManager::instance().loadAssets(Asset::url + page);
  Loop::pass(0.1);

  ScrollScreen& heads = wall(screen.stage());
  const float end = heads.maxScrollPosition();
  const auto frame = [&] {
    heads.scrollToPosition(heads.scrollPosition() < end ? heads.scrollPosition() + 20 : 0);
    Loop::pass(1 / 60.0);
  };
  for (int i = 0; i < 300; ++i) frame();  // all pictures and glyphs are there
  bool fine = Measure::atMost("heads: ms a frame while a wall of 200 scrolls", Measure::best(frame), 2);
  fine &= Measure::atMost("heads: calls that draw it", screen.painter().stats().drawCalls, 4);
  return fine ? 0 : 1;
}
