/*
 * Shows the goods that can be exchanged, the purse and the time until the next restock. Coming on
 * stage asks for the shop, and the loaded message refreshes the list and the countdown from
 * StriveFacade::dataManager. The countdown's end and the button lead to two different restocks.
 */
#include "features/strive/StriveShopPanel.h"

#include "game/socket/GameSocketManager.h"

void StriveExchangeItem::update() {
  const auto& good = data<StriveExchangeVo>();
  // May be null for an id that the table lacks; the note then goes without its line on the kind.
  const BaseGoodsItem* item = goodsData.find(static_cast<int>(good.baseId));
  const std::string kind = item ? ItemType::getDescByGoodsType(item->goodsType) : "";
  // A good counts as sold out once left() is 0: of 5 allowed with 3 taken, 2 are left and it is
  // still on sale.
  show({.thing = {.type = GoodsType::ITEM, .val1 = good.baseId, .val2 = good.lev, .val3 = good.num},
        .price = good.price,
        .priceType = static_cast<int>(good.priceType),
        .soldToday = !good.left(),
        .note = (kind.empty() ? "" : "类型：" + kind + "\n") + "今日可兑换次数：" + std::to_string(good.left())});
  StriveFacade::purchase.mark(button(), {.index = good.index});
}

StriveShopPanel::StriveShopPanel() {
  purse_.moveTo(30, 574);
  freshTime_.onEnd = [] { StriveFacade::restockInTime(); };
  freshBtn_.onClick = [this] { StriveFacade::restock(freshBtn_); };
  hearWhileShown(StriveMsg::EXCHANGE_SHOP_LOADED, {this, &StriveShopPanel::panelRefresh});
}

void StriveShopPanel::addedToStage() {
  TabPanel::addedToStage();
  App::socket.send(P10640());
}

void StriveShopPanel::panelRefresh() {
  list_.setDataSource(StriveFacade::dataManager.exchangeShoplist);
  freshTime_.show(StriveFacade::dataManager.nextTime);
}
