#pragma once
#include <string>
#include <vector>

#include "features/battle/BattleDataManager.h"
#include "game/assets/BaseAssetManager.h"

// Loads what a battle shows, between its header and its window: the units first, the cards while the player lines up, then the
// ground. Whatever comes in after stop() or for an earlier battle leads no further.
class BattleInitManager : public Object {
 public:
  void initBattle();      // for the header that has come
  void backgroundLoad();  // the editor is open
  void prepareBattle();   // the line-up stands
  void stop();

 private:
  enum class Cards { NOT_YET, LOADING, LOADED };
  void load(BaseAssetManager& assets, const std::vector<std::string>& urls, void (BattleInitManager::*next)());
  void armyLoadComplete();
  void openLineUp();
  void cardsLoaded();
  void loadMap();
  void mapFileLoaded();
  void openScene();
  void cover(std::string_view meanwhile);
  void uncover();

  std::vector<std::string> cardUrls_;
  Cards cards_ = Cards::NOT_YET;
  bool linedUp_ = false, covers_ = false;
  int run_ = 0;
};
inline BattleInitManager battleInitManager;

std::optional<MapData> readMap(std::string_view file);  // none when it is damaged
