/*
 * Centres an emblem and a title as one row: the text is measured first, the emblem shrinks from
 * 100 units to 34, and 8 units part them.
 */
#include "sample/art/Headline.h"

#include "sample/art/Frames.h"

Draw headline(const Draw& emblem, const std::string& words) {
  return [=](Canvas& c) {
    constexpr double side = 34, between = 8;
    const double h = c.height(), text = textWidth(words, Font::title, 30, 2), left = (c.width() - side - between - text) / 2;
    lift(c, {.x = left, .y = (h - side) / 2, .scale = side / 100}, 1.5, emblem);
    lettering(c, words, 30, left + side + between + text / 2, h / 2,
              Paint(Paint::linear, {{0.1, 0xFFF6D0}, {0.5, 0xFFCF6A}, {0.9, 0xD88A2E}}), 2);
  };
}
