// What a frame costs while a list of 10,000 entries scrolls.
#include "bench/Measure.h"
#include "game/core/App.h"
#include "game/ui/ButtonBus.h"
#include "game/ui/ScrollScreen.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"

namespace {
// As full as the rows of the client's larger lists.
struct Row : ListRender {
  static constexpr Point size{745, 84};
  std::vector<GameText*> texts;
  Row() {
    add(make<Quad>(745.f, 84.f, 0x2A1E19));
    for (int i = 0; i < 6; ++i) {
      add(make<Quad>(100.f, 30.f, 0x8A683C)).moveTo(10 + 120.f * i, 44);
      texts.push_back(&add(UITools::createTxt("", {.x = 10 + 120.f * i, .y = 10}, {.color = ColorUtils::WHITE, .size = 20})));
    }
  }
  void update() override {
    for (size_t i = 0; i < texts.size(); ++i) texts[i]->setText("武将" + std::to_string(data<int>() * 7 + static_cast<int>(i)));
  }
};
}  // namespace

int main() {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("GALLIUM_NOOP", "1", 1);  // the driver discards the drawing: the client's own work is measured
  Clock::hold();
  Screen screen("bench", 960, 640);
  App::timer.start();
  ButtonBus::start();
  ScrollScreen& list = screen.stage().add(UITools::createList<Row>({.w = 745, .h = 600}));
  std::vector<int> numbers(10000);
  for (int i = 0; i < 10000; ++i) numbers[i] = i;

  bool fine =
      Measure::atMost("lists: ms to fill one with 10000 entries", Measure::best([&] { list.setDataSource(numbers); }, 1), 10);
  const auto frame = [&] {
    list.scrollToPosition(list.scrollPosition() + 100);  // ten windows a second, as after a hard flick
    Loop::pass(1 / 60.0);
  };
  fine &= Measure::atMost("lists: ms a frame while 10000 entries scroll", Measure::best(frame), 1);
  return fine ? 0 : 1;
}
