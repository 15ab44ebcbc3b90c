/*
 * Shows the stall and lets the player buy from it or have it filled anew. Opening asks the server
 * for the stall and meanwhile draws the copy already held; each stall message then sets the list
 * and the countdown again, and the countdown's end asks for the next filling. A purchase goes from
 * the list item to the facade and returns as a message with the slot, on which the item gets its
 * stamp.
 */
#include "features/store/MysteryShopPanel.h"

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/goods/GoodsUtils.h"
#include "game/shop/Purse.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"

namespace {
constexpr int refreshPrice = 20;
}  // namespace

void MysteryShopItem::update() {
  const auto& good = data<U10601Items>();
  const bool isItem = good.type == GoodsType::ITEM;
  const Ref<GoodsItemVo> item = isItem ? GoodsUtils::getItemVoByBaseId(static_cast<int>(good.baseId)) : nullptr;
  // An item puts its base id in val1 and its number in val3; any other type puts its number in
  // val1. So 500 coins give val1 = 500 and val3 = 0.
  show({.thing = {.type = good.type, .val1 = isItem ? good.baseId : good.num, .val3 = isItem ? good.num : 0},
        .price = good.price,
        .priceType = static_cast<int>(good.priceType),
        .sold = good.flag != 0,
        .note = std::string("类型: ") + (item ? ItemType::getDescByGoodsType(item->goodsType) : "道具")});
  MysteryShopFacade::purchase.mark(button(), {.index = good.index});
}

MysteryShopPanel::MysteryShopPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("mysteryShop/steryShopTitle");
  content().add(make<Purse>(std::vector{GoodsType::COIN, GoodsType::FOOD, GoodsType::GOLD})).moveTo(30, 567);
  ui_.refresh.onClick = [this] { refresh(); };
  ui_.next.onEnd = [] { MysteryShopFacade::refresh(MysteryShopFacade::WHEN_DUE); };
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &MysteryShopPanel::onFoodUpdate});
  hearWhileShown(MysteryShopMsg::MYSTICAL_STOP_UPDATE, {this, &MysteryShopPanel::onShopUpdate});
  hearWhileShown(MysteryShopMsg::MYSTERY_BUY_SUCCESS, {this, &MysteryShopPanel::buySuccess});
}

std::string MysteryShopPanel::wayBack() const {
  return WindowManager::canOpen(WindowName::EXPLORE_VIEW) ? WindowName::EXPLORE_VIEW : "";
}

void MysteryShopPanel::open() {
  App::socket.send(P10601());
  onFoodUpdate();
  onShopUpdate();
}

void MysteryShopPanel::onShopUpdate() {
  ui_.goods.setDataSource(MysteryShopFacade::dataManager.goods);
  ui_.next.show(MysteryShopFacade::dataManager.nextTime);
}

void MysteryShopPanel::onFoodUpdate() {
  ui_.tokens.setText("可用一个刷新令刷新,当前拥有:" + std::to_string(ClientTools::held(GoodsType::REFRESH)));
}

// The slot is the server's index, not a place in the list, so the place is searched for. The data
// goes in first, as the good was flagged before this message was sent. The list may have no item
// to give for that place, hence the test before the stamp.
void MysteryShopPanel::buySuccess(int slot) {
  const auto& goods = MysteryShopFacade::dataManager.goods;
  ui_.goods.setDataSource(goods);
  for (size_t i = 0; i < goods.size(); ++i) {
    auto* item = goods[i].index == static_cast<uint32_t>(slot) ? ui_.goods.item<MysteryShopItem>(static_cast<int>(i)) : nullptr;
    if (item) item->stamp();
  }
}

void MysteryShopPanel::refresh() {
  // A token held is spent first and without a question; diamonds are the second choice, and their
  // balance is checked only after the player has agreed.
  if (ClientTools::held(GoodsType::REFRESH) > 0) return MysteryShopFacade::refresh(MysteryShopFacade::FOR_TOKEN, &ui_.refresh);
  const auto pay = [] {
    if (ClientTools::canBuy(refreshPrice, GoodsType::GOLD)) MysteryShopFacade::refresh(MysteryShopFacade::FOR_DIAMONDS);
  };
  Alert::showRes("是否花费" + std::to_string(refreshPrice) + "钻石刷新", GoodsType::GOLD, refreshPrice, pay,
                 {.notTips = Alert::SHOP_UPDATE, .goesBy = [] { return MysteryShopFacade::dataManager.nextTime; }});
}
