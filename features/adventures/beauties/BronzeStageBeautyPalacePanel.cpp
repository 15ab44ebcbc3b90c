/*
 * Fills the palace: a card for each beauty in the table, with who has conquered her, and a cover
 * with the full list. A card doesn't open that cover itself but sends CHECK_CONQUEROR with its
 * beauty's id, which the page hears while shown and hands to its one preview. Both read the
 * conquerors from the data manager when they are updated.
 */
#include "features/adventures/beauties/BronzeStageBeautyPalacePanel.h"

#include "features/adventures/beauties/Beauties.h"
#include "game/ui/TextUtils.h"

namespace {
constexpr const char* noNotice = "尚未有主公征服<br>加油，下一个可能就是你喔";
const std::vector<U12930CList>& conquerorsOf(int beautyID) {
  return BronzeStageFacade::dataManager.getConquerorPlayerList(beautyID);
}
constexpr Msg<int> CHECK_CONQUEROR{"friendscheckConqueror"};  // who has conquered this beauty
}  // namespace

void BronzeStageConquerorItem::update() {
  const auto& conqueror = data<U12930CList>();
  lev_.setText("Lv." + std::to_string(conqueror.lev));
  name_.setText(conqueror.name);
  time_.setText("时间：" + BronzeStageRule::conquerTime(conqueror.ts));
}

BronzeStageConquerorPreviewPanel::BronzeStageConquerorPreviewPanel() : Cover(0.1f) {
  close_.onClick = [this] { close(); };
}

void BronzeStageConquerorPreviewPanel::open(int beautyID) {
  // Set before update(), which looks up the list by this id.
  beautyID_ = beautyID;
  update();
  show();
}

void BronzeStageConquerorPreviewPanel::update() { list_.setDataSource(conquerorsOf(beautyID_)); }

BronzeStageBeautyPalaceItem::BronzeStageBeautyPalaceItem() {
  portrait_.moveTo(0, 62);
  none_.setHtml(noNotice);
  all_.onClick = [this] { App::gameBus.sendMsg(CHECK_CONQUEROR, data<BronzeStageBeautyInfoConfig>().beautyID); };
}

void BronzeStageBeautyPalaceItem::update() {
  const auto& beauty = data<BronzeStageBeautyInfoConfig>();
  name_.setHtml(TextUtils::getColorHtml(ColorUtils::getQualityHtmlColor(beauty.quality), beauty.cardName));
  portrait_.resImage(beauty.cardID);
  const std::vector<U12930CList>& conquerors = conquerorsOf(beauty.beautyID);
  // Nobody shows the notice, exactly one is written on the card itself, and from two on the button
  // leads to the list. conquerors[0] is read only when `single` holds, so an empty list isn't
  // indexed.
  const bool single = conquerors.size() == 1;
  none_.setVisible(conquerors.empty());
  one_.setText(single ? "Lv." + std::to_string(conquerors[0].lev) + " " + conquerors[0].name : "");
  time_.setText(single ? BronzeStageRule::conquerTime(conquerors[0].ts) : "");
  all_.setVisible(conquerors.size() > 1);
}

BronzeStageBeautyPalacePanel::BronzeStageBeautyPalacePanel() {
  right_.setScaleX(-1);
  beauties_.setArrows(left_, right_);
  hearWhileShown(CHECK_CONQUEROR, {this, &BronzeStageBeautyPalacePanel::preview});
}

void BronzeStageBeautyPalacePanel::panelRefresh() {
  beauties_.setDataSource(beautyData.rows());
  // The cover may be open when a new reply comes, and it has no listener of its own.
  preview_->update();
}
