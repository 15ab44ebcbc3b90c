#pragma once
#include <optional>
#include <string>

#include "runtime/core/Callback.h"

// The maker's toolkit on the device; this one is missing and does nothing. What it reports comes in a later turn of the loop.
class Toolkit : public Object {
 public:
  struct Start {  // what it was given for this device; the rest stays as it is
    std::optional<std::string> hotswapUrl, resPlat, platform, platformMedia;
  };
  struct Question {
    std::string title, message, sure, cancel;
  };
  struct Info {
    std::string deviceId, deviceName;
  };

  Callback<const Start&> initOver;
  Callback<> splashClose, skipUpdate, toolExit;
  Callback<const Question&, const Callback<>&> ask;  // how the game itself asks, for a device that has no dialogs; then, if sure

  virtual void init(const std::string& /*platform*/, const std::string& /*platformMedia*/) {}  // then initOver
  virtual void splash() {}                                                                     // then splashClose
  virtual void apkCheckUpdate() {}                                                             // then skipUpdate
  virtual void exit(const Question&) {}                                                        // toolExit, if sure
  virtual Info getDeviceInfo() { return {}; }
  virtual bool keepsDeviceId() { return true; }  // false: the next start draws another
  virtual void logcat(const std::string& /*line*/) {}
};
