/*
 * Declares the rows and tabs of both rankings. Credits and honour are laid out once in the shared
 * row, and each kind of row adds its own columns before them. The same columns serve the headings
 * above the list and the cells within it, which keeps the figures under their headings.
 */
#pragma once
#include "features/allianceBattle/AllianceBattleData.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// The columns of both rankings of the war.
class AllianceBattleRankItem : public PlayerItem {
 public:
  static constexpr Point size{906, 66};

 protected:
  // Without a heading here, since the two rankings give it different ones: 总积分 for alliances, 积分
  // for players.
  static constexpr Column credits{"", 572, 130, Style::name.middle().brush()};
  static constexpr Column honor{"", 726, 172, Style::name.brush(), "common/goods/medium_medal"};
  // Takes the column by value, so the shared one stays unchanged. It belongs to the base because a
  // class can't use its own constexpr functions in its static constexpr members before it is
  // complete.
  static constexpr Column called(std::string_view head, Column column) { return column.head = head, column; }
  explicit AllianceBattleRankItem(const Column& name);
  void showFigures(uint32_t credits, uint32_t honor);

 private:
  GameText& credits_ = cell(credits);
  GameText& honor_ = cell(honor);
};

class AllianceBattleClanRankItem : public AllianceBattleRankItem {  // data: AllianceBattleRankVo<U13052ClanList>
 public:
  // Cells look up their column by its heading, so a heading changed here must be changed in the
  // calls of columnOf too.
  static constexpr Column columns[] = {{"名次", 4, 80},
                                       {"联盟名称", 96, 270, Style::name},
                                       {"盟主", 372, 190},
                                       called("总积分", credits),
                                       called("联盟声望", honor)};
  AllianceBattleClanRankItem() : AllianceBattleRankItem(columnOf(columns, "联盟名称")) {}
  void update() override;

 private:
  GameText& leader_ = cell(columnOf(columns, "盟主"));
};

class AllianceBattleRoleRankItem : public AllianceBattleRankItem {  // data: AllianceBattleRankVo<U13051RoleList>
 public:
  // Holds the same five places as the other ranking, but here the row's main name is the player's
  // and the alliance is a cell of its own.
  static constexpr Column columns[] = {{"名次", 4, 80},
                                       {"联盟名称", 96, 190, Style::body},
                                       {"个人名称", 292, 276, Style::name},
                                       called("积分", credits),
                                       called("个人声望", honor)};
  AllianceBattleRoleRankItem() : AllianceBattleRankItem(columnOf(columns, "个人名称")) {}
  void update() override;

 private:
  GameText& clan_ = cell(columnOf(columns, "联盟名称"));
};

// Only derived tabs can construct it. They hand over their list, columns and captions, and fill
// list_ themselves in panelRefresh.
class AllianceBattleRankView : public TabPanel {
 protected:
  AllianceBattleRankView(const Ref<ScrollScreen>& list, std::span<const Column> columns, const std::array<const char*, 3>& own);
  void showOwn(const std::array<std::string, 3>& figures);
  ScrollScreen& list_;

 private:
  // Only the pointers are kept, so the captions must outlive the view, as string literals do.
  const std::array<const char*, 3> captions_;
  // Filled in the base's constructor, so showOwn can be used as soon as a derived tab exists.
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
