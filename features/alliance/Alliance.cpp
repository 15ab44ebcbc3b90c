#include "features/alliance/Alliance.h"

#include <algorithm>

#include "features/alliance/AlliancePanel.h"
#include "features/alliance/AllianceRule.h"
#include "features/alliance/discuss/Discuss.h"
#include "features/alliance/members/AllianceMySettingPanel.h"
#include "features/alliance/support/SupportViews.h"
#include "features/city/City.h"
#include "features/heroes/military/Military.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/protocol/Building.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/City.h"
#include "game/tables/Goods.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
using Facade = AllianceFacade;
AllianceVo& mine = GameManager::alliance;

void clearMarks() {
  App::gameBus.sendMsg(CityMsg::REMOVE_MESSAGE_IMAGE, BuildId::ALLIANCE);
  App::gameBus.sendMsg(CityMsg::REMOVE_HARVEST_IMAGE, BuildId::ALLIANCE);
}

// The one road out, whoever has opened the door. The roster has a place for allies' heroes.
void left() {
  if (!mine) return;
  GameDataManager::disposeAllianceData();
  MilitaryFacade::dataManager.nextDonate = {};
  MilitaryFacade::dataManager.setData();
  clearMarks();
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_QUIT_SUCCESS);
}

void joined() {
  Facade::allianceChatDataManager.dispose();  // invitations
  clearMarks();
  Facade::dataManager.tabIndex = AllianceTabType::MY;
  MilitaryFacade::dataManager.setData();
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_CREATE_SUCCESS);
}

void onMine(const U10800& told) {
  if (!told.clan) return;
  if (mine && mine.clan != told.clan) left();
  const bool joins = !mine;
  mine.clan = told.clan, mine.name = told.name, mine.post = static_cast<int32_t>(told.post);
  if (joins) joined();
  App::socket.send(P10830{.clan = told.clan});
  App::socket.send(P10835());
  App::socket.send(P10350());
}

void takeDetails(const U10830& told) {
  AllianceDataManager& data = Facade::dataManager;
  mine.coin = told.coin, mine.feat = told.feat, mine.troops = told.troops;
  data.terms = {static_cast<int>(told.applyType), static_cast<int>(told.condHonor), told.desc};
  std::vector<AllianceMemberVo> members;
  for (const U10830Members& is : told.members) {
    if (GameManager::isSelf(is.player)) mine.contribute = is.donateVal;
    members.push_back({is.player, is.name, is.post, is.lev, is.honor, is.donate, is.donated});
  }
  data.setMembers(std::move(members));
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE);
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_ASSETS_UPDATE);
  App::socket.send(P10805());
}

// Whose they are says their whole identity: to look at an alliance changes nothing of the own one.
void onDetails(const U10830& told) {
  if (!told.clan) return;
  if (told.clan == mine.clan) takeDetails(told);
  AllianceListDataManager& lists = Facade::listDataManager;
  if (told.clan != lists.wanted) return;
  lists.wanted = {};
  lists.checkAllianceVo = told;
  std::ranges::stable_sort(lists.checkAllianceVo.members, std::greater(), &U10830Members::honor);
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_CHECK);
}

void onMembers(const U10801& told) {
  if (!mine) return;
  Facade::dataManager.store(told.members);
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE);
}

void onMemberLeft(const U10802& told) {
  if (!mine) return;
  if (GameManager::isSelf(told.player)) return left();
  Facade::dataManager.remove(told.player);
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE);
}

void onDissolved(const U10803& told) {
  if (!mine || told.clan != mine.clan) return;
  Message::show(Html::markup(told.msg), 1);
  left();
}

void onTerms(const U10813& told) {
  if (!mine) return;
  Facade::dataManager.terms = {static_cast<int>(told.applyType), static_cast<int>(told.condHonor), told.desc};
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE);
}

void onFound(const U10831& told) {
  if (told.clanList.empty()) return Message::show("没有此联盟");
  Facade::listDataManager.searchAllianceList = told.clanList;
  App::gameBus.sendMsg(AllianceMsg::SEARCHALLIANCE_UPDATE);
}

void onRecommended(const U10832& told) {
  if (!told.clanList.empty()) Facade::listDataManager.pushAllianceList = told.clanList;
  App::gameBus.sendMsg(AllianceMsg::ALLIANCELIST_UPDATE);
}

void onStores(const U10851& told) {  // the steel is told by the forge
  mine.coin = told.coin, mine.feat = told.feat, mine.troops = told.troops;
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_ASSETS_UPDATE);
}

void onRanking(const U10860& told) {
  auto& ranking = Facade::dataManager.contriRankArr = told.rankList;
  std::ranges::stable_sort(ranking, std::greater(), &U10860RankList::addDonate);
  App::gameBus.sendMsg(AllianceMsg::CONTRI_RANK);
}

// An ally's call, or an alliance that invites.
bool isCall(const U10805Mq& entry) {
  return entry.msg.find("{clan") != entry.msg.npos || (!GameManager::isSelf(entry.player) && AllianceRule::supportOf(entry.msg));
}

// The whole board comes again with each look at the own alliance.
void onBoard(const U10805& told) {
  const std::vector<U10805Mq> news = Facade::allianceChatDataManager.store(told.mq);
  if (news.empty()) return;
  App::gameBus.sendMsg(CityMsg::ADD_MESSAGE_EFFECT, BuildId::ALLIANCE);
  if (std::ranges::any_of(news, isCall)) {
    Facade::allianceChatDataManager.hasNotice = true;
    App::gameBus.sendMsg(CityMsg::ADD_HARVEST_EFFECT, BuildId::ALLIANCE);
  }
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_CHAT_UPDATE);
}

void onTakenOff(const U10806& told) {
  Facade::allianceChatDataManager.remove(told.delList);
  App::gameBus.sendMsg(AllianceMsg::ALLIANCE_CHAT_UPDATE);
}

void onOnline(const U10841& told) {
  for (const U10841Members& member : told.members) Facade::allianceChatDataManager.online[member.player] = member.online == 1;
  App::gameBus.sendMsg(AllianceMsg::ONLINE_UPDATE);
}

void showNextCall(ServerTime next) {
  MilitaryFacade::dataManager.nextDonate = next;
  MilitaryFacade::dataManager.setData();
}

void onSupport(const U10835& told) {
  mine.nowHeroNum = static_cast<int32_t>(told.nowNum), mine.nowSupportNum = told.nowHp;
  showNextCall(told.nextDonated);
}

void onCalled(const U10836& told) {
  if (told.ret == 1) showNextCall(told.nextDonate);
}

void onHelped(const U10838& told) {
  for (const auto& [baseId] : told.itemList) {
    const BaseGoodsItem* hero = goodsData.find(static_cast<int>(baseId));
    if (!hero) continue;
    Message::show(StringTool::changeTxt("盟友【{0}】派遣【{1}】携带【{2}】对您进行支援", told.name, hero->name,
                                        ArmyType::getByArmyName(hero->baseArmyType)),
                  1);
  }
}

void hear() {
  App::socket.addCMD<U10800>(onMine), App::socket.addCMD<U10830>(onDetails);
  App::socket.addCMD<U10801>(onMembers), App::socket.addCMD<U10802>(onMemberLeft), App::socket.addCMD<U10803>(onDissolved);
  App::socket.addCMD<U10812>([](const U10812& told) {
    if (told.ret == 1) left();
  });
  App::socket.addCMD<U10813>(onTerms);
  App::socket.addCMD<U10831>(onFound), App::socket.addCMD<U10832>(onRecommended);
  App::socket.addCMD<U10850>([](const U10850& told) {
    mine.contribute = told.donateVal;
    App::gameBus.sendMsg(AllianceMsg::ALLIANCE_ASSETS_UPDATE);
  });
  App::socket.addCMD<U10851>(onStores), App::socket.addCMD<U10860>(onRanking);
  App::socket.addCMD<U10805>(onBoard), App::socket.addCMD<U10806>(onTakenOff), App::socket.addCMD<U10841>(onOnline);
  App::socket.addCMD<U10835>(onSupport), App::socket.addCMD<U10836>(onCalled), App::socket.addCMD<U10838>(onHelped);
}
}  // namespace

void AllianceFacade::init() {
  hear();
  DiscussFacade::init();
  AllianceRule::bindMenus(), AllianceRule::bindReaders();
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P10800()); });
  WindowManager::bind<AlliancePanel>(WindowName::ALLIANCE_VIEW);
  WindowManager::bind<AllianceMySettingPanel>(WindowName::ALLIANCESETTING_VIEW);
  WindowManager::bind<SupportAskView>(WindowName::ALLIANCEASK_SUPPORT_VIEW);
  WindowManager::bind<SupportCardView>(WindowName::ALLIANCE_SUPPORT_VIEW);
}
