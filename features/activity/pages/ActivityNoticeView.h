/*
 * Lays out the notice page: a scrolled area for the notice itself, and a fixed foot with thanks,
 * date and paging. The parts of the notice are built once but not added to the page here; the view
 * puts them into the scroll as each notice needs them. Between refreshes the view remembers just
 * its place in the list and the id last shown.
 */
#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollView.h"

struct ActivityNoticeViewUi : ActivityPageUi {
  explicit ActivityNoticeViewUi(Sprite& at) : ActivityPageUi(at, "activitys/panelTitle/title_notice") {}

  ScrollView& content = at.add(UITools::createScroll({.x = 25, .y = 62, .w = 680, .h = 376}, {.gap = 10, .stillIfFits = true}));
  // Held by Ref, unlike the fixed elements, because it is taken out of the scroll at each refresh
  // and has to outlive that.
  Ref<GameText> subject = UITools::createAutoTxt("", {.w = 680, .h = 30}, Style::name.middle().in(ColorUtils::GOLD), Grow::Down);
  // Wraps the text so that it keeps its margin: 640 wide from x 20 leaves 20 on both sides of the
  // 680.
  Ref<Sprite> body = make<Sprite>();
  GameText& text = body->add(UITools::createAutoTxt("", {.x = 20, .w = 640, .h = 24}, Style::body, Grow::Down));
  Ref<Sprite> link = make<Sprite>();
  BitmapButton& toSee = link->add(UITools::createBitmapButton("activitys/btn/toSee", {.x = 265}));

  // Carries title, frame, rewards and button as one part, which is left out when nothing waits to
  // be claimed.
  Ref<Sprite> gift = make<Sprite>();
  Image& giftTitle = gift->add(UITools::createImage("activitys/upadaMake", {.x = 10}));
  Scale9Image& giftBg =
      gift->add(UITools::createScale9Image("common/window/item_frame_4", {.x = 4, .y = 34, .w = 672, .h = 138}));
  // Ends at 506, short of the claim button at 520.
  RewardRow& rewards = gift->add(UITools::createRewards({.x = 16, .y = 43, .w = 490}, {.gap = 8, .middle = false}));
  BitmapButton& getRewardBtn = gift->add(UITools::createBitmapButton("activitys/btn/getReward", {.x = 520, .y = 76}));

  Image& line = at.add(UITools::createImage("common/window/line_1", {.x = 20, .y = 444}));
  GameText& thanks = at.add(UITools::createTxt("感谢广大玩家对游戏的热爱和支持，您的快乐是我们坚持的动力！",
                                               {.x = 25, .y = 452, .w = 680, .h = 24}, Style::note.in(0xE9DBBC)));
  GameText& from = at.add(UITools::createTxt("--游戏运营团队", {.x = 405, .y = 484, .w = 300, .h = 24}, Style::note.end()));
  GameText& date = at.add(UITools::createTxt("", {.x = 405, .y = 508, .w = 300, .h = 24}, Style::note.end()));
  BitmapButton& preNotice = at.add(UITools::createBitmapButton("activitys/btn/preNotice", {.x = 25, .y = 490}));
  BitmapButton& nextNotice = at.add(UITools::createBitmapButton("activitys/btn/nextNotice", {.x = 170, .y = 490}));
};

// One notice at a time.
class ActivityNoticeView : public TabPanel {
 public:
  ActivityNoticeView();
  void panelRefresh() override;

 private:
  // Null without a board or past its end. The pointer leads into the manager's vector, so don't
  // keep it across a change of the notices.
  const ActivityNoticeItemVo* notice() const;
  void turn(int step);
  void showPaging(int count);
  void claim();

  ActivityNoticeViewUi ui_{*this};
  int index_ = 0;
  std::string shown_;  // its id
};
