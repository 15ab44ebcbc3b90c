#pragma once
#include "game/troops/RecruitCard.h"

// The alliance's barracks, from which it fights its wars. Its leaders fill them from its supplies.
struct AllianceBarrackFacade {
  static void init();
  static int level();
  static int capacity(int level);
  static Recruits recruits();
  static constexpr int64_t price(int64_t troops) { return troops / 1000; }  // in supplies
  static void recruit(int kind, BitmapButton* button);                      // or says why not
};
