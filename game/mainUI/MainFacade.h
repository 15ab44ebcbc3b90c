#pragma once
#include <optional>

#include "runtime/core/Geometry.h"
#include "runtime/core/Ref.h"

class MainIconItem;

// The main screen as a whole.
namespace MainMsg {
inline constexpr const char* OPEN_MAIN_TOTAL_UI = "MainMsg_open_main_total_ui";  // shows it again after HIDE, too
inline constexpr const char* HIDE_MAIN_TOTAL_UI = "MainMsg_hide_main_total_ui";
inline constexpr const char* CLOSE_MAIN_TOTAL_UI = "MainMsg_close_main_total_ui";  // log-off
}  // namespace MainMsg

// What features do to the icons. The data begins with the MainIconId; what comes before a login is forgotten.
namespace MainIconMsg {
inline constexpr const char* CHANGE_ICON_NUM = "MainUiMsg_change_icon_num";  // [icon, badge number]
inline constexpr const char* ADD_ONE_ICON = "MainUiMsg_add_one_icon";
inline constexpr const char* NEW_ADD_ONE_ICON = "MainUiMsg_new_add_one_icon";  // with room made for it
inline constexpr const char* REMOVE_ONE_ICON = "MainUiMsg_remove_one_icon";
inline constexpr const char* ADD_ICON_EFFECT = "MainUiMsg_add_icon_effect";
inline constexpr const char* REMOVE_ICON_EFFECT = "MainUiMsg_remove_icon_effect";
inline constexpr const char* ADD_MESSAGE_IMAGE = "MainUiMsg_add_message_image";
inline constexpr const char* REMOVE_MESSAGE_IMAGE = "MainUiMsg_remove_message_image";
inline constexpr const char* ADD_TEXT_MSG = "MainUiMsg_add_text_msg";  // [icon, text] or [icon, end in server seconds, true]
inline constexpr const char* ACTIVE_ICON_UPDATE = "MainUiMsg_active_icon_update";            // [icon, texture]
inline constexpr const char* FUNCTION_OPEN_COMPLETE = "functionOpenfunction_open_complete";  // the new icon stands in its place
}  // namespace MainIconMsg

namespace MainFacade {
void init();
Ref<MainIconItem> getIconItem(int iconId);      // null while nobody is logged in
std::optional<Point> getIconPoint(int iconId);  // on the stage, where it stands or will
}  // namespace MainFacade
