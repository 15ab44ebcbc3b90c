/*
 * Draws one small soldier, rider or stone thrower from a uniform, a pose and a direction. Joints
 * are given in the figure's own terms, ahead, right and up, then turned onto the ground and
 * projected to the canvas. The methods for limbs, clothes and arms mostly do not paint at once:
 * they add parts, each with a nearness and a closure. When all are gathered, draw sorts them and
 * paints the farthest first. Poses between two others come from a plain blend of their joints.
 */
#include "sample/art/Soldier.h"

#include <algorithm>
#include <cmath>

namespace soldier {
namespace {
constexpr Colour outline(0x1E1410, 0.95), skin = 0xF0C49C, hair = 0x2A1E1A, wood = 0x7A5230, leatherDark = 0x4A2E1C;
// One colour for each family, read at the family's number minus one, so families must count from 1
// to 7 in this order.
constexpr Colour cloths[] = {0xD8402C, 0x3A80D0, 0x3FAE5C, 0xE09A2C, 0x8C5AD0, 0x34B0A8, 0xA88E68};
// Read by rank, which must lie between 0 and 3; the horses' coats follow the same range.
constexpr Colour metals[] = {0x96663C, 0x8E9CA6, 0xC88F3E, 0xF0BE4C};
constexpr double contour = 1.3;

Joint mixed(Joint a, Joint b, double part) { return a + (b - a) * part; }

// A figure on the ground, looking one way. What is nearer to the viewer is drawn later.
class Figure {
 public:
  Figure(Canvas& to, const Uniform& uniform, const Pose& pose, Way way)
      : view_{to, to.width() / 2.0, to.height() / 2.0}, uniform_(uniform), pose_(pose) {
    constexpr double half = 0.7071;
    // The order must match that of Way, whose number is the index. The pairs give the direction of
    // the look across and into the ground, each of length 1, where 0.7071 is half the root of 2.
    constexpr std::pair<double, double> ahead[] = {{-half, -half}, {0, -1}, {half, -half}, {1, 0}, {half, half}};
    std::tie(across_, deep_) = ahead[static_cast<int>(way)];
  }

  void draw() {
    // The shadow is painted at once and so lies under all sorted parts.
    shadow();
    // The horse is added before the rider. With no lean both trunks are equally near, and the
    // stable sort then keeps the rider on top.
    if (uniform_.family == Family::horse) horse();
    uniform_.family == Family::engine ? engine() : body();
    std::ranges::stable_sort(parts_, {}, [](const Part& part) { return part.near; });
    for (const Part& part : parts_) part.draw();
  }

 private:
  struct Part {
    double near;
    std::function<void()> draw;
  };

  Colour cloth() const {
    // The second side wears the same colour, darkened.
    const Colour usual = cloths[static_cast<int>(uniform_.family) - 1];
    return uniform_.second ? mix(usual, ink::black, 0.22) : usual;
  }
  Colour metal() const { return metals[uniform_.rank]; }
  Canvas& to() const { return view_.to; }

  // Turns the joint with the figure. Looking along (1, 0), a joint 10 ahead and 5 to the right
  // lands at 10 across and 5 deep.
  View::Spot spot(Joint j) const { return {across_ * j.ahead - deep_ * j.right, deep_ * j.ahead + across_ * j.right, j.up}; }
  Point at(Joint j) const { return view_.at(spot(j)); }
  // Height does not count: a hand above the head is no nearer than one at the hip.
  double near(Joint j) const { return spot(j).across + spot(j).deep; }
  // The five ways give about -1.41, -1, 0, 1 and 1.41, so only the last two face us. The 0.1 keeps
  // the middle one, seen from the side, out.
  bool facesUs() const { return across_ + deep_ > 0.1; }
  Joint upper(Joint j) const {  // what sits above the hips leans and crouches with them
    // Lean grows with height above 18: a lean of 4 moves a joint at 38 ahead by 2, and one at 58
    // by 4. Crouch lowers all alike, and the seat lifts a rider by 15.
    return {j.ahead + pose_.lean * std::max(0.0, j.up - 18) / 40, j.right, j.up - pose_.crouch + seat()};
  }
  double seat() const { return uniform_.family == Family::horse ? 15 : 0; }

  void add(Joint where, std::function<void()> draw, double nearer = 0) {
    // The closure runs only after the method that made it has returned, so it must hold its locals
    // by value. A positive nearer brings the part forward without moving it on the picture.
    parts_.push_back({near(where) + nearer, std::move(draw)});
  }
  void bone(std::initializer_list<Point> points, double width, const Colour& colour) const {
    // Three strokes make a limb look round. A width of 5 gives a contour of 7.6, a dark stroke of
    // 5 and a lit one of 3.2, raised by 0.8.
    to().lines(points, false).stroke(outline, width + 2 * contour).stroke(mix(colour, ink::black, 0.28), width);
    std::vector<Point> lit(points);
    for (Point& p : lit) p.y -= static_cast<float>(width) * 0.16f;  // the light comes from above
    to().lines(lit, false).stroke(colour, width * 0.64);
  }

  void shadow() const {
    // The size follows the family alone, not the pose.
    const double size = uniform_.family == Family::engine ? 42 : uniform_.family == Family::horse ? 23 : 13;
    to().oval(view_.x, view_.y + 1, size, size * 0.48).fill(round(Colour(0x1A1410, 0.5), Colour(0x1A1410, 0)));
  }

  void body() {
    const bool robed = uniform_.family == Family::sage || uniform_.family == Family::healer;
    const Joint hip = upper({0, 0, 21}), chest = upper({0, 0, 37}), neck = upper({0, 0, 41});
    // A rider's legs belong to the horse, which draws them over the saddle.
    if (uniform_.family != Family::horse) legs(robed);
    add(hip, [=, this] { torso(hip, chest, robed); });
    // Only those who turn away or sideways show the cape. The extra 1.2 puts it over the torso,
    // and the head at 1.4 goes over the cape when there is no lean.
    if (!facesUs() && !robed) add(chest, [=, this] { cape(chest); }, 1.2);
    add(neck, [=, this] { head(upper({0.6, 0, 49.4})); }, 1.4);
    arm(pose_.handL, -6.5), arm(pose_.handR, 6.5);
    if (uniform_.rank == 3) flags();
    weapon();
  }

  void legs(bool robed) {
    for (const auto& [foot, side] : {std::pair(pose_.footL, -3.2), {pose_.footR, 3.2}}) {
      // The knee is the middle of the leg pushed ahead by 2, and further when crouching: a crouch
      // of 4 makes it 3.4. The hip moves with the body while the foot stays where the pose puts
      // it.
      const Joint hip = upper({0, side, 20}), knee = mixed(hip, foot, 0.5) + Joint{2 + pose_.crouch * 0.35, 0, 0};
      // Sorted by the foot, so that the leg standing nearer to us covers the other.
      add(foot, [=, this, foot = foot] {
        bone({at(hip), at(knee), at(foot + Joint{0, 0, 3})}, 5,
             robed ? mix(cloth(), ink::black, 0.3) : mix(cloth(), leatherDark, 0.55));
        bone({at(foot + Joint{-1, 0, 2}), at(foot + Joint{3.4, 0, 1.6})}, 3.6, leatherDark);
      });
    }
  }

  void torso(Joint hip, Joint chest, bool robed) const {
    const Colour tunic = cloth();
    // The hem takes over only 0.4 of the hip's lean, so the skirt hangs back when the body bends
    // forward. It ends 17 below the hip on a robe and 8 on a tunic.
    const Point h = at(hip), c = at(chest), hem = at({hip.ahead * 0.4, 0, hip.up - (robed ? 17 : 8)});
    const float flare = robed ? 10.5f : 9;
    // On horseback the skirt would cover the saddle, so it is left out.
    if (uniform_.family != Family::horse) {
      to().curve({{h.x - 6.4f, h.y - 3},
                  {h.x + 6.4f, h.y - 3},
                  {hem.x + flare, hem.y},
                  {hem.x, hem.y + 1.8f},
                  {hem.x - flare, hem.y}})
          .fill(down(tunic, mix(tunic, ink::black, 0.42)))
          .stroke(outline, contour);
    }
    // The trunk covers the upper edge of the skirt, and the belt further down hides the seam.
    bone({h, c}, 12.5, tunic);
    if (!robed) {  // plates over the chest, in rows
      to().lines({{h.x, h.y - 1}, {c.x, c.y}}, false).stroke(mix(metal(), ink::black, 0.3), 11).stroke(metal(), 8.4);
      // The shares run from the hip to the chest, so the rows of plates follow the body when it
      // leans.
      for (const float part : {0.25f, 0.6f}) {
        const Point m{h.x + (c.x - h.x) * part, h.y + (c.y - h.y) * part};
        to().lines({{m.x - 5, m.y + 0.6f}, {m.x, m.y + 1.6f}, {m.x + 5, m.y + 0.6f}}, false)
            .stroke(mix(metal(), ink::black, 0.55), 1);
      }
    } else {
      to().lines({{c.x - 3.6f, c.y - 3}, {c.x + 0.6f, c.y + 4.4f}, {c.x + 4.2f, c.y - 3}}, false)
          .stroke(mix(tunic, silk::white, 0.75), 1.7);
      if (uniform_.rank > 0) to().lines({{c.x, c.y + 4}, {h.x, h.y + 6}}, false).stroke(metal(), 1.8);
    }
    to().lines({{h.x - 6.6f, h.y - 1}, {h.x + 6.6f, h.y - 1}}, false)
        .stroke(outline, 3.8)
        .stroke(robed ? metal() : leatherDark, 2.2);
    // Ranks 2 and 3 wear these; they pass through upper and so move with the chest.
    if (uniform_.rank >= 2 && !robed)  // shoulder pieces
      for (const double side : {-7.5, 7.5}) {
        const Point s = at(upper({0, side, 38.5}));
        to().oval(s.x, s.y, 4, 3.2).fill(down(mix(metal(), silk::white, 0.4), metal())).stroke(outline, contour);
      }
  }

  // Short, from shoulder to shoulder: who goes away from us is known by it.
  void cape(Joint chest) const {
    // The hem hangs 3 behind the back and leans less than the chest, being lower.
    const Point c = at(chest), hem = at(upper({-3, 0, 25}));
    to().curve({{c.x - 7.4f, c.y - 3},
                {c.x + 7.4f, c.y - 3},
                {hem.x + 8.4f, hem.y - 1},
                {hem.x, hem.y + 1.6f},
                {hem.x - 8.4f, hem.y - 1}})
        .fill(down(mix(cloth(), silk::white, 0.22), cloth(), mix(cloth(), ink::black, 0.3)))
        .stroke(outline, contour);
    to().lines({{c.x, c.y}, {hem.x, hem.y - 1}}, false).stroke(mix(cloth(), ink::black, 0.4), 1);
  }

  void head(Joint centre) const {
    const Point p = at(centre), nose = at(centre + Joint{4.6, 0, -0.6});
    constexpr double radius = 8.6;
    // across_ - deep_ passes 1.3 only for the way (half, -half), seen from the side. The other two
    // ways that do not face us show nothing but hair.
    to().disc(p.x, p.y, radius).fill(facesUs() || across_ - deep_ > 1.3 ? skin : hair).stroke(outline, contour);
    if (facesUs() || across_ - deep_ > 1.3) {
      // The clip keeps eyes and hair inside the contour, which is already drawn.
      to().disc(p.x, p.y, radius - 0.4).clipped([&] {
        for (const double side : {-2.6, 2.6}) {
          const Point eye = at(centre + Joint{3, side * 0.85, 0});
          to().oval(eye.x, eye.y + 1.6, 1.05, 1.6).fill(hair);
        }
        // From the side, hair covers the back of the head. 2 * p.x - nose.x is the nose mirrored
        // at the middle of the head, so the patch lands opposite the face.
        if (!facesUs()) to().oval(2 * p.x - nose.x - 1, p.y, 5, 9).fill(hair);
      });
    }
    // The hat is drawn around (0, 0) and enlarged by 8.6 / 7.4, about 1.16; a change of the radius
    // takes the hat along.
    to().place({.x = p.x, .y = p.y, .scale = radius / 7.4}, [&] { hat({0, 0}); });
  }

  void hat(Point p) const {
    const Colour tint = metal();
    // Sage and healer return with their own hats, so the plume, helmet and neck cloth below belong
    // to the other families.
    if (uniform_.family == Family::sage) {  // a tall cap with two ribbons
      to().curve({{p.x - 6.6f, p.y - 3}, {p.x - 5, p.y - 13}, {p.x + 5, p.y - 13}, {p.x + 6.6f, p.y - 3}, {p.x, p.y - 1.4f}})
          .fill(down(mix(cloth(), silk::white, 0.25), mix(cloth(), ink::black, 0.45)))
          .stroke(outline, contour);
      to().lines({{p.x - 6, p.y - 4.4f}, {p.x + 6, p.y - 4.4f}}, false).stroke(tint, 1.8);
      return;
    }
    if (uniform_.family == Family::healer) {  // straw against the sun
      to().curve({{p.x - 13, p.y - 1.6f}, {p.x, p.y - 12}, {p.x + 13, p.y - 1.6f}, {p.x, p.y + 1.4f}})
          .fill(down(0xF4DC9C, 0xB48A4C))
          .stroke(outline, contour);
      to().lines({{p.x - 7, p.y - 4.6f}, {p.x, p.y - 3}, {p.x + 7, p.y - 4.6f}}, false)
          .stroke(uniform_.rank ? tint : cloth(), 1.8);
      return;
    }
    if (uniform_.rank >= 2) {  // the plume stands above everything
      const Colour plume = uniform_.rank == 3 ? Colour(0xFFF0D0) : mix(cloth(), silk::white, 0.1);
      // The wider dark stroke serves as contour of the plume. Both come before the helmet, which
      // then covers their foot.
      to().brush({{p.x, p.y - 8}, {p.x - 1, p.y - 15}, {p.x + 4, p.y - 20}}, 6.5, outline, 0.6, 0.5)
          .brush({{p.x, p.y - 8}, {p.x - 1, p.y - 15}, {p.x + 4, p.y - 19}}, 4.4, plume, 0.6, 0.4);
    }
    to().curve({{p.x - 8, p.y + 0.6f},
                {p.x - 7, p.y - 6},
                {p.x, p.y - 9.6f},
                {p.x + 7, p.y - 6},
                {p.x + 8, p.y + 0.6f},
                {p.x, p.y - 2.4f}})
        .fill(down(mix(tint, silk::white, 0.45), tint, mix(tint, ink::black, 0.4)))
        .stroke(outline, contour);
    if (!facesUs()) {  // cloth guards the neck
      to().curve({{p.x - 7.4f, p.y}, {p.x + 7.4f, p.y}, {p.x + 7, p.y + 6}, {p.x, p.y + 7.4f}, {p.x - 7, p.y + 6}})
          .fill(down(mix(cloth(), silk::white, 0.12), mix(cloth(), ink::black, 0.25)))
          .stroke(outline, contour);
    }
    to().lines({{p.x - 7.4f, p.y - 2.2f}, {p.x, p.y - 4}, {p.x + 7.4f, p.y - 2.2f}}, false).stroke(cloth(), 1.7);
  }

  void arm(Joint hand, double side) {
    const bool wide = uniform_.family == Family::sage || uniform_.family == Family::healer;
    // The hand comes from the pose without lean or crouch; upper carries it along with the body,
    // as it does the shoulder.
    const Joint shoulder = upper({0, side, 37.5}), fist = upper(hand);
    // The elbow is the middle of the arm drawn 1.5 back, 2.4 down and a quarter of the side
    // outwards, so a stretched arm still shows a bend.
    const Joint elbow = mixed(shoulder, fist, 0.5) + Joint{-1.5, side * 0.25, -2.4};
    add(
        mixed(shoulder, fist, 0.6),
        [=, this] {
          bone({at(shoulder), at(elbow), at(fist)}, wide ? 6.4 : 4.6, mix(cloth(), silk::white, 0.08));
          if (wide) {  // the sleeve hangs from the wrist
            const Point e = at(elbow), f = at(fist);
            to().curve({{e.x, e.y - 2}, {f.x, f.y - 2.4f}, {f.x + 2.4f, f.y + 8}, {e.x + (f.x - e.x) * 0.4f, f.y + 6}})
                .fill(down(mix(cloth(), silk::white, 0.25), mix(cloth(), ink::black, 0.25)))
                .stroke(outline, contour);
          }
          to().disc(at(fist).x, at(fist).y, 2.5).fill(skin).stroke(outline, 1);
        },
        side > 0 ? 0.2 : 0);
  }

  void flags() {
    for (const double side : {-4.0, 4.0}) {
      // The poles stand behind the back, at -5. Without lean, a man coming straight at us gives
      // them a nearness of about -9, behind the torso; one walking straight away gives 5, in front
      // of it.
      const Joint foot = upper({-5, side, 34}), top = upper({-9, side * 2.2, 66});
      add(
          foot,
          [=, this] {
            const Point f = at(foot), t = at(top);
            to().lines({f, t}, false).stroke(outline, 2.6).stroke(wood, 1.3);
            to().lines({t, {t.x - 11, t.y + 4}, {t.x - 1.4f, t.y + 13}})
                .fill(down(mix(cloth(), silk::white, 0.15), cloth()))
                .stroke(outline, 1.1);
          },
          -2);
    }
  }

  // The aim is added after upper, so lean and crouch shift a weapon but do not tilt it.
  Joint tip(double length) const { return upper(pose_.handR) + pose_.aim * length; }

  void weapon() {
    // A swept joint above the ground means a blow is under way and leaves its trace; a spell above
    // 0 lights its glow. Both are brought far forward by their own extra nearness.
    if (pose_.swept.up > 0) arc();
    if (pose_.spell > 0) spell();
    switch (uniform_.family) {
      // The sabre and the shield are separate parts, so the body may come between them.
      case Family::blade: return sabre(), shield();
      case Family::spear: return pole(44, 26, false);
      case Family::horse: return pole(30, 18, true);
      case Family::bow: return bow();
      case Family::sage: return banner();
      case Family::healer: return baskets();
      case Family::engine: return;
    }
  }

  void arc() {
    // For a bow the same mark means that the arrow has left the string.
    if (uniform_.family == Family::bow) return arrow();
    // The lengths 20 and 30 are those of the sabre and of the rider's lance before the hand, so
    // their traces end at the point.
    const Joint from = upper(pose_.swept), to_ = tip(uniform_.family == Family::blade ? 20 : 30), hand = upper(pose_.handR);
    // The middle of the chord is pushed away from the hand by 35%: 20 from the hand becomes 27.
    // The trace thus curves around the hand instead of cutting across.
    const Joint middle = hand + (mixed(from, to_, 0.5) - hand) * 1.35;
    add(
        to_,
        [=, this] {
          // A broad faint stroke below a thin bright one makes the trace glow.
          to().brush({at(from), at(middle), at(to_)}, 9, Colour(0xFFF6DC, 0.55), 0.05, 0.9);
          to().brush({at(from), at(middle), at(to_)}, 4, Colour(0xFFFFFF, 0.9), 0.05, 0.9);
        },
        3);
  }

  void arrow() {  // just loosed
    // The left hand holds the bow, so the flight starts 8 ahead of it and reaches 26 further,
    // rising by 2.
    const Joint from = upper(pose_.handL) + Joint{8, 0, 0}, end = from + Joint{26, 0, 2};
    add(
        end,
        [=, this] {
          to().brush({at(from - Joint{6, 0, 0}), at(mixed(from, end, 0.6)), at(end)}, 3.4, Colour(0xFFF6DC, 0.7), 0, 0.8);
          to().lines({at(mixed(from, end, 0.45)), at(end)}, false).stroke(outline, 2.6).stroke(0xF4DCA0, 1.3);
        },
        3);
  }

  void sabre() {
    const Joint hand = upper(pose_.handR), end = tip(20);
    add(
        mixed(hand, end, 0.5),
        [=, this] {
          const Point h = at(hand), e = at(end);
          // The bend lies a tenth of the blade's length to its side. From (0, 0) to (20, 0) it is
          // at (10, -2), so this blade curves upwards.
          const Point bend{(h.x + e.x) / 2 + (e.y - h.y) * 0.1f, (h.y + e.y) / 2 - (e.x - h.x) * 0.1f};
          // Contour, steel and glint follow the same line, each narrower than the last.
          to().curve({h, bend, e}, false).stroke(outline, 5).stroke(0xC8D4DC, 2.8).stroke(0xFFFFFF, 1);
          const Point guard = at(hand + pose_.aim * 2.4);
          to().disc(guard.x, guard.y, 2.2).fill(metal()).stroke(outline, 1);
        },
        0.6);
  }

  void shield() {
    const Joint centre = upper(pose_.handL) + Joint{2.5, -1, 0};
    add(
        centre,
        [=, this] {
          const Point p = at(centre);
          // The width is full when the way is (half, half) and falls from 9.6 to about 6.9 when it
          // is (half, -half).
          const double turned = std::abs(across_ - deep_) * 0.2;  // seen from the side it is narrower
          to().oval(p.x, p.y, 9.6 * (1 - turned), 10)
              .fill(down(mix(cloth(), silk::white, 0.2), mix(cloth(), ink::black, 0.3)))
              .stroke(outline, contour);
          to().oval(p.x, p.y, 7.6 * (1 - turned), 8).stroke(metal(), 2);
          to().disc(p.x, p.y, 2.6).fill(down(mix(metal(), silk::white, 0.5), metal())).stroke(outline, 1);
        },
        1.6);
  }

  void pole(double before, double behind, bool blade) {
    // The shaft passes through the right hand: before counts from the hand to the point, behind
    // from the hand to the butt.
    const Joint hand = upper(pose_.handR), end = hand + pose_.aim * before, butt = hand - pose_.aim * behind;
    add(
        mixed(butt, end, 0.5),
        [=, this] {
          const Point e = at(end), b = at(butt), neck = at(hand + pose_.aim * (before - 9));
          to().lines({b, neck}, false).stroke(outline, 3.6).stroke(wood, 1.9);
          // dx and dy span the head on the picture, so it shortens with the shaft when pointing
          // towards us. The corners lie 0.4 along it and stand off at right angles: a head 9 long
          // is 2.16 to either side on a spear and 3.06 on a lance.
          const float dx = e.x - neck.x, dy = e.y - neck.y, wide = blade ? 0.34f : 0.24f;
          to().lines({neck,
                      {neck.x + dx * 0.4f - dy * wide, neck.y + dy * 0.4f + dx * wide},
                      e,
                      {neck.x + dx * 0.4f + dy * wide, neck.y + dy * 0.4f - dx * wide}})
              .fill(down(0xFFFFFF, 0x9AA8B4))
              .stroke(outline, 1.1);
          to().disc(neck.x, neck.y + 0.8, 2.5).fill(mix(cloth(), silk::white, 0.15)).stroke(outline, 0.9);
        },
        0.5);
  }

  void bow() {
    const Joint grip = upper(pose_.handL), draws = upper(pose_.handR);
    const Joint top = grip + Joint{-4, 0, 15}, low = grip + Joint{-4, 0, -15};
    // The string counts as drawn once the right hand is more than 6 behind the left; otherwise it
    // runs straight between the ends.
    const bool drawn = pose_.handR.ahead < pose_.handL.ahead - 6;
    add(
        grip,
        [=, this] {
          const Point g = at(grip + Joint{2, 0, 0}), t = at(top), l = at(low), d = at(draws);
          to().lines({t, drawn ? d : Point{(t.x + l.x) / 2, (t.y + l.y) / 2}, l}, false).stroke(0xF0E8D8, 1);
          to().curve({t, {g.x, g.y - 6}, {g.x, g.y + 6}, l}, false)
              .stroke(outline, 4.6)
              .stroke(uniform_.rank >= 2 ? metal() : mix(wood, silk::white, 0.15), 2.6);
          // The arrow lies on the string only until it is loosed; from then on arrow() shows it in
          // flight.
          if (drawn && pose_.swept.up <= 0)
            to().lines({d, at(grip + Joint{7, 0, 0})}, false).stroke(outline, 2.4).stroke(0xF4DCA0, 1.2);
        },
        0.4);
    // The quiver is a part of its own behind the back, so the body hides it from the front and it
    // shows from behind.
    add(upper({-6, 2, 34}), [=, this] {  // the quiver
      const Point a = at(upper({-5, 5, 26})), b = at(upper({-7, -3, 43}));
      bone({a, b}, 4.6, leatherDark);
      for (const float i : {-1.6f, 0.f, 1.6f}) to().lines({b, {b.x + i, b.y - 5}}, false).stroke(0xFFF4DC, 1.4);
    });
  }

  void banner() {
    const Joint hand = upper(pose_.handR), top = hand + pose_.aim * 34, butt = hand - pose_.aim * 26;
    add(
        hand,
        [=, this] {
          const Point t = at(top), b = at(butt);
          to().lines({b, t}, false).stroke(outline, 3.4).stroke(wood, 1.8);
          const Colour silkCloth = mix(cloth(), silk::white, 0.55);
          // The cloth flies to the side on which the hand stands from the middle of the body, and
          // to the right when both are level.
          const float out = at(hand).x < at(upper({0, 0, 30})).x ? -1 : 1;  // away from the face
          to().curve({{t.x, t.y + 1},
                      {t.x + out * 13, t.y + 3},
                      {t.x + out * 11, t.y + 13},
                      {t.x + out * 13, t.y + 21},
                      {t.x + out, t.y + 18}})
              .fill(down(silkCloth, mix(silkCloth, cloth(), 0.5)))
              .stroke(outline, 1.1);
          // The emblem moves with out as well, and so stays on the cloth on either side.
          to().disc(t.x + out * 6.6, t.y + 10.4, 3.4)
              .stroke(mix(cloth(), ink::black, 0.3), 1.3)
              .disc(t.x + out * 6.6, t.y + 10.4, 1.2)
              .fill(mix(cloth(), ink::black, 0.3));
          to().disc(t.x, t.y, 2.4).fill(metal()).stroke(outline, 1);
        },
        0.8);
  }

  void baskets() {
    const Joint shoulder = upper({0, 0, 41});
    // Both baskets use this helper. The parts below copy it, since they run after baskets() has
    // returned.
    const auto basket = [this](Joint at_) {
      const Point p = at(at_);
      to().lines({{p.x - 5, p.y - 5}, {p.x, p.y - 15}, {p.x + 5, p.y - 5}}, false).stroke(wood, 1);
      to().curve({{p.x - 7, p.y - 5}, {p.x + 7, p.y - 5}, {p.x + 5, p.y + 5}, {p.x - 5, p.y + 5}})
          .fill(down(0xE8C080, 0x8A6034))
          .stroke(outline, contour);
      for (const float x : {-4.f, 0.f, 4.f})
        to().oval(p.x + x, p.y - 6.6f, 3, 3.4).fill(x == 0 ? Colour(0x7CC05A) : Colour(0x4E9A4A)).stroke(outline, 0.8);
    };
    for (const double side : {-17.0, 17.0}) {
      // Each basket is sorted by its own place, so one may hang before the body and the other
      // behind it.
      const Joint hangs = shoulder + Joint{0, side, -17};
      add(hangs, [=] { basket(hangs); });
    }
    add(
        shoulder,
        [=, this] {
          to().lines({at(shoulder + Joint{0, -18, -1}), at(shoulder + Joint{0, 0, 1.4}), at(shoulder + Joint{0, 18, -1})}, false)
              .stroke(outline, 3.6)
              .stroke(0xC89858, 2);
        },
        -0.4);
  }

  void spell() {
    // The glow floats 9 ahead of the middle between the hands, and follows them through the pose.
    const Joint where = mixed(upper(pose_.handL), upper(pose_.handR), 0.5) + Joint{9, 0, 2};
    const Element& light = uniform_.family == Family::healer ? element::healing : element::spell;
    add(
        where,
        [=, this] {
          const Point p = at(where);
          // A spell of 0.5 gives a radius of 6.5, so the light swells as the pose raises the
          // number.
          const double size = 13 * pose_.spell;
          to().disc(p.x, p.y, size)
              .fill(Paint(Paint::radial, {{0, light.light}, {0.45, light.deep.alpha(0.75)}, {1, light.deep.alpha(0)}}));
          to().oval(p.x, p.y, size * 0.72, size * 0.5).stroke(light.light.alpha(0.9), 1.4);
        },
        6);
  }

  void horse() {
    constexpr Colour coats[] = {0x9A6A42, 0x7A4E34, 0x54423C, 0xEDE4D6};
    const Colour coat = coats[uniform_.rank], dark = mix(coat, ink::black, 0.35),
                 mane = mix(coat, ink::black, uniform_.rank == 3 ? 0.2 : 0.6);
    // The horse has no pose of its own: its stride is the distance between the rider's feet.
    const double stride = pose_.footR.ahead - pose_.footL.ahead;
    for (const double ahead : {-11.0, 11.0}) {
      for (const double side : {-3.6, 3.6}) {
        // Legs opposite each other move together, right fore with left hind. A stride of 10 swings
        // one pair 5 ahead and the other 5 back.
        const double swing = (side > 0) == (ahead > 0) ? stride * 0.5 : -stride * 0.5;
        // These joints do not pass through upper, so the horse stays level when the rider leans.
        // Legs that swing wider lift a little: at 5 the hoof is 2.2 above the ground instead of
        // 1.6.
        const Joint hip{ahead, side, 18}, knee{ahead + swing * 0.45, side, 9.5 + std::abs(swing) * 0.1},
            hoof{ahead + swing, side, 1.6 + std::abs(swing) * 0.12};
        add(hoof, [=, this] {
          // The right legs are never the farther ones, so the left take the darker colour.
          bone({at(hip), at(knee), at(hoof)}, 4.2, side > 0 ? coat : dark);
          bone({at(hoof), at(hoof + Joint{1.2, 0, -0.4})}, 3.4, leatherDark);
        });
      }
    }
    add({-16, 0, 20}, [=, this] { to().brush({at({-15, 0, 26}), at({-21, 0, 22}), at({-22, 0, 9})}, 7, mane, 0.6, 0.3); });
    add({0, 0, 22}, [=, this] {
      bone({at({-11, 0, 23}), at({11, 0, 23.5})}, 14.5, coat);
      to().lines({at({-7, 0, 25}), at({6, 0, 25.5})}, false).stroke(outline, 13).stroke(cloth(), 10.6);  // the saddle cloth
      to().lines({at({-7, 0, 21}), at({6, 0, 21.5})}, false).stroke(metal(), 1.6);
    });
    // The head has a nearness of its own: it comes before the trunk when the horse approaches and
    // behind it when it goes away.
    add({16, 0, 30}, [=, this] {
      const Joint poll{19, 0, 39}, muzzle{26, 0, 32.5};
      bone({at({11, 0, 26}), at(poll)}, 9, coat);
      // The mane goes between neck and head, so that the head covers its front end.
      to().brush({at({8, 0, 33}), at({13, 0, 40}), at({19, 0, 43.5})}, 6.5, mane, 0.7, 0.6);
      bone({at(poll), at(muzzle)}, 6.4, coat);
      const Point ear = at(poll + Joint{-1, 0, 5}), eye = at(poll + Joint{2.6, 1.6, -0.6}), bit = at(mixed(poll, muzzle, 0.62));
      to().lines({{ear.x - 2, ear.y + 4}, ear, {ear.x + 2.2f, ear.y + 4}}).fill(coat).stroke(outline, 1);
      to().disc(eye.x, eye.y, 1.1).fill(hair);
      to().lines({{bit.x - 2.6f, bit.y - 2}, {bit.x + 2.6f, bit.y + 2}}, false).stroke(metal(), 1.6);
    });
    add({0, 8, 14}, [=, this] {  // the rider's leg on our side
      for (const double s : {-7.5, 7.5}) {
        // Seen from the side only the right leg passes. Straight towards us or away both give 0,
        // so both are drawn.
        if (near({0, s, 0}) < 0) continue;
        bone({at({0, s * 0.7, 32}), at({4, s, 23}), at({1, s, 14})}, 5, mix(cloth(), leatherDark, 0.5));
        bone({at({1, s, 13}), at({5, s, 12.6})}, 3.6, leatherDark);
      }
    });
  }

  // A stone thrower: `aim` is its long arm, with the stone in the sling until that has gone over.
  void engine() {
    // The engine takes only the aim and the swept mark from the pose; lean, crouch and hands do
    // not move it.
    const Colour beam = mix(0xA8743E, metal(), 0.25), dark = mix(beam, ink::black, 0.3);
    const Joint axle{2, 0, 44};
    for (const double side : {-13.0, 13.0}) {
      add({0, side, 8}, [=, this] {
        bone({at({-30, side, 9}), at({28, side, 9})}, 6.5, beam);
        for (const double ahead : {-20.0, 19.0}) {
          // The wheels stand a little outside the frame, 14.56 from the middle where the frame is
          // at 13.
          const Point hub = at({ahead, side * 1.12, 7.5});
          to().oval(hub.x, hub.y, 8.6, 9.6).fill(down(mix(beam, silk::white, 0.15), dark)).stroke(outline, contour);
          to().oval(hub.x, hub.y, 5, 5.8).stroke(metal(), 1.8).disc(hub.x, hub.y, 2).fill(metal()).stroke(outline, 0.8);
        }
        bone({at({-16, side, 11}), at({2, side * 0.8, 45}), at({20, side, 11})}, 5, beam);
        to().lines({at({-8, side * 0.9, 26}), at({12, side * 0.9, 26})}, false).stroke(outline, 4.4).stroke(dark, 2.6);
      });
    }
    // The beams at front and back are sorted apart from the sides, because which of them is nearer
    // changes with the way.
    for (const double ahead : {-27.0, 25.0})
      add({ahead, 0, 9}, [=, this] { bone({at({ahead, -12, 9}), at({ahead, 12, 9})}, 5, dark); });
    add(
        axle,
        [=, this] {
          // Arm and counterweight lie on one line through the axle, 44 one way and 17 the other,
          // so turning the aim raises one as the other sinks.
          const Joint end = axle + pose_.aim * 44, weight = axle - pose_.aim * 17;
          bone({at(axle + Joint{0, -12, 0}), at(axle + Joint{0, 12, 0})}, 4, metal());
          bone({at(weight), at(end)}, 5.4, mix(beam, silk::white, 0.12));
          const Point w = at(weight), e = at(end);
          // The box is laid out on the picture from the end of the arm, so it hangs upright
          // however the arm turns.
          to().box(w.x - 9, w.y - 1, 18, 15, 3)
              .fill(down(mix(cloth(), silk::white, 0.15), mix(cloth(), ink::black, 0.35)))
              .stroke(outline, contour);
          to().lines({{w.x - 9, w.y + 6}, {w.x + 9, w.y + 6}}, false).stroke(metal(), 2);
          // The stone lies at the end until the arm has swept; then it is gone.
          if (pose_.swept.up <= 0) to().disc(e.x, e.y + 3, 6.4).fill(down(0xE4E0D8, 0x6E6862)).stroke(outline, contour);
        },
        4);
    if (uniform_.rank >= 2) {
      add({-26, 13, 10}, [=, this] {
        const Point foot = at({-26, 13, 10}), top = at({-26, 13, 58});
        to().lines({foot, top}, false).stroke(outline, 3).stroke(wood, 1.6);
        to().lines({top, {top.x - 17, top.y + 5}, {top.x - 1, top.y + 17}})
            .fill(down(mix(cloth(), silk::white, 0.2), cloth()))
            .stroke(outline, contour);
      });
    }
  }

  View view_;
  // Uniform and pose are only referred to, so they must outlive the figure.
  const Uniform& uniform_;
  const Pose& pose_;
  double across_ = 0, deep_ = 0;  // the way it looks, on the ground
  std::vector<Part> parts_;
};
}  // namespace

Pose between(const Pose& a, const Pose& b, double part) {
  const auto number = [part](double x, double y) { return x + (y - x) * part; };
  // A part of 0 gives a and 1 gives b; 0.5 between leans of 2 and 6 gives 4. Joints move in
  // straight lines, so an aim halfway between two directions is shorter than either. The swept
  // joint and the spell are not blended and take the defaults of Pose.
  return {.lean = number(a.lean, b.lean),
          .crouch = number(a.crouch, b.crouch),
          .footL = mixed(a.footL, b.footL, part),
          .footR = mixed(a.footR, b.footR, part),
          .handL = mixed(a.handL, b.handL, part),
          .handR = mixed(a.handR, b.handR, part),
          .aim = mixed(a.aim, b.aim, part)};
}

// A figure serves for one drawing: a second draw() on it would add all its parts again.
void draw(Canvas& to, const Uniform& uniform, const Pose& pose, Way way) { Figure(to, uniform, pose, way).draw(); }
}  // namespace soldier
