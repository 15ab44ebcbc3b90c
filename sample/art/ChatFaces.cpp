/*
 * Draws the thirty chat faces and the pictures of the chat input row. A face is not a stored image
 * but a row in a table that picks brows, eyes, mouth and an extra sign; small functions draw each
 * part in a shared square of 100 by 100 units, which is scaled to the canvas at the end. Parts are
 * painted from the head outwards, with the sign last, so that it may cover the features. The face
 * numbers serve as both table positions and picture names.
 */
#include "sample/art/ChatFaces.h"

#include "sample/art/Frames.h"

namespace {
enum class Brows { calm, worried, angry, raised, doubting };
enum class Eyes { dots, glad, shut, tired, crossed, wide, hearts, wink, glasses, aside };
enum class Mouth { smile, grin, round, flat, sad, wave, shout, smirk, pout, none };
enum class Sign {
  none,
  question,
  sweat,
  hands,
  dots,
  heart,
  snot,
  gloom,
  curse,
  sick,
  blush,
  tear,
  streams,
  wave,
  hand,
  vein,
  sleep,
  tape,
  hair
};

// One face as a choice of parts. The sign may be left out of a row and is then none.
struct Expression {
  Brows brows;
  Eyes eyes;
  Mouth mouth;
  Sign sign = Sign::none;
};
// The order is the contract: row n - 1 is face n, so a new row in the middle would renumber the
// faces after it.
constexpr Expression looks[] = {
    {Brows::calm, Eyes::dots, Mouth::smile},
    {Brows::doubting, Eyes::dots, Mouth::flat, Sign::question},
    {Brows::calm, Eyes::crossed, Mouth::wave},
    {Brows::worried, Eyes::dots, Mouth::flat, Sign::sweat},
    {Brows::raised, Eyes::glad, Mouth::smile, Sign::hands},
    {Brows::calm, Eyes::tired, Mouth::flat, Sign::dots},
    {Brows::raised, Eyes::hearts, Mouth::smile, Sign::heart},
    {Brows::worried, Eyes::dots, Mouth::round, Sign::snot},
    {Brows::worried, Eyes::tired, Mouth::sad, Sign::gloom},
    {Brows::doubting, Eyes::aside, Mouth::smirk},
    {Brows::raised, Eyes::glad, Mouth::grin, Sign::snot},
    {Brows::angry, Eyes::dots, Mouth::shout, Sign::curse},
    {Brows::worried, Eyes::shut, Mouth::none, Sign::sick},
    {Brows::raised, Eyes::wide, Mouth::pout, Sign::blush},
    {Brows::worried, Eyes::wide, Mouth::sad, Sign::tear},
    {Brows::angry, Eyes::crossed, Mouth::shout, Sign::hair},
    {Brows::calm, Eyes::glad, Mouth::smile, Sign::wave},
    {Brows::raised, Eyes::glad, Mouth::none, Sign::hand},
    {Brows::angry, Eyes::aside, Mouth::pout},
    {Brows::raised, Eyes::wide, Mouth::round},
    {Brows::calm, Eyes::glad, Mouth::grin},
    {Brows::raised, Eyes::wink, Mouth::smile, Sign::blush},
    {Brows::angry, Eyes::dots, Mouth::sad, Sign::vein},
    {Brows::doubting, Eyes::tired, Mouth::smirk, Sign::blush},
    {Brows::worried, Eyes::shut, Mouth::sad, Sign::tear},
    {Brows::calm, Eyes::shut, Mouth::round, Sign::sleep},
    {Brows::calm, Eyes::dots, Mouth::none, Sign::tape},
    {Brows::worried, Eyes::shut, Mouth::smile, Sign::blush},
    {Brows::worried, Eyes::shut, Mouth::shout, Sign::streams},
    {Brows::calm, Eyes::glasses, Mouth::smirk},
};
// Keeps the table in step with inputRowPictures, which counts to 30.
static_assert(std::size(looks) == 30);

constexpr Colour line = 0x3A1A10, water = 0x6AC0F0, red = 0xE0342A;

void heart(Canvas& c, double x, double y, double size) {
  // The outline is drawn around 0, 0 and is 24 units wide, so size 20 draws it unscaled and size
  // 24 makes it about 29 wide. The line's width scales too.
  c.place({.x = x, .y = y, .scale = size / 20}, [&] {
    c.curve({{0, -5}, {6, -11}, {12, -5}, {7, 4}, {0, 11}, {-7, 4}, {-12, -5}, {-6, -11}}).fill(red).stroke(line, 1.5);
  });
}

void head(Canvas& c, bool isRed) {
  // The tuft goes first, so that the helmet covers its root.
  c.brush({{50, 14}, {56, 6}, {68, 3}}, 11, red, 0.9, 0.1);  // the helmet's tuft
  c.disc(50, 54, 41).fill(isRed ? round(0xFF9A70, 0xD8482E) : round(0xFFE2B8, 0xEDB27A)).stroke(line, 5);
  c.curve({{9, 48}, {14, 24}, {34, 11}, {50, 9}, {66, 11}, {86, 24}, {91, 48}, {70, 35}, {50, 32}, {30, 35}})
      .fill(down(0xF0CB7A, 0x9A6A2A))
      .stroke(line, 4.5);
  c.disc(50, 24, 5).fill(red).stroke(line, 2);
}

// The offsets move the two ends of a brow, and negative means up. Worried puts the inner end at 38
// and the outer at 46; angry reverses the tilt with 50 and 39. Doubting lifts just the right brow,
// and calm keeps both offsets at 0.
void brow(Canvas& c, bool right, Brows brows) {
  float inner = 0, outer = 0;
  if (brows == Brows::worried) inner = -6, outer = 3;
  if (brows == Brows::angry) inner = 6, outer = -4;
  if (brows == Brows::raised || (brows == Brows::doubting && right)) inner = outer = -5;
  // Mirrors the brow about the middle of the face at x = 50.
  const float side = right ? 1 : -1;
  c.lines({{50 + side * 10, 44 + inner}, {50 + side * 27, 43 + outer}}, false).stroke(line, 5);
}

void eye(Canvas& c, bool right, Eyes eyes) {
  const float x = right ? 67 : 33, y = 56;
  switch (eyes) {
    case Eyes::dots: c.disc(x, y, 5.5).fill(line); break;
    case Eyes::glad: c.curve({{x - 8, y + 3}, {x, y - 5}, {x + 8, y + 3}}, false).stroke(line, 5); break;
    case Eyes::shut: c.curve({{x - 8, y - 2}, {x, y + 4}, {x + 8, y - 2}}, false).stroke(line, 5); break;
    case Eyes::tired: c.lines({{x - 8, y}, {x + 8, y}}, false).stroke(line, 5), c.disc(x, y + 3, 3.5).fill(line); break;
    case Eyes::crossed:
      c.lines({{x - 7, y - 6}, {x + 7, y + 6}}, false).stroke(line, 5);
      c.lines({{x - 7, y + 6}, {x + 7, y - 6}}, false).stroke(line, 5);
      break;
    case Eyes::wide: c.disc(x, y, 10).fill(0xFFFFFF).stroke(line, 3.5), c.disc(x, y + 1, 5).fill(line); break;
    case Eyes::hearts: heart(c, x, y, 17); break;
    // Draws a different look for each side by calling itself once; neither glad nor wide leads
    // back here.
    case Eyes::wink: eye(c, right, right ? Eyes::glad : Eyes::wide); break;
    case Eyes::glasses: c.box(x - 15, y - 8, 30, 17, 6).fill(down(0x4A5A6A, 0x0C1014)).stroke(line, 3); break;
    // Both pupils move 4 to the right, so the eyes look the same way instead of mirroring each
    // other.
    case Eyes::aside: c.disc(x, y, 8).fill(0xFFFFFF).stroke(line, 3), c.disc(x + 4, y, 4.5).fill(line); break;
  }
}

void mouth(Canvas& c, Mouth mouth) {
  switch (mouth) {
    case Mouth::smile: c.curve({{37, 72}, {50, 82}, {63, 72}}, false).stroke(line, 5); break;
    case Mouth::grin:
      c.curve({{32, 70}, {50, 73}, {68, 70}, {62, 84}, {50, 88}, {38, 84}}).fill(0xFFFFFF).stroke(line, 4);
      c.lines({{36, 78}, {64, 78}}, false).stroke(line, 2);
      break;
    case Mouth::round: c.oval(50, 78, 7, 9).fill(0x8A2A1E).stroke(line, 3.5); break;
    case Mouth::flat: c.lines({{39, 77}, {61, 77}}, false).stroke(line, 5); break;
    case Mouth::sad: c.curve({{38, 82}, {50, 74}, {62, 82}}, false).stroke(line, 5); break;
    case Mouth::wave: c.curve({{32, 78}, {40, 73}, {48, 80}, {56, 73}, {66, 79}}, false).stroke(line, 4.5); break;
    case Mouth::shout: c.curve({{36, 74}, {50, 69}, {64, 74}, {62, 88}, {38, 88}}).fill(0x8A2A1E).stroke(line, 4); break;
    case Mouth::smirk: c.curve({{40, 78}, {54, 79}, {66, 70}}, false).stroke(line, 5); break;
    case Mouth::pout: c.oval(50, 77, 8, 5.5).fill(0xE86A5A).stroke(line, 3.5); break;
    // Used by the faces whose sign takes the mouth's place: sick, hand and tape.
    case Mouth::none: break;
  }
}

void drop(Canvas& c, float x, float y, float size, const Colour& colour) {
  c.curve({{x, y - size}, {x + size * 0.6f, y + size * 0.3f}, {x, y + size}, {x - size * 0.6f, y + size * 0.3f}})
      .fill(colour)
      .stroke(mix(colour, ink::black, 0.5), 2);
}

void palm(Canvas& c, float x, float y, double turn) {
  // Drawn around its own middle, so the turn spins the hand in place.
  c.place({.x = x, .y = y, .turn = turn}, [&] {
    c.box(-9, -14, 18, 26, 8).fill(down(0xFFE2B8, 0xE8A870)).stroke(line, 3.5);
    for (const float finger : {-3.f, 3.f}) c.lines({{finger, -12}, {finger, -3}}, false).stroke(line, 2);
  });
}

void sign(Canvas& c, Sign sign) {
  const auto word = [&](const char* text, double size, double x, double y, const Colour& colour) {
    // The outline is laid down before the fill, which covers its inner half and leaves 3 units of
    // black around the letters.
    c.text(text, Font::title, size, x, y).stroke(ink::black, 6), c.text(text, Font::title, size, x, y).fill(colour);
  };
  switch (sign) {
    case Sign::none: break;
    case Sign::question: word("?", 46, 85, 24, 0xFFD24A); break;
    case Sign::sweat: drop(c, 84, 40, 14, water); break;
    // The opposite turns make the two hands mirror each other about x = 50.
    case Sign::hands: palm(c, 39, 83, 24), palm(c, 61, 83, -24); break;
    case Sign::dots:
      for (const double x : {66.0, 79.0, 92.0}) c.disc(x, 16, 5).fill(silk::white).stroke(line, 2);
      break;
    case Sign::heart: heart(c, 84, 20, 24); break;
    case Sign::snot: drop(c, 58, 72, 11, 0xA8E07A); break;
    case Sign::gloom:
      for (const float x : {60.f, 69.f, 78.f}) c.lines({{x, 36}, {x, 52}}, false).stroke(0x4A5A8A, 3.5);
      break;
    case Sign::curse: word("!", 50, 88, 26, red); break;
    case Sign::sick:
      c.curve({{40, 72}, {60, 72}, {63, 96}, {50, 99}, {37, 96}}).fill(down(0xC8F07A, 0x6AAA3A)).stroke(line, 3);
      break;
    case Sign::blush:
      for (const double x : {22.0, 78.0}) c.oval(x, 70, 10, 6).fill(Colour(0xFF5A5A, 0.7));
      break;
    case Sign::tear: drop(c, 72, 72, 12, water); break;
    case Sign::streams:
      // The streams start at 59, just under the eyes' centres at 56, and run down over the cheeks.
      for (const float x : {27.f, 65.f}) c.box(x, 59, 9, 34, 4).fill(water).stroke(0x3A80B0, 2);
      break;
    case Sign::wave: palm(c, 86, 72, 20); break;
    // A quarter turn lays the hand across the place of the mouth.
    case Sign::hand: palm(c, 50, 80, 90); break;
    case Sign::vein:
      // One bent line repeated at four quarter turns around 82, 24 forms the whole mark.
      for (const double turn : {0.0, 90.0, 180.0, 270.0})
        c.place({.x = 82, .y = 24, .turn = turn}, [&] { c.curve({{3, -13}, {4, -4}, {13, -3}}, false).stroke(red, 5); });
      break;
    case Sign::sleep: word("z", 34, 74, 20, 0x9AD0FF), word("z", 26, 91, 10, 0x9AD0FF); break;
    case Sign::tape:
      c.box(32, 70, 36, 13, 2).fill(0xF4ECD9).stroke(line, 3);
      c.lines({{44, 72}, {56, 81}}, false).stroke(red, 3.5), c.lines({{44, 81}, {56, 72}}, false).stroke(red, 3.5);
      break;
    case Sign::hair: palm(c, 16, 34, -30), palm(c, 84, 34, 30); break;
  }
}

void chatGround(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(1, 1, w - 2, h - 2, 10).fill(0x1C1F28);
  c.box(1.5, 1.5, w - 3, h - 3, 10).stroke(Paint(Paint::linear, {{0, 0x8AD0C4}, {1, Accent::chat}}), 2.4);
}
}  // namespace

// Numbers run from 1 to 30. The row is copied into the returned function, which therefore needs
// nothing from this call when it draws later.
Draw chatFace(int number) {
  return [look = looks[number - 1]](Canvas& c) {
    // Leaves a margin of 2 and scales by width alone, so the canvas should be square: at 40 wide
    // the scale is 0.36.
    c.place({.x = 2, .y = 2, .scale = (c.width() - 4) / 100.0}, [&] {
      // The two angry signs also redden the skin.
      head(c, look.sign == Sign::vein || look.sign == Sign::curse);
      for (const bool right : {false, true}) {
        // The glasses take the place of the brows as well.
        if (look.eyes != Eyes::glasses) brow(c, right, look.brows);
        eye(c, right, look.eyes);
      }
      mouth(c, look.mouth);
      sign(c, look.sign);
    });
  };
}

UiPictures inputRowPictures(const std::string& skin) {
  UiPictures all{
      {skin + "/btn_Face", 66, 60,
       [](Canvas& c) {
         button("", Look::plain)(c);
         // The face gets a canvas of its own, because it scales itself to the width it is given
         // and would otherwise fill the button. Placed at 11, 6 it is centred across the 66, with
         // 10 left below.
         Canvas face(44, 44);
         chatFace(1)(face);
         c.put(face, 1, CAIRO_OPERATOR_OVER, 11, 6);
       }},
      {skin + "/btn_Faster", 104, 56, button("快捷", Look::plain, 24)},
      {skin + "/btn_Send", 108, 56, button("发 送", Look::red, 24)},
      {skin + "/chatTxtBg", 48, 48, chatGround},
  };
  // The loop number is both the end of the picture's name and the face drawn.
  for (int face = 1; face <= 30; ++face) all.push_back({skin + "/face/" + std::to_string(face), 40, 40, chatFace(face)});
  return all;
}
