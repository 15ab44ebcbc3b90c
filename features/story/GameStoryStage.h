#pragma once
#include <deque>

#include "features/story/TaskUnitTalkBox.h"
#include "game/core/TimerManager.h"
#include "runtime/display/Shapes.h"

// A band of darkness with a gold inner edge.
class StoryMask : public Sprite {
 public:
  enum class Edge { TOP, BOTTOM };
  explicit StoryMask(Edge edge);
  void resize(float height);

 private:
  const Edge edge_;
  Quad& dark_;
  Quad& line_;
};

// Plays the actions of one scene. Each may move the bands, the portraits and the talk, and says when the next one begins.
class GameStoryStage : public Sprite {
 public:
  GameStoryStage(int storyEffect, Callback<> end);
  static std::string portraitUrl(const std::string& name);
  void start();
  void stop();  // nobody hears of it
  const char* kind() const override { return "GameStoryStage"; }

 private:
  void next();
  void skip();  // what is being said
  void playScene(int code, Seconds time);
  void playCard(int code, const std::string& picture, Seconds time);
  void playChat(int code, int talk, Milliseconds time);
  void showBands(bool show);
  void bands(float height, float from, float to, Seconds time);
  void dim(float from, float to, Seconds time);
  void shake(Seconds time);
  void comeIn(int slot, const std::string& picture, Seconds time);
  void goOut(int slot, Seconds time);
  void centreTalk();
  void hideTalk() { talk_.setVisible(false); }
  void settle() { moveTo(0, 0); }

  std::deque<int32_t> actions_;
  Callback<> end_;
  TimerManager timer_;
  Quad& dark_;
  StoryMask& top_ = add(make<StoryMask>(StoryMask::Edge::TOP));
  StoryMask& bottom_ = add(make<StoryMask>(StoryMask::Edge::BOTTOM));
  TaskUnitTalkBox& talk_ = add(make<TaskUnitTalkBox>());
  Ref<Image> portraits_[4];  // left, right, top, bottom
};
