/*
 * Fills the lobby's first tab: three cards with the holders of the honours, and four buttons that
 * lead to the rules, the alliances, the sign-up and the war. The holders come from u13050; while
 * it is missing, a refresh asks for it and shows the cards as not yet earned. UPDATE_PANEL brings
 * the next refresh.
 */
#include "features/allianceBattle/lobby/AllianceBattleGradeRankView.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/ServerLabel.h"
#include "game/window/WindowManager.h"
#include "game/window/names/AllianceWar.h"

namespace {
// Indexed by honour - 1, so the order must match the pictures lab_1 to lab_3.
constexpr const char* merits[] = {"赐予盟战中杀敌最高的玩家", "赐予攻破敌方大本营的玩家", "赐予盟战中捐兵最多的玩家"};
constexpr int32_t lords[] = {19100, 19200};  // as the player has chosen when he began

Request<P13050, U13050> honoursAsked;
}  // namespace

AllianceBattleGradeRankItem::AllianceBattleGradeRankItem(int honour)
    : label_(add(UITools::createImage("allianceBattle/lab_" + std::to_string(honour)))) {
  card_.moveTo(22, 52);
  label_.moveTo((ground_.width() - label_.width()) / 2, 326);
  name_.setShrink(true);
  add(UITools::createTxt(merits[honour - 1], {.x = 10, .y = 386, .w = 278, .h = 28}, Style::body.middle()));
}

// A record with an empty name counts as nobody, just as null does.
void AllianceBattleGradeRankItem::update(const U13050RoleList* holder) {
  const bool held = holder && !holder->name.empty();
  name_.setText(held ? "Lv. " + std::to_string(holder->lev) + " " + onServer(holder->name, holder->player.srvId) : "暂无");
  card_.setVisible(held);
  // The portrait is an index into lords once 1 is taken off, so anything but 1 and 2 must be kept
  // out: 1 gives 19100, 2 gives 19200.
  if (held && (holder->portrait == 1 || holder->portrait == 2)) card_.resImage(lords[holder->portrait - 1]);
}

AllianceBattleGradeRankView::AllianceBattleGradeRankView() {
  for (int i = 0; i < honours; ++i) {
    cards_[i] = &add(make<AllianceBattleGradeRankItem>(i + 1));
    // The cards land at 24, 329 and 634.
    cards_[i]->moveTo(24 + 305 * static_cast<float>(i), 112);
  }
  // The lobby is closed first here; the list of alliances below opens without closing it.
  method_.onClick = [] {
    WindowManager::closeWindow(WindowName::ALLIANCE_BATTLE_PANEL);
    WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_INTRO, {}, WindowName::ALLIANCE_BATTLE_PANEL);
  };
  alliance_.onClick = [] {
    WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_APPLY_CLAN, {}, WindowName::ALLIANCE_BATTLE_PANEL);
  };
  apply_.onClick = [this] { AllianceBattleFacade::enlist(&apply_); };
  join_.onClick = &AllianceBattleFacade::join;
  hearWhileShown(AllianceBattleMsg::UPDATE_PANEL, {this, &AllianceBattleGradeRankView::panelRefresh});
}

// Places count from 0, so the four buttons begin at 96, 300, 504 and 708.
BitmapButton& AllianceBattleGradeRankView::button(const char* picture, int place) {
  return add(UITools::createBitmapButton(std::string("allianceBattle/") + picture,
                                         {.x = 96 + 204 * static_cast<float>(place), .y = 574}));
}

void AllianceBattleGradeRankView::panelRefresh() {
  const AllianceBattleDataManager& data = AllianceBattleFacade::dataManager;
  if (!data.u13050) honoursAsked.send({});
  // The holder's position in roleList is his honour less 1. A list that is missing or too short
  // gives null for the rest.
  for (size_t i = 0; i < honours; ++i)
    cards_[i]->update(data.u13050 && i < data.u13050->roleList.size() ? &data.u13050->roleList[i] : nullptr);
  // The filter changes only the look; setTouchable is what stops the click. Both are set each
  // time, so the button comes back when the war begins.
  join_.setFilter(data.isRunning() ? Filter() : FilterTools::grayFilter());
  join_.setTouchable(data.isRunning());
}
