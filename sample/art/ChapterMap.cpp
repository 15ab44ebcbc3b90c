/*
 * Paints one of the campaign's two landscape maps on a canvas, from bare ground up to buildings.
 * Hills and soil come from noise over a world two maps wide; each map reads it at an offset of
 * which * width, so the two agree where they meet. River, road and bridge go over the ground, and
 * the sampled river and road then tell the tree planting where to stay away, as do the stages and
 * landmarks. Fixed seeds make the same map come out each time. Later shapes cover earlier ones, so
 * the order of calls carries the sense of distance.
 */
#include "sample/art/ChapterMap.h"

#include "game/tables/MatchItemRule.h"
#include "sample/art/Noise.h"
#include "sample/art/Yard.h"

namespace {
using yard::Leaves;
constexpr float width = MatchItemRule::mapSize.x;
constexpr double world = 2 * width;  // after both maps it begins again
constexpr Colour paper = 0xEBDDB8, grass = 0xC3C99A, azure = 0x5E8C94, malachite = 0x7FA07A, haze = 0xF2E8CC, sand = 0xF3E4BC,
                 water = 0x9CC4C0, earthen = 0x9A7C4E;

// Noise that has at the world's end what it had at its beginning.
double around(double x, double y, double across, double down, int octaves, uint32_t seed) {
  const auto here = [&](double at) { return cloud(at / across, y / down, octaves, seed); };
  // Over the last 300 units the noise fades into the copy that starts one world earlier. At x =
  // world the weight has reached 1 and the value is here(0), which is also what x = 0 gives with
  // weight 0.
  const double ends = smooth(world - 300, world, x);
  return ends > 0 ? here(x) * (1 - ends) + here(x - world) * ends : here(x);
}

// The outline and colour of one ridge. y grows downwards, so the rise is taken off the base: the
// far range peaks at about 150 - 130 = 20.
struct Range {
  double base, rise, wide;
  Colour colour;
  uint32_t seed;
  double line(double x) const {
    // Folds the noise around 0.5 into a crest: 0.5 gives 1, 0.7 gives 0.36, and from 0.8125 up or
    // 0.1875 down nothing above 0 is left, so the max below keeps the ridge at its base there.
    const double peak = 1 - std::abs(2 * around(x, 9, wide, 1, 3, seed) - 1) * 1.6;
    return base - rise * std::max(0.0, peak) - 14 * around(x, 3, wide / 8, 1, 3, seed + 1);
  }
};
constexpr Range far{150, 130, 190, 0xA9BDB8, 5}, near{196, 110, 150, 0x7C9F98, 31};

// A range of hills at the upper edge; its foot dissolves.
Colour overlaid(const Range& r, double line, double slope, double x, double y, const Colour& under) {
  const double depth = y - line;
  if (depth < -0.5) return under;
  // The strokes lean with the ridge and drift further aside the deeper they lie. A positive slope
  // falls to the right and darkens the rock, so the light seems to come from the left.
  const double strokes = around(x + slope * depth * 0.5, depth, 8, 50, 3, r.seed + 2) - 0.5,
               shade = strokes * 0.5 - std::clamp(slope, -1.0, 1.0) * 0.3;
  const Colour rock = mix(r.colour, shade > 0 ? haze : ink::dusk, std::min(0.5, std::abs(shade)));
  // The first factor softens the ridge over one pixel: depth -0.5 gives 0, depth 0 gives 0.5,
  // depth 0.5 gives 1. The second makes the hill fade out by depth 95.
  return mix(under, rock, std::min(1.0, depth + 0.5) * (1 - smooth(0, 95, depth)));
}

// A ridge depends on x alone, so its height and slope are worked out once per column and reused in
// all rows. Every pixel is overwritten with an opaque one, so this must run before anything else
// is drawn.
void ground(Canvas& c, int which) {
  std::vector<double> lines[2], slopes[2];
  for (int x = 0; x < c.width(); ++x) {
    for (const bool isNear : {false, true}) {
      const Range& range = isNear ? near : far;
      const double at = x + which * width;
      lines[isNear].push_back(range.line(at));
      slopes[isNear].push_back((range.line(at + 5) - range.line(at - 5)) / 10);
    }
  }
  for (int y = 0; y < c.height(); ++y) {
    uint32_t* row = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      const double at = x + which * width, broad = around(at, y, 230, 120, 3, 11), fine = around(at, y, 14, 6, 2, 17) - 0.5;
      Colour tone = mix(mix(paper, grass, smooth(0.34, 0.66, broad) * 0.85), ink::soft, 0.03 + fine * 0.1);
      tone = mix(haze, tone, smooth(130, 330, y));
      tone = overlaid(far, lines[0][x], slopes[0][x], at, y, tone);
      // The near range is laid over a tone that already holds the far one, so near hills hide far
      // ones.
      row[x] = packed(overlaid(near, lines[1][x], slopes[1][x], at, y, tone));
    }
  }
}

// The road crosses both side edges at y = 300, which joins the two maps. Its first and last points
// lie outside the picture, so the smooth curve runs through the edges instead of ending there.
std::vector<Point> roadPoints() {
  std::vector<Point> points{{-90, 385}, {0, 300}};
  for (size_t i = 0; i < std::size(MatchItemRule::items); ++i) {
    points.push_back(MatchItemRule::items[i]);
    // A bend is added between stages while there are lines left, so the list of lines may be
    // shorter than that of items.
    if (i < std::size(MatchItemRule::lines)) points.push_back(MatchItemRule::lines[i].middle);
  }
  points.insert(points.end(), {{1448, 385}, {width, 300}, {width + 103, 208}});
  return points;
}

void road(Canvas& c) {
  const std::vector<Point> way = roadPoints();
  // All three strokes use the same path, widest first: 38 under 31 under 26 leaves a soft edge of
  // 3.5 and a rim of 2.5 on either side.
  c.curve(way, false).stroke(earthen.alpha(0.35), 38).stroke(mix(earthen, sand, 0.45), 31).stroke(sand, 26);
  for (const Point& p : MatchItemRule::items)  // calm ground for each stage
    c.oval(p.x, p.y + 22, 92, 64).fill(Paint(Paint::radial, {{0, sand}, {0.6, sand.alpha(0.85)}, {1, sand.alpha(0)}}));
}

void river(Canvas& c, std::initializer_list<Point> way, double wide) {
  c.brush(way, wide + 12, Colour(0xD9C994, 0.9), 0.25, 1).brush(way, wide, down(0xD5E6DC, water, 0x7FB0B2), 0.2, 1);
  std::vector<Point> ripple(way.begin(), way.end());
  // Ripples are the river's own course moved sideways. At a width of 46 the shifts are about -10,
  // 3 and 12, within the half width of 23.
  for (const float aside : {-0.22f, 0.06f, 0.27f}) {
    std::vector<Point> line = ripple;
    for (Point& p : line) p.x += aside * static_cast<float>(wide);
    c.curve(line, false).stroke(Colour(0xFFFFFF, 0.35), 1.6);
  }
}

void bridge(const View& v, double length) {
  groundShadow(v, {0, 0, length, 24, 0, 6});
  block(v, {0, 0, length, 24, 0, 7}, 0xC8AE84);
  // The rails start at height 7, the top of the deck.
  for (const double d : {0.0, 22.0}) block(v, {0, d, length, 2.5, 7, 6}, 0x9C5A3A);
}

// Rocks in blue and green, their feet in mist.
void crag(Canvas& c, float x, float foot, float w, float h, uint32_t seed) {
  Dice dice(seed);
  // The full-sized rock comes first, so the two smaller ones at its sides stand in front of it.
  for (const auto& [aside, size] : {std::pair{0.f, 1.f}, {-0.42f, 0.66f}, {0.4f, 0.58f}}) {
    const float m = x + aside * w, half = w * 0.42f * size, top = foot - h * size,
                lean = static_cast<float>(dice.between(-0.1, 0.1)) * w;
    const std::vector<Point> outline{
        {m - half, foot}, {m - half * 0.7f, foot - h * size * 0.4f},         {m - half * 0.36f + lean, foot - h * size * 0.8f},
        {m + lean, top},  {m + half * 0.3f + lean, foot - h * size * 0.84f}, {m + half * 0.62f, foot - h * size * 0.42f},
        {m + half, foot}};
    c.curve(outline).fill(
        Paint(Paint::linear, {{0, azure}, {0.45, malachite}, {0.8, mix(malachite, paper, 0.6)}, {1, paper.alpha(0)}}));
    c.curve(outline).clipped([&] {
      c.lines({{m + lean, top}, {m + half, top}, {m + half, foot}, {m + half * 0.2f, foot}})
          .fill(down(Colour(0x2A4A58, 0.26), Colour(0x2A4A58, 0)));
      for (int i = 0; i < 13; ++i) {
        // Strokes start at random beside the summit's axis and run outwards by half their distance
        // from it, so they fan out downhill. Clipping cuts off what would leave the rock.
        const float from = m + lean + static_cast<float>(dice.between(-0.6, 0.6)) * half,
                    y = top + static_cast<float>(dice.between(0.05, 0.55)) * h * size, out = (from - m - lean) * 0.5f;
        c.brush({{from, y}, {from + out * 0.5f, y + h * 0.14f}, {from + out, y + h * 0.3f}}, 5,
                i % 3 ? Colour(0x2E5560, 0.32) : Colour(0xE6F0D8, 0.4), 0.6, 0);
      }
    });
    // The two foot points are left out, since a line there would show an edge where the fill fades
    // to nothing.
    c.curve({outline.begin() + 1, outline.end() - 1}, false).stroke(Colour(0x2E4A50, 0.5), 1.5);
  }
}

// Built from the far corner to the near one: back walls, houses, tree, then the front walls that
// hide their feet. Moving a front wall up would let the houses cover it.
void town(const View& v, const Colour& tiles) {
  const Colour stone = 0xC2B290;
  groundShadow(v, {0, 0, 116, 116, 0, 20});
  block(v, {0, 0, 116, 6, 0, 15}, stone), block(v, {0, 0, 6, 116, 0, 15}, stone);
  pavilion(v, {14, 14, 32, 30, 0, 13}, dressed(tiles, 3), 2);
  pavilion(v, {64, 14, 34, 24, 0, 11}, plainTiles, 1), pavilion(v, {14, 64, 24, 34, 0, 11}, plainTiles, 1);
  yard::tree(v, {52, 52}, 15, Leaves::green, 4);
  pavilion(v, {60, 60, 30, 28, 0, 11}, dressed(tiles, 2), 1);
  block(v, {0, 110, 116, 6, 0, 15}, stone), block(v, {110, 0, 6, 116, 0, 15}, stone);
  // Thirteen merlons on each front wall, from 2 to 110 in steps of 9, set at 15, the wall's
  // height.
  for (double merlon = 2; merlon < 112; merlon += 9)
    block(v, {merlon, 113, 5, 3, 15, 4}, mix(stone, silk::white, 0.2)),
        block(v, {113, merlon, 3, 5, 15, 4}, mix(stone, silk::white, 0.2));
  v.leftWall({44, 116}, [&] { v.to.box(0, -14, 15, 14, 7).fill(0x3A2420); });
  pavilion(v, {38, 104, 28, 14, 15, 10}, dressed(tiles, 2), 1);
}

void camp(const View& v, const Colour& cloth, const char* sign) {
  yard::fence(v, {0, 0}, {110, 0}), yard::fence(v, {0, 0}, {0, 90});
  // Integer division makes rows of three: tent 4 stands at 42, 46. The sixth place stays empty for
  // the flag.
  for (int i = 0; i < 5; ++i)
    yard::tent(v, {8.0 + i % 3 * 34, 8.0 + i / 3 * 38}, 26, i % 2 ? mix(cloth, silk::cream, 0.6) : cloth);
  yard::flag(v, {84, 52}, 58, cloth, sign), yard::rack(v, {14, 82}), yard::drum(v, {56, 84});
  yard::brazier(v, {98, 78}, 3);
}

void village(const View& v) {
  for (int i = 0; i < 3; ++i) yard::crop(v, {i * 36.0, 62, 32, 44, 0, 0}, i % 2 ? Colour(0xA8B85A) : Colour(0xD8C060), 0xB89A68);
  pavilion(v, {4, 8, 30, 24, 0, 11}, thatched, 1), pavilion(v, {52, 4, 26, 24, 0, 10}, thatched, 1),
      pavilion(v, {44, 34, 22, 20, 0, 9}, plainTiles, 1);
  yard::tree(v, {92, 12}, 19, Leaves::blossom, 2), yard::tree(v, {40, 14}, 15, Leaves::green, 3);
}

void pagoda(const View& v) {
  block(v, {0, 0, 44, 44, 0, 6}, 0xC8BCA0);
  // Lifting the view by 6, the height of the base, sets the tower on top of it.
  pavilion({v.to, v.x, v.y - 6}, {8, 8, 28, 28, 0, 12}, dressed(0xB8543A, 3), 5);
}

void boat(Canvas& c, float x, float y, double size) {
  c.place({.x = x, .y = y, .scale = size}, [&] {
    c.curve({{-34, -4}, {-20, 8}, {18, 8}, {36, -8}, {20, 0}, {-16, 1}}).fill(down(0xA86A3E, 0x5A3018)).stroke(0x3A2012, 1.4);
    c.lines({{0, 0}, {0, -50}}, false).stroke(0x4A2C18, 2.4);
    c.curve({{2, -48}, {26, -38}, {24, -8}, {2, -6}}).fill(slanted(0xFFF4D8, 0xD0AC78)).stroke(0x6A4A2A, 1.2);
    for (const float rib : {-38.f, -27.f, -16.f}) c.lines({{2, rib}, {26, rib + 5}}, false).stroke(Colour(0x8A6238, 0.6), 1.2);
  });
}

void lake(Canvas& c, float x, float y, float w, float h) {
  std::vector<Point> rim;
  for (int i = 0; i < 16; ++i) {
    // Sixteen steps of 0.3927 make a full turn; the sine varies the radius by up to a tenth, so
    // the shore is uneven.
    const double a = i * 0.3927, r = 1 + 0.1 * std::sin(i * 2.3);
    rim.push_back({x + static_cast<float>(std::cos(a) * w * r), y + static_cast<float>(std::sin(a) * h * r)});
  }
  // The fill comes after the stroke and covers its inner half, leaving a bank 6 wide.
  c.curve(rim).stroke(Colour(0xD9C994, 0.9), 12).fill(down(0xD5E6DC, water, 0x7FB0B2));
  for (int i = 0; i < 14; ++i) {
    // The remainders scatter the ripples without dice: i = 1 gives 53 and 29, i = 2 gives 6 and
    // 58.
    const float at = x - w * 0.7f + static_cast<float>(i * 53 % 100) * w * 0.014f,
                dy = y - h * 0.6f + static_cast<float>(i * 29 % 100) * h * 0.012f;
    c.brush({{at - 16, dy}, {at, dy - 1.5f}, {at + 16, dy}}, 1.8, Colour(0xFFFFFF, 0.45), 0.2, 0.2);
  }
}

struct Landmark {
  Point at;      // its middle on the ground
  double reach;  // how far no tree grows
  std::function<void(Canvas&, float, float)> draw;
};

// A view starts at the far corner of a site, while a landmark is given by its middle; back is the
// distance up the picture between them.
auto built(void (*draw)(const View&), double back) {
  return [=](Canvas& c, float x, float y) { draw({c, x, y - back}); };
}

// Points so close that nothing fits between them.
std::vector<Point> along(std::span<const Point> way) {
  std::vector<Point> all;
  // Cuts each leg into six: 300 units become steps of 50, less than the 52 that groves keeps
  // clear. The very last point is not added, and fewer than two points give an empty list.
  for (size_t i = 0; i + 1 < way.size(); ++i)
    for (int step = 0; step < 6; ++step) all.push_back(way[i] + (way[i + 1] - way[i]) * (static_cast<float>(step) / 6));
  return all;
}

// The order of entries is free, as chapterMap sorts them. The reach has to grow with the drawing,
// or trees will stand inside it.
std::vector<Landmark> landmarks(int which) {
  const auto rocks = [](float w, float h, uint32_t seed) {
    // Copies the sizes, because the returned function is called after rocks has ended.
    return [=](Canvas& c, float x, float y) { crag(c, x, y + h * 0.3f, w, h, seed); };
  };
  if (which == 0)
    return {
        {{305, 205}, 95, rocks(200, 150, 3)},
        {{862, 245}, 95, [](Canvas& c, float x, float y) { crag(c, x - 10, y + 10, 190, 170, 8), pagoda({c, x + 30, y + 2}); }},
        {{1415, 215}, 90, rocks(190, 160, 12)},
        {{610, 610}, 130, [](Canvas& c, float x, float y) { town({c, x, y - 58}, 0xC8452B); }},
        {{1130, 590}, 110, built(village, 54)},
        {{110, 590}, 120, [](Canvas& c, float x, float y) { camp({c, x - 10, y - 50}, 0x3E6FA0, "令"); }},
        {{1420, 620}, 90, rocks(170, 110, 21)}};
  return {
      {{300, 215}, 100, [](Canvas& c, float x, float y) { town({c, x, y - 58}, 0x3F8A78); }},
      {{600, 615},
       140,
       [](Canvas& c, float x, float y) { lake(c, x, y, 128, 62), boat(c, x - 40, y - 4, 0.9), boat(c, x + 52, y + 20, 0.7); }},
      {{858, 235}, 90, rocks(200, 165, 5)},
      {{1400, 210}, 95, [](Canvas& c, float x, float y) { crag(c, x + 10, y + 12, 180, 150, 17), pagoda({c, x - 50, y - 4}); }},
      {{120, 600}, 110, [](Canvas& c, float x, float y) { camp({c, x - 10, y - 46}, 0xC8452B, "汉"); }},
      {{1330, 600}, 110, built(village, 54)},
      {{960, 640}, 90, rocks(150, 100, 9)}};
}

// Trees stand together, away from all that the player must see.
void groves(Canvas& c, const std::vector<Point>& clear, const std::vector<Landmark>& marks, int which) {
  const auto free = [&](float x, float y) {
    // Vertical distance counts 1.3 times, which flattens the cleared circle: a reach of 130 clears
    // 100 up and down.
    const auto farFrom = [&](Point p, double reach) { return std::hypot(p.x - x, (p.y - y) * 1.3) > reach; };
    return std::ranges::all_of(MatchItemRule::items, [&](Point p) { return farFrom({p.x, p.y + 20}, 112); }) &&
           std::ranges::all_of(clear, [&](Point p) { return farFrom(p, 52); }) &&
           std::ranges::all_of(marks, [&](const Landmark& mark) { return farFrom(mark.at, mark.reach); });
  };
  const View v{c, 0, 0};
  // A grid of 100 columns and 46 rows, one try per cell. Rows are 12 apart and shift by at most
  // 10, so trees are drawn from top to bottom and lower ones overlap those behind.
  for (int i = 0; i < 46 * 100; ++i) {
    // Each cell has its own seed, so a skipped cell changes no other tree. The offset of 7777
    // exceeds the 4600 cells, which keeps the seeds of the two maps apart.
    Dice dice(static_cast<uint32_t>(i + which * 7777));
    const float x = static_cast<float>(i % 100 * 15.4 + dice.between(0, 14)),
                y = static_cast<float>(210 + i / 100 * 12 + dice.between(0, 10));
    if (x < 24 || x > width - 24 || !free(x, y) || around(x + which * width, y, 90, 60, 2, 77) < 0.55) continue;
    const double size = 12 + 9 * smooth(210, 740, y) + dice.between(-2, 2);
    // Turns a picture point into ground coordinates whose difference is x and whose mean is y:
    // 100, 300 becomes 350, 250.
    const View::Spot spot{y + x / 2, y - x / 2};
    const auto seed = static_cast<uint32_t>(i);
    i % 3 == 0 ? yard::pine(v, spot, size * 1.5)
               : yard::tree(v, spot, size,
                            i % 17 == 1 ? Leaves::blossom
                            : i % 2     ? Leaves::green
                                        : Leaves::dark,
                            seed);
  }
}
}  // namespace

void chapterMap(Canvas& c, int which) {
  ground(c, which);
  const std::initializer_list<Point> west{{372, 210}, {352, 330}, {316, 462}, {350, 590}, {330, 700}, {360, 800}},
      east{{1040, 190}, {1062, 240}, {1100, 380}, {1090, 500}, {1160, 640}, {1130, 800}};
  river(c, which ? east : west, which ? 58 : 46);
  road(c);
  which ? bridge({c, 1036, 196}, 62) : bridge({c, 296, 440}, 58);
  std::vector<Point> clear = along(roadPoints());
  const std::vector<Point> banks = along(which ? east : west);
  clear.insert(clear.end(), banks.begin(), banks.end());
  std::vector<Landmark> marks = landmarks(which);
  // Landmarks higher in the picture are farther away and must be drawn first.
  std::ranges::sort(marks, {}, [](const Landmark& mark) { return mark.at.y; });
  // Trees go before the landmarks, so a crown that reaches into a building's space ends up behind
  // it.
  groves(c, clear, marks, which);
  for (const Landmark& mark : marks) mark.draw(c, mark.at.x, mark.at.y);
}
