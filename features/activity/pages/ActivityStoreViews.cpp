#include "features/activity/pages/ActivityStoreViews.h"

#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"

namespace {
constexpr const char* heroBeside = "card_10002";

using Good = ActivitySubStoreItemVo;
RewardTuple firstOf(const Good& item) { return item.good.list.empty() ? RewardTuple() : item.good.list[0]; }
bool isGone(const Good& item) { return item.isSpent() || item.isSoldOut(); }
const char* stampOf(const Good& item) { return item.isSpent() ? "activitys/btn/btn_limitBuy2" : "activitys/btn/btn_limitBuy0"; }
P12812 orderOf(const Good& item) { return {.subType = static_cast<uint32_t>(item.type), .itemId = item.good.id}; }

void order(const Good& item, BitmapButton& button) {
  if (ClientTools::canBuy(item.good.price, GoodsType::GOLD))
    ClientTools::claim(ActivityFacade::buy, orderOf(item), &button, item.good.list);
}
}  // namespace

ActivityShopLimitNumItem::ActivityShopLimitNumItem()
    : OfferItem(size, {.button = "activitys/btn/btn_limitBuy1", .before = "现价:"}) {}

void ActivityShopLimitNumItem::buy(BitmapButton& button) { order(data<Good>(), button); }

void ActivityShopLimitNumItem::update() {
  const auto& item = data<Good>();
  const auto& things = item.good.list;
  others_.show(std::span(things).subspan(std::min<size_t>(1, things.size())));
  before_.setText("原价:" + std::to_string(item.good.prePrice));
  before_.setVisible(item.good.prePrice > item.good.price && !item.isSpent());
  struck_.setVisible(before_.visible());
  struck_.moveTo(before_.x(), before_.y() + 11);
  struck_.setWidth(before_.textWidth());
  const auto count = [](uint32_t limit, Amount left) { return limit ? std::to_string(left) : std::string("不限"); };
  left_.setText("剩余:" + count(item.good.svrNum, item.left()));
  roleLeft_.setText("限购:" + count(item.good.roleNum, item.roleLeft()));
  roleLeft_.setColour(isGone(item) ? ColorUtils::RED : ColorUtils::WHITE);
  show({.thing = firstOf(item),
        .price = item.good.price,
        .priceType = GoodsType::GOLD,
        .sold = isGone(item),
        .note = item.isSpent() ? "已达限购数量" : "",
        .stamp = stampOf(item)});
  ActivityFacade::buy.mark(button(), orderOf(item));
}

ActivityShopLimitTimerItem::ActivityShopLimitTimerItem() {
  buy_.onClick = [this] { order(data<Good>(), buy_); };
}

void ActivityShopLimitTimerItem::update() {
  const auto& item = data<Good>();
  head_.setReward(firstOf(item));
  price_.setText(std::to_string(item.good.price));
  buy_.setImageTexture(isGone(item) ? stampOf(item) : item.good.roleNum ? "activitys/btn/btn_limitBuy1" : "activitys/btn/buy2");
  buy_.placeAt(15, isGone(item) ? 134 : 148);  // the stamp is higher
  buy_.setTouchable(!isGone(item));
  ActivityFacade::buy.mark(buy_, orderOf(item));
}

void ActivityStoreView::panelRefresh() {
  const ActivityDataManager& data = ActivityFacade::dataManager;
  const ActivitySubVo* sub = data.getActivitySubVo(tabId_);
  const auto store = data.stores.find(tabId_);
  if (!sub || store == data.stores.end()) return;
  ui_.show(*sub);
  std::vector<ActivitySubStoreItemVo> goods;
  for (const auto& [id, item] : store->second.items) goods.push_back(item);
  list_->setDataSource(goods);
}

ActivityShopLimitNumView::ActivityShopLimitNumView()
    : ActivityStoreView(ActivityType::SHOP_LIMIT_NUM, "activitys/panelTitle/title_limit") {
  ActivityPage::addHeadings(
      *this, 142,
      {{36, "activitys/rewardContent"}, {166, "activitys/price"}, {471, "activitys/num"}, {580, "activitys/operate"}});
  list_ = &add(UITools::createList<ActivityShopLimitNumItem>({.x = 20, .y = 176, .w = 690, .h = 356}, {.gap = 6}));
  add(UITools::createImage("activitys/arrows", {.x = 325, .y = 536}));
}

ActivityShopLimitTimerView::ActivityShopLimitTimerView()
    : ActivityStoreView(ActivityType::SHOP_LIMIT_TIME, "activitys/panelTitle/title_limitShop") {
  Sprite& window = addAt(make<Sprite>(), 0);
  window.setClip(Rect{2, 56, 300, 500});
  window.setTouchable(false);
  BigCardImage& hero = window.add(make<BigCardImage>(Rect{0, 0, 512, 512}));
  hero.moveTo(-120, 76);
  hero.resImage(heroBeside);
  list_ = &add(UITools::createList<ActivityShopLimitTimerItem>({.x = 262, .y = 142, .w = 456, .h = 408},
                                                               {.layout = ScrollType::ROWS, .gap = 6}));
}
