#include "runtime/Loop.h"
#include "runtime/sound/Sound.h"
#include "tests/support/TestFiles.h"

TEST(Sound, RoundsOverlapAndEndByTheClock) {
  Clock::hold();
  const TestFiles files;
  files.sound("short.mp3", 1), files.sound("long.ogg", 25);
  Sound::openDevice();
  Sound effect(Sound::decode(Files::read("short.mp3"))), music(Sound::decode(Files::read("long.ogg")));
  std::string ended;
  music.play({&music, [&] { ended += "music "; }});
  effect.play({&effect, [&] { ended += "first "; }});
  Loop::pass(0.5);
  effect.play({&effect, [&] { ended += "second "; }});
  Loop::pass(0.6);
  EXPECT_EQ(ended, "first ");
  Loop::pass(0.5);
  EXPECT_EQ(ended, "first second ");
  effect.play({&effect, [&] { ended += "stopped "; }});
  effect.stop();
  Loop::pass(22);
  EXPECT_EQ(ended, "first second ");
  Loop::pass(1.5);
  EXPECT_EQ(ended, "first second music ");
  EXPECT_EQ(effect.rounds() + music.rounds(), 0u);
  EXPECT_THROW(Sound::decode("no sound"), std::runtime_error);
}
