/*
 * Shows what the campaign's stage in focus yields and starts a fight or a sweep there. Opening
 * fills the texts and chooses between the attack button and the two sweep buttons by the stars
 * won. The buttons all lead through attack(), which goes through its conditions in turn and calls
 * the function it was given only when they hold. With no attempts left today the path turns to
 * offerRefill() instead. The window keeps no stage of its own: open() and attack() each read it
 * from the data manager.
 */
#include "features/match/MatchStepPanel.h"

#include "features/battle/BattleFacade.h"
#include "features/match/MatchFacade.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/Privileges.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

using StringTool::changeTxt;

namespace {
constexpr int starsToSweep = 3, vipToSweepAll = 5;
}  // namespace

MatchStepPanel::MatchStepPanel() : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 638, .h = 496}) {
  ui_.attackBtn.setGuideId("gz40");
  // The inner lambda captures nothing, so it converts to the plain function pointer that attack()
  // takes.
  ui_.attackBtn.onClick = [this] { attack([](int stepId) { BattleFacade::attackStage(stepId); }); };
  ui_.wipeOutBtn.onClick = [this] { attack([](int stepId) { MatchFacade::sweep(stepId, false); }); };
  ui_.allWipeOutBtn.onClick = [this] {
    if (GameManager::playerVo->vipLev < vipToSweepAll)
      return Alert::showMsg("该功能需要VIP5才可以拥有，是否前往充值？", Privileges::show);
    attack([](int stepId) { MatchFacade::sweep(stepId, true); });
  };
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &MatchStepPanel::updateFo});
}

void MatchStepPanel::open() {
  const Ref<MatchStepVo> step = MatchFacade::dataManager.gotoVo();
  // With no stage in focus, row 0 supplies the texts and the sweep buttons stay hidden.
  const LevelRow& config = step ? step->config() : levelData.row(0);
  setTitleText(config.stepName);
  ui_.coinTxt.setText(std::to_string(config.coin));
  ui_.foodTxt.setText(std::to_string(config.food));
  ui_.foodIcon.setVisible(config.food > 0);
  ui_.foodTxt.setVisible(config.food > 0);
  ui_.rewards.show(config.passRewards.list());
  const bool canSweep = step && step->star() >= starsToSweep;
  ui_.attackBtn.setVisible(!canSweep);
  ui_.wipeOutBtn.setVisible(canSweep);
  ui_.allWipeOutBtn.setVisible(canSweep);
  updateFo();
}

void MatchStepPanel::updateFo() {
  ui_.forces.setText(changeTxt("当前兵力：{0}/{1}", GameManager::playerVo->barrackNum, GameManager::playerVo->barrackMax));
  ui_.consumeFood.setText(changeTxt("消耗粮草：{0}", BattleUtils::PVEAttackFood));
}

void MatchStepPanel::attack(Fight fight) {
  const Ref<MatchStepVo> step = MatchFacade::dataManager.gotoVo();
  if (!step || !BattleUtils::getByBarrackNum(WindowName::MATCH_VIEW)) return;
  if (!ClientTools::canBuy(BattleUtils::PVEAttackFood, GoodsType::FOOD)) return;
  // Asked last, so that a refill is offered only when the checks of troops and food have passed.
  if (!step->dayAtkCnt()) return offerRefill(*step);
  WindowManager::closeWindow(windowName());
  fight(step->stepId());
}

void MatchStepPanel::offerRefill(const MatchStepVo& step) {
  if (GameManager::playerVo->vipLev <= 0)
    return Alert::showMsg("主公，VIP1级每日可以购买关卡挑战次数， 主城等级达到6级会赠送VIP喔");
  if (step.buyCount >= step.maxCanBuyCount()) return Alert::showNotice(Privileges::noMoreToday, "查看特权", Privileges::show);
  // Reads the count afresh at each call, and gives nothing when no stage is in focus any more. It
  // doesn't capture `step`, a reference that need not outlive this method.
  const auto bought = [] {
    const Ref<MatchStepVo> now = MatchFacade::dataManager.gotoVo();
    return now ? std::optional(now->buyCount) : std::nullopt;
  };
  // The id is copied now, so the purchase is for this stage even if the focus moves before it is
  // confirmed. The button is the one on show, held weakly so that the offer doesn't keep it alive.
  const auto buy = [id = static_cast<uint32_t>(step.stepId()),
                    button = WeakRef<BitmapButton>(ui_.attackBtn.visible() ? ui_.attackBtn : ui_.wipeOutBtn)] {
    MatchFacade::buyAttempts.send({.id = id}, button.get());
  };
  Privileges::offerMore(
      {.question = "您是否确定花费{0}钻石补满挑战次数？这是今日的第{2}次购买，当前VIP等级每日的购买次数上限是{3}次",
       .firstPrice = 20,
       .dearer = 20,
       .most = step.maxCanBuyCount(),
       .bought = bought},
      {&MatchFacade::dataManager, buy});
}
