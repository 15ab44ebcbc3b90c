/*
 * Tests how a spoken message gets from the microphone to its receiver and from an address to the
 * loudspeaker, with a Voice that only logs its calls. On the way out the recorder goes from press
 * through recording and upload to the callback, which gets address and length. On the way in the
 * player fetches a clip, keeps it in the folder under the md5 of its address and plays it from
 * there. What a real service would report, the tests send through status. Recorder, player and
 * folder outlive each test, so TearDown has to leave nothing running.
 */
#include "features/chat/voice/ChatVoice.h"

#include <SDL_mixer.h>
#include <gmock/gmock.h>

#include <filesystem>
#include <fstream>

#include "game/core/GameEvent.h"
#include "game/platform/GameEntry.h"
#include "game/sound/GameSoundManager.h"
#include "runtime/data/Md5.h"
#include "runtime/device/Extensions.h"
#include "runtime/sound/Wave.h"
#include "tests/runtime/net/LoopbackServer.h"
#include "tests/support/Client.h"
#include "tests/support/Lord.h"
#include "tests/support/TestFiles.h"

using testing::ElementsAre;
using testing::IsEmpty;
using Type = VoiceStatus::Type;

namespace {
constexpr const char* lost = "主公，该语音年代久远已经无法读取了。";

// The voice service in the test's hand.
struct VoiceTest : Client {
  // Each call leaves a word in calls, and called() hands the words over and clears the list, so a
  // check sees only what came since the last one. hears = false stands for a device without a
  // microphone: startRecord refuses and logs nothing.
  struct Service : Voice {
    std::vector<std::string> calls;
    bool hears = true;
    bool startRecord(int32_t, int32_t) override {
      if (hears) calls.push_back("start");
      return hears;
    }
    void stopRecord() override { calls.push_back("stop"); }
    void uploadVoiceMessage(const std::string& path) override { calls.push_back("upload " + path); }
    void playAudio(const std::string&) override { calls.push_back("play"); }
    void stopAudio() override { calls.push_back("silence"); }
    std::vector<std::string> called() { return std::exchange(calls, {}); }
  };
  static inline Ref<Service> service;
  static inline std::filesystem::path folder;

  static void SetUpTestSuite() {
    Client::SetUpTestSuite();
    // The process id keeps runs side by side apart, since TearDownTestSuite deletes the whole
    // folder.
    folder = std::filesystem::temp_directory_path() / ("voice" + std::to_string(getpid()));
    std::filesystem::create_directories(folder);
    Extensions::voice = service = make<Service>();
    VoiceSystemFacade::init();
    service->status.guarded({.type = Type::initComplete, .storage = folder});
  }
  static void TearDownTestSuite() {
    std::filesystem::remove_all(folder);
    Client::TearDownTestSuite();
  }
  void SetUp() override {
    GameEntry::SETTINGS.load_string("<xml><voice>http://voice.example/clips</voice></xml>");
    Lord().enter();
    service->called();
  }
  void TearDown() override {
    GameDataManager::disposeGameData();
    // The player expects a completion for each clip it silenced and takes the next ones for those.
    // One left over would swallow the first real end in the next test.
    for (int i = 0; i < 4; ++i) service->status.guarded({.type = Type::playCompletion});  // of all that were silenced
    Client::TearDown();
  }

  void speak(const std::string& to) {
    // The receiver is copied into the callback, because that runs when the upload is answered,
    // after speak() has returned.
    recorder().press([this, to](const std::string& text) { sent.push_back(to + " " + text); });
    recorder().release();
  }
  // Lengths are in milliseconds, while the message carries whole seconds, rounded down: 2999 goes
  // out as 2 and 3000 as 3, but 2000 is refused as too short.
  static void recorded(int length, const std::string& path = "a.amr") {
    service->status.guarded({.type = Type::onComplete, .filePath = path, .voiceDuration = length, .voiceDataLength = length});
  }
  static void uploaded(const std::string& path, const std::string& url, int result = 0) {
    service->status.guarded(
        {.type = Type::onOnlyUploadVoiceMessageResp, .filePath = path, .voiceUrl = url, .resultCode = result});
  }
  static VoiceSystemRecordManager& recorder() { return VoiceSystemFacade::recordManager; }
  static VoiceSystemPlayManager& player() { return VoiceSystemFacade::playManager; }
  std::vector<std::string> sent;
};
}  // namespace

TEST_F(VoiceTest, WhatIsSaidReachesWhomItWasMeantFor) {
  speak("赵云");
  recorded(2000);
  EXPECT_TRUE(shows("录音时间太短"));
  speak("赵云");
  recorded(2999);
  speak("曹操");
  EXPECT_THAT(service->called(), ElementsAre("start", "stop", "start", "stop", "upload a.amr")) << "one at a time";
  uploaded("a.amr", "http://voice.example/clips?7");
  EXPECT_THAT(sent, ElementsAre("赵云 http://voice.example/clips?7,2"));
  EXPECT_EQ(recorder().state(), VoiceSystemRecordManager::IDLE);
}

TEST_F(VoiceTest, WithoutAMicrophoneNothingIsSaid) {
  service->hears = false;
  speak("赵云");
  service->hears = true;
  EXPECT_TRUE(shows("您的安装包不支持语音读取"));
  EXPECT_THAT(service->called(), IsEmpty());
  EXPECT_EQ(recorder().state(), VoiceSystemRecordManager::IDLE);
}

TEST_F(VoiceTest, WhatFailsIsSentToNobodyAndFreesTheHorn) {
  for (const char* address : {"", "http://elsewhere.example/clips?7"}) {
    speak("赵云");
    recorded(3000);
    // The result code is 0 here, so it is the address alone that makes the upload count as failed.
    uploaded("a.amr", address);
    EXPECT_TRUE(shows("语音上传失败")) << "nobody could hear it at '" << address << "'";
    Loop::pass(2.1);
  }
  speak("赵云");
  recorded(3000, "b.amr");
  Loop::pass(15.1);
  EXPECT_EQ(recorder().state(), VoiceSystemRecordManager::IDLE) << "no answer";

  speak("赵云");
  recorded(3000, "c.amr");
  // Answers are matched by file path. b.amr was given up after 15 seconds, and its late answer
  // must not pass for that of c.amr.
  uploaded("b.amr", "http://voice.example/clips?b");
  EXPECT_EQ(recorder().state(), VoiceSystemRecordManager::UPLOADING) << "that was the one before";
  GameDataManager::disposeGameData();
  uploaded("c.amr", "http://voice.example/clips?c");

  Lord().enter();
  recorder().press([this](const std::string&) { sent.push_back("interrupted"); });
  App::gameBus.sendMsg(GameEvent::DEACTIVATE);
  speak("赵云");
  // DEACTIVATE ended a recording whose onComplete comes only now, after the next press. At 9000 it
  // is long enough to be sent, so its length can't sort it out: the first report belongs to the
  // interrupted recording, the second to d.amr.
  recorded(9000, "interrupted.amr");
  recorded(3000, "d.amr");
  uploaded("d.amr", "http://voice.example/clips?d");
  EXPECT_THAT(sent, ElementsAre("赵云 http://voice.example/clips?d,3"));
}

TEST_F(VoiceTest, OnlyTheServicesOwnClipsAreFetched) {
  const std::pair<const char*, bool> addresses[] = {
      {"http://voice.example/clips?7", true},
      {"http://voice.example/clips/7.amr", true},
      {"http://voice.example/clipsandmore", false},
      {"http://voice.example/clips/../console?line=x", false},
      {"http://voice.example/clips/%2e%2E/console", false},
      {"http://voice.example/clips/%252e%252e/console", false},
      {"http://voice.example/clips/..%5cconsole", false},
      {"http://voice.example:81/clips?7", false},
      {"http://me@voice.example/clips?7", false},
      {"http://voice.example/clips@evil.example/x", false},
      {"http://evil.example/clips?7", false},
      {"看http://voice.example/clips?7", false},
      {"file:///etc/passwd", false},
      {"", false},
  };
  // An address is ours when it begins with the one in the settings and a ? or / follows. Steps
  // back up the path are refused in each spelling here, also when encoded twice: %252e decodes to
  // %2e, and that to a dot.
  for (const auto& [address, isOurs] : addresses) EXPECT_EQ(VoiceSystemRule::isOurs(address), isOurs) << address;
  player().touch("http://evil.example/clips?7");
  EXPECT_TRUE(shows(lost));
  EXPECT_THAT(service->called(), IsEmpty());
}

TEST_F(VoiceTest, WhatIsNoClipIsntKept) {
  const std::string clip = Wave::file(Wave::hum(1));
  std::string slow = clip;
  // Bytes 24 to 27 of a plain WAV header hold the sample rate, lowest byte first. Without the
  // length 4 the string would end at its first zero byte.
  slow.replace(24, 4, std::string("\1\0\0\0", 4));  // a sample a second: no mixer has room for it
  const std::pair<std::string, std::string> files[] = {{"/clips?page", "<html>RIFF</html>"},
                                                       {"/clips?huge", clip + std::string(3 << 20, 'x')},
                                                       {"/clips?slow", slow},
                                                       {"/clips?good", clip}};
  // files is declared before host and so outlives it, which the handler needs as it holds the list
  // by reference. The space after the path makes the whole address match, not just its start.
  LoopbackServer host([&](int client) {
    const std::string request = LoopbackServer::readHttp(client);
    for (const auto& [path, bytes] : files) {
      if (request.starts_with("GET " + path + " "))
        LoopbackServer::write(client, "HTTP/1.1 200 OK\r\nContent-Length: " + std::to_string(bytes.size()) + "\r\n\r\n" + bytes);
    }
  });
  const std::string service = "http://127.0.0.1:" + std::to_string(host.port());
  // The setting has to name the loopback server, or isOurs() would turn all four addresses away.
  GameEntry::SETTINGS.load_string(("<xml><voice>" + service + "/clips</voice></xml>").c_str());
  for (const auto& [path, bytes] : files) {
    SCOPED_TRACE(path);
    const bool isGood = path == "/clips?good";
    player().touch(service + path);
    EXPECT_TRUE(
        turnUntil([&] { return isGood ? std::filesystem::exists(folder / (md5(service + path) + ".amr")) : shows(lost); }));
    Loop::pass(2.1);  // the toast goes
    player().touch(service + path);
    EXPECT_EQ(player().isPlaying(service + path), isGood);
    turnUntil([&] { return isGood || shows(lost); });
    Loop::pass(2.1);
  }
  player().stop();
  const std::string address = service + "/clips?good";
  const std::filesystem::path kept = folder / (md5(address) + ".amr");
  // The temporary stream closes at the end of this statement, so the damaged bytes are on disk
  // before the touch.
  std::ofstream(kept) << "damaged";
  player().touch(address);
  EXPECT_TRUE(turnUntil([&] { return std::filesystem::file_size(kept) == clip.size(); })) << "it is fetched again";
}

TEST_F(VoiceTest, TheMusicIsQuieterWhileSomebodySpeaksAndThenAsBefore) {
  const std::string clip = "http://voice.example/clips?quiet";
  std::ofstream(folder / "recorded") << Wave::file(Wave::hum(1));
  player().keep(clip, folder / "recorded");
  const TestFiles files;
  files.sound("assets/sound/long.mp3", 25);
  GameSoundManager& sounds = GameSoundManager::getInstance();
  sounds.switches.music = true;
  sounds.playBgSound("long");
  Loop::turn();
  // The natural end has to come first. The other two silence the clip, and after that the next
  // playCompletion is taken for the silenced one, so the music would stay quiet.
  const std::pair<const char*, std::function<void()>> ends[] = {
      {"to its end", [] { service->status.guarded({.type = Type::playCompletion}); }},
      {"touched again", [&] { player().touch(clip); }},
      {"logged off", [] { GameDataManager::disposeGameData(); }}};
  for (const auto& [how, end] : ends) {
    player().touch(clip);
    EXPECT_EQ(Mix_VolumeMusic(-1), MIX_MAX_VOLUME / 2) << how;
    end();
    EXPECT_EQ(Mix_VolumeMusic(-1), MIX_MAX_VOLUME) << how;
  }
  sounds.stopAll();
  sounds.switches = {};
}

TEST_F(VoiceTest, OneClipAtATimeAndItsOwnEndEndsIt) {
  const std::string a = "http://voice.example/clips?a", b = "http://voice.example/clips?b";
  for (const std::string& clip : {a, b}) {
    std::ofstream(folder / "recorded") << Wave::file(Wave::hum(1));
    player().keep(clip, folder / "recorded");
  }
  player().touch(a), player().touch(b);
  EXPECT_THAT(service->called(), ElementsAre("play", "silence", "play"));
  // Touching b silenced a, yet an end is reported for a as well. The first completion is put down
  // to a while b plays on; the second ends b.
  service->status.guarded({.type = Type::playCompletion});
  EXPECT_TRUE(player().isPlaying(b)) << "that was the silenced one";
  service->status.guarded({.type = Type::playCompletion});
  EXPECT_FALSE(player().isPlaying(b));
  player().touch(b), player().touch(b);
  EXPECT_THAT(service->called(), ElementsAre("play", "silence"));
}

TEST_F(VoiceTest, TheMusicMakesRoomForAVoiceAndComesBack) {
  TestFiles files;
  files.sound("assets/sound/voice_music.mp3", 60);
  GameSoundManager& sounds = GameSoundManager::getInstance();
  sounds.switches.music = true;
  sounds.playBgSound("voice_music");
  Loop::pass(0.1);
  const std::string clip = "http://voice.example/clips?loud";
  std::ofstream(folder / "recorded") << Wave::file(Wave::hum(1));
  player().keep(clip, folder / "recorded");
  const auto volume = [] { return Mix_VolumeMusic(-1); };
  EXPECT_EQ(volume(), MIX_MAX_VOLUME);
  // Again the clip's own end goes first, before a touch leaves a silenced clip whose completion is
  // still awaited.
  for (const bool byItself : {true, false}) {
    player().touch(clip);
    EXPECT_EQ(volume(), MIX_MAX_VOLUME / 2);
    byItself ? service->status.guarded({.type = Type::playCompletion}) : player().touch(clip);
    EXPECT_EQ(volume(), MIX_MAX_VOLUME) << byItself;
  }
  sounds.stopAll();
}

TEST_F(VoiceTest, TheOldestClipsMakeRoom) {
  const auto clipAt = [](int i) { return "http://voice.example/clips?" + std::to_string(i); };
  const auto keep = [&](int i) {
    std::ofstream(folder / "recorded") << i;
    player().keep(clipAt(i), folder / "recorded");
    const std::filesystem::path kept = folder / (md5(clipAt(i)) + ".amr");
    // Files written in one run have nearly the same time, so each gets its own: clip i + 1 is an
    // hour younger than clip i, and all lie years back, older than the one kept next.
    if (exists(kept)) last_write_time(kept, std::filesystem::file_time_type::clock::now() - std::chrono::hours(100000 - i));
    return kept;
  };
  // Clips left by earlier tests would count towards the limit and change which ones have to go.
  for (const auto& file : std::filesystem::directory_iterator(folder)) std::filesystem::remove(file);
  std::vector<std::filesystem::path> clips;
  // 100 clips are kept, so of 102 the two oldest, 0 and 1, are gone and 2 is the oldest left.
  for (int i = 0; i < 102; ++i) clips.push_back(keep(i));
  for (const int i : {0, 1, 2, 101}) EXPECT_EQ(exists(clips[i]), i > 1) << i;
}
