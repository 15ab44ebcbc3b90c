#pragma once
#include "sample/Catalogue.h"
#include "sample/art/Relief.h"

enum class Look { red, jade, plain };  // the main action, the calm one, the one among many

// Widget skins. Each gives the drawing of a picture of any size.
Draw windowFrame();
Draw panel(const Colour& fill, const Colour& edge, double radius = 4, double opacity = 1);
Draw recess(double opacity = 1);
Draw titlePlate(double wings);
Draw button(const std::string& label = "", Look look = Look::red, double size = 24);
void hurry(Canvas& c);  // a round button with a bolt: what is under way is done at once
Draw roundButton(const std::string& sign, bool tailLeft);
Draw tab(bool selected);
Draw caption(const std::string& words, double size, double spacing = 2);
Draw divider(bool upright = false);

Paint gilded();                                                     // of great words
void sash(Canvas& to, double y, double high, const Colour& cloth);  // across the picture, its ends folded back
void lettering(Canvas& to, const std::string& words, double size, double x, double y, const Paint& face, double spacing = 0);
void cornerFret(Canvas& to, double size);  // the key pattern of a top left corner, at the origin
Draw groove();                             // a bar's bed
Draw filling(const Colour& light, const Colour& deep);
Draw checkBox(bool ticked);
Draw chip(bool chosen);                             // a small toggle with a label over it
Draw ribbon(const Colour& colour, double opacity);  // a strip that fades out at both ends
Draw plate(const Colour& fill);                     // carries a value, with bronze ends
Draw lace(double size);
Draw arrow(double size);
Draw digit(const std::string& sign, double size, const Paint& face);
Draw tattoo(const std::string& sign, const Colour& tone = bronze::mid);  // a mirror, pressed into the ground of what is empty
