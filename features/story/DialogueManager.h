#pragma once
#include <functional>
#include <string>

#include "runtime/core/Callback.h"
#include "runtime/core/Geometry.h"
#include "runtime/core/Time.h"

class Sprite;

enum class DialogueDir { LEFT = 1, RIGHT };

// Somebody speaks to the player, in the bar at the foot of the screen.
struct Dialogue {
  std::string assets;  // of his portrait: a card's picture, or "role" for the player's own lord
  std::string name, content = {};
  DialogueDir dir = DialogueDir::LEFT;
  Callback<> callBack = {};  // once it has been read
  Milliseconds delay = 2000;
  Sprite* parent = nullptr;  // else the guide layer
};

// How to let fury skills go, with everything in the dark but one hero.
struct BattleLesson {
  Point hero;                     // his middle, on the guide layer
  float scale = 1;                // of his picture
  std::function<bool()> learned;  // asked every 100 ms
  Callback<> complete = {};
};

// The one box in which people speak. Of the callbacks given while it is open only the last one is called, and once.
namespace DialogueManager {
void open(const Dialogue& dialogue);
void dispose();  // it and the lesson, without a word to anybody
void openBattleGuide(const BattleLesson& lesson);
void closeBattleGuide();
}  // namespace DialogueManager
