/*
 * Lays out the ranking window and its rows. LadderRankItem names its columns once, and both the
 * window's headings and the cells of a row are taken from that table, so they stay aligned. The
 * panel does the work for whichever ladder it is given; two small types at the end fix the kind so
 * that they can be built without arguments.
 */
#pragma once
#include "features/ladder/Ladder.h"
#include "game/card/CareerImageItem.h"
#include "game/list/PlayerItem.h"
#include "game/list/RewardRow.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct LadderRankVo {
  U11109RankList record;
  std::string window;  // where the player's menu leads back to
};
// A row is known by its player, so it keeps its identity when his rank or figures change.
inline auto identityOf(const LadderRankVo& is) { return is.record.player; }

struct LadderRankItem : PlayerItem {  // data: LadderRankVo
  static constexpr Point size{910, 62};
  // Cells are looked up by the heading's text, so a heading changed here must be changed in its
  // columnOf() call too; the alliance goes by an empty one.
  static constexpr Column columns[] = {{"排名", 6, 80},
                                       {"角色信息", 130, 194, Style::name},
                                       {"", 330, 200, Style::note},  // his alliance
                                       {"闯关数", 540, 120, Style::body.middle().brush()},
                                       {"消耗回合数", 660, 120, Style::body.middle().brush()},
                                       {"消耗总兵力", 780, 124, Style::body.middle().brush()}};
  LadderRankItem();
  void update() override;

 private:
  CareerImageItem& badge_ = add(make<CareerImageItem>("throughRanking"));
  // Shares x 130 and width 194 with the name's column and stands below the name, which is 28 high.
  GameText& career_ = add(UITools::createTxt("", {.x = 130, .y = 36, .w = 194, .h = 22}, Style::note.in(ColorUtils::YELLOW)));
  GameText& clan_ = cell(columnOf(columns, ""));
  GameText& level_ = cell(columnOf(columns, "闯关数"));
  GameText& round_ = cell(columnOf(columns, "消耗回合数"));
  GameText& troops_ = cell(columnOf(columns, "消耗总兵力"));
};

// Who has come furthest, and the reward for the player's own rank.
class LadderRankingPanel : public BaseWindow {
 protected:
  explicit LadderRankingPanel(LadderKind kind);
  void open() override;

 private:
  void update();
  void showReward();

  Ladder& ladder_;
  ScrollScreen& list_ = content().add(UITools::createList<LadderRankItem>({.x = 22, .y = 182, .w = 914, .h = 380},
                                                                          {.gap = 4, .none = "尚无人上榜，主公可为先锋"}));
  RewardRow& gains_ =
      content().add(UITools::createRewards({.x = 160, .y = 64, .w = 610}, {.side = 72, .named = false, .middle = false}));
  // Stands where the rewards begin and shows just when there are none.
  GameText& nothing_ =
      content().add(UITools::createTxt("暂无奖励", {.x = 160, .y = 86, .w = 120, .h = 30}, Style::body.in(ColorUtils::GREY)));
  BitmapButton& claim_ = content().add(UITools::createBitmapButton("throughRanking/getRewardBtn", {.x = 790, .y = 72}));
  // Filled by the constructor with texts that are children of content().
  GameText* own_[4];
};

struct ThroughRankingPanel : LadderRankingPanel {
  ThroughRankingPanel() : LadderRankingPanel(LadderKind::THROUGH) {}
};
struct ClimbTowerRankPanel : LadderRankingPanel {
  ClimbTowerRankPanel() : LadderRankingPanel(LadderKind::CLIMBTOWER) {}
};
