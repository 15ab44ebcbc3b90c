/*
 * Draws the weapons, each around the point where its head or blade meets the handle: the blade
 * points to negative y, and shaft or grip runs to positive y. The bow is the exception, with its
 * grip at the origin. The weapons share helpers for shaft, tassel, blade, collar and hilt, and the
 * order of the calls decides what covers which joint. Forged supplies the metals and colours, so
 * the shapes here stay the same for all makes.
 */
#include "sample/art/Arms.h"

namespace {
const Colour line(0x1A1210, 0.9);

Paint polished(const Metal& m, double angle) {
  return {Paint::linear, {{0, m.shine}, {0.35, m.light}, {0.7, m.mid}, {1, m.dark}}, angle};
}

// Starts at -4, a little above the origin, so that the head or collar drawn later hides its end.
// The strokes of 9 and 6.4 leave a dark rim of 1.3 on each side, and the light streak lies left of
// the middle.
void shaft(Canvas& c, const Forged& f, double length = 440) {
  c.lines({{0, -4}, {0, static_cast<float>(length)}}, false).stroke(line, 9).stroke(mix(f.grip, ink::black, 0.35), 6.4);
  c.lines({{-1.4f, 0}, {-1.4f, static_cast<float>(length)}}, false).stroke(mix(f.grip, silk::sand, 0.35), 2);
}

// The darker strand hangs behind the lighter one. Both begin at y = 2, where a collar drawn later
// covers their roots.
void tassel(Canvas& c, const Forged& f) {
  c.brush({{0, 2}, {13, 20}, {8, 44}, {18, 66}}, 15, mix(f.tassel, ink::black, 0.25), 0.6, 0.2);
  c.brush({{-2, 2}, {-12, 22}, {-6, 46}, {-13, 62}}, 13, f.tassel, 0.6, 0.2);
}

// Reaches from -8 to 8 around the joint, so it has to come after shaft, tassel and blade.
void collar(Canvas& c, const Metal& m) { c.box(-7, -8, 14, 16, 4).fill(polished(m, 0)).stroke(line, 1.4); }

// A blade with its ridge: the half towards the light shines.
void blade(Canvas& c, std::initializer_list<Point> outline, const Metal& m, std::initializer_list<Point> ridge) {
  c.curve(outline).fill(polished(m, 20));
  // The clip keeps the ridge inside the blade, and the outline follows last so that the ridge
  // can't cover it.
  c.curve(outline).clipped([&] { c.brush(ridge, 3, m.dark, 1, 0.6); });
  c.curve(outline).stroke(line, 1.8);
}

void hilt(Canvas& c, const Forged& f, bool ring) {
  c.lines({{0, 4}, {0, 42}}, false).stroke(line, 12).stroke(f.grip, 8.4);
  // Four slanting bands, 8 apart, suggest a wrapped grip.
  for (int i = 0; i < 4; ++i) c.lines({{-4, 11.f + i * 8}, {4, 14.f + i * 8}}, false).stroke(mix(f.grip, ink::black, 0.5), 2);
  // A ring is only stroked and stays open in the middle; the other end is a solid knob. The tassel
  // starts at 54, over either of them.
  if (ring) c.disc(0, 53, 8).stroke(line, 6).stroke(f.fittings.light, 3.4);
  else c.disc(0, 48, 8).fill(polished(f.fittings, 60)).stroke(line, 1.5);
  c.brush({{0, 54}, {9, 64}, {4, 80}, {12, 94}}, 8, f.tassel, 0.6, 0.2);
}
}  // namespace

namespace arms {
void spear(Canvas& c, const Forged& f) {
  shaft(c, f), tassel(c, f);
  blade(c, {{0, -96}, {10, -62}, {13, -38}, {5, -8}, {-5, -8}, {-13, -38}, {-10, -62}}, f.blade, {{1, -90}, {1, -40}, {1, -8}});
  collar(c, f.fittings);
}

void serpent(Canvas& c, const Forged& f) {  // winds to its tip
  shaft(c, f), tassel(c, f);
  // The points run up the left edge and down the right one. Both edges swing to the same side,
  // which keeps the width fairly even: at y = -42 they stand at 2 and 15, at -60 at -12 and 0. To
  // change a bend, move both edges and the ridge.
  blade(c,
        {{-4, -6},
         {-12, -24},
         {2, -42},
         {-12, -60},
         {0, -78},
         {-10, -98},
         {-2, -112},
         {10, -100},
         {5, -92},
         {13, -78},
         {0, -60},
         {15, -42},
         {3, -24},
         {6, -6}},
        f.blade, {{1, -6}, {-4, -24}, {8, -42}, {-6, -60}, {6, -78}, {0, -100}});
  collar(c, f.fittings);
}

void glaive(Canvas& c, const Forged& f) {
  shaft(c, f), tassel(c, f);
  blade(c,
        {{-5, -6},
         {-14, -26},
         {-22, -30},
         {-15, -40},
         {-17, -68},
         {-6, -96},
         {22, -112},
         {30, -106},
         {24, -80},
         {22, -46},
         {8, -6}},
        f.blade, {{2, -10}, {-4, -42}, {2, -76}, {22, -104}});
  // Covers the foot of the blade, and the collar then covers the lower end of this fitting.
  c.curve({{-9, -4}, {-15, -16}, {-6, -26}, {6, -26}, {14, -14}, {9, -4}}).fill(polished(f.fittings, 60)).stroke(line, 1.5);
  collar(c, f.fittings);
}

void halberd(Canvas& c, const Forged& f) {  // a spear with a moon at its side
  shaft(c, f), tassel(c, f);
  // The two bars that carry the moon come first, so the spear blade hides the ends at x = 0.
  for (const float y : {-30.f, -58.f}) c.lines({{0, y}, {24, y}}, false).stroke(line, 6).stroke(f.blade.mid, 3.2);
  blade(c, {{20, -18}, {38, -30}, {44, -46}, {38, -64}, {18, -80}, {28, -58}, {28, -36}}, f.blade,
        {{24, -22}, {35, -46}, {22, -76}});
  blade(c, {{0, -112}, {9, -80}, {9, -30}, {5, -8}, {-5, -8}, {-9, -30}, {-9, -80}}, f.blade, {{1, -106}, {1, -40}, {1, -8}});
  collar(c, f.fittings);
}

void axe(Canvas& c, const Forged& f) {
  shaft(c, f);
  // Carries the handle on up to -70, through the head, since shaft stops at -4.
  c.lines({{0, 0}, {0, -70}}, false).stroke(line, 9).stroke(f.grip, 6);
  blade(c, {{2, -60}, {22, -66}, {44, -84}, {52, -48}, {44, -12}, {22, -30}, {2, -34}}, f.blade,
        {{36, -76}, {42, -48}, {36, -20}});
  // The socket is drawn after the blade, whose inner edge at x = 2 disappears beneath it.
  c.box(-9, -66, 18, 38, 4).fill(polished(f.fittings, 0)).stroke(line, 1.6);
  c.lines({{-9, -56}, {-24, -48}, {-9, -40}}).fill(f.blade.mid).stroke(line, 1.5);
  c.lines({{-5, -70}, {0, -92}, {5, -70}}).fill(f.blade.light).stroke(line, 1.5);
}

void mace(Canvas& c, const Forged& f) {
  shaft(c, f);
  c.curve({{-14, -74}, {0, -88}, {14, -74}, {16, -20}, {0, -6}, {-16, -20}}).fill(polished(f.blade, 20)).stroke(line, 1.8);
  // Twelve studs in four rows. The tip lies at one and a half times x, so the outer ones lean
  // away, from -12 to -18, and the middle one points straight up.
  for (int row = 0; row < 4; ++row)
    for (const float x : {-12.f, 0.f, 12.f})
      c.lines({{x - 4, -66.f + row * 14}, {x * 1.5f, -73.f + row * 14}, {x + 4, -66.f + row * 14}})
          .fill(f.fittings.light)
          .stroke(line, 1);
  collar(c, f.fittings);
}

void staff(Canvas& c, const Forged& f) {  // nine knots, a curl at its end
  // The same path is drawn twice, 15 wide and then 10.5, which leaves a dark rim of about 2. A
  // change to one list has to be made in the other.
  c.brush({{0, 420}, {2, 200}, {-3, 20}, {2, -40}, {14, -76}, {34, -76}, {34, -56}, {22, -54}}, 15, line, 1, 0.6);
  c.brush({{0, 420}, {2, 200}, {-3, 20}, {2, -40}, {14, -76}, {34, -76}, {34, -56}, {22, -54}}, 10.5,
          slanted(mix(f.grip, silk::sand, 0.4), f.grip), 1, 0.6);
  // The knots lie 46 apart, from -30 down to 200.
  for (int i = 0; i < 6; ++i) c.disc(-1, -30 + i * 46.0, 6).fill(mix(f.grip, ink::black, 0.3));
}

void sword(Canvas& c, const Forged& f) {
  blade(c, {{-7, 0}, {-7, -110}, {0, -134}, {7, -110}, {7, 0}}, f.blade, {{1, 0}, {1, -60}, {1, -128}});
  hilt(c, f, false);
  // The guard follows blade and hilt because it hides the seam between them: the blade ends at 0
  // and the grip starts at 4.
  c.curve({{-24, -6}, {0, 0}, {24, -6}, {20, 6}, {0, 9}, {-20, 6}}).fill(polished(f.fittings, 60)).stroke(line, 1.5);
}

void sabre(Canvas& c, const Forged& f) {
  blade(c, {{-7, 0}, {-9, -60}, {-4, -106}, {14, -136}, {16, -110}, {10, -60}, {8, 0}}, f.blade, {{-3, 0}, {-4, -60}, {8, -124}});
  hilt(c, f, true);
  c.box(-14, -4, 28, 9, 4).fill(polished(f.fittings, 0)).stroke(line, 1.5);
}

void bow(Canvas& c, const Forged& f) {
  // The string comes first, so that the limbs lie over its ends.
  c.lines({{-22, -118}, {-22, 118}}, false).stroke(Colour(0xF4ECD9, 0.9), 1.8);
  // way is -1 for the upper limb and 1 for the lower, so one list of points serves both. They meet
  // at (18, 0), where the grip drawn last covers the join.
  const auto limb = [&](float way) {
    const std::initializer_list<Point> curve{{18, 0},          {14, way * 44},   {-4, way * 84},
                                             {-22, way * 112}, {-30, way * 128}, {-22, way * 138}};
    c.brush(curve, 16, line, 1, 0.4)
        .brush(curve, 12, slanted(mix(f.grip, silk::sand, 0.4), mix(f.grip, ink::black, 0.3)), 1, 0.4);
    c.brush({{16, way * 28}, {11, way * 52}}, 13, f.fittings.mid, 1, 1);
  };
  limb(-1), limb(1);
  c.box(10, -20, 15, 40, 5).fill(f.tassel).stroke(line, 1.5);
}
}  // namespace arms
