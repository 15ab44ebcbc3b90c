/*
 * Fills the mall's cards and turns a tap on a draw, a resource or a shield into a request. An
 * update sets a picture before placing it, because its position is worked out from the size of the
 * texture just set. Cards with a countdown also have a tick for each second, which reads the time
 * left afresh instead of counting down by itself. A draw is sent at once if it can be had, while
 * resources and shields pass through a question first and are sent only when the player agrees.
 */
#include "features/store/StoreItems.h"

#include "features/store/ExtractCard.h"
#include "game/core/DateUtil.h"
#include "game/core/GameEvent.h"
#include "game/core/ServerClock.h"
#include "game/goods/ClientTools.h"
#include "game/goods/GoodsUtils.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GreyParts.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/Message.h"
#include "game/ui/TapTooMany.h"
#include "game/window/Alert.h"
#include "game/window/names/Store.h"

namespace {
constexpr int firstPack = 10001;           // its gift is its own
constexpr const char* pickedBag = "gd42";  // to the guide

// std::to_string writes six decimals, so 30 becomes "30.000000". Cutting the zeros stops at the
// point, which leaves "30." with its own zero intact, and then the point goes: "￥30". A price of
// 4.5 ends as "￥4.5".
std::string priceOf(double yuan) {
  std::string text = std::to_string(yuan);
  text.erase(text.find_last_not_of('0') + 1);
  if (text.back() == '.') text.pop_back();
  return "￥" + text;
}

// The promise of a double lasts until the first recharge has been made; after that the pack shows
// its own gift text, as the first pack does at any time.
std::string giftOf(const U10619ItemList& pack) {
  const bool isDouble = pack.isFirstDouble && !StoreFacade::dataManager.isFirstCharge && pack.id != firstPack;
  return isDouble ? "首充双倍" : pack.giftDesc;
}

// A limitDay of 0 means no daily limit, so such a good never counts as sold out.
bool isSoldOut(const U10618ItemList& good) { return good.limitDay && !remaining(good.limitDay, good.buyNum); }

// The goods lie behind the question.
void confirm(const std::string& name, int priceType, Amount price, const Callback<>& buy, const Alert::Basis& goesBy) {
  // The guard is static and so is shared by resources and shields: agreeing to one purchase sets
  // it, and as long as it holds no further question opens for either.
  static TapTooMany tapTooMany;
  if (tapTooMany) return;
  // The price shown is converted and then rounded up: 25 at a rate of 0.5 is 12.5 and appears as
  // 13.
  Alert::showRes("确定购买" + name + "吗？", priceType,
                 static_cast<Amount>(std::ceil(price * ClientTools::getExchangeByPlatform())),
                 {&StoreFacade::dataManager,
                  [buy] {
                    tapTooMany.changed();
                    buy();
                  }},
                 {.goesBy = goesBy});
}
}  // namespace

// A shield without an entry has no cooldown and gives 0, the same as one whose time has passed.
int64_t StoreGoods::coolDown(int shield) {
  const auto end = StoreFacade::dataManager.shieldEnds.find(shield);
  return end == StoreFacade::dataManager.shieldEnds.end() ? 0 : ServerClock::left(end->second);
}

void StoreGoods::buyCard(int kind) {
  if (StoreFacade::dataManager.canBuy(kind)) {
    if (kind == PICKED_CARD) App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, pickedBag);
    // expect() is handed over as a callback, so that it is tied to this request and carries the
    // kind that was tapped. No button is given, since the tap came from a list.
    return void(StoreFacade::draw.send({.idx = static_cast<uint32_t>(kind)}, nullptr,
                                       [kind] { ExtractCard::expect(WindowName::STORE_VIEW, kind); }));
  }
  // Reached only when the draw is neither free nor affordable. The result is not used; the call is
  // made for what it does about the shortage.
  ClientTools::canBuy(cardBag(kind).num, cardBag(kind).assetType);
}

// Sold out or not: the counts may be yesterday's, and the server knows.
void StoreGoods::buyResource(const U10618ItemList& good) {
  // The purchase captures the id alone, as a new list may replace the good while the question is
  // open. The last function reads the price afresh from the data manager, so it gives the present
  // one and not the one first shown.
  confirm(good.name, static_cast<int>(good.priceType), good.price,
          {&StoreFacade::dataManager, [id = good.id] { StoreFacade::buyResource.send({.idx = id}); }},
          [id = static_cast<int>(good.id)] { return StoreFacade::dataManager.resources[id].price; });
}

void StoreGoods::buyShield(const StoreAvoidWar& shield) {
  // The cooldown is looked at before the question, and again by the function handed to it, since a
  // shield can begin to cool while the question stands.
  if (coolDown(shield.id))
    return Message::show("当前免战" + std::to_string(shield.freeDayNum) + "天处于冷却时间中，请等待冷却时间结束后才可再次购买。");
  confirm(shield.name, GoodsType::GOLD, shield.price,
          {&StoreFacade::dataManager, [id = static_cast<uint32_t>(shield.id)] { StoreFacade::buyShield.send({.idx = id}); }},
          [id = shield.id] { return coolDown(id) > 0; });
}

void StoreSum::show(int goodsType, Amount number, bool times) {
  constexpr float scale = 0.6f;
  auto row = make<Sprite>();
  // The sign's width, or 0 without a sign, is where the digits begin, and it is also part of the
  // total width needed for centring.
  const float sign = times ? row->add(UITools::createImage("common/number/large_X", {.scale = scale})).width() : 0;
  const auto digits = UITools::createNumber("common/number/large_", {.x = sign, .scale = scale}, {.interval = -7});
  digits->setNumber(number);
  row->add(digits);
  show(GoodsType::getGoodsIconUrl(goodsType, SizeType::MEDIUM), row, sign + digits->width());
}

void StoreSum::showMoney(const std::string& price) {
  const auto text = UITools::createTxt(price, {.w = 180, .h = 40}, Style::title.brush());
  show("common/goods/moneyIcon", text, text->textWidth());
}

// Old parts are removed first, because the same sum is shown again at each update. The pivot goes
// to half the total width: an icon that takes 46 with its gap and a number 60 wide give (46 + 60)
// / 2 = 53, so the sum stays centred on its x however long the number is.
void StoreSum::show(std::string_view icon, const Ref<DisplayObject>& number, float numberWidth) {
  removeAll();
  const float side = add(UITools::createImage(icon, {.y = -4})).width() + 6;
  number->setX(side);
  add(number);
  setPivot(std::floor((side + numberWidth) / 2), 0);
}

Ref<StoreSum> StoreItem::createPrice() {
  auto price = make<StoreSum>();
  // The middle of the card, x = 146, is enough here, as the sum moves its own pivot to its centre.
  price->moveTo(width / 2, 384);
  return price;
}

void StoreItem::showTitle(const std::string& picture, float y) {
  setName(picture);
  UITools::setTexture(title_, picture);
  title_.moveTo(std::floor((width - title_.width()) / 2), y);
}

void StoreCardBagItem::update() {
  const int kind = data<int>();
  const StoreCardBag& bag = cardBag(kind);
  const std::string number = std::to_string(kind);
  UITools::setTexture(ground_, "store/CardBag/bg_" + number);
  ground_.moveTo(13, 13);
  card_.moveTo(24, 42);
  card_.resImage(bag.cardAssetsId);
  UITools::setTexture(title_, "store/CardBag/label_Title" + number);
  title_.moveTo(width - title_.width() - 18, 20);
  add(Ref(&title_));  // above the hero
  UITools::setTexture(line_, "store/CardBag/line_" + number);
  line_.moveTo((width - line_.width()) / 2, foot_.y() + (foot_.height() - line_.height()) / 2);
  UITools::setTexture(drop_, "store/CardBag/drop_" + number);
  drop_.moveTo((width - drop_.width()) / 2, foot_.y() - drop_.height() / 2);
  describe_.setHtml(Html::markup(bag.describe));
  if (kind == PICKED_CARD) GuideButtonManager::savePoint(pickedBag, *this);
  price_.show(bag.assetType, bag.num);
  price_.setVisible(kind != COMMON_CARD);
  UITools::setTexture(token_, kind == COMMON_CARD ? "store/CardBag/label_Bag0" : "");
  token_.moveTo((width - token_.width()) / 2, price_.y() - 6);
  eachSecond({this, &StoreCardBagItem::tick});
}

// A time of 0 is shown as a free draw. This holds because the panel lists no draws until the
// server has sent the time.
void StoreCardBagItem::tick() {
  const int kind = data<int>();
  const int64_t left = StoreFacade::dataManager.freeIn();
  if (kind == COMMON_CARD) count_.setText("拥有点将令: " + std::to_string(ClientTools::held(GoodsType::WILL)));
  if (kind == PICKED_CARD) count_.setText(left ? DateUtil::clockString(left) + " 后可免费抽取" : "本次免费");
  countBg_.setVisible(kind != GOD_CARD);
  count_.setVisible(kind != GOD_CARD);
}

void StorePropsItem::update() {
  const auto& pack = data<U10619ItemList>();
  // The first three characters of the icon's name are dropped; a name of three or fewer leaves no
  // picture.
  UITools::setTexture(picture_, pack.icon.size() > 3 ? pack.icon.substr(3) : "");
  picture_.moveTo((width - picture_.width()) / 2, 176 - picture_.height() / 2);
  showTitle("store/RmbGoodsName/" + std::to_string(pack.id), 54);
  describe_.setText(pack.id == firstPack ? pack.desc : "");
  diamonds_.moveTo(width / 2, 276);
  diamonds_.show(GoodsType::GOLD, pack.num, true);
  diamonds_.setVisible(pack.num > 1);
  const std::string gift = giftOf(pack);
  ribbon_.setVisible(!gift.empty());
  gift_.setText(gift);
  // The pivot is the middle of the 130 by 26 text, so that the turn of 0.785 radians, about 45
  // degrees, leaves its centre in place on the ribbon.
  gift_.setPivot(65, 13);
  gift_.setRotation(0.785f);
  gift_.moveTo(width - 45, 50);
  recommend_.setVisible(pack.label);
  price_.showMoney(priceOf(pack.price));
}

void StoreResourceItem::update() {
  const auto& good = data<U10618ItemList>();
  showTitle("store/GoodsName/" + std::to_string(good.id));
  head_.setItemVo(GoodsUtils::getItemVoByBaseId(static_cast<int>(good.itemId)));
  describe_.setHtml(Html::markup(good.desc));
  left_.setText("今日可购买次数:" + std::to_string(remaining(good.limitDay, good.buyNum)));
  price_.show(static_cast<int>(good.priceType), good.price);
  sold_.setVisible(isSoldOut(good));
  // Called for goods on sale as well, because the same card can be updated again and must then
  // lose its grey. The frame and the sold-out text are excepted.
  greyParts(*this, isSoldOut(good), {&frame_, &sold_});
}

void StoreAvoidWarItem::update() {
  showTitle("store/noFight/label_Card" + std::to_string(shield().id));
  UITools::setTexture(picture_, "store/noFight/icon_Card" + std::to_string(shield().id));
  picture_.moveTo((width - picture_.width()) / 2, 80);
  shade_.setAlpha(0.5f);
  price_.show(GoodsType::GOLD, shield().price);
  eachSecond({this, &StoreAvoidWarItem::tick});
}

// A shade sinks as the time passes.
void StoreAvoidWarItem::tick() {
  constexpr float inset = 30;
  // A cooldown of 3 days is 259200 seconds; with 129600 left the shade covers half the picture.
  // The smaller of the two times is used so that the shade can't grow taller than the picture.
  const int64_t left = StoreGoods::coolDown(shield().id), all = int64_t{shield().cdDays} * 24 * 3600;
  const float high = std::floor(picture_.height() * static_cast<float>(std::min(left, all)) / static_cast<float>(all));
  shade_.setSize(picture_.width() - 2 * inset, high);
  // The lower edge stays on the picture's lower edge, so a lower shade means a lower top.
  shade_.moveTo(picture_.x() + inset, picture_.y() + picture_.height() - high);
  left_.setText(left ? "冷却 " + DateUtil::secondToDayStr(left) : "");
}
