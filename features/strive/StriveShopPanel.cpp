#include "features/strive/StriveShopPanel.h"

#include "game/core/StringTool.h"
#include "game/goods/GoodsUtils.h"
#include "game/socket/GameSocketManager.h"

namespace {
// In two lines: a hero's blow and men, or all that a piece of equipment adds.
std::string worthOf(const GoodsItemVo& item) {
  const GoodsAttrVo attr = item.attrVo();
  if (item.goodsType == ItemType::HERO) return StringTool::changeTxt("攻击：{0}\n兵力：{1}", attr.atk, attr.hpMax);
  std::string words;
  int count = 0;
  for (const auto& [name, value] : {std::pair{"攻击", attr.atk}, {"防御", attr.def}, {"兵力", attr.hpMax}}) {
    if (!value) continue;
    words += (count == 0 ? "" : count == 2 ? "\n" : " ") + std::string(name) + std::to_string(value);
    ++count;
  }
  return words;
}
}  // namespace

StriveExchangeItem::StriveExchangeItem() : OfferItem(size, {.button = "strive/btn_buy", .sold = "已售罄"}) {
  worth_.setWrap(true);
}

void StriveExchangeItem::update() {
  const auto& good = data<StriveExchangeVo>();
  const Ref<GoodsItemVo> item = GoodsUtils::getItemVoByBaseId(static_cast<int>(good.baseId));
  if (item) item->isClone = true, item->stored.lev = static_cast<int32_t>(good.lev);
  const char* kind = item ? ItemType::getDescByGoodsType(item->goodsType) : "";
  kind_.setText(*kind ? std::string("类型：") + kind : "");
  const bool fights =
      item && item->goodsType >= ItemType::HERO && item->goodsType <= ItemType::RIDE && item->goodsType != ItemType::SOUL;
  worth_.setText(fights ? worthOf(*item) : "");
  show({.thing = {.type = GoodsType::ITEM, .val1 = good.baseId, .val2 = good.lev, .val3 = good.num},
        .price = good.price,
        .priceType = static_cast<int>(good.priceType),
        .sold = !good.left(),
        .note = "今日可兑换次数：" + std::to_string(good.left())});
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
