/*
 * Declares painters that put scenery onto a view at a given spot or around a room. They paint at
 * once and do not sort by depth, so call them from far to near.
 */
#pragma once
#include "sample/art/Oblique.h"

// What stands around the houses.
namespace yard {
using Spot = View::Spot;

// The order matters, because tree uses the value as an index into its table of tones.
enum class Leaves { green, dark, blossom, autumn };
void tree(const View&, const Spot&, double size, Leaves leaves, uint32_t seed = 1);
void pine(const View&, const Spot&, double size);
void fence(const View&, const Spot& from, const Spot& until);

// Pass an empty sign for plain cloth, not null, as its first character is read.
void flag(const View&, const Spot&, double high, const Colour& cloth, const char* sign = "");
void lampPost(const View&, const Spot&, double high = 16);
void brazier(const View&, const Spot&, uint32_t seed);
void sacks(const View&, const Spot&, int count);
void crates(const View&, const Spot&, int count);
void jars(const View&, const Spot&, int count);
void rack(const View&, const Spot&);  // with weapons
void drum(const View&, const Spot&);
void target(const View&, const Spot&);
void tent(const View&, const Spot&, double size, const Colour& cloth);
void stall(const View&, const Spot&, const Colour& awning);
void silo(const View&, const Spot&, double size, const Style& style);
void waterWheel(const View&, const Spot&, double radius, double turn = 0);
void catapult(const View&, const Spot&, double size = 1);
void scaffold(const View&, const Room& around);
void crop(const View&, const Room& bed, const Colour& leaves, const Colour& earth);
}  // namespace yard
