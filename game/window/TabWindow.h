#pragma once
#include "game/ui/GameTab.h"
#include "game/ui/TabPanel.h"
#include "game/window/BaseWindow.h"

// A large window with tabs, and below each a panel, made when it is first looked at. Who opens the window may name a tab;
// otherwise, and when the player comes back from another window, it is the one that he left.
class TabWindow : public BaseWindow {
 public:
  struct Page {
    const char* title;  // the picture of its name
    Ref<TabPanel> (*make)();
  };
  template <class Panel>
  static Ref<TabPanel> panel() {
    return ::make<Panel>();
  }

 protected:
  TabWindow(const std::vector<Page>& pages, int& index);  // index: outlives the window
  void open() override;
  GameTab& tab() { return *tab_; }
  void panelUpdate();

 private:
  void showTab(int index);

  const std::vector<Page>& pages_;
  int& index_;
  Ref<GameTab> tab_;
  std::vector<Ref<TabPanel>> panels_;
};
