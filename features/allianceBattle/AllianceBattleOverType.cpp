/*
 * Turns the outcome of a war into one of six endings, seen from the player's side, and supplies
 * the text and picture for each.
 */
#include "features/allianceBattle/AllianceBattleOverType.h"

#include "features/allianceBattle/AllianceBattleData.h"

using namespace WarRealm;

int AllianceBattleOverType::of(uint32_t winner, uint32_t own, uint32_t attackersBase) {
  // The attackers' base is lost when the defenders hold it. This splits a defenders' victory: for
  // an attacker it is ATTK_LOSE_3 rather than ATTK_LOSE_2, for a defender DEFEND_WIN_1 rather than
  // DEFEND_WIN_2.
  const bool baseLost = attackersBase == DEFEND;
  if (own == ATTACK) return winner == ATTACK ? ATTK_WIN_1 : winner == DEFEND && baseLost ? ATTK_LOSE_3 : ATTK_LOSE_2;
  if (winner == ATTACK) return DEFEND_LOSE_3;
  // A war that nobody won (winner 0) counts as held by the defenders: DEFEND_WIN_2 here and
  // ATTK_LOSE_2 above.
  return winner == DEFEND && baseLost ? DEFEND_WIN_1 : DEFEND_WIN_2;
}

const char* AllianceBattleOverType::getOverTips(int type) {
  switch (type) {
    case ATTK_WIN_1: return "攻占成功  主公，我方联盟运筹帷幄、团结一致，终于杀败敌方部队，一举占领敌方大本营，取得了最终胜利。";
    case ATTK_LOSE_2: return "攻占失败  主公，我方联盟将士不畏强敌，英勇奋战，无奈敌方异常强大，最终无法在时间内攻占敌方大本营。";
    case ATTK_LOSE_3: return "攻占失败  主公，我方联盟将士不畏强敌，英勇奋战，无奈敌方异常强大，己方大本营反被攻破!";
    case DEFEND_WIN_1: return "防守成功  主公，我方运筹帷幄、团结一致，终于杀败敌方部队，反攻了敌军大本营，一举获胜!";
    case DEFEND_WIN_2: return "防守成功  主公，我方大本营在敌方猛烈进攻下，固若金汤，力保不失，终于取得最终胜利!";
    case DEFEND_LOSE_3: return "防守失败  主公，我方大本营在敌方猛烈进攻下，最终寡不敌众，大本营被攻占!";
    default: return "";
  }
}

const char* AllianceBattleOverType::titleOf(int type) {
  switch (type) {
    case ATTK_LOSE_2:
    case ATTK_LOSE_3: return "allianceBattleOver/attkLose";
    case DEFEND_WIN_1:
    case DEFEND_WIN_2: return "allianceBattleOver/defWin";
    case DEFEND_LOSE_3: return "allianceBattleOver/defLose";
    // Covers ATTK_WIN_1 and also any unknown type.
    default: return "allianceBattleOver/attkWin";
  }
}
