#pragma once
#include "sample/art/Oblique.h"

// The buildings of the lord's city on their plots of ground, in three stages from modest to splendid.
namespace town {
struct Plot {
  double width, length;
  View on(Canvas& c) const {  // so that it fills the picture's width and stands near its foot
    return {c, c.width() / 2.0 + (length - width) / 2, c.height() - 6 - (width + length) / 2};
  }
};

void hall(Canvas&, int stage);
void heroHall(Canvas&, int stage);
void arsenal(Canvas&, int stage);
void barracks(Canvas&, int stage);
void forge(Canvas&, int stage);
void alliance(Canvas&, int stage);
void ruins(Canvas&);
void storage(Canvas&, int stage);
void farm(Canvas&, int stage);
void market(Canvas&, int stage);
}  // namespace town
