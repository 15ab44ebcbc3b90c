/*
 * Draws the shop's articles and the notice on how to earn contribution. The shop window hands its
 * list a fresh set of articles on opening and whenever purchases, assets or buildings change, and
 * each row then redraws itself from its own article. A locked row is covered by a mask naming the
 * level it needs. The notice closes itself before it opens the chat tab or the treasury.
 */
#include "features/alliance/shop/AllianceShopPanel.h"

#include "features/alliance/Alliance.h"
#include "features/alliance/discuss/Discuss.h"
#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

// The base class is built before cover_, so the mask is added after whatever the base constructor
// adds. The mask takes the full size of the row.
AllianceShopScrollItem::AllianceShopScrollItem()
    : OfferItem(size, {.button = "allianceShop/btn_exchange", .sold = "已售罄", .worth = true}) {
  cover_.add(UITools::createScale9Image("allianceShop/blackMask", {.w = size.x, .h = size.y}));
  cover_.add(UITools::createImage("allianceShop/noticeBG", {.x = 86, .y = 48}));
  opens_ = &cover_.add(UITools::createTxt("", {.x = 86, .y = 48, .w = 280, .h = 42}, Style::name.middle().in(0xEC651A).level()));
}

void AllianceShopScrollItem::update() {
  const auto& article = data<AllianceExchangeVo>();
  const AllianceShopConfig& row = *article.config;
  const std::vector<RewardTuple> things = row.asset.list();
  // An article without rewards gives a default tuple, and front() is not called on an empty list.
  const RewardTuple thing = things.empty() ? RewardTuple() : things.front();
  const BaseGoodsItem* item = thing.type == GoodsType::ITEM ? goodsData.find(row.goodID) : nullptr;
  // Goods are described by their own type; other rewards, and goods that the table doesn't know,
  // fall back on the name of the reward type.
  const std::string kind = item ? ItemType::getDescByGoodsType(item->goodsType) : GoodsType::getRewardName(thing.type);
  show({.thing = thing,
        .price = row.price,
        .priceType = row.priceType,
        .soldToday = !article.left(),
        .note = StringTool::changeTxt("类型：{0}\n今日可兑换次数：{1}", kind, article.left())});
  // The same index that buy() sends, so the button and the purchase speak of one request.
  AllianceShopFacade::exchange.mark(button(), {.idx = static_cast<uint32_t>(row.index)});
  cover_.setVisible(AllianceShopDataManager::isLocked(row.buildLevel));
  opens_->setText("奇珍阁" + std::to_string(row.buildLevel) + "级可购买");
}

AllianceShopPanel::AllianceShopPanel()
    : BaseWindow({.close = true, .back = true}), purse_(content().add(make<Purse>(std::vector{GoodsType::CONTRIBUTE}))) {
  setTitleImage("allianceShop/wordQZG");
  purse_.moveTo(40, 572);
  hearWhileShown(AlliancePossessionMsg::ALLIANCE_SHOP_MSG_UPDATE, {this, &AllianceShopPanel::update});
  hearWhileShown(AllianceMsg::ALLIANCE_ASSETS_UPDATE, {this, &AllianceShopPanel::update});
  hearWhileShown(DiscussMsg::BUILD_UPDATE, {this, &AllianceShopPanel::update});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &AllianceShopPanel::closeThis});
}

void AllianceShopPanel::open() { update(); }

void AllianceShopPanel::update() {
  goods_.setDataSource(AllianceShopFacade::dataManager.exchangeShoplist());
  purse_.refresh();
}

AllianceShopNoticePanel::AllianceShopNoticePanel()
    : BaseWindow({.close = true, .type = WindowType::BASIC_SECOND_SMALL, .w = 320, .h = 310}) {
  setTitleImage("allianceShopNotice/notice");
  support_.onClick = [this] {
    closeThis();
    WindowManager::openWindow(WindowName::ALLIANCE_VIEW, AllianceTabType::CHAT);
  };
  treasury_.onClick = [this] {
    closeThis();
    WindowManager::openWindow(WindowName::ALLIANCE_STORAGE, {}, WindowName::ALLIANCE_VIEW);
  };
}

// The opener passes its words as text, such as howToEarn from the land panel; without text the
// window says that the contribution is too little.
void AllianceShopNoticePanel::open() {
  words_.setText(openData().isText() ? openData().to<std::string>() : AllianceShopFacade::tooLittle);
}
