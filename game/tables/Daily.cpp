#include "game/tables/Daily.h"

decltype(affairData) affairData{"affair_data", TableFile::OnFirstUse};
decltype(dailyActive) dailyActive{"dailyActive_data"};
decltype(activeReward) activeReward{"activeReward_data"};
decltype(achievementData) achievementData{"quest_data"};
decltype(returnData) returnData{"return_data", TableFile::OnFirstUse};

std::vector<std::string> DailyRewardConfig::answers() const {
  constexpr std::string_view between = "；";
  std::vector<std::string> parts;
  for (size_t from = 0; from <= selection.size();) {
    const size_t end = std::min(selection.find(between, from), selection.size());
    parts.push_back(selection.substr(from, end - from));
    from = end + between.size();
  }
  return parts;
}

std::string AchievementConfig::leaveForTips() const {
  const size_t colon = leaveFor.find(':');
  return colon == std::string::npos ? "" : leaveFor.substr(colon + 1);
}
