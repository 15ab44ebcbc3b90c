#include "runtime/device/DesktopToolkit.h"

#include <SDL.h>
#include <sys/utsname.h>
#include <random>

#include "runtime/Loop.h"
#include "runtime/core/Log.h"
#include "runtime/data/KeyValueStore.h"

namespace {
// Who knows it can log in as this device: it is no matter of the seeded chance.
std::string drawId() {
  std::random_device chance;
  char digits[9];
  std::string id;
  for (int i = 0; i < 4; ++i) {
    std::snprintf(digits, sizeof digits, "%08x", chance());
    id += digits;
  }
  return id;
}

bool ask(const Toolkit::Question& question) {
  const SDL_MessageBoxButtonData buttons[] = {{SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT, 0, question.cancel.c_str()},
                                              {SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT, 1, question.sure.c_str()}};
  const SDL_MessageBoxData box{
      .title = question.title.c_str(), .message = question.message.c_str(), .numbuttons = 2, .buttons = buttons};
  int answer = 1;  // who can't be asked has made up his mind
  SDL_ShowMessageBox(&box, &answer);
  return answer == 1;
}
}  // namespace

void DesktopToolkit::init(const std::string&, const std::string&) {
  Loop::later({this, [this] { initOver(start_); }});
}
void DesktopToolkit::splash() {
  Loop::later({this, [this] { splashClose(); }});
}
void DesktopToolkit::apkCheckUpdate() {
  Loop::later({this, [this] { skipUpdate(); }});
}
void DesktopToolkit::exit(const Question& question) {
  if (Loop::running() && ask(question)) Loop::later({this, [this] { toolExit(); }});
}

Toolkit::Info DesktopToolkit::getDeviceInfo() {
  if (!info_.deviceId.empty()) return info_;
  KeyValueStore memory(memory_);
  if (!memory.get("id")) memory.set("id", drawId());
  utsname system;
  uname(&system);
  return info_ = {*memory.get("id"), std::string(system.sysname) + " " + system.machine};
}

void DesktopToolkit::logcat(const std::string& line) { Log::info(line); }
