#pragma once
#include "game/platform/GameEntry.h"
#include "runtime/Loop.h"
#include "runtime/display/Shapes.h"
#include "runtime/display/Sprite.h"
#include "runtime/files/AssetStore.h"
#include "runtime/text/TextField.h"

// What the player sees until the game is ready, in front of all that it draws meanwhile.
class LoadingView : public Sprite {
 public:
  LoadingView();
  void whenReady(Callback<> then);  // its pictures are in
  void change(const EntryLoadingViewEvent& event);
  void ask(const std::string& question, const Callback<>& confirm, const Callback<>& cancel);

  void touch(Touch& touch) override;
  const char* kind() const override { return "LoadingView"; }

 protected:
  void addedToStage() override { Loop::frames().add({this, &LoadingView::advance}); }
  void removedFromStage() override { Loop::frames().remove({this, &LoadingView::advance}); }

 private:
  void build();
  void changeBg(const Ref<Texture>& picture);
  void hide();
  void tryAgain();
  void advance(Seconds time);
  void fit();
  Ref<Image> place(const char* name, Point at);

  const Ref<AssetStore> pictures_ = make<AssetStore>();
  const Ref<Sprite> scenery_ = make<Sprite>(), panel_ = make<Sprite>();  // one covers the stage, the other fits into it
  const Ref<TextField> tip_, barTip_, version_;                          // the application's version, in the corner
  Ref<Image> bar_, barHead_;
  std::string hint_;  // the last tip that told of no failure
  Callback<> ready_, tryAgain_;
  double goal_ = 0, shown_ = 0;  // of the bar
  Seconds failedFor_;
  Point fitted_;  // the stage's size then
};
