#include "features/activity/pages/ActivityRatioView.h"

#include "features/store/Store.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

void ActivityChargeRatioItem::update() {
  const auto& [buyGoldNum, rebateGoldNum, ratioCentum] = data<ActivityChargeDoubleItemVo>();
  buy_.setText(std::to_string(buyGoldNum));
  rebate_.setText(std::to_string(rebateGoldNum));
  ratio_.setText(ratioCentum);
  buyIcon_.setX(columns[0] + buy_.textWidth() / 2 + 4);
  rebateIcon_.setX(columns[1] + rebate_.textWidth() / 2 + 4);
}

ActivityRatioUi::ActivityRatioUi(Sprite& to, std::string_view title) : ActivityPageUi(to, title) {
  float x = 95;
  for (const char* heading : {"购买钻石数", "返利钻石数", "返利比例"}) {
    at.add(UITools::createTxt(heading, {.x = x, .y = 170, .w = 160, .h = 26}, Style::body.middle().in(ColorUtils::GOLD)));
    x += 190;
  }
  buyBtn.onClick = [] { WindowManager::visit(WindowName::STORE_VIEW, PROPS); };
}

void ActivityChargeRatioView::panelRefresh() {
  const ActivitySubVo* sub = ActivityFacade::dataManager.getActivitySubVo(tabId_);
  if (!sub) return;
  ui_.show(*sub);
  ui_.scrollScreen.setDataSource(sub->chargeDoubleList());
}

void ActivityChargeRebateView::panelRefresh() {
  ui_.setTexts(
      ActivityText::time("创建角色七天后"),
      ActivityText::desc("为感谢广大玩家的喜爱和支持，特展开超值充值返利活动，在游戏中商城购买对应的钻石，就可以获得钻石返利，"
                         "返利如下："));
  std::vector<ActivityChargeDoubleItemVo> packs;
  for (const auto& [id, pack] : StoreFacade::dataManager.props) {
    if (pack.num <= 1) continue;
    const Amount gift = pack.gift.empty() ? 0 : pack.gift[0].val1;
    packs.push_back({pack.num, gift, std::to_string(gift * 100 / pack.num) + "%"});
  }
  ui_.scrollScreen.setDataSource(packs);
}
