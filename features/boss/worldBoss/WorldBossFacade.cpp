#include "features/battle/BattleFacade.h"
#include "features/boss/worldBoss/WorldBoss.h"
#include "features/boss/worldBoss/WorldBossPanel.h"
#include "features/boss/worldBoss/WorldBossRankingPanel.h"
#include "features/boss/worldBoss/WorldBossResults.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconClickManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/TextUtils.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Boss.h"

namespace {
using StringTool::changeTxt;

WorldBossDataManager& data() { return WorldBossFacade::dataManager; }
WorldBossInfo& info() { return data().worldBossInfo; }
void post(const Msg<>& message) { App::gameBus.sendMsg(message); }
void showAgain() { post(WorldBossMsg::UPDATE_BOSS_INFO); }

Html green(uint32_t number, const char* unit = "") {
  return TextUtils::getColorHtml(ColorUtils::HTML_GREEN, std::to_string(number) + unit);
}

Request<P12420, U12420> ranking{
    {.succeeded = [] { WindowManager::openWindow(WindowName::WORLD_BOSS_RANKING_PANEL); }, .covered = true}};

// The army goes back to where it has set out.
void turnBack() {
  post(WorldBossMsg::REVIVE_START);
  post(WorldBossMsg::UPDATE_BOSS_REVIVE_INFO);
}

Request<P12410, U10510, U12410> assault{{.unanswered = &turnBack, .anyButZero = true, .quiet = true}};

void leaveEvent() {
  WindowManager::closeWindow(WindowName::WORLD_BOSS_PANEL);
  WindowManager::disposeOneWindow(WindowName::WORLD_BOSS_PANEL);
  data().leave();
}

void openEnd() {
  const char* outcome =
      info().isKill() ? "恭喜主公与群雄齐心协力成功守护了大汉江山。" : "很遗憾联盟军在护国之战中失败了，请主公厉兵秣马再图反攻。";
  WindowManager::closeWindow(WindowName::ACTIVITY_SETTLEMENT_PANEL);
  WindowManager::openWindow(
      WindowName::WORLD_BOSS_END_PANEL,
      BossResultVo{.title = info().isKill() ? ActivitySettlementTitle::BOSS_WIN_END : ActivitySettlementTitle::BOSS_LOSE_END,
                   .text = outcome + StringTool::changeHtml("在本次护国之战中您总共发起了{0}战斗，造成{1}伤害",
                                                            green(info().own.cnt, "场"), green(data().myPlayerVo().harm)),
                   .gains = info().own.gain,
                   .confirmed = &leaveEvent});
}

void startActivity() {
  using namespace MainIconId;
  data().begin();
  App::gameBus.sendMsg(MainIconMsg::ADD_ONE_ICON, WORLD_BOSS_TIME);
  App::gameBus.sendMsg(MainIconMsg::ADD_TEXT_MSG, WORLD_BOSS_TIME, IconText{.end = info().event.ts});
  for (const int icon : {WORLD_BOSS_TIME, WORLD_BOSS}) App::gameBus.sendMsg(MainIconMsg::ADD_ICON_EFFECT, icon);
}

// In the middle of a fight it waits until that has been told, too.
void endActivity() {
  using namespace MainIconId;
  App::gameBus.sendMsg(MainIconMsg::REMOVE_ONE_ICON, WORLD_BOSS_TIME);
  App::gameBus.sendMsg(MainIconMsg::REMOVE_ICON_EFFECT, WORLD_BOSS);
  if (!data().isEnterActive) return;
  Message::show("护国之战活动结束，请前往邮件查收活动奖励");
  if (BattleFacade::dataManager.isBattle || BattleFacade::dataManager.isBattleScene) return;
  post(WorldBossMsg::WORLD_BOSS_END_STOP);
  openEnd();
}

void eventCame(const U12400& event) {
  if (event.isOpen && !info().event.isOpen) leaveEvent();  // the last one, if he hasn't yet
  info().event = event;
  showAgain();
  event.isOpen ? startActivity() : endActivity();
}

void bossBattleEnd() {
  const U12404& fight = info().lastFight;
  BattleFacade::dataManager.hasResult = true;
  WindowManager::closeWindow(WindowName::ACTIVITY_SETTLEMENT_PANEL);
  WindowManager::openWindow(WindowName::ACTIVITY_SETTLEMENT_PANEL,
                            BossResultVo{.text = StringTool::changeHtml("主公，您在本次战役中对{0}造成&nbsp;{1}&nbsp;伤害",
                                                                        info().bossName(), green(fight.singleDmg)),
                                         .gains = fight.singleGain,
                                         .confirmed = [] {
                                           BattleUtils::leave();
                                           WorldBossFacade::openWorldBossPanel();
                                         }});
}

void registerCmd() {
  App::socket.addCMD<U12400>(&eventCame);
  App::socket.addCMD<U12401>([](const U12401& state) {
    info().allHp = state.allHp, info().nowHp = state.nowHp, info().roleNum = state.roleNum;
    data().addPlayerData(state.list);
    post(WorldBossMsg::UPDATE_BOSS_HP);
  });
  App::socket.addCMD<U12402>([](const U12402& own) {
    info().own = own;
    showAgain();
  });
  App::socket.addCMD<U12403>([](const U12403& revive) {
    info().reviveTs = revive.reviveTs;
    assault.end();  // it was fought without a battle to look at
    turnBack();
  });
  App::socket.addCMD<U12410>([](const U12410& reply) {
    if (reply.ret && info().own.isAuto) Message::show("成功对敌军发起进攻", 1);  // else he sees the battle
  });
  App::socket.addCMD<U12404>([](const U12404& fight) { info().lastFight = fight; });
  App::socket.addCMD<U12420>([](const U12420& ranking) {
    WorldBossFacade::rankManager.setRankingData(ranking);
    post(WorldBossMsg::WORLD_BOSS_RANKING_UPDATE);
  });
}

void ask() {
  App::gameBus.sendMsg(MainIconMsg::REMOVE_ONE_ICON, MainIconId::WORLD_BOSS_TIME);
  App::socket.send(P12400());
}
}  // namespace

Request<P12411, U12402, U12411> WorldBossFacade::autoAttack{
    {.refused = &showAgain, .unanswered = &showAgain, .anyButZero = true, .quiet = true}};
Request<P12412, U12403, U12412> WorldBossFacade::revive{{.anyButZero = true, .quiet = true}};
Request<P12413, U12402, U12413> WorldBossFacade::inspire{{.anyButZero = true, .quiet = true}};

void WorldBossFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, &ask);
  registerCmd();
  MainIconClickManager::bind(MainIconId::WORLD_BOSS_TIME, &openWorldBossPanel);
  MainIconClickManager::bind(MainIconId::WORLD_BOSS, &openRanking);
  WindowManager::bind<WorldBossPanel>(WindowName::WORLD_BOSS_PANEL);
  WindowManager::bind<WorldBossRankingPanel>(WindowName::WORLD_BOSS_RANKING_PANEL);
  WindowManager::bind<WorldBossEndPanel>(WindowName::WORLD_BOSS_END_PANEL);
  WindowManager::bind<ActivitySettlementPanel>(WindowName::ACTIVITY_SETTLEMENT_PANEL);
  BattleKinds::bind(BattleType::WORLD_BOSS, {.ended = &bossBattleEnd, .linesUp = false});
}

void WorldBossFacade::openWorldBossPanel() {
  if (data().isWorldBoss()) return whyNot().empty() ? WindowManager::openWindow(WindowName::WORLD_BOSS_PANEL) : openRanking();
  if (data().isEnterActive) return openEnd();
  leaveEvent();
  openRanking();
}

void WorldBossFacade::openRanking() {
  if (rankManager.rankingVo) return WindowManager::openWindow(WindowName::WORLD_BOSS_RANKING_PANEL);
  ranking.send({});
}

std::string WorldBossFacade::whyNot() {
  const SystemOpenConfig* entry = systemOpen.find(SystemOpenType::WORLD_BOSS);
  if (!entry || !data().isWorldBoss()) return "活动尚未开启";
  if (GameManager::playerVo->level < entry->minLevel) return changeTxt("参加护国之战需要玩家等级达到{0} 级", entry->minLevel);
  if (GameManager::playerVo->cup < entry->cup) return changeTxt("参加护国之战需要声望值达到{0}", entry->cup);
  return {};
}

void WorldBossFacade::attack() { assault.send({}); }
