/*
 * Keeps the welfare and the activities in step with the server. init() registers the handlers for
 * the replies, the two main icons and the window; begin() then asks for the whole state when the
 * game starts. The handlers write into the shared ActivityFacade::dataManager and announce changes
 * with PANEL_UPDATE, so the window reads its state from there and not from the replies. Icon
 * badges and the sign-in window that opens by itself are derived from the same data.
 */
#include "features/activity/Activity.h"

#include "features/activity/ActivityPanel.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconClickManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/window/GotoWindow.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Daily.h"

using namespace ActivityType;

namespace {
constexpr Milliseconds untilSignIn = 1000;
ActivityDataManager& data() { return ActivityFacade::dataManager; }

void changed() { App::gameBus.sendMsg(ActivityMsg::PANEL_UPDATE); }

// A group can be known and still have an empty list: its icon then keeps the group's own picture
// but loses the effect. Only the NORMALTYPE icon is added and removed with its activities; the
// other one just changes its look.
void markGroup(int type, int icon) {
  using namespace MainIconMsg;
  const auto group = data().openLabelVos.find(type);
  const bool has = group != data().openLabelVos.end(), runs = has && !group->second.list.empty();
  if (type == NORMALTYPE) App::gameBus.sendMsg(runs ? ADD_ONE_ICON : REMOVE_ONE_ICON, icon);
  App::gameBus.sendMsg(runs ? ADD_ICON_EFFECT : REMOVE_ICON_EFFECT, icon);
  const std::string usual = MainFacade::getIconUrl(icon);
  App::gameBus.sendMsg(ACTIVE_ICON_UPDATE, icon, has ? ActivityTabRule::picture(group->second.labelRes, usual) : usual);
}

void markIcons() {
  markGroup(OPENTYPE, MainIconId::ACTIVE);
  markGroup(NORMALTYPE, MainIconId::REWARD_ACTIVITY);
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::ACTIVE, data().result());
}

// Asked when the timer is set and again when it fires, because a window may open or the last
// reward be claimed in the second between.
bool signInWaits() {
  return data().signViewVo && !data().signViewVo->canGetList().empty() && GameManager::playerVo->level > 1 &&
         WindowManager::targetWindow().empty();
}

// Not over what the player has opened meanwhile, nor over the login page.
void openSignIn() {
  // SIGN goes along as a bare number, which ActivityPanel::open() takes for a tab's id within the
  // OPENTYPE group.
  if (signInWaits()) WindowManager::openWindow(WindowName::ACTIVITY_PANEL, SIGN);
}

void detection() {
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::ACTIVE, data().result());
  if (signInWaits()) App::timer.doOnce(untilSignIn, &openSignIn);
  changed();
}

// The lists name the activities, but the goods of the limited shops and of the wheel have to be
// asked for by kind. After a full list this is needed each time, since setActivityData() has
// emptied stores and luckies.
void askGoods(const std::vector<U12801ActSubList>& subs) {
  for (const U12801ActSubList& sub : subs) {
    if (sub.subType == SHOP_LIMIT_NUM || sub.subType == SHOP_LIMIT_TIME) App::socket.send(P12811{.subType = sub.subType});
    if (sub.subType == TURNPLATE) App::socket.send(P12813{.subType = sub.subType});
  }
}

void noticesCame(const U9920& notices) {
  if (!data().noticeViewVo) data().noticeViewVo.emplace();
  data().noticeViewVo->setData(notices);
  detection();
  // What has been claimed comes separately, as U9923, and is applied only to notices that are
  // already stored; hence the request follows setData().
  App::socket.send(P9923());
}

void noticeClaimed(const U9921& reply) {
  Message::show(reply.result ? "领取成功" : "领取失败", reply.result != 0);
  // A successful claim fetches the list again, and noticesCame() then asks for the claimed state
  // too.
  if (reply.result) App::socket.send(P9920());
}

void registerWelfare() {
  App::socket.addCMD<U11201>([](const U11201& state) { data().signViewVo.emplace(state), detection(); });
  App::socket.addCMD<U11210>([](const U11210& state) { data().inviteFriendViewVo = state, changed(); });
  App::socket.addCMD<U9920>(&noticesCame);
  App::socket.addCMD<U9921>(&noticeClaimed);
  App::socket.addCMD<U9922>([](const U9922& gone) {
    // The comma keeps both calls under the if. The request after it goes out either way.
    if (data().noticeViewVo) data().noticeViewVo->deleteNotice(gone), detection();
    App::socket.send(P9923());
  });
  App::socket.addCMD<U9923>([](const U9923& claimed) {
    if (data().noticeViewVo) data().noticeViewVo->updateNoticeGetState(claimed), detection();
  });
  App::socket.addCMD<U9930>([](const U9930& reply) { Message::show(Html::markup(reply.msg), static_cast<int>(reply.result)); });
}

void registerActivities() {
  App::socket.addCMD<U12800>([](const U12800& groups) {
    // Emptied first, so that a group the server no longer names loses its effect and picture in
    // markIcons().
    data().openLabelVos.clear();
    for (const U12800ActList& group : groups.actList) data().openLabelVos[static_cast<int>(group.type)] = group;
    markIcons(), changed();
  });
  App::socket.addCMD<U12801>([](const U12801& all) { data().setActivityData(all), askGoods(all.actSubList), changed(); });
  App::socket.addCMD<U12802>([](const U12802& state) { data().updateActivityInfo(state), changed(); });
  App::socket.addCMD<U12803>(
      [](const U12803& some) { data().updateActivityListData(some), askGoods(some.actSubList), changed(); });
}

void registerGoods() {
  App::socket.addCMD<U12810>([](const U12810& shop) {
    const auto store = data().stores.find(static_cast<int>(shop.subType));
    // Renews only a store that is in the table already and stays silent otherwise; the handler of
    // U12811 below is the one that makes a store.
    if (store != data().stores.end()) store->second.setData(shop.subType, shop.shopList), changed();
  });
  App::socket.addCMD<U12811>([](const U12811& shop) {
    // An answer can come after its activity has gone. Dropping it keeps operator[] below from
    // making a store that belongs to nothing.
    if (!data().getActivitySubVo(static_cast<int>(shop.subType))) return;
    ActivitySubStoreVo& store = data().stores[static_cast<int>(shop.subType)];
    store.setData(shop.subType, shop.shopList), store.setOwn(shop.shopInfo), changed();
  });
  App::socket.addCMD<U12812>([](const U12812& bought) {
    const auto store = data().stores.find(static_cast<int>(bought.subType));
    if (bought.ret == 1 && store != data().stores.end()) store->second.updateData(bought), changed();
  });
  App::socket.addCMD<U12813>([](const U12813& wheel) {
    if (data().getActivitySubVo(static_cast<int>(wheel.subType)))
      data().luckies[static_cast<int>(wheel.subType)] = wheel, changed();
  });
  App::socket.addCMD<U12814>([](const U12814& result) {
    if (result.ret != 1) return;
    data().luckyResult = result.gainList;
    const auto wheel = data().luckies.find(TURNPLATE);
    // exchange() sets hasOpen and returns what it was. The first successful spin finds 0, leaves 1
    // and asks for the wheel again; later spins find 1 and stop here. The test for end() has to
    // come first, as it guards the access.
    if (wheel == data().luckies.end() || std::exchange(wheel->second.hasOpen, 1)) return;
    App::socket.send(P12813{.subType = TURNPLATE});
  });
}

// P12802 goes after P12801 because its counts are written only into items that the list has
// created.
void begin() {
  App::socket.send(P11201()), App::socket.send(P9920()), App::socket.send(P11210());
  App::socket.send(P12800()), App::socket.send(P12801()), App::socket.send(P12802());
}

void open(int type) { WindowManager::openWindow(WindowName::ACTIVITY_PANEL, ActivityOpening{type}); }
}  // namespace

Request<P11212, U11212> ActivityFacade::signIn;
Request<P9921, U9921> ActivityFacade::claimNotice;
Request<P11210, U11210> ActivityFacade::askInvitation{{.covered = true, .overlay = "正在获取数据中..."}};
Request<P11211, U11211> ActivityFacade::redeemInvitation;
Request<P9930, U9930> ActivityFacade::redeemGift;
Request<P12805, U12805> ActivityFacade::claim{
    {.succeeded =
         [](const U12805& reply) { App::gameBus.sendMsg(ActivityMsg::OPEN_LOOK, reply.rewardList, "恭喜获得以下奖励："); },
     .anyButZero = true}};
Request<P12812, U12812> ActivityFacade::buy;
// Refused or unanswered, a spin still sends PANEL_UPDATE, so that the page in view is refreshed
// although no data has changed.
Request<P12814, U12814> ActivityFacade::spin{
    {.succeeded = [] { App::gameBus.sendMsg(ActivityMsg::TURN_RESULT_SUCCEED); }, .refused = changed, .unanswered = changed}};

void ActivityFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, &begin);
  // Marks the icons again from the data held by then, as the groups may have arrived before the
  // main UI opened.
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, &markIcons);
  registerWelfare(), registerActivities(), registerGoods();
  MainIconClickManager::bind(MainIconId::ACTIVE, [] { open(OPENTYPE); });
  MainIconClickManager::bind(MainIconId::REWARD_ACTIVITY, [] { open(NORMALTYPE); });
  WindowManager::bind<ActivityPanel>(WindowName::ACTIVITY_PANEL);
  Unfinished::bind(TaskWindowType::ACTIVE, [] { return dataManager.result(); });
  // isAllGet() is also false while no sign-in state has come, so the condition holds then as well.
  Unfinished::bindTomorrow(TaskWindowType::ACTIVE, [] { return !dataManager.isAllGet(); });
}
