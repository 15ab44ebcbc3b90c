/*
 * The common part of the technology screens: cards that show gain and price, and a window with the
 * purse, the cards and the queue's countdown. Derived classes supply the key, the queue and the
 * actions, and pass their data to show. Messages on the bus then keep prices, effects and the
 * countdown up to date while they are shown.
 */
#include "game/troops/TechPanel.h"

#include "game/core/DateUtil.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleType.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/TextUtils.h"

Html TechText::gain(const std::string& label, const std::string& now, const std::string& more) {
  return label + now + TextUtils::getColorHtml(ColorUtils::HTML_GREEN, more.empty() ? " 最高级" : " +" + more);
}

TechCard::TechCard(const std::string& atlas, int currency) : ui_{*this, atlas}, currency_(currency) {
  UITools::setTexture(ui_.costIcon, GoodsType::getGoodsIconUrl(currency, SizeType::MEDIUM));
  ui_.upgrade.onClick = [this] { upgrade(ui_.upgrade); };
  hearWhileShown(ArsenalMsg::ARMY_UPDATED, {this, &TechCard::raised});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &TechCard::showPrice});
}

void TechCard::show(const Technology& technology) {
  ui_.name.setText(technology.name);
  UITools::setTexture(ui_.icon, ui_.atlas + "/icon_Troop" + std::to_string(technology.troop));
  ui_.gains.setHtml(technology.gains);
  price_ = technology.price;
  ui_.costIcon.setVisible(price_.has_value());
  // At the highest level the icon is hidden and the text moves left into its place.
  ui_.cost.setX(price_ ? 168 : 126);
  showPrice();
}

void TechCard::showPrice() {
  ui_.cost.setText(price_ ? std::to_string(*price_) : "最高级");
  // Looks at the price only if there is one; the highest level stays white.
  ui_.cost.setColour(price_ && ClientTools::held(currency_) < *price_ ? ColorUtils::RED : ColorUtils::WHITE);
}

void TechCard::raised(int key) {
  // Every card on show hears the message, but only the one with this key plays the effect.
  if (key != this->key()) return;
  if (!effect_) effect_ = make<ParticleEffectNew>(ParticleType::ARSENAL_LEV_20001);
  effect_->moveTo(size.x / 2, 130);
  add(effect_);
  // The effect gets its own removal as the callback, so the same object can be added again for the
  // next rise.
  effect_->createParticle({effect_.get(), &DisplayObject::removeFromParent});
}

// The bar and both texts are declared before the purse, so they are created first and lie beneath
// it, whatever the order here.
TechPanel::TechPanel(const Look& look)
    : BaseWindow({.close = true, .back = true}),
      purse_(content().add(make<Purse>(look.purse))),
      cards_(content().add(look.cards)),
      speedUp_(content().add(UITools::createBitmapButton(std::string(look.atlas) + "/speedIcon", {.x = 872, .y = 568}))) {
  setTitleImage(std::string(look.atlas) + "/army_Title");
  purse_.moveTo(30, 572);
  Image& previous = content().add(UITools::createImage("common/window/arrow", {.x = 12, .y = 284}));
  Image& next = content().add(UITools::createImage("common/window/arrow", {.x = 944, .y = 284}));
  next.setScaleX(-1);
  // Touches pass through the arrows to what lies below.
  for (Image* arrow : {&previous, &next}) arrow->setTouchable(false);
  cards_.setArrows(previous, next);
  speedUp_.onClick = [this] { offerToClear(); };
  hearWhileShown(ArsenalMsg::ARMY_INFO_LOADED, {this, &TechPanel::loaded});
  eachSecond({this, &TechPanel::countDown});
}

void TechPanel::open() {
  purse_.refresh();
  update();
}

void TechPanel::loaded() {
  update();
  // Shows the new time at once instead of at the next tick.
  countDown();
}

void TechPanel::countDown() {
  const int64_t left = queue().left();
  time_.setText(DateUtil::clockString(left));
  // Green means that more work is accepted, not that the queue is empty: if full is 3600, then
  // 3000 seconds left are green and 3600 are red.
  time_.setColour(queue().queueUsable() ? 0x00DD00 : 0xDD0000);
  speedUp_.setVisible(left > 0);
}
