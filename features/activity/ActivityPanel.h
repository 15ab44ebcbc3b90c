/*
 * Declares the window of the welfare and the activities with the parts it is built from. The panel
 * turns the data into one ActivityTabItem::Vo for each tab; the items draw those and hand a tap
 * back through the list. ActivityPanelUi builds the fixed parts into the window's content, while
 * the pages come and go inside its page sprite.
 */
#pragma once
#include "features/activity/Activity.h"
#include "features/activity/ActivityLookRewardView.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"
#include "game/ui/TanIcon.h"
#include "game/window/BaseWindow.h"

struct ActivityTabItem : ListRender {
  struct Vo {
    ActivityTabVo tab;
    bool selected = false, tan = false;
    // An entry is the same one as long as its tab's id is, even if selected or tan has changed.
    friend auto identityOf(const Vo& is) { return is.tab.tabId; }
  };
  static constexpr Point size{178, 60};
  ActivityTabItem() { showEffect = true; }
  void update() override;

 private:
  Image& ground_ = add(make<Image>());
  Image& title_ = add(make<Image>());
  TanIcon& tan_ = add(make<TanIcon>(146.f, -2.f));
};

struct ActivityPanelUi {
  // Has to stay the first member: members are initialised in the order of declaration, and those
  // below add themselves to it. Their order is also the order in which they are stacked.
  Sprite& at;
  Image& tattoo = at.add(UITools::createImage("common/window/tattoo_bg", {.x = 14, .y = 440, .scale = 0.78f}));
  Image& panelBg = at.add(UITools::createImage("activitys/panelBg", {.x = 206, .y = 60}));
  ScrollScreen& tabs = at.add(UITools::createList<ActivityTabItem>({.x = 16, .y = 66, .w = 186, .h = 556}, {.gap = 6}));
  Sprite& page = at.add(make<Sprite>());
  // Held by a Ref and not added at once, since updateTabs() puts it in and takes it out.
  Ref<Sprite> none = UITools::createNone("活动已经结束，敬请期待下一次");
};

// The welfare, or the activities: a column of tabs and beside it what the chosen one shows.
class ActivityPanel : public BaseWindow {
 public:
  ActivityPanel();

 protected:
  void open() override;
  void close() override;

 private:
  void allUpdate();
  void updateTabs();
  void showTab();  // in the column
  void select(const ActivityTabVo& tab);
  void changePanel();
  void openLook(const std::vector<RewardTuple>& rewards, const std::string& msg);

  ActivityPanelUi ui_{content()};
  // A view stays here for as long as the panel lives, also while another tab is shown.
  std::map<int, Ref<TabPanel>> views_;  // by tab, made when first looked at
  // One view serves all openings; the Ref keeps it alive while it is off the stage.
  const Ref<ActivityLookRewardView> look_ = make<ActivityLookRewardView>();
};
