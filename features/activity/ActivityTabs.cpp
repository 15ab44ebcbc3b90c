/*
 * Lists the activity tabs with their pictures and entry levels, and settles which picture to use
 * when the server names one. The table is fixed, while isOpen() reads the player's level anew at
 * each call. A caller hands picture() the server's name together with its own fallback.
 */
#include "features/activity/ActivityTabs.h"

#include "game/assets/ModuleAssetManager.h"
#include "game/core/GameManager.h"

bool ActivityTabVo::isOpen() const { return GameManager::playerVo->level >= openLev; }

const std::vector<ActivityTabVo>& ActivityTabRule::tabVos() {
  using namespace ActivityType;
  // Built on the first call and kept, so references into it stay valid. INVITEFRIEND alone has a
  // level: at 14 it is closed, at 15 open.
  static const std::vector<ActivityTabVo> tabs{
      {NOTICE, "activitys/tab/tab_notice"},
      {SIGN, "activitys/tab/tab_sign"},
      {INVITEFRIEND, "activitys/tab/tab_friend", 15, "activitys/tab/tab_15Jfriend"},
      {SPECIALGIFT, "activitys/tab/tab_gift"},
      {VIPGIFT, "activitys/tab/tab_vipGift"},
      {SHOW, "activitys/tab/tab_creation"},
      {CHARGE_RATIO_FIRST, "activitys/tab/tab_double"},
      {CHARGE_RATIO, "activitys/tab/tab_double"},
      {UPLEV, "activitys/tab/tab_upLev"},
      {DAILY_FIRST_CHARGE, "activitys/tab/tab_dailyCharge"},
      {SINGLE_CHARGE, "activitys/tab/tab_singleCharge"},
      {TOTAL_CHARGE, "activitys/tab/tab_totalCharge"},
      {TOTAL_LOSS, "activitys/tab/tab_totalLoss"},
      {FIGHT_RANK, "activitys/tab/tab_fightRank"},
      {ALLIANCE, "activitys/tab/tab_alliance"},
      {SHOP_LIMIT_NUM, "activitys/tab/tab_promotion"},
      {SHOP_LIMIT_TIME, "activitys/tab/tab_limitShoe"},
      {TURNPLATE, "activitys/tab/tab_turnPlate"},
  };
  return tabs;
}

std::string ActivityTabRule::picture(const std::string& named, std::string_view otherwise) {
  return !named.empty() && ModuleAssetManager::instance().getTexture(named) ? named : std::string(otherwise);
}
