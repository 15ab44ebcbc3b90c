/*
 * Checks what the desktop browser, toolkit and voice classes do to the machine around them: a
 * script on PATH notes opened addresses, a temporary folder takes ids and recordings, a loopback
 * HTTP server answers uploads, and SDL runs on its dummy or disk audio driver. Results arrive
 * through callbacks, so the tests turn the loop with turnUntil until one has come. Each test owns
 * a Folder, declared ahead of the objects that write there, so that they are gone before it is
 * removed.
 */
#include <gmock/gmock.h>
#include <filesystem>
#include <fstream>

#include "runtime/Loop.h"
#include "runtime/device/DesktopBrowser.h"
#include "runtime/device/DesktopToolkit.h"
#include "runtime/device/DesktopVoice.h"
#include "runtime/sound/Wave.h"
#include "tests/runtime/net/LoopbackServer.h"

namespace {
// The process id keeps test programs that run at the same time apart. Tests within one program
// share the path, so one Folder has to be gone before the next is made.
struct Folder {
  std::filesystem::path path = std::filesystem::temp_directory_path() / ("device" + std::to_string(getpid()));
  Folder() { std::filesystem::create_directories(path); }
  ~Folder() { std::filesystem::remove_all(path); }
};

std::string textOf(const std::filesystem::path& file) {
  std::ifstream stream(file);
  return {std::istreambuf_iterator(stream), {}};
}
}  // namespace

TEST(DesktopBrowser, OpensWebPagesOnlyAndWithoutAShell) {
  const Folder folder;
  // PATH is copied into a string before setenv changes it, since the pointer that getenv returns
  // need not survive that. The last line of the test puts it back.
  const std::string opened = folder.path / "opened", path = std::getenv("PATH");
  // The script appends, so a refused address that got through after all would show up as an extra
  // line.
  std::ofstream(folder.path / "xdg-open") << "#!/bin/sh\nprintf '%s\\n' \"$1\" >> '" << opened << "'\n";
  std::filesystem::permissions(folder.path / "xdg-open", std::filesystem::perms::owner_all);
  setenv("PATH", (folder.path.string() + ":" + path).c_str(), 1);
  DesktopBrowser browser;
  for (const char* url : {"file:///etc/passwd", "javascript:alert(1)", "--help", "example.com", "http://a b", ""})
    EXPECT_FALSE(browser.open(url)) << url;
  // A shell on the way would run the $( ) and split at & and ;, but the address must reach the
  // script as one untouched argument.
  const std::string page = "https://example.com/pay?a=1&b=$(touch%20x);'\"";
  EXPECT_TRUE(browser.open(page));
  EXPECT_TRUE(turnUntil([&] { return textOf(opened).ends_with("\n"); }));
  EXPECT_EQ(textOf(opened), page + "\n");
  setenv("PATH", path.c_str(), 1);
}

TEST(DesktopToolkit, KeepsTheDeviceIdAsSoonAsTheDiskTakesIt) {
  const Folder folder;
  const std::filesystem::path inTheWay = folder.path / "storage", memory = inTheWay / "device.json";
  std::ofstream(inTheWay) << "no folder";
  DesktopToolkit device({}, memory);
  const std::string id = device.getDeviceInfo().deviceId;
  EXPECT_FALSE(device.keepsDeviceId());
  std::filesystem::remove(inTheWay);
  // Nothing else runs between the removal and this question, so the question itself has to try the
  // disk again.
  EXPECT_TRUE(device.keepsDeviceId());
  std::ofstream{memory};  // as a sudden end may leave it
  // Opening device.json for writing has emptied it, so the same id can only come from somewhere
  // besides this file.
  EXPECT_EQ(DesktopToolkit({}, memory).getDeviceInfo().deviceId, id);
}

TEST(DesktopToolkit, EndsTheGameOnlyWhenThePlayerIsSure) {
  const Folder folder;
  DesktopToolkit device({}, folder.path / "device.json");
  std::string asked;
  Callback<> sure;
  int ends = 0;
  // Calling exit only hands over the question. The callback that comes with it is kept in sure,
  // and ends stays 0 until that is called.
  device.ask = {&device,
                [&](const Toolkit::Question& question, const Callback<>& leave) { asked = question.message, sure = leave; }};
  device.toolExit = {&device, [&] { ++ends; }};
  device.exit({.message = "是否退出游戏？"});
  EXPECT_EQ(asked, "是否退出游戏？");
  EXPECT_EQ(ends, 0);
  sure();
  EXPECT_EQ(ends, 1);
}

TEST(DesktopVoice, SendsNothingThatTheDiskHasNotTaken) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  const Folder folder;
  std::ofstream(folder.path / "voice") << "no folder";
  // The server would grant any upload, so a result other than 0 shows that the recording failed
  // before it was sent.
  LoopbackServer service([](int client) {
    LoopbackServer::readHttp(client);
    LoopbackServer::write(client, "HTTP/1.1 200 OK\r\nContent-Length: 15\r\n\r\nhttp://a/clip?1");
  });
  DesktopVoice voice(folder.path / "voice", "http://127.0.0.1:" + std::to_string(service.port()));
  std::optional<int> result;
  Object chat;
  voice.status.add({&chat, [&](const VoiceStatus& status) {
                      if (status.type == VoiceStatus::Type::onComplete) return voice.uploadVoiceMessage(status.filePath);
                      result = status.resultCode;
                    }});
  voice.bring(Wave::hum(3));
  voice.startRecord(1000, 25000), voice.stopRecord();
  EXPECT_TRUE(turnUntil([&] { return result.has_value(); }));
  EXPECT_NE(result, 0);
}

TEST(DesktopVoice, RecordsWhatIsBroughtWithoutAMicrophoneAndTellsWhatHasEnded) {
  setenv("SDL_AUDIODRIVER", "dummy", 1);
  Clock::hold();
  const Folder folder;
  struct Chat : Object {
    std::vector<VoiceStatus> heard;
    void on(const VoiceStatus& status) { heard.push_back(status); }
    // Takes the oldest status off the list. EXPECT_TRUE doesn't leave the method, so after a wait
    // in vain a blank status is returned instead of the front of an empty list.
    VoiceStatus next() {
      EXPECT_TRUE(turnUntil([&] { return !heard.empty(); }));
      const VoiceStatus first = heard.empty() ? VoiceStatus() : heard.front();
      if (!heard.empty()) heard.erase(heard.begin());
      return first;
    }
  } chat;
  DesktopVoice voice(folder.path / "voice", "");
  voice.status.add({&chat, &Chat::on});
  voice.init("100001", true, false);
  EXPECT_EQ(chat.next().storage, folder.path / "voice");

  EXPECT_FALSE(voice.startRecord(1000, 25000));
  voice.bring(Wave::hum(30));
  EXPECT_TRUE(voice.startRecord(1000, 25000));
  // 30 s pass between press and release, but the second argument of startRecord caps the recording
  // at 25000 ms.
  Clock::pass(30000);
  voice.stopRecord();
  const VoiceStatus recorded = chat.next();
  EXPECT_EQ(recorded.voiceDuration, 25000);
  EXPECT_EQ(recorded.voiceDataLength, static_cast<int>(std::filesystem::file_size(recorded.filePath)));

  voice.playAudio(recorded.filePath);
  // 24.9 s is just short of the 25 s recording; the 0.2 s that follow take it to 25.1 s, past the
  // end.
  Loop::pass(24.9);
  EXPECT_TRUE(chat.heard.empty());
  Loop::pass(0.2);
  EXPECT_EQ(chat.next().type, VoiceStatus::Type::playCompletion);
  voice.playAudio(folder.path / "none");
  EXPECT_EQ(chat.next().type, VoiceStatus::Type::playCompletion);
}

// A file takes the microphone's place, and is heard faster than anybody speaks.
TEST(Microphone, WhatItHearsBetweenPressAndReleaseIsRecorded) {
  const Folder folder;
  // The 44 bytes of WAV header are cut off, as SDL's disk driver reads bare samples.
  const std::string microphone = folder.path / "microphone", speech = Wave::file(Wave::hum(60)).substr(44);
  std::ofstream(microphone, std::ios::binary) << speech;
  setenv("SDL_AUDIODRIVER", "disk", 1), setenv("SDL_DISKAUDIOFILE", "/dev/null", 1);
  setenv("SDL_DISKAUDIOFILEIN", microphone.c_str(), 1), setenv("SDL_DISKAUDIODELAY", "1", 1);
  Clock::hold();
  DesktopVoice voice(folder.path / "voice", "");
  Object chat;
  std::string recorded;
  voice.status.add({&chat, [&](const VoiceStatus& status) { recorded = textOf(status.filePath); }});
  for (const int tries : {1, 2}) {
    const size_t length = 2 * Wave::rate * sizeof(int16_t);
    // A press that is refused or comes out too short is tried again. The sleep gives the audio
    // thread real time to read, while the held clock alone decides that the press lasted 2 s.
    EXPECT_TRUE(turnUntil([&] {
      if (!voice.startRecord(1000, 25000)) return false;
      std::this_thread::sleep_for(std::chrono::milliseconds(50));
      Clock::pass(2000);
      voice.stopRecord();
      Loop::turn();
      return recorded.size() == 44 + length;
    })) << tries;
    EXPECT_EQ(recorded.substr(44), speech.substr(0, length)) << tries;
  }
}
