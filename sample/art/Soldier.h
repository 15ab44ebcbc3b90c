#pragma once
#include "sample/art/Oblique.h"

// Foot soldiers and horsemen of the battle field, from joints: one pose is seen from every side.
namespace soldier {

// A place on the figure: before it, to its right, above the ground.
struct Joint {
  double ahead = 0, right = 0, up = 0;
  friend constexpr Joint operator+(Joint a, Joint b) { return {a.ahead + b.ahead, a.right + b.right, a.up + b.up}; }
  friend constexpr Joint operator-(Joint a, Joint b) { return {a.ahead - b.ahead, a.right - b.right, a.up - b.up}; }
  friend constexpr Joint operator*(Joint a, double by) { return {a.ahead * by, a.right * by, a.up * by}; }
};

struct Pose {
  double lean = 0, crouch = 0;  // of all that is above the hips
  Joint footL{-1, -4, 0}, footR{1, 4, 0};
  Joint handL{5, -8, 28}, handR{5, 8, 28};
  Joint aim{0.1, 0, 1};  // where the weapon points
  Joint swept{0, 0, 0};  // where its tip has just been: an arc of light shows the way; none from the ground
  double spell = 0;      // light between the hands
};
Pose between(const Pose& from, const Pose& to, double part);

enum class Family { blade = 1, spear, bow, horse, sage, healer, engine };

struct Uniform {
  Family family;
  int rank = 0;         // 0 leather, 1 iron, 2 bronze with a plume, 3 gold with flags at the back
  bool second = false;  // the other of two ways to rise
};

enum class Way { up, upRight, right, downRight, down };
void draw(Canvas& to, const Uniform& uniform, const Pose& pose, Way way);  // its feet in the middle
}  // namespace soldier
