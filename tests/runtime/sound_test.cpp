/*
 * Checks that sounds end when the Clock says so, that stopping one leaves others alone, and that
 * unsuitable files are refused before they are decoded. TestFiles makes the sound files, Files
 * reads them, and Sound decodes and plays them through SDL_mixer. The device is opened before
 * anything is decoded for playing. SoundFile::longest() is compared with lengths worked out from
 * the frames.
 */
#include "runtime/sound/Sound.h"

#include <SDL_mixer.h>

#include "runtime/Loop.h"
#include "runtime/sound/SoundFile.h"
#include "tests/support/TestFiles.h"

// The first round runs from 0 to 1 s and the second from 0.5 to 1.5, so at 1.1 one has ended and
// at 1.6 both. The music of 25 s is still playing at 23.6 and over at 25.1.
TEST(Sound, RoundsOverlapAndEndByTheClock) {
  Clock::hold();
  const TestFiles files;
  files.sound("short.mp3", 1), files.sound("long.ogg", 25);
  Sound::openDevice();
  Sound effect(Sound::decode(Files::read("short.mp3"))), music(Sound::decode(Files::read("long.ogg")));
  std::string ended;
  music.play({&music, [&] { ended += "music "; }});
  effect.play({&effect, [&] { ended += "first "; }});
  music.setVolume(0.5);
  // Asking with -1 returns the volume without changing it.
  EXPECT_EQ(Mix_VolumeMusic(-1), MIX_MAX_VOLUME / 2);
  Loop::pass(0.5);
  effect.play({&effect, [&] { ended += "second "; }});
  Loop::pass(0.6);
  EXPECT_EQ(ended, "first ");
  Loop::pass(0.5);
  EXPECT_EQ(ended, "first second ");
  effect.play({&effect, [&] { ended += "stopped "; }});
  // A round that is stopped does not call its end, so "stopped " is never heard.
  effect.stop();
  Loop::pass(22);
  EXPECT_EQ(ended, "first second ");
  Loop::pass(1.5);
  EXPECT_EQ(ended, "first second music ");
  EXPECT_EQ(effect.rounds() + music.rounds(), 0u);
}

TEST(Sound, StoppingSilencesItsOwnRoundsOnly) {
  Clock::hold();
  const TestFiles files;
  files.sound("short.mp3", 10), files.sound("long.ogg", 25);
  Sound::openDevice();
  Sound effect(Sound::decode(Files::read("short.mp3"))), other(Sound::decode(Files::read("short.mp3"))),
      music(Sound::decode(Files::read("long.ogg")));
  // Counts the channels in use and whether music plays; SDL_mixer keeps the two apart. Two rounds
  // of the effect and one of the other sound make 3.
  const auto heard = [] { return std::pair(Mix_Playing(-1), Mix_PlayingMusic()); };
  effect.play(), effect.play(), other.play(), music.play();
  EXPECT_EQ(heard(), std::pair(3, 1));
  effect.stop();
  EXPECT_EQ(heard(), std::pair(1, 1));
  music.stop();
  EXPECT_EQ(heard(), std::pair(1, 0));
  other.stop(), music.play();
  EXPECT_EQ(heard(), std::pair(0, 1));
  music.stop();
}

TEST(Sound, WhatNoneOfTheGamesSoundsIsLikeReachesNoDecoder) {
  const TestFiles files;
  files.sound("sound.wav", 1);
  const std::string good = Files::read("sound.wav");
  // Puts the bytes over as many old ones, so the file keeps its length and differs in one field of
  // the WAV header: sample rate at 24, channels at 22, format at 20, bits per sample at 34.
  const auto with = [&](size_t at, std::string bytes) { return std::string(good).replace(at, bytes.size(), bytes); };
  // The lengths are given because the zero bytes would end the strings early.
  const std::string rate("\1\0\0\0", 4), lanes("\x40\0", 2), packed("\x11\0", 2), wide("\x40\0", 2);
  const std::string refused[] = {"",
                                 "no sound",
                                 "FORM....AIFF",
                                 "Creative Voice File",
                                 with(24, rate),
                                 with(22, lanes),
                                 with(20, packed),
                                 with(34, wide),
                                 good + good.substr(12)};
  for (const std::string& file : refused) {
    // The pointer difference is the index of the case that failed.
    EXPECT_THROW(Sound::decode(file), std::runtime_error) << &file - refused;
    EXPECT_THROW(Sound::decodeWhole(file), std::runtime_error) << &file - refused;
  }
  EXPECT_NEAR(SoundFile::longest(good), 1, 0.01);

  // The start of an MP3 frame, its size in bytes and how long it plays. 500 frames of 1152 samples
  // at 44100 Hz last about 13 s, those of 576 at 11025 Hz about 26.
  const std::tuple<std::string, size_t, double> kinds[] = {{std::string("\xFF\xFB\x90\0", 4), 417, 1152 / 44100.},
                                                           {std::string("\xFF\xF3\x80\0", 4), 208, 576 / 22050.},
                                                           {std::string("\xFF\xE3\x80\0", 4), 417, 576 / 11025.}};
  for (const auto& [head, size, seconds] : kinds) {
    std::string music = "ID3 and who plays it";
    for (int i = 0; i < 500; ++i) music += head + std::string(size - head.size(), '\0');
    EXPECT_NEAR(SoundFile::longest(music), 500 * seconds, 0.1) << size;
  }

  // 300000 / 24 = 12500 frames of 576 samples are 7200000; over the expected 300 s that is 24000 a
  // second. So a small file can stand for a great deal of sound, which decodeWhole() refuses.
  std::string silence;  // frames of 24 bytes, each of which becomes 576 samples
  while (silence.size() < 300000) silence += std::string("\xFF\xF3\x14\xC0", 4) + std::string(20, '\0');
  EXPECT_NEAR(SoundFile::longest(silence), 300, 1);
  EXPECT_THROW(Sound::decodeWhole(silence), std::runtime_error);
}
