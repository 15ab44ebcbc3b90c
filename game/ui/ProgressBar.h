#pragma once
#include "game/ui/UITools.h"
#include "runtime/motion/Tween.h"

// A value as a share of its maximum: a picture that fills another, and the two numbers over it.
class ProgressBar : public Sprite {
 public:
  struct Options {
    float left = 0, top = 0, right = 0;  // where the full bar lies in the background
    bool slides = false;                 // the fill keeps its size and comes in from the side; else it stretches
    bool fromRight = false;
    float speed = 0;  // pixels a second on its way to a new value; 0: at once
    bool label = true;
    float labelSize = 20;
    uint32_t labelColor = ColorUtils::WHITE;
    Ref<DisplayObject> foreground = {};  // over the fill, under the numbers
  };
  ProgressBar(const Ref<DisplayObject>& background, const Ref<DisplayObject>& fill, const Options& options);

  void setValue(int64_t value) { set(value, max_); }
  void setMaxNum(int64_t max) { set(value_, max); }
  void set(int64_t value, int64_t max);
  void jumpTo(int64_t value);            // without the motion
  void setLabel(std::string_view text);  // until the next value

  const char* kind() const override { return "ProgressBar"; }

 private:
  float target() const;  // the length of the fill
  void fillTo(double length);

  Options options_;
  Ref<DisplayObject> fill_;
  Ref<GameText> label_;
  Tween motion_;
  float full_, length_ = 0;
  int64_t value_ = 0, max_ = 100;
};

namespace UITools {
Ref<ProgressBar> createBar(const Ref<DisplayObject>& background, const Ref<DisplayObject>& fill, const Box& box = {},
                           const ProgressBar::Options& options = {});
Ref<ProgressBar> createBar(const Box& box, ProgressBar::Options options = {});  // the common one; w: its width
}  // namespace UITools
