/*
 * Paints the small parts of the interface: sunken fields, bars, boxes, bands, arrows, lettering
 * and a cloth banner. Functions that return a Draw only copy their arguments into a closure; the
 * painting happens when that closure gets a canvas, and its size is read then. The void functions
 * paint at once on the canvas they are given. Later shapes cover earlier ones, so the order of
 * calls is part of the drawing.
 */
#include "sample/art/Frames.h"

Draw groove() {
  return [](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(0, 0, w, h, 7).fill(down(bronze::dark, bronze::light));
    c.box(1.5, 1.5, w - 3, h - 3, 6).fill(0x0E0907);
    c.box(3, 3, w - 6, h - 6, 5).fill(down(0x120C0A, 0x2A1F1A));
  };
}

Draw filling(const Colour& light, const Colour& deep) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(0, 0, w, h, 2.5).fill(Paint(Paint::linear, {{0, light}, {0.45, mix(light, deep, 0.45)}, {1, deep}}));
    c.box(1, 1.5, w - 2, h * 0.3, 1.5).fill(Colour(0xFFFFFF, 0.35));
  };
}

Draw checkBox(bool ticked) {
  return [=](Canvas& c) {
    const double w = c.width(), inset = w * 0.16, side = w - 2 * inset;
    c.box(inset, inset, side, side, 6).fill(down(0x0E0907, 0x2C211B));
    emboss(c, bronzeMetal, 1.2, [&](Canvas& rim) { rim.box(inset, inset, side, side, 6).stroke(ink::black, 3); });
    if (!ticked) return;
    // The tick is laid out on a field 63 wide, where the box runs from about 10 to 53; its tip at
    // (55, 9) therefore sticks out past the upper right corner.
    const float s = c.width() / 63.f;
    Canvas tick = c.blank();
    tick.brush({{19 * s, 31 * s}, {28 * s, 43 * s}, {38 * s, 26 * s}, {55 * s, 9 * s}}, 8 * s, ink::black, 0.7, 0.3);
    c.shadow(tick, 0, 2, 2).put(cast(tick, jadeMetal, 1.5));
  };
}

Draw chip(bool chosen) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(1, 1, w - 2, h - 3, 7).fill(chosen ? down(0xC94A30, 0x6A1A12) : down(0x4A3227, 0x241712));
    c.box(1.5, 1.5, w - 3, h - 4, 7).stroke(chosen ? bronze::light : bronze::dark, 2);
    c.box(4, 3.5, w - 8, h * 0.34, 5).fill(Colour(0xFFE8C8, chosen ? 0.16 : 0.06));
  };
}

Draw ribbon(const Colour& colour, double opacity) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    // The ends keep the tone's own colour at alpha 0, so the band thins out without changing hue;
    // at a width of 200 it is at full strength from 56 to 144.
    const auto fading = [](const Colour& tone) {
      return across({{0, tone.alpha(0)}, {0.28, tone}, {0.72, tone}, {1, tone.alpha(0)}});
    };
    c.box(0, 0, w, h).fill(fading(colour.alpha(opacity)));
    c.box(0, 0, w, 1.4).fill(fading(bronze::light.alpha(0.8 * opacity)));
    c.box(0, h - 1.4, w, 1.4).fill(fading(bronze::light.alpha(0.8 * opacity)));
  };
}

Draw plate(const Colour& fill) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height(), r = std::min(8.0, h / 3);
    c.box(0.5, 0.5, w - 1, h - 1, r).fill(down(mix(fill, ink::black, 0.45), fill));
    c.box(1, 1, w - 2, h - 2, r).stroke(Paint(Paint::linear, {{0, bronze::light}, {0.4, bronze::dark}, {1, bronze::mid}}), 1.6);
    c.box(2.5, 2.5, w - 5, h - 5, r - 1.5).stroke(Colour(0x000000, 0.5), 1);
  };
}

Draw lace(double size) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    emboss(c, bronzeMetal, 1.2, [&](Canvas& knot) {
      knot.place({.x = w / 2, .y = h / 2, .scale = size / 30}, [&] {
        knot.lines({{0, -13}, {9, 0}, {0, 13}, {-9, 0}}).stroke(ink::black, 3);
        knot.disc(0, 0, 3).fill(ink::black);
        knot.brush({{0, -14}, {0, -22}, {0, -34}}, 3, ink::black, 1, 0.2)
            .brush({{0, 14}, {0, 22}, {0, 34}}, 3, ink::black, 1, 0.2);
      });
    });
  };
}

Draw arrow(double size) {  // to the left; the other one is this one mirrored
  return [=](Canvas& c) {
    emboss(c, goldMetal, 2, [&](Canvas& head) {
      // At `size` 40 the scale is 1 and the larger head spans 40 from top to bottom, so `size` is
      // its height.
      head.place({.x = c.width() / 2.0, .y = c.height() / 2.0, .scale = size / 40}, [&] {
        head.lines({{12, -20}, {-12, 0}, {12, 20}, {4, 0}}).fill(ink::black);
        head.lines({{20, -12}, {8, 0}, {20, 12}, {16, 0}}).fill(ink::black);
      });
    });
  };
}

Draw digit(const std::string& sign, double size, const Paint& face) {
  return [=](Canvas& c) { lettering(c, sign, size, c.width() / 2.0, c.height() / 2.0, face); };
}

Paint gilded() { return {Paint::linear, {{0.1, 0xFFFBE0}, {0.5, 0xFFD070}, {0.9, 0xD0762A}}}; }

// `y` is the middle of the band. With `high` 50 at y 100 the cloth runs from 75 to 125, its fold
// is 17 and the tails hang 8 lower.
void sash(Canvas& to, double y, double high, const Colour& cloth) {
  const float w = to.width(), t = static_cast<float>(y - high / 2), b = static_cast<float>(y + high / 2),
              fold = static_cast<float>(high * 0.34), low = static_cast<float>(high * 0.16);
  // Tails first, as the front must cover their inner ends. On the right x counts inwards from the
  // edge, so one set of points serves both.
  for (const bool right : {false, true})
    to.place({.x = right ? w : 0.0, .mirror = right}, [&] {
      to.lines({{3, t + low}, {fold * 2.2f, t + low}, {fold * 2.2f, b + low}, {3, b + low}, {3 + fold * 0.7f, (t + b) / 2 + low}})
          .fill(across({{0, mix(cloth, ink::black, 0.25)}, {1, mix(cloth, ink::black, 0.6)}}))
          .stroke(mix(cloth, ink::black, 0.8), 1.6);
      to.lines({{fold * 1.3f, b}, {fold * 2.2f, b}, {fold * 2.2f, b + low}}).fill(mix(cloth, ink::black, 0.8));
    });
  // This black copy of the front only lends its shape to the shadow; the coloured front then goes
  // over it.
  Canvas body = to.blank();
  const std::initializer_list<Point> front{{fold * 1.3f, t}, {w - fold * 1.3f, t}, {w - fold * 1.3f, b}, {fold * 1.3f, b}};
  body.lines(front).fill(ink::black);
  to.shadow(body, 0, 3, 4);
  to.lines(front).fill(
      Paint(Paint::linear, {{0, mix(cloth, silk::white, 0.16)}, {0.4, cloth}, {1, mix(cloth, ink::black, 0.4)}}));
  for (const float line : {t + 4, b - 6})
    to.box(fold * 1.3, line, w - fold * 2.6, 2).fill(across({{0, bronze::mid}, {0.5, bronze::shine}, {1, bronze::mid}}));
}

Draw tattoo(const std::string& sign, const Colour& tone) {
  return [sign, faint = tone.alpha(0.2)](Canvas& c) {
    const double middle = c.width() / 2.0;
    // These radii are fixed and do not follow the canvas: the largest, with its line, needs a
    // square about 230 wide.
    for (const double radius : {114.0, 108.0, 72.0, 67.0}) c.disc(middle, middle, radius).stroke(faint, 2);
    // Twelve copies of one key pattern, 30 degrees apart, fill the ring between radii 72 and 108.
    for (int turn = 0; turn < 360; turn += 30) {
      c.place({.x = middle, .y = middle, .turn = static_cast<double>(turn)}, [&] {
        c.lines({{-20, -78}, {-20, -101}, {14, -101}, {14, -84}, {-6, -84}, {-6, -92}, {4, -92}}, false).stroke(faint, 3);
      });
    }
    c.text(sign, Font::brush, 100, middle, middle).fill(faint);
  };
}

void hurry(Canvas& c) {
  const double m = c.width() / 2.0;
  c.disc(m, m, m - 3).fill(slanted(0x6AC07A, 0x1A5A34));
  emboss(c, goldMetal, 1.5, [&](Canvas& rim) { rim.disc(m, m, m - 3).stroke(ink::black, 4); });
  const float s = c.width() / 48.f;
  // The bolt is drawn on a field 48 wide and scaled by `s`; the widths of its line and of the rim
  // are not scaled.
  c.lines({{27 * s, 8 * s}, {14 * s, 27 * s}, {23 * s, 27 * s}, {19 * s, 41 * s}, {35 * s, 20 * s}, {25 * s, 20 * s}})
      .stroke(0x1A3A20, 3)
      .fill(down(0xFFFFE0, 0xFFC83A));
}
