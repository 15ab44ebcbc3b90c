#pragma once
#include "runtime/display/Shapes.h"

// A card's large picture by its id, or a part of it. The picture before stays until the next one is there.
class BigCardImage : public Image {
 public:
  static constexpr const char* LOAD_COMPLETE = "load_complete";
  explicit BigCardImage(const Rect& part = {0, 0, 512, 430}) : part_(part) {}
  void resImage(int id, const std::string& prefix = "");
  const char* kind() const override { return "BigCardImage"; }

 private:
  void onLoaded();
  const Rect part_;
  std::string assetsId_;  // wanted last
};
