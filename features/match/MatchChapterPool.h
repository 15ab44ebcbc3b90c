#pragma once
#include "features/match/MatchChapterView.h"
#include "features/match/MatchScroll.h"
#include "game/ui/ScrollView.h"

// The strip of maps under the finger. It has five, whatever the number of chapters.
class MatchChapterPool : public ScrollView {
 public:
  MatchChapterPool(float w, float h);
  int chapterId() const { return chapterId_; }
  int chapterInView() const;                          // whose map lies at the left edge
  void matchOpen(int chapterId, float x, bool anew);  // shows this place of its map; anew: stages have changed
  void selectMatchStep(const MatchStepVo* step);
  void clear() { selectMatchStep(nullptr); }
  const char* kind() const override { return "MatchChapterPool"; }

 protected:
  float contentLength() const override { return length_; }
  void show() override;

 private:
  std::vector<Ref<MatchChapterView>> views_;  // by their place
  int chapterId_ = 0;
  float length_ = 0;
};
