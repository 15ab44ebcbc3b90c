#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameManager.h"
#include "game/protocol/Player.h"
#include "game/ui/ProgressBar.h"
#include "game/window/BaseWindow.h"

namespace BattleStatsMsg {
inline constexpr Msg<> LOADED{"myself_batllestats_loaded"};
}

// The player's battles against others, as the server last told them.
struct BattleStatsDataManager : IDataManager {
  U10019 record;
  ServerTime since;  // he is in the game
  void dispose() override { record = {}, since = {}; }
};
inline BattleStatsDataManager battleStats;

struct BattleStatsPanelUi {
  static constexpr float width = 670, left = 30, right = 360;
  Sprite& at;
  GameText& total = text(left, 112);
  GameText& streak = text(left, 146);
  ProgressBar& totalRate = at.add(bar(right, 108));
  GameText& killed = text(right, 146);

  GameText& attacks = text(left, 232);
  ProgressBar& attackRate = at.add(bar(right, 228));
  GameText* attackStars[3] = {&box(0, 268, 3), &box(1, 268, 2), &box(2, 268, 1)};
  GameText& robbed = loot("总  共  掠  夺", left, 344);
  GameText& mostRobbed = loot("单场最高掠夺", right, 344);

  GameText& defences = text(left, 438);
  ProgressBar& defenceRate = at.add(bar(right, 434));
  GameText* defenceStars[3] = {&box(0, 476, 0), &box(1, 476, 1), &box(2, 476, 2)};

  GameText& text(float x, float y) { return at.add(UITools::createTxt("", {.x = x, .y = y, .w = 290, .h = 30}, Style::body)); }
  static Ref<ProgressBar> bar(float x, float y);
  GameText& box(int index, float y, int stars);  // with that many of three; none: defended
  GameText& loot(const char* caption, float x, float y);
};

class BattleStatsPanel : public BaseWindow {
 public:
  BattleStatsPanel();

 protected:
  void open() override { showData(); }
  void onCloseHandler() override;

 private:
  void showData();
  void addSection(const char* picture, float y);
  BattleStatsPanelUi ui_{content()};
};
