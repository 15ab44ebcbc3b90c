/*
 * Shows the mailbox as three lists under one tab bar, of which one is visible at a time. open()
 * chooses the tab, showTab() records it in the shared data manager, and panelUpdate() fills the
 * list of the recorded tab. The same panelUpdate() answers PANEL_UPDATE while the window is shown,
 * so new mails appear without reopening. Tabs, lists, empty texts and MailTabIndex must keep the
 * same order.
 */
#include "features/mail/MailView.h"

#include <algorithm>

#include "features/mail/MailItems.h"

namespace {
constexpr size_t many = 50;
constexpr const char* empty[] = {"您当前没有收到任何战斗日志", "您当前没有收到任何系统消息", "您当前没有收到任何玩家消息"};
constexpr Box room{20, 118, 920, 502};
MailDataManager& data() { return MailFacade::dataManager; }

// What comes meanwhile stands above the one that the player reads, and doesn't push it away.
template <class Letter>
void fill(ScrollScreen& list, const std::vector<Letter>& letters) {
  // Taken before the data source is replaced, as it names the letter that headed the old list.
  const uint32_t first = list.length() ? list.dataSource().front().to<Letter>().id : 0;
  list.setDataSource(letters);
  const auto known = std::ranges::find(letters, first, &Letter::id);
  // If two letters came in above, the former first is now at index 2 and the list moves on by two
  // items. At the very top nothing moves, so the new ones are seen; nor does it if the former
  // first is gone.
  if (list.scrollPosition() > 0 && known != letters.end()) list.scrollByItems(static_cast<int>(known - letters.begin()));
}
}  // namespace

MailView::MailView()
    : BaseWindow({.close = true, .back = true}),
      tab_(content().add(UITools::createTab({{"mail/title/wordZDRZ"}, {"mail/title/wordXTXX"}, {"mail/title/wordWJXX"}}))),
      full_(content().add(UITools::createTxt("（当前邮件已超过50条，为避免丢失邮件请主公及时清理）",
                                             {.x = 480, .y = 74, .w = 460, .h = 28}, Style::note.end().in(ColorUtils::RED)))),
      ground_(content().add(UITools::createScale9Image("common/window/panel_frame_1", {.x = 13, .y = 109, .w = 930, .h = 520}))) {
  setTitleImage("mail/title_mail");
  const ScrollOptions rows{.layout = ScrollType::VERTICAL, .gap = 7};
  lists_ = {&content().add(UITools::createList<MailBattleLogItem>(room, rows)),
            &content().add(UITools::createList<MailSystemItem>(room, rows)),
            &content().add(UITools::createList<MailPlayerItem>(room, rows))};
  for (size_t i = 0; i < lists_.size(); ++i) lists_[i]->setNone(empty[i]);
  tab_.onChange = [this](int index) { showTab(index); };
  hearWhileShown(MailMsg::PANEL_UPDATE, {this, &MailView::panelUpdate});
}

void MailView::open() {
  // Counts system mails only, and only on opening, so the warning stays as it is while the window
  // is shown.
  full_.setVisible(data().mails(MailType::SYSTEM).size() >= many);
  // The exchange uses the flag up, so the next opening doesn't count as a return from battle.
  const bool comesBack = std::exchange(data().comesBack, false);
  // A number in the open data goes first, kept within 0 to 2 (7 becomes 2); then the tab left for
  // a battle; then the usual one.
  const int tab = openData().isNumber() ? std::clamp(openData().to<int>(), 0, 2)
                  : comesBack           ? data().currentInTabIndex
                                        : usualTab();
  // When the bar already stands on the tab, showTab() is called directly; otherwise setIndex()
  // gets there through onChange.
  tab_.index() == tab ? showTab(tab) : tab_.setIndex(tab);
}

// Where something waits for the player.
int MailView::usualTab() const {
  if (std::ranges::any_of(data().mails(MailType::SYSTEM), [](const MailVo& mail) { return !mail.gain.empty(); }))
    return MailTabIndex::SYSTEM_MESSAGE;
  // Players' letters open first only if there are some and no battle report exists.
  if (!data().battleLogList().empty() || data().mails(MailType::PLAYER).empty()) return MailTabIndex::BATTLE_LOG;
  return MailTabIndex::PLAYER_MESSAGE;
}

void MailView::showTab(int index) {
  // Must precede panelUpdate(), which takes the tab from here and not from the tab bar.
  data().currentInTabIndex = index;
  setOpenData(index);  // where he comes back to
  for (int i = 0; i < 3; ++i) lists_[i]->setVisible(i == index);
  panelUpdate();
}

void MailView::panelUpdate() {
  const int index = data().currentInTabIndex;
  ScrollScreen& list = *lists_[index];
  // Only the two mail tabs report the mails as read; looking at battle reports doesn't.
  if (index == MailTabIndex::BATTLE_LOG) fill(list, data().battleLogList());
  else
    fill(list, data().mails(index == MailTabIndex::SYSTEM_MESSAGE ? MailType::SYSTEM : MailType::PLAYER)), MailFacade::tellRead();
}
