#include "features/alliance/members/AllianceContriRankPanel.h"

#include "features/alliance/AllianceRequest.h"
#include "game/core/GameManager.h"
#include "game/window/WindowName.h"

AllianceContriItem::AllianceContriItem()
    : PlayerItem(size, {.chosen = "alliance/item_select", .name = {.x = 368, .w = 220}, .choosesFirst = true}),
      career_(column(146, 130, Style::note.in(ColorUtils::YELLOW))),
      level_(column(266, 90, Style::body.middle().brush())),
      given_(column(600, 140, Style::name.middle().brush())),
      honor_(column(760, 130, Style::name.middle().brush())) {
  badge_.setScale(0.8f);
  badge_.moveTo(94, 5);
}

void AllianceContriItem::update() {
  const auto& [record, idx] = data<AllianceContriVo>();
  badge_.setHonor(record.honor);
  career_.setText(AllianceRule::careerOf(record.honor));
  level_.setText(std::to_string(record.lev));
  given_.setText(std::to_string(record.addDonate));
  honor_.setText(std::to_string(record.honor));
  show({.id = record.player, .name = record.name, .place = idx, .backWindow = WindowName::ALLIANCE_VIEW});
}

AllianceContriRankPanel::AllianceContriRankPanel() {
  add(UITools::createScale9Image("alliance/banner_bg", {.x = 20, .y = 116, .w = 916, .h = 38}));
  const auto head = [this](const char* text, float x, float w) {
    add(UITools::createTxt(text, {.x = 24 + x, .y = 124, .w = w, .h = 28}, Style::body.middle().in(ColorUtils::YELLOW)));
  };
  head("名次", 4, 80), head("官职", 90, 170), head("等级", 266, 90), head("玩家", 368, 160);
  head("累计贡献", 600, 140), head("声望", 760, 130);
  add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 566, .w = 916, .h = 52}));
  for (int i = 0; i < 4; ++i)
    own_[i] = &add(UITools::createTxt("", {.x = 44 + 224 * static_cast<float>(i), .y = 582, .w = 218, .h = 30},
                                      Style::body.in(ColorUtils::ORANGE)));
  hearWhileShown(AllianceMsg::CONTRI_RANK, {this, &AllianceContriRankPanel::update});
}

void AllianceContriRankPanel::panelRefresh() {
  AllianceRequest::askRanking();
  update();
}

void AllianceContriRankPanel::update() {
  std::vector<AllianceContriVo> rows;
  std::string place = "未上榜";
  for (const U10860RankList& record : AllianceFacade::allianceDataManager.contriRankArr) {
    rows.push_back({record, static_cast<int>(rows.size() + 1)});
    if (GameManager::isSelf(record.player)) place = std::to_string(rows.size());
  }
  list_.setDataSource(rows);
  const PlayerVo& player = GameManager::playerVo;
  own_[0]->setText("我的排名：" + place);
  own_[1]->setText("官职：" + AllianceRule::careerOf(player->cup));
  own_[2]->setText("等级：" + std::to_string(player->level));
  own_[3]->setText("累积贡献：" + std::to_string(GameManager::alliance.contribute));
}
