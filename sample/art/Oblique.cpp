/*
 * Paints boxes, walls, roofs and whole buildings in the oblique view. Spots on the ground are
 * projected to picture points, and the shapes between them are filled or stroked on the view's
 * canvas. There is no depth sorting: what is painted later covers what came before, so parts go
 * from back to front, and callers must order their buildings likewise. A pavilion stacks walls and
 * roofs storey by storey, each roof being made of four curved slopes.
 */
#include "sample/art/Oblique.h"

#include "sample/art/Scenery.h"

// Only the path is laid here, in the order of the corners; the caller fills the returned canvas.
Canvas& View::face(std::initializer_list<Spot> corners) const {
  std::vector<Point> points;
  for (const Spot& s : corners) points.push_back(at(s));
  return to.lines(points);
}

void View::leftWall(const Spot& s, const std::function<void()>& draw) const {
  const Point p = at(s);
  // A step of 1 across moves the picture point 1 right and 0.5 down, which is this slope.
  to.place({.x = p.x, .y = p.y, .scale = scale, .slope = 0.5}, draw);
}
void View::rightWall(const Spot& s, const std::function<void()>& draw) const {
  const Point p = at(s);
  // This wall runs from its near corner towards smaller `deep`, so it climbs to the right.
  to.place({.x = p.x, .y = p.y, .scale = scale, .slope = -0.5}, draw);
}

namespace {
constexpr Colour shade = 0x3A2E44;  // what lies away from the light turns cool

Colour inShade(const Colour& c, double much = 0.45) { return mix(c, shade, much); }
}  // namespace

Style dressed(const Colour& tiles, int stage) {
  if (stage < 2) return {mix(tiles, 0x7E7870, 0.5), 0x8A4630, 0xE2D0AA, 0xB2A68E};
  if (stage == 2) return {tiles, 0xA63A26, 0xEAD9B0, 0xC0B49A};
  // Only this stage names a ridge colour; the earlier ones take the default, mixed from their own
  // tiles.
  return {mix(tiles, silk::white, 0.08), 0xB83424, 0xF4E6BE, 0xD2C6AA, 0xFFD978};
}

void groundShadow(const View& v, const Room& r) {
  const double reach = r.high * 0.45, A = r.across + r.width, D = r.deep + r.length;
  // Four overlapping layers, with margins from 5 down to 1.25, soften the edge; where all overlap
  // the darkness is 1 - 0.87^4, about 0.43.
  for (double soft = 5; soft > 0; soft -= 1.25)
    v.face({{r.across - soft, D + soft},
            {r.across - soft, r.deep},
            {A + reach, r.deep - soft},
            {A + reach + soft, D - reach * 0.4},
            {A + soft, D + soft}})
        .fill(Colour(0x2A2234, 0.13));
}

void block(const View& v, const Room& r, const Colour& colour) {
  // Small letters are the far and lower bounds, capitals the near and upper ones. Only the left,
  // right and top faces can be seen, so the other three are not painted.
  const double a = r.across, d = r.deep, A = a + r.width, D = d + r.length, z = r.up, Z = z + r.high;
  v.face({{a, D, z}, {A, D, z}, {A, D, Z}, {a, D, Z}}).fill(down(mix(colour, silk::white, 0.16), colour));
  v.face({{A, D, z}, {A, d, z}, {A, d, Z}, {A, D, Z}}).fill(down(inShade(colour, 0.35), inShade(colour)));
  v.face({{a, d, Z}, {A, d, Z}, {A, D, Z}, {a, D, Z}}).fill(mix(colour, silk::white, 0.32));
}

void battlement(const View& v, const Room& wall, const Merlons& m, const Colour& colour) {
  block(v, wall, colour);
  const bool isWide = wall.width > wall.length;
  const double top = wall.up + wall.high;
  // Merlons follow the longer side from far to near, so nearer ones cover those behind. Only whole
  // ones are set: a length of 20 with first 1, pitch 4 and width 2 puts them at 1, 5, 9, 13 and
  // 17. The pitch must be above zero for the loop to end.
  for (double at = m.first; at < std::max(wall.width, wall.length) - m.wide; at += m.pitch)
    block(v,
          isWide ? Room{wall.across + at, wall.deep, m.wide, wall.length, top, m.high}
                 : Room{wall.across, wall.deep + at, wall.width, m.wide, top, m.high},
          colour);
}

namespace {
// One wall of `length` between its posts: windows with paper panes, a door in the middle of the front.
void bays(Canvas& c, double length, double high, const Style& s, bool front) {
  // Bays are about 13 wide and stretched to fill the wall: a length of 40 gives three of 13.33. A
  // short wall still gets one.
  const int count = std::max(1, static_cast<int>(std::lround(length / 13)));
  const double bay = length / count;
  const auto toned = [&](const Colour& colour) { return front ? colour : inShade(colour); };
  c.box(0, -high, length, high).fill(down(toned(mix(s.plaster, ink::black, 0.35)), toned(s.plaster)));
  for (int i = 0; i < count; ++i) {
    const double x = i * bay;
    // An odd count has its door in the middle bay; an even one gets two side by side, bays 1 and 2
    // of four.
    const bool door = front && (i == count / 2 || (count % 2 == 0 && i == count / 2 - 1));
    const double top = high * 0.86, low = door ? 0 : high * 0.36;
    c.box(x + bay * 0.16, -top, bay * 0.68, top - low).fill(mix(s.posts, ink::black, front ? 0.5 : 0.65));
    if (!door) c.box(x + bay * 0.25, -top + 1.2, bay * 0.5, top - low - 2.4).fill(toned(0xFFD27A));
    if (!door) c.box(x + bay * 0.48, -top, 0.9, top - low).fill(mix(s.posts, ink::black, 0.4));
  }
  // The last post is pulled back by its own width so that it ends flush with the wall.
  for (int i = 0; i <= count; ++i) c.box(std::min(i * bay, length - 2.2), -high, 2.2, high).fill(toned(s.posts));
  c.box(0, -high, length, 2.4).fill(toned(mix(s.posts, ink::black, 0.2)));
}
}  // namespace

void wallsOf(const View& v, const Room& r, const Style& style) {
  // Both walls start at the room's near edge: the left one at its left corner, the right one at
  // the corner the two share.
  v.leftWall({r.across, r.deep + r.length, r.up}, [&] { bays(v.to, r.width, r.high, style, true); });
  v.rightWall({r.across + r.width, r.deep + r.length, r.up}, [&] { bays(v.to, r.length, r.high, style, false); });
}

namespace {
// A hipped roof: its slopes hang through, its corners turn up. `way` runs from the ridge (0) to the eaves (1), `along` from -1
// to 1.
struct Hips {
  const View& v;
  double across, deep, up;          // its middle
  double halfWide, halfLong, high;  // at the eaves
  double ridgeWide, ridgeLong;      // half the ridge, in one of the directions
  // `left` picks the pair of slopes facing along `deep`, otherwise the pair facing along `across`;
  // side 1 is the near one, -1 the far one. At `along` 1 or -1 neighbouring slopes give the same
  // spot, so their edges meet without gaps.
  View::Spot slope(bool left, int side, double along, double way) const {
    const double w = ridgeWide + (halfWide - ridgeWide) * way, l = ridgeLong + (halfLong - ridgeLong) * way;
    // The sixth power keeps the lift to the corners: halfway along the eaves it is under 2% of its
    // full 0.3 of the height.
    const double lift = high * 0.3 * std::pow(std::abs(along), 6) * way * way;
    // The exponent makes the slope sag: halfway down it stands at 0.37 of the height, where a
    // straight one would be at 0.5.
    const double z = up + high * std::pow(1 - way, 1.45) + lift;
    return left ? View::Spot{across + along * w, deep + side * l, z} : View::Spot{across + side * w, deep + along * l, z};
  }
  std::vector<Point> line(bool left, int side, double along) const {
    std::vector<Point> points;
    for (int i = 0; i <= 6; ++i) points.push_back(v.at(slope(left, side, along, i / 6.0)));
    return points;
  }
  std::vector<Point> eaves(bool left, int side) const {
    std::vector<Point> points;
    for (int i = -8; i <= 8; ++i) points.push_back(v.at(slope(left, side, i / 8.0, 1)));
    return points;
  }
};

void tiled(const Hips& h, bool left, int side, const Colour& tiles) {
  Canvas& c = h.v.to;
  // The outline goes down one edge, along the eaves and back up the other edge, hence the reversed
  // last part.
  std::vector<Point> outline = h.line(left, side, -1);
  const std::vector<Point> eaves = h.eaves(left, side), back = h.line(left, side, 1);
  outline.insert(outline.end(), eaves.begin(), eaves.end());
  outline.insert(outline.end(), back.rbegin(), back.rend());
  const Colour lit = left ? mix(tiles, silk::white, 0.3) : inShade(tiles, 0.28), low = left ? tiles : inShade(tiles, 0.5);
  c.lines(outline).fill(down(lit, low));
  // The far slopes are mostly hidden, so they get no tile rows or eaves.
  if (side < 0) return;
  const double length = left ? h.halfWide : h.halfLong;
  const int rows = std::max(3, static_cast<int>(length / 2.6));
  // Rows at the very edges are skipped, since the hip ridges are drawn there. A half length of 20
  // gives 7 rows and 13 lines, from -6/7 to 6/7.
  for (int i = 1 - rows; i < rows; ++i)
    c.lines(h.line(left, side, static_cast<double>(i) / rows), false)
        .stroke(mix(low, ink::black, 0.5).alpha(0.5), 0.9 * h.v.scale);
  // The dark stroke is wider than the light one laid over it, which leaves a dark rim on both
  // sides.
  c.lines(eaves, false).stroke(mix(tiles, ink::black, 0.75), 3 * h.v.scale);
  c.lines(eaves, false).stroke(left ? mix(tiles, silk::white, 0.55) : mix(tiles, shade, 0.15), 1.4 * h.v.scale);
}
}  // namespace

void roofOver(const View& v, const Room& r, const Style& s, double pitch) {
  const double over = 4 + 0.035 * (r.width + r.length), a = r.width / 2 + over, b = r.length / 2 + over, small = std::min(a, b);
  // The ridge follows the longer side. A 40 by 60 room has half sides of 27.5 and 37.5 with the
  // overhang, so half the ridge is 37.5 - 20.6 = 16.9 long. Sides within 1 of each other give no
  // ridge, and the roof ends in a point.
  const double wideRidge = a > b + 1 ? a - b * 0.75 : 0, longRidge = b > a + 1 ? b - a * 0.75 : 0;
  const Hips h{v, r.across + r.width / 2, r.deep + r.length / 2, r.up + 2, a, b, small * 0.8 * pitch, wideRidge, longRidge};
  // Far slopes come first, as the near ones must cover them.
  for (const bool left : {true, false}) tiled(h, left, -1, mix(s.tiles, ink::black, 0.35));
  tiled(h, false, 1, s.tiles), tiled(h, true, 1, s.tiles);
  const double thick = (1.5 + small * 0.035) * v.scale;
  const auto ridge = [&](const std::vector<Point>& way, double width) {
    v.to.lines(way, false).stroke(mix(s.tiles, ink::black, 0.75), width + 1.4).stroke(s.ridge, width);
  };
  // Three of the four hips are drawn, the nearest last; the one at the far corner lies behind the
  // roof.
  ridge(h.line(true, 1, -1), thick), ridge(h.line(false, 1, -1), thick), ridge(h.line(true, 1, 1), thick);
  const View::Spot from{h.across - h.ridgeWide, h.deep - h.ridgeLong, h.up + h.high},
      until{h.across + h.ridgeWide, h.deep + h.ridgeLong, h.up + h.high};
  const Point p = v.at(from), q = v.at(until);
  const float size = static_cast<float>(thick * 2.2);
  if (h.ridgeWide + h.ridgeLong < 3) {  // a finial instead of a ridge
    v.to.lines({p + Point{-size * 0.5f, 0}, p + Point{0, -size * 2.2f}, p + Point{size * 0.5f, 0}})
        .fill(s.ridge)
        .stroke(mix(s.tiles, ink::black, 0.75), 0.8);
    return;
  }
  ridge({p, q}, thick * 1.5);
  // `way` is the side of the picture an end points to. Along `across` the first end is on the
  // left; along `deep` it is the far end and so on the right.
  for (const auto& [end, way] : {std::pair{p, h.ridgeWide > 0 ? -1.f : 1.f}, {q, h.ridgeWide > 0 ? 1.f : -1.f}})
    v.to.brush({end + Point{-way * size * 0.3f, 1}, end + Point{way * size * 0.2f, -size * 0.5f},
                end + Point{-way * size * 0.3f, -size * 1.3f}},
               thick * 1.8, s.ridge, 1, 0.2);
}

void pavilion(const View& v, const Room& r, const Style& s, int storeys) {
  Room room = r;
  for (int i = 0; i < storeys; ++i) {
    wallsOf(v, room, s);
    Room top = room;
    top.up += room.high;
    const bool last = i + 1 == storeys;
    // Lower roofs are flatter, and each is painted before the next storey, whose walls then cover
    // its top.
    roofOver(v, top, s, last ? 1 : 0.62);
    const double inset = std::min(room.width, room.length) * 0.15;
    // The right side still reads the old room. One 40 by 60 and 20 high is followed by one 28 by
    // 48, starting 8 above its walls and 16 high. Further storeys keep that height, as it comes
    // from the first room.
    room = {room.across + inset,
            room.deep + inset,
            room.width - 2 * inset,
            room.length - 2 * inset,
            top.up + std::min(room.width, room.length) * 0.2,
            r.high * 0.8};
  }
}

void stairs(const View& v, const View::Spot& foot, double width, double high, const Colour& stone) {
  const int steps = std::max(2, static_cast<int>(high / 2));
  for (int i = 0; i < steps; ++i) {
    // The highest step stands at `foot` and the flight comes down towards the viewer: a height of
    // 6 gives steps of 6, 4 and 2, each covering the lower part of the one behind.
    const double up = high * (steps - i) / steps;
    block(v, {foot.across, foot.deep + i * 2.4, width, 2.4, 0, up}, mix(stone, silk::white, 0.15 * (i % 2)));
  }
}
