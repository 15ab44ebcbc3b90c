/*
 * Fills the terrace with a card for each beauty in the table, and a line with what they add
 * together. A tap goes through choose(): a conquered beauty opens the training page, a locked one
 * brings a message, and one who is ready to be conquered does nothing, as her card has its own
 * button for that. The page reads the data manager again at each refresh.
 */
#include "features/adventures/beauties/BronzeStagePanel.h"

#include "features/adventures/beauties/Beauties.h"
#include "game/core/StringTool.h"
#include "game/ui/TextUtils.h"

using StringTool::changeTxt;

namespace {
const BronzeStageDataManager& data() { return BronzeStageFacade::dataManager; }
Html coloured(const BronzeStageBeautyInfoConfig& beauty) {
  return TextUtils::getColorHtml(ColorUtils::getQualityHtmlColor(beauty.quality), beauty.cardName);
}
}  // namespace

BronzeStageUnLockItem::BronzeStageUnLockItem() {
  portrait_.moveTo(0, 62);
  dark_.setAlpha(0.55f);
  // These lie over the card and must not take the touches meant for it.
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&portrait_, &dark_, &lock_}) part->setTouchable(false);
  conquer_.onClick = [this] { BronzeStageFacade::conquer(data<BronzeStageBeautyInfoConfig>().beautyID, &conquer_); };
}

void BronzeStageUnLockItem::update() {
  const auto& beauty = data<BronzeStageBeautyInfoConfig>();
  // The leading colons are needed because the item's own data() hides the function above.
  const U12900List* progress = ::data().getBeautyVo(beauty.beautyID);
  // A conquered beauty counts as unlocked whatever the table demands.
  const bool conquered = ::data().isConquered(beauty.beautyID),
             unlocked = conquered || BronzeStageRule::isUnlock(beauty.beautyID);
  portrait_.resImage(beauty.cardID);
  dark_.setVisible(!conquered), lock_.setVisible(!conquered);
  conditionBg_.setVisible(!unlocked), condition_.setVisible(!unlocked);
  condition_.setText(changeTxt("解锁:{0}{1}级", beautyData.row(beauty.beautyID - 1).cardName, beauty.unlockLev));
  // Before the first state nobody is known to be conquered, so the button waits for it.
  conquer_.setVisible(unlocked && !conquered && ::data().state);
  name_.setHtml(unlocked ? StringTool::changeHtml("Lv.{0} {1}", progress ? progress->lev : 1u, coloured(beauty))
                         : coloured(beauty) + "<font color='#ff2a2a'>(未解锁)</font>");
}

BronzeStagePanel::BronzeStagePanel() {
  ui_.right.setScaleX(-1);
  ui_.beauties.setArrows(ui_.left, ui_.right);
  ui_.purse.moveTo(20, 577);
  ui_.beauties.onTap = [this](const BronzeStageBeautyInfoConfig& beauty) { choose(beauty.beautyID); };
  ui_.palace.onClick = [this] {
    // The page opens at once with the conquerors already known and is redrawn when the reply
    // comes.
    App::socket.send(P12930());
    onGoTo(PALACE);
  };
}

void BronzeStagePanel::panelRefresh() {
  // The sums wait for the first state, while the cards below come from the table and are shown
  // without it.
  if (const auto& sum = data().state) {
    ui_.additions.setText(changeTxt("兵力+{0}    攻击+{1}    防御+{2}    暴击+{3}    格挡+{4}", sum->hp, sum->atk, sum->def,
                                    sum->crit, sum->block));
  }
  ui_.beauties.setDataSource(beautyData.rows());
}

void BronzeStagePanel::choose(int beautyID) {
  if (data().isConquered(beautyID)) {
    // Set before the switch, since the training page reads it as soon as it is shown.
    BronzeStageFacade::dataManager.currentBeautyID = beautyID;
    return onGoTo(TRAINING);
  }
  if (!BronzeStageRule::isUnlock(beautyID)) Message::show("主公，当前美女还未满足解锁条件喔");
}
