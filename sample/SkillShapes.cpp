/*
 * Paints the lead pictures of skill effects with fills and strokes laid back to front, so the
 * order of calls inside a function decides what covers what. skillShapes runs none of them: it
 * pairs a name and a pixel size with a drawing function that later gets a Canvas. Size and
 * function belong together. The slash, signs, bubble and toArms pictures take their centre from
 * the width alone and so need a square canvas, while several others mix fractions of the size with
 * fixed pixel margins.
 */
#include <numbers>

#include "sample/Catalogue.h"
#include "sample/Particles.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"

// The pictures that lead a skill's effect. They hold their colours, since they cover what they strike.
namespace {
// A blade's way through the air: broad and hot in its middle.
void slash(Canvas& c) {
  const double m = c.width() / 2.0;
  // Builds one crescent from two edges sampled at the same 41 angles, from -50 to 50 degrees. The
  // width follows a sine that is zero at both ends, so the edges meet there in points, and it is
  // full at angle 0. At a width of 160 the first arc has reach 96 and thickness 44.8, so its
  // middle runs from x 56 to x 100.8.
  const auto arc = [&](double reach, double thick, const Paint& paint) {
    std::vector<Point> outer, inner;
    for (int i = 0; i <= 40; ++i) {
      const double t = i / 40.0, angle = (-50 + t * 100) * std::numbers::pi / 180,
                   wide = thick * std::pow(std::sin(t * std::numbers::pi), 0.8);
      outer.push_back({static_cast<float>(m * 0.06 + reach * std::cos(angle)), static_cast<float>(m + reach * std::sin(angle))});
      inner.push_back({static_cast<float>(m * 0.06 + (reach - wide) * std::cos(angle)),
                       static_cast<float>(m + (reach - wide * 0.6) * std::sin(angle))});
    }
    // The inner edge is added backwards so that the outline goes up one side and returns along the
    // other. In forward order the shape would cross itself.
    outer.insert(outer.end(), inner.rbegin(), inner.rend());
    c.lines(outer).fill(paint);
  };
  const double reach = m * 1.2;
  // Three crescents, each inside the one before: at m = 80 their middles span radii 51 to 96, 61
  // to 94.5 and 76 to 92. The white one must come last or the darker ones would hide it.
  arc(reach, m * 0.56,
      across({{0, element::steel.dark.alpha(0)}, {0.7, element::steel.dark.alpha(0.35)}, {1, element::steel.dark.alpha(0.8)}}));
  arc(reach - 1.5, m * 0.42,
      across({{0, element::steel.deep.alpha(0)}, {0.6, element::steel.deep.alpha(0.8)}, {1, element::steel.deep}}));
  arc(reach - 4, m * 0.2, 0xFFFFFF);
}

void dart(Canvas& c) {  // flies to the right; a streak of light behind it
  const float w = c.width(), m = c.height() / 2.0f;
  c.brush({{2, m}, {w * 0.5f, m}, {w - 12, m}}, 11, across({{0, Colour(0xFFF4D0, 0)}, {1, Colour(0xFFF4D0, 0.8)}}), 0, 1);
  // Both strokes follow the same path. The narrow one leaves 1.2 pixels of the dark one showing on
  // either side as an outline.
  c.lines({{w * 0.3f, m}, {w - 14, m}}, false).stroke(element::arrow.dark, 5).stroke(element::arrow.deep, 2.6);
  // The fourth point lies 4 pixels ahead of the barbs, which notches the back of the head just
  // where the shaft ends.
  c.lines({{w - 18, m - 7}, {w - 2, m}, {w - 18, m + 7}, {w - 14, m}}).fill(0xF4F8FA).stroke(element::arrow.dark, 2.4);
  // One feather drawn twice, with side turning it over the shaft. At 24 pixels high the two reach
  // y 5 and y 19.
  for (const float side : {-1.f, 1.f})
    c.lines({{w * 0.28f, m}, {w * 0.2f, m + 7 * side}, {w * 0.36f, m + 7 * side}, {w * 0.44f, m}})
        .fill(0xE8604A)
        .stroke(element::arrow.dark, 1.6);
}

void lance(Canvas& c) {  // a thrust to the right, with the air that it parts
  const float w = c.width(), h = c.height(), m = h / 2;
  // The points mirror each other about m, so a change above the middle needs its twin below. The
  // fill starts at alpha 0, which keeps the blunt left end from showing.
  c.curve({{4, m}, {w * 0.5f, 5}, {w - 30, m - 9}, {w - 4, m}, {w - 30, m + 9}, {w * 0.5f, h - 5}})
      .fill(across({{0, element::charge.deep.alpha(0)}, {0.6, element::charge.deep.alpha(0.7)}, {1, element::charge.deep}}));
  c.curve({{w * 0.2f, m}, {w * 0.6f, m - 8}, {w - 22, m - 5}, {w - 6, m}, {w - 22, m + 5}, {w * 0.6f, m + 8}})
      .fill(across({{0, Colour(0xFFFFFF, 0)}, {0.6, element::charge.light}, {1, 0xFFFFFF}}));
  c.lines({{w - 44, m - 9}, {w - 3, m}, {w - 44, m + 9}, {w - 34, m}}).fill(0xF4F8FA).stroke(element::charge.dark, 2.6);
}

void tongue(Canvas& c) {
  const float w = c.width(), h = c.height();
  // Draws the same flame at another scale. The origin is put at the foot, 4 pixels above the lower
  // edge, and the points rise from it with negative y, so every layer grows from one spot. At full
  // size and a height of 96 the highest point lies about 90 pixels above the foot; at 0.36 it lies
  // about 32 above.
  const auto layer = [&](float size, const Paint& paint) {
    c.place({.x = w / 2, .y = h - 4, .scale = size}, [&] {
      c.curve({{0, 0},
               {-w * 0.36f, -h * 0.1f},
               {-w * 0.42f, -h * 0.34f},
               {-w * 0.2f, -h * 0.56f},
               {-w * 0.16f, -h * 0.72f},
               {w * 0.06f, -h * 0.94f},
               {w * 0.1f, -h * 0.68f},
               {w * 0.26f, -h * 0.6f},
               {w * 0.4f, -h * 0.32f},
               {w * 0.34f, -h * 0.08f}})
          .fill(paint);
    });
  };
  // From large and dark to small and white; each smaller layer leaves a band of the former visible
  // around it.
  layer(1, down(element::fire.dark.alpha(0.7), element::fire.dark));
  layer(0.86, down(glow::ember, element::fire.deep));
  layer(0.62, down(element::fire.deep, 0xFFC850));
  layer(0.36, down(element::fire.light, 0xFFFFFF));
}

// Strikes the foot of the picture.
void bolt(Canvas& c) {
  const float w = c.width(), h = c.height();
  const std::vector<Point> trunk{{w * 0.62f, 2},        {w * 0.44f, h * 0.2f}, {w * 0.6f, h * 0.28f}, {w * 0.36f, h * 0.52f},
                                 {w * 0.56f, h * 0.6f}, {w * 0.42f, h * 0.8f}, {w * 0.5f, h - 4}};
  // The branches begin close to the third and fourth points of the trunk. Move those points and
  // the branches come loose.
  const std::vector<Point> fork{{w * 0.58f, h * 0.29f}, {w * 0.84f, h * 0.42f}, {w * 0.74f, h * 0.5f}, {w * 0.93f, h * 0.64f}};
  const std::vector<Point> twig{{w * 0.38f, h * 0.52f}, {w * 0.14f, h * 0.64f}, {w * 0.22f, h * 0.7f}, {w * 0.08f, h * 0.8f}};
  // The glow gets a canvas of its own so that the blur softens it alone, and it is put down before
  // the sharp strokes.
  Canvas halo = c.blank();
  halo.lines(trunk, false).stroke(element::thunder.deep, w * 0.2);
  c.put(halo.blur(w * 0.07));
  // Each pass draws the branches and the trunk in one colour before the next, narrower pass
  // begins. The white core thus runs unbroken through the joints, which would not hold if the
  // trunk were finished first. At a width of 96 the trunk is 14.4, 10.6 and 4.8 pixels wide, and
  // the branches are 0.62 of that.
  for (const auto& [width, colour] :
       {std::pair{0.15, element::thunder.dark}, {0.11, element::thunder.deep}, {0.05, Colour(0xFFFFFF)}}) {
    c.lines(fork, false).lines(twig, false).stroke(colour, w * width * 0.62);
    c.lines(trunk, false).stroke(colour, w * width);
  }
}

// Eight signs around an eye of light.
void signs(Canvas& c) {
  const double m = c.width() / 2.0;
  Canvas halo = c.blank();
  halo.disc(m, m, m * 0.84).stroke(element::spell.deep, m * 0.16);
  c.put(halo.blur(m * 0.06));
  for (const auto& [radius, width] : {std::pair{0.95, 0.035}, {0.6, 0.03}, {0.52, 0.014}})
    c.disc(m, m, m * radius).stroke(element::spell.dark, m * (width + 0.03)).stroke(element::spell.light, m * width);
  for (int i = 0; i < 8; ++i)
    c.place({.x = m, .y = m, .turn = i * 45.0}, [&] {
      for (int line = 0; line < 3; ++line) {
        const double y = -m * (0.86 - line * 0.09), half = m * 0.15;
        const bool broken = i >> line & 1;
        // The two pieces cover 0.8 of a half each, which leaves a gap of 0.4 half: 5.8 pixels at m
        // = 96.
        if (broken) c.box(-half, y, half * 0.8, m * 0.05).box(half * 0.2, y, half * 0.8, m * 0.05);
        else c.box(-half, y, 2 * half, m * 0.05);
      }
      // One stroke and fill serve all the boxes gathered in the loop. The fill comes second and
      // hides the inner half of the stroke.
      c.stroke(element::spell.dark, m * 0.04).fill(0xFFFFFF);
    });
}

void bubble(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 3)
      .fill(Paint(Paint::radial,
                  {{0, element::poison.light.alpha(0.55)}, {0.7, element::poison.deep.alpha(0.8)}, {1, element::poison.light}}));
  // A radius of m - 3 with a stroke of 3 ends 1.5 pixels inside the picture, so the rim isn't cut.
  c.disc(m, m, m - 3).stroke(element::poison.dark, 3);
  c.oval(m * 0.68, m * 0.6, m * 0.26, m * 0.17, -35).fill(0xFAFFE0);
}

void leaf(Canvas& c) {
  const float w = c.width(), h = c.height();
  c.curve({{w * 0.5f, 2},
           {w * 0.9f, h * 0.4f},
           {w * 0.66f, h * 0.84f},
           {w * 0.5f, h - 3},
           {w * 0.3f, h * 0.84f},
           {w * 0.1f, h * 0.4f}})
      .fill(slanted(element::healing.light, element::healing.deep))
      .stroke(element::healing.dark, 2.4);
  c.brush({{w * 0.5f, h - 4}, {w * 0.48f, h * 0.5f}, {w * 0.5f, h * 0.14f}}, 3, element::healing.dark.alpha(0.8), 1, 0);
}

void shard(Canvas& c) {
  const float w = c.width(), h = c.height();
  // The list's array lives only as long as edge itself, so it must not be kept beyond this
  // function.
  const std::initializer_list<Point> edge{
      {w * 0.3f, 3}, {w * 0.8f, h * 0.2f}, {w - 3, h * 0.62f}, {w * 0.56f, h - 3}, {4, h * 0.66f}};
  c.lines(edge).fill(element::stone.deep).stroke(element::stone.dark, 3.4);
  // The lit face shares two sides with the outline and is painted after it, covering the inner
  // part of the dark stroke there. Its point at the centre makes the ridge.
  c.lines({{w * 0.3f, 4}, {w * 0.8f, h * 0.2f}, {w * 0.5f, h * 0.5f}, {5, h * 0.66f}}).fill(element::stone.light);
}

// Lies on the ground around a unit's feet.
void groundRing(Canvas& c) {
  const double w = c.width(), h = c.height();
  Canvas soft = c.blank();
  // At 192 by 96 this stroke ends 8.6 pixels from the upper and lower edges, which leaves room for
  // a blur of 6.7.
  soft.oval(w / 2, h / 2, w * 0.38, h * 0.35).stroke(0xFFFFFF, h * 0.12);
  Canvas sharp = soft.blank();
  sharp.oval(w / 2, h / 2, w * 0.4, h * 0.38).stroke(0xFFFFFF, h * 0.035);
  c.put(soft.blur(h * 0.07), 0.8).put(sharp);
}

// The word that opens a battle, on a disc that one turn of a dry brush left.
void toArms(Canvas& c) {
  const double m = c.width() / 2.0;
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      // At the very centre reach is 0; the lower bound on far keeps the divisions below from
      // dividing by zero.
      const double dx = (x - m) / m, dy = (y - m) / m, reach = std::hypot(dx, dy), far = std::max(reach, 0.01);
      // dx / far depends on the direction alone, while reach * 26 changes fast from the centre
      // outwards, so the noise is drawn out into streaks around the disc. The edge takes both dx /
      // far and dy / far, which lets the rim wander around 0.82 and close on itself without a
      // seam.
      const double hairs = cloud(reach * 26, dx / far + 7, 3, 12),
                   edge = 0.82 + (cloud(dx / far * 2.4 + 9, dy / far * 2.4 + 9, 3, 4) - 0.5) * 0.24;
      // The first factor cuts the disc off at the edge, the second opens gaps between the hairs.
      // The added 0.5 * (1 - reach) fills the centre: even a hairs value of 0 gives 0.5 there,
      // above the limit of 0.42.
      const double alpha = (1 - smooth(edge - 0.03, edge + 0.02, reach)) * smooth(0.2, 0.42, hairs + 0.5 * (1 - reach));
      const Colour red = mix(0xC03A24, 0x6A140C, smooth(0.2, 0.9, reach + (hairs - 0.5) * 0.5));
      // Colours are stored already multiplied by alpha, and part(1) is the alpha byte itself. With
      // alpha 0.5 a channel of 0.5 becomes 64 and the alpha byte 128. Values above 1 would spill
      // into the neighbouring byte.
      const auto part = [alpha](double v) { return static_cast<uint32_t>(v * alpha * 255 + 0.5); };
      line[x] = part(1) << 24 | part(red.r) << 16 | part(red.g) << 8 | part(red.b);
    }
  }
  // The loop overwrites every pixel, so the word can only be drawn after it.
  c.text("战", Font::title, m * 1.16, m, m).stroke(0x2A0806, m * 0.14).fill(gilded());
}

void beam(Canvas& c) {  // so fast that it is only a line
  const float w = c.width(), h = c.height();
  c.brush({{2, h / 2}, {w * 0.4f, h / 2}, {w - 2, h / 2}}, h - 2,
          across({{0, Colour(0xFFFFFF, 0.2)}, {0.25, 0xFFFFFF}, {1, Colour(0xFFFFFF, 0)}}), 0, 0);
}
}  // namespace

FilePictures skillShapes() {
  FilePictures all;
  for (const auto& [name, width, height, draw] :
       std::initializer_list<std::tuple<const char*, int, int, Draw>>{{"slash", 160, 160, slash},
                                                                      {"dart", 96, 24, dart},
                                                                      {"lance", 180, 60, lance},
                                                                      {"tongue", 72, 96, tongue},
                                                                      {"bolt", 96, 232, bolt},
                                                                      {"signs", 192, 192, signs},
                                                                      {"bubble", 40, 40, bubble},
                                                                      {"leaf", 28, 40, leaf},
                                                                      {"shard", 40, 40, shard},
                                                                      {"groundRing", 192, 96, groundRing},
                                                                      {"beam", 320, 12, beam},
                                                                      {"toArms", 280, 280, toArms}})
    all.push_back({"res/mainScene", name, width, height, draw});
  return all;
}
