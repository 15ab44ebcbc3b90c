#pragma once
#include <map>
#include <set>
#include <vector>

#include "game/core/GameDataManager.h"
#include "game/protocol/Campaign.h"

struct ChapterRewardRow;

// A chest that waits for so many stars of a chapter.
struct MatchBoxVo {
  int chapterId = 0, type = 0, star = 0;
  bool state = false;                      // it has been emptied
  const ChapterRewardRow* config() const;  // null: this chapter has none at that place
  bool isReady(int stars) const { return config() && !state && stars >= star; }
  bool isSame(const MatchBoxVo& other) const { return chapterId == other.chapterId && type == other.type && star == other.star; }
};

// Which of the chapters' chests have been emptied; only the server knows.
class MatchRewardDataManager : public IDataManager {
 public:
  static const std::vector<int>& getRewardStars();  // all that chests ask for, the fewest first
  static int getNextStarDiff(int star);             // missing for the next one; 0 behind the last

  void setMatchRewardList(const U10401& reply);
  std::vector<MatchBoxVo> boxVos(int chapterId) const;  // of the set that is shown, one for each of the stars above

  bool rewardInit = false;  // the server has told since the login
  bool isPlayBar = true;    // the bar slides while the map is first open
  MatchBoxVo shownBox;      // whose reward the player looks at
  void dispose() override;

 private:
  std::map<std::pair<int, int>, std::set<int>> taken_;  // stars, by chapter and set
};
