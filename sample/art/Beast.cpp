/*
 * Paints the beast from back to front: shadow and light on the ground, tail, far legs, body, near
 * legs, head, and a glow over the head. All but the first two share one placed drawing, so lunge
 * moves the animal while its shadow and light stay where they are.
 */
#include "sample/art/Beast.h"

#include "sample/art/Emblems.h"
#include "sample/art/Scenery.h"

namespace {
void leg(Canvas& c, float x, float y, const Colour& paper) {
  c.curve({{x - 9, y - 34}, {x + 9, y - 34}, {x + 10, y - 8}, {x + 14, y}, {x - 10, y}, {x - 8, y - 12}})
      .fill(slanted(mix(paper, silk::white, 0.2), mix(paper, ink::black, 0.5)))
      .stroke(ink::black, 2.2);
  for (const float claw : {-6.f, 2.f, 10.f})
    c.lines({{x + claw - 3, y - 3}, {x + claw + 1, y + 5}, {x + claw + 4, y - 3}}).fill(0xFFF4D8);
}

// The rear ones first; each with its ribs, and a crest of flames along the back.
void body(Canvas& c, const Colour& paper) {
  constexpr Point joints[] = {{-66, -66}, {-46, -54}, {-22, -48}, {4, -46}};
  for (const Point& p : joints) {
    // The ribbed segments grow towards the head, from 25 at x -66 to 36.2 at x 4, and each covers
    // part of the one before. The flames are drawn ahead of their oval, which hides their roots.
    const double size = 25 + (p.x + 66) * 0.16;
    for (const float side : {-7.f, 5.f})
      c.brush({{p.x + side, p.y - static_cast<float>(size) + 6},
               {p.x + side - 6, p.y - static_cast<float>(size) - 8},
               {p.x + side - 16, p.y - static_cast<float>(size) - 17}},
              11, side > 0 ? 0xF0B23A : 0xE8802A, 0.9);
    c.oval(p.x, p.y, size, size * 0.92).fill(round(mix(paper, 0xFFF0B0, 0.75), paper)).stroke(ink::black, 2.6);
    for (const double rib : {0.35, 0.72}) c.oval(p.x, p.y, size * rib, size * 0.92).stroke(Colour(0x3A0E0A, 0.35), 1.4);
  }
}
}  // namespace

void drawBeast(Canvas& c, const Colour& paper, double lunge) {
  const double middle = c.width() / 2.0;
  c.oval(middle - 8, middle, 84, 26).fill(round(Colour(0x0A0808, 0.55), Colour(0x0A0808, 0)));
  light(c, middle, middle - 46, 112, mix(paper, glow::fire, 0.5), 0.5);
  // A lunge of 10 moves the beast 10 right and 5 down; a negative one takes it back along the same
  // line.
  c.place({.x = middle + lunge, .y = middle + lunge / 2, .scale = 0.82}, [&] {
    c.brush({{-82, -70}, {-102, -84}, {-98, -106}, {-116, -124}}, 17, paper, 0.8, 0.1);
    // The far legs are darkened and go before the body, the near ones keep the paper's colour and
    // go after it.
    for (const Point& foot : {Point{-56, -14}, Point{-8, -8}}) leg(c, foot.x, foot.y, mix(paper, ink::black, 0.25));
    body(c, paper);
    for (const Point& foot : {Point{-36, 2}, Point{22, 8}}) leg(c, foot.x, foot.y, paper);
    c.place({.x = -18, .y = -112, .scale = 1.06}, [&] { emblem::monster(c, paper); });
    c.disc(35, -54, 44).fill(round(Colour(0xFFF2B8, 0.35), Colour(0xFFD070, 0)));
  });
}
