#pragma once
#include <filesystem>

#include "runtime/device/Toolkit.h"

// A desktop has no package to update and shows no splash of its own: both are over in the next turn.
class DesktopToolkit : public Toolkit {
 public:
  // The device's id is drawn once and kept in `memory`.
  DesktopToolkit(Start start, std::filesystem::path memory) : start_(std::move(start)), memory_(std::move(memory)) {}

  void init(const std::string&, const std::string&) override;
  void splash() override;
  void apkCheckUpdate() override;
  void exit(const Question& question) override;
  Info getDeviceInfo() override;
  bool keepsDeviceId() override;
  void logcat(const std::string& line) override;

 private:
  const Start start_;
  const std::filesystem::path memory_;
  Info info_;
};
