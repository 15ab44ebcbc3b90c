/*
 * Turns the server's sign-in state and notices into what the welfare pages show. The sign view is
 * built once from a message and the month's table, so a new state needs a new object. The notice
 * board lives on instead: each message changes its list in place, matched by nid. What can still
 * be claimed is worked out on demand from the stored flags.
 */
#include "features/activity/ActivityWelfare.h"

#include <algorithm>

#include "features/activity/ActivitySub.h"
#include "game/core/DateUtil.h"
#include "game/core/ServerClock.h"
#include "game/protocol/Welfare.h"

// The server's list begins with the highest count. A count that isn't the row's own leaves it unreached.
ActivitySignViewVo::ActivitySignViewVo(const U11201& state) : signMonth(static_cast<int>(state.signMonth)) {
  // Read backwards to run beside the table: counts 3, 2, 1 meet the rows 1, 2, 3. The iterator
  // moves on with each row whether or not the count fits, so the pairing goes by position, and
  // rows past the server's list stay unreached.
  auto reached = state.signList.rbegin();
  for (const ActivitySignConfig& row : signData.getMonthSignList(signMonth)) {
    ActivitySignRewardVo day{.days = row.days, .reward = row.reward.list()};
    if (reached != state.signList.rend()) {
      day.hadData = static_cast<int>(reached->signTimes) == row.days;
      day.isAward = day.hadData && reached->isAward;
      ++reached;
    }
    signList.push_back(std::move(day));
  }
}

std::vector<ActivitySignRewardVo> ActivitySignViewVo::canGetList() const {
  std::vector<ActivitySignRewardVo> list;
  std::ranges::copy_if(signList, std::back_inserter(list), &ActivitySignRewardVo::canGet);
  return list;
}

// Also true for a month without rows.
bool ActivitySignViewVo::isAllGet() const { return std::ranges::all_of(signList, &ActivitySignRewardVo::isAward); }

Html ActivitySignViewVo::activityTime() const { return ActivityText::time(DateUtil::monthOf(ServerClock::now)); }

Html ActivitySignViewVo::activityDesc() const { return ActivityText::desc(" " + Html::markup(signData.row(signMonth, 1).desc)); }

std::vector<RewardTuple> ActivityNoticeItemVo::attachReward() const {
  std::vector<RewardTuple> rewards;
  if (isGetReward) return rewards;
  for (const U9920Attach& attached : data.attach) rewards.push_back({attached.type, attached.term, attached.lev, attached.num});
  return rewards;
}

std::string ActivityNoticeItemVo::hyperlinkUrl() const {
  constexpr std::string_view anchor = "<a href=";
  const size_t at = data.content.find(anchor);
  if (at == std::string::npos) return "";
  // For <a href='x'> the match is at 0 and the quote at 8; the closing one at 10 leaves one
  // character from 9. The link ends at the same kind of quote that opened it, so the other kind
  // may occur inside.
  const size_t quote = at + anchor.size();
  if (data.content[quote] != '"' && data.content[quote] != '\'') return "";
  const size_t end = data.content.find(data.content[quote], quote + 1);
  return end == std::string::npos ? "" : data.content.substr(quote + 1, end - quote - 1);
}

ActivityNoticeItemVo* ActivityNoticeViewVo::find(const std::string& nid) {
  const auto found = std::ranges::find(noticeList, nid, [](const auto& notice) { return notice.data.nid; });
  return found == noticeList.end() ? nullptr : &*found;
}

void ActivityNoticeViewVo::setData(const U9920& notices) {
  for (const U9920Boards& notice : notices.boards) {
    // Points into noticeList, so it must be used before push_back or the sort can move the
    // entries. Only data is replaced, which keeps isGetReward for a notice sent again.
    ActivityNoticeItemVo* known = find(notice.nid);
    known ? void(known->data = notice) : noticeList.push_back({notice});
  }
  // Stable, so that notices with the same stime don't change places from one message to the next.
  std::ranges::stable_sort(noticeList, std::greater(), [](const auto& notice) { return notice.data.stime; });
}

void ActivityNoticeViewVo::deleteNotice(const U9922& gone) {
  for (const U9922NidList& notice : gone.nidList)
    std::erase_if(noticeList, [&](const auto& shown) { return shown.data.nid == notice.nid; });
}

void ActivityNoticeViewVo::updateNoticeGetState(const U9923& claimed) {
  for (const U9923NidList& notice : claimed.nidList)
    if (ActivityNoticeItemVo* known = find(notice.nid)) known->isGetReward = true;
}

int ActivityNoticeViewVo::hadCanGetReward() const {
  return static_cast<int>(std::ranges::count_if(noticeList, [](const auto& notice) { return !notice.attachReward().empty(); }));
}
