/*
 * Builds the pictures of the rankings window: captions, a banner, marks for a place gained, lost
 * or kept, and swallow-tailed flags for the first three. The marks and flags are small shapes
 * drawn here, and the rest comes from shared drawing helpers.
 */
#include "game/ui/Accent.h"
#include "sample/Scenes.h"
#include "sample/art/Desk.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"

namespace {
Draw pointer(bool up, const Colour& light, const Colour& deep) {
  return [=](Canvas& c) {
    // The arrow spans -9 to 9 around the middle, so half a turn makes it point down without moving
    // it off centre.
    c.place({.x = c.width() / 2.0, .y = c.height() / 2.0, .turn = up ? 0.0 : 180.0}, [&] {
      c.lines({{0, -9}, {9, 1}, {4, 1}, {4, 9}, {-4, 9}, {-4, 1}, {-9, 1}}).fill(slanted(light, deep)).stroke(0x140A08, 1.6);
    });
  };
}

// The bar runs from 8 to 14, the middle of a picture 22 high. Its height is fixed, its width is
// not.
void unmoved(Canvas& c) { c.box(4, 8, c.width() - 8, 6, 3).fill(slanted(0xD8D2C4, 0x7A746A)).stroke(0x140A08, 1.4); }

// A place in the alliances' war.
Draw standard(const char* place, const Metal& metal) {
  return [=](Canvas& c) {
    // Points in braces refuse a double that would be narrowed, hence the casts.
    const auto right = static_cast<float>(c.width() - 6), foot = static_cast<float>(c.height() - 4);
    c.lines({{6, 4}, {right, 4}, {right, foot}, {right / 2 + 3, foot - 9}, {6, foot}})
        .fill(slanted(mix(metal.mid, 0x9C2A1C, 0.45), mix(metal.dark, ink::black, 0.2)))
        .stroke(metal.light, 2.2);
    // The words sit 4 above the middle because the notch takes away cloth at the foot.
    lettering(c, place, 22, c.width() / 2.0, c.height() / 2.0 - 4, gilded());
  };
}
}  // namespace

UiPictures rankingsPictures() {
  return {{"ranking/title_rank", 170, 42, titled("排行榜", emblem::laurels)},
          {"ranking/wordSWPM", 90, 32, caption("声望", 24, 2)},
          {"ranking/wordZLPM", 90, 32, caption("战力", 24, 2)},
          {"ranking/wordCFPM", 90, 32, caption("财富", 24, 2)},
          {"ranking/wordLMPM", 90, 32, caption("联盟", 24, 2)},
          {"ranking/wordWJPM", 90, 32, caption("武将", 24, 2)},
          {"ranking/banner_bg", 40, 34, ribbon(mix(Accent::ranks, ink::black, 0.5), 0.95)},
          {"ranking/pointUp", 22, 22, pointer(true, 0x8AF07A, 0x1E7A1A)},
          {"ranking/pointDown", 22, 22, pointer(false, 0xFF8A70, 0x9A1E14)},
          {"ranking/pointNoChange", 22, 22, unmoved},
          {"ranking/rank_1", 48, 48, standard("一", goldMetal)},
          {"ranking/rank_2", 48, 48, standard("二", silverMetal)},
          {"ranking/rank_3", 48, 48, standard("三", bronzeMetal)}};
}
