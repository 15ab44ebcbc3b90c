/*
 * Ranks the members by what they gave and shows the player's own standing in a strip of four
 * texts. A refresh sends P10860 and draws the ranking already held; CONTRI_RANK then draws the new
 * one. Rows keep the order of contriRankArr, and their places are counted from it.
 */
#include "features/alliance/members/AllianceContriRankPanel.h"

#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/tables/Administrative.h"
#include "game/window/names/Alliance.h"

AllianceContriItem::AllianceContriItem()
    : PlayerItem(size, {.chosen = "alliance/item_select",
                        .laurel = "alliance/num{0}Bg",
                        .name = columnOf(columns, "玩家"),
                        .choosesFirst = true}) {
  badge_.setScale(0.8f);
  badge_.moveTo(94, 5);
}

void AllianceContriItem::update() {
  const auto& [record, idx] = data<AllianceContriVo>();
  badge_.setHonor(record.honor);
  career_.setText(AdministrativeUtil::careerOf(record.honor));
  level_.setText(std::to_string(record.lev));
  given_.setText(std::to_string(record.addDonate));
  honor_.setText(std::to_string(record.honor));
  show({.id = record.player, .name = record.name, .place = idx, .backWindow = WindowName::ALLIANCE_VIEW});
}

AllianceContriRankPanel::AllianceContriRankPanel() {
  add(UITools::createHeads(AllianceContriItem::columns, RankingUi::heads, "alliance/banner_bg"));
  RankingUi::addOwnStrip(*this);
  // The texts start 224 apart, at 44, 268, 492 and 716.
  for (int i = 0; i < 4; ++i) own_[i] = &RankingUi::addOwn(*this, 44 + 224 * static_cast<float>(i), 218);
  hearWhileShown(AllianceMsg::CONTRI_RANK, {this, &AllianceContriRankPanel::update});
  // These changes ask the server anew. CONTRI_RANK is tied to update() instead: with
  // panelRefresh() its answer would send the next request, without end.
  for (const Msg<>& change : {GameEvent::CITY_UPGRADE, AllianceMsg::ALLIANCE_ASSETS_UPDATE})
    hearWhileShown(change, {this, &AllianceContriRankPanel::panelRefresh});
}

void AllianceContriRankPanel::panelRefresh() {
  App::socket.send(P10860());
  update();
}

void AllianceContriRankPanel::update() {
  std::vector<AllianceContriVo> rows;
  std::string place = "未上榜";
  for (const U10860RankList& record : AllianceFacade::dataManager.contriRankArr) {
    // The size is read before the row goes in, so the first gets 1. After the push the size equals
    // this row's place, which the next line uses for the player.
    rows.push_back({record, static_cast<int>(rows.size() + 1)});
    if (GameManager::isSelf(record.player)) place = std::to_string(rows.size());
  }
  list_.setDataSource(rows);
  const PlayerVo& player = GameManager::playerVo;
  own_[0]->setText("我的排名：" + place);
  // Only the place depends on the ranking; the other three texts come from the player's own data
  // and are right even when he is not listed.
  own_[1]->setText("官职：" + AdministrativeUtil::careerOf(player->cup));
  own_[2]->setText("等级：" + std::to_string(player->level));
  own_[3]->setText("累积贡献：" + std::to_string(GameManager::alliance.contribute));
}
