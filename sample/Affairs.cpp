#include "sample/Scenes.h"
#include "sample/art/Desk.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

// The day's affairs: the list on the magistrate's desk, and who comes with a request.
namespace {
using namespace beard;
using namespace headgear;
using namespace dress;
using namespace weapon;
using enum Eyes;
using enum Brows;
using enum Nose;

// The guide again, with the day's papers.
constexpr Hero secretary{
    0, braids, shaven, tunic, scroll, {0xE0A070, 0xC8465A}, {wide, fine, straight, 0.1, -0.6}, {.woman = true, .skin = 0xF6D8BC}};

constexpr Hero askers[] = {
    {0, strawHat, goatee, tunic, gourd, {0x8A6A3C, 0x5A4426}, {narrow, bushy, broad, 0.6, -0.3}, {.age = 0.4, .skin = 0xC08A60}},
    {0,
     hairpin,
     shaven,
     robe,
     branch,
     {0x6A7A5A, 0xB8A87A},
     {almond, fine, straight, 0.3, -0.5},
     {.woman = true, .age = 0.7, .skin = 0xE0B490, .hair = 0x77726C}},
    {0, softCap, full, robe, cup, {0x7A3A6A, 0xE0B85A, goldMetal}, {wide, arched, broad, 0.9, -0.2}, {.age = 0.3}},
    {0,
     kettle,
     moustache,
     lamellar,
     sabre,
     {0x3A4A5A, 0x9C2A1C, ironMetal},
     {hooded, rising, hooked, 0.7, 0.3},
     {.skin = 0xD0996F}},
    {0,
     squareCap,
     flowing,
     robe,
     scroll,
     {0x4A5A74, 0xC8CCD0, silverMetal},
     {narrow, bushy, straight, 0.3, -0.4},
     {.age = 1, .hair = 0xDAD6CC}},
};

// A half figure behind a desk, fading out before the picture's other edges.
Draw figure(const Hero& hero, const Place& place, Mood mood = Mood::calm) {
  return [&hero, place, mood](Canvas& c) {
    Canvas whole(512, 512);
    drawHero(whole, hero, mood);
    c.place(place, [&] { c.put(whole); });
    const int w = c.width();
    for (int y = 0; y < c.height(); ++y) {
      uint32_t* line = c.row(y);
      for (int x = 0; x < w; ++x) {
        const double stays = smooth(0, 36, std::min(x, w - 1 - x)) * smooth(0, 36, y);
        uint32_t out = 0;
        for (int shift = 0; shift < 32; shift += 8) out |= static_cast<uint32_t>((line[x] >> shift & 255) * stays) << shift;
        line[x] = out;
      }
    }
  };
}

// The speaker stands behind the desk; the words have a dark board.
void hearing(Canvas& c) {
  const double w = c.width(), h = c.height();
  desk(c, 312);
  writingThings(c, 22, h - 34, 88);
  c.box(292, 8, w - 304, h - 88, 8).fill(Colour(0x120B08, 0.8)).stroke(Colour(Accent::daily, 0.9), 1.6);
}

void counter(Canvas& c) {
  const double w = c.width(), h = c.height();
  desk(c, 34);
  writingThings(c, 262, h - 12, 74);
  c.box(0, 0, w, h, 6).clipped([&] {  // the words stand left and right of the things
    c.box(0, 0, 250, h).fill(across({{0, Colour(0x120B08, 0.75)}, {0.75, Colour(0x120B08, 0.6)}, {1, Colour(0x120B08, 0)}}));
    c.box(480, 0, w - 480, h).fill(across({{0, Colour(0x120B08, 0)}, {0.2, Colour(0x120B08, 0.65)}, {1, Colour(0x120B08, 0.8)}}));
  });
}
}  // namespace

UiPictures affairPictures() {
  UiPictures all{{"common/task/woman", 340, 430, figure(secretary, {.x = -86, .y = -50})},
                 {"dailyReward/desk", 920, 98, counter},
                 {"dailyReward/captions", 920, 34, ribbon(mix(Accent::daily, ink::black, 0.5), 0.9)},
                 {"dailyReward/btn_accept", 122, 50, button("受 理", Look::red, 24)},
                 {"dailyReward/speedIcon", 130, 54, button("加 速", Look::jade, 24)},
                 {"dailyRewardTask/btn_go", 170, 58, button("立即前往", Look::red, 26)},
                 {"dailyRewardQuestion/btn_answer", 170, 58, button("回 答", Look::red, 26)}};
  for (const std::string atlas : {"dailyReward", "dailyRewardTask", "dailyRewardQuestion"}) {
    all.push_back({atlas + "/title_daily", 200, 42, titled("日常事务", emblem::brush)});
    all.push_back({atlas + "/star", 30, 30, star(true)});
    all.push_back({atlas + "/star_bg", 30, 30, star(false)});
    if (atlas == "dailyReward") continue;
    all.push_back({atlas + "/desk", 867, 478, hearing});
    all.push_back({atlas + "/btn_ignore", 170, 58, button("不予理会", Look::plain, 26)});
  }
  return all;
}

FilePictures askerPictures() {
  FilePictures all;
  for (const Hero& hero : askers) {
    const std::string name = "people_" + std::to_string(all.size() + 1);
    all.push_back({"citizen/" + name, name, 312, 290, figure(hero, {.x = -3, .y = -12, .scale = 0.62})});
  }
  return all;
}
