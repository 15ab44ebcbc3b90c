#include <algorithm>

#include "game/goods/Polish.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"

namespace {
void fillEquip() {
  constexpr int stones[] = {0, 0, 0, 0, 8, 20};  // as the window says: from purple on
  std::vector<EquipUpRow> ups;
  std::vector<EquipReRow> refines;
  std::vector<EquipSaleRow> sales;
  for (int type = ItemType::WEAPON; type <= ItemType::RIDE; ++type) {
    for (int quality = 1; quality <= Curves::qualities; ++quality) {
      for (int level = 1; level <= Curves::levels; ++level) {
        if (level < Curves::levels) ups.push_back({type, quality, level, level + 1, Curves::strengthen(quality, level)});
        sales.push_back({type, quality, level, 100 * quality * quality + Curves::strengthened(quality, level) / 2,
                         stones[quality] ? stones[quality] + level * quality / 25 : 0});
      }
      for (int level = 0; level < Curves::refines; ++level) {
        refines.push_back(
            {type, quality, level, Curves::refine(quality, level), Curves::refineCopies(level), std::max(30, 100 - 5 * level)});
      }
    }
  }
  equipUp.fill(std::move(ups));
  equipRe.fill(std::move(refines));
  equipSale.fill(std::move(sales));
}

void fillTreasures() {
  std::vector<EquipUpGemRow> ups;
  for (const int type : {ItemType::ARTS, ItemType::BOOK, ItemType::TREASURE}) {
    for (int quality = 1; quality <= Curves::qualities; ++quality) {
      for (int level = 1; level <= Curves::levels; ++level) {
        const int need = Curves::swallowed(quality, level + 1) - Curves::swallowed(quality, level);
        ups.push_back({type, quality, level, need, Curves::treasureWorth(quality, level)});
      }
    }
  }
  equipUpGem.fill(std::move(ups));
}

void fillPolish() {
  polishData.fill({{1, 10, 5000, 0}, {2, 25, 12000, 0}, {3, 25, 0, 50}});
  constexpr int highest[] = {200, 450, 900, 1800, 3200};
  std::vector<PolishStarConfig> stars;
  for (int type = PolishType::HEALTH; type <= PolishType::BLOCK; ++type) {
    for (int quality = 1; quality <= Curves::qualities; ++quality) stars.push_back({type, quality, highest[quality - 1]});
  }
  polishStars.fill(std::move(stars));
}

void fillAdvances() {
  constexpr Curves::Curve food{400, 300, 60}, coin{800, 700, 150};
  std::vector<CardAdvanceRow> advances;
  for (int quality = 4; quality <= Curves::qualities; ++quality) {
    int spent = 0;
    for (int level = 0; level <= Curves::advances; ++level) {
      const int tokens = level < Curves::advances ? Curves::advanceTokens(quality, level) : 0;
      const std::string learnt = level && level % 3 == 0 ? std::to_string(Curves::advanceSkill(level)) : "";
      advances.push_back({quality, level, food.whole(level), coin.whole(level), tokens, quality - 2 + spent / 2, learnt});
      spent += tokens;
    }
  }
  cardAdvance.fill(std::move(advances));
}

void fillTroops() {
  constexpr Curves::Curve food{200, 120, 9}, seconds{60, 90, 2};
  constexpr Curves::Curve hp{0, 24, 0.1}, attack{0, 5}, defense{0, 4}, point{0, 0.5};
  std::vector<TroopUpRow> ups;
  std::vector<AttrTechRow> techs;
  for (int type = 1; type <= Curves::families; ++type) {
    for (int level = 0; level <= Curves::levels; ++level) {
      if (level < Curves::levels) ups.push_back({type, level, level + 1, seconds.whole(level), food.whole(level)});
      techs.push_back(
          {type, level, hp.whole(level), attack.whole(level), defense.whole(level), point.whole(level), point.whole(level)});
    }
  }
  troopUp.fill(std::move(ups));
  attrTech.fill(std::move(techs));
}
}  // namespace

void tables::fillCosts() {
  fillEquip();
  fillTreasures();
  fillPolish();
  fillAdvances();
  fillTroops();

  std::vector<CardSaleRow> sales;
  for (int quality = 1; quality <= Curves::qualities; ++quality) {
    for (int level = 1; level <= Curves::levels; ++level)
      sales.push_back({quality, level, 100 * quality * quality + 20 * quality * level});
  }
  cardSale.fill(std::move(sales));

  std::vector<LevupRoleRow> lords;
  for (int level = 1; level <= Curves::levels; ++level) lords.push_back({level, Curves::Curve{50, 60, 12}.whole(level)});
  levupRole.fill(std::move(lords));
}
