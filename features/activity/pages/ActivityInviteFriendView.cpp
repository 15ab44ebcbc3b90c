/*
 * Shows the player's invitation code and lets him enter that of the one who invited him. The first
 * refresh without a state asks the server and stops; a later one, once the state is there, fills
 * in the texts. A code goes out only after the local checks and the player's consent in a dialog.
 */
#include "features/activity/pages/ActivityInviteFriendView.h"

#include "features/heroes/heroInfo/HeroInfo.h"
#include "game/core/StringTool.h"
#include "game/goods/GoodsUtils.h"
#include "game/ui/TextUtils.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Daily.h"
#include "game/window/names/Heroes.h"

namespace {
constexpr int heroOnShow = 11701;
constexpr ActivityInviteFriendItemVo rewards[] = {{5, 2000}, {10, 3000}, {15, 5000}, {20, 8000}};
const std::optional<U11210>& state() { return ActivityFacade::dataManager.inviteFriendViewVo; }
}  // namespace

void ActivityInviteFriendItem::update() {
  const auto& [friends, diamonds] = data<ActivityInviteFriendItemVo>();
  content_.setText(StringTool::changeTxt("成功邀请{0}个好友 奖励{1}", friends, diamonds));
  // Needs the new text's width, so it follows setText: with the text at 14 and 200 wide, the icon
  // stands at 222.
  icon_.setX(content_.x() + content_.textWidth() + 8);
}

ActivityInviteFriendView::ActivityInviteFriendView() {
  ui_.card.setCanTouch(true);
  ui_.card.onClick = [this] { showHero(); };
  ui_.confirmBtn.onClick = [this] { confirm(); };
  // Hidden until the state tells whether a code has been entered already.
  ui_.entry.setVisible(false);
  ui_.list.setDataSource(rewards);
}

void ActivityInviteFriendView::panelRefresh() {
  // Set once and kept, as the hero on show is a constant.
  if (!ui_.card.itemVo()) ui_.card.setItemVo(GoodsUtils::getItemVoByBaseId(heroOnShow));
  if (!state()) return void(ActivityFacade::askInvitation.send({}));
  ui_.code.setText(state()->inviteCode);
  ui_.count.setText("当前邀请好友数：" + std::to_string(state()->cnt));
  ui_.entry.setVisible(state()->last.empty());
}

void ActivityInviteFriendView::confirm() {
  const std::string code = ui_.input.text();
  if (code.empty()) return Message::show("请输入您的推荐人邀请码");
  if (state() && code == state()->inviteCode) return Message::show("主公，推荐人的邀请码不能是自己哦");
  const Html shown = TextUtils::getColorHtml(ColorUtils::HTML_YELLOW, code);
  // The code is captured by value, so what is sent is what the dialog named, even if the input
  // changes meanwhile.
  Alert::showMsg("您确定要输入好友邀请码" + shown + "吗?",
                 {this, [this, code] { ActivityFacade::redeemInvitation.send({.inviteCode = code}, &ui_.confirmBtn); }});
}

void ActivityInviteFriendView::showHero() {
  if (!state() || !ui_.card.itemVo()) return;
  // Set before the window opens, so that the hero is in place when it does.
  HeroInfoFacade::dataManager.targetHeroVo = ui_.card.itemVo();
  WindowManager::openWindow(WindowName::HEROES_INFO_VIEW, false, WindowName::ACTIVITY_PANEL);
}
