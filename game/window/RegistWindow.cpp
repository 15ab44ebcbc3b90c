#include "game/window/RegistWindow.h"

#include <algorithm>

#include "game/assets/Asset.h"
#include "game/window/WindowName.h"

namespace {
using namespace WindowName;

constexpr WindowConfig windows[] = {
    {.windowName = GETREWARD_VIEW, .assetsName = "getReward", .isDispose = true, .closeDispose = true},
    {.windowName = ALERT_VIEW_1},
    {.windowName = ALERT_VIEW_2},
    {.windowName = ALERT_VIEW_3},
    {.windowName = ALERT_VIEW_4},
    {.windowName = CREATION_ROLE_VIEW, .assetsName = "creationRole", .isDispose = true, .closeDispose = true},
    {.windowName = TEST_WINDOW, .assetsName = "friend", .showEffect = false},
    {.windowName = TIPS_ALERT_VIEW, .isDispose = true, .closeDispose = true},
    {.windowName = BUILDLIST_VIEW, .assetsName = "build", .isDispose = true},
    {.windowName = WARE_HOUSE_PANEL, .assetsName = "wareHouse", .isDispose = true, .closeDispose = true},
    {.windowName = FARM_PANEL, .assetsName = "farm", .isDispose = true, .closeDispose = true},
    {.windowName = MARKET_PANEL, .assetsName = "market", .isDispose = true, .closeDispose = true},
    {.windowName = POLITICAL_PANEL, .assetsName = "political", .isDispose = true, .closeDispose = true},
    {.windowName = CHILD_ICON_VIEW, .assetsName = "iconGroup"},
    {.windowName = BATTLE_SCENE_VIEW, .assetsName = "battle", .isDispose = true, .showEffect = false},
    {.windowName = EMBATTEL_VIEW, .assetsName = "embattle", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = BATTLECONTRAST_VIEW, .assetsName = "battleContrast", .isDispose = true, .closeDispose = true},
    {.windowName = SETTLEMENT_VIEW, .assetsName = "settlement", .isDispose = true, .showEffect = false},
    {.windowName = HARMCOUNT_VIEW, .assetsName = "harmCount", .isDispose = true, .closeDispose = true},
    {.windowName = BATTLE_SNEAK_PANEL, .assetsName = "battleSneak", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = SETTING_BATTLE_STATS_PANEL, .assetsName = "battleStats", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = MATCH_VIEW, .assetsName = "match", .showEffect = false},
    {.windowName = MATCH_STEP_VIEW, .assetsName = "matchStep", .isDispose = true},
    {.windowName = MATCH_WIPE_OUT_VIEW, .assetsName = "matchWipeOut", .isDispose = true, .bgAlpha = 1},
    {.windowName = START_ANIMATION_PANEL, .assetsName = "logo,startAnimation", .isDispose = true, .closeDispose = true, .showEffect = false, .bgAlpha = 1},
    {.windowName = TASK_VIEW, .assetsName = "task", .isDispose = true},
    {.windowName = ARMING_VIEW, .assetsName = "arming", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = CHANGE_EQUIP_VIEW, .assetsName = "changeEquip", .isDispose = true},
    {.windowName = HEROHOME_VIEW, .assetsName = "heroHome", .isDispose = true},
    {.windowName = HEROHOME_REFINING_ALERT_VIEW, .isDispose = true, .closeDispose = true},
    {.windowName = CHANGE_HERO_VIEW, .assetsName = "changeHero", .isDispose = true, .closeDispose = true},
    {.windowName = MILITARY_VIEW, .assetsName = "military", .isDispose = true},
    {.windowName = HEROS_INFO_VIEW, .assetsName = "heroInfo", .isDispose = true},
    {.windowName = HEROADVANCE_VIEW, .assetsName = "heroAdvance", .isDispose = true},
    {.windowName = HEROADVANCE_SUCCEED_VIEW, .assetsName = "heroAdvanceSucceed", .isDispose = true, .closeDispose = true},
    {.windowName = HERO_UPGRADE_VIEW, .assetsName = "heroUpGrade", .isDispose = true},
    {.windowName = HERO_UPGRADE_SELECTED_VIEW, .assetsName = "heroUpGradeSelect", .isDispose = true, .closeDispose = true},
    {.windowName = HERO_UP_QUALITY_VIEW, .assetsName = "heroUpQuality", .isDispose = true},
    {.windowName = HERO_UP_QUALITY_SUCCESS_VIEW, .assetsName = "heroUpQualitySucceed", .isDispose = true, .closeDispose = true},
    {.windowName = TROOP_ADVANCED_VIEW, .assetsName = "troopAdvance", .isDispose = true, .closeDispose = true},
    {.windowName = UPSTAR_VIEW, .assetsName = "upStar", .isDispose = true},
    {.windowName = UPCHANGEHERO_VIEW, .assetsName = "upChangeHero", .isDispose = true, .closeDispose = true},
    {.windowName = REBORNALERT_PANEL, .assetsName = "rebornAlert", .isDispose = true, .closeDispose = true},
    {.windowName = FORGING_VIEW, .assetsName = "forging", .isDispose = true},
    {.windowName = FORING_REFINING_ALERT_VIEW, .isDispose = true, .closeDispose = true},
    {.windowName = EQUIP_PROMOTE_VIEW, .assetsName = "equipPromote", .isDispose = true},
    {.windowName = SWALLOW_SELECTED_PANEL, .assetsName = "swallowSelect", .isDispose = true, .closeDispose = true},
    {.windowName = COMBINE_SUCCEED_VIEW, .isDispose = true, .closeDispose = true},
    {.windowName = SELECT_EQUIP_PANEL, .assetsName = "selectEquip", .isDispose = true, .closeDispose = true},
    {.windowName = VIP_VIEW, .assetsName = "vip", .isDispose = true, .closeDispose = true},
    {.windowName = STORE_VIEW, .assetsName = "store", .isDispose = true},
    {.windowName = EXTRACTCARDVIEW, .assetsName = "extractCard", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = SHOP_VIEW, .assetsName = "mysteryShop", .isDispose = true, .closeDispose = true},
    {.windowName = VIP_GIFT_PANEL, .assetsName = "vipGift", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = FIRST_CHARGE_PANEL, .assetsName = "firstCharge", .isDispose = true, .closeDispose = true},
    {.windowName = CHAT_PANEL, .assetsName = "chat,voiceSystem", .isDispose = true, .closeDispose = true},
    {.windowName = FACE_VIEW, .assetsName = "faceView", .isDispose = true, .showEffect = false},
    {.windowName = QUICK_VIEW, .assetsName = "quickView", .isDispose = true, .showEffect = false},
    {.windowName = VOICESYSTEM_PANEL, .assetsName = "voiceSystem", .isDispose = true, .closeDispose = true},
    {.windowName = MAILSEND_VIEW, .assetsName = "mailSend", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = MAIL_VIEW, .assetsName = "mail", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = SETTING_PANEL, .assetsName = "setting", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = PLAYER_CARD_PANEL, .assetsName = "messageCard", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = SETTING_FEEDBACK_PANEL, .assetsName = "feedBack", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = FRIEND_PANEL, .assetsName = "friend,voiceSystem", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCEASK_SUPPORT_VIEW, .assetsName = "allianceSupportAsk", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCE_SUPPORT_VIEW, .assetsName = "allianceSupportCard", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCESETTING_VIEW, .assetsName = "allianceMySetting,alliance", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCE_VIEW, .assetsName = "alliance,voiceSystem", .isDispose = true, .closeDispose = true},
    {.windowName = ALLIANCE_DISCUSS, .assetsName = "discuss", .isDispose = true, .closeDispose = true},
    {.windowName = BARRACK_PANEL, .assetsName = "barracks", .isDispose = true, .closeDispose = true},
    {.windowName = ARSENAL_PANEL, .assetsName = "arsenal", .isDispose = true, .closeDispose = true},
    {.windowName = ALLIANCE_SHOP_PANEL, .assetsName = "allianceShop", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCE_SHOPPANEL_NOTICE, .assetsName = "allianceShopNotice", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCE_ARSENAL, .assetsName = "allianceArsenal", .showEffect = false},
    {.windowName = ALLIANCE_FURNACE, .assetsName = "furnace", .isDispose = true},
    {.windowName = ALLIANCE_FURNACEFORGING, .assetsName = "furnaceForging", .isDispose = true},
    {.windowName = ALLIANCE_STORAGE, .assetsName = "allianceStorage", .isDispose = true},
    {.windowName = ALLIANCE_BARRACK, .assetsName = "allianceBarrack", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCE_BATTLE_PANEL, .assetsName = "allianceBattle", .isDispose = true, .closeDispose = true},
    {.windowName = ALLIANCE_BATTLE_INTRO, .assetsName = "allianceBattleIntro", .isDispose = true, .closeDispose = true},
    {.windowName = ALLIANCE_BATTLE_PROCEED, .assetsName = "allianceBattleProceed", .isDispose = true, .showEffect = false},
    {.windowName = ALLIANCE_BATTLE_CLASH, .assetsName = "allianceBattleClash", .isDispose = true, .closeDispose = true},
    {.windowName = ALLIANCE_BATTLE_CLANCLASH, .assetsName = "allianceBattleClanClash", .isDispose = true, .closeDispose = true},
    {.windowName = ALLIANCE_BATTLE_OVER, .assetsName = "allianceBattleOver", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ALLIANCE_BATTLE_CHAT, .assetsName = "allianceBattleChat,voiceSystem,chat", .isDispose = true, .closeDispose = true},
    {.windowName = ALLIANCE_BATTLE_APPLY_CLAN, .assetsName = "allianceBattleClanClash", .isDispose = true, .closeDispose = true},
    {.windowName = THROUGH_PANEL, .assetsName = "through", .isDispose = true, .showEffect = false},
    {.windowName = THROUGH_SELECT_PANEL, .assetsName = "throughSelect", .isDispose = true, .showEffect = false},
    {.windowName = THROUGH_RANKING_PANEL, .assetsName = "throughRanking", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = THROUGH_WIN_PANEL, .assetsName = "throughWin", .isDispose = true, .showEffect = false},
    {.windowName = THROUGH_FAIL_PANEL, .assetsName = "throughFail", .isDispose = true, .showEffect = false},
    {.windowName = THROUGH_EMBATTLE_PANEL, .assetsName = "throughEmbattle", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = THROUGH_EMBATTLE_ALERT, .assetsName = "throughEmbattleAlert", .isDispose = true, .closeDispose = true, .showEffect = false, .bgAlpha = 0.95f},
    {.windowName = CLIMBTOWER_PANEL, .assetsName = "climbTower", .isDispose = true, .closeDispose = true, .showEffect = false, .bgAlpha = 0},
    {.windowName = CLIMBTOWER_SELECT_PANEL, .assetsName = "throughSelect", .isDispose = true, .showEffect = false},
    {.windowName = CLIMBTOWER_RANK_PANEL, .assetsName = "throughRanking", .isDispose = true, .closeDispose = true},
    {.windowName = SNATCH_VIEW, .assetsName = "snatch", .isDispose = true, .closeDispose = true},
    {.windowName = SNATCH_PVP_VIEW, .assetsName = "snatchPVP", .isDispose = true, .closeDispose = true},
    {.windowName = PVPMATCH_VIEW, .assetsName = "pvpMatch", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = PVPMATCH_INFO_VIEW, .assetsName = "pvpMatchInfo", .isDispose = true, .closeDispose = true},
    {.windowName = RANK_PANEL, .assetsName = "ranking", .isDispose = true, .closeDispose = true},
    {.windowName = STRIVE_PANEL, .assetsName = "strive", .isDispose = true, .closeDispose = true},
    {.windowName = WORLD_BOSS_PANEL, .assetsName = "worldBoss", .showEffect = false},
    {.windowName = WORLD_BOSS_RANKING_PANEL, .assetsName = "worldBossRanking", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = WORLD_BOSS_END_PANEL, .assetsName = "worldBossEnd", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = ACTIVITIE_SETTLEMENT_PANEL, .assetsName = "activitieSettlement", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = FESTIVAL_BOSS, .assetsName = "festivalBoss", .isDispose = true, .closeDispose = true},
    {.windowName = FESTIVAL_BOSS_REWARD, .assetsName = "festivalBossReward", .isDispose = true, .closeDispose = true},
    {.windowName = FESTIVAL_BOSS_END, .assetsName = "festivalBossEnd", .isDispose = true, .closeDispose = true},
    {.windowName = EXPLORE_VIEW, .assetsName = "explore", .isDispose = true, .closeDispose = true},
    {.windowName = HERO_STORY_PANEL, .assetsName = "heroStory", .isDispose = true, .closeDispose = true},
    {.windowName = HERO_STORY_CHAPTER_PANEL, .assetsName = "heroStoryChapter", .isDispose = true},
    {.windowName = BRONZE_STAGE_PANEL, .assetsName = "bronzeStage", .isDispose = true, .closeDispose = true},
    {.windowName = ACTIVITY_PANEL, .assetsName = "activitys", .isDispose = true},
    {.windowName = ADMINISTRATIVE_VIEW, .assetsName = "position", .isDispose = true, .closeDispose = true},
    {.windowName = DAILY_REWARD_PANEL, .assetsName = "dailyReward", .isDispose = true, .closeDispose = true},
    {.windowName = DAILY_REWARD_QUESTION_PANEL, .assetsName = "dailyRewardQuestion", .isDispose = true, .closeDispose = true},
    {.windowName = DAILY_REWARD_TASK_PANEL, .assetsName = "dailyRewardTask", .isDispose = true, .closeDispose = true},
    {.windowName = ACHIEVEMENT_VIEW, .assetsName = "achievement", .isDispose = true, .closeDispose = true},
    {.windowName = WEEKLY_REWARD_PANEL, .assetsName = "weeklyReward", .isDispose = true, .closeDispose = true, .showEffect = false},
    {.windowName = VITALITY_PANEL, .assetsName = "vitality", .isDispose = true, .closeDispose = true},
    {.windowName = RETURN_PANEL, .assetsName = "returns", .isDispose = true, .closeDispose = true, .showEffect = false, .bgAlpha = 0},
};

// These open above the window that is on top without closing it.
constexpr const char* notCloseTop[] = {
    ALERT_VIEW_1, ALERT_VIEW_2, ALERT_VIEW_3, ALERT_VIEW_4, FACE_VIEW, QUICK_VIEW, HEROHOME_REFINING_ALERT_VIEW,
    COMBINE_SUCCEED_VIEW, SETTLEMENT_VIEW, PVPMATCH_INFO_VIEW, MAILSEND_VIEW, ALLIANCESETTING_VIEW, TIPS_ALERT_VIEW,
    MATCH_STEP_VIEW, ARMING_VIEW, GETREWARD_VIEW, VIP_GIFT_PANEL, BATTLE_SNEAK_PANEL, MATCH_WIPE_OUT_VIEW,
    THROUGH_FAIL_PANEL, THROUGH_WIN_PANEL, THROUGH_EMBATTLE_ALERT, ACTIVITIE_SETTLEMENT_PANEL, ALLIANCE_SHOPPANEL_NOTICE,
    FORING_REFINING_ALERT_VIEW, THROUGH_SELECT_PANEL, VOICESYSTEM_PANEL, REBORNALERT_PANEL, CLIMBTOWER_SELECT_PANEL,
    FESTIVAL_BOSS_REWARD, FESTIVAL_BOSS_END, ALLIANCE_BATTLE_CLASH, ALLIANCE_BATTLE_CLANCLASH, ALLIANCE_BATTLE_OVER,
    ALLIANCE_BATTLE_CHAT, ALLIANCE_STORAGE, ALLIANCE_BARRACK, ALLIANCE_DISCUSS, ALLIANCE_BATTLE_INTRO, TEST_WINDOW,
};
}  // namespace

const WindowConfig* RegistWindow::find(std::string_view name) {
  const auto found = std::ranges::find(windows, name, &WindowConfig::windowName);
  return found == std::end(windows) ? nullptr : found;
}

std::span<const WindowConfig> RegistWindow::all() { return windows; }
bool RegistWindow::staysAboveOthers(std::string_view name) { return std::ranges::find(notCloseTop, name) != std::end(notCloseTop); }

std::vector<std::string> WindowConfig::assetsList() const {
  std::vector<std::string> urls;
  for (std::string_view rest = assetsName; !rest.empty();) {
    const size_t comma = std::min(rest.find(','), rest.size());
    urls.push_back(Asset::url + "ui/" + std::string(rest.substr(0, comma)) + Asset::SUFFIX);
    rest.remove_prefix(std::min(comma + 1, rest.size()));
  }
  return urls;
}
