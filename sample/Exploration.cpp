#include <numbers>

#include "sample/Catalogue.h"
#include "sample/Scenes.h"
#include "sample/art/Fade.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Headline.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"
#include "sample/art/Scenery.h"
#include "sample/art/Soldier.h"

// Exploring: a gorge by torchlight, and who waits there.
namespace {
constexpr double pitch = 139.6, middle = 68.5;  // of the clefts, as the window places who stands in them
constexpr double floor = 286, sand = 343;       // names stand between them, times on the sand

void torch(Canvas& c, double x, double y, uint32_t seed) {
  c.lines({{static_cast<float>(x - 2.5), static_cast<float>(y)},
           {static_cast<float>(x + 2.5), static_cast<float>(y)},
           {static_cast<float>(x + 1.6), static_cast<float>(y + 44)},
           {static_cast<float>(x - 1.6), static_cast<float>(y + 44)}})
      .fill(across({{0, 0x9A6A3E}, {1, 0x3A2212}}))
      .stroke(gear::outline, 1.4);
  c.box(x - 7, y - 2, 14, 8, 2).fill(sheen(bronzeMetal)).stroke(gear::outline, 1.4);
  flame(c, x, y, 24, seed, 5);
}

// The moonlit valley beyond the rock, with its river.
void valley(Canvas& c) {
  const double w = c.width(), horizon = 176;
  sky(c, 0x16384A, 0x4E8688, 0xC4E0CC, horizon);
  moon(c, 520, 96, 17, 0xF4FFF0);
  mountains(c, {132, 60, 120, 0x5C8C90, 0xB4D4C4, 60, 31});
  mountains(c, {172, 44, 90, 0x3A6A6C, 0x8CB8AC, 60, 8});
  c.box(0, 186, w, 120).fill(down(0x4E8478, 0x16302E));
  std::vector<Point> far, near;
  for (float x = -20; x <= w + 20; x += 20) {
    const float y = 214 + 12 * std::sin(x / 62.f);
    far.push_back({x, y}), near.push_back({x, y + 15 + 7 * std::sin(x / 31.f + 1)});
  }
  far.insert(far.end(), near.rbegin(), near.rend());
  c.curve(far).fill(across({{0, 0x6AA8A8}, {0.62, 0xF0FFF0}, {1, 0x5A98A0}}));
  Dice dice(9);
  for (int i = 0; i < 110; ++i) {
    const double deep = i / 110.0, size = 16 + deep * 44;
    const double y = i < 50 ? 190 + deep * 36 : 238 + (deep - 0.46) * 90;
    const Point foot{static_cast<float>(dice.between(0, w)), static_cast<float>(y)};
    const Paint needles = down(mix(0x5A9088, 0x265450, deep), mix(0x2E5E5C, 0x0A1E20, deep));
    for (int tier = 0; tier < 3; ++tier) {
      const auto low = static_cast<float>(foot.y - size * 0.26 * tier), half = static_cast<float>(size * (0.25 - 0.06 * tier));
      const auto high = static_cast<float>(size * 0.48);
      c.lines({{foot.x - half, low}, {foot.x, low - high}, {foot.x + half, low}, {foot.x, low - high * 0.16f}}).fill(needles);
    }
  }
  drift(c, 196, 34, Colour(0xD8F0E0, 0.55), 5);
}

// How far a place of the wall lies from the open air of this cleft; each is broken in its own way.
double fromCleft(int place, double x, double y) {
  constexpr struct {
    double top, wide, lean, swell;  // where its width is reached early, it is an arch, late, a crack
  } clefts[] = {{58, 51, 10, 0.42}, {34, 46, -16, 0.7},  {72, 53, -4, 0.3},
                {44, 49, 18, 0.62}, {62, 52, -12, 0.36}, {30, 45, 6, 0.8}};
  const auto& is = clefts[std::clamp(place, 0, 5)];
  const double broken = (cloud(x / 60, y / 26, 4, 90) - 0.5) * 30;
  const auto aside = [&](double at) {  // of its edge, at this height
    const double down = std::clamp((at - is.top) / (floor - is.top), 0.0, 1.0);
    return std::abs(x - middle - place * pitch - is.lean * (1 - down) * (1 - down)) - is.wide * std::pow(down, is.swell) +
           broken * smooth(0, 0.12, down);
  };
  double nearest = y < is.top ? std::hypot(aside(is.top), is.top - y) : aside(y);
  for (double below = 4; below <= 16 && nearest > 0 && y < is.top + 30; below += 4)  // an arch is nearer from above
    if (y + below > is.top) nearest = std::min(nearest, std::hypot(std::max(0.0, aside(y + below)), below));
  return nearest;
}
double fromCleft(double x, double y) {
  const int right = static_cast<int>(std::lround(x / pitch));
  return std::min(fromCleft(right - 1, x, y), fromCleft(right, x, y));
}

Point torchAt(int i) { return {static_cast<float>(middle + (i + 0.5) * pitch), 146.f + i % 2 * 14}; }

// One wall of rock, cool but where a torch burns; the moon touches the rims of its clefts.
void rockFace(Canvas& c) {
  for (int y = 0; y < floor + 4; ++y)
    for (int x = 0; x < c.width(); ++x) {
      const double off = fromCleft(x, y);
      if (off < 0) continue;
      const auto relief = [&](double d) {
        return cloud((x + d) / 38, (y + d) / 74, 4, 15) + 0.4 * cloud((x + d) / 90, (y + d + x * 0.4) / 20, 2, 22) -
               0.35 * (1 - smooth(0, 20, fromCleft(x + d, y + d)));
      };
      double warm = 0;
      for (int i = 0; i < 5; ++i) warm = std::max(warm, 1 - std::hypot(x - torchAt(i).x, y - torchAt(i).y + 10) / 100.0);
      const double light = (relief(2) - relief(-2)) * 4;
      Colour tone = mix(0x3A5C62, 0xC88246, smooth(0, 1, warm) * 0.9);
      tone = light > 0 ? mix(tone, mix(silk::cream, glow::fire, warm * 0.5), std::min(0.5, light))
                       : mix(tone, 0x050D10, std::min(0.75, -light));
      tone = mix(tone, 0x071013, 0.62 * (1 - smooth(0, 90, y)) + 0.5 * smooth(floor - 60, floor, y));
      tone = mix(0xBCDCC8, tone, 0.45 + 0.55 * smooth(0, 2.6, off));
      c.row(y)[x] = packed(tone);
    }
}

void gorge(Canvas& c) {
  const double w = c.width(), h = c.height();
  Canvas scene = c.blank();
  valley(scene);
  rockFace(scene);
  for (int i = 0; i < 5; ++i) torch(scene, torchAt(i).x, torchAt(i).y, static_cast<uint32_t>(i + 2));
  scene.box(0, floor - 26, w, sand - floor + 26)
      .fill(Paint(Paint::linear, {{0, Colour(0x060B0C, 0)}, {0.32, Colour(0x060B0C, 0.9)}, {1, 0x0A1011}}));
  scene.box(0, sand, w, h - sand).fill(down(0xE6D6AC, 0xC6AE7E));
  Dice dice(77);
  for (int i = 0; i < 240; ++i)
    scene.oval(dice.between(0, w), dice.between(sand + 3, h), dice.between(0.8, 2.6), dice.between(0.5, 1.3))
        .fill(Colour(i % 3 ? 0x9A8458 : 0xFFF4D4, 0.5));
  std::vector<Point> shore{{0, static_cast<float>(sand - 8)}};
  for (int x = 0; x <= static_cast<int>(w); x += 12)
    shore.push_back({static_cast<float>(x), static_cast<float>(sand + 3 * cloud(x / 40.0, 2, 3, 5) - 1)});
  shore.push_back({static_cast<float>(w), static_cast<float>(sand - 8)});
  scene.lines(shore).fill(0x0A1011);
  c.box(0, 0, w, h, 6).clipped([&] { c.put(scene); });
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
  Canvas wall(835, 400);
  valley(wall), rockFace(wall);
  const double w = c.width(), h = c.height();
  c.put(wall, 1, CAIRO_OPERATOR_OVER, -middle - 2 * pitch + w / 2, -50);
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
          {"explore/gorge", 835, 400, gorge},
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
