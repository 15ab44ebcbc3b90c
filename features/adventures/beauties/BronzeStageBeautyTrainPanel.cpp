/*
 * Shows the beauty in currentBeautyID, with her level, her experience and what she adds, and sends
 * the gifts for her. give() changes nothing on the page by itself: new numbers arrive with the
 * state, after which the window calls panelRefresh(). A gift that has pleased is announced by
 * FAVOUR_EFFECT, which starts the petals and the ratio picture. Whoever opens this page must have
 * set currentBeautyID first.
 */
#include "features/adventures/beauties/BronzeStageBeautyTrainPanel.h"

#include "features/adventures/beauties/Beauties.h"
#include "game/core/StringTool.h"
#include "game/effects/ParticleType.h"
#include "game/ui/LayerManager.h"
#include "game/ui/TextUtils.h"

using StringTool::changeTxt;

namespace {
constexpr uint32_t normalGift = 1, seniorGift = 2;
constexpr Point card{18, 116};
BronzeStageDataManager& data() { return BronzeStageFacade::dataManager; }
}  // namespace

Ref<GameText> BronzeStageBeautyTrainPanelUi::heading(const char* words, float x, float y) {
  return UITools::createTxt(words, {.x = x, .y = y, .w = 200, .h = 34}, Style::name.middle().in(ColorUtils::YELLOW));
}
Ref<GameText> BronzeStageBeautyTrainPanelUi::properties(float x, float y) {
  auto text = UITools::createTxt("", {.x = x, .y = y, .w = 200, .h = 200}, Style::body.middle());
  // getPropertyDesc() gives one line for each property, and this spreads them out.
  text->setLeading(10);
  return text;
}

BronzeStageBeautyTrainPanel::BronzeStageBeautyTrainPanel() {
  ui_.card.moveTo(card.x, card.y);
  ui_.card.setTouchable(false);
  ui_.purse.moveTo(20, 586);
  ui_.most.setFontSize(Style::name.size);
  crit_.setVisible(false);
  crit_.setTouchable(false);
  // Drifts between y 116 and 126, so the card has to be in its place before the tween is made.
  float_ = Tween::to(ui_.card, 2, {.y = card.y + 10}).ease(Ease::linear).yoyo().repeat();
  ui_.normal.give.onClick = [this] { give(normalGift, ui_.normal.give); };
  ui_.senior.give.onClick = [this] { give(seniorGift, ui_.senior.give); };
  hearWhileShown(BronzeStageMsg::FAVOUR_EFFECT, {this, &BronzeStageBeautyTrainPanel::pleased});
}

void BronzeStageBeautyTrainPanel::give(uint32_t gift, BitmapButton& button) {
  BronzeStageFacade::favour.send({.id = static_cast<uint32_t>(data().currentBeautyID), .type = gift}, &button);
}

void BronzeStageBeautyTrainPanel::panelRefresh() {
  const int id = data().currentBeautyID;
  const U12900List* progress = data().getBeautyVo(id);
  const BronzeStageBeautyInfoConfig* beauty = beautyData.find(id);
  // Without an entry from the server or a row in the table the page keeps what it showed before.
  if (!progress || !beauty) return;
  const int level = static_cast<int>(progress->lev);
  const bool grown = progress->lev >= progress->maxLev;
  const BronzeStageBeautyUpdateConfig& row = beautyUplev.row(id, level);
  ui_.card.resImage(beauty->cardID);
  ui_.name.setHtml(TextUtils::getColorHtml(ColorUtils::getQualityHtmlColor(beauty->quality),
                                           changeTxt("Lv.{0}  {1}", level, beauty->cardName)));
  ui_.level.setText(std::to_string(level));
  ui_.nextLevel.setText(grown ? "满" : std::to_string(level + 1));
  // On the highest level the bar is drawn full, whatever experience the server gives.
  ui_.exp.set(grown ? row.upExperience : static_cast<int>(progress->exp), row.upExperience);
  ui_.growing.setVisible(!grown), ui_.grown.setVisible(grown);
  ui_.now.setText(BronzeStageRule::getPropertyDesc(id, level));
  ui_.next.setText(BronzeStageRule::getPropertyDesc(id, level + 1));
  ui_.most.setText(BronzeStageRule::getPropertyDesc(id, level));
  ui_.normal.cost.setText(std::to_string(row.normalCost));
  // With 2 favours left the text reads 2/3, and the price and its coin disappear; with none left
  // the text is empty and they come back.
  const int free = BronzeStageRule::freeFavorsLeft();
  ui_.free.setText(free ? changeTxt("今日免费:{0}/{1}", free, BronzeStageRule::freeFavours) : "");
  ui_.senior.cost.setText(free ? "" : std::to_string(row.seniorCost));
  ui_.senior.money.setVisible(!free);
}

void BronzeStageBeautyTrainPanel::pleased() {
  showRatio();
  // Made with the first gift that pleases, and kept for the later ones.
  if (!petals_) petals_ = make<ParticleEffectNew>(ParticleType::BEAUTY_PEX_20079);
  // The petals are a child of the guide layer, so a point on this page has to go through stage
  // coordinates into those of that layer.
  const Point over = LayerManager::guideLayer->fromStage(toStage({250, 90}));
  petals_->moveTo(over.x, over.y);
  petals_->setTouchable(false);
  LayerManager::guideLayer->add(petals_);
  petals_->createParticle({petals_.get(), &DisplayObject::removeFromParent});
}

void BronzeStageBeautyTrainPanel::showRatio() {
  // Taken and set back to 0 at once, so the same ratio isn't shown a second time.
  const uint32_t times = std::exchange(data().crit, 0);
  if (times <= 1) return;
  // An earlier run could still be changing scale and alpha, against the values set below.
  ratio_.stop();
  UITools::setTexture(crit_, "bronzeStage/trained/crit_" + std::to_string(times));
  // The width includes the current scale, which an interrupted run may have left above 1. A
  // picture 100 wide at scale 2 measures 200, and 200 / 2 / 2 = 50 is its true middle.
  crit_.setPivot(crit_.width() / 2 / crit_.scaleX(), crit_.height() / 2 / crit_.scaleY());
  crit_.moveTo(677, 226);
  // Alpha has to be set again because the last run faded it to 0.
  crit_.setScale(2), crit_.setAlpha(1), crit_.setVisible(true);
  ratio_ = Tween::sequence({Tween::to(crit_, 0.2, {.scale = 1}), Tween::to(crit_, 0.8, {.alpha = 0})});
}

// The petals lie on the guide layer and wouldn't go away with the page. There are none until a
// gift has pleased.
void BronzeStageBeautyTrainPanel::closed() {
  if (petals_) petals_->clear(), petals_->removeFromParent();
}
