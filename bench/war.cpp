// What a frame of the alliance war's map costs while every city is fought over by 500 players, and the player marches through it.
#include <set>

#include "bench/Client.h"
#include "bench/Measure.h"
#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/GameManager.h"
#include "game/protocol/CommandCollector.h"
#include "game/ui/SpriteButton.h"
#include "game/window/WindowManager.h"
#include "game/window/names/AllianceWar.h"

namespace {
// Plays a server to the client: it makes up news of armies and fights, passes them to the message
// handlers, and opens the battle window on them. The measured frames then repeat a cycle of 600,
// with fresh news every 60 frames and a new march at the start. Besides the time, the checks look
// at draw calls, quads and the places of the player's army, because a map that shows too little
// would be fast for the wrong reason.
constexpr uint32_t players = 500, cities = 15, home = 1;

template <class Message>
void say(const Message& message) {
  // Encoding and decoding again means that the handlers get a message that has been through the
  // real format, not the struct built here.
  App::socket.dispatch(*CommandCollector::decode('U', *CommandCollector::encode(message)).message);
}

// Index 0 is the player himself; the others get the ids 1001 to 1499.
PlayerId playerOf(uint32_t i) { return i ? PlayerId{i + 1000, "dev", i % 3} : GameManager::self(); }

// Only the player's own city can be chosen; the others are spread by their index. Troops stay
// between 5000 and 9999 and shift by one each second, so each piece of news differs from the last:
// index 1 at second 3 has 7922.
U13002 armies(uint32_t second, uint32_t ownCity) {
  U13002 news;
  for (uint32_t i = 0; i < players; ++i) {
    U13002RoleList role{.player = playerOf(i), .clan = {i % 12 + 1, "dev", 1}, .name = "主公" + std::to_string(i), .lev = 60};
    role.realm = i % 2 + 1, role.troops = 5000 + (i * 7919 + second) % 5000, role.troopsMax = 10000;
    role.killNum = second + i % 50, role.cityId = i ? i % cities + 1 : ownCity, role.queueId = i;
    news.roleList.push_back(std::move(role));
  }
  return news;
}

U13003 fights(uint32_t second) {
  U13003 news;
  for (uint32_t id = 1; id <= cities; ++id) {
    U13003CityList city{.id = id, .label = "第" + std::to_string(second % 9) + "战", .status = (second + id) % 4 ? 1u : 0u};
    city.realm = 1;
    for (uint32_t i = 1; i < players; ++i) {
      // The same formula as in armies(), so both messages agree on who is where: 16 attacks city
      // 2, 17 defends city 3. Index 0 is left out, so the player takes part in no fight.
      if (i % cities + 1 == id) (i % 2 ? city.defRole : city.atkRole).push_back({playerOf(i)});
    }
    for (uint32_t type = 1; type <= 3; ++type) city.buff.push_back({.type = type, .realm = id % 2 + 1, .cnt = second % 4 + 1});
    news.cityList.push_back(std::move(city));
  }
  return news;
}

// Throws if the object of that name is not a SpriteButton.
void press(Stage& stage, const char* button) { dynamic_cast<SpriteButton&>(*stage.find(button)).click({}); }
}  // namespace

int main() {
  BenchClient client;
  BenchClient::loadScene();

  struct {
    PlayerId player{7, "dev", 1};
    uint32_t lev = 60;
  } lord;
  GameManager::playerVo.concat(lord);
  // The same clan that armies() gives to index 0.
  GameManager::alliance.clan = {1, "dev", 1};
  AllianceBattleFacade::init();
  say(U13000{.status = 1, .ts = {4'000'000'000}});
  say(armies(0, home)), say(fights(0));
  WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_PROCEED);
  BenchClient::until([] { return WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED); });
  // Five seconds to settle, which are not measured.
  for (int i = 0; i < 300; ++i) Loop::pass(1 / 60.0);

  uint32_t frames = 0;
  int calls = 0, quads = 0;
  std::set<float> places;  // of the player's army
  const double busy = Measure::best(
      [&] {
        if (frames % 600 == 0) {  // to the other end of the country
          // The army has to be back home before the buttons send it off. As 600 is a multiple of
          // 60, the news below follows in the same frame, with 0, which is none of the cities 1 to
          // 15.
          say(armies(frames / 60, home));
          press(client.screen.stage(), "city_15"), press(client.screen.stage(), "allianceBattleProceed/btn/moveBtn");
        }
        if (frames % 60 == 0) say(armies(frames / 60, 0)), say(fights(frames / 60)), say(U13011{.ret = 1});
        ++frames;
        Loop::pass(1 / 60.0);
        // A set, so an army that stands still adds one place however many frames pass.
        places.insert(client.screen.stage().find("ownArmy")->x());
        // The worst of all frames, not the last.
        calls = std::max(calls, client.screen.painter().stats().drawCalls);
        quads = std::max(quads, client.screen.painter().stats().quads);
      },
      1200, 3);
  bool fine = Measure::atMost("war: ms a frame, every city fought over by 500 players", busy, 1);
  fine &= Measure::atMost("war: draw calls", calls, 25);
  fine &= Measure::atLeast("war: pictures a frame", quads, 150);  // else not all of them were there
  fine &= Measure::atLeast("war: places on the march", static_cast<double>(places.size()), 500);
  return fine ? 0 : 1;
}
