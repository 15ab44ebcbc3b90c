/*
 * Defines the alliance tables and reads the bonus of an arsenal row out of its text.
 */
#include "game/tables/Alliance.h"

#include <cstdlib>

decltype(leagueBuild) leagueBuild{"league_build"};
decltype(leagueVolume) leagueVolume{"league_volume"};
decltype(leagueDonate) leagueDonate{"league_donate"};
decltype(leagueSalary) leagueSalary{"league_salary"};
decltype(leagueArsenal) leagueArsenal{"league_arsenal", TableFile::OnFirstUse};
decltype(leagueData) leagueData{"league_data"};
decltype(clanEqmBase) clanEqmBase{"clan_eqm_base", TableFile::OnFirstUse};
decltype(clanEqmLevup) clanEqmLevup{"clan_eqm_levup", TableFile::OnFirstUse};

int32_t AllianceArsenalConfig::bonus() const {
  const size_t comma = attr.find(',');
  // The number after the first comma: "3,250" gives 250. Without a comma, or without digits after
  // it, the bonus is 0.
  return comma == attr.npos ? 0 : std::atoi(attr.c_str() + comma + 1);
}
