#include "features/store/MysteryShopPanel.h"

#include "features/forging/Forging.h"
#include "game/core/DateUtil.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/goods/ClientTools.h"
#include "game/goods/GoodsUtils.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
constexpr int refreshPrice = 20;
}  // namespace

MysteryShopItem::MysteryShopItem() {
  bought_.setPivot(bought_.width() / 2, bought_.height() / 2);
  bought_.moveTo(buy_.x(), buy_.y());
  buy_.onClick = [this] { MysteryShopFacade::buy(data<U10601Items>()); };
}

void MysteryShopItem::update() {
  const auto& good = data<U10601Items>();
  const int type = static_cast<int>(good.type), id = static_cast<int>(good.baseId);
  const Ref<GoodsItemVo> item = type == GoodsType::ITEM ? GoodsUtils::getItemVoByBaseId(id) : nullptr;
  item ? head_.setItemVo(item) : head_.setReward({.type = good.type, .val1 = good.num});
  name_.setText(item ? item->name : GoodsType::getRewardName(type));
  name_.setColour(ColorUtils::getQualityColor(item ? item->quality : 1));
  type_.setText("类型: " + std::string(item ? ItemType::getDescByGoodsType(item->goodsType) : " 道具"));
  showAttributes(ForgingEquipVo{item}.attr());
  UITools::setTexture(priceIcon_, GoodsType::getGoodsIconUrl(static_cast<int>(good.priceType), SizeType::MEDIUM));
  priceIcon_.moveTo(146, 82);
  price_.setText(std::to_string(good.price));
  buy_.setVisible(!good.flag);
  bought_.setVisible(good.flag);
}

// In two columns, of three lines at most.
void MysteryShopItem::showAttributes(std::string text) {
  std::erase(text, ' ');
  size_t end = 0;
  for (int line = 0; line < 3 && end < text.size(); ++line) end = std::min(text.find('\n', end), text.size() - 1) + 1;
  attr_.setText(text.substr(0, end));
  moreAttr_.setText(text.substr(end));
}

void MysteryShopItem::stamp() {
  Tween::sequence({Tween::to(bought_, 0.15, {.scale = 1.5}), Tween::to(bought_, 0.15, {.scale = 1})});
}

MysteryShopPanel::MysteryShopPanel() : BaseWindow({.close = true}) {
  setTitleImage("mysteryShop/steryShopTitle");
  float x = 200;
  for (const char* icon : {"common/goods/medium_coin", "common/goods/medium_food", "common/goods/medium_gold"}) {
    content().add(UITools::createImage("common/window/resources_bg_2", {.x = x, .y = 568}));
    content().add(UITools::createImage(icon, {.x = x + 4, .y = 567}));
    purse_.push_back(
        &content().add(UITools::createTxt("", {.x = x + 46, .y = 568, .w = 118, .h = 38}, Style::body.middle().brush())));
    purse_.back()->setVerticalAlign(Align::Middle);
    x += 190;
  }
  ui_.back.setVisible(WindowManager::canOpen(WindowName::EXPLORE_VIEW));
  ui_.back.onClick = [] { WindowManager::openWindow(WindowName::EXPLORE_VIEW); };
  ui_.refresh.onClick = [this] { refresh(); };
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &MysteryShopPanel::onFoodUpdate});
  hearWhileShown(MysteryShopMsg::MYSTICAL_STOP_UPDATE, {this, &MysteryShopPanel::onShopUpdate});
  hearWhileShown(MysteryShopMsg::MYSTERY_BUY_SUCCESS, {this, &MysteryShopPanel::buySuccess});
}

void MysteryShopPanel::open() {
  App::socket.send(P10601());
  onFoodUpdate();
  onShopUpdate();
  App::timer.doLoop(1000, {this, &MysteryShopPanel::tick});
}

void MysteryShopPanel::onShopUpdate() {
  ui_.goods.setDataSource(MysteryShopFacade::manager.goods);
  tick();
}

void MysteryShopPanel::onFoodUpdate() {
  const PlayerVo& lord = GameManager::playerVo;
  purse_[0]->setText(std::to_string(lord->coinNum));
  purse_[1]->setText(std::to_string(lord->foodNum));
  purse_[2]->setText(std::to_string(lord->goldNum));
  ui_.tokens.setText("可用一个刷新令刷新,当前拥有:" + std::to_string(lord->fToken));
}

void MysteryShopPanel::buySuccess(int slot) {
  const auto& goods = MysteryShopFacade::manager.goods;
  const float position = ui_.goods.scrollPosition();
  ui_.goods.setDataSource(goods);
  ui_.goods.scrollToPosition(position);
  for (size_t i = 0; i < goods.size(); ++i) {
    auto* item = goods[i].index == static_cast<uint32_t>(slot) ? ui_.goods.item<MysteryShopItem>(static_cast<int>(i)) : nullptr;
    if (item) item->stamp();
  }
}

void MysteryShopPanel::tick() {
  const ServerTime next = MysteryShopFacade::manager.nextTime;
  const int64_t left = next.seconds ? std::max<int64_t>(0, next - ServerClock::now) : 0;
  ui_.next.setText("下次自动刷新: " + DateUtil::getBiaoString(left));
  if (next.seconds && !left) MysteryShopFacade::refresh(MysteryShopFacade::WHEN_DUE);
}

void MysteryShopPanel::refresh() {
  if (GameManager::playerVo->fToken > 0) return MysteryShopFacade::refresh(MysteryShopFacade::FOR_TOKEN);
  const auto pay = [] {
    if (ClientTools::canBuy(refreshPrice, GoodsType::GOLD)) MysteryShopFacade::refresh(MysteryShopFacade::FOR_DIAMONDS);
  };
  Alert::showRes("是否花费" + std::to_string(refreshPrice) + "钻石刷新", Alert::BUY, GoodsType::GOLD, refreshPrice, pay, {}, 0,
                 {}, Alert::SHOP_UPDATE);
}

void MysteryShopPanel::clear() { App::timer.clearTimer({this, &MysteryShopPanel::tick}); }
