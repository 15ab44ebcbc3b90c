/*
 * Plays a battle without any connection. The constructor writes a map, fills the tables and
 * listens for finished steps; begin then says the header and U10511 and turns the loop until the
 * battle has started. After that a test says rounds made with attacks and hit, and waits with
 * until for their indexes to turn up in told. Messages are encoded and decoded on their way, so
 * the battle gets them as they would come off the wire.
 */
#pragma once
#include <chrono>

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "game/protocol/BattleEnd.h"
#include "game/protocol/CommandCollector.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Goods.h"
#include "game/tables/Story.h"
#include "game/window/WindowManager.h"
#include "runtime/Loop.h"
#include "runtime/data/Amf3.h"
#include "tests/support/TestFiles.h"

// Two units a side on a bare field, and a server that says what the test wants: 1 and 2 attack, 11 and 12 defend.
struct Skirmish : Object {
  // Rows of skillData: the first costs 80 fury, the second has an effect of its own, and the third
  // has none.
  static constexpr int furySkill = 7, blow = 8, silent = 9;
  TestFiles files;
  std::vector<int> told;  // up to which index all has been played

  Skirmish() {
    files.write("assets/map/mapData/1.map",
                Amf3::write(Amf3Object{"vo.MapData", {{"assetsId", 1}, {"gridX", 11}, {"gridY", 85}}}));
    fillTables();
    // A static, so that init runs once in the process however many skirmishes are built.
    [[maybe_unused]] static const bool hears = (BattleFacade::init(), true);
    App::gameBus.registerMsg(BattleMsg::ONE_STEP_END, {this, [this](int index) { told.push_back(index); }});
  }

  // Windows go first, while the game data they may show is still there.
  ~Skirmish() override { WindowManager::disposeAllWindow(), GameDataManager::disposeGameData(); }

  template <class Message>
  static void say(const Message& message) {
    App::socket.dispatch(*CommandCollector::decode('U', *CommandCollector::encode(message)).message);
  }

  static U10510 header(int type = 3) {
    U10510 header;
    header.type = type, header.sceneId = 1;
    header.attacker.push_back({"刘备"}), header.defender.push_back({"张角"});
    const auto add = [](auto& units, uint32_t id, uint32_t group, int column, int row) {
      auto& unit = units.emplace_back();
      unit.id = id, unit.group = unit.baseId = group, unit.type = unit.show = 1;
      unit.hpMax = unit.hp = 100;
      unit.posIdx = unit.y = row, unit.x = column;
    };
    // Row 1 gives units 1 and 11, row 2 gives 2 and 12; attackers stand in column 3, defenders in
    // column 7. The group serves as baseId too, so it must be a heroId in fillTables.
    for (const int row : {1, 2}) {
      add(header.atkUnits, row, 1, 3, row);
      add(header.defUnits, row + 10, 2, 7, row);
      // Below the 80 that the fury skill asks for.
      header.atkUnits.back().fury = 50;
    }
    return header;
  }
  // Files come in their own time, which the client's clock knows nothing of.
  static bool until(auto met) {
    // The limit is ten seconds of real time, while each pass moves the client's clock by a
    // sixtieth of a second.
    const auto end = std::chrono::steady_clock::now() + std::chrono::seconds(10);
    while (!met() && std::chrono::steady_clock::now() < end) Loop::pass(1 / 60.0);
    // Asked once more, so that what the last pass brought still counts.
    return met();
  }
  // Up to the first blow.
  static bool begin(const U10510& header = Skirmish::header()) {
    say(header);
    say(U10511());
    return until([] { return BattleFacade::dataManager.isStartBattle; });
  }

  static U10521 attacks(uint32_t index, std::vector<U10521AtkPlay> steps, std::vector<U10521Units> units = {}) {
    return U10521{.playIdx = index, .atkPlay = std::move(steps), .units = std::move(units)};
  }
  // A step with a single target. For several, add to its targetList.
  static U10521AtkPlay hit(uint32_t actor, int x, int y, uint32_t target, uint32_t skill = blow) {
    return {.id = actor, .x = x, .y = y, .skill = skill, .targetList = {{.targetId = target, .targetHp = -30}}};
  }

 private:
  static void fillTables() {
    // Hero 1 restrains army type 2, which is the type of hero 2, so the attackers have the
    // advantage.
    unitData.fill({{.heroId = 1, .unitType = 1, .baseArmyType = 1, .quality = 5, .restrainArmyType = 2},
                   {.heroId = 2, .unitType = 1, .baseArmyType = 2}});
    atkData.fill({{.heroId = 1, .furySkill = furySkill, .cardId = 1}, {.heroId = 2}});
    SkillRow fury, plain, bare;
    fury.id = furySkill, fury.skill_type = 1, fury.fury = 80, fury.res_effect3 = "skill_fury";
    plain.id = blow, plain.res_effect3 = "skill_blow";
    bare.id = silent;
    skillData.fill({fury, plain, bare});
    storyTalk.fill({{.id = 1, .msg = "来者何人"}});
    storyEff.fill({{.id = 1, .type = 2, .delay = 800}});
  }
};
