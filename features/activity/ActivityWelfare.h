#pragma once
#include <map>
#include <optional>
#include <set>

#include "game/protocol/Activity.h"
#include "game/tables/Activity.h"
#include "runtime/text/Html.h"

struct U11201;

// A day of the month's gifts. The server has named those that the player has reached.
struct ActivitySignRewardVo {
  int days = 0;
  std::vector<RewardTuple> reward;
  bool hadData = false, isAward = false;  // reached; claimed
  bool canGet() const { return hadData && !isAward; }
};
inline auto identityOf(const ActivitySignRewardVo& is) { return is.days; }

struct ActivitySignViewVo {
  explicit ActivitySignViewVo(const U11201& state);
  int signMonth;
  std::vector<ActivitySignRewardVo> signList;
  std::vector<ActivitySignRewardVo> canGetList() const;
  bool isAllGet() const;
  Html activityTime() const;  // the calendar's month
  Html activityDesc() const;
};

struct ActivityNoticeItemVo {
  U9920Boards data;
  bool isGetReward = false;
  std::vector<RewardTuple> attachReward() const;  // what still waits
  std::string hyperlinkUrl() const;               // "" without a link
};

// The notice board, latest first. What the server doesn't repeat stays until it is taken off.
struct ActivityNoticeViewVo {
  std::vector<ActivityNoticeItemVo> noticeList;
  void setData(const U9920& notices);
  void deleteNotice(const U9922& gone);
  void updateNoticeGetState(const U9923& claimed);
  int hadCanGetReward() const;

 private:
  ActivityNoticeItemVo* find(const std::string& nid);
};
