#pragma once
#include "sample/Catalogue.h"

// Pictures that more than one page shows.
void logo(Canvas& to);  // drawn for 600 × 270
void dawn(Canvas& to);

void cardBack(Canvas& to);    // 244 × 348
Draw troopBadge(int family);  // one of the seven
Draw star(bool lit);
Draw stamp(const char* words, const Colour& colour);
void medallion(Canvas&, double x, double y, double radius, const Colour& field, const Draw& thing);  // drawn on 100 × 100
Draw hudIcon(const std::string& name, const Colour& field, const Draw& thing);
