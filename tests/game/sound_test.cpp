#include <SDL_mixer.h>

#include "game/assets/ResidentAssetManager.h"
#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/sound/GameSoundManager.h"
#include "runtime/Loop.h"
#include "tests/support/TestFiles.h"

namespace {
// Sounds stay loaded for the whole run, so each test has names of its own.
struct GameSound : testing::Test {
  void SetUp() override {
    Clock::hold();
    sounds.switches = {true, true};
  }
  void TearDown() override {
    App::isActivate = true;
    sounds.stopAll();
  }
  void place(std::initializer_list<const char*> names) {
    for (const char* name : names) files.sound("assets/sound/" + std::string(name) + ".mp3", 1);
  }
  static size_t rounds(const char* name) {
    const Ref<Sound> sound = ResidentAssetManager::instance().getSound(name);
    return sound ? sound->rounds() : 0;
  }
  TestFiles files;
  GameSoundManager& sounds = GameSoundManager::getInstance();
};
}  // namespace

TEST_F(GameSound, MusicThatLoadsLatePlaysOnlyWhileItIsWanted) {
  place({"other", "switched", "stopped", "silenced", "away", "twice"});
  sounds.playBgSound("switched"), sounds.playBgSound("other");
  Loop::pass(2.5);
  EXPECT_EQ(rounds("switched"), 0u);
  EXPECT_EQ(rounds("other"), 1u);
  sounds.playBgSound("stopped"), sounds.stopBgSound();
  Loop::turn();
  EXPECT_EQ(rounds("stopped") + rounds("other"), 0u);
  sounds.playBgSound("silenced"), sounds.stopAll();
  Loop::turn();
  EXPECT_EQ(rounds("silenced"), 0u);
  sounds.playBgSound("away"), App::isActivate = false;
  Loop::turn();
  EXPECT_EQ(rounds("away"), 0u);
  sounds.playBgSound("other");
  App::isActivate = true;
  sounds.activeSoundPlay();
  EXPECT_EQ(rounds("away"), 1u);
  sounds.playBgSound("twice"), sounds.playBgSound("twice");
  Loop::pass(2.5);
  EXPECT_EQ(rounds("twice"), 1u);
  sounds.stop("twice");
  Loop::pass(2.5);
  EXPECT_EQ(rounds("twice"), 0u);
}

TEST_F(GameSound, MusicFollowsItsSwitch) {
  place({"city", "opening"});
  sounds.switches = {};
  sounds.playBgSound("city"), sounds.playTempSound("city");
  Loop::turn();
  EXPECT_EQ(rounds("city"), 0u);
  sounds.switches.music = true;
  App::gameBus.sendMsg(GameEvent::SETTING_VIEW_UPDATE);
  Loop::turn();
  EXPECT_EQ(rounds("city"), 1u);
  sounds.switches.music = false;
  App::gameBus.sendMsg(GameEvent::SETTING_VIEW_UPDATE);
  EXPECT_EQ(rounds("city"), 0u);
  sounds.playOpenSound("opening");
  Loop::turn();
  EXPECT_EQ(rounds("opening"), 1u);
}

TEST_F(GameSound, MusicIsMadeSofterAndLoudAgain) {
  files.sound("assets/sound/long.mp3", 25);
  sounds.playBgSound("long");
  Loop::turn();
  for (const double volume : {0.5, 1.0}) {
    sounds.setVolume(volume);
    EXPECT_EQ(Mix_VolumeMusic(-1), static_cast<int>(volume * MIX_MAX_VOLUME));
  }
}

TEST_F(GameSound, EffectsPlayOverOneAnotherAndOnce) {
  place({"click"});
  sounds.switches.music = false;
  for (const char* name : {"click", "click", "", "missing"}) sounds.playTempSound(name);
  Loop::turn();
  EXPECT_EQ(rounds("click"), 2u);
  sounds.playTempSound("click");
  EXPECT_EQ(rounds("click"), 3u);
  Loop::pass(1.1);
  EXPECT_EQ(rounds("click"), 0u);
}
