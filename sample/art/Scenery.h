#pragma once
#include "sample/art/Canvas.h"

// Landscapes in ink: far things are pale, near ones dark, and mist lies between them.
struct Ridge {
  double base, rise;  // the line's mean height on the picture, and how far its peaks stand above it
  double width;       // of one peak
  Colour colour;
  Colour mist;  // what the foot fades to
  double fade;  // how far down
  uint32_t seed;
  double height(double x) const;
};

void sky(Canvas& to, const Colour& zenith, const Colour& middle, const Colour& horizon, double horizonY);
void moon(Canvas& to, double x, double y, double radius, const Colour& colour = glow::moon);
void mountains(Canvas& to, const Ridge& ridge);
void drift(Canvas& to, double y, double height, const Colour& colour, uint32_t seed);  // a bank of mist
void beacon(Canvas& to, double x, double foot, double size, const Colour& stone, bool lit);
void wall(Canvas& to, const Ridge& along, double from, double to_, double size, const Colour& stone);
void flame(Canvas& to, double x, double foot, double size, uint32_t seed, double halo = 4.5);
void banner(Canvas& to, double x, double foot, double size, const std::string& sign, const Colour& cloth, double wind,
            uint32_t seed);
void light(Canvas& to, double x, double y, double radius, const Colour& colour, double strength);
void rock(Canvas& to, std::span<const Point> outline, const Colour& lit, const Colour& dark, uint32_t seed);
void vignette(Canvas& to, double strength);
