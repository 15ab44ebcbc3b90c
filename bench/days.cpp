// Twenty days of a lord who does all that there is to do. Beside each other: what a day of each feature brings, what things cost,
// and how strong the enemies are whom he meets.
#include "bench/Lord.h"
#include "bench/Measure.h"
#include "game/goods/HeroLevels.h"
#include "game/tables/Growth.h"

using namespace standin;

namespace {
constexpr int days = 20, levels[] = {20, 40, 60};

void print(const std::string& name, const Holdings& day) {
  std::printf("  %-11s", name.c_str());
  for (const int64_t amount : day) std::printf(" %9lld", static_cast<long long>(amount));
  std::printf("\n");
}

void showIncome(const Ledger& ledger) {
  std::printf("  %-11s", "a day of");
  for (const char* name : Holdings::names) std::printf(" %9s", name);
  std::printf("\n");
  for (const auto& [feature, day] : ledger) print(feature, day);
}

void showPrices(standin::Player& lord) {
  const int level = static_cast<int>(lord.record.lev);
  int64_t city = 0;
  for (const Building& building : lord.state<City>().buildings) {
    const BuildRow& step = buildData.row(building.id, level);
    city += step.upCoin + step.upFood;
  }
  std::printf(
      "  silver for the hall %d, the whole city %lld, a purple hero's level %d, his weapon's %d; an army has %u soldiers\n",
      buildData.row(BuildId::HALL, level).upCoin, static_cast<long long>(city), HeroLevels::price(4, level, level + 1),
      equipUp.row(ItemType::WEAPON, 4, level).needCoin, ownArmy(lord).troops());
}

// What no day may bring more of, or the mall has nothing to sell.
bool keepsItsWorth(const Ledger& ledger) {
  Holdings gains;
  int64_t most = 0;
  for (const auto& [feature, day] : ledger) {
    for (size_t kind = 0; kind < day.size(); ++kind) gains[kind] += std::max<int64_t>(0, day[kind]);
    most = std::max(most, day[Holdings::silver]);
  }
  const auto part = static_cast<double>(most) / static_cast<double>(gains[Holdings::silver]);
  bool fine = Measure::atMost("  days: the part of its silver that comes from one feature", part, 0.65);
  fine &= Measure::atMost("  days: its recruiting orders", static_cast<double>(gains[Holdings::orders]), 30);
  return fine & Measure::atMost("  days: its polishing stones", static_cast<double>(gains[Holdings::stones]), 600);
}

double strengthOf(const BattleArmy& army) {  // counted as a lord's own
  double sum = 0;
  for (const U10510AtkUnits& unit : army.units) sum += (unit.hpMax + 1.96 * unit.atk + 1.5 * unit.def) / 5;
  return sum;
}
}  // namespace

int main() {
  BenchLord bench;
  bool fine = true;
  const int* next = levels;
  for (int day = 1; day <= days; ++day) {
    const Ledger ledger = bench.playDay();
    const U10000& is = bench.lord.record;
    const LevelRow& stage = bench.nextStage();
    std::printf("day %d: level %u, %u strong; those of stage %d are %.0f\n", day, is.lev, is.fight, stage.stepId,
                strengthOf(campaignArmy(stage)));
    if (next == std::end(levels) || static_cast<int>(is.lev) < *next) continue;
    ++next;
    showIncome(ledger), showPrices(bench.lord);
    fine &= keepsItsWorth(ledger);
  }
  return fine && next == std::end(levels) ? 0 : 1;
}
