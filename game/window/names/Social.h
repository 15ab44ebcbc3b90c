/*
 * Names the windows for chat, mail, friends, settings and the player's card.
 */
#pragma once

namespace WindowName {
inline constexpr const char* CHAT_PANEL = "chat_panel";
inline constexpr const char* MAILSEND_VIEW = "mailSend_view";
// The string has "new_" in front, which the constant doesn't show.
inline constexpr const char* MAIL_VIEW = "new_mail_view";
inline constexpr const char* SETTING_PANEL = "setting_panel";
inline constexpr const char* PLAYER_CARD_PANEL = "player_card_panel";
inline constexpr const char* SETTING_FEEDBACK_PANEL = "setting_feedback_panel";
inline constexpr const char* FRIEND_PANEL = "friend_panel";
}  // namespace WindowName
