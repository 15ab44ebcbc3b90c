/*
 * Makes the animation frames of all troops: a tower that never moves, three beasts that lunge, and
 * soldiers of each family and kind. For soldiers, drillOf gives a family's key poses, framesOf
 * puts them in order with their directions, and troopPictures wraps each in a painter. All three
 * sorts use the same 52 places, so a frame number means the same action everywhere. A change to
 * the order in framesOf must be carried into lungeOf and into the loops that count to 52.
 */
#include "sample/Catalogue.h"
#include "sample/art/Beast.h"
#include "sample/art/Oblique.h"
#include "sample/art/Soldier.h"
#include "sample/tables/Curves.h"

using namespace soldier;

namespace {
constexpr int frameSize = 260;
constexpr double enlarged = 1.18;  // about the feet

// A weapon that points elsewhere by this much, forward or back.
Joint tilted(Joint aim, double forward) { return aim * (1 - std::abs(forward) * 0.5) + Joint{forward, 0, 0}; }

// What each family does, from rest to the blow and after it.
struct Drill {
  // windUp, back, contact and after follow each other in a blow; the others stand alone or lead
  // back to rest.
  Pose rest, windUp, back, contact, after, run, hit, guard;
};

// Each family sets rest first, because its other poses start as copies of it. The poses after the
// switch take their feet from stride, thrown and low, and most of their hands and aim from rest.
Drill drillOf(Family family) {
  Drill d;
  Pose stride;
  stride.lean = 9, stride.footL = {-11, -4, 5}, stride.footR = {11, 4, 1};
  Pose thrown;
  thrown.lean = -11, thrown.footL = {3, -5, 0}, thrown.footR = {-7, 5, 0}, thrown.handL = {6, -13, 36},
  thrown.handR = {1, 13, 32};
  Pose low;
  low.crouch = 8, low.lean = 4, low.footL = {5, -5, 0}, low.footR = {-6, 5, 0};
  // Works on a copy, so rest stays as it was. The feet go opposite ways: a step of 10 sets the
  // left foot at 10 and the right at -7, a step of -4 sets them at -4 and 2.8.
  const auto planted = [](Pose pose, double lean, double step) {
    pose.lean = lean, pose.footL = {step, -4.5, 0}, pose.footR = {-step * 0.7, 4.5, 0};
    return pose;
  };
  switch (family) {
    // The hand is drawn back and up to 49, then comes down and forward to 32 as the lean turns
    // from -7 to 12.
    case Family::blade:
      d.rest.handL = {7, -7, 28}, d.rest.handR = {6, 9, 26}, d.rest.aim = {0.55, 0.15, 0.8};
      d.windUp = planted(d.rest, -3, -2), d.windUp.handR = {-3, 11, 37}, d.windUp.aim = {-0.5, 0.2, 0.85}, d.windUp.crouch = 3;
      d.back = planted(d.rest, -7, -4), d.back.handR = {-8, 9, 49}, d.back.aim = {-0.85, 0.1, 0.5};
      d.contact = planted(d.rest, 12, 9), d.contact.handR = {15, 2, 32}, d.contact.aim = {0.95, -0.1, -0.25},
      d.contact.swept = {-6, 6, 68};
      d.after = planted(d.rest, 10, 8), d.after.handR = {11, -7, 22}, d.after.aim = {0.45, -0.7, -0.5};
      break;
    case Family::spear:
      d.rest.handL = {5, -7, 26}, d.rest.handR = {4, 11, 28}, d.rest.aim = {0.02, 0.04, 1};
      d.windUp = planted(d.rest, -3, -1), d.windUp.handR = {-3, 8, 33}, d.windUp.handL = {9, 1, 33},
      d.windUp.aim = {0.7, -0.08, 0.28}, d.windUp.crouch = 3;
      d.back = planted(d.rest, -7, -4), d.back.handR = {-12, 8, 35}, d.back.handL = {2, 1, 35}, d.back.aim = {0.74, -0.08, 0.06};
      d.contact = planted(d.rest, 13, 10), d.contact.handR = {13, 4, 33}, d.contact.handL = {20, 1, 33},
      d.contact.aim = {0.85, 0, -0.05}, d.contact.swept = {6, 6, 36};
      d.after = planted(d.rest, 8, 7), d.after.handR = {4, 5, 32}, d.after.handL = {14, 1, 33}, d.after.aim = {0.75, 0, 0.12};
      break;
    case Family::horse:
      d.rest.handL = {8, -4, 28}, d.rest.handR = {4, 9, 26}, d.rest.aim = {0.25, 0.05, 0.95};
      d.windUp = planted(d.rest, -4, -3), d.windUp.handR = {-4, 10, 33}, d.windUp.aim = {0.75, 0, 0.6};
      d.back = planted(d.rest, -7, -5), d.back.handR = {-9, 10, 38}, d.back.aim = {0.8, 0.1, 0.5};
      d.contact = planted(d.rest, 12, 9), d.contact.handR = {14, 5, 26}, d.contact.aim = {1.1, -0.05, -0.3},
      d.contact.swept = {12, 8, 62};
      d.after = planted(d.rest, 8, 6), d.after.handR = {8, 0, 24}, d.after.aim = {0.85, -0.4, -0.2};
      // Lengthens the stride from 11 to 14. It works here because stride is copied into run only
      // after the switch.
      stride.footL.ahead = -14, stride.footR.ahead = 14;
      break;
    case Family::bow:
      // No aim is set at rest, so the bow keeps the default of Pose, which tilted then starts from
      // below.
      d.rest.handL = {7, -7, 27}, d.rest.handR = {5, 8, 26};
      d.windUp = planted(d.rest, -1, 3), d.windUp.handL = {13, -3, 37}, d.windUp.handR = {9, 1, 37}, d.windUp.crouch = 2;
      d.back = planted(d.rest, -5, 5), d.back.handL = {16, -3, 39}, d.back.handR = {-5, 4, 39};
      d.contact = planted(d.rest, 3, 5), d.contact.handL = {17, -3, 39}, d.contact.handR = {-9, 8, 40}, d.contact.aim = {1, 0, 0},
      d.contact.swept = {18, -3, 39};
      d.after = planted(d.rest, 0, 4), d.after.handL = {15, -4, 36}, d.after.handR = {-4, 10, 34};
      break;
    case Family::sage:
      d.rest.handL = {7, -7, 29}, d.rest.handR = {3, 13, 30}, d.rest.aim = {0.02, 0.1, 1};
      // spell swells from 0.4 over 0.8 to 1.5 at contact and falls to 0.6 after it; the healer's
      // curve differs only in 0.9 for back.
      d.windUp = planted(d.rest, -2, 0), d.windUp.handL = {7, -8, 37}, d.windUp.handR = {2, 11, 35}, d.windUp.crouch = 3,
      d.windUp.spell = 0.4;
      d.back = planted(d.rest, -7, -3), d.back.handL = {3, -10, 51}, d.back.handR = {-3, 12, 42}, d.back.aim = {-0.25, 0.1, 0.95},
      d.back.spell = 0.8;
      d.contact = planted(d.rest, 10, 7), d.contact.handL = {18, -4, 38}, d.contact.handR = {9, 9, 34},
      d.contact.aim = {0.55, 0, 0.85}, d.contact.spell = 1.5;
      d.after = planted(d.rest, 6, 5), d.after.handL = {15, -6, 33}, d.after.handR = {7, 10, 31}, d.after.aim = {0.3, 0, 0.95},
      d.after.spell = 0.6;
      break;
    // Both hands mirror each other in every pose: same reach and height, opposite sides.
    case Family::healer:
      d.rest.handL = {6, -6, 30}, d.rest.handR = {6, 6, 30};
      d.windUp = planted(d.rest, -2, 0), d.windUp.handL = {8, -5, 34}, d.windUp.handR = {8, 5, 34}, d.windUp.crouch = 3,
      d.windUp.spell = 0.4;
      d.back = planted(d.rest, -6, -2), d.back.handL = {5, -7, 49}, d.back.handR = {5, 7, 49}, d.back.spell = 0.9;
      d.contact = planted(d.rest, 8, 5), d.contact.handL = {16, -6, 38}, d.contact.handR = {16, 6, 38}, d.contact.spell = 1.5;
      d.after = planted(d.rest, 4, 4), d.after.handL = {12, -9, 32}, d.after.handR = {12, 9, 32}, d.after.spell = 0.6;
      break;
    case Family::engine:
      // Only the aim changes through the blow; hands and feet are left at their defaults.
      d.rest.aim = {-0.82, 0, -0.5};
      d.windUp = d.rest, d.windUp.aim = {-0.8, 0, -0.58};
      d.back = d.rest, d.back.aim = {-0.95, 0, 0.15};
      d.contact = d.rest, d.contact.aim = {0.35, 0, 0.95}, d.contact.swept = {1, 0, 1};
      d.after = d.rest, d.after.aim = {0.75, 0, 0.62}, d.after.swept = {1, 0, 1};
      break;
  }
  // An engine neither runs, flinches nor ducks: it rests in all three, and returning here keeps
  // the soldiers' limbs below from being applied to it.
  if (family == Family::engine) return d.run = d.hit = d.guard = d.rest, d;
  // For the blade, 0.35 scales the aim by 0.825 and adds 0.35 forward: {0.55, 0.15, 0.8} becomes
  // about {0.80, 0.12, 0.66}.
  d.run = stride, d.run.handL = d.rest.handL, d.run.handR = d.rest.handR + Joint{2, 0, 1}, d.run.aim = tilted(d.rest.aim, 0.35);
  d.hit = thrown, d.hit.aim = tilted(d.rest.aim, -0.5);
  d.guard = low, d.guard.handL = d.rest.handL + Joint{5, 4, 6}, d.guard.handR = d.rest.handR + Joint{2, -2, 4},
  d.guard.aim = tilted(d.rest.aim, 0.2);
  return d;
}

Pose breathing(Pose pose) {
  pose.crouch += 1.6;
  return pose;
}

// The frames of an atlas in their order.
struct Frame {
  Pose pose;
  Way way;
};
// Pictures are numbered from 1 in this order: 1 to 4 rest and breath, 5 and 6 run, 7 to 46 the
// blow in five directions of eight frames, 47 to 50 hit, 51 and 52 guard.
std::vector<Frame> framesOf(Family family) {
  const Drill d = drillOf(family);
  std::vector<Frame> frames;
  for (const Way way : {Way::upRight, Way::downRight})
    frames.push_back({d.rest, way}), frames.push_back({breathing(d.rest), way});
  for (const Way way : {Way::upRight, Way::downRight}) frames.push_back({d.run, way});
  for (const Way way : {Way::up, Way::upRight, Way::right, Way::downRight, Way::down}) {
    for (const Pose& pose : {d.windUp, d.back, d.contact, d.after}) frames.push_back({pose, way});
    // The four frames of recovery, nearing rest by growing parts.
    for (const double part : {0.3, 0.6, 0.85, 1.0}) frames.push_back({between(d.after, d.rest, part), way});
  }
  for (const Way way : {Way::upRight, Way::downRight})
    frames.push_back({d.hit, way}), frames.push_back({between(d.hit, d.rest, 0.6), way});
  for (const Way way : {Way::upRight, Way::downRight}) frames.push_back({d.guard, way});
  return frames;
}

// A lookout's roof on a timber base.
void watchtower(Canvas& c) {
  const View v{c, frameSize / 2.0, frameSize / 2.0 - 6, 1.1};
  const Style style{0x5A6E7A, 0x8A3A28, 0xD8B88A, 0x9A8870};
  groundShadow(v, {-22, -22, 44, 44, 0, 60});
  // Each block starts at the height where the one below ends: 0 + 14, 14 + 44 = 58, 58 + 5 = 63.
  // Change one and those above must follow.
  block(v, {-20, -20, 40, 40, 0, 14}, style.stone);
  block(v, {-15, -15, 30, 30, 14, 44}, 0xA8744A);
  for (const double up : {24.0, 36.0, 48.0}) {
    v.to.lines({v.at({-15, 15, up}), v.at({15, 15, up}), v.at({15, -15, up})}, false).stroke(Colour(0x2A1C14, 0.5), 1.6);
  }
  block(v, {-21, -21, 42, 42, 58, 5}, 0x7A5030);
  pavilion(v, {-15, -15, 30, 30, 63, 18}, style, 1);
  const Point top = v.at({0, 0, 108});
  c.lines({{top.x, top.y + 16}, top}, false).stroke(0x3A281C, 2.4);
  c.lines({top, {top.x + 22, top.y + 6}, {top.x, top.y + 14}}).fill(down(0xE8604A, 0x8A1E16)).stroke(0x1E1410, 1.2);
}

// By the number of its picture, which tells what it does. It never turns.
double lungeOf(int frame) {
  // frame must be from 1 to 52, as nothing checks the index. The eight steps of a blow repeat for
  // each direction: frame 9 gives (9 - 7) % 8 = 2, the furthest lunge of 20, and so does 17.
  constexpr double resting[] = {0, 1.5, 0, 1.5, 0, 0}, striking[] = {-4, -11, 20, 14, 9, 5, 2, 0},
                   hit[] = {-12, -5, -12, -5, -3, -3};
  return frame <= 6 ? resting[frame - 1] : frame <= 46 ? striking[(frame - 7) % 8] : hit[frame - 47];
}
}  // namespace

FilePictures troopPictures() {
  FilePictures all;
  for (int i = 1; i <= 52; ++i)  // it stands in every pose
    all.push_back({"army/army_tower", "army_tower_" + std::to_string(i), frameSize, frameSize, watchtower});
  int beast = 0;
  // The position of a colour gives the atlas its number, so a new one belongs at the end.
  for (const uint32_t paper : {0xD8392B, 0x3E8AC4, 0x4A9A5A}) {
    const std::string atlas = "army_beast_" + std::to_string(++beast);
    for (int i = 1; i <= 52; ++i)
      all.push_back({"army/" + atlas, atlas + "_" + std::to_string(i), frameSize, frameSize,
                     [paper, i](Canvas& c) { drawBeast(c, paper, lungeOf(i)); }});
  }
  for (int family = 1; family <= Curves::families; ++family) {
    for (const int kind : Curves::troopKinds) {
      // The cast relies on Family counting from 1 in the same order as Curves does.
      const Uniform uniform{static_cast<Family>(family), Curves::tier(kind), kind >= 120};
      const std::string atlas = "army_" + std::to_string(Curves::troopId(family, kind));
      const std::vector<Frame> frames = framesOf(uniform.family);
      for (size_t i = 0; i < frames.size(); ++i) {
        // Takes copies of the uniform and of this one frame, because the vector is gone by the
        // time the painter is called.
        const Draw draw = [uniform, frame = frames[i]](Canvas& c) {
          // 130 * (1 - 1.18) = -23.4, and -23.4 + 130 * 1.18 = 130: the middle of the frame stays
          // in place while the figure grows around it.
          constexpr double aside = frameSize / 2.0 * (1 - enlarged);
          c.place({.x = aside, .y = aside, .scale = enlarged}, [&] { soldier::draw(c, uniform, frame.pose, frame.way); });
        };
        all.push_back({"army/" + atlas, atlas + "_" + std::to_string(i + 1), frameSize, frameSize, draw});
      }
    }
  }
  return all;
}
