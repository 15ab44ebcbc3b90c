/*
 * Checks the line-up of a battle in two parts: heroes dragged between the places of a grid, and
 * two sides compared row by row. Both take their units from unitOf, whose kinds 1 to 3 beat one
 * another in a circle. Places are numbered down the columns, four to a column, so 1, 5 and 9 share
 * the top row and 1 to 4 stand foremost.
 */
#include "features/battle/embattle/EmbattleBasePanel.h"
#include "features/battle/embattle/EmbattleLanes.h"
#include "tests/support/Finger.h"

namespace {
using EmbattleLanes::Advice, EmbattleLanes::Restraint;

// Each kind of troops has a unit of its number, and beats the next kind: 1 beats 2, 2 beats 3, 3 beats 1; 4 beats nobody.
Ref<ArmyVo> unitOf(int troop, int posIdx = 0) {
  // The table outlives the call, so it is filled only while it is still empty.
  if (unitData.rows().empty())
    unitData.fill({{.heroId = 1, .baseArmyType = 1, .restrainArmyType = 2},
                   {.heroId = 2, .baseArmyType = 2, .restrainArmyType = 3},
                   {.heroId = 3, .baseArmyType = 3, .restrainArmyType = 1},
                   {.heroId = 4, .baseArmyType = 4}});
  const auto unit = make<ArmyVo>(U10510AtkUnits{.id = static_cast<uint32_t>(troop), .baseId = static_cast<uint32_t>(troop)});
  unit->posIdx = posIdx;
  return unit;
}

using LineUp = Finger;
}  // namespace

TEST_F(LineUp, HeroesFollowTheFingerAndChangePlaces) {
  const struct {
    const char* what;
    int from;
    Point to;                   // in the grid, whose first column is the right one
    std::vector<int> expected;  // where the heroes of the places 1, 2 and 6 stand then
  } drags[] = {
      {"onto a free place", 1, {55, 52}, {9, 2, 6}},
      {"onto another's, who takes theirs", 1, {165, 157}, {6, 2, 1}},
      {"a little above the highest row", 2, {275, -60}, {2, 1, 6}},
      {"far above it", 2, {275, -110}, {1, 2, 6}},
      {"below", 6, {165, 425}, {1, 2, 6}},
      {"beside", 6, {335, 157}, {1, 2, 6}},
      {"a little to the left", 6, {-60, 157}, {1, 2, 10}},
      {"far to the left", 6, {-110, 157}, {1, 2, 6}},
  };
  for (const auto& [what, from, to, expected] : drags) {
    SCOPED_TRACE(what);
    EmbattleBasePanel& grid = layer->add(make<EmbattleBasePanel>(ATTACK_SIDE, "embattle"));
    const Point corner{200, 150};
    grid.moveTo(corner.x, corner.y);
    int moves = 0;
    grid.onMove = [&] { ++moves; };
    grid.update({{unitOf(1, 1)}, {unitOf(2, 2)}, {unitOf(3, 6)}}, true);
    // Cells are 110 by 105, so {55, 52} is the middle of one. The drag leaves the finger down; the
    // hero is dropped by the Ended of the first finger, after the second has come and gone.
    drag(corner + grid.cell(from) + Point{55, 52}, corner + to);
    finger(Touch::Began, corner + grid.cell(2) + Point{55, 52}, 1);  // a second finger moves nothing
    finger(Touch::Ended, corner + to, 1);
    finger(Touch::Ended, corner + to);
    std::vector<int> places;
    for (const auto& hero : grid.heroList()) places.push_back(hero->posIndex);
    EXPECT_EQ(places, expected);
    // A drop that changes no place is reported as well.
    EXPECT_EQ(moves, 1);
    layer->removeAll();
  }
}

TEST(EmbattleLanes, TheForemostOfARowAreComparedAndHelped) {
  // A Restraint holds the row, counted from 0, and whether the attacker beats the defender: in the
  // second case 1 meets 2 in row 0, true, and 3 meets 2 in row 1, false. An Advice holds the place
  // to leave and the place to take: place 8 lies in row 3, whose front is 4, so the attacker goes
  // from 1 to 4.
  const struct {
    const char* what;
    std::vector<std::pair<int, int>> attackers, defenders;  // place, troop
    std::vector<Restraint> shown;
    std::optional<Advice> advice;
  } cases[] = {
      {"a row with one side only", {{1, 1}}, {{2, 4}}, {}, {}},
      {"each row for itself", {{1, 1}, {2, 3}}, {{1, 2}, {2, 2}}, {{0, true}, {1, false}}, {}},
      {"who stands behind doesn't count", {{1, 4}, {5, 1}}, {{1, 4}, {5, 2}}, {}, {}},
      {"whoever comes behind may help in front", {{1, 4}, {5, 1}}, {{1, 2}}, {}, Advice{5, 1}},
      {"the lowest row is helped first", {{1, 1}}, {{2, 2}, {8, 2}}, {}, Advice{1, 4}},
      {"who is useful already stays", {{1, 1}}, {{1, 2}, {2, 2}}, {{0, true}}, {}},
  };
  for (const auto& [what, attackers, defenders, shown, advice] : cases) {
    SCOPED_TRACE(what);
    // The sides hold plain pointers, so this must keep the units alive until both checks are done.
    std::vector<Ref<ArmyVo>> units;
    const auto side = [&](const auto& places) {
      EmbattleLanes::Side side;
      for (const auto& [place, troop] : places) side.push_back({place, units.emplace_back(unitOf(troop)).get()});
      return side;
    };
    const EmbattleLanes::Side ours = side(attackers), theirs = side(defenders);
    EXPECT_EQ(EmbattleLanes::restraints(ours, theirs), shown);
    EXPECT_EQ(EmbattleLanes::advice(ours, theirs), advice);
  }
}
