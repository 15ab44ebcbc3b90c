/*
 * Paints one standing figure in fixed coordinates, with the feet near y = 0 and negative y
 * upwards. Later calls cover earlier ones, so the order runs from the back to the front: glaive,
 * legs, cape, the arm that grips the shaft, then the shoulders, neck guard and helmet. Most
 * outlines go through two local helpers that add the same pale rim, which keeps the dark parts
 * apart.
 */
#include "sample/art/Figures.h"

void sentinel(Canvas& to) {
  const Colour dark = 0x120C0E, rim(0xE9DDBE, 0.55);
  const auto piece = [&](std::span<const Point> outline, const Paint& paint) { to.curve(outline).fill(paint).stroke(rim, 1.1); };
  // The span only borrows the braced list, which lives until the call ends; the drawing is
  // finished by then.
  const auto shape = [&](std::initializer_list<Point> outline, const Paint& paint) {
    piece(std::span(outline.begin(), outline.size()), paint);
  };

  // Written at about x = -63 near the hand, the shaft moves to -91, inside the glove drawn later
  // from -104 to -77.
  to.place({.x = -28}, [&] {  // the glaive in his left hand
    to.lines({{-66, 2}, {-62, -396}}, false).stroke(dark, 5).stroke(Colour(0x6B4A30, 0.8), 2);
    shape({{-64, -392}, {-74, -412}, {-80, -446}, {-70, -482}, {-46, -500}, {-52, -470}, {-50, -440}, {-56, -410}},
          slanted(0xDCE2E0, 0x4A565E));
    to.brush({{-63, -388}, {-54, -376}, {-56, -360}, {-48, -346}}, 7, 0xA32A1C, 0.5);
  });

  // his weight is on the left leg
  shape({{-30, -46}, {-10, -50}, {-10, -14}, {-6, 2}, {-34, 2}, {-32, -16}}, dark);
  shape({{14, -46}, {36, -46}, {46, -18}, {64, -1}, {60, 4}, {30, 2}, {26, -16}}, dark);
  // the cape
  shape({{-40, -316},
         {0, -326},
         {40, -316},
         {54, -260},
         {70, -190},
         {104, -120},
         {158, -74},
         {140, -60},
         {118, -58},
         {110, -40},
         {84, -34},
         {66, -26},
         {40, -34},
         {16, -24},
         {-10, -34},
         {-34, -26},
         {-56, -36},
         {-58, -120},
         {-52, -220}},
        Paint(Paint::linear, {{0, 0x6E1E17}, {0.35, 0x4C1411}, {0.7, 0x2A0C0C}, {1, 0x160809}}, 70));
  for (const auto& fold : std::initializer_list<std::initializer_list<Point>>{{{-30, -300}, {-38, -200}, {-40, -100}, {-44, -44}},
                                                                              {{-8, -310}, {-10, -200}, {-8, -110}, {-12, -40}},
                                                                              {{16, -308}, {26, -210}, {44, -120}, {64, -34}},
                                                                              {{32, -300}, {48, -200}, {80, -120}, {124, -66}}}) {
    to.brush(fold, 9, Colour(0x0A0405, 0.5), 0.1, 0.6);
    to.place({.x = -5}, [&] { to.brush(fold, 3, Colour(0xC25A40, 0.28), 0.1, 0.4); });
  }
  // the arm that holds the shaft: sleeve, bracer, glove
  shape({{-44, -284}, {-66, -282}, {-84, -232}, {-88, -206}, {-76, -194}, {-62, -202}, {-50, -240}}, slanted(0x4A2018, 0x1C0E0C));
  shape({{-88, -204}, {-76, -192}, {-66, -202}, {-74, -232}, {-82, -262}, {-98, -258}, {-96, -230}}, slanted(0x8A6E48, 0x2A1E18));
  // The row also shifts the points to the right, to follow the slant of the forearm: the left end
  // goes from -97 to -89.2 at row 26.
  for (const float row : {0.f, 13.f, 26.f})
    to.brush({{-97 + row * 0.3f, -244 + row}, {-86 + row * 0.2f, -241 + row}, {-77 + row * 0.2f, -246 + row}}, 1.6,
             Colour(0xE0B878, 0.7), 1, 0.8);
  shape({{-102, -262}, {-104, -278}, {-94, -288}, {-80, -284}, {-77, -268}, {-82, -258}}, slanted(0x6A4A34, 0x241612));
  for (const float finger : {0.f, 6.5f, 13.f})
    to.brush({{-103, -280 + finger}, {-92, -277 + finger}, {-82, -280 + finger}}, 1.8, Colour(0x0A0405, 0.8), 1, 1);

  // shoulders, neck guard and helmet
  shape({{-34, -324}, {-56, -318}, {-70, -294}, {-72, -262}, {-58, -256}, {-44, -270}, {-36, -296}}, slanted(0x5C4630, 0x1C1512));
  // Nearly the left guard mirrored, but in darker tones, so the light seems to come from the left.
  shape({{34, -324}, {56, -318}, {68, -294}, {68, -264}, {56, -258}, {44, -272}, {36, -296}}, slanted(0x3E3024, 0x120E0D));
  // The outer ends step by 12, not 13, so the rows draw together outwards: after two steps they
  // are 2 closer.
  for (const float side : {-1.f, 1.f})
    for (int row = 0; row < 3; ++row)
      to.brush({{side * 40, -306 + row * 13.f}, {side * 56, -300 + row * 13.f}, {side * 68, -288 + row * 12.f}}, 1.6,
               Colour(0xC89A58, 0.5), 1, 0.6);
  shape({{-20, -360}, {-30, -340}, {-42, -318}, {-20, -308}, {0, -306}, {20, -308}, {42, -318}, {30, -340}, {20, -360}},
        slanted(0x6A5238, 0x1A1311));
  // The lower row is 6 wider on both sides, 36 after 30, as the guard flares.
  for (int row = 0; row < 2; ++row)
    to.brush({{-30.f - row * 6, -336.f + row * 12}, {0, -326.f + row * 12}, {30.f + row * 6, -336.f + row * 12}}, 1.6,
             Colour(0xC89A58, 0.6), 1, 0.8);
  shape({{-22, -350}, {-25, -368}, {-18, -386}, {-7, -397}, {0, -400}, {7, -397}, {18, -386}, {25, -368}, {22, -350}, {0, -344}},
        slanted(0xA08050, 0x241A14));
  to.brush({{-24, -353}, {0, -347}, {24, -353}}, 5, 0xC89A58, 1, 1);
  to.lines({{0, -396}, {0, -414}}, false).stroke(0x8A6E48, 3);
  to.brush({{0, -412}, {14, -426}, {34, -420}, {50, -398}, {58, -372}}, 13, 0xA32A1C, 0.5);
}
