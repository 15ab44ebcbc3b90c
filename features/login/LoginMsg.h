#pragma once
#include "game/core/GameBus.h"

// Bus messages between the login pages, and to them.
namespace LoginMsg {
inline constexpr Msg<> SHOW_LOGIN_BG_VIEW{"LoginMsgshow_login_bg_view"};
inline constexpr Msg<> CLOSE_LOGIN_BG_VIEW{"LoginMsgclose_login_bg_view"};
inline constexpr Msg<> SHOW_LOGIN_VIEW{"LoginMsgshow_login_view"};
inline constexpr Msg<> SHOW_LOGIN_REGISTER_VIEW{"LoginMsgshow_login_register_view"};
inline constexpr Msg<> SHOW_LOGIN_ENTER_VIEW{"LoginMsgshow_login_enter_view"};
inline constexpr Msg<> SHOW_LOGIN_REGIONAL_VIEW{"LoginMsgshow_login_regional_view"};

// While a question stands over the pages, their inputs are off the screen.
inline constexpr Msg<> REMOVE_LOGIN_INFO_VIEW{"LoginMsgremove_login_info_view"};
inline constexpr Msg<> ADD_LOGIN_INFO_VIEW{"LoginMsgadd_login_info_view"};

inline constexpr Msg<> SERVER_LIST_INIT_COMPLETE{"LoginMsgsever_list_init_complete"};  // with or without a list
}  // namespace LoginMsg
