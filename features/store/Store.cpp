/*
 * Holds the mall's state and its traffic with the server. The handlers registered at init copy
 * what the server sends into the data manager and then send an update message, on which views can
 * read the copy again. The WILL held and the free picked draw make up one count, which marks the
 * mall's icon and is taken again whenever the player's data or the free time changes. A recharge
 * begins with an order; its reply starts the payment, and a separate message reports the payment
 * and closes the page.
 */
#include "features/store/Store.h"

#include "features/hud/MainFacade.h"
#include "features/store/ExtractCard.h"
#include "features/store/StoreView.h"
#include "features/webView/GameWebView.h"
#include "game/core/Due.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/goods/CardBook.h"
#include "game/goods/ClientTools.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/SdkFacade.h"
#include "game/tables/Texts.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GetAssetsManager.h"
#include "game/ui/Message.h"
#include "game/window/GotoWindow.h"
#include "game/window/LoadingWindow.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Store.h"
#include "runtime/device/Extensions.h"

namespace {
StoreDataManager& data() { return StoreFacade::dataManager; }

void changed() { App::gameBus.sendMsg(StoreMsg::PANEL_UPDATE); }

// Runs when the server has accepted the order. Amount, good and order id are taken from the reply
// and not from the pack on show, and the page opened is the reply's notifyUrl. The player gets a
// message if that page can't be opened.
void pay(const U10620& order) {
  GameManager::systemVo.notifyUrl = order.notifyUrl;
  const PlayerVo& lord = GameManager::playerVo;
  SdkFacade::sdkCalls->pay({.amount = order.orderPay,
                            .serverId = GameManager::systemVo.zoneId,
                            .roleId = lord->playerID,
                            .roleName = lord->playerName,
                            .grade = lord->level,
                            .productId = static_cast<int>(order.goodsid),
                            .productName = order.goodsname,
                            .orderId = order.orderid});
  if (!GameWebView::createWebBrowser(order.notifyUrl)) Message::show("支付页面无法打开，请稍后再试！");
}

constexpr const char* noOrder = "获取商品订单失败，请稍后再试！";

// Comes as a message of its own and not as the reply to recharge, so the loading window and the
// payment page have to be closed here.
void paid(const U10699& payment) {
  Extensions::statistics->payment({.userId = GameManager::systemVo.account,
                                   .amount = payment.amount,
                                   .productName = payment.goodsName,
                                   .productId = std::to_string(payment.goodsId),
                                   .orderId = payment.orderId,
                                   .isChannelUser = PlatformConsts::isChannelUser()});
  LoadingWindow::close();
  WindowManager::closeWindow(WindowName::TEST_WINDOW);  // the page of the payment
}

void registerLists() {
  App::socket.addCMD<U10610>([](const U10610& draws) {
    // The time is stored before detection() runs, because the count is worked out from it. Due is
    // given the same method for the moment the free draw comes round. changed() is still sent at
    // the end: detection() is silent when the count stays the same, though the countdown may have
    // moved.
    data().nextFree = draws.nextFree2;
    Due::at(draws.nextFree2, {&data(), &StoreDataManager::detection});
    data().detection();
    changed();
  });
  App::socket.addCMD<U10619>([](const U10619& packs) {
    // Packs are merged by id: one that the message leaves out keeps its old entry.
    for (const U10619ItemList& pack : packs.itemList) data().props[static_cast<int>(pack.id)] = pack;
    changed();
  });
  App::socket.addCMD<U10618>([](const U10618& goods) {
    for (const U10618ItemList& good : goods.itemList) data().resources[static_cast<int>(good.id)] = good;
    changed();
  });
  App::socket.addCMD<U10617>([](const U10617& bought) {
    for (const U10617LimitBuyList& good : bought.limitBuyList) {
      // Only the bought count is taken over. The search by find() keeps an unknown id from
      // creating an empty good, which would then appear in the list.
      const auto found = data().resources.find(static_cast<int>(good.id));
      if (found != data().resources.end()) found->second.buyNum = good.buyNum;
    }
    changed();
  });
  App::socket.addCMD<U10630>([](const U10630& shields) {
    // This list is taken as a whole, unlike the goods: a shield that is no longer in it must lose
    // its old end time, and then counts as ready.
    data().shieldEnds.clear();
    for (const U10630FreeWarList& shield : shields.freeWarList) data().shieldEnds[static_cast<int>(shield.id)] = shield.cdTime;
    changed();
  });
  App::socket.addCMD<U11220>([](const U11220& state) {
    data().setFirstCharge(state.first, state.isGetFirstReward, state.rewards);
    App::gameBus.sendMsg(FirstChargeMsg::PANEL_UPDATE);
  });
  App::socket.addCMD<U10611>([](const U10611& drawn) {  // some draws are gifts
    if (drawn.ret == 1) ExtractCard::show(drawn);
  });
  App::socket.addCMD<U10699>(&paid);
}
}  // namespace

const StoreCardBag& cardBag(int kind) {
  static const StoreCardBag bags[] = {
      {GoodsType::WILL, 1, 12501, "高概率获得<font color='#2b87dc'>蓝色</font>武将"},
      {GoodsType::GOLD, 388, 12602, "高概率获得<font color='#f526f2'>紫色</font>  <font color='#DAA520'>橙色</font>武将"},
      {GoodsType::GOLD, 3000, 11105,
       "十连抽，高概率获得<font color='#f526f2'>紫将</font>，<font color='#00ff00'>必出</font><font "
       "color='#DAA520'>橙将</font>"}};
  // The kind is held within 0 to 2, so that any number yields a valid bag.
  return bags[std::clamp(kind, 0, 2)];
}

const std::vector<StoreAvoidWar>& avoidWars() {
  static const std::vector<StoreAvoidWar> shields{
      {1, "免战1天", 300, 1, 3}, {2, "免战2天", 500, 2, 5}, {3, "免战7天", 1000, 7, 15}};
  return shields;
}

// Zero has several meanings: no news from the server yet, a time of 0, or a time that has run out.
// Callers that must tell the first from the others look at nextFree themselves.
int64_t StoreDataManager::freeIn() const { return nextFree && nextFree->seconds ? ServerClock::left(*nextFree) : 0; }

// nextFree is tested here because freeIn() is also 0 before the first news; without the test the
// draw would seem free from the start.
bool StoreDataManager::isFree(int kind) const { return kind == PICKED_CARD && nextFree && !freeIn(); }
bool StoreDataManager::canBuy(int kind) const {
  return isFree(kind) || ClientTools::held(cardBag(kind).assetType) >= cardBag(kind).num;
}

void StoreDataManager::detection() {
  // With 3 WILL held the count is 3 while the free time is still running, and 3 + 1 = 4 once it
  // has come. Before the first news it is 0, whatever is held.
  const Amount now = nextFree ? ClientTools::held(GoodsType::WILL) + !freeIn() : 0;
  // The new count is stored and compared with the old one in one step. Stopping here when they are
  // equal keeps frequent player updates from redrawing the mall.
  if (std::exchange(freeNum_, now) == now) return;
  markIcons();
  changed();
}

// The rewards are kept as a list because claimFirstGift shows them once the claim succeeds. The
// icon is added or removed first, and its number is sent afterwards.
void StoreDataManager::setFirstCharge(bool charged, bool claimed, const std::string& rewards) {
  isFirstCharge = charged, isGetFirstReward = claimed;
  firstReward = RewardText(rewards).list();
  App::gameBus.sendMsg(claimed ? MainIconMsg::REMOVE_ONE_ICON : MainIconMsg::ADD_ONE_ICON, MainIconId::FIRST_CHARGE);
  markIcons();
}

void StoreDataManager::markIcons() const {
  using namespace MainIconMsg;
  App::gameBus.sendMsg(CHANGE_ICON_NUM, MainIconId::MALLICON, freeNum_);
  // The first recharge shows a 1 only between the charge and the claim; before and after that it
  // shows 0.
  App::gameBus.sendMsg(CHANGE_ICON_NUM, MainIconId::FIRST_CHARGE, isFirstCharge && !isGetFirstReward ? 1 : 0);
}

Request<P10611, U10611> StoreFacade::draw{{.covered = true}};
// On a refusal the general message appears only if the reply brings no text. The same words serve
// for a lost reply.
Request<P10620, U10620> StoreFacade::recharge{{.succeeded = pay,
                                               .refused =
                                                   [](const U10620& reply) {
                                                     if (reply.msg.empty()) Message::show(noOrder);
                                                   },
                                               .covered = true,
                                               .anyButZero = true,
                                               .quiet = true,
                                               .lost = noOrder}};
Request<P10621, U10621> StoreFacade::buyResource;
// A refusal sends the update too, so that the shields are drawn again in either case.
Request<P10631, U10631> StoreFacade::buyShield{{.succeeded = changed, .refused = changed}};
Request<P11215, U11215> StoreFacade::claimFirstGift{
    {.succeeded = [] { GetAssetsManager::showGetAssetsEffect(StoreFacade::dataManager.firstReward); }}};

void StoreFacade::expectCards(const std::string& backWindow, StoreCardBagIndex kind) {
  ExtractCard::expect(backWindow, kind, false);
}

void StoreFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START,
                           [] { App::socket.send(P10610()), App::socket.send(P11220()), App::socket.send(P10619()); });
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, {&dataManager, &StoreDataManager::markIcons});
  // An update of the player may bring another number of WILL, so the draws are counted again each
  // time.
  App::gameBus.registerMsg(PlayerMsg::PLAYERVO_WILL_UPDATE, {&dataManager, &StoreDataManager::detection});
  registerLists();
  draw.listen();
  Unfinished::bind(TaskWindowType::MALL_HERO, [] { return dataManager.freeNum(); });
  WindowManager::bind<StoreView>(WindowName::STORE_VIEW);
  ExtractCard::init();
}
