#pragma once
#include "features/allianceBattle/AllianceBattleData.h"
#include "game/list/PlayerItem.h"
#include "game/list/RankingUi.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// The columns of both rankings of the war.
class AllianceBattleRankItem : public PlayerItem {
 public:
  static constexpr Point size{906, 66};

 protected:
  explicit AllianceBattleRankItem(const Box& name);
  void showFigures(uint32_t credits, uint32_t honor);

 private:
  GameText& credits_ = column(572, 130, Style::name.middle().brush());
  Image& medal_ = add(UITools::createImage("common/goods/medium_medal", {.x = 726, .y = 12}));
  GameText& honor_ = column(774, 124, Style::name.brush());
};

class AllianceBattleClanRankItem : public AllianceBattleRankItem {  // data: AllianceBattleRankVo<U13052ClanList>
 public:
  AllianceBattleClanRankItem() : AllianceBattleRankItem({.x = 96, .w = 270}) {}
  void update() override;

 private:
  void select(bool) override {}  // there is nothing to do with an alliance here
  GameText& leader_ = column(372, 190, Style::body.middle());
};

class AllianceBattleRoleRankItem : public AllianceBattleRankItem {  // data: AllianceBattleRankVo<U13051RoleList>
 public:
  AllianceBattleRoleRankItem() : AllianceBattleRankItem({.x = 292, .w = 284}) {}
  void update() override;

 private:
  GameText& clan_ = column(96, 190, Style::body);
};

class AllianceBattleRankView : public TabPanel {
 protected:
  AllianceBattleRankView(const Ref<ScrollScreen>& list, const std::array<const char*, 5>& heads,
                         const std::array<const char*, 3>& own);
  void showOwn(const std::array<std::string, 3>& figures);
  ScrollScreen& list_;

 private:
  const std::array<const char*, 3> captions_;
  GameText* own_[3];
};

struct AllianceBattleClanRankView : AllianceBattleRankView {
  AllianceBattleClanRankView();
  void panelRefresh() override;
};
struct AllianceBattleRoleRankView : AllianceBattleRankView {
  AllianceBattleRoleRankView();
  void panelRefresh() override;
};
