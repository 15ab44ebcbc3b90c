#pragma once
#include <span>
#include <string>
#include <string_view>
#include <vector>

// The people and things of the sample world, from which its tables are made.
namespace World {

struct Hero {
  const char* name;
  int quality, troop;
  int might, mind, lead;  // out of 100: attack and critical, defence and block, troops
  const char* describe;
  const char* fury;
  int whom, leaves;  // a SkillTarget and a BuffId: what the skill does
  const char* how;   // "{0}" stands for whom it meets
};
std::span<const Hero> heroes();  // the best first

struct Bond {
  const char *name, *desc;
  const char* heroes;  // their names, parted by blanks
};
std::span<const Bond> bonds();

struct Equip {
  int type, quality;
  const char *name, *describe;
  const char* owner = nullptr;  // the hero who has a bond with it
  const char *bond = nullptr, *bondDesc = nullptr;
};
std::span<const Equip> equips();  // by type, in each type the plainest first

struct Chapter {
  const char *name, *boss, *officer;
  const char* signs;  // of its stages: battle, camp, city, fire, river or scheme, the officer, the boss
  const char* stages[10];
};
std::span<const Chapter> chapters();

// Ids. A soul's and a chip's follow from those of the card or piece that they make.
int heroId(std::string_view name);
int heroId(const Hero& hero);
int equipId(const Equip& equip);
constexpr int soulOf(int heroId) { return heroId + 10000; }
constexpr int chipOf(int equipId) { return equipId + 10000; }
constexpr int lordMan = 19100, lordWoman = 19200;  // of the lowest quality; the next ones follow
constexpr int recruits = 15700;                    // four cards that are there to be devoured
constexpr int lordQualities[] = {2, 3, 4, 5};

}  // namespace World
