// What labels cost: a new text, a frame full of them, characters never drawn before.
#include "bench/Allocations.h"
#include "bench/Measure.h"
#include "runtime/Screen.h"
#include "runtime/display/Shapes.h"
#include "runtime/text/TextField.h"
#include "runtime/text/Utf8.h"

namespace {
double threadUs() { return 1000 * Measure::threadMs(); }

// Six characters out of a few hundred, so that no two texts in a row are equal.
std::string sixFrom(uint32_t start) {
  std::string text;
  for (uint32_t i = 0; i < 6; ++i) Utf8::append(text, 0x4E00 + (start * 7 + i) % 300);
  return text;
}

struct Labels {
  Screen& screen;
  std::vector<TextField*> all;
  std::vector<std::string> texts;

  explicit Labels(Screen& screen) : screen(screen) {
    Pixels white(32, 32);
    const auto texture = make<Texture>(make<TexturePage>(white));
    for (int i = 0; i < 200; ++i) {
      screen.stage().add(make<Image>(texture)).moveTo(i % 10 * 96, i / 10 * 32);
      all.push_back(&screen.stage().add(
          make<TextField>(96, 30, sixFrom(i), TextFormat{.size = 16, .across = Align::Middle, .shrink = true})));
      all.back()->moveTo(i % 10 * 96, i / 10 * 32);
    }
    for (int i = 0; i < 400; ++i) texts.push_back(sixFrom(i));
  }

  double frame(int round, bool change) {
    const double start = threadUs();
    if (change)
      for (size_t i = 0; i < all.size(); ++i) all[i]->setText(texts[(i + round) % texts.size()]);
    DisplayObject::markChanged();
    screen.draw();
    return threadUs() - start;
  }

  // The quietest of many frames: other work on the machine only ever adds.
  double best(bool change) {
    double best = 1e9;
    for (int round = 0; round < 1000; ++round) best = std::min(best, frame(round, change));
    return best;
  }
};

// Frames until a page of characters that were never drawn is complete, the most that one of them took.
double worstFrameOfNewGlyphs(Labels& labels, uint32_t first) {
  std::string page;
  for (uint32_t i = 0; i < 900; ++i) Utf8::append(page, first + i);
  TextField& text = labels.screen.stage().add(make<TextField>(960, 640, page, TextFormat{.size = 24}));
  double worst = 0;
  while (DisplayObject::takeChange()) worst = std::max(worst, labels.frame(0, false));
  text.removeFromParent();
  return worst;
}
}  // namespace

int main() {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("GALLIUM_NOOP", "1", 1);  // the driver discards the drawing: the client's own work is measured
  bool fine = true;
  Screen screen("bench", 960, 640);
  Labels labels(screen);
  screen.capture();
  for (int round = 0; round < 400; ++round) labels.frame(round, true);

  allocations = 0;
  const double changed = labels.best(true);
  const size_t allocated = allocations;
  const double still = labels.best(false);
  fine &= Measure::atMost("text: us to change a label, lay it out and make its quads", (changed - still) / 200, 1);
  fine &= Measure::atMost("text: allocations in 200000 changes", allocated, 0);
  fine &= Measure::atMost("text: us to draw an unchanged label and the picture below it", still / 200, 0.5);
  fine &= Measure::atMost("text: draw calls of 200 labels on 200 pictures", screen.painter().stats().drawCalls, 1);
  double worst = 1e9;  // of the quietest page
  for (uint32_t first : {0x5200, 0x5600, 0x5A00, 0x5E00, 0x6200}) worst = std::min(worst, worstFrameOfNewGlyphs(labels, first));
  fine &= Measure::atMost("text: ms that new characters add to a frame", (worst - still) / 1000, 2);
  return fine ? 0 : 1;
}
