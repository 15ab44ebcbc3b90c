/*
 * Puts one and the same question to four kinds of alert. It is long and has a price as well as a
 * refill with its own, so each window gets more than a short text to find room for.
 */
#include "game/tables/TypeCodes.h"
#include "game/window/AlertWindows.h"
#include "game/window/names/Common.h"
#include "tests/support/World.h"

static const World::Part alerts{[](World& world) {
  const AlertData question{.msg = "确定花费1500钻石立即购买12500粮草吗？这是今日第3次购买，当前VIP每日可购买次数为3次。",
                           .more = {.notTips = Alert::SHOP_UPDATE},
                           .resType = GoodsType::GOLD,
                           .price = 1500,
                           .refillMsg = "补满仓库",
                           .refillPrice = 99999};
  for (const char* window :
       {WindowName::ALERT_VIEW_1, WindowName::ALERT_VIEW_2, WindowName::ALERT_VIEW_3, WindowName::ALERT_VIEW_4})
    world.opens(window, question);
}};
