/*
 * Carries out what the player does in the war: signing up, entering, leaving, marching, using
 * stratagems and calling to arms. Each deed is checked against the local data first, and the first
 * check that fails decides what he is told; only then is a request sent, in some cases after an
 * alert. The request objects also serve as locks, since a deed whose request is still unanswered
 * isn't sent again. A march is planned by march() and then walked with move(), step by step, as
 * the answers arrive over the game bus.
 */
#include "features/alliance/Alliance.h"
#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/AllianceWar.h"

namespace {
constexpr int registration = 10, leastFight = 6000;  // alliance supplies; combat power
constexpr Milliseconds betweenCalls = 5000;
Object owner;  // of the answers to alerts

AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }
void stopMarch() { App::gameBus.sendMsg(AllianceBattleMsg::CLEAR_MOVE_DOT); }
bool leads() { return GameManager::alliance.post == AlliancePost::DEPUTY || GameManager::alliance.post == AlliancePost::LEADER; }

// Whether the alliance is signed up is read from the summary, so it is fetched again after a
// success. It is fetched after silence too, because the server may have accepted the request.
Request<P13009, U13009> enlisting{{.succeeded = &AllianceBattleFacade::ask, .unanswered = &AllianceBattleFacade::ask}};
Request<P13010, U13010> entering{
    {.succeeded = [] { WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_PROCEED, {}, WindowName::ALLIANCE_BATTLE_PANEL); },
     .covered = true,
     .overlay = "正在进入战斗中..."}};
// Whoever has lost his alliance doesn't stay, whatever the server says.
void dismiss() {
  // A player who still serves stays on the map when his leave is refused or unanswered.
  if (war().serves() || !WindowManager::isOpen(WindowName::ALLIANCE_BATTLE_PROCEED)) return;
  WindowManager::closeTopWindow();  // what lies over the map, or that itself
  WindowManager::closeWindow(WindowName::ALLIANCE_BATTLE_PROCEED);
}
void returnToLobby() {
  WindowManager::closeWindow(WindowName::ALLIANCE_BATTLE_PROCEED);
  WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_PANEL);
}
Request<P13012, U13012> leaving{
    {.succeeded = &returnToLobby, .refused = &dismiss, .unanswered = &dismiss, .covered = true, .anyButZero = true}};
// A refusal and a missing answer both end the march, as otherwise it would wait for a
// CONTINUE_MOVE that doesn't come.
Request<P13011, U13011> moving{{.succeeded = [] { App::gameBus.sendMsg(AllianceBattleMsg::CONTINUE_MOVE); },
                                .refused = &stopMarch,
                                .unanswered = &stopMarch,
                                .anyButZero = true}};
Request<P13013, U13013> calling{{.succeeded = [] { Message::show("主公，您已发出成功发出攻城号召", 1); }}};
Request<P13022, U13022> plotting;
}  // namespace

// The price rises by the base price with each use. For the third one used is 2, which makes 150
// for RECRUIT and 150000 for the others. The factor is widened first, so the product is formed in
// 64 bits.
int64_t Stratagem::price(int type, int used) { return int64_t{type == RECRUIT ? 50 : 50000} * (used + 1); }
int Stratagem::moneyOf(int type) { return type == RECRUIT ? GoodsType::GOLD : GoodsType::COIN; }
const char* Stratagem::nameOf(int type) { return type == STICK ? "坚守之计" : type == BRACE ? "振奋之计" : "募兵之计"; }

void AllianceBattleFacade::enlist(BitmapButton* button) {
  if (dataManager.isRunning()) return Message::show("主公，联盟战已开始，请在下一次开始前报名参加");
  if (!GameManager::alliance) return Message::show("主公，您当前没有加入联盟，请先选择一个联盟加入");
  if (!leads()) return Message::show("主公，只有联盟盟主或副盟主才能报名参加联盟战");
  if (enlisting) return;
  if (war().myClanIsJoin()) return Message::show("主公，您已报名参加了本次盟战，盟战将在每周二、四、六晚21:30~22:00开启");
  // The text spells out the 10 supplies itself, so it must be changed together with registration.
  Alert::showRes("本次报名联盟战需要消耗10联盟物资，是否确定报名参加？", GoodsType::MATERIALS, registration,
                 {&owner, [button = WeakRef<BitmapButton>(button)] { enlisting.send({}, button.lock().get()); }},
                 {.goesBy = [] { return std::tuple(dataManager.isRunning(), leads(), war().myClanIsJoin()); }});
}

void AllianceBattleFacade::join() {
  if (!GameManager::alliance) return Message::show("主公，您当前没有加入联盟，请先选择一个联盟加入");
  if (!war().myClanIsJoin()) return Message::show("主公，您的联盟未报名本次联盟战，请在盟战结束后报名参加下一次盟战");
  if (GameManager::playerVo->fight < leastFight)
    return Message::show("主公，您的战斗力不足6000，无法参加联盟战，请努力提升战力！");
  if (entering) return;
  // Alliances, roles and cities are requested ahead of the entry, so that the map has something to
  // show. Their answers aren't awaited: the window opens as soon as the entry itself succeeds.
  App::socket.send(P13001());
  App::socket.send(P13002());
  App::socket.send(P13003());
  entering.send({});
}

void AllianceBattleFacade::leave() { leaving.send({}); }

bool AllianceBattleFacade::move(Step step, int city) {
  // While a step is unanswered nothing is sent and the result is false, so the caller has to try
  // again later.
  return !moving && moving.send({.moveType = step, .toCityId = static_cast<uint32_t>(city)});
}

std::vector<int> AllianceBattleFacade::march() {
  const auto refuse = [](const char* why) { return Message::show(why), std::vector<int>(); };
  const AllianceBattleBuildVo* here = war().oneselfVo();
  // Null means that the player is on the road or has no role yet. This check has to come first, as
  // the next ones read the city.
  if (!here || moving) return refuse("主公，部队正在行军途中");
  if (here->isFighting()) return refuse("主公，当前正在交战中，不可移动到别的据点喔");
  if (here->is.id == war().targetClickId) return refuse("当前已经在这位置");
  const std::vector<int> way = war().selectPath();
  if (way.empty()) return refuse("主公，通往该据点的道路已被敌军阻断");
  // A blocked way ends at the first enemy city, so its last stop can differ from the one tapped.
  // The march still goes ahead, and the player is told which city comes first.
  if (way.back() != war().targetClickId)
    Message::show(StringTool::changeTxt("主公，道路受阻，部队先行攻打{0}", war().getBuildVo(way.back())->is.name), 1);
  return way;
}

void AllianceBattleFacade::useStratagem(int type) {
  if (!war().targetClickVo()) return;
  // The count comes from the player's role as last told by the server, so it doesn't rise at the
  // moment of sending.
  const int used = static_cast<int>(war().stratagems(static_cast<uint32_t>(type)));
  const int most = vipData.count(VipFunctionType::CLAN_WAR_BUFF_CNT + std::to_string(type));
  // The limit is the number of uses allowed: with 3 allowed and 2 used, the third still passes.
  if (used >= most) return Message::show("主公，当前计谋次数已用完，提升VIP等级可增加计谋使用次数");
  const int64_t price = Stratagem::price(type, used);
  const int money = Stratagem::moneyOf(type);
  Alert::showRes(
      StringTool::changeTxt("是否确定花费{0}{1}使用{2}吗？这是本次联盟战的第{3}次使用,当前VIP等级可使用次数上限是{4}次", price,
                            GoodsType::getRewardName(money), Stratagem::nameOf(type), used + 1, most),
      money, price,
      {&owner,
       [type, city = war().targetClickId] {
         plotting.send({.cityId = static_cast<uint32_t>(city), .buffType = static_cast<uint32_t>(type)});
       }},
      {.goesBy = [type] { return std::pair(dataManager.isRunning(), war().stratagems(static_cast<uint32_t>(type))); }});
}

void AllianceBattleFacade::rally() {
  const AllianceBattleBuildVo* city = war().targetClickVo();
  if (!city || !GameManager::alliance) return;
  if (!leads()) return Message::show("主公，只有联盟盟主或副盟主才能号召攻城喔");
  if (Clock::now() < war().nextCall) return Message::show("主公，需要休息一会才能再次号召攻城！");
  // The wait starts before the request is sent, so a call that fails costs it too. After a call at
  // 1000 the next is possible from 6000 on, that moment included.
  war().nextCall = Clock::now() + betweenCalls;
  calling.send({.cityName = city->is.name});
}
