/*
 * Draws one offer of a shop as a card with its picture, name, note, price, buy button and sold
 * mark. The constructor builds the parts once, and show fills them again for each offer, so every
 * state it sets must also be set back there. The offer is kept because showPrice runs again
 * whenever the player's values change, without a new show.
 */
#include "game/shop/OfferItem.h"

#include <algorithm>
#include <numbers>

#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/goods/AttrCount.h"
#include "game/goods/ClientTools.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GreyParts.h"

namespace {
constexpr float texts = 146, foot = 52;  // their left edge; the price's height above the lower one
// Seven degrees in radians, turned against the clock.
constexpr float tilt = -7 * std::numbers::pi_v<float> / 180;

// Beside each other, where they are too many to stand in a column.
std::string inPairs(std::string lines) {
  // Expects each line to end in a line break. Without removing the last one, the count below would
  // be one too high.
  if (!lines.empty()) lines.pop_back();  // the last one's end
  if (std::ranges::count(lines, '\n') < 3) return lines;
  // Every other break, starting with the first, becomes two spaces: lines a, b, c, d turn into "a
  // b" above "c  d", and a fifth stands alone. Up to three lines stay in a column.
  for (size_t at = 0, line = 0; (at = lines.find('\n', at)) != lines.npos; ++at, ++line) {
    if (line % 2 == 0) lines.replace(at, 1, "  ");
  }
  return lines;
}

std::string worthOf(const GoodsItemVo& item) {
  if (item.goodsType == ItemType::HERO) return StringTool::changeTxt("攻击：{0}\n兵力：{1}", item.atk(), item.maxHp());
  return inPairs(EquipAttrCount::lines(item));
}
}  // namespace

OfferItem::OfferItem(Point size, const Options& options)
    : options_(options),
      frame_(add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}))),
      ground_(add(make<Image>())),
      head_(add(UITools::createHead({.x = 16, .y = (size.y - GoodsHead::side) / 2}, {.showName = false, .openTips = true}))),
      name_(add(UITools::createTxt("", {.x = texts, .y = 16, .w = options.textWidth, .h = 32}, Style::name))),
      note_(add(UITools::createTxt("", {.x = texts, .w = options.textWidth, .h = 48}, Style::note))),
      priceIcon_(add(UITools::createImage("", {.x = texts, .y = size.y - foot - 4}))),
      price_(add(UITools::createTxt("", {.x = texts + 44, .y = size.y - foot, .w = 110, .h = 34}, Style::name.brush()))),
      worth_(add(UITools::createTxt("", {.x = 290, .y = 5, .w = 157, .h = 64}, Style::note.in(ColorUtils::GREEN)))),
      buy_(add(UITools::createBitmapButton(options.button))),
      words_(sold_.add(UITools::createTxt(options.sold, {.x = -70, .y = -25, .w = 140, .h = 50}, Style::sold))) {
  buy_.placeAt(size.x - buy_.width() - 16, size.y - buy_.height() - 14);
  buy_.onClick = [this] { buy(buy_); };
  // The mark may lie over the head, which opens tips, so it must not catch the touches.
  sold_.setTouchable(false);
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &OfferItem::showPrice});
}

void OfferItem::show(const Offer& offer) {
  offer_ = offer;
  const Ref<GoodsItemVo> item =
      offer.thing.type == GoodsType::ITEM ? GoodsUtils::getItemVoByBaseId(static_cast<int>(offer.thing.val1)) : nullptr;
  // The level has to be set before worthOf reads the item's values further down.
  if (item) item->stored.lev = static_cast<int32_t>(offer.thing.val2);
  const bool sold = offer.sold || offer.soldToday;
  const int quality = item ? item->quality : QualityType::WHITE_QUALITY;
  UITools::setTexture(ground_, "common/list/quality_" + std::to_string(quality));
  ground_.moveTo(2, 2);
  // The ground keeps its texture's width; starting at 2 and being 4 lower than the frame, it
  // leaves 2 free above and below.
  ground_.setSize(ground_.width(), frame_.height() - 4);
  head_.setReward(offer.thing);
  name_.setText(item ? item->name : GoodsType::getRewardName(static_cast<int>(offer.thing.type)));
  name_.setColour(sold ? ColorUtils::GREY : ColorUtils::getQualityColor(quality));
  note_.setText(offer.note);
  const bool twoLines = offer.note.find('\n') != offer.note.npos;
  name_.setY(twoLines ? 8 : 16);
  note_.setY(twoLines ? 38 : 50);
  worth_.setText(options_.worth && item ? worthOf(*item) : "");
  UITools::setTexture(priceIcon_, GoodsType::getGoodsIconUrl(offer.priceType, SizeType::MEDIUM));
  showPrice();
  // An offer that is sold loses its button, while one sold out for today keeps it in grey.
  buy_.setVisible(!offer.sold);
  buy_.setFilter(offer.soldToday ? Filter::grey() : Filter());
  UITools::setTexture(stamp_, offer.stamp);
  // Centred on the origin of sold_, as the words are (-70 of 140, -25 of 50), so that tilting and
  // scaling happen around the middle.
  stamp_.moveTo(-stamp_.width() / 2, -stamp_.height() / 2);
  words_.setVisible(!*offer.stamp);
  // Only the words are tilted; a stamp picture is shown straight.
  sold_.setRotation(*offer.stamp ? 0 : tilt);
  sold_.setVisible(sold);
  // Sold for today, the mark lies over the head, since the button is still there; otherwise it
  // takes the hidden button's place.
  const Point at = offer.soldToday ? Point{head_.x() + GoodsHead::side / 2, frame_.height() / 2} : Point{buy_.x(), buy_.y() - 4};
  sold_.moveTo(at.x, at.y);
  greyParts(*this, sold, {&frame_, &sold_});
}

// Relies on offer_, which show stores first. The price is red as soon as the player holds less
// than it; holding exactly the price leaves it white.
void OfferItem::showPrice() {
  price_.setText(options_.before + std::to_string(offer_.price));
  price_.setColour(ClientTools::held(offer_.priceType) < offer_.price ? ColorUtils::RED : ColorUtils::WHITE);
}

// Swells the mark to one and a half times its size and back, 0.3 seconds in all; it doesn't make
// the mark visible, which is up to show.
void OfferItem::stamp() { Tween::sequence({Tween::to(sold_, 0.15, {.scale = 1.5}), Tween::to(sold_, 0.15, {.scale = 1})}); }
