/*
 * Fills the card of one way to recruit, and asks the player first when troops would be lost.
 */
#include "game/troops/RecruitCard.h"

void Recruits::begin(int kind, const Alert::Answer& recruit, const Alert::Basis& goesBy) const {
  // With 950 of 1000 held, a tenth is 100 but only 50 fit, so the player is asked.
  if (!overflows(kind)) return recruit();
  Alert::showMsg("招募后超过上限部分的兵力将丢失，确定继续吗？", recruit, {.goesBy = goesBy});
}

RecruitCard::RecruitCard(const std::string& atlas, int kind, const std::string& costIcon) : ui_{*this, atlas, kind, costIcon} {
  ui_.recruit.setName(atlas + "/recruit_" + std::to_string(kind));
}

void RecruitCard::show(const Recruits& recruits, int64_t price, bool canPay) {
  ui_.title.setText(ui_.kind == Recruits::all ? "补满兵营兵力" : "增加" + std::to_string(recruits.troops(ui_.kind)) + "兵力");
  ui_.price.setText(recruits.full() ? "兵力已满" : std::to_string(price));
  ui_.price.setColour(canPay || recruits.full() ? ColorUtils::WHITE : ColorUtils::RED);
}

// Call it after show, whose price it replaces while free recruitments are left.
void RecruitCard::showFree(int count) {
  ui_.free.setText("今日剩余免费招募次数：" + std::to_string(count));
  if (count <= 0) return;
  ui_.price.setText("本次免费");
  ui_.price.setColour(ColorUtils::WHITE);
}
