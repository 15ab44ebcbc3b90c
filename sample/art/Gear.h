#pragma once
#include "sample/art/Relief.h"

// Things that heroes own, each drawn on 100 × 100.
namespace gear {
inline constexpr Colour outline(0x1A100C, 0.9);

struct Suit {
  Metal metal = steelMetal;
  Colour cloth = lacquer::red;
};
enum class Plates { none, hide, rows, woven, mirrors, chain, beast, shell };
void armour(Canvas&, const Suit&, Plates);
void gown(Canvas&, const Colour& cloth, const Colour& trim, bool trigrams);

struct Coat {
  Colour hide, mane, tack = lacquer::red;
  Colour blaze = hide;   // down the nose
  bool flaming = false;  // the mane of a legend
};
void horse(Canvas&, const Coat&);

void pendant(Canvas&, const Metal& jade, const Colour& cord, const char* sign);
void fang(Canvas&);
void twinFish(Canvas&);
void bells(Canvas&);
void hairOrnament(Canvas&);
void pearl(Canvas&);

void book(Canvas&, const char* title, const Colour& cover, bool glowing);
void strips(Canvas&, const char* title);  // of bamboo, tied to a roll

void tripod(Canvas&);
void horn(Canvas&);
void lamp(Canvas&);
void tally(Canvas&);
void featherFan(Canvas&);
void zither(Canvas&);
void seal(Canvas&);
void compass(Canvas&);
void casket(Canvas&, const Metal& metal);
void herb(Canvas&);
void catapult(Canvas&);
}  // namespace gear
