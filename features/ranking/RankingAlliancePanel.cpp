/*
 * Fills the ranking of alliances and the strip about the player's own. Appearing on stage asks for
 * the list; the reply comes back as a message and redraws the panel.
 */
#include "features/ranking/RankingAlliancePanel.h"

#include "features/alliance/Alliance.h"
#include "game/core/GameManager.h"

void RankingAllianceItem::update() {
  const auto& record = data<U11103RankList>();
  // Places 1 to 3 have a picture; 0 and all others hide it.
  const bool placed = record.warIdx >= 1 && record.warIdx <= 3;
  war_.setVisible(placed);
  if (placed) UITools::setTexture(war_, "ranking/rank_" + std::to_string(record.warIdx));
  leader_.setText(record.leaderName);
  members_.setText(AllianceFacade::countOf(record.num));
  honor_.setText(std::to_string(record.honor));
  reDrawRank(record.lastIdx, record.idx);
  // An empty menu, as a row stands for an alliance, not for a player.
  show({.clan = record.clan, .name = record.name, .place = static_cast<int>(record.idx), .menu = ""});
}

RankingAlliancePanel::RankingAlliancePanel() {
  add(UITools::createHeads(RankingAllianceItem::columns, RankingUi::heads, "ranking/banner_bg"));
  RankingUi::addOwnStrip(*this);
  // Three fields of 280 with gaps of 20, at 44, 344 and 644.
  for (int i = 0; i < 3; ++i) own_[i] = &RankingUi::addOwn(*this, 44 + 300 * static_cast<float>(i), 280);
  hearWhileShown(RankingMsg::ALLIANCE_DATA_LOADED, {this, [this] {
                                                      came_ = true;
                                                      // Set on the reply and not before, so that an empty
                                                      // list isn't called empty while it is still awaited.
                                                      list_.setNone("暂无排名");
                                                      panelRefresh();
                                                    }});
}

void RankingAlliancePanel::addedToStage() { RankingFacade::ask<P11103, U11103>(RankingFacade::dataManager.allianceDataSource); }

void RankingAlliancePanel::panelRefresh() {
  const auto& ranks = RankingFacade::dataManager.allianceDataSource;
  list_.setDataSource(ranks);
  const AllianceVo& alliance = GameManager::alliance;
  // Stays in all three fields for a player without an alliance.
  std::string place = "暂无", members = place, honor = place;
  if (alliance) {
    const auto own = std::ranges::find(ranks, alliance.clan, &U11103RankList::clan);
    // Blank while no reply has come, 未上榜 if the alliance isn't in the list, otherwise its rank.
    place = ranks.empty() && !came_ ? "" : own == ranks.end() ? "未上榜" : std::to_string(own->idx);
    members = AllianceFacade::countOf(AllianceFacade::dataManager.members().size());
    // The ranked figure wins, so that the strip agrees with the row above it.
    honor = std::to_string(own == ranks.end() ? static_cast<uint32_t>(alliance.honor) : own->honor);
  }
  own_[0]->setText("我的联盟：" + place), own_[1]->setText("成员：" + members), own_[2]->setText("联盟声望：" + honor);
}
