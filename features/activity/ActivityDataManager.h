#pragma once
#include <set>

#include "features/activity/ActivitySub.h"
#include "features/activity/ActivityTabs.h"
#include "features/activity/ActivityWelfare.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Welfare.h"

// The welfare and the activities as the server last told them. Tables of the server's activities go by their kind.
class ActivityDataManager : public DataManager<ActivityDataManager> {
 public:
  int currentSelectTabId = ActivityType::NOTICE;
  int showActivityType = ActivityType::OPENTYPE;  // the group that the window shows

  std::optional<ActivitySignViewVo> signViewVo;
  std::optional<ActivityNoticeViewVo> noticeViewVo;
  std::optional<U11210> inviteFriendViewVo;

  std::map<int, U12800ActList> openLabelVos;  // by group
  std::map<int, ActivitySubVo> openSerDataDic;
  std::map<int, ActivitySubStoreVo> stores;
  std::map<int, U12813> luckies;
  U12802 progress;                          // only its totals count
  std::vector<U12814GainList> luckyResult;  // what the wheel has given last

  const ActivitySubVo* getActivitySubVo(int subType) const;  // null when it doesn't run
  std::vector<ActivityTabVo> tabList() const;
  int shouldInTab() const;  // the chosen tab, or the one in its place
  std::set<int> tabsWithRewards() const;

  void setActivityData(const U12801& all);
  void updateActivityListData(const U12803& changed);
  void updateActivityInfo(const U12802& state);

  int result() const;     // what waits in the welfare, for its badge
  bool isAllGet() const;  // the month has nothing more to give
  void dispose() override;
};
