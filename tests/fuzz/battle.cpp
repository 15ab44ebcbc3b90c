/*
 * Plays the fuzzer's bytes as a script of server messages to a client without a visible screen. An
 * input begins a battle, spends its bytes on messages and passing time, waits until the last
 * numbered message has been played, then sends the result and checks that nothing of the battle is
 * left. Client and screen outlive the input, so leftovers would meet the next one.
 */
#include <cstdlib>
#include <iostream>

#include "game/ui/LayerManager.h"
#include "game/window/names/Battle.h"
#include "runtime/Screen.h"
#include "tests/support/Skirmish.h"

namespace {
// A client without anybody who looks, in a battle whose server has gone mad.
struct Madness {
  // SDL reads the driver names when it starts, so they are set before the screen is made.
  Madness() {
    setenv("SDL_VIDEODRIVER", "offscreen", 1), setenv("SDL_AUDIODRIVER", "dummy", 1);
    Clock::hold();
    screen.emplace("fuzz", 114, 64);
    screen->setWatched(false);
    LayerManager::build(screen->stage());
    App::timer.start();
    skirmish.emplace();
  }
  std::optional<Screen> screen;
  std::optional<Skirmish> skirmish;
};

struct Bytes {
  const uint8_t* at;
  size_t left;
  // Takes one byte for a number from 0 to count - 1: byte 250 below 200 gives 50. Without bytes
  // left it gives 0, which ends the loops of the builders. count must not be 0.
  uint32_t below(uint32_t count) { return left ? --left, *at++ % count : 0; }
};

uint32_t unit(Bytes& from) { return std::array{1u, 2u, 11u, 12u, 3u, 77u}[from.below(6)]; }
int32_t cell(Bytes& from) { return static_cast<int32_t>(from.below(14)) - 2; }

// Braced initializers are evaluated from left to right, so the same bytes give the same message
// and a failing input can be replayed.
U10521 attacks(Bytes& from, uint32_t index) {
  U10521 message{.playIdx = index};
  for (uint32_t i = from.below(3); i; --i) {
    U10521AtkPlay step{.id = unit(from), .x = cell(from), .y = cell(from), .mod = from.below(7), .skill = 6 + from.below(5)};
    // Up to three hits; their targetHp is either next to the lowest int or from -60 to 38.
    for (uint32_t hits = from.below(4); hits; --hits)
      step.targetList.push_back({.targetId = unit(from),
                                 .isCrit = from.below(2),
                                 .isSeckill = from.below(2),
                                 .targetHp = from.below(2) ? INT32_MIN + 1 : static_cast<int32_t>(from.below(99)) - 60});
    message.atkPlay.push_back(step);
  }
  for (uint32_t i = from.below(3); i; --i)
    message.units.push_back(
        {.id = unit(from), .hpMax = from.below(9), .hp = cell(from), .x = cell(from), .y = cell(from), .isDie = from.below(2)});
  return message;
}

U10522 story(Bytes& from, uint32_t index) {
  U10522 message{.playIdx = index};
  if (from.below(2)) message.storyTalkPlay = {{unit(from), from.below(3)}};
  if (from.below(2)) message.storyEffectPlay = {{0, from.below(3)}};
  if (from.below(2))
    message.storyUnitPlay = {{.playType = from.below(5),
                              .playSubType1 = from.below(6),
                              .playSubType3 = from.below(200),
                              .unitPlay = {{.id = unit(from),
                                            .baseId = from.below(3),
                                            .group = from.below(4),
                                            .hpMax = 9,
                                            .hp = 9,
                                            .x = cell(from),
                                            .y = cell(from)}}}};
  return message;
}

[[noreturn]] void fail(const char* why) {
  std::cerr << why << std::endl;
  std::abort();
}
}  // namespace

// Whatever it plays in whatever order, the client reaches the last of it, and a result ends the battle whole.
extern "C" int LLVMFuzzerTestOneInput(const uint8_t* data, size_t size) {
  static auto& madness = *new Madness;
  Skirmish& skirmish = *madness.skirmish;
  Bytes from{data, std::min<size_t>(size, 60)};
  if (!Skirmish::begin()) fail("the battle never begins");
  // Indexes start at 1 again with each input, so an entry left from an earlier battle could pass
  // for the one awaited below.
  skirmish.told.clear();
  uint32_t index = 0;
  while (from.left) {
    switch (from.below(8)) {
      case 0: Skirmish::say(U10513{.round = from.below(12)}); break;
      case 1: Skirmish::say(U10526{.idx = {{unit(from)}}}); break;
      case 2: Skirmish::say(U10529{.id = unit(from)}); break;
      case 3: Skirmish::say(U10523()); break;
      case 4: Skirmish::say(story(from, ++index)); break;
      case 5: Loop::pass(from.below(20) / 10.0); break;
      default: Skirmish::say(attacks(from, ++index));
    }
  }
  // Without a numbered message there is nothing to wait for. Otherwise 301 passes of 1 are granted
  // before the battle counts as hung.
  for (int second = 0; index && (skirmish.told.empty() || skirmish.told.back() != static_cast<int>(index)); ++second) {
    if (second > 300) fail("the battle hangs");
    Loop::pass(1);
  }
  Skirmish::say(U10530{.ret = 2});
  if (BattleFacade::dataManager.isBattle || WindowManager::isOpen(WindowName::BATTLE_SCENE_VIEW))
    fail("the battle goes on after its end");
  if (BattleFacade::dataManager.timer.count() || !BattleFacade::armyData.allArmies().empty())
    fail("something of the battle stays");
  Loop::pass(2);
  static size_t most = 0;
  static int runs = 0;
  // The thirtieth run sets the mark, its live objects plus 200. The runs before it are not
  // measured; later ones must not exceed it.
  if (++runs == 30) most = Object::live() + 200;
  if (runs > 30 && Object::live() > most) fail("something grows");
  return 0;
}
