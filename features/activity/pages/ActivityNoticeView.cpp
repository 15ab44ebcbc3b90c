/*
 * Shows one notice of the board at a time, with paging, a link and a reward to claim. The place is
 * kept as an index into a list that the data manager owns, and notice() checks its upper end at
 * each use. Each refresh puts the scrolled content together again from the parts that this notice
 * needs.
 */
#include "features/activity/pages/ActivityNoticeView.h"

#include "game/core/DateUtil.h"
#include "game/goods/ClientTools.h"
#include "runtime/device/Extensions.h"

namespace {
const std::optional<ActivityNoticeViewVo>& board() { return ActivityFacade::dataManager.noticeViewVo; }
}  // namespace

ActivityNoticeView::ActivityNoticeView() {
  ui_.preNotice.onClick = [this] { turn(-1); };
  ui_.nextNotice.onClick = [this] { turn(1); };
  ui_.getRewardBtn.onClick = [this] { claim(); };
  ui_.toSee.onClick = [this] {
    if (notice() && !Extensions::browser->open(notice()->hyperlinkUrl())) Message::show("网页无法打开，请稍后再试！");
  };
  showPaging(0);
}

const ActivityNoticeItemVo* ActivityNoticeView::notice() const {
  return board() && index_ < static_cast<int>(board()->noticeList.size()) ? &board()->noticeList[index_] : nullptr;
}

void ActivityNoticeView::panelRefresh() {
  // The list may have become shorter since the last refresh; then the page starts again at the
  // latest notice.
  if (!notice()) index_ = 0;
  const ActivityNoticeItemVo* now = notice();
  if (!now) return;
  showPaging(static_cast<int>(board()->noticeList.size()));
  ui_.subject->setHtml(Html::markup(now->data.subject));
  ui_.text.setHtml(Html::markup(now->data.content));
  ui_.date.setText(DateUtil::secondToStr(now->data.stime));
  Sprite& content = ui_.content.content();
  // Taken out and added anew in order, since the link and the gift come and go with the notice.
  // The layout's Refs keep the removed parts alive.
  content.removeAll();
  content.add(ui_.subject), content.add(ui_.body);
  if (!now->hyperlinkUrl().empty()) content.add(ui_.link);
  if (const auto rewards = now->attachReward(); !rewards.empty()) {
    content.add(ui_.gift);
    ui_.rewards.show(rewards);
  }
  ui_.content.stack();
  // exchange() returns the former id while shown_ already holds the new one. So only a different
  // notice scrolls to the top, and a refresh of the same one leaves the reader where he was.
  if (std::exchange(shown_, now->data.nid) != shown_) ui_.content.scrollToPosition(0);
}

void ActivityNoticeView::showPaging(int count) {
  const auto show = [&](BitmapButton& button, bool more) {
    button.setVisible(count > 1);
    button.setTouchable(more);
    button.setFilter(more ? Filter() : FilterTools::grayFilter());
  };
  // At index 0 of 3 the previous button is grey and the next one works.
  show(ui_.preNotice, index_ > 0);
  show(ui_.nextNotice, index_ + 1 < count);
}

void ActivityNoticeView::turn(int step) {
  // There is no clamp here: showPaging() keeps the index in range by making the button untouchable
  // at either end.
  index_ += step;
  panelRefresh();
}

void ActivityNoticeView::claim() {
  if (!notice()) return;
  ClientTools::claim(ActivityFacade::claimNotice, {.nid = notice()->data.nid}, &ui_.getRewardBtn, notice()->attachReward());
}
