#include "features/reward/GetReward.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GetAssetsManager.h"
#include "game/ui/Menu.h"
#include "game/ui/SpriteButton.h"
#include "game/window/Alert.h"
#include "game/window/names/Common.h"
#include "game/window/names/Social.h"
#include "tests/support/Client.h"

TEST_F(Client, AMenuDoesWhatItsEntriesAreBoundTo) {
  Object friends;
  MenuVo heard;
  bool open = true;
  const auto isOpen = [] { return LayerManager::uiLayer->count() > 0; };
  Menu::bind("添加好友", {&friends, [&](const MenuVo& about) { heard = about, open = isOpen(); }});
  const MenuVo about{.player = {7}, .backWindow = WindowName::CHAT_PANEL};
  const auto choose = [](const char* entry) {
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), entry)->parent()).click({});
  };

  Menu::show("查看信息,添加好友,发送邮件,屏蔽消息,返回", about, {1130, 630});
  const Rect box = LayerManager::uiLayer->child(0).bounds();
  EXPECT_EQ(box, (Rect{1138 - 132, 640 - 305, 132, 305}));
  choose("添加好友");
  EXPECT_EQ(heard.player.id, 7);
  EXPECT_EQ(heard.itemName, "添加好友");
  EXPECT_FALSE(open) << "it is closed by then, so that an entry may open another";
  Menu::show("发送邮件,", about, {10, 10});
  choose("发送邮件");
  EXPECT_FALSE(isOpen());

  Menu::show("查看信息", about, {10, 10});
  screen->stage().finger(0, Touch::Began, {14, 14});
  EXPECT_TRUE(isOpen());
  screen->stage().finger(0, Touch::Began, {500, 500});
  EXPECT_FALSE(isOpen());
}

TEST_F(Client, RewardsAreClaimedAfterAWarningThatTheStoreRunsOver) {
  Alert::init();
  PriceAlert::init();
  GetRewardFacade::init();
  struct {
    uint32_t coin = 500, coinMax = 1000;
  } purse;
  GameManager::playerVo.concat(purse);
  Object owner;
  int claims = 0, closings = 0;
  App::gameBus.registerMsg(GetRewardMsg::CLOSE_GETREWARD, {&owner, [&] { ++closings; }});
  const auto claim = [&](std::vector<RewardTuple> rewards) {
    WindowManager::openWindow(WindowName::GETREWARD_VIEW, GetReward{std::move(rewards), "恭喜", {&owner, [&] { ++claims; }}});
    Loop::pass(0.1);
    dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "getReward/btn_reward")).click({});
    const bool asked = WindowManager::targetWindow() == WindowName::ALERT_VIEW_1;
    Alert::closeAlert();
    EXPECT_TRUE(WindowManager::isOpen(WindowName::GETREWARD_VIEW)) << "until the server has answered";
    WindowManager::closeWindow(WindowName::GETREWARD_VIEW);
    return asked;
  };
  EXPECT_FALSE(claim({}));
  EXPECT_FALSE(claim({{2, 100}, {2, 400}, {1, 9000}}));
  EXPECT_EQ(claims, 2);
  EXPECT_TRUE(claim({{1, 1}, {2, 10}, {2, 501}}));
  EXPECT_EQ(claims, 2);
  EXPECT_EQ(closings, 3);
}

TEST_F(Client, GainsRiseTogetherAndPopOneAfterAnother) {
  const auto left = [] {
    std::string numbers;
    for (const char* number : {"+500", "+12", "+7"}) numbers += shows(number) ? number : "";
    return numbers;
  };
  GetAssetsManager::showFight(-120);
  EXPECT_TRUE(shows("-120"));
  GetAssetsManager::showGetAssetsEffect(
      {{GoodsType::COIN, 500}, {GoodsType::ITEM, 31}, {GoodsType::FOOD, 12}, {GoodsType::GOLD, 0}, {GoodsType::GOLD, 7}});
  EXPECT_FALSE(shows("-120"));
  EXPECT_FALSE(shows("31"));
  const std::pair<double, const char*> expected[] = {{1.4, "+500+12+7"}, {0.2, "+12+7"}, {0.3, "+7"}, {0.3, ""}};
  for (const auto& [seconds, numbers] : expected) {
    Loop::pass(seconds);
    EXPECT_EQ(left(), numbers);
  }
}
