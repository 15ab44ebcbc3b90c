/*
 * Serves three rankings of players with one panel and one row. Each derived panel names its
 * request, turns its records into RankingVo through rowsOf and supplies the player's own figure.
 * The base panel does the rest: it waits for the loaded message, fills the list and writes the
 * strip about the player.
 */
#include "features/ranking/RankingCommonPanel.h"

#include "game/core/GameManager.h"
#include "game/tables/Administrative.h"
#include "game/window/names/Contests.h"

namespace {
// The member pointer chooses which field becomes the value, so one function does for records that
// otherwise share their field names.
template <class Record>
std::vector<RankingVo> rowsOf(const std::vector<Record>& records, uint32_t Record::* value, const char* icon) {
  std::vector<RankingVo> rows;
  // The braces fill RankingVo in the order of its fields. Several neighbours are plain numbers, so
  // a changed order there would still compile and show wrong columns.
  for (const Record& record : records)
    rows.push_back(
        {record.idx, record.lastIdx, record.player, record.name, record.clanName, record.lev, record.honor, record.*value, icon});
  return rows;
}
}  // namespace

RankingCommonItem::RankingCommonItem() : RankingItem(columnOf(columns, "玩家名字")) {
  medal_.setScale(0.84f);
  medal_.moveTo(120, 4);
}

void RankingCommonItem::update() {
  const auto& record = data<RankingVo>();
  // Honour decides both the medal and the title beside it, whatever figure the page ranks by.
  medal_.setHonor(record.honor);
  career_.setText(administrative.getCareerByMedal(record.honor).careerName);
  level_.setText(std::to_string(record.lev));
  clan_.setText(record.clanName);
  UITools::setTexture(icon_, record.icon);
  value_.setText(std::to_string(record.value));
  reDrawRank(record.lastIdx, record.idx);
  show({.id = record.player, .name = record.name, .place = static_cast<int>(record.idx), .backWindow = WindowName::RANK_PANEL});
}

RankingCommonPanel::RankingCommonPanel(const char* figure, const Msg<>& loaded) : figure_(figure) {
  // A copy, because the shared columns are constant and the last heading differs from panel to
  // panel.
  auto columns = std::to_array(RankingCommonItem::columns);
  columns.back().head = figure;
  add(UITools::createHeads(columns, RankingUi::heads, "ranking/banner_bg"));
  RankingUi::addOwnStrip(*this);
  constexpr float at[] = {44, 270, 500, 670};
  // The last field is wider, 250 instead of 200, and holds the panel's own figure.
  for (int i = 0; i < 4; ++i) own_[i] = &RankingUi::addOwn(*this, at[i], i < 3 ? 200.f : 250.f);
  hearWhileShown(loaded, {this, [this] {
                            came_ = true;
                            list_.setNone("暂无排名");
                            panelRefresh();
                          }});
}

void RankingCommonPanel::panelRefresh() {
  const std::vector<RankingVo> rows = ranks();
  // Blank until the first reply; after it, 未上榜 stands unless the loop finds the player.
  std::string place = rows.empty() && !came_ ? "" : "未上榜";
  for (const RankingVo& row : rows)
    if (GameManager::isSelf(row.player)) place = std::to_string(row.idx);
  // The selection goes first, as the same index may belong to someone else in the new rows.
  list_.setSelectedIndex(-1);
  list_.setDataSource(rows);
  const PlayerVo& player = GameManager::playerVo;
  own_[0]->setText("我的排名：" + place);
  own_[1]->setText("官职：" + administrative.getCareerByMedal(player->cup).careerName);
  own_[2]->setText("等级：" + std::to_string(player->level));
  // Taken from the player as he is now, so it can differ from his row, which is as old as the last
  // reply.
  own_[3]->setText(figure_ + "：" + std::to_string(own()));
}

void RankingReputationPanel::addedToStage() {
  RankingFacade::ask<P11101, U11101>(RankingFacade::dataManager.reputationDataSource);
}
std::vector<RankingVo> RankingReputationPanel::ranks() const {
  // Here honour is passed on twice, for the medal and as the value ranked by.
  return rowsOf(RankingFacade::dataManager.reputationDataSource, &U11101RankList::honor, "common/goods/medium_medal");
}
int64_t RankingReputationPanel::own() const { return GameManager::playerVo->cup; }

void RankingFightPanel::addedToStage() { RankingFacade::ask<P11106, U11106>(RankingFacade::dataManager.fightDataSource); }
std::vector<RankingVo> RankingFightPanel::ranks() const {
  return rowsOf(RankingFacade::dataManager.fightDataSource, &U11106RankList::fight, "common/goods/medium_fight");
}
int64_t RankingFightPanel::own() const { return GameManager::playerVo->fight; }

void RankingWealthPanel::addedToStage() { RankingFacade::ask<P11107, U11107>(RankingFacade::dataManager.wealthDataSource); }
std::vector<RankingVo> RankingWealthPanel::ranks() const {
  return rowsOf(RankingFacade::dataManager.wealthDataSource, &U11107RankList::coin, "common/goods/medium_coin");
}
int64_t RankingWealthPanel::own() const { return GameManager::playerVo->coinNum; }
