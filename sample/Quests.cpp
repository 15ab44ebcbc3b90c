/*
 * Builds the table of pictures for the quest windows and the guide. The helpers either draw
 * straight onto a canvas or take settings and return a drawing that keeps them, and questPictures
 * ties each one to a path, a width and a height. The helpers here other than the arrow measure
 * from the canvas, so a new size in the table reshapes their picture, while the arrow has fixed
 * coordinates.
 */
#include "sample/Catalogue.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"

// Quests, and the guide that leads to them.
namespace {
// It points right, gold on a dark edge: it has to be seen on grass, lacquer and silk. The room before its tip keeps it off the
// words of what it points at.
void pointer(Canvas& c) {
  // The tip lands at 2 + 50 × 0.66 = 35 of the 54 in the table, which leaves 19 free on its right.
  c.place({.x = 2, .y = 8, .scale = 0.66}, [&] {
    const std::initializer_list<Point> outline{{4, 17}, {25, 17}, {25, 5}, {50, 27}, {25, 49}, {25, 37}, {4, 37}};
    // The thick dark line has to come first: the gold shape then covers its inner half, and the
    // outer half stays as the edge.
    c.lines(outline).stroke(0x3A0E08, 7);
    c.lines(outline).fill(down(0xFFF0A8, 0xF0872A)).stroke(0xFFFBE0, 1.6);
    c.lines({{8, 21}, {28, 21}, {28, 13}}, false).stroke(Colour(0xFFFFFF, 0.85), 2);
  });
}

void bubble(Canvas& c) {
  const double w = c.width(), h = c.height();
  // The shadow reaches down to h - 2 and the plate over it to h - 4, so a strip of 2 shows below
  // the plate.
  c.box(3, 4, w - 6, h - 6, 12).fill(Colour(0x000000, 0.35));
  c.box(2, 2, w - 4, h - 6, 12).fill(down(0xFFFBEA, 0xF0DDAE)).stroke(0x6A3E1A, 3);
  c.box(5, 5, w - 10, h - 12, 9).stroke(Colour(0xC89A50, 0.7), 1.2);
}

// Behind what has just opened: light breaks out of the middle.
void novelty(Canvas& c) {
  const double w = c.width(), h = c.height();
  panel(0x2A1711, bronze::dark, 12)(c);
  c.box(5, 5, w - 10, h - 10, 9).fill(Paint(Paint::radial, {{0, 0xC87A2E}, {0.45, 0x6A2A18}, {1, 0x24120D}}));
  emboss(c, goldMetal, 1.6, [&](Canvas& rim) {
    rim.box(3, 3, w - 6, h - 6, 11).stroke(ink::black, 4);
    // One fret serves both upper corners: at a width of 294 the right one stands at 284, as far
    // from its edge as the left one, and is mirrored.
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 10 : 10, .y = 10, .mirror = right}, [&] { cornerFret(rim, 22); });
  });
}

void column(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 5).fill(down(0x2A1C16, 0x1A110D)).stroke(bronze::dark, 1.6);
}

Draw heading(const char* words, const Colour& cloth) {
  // The colour is captured by copy, because the one passed in can be a temporary that is gone
  // before the drawing runs.
  return [=](Canvas& c) {
    ribbon(cloth, 0.95)(c);
    lettering(c, words, 24, c.width() / 2.0, c.height() / 2.0, gilded(), 3);
  };
}

Draw questTab(bool chosen) {
  return [chosen](Canvas& c) {
    const double w = c.width(), h = c.height();
    // Both states share the same measures and differ in colour and metal alone, so a tab keeps its
    // outline when one picture replaces the other.
    c.box(5, 5, w - 10, h - 10, 8).fill(chosen ? down(0xA8341E, 0x5A160D) : down(0x4A3428, 0x2A1C15));
    c.box(8, 8, w - 16, (h - 16) * 0.45, 6).fill(Colour(0xFFE8C8, 0.08));
    emboss(c, chosen ? goldMetal : bronzeMetal, 1.4,
           [&](Canvas& rim) { rim.box(5, 5, w - 10, h - 10, 8).stroke(ink::black, 3); });
  };
}

void titleBar(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(0, 0, w, h, 4).fill(across({{0, 0x3A1A12}, {0.5, 0x7A2618}, {1, 0x3A1A12}}));
  // At a height of 46 the lower line runs from 43.6 to 45, so both lines keep 1 free to their
  // edge.
  for (const double y : {1.0, h - 2.4})
    c.box(0, y, w, 1.4).fill(across({{0, bronze::dark}, {0.5, bronze::light}, {1, bronze::dark}}));
}

// The subject stands on lit ground.
void subject(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(3, 3, w - 6, h - 6, 8).fill(Paint(Paint::radial, {{0, 0xC8A870}, {0.65, 0x7A5E3C}, {1, 0x2E2018}}));
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(3, 3, w - 6, h - 6, 8).stroke(ink::black, 4); });
}
}  // namespace

UiPictures questPictures() {
  return {{"common/task/icon_TaskArrow", 54, 54, pointer},
          {"common/task/icon_TaskBubble", 46, 60, bubble},
          {"common/task/newFunction", 294, 338, novelty},
          {"common/task/knowBtn", 150, 54, button("知道了", Look::red, 25)},
          {"task/label_Title", 160, 40, caption("任 务", 30)},
          {"task/leftPanel_bg", 24, 24, column},
          {"task/task_mainlabel", 209, 36, heading("主线任务", 0x8E2718)},
          {"task/task_daylabel", 209, 36, heading("每日任务", 0x1E5A4A)},
          {"task/btn_choose", 209, 75, questTab(true)},
          {"task/btn_noneChoose", 209, 75, questTab(false)},
          {"task/title_bg", 700, 46, titleBar},
          {"task/icon_bg", 192, 192, subject},
          {"task/reward_arrow", 160, 36, heading("任务奖励", 0x8E2718)},
          {"task/getReward_btn", 200, 62, button("领取奖励", Look::red, 28)},
          {"task/go_btn", 200, 62, button("立即前往", Look::jade, 28)}};
}
