#pragma once
#include <string>

#include "features/allianceBattle/AllianceBattleData.h"
#include "game/core/GameBus.h"
#include "game/window/Request.h"

// The alliances' war: three evenings a week they fight for the cities of a map.
namespace AllianceBattleMsg {
inline constexpr Msg<> UPDATE_PANEL{"alliance_battle_msg_update_panel"};  // the war in short, its alliances or a ranking
inline constexpr Msg<> CLASH_PANEL_UPDATE{"alliance_battle_msg_clash_panel_update"};  // whatever the server tells of the war
inline constexpr Msg<> UPDATE_BUILD{"alliance_battle_msg_update_build"};              // its cities, and where the player is
inline constexpr Msg<int> UPDATE_ONE_BUILD{"alliance_battle_msg_update_one_build"};
inline constexpr Msg<> CONTINUE_MOVE{"alliance_battle_msg_continue_move"};                 // the next leg of the march is granted
inline constexpr Msg<> CLEAR_MOVE_DOT{"alliance_battle_msg_clear_move_dot"};               // it isn't, or the war is over
inline constexpr Msg<std::string> SHOW_SYSTEM_MSG{"alliance_battle_msg_show_system_msg"};  // a call to arms
}  // namespace AllianceBattleMsg

// What a player does to a city of the map.
namespace Stratagem {
inline constexpr int STICK = 1, BRACE = 2, RECRUIT = 3;  // for its defence, for the attack, for its troops
int64_t price(int type, int used);
int moneyOf(int type);  // a GoodsType
const char* nameOf(int type);
}  // namespace Stratagem

struct AllianceBattleFacade {
  static void init();
  static inline AllianceBattleDataManager dataManager;
  static inline AllianceBattleProceedDataManager proceedDataManager;

  static void ask();                         // how the war stands
  static void enlist(BitmapButton* button);  // the alliance for the next war, or says why not
  static void join();                        // the war that runs, or says why not
  static void leave();

  // About the city that the player has tapped.
  static std::vector<int> march();  // the way there; empty when he has been told why not
  static void useStratagem(int type);
  static void rally();

  enum Step : uint32_t { towards = 1, into = 2 };
  static bool move(Step step, int city);  // false while the last step isn't answered
};
