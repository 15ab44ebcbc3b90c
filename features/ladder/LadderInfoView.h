#pragma once
#include "features/ladder/Ladder.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/RollNumEffect.h"
#include "game/ui/UITools.h"

// A number that rolls to its next value, behind the picture of what it counts.
class LadderNumber : public Sprite {
 public:
  LadderNumber(std::string_view picture, float numberX, std::string_view ground = "common/window/input_bg");
  void show(int64_t number) { number_.play({.to = static_cast<double>(number)}); }

 private:
  Image& picture_;
  Scale9Image& ground_;
  RollNumEffect& number_;
};

// What a ladder calls the pictures that the other one has as well. The rest have the same names in both folders.
struct LadderLook {
  std::string atlas;
  const char *fight, *greyFight;
  const char *ground, *box, *best, *now, *owed, *troops, *rounds;
  const char* sum = "common/window/input_bg";  // behind what is owed
  const char* plate = "";                      // behind the best gate, whose number then has digits of its own
};

// The best run, this one, and what it has earned.
class LadderInfoView : public Sprite {
  Scale9Image &ground_, &upper_, &lower_;
  Image& line_;

 public:
  static constexpr float width = 322, height = 470;
  LadderInfoView(Ladder& ladder, const LadderLook& look);
  void update();
  BitmapButton& rewardBox;

 private:
  struct Record {
    GameText& gate;
    LadderNumber &troops, &round;
  };
  Record addRecord(const char* heading, float y);
  std::string picture(const char* name) const { return look_.atlas + "/" + name; }

  Ladder& ladder_;
  const LadderLook look_;
  Record best_, now_;
  Ref<NumberLabel> digits_;
  std::vector<std::pair<int, LadderNumber*>> rewards_;  // by their kinds
};
