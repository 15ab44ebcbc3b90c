#pragma once
#include "features/debug/LogWindow.h"
#include "game/effects/ParticleEffectNew.h"

// The testers' buttons, at the left edge above everything; only in their builds.
class TestArea : public Sprite {
 public:
  explicit TestArea(const std::string& particleID);
  const char* kind() const override { return "TestArea"; }

 private:
  void addButton(const char* label, std::function<void()> action);
  void toggleLog();

  Ref<LogWindow> log_ = make<LogWindow>();
  Ref<Sprite> buttons_ = make<Sprite>();
  Ref<ParticleEffectNew> effect_;
};

// Frames a second and the textures' memory, in the upper right corner.
class PerformanceCounter : public GameText {
 public:
  PerformanceCounter();

 protected:
  void addedToStage() override;

 private:
  void frame() { ++frames_; }
  void second();
  int frames_ = 0;
};
