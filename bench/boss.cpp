// What a frame of the world boss's map costs, with all its figures, while every second the damage of 500 players comes in.
#include "game/window/names/Boss.h"
#include "bench/Client.h"
#include "bench/Measure.h"
#include "features/boss/worldBoss/WorldBoss.h"
#include "game/protocol/CommandCollector.h"
#include "game/window/WindowManager.h"

namespace {
template <class Message>
void say(const Message& message) {
  App::socket.dispatch(*CommandCollector::decode('U', *CommandCollector::encode(message)).message);
}

// Damage is spread without ties, because 7919 and 5000 share no factor: in second 3, player 1 has
// 300 + 2919 = 3219. The starting health of 4'000'000'000 still fits into 32 bits.
U12401 fighters(uint32_t second) {
  U12401 state{.allHp = 4'000'000'000, .nowHp = 4'000'000'000u - second * 1000, .roleNum = 500};
  for (uint32_t i = 0; i < 500; ++i)
    state.list.push_back({{i + 1, "dev", i % 3}, "主公" + std::to_string(i), second * 100 + i * 7919 % 5000});
  return state;
}
}  // namespace

int main() {
  BenchClient client;
  BenchClient::loadScene();

  WorldBossFacade::init();
  say(U12400{.isOpen = 1, .type = 1, .nowHp = 1, .ts = {4'000'000'000}});
  WindowManager::openWindow(WindowName::WORLD_BOSS_PANEL);
  BenchClient::until([] { return WindowManager::isOpen(WindowName::WORLD_BOSS_PANEL); });
  // An open window may still lack pictures, so these passes give its figures time to arrive before
  // measuring.
  for (int i = 0; i < 300; ++i) Loop::pass(1 / 60.0);

  uint32_t frames = 0;
  int calls = 0, quads = 0;
  const double busy = Measure::best(
      [&] {
        // The increment comes before the division, so frame 0 sends second 0 and frame 60 sends
        // second 1. A round of 240 frames takes in four such messages.
        if (frames++ % 60 == 0) say(fighters(frames / 60));
        Loop::pass(1 / 60.0);
        calls = std::max(calls, client.screen.painter().stats().drawCalls);
        // Keeps the highest count of any frame, for the check that the figures were really drawn.
        quads = std::max(quads, client.screen.painter().stats().quads);
      },
      240);
  bool fine = Measure::atMost("boss: ms a frame, all figures and 500 players", busy, 1);
  fine &= Measure::atMost("boss: draw calls", calls, 25);
  fine &= Measure::atLeast("boss: pictures a frame", quads, 100);  // else not all of them were there
  return fine ? 0 : 1;
}
