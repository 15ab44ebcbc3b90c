#pragma once
#include <variant>

#include "game/core/GameBus.h"
#include "game/protocol/BattlePlay.h"
#include "runtime/core/Ref.h"

class ArmyVo;
class FieldUnit;
struct TileVo;

// What the server sends of a fight, in the order in which it is played.
using PlayMessage = std::variant<U10513, U10521, U10522, U10523, U10526, U10527, U10529>;

// The road of a battle. SCENE_CLICK, which the layers post, stands in GameEvent.h.
namespace BattleMsg {
inline constexpr Msg<> RECEIVE_ONE_BATTLE_DATA{"receive_one_battle_data"};  // the header has come
inline constexpr Msg<PlayMessage> SERVER_ATTACK_LIST{"server_attack_list"};
inline constexpr Msg<> ATTACK_SET_END{"BattleMsgattack_set_end"};  // the opening has played
inline constexpr Msg<int> ONE_STEP_END{"BattleMsgone_step_end"};   // all has been played up to this index
inline constexpr Msg<> EXIT_BATTLE{"BattleMsgexit_battle"};        // the player has left the result
inline constexpr Msg<> CLEAR_SCENE_ARMY{"BattleMsgclear_scene_army"};
inline constexpr Msg<> SCENE_SHAKE{"BattleMsgscene_shake"};

inline constexpr Msg<Ref<FieldUnit>, int, int> START_A_PATH{"BattleMsgstart_a_path"};  // to this cell
inline constexpr Msg<Ref<ArmyVo>> MOVE_END{"BattleMsgmove_end"};

inline constexpr Msg<> BEATTACK_SKILL_PLAY_COMPLETE{"BattleMsgbeattack_skill_play_complete"};  // a hit effect has played
inline constexpr Msg<Ref<ArmyVo>> ADD_ELEMENT{"BattleMsgadd_element"};
inline constexpr Msg<int> ARMY_DEAD{"BattleMsgarmy_dead"};  // the unit's id

// The lesson on fury skills.
inline constexpr Msg<> GUIDE_SKILL_START{"BattleMsgguide_skill_start"};
inline constexpr Msg<> GUIDE_SKILL_CLOSE{"BattleMsgguide_skill_close"};
inline constexpr Msg<> GUIDE_SKILL_COMPLETE{"BattleMsgguide_skill_complete"};
}  // namespace BattleMsg

namespace BattleLayerMsg {
inline constexpr Msg<U10521Drop, TileVo> UPDATE_DROP_ITEM{"BattleLayerMsgupdate_drop_item"};  // and its cell
inline constexpr Msg<> ARMY_SEQUENCE_DEPTH{"BattleLayerMsgarmy_sequence_depth"};
}  // namespace BattleLayerMsg

// What the controls show.
namespace BattleUiMsg {
inline constexpr Msg<int> FURY_CHANGE{"BattleUiMsgfury_change"};  // the own side's pool
inline constexpr Msg<> BATTLE_INFO_SWITCH{"BattleUiMsgbattle_info_switch"};
inline constexpr Msg<int, int> UNIQUE_SKILL_SELECT{"BattleUiMsgunique_skill_select"};  // the unit's id, and what it costs
inline constexpr Msg<> BATTLE_AUTO_SKILL{"BattleUiMsgbattle_auto_skill"};
inline constexpr Msg<int> ONE_ATK_COMPLETE{"BattleUiMsgone_atk_complete"};  // whose turn it is
inline constexpr Msg<int> SET_ROUND_TXT{"BattleUiMsgset_round_txt"};
inline constexpr Msg<> HP_CHANGE{"BattleUiMsghp_change"};
inline constexpr Msg<bool> SCENE_PLAYS{"BattleUiMsgscene_plays"};  // of a story, between its bands
}  // namespace BattleUiMsg
