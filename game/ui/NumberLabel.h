#pragma once
#include "game/ui/UITools.h"

// A number written with a picture for each digit. Its x is where it begins, its middle or its end.
class NumberLabel : public Sprite {
 public:
  struct Options {
    Align align = Align::Start;
    float interval = 0;  // between the digits, more than their width
    int digits = 1;      // at least; zeros fill up
  };
  NumberLabel(std::string_view path, const Options& options);  // path: of the pictures, up to the digit

  int64_t number() const { return number_; }
  void setNumber(int64_t number);  // below 0 shows 0
  std::string shownText() const override { return std::to_string(number_); }
  const char* kind() const override { return "NumberLabel"; }

 private:
  std::string path_;
  Options options_;
  int64_t number_ = 0;
};

namespace UITools {
Ref<NumberLabel> createNumber(std::string_view path, const Box& box = {}, const NumberLabel::Options& options = {});
}
