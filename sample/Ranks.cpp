/*
 * Builds the pictures of the official ranks: the window's own title, desk, cloth, ribbon and
 * buttons, then a medal and a digit for each of five steps. rankPictures adds the medals and
 * digits under three folders, so that the same step looks alike wherever it is shown. The drawings
 * keep copies of their metal and colours and can outlive the tables they were made from.
 */
#include "sample/Scenes.h"
#include "sample/art/Desk.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"

// Official ranks: five medals, each with five digits.
namespace {
// A metal disc on a ribbon. The higher ones have rays, then a wreath.
Draw medal(int step, const Metal& metal, const Colour& ribbonColour) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0, y = c.height() * 0.48;
    // The ribbon's tails come first, so that the disc hides their upper ends.
    for (const bool right : {false, true})
      c.place({.x = m, .y = y, .mirror = right}, [&] {
        c.lines({{6, 10}, {30, 4}, {37, 42}, {25, 37}, {16, 46}})
            .fill(down(ribbonColour, mix(ribbonColour, ink::black, 0.5)))
            .stroke(0x140A08, 1.6);
      });
    emboss(c, metal, 2, [&](Canvas& rim) {
      // Steps 1 and 2 have no rays, step 3 has rays up to 42 and steps 4 and 5 up to 46. Sixteen
      // turns of 22.5 degrees close the circle. Each ray starts at 30, inside the disc of 36, so
      // no gap shows between them.
      if (step > 2)
        for (int i = 0; i < 16; ++i)
          rim.place({.x = m, .y = y, .turn = i * 22.5},
                    [&] { rim.lines({{-7, -30}, {0, step > 3 ? -46.f : -42.f}, {7, -30}}).fill(ink::black); });
      rim.disc(m, y, 36).fill(ink::black);
    });
    // The face has a radius of 29 and leaves 7 of the metal disc visible as a rim.
    c.disc(m, y, 29)
        .fill(round(mix(metal.light, metal.mid, 0.4), mix(metal.dark, ink::black, 0.25)))
        .stroke(mix(metal.dark, ink::black, 0.4), 2);
    if (step > 1) c.disc(m, y, 25).stroke(metal.shine.alpha(0.5), 1.2);
    // At 33 from the middle the stone sits on the rim, which runs from 29 to 36.
    if (step > 4) c.disc(m, y - 33, 6).fill(round(0xFFD0C0, 0xC0202A)).stroke(goldMetal.light, 1.8);
  };
}

Draw level(const char* sign) {
  return [sign](Canvas& c) {
    const double x = c.width() / 2.0, y = c.height() / 2.0 + 5;
    // The wide dark stroke goes below the bright sign and stays visible around it as an edge.
    c.text(sign, Font::title, 36, x, y).fill(0x120906).stroke(0x120906, 8);
    c.text(sign, Font::title, 36, x, y).fill(down(0xFFFFFF, 0xFFF0C0)).stroke(0xFFF8E0, 1);
  };
}

void cloth(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(4, 4, w - 8, h - 8, 10).fill(Paint(Paint::radial, {{0, 0x7A5430}, {1, 0x22150E}}));
  emboss(c, bronzeMetal, 1.5, [&](Canvas& rim) {
    rim.box(4, 4, w - 8, h - 8, 10).stroke(ink::black, 4);
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 10 : 10, .y = 10, .mirror = right}, [&] { cornerFret(rim, 16); });
  });
}

void pay(Canvas& c) {
  ribbon(Accent::daily, 0.95)(c);
  lettering(c, "俸 禄", 22, c.width() / 2.0, c.height() / 2.0, gilded(), 1);
}

void room(Canvas& c) {
  const double w = c.width(), h = c.height();
  desk(c, h - 34, false);  // the badge stands there
  // This veil has to come after the desk, as it darkens it too, least at the left end.
  c.box(0, 0, w, h, 6).fill(across({{0, Colour(0x120B08, 0.2)}, {0.3, Colour(0x120B08, 0.5)}, {1, Colour(0x120B08, 0.55)}}));
}
}  // namespace

UiPictures rankPictures() {
  UiPictures all{{"position/positionTitle", 160, 42, titled("官 职", emblem::officialHat)},
                 {"position/desk", 924, 146, room},
                 {"position/bg_huizhang", 120, 120, cloth},
                 {"position/icon_salary1", 88, 34, pay},
                 {"position/btn_gainSalary", 152, 58, button("领取俸禄", Look::red, 25)},
                 {"position/btn_gained", 152, 76, stamp("已领取", 0x8A4A3A)}};
  // The order is the order of the steps. This table and the digits need as many entries as the
  // loop has turns.
  const std::pair<Metal, Colour> medals[] = {
      {ironMetal, 0x4A5A68}, {bronzeMetal, 0x2C5A50}, {silverMetal, 0x274A66}, {goldMetal, 0x9C2A1C}, {jadeMetal, 0x6A3F8C}};
  constexpr const char* digits[] = {"一", "二", "三", "四", "五"};
  for (int i = 0; i < 5; ++i) {
    for (const std::string folder : {"position", "messageCard", "setting"}) {
      // Names count from 1 while the tables count from 0: i = 0 gives position/icon_Medal1 with
      // step 1 and iron.
      all.push_back({folder + "/icon_Medal" + std::to_string(i + 1), 104, 104, medal(i + 1, medals[i].first, medals[i].second)});
      all.push_back({folder + "/icon_MedalLev" + std::to_string(i + 1), 60, 60, level(digits[i])});
    }
  }
  return all;
}
