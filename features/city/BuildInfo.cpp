/*
 * Turns a building's table rows into the figures that its bars show. getBuildBarList reads which
 * types of bar the building has and asks valueOf for the amount at the present level and, where
 * there is one, at the next. Some amounts come from GameManager::alliance instead of the tables,
 * so the list is a snapshot. The title picture is found apart from this, in a fixed list.
 */
#include "features/city/BuildInfo.h"

#include "game/core/GameManager.h"

namespace {
// What a bar shows.
constexpr int GOLD_INVENTORY = 1, FOOD_INVENTORY = 2, SERGEANCY_2 = 4, SERGEANCY_3 = 5, STRENGTHEN = 7, BARRACKS = 8,
              RECRUIT_1 = 9, RECRUIT_2 = 10, RECRUIT_3 = 11, ALLIANCE_3 = 12, GOLD_SPEED = 13, FOOD_SPEED = 14, ALLIANCE_1 = 15,
              ALLIANCE_2 = 16;

// At level 0 ALLIANCE_1 and ALLIANCE_2 take the live figures of the alliance, from level 1 on
// those of buildDonate. A type without a case counts as 0.
Amount valueOf(int type, int building, int level) {
  const BuildOutRow& out = buildOut.row(building, level);
  switch (type) {
    case GOLD_INVENTORY: return building == BuildId::MARKET || building == BuildId::STORAGE ? out.volume() : 0;
    case FOOD_INVENTORY: return building == BuildId::FARM ? out.volume() : building == BuildId::STORAGE ? out.foodVolume() : 0;
    case SERGEANCY_2: return buildHero.row(level).num;
    case SERGEANCY_3:
    case STRENGTHEN:
    case BARRACKS: return level;
    case RECRUIT_1: return out.volume();
    case RECRUIT_2: return out.timeOut;
    case RECRUIT_3: return out.timeConsume * 60;
    case GOLD_SPEED:
    case FOOD_SPEED: return out.timeOut * 60;
    case ALLIANCE_1: return level ? buildDonate.row(level).maxNum : GameManager::alliance.nowHeroNum;
    case ALLIANCE_2: return level ? buildDonate.row(level).maxUp : GameManager::alliance.nowSupportNum;
    case ALLIANCE_3: return GameManager::alliance.honor;
    default: return 0;
  }
}

const char* unitOf(int type) {
  if (type == GOLD_SPEED || type == FOOD_SPEED) return "每小时";
  return type == RECRUIT_2 || type == RECRUIT_3 ? "每分钟" : "";
}

// The values of a column: those of its first group.
std::vector<std::string> values(std::string_view column) {
  auto groups = braceGroups(column);
  return groups.empty() ? std::vector<std::string>() : std::move(groups[0]);
}
}  // namespace

std::vector<BuildBarVo> getBuildBarList(const CityBuildVo& building) {
  const BuildInfoRow& row = building.infoConfig();
  // Mind the column names: icon holds the type numbers for valueOf, and functions holds the names
  // of the pictures.
  const auto types = values(row.icon);
  auto icons = values(row.functions), names = values(row.functionName), most = values(row.maxINum);
  // The columns are read by one index, so they are cut or padded to the number of types.
  for (auto* column : {&icons, &names, &most}) column->resize(types.size());
  std::vector<BuildBarVo> bars;
  for (size_t i = 0; i < types.size(); ++i) {
    const int type = toNumber(types[i]);
    const Amount value = valueOf(type, building.id, building.level);
    // At maxLevel no row beyond the last is asked for. Level 0 shows no gain either, so a live
    // alliance figure isn't subtracted from one of the table.
    const bool grows = building.level > 0 && building.level < CityBuildVo::maxLevel;
    const Amount more = grows ? valueOf(type, building.id, building.level + 1) - value : 0;
    bars.push_back({"build/" + icons[i], names[i], value, more, toNumber(most[i]), unitOf(type)});
  }
  return bars;
}

std::string getBuildTitleUrl(int building) {
  // The picture names don't follow the ids: ARSENAL has "barracks", while BARRACK has "recruit".
  constexpr std::pair<int, const char*> titles[] = {
      {BuildId::HALL, "administrative"}, {BuildId::HERO_HALL, "soldier"}, {BuildId::ARSENAL, "barracks"},
      {BuildId::BARRACK, "recruit"},     {BuildId::FORGE, "forging"},     {BuildId::ALLIANCE, "alliance"},
      {BuildId::STORAGE, "storage"},     {BuildId::FARM, "farmland"},     {BuildId::MARKET, "market"},
  };
  const auto title = std::ranges::find(titles, building, &std::pair<int, const char*>::first);
  if (title == std::end(titles)) return {};
  // A player without an alliance gets "build/alliance_ruins". An id that isn't in the list has
  // already left with an empty string.
  const bool ruins = building == BuildId::ALLIANCE && !GameManager::alliance;
  return std::string("build/") + title->second + (ruins ? "_ruins" : "");
}
