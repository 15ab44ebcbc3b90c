#include <gmock/gmock.h>
#include <filesystem>
#include <fstream>

#include "runtime/Loop.h"
#include "runtime/device/DesktopBrowser.h"
#include "runtime/device/VoiceSimulate.h"
#include "tests/runtime/net/LoopbackServer.h"

namespace {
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
  const std::string opened = folder.path / "opened", path = std::getenv("PATH");
  std::ofstream(folder.path / "xdg-open") << "#!/bin/sh\nprintf '%s\\n' \"$1\" >> '" << opened << "'\n";
  std::filesystem::permissions(folder.path / "xdg-open", std::filesystem::perms::owner_all);
  setenv("PATH", (folder.path.string() + ":" + path).c_str(), 1);
  DesktopBrowser browser;
  for (const char* url : {"file:///etc/passwd", "javascript:alert(1)", "--help", "example.com", "http://a b", ""})
    EXPECT_FALSE(browser.open(url)) << url;
  const std::string page = "https://example.com/pay?a=1&b=$(touch%20x);'\"";
  EXPECT_TRUE(browser.open(page));
  EXPECT_TRUE(turnUntil([&] { return textOf(opened).ends_with("\n"); }));
  EXPECT_EQ(textOf(opened), page + "\n");
  setenv("PATH", path.c_str(), 1);
}

TEST(VoiceSimulate, AnswersInItsOwnTime) {
  Clock::hold();
  const Folder folder;
  struct Chat : Object {
    std::string heard;
    void on(const VoiceStatus& status) {
      heard += std::array{"ready ", "recorded ", "uploaded ", "played "}[static_cast<int>(status.type)];
      if (!status.filePath.empty() && !std::filesystem::exists(status.filePath)) heard += "without a file ";
    }
  } chat;
  VoiceSimulate voice(folder.path / "voice", "http://127.0.0.1/voice.amr");
  voice.status.add({&chat, &Chat::on});
  voice.playAudio("a");
  voice.stopRecord();
  voice.stopAudio();
  const std::pair<double, std::string> expected[] = {
      {99, ""}, {1, "played "}, {899, "played "}, {1, "played recorded "}, {1000, "played recorded played "}};
  for (const auto& [time, heard] : expected) {
    Clock::pass(time);
    Loop::turn();
    EXPECT_EQ(chat.heard, heard);
  }
}
