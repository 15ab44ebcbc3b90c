#include "game/shop/OfferItem.h"

#include <numbers>

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GreyParts.h"

namespace {
constexpr float texts = 146, foot = 52;  // their left edge; the price's height above the lower one
constexpr float tilt = -7 * std::numbers::pi_v<float> / 180;
}  // namespace

OfferItem::OfferItem(Point size, const Options& options)
    : options_(options),
      frame_(add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}))),
      ground_(add(make<Image>())),
      head_(add(UITools::createHead({.x = 16, .y = (size.y - GoodsHead::side) / 2}, {.showName = false, .openTips = true}))),
      name_(add(UITools::createTxt("", {.x = texts, .y = 16, .w = options.textWidth, .h = 32}, Style::name))),
      note_(add(UITools::createTxt("", {.x = texts, .y = 50, .w = options.textWidth, .h = 26}, Style::note))),
      priceIcon_(add(UITools::createImage("", {.x = texts, .y = size.y - foot - 4}))),
      price_(add(UITools::createTxt("", {.x = texts + 44, .y = size.y - foot, .w = 110, .h = 34}, Style::name.brush()))),
      buy_(add(UITools::createBitmapButton(options.button))),
      words_(sold_.add(UITools::createTxt(options.sold, {.x = -70, .y = -25, .w = 140, .h = 50}, Style::sold))) {
  buy_.placeAt(size.x - buy_.width() - 16, size.y - buy_.height() - 14);
  buy_.onClick = [this] { buy(buy_); };
  sold_.moveTo(buy_.x(), buy_.y() - 4);
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &OfferItem::showPrice});
}

void OfferItem::show(const Offer& offer) {
  offer_ = offer;
  const Ref<GoodsItemVo> item =
      offer.thing.type == GoodsType::ITEM ? GoodsUtils::getItemVoByBaseId(static_cast<int>(offer.thing.val1)) : nullptr;
  const int quality = item ? item->quality : QualityType::WHITE_QUALITY;
  UITools::setTexture(ground_, "common/list/quality_" + std::to_string(quality));
  ground_.moveTo(2, 2);
  ground_.setSize(ground_.width(), frame_.height() - 4);
  head_.setReward(offer.thing);
  name_.setText(item ? item->name : GoodsType::getRewardName(static_cast<int>(offer.thing.type)));
  name_.setColour(offer.sold ? ColorUtils::GREY : ColorUtils::getQualityColor(quality));
  note_.setText(offer.note);
  UITools::setTexture(priceIcon_, GoodsType::getGoodsIconUrl(offer.priceType, SizeType::MEDIUM));
  showPrice();
  buy_.setVisible(!offer.sold);
  UITools::setTexture(stamp_, offer.stamp);
  stamp_.moveTo(-stamp_.width() / 2, -stamp_.height() / 2);
  words_.setVisible(!*offer.stamp);
  sold_.setRotation(*offer.stamp ? 0 : tilt);
  sold_.setVisible(offer.sold);
  greyParts(*this, offer.sold, {&frame_, &sold_});
}

void OfferItem::showPrice() {
  price_.setText(options_.before + std::to_string(offer_.price));
  price_.setColour(ClientTools::held(offer_.priceType) < offer_.price ? ColorUtils::RED : ColorUtils::WHITE);
}

void OfferItem::stamp() { Tween::sequence({Tween::to(sold_, 0.15, {.scale = 1.5}), Tween::to(sold_, 0.15, {.scale = 1})}); }
