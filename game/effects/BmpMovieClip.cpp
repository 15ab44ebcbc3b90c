#include "game/effects/BmpMovieClip.h"

namespace {
constexpr double longestDebt = 500;  // milliseconds: after a sleep it goes on from here instead of racing
}

void BmpMovieClip::setSource(std::vector<Ref<Texture>> source) {
  setFrames(std::move(source));
  play_.endFrame = std::min(play_.endFrame, totalFrame());
}

void BmpMovieClip::play(Play play) {
  if (play.delay == 0) play.delay = play_.delay;
  if (!play.endFrame) play.endFrame = totalFrame();
  play_ = std::move(play);
  passes_ = 0, waited_ = 0;
  gotoAndPlay(play_.startFrame);
}

void BmpMovieClip::gotoAndPlay(int frame) {
  isPlaying_ = true;
  show(frame);
}

void BmpMovieClip::gotoAndStop(int frame) {
  stop();
  show(frame);
}

void BmpMovieClip::stop() {
  isPlaying_ = false;
  waited_ = 0;
}

// One frame at most: a slow display slows the animation down instead of skipping pictures.
void BmpMovieClip::step(Milliseconds passed) {
  if (!isPlaying_) return;
  waited_ = std::min(waited_ + passed.count, play_.delay.count + longestDebt);
  if (waited_ < play_.delay.count) return;
  waited_ -= play_.delay.count;
  if (currentFrame_ < lastFrame()) return show(currentFrame_ + 1);
  waited_ -= play_.delayed.count;
  show(play_.startFrame);
}

// Without textures, or with fewer than the range asks for, passes are counted all the same: somebody waits for their end.
void BmpMovieClip::show(int frame) {
  if (frame <= 0) return;
  if (FrameClip::frame() == none) setPivot(0, 0), setScale(1);
  currentFrame_ = frame;
  goToFrame(frame - 1);
  if (frame != lastFrame() || ++passes_ < play_.repeat || play_.repeat <= 0) return;
  stop();
  const EndFun endFun = play_.endFun;  // it may dispose this clip
  endFun(*this);
}

void BmpMovieClip::dispose() {
  stop();
  setFrames({});
  play_.endFun = {};
  removeFromParent();
}
