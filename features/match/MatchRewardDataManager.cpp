/*
 * Keeps which chests were emptied and works out the chests of a chapter from that and the reward
 * table. Server replies add to the record and announce the change; boxVos() then joins it with the
 * star steps for the set on show.
 */
#include "features/match/MatchRewardDataManager.h"

#include <algorithm>

#include "features/match/MatchFacade.h"
#include "game/core/App.h"

const ChapterRewardRow* MatchBoxVo::config() const { return chapterReward.find(chapterId, type, star); }

const std::vector<int>& MatchRewardDataManager::getRewardStars() {
  // Collected once, on the first call, so the reward table has to be loaded by then. The set sorts
  // the steps and drops repeats among chapters.
  static const std::vector<int> all = [] {
    std::set<int> stars;
    for (const ChapterRewardRow& row : chapterReward.rows()) stars.insert(row.star);
    return std::vector(stars.begin(), stars.end());
  }();
  return all;
}

int MatchRewardDataManager::getNextStarDiff(int star) {
  const std::vector<int>& all = getRewardStars();
  // Looks for a step strictly above: if the steps were 10, 20 and 30, then 10 stars would give 10,
  // and 30 would give 0.
  const auto next = std::ranges::upper_bound(all, star);
  return next == all.end() ? 0 : *next - star;
}

void MatchRewardDataManager::setMatchRewardList(const U10401& reply) {
  rewardInit = true;
  for (const U10401List& chapter : reply.list) {
    // Only ever adds, so a partial list leaves what is already known in place.
    for (const U10401Rewards& box : chapter.rewards)
      taken_[{static_cast<int>(chapter.id), static_cast<int>(chapter.type)}].insert(static_cast<int>(box.star));
  }
  App::gameBus.sendMsg(MatchMsg::UPDATE_MATCH_REWARD);
}

std::vector<MatchBoxVo> MatchRewardDataManager::boxVos(int chapterId) const {
  const int type = MatchFacade::dataManager.chapterType;
  const auto taken = taken_.find({chapterId, type});
  std::vector<MatchBoxVo> boxes;
  for (const int star : getRewardStars())
    boxes.push_back({chapterId, type, star, taken != taken_.end() && taken->second.contains(star)});
  return boxes;
}

void MatchRewardDataManager::dispose() {
  taken_.clear();
  shownBox = {};
  // Makes MatchPanel::open() ask for the list again.
  rewardInit = false;
}
