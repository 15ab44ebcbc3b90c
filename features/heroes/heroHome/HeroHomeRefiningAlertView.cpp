#include "features/heroes/heroHome/HeroHomeRefiningAlertView.h"

#include "features/heroes/heroHome/HeroHome.h"
#include "game/core/StringTool.h"
#include "game/goods/BagManager.h"
#include "game/goods/ClientTools.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Growth.h"

HeroHomeRefiningAlertView::HeroHomeRefiningAlertView()
    : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 353, .h = 328}) {
  setTitleImage("common/title/regineTitle");
  ui_.note.setHtml(StringTool::changeTxt("(只有<font color='{0}'>紫</font>、<font color='{1}'>橙</font>色武将炼化才能获得进阶令)",
                                         ColorUtils::HTML_PURPLE, ColorUtils::HTML_ORANGE));
  ui_.confirm.onClick = [this] { ClientTools::canGetCoinAndFood(coin_, {this, &HeroHomeRefiningAlertView::refiningHero}); };
  ui_.cancel.onClick = [this] { closeThis(); };
}

void HeroHomeRefiningAlertView::open() {
  for (const int32_t id : HeroHomeFacade::dataManager.needReginningList) {
    const Ref<GoodsItemVo> hero = bagManager.heroDic.get(id);
    if (!hero) continue;
    request_.CardList.push_back({static_cast<uint32_t>(id)});
    coin_ += cardSale.row(hero->quality, hero->lev()).coin;
    token_ += cardAdvance.row(hero->quality, hero->extLev).saleJtoken;
  }
  ui_.coin.setText(std::to_string(coin_));
  ui_.token.setText(std::to_string(token_));
}

void HeroHomeRefiningAlertView::refiningHero() {
  App::socket.send(request_);
  closeThis();
}
