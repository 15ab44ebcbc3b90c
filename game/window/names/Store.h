/*
 * Names the windows where things are bought or drawn.
 */
#pragma once

namespace WindowName {
inline constexpr const char* VIP_VIEW = "vip_view";
inline constexpr const char* STORE_VIEW = "StoreView";
inline constexpr const char* EXTRACTCARDVIEW = "ExtractCardView";
// The string is "mysteryShop_view", not to be confused with STORE_VIEW's "StoreView".
inline constexpr const char* SHOP_VIEW = "mysteryShop_view";
inline constexpr const char* VIP_GIFT_PANEL = "vip_gift_panel";
inline constexpr const char* FIRST_CHARGE_PANEL = "first_charge_panel";
}  // namespace WindowName
