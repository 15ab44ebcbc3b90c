/*
 * Shows a ladder's ranking: a row for each ranked player, the player's own figures below and the
 * reward for his rank above. Opening draws what the Ladder holds at once and then asks for the
 * ranking; the RANKING message fills everything again, the REWARD message just the reward part.
 * The rows get their data as LadderRankVo, which couples a record with the window to return to.
 */
#include "features/ladder/LadderRankingPanel.h"

#include "game/core/GameManager.h"
#include "game/tables/Administrative.h"

LadderRankItem::LadderRankItem()
    : PlayerItem(size, {.chosen = "throughRanking/bg_seleted",
                        .laurel = "throughRanking/num{0}Bg",
                        .name = columnOf(columns, "角色信息"),
                        .nameHeight = 28,
                        .choosesFirst = true}) {
  badge_.setScale(0.8f);
  badge_.moveTo(82, 3);
}

void LadderRankItem::update() {
  const auto& [record, window] = data<LadderRankVo>();
  badge_.setHonor(record.honor);
  level_.setText(std::to_string(record.level));
  round_.setText(std::to_string(record.round));
  troops_.setText(std::to_string(record.troops));
  career_.setText(AdministrativeUtil::careerOf(record.honor));
  // Without an alliance the label is left out too, so that no bare caption stands there.
  clan_.setText(record.clanName.empty() ? "" : "所属联盟：" + record.clanName);
  show({.id = record.player, .name = record.name, .place = static_cast<int>(record.idx), .backWindow = window});
}

LadderRankingPanel::LadderRankingPanel(LadderKind kind)
    : BaseWindow({.close = true, .back = true}), ladder_(LadderFacade::of(kind)) {
  setTitleImage("throughRanking/ranking_title");
  content().add(UITools::createTxt("可领取奖励：", {.x = 26, .y = 86, .w = 130, .h = 30}, Style::body));
  content().add(
      UITools::createHeads(LadderRankItem::columns, {.x = 22, .y = 144, .w = 914, .h = 34}, "throughRanking/banner_bg"));
  content().add(UITools::createScale9Image("common/window/resources_bg", {.x = 22, .y = 570, .w = 914, .h = 48}));
  const char* captions[] = {"我的排名：", "闯关数：", "消耗总回合：", "消耗总兵力："};
  // The captions stand 224 apart, at x 40, 264, 488 and 712; update() later writes caption and
  // figure together, in this same order.
  for (int i = 0; i < 4; ++i)
    own_[i] = &content().add(
        UITools::createTxt(captions[i], {.x = 40 + 224 * static_cast<float>(i), .y = 584, .w = 220, .h = 30}, Style::body));
  claim_.onClick = [this] { ladder_.claimRank(&claim_); };
  hearWhileShown(LadderMsg::RANKING, {this, &LadderRankingPanel::update});
  hearWhileShown(LadderMsg::REWARD, {this, &LadderRankingPanel::showReward});
}

void LadderRankingPanel::open() {
  update();
  ladder_.askRanking();
}

void LadderRankingPanel::update() {
  std::vector<LadderRankVo> rows;
  // Stays unless the player himself is in the list; his rank is taken from his record's idx, not
  // from its position.
  std::string rank = "未上榜";
  for (const U11109RankList& record : ladder_.ranking()) {
    rows.push_back({record, ladder_.is.rankPanel});
    if (GameManager::isSelf(record.player)) rank = std::to_string(record.idx);
  }
  list_.setDataSource(rows);
  const U12200& run = ladder_.run();
  own_[0]->setText("我的排名：" + rank);
  own_[1]->setText("闯关数：" + std::to_string(run.maxLevel));
  own_[2]->setText("消耗总回合：" + std::to_string(run.minRound));
  own_[3]->setText("消耗总兵力：" + std::to_string(run.minTroops));
  showReward();
}

void LadderRankingPanel::showReward() {
  const U11121& reward = ladder_.reward();
  gains_.show(reward.gain);
  nothing_.setVisible(reward.gain.empty());
  // Needs an idx other than 0 and a reward not yet taken; otherwise the button is grey and
  // untouchable.
  const bool claimable = reward.idx && !reward.isGet;
  claim_.setFilter(claimable ? Filter() : FilterTools::grayFilter());
  claim_.setTouchable(claimable);
}
