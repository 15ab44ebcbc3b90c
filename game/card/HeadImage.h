#pragma once
#include "game/assets/HeadAssetManager.h"
#include "runtime/core/Action.h"
#include "runtime/display/Shapes.h"

// A picture with a file of its own. It shows when that has loaded; of several asked for in a row only the last one does.
class LoadedImage : public Image {
 public:
  Action<> onLoad;  // it shows
  void clean();     // without a picture, whatever is still on its way

 protected:
  void load(const std::string& url, BaseAssetManager& assets);
  void forget() { url_.clear(); }  // what is still on its way; what shows stays
  virtual void arrived() {}        // or not: the file may be missing
  void setCut(std::optional<Rect> cut) { cut_ = cut; }

 private:
  void onLoaded(const std::string& url);
  WeakRef<BaseAssetManager> assets_;
  std::string url_;
  std::optional<Rect> cut_;
};

// A portrait or the picture of an item, 90 × 90: resImage("head_10001").
class HeadImage : public LoadedImage {
 public:
  struct Options {
    float w = 0, h = 0;             // else as large as the picture
    std::optional<Rect> rect = {};  // only this part, about twice as large
    Callback<> fun = {};            // once it has loaded, also when there is none
  };
  // An empty key asks for nothing: the picture stays. Tables name the folder too: "head:head_10001".
  void resImage(std::string_view key, const std::string& folder, const Options& options);
  void resImage(std::string_view key, const std::string& folder = "head") { resImage(key, folder, Options()); }
  void cleanHead() { clean(); }
  void setAssetManager(BaseAssetManager& assets) { assets_ = assets; }
  const char* kind() const override { return "HeadImage"; }

 protected:
  void arrived() override;

 private:
  WeakRef<BaseAssetManager> assets_;  // else the one that all share
  Options options_;
};

// A part of a hero's card picture of 512 × 512.
class BigCardImage : public LoadedImage {
 public:
  explicit BigCardImage(const Rect& rect = {0, 0, 512, 430}) { setCut(rect); }
  void resImage(const std::string& name);
  void resImage(int32_t id, const std::string& prefix = "") { resImage(prefix + std::to_string(id)); }
  const char* kind() const override { return "BigCardImage"; }
};
