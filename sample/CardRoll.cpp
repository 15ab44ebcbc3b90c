/*
 * Makes the pictures of a card that spins and dissolves into light, and two white pictures of
 * light to go around a card. For a spinning frame, roll asks turnedCard for the card in
 * perspective, which looks up each pixel of the shared picture in back by way of between, and lays
 * it over the light of glory. The frames are numbered from 0 to pictures - 1, and time, angle and
 * brightness all follow from that number.
 */
#include <numbers>

#include "sample/Scenes.h"
#include "sample/art/Noise.h"

namespace {
// The face is a card of 244 × 348 scaled by 146 / 244, which gives a height of 208.2, rounded up
// to 209.
constexpr int pictures = 24, faceWide = 146, faceHigh = 209;

const Canvas& back() {
  // Drawn once, at the first call, and then shared. cardBack uses fixed measures for 244 × 348, so
  // it is drawn at that size and scaled afterwards.
  static const Canvas drawn = [] {
    Canvas large(244, 348), small(faceWide, faceHigh);
    cardBack(large);
    small.place({.scale = faceWide / 244.0}, [&] { small.put(large); });
    return small;
  }();
  return drawn;
}

// The colour at a place between pixels.
uint32_t between(const Canvas& from, double x, double y) {
  // floor and not a plain cast, which would round -0.3 to 0 and make a weight negative. Pixels
  // outside count as 0, so the card's edge fades out.
  const int left = static_cast<int>(std::floor(x)), top = static_cast<int>(std::floor(y));
  const auto pixel = [&](int px, int py) {
    return px < 0 || py < 0 || px >= from.width() || py >= from.height() ? 0u : from.row(py)[px];
  };
  uint32_t out = 0;
  for (int shift = 0; shift < 32; shift += 8) {
    // Starting at 0.5 makes the cast round to the nearest value. The four weights add up to 1, so
    // the sum stays below 256 and cannot spill into the next channel.
    double sum = 0.5;
    for (const int dy : {0, 1})
      for (const int dx : {0, 1})
        sum += (pixel(left + dx, top + dy) >> shift & 255) * (dx ? x - left : 1 - x + left) * (dy ? y - top : 1 - y + top);
    out |= static_cast<uint32_t>(sum) << shift;
  }
  return out;
}

// The card turned around its upright middle, its near side larger than its far one.
Canvas turnedCard(double angle) {
  constexpr double distance = 620;
  const Canvas& card = back();
  // The margin of 20 on each side takes up the growth of the near edge: seen edge on, it is 1 / (1
  // - 73 / 620) = 1.13 times as high, about 237 of the 249 rows.
  Canvas out(faceWide + 40, faceHigh + 40);
  const double along = std::cos(angle), inwards = std::sin(angle) / distance;
  for (int x = 0; x < out.width(); ++x) {
    // Works backwards from the screen: a point u on the card appears at u * along / (1 + u *
    // inwards), and this is solved for u. The width of 186 is even, so from is never 0 and 0 / 0
    // cannot arise.
    const double from = x + 0.5 - out.width() / 2.0, u = from / (along - from * inwards), near = 1 / (1 + u * inwards);
    // With a negative cosine the other side faces the viewer; flipping u keeps its picture from
    // being mirrored.
    const double column = (along < 0 ? -u : u) + faceWide / 2.0;
    if (column < -0.5 || column >= faceWide + 0.5) continue;
    for (int y = 0; y < out.height(); ++y) {
      const double row = (y + 0.5 - out.height() / 2.0) / near + faceHigh / 2.0;
      if (row > -0.5 && row < faceHigh + 0.5) out.row(y)[x] = between(card, column - 0.5, row - 0.5);
    }
  }
  return out;
}

void glory(Canvas& c, double t, double strength) {
  const double w = c.width(), h = c.height();
  c.oval(w / 2, h / 2, w * (0.3 + 0.2 * strength), h * (0.3 + 0.2 * strength))
      .fill(Paint(Paint::radial, {{0, Colour(0xFFF6D0, 0.3 + 0.7 * strength)},
                                  {0.5, Colour(0xFFC850, 0.2 + 0.5 * strength)},
                                  {1, Colour(0xFF8A2A, 0)}}));
  for (int i = 0; i < 12; ++i)
    c.place({.x = w / 2, .y = h / 2, .turn = i * 30 + t * 70}, [&] {
      const float reach = static_cast<float>(w * 0.5 * strength);
      c.lines({{20, 0}, {reach, -9}, {reach, 9}}).fill(across({{0, Colour(0xFFF3C0, 0.6 * strength)}, {1, Colour(0xFFD070, 0)}}));
    });
}

// It turns three times, ever faster, before a light that grows. The last two pictures are nearly all light, and as large as the
// face that follows.
void roll(Canvas& c, int picture) {
  // t reaches 1 at picture 22, the first of the two flat ones. With the power of 1.45 the card has
  // made only 1.1 of its three turns at half time.
  const bool last = picture >= pictures - 2;
  const double t = static_cast<double>(picture) / (pictures - 2), strength = smooth(0, 0.9, t);
  glory(c, t, strength);
  const Canvas card = last ? back() : turnedCard(6 * std::numbers::pi * std::pow(t, 1.45));
  Canvas white = card;
  // The offsets come from the card's own size, so the change from 186 × 249 to 146 × 209 does not
  // move the face: 37 plus the margin of 20 is 57.
  const double x = (c.width() - card.width()) / 2, y = (c.height() - card.height()) / 2;
  c.put(card, 1, CAIRO_OPERATOR_OVER, x, y)
      .put(white.tint(0xFFFBEC), last ? 0.94 : strength * strength * 0.75, CAIRO_OPERATOR_OVER, x, y);
}

// Light around a card of 244 × 348 that leaves its face free, and rays that come from behind it.
void halo(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(w / 2 - 126, h / 2 - 178, 252, 356, 12).stroke(0xFFFFFF, 16);
  // This blurs the whole canvas, so the sharp line has to come after it. That line begins half a
  // pixel outside a card 244 wide.
  c.blur(9);
  c.box(w / 2 - 124, h / 2 - 176, 248, 352, 10).stroke(Colour(0xFFFFFF, 0.9), 3);
}

void rays(Canvas& c) {
  const double m = c.width() / 2.0;
  const float reach = static_cast<float>(m);
  for (int i = 0; i < 14; ++i)
    c.place({.x = m, .y = m, .turn = i * 360.0 / 14 + i % 2 * 5},
            [&] { c.lines({{0, 0}, {reach, i % 2 ? -20.f : -12.f}, {reach, i % 2 ? 20.f : 12.f}}).fill(0xFFFFFF); });
  for (int y = 0; y < c.height(); ++y)
    for (int x = 0; x < c.width(); ++x) {
      // A ring of light: it swells between 0.45 and 0.62 of the radius and dies away towards 0.98,
      // which is about 115 to 251 pixels from the middle at 512.
      const double far = std::hypot(x - m, y - m) / m, strength = smooth(0.45, 0.62, far) * (1 - smooth(0.6, 0.98, far));
      uint32_t& pixel = c.row(y)[x];
      // The multiplication copies the dimmed alpha into all four bytes, which is white with its
      // colour already multiplied by alpha: 255 at half strength becomes 0x7F7F7F7F.
      pixel = static_cast<uint32_t>((pixel >> 24) * strength) * 0x01010101u;
    }
}
}  // namespace

FilePictures cardRollPictures() {
  FilePictures all{{"particle/img/cardHalo", "cardHalo", 300, 404, halo}, {"particle/img/cardRays", "cardRays", 512, 512, rays}};
  // Names count from 1 and are padded to two digits, card_roll_01 to card_roll_24, while roll
  // counts from 0.
  for (int i = 0; i < pictures; ++i)
    all.push_back({"effect/card_roll", (i < 9 ? "card_roll_0" : "card_roll_") + std::to_string(i + 1), 260, 300,
                   [i](Canvas& c) { roll(c, i); }});
  return all;
}
