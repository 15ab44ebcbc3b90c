#pragma once
#include "sample/art/Canvas.h"

// The city's one view: the ground seen from above, its two directions running down to the right and down to the left, twice as
// wide as high. The light comes from the upper left, so that walls on the left are bright and those on the right lie in shade.
struct View {
  Canvas& to;
  double x, y;  // of the ground's origin on the picture
  double scale = 1;

  struct Spot {
    double across, deep, up = 0;  // to the lower right, to the lower left, upwards
  };
  Point at(const Spot& s) const {
    return {static_cast<float>(x + (s.across - s.deep) * scale),
            static_cast<float>(y + ((s.across + s.deep) / 2 - s.up) * scale)};
  }
  View from(const Spot& s) const {
    const Point p = at(s);
    return {to, p.x, p.y, scale};
  }
  Canvas& face(std::initializer_list<Spot> corners) const;
  // Draws on an upright wall that starts at `s`: x along it, y upwards from its foot as negative numbers.
  void leftWall(const Spot& s, const std::function<void()>& draw) const;
  void rightWall(const Spot& s, const std::function<void()>& draw) const;
};

struct Room {  // a box on the ground: its far corner, its sides, its height
  double across, deep, width, length, up, high;
};

struct Style {
  Colour tiles, posts, plaster, stone;
  Colour ridge = mix(tiles, silk::white, 0.25);
};
inline constexpr Style thatched{0xB8924E, 0x6A4426, 0xD2BA8E, 0x9A8E78}, plainTiles{0x8A8074, 0x7A4A32, 0xDCC9A4, 0xA89C88};
Style dressed(const Colour& tiles, int stage);  // a great building's: dull at first, later glazed, at last with gilded ridges

void block(const View& v, const Room& room, const Colour& colour);
struct Merlons {
  double first, pitch, wide, high;  // along the wall; they are as thick as it
};
void battlement(const View& v, const Room& wall, const Merlons& merlons, const Colour& colour);
void wallsOf(const View& v, const Room& room, const Style& style);                     // posts, windows, a door on the left
void roofOver(const View& v, const Room& room, const Style& style, double pitch = 1);  // its room's height is where it begins
void pavilion(const View& v, const Room& room, const Style& style, int storeys);
void stairs(const View& v, const View::Spot& foot, double width, double high, const Colour& stone);
void groundShadow(const View& v, const Room& room);
