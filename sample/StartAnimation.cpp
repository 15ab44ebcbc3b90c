/*
 * Paints the opening story's two backdrops, its skip button and its columns of words, and lists
 * them for whoever draws them. burningLand works from back to front, each layer hiding the feet of
 * the one behind it, and its fixed positions suit the 1138 by 640 listed below.
 */
#include "sample/Scenes.h"
#include "sample/art/Buildings.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Scenery.h"

// The story's opening: a burning land, and those who will fight for it.
namespace {
// Roofs over a wall, black before their own fire.
void burningTown(Canvas& c, double foot) {
  const Colour black = 0x170D0F;
  // Painted before the houses and the wall, which then cover the lower ends. The remainders vary
  // the heights without dice: 46, 69, 58 and so on.
  for (int i = 0; i < 7; ++i) flame(c, 668 + i * 70, foot - 34, 46 + i * 23 % 34, static_cast<uint32_t>(i + 2), 3.2);
  for (int i = 0; i < 9; ++i) {
    const double x = 640 + i * 58, width = 66 + i * 17 % 22, high = 22 + i * 29 % 34;
    c.box(x - width * 0.36, foot - high, width * 0.72, high + 4).fill(black);
    roof(c, x, foot - high, width, 24, black);
  }
  c.box(596, foot, c.width(), 120).fill(black);
  for (double x = 596; x < c.width(); x += 20) c.box(x, foot - 7, 11, 9).fill(black);
}

void burningLand(Canvas& c) {
  sky(c, 0x0E0C14, 0x4A1C1C, 0xC85A24, 470);
  const Ridge far{420, 120, 240, 0x4A2A2C, 0x9A4A2A, 130, 6}, middle{480, 120, 300, 0x2E1C20, 0x6A2E20, 150, 17};
  mountains(c, far);
  drift(c, 400, 60, Colour(0xC8602A, 0.35), 3);
  mountains(c, middle);
  burningTown(c, 520);
  mountains(c, {590, 90, 380, 0x120C0E, 0x2A1614, 160, 29});
  Dice dice(4);
  for (int i = 0; i < 26; ++i) {  // the rebels on their way
    const double x = 360 + i * 30 + dice.between(-8, 8), foot = 596 + dice.between(-6, 12);
    c.lines({{static_cast<float>(x), static_cast<float>(foot)},
             {static_cast<float>(x + 5), static_cast<float>(foot - dice.between(50, 78))}},
            false)
        .stroke(0x0A0608, 2.4);
    // Picks i = 2, 8, 14 and 20; of these 8 and 20 divide by 4 and bear the sign, the other two
    // stay blank.
    if (i % 6 == 2) banner(c, x, foot, 130, i % 4 ? "" : "黄", 0xB07A1E, 0.85, static_cast<uint32_t>(i));
  }
  vignette(c, 0.55);
}

// Keeps the pointer, not the text, so the words must outlive the painter, as literals do.
Draw column(const char* words) {
  return [words](Canvas& c) {
    const double m = c.width() / 2.0;
    // Lays out the same text for both passes, so that the bright letters sit exactly on their
    // dark, shadowed outline.
    const auto written = [&](Canvas& to) -> Canvas& { return to.column(words, Font::title, 58, m, 8, 78); };
    Canvas dark = c.blank();
    written(dark).fill(0x140706).stroke(0x140706, 7);
    c.shadow(dark, 0, 3, 5).put(dark);
    written(c).fill(down(0xFFFDF0, 0xFFD98A)).stroke(0xFFE7B0, 1.4);
  };
}
}  // namespace

UiPictures startAnimationPictures() {
  UiPictures all{{"startAnimation/task_movie1", 1138, 640, burningLand},
                 {"startAnimation/task_movie2", 1138, 640, dawn},
                 {"startAnimation/btn_skip", 150, 52, button("跳 过", Look::plain, 24)}};
  int index = 0;
  for (const char* words : {"东汉末年", "朝纲崩坏", "黄巾四起", "生灵涂炭"})
    all.push_back({"startAnimation/task_movieWord1_" + std::to_string(index++), 72, 330, column(words)});
  // The second set of words counts from 0 again under its own name.
  index = 0;
  for (const char* words : {"群雄并起", "逐鹿中原", "谁主沉浮"})
    all.push_back({"startAnimation/task_movieWord2_" + std::to_string(index++), 72, 330, column(words)});
  return all;
}
