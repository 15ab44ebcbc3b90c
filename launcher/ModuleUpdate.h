#pragma once
#include "launcher/HotSwap.h"
#include "launcher/LoadingView.h"
#include "runtime/net/BinaryRetryLoader.h"

// Finds out which main module to start, and fetches a newer one when the player agrees. What fails is told in the loading view,
// and tried again with a tap.
class ModuleUpdate : public Object {
 public:
  using Done = Callback<const std::string&>;  // the stored module's bytes; none for the one that came with the application
  explicit ModuleUpdate(LoadingView& view) : view_(view) {}
  void start(Done done);

 private:
  static std::string address() { return GameEntry::resVerUrl + GameEntry::resPlat + "/hotswap.xml"; }
  void load(const std::string& url, BinaryRetryLoader::Complete complete, size_t most = BinaryRetryLoader::answer,
            Callback<size_t, size_t> progress = {});
  void askVersion();
  void onVersion(const std::string& description);
  void ask();
  void download();
  void onModule(const std::string& module);
  void tell(const std::string& tip) { view_.change({.tip = tip}); }
  void fail(const std::string& tip) { view_.change({.tip = tip, .tryAgain = {this, &ModuleUpdate::askVersion}}); }

  LoadingView& view_;
  BinaryRetryLoader loader_;
  Done done_;
  std::string description_;  // of the newest module, as it came
  HotSwap newest_;
  bool agreed_ = false;
};
