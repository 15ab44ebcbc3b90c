#pragma once
#include "features/ladder/Ladder.h"
#include "game/ui/RollNumEffect.h"
#include "game/ui/UITools.h"

// A number that rolls to its next value, behind the picture of what it counts.
class LadderNumber : public Sprite {
 public:
  LadderNumber(std::string_view picture, float numberX);
  void show(int64_t number) { number_.play({.to = static_cast<double>(number)}); }

 private:
  Image& picture_;
  Scale9Image& ground_;
  RollNumEffect& number_;
};

// The best run, this one, and what it has earned.
class LadderInfoView : public Sprite {
 public:
  static constexpr float width = 322, height = 470;
  LadderInfoView(Ladder& ladder, std::string atlas);
  void update();
  BitmapButton& rewardBox;

 private:
  struct Record {
    GameText& gate;
    LadderNumber &troops, &round;
  };
  Record addRecord(const char* heading, float y);

  Ladder& ladder_;
  const std::string atlas_;
  Record best_, now_;
  std::vector<std::pair<int, LadderNumber*>> rewards_;  // by their kinds
};
