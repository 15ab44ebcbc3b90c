#include "game/core/GameManager.h"
#include "game/protocol/Login.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/TypeCodes.h"
#include "game/window/AlertWindows.h"
#include "game/window/names/Common.h"
#include "tests/support/Client.h"
#include "tests/support/Description.h"

using Prices = Client;

TEST_F(Prices, AreRedFromWhereTheyCantBePaid) {
  PriceAlert::init();
  GameManager::playerVo.concat(U10000{.gold = 100});
  for (const auto& [price, look] : {std::pair{99, "99"}, {100, "100"}, {101, "101 FF403C"}}) {
    WindowManager::openWindow(WindowName::ALERT_VIEW_3, AlertData{.msg = "?", .resType = GoodsType::GOLD, .price = price});
    Loop::pass(0.1);
    const std::vector<std::string> lines = describe(screen->stage());
    EXPECT_TRUE(std::ranges::count(lines, look)) << testing::PrintToString(lines);
    WindowManager::disposeAllWindow();
  }
}
