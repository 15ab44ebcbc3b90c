#include <algorithm>
#include <cmath>

#include "game/tables/Attributes.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"
#include "sample/tables/World.h"

namespace {
using Curves::Curve;

constexpr std::array<Curve, 5> heroPoints{{{260, 46, 0.35}, {60, 9, 0.06}, {40, 6.5, 0.045}, {4, 1.3}, {4, 1.2}}};
constexpr std::array<Curve, 5> equipPoints{{{60, 11, 0.06}, {24, 4.2, 0.02}, {18, 3.2, 0.015}, {3, 0.8}, {3, 0.8}}};
constexpr std::array<Curve, 5> advancePoints{{{0, 120, 30}, {0, 25, 6}, {0, 18, 4}, {0, 4, 0.5}, {0, 4, 0.5}}};
constexpr std::array<Curve, 5> starPoints{{{0, 200, 40}, {0, 40, 8}, {0, 28, 6}, {0, 6, 1}, {0, 6, 1}}};

GoodsAttrVo points(const std::array<Curve, 5>& curves, double level, double factor = 1) {
  GoodsAttrVo row;
  for (size_t i = 0; i < curves.size(); ++i)
    row.*GoodsAttrVo::all[i] = static_cast<int32_t>(std::lround(curves[i].at(level) * factor));
  return row;
}

Factors factors(const std::array<int, 5>& hundredths) {
  Factors row;
  for (size_t i = 0; i < hundredths.size(); ++i) row.*GoodsAttrVo::all[i] = hundredths[i];
  return row;
}

// In hundredths: troops, attack, defence, critical, block.
constexpr std::array<int, 5> families[] = {{110, 105, 110, 95, 110}, {105, 110, 105, 100, 105}, {85, 120, 80, 125, 85},
                                           {100, 115, 100, 110, 95}, {80, 125, 75, 110, 80},    {90, 90, 90, 90, 100},
                                           {90, 125, 85, 100, 80}};
constexpr std::array<int, 5> qualities[] = {{80, 80, 80, 90, 90},
                                            {100, 100, 100, 100, 100},
                                            {120, 120, 120, 110, 110},
                                            {145, 145, 145, 125, 125},
                                            {175, 175, 175, 140, 140}};
constexpr std::array<int, 5> slots[] = {{0, 100, 0, 50, 0}, {60, 0, 100, 0, 50}, {40, 0, 30, 100, 0},
                                        {0, 60, 40, 0, 80}, {100, 30, 30, 0, 0}, {60, 40, 40, 20, 20}};

void fillTroops() {
  std::vector<AttrTroopRow> rows;
  for (int family = 1; family <= Curves::families; ++family) {
    for (const int kind : Curves::troopKinds) {
      std::array<int, 5> hundredths = families[family - 1];
      const int rise = 8 * Curves::tier(kind),
                guards = kind / 10 == 12 ? 6 : 0;  // of the two branches one hits harder, one holds longer
      for (int& value : hundredths) value += rise;
      hundredths[0] += guards, hundredths[2] += guards, hundredths[1] -= guards;
      rows.push_back({Curves::troopId(family, kind), factors(hundredths)});
    }
  }
  attrTroop.fill(std::move(rows));
}

// What sets one hero apart from the next of the same quality.
void fillHeroes() {
  std::vector<AttrReviseRow> rows;
  for (const World::Hero& hero : World::heroes()) {
    for (int level = 1; level <= Curves::levels; ++level) {
      const auto bonus = [level](int talent, double weight) {
        return static_cast<int32_t>(std::max(0, talent - 50) * (10 + level) * weight);
      };
      rows.push_back({World::heroId(hero),
                      level,
                      {bonus(hero.lead, 0.15), bonus(std::max(hero.might, hero.mind), 0.04), bonus(hero.mind, 0.02),
                       bonus(hero.might, 0.005), bonus(hero.lead, 0.005)}});
    }
  }
  attrRevise.fill(std::move(rows));
}

void fillLevels(auto& table, int lowest, int highest, const std::array<Curve, 5>& curves) {
  std::vector<typename std::remove_reference_t<decltype(table)>::Row> rows;
  for (int level = lowest; level <= highest; ++level) rows.push_back({level, points(curves, level)});
  table.fill(std::move(rows));
}
}  // namespace

void tables::fillAttributes() {
  fillLevels(attrLev, 1, Curves::levels, heroPoints);
  fillLevels(attrEquipLev, 1, Curves::levels, equipPoints);
  fillLevels(attrAdvance, 0, Curves::advances, advancePoints);
  fillLevels(attrUpstar, 0, Curves::stars, starPoints);
  fillTroops();
  fillHeroes();

  std::vector<AttrQualityRow> byQuality;
  for (int quality = 1; quality <= Curves::qualities; ++quality) byQuality.push_back({quality, factors(qualities[quality - 1])});
  attrQuality.fill(std::move(byQuality));

  std::vector<AttrEquipRow> byType;
  std::vector<AttrEquipReRow> refined;
  for (int type = ItemType::WEAPON; type <= ItemType::RIDE; ++type) {
    byType.push_back({type, factors(slots[type - ItemType::WEAPON])});
    for (int quality = 1; quality <= Curves::qualities; ++quality) {
      for (int level = 1; level <= Curves::refines; ++level) {
        GoodsAttrVo row = points(equipPoints, 4 * level, 0.2 * quality);
        for (const auto attribute : GoodsAttrVo::all) row.*attribute = row.*attribute * byType.back().factors.*attribute / 100;
        refined.push_back({type, quality, level, row});
      }
    }
  }
  attrEquip.fill(std::move(byType));
  attrEquipRe.fill(std::move(refined));
}
