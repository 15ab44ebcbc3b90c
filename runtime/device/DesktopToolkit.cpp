#include "runtime/device/DesktopToolkit.h"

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
  if (!Loop::ended()) ask(question, {this, [this] { toolExit(); }});
}

Toolkit::Info DesktopToolkit::getDeviceInfo() {
  if (!info_.deviceId.empty()) return info_;
  KeyValueStore memory(memory_);
  if (!memory.get("id")) memory.set("id", drawId());
  utsname system;
  uname(&system);
  return info_ = {*memory.get("id"), std::string(system.sysname) + " " + system.machine};
}

// The disk may have had no room for it before.
bool DesktopToolkit::keepsDeviceId() { return KeyValueStore(memory_).set("id", getDeviceInfo().deviceId); }

void DesktopToolkit::logcat(const std::string& line) { Log::info(line); }
