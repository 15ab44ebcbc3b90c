#pragma once
#include <string>

// Bus messages that more than one feature posts or hears.
namespace GameEvent {
inline constexpr const char* GAME_START = "game_start";
inline constexpr const char* CITYBUILDLIST_START = "cityBuildList_start";
inline constexpr const char* GO_TO_LOGIN_VIEW = "go_to_login_view";
inline constexpr const char* LOADER_INIT_GAME = "loader_init_game";
inline constexpr const char* ACTIVATE = "activate";
inline constexpr const char* DEACTIVATE = "deactiveate";
inline constexpr const char* LOGIN_ACCOUNT_CHANGE = "login_account_change";
inline constexpr const char* BAG_UPDATE = "bag_update";
inline constexpr const char* BAG_ALL_UPDATE = "bag_all_update";
inline constexpr const char* BAG_REMOVE_UPDATE = "bag_remove_update";
inline constexpr const char* CLOSE_ONE_WINDOW = "close_one_window";
inline constexpr const char* CLOSE_ALL_WINDOW = "city_surface_closeState";
inline constexpr const char* BUTTOM_CLICK = "buttom_click";
inline constexpr const char* SETTING_VIEW_UPDATE = "setting_view_update";  // the server has told the player's options
inline constexpr const char* SORT_OK = "sort_ok";
inline constexpr const char* LOG_OFF = "log_off";
inline constexpr const char* ZAITIAOZHAN = "zaitiaozhan";
inline constexpr const char* BUILD_EFFECT_ADD = "build_effect_add";
}  // namespace GameEvent

// The guide's messages.
namespace TaskEvent {
inline constexpr const char* SEND_SEVER_P11302 = "task_guidtask_need_active";
inline constexpr const char* SEND_SEVER_P11303 = "task_guidtask_need_finish";
inline constexpr const char* SEND_REWARD_TO_SERVER = "task_guidsend_reward_to_server";
inline constexpr const char* TASK_MODULE_COMPLETE = "task_guidtask_modube_complete";
inline constexpr const char* WINDOW_TO_GUIDE = "task_guidwindow_to_guide";
inline constexpr const char* GUID_RESTRAIN = "task_guidguid_restrain";
inline constexpr const char* GUID_RESTRAIN_COMPLETE = "task_guidguid_restrain_complete";
inline constexpr const char* GUID_ARMING = "task_guidguid_arming";
inline constexpr const char* CONTINUE_GUIDE = "task_guidcontinue_guide";
}  // namespace TaskEvent

// The data of BUTTOM_CLICK: which control the player has pressed, by its guide id.
struct ButtomClick {
  std::string id;
};
