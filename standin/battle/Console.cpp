/*
 * Adds a console command that turns the typed words into a BattleOrder and hands it to
 * startBattle. The player's own army meets a wild one, scaled to his recorded strength. What he
 * wins is left to the settle callback, which runs only later and so gets player and result as
 * arguments and captures nothing.
 */
#include "game/tables/BattleCodes.h"
#include "game/tables/Campaign.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/battle/Battle.h"
#include "standin/features/Bag.h"

namespace standin {
namespace {
// The lord speaks and friends join him, the enemy answers with fire, and an old scene is told.
std::map<int, U10522> quarrel() {
  // GO follows COME and so is 2, like FADING; the first two go into playType, FADING into
  // playSubType1.
  enum { COME = 1, GO, FADING = 2 };
  const U10510AtkUnits friends = wildArmy(100, 1, 3, 1).units.front();
  U10522 challenge, answer, scene;
  challenge.storyTalkPlay = {{1, 2031}};
  // clang-format off
  challenge.storyUnitPlay = {{.playType = COME, .unitPlay = {{.id = 60, .baseId = friends.baseId, .name = friends.name, .type = 1,
                                                              .group = ATTACK_SIDE, .subTroop = friends.subTroop, .hpMax = 100,
                                                              .hp = 100, .show = 1, .x = 2, .y = 5}}}};
  // clang-format on
  scene.storyUnitPlay = {{.playType = GO, .playSubType1 = FADING, .unitPlay = {{.id = 60}}}};
  answer.storyTalkPlay = {{101, 2032}}, answer.storyEffectPlay = {{101, 11}};
  scene.storyEffectPlay = {{1, 101}};
  // The keys are rounds. Unit 60 comes in round 1 and goes in round 3, so both scenes must use the
  // same id.
  return {{1, challenge}, {2, answer}, {3, scene}};
}
}  // namespace

void features::battleConsole() {
  command("battle",
          "[TYPE [STRENGTH [ENEMIES [SEED]]]] [story]: a fight of this type (3) against so many percent (70) of the own army's "
          "strength",
          [](Player& player, std::istream& words) {
            int numbers[] = {3, 70, 5, static_cast<int>(player.realm.now().seconds)};
            std::string word;
            bool told = false;
            // "story" may stand anywhere and takes no number's place: "3 story 120" sets type 3
            // and 120 percent and leaves 5 enemies. Words after the fourth number are ignored, and
            // stoi throws on one that doesn't begin with a number.
            for (int* number = numbers; words >> word;) {
              if (word == "story") told = true;
              else if (number < std::end(numbers)) *number++ = std::stoi(word);
            }
            const auto [type, percent, enemies, seed] = numbers;
            // The cast comes before the remainder, so a negative seed too gives a scene from 1 to
            // 4; seed 7 gives 4.
            BattleOrder order{.type = type, .sceneId = 1 + static_cast<uint32_t>(seed) % 4, .seed = static_cast<uint32_t>(seed)};
            order.attacker = ownArmy(player);
            if (order.attacker.units.empty()) throw std::invalid_argument("nobody stands in the army");
            // A fight of 10000 at 70 percent gives 7000 for all enemies together.
            order.defender =
                wildArmy(player.record.fight * percent / 100.0, enemies, order.seed, static_cast<int>(player.record.lev));
            if (told) order.stories = quarrel();
            order.settle = [](Player& winner, U10530& result) {
              if (!result.ret) return;
              result.coin = winner.gain({GoodsType::COIN, 200});
              const auto rewards = levelData.rows().front().passRewards.list();
              const auto spoils = std::ranges::find(rewards, GoodsType::ITEM, &RewardTuple::type);
              // Without an item among the first level's rewards, the victory brings the coin
              // alone.
              if (spoils == rewards.end()) return;
              receive(winner, {*spoils});
              result.dropList.push_back({spoils->type, spoils->val1, spoils->val2, spoils->val3});
            };
            startBattle(player, std::move(order));
            return "the armies meet";
          });
}

}  // namespace standin
