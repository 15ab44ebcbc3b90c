#include <algorithm>

#include "game/tables/Reborn.h"
#include "sample/tables/Curves.h"
#include "sample/tables/Fill.h"

namespace {
constexpr double kept = 0.8;  // of what was spent comes back

int back(double spent) { return static_cast<int>(kept * spent); }

// Experience in as few cards as it takes; a card's worth is that of its level.
template <size_t N>
std::array<int, N> cards(double experience, const std::array<int, N>& worth) {
  std::array<int, N> counts{};
  int left = back(experience);
  for (size_t i = N; i-- > 0;) counts[i] = left / worth[i], left %= worth[i];
  return counts;
}

template <class Row>
void byQualityAndLevel(auto& table, int lowest, int highest, auto make) {
  std::vector<Row> rows;
  for (int quality = 1; quality <= Curves::qualities; ++quality) {
    for (int level = lowest; level <= highest; ++level) rows.push_back(make(quality, level));
  }
  table.fill(std::move(rows));
}
}  // namespace

void tables::fillReborn() {
  const std::array recruits{Curves::devoured(2, 5), Curves::devoured(3, 10), Curves::devoured(4, 15), Curves::devoured(5, 35)};
  byQualityAndLevel<RebornCardRow>(rebornCard, 1, Curves::levels, [&](int quality, int level) -> RebornCardRow {
    const auto [a, b, c, d] = cards<4>(Curves::heroExp(quality, level), recruits);
    return {quality, level, a, b, c, d};
  });
  byQualityAndLevel<RebornTreasureRow>(rebornTreasure, 1, Curves::levels, [](int quality, int level) -> RebornTreasureRow {
    const auto [a, b] = cards<2>(Curves::swallowed(quality, level), {Curves::treasureWorth(3, 10), Curves::treasureWorth(4, 35)});
    return {quality, level, a, b};
  });
  byQualityAndLevel<RebornStrengthRow>(rebornStrength, 1, Curves::levels, [](int quality, int level) -> RebornStrengthRow {
    return {quality, level, back(Curves::strengthened(quality, level))};
  });
  byQualityAndLevel<RebornReEqmRow>(rebornReEqm, 1, Curves::refines, [](int quality, int level) -> RebornReEqmRow {
    int coin = 0, copies = 0;
    for (int i = 0; i < level; ++i) coin += Curves::refine(quality, i), copies += Curves::refineCopies(i);
    return {quality, level, back(coin), back(copies)};
  });
  byQualityAndLevel<RebornAdvanceRow>(rebornAdvance, 1, Curves::advances, [](int quality, int level) -> RebornAdvanceRow {
    int tokens = 0;
    for (int i = 0; i < level; ++i) tokens += Curves::advanceTokens(quality, i);
    return {quality, level, back(tokens)};
  });
  byQualityAndLevel<RebornUpstarRow>(rebornUpstar, 1, Curves::stars, [](int quality, int level) -> RebornUpstarRow {
    int copies = 0, souls = 0;
    for (int i = 0; i < level; ++i) copies += Curves::starCopies(i), souls += std::max(0, Curves::starSouls(quality, i));
    return {quality, level, back(copies), back(souls)};
  });

  std::vector<RebornTroopRow> troops;
  for (int family = 1; family <= Curves::families; ++family) {
    for (const int kind : Curves::troopKinds) {
      if (const int tier = Curves::tier(kind)) troops.push_back({Curves::troopId(family, kind), back(10 * tier * (tier + 1))});
    }
  }
  rebornTroop.fill(std::move(troops));
}
