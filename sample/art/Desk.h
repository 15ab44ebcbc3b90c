#pragma once
#include "sample/Catalogue.h"

// The magistrate's room in the morning: light falls through a lattice onto his desk, whose far edge lies at this height.
void desk(Canvas& to, double edge, bool window = true);
void writingThings(Canvas& to, double x, double foot, double size);  // brushes, seal and slips side by side, 3 × `size` wide

Draw titled(const char* words, void (*sign)(Canvas&));  // a window's title with the sign of its icon
Draw seal(const char* word, const Colour& colour);      // stamped askew over a report
