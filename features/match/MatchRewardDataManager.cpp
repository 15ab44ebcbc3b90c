#include "features/match/MatchRewardDataManager.h"

#include <algorithm>

#include "features/match/MatchFacade.h"
#include "game/core/App.h"

const ChapterRewardRow* MatchBoxVo::config() const { return chapterReward.find(chapterId, type, star); }

const std::vector<int>& MatchRewardDataManager::getRewardStars() {
  static const std::vector<int> all = [] {
    std::set<int> stars;
    for (const ChapterRewardRow& row : chapterReward.rows()) stars.insert(row.star);
    return std::vector(stars.begin(), stars.end());
  }();
  return all;
}

int MatchRewardDataManager::getNextStarDiff(int star) {
  const std::vector<int>& all = getRewardStars();
  const auto next = std::ranges::upper_bound(all, star);
  return next == all.end() ? 0 : *next - star;
}

void MatchRewardDataManager::setMatchRewardList(const U10401& reply) {
  rewardInit = true;
  for (const U10401List& chapter : reply.list) {
    for (const U10401Rewards& box : chapter.rewards)
      taken_[{static_cast<int>(chapter.id), static_cast<int>(chapter.type)}].insert(static_cast<int>(box.star));
  }
  App::gameBus.sendMsg(MatchMsg::UPDATE_MATCH_REWARD);
}

int MatchRewardDataManager::readyBoxes(int chapterId, int type) const {
  const int stars = MatchFacade::dataManager.starsOf(chapterId, type);
  return static_cast<int>(
      std::ranges::count_if(boxVos(chapterId, type), [stars](const MatchBoxVo& box) { return box.isReady(stars); }));
}

int MatchRewardDataManager::readyBoxes() const {
  int sum = 0;
  for (const ChapterRow& chapter : chapterData.rows()) sum += readyBoxes(chapter.chapterId, chapter.type);
  return sum;
}

std::vector<MatchBoxVo> MatchRewardDataManager::boxVos(int chapterId) const {
  return boxVos(chapterId, MatchFacade::dataManager.chapterType);
}

std::vector<MatchBoxVo> MatchRewardDataManager::boxVos(int chapterId, int type) const {
  const auto taken = taken_.find({chapterId, type});
  std::vector<MatchBoxVo> boxes;
  for (const int star : getRewardStars())
    boxes.push_back({chapterId, type, star, taken != taken_.end() && taken->second.contains(star)});
  return boxes;
}

void MatchRewardDataManager::dispose() {
  taken_.clear();
  shownBox = {};
  rewardInit = false;
}
