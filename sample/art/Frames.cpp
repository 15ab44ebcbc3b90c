/*
 * Draws widget skins. Most functions here only capture their options and return a drawing, which
 * reads its size from the canvas when it runs. Inside a drawing the layers go from the back to the
 * front, so the order of calls decides what stays visible. Bronze parts are drawn in black on a
 * layer of their own, and emboss or cast gets that shape together with the metal. The helpers
 * lettering and cornerFret draw at once on the canvas they are given.
 */
#include "sample/art/Frames.h"

#include "sample/art/Noise.h"

namespace {
// Grain that runs along the whole width, so that a stretched middle stays true.
void woodGrain(Canvas& c, double x, double y, double w, double h, double strength = 0.12) {
  for (int line = 0; line < h; ++line) {
    // The first argument stays fixed, so the tone changes only with the height. Taking off 0.5
    // makes it fall on both sides of zero.
    const double tone = cloud(0.5, (y + line) * 0.45, 3, 7) - 0.5;
    // The sign picks light or dark and the size gives the opacity. At strength 0.12 a tone of 0.2
    // gives 0.024 of light, but -0.2 gives 0.06 of black.
    c.box(x, y + line, w, 1).fill(tone > 0 ? Colour(0xFFC890, tone * strength) : Colour(0x000000, -tone * strength * 2.5));
  }
}

struct Lacquer {
  Colour top, middle, bottom, edge;
};
Lacquer lacquerOf(Look look) {
  if (look == Look::red) return {0xD8563A, 0xA82F1E, 0x6E1A12, 0x3A0D08};
  if (look == Look::jade) return {0x4F8F80, 0x2E6A5E, 0x1B443D, 0x0C2420};
  return {0x8A5A3C, 0x633A26, 0x3E2117, 0x1E0F0A};
}

// A lacquered body in a bronze rim, lit from above.
void lacquered(Canvas& c, double x, double y, double w, double h, double radius, Look look) {
  const Lacquer l = lacquerOf(look);
  // The body needs a layer of its own, because the shadow is made from that layer's shape.
  Canvas body = c.blank();
  body.box(x, y, w, h, radius).fill(l.edge);
  c.shadow(body, 0, 2, 2, Colour(0x000000, 0.5)).put(body);
  emboss(c, bronzeMetal, 1.2,
         [&](Canvas& rim) { rim.box(x + 1.25, y + 1.25, w - 2.5, h - 2.5, radius - 1).stroke(ink::black, 2.5); });
  // Set in by 3.5 and 7 smaller, the face stays centred and leaves the rim free. The radius
  // shrinks as well, so that the corners stay parallel.
  c.box(x + 3.5, y + 3.5, w - 7, h - 7, radius - 3).fill(Paint(Paint::linear, {{0, l.top}, {0.45, l.middle}, {1, l.bottom}}));
  c.box(x + 3.5, y + 3.5, w - 7, h - 7, radius - 3).stroke(l.edge.alpha(0.9), 1);
  // The gloss ends above the middle: at h = 58 it is 21 high.
  c.box(x + 5, y + 4.5, w - 10, (h - 8) * 0.42, radius - 4).fill(down(Colour(0xFFE8C8, 0.30), Colour(0xFFE8C8, 0.04)));
}
}  // namespace

void lettering(Canvas& to, const std::string& words, double size, double x, double y, const Paint& face, double spacing) {
  Canvas dark = to.blank();
  // Half of a stroke lies outside the letters, so at size 25 the stroke of 4 leaves a dark border
  // of about 2.
  dark.text(words, Font::title, size, x, y, spacing).stroke(Colour(0x1A0B06), size * 0.16).fill(Colour(0x1A0B06));
  to.shadow(dark, 0, 1.5, 1.5, Colour(0x000000, 0.7)).put(dark, 0.9);
  to.text(words, Font::title, size, x, y, spacing).fill(face).stroke(face, size * 0.025);
}

void cornerFret(Canvas& to, double size) {
  const double s = size / 20;
  const auto at = [s](double x, double y) { return Point{static_cast<float>(x * s), static_cast<float>(y * s)}; };
  to.lines({at(1, 20), at(1, 1), at(20, 1)}, false).stroke(ink::black, 2 * s);
  to.lines({at(5, 15), at(5, 5), at(15, 5), at(15, 10), at(10, 10)}, false).stroke(ink::black, 2 * s);
}

Draw windowFrame() {
  return [](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(0, 0, w, h, 8).fill(Colour(0x0E0806));
    c.box(2, 2, w - 4, h - 4, 7).fill(down(0x2C1913, 0x1A0F0B));
    c.box(3, 3, w - 6, 52, 6).fill(Paint(Paint::linear, {{0, 0x8A3222}, {0.12, 0x6B2219}, {0.6, 0x451610}, {1, 0x2A0E0A}}));
    woodGrain(c, 3, 4, w - 6, 50);
    emboss(c, bronzeMetal, 1.2, [&](Canvas& rim) {
      rim.box(1.5, 1.5, w - 3, h - 3, 7).stroke(ink::black, 2.6);
      rim.box(2, 53, w - 4, 1.8).fill(ink::black);
      rim.place({.x = 7, .y = 7}, [&] { cornerFret(rim, 21); });
      // Mirrored at its own origin, the same top left pattern serves the right corner.
      rim.place({.x = w - 7, .y = 7, .mirror = true}, [&] { cornerFret(rim, 21); });
    });
  };
}

Draw panel(const Colour& fill, const Colour& edge, double radius, double opacity) {
  // Copies the colours, which came in by reference and may be gone when the drawing runs.
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    // The half units let a stroke of 1 cover one whole unit, here 0 to 1. The next two lines lie
    // one unit further in each time.
    c.box(0.5, 0.5, w - 1, h - 1, radius).fill(fill.alpha(opacity)).stroke(Colour(0x000000, 0.75 * opacity), 1);
    c.box(1.5, 1.5, w - 3, h - 3, radius - 1).stroke(edge.alpha(opacity), 1);
    c.box(2.5, 2.5, w - 5, h - 5, radius - 2).stroke(Colour(0x000000, 0.35 * opacity), 1);
  };
}

Draw recess(double opacity) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    // Dark above and light below, the reverse of a raised part, so the bed looks sunk.
    c.box(0, 0, w, h, 3).fill(down(Colour(0x4A3420, opacity), Colour(0x8A683C, opacity)));
    c.box(1, 1, w - 2, h - 2, 2).fill(Colour(0x060403, opacity));
    c.box(2, 2.5, w - 4, h - 4.5, 1).fill(Colour(0x100B09, opacity));
  };
}

Draw titlePlate(double wings) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height(), g = static_cast<float>(wings), top = 3, low = h - 5;
    // The side tips lie at h / 2 - 1, halfway between top = 3 and low = h - 5. With wings of 40
    // the corners are at x = 40 and the tips at 18.
    const std::initializer_list<Point> plate{{g, top},     {w - g, top}, {w - g * 0.45f, h / 2 - 1},
                                             {w - g, low}, {g, low},     {g * 0.45f, h / 2 - 1}};
    Canvas body = c.blank();
    body.lines(plate).fill(Colour(0x120806));
    // Only the shadow of this layer is used; the face below is filled over the same outline.
    c.shadow(body, 0, 2, 2.5, Colour(0x000000, 0.7));
    c.lines(plate).fill(Paint(Paint::linear, {{0, 0xB8402A}, {0.35, 0x8E2718}, {1, 0x4E130C}}));
    c.lines(plate).clipped([&] {
      woodGrain(c, 0, 0, w, h, 0.10);
      c.oval(w / 2, 2, w * 0.34, h * 0.5).fill(round(Colour(0xFFB070, 0.28), Colour(0xFFB070, 0)));
    });
    emboss(c, bronzeMetal, 1.2, [&](Canvas& rim) {
      rim.lines(plate).stroke(ink::black, 2.6);
      for (const bool right : {false, true})
        rim.place({.x = right ? w : 0.0, .y = h / 2 - 1, .mirror = right}, [&] {
          // The scroll starts at the plate's tip and curls out to the edge of the canvas.
          rim.curve({{g * 0.45f, 0}, {g * 0.2f, -5}, {2, -2}, {5, 3}, {9, 1}}, false).stroke(ink::black, 2);
          rim.disc(g * 0.45 + 9, 0, 2.4).fill(ink::black);
        });
    });
  };
}

Draw button(const std::string& label, Look look, double size) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    lacquered(c, 1, 0, w - 2, h - 3, 9, look);
    if (label.empty()) return;
    // The body is h - 3 high, so its middle is h / 2 - 1.5: at h = 60 the words sit at 28.5.
    lettering(c, label, size, w / 2, h / 2 - 1.5, look == Look::plain ? down(0xFFFFFF, 0xE8DCC0) : down(0xFFFBE6, 0xFFD27A),
              size * 0.08);
  };
}

Draw roundButton(const std::string& sign, bool tailLeft) {
  return [=](Canvas& c) {
    const double x = tailLeft ? c.width() - 30 : 30, y = 30;
    emboss(c, bronzeMetal, 1.2, [&](Canvas& tail) {  // a cloud that trails the seal
      tail.place({.x = x, .y = y, .mirror = !tailLeft}, [&] {
        tail.brush({{-20, 12}, {-32, 13}, {-42, 8}, {-43, 1}, {-37, -2}, {-34, 3}}, 4, ink::black, 1, 0.4);
        tail.brush({{-22, -7}, {-30, -10}, {-36, -8}}, 3.2, ink::black, 1, 0.3);
      });
    });
    Canvas seal = c.blank();
    seal.disc(x, y, 24).fill(ink::black);
    c.shadow(seal, 0, 2, 2.5);
    emboss(c, bronzeMetal, 1.8, [&](Canvas& rim) { rim.disc(x, y, 22).stroke(ink::black, 4); });
    c.disc(x, y, 20)
        .fill(Paint(Paint::linear, {{0, 0xD8563A}, {0.5, 0xA02B1B}, {1, 0x5E160F}}))
        .stroke(Colour(0x2A0A06, 0.9), 1.2);
    c.oval(x, y - 9, 14, 8).fill(down(Colour(0xFFE8C8, 0.35), Colour(0xFFE8C8, 0.03)));
    const auto mark = [&](Canvas& to, const Paint& paint, double width) {
      // Signs are written for a tail on the left and flip with it, so the arrow of "back" points
      // away from the tail. A sign other than the two below draws nothing.
      to.place({.x = x, .y = y, .mirror = !tailLeft}, [&] {
        if (sign == "x") to.lines({{-7, -7}, {7, 7}}, false).lines({{7, -7}, {-7, 7}}, false).stroke(paint, width);
        if (sign == "back") to.lines({{-2, -9}, {7, 0}, {-2, 9}}, false).lines({{-9, 0}, {6, 0}}, false).stroke(paint, width);
      });
    };
    mark(c, Colour(0x2A0A06, 0.85), 7);
    // Gold of 3.6 over dark of 7 leaves a border of 1.7 on each side.
    mark(c, silk::gold, 3.6);
  };
}

Draw tab(bool selected) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height();
    const std::initializer_list<Point> shape{{2, h}, {2, 12}, {12, 2}, {w - 12, 2}, {w - 2, 12}, {w - 2, h}};
    const Paint face = selected ? Paint(Paint::linear, {{0, 0xC94A30}, {0.5, 0x8C2619}, {1, 0x4A140D}})
                                : Paint(Paint::linear, {{0, 0x4A2F25}, {1, 0x221510}});
    c.lines(shape).fill(face);
    c.lines({{14, 4.5}, {w - 14, 4.5}}, false).stroke(Colour(0xFFE0B0, selected ? 0.5 : 0.15), 1.5);
    Canvas rim = c.blank();
    // Left open at the bottom, so no bronze line parts the tab from what lies below it.
    rim.lines(shape, false).stroke(ink::black, 2.6);
    c.put(cast(rim, bronzeMetal, 1.2), selected ? 1 : 0.6);
  };
}

Draw caption(const std::string& words, double size, double spacing) {
  return [=](Canvas& c) {
    lettering(c, words, size, c.width() / 2.0, c.height() / 2.0,
              Paint(Paint::linear, {{0.1, 0xFFF6D0}, {0.5, 0xFFCF6A}, {0.9, 0xD88A2E}}), spacing);
  };
}

Draw divider(bool upright) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    const auto line = [&](double shift, const Colour& colour) {
      // The colour fades over the first and last fifth. The gradient has to run along the line,
      // hence the turn for an upright one.
      const Paint fade(Paint::linear, {{0, colour.alpha(0)}, {0.2, colour}, {0.8, colour}, {1, colour.alpha(0)}},
                       upright ? 90 : 0);
      upright ? c.box(w / 2 - 1 + shift, 0, 1, h).fill(fade) : c.box(0, h / 2 - 1 + shift, w, 1).fill(fade);
    };
    line(0, Colour(0x000000, 0.6));
    line(1, Colour(0xC89A58, 0.75));
  };
}
