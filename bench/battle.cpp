// What a frame of a battle costs with eighteen units and every effect at once, and how soon its first one comes.
#include <chrono>

#include "bench/Client.h"
#include "bench/Measure.h"
#include "features/battle/BattleFacade.h"
#include "game/protocol/BattlePlay.h"
#include "game/protocol/CommandCollector.h"
#include "game/socket/GameSocketManager.h"

namespace {
constexpr uint32_t side = 9;

// Encodes and decodes before dispatching, so listeners get the message in the form it has after a
// trip over the wire.
template <class Message>
void say(const Message& message) {
  App::socket.dispatch(*CommandCollector::decode('U', *CommandCollector::encode(message)).message);
}

U10510 header() {
  U10510 header{.type = 3, .sceneId = 1};
  const auto unit = [](auto& unit, uint32_t group, uint32_t i) {
    // Group 1 takes rows 9 to 17 and group 2 rows 18 to 26, so the table needs at least 27. Each
    // side stands in a 3 by 3 block: unit 4 of group 2 gets x 8 and y 2.
    const UnitRow& kind = unitData.rows()[group * side + i];
    unit.id = 100 * group + i, unit.group = group, unit.type = unit.show = 1, unit.baseId = kind.heroId, unit.name = kind.name;
    unit.subTroop = kind.baseArmyType, unit.hpMax = unit.hp = 1'000'000, unit.posIdx = static_cast<int>(i) + 1;
    unit.x = static_cast<int>((group == 1 ? 1 : 7) + i % 3), unit.y = static_cast<int>(1 + i / 3);
  };
  for (uint32_t i = 0; i < side; ++i) unit(header.atkUnits.emplace_back(), 1, i), unit(header.defUnits.emplace_back(), 2, i);
  return header;
}

// With its files in memory.
double firstPictureMs() {
  // Timed by the real clock and not by CPU time, since waiting counts here too.
  const auto begin = [] {
    const auto start = std::chrono::steady_clock::now();
    say(header()), say(U10511());
    BenchClient::until([] { return BattleFacade::dataManager.isBattleScene; });
    Loop::pass(1 / 60.0);
    return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  };
  // The first run brings the files into memory and its time is dropped.
  begin();
  return begin();
}

// Everybody is hit by a fury skill, and bears every buff.
void uproar() {
  // The result is dereferenced at once, so the table must hold a skill of type 1.
  const SkillRow& skill = *std::ranges::find(skillData.rows(), 1, &SkillRow::skill_type);
  for (const auto& [id, unit] : BattleArmyDataManager::Units(BattleFacade::armyData.allArmies())) {
    for (const auto kind : {FieldUnit::RAISE_HAND, FieldUnit::HIT, FieldUnit::DOWN}) unit->playSkillEffect(skill, kind);
    for (const BuffRow& buff : buffData.rows()) unit->playBuffEffect(buff.id);
    unit->beAttack(0, {.isCrit = 1, .targetHp = -1234});
  }
}
}  // namespace

int main() {
  bool fine = Measure::atMost("battle: peak memory of the client, MB", Measure::clientMegabytes("battle.road"), 300);
  BenchClient client;
  BenchClient::loadScene();
  BattleFacade::init();

  fine &= Measure::atMost("battle: ms from the header to the first picture", firstPictureMs(), 500);
  // The frames measured below are to be those of a battle that has started.
  BenchClient::until([] { return BattleFacade::dataManager.isStartBattle; });
  int frames = 0, calls = 0;
  const double busy = Measure::best(
      [&] {
        // A round of 240 frames holds eight uproars, so even the quietest round carries the full
        // load.
        if (frames++ % 30 == 0) uproar();
        Loop::pass(1 / 60.0);
        calls = std::max(calls, client.screen.painter().stats().drawCalls);
      },
      240);
  // With &= the remaining figures are still measured and printed after one falls short.
  fine &= Measure::atMost("battle: ms a frame, 18 units and all effects", busy, 1);
  fine &= Measure::atMost("battle: draw calls", calls, 25);
  return fine ? 0 : 1;
}
