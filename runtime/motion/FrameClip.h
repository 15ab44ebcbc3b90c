#pragma once
#include "runtime/display/DisplayObject.h"

// One picture out of a list, each at its own place within its frame. Whoever plays it steps it; until then it shows nothing.
class FrameClip : public DisplayObject {
 public:
  static constexpr size_t none = -1;

  explicit FrameClip(std::vector<Ref<Texture>> frames = {}) : frames_(std::move(frames)) { steady_ = Steady::Yes; }
  void setFrames(std::vector<Ref<Texture>> frames) { frames_ = std::move(frames), frame_ = none, change(); }
  size_t frames() const { return frames_.size(); }
  size_t frame() const { return frame_; }
  void goToFrame(size_t index);  // beyond the last one: the picture stays
  const Texture* shown() const { return frame_ < frames_.size() ? frames_[frame_].get() : nullptr; }
  void nextFrame() { goToFrame(frame_ + 1 < frames_.size() ? frame_ + 1 : 0); }
  Rect area() const override;
  const char* kind() const override { return "FrameClip"; }

 protected:
  void draw(Painter& painter, const Pen& pen) const override;

 private:
  std::vector<Ref<Texture>> frames_;
  size_t frame_ = none;
};
