#pragma once
#include "features/match/MatchItem.h"
#include "game/tables/MatchItemRule.h"

// The map of one chapter. It is handed from chapter to chapter.
class MatchChapterView : public Sprite {
 public:
  MatchChapterView();
  int chapterId() const { return chapterId_; }
  void setChapterId(int chapterId);  // shows it anew; below 0 only ground
  void selectMatchStep(const MatchStepVo* step);
  void showWithin(float left, float right);  // hides what lies outside, in own units

  Rect area() const override { return {0, 0, MatchItemRule::mapSize.x, MatchItemRule::mapSize.y}; }
  const char* kind() const override { return "MatchChapterView"; }

 private:
  void tabStep();

  int chapterId_ = 0;
  size_t shown_ = 0;  // stages, with the lock
  Image& ground_ = add(UITools::createImage(""));
  std::vector<Ref<Image>> lines_;
  std::vector<Ref<MatchItem>> items_;
};
