/*
 * Answers questions about buildings from one constant table, searched by building, code or guide
 * id. The first match counts, and a value without a row gives an empty rule: 0 for code and
 * building, and a size of zero.
 */
#include "features/city/CityRule.h"

#include "game/tables/City.h"
#include "game/window/SystemOpen.h"

namespace {
struct Rule {
  int building = 0, code = 0;
  Point size;
  std::string_view guideId = "";
};
// Rows without a fourth entry keep an empty guideId.
constexpr Rule rules[] = {
    {BuildId::HALL, SystemOpenType::ADMINISTRATIVE, {191, 166}, "bc10"},
    {BuildId::HERO_HALL, SystemOpenType::SERGEANCY, {231, 167}},
    {BuildId::ARSENAL, SystemOpenType::ARSENAL, {205, 155}, "bb10"},
    {BuildId::BARRACK, SystemOpenType::BARRACK, {190, 142}, "bm10"},
    {BuildId::FORGE, SystemOpenType::FORGING, {221, 189}, "bd10"},
    {BuildId::ALLIANCE, SystemOpenType::RUINS, {171, 109}, "bh10"},
    {BuildId::STORAGE, SystemOpenType::STORAGE, {129, 103}},
    {BuildId::FARM, SystemOpenType::FARMLAND, {146, 103}, "bn10"},
    {BuildId::MARKET, SystemOpenType::MARKET, {154, 109}, "bs10"},
};

// Value is deduced from column alone; the value to look for then converts to it.
template <class Value>
Rule ruleOf(Value Rule::* column, std::type_identity_t<Value> value) {
  const Rule* found = std::ranges::find(rules, value, column);
  return found == std::end(rules) ? Rule{} : *found;
}
}  // namespace

int CityRule::getOpenId(int building) { return ruleOf(&Rule::building, building).code; }
int CityRule::getLevelOpen(int code) { return ruleOf(&Rule::code, code).building; }
bool CityRule::getIsCityOpen(int building) { return systemOpen.isOpen(getOpenId(building)); }
Point CityRule::getBuildWH(int building) { return ruleOf(&Rule::building, building).size; }
std::string_view CityRule::getGuideId(int building) { return ruleOf(&Rule::building, building).guideId; }
// An empty id has to be caught here: it would match HERO_HALL, the first row without a guide id.
int CityRule::getGuided(std::string_view guideId) { return guideId.empty() ? 0 : ruleOf(&Rule::guideId, guideId).building; }
