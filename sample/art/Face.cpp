/*
 * Paints one head, front on, onto the canvas held by the Sitter. `face` is the entry: it lays
 * ears, skin, shading and outline, then wrinkles, mouth, nose, eyes with brows, and last the
 * hero's own mark if there is one. The hero's features pick rows from the tables here, and mood,
 * age, temper and sex bend those numbers before the points are drawn. A turn of the head shifts
 * points sideways, by more the further they stand out.
 */
#include "sample/art/Portrait.h"

// The face: drawn from the front, the bend of the whole head turns it. What stands out from it moves further.
namespace {
constexpr Colour warmLight = 0xFFF0DC;

// Eyes and brows are drawn with the outer corner to the right.
struct EyeForm {
  float half, open, low, rise;  // half the width, the lids above and below the middle, the outer corner
};
// Indexed by the hero's `eyes` value, so the rows must keep the order of that enum; a negative
// `rise` makes the outer corner droop.
constexpr EyeForm eyeForms[] = {{16, 6.5f, 4.4f, 5}, {13.5f, 10.5f, 7.5f, 1}, {14, 8, 5, 2}, {14.5f, 5.6f, 5, -2}};

struct NoseForm {
  float wing, tip, bump;
};
constexpr NoseForm noseForms[] = {{9.5f, 26, 0.4f}, {9.5f, 30, 3.6f}, {13, 26, 0.8f}};

// What a mood does to the face.
struct Expression {
  float open, low, rise;  // the eyes: how far the lids part, how far the outer corner rises
  float inner, outer;     // the ends of the brows sink
  float corners, part;    // the mouth: its corners sink, its lips part
};
// Indexed by Mood, so the order of the rows matters. `open` and `low` are factors and the rest is
// added, so a neutral row is 1, 1 and zeros. As y grows downwards, negative `corners` lift into a
// smile.
constexpr Expression expressions[] = {
    {1, 1, 0, 0, 0, 0, 0},                // calm
    {1, 0.8f, 1.5f, 5, -3, 3, 7},         // angry
    {0.85f, 0.25f, 0, -2, -1, -5, 8},     // glad
    {0.72f, 1, -3.5f, -8.5f, 7, 4.5f, 0}  // grieved
};
const Expression& expression(const Sitter& s) { return expressions[static_cast<int>(s.mood)]; }

EyeForm formed(const Sitter& s) {
  EyeForm form = eyeForms[static_cast<int>(s.hero.face.eyes)];
  const Expression& now = expression(s);
  if (s.hero.is.woman) form.open += 2.4f, form.low += 0.6f, form.half += 0.6f;
  // Age lowers the upper lid before the mood scales it: a glad man of age 0.5 with the first form
  // gets (6.5 - 0.4) * 0.85, about 5.2, and a lower lid of 4.4 * 0.25 = 1.1.
  form.open = (form.open - static_cast<float>(s.hero.is.age) * 0.8f) * now.open;
  form.low *= now.low, form.rise += now.rise;
  return form;
}

void soft(Canvas& to, double x, double y, double rx, double ry, const Colour& colour) {
  to.oval(x, y, rx, ry).fill(round(colour, colour.alpha(0)));
}

void eye(Sitter& s, float side) {
  Canvas& to = s.to;
  const EyeForm f = formed(s);
  const float h = f.half, press = s.mood == Mood::angry ? 0.5f : 1;  // the frown lies on the inner half
  const bool woman = s.hero.is.woman;
  const std::vector<Point> lid{{-h, 2.6f},
                               {-h * 0.5f, -f.open * 0.76f * press},
                               {h * 0.15f, -f.open},
                               {h * 0.7f, -f.open * 0.55f - f.rise * 0.6f},
                               {h, -f.rise}};
  // `lid` runs from the inner to the outer corner; the three points added here lead back beneath
  // it and close the white. `lid` itself stays open for the lashes.
  std::vector<Point> white = lid;
  for (const Point p :
       {Point{h * 0.55f, f.low * 0.7f - f.rise * 0.35f}, Point{-h * 0.1f, f.low}, Point{-h * 0.65f, f.low * 0.85f}})
    white.push_back(p);
  to.curve(white).fill(0xF6EEE2);
  to.curve(white).clipped([&] {
    // The canvas is mirrored for the left eye; multiplying by `side` undoes that, so both pupils
    // move the same way, against the turn: at a turn of 0.5 both go 6.5 to the left. The highlight
    // does likewise.
    const double gaze = -s.turned() * 13 * side, down = s.mood == Mood::grieved ? 1.4 : -0.8, r = woman ? 7.4 : 6.3;
    to.disc(gaze, down, r).fill(round(0x6A4426, 0x1E120E));
    to.disc(gaze, down, r * 0.45).fill(0x0A0606);
    to.brush({{-h - 2, -1}, {-h * 0.4f, -f.open * 0.6f * press}, {h * 0.4f, -f.open * 0.75f}, {h + 2, -f.rise}}, 6,
             Colour(0x3A2018, 0.32), 1, 1);
    to.disc(gaze - 2.3 * side, down - 2.6, 1.8).fill(0xFFFFFF);
  });
  std::vector<Point> lash = lid;
  lash.push_back(woman ? Point{h + 5, -f.rise - 5} : Point{h + 1.5f, -f.rise});
  to.brush(lash, woman ? 4.4 : 3.8, 0x140E0C, 0.35, 0.15);
  const Colour crease = mix(s.flush(), ink::black, 0.45);
  to.brush({{-h * 0.6f, -f.open * press - 2.5f}, {h * 0.2f, -f.open - 4}, {h * 0.95f, -f.open * 0.6f - f.rise - 3}}, 1.7,
           crease.alpha(0.75), 0.2, 0.2);
  to.brush({{-h * 0.5f, f.low + 1}, {h * 0.2f, f.low + 1.4f}, {h * 0.9f, f.low * 0.4f - f.rise * 0.5f}}, 1.5, crease.alpha(0.7),
           0.2, 0.3);
}

void brow(Sitter& s) {
  const auto& is = s.hero.is;
  const float fierce = static_cast<float>(s.hero.face.temper) * 3.4f, open = formed(s).open;
  const float inner = fierce + expression(s).inner, outer = expression(s).outer - fierce;
  const auto stroke = [&](std::vector<Point> way, double thick, double head) {
    for (Point& p : way) {
      // `t` is 0 at the inner end (x -15) and 1 at x 25, so with `inner` 6 and `outer` -4 the brow
      // sinks 6 inside and rises 4 outside. The eye adds its part: open 10.5 it lifts the brow by
      // 2.5, open 7 or less it lowers it by 1.
      const float t = (p.x + 15) / 40;
      p.y += inner * (1 - t) + outer * t + 8 - std::max(open, 7.f);
    }
    s.to.brush(way, thick * s.own.brows, mix(is.hair, ink::black, 0.2), head, 0.05);
  };
  switch (s.hero.face.brows) {
    case Brows::rising: return stroke({{-15, -13}, {-2, -18}, {13, -23}, {26, -21}}, 7, 0.55);
    case Brows::arched: return stroke({{-15, -13}, {-6, -20}, {6, -19}, {17, -24}, {27, -20}}, 8.4, 0.5);
    case Brows::bushy:
      for (const float up : {0.f, 3.5f, 7.f})
        stroke({{-16 + up, -13 - up * 0.4f}, {-2, -18 - up * 0.4f}, {13, -21 - up * 0.5f}, {27 - up * 0.3f, -13 - up}}, 7.5, 0.8);
      return;
    case Brows::fine: return stroke({{-13, -15}, {1, -20.5f}, {14, -21}, {25, -15}}, is.woman ? 3.6 : 4.6, 0.5);
  }
}

void nose(Sitter& s) {
  Canvas& to = s.to;
  const NoseForm& f = noseForms[static_cast<int>(s.hero.face.nose)];
  const float out = s.turned() * 15, far = s.side(), wing = s.hero.is.woman ? 6.5f : f.wing;
  const Colour shade = s.flush(), deep = mix(shade, ink::black, 0.45);
  // Each point takes its share of `out`: at a turn of 0.4 the tip moves 6, the wings about 4 and
  // the bridge 1.2, so the nose swings about its root.
  s.shape({{4 + out * 0.2f, -10},
           {6 + f.bump + out * 0.6f, 6},
           {7 + out, f.tip - 7},
           {wing + 2 + out * 0.8f, f.tip - 3},
           {wing + out * 0.7f, f.tip + 3},
           {1 + out, f.tip + 5},
           {1 + out, f.tip - 10},
           {0, -6}},
          shade.alpha(s.hero.is.woman ? 0.35 : 0.6), 0);
  to.brush({{-2 + out * 0.2f, -8}, {-1.5f + out * 0.6f, 6}, {-2 + out, f.tip - 5}}, 5, warmLight.alpha(0.45), 0.3, 0.6);
  soft(to, -1.5 + out, f.tip - 4, 5, 4.5, warmLight.alpha(0.55));
  if (!s.hero.is.woman)
    to.brush({{far * 5, -9}, {far * (4.5f + f.bump) + out * 0.6f, 4}, {far * 4.5f + out, f.tip - 9}, {far * 5 + out, f.tip - 3}},
             2, deep.alpha(0.7), 0.5, 0.2);
  for (const float x : {-1.f, 1.f}) {
    to.brush({{x * wing * 0.8f + out * 0.8f, f.tip - 6},
              {x * (wing + 1.5f) + out * 0.7f, f.tip},
              {x * wing * 0.6f + out * 0.9f, f.tip + 3.5f}},
             2.1, deep.alpha(0.75), 0.2, 0.5);
    to.brush({{x * wing * 0.65f + out, f.tip + 2.5f}, {x * wing * 0.2f + out, f.tip + 3.8f}}, 2.6, deep, 0.6, 0.4);
  }
}

void mouth(Sitter& s) {
  Canvas& to = s.to;
  const auto& is = s.hero.is;
  const float out = s.turned() * 6, w = (is.woman ? 11.f : 15.5f) * s.own.mouth, y = is.woman ? 45.f : 44.f;
  const float set = expression(s).corners + static_cast<float>(s.hero.face.temper) * 1.6f - 1, part = expression(s).part;
  const Colour red = is.woman ? Colour(0xB8302E) : mix(s.flush(), 0x8A4A3A, 0.45), dark = mix(red, 0x2A0C0C, 0.7);
  const float lip = is.woman ? 1 : 0.62f;
  // x counts in half widths of the mouth, and the shift by `set` grows with the distance from the
  // middle: with `set` -5 the corners rise 5, points at 0.4 rise 2 and the middle stays.
  const auto at = [&](float x, float dy) { return Point{x * w + out, y + dy + std::abs(x) * set}; };
  s.shape({at(-1, 0), at(-0.4f, -4 * lip), at(0, -2.6f * lip), at(0.4f, -4 * lip), at(1, 0), at(0.5f, 5.6f * lip + part),
           at(0, 7 * lip + part), at(-0.5f, 5.6f * lip + part)},
          down(mix(red, ink::black, 0.12), mix(red, warmLight, is.woman ? 0.3 : 0.22)), 0);
  // The upper lip stays and the lower one drops by `part`. The teeth are cut by the gap's outline
  // and end about 4 down, so a gap of 8 shows dark beneath them.
  if (part > 0) {
    const std::vector<Point> gap{at(-0.85f, 0.5f), at(0, 0),           at(0.85f, 0.5f),
                                 at(0.45f, part),  at(0, part + 0.8f), at(-0.45f, part)};
    to.curve(gap).fill(0x3A1010);
    to.curve(gap).clipped([&] { to.curve({at(-1, -2), at(1, -2), at(0.8f, 3.5f), at(0, 4), at(-0.8f, 3.5f)}).fill(0xF4ECE0); });
  }
  to.brush({at(-1.12f, 0), at(-0.4f, 0.4f), at(0, 1.2f), at(0.4f, 0.4f), at(1.12f, 0)}, 2.4, dark, 0.5, 0.3);
  to.brush({at(-0.5f, 10 + part), at(0, 11.2f + part), at(0.5f, 10 + part)}, 3.2, s.flush().alpha(0.6), 0.2, 0.2);
}

void wrinkles(Sitter& s) {
  const bool frown = s.mood == Mood::angry || (s.mood == Mood::calm && s.hero.face.temper > 0.65);
  const Colour line = mix(s.flush(), ink::black, 0.35);
  if (frown)
    for (const float x : {-4.f, 4.f}) s.to.brush({{x, -22}, {x * 0.8f, -15}, {x * 1.3f, -8}}, 2.2, line.alpha(0.6), 0.3, 0.2);
  // Strong moods fold the cheeks of young men as well: at age 0 the fold beside the mouth is drawn
  // as if at 0.5, while the lines that use the real age stay invisible.
  const double age = s.mood == Mood::glad || s.mood == Mood::angry ? std::max(0.5, s.hero.is.age) : s.hero.is.age;
  if (age > 0 && !s.hero.is.woman)
    s.both([&] {
      s.to.brush({{11, 23}, {21, 32}, {24, 43}}, 2.4, line.alpha(0.6 * age), 0.3, 0.2);
      s.to.brush({{14, 12}, {25, 15.5f}, {36, 11}}, 1.8, line.alpha(0.5 * s.hero.is.age), 0.3, 0.2);
      for (const float y : {-4.f, 3.f}) s.to.brush({{42, y * 0.5f}, {49, y * 1.6f}}, 1.7, line.alpha(0.6 * s.hero.is.age));
    });
  for (const float y : {-50.f, -42.f})
    s.to.brush({{-22, y}, {0, y - 3}, {22, y}}, 1.8, line.alpha(0.5 * s.hero.is.age), 0.2, 0.2);
}

// One side of the head, downwards; the far one sinks at the eye and swells at the cheekbone.
std::vector<Point> cheek(const Sitter& s, float side) {
  // At a turn of 0.5 `far` is 2 on the far side: the eye point goes in from 52 to 43, the
  // cheekbone out from 50 to 53. On the near side it is 0.
  const float j = static_cast<float>(s.hero.face.jaw) * 8, far = side == s.side() ? std::abs(s.turned()) * 4 : 0;
  std::vector<Point> line{{36, -66}, {51, -40}, {52 - 4.5f * far, -8}, {50 + 1.5f * far, 14}};
  if (s.hero.is.woman) line.insert(line.end(), {{38 + j * 0.5f, 38}, {22 + j * 0.6f, 58}, {7.5f, 69.5f}});
  else line.insert(line.end(), {{43 + j * 0.9f, 41}, {29 + j, 61}, {13 + j * 0.5f, 73 + j * 0.2f}});
  for (Point& p : line) p.x *= side;
  return line;
}

std::vector<Point> outline(const Sitter& s) {
  std::vector<Point> all{{0, -74}};
  const std::vector<Point> right = cheek(s, 1), left = cheek(s, -1);
  all.insert(all.end(), right.begin(), right.end());
  // The left side is added from the chin upwards, so that the points run once round the head;
  // added downwards, the outline would cross itself.
  all.insert(all.end(), left.rbegin(), left.rend());
  return all;
}

// Its shapes reach well beyond the head, to x 70 and y 84, so it has to be called inside the clip
// that `face` sets.
void modelled(Sitter& s) {
  Canvas& to = s.to;
  const auto& is = s.hero.is;
  const Colour shade = s.flush();
  const double lean = is.woman ? 0 : 0.14 + 0.2 * is.age;
  s.shape({{70, -70}, {44, -56}, {43, -26}, {35, -6}, {39, 14}, {33, 34}, {18, 50}, {6, 62}, {-12, 66}, {-20, 84}, {70, 84}},
          shade.alpha(is.woman ? 0.32 : 0.55), 0);
  s.shape({{-62, -84}, {62, -84}, {58, -30}, {44, -34}, {30, -47}, {0, -53}, {-30, -47}, {-46, -34}, {-60, -28}},
          shade.alpha(0.5), 0);
  s.both([&] {
    soft(to, 25, -6, 23, 15, shade.alpha(is.woman ? 0.28 : 0.6));
    soft(to, 37, 35, 13, 19, shade.alpha(lean));
  });
  soft(to, -30, 17, 17, 11, warmLight.alpha(0.5));
  soft(to, -10, -36, 27, 13, warmLight.alpha(0.45));
  soft(to, -4, 62, 11, 7, warmLight.alpha(0.35));
  const Colour blush(0xE0604A, is.woman ? 0.34 : 0.13);
  for (const double x : {-31.0, 31.0}) soft(to, x, 24, 15, 10, blush);
}
}  // namespace

void face(Sitter& s) {
  const Colour skin = s.hero.is.skin, shade = s.flush();
  // The ears start inside the outline, at x 47, and the skin painted after them hides their roots.
  s.both([&] {
    s.shape({{48, -14}, {57, -17}, {60, -2}, {54, 18}, {47, 20}}, mix(skin, shade, 0.35), 1.8);
    s.to.brush({{51, -9}, {56, -8}, {53, 8}}, 2, mix(shade, ink::black, 0.3), 0.4, 0.3);
  });
  // One set of points serves fill, clip and line, so that they match. The line comes after the
  // shading, which would otherwise cover its inner half.
  const std::vector<Point> edge = outline(s);
  s.to.curve(edge).fill(Paint(Paint::linear, {{0, mix(skin, warmLight, 0.4)}, {0.5, skin}, {1, mix(skin, shade, 0.6)}}, 40));
  s.to.curve(edge).clipped([&] { modelled(s); });
  s.to.curve(edge).stroke(contour, 2.5);
  wrinkles(s);
  mouth(s);
  s.to.place({.scale = s.own.nose}, [&] { nose(s); });
  for (const float side : {-1.f, 1.f})
    s.to.place({.x = side * s.own.apart, .y = -1, .scale = s.own.eyes, .mirror = side < 0}, [&] { eye(s, side), brow(s); });
  if (s.hero.is.mark) s.hero.is.mark(s);
}
