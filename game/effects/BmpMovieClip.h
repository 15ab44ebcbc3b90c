#pragma once
#include "runtime/core/Time.h"
#include "runtime/motion/FrameClip.h"

// Shows textures one after another, each for `delay`. It has no clock: AnimationPlayer steps it, or the screen it is on.
// Frames are counted from 1.
class BmpMovieClip : public FrameClip {
 public:
  using EndFun = Callback<BmpMovieClip&>;
  struct Play {
    int startFrame = 1, endFrame = 0;  // 0: the last
    Milliseconds delay = 0;            // 0: as before
    int repeat = 0;                    // passes; 0: without end
    EndFun endFun = {};
    Milliseconds delayed = 0;  // how much longer the first frame of each further pass stays
  };

  // The next frame to be shown stands unscaled and without a pivot.
  void setSource(std::vector<Ref<Texture>> source);
  int totalFrame() const { return static_cast<int>(frames()); }
  bool isPlaying() const { return isPlaying_; }

  void play(Play play);
  void gotoAndPlay(int frame);  // range, passes and end call stay as they are
  void gotoAndStop(int frame);
  void stop();
  void step(Milliseconds passed);
  virtual void dispose();
  const char* kind() const override { return "BmpMovieClip"; }

 private:
  void show(int frame);
  int lastFrame() const { return std::max(play_.startFrame, play_.endFrame); }

  Play play_{.startFrame = 0};
  bool isPlaying_ = false;
  int currentFrame_ = 0, passes_ = 0;
  double waited_ = 0;
};
