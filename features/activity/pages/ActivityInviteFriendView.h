/*
 * Lays out the invitation page: the hero's card on the left, the codes and the reward list beside
 * it, and the entry for a code below. The elements are added to the page as the members are
 * initialised, so their order of declaration is also the order in which they are stacked. The view
 * owns the layout and works on it from its refresh and its click handlers.
 */
#pragma once
#include "features/activity/pages/ActivityPage.h"
#include "game/card/CardCommon.h"

struct ActivityInviteFriendItemVo {
  int friends = 0, diamonds = 0;
};
// Rows are told apart by the number of friends, so no two rewards may share it.
inline auto identityOf(const ActivityInviteFriendItemVo& is) { return is.friends; }
struct ActivityInviteFriendItem : ListRender {
  static constexpr Point size{400, 46};
  void update() override;

 private:
  // Declared before the text and the icon, so that it lies beneath them.
  Scale9Image& ground_ = add(UITools::createScale9Image("common/window/input_bg", {.w = size.x, .h = size.y}));
  GameText& content_ = add(UITools::createAutoTxt("", {.x = 14, .w = 20, .h = size.y}, Style::body.level(), Grow::Across));
  Image& icon_ = add(UITools::createImage("common/goods/small_gold", {.y = 10}));
};

struct ActivityInviteFriendViewUi : ActivityPageUi {
  explicit ActivityInviteFriendViewUi(Sprite& at) : ActivityPageUi(at, "activitys/panelTitle/title_friend") {}

  CardCommon& card = at.add(UITools::createCard({.x = 28, .y = 66}));
  GameText& codeTitle = at.add(UITools::createTxt("您邀请好友的邀请码是：", {.x = 298, .y = 66, .w = 250, .h = 32}, Style::body));
  GameText& code = at.add(UITools::createTxt("", {.x = 526, .y = 62, .w = 180, .h = 36}, Style::name.in(ColorUtils::GOLD)));
  GameText& count = at.add(UITools::createTxt("", {.x = 298, .y = 106, .w = 400, .h = 30}, Style::body));
  // Four rows of 46 with three gaps of 8 take 208 of the 212 in height, so the present rewards fit
  // without scrolling; a fifth would not.
  ScrollScreen& list = at.add(
      UITools::createList<ActivityInviteFriendItem>({.x = 298, .y = 150, .w = 404, .h = 212}, {.gap = 8, .stillIfFits = true}));

  // Holds the whole entry, so that one setVisible() shows or hides it. It has to stay above the
  // members that add themselves to it.
  Sprite& entry = at.add(make<Sprite>());
  Image& line = entry.add(UITools::createImage("common/window/line_1", {.x = 20, .y = 434}));
  GameText& entryTitle =
      entry.add(UITools::createTxt("输入您的推荐人邀请码：", {.x = 34, .y = 470, .w = 236, .h = 30}, Style::body));
  Scale9Image& inputBg = entry.add(UITools::createScale9Image("common/window/input_bg", {.x = 272, .y = 460, .w = 268, .h = 46}));
  TextInput& input = entry.add(UITools::createTxtInput("", {.x = 282, .y = 463, .w = 248, .h = 40}, Style::body));
  BitmapButton& confirmBtn = entry.add(UITools::createBitmapButton("activitys/btn/confirm", {.x = 556, .y = 456}));
};

// The player's own code, what friends who enter it bring him, and the code of who has invited him.
class ActivityInviteFriendView : public TabPanel {
 public:
  ActivityInviteFriendView();
  void panelRefresh() override;

 private:
  void confirm();
  void showHero();
  // The TabPanel base is complete by the time this is initialised, so the layout can already add
  // children to it.
  ActivityInviteFriendViewUi ui_{*this};
};
