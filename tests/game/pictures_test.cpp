// What the client draws, compared with pictures that somebody has looked at. New ones are taken by scripts/accept.
#include <SDL_image.h>

#include "features/city/City.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameEvent.h"
#include "game/window/names/City.h"
#include "game/window/names/Common.h"
#include "runtime/core/Random.h"
#include "runtime/files/Picture.h"
#include "tests/support/World.h"

namespace {
using std::filesystem::path;
constexpr int part = 8;          // pixels, of a picture of half the size
constexpr double mostApart = 6;  // of 255, in the mean of a part: another driver's rounding makes half of it
const path accepted = path(SOURCE_FOLDER) / "tests/accepted/pictures", drawn = "accepted/pictures", compared = "compared";

using Pixel = std::array<int, 3>;
Pixel at(const Pixels& picture, int x, int y) {
  const uint8_t* from = &picture.data[static_cast<size_t>(picture.channels * (y * picture.width + x))];
  return {from[0], from[1], from[2]};
}

Pixels painted(int width, int height, const auto& colour) {
  Pixels picture(width, height, 3);
  auto next = picture.data.begin();
  for (int y = 0; y < height; ++y) {
    for (int x = 0; x < width; ++x) next = std::ranges::copy(colour(x, y), next).out;
  }
  return picture;
}

Pixels halved(const Pixels& full) {
  return painted(full.width / 2, full.height / 2, [&](int x, int y) {
    Pixel sum{};
    for (const auto& [right, down] : {std::pair{0, 0}, {1, 0}, {0, 1}, {1, 1}}) {
      const Pixel one = at(full, 2 * x + right, 2 * y + down);
      for (size_t i = 0; i < sum.size(); ++i) sum[i] += one[i];
    }
    for (int& channel : sum) channel /= 4;
    return sum;
  });
}

// How far the pixel is from all that the other picture has there and right beside it: an edge may fall on the next pixel.
Pixel beyond(const Pixels& a, const Pixels& b, int x, int y) {
  Pixel low{255, 255, 255}, high{};
  for (int i = 0; i < 9; ++i) {
    const Pixel other = at(b, std::clamp(x + i % 3 - 1, 0, b.width - 1), std::clamp(y + i / 3 - 1, 0, b.height - 1));
    for (size_t c = 0; c < other.size(); ++c) low[c] = std::min(low[c], other[c]), high[c] = std::max(high[c], other[c]);
  }
  Pixel own = at(a, x, y);
  for (size_t c = 0; c < own.size(); ++c) own[c] = std::max({0, low[c] - own[c], own[c] - high[c]});
  return own;
}

Pixel difference(const Pixels& a, const Pixels& b, int x, int y) {
  Pixel most = beyond(a, b, x, y);
  const Pixel other = beyond(b, a, x, y);
  for (size_t c = 0; c < most.size(); ++c) most[c] = std::max(most[c], other[c]);
  return most;
}

// Of the part that differs most.
double apart(const Pixels& a, const Pixels& b) {
  if (a.data == b.data) return 0;
  double most = 0;
  for (int top = 0; top + part <= a.height; top += part) {
    for (int left = 0; left + part <= a.width; left += part) {
      Pixel sum{};
      for (int i = 0; i < part * part; ++i) {
        const Pixel one = difference(a, b, left + i % part, top + i / part);
        for (size_t channel = 0; channel < sum.size(); ++channel) sum[channel] += one[channel];
      }
      most = std::max(most, *std::ranges::max_element(sum) / double{part * part});
    }
  }
  return most;
}

void save(Pixels picture, const path& file) {
  create_directories(file.parent_path());
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(picture.data.data(), picture.width, picture.height, 24,
                                                            picture.width * 3, SDL_PIXELFORMAT_RGB24);
  IMG_SaveJPG(surface, file.c_str(), 85);
  SDL_FreeSurface(surface);
}

Pixels read(const path& file) {
  std::ifstream in(file, std::ios::binary);
  return in ? Picture::decode(std::string(std::istreambuf_iterator<char>(in), {})) : Pixels();
}

Pixels sideBySide(const Pixels& before, const Pixels& now) {
  return painted(3 * now.width, now.height, [&](int x, int y) {
    const int column = x % now.width;
    return x < now.width ? at(before, column, y) : x < 2 * now.width ? at(now, column, y) : difference(before, now, column, y);
  });
}

struct Looks : World {
  void SetUp() override {
    World::SetUp();
    tell("pass 10000000");  // all work is done, all stores are full: no clock shows
    tell("own 50000");      // whatever others have spent
    Loop::pass(2);
  }

  static void compare(const std::string& name) {
    const path file = drawn / (name + ".jpg");
    save(halved(screen->capture()), file);
    const Pixels now = read(file), before = read(accepted / (name + ".jpg"));
    ASSERT_EQ(std::pair(before.width, before.height), std::pair(now.width, now.height))
        << absolute(file) << " is new. If it is right, run scripts/accept.";
    if (apart(now, before) <= mostApart) return;
    const path beside = compared / (name + ".jpg");
    save(sideBySide(before, now), beside);
    ADD_FAILURE() << absolute(beside) << ": before, now, and the difference. If it is meant to look so, run scripts/accept.";
  }
};
}  // namespace

TEST_F(Looks, AreAsAccepted) {
  App::gameBus.sendMsg(CityMsg::CLOSE_CITY);
  App::gameBus.sendMsg(MainMsg::CLOSE_MAIN_TOTAL_UI);
  Random::seed(1);  // for those who walk in it
  App::gameBus.sendMsg(GameEvent::GAME_START);
  Loop::pass(1);
  App::gameBus.sendMsg(MainIconMsg::REMOVE_ICON_EFFECT, MainIconId::FIRST_CHARGE);  // it turns
  Loop::pass(0.1);
  compare("city");
  constexpr std::pair<const char*, const char*> windows[] = {{"alert", WindowName::ALERT_VIEW_4},
                                                             {"window", WindowName::BUILDLIST_VIEW},
                                                             {"cards", "gallery_cards"},
                                                             {"widgets", "gallery_widgets"}};
  for (const auto& [name, window] : windows) {
    Random::seed(1);
    WindowManager::openWindow(window, openings(window).back());
    Loop::pass(1);
    compare(name);
  }
}
