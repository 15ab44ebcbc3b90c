/*
 * Shows the alliance window as a row of tabs over one shared room. showTabs() chooses the pages by
 * whether the player has an alliance and builds the tab bar anew; a chosen tab leads to
 * showPage(), which puts the page's panel into the room and refreshes it. The current page is kept
 * in the data manager's tabIndex, not in the window, so it can outlast the window. The notice mark
 * on the board's tab is brought up to date after each change of page and each board message.
 */
#include "features/alliance/AlliancePanel.h"

#include <algorithm>

#include "features/alliance/board/AllianceChatPanel.h"
#include "features/alliance/join/AllianceCreatePanel.h"
#include "features/alliance/join/AllianceLists.h"
#include "features/alliance/members/AllianceContriRankPanel.h"
#include "features/alliance/members/AllianceMyPanel.h"
#include "features/alliance/possession/AlliancePossessionPanel.h"
#include "features/chat/voice/ChatVoice.h"
#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/tables/City.h"

namespace {
using namespace AllianceTabType;

// A page's title image and the function that builds its panel, so that no panel exists before it
// is needed.
struct Page {
  const char* title;
  Ref<TabPanel> (*make)();
};
template <class Panel>
Ref<TabPanel> panel() {
  return make<Panel>();
}
// Keyed by AllianceTabType. Each page that showTabs() lists needs an entry, since at() throws for
// a missing key.
const std::map<int, Page> all{{JOIN, {"alliance/wordJRLM", panel<AllianceJoinPanel>}},
                              {SEARCH, {"alliance/wordSSLM", panel<AllianceSearchPanel>}},
                              {CREATE, {"alliance/wordCJLM", panel<AllianceCreatePanel>}},
                              {MY, {"alliance/wordWDLM", panel<AllianceMyPanel>}},
                              {CHAT, {"alliance/wordLMLT", panel<AllianceChatPanel>}},
                              {POSSESSION, {"alliance/wordLD", panel<AlliancePossessionPanel>}},
                              {CONTRIBUTE, {"alliance/wordGXPH", panel<AllianceContriRankPanel>}}};

int& current() { return AllianceFacade::dataManager.tabIndex; }
}  // namespace

AlliancePanel::AlliancePanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("alliance/title");
  content().addBelow(UITools::createScale9Image("common/window/panel_frame_1", {.x = 13, .y = 109, .w = 930, .h = 520}), room_);
  hearWhileShown(AllianceMsg::ALLIANCE_CREATE_SUCCESS, {this, &AlliancePanel::showTabs});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &AlliancePanel::showTabs});
  hearWhileShown(AllianceMsg::ALLIANCE_CHAT_UPDATE, {this, &AlliancePanel::showNotice});
}

void AlliancePanel::open() {
  if (openData().isNumber()) current() = openData().to<int>();
  // Used up here, so that a page asked for once is not forced again at the next opening.
  setOpenData({});
  showTabs();
}

void AlliancePanel::close() {
  // Stops voice playback, which the board may have started, before the window goes.
  VoiceSystemFacade::playManager.stop();
  BaseWindow::close();
}

void AlliancePanel::showTabs() {
  pages_ =
      GameManager::alliance ? std::vector{MY, CHAT, POSSESSION, CONTRIBUTE, SEARCH} : std::vector{JOIN, CREATE, CHAT, SEARCH};
  std::vector<GameTab::Entry> titles;
  for (const int page : pages_) titles.push_back({all.at(page).title});
  // Joining or quitting changes the set of pages, so the old bar is taken out before a new one is
  // added.
  if (tab_) tab_->removeFromParent();
  tab_ = UITools::createTab(titles, "alliance/tabBtn");
  content().add(tab_);
  // The tab gives a position in pages_, not a page number: without an alliance, position 2 is
  // CHAT, whose number is 4.
  tab_->onChange = [this](int index) { showPage(pages_[static_cast<size_t>(index)]); };
  tab_->onAgain = [this] { showPage(current()); };
  const auto found = std::ranges::find(pages_, current());
  // A page that is not offered now, such as MY after quitting, or NONE, falls back to the first.
  tab_->setIndex(found == pages_.end() ? 0 : static_cast<int>(found - pages_.begin()));
}

void AlliancePanel::showPage(int page) {
  current() = page;
  room_.removeAll();
  Ref<TabPanel>& panel = panels_[page];
  // Built at the first visit and kept for later ones; panelRefresh() below brings it up to date
  // each time.
  if (!panel) panel = all.at(page).make();
  room_.add(panel);
  panel->panelRefresh();
  showNotice();
}

// Whoever looks at the board has seen what his allies want.
void AlliancePanel::showNotice() {
  bool& waits = AllianceFacade::allianceChatDataManager.hasNotice;
  App::gameBus.sendMsg(CityMsg::REMOVE_MESSAGE_IMAGE, BuildId::ALLIANCE);
  if (current() == CHAT) {
    waits = false;
    App::gameBus.sendMsg(CityMsg::REMOVE_HARVEST_IMAGE, BuildId::ALLIANCE);
  }
  const auto board = std::ranges::find(pages_, CHAT);
  // Both page lists contain CHAT, so the search finds it: at position 1 with an alliance, at 2
  // without.
  tab_->showTan(static_cast<int>(board - pages_.begin()), waits && GameManager::alliance);
}
