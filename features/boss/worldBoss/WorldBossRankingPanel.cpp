#include "features/boss/worldBoss/WorldBossRankingPanel.h"

#include "features/boss/worldBoss/WorldBoss.h"
#include "features/boss/worldBoss/WorldBossHelpText.h"
#include "game/window/WindowManager.h"

namespace {
constexpr const char* ownFigures[] = {"我的排名：", "攻击次数：", "单次最高伤害：", "总伤害："};
}

WorldBossRankingPanel::WorldBossRankingPanel() : BaseWindow({.close = true}) {
  setTitleImage("worldBossRanking/title");
  addHelp(), addColumns();
  fight_.onClick = [this] { fight(); };
  hearWhileShown(WorldBossMsg::WORLD_BOSS_RANKING_UPDATE, {this, &WorldBossRankingPanel::update});
  hearWhileShown(WorldBossMsg::UPDATE_BOSS_INFO, {this, &WorldBossRankingPanel::update});  // the event has begun or ended
}

void WorldBossRankingPanel::addHelp() {
  content().addBelow(UITools::createScale9Image("worldBossRanking/help_bg", {.x = 16, .y = 66, .w = 316, .h = 452}), fight_);
  ScrollView& help = content().add(make<ScrollView>(300.f, 436.f, ScrollOptions{.stillIfFits = true}));
  help.moveTo(24, 74);
  help.content().add(worldBossHelpText(296));
  help.stack();
}

void WorldBossRankingPanel::addColumns() {
  content().add(UITools::createScale9Image("common/window/resources_bg", {.x = listX, .y = 66, .w = 590, .h = 76}));
  for (size_t i = 0; i < std::size(own_); ++i) {
    const float x = listX + 16 + (i % 2 ? 280.f : 0.f), y = i < 2 ? 74.f : 106.f;
    own_[i] = &content().add(UITools::createTxt("", {.x = x, .y = y, .w = 280, .h = 28}, Style::body));
  }
  content().add(
      UITools::createHeads(BossRankItem::columns, {.x = listX, .y = 148, .w = 590, .h = 34}, "worldBossRanking/banner_bg"));
  content().add(UITools::createScale9Image("common/window/resources_bg", {.x = listX, .y = 578, .w = 590, .h = 44}));
  last_ = &content().add(UITools::createTxt("", {.x = listX + 14, .y = 587, .w = 220, .h = 28}, Style::note));
  top_ = &content().add(UITools::createTxt("", {.x = listX + 240, .y = 587, .w = 340, .h = 28}, Style::note.end()));
}

void WorldBossRankingPanel::update() {
  const WorldBossRankingDataManager& ranking = WorldBossFacade::rankManager;
  if (!ranking.rankingVo) return WindowManager::closeWindow(windowName());
  const U12420RoleList own = ranking.myPlayerVo.value_or(U12420RoleList());
  const std::string figures[] = {own.idx ? std::to_string(own.idx) : "未上榜", std::to_string(own.cnt),
                                 std::to_string(own.topDmg), std::to_string(own.dmg)};
  for (size_t i = 0; i < std::size(own_); ++i) own_[i]->setText(ownFigures[i] + figures[i]);

  const U12420& is = *ranking.rankingVo;
  last_->setText("最后一击：" + (is.lastName.empty() ? "未击杀" : is.lastName));
  top_->setText("单次最高：" + std::to_string(is.topDmg) + (is.topName.empty() ? "" : "  (" + is.topName + ")"));
  list_.setDataSource(ranking.playerList);

  const U12400& event = WorldBossFacade::dataManager.worldBossInfo.event;
  countdown_.setSentence(event.isOpen ? "距离结束还有：{0}" : "距离开启还有：{0}", &DateUtil::daysAndTime);
  countdown_.show(event.ts);
}

void WorldBossRankingPanel::fight() {
  const std::string reason = WorldBossFacade::whyNot();
  reason.empty() ? WindowManager::openWindow(WindowName::WORLD_BOSS_PANEL) : Message::show(reason);
}
