/*
 * Decides which platform name the player's id carries.
 */
#include "game/core/GameManager.h"

#include <algorithm>
#include <array>

// Listed stores share one name, and any other platform keeps its own. Both results outlive the
// call, so a reference suffices.
const std::string& SystemVo::platform() const {
  static constexpr std::array stores{"uc_android",      "dl_android",     "mi_android",     "qihoo_android", "baidu_android",
                                     "paojiao_android", "gionee_android", "lenovo_android", "pps_android",   "sj49you_android"};
  static const std::string publisher = "harwick";
  return std::ranges::find(stores, platform_) == stores.end() ? platform_ : publisher;
}
