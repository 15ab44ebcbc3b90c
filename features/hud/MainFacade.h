#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "game/protocol/Message.h"
#include "runtime/core/Geometry.h"
#include "runtime/core/Time.h"

class MainIconItem;

namespace MainIconId {
inline constexpr int ACTIVE = 1, POSITION = 2, ACHIEVEICON = 4, WEEKLY_REWARD = 5, REWARD_ACTIVITY = 6, DAILY_VITALITY = 7,
                     WORLD_BOSS_TIME = 8, CHAT = 10, TASKICON = 11, BUILDLISTICON = 12, MAILICON = 22, DAILY_ACTIVE = 31,
                     MALLICON = 32, PVEBTN = 41, RANKICON = 42, HEROICON = 44, ZHENGBAICON2 = 45, PVPBTN = 46, VIP = 51,
                     FIRST_CHARGE = 61, FRIENDS = 71, FESTIVAL_BOSS1 = 75, FESTIVAL_BOSS2 = 76, FESTIVAL_BOSS3 = 77, STRIVE = 81,
                     STRIVE2 = 82, THROUGH = 84, WORLD_BOSS = 85, CLIMB_TOWER = 86, HERO_STORY = 87, BRONZE_STAGE = 88,
                     ALLIANCE_BATTLE = 89, DAILY_REWARD = 91, EXPLORE = 92;
}

// The main screen as a whole.
namespace MainMsg {
inline constexpr Msg<> OPEN_MAIN_TOTAL_UI{"MainMsg_open_main_total_ui"};  // shows it again after HIDE, too
inline constexpr Msg<> HIDE_MAIN_TOTAL_UI{"MainMsg_hide_main_total_ui"};
inline constexpr Msg<> CLOSE_MAIN_TOTAL_UI{"MainMsg_close_main_total_ui"};  // log-off
}  // namespace MainMsg

// What stands under an icon: words, or the time left.
struct IconText {
  std::string text;
  std::optional<ServerTime> end = {};
};

// What features do to the icons. The first number is a MainIconId; what comes before a login is forgotten.
namespace MainIconMsg {
inline constexpr Msg<int, Amount> CHANGE_ICON_NUM{"MainUiMsg_change_icon_num"};  // its badge
inline constexpr Msg<int> ADD_ONE_ICON{"MainUiMsg_add_one_icon"};
inline constexpr Msg<int> NEW_ADD_ONE_ICON{"MainUiMsg_new_add_one_icon"};  // with room made for it
inline constexpr Msg<int> REMOVE_ONE_ICON{"MainUiMsg_remove_one_icon"};
inline constexpr Msg<int> ADD_ICON_EFFECT{"MainUiMsg_add_icon_effect"};
inline constexpr Msg<int> REMOVE_ICON_EFFECT{"MainUiMsg_remove_icon_effect"};
inline constexpr Msg<int> ADD_MESSAGE_IMAGE{"MainUiMsg_add_message_image"};
inline constexpr Msg<int> REMOVE_MESSAGE_IMAGE{"MainUiMsg_remove_message_image"};
inline constexpr Msg<int, IconText> ADD_TEXT_MSG{"MainUiMsg_add_text_msg"};
inline constexpr Msg<int, std::string> ACTIVE_ICON_UPDATE{"MainUiMsg_active_icon_update"};  // another picture
inline constexpr Msg<> FUNCTION_OPEN_COMPLETE{"functionOpenfunction_open_complete"};        // the new icon stands in its place
}  // namespace MainIconMsg

namespace MainFacade {
void init();
Ref<MainIconItem> getIconItem(int iconId);      // null while nobody is logged in
std::optional<Point> getIconPoint(int iconId);  // on the stage, where it stands or will
int getIconId(int code);                        // what a code of the system-open table unlocks; 0: no icon
std::string getIconUrl(int iconId);             // its picture
bool isIconOpen(int iconId);                    // at the player's level, and with its feature there
}  // namespace MainFacade
