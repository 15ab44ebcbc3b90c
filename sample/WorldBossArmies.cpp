/*
 * Makes the numbered animation frames for the troops on the world boss map. A pose function turns
 * a time t into the position of a body, a Frame draws a whole picture for that t, and
 * worldBossFigures samples each Frame at even steps and names the results in one running count.
 * Movements are built on wave, which has a period of 1, so most of them close without a jump.
 */
#include <cmath>
#include <numbers>

#include "sample/Catalogue.h"
#include "sample/art/Soldier.h"

using namespace soldier;

// The figures on the map of the world boss: the enemy's troops look at us, the players' armies march away from us.
namespace {
constexpr int side = 120, armyWidth = 132, armyHeight = 124;
constexpr Colour outline(0x1E1410, 0.95), ownCloth = 0xC8402A, enemyCloth = 0x3A3450;

double wave(double t) { return std::sin(2 * std::numbers::pi * t); }

// Shifts the scaled canvas so that its middle lands on feet, which relies on draw setting the
// figure's feet there. With side 120, scale 1.2 and feet at (62, 92), the top is at 20. Mirrored,
// the origin moves to the right, to 134, as the picture then runs leftwards.
void stand(Canvas& c, const Uniform& uniform, const Pose& pose, Way way, Point feet, double scale, bool toTheLeft = false) {
  const double w = c.width() / 2.0 * scale, h = c.height() / 2.0 * scale;
  c.place({.x = feet.x + (toTheLeft ? w : -w), .y = feet.y - h, .scale = scale, .mirror = toTheLeft},
          [&] { draw(c, uniform, pose, way); });
}

// A flag on its pole, in the wind.
void flag(Canvas& c, Point foot, float high, float wide, const Colour& cloth, double t, bool toTheLeft) {
  const Point top{foot.x, foot.y - high};
  c.lines({foot, top}, false).stroke(outline, 4).stroke(0x8A6238, 2);
  c.disc(top.x, top.y, 2.8).fill(0xF0BE4C).stroke(outline, 1);
  std::vector<Point> edge;
  const float out = toTheLeft ? -1.f : 1.f;
  // Nothing moves at the pole, and the free end swings by 2.4. Each point lags the one before it
  // by 0.16 of a loop, so the wave runs outwards.
  const auto ripple = [&](int i) { return static_cast<float>(2.4 * i / 6 * wave(t - i * 0.16)); };
  // Out along the upper edge and back along the lower one, so that the points make one closed
  // outline. The lower edge is a tenth shorter.
  for (int i = 0; i <= 6; ++i) edge.push_back({top.x + out * wide * static_cast<float>(i) / 6, top.y + 4 + ripple(i)});
  for (int i = 6; i >= 0; --i)
    edge.push_back({top.x + out * wide * static_cast<float>(i) / 6 * 0.9f, top.y + 4 + high * 0.36f + ripple(i)});
  c.lines(edge).fill(down(mix(cloth, silk::white, 0.22), mix(cloth, ink::black, 0.2))).stroke(outline, 1.3);
}

// What each kind does while it waits for us; t runs from 0 to 1.
Pose shieldBearer(double t) {
  Pose p;
  p.crouch = 3 + 2 * wave(t), p.lean = 4, p.footL = {5, -5, 0}, p.footR = {-5, 5, 0};
  p.handL = {11 + wave(t), -3, 31}, p.handR = {1, 11, 36 + 3 * wave(t)}, p.aim = {0.2, 0.2, 0.95};
  return p;
}
Pose spearman(double t) {
  Pose p;
  // Cuts off the negative half of the wave: he thrusts until t = 0.5 and rests after it. At t =
  // 0.25 his lean is 8.
  const double thrust = std::max(0.0, wave(t));
  p.lean = 2 + 6 * thrust, p.footL = {4, -5, 0}, p.footR = {-4, 5, 0};
  p.handL = {11 + 6 * thrust, 0, 32}, p.handR = {-3 + 7 * thrust, 7, 31}, p.aim = {0.82, -0.05, 0.42 - 0.2 * thrust};
  return p;
}
Pose archer(double t) {
  Pose p;
  // Draws slowly, then lets go: full at 0.55, back to 0 at 0.675, at rest until the loop ends. Of
  // eight frames, the one at 0.5 shows 0.91 and the next 0.4.
  const double drawn = t < 0.55 ? t / 0.55 : std::max(0.0, 1 - (t - 0.55) * 8);
  p.footL = {5, -4, 0}, p.footR = {-4, 4, 0};
  p.handL = {15, -3, 37 + 3 * drawn}, p.handR = {9 - 15 * drawn, 4, 37 + 2 * drawn};
  return p;
}
Pose rider(double t) {
  Pose p;
  p.lean = 3 * wave(t), p.handL = {8, -4, 28}, p.handR = {3, 9, 29 + 3 * wave(t)}, p.aim = {0.4 + 0.12 * wave(t), 0.05, 0.9};
  return p;
}
Pose catapult(double t) {
  Pose p;
  p.aim = {-0.85 + 0.06 * wave(t), 0, -0.35 + 0.18 * wave(t)};
  return p;
}
Pose onTheMarch(double t) {
  Pose p;
  const double step = wave(t);
  p.lean = 7, p.crouch = 1 + std::abs(step);
  // The feet swing in opposition, and only the one in front is lifted. At step 1 the left is 9
  // ahead and 4 up, while the right is 9 behind on the ground.
  p.footL = {9 * step, -4, std::max(0.0, 4 * step)}, p.footR = {-9 * step, 4, std::max(0.0, -4 * step)};
  p.handL = {5, -7, 27}, p.handR = {5, 10, 29}, p.aim = {0.2, 0.04, 0.98};
  return p;
}

using Frame = std::function<void(Canvas&, double t)>;

Frame enemy(Family family, int rank, Pose (*pose)(double), double scale, float foot = 92) {
  return [=](Canvas& c, double t) { stand(c, {family, rank, true}, pose(t), Way::downRight, {62, foot}, scale, true); };
}

void standardBearer(Canvas& c, double t) {
  flag(c, {74, 92}, 86, 42, enemyCloth, t, true);
  Pose p = shieldBearer(t);
  // Overrides the moving right hand of the borrowed pose, because the pole it holds stands still.
  p.handR = {6, 9, 30}, p.aim = {0, 0, 0.2};
  stand(c, {Family::blade, 2, true}, p, Way::downRight, {62, 92}, 1.12, true);
}

// A general under his flag, and those who follow him.
Frame army(bool marches) {
  return [marches](Canvas& c, double t) {
    // Men who wait use the marching pose too, but t stays within 0.02 of 0, so their feet shift by
    // about 1 instead of 9. later keeps the two men out of step.
    const auto pose = [&](double later) { return marches ? onTheMarch(t + later) : onTheMarch(0.02 * wave(t + later)); };
    flag(c, {54, 84}, 70, 34, ownCloth, t, true);
    // The figures follow from back to front, by the height of their feet: 92, 99, 111.
    stand(c, {Family::horse, 3}, marches ? rider(t) : rider(t * 0.3), Way::upRight, {80, 92}, 0.98);
    stand(c, {Family::spear, 1}, pose(0.1), Way::upRight, {42, 99}, 0.94);
    stand(c, {Family::blade, 2}, pose(0.45), Way::upRight, {66, 111}, 0.94);
  };
}
}  // namespace

FilePictures worldBossFigures() {
  FilePictures all;
  const auto add = [&all](int count, int width, int height, const Frame& frame) {
    for (int i = 0; i < count; ++i) {
      // Stops short of 1, where the first frame would come twice: eight frames end at 0.875.
      const double t = static_cast<double>(i) / count;
      // The number runs on across the calls, so the horsemen are 1 to 8 and the marching army 49
      // to 53. Reordering the calls or changing a count renames all that follows. The painter
      // copies frame, since the one passed in may be a temporary.
      all.push_back({"effect/world_boss", "world_boss_" + std::to_string(all.size() + 1), width, height,
                     [frame, t](Canvas& c) { frame(c, t); }});
    }
  };
  add(8, side, side, enemy(Family::horse, 2, rider, 1.05, 100));
  add(8, side, side, standardBearer);
  add(8, side, side, enemy(Family::bow, 1, archer, 1.2));
  add(6, side, side, enemy(Family::engine, 1, catapult, 1));
  add(8, side, side, enemy(Family::spear, 1, spearman, 1.2));
  add(8, side, side, enemy(Family::blade, 1, shieldBearer, 1.2));
  add(2, armyWidth, armyHeight, army(false));
  add(5, armyWidth, armyHeight, army(true));
  return all;
}
