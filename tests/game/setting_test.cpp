#include "features/settings/SettingFacade.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/core/GameDataManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/ToggleButton.h"
#include "game/window/names/Social.h"
#include "runtime/text/TextInput.h"
#include "tests/support/Client.h"
#include "tests/support/ScriptedServer.h"
#include "tests/support/TestFiles.h"
#include "tests/support/Within.h"

namespace {
using Setting = Client;
}  // namespace

TEST_F(Setting, ThereIsSoundFromTheServersAnswerToTheLogOff) {
  SettingFacade::init();
  const auto& switches = GameSoundManager::getInstance().switches;
  ScriptedServer server;
  server.say(U9996{.music1 = 2, .music2 = 0});
  EXPECT_TRUE(switches.music && !switches.sound);
  server.say(U9996{.music1 = 0, .music2 = 1});
  EXPECT_TRUE(!switches.music && switches.sound);
  WindowManager::openWindow(WindowName::SETTING_PANEL);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::SETTING_PANEL); }));
  const auto selected = [] {
    std::string boxes;
    for (const ToggleButton* box : within<ToggleButton>(*LayerManager::windowLayer)) boxes += box->selected() ? '1' : '0';
    return boxes;
  };
  EXPECT_EQ(selected(), "0100");
  server.say(U9996{.music1 = 1, .mail = 1});
  EXPECT_EQ(selected(), "1010") << "while it is open";
  WindowManager::disposeAllWindow();
  server.say(U9996{.music2 = 1});
  GameDataManager::disposeGameData();
  EXPECT_FALSE(switches.sound);
}

TEST_F(Setting, MusicSwitchedOffAndOnIsHeardAgain) {
  const TestFiles files;
  files.sound("assets/sound/city_bgm.mp3", 1);
  SettingFacade::init();
  ScriptedServer server;
  GameSoundManager::getInstance().playBgSound();
  server.say(U9996{.music1 = 1});
  WindowManager::openWindow(WindowName::SETTING_PANEL, 1);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::SETTING_PANEL); }));
  for (const size_t playing : {1, 0, 1, 0}) {
    Loop::pass(0.1);
    EXPECT_EQ(ResidentAssetManager::instance().getSound(SoundType::cityBg)->rounds(), playing);
    tap("背景音乐");
  }
  server.heard();
  GameDataManager::disposeGameData();
  GameSoundManager::getInstance().stopAll();
}

TEST_F(Setting, WhatCouldNotBeSentCanBeSentAgain) {
  SettingFacade::init();
  WindowManager::openWindow(WindowName::SETTING_FEEDBACK_PANEL);
  ASSERT_TRUE(turnUntil([] { return WindowManager::isOpen(WindowName::SETTING_FEEDBACK_PANEL); }));
  dynamic_cast<TextInput&>(*findShown(screen->stage(), "请输入您想要反馈的问题。")).setText("守城要紧");
  auto& send = dynamic_cast<SpriteButton&>(*findShown(screen->stage(), "feedBack/btn_send"));
  const auto isGrey = [&send] { return send.child(0).filter().kind == Filter::Kind::Grey; };
  send.click({});
  EXPECT_TRUE(isGrey());
  EXPECT_TRUE(turnUntil([] { return shows("问题反馈发送失败，请稍后再试！"); }));
  EXPECT_FALSE(isGrey());
  EXPECT_TRUE(shows("守城要紧"));
}
