#pragma once
#include <string>

#include "game/core/GameBus.h"

// Bus messages that more than one feature posts or hears, and those that the ground posts.
namespace GameEvent {
inline constexpr Msg<> GAME_START{"game_start"};
inline constexpr Msg<> GO_TO_LOGIN_VIEW{"go_to_login_view"};
inline constexpr Msg<> ACTIVATE{"activate"};
inline constexpr Msg<> DEACTIVATE{"deactiveate"};
inline constexpr Msg<> BAG_UPDATE{"bag_update"};
inline constexpr Msg<> BAG_ALL_UPDATE{"bag_all_update"};
inline constexpr Msg<> BAG_REMOVE_UPDATE{"bag_remove_update"};
inline constexpr Msg<> CLOSE_ONE_WINDOW{"close_one_window"};
inline constexpr Msg<> CLOSE_ALL_WINDOW{"city_surface_closeState"};
inline constexpr Msg<> SETTING_VIEW_UPDATE{"setting_view_update"};  // the server has told the player's options
inline constexpr Msg<> CITY_UPGRADE{"city_upgrade"};                // the player has another level
inline constexpr Msg<> VIP_UPDATE{"vip_update"};
inline constexpr Msg<> LOG_OFF{"log_off"};
inline constexpr Msg<> CONNECTION_LOST{"connection_lost"};       // no answer will come any more
inline constexpr Msg<std::string> BUTTON_CLICK{"buttom_click"};  // the guide id of the control that the player has pressed
}  // namespace GameEvent

namespace CityMsg {
inline constexpr Msg<> ENTER_CITY{"CityMsgenter_city"};  // nothing covers the city any more
inline constexpr Msg<> EXIT_CITY{"CityMsgexit_city"};
}  // namespace CityMsg

namespace BattleMsg {
inline constexpr Msg<> SCENE_CLICK{"BattleMsgscene_click"};  // a finger was lifted, anywhere
}

namespace TaskEvent {
inline constexpr Msg<> WINDOW_TO_GUIDE{"task_guidwindow_to_guide"};  // what the guide may point at has changed
inline constexpr Msg<> CONTINUE_GUIDE{"task_guidcontinue_guide"};    // a list or a map stands where it was sent
}  // namespace TaskEvent

// The lessons that the guide asks the line-up for.
namespace TaskMsg {
inline constexpr Msg<> GUIDE_RESTRAIN{"task_guidguid_restrain"};                    // show the player where to put his troops
inline constexpr Msg<> GUIDE_RESTRAIN_COMPLETE{"task_guidguid_restrain_complete"};  // they stand well
}  // namespace TaskMsg
