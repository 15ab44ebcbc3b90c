#include <numbers>

#include "sample/Catalogue.h"
#include "sample/Scenes.h"
#include "sample/art/Fade.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Gorge.h"
#include "sample/art/Headline.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"
#include "sample/art/Soldier.h"

// Exploring: a gorge by torchlight, and who waits there.
namespace {
void scene(Canvas& c) {
  const double w = c.width(), h = c.height();
  Canvas cave = c.blank();
  gorge::cave(cave);
  c.box(0, 0, w, h, 6).clipped([&] { c.put(cave); });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 6).stroke(ink::black, 3.4); });
}

void mask(Sitter& s) {  // it leaves only the eyes free
  s.shape({{-54, 8}, {-28, 14}, {0, 10}, {28, 14}, {54, 8}, {50, 52}, {30, 82}, {0, 92}, {-30, 82}, {-50, 52}},
          slanted(0x4A2A2A, 0x180C0E));
  for (const float y : {28.f, 48.f, 66.f})
    s.to.brush({{-44 + y * 0.2f, y}, {0, y + 8}, {44 - y * 0.2f, y}}, 2.4, Colour(0x0C0606, 0.7), 0.3, 0.3);
}

constexpr Hero pedlar{0,
                      headgear::strawHat,
                      beard::goatee,
                      dress::tunic,
                      weapon::lantern,
                      {0x8A6A42, 0xC89A5A},
                      {Eyes::narrow, Brows::arched, Nose::broad, 0.6, -0.8},
                      {.age = 0.7, .skin = 0xD8A478, .turn = 12}};
constexpr Hero rider{0,
                     headgear::hood,
                     beard::shaven,
                     dress::caped,
                     weapon::sabre,
                     {0x3A2E3A, 0x8A2A22, ironMetal},
                     {Eyes::narrow, Brows::rising, Nose::straight, 0.6, 0.9},
                     {.turn = -12, .mark = mask}};

// The cleft before which a find is announced, as the wall shows it.
void opening(Canvas& c) {
  gorge::cleft(c);
  const double w = c.width(), h = c.height();
  fade(c, [=](double x, double y) {
    return 1 - smooth(0.55, 1, std::pow(std::abs(2 * x / w - 1), 3) + std::pow(std::abs(2 * y / h - 1), 3));
  });
}

// Rides off to explore.
void scout(Canvas& c, double t) {
  const double step = std::sin(2 * std::numbers::pi * t);
  soldier::Pose pose;
  pose.lean = 8 + 3 * step, pose.crouch = std::max(0.0, 3 * step);
  pose.footL = {-14 * step, -4, std::max(0.0, 5 * step)}, pose.footR = {14 * step, 4, std::max(0.0, -5 * step)};
  pose.handL = {9, -4, 28}, pose.handR = {5, 9, 30}, pose.aim = {0.5, 0.05, 0.85};
  Canvas whole(260, 260);
  soldier::draw(whole, {soldier::Family::horse, 1}, pose, soldier::Way::right);
  c.put(whole, 1, CAIRO_OPERATOR_OVER, c.width() / 2.0 - 130, c.height() - 12 - 130);
}

// Only so much of him as an opening shows; his feet are lost in the dark.
Draw waiting(const Hero& hero) {
  return [&hero](Canvas& c) {
    Canvas whole(512, 512);
    drawHero(whole, hero);
    const double w = c.width(), h = c.height();
    c.box(0, 0, w, h).clipped([&] { c.place({.x = w / 2 - 243 * 0.94, .y = -52, .scale = 0.94}, [&] { c.put(whole); }); });
    fade(c, [=](double x, double y) {
      const double arch = std::hypot((x - w / 2) / (w / 2), std::min(0.0, y / (h * 0.45) - 1));
      return (1 - smooth(0.6, 0.82, arch)) * smooth(0, 90, h - 1 - y);
    });
  };
}

Draw news(const char* words, const Colour& cloth) {
  return [=](Canvas& c) {
    sash(c, c.height() / 2.0, 46, cloth);
    lettering(c, words, 30, c.width() / 2.0, c.height() / 2.0, gilded(), 5);
  };
}
}  // namespace

UiPictures explorationPictures() {
  return {{"explore/title", headlineWidth(2), 44, headline(gear::compass, "探险")},
          {"explore/gorge", 835, 400, scene},
          {"explore/slot", 137, 240, opening},
          {"explore/icon_SpecialLevel", 380, 64, news("发现隐藏关卡", 0xA82F1E)},
          {"explore/icon_SpecialFunc", 380, 64, news("发现神秘商人", 0x1E5A60)},
          {"explore/btn_buy", 98, 44, button("购 买", Look::jade, 21)},
          {"explore/btn_explore", 152, 64, button("探 险", Look::red, 29)}};
}

FilePictures wildernessPictures() {
  FilePictures all{{"citizen/people_400", "people_400", 190, 372, waiting(pedlar)},
                   {"citizen/people_403", "people_403", 190, 372, waiting(rider)}};
  constexpr int paces = 6;
  for (int i = 0; i < paces; ++i)
    all.push_back({"effect/explore_scout", "explore_scout_" + std::to_string(i + 1), 116, 116,
                   [i](Canvas& c) { scout(c, static_cast<double>(i) / paces); }});
  return all;
}
