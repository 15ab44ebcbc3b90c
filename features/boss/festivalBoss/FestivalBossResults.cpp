/*
 * Builds the two windows that follow a fight and the event on one common sheet. Each hands the
 * sheet its atlas and its way out, and its confirm button calls the same facade function as the
 * close button, so both ways leave the same state behind. Text and rewards are read from the data
 * manager in open(), afresh for each showing.
 */
#include "features/boss/festivalBoss/FestivalBossResults.h"

#include "features/boss/festivalBoss/FestivalBoss.h"
#include "game/core/StringTool.h"
#include "game/ui/TextUtils.h"

FestivalBossSheet::FestivalBossSheet(const char* atlas, Callback<> leave)
    : BaseWindow({.close = false, .type = WindowType::NON, .w = frameW, .h = frameH}),
      ground_(content().add(UITools::createScale9Image(std::string(atlas) + "/window_bg", {.w = frameW, .h = frameH}))) {
  text_.setLeading(4);
  const auto title = UITools::createImage(std::string(atlas) + "/title");
  // Centred, with its upper half above the frame: a title 200 wide starts at (500 - 200) / 2 =
  // 150.
  title->moveTo((frameW - title->width()) / 2, -title->height() / 2);
  content().add(title);
  BitmapButton& close = content().add(UITools::createBitmapButton("common/window/btn_Close", {.x = frameW - 78, .y = 2}));
  close.setName("close"), close.leadsBack = true;
  close.onClick = [leave] { leave(); };
}

FestivalBossRewardPanel::FestivalBossRewardPanel() : FestivalBossSheet("festivalBossReward", &FestivalBossFacade::leaveFight) {
  content().add(UITools::createTxt("活动结束后统一发放", {.x = 40, .y = 156, .w = frameW - 80, .h = 28},
                                   Style::note.middle().in(ColorUtils::YELLOW)));
  BitmapButton& again = content().add(UITools::createBitmapButton("festivalBossReward/continueBtn", {.x = 84, .y = 334}));
  BitmapButton& sure = content().add(UITools::createBitmapButton("festivalBossReward/confirmBtn", {.x = 266, .y = 334}));
  sure.onClick = &FestivalBossFacade::leaveFight;
  again.onClick = [] {
    // The old fight has to be left before the next is asked for. If the event has closed
    // meanwhile, fight() only shows its message.
    FestivalBossFacade::leaveFight();
    FestivalBossFacade::fight();
  };
}

void FestivalBossRewardPanel::open() {
  const FestivalBossDataManager& data = FestivalBossFacade::dataManager;
  // Without a stored result an empty one stands in, so the window can open all the same.
  const U12602 fight = data.lastFight.value_or(U12602());
  text_.setHtml(StringTool::changeHtml("本次挑战对{0}造成了{1}点伤害, 获得以下奖励：", data.config().name,
                                       TextUtils::getColorHtml(ColorUtils::HTML_GREEN, std::to_string(fight.singleDmg))));
  rewards_.show(fight.singleGain);
}

FestivalBossEndPanel::FestivalBossEndPanel() : FestivalBossSheet("festivalBossEnd", &FestivalBossFacade::endSeen) {
  BitmapButton& sure = content().add(UITools::createBitmapButton("festivalBossEnd/confirmBtn", {.x = 175, .y = 334}));
  sure.onClick = &FestivalBossFacade::endSeen;
}

void FestivalBossEndPanel::open() {
  // Both calls return something empty when `over` isn't set.
  text_.setHtml(FestivalBossFacade::dataManager.overDescribe());
  rewards_.show(FestivalBossFacade::dataManager.actOverReward());
}
