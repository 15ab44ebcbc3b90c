/*
 * Lays down in one constant table how windows load, open and go, and turns the atlas names of a
 * row into paths. A row names only what differs from the defaults in WindowConfig: without
 * notCloseTop the window closes the one on top, without release it goes as soon as it closes. The
 * window manager acts on these values, on the paths before the window is made, on notCloseTop and
 * showEffect as it opens, on bgAlpha for the dark and on release when it closes. The fields of a
 * row must stand in the order in which WindowConfig declares them, as designated initialisers
 * demand.
 */
#include "game/window/RegistWindow.h"

#include <algorithm>

#include "game/assets/Asset.h"
#include "game/window/WindowName.h"

namespace {
using namespace WindowName;
using enum WindowConfig::Release;

// clang-format off
constexpr WindowConfig windows[] = {
    {.windowName = GETREWARD_VIEW, .assetsName = "getReward", .notCloseTop = true},
    {.windowName = ALERT_VIEW_1, .release = AT_LOG_OFF, .notCloseTop = true},
    {.windowName = ALERT_VIEW_2, .release = AT_LOG_OFF, .notCloseTop = true},
    {.windowName = ALERT_VIEW_3, .release = AT_LOG_OFF, .notCloseTop = true},
    {.windowName = ALERT_VIEW_4, .release = AT_LOG_OFF, .notCloseTop = true},
    {.windowName = CREATION_ROLE_VIEW, .assetsName = "creationRole"},
    {.windowName = TEST_WINDOW, .assetsName = "friend", .release = AT_LOG_OFF, .notCloseTop = true, .showEffect = false},
    {.windowName = TIPS_ALERT_VIEW, .notCloseTop = true},
    {.windowName = BUILDLIST_VIEW, .assetsName = "build", .release = AFTER_BATTLE},
    {.windowName = WARE_HOUSE_PANEL, .assetsName = "wareHouse"},
    {.windowName = FARM_PANEL, .assetsName = "farm"},
    {.windowName = MARKET_PANEL, .assetsName = "market"},
    {.windowName = POLITICAL_PANEL, .assetsName = "political"},
    {.windowName = CHILD_ICON_VIEW, .assetsName = "iconGroup", .release = AT_LOG_OFF},
    {.windowName = BATTLE_SCENE_VIEW, .assetsName = "battle", .release = AFTER_BATTLE, .showEffect = false},
    {.windowName = EMBATTLE_VIEW, .assetsName = "embattle", .showEffect = false},
    {.windowName = BATTLECONTRAST_VIEW, .assetsName = "battleContrast"},
    {.windowName = SETTLEMENT_VIEW, .assetsName = "settlement", .release = AFTER_BATTLE, .notCloseTop = true, .showEffect = false},
    {.windowName = HARMCOUNT_VIEW, .assetsName = "harmCount"},
    {.windowName = BATTLE_SNEAK_PANEL, .assetsName = "battleSneak", .notCloseTop = true, .showEffect = false},
    {.windowName = SETTING_BATTLE_STATS_PANEL, .assetsName = "battleStats", .showEffect = false},
    {.windowName = MATCH_VIEW, .assetsName = "match", .release = AT_LOG_OFF, .showEffect = false},
    {.windowName = MATCH_STEP_VIEW, .assetsName = "matchStep", .release = AFTER_BATTLE, .notCloseTop = true},
    {.windowName = MATCH_WIPE_OUT_VIEW, .assetsName = "matchWipeOut", .release = AFTER_BATTLE, .notCloseTop = true, .bgAlpha = 1},
    {.windowName = START_ANIMATION_PANEL, .assetsName = "logo,startAnimation", .showEffect = false, .bgAlpha = 1},
    {.windowName = TASK_VIEW, .assetsName = "task", .release = AFTER_BATTLE},
    {.windowName = ARMING_VIEW, .assetsName = "arming", .notCloseTop = true, .showEffect = false},
    {.windowName = CHANGE_EQUIP_VIEW, .assetsName = "changeEquip", .release = AFTER_BATTLE},
    {.windowName = HEROHOME_VIEW, .assetsName = "heroHome", .release = AFTER_BATTLE},
    {.windowName = HEROHOME_REFINING_ALERT_VIEW, .notCloseTop = true},
    {.windowName = CHANGE_HERO_VIEW, .assetsName = "changeHero"},
    {.windowName = MILITARY_VIEW, .assetsName = "military", .release = AFTER_BATTLE},
    {.windowName = HEROES_INFO_VIEW, .assetsName = "heroInfo", .release = AFTER_BATTLE},
    {.windowName = HEROADVANCE_VIEW, .assetsName = "heroAdvance", .release = AFTER_BATTLE},
    {.windowName = HEROADVANCE_SUCCEED_VIEW, .assetsName = "heroAdvanceSucceed"},
    {.windowName = HERO_UPGRADE_VIEW, .assetsName = "heroUpGrade", .release = AFTER_BATTLE},
    {.windowName = HERO_UPGRADE_SELECTED_VIEW, .assetsName = "heroUpGradeSelect"},
    {.windowName = HERO_UP_QUALITY_VIEW, .assetsName = "heroUpQuality", .release = AFTER_BATTLE},
    {.windowName = HERO_UP_QUALITY_SUCCESS_VIEW, .assetsName = "heroUpQualitySucceed"},
    {.windowName = TROOP_ADVANCED_VIEW, .assetsName = "troopAdvance"},
    {.windowName = UPSTAR_VIEW, .assetsName = "upStar", .release = AFTER_BATTLE},
    {.windowName = UPCHANGEHERO_VIEW, .assetsName = "upChangeHero"},
    {.windowName = REBORNALERT_PANEL, .assetsName = "rebornAlert", .notCloseTop = true},
    {.windowName = FORGING_VIEW, .assetsName = "forging", .release = AFTER_BATTLE},
    {.windowName = FORGING_REFINING_ALERT_VIEW, .notCloseTop = true},
    {.windowName = EQUIP_PROMOTE_VIEW, .assetsName = "equipPromote", .release = AFTER_BATTLE},
    {.windowName = SWALLOW_SELECTED_PANEL, .assetsName = "swallowSelect"},
    {.windowName = COMBINE_SUCCEED_VIEW, .notCloseTop = true},
    {.windowName = SELECT_EQUIP_PANEL, .assetsName = "selectEquip"},
    {.windowName = VIP_VIEW, .assetsName = "vip"},
    {.windowName = STORE_VIEW, .assetsName = "store", .release = AFTER_BATTLE},
    {.windowName = EXTRACTCARDVIEW, .assetsName = "extractCard", .showEffect = false},
    {.windowName = SHOP_VIEW, .assetsName = "mysteryShop"},
    {.windowName = VIP_GIFT_PANEL, .assetsName = "vipGift", .notCloseTop = true, .showEffect = false},
    {.windowName = FIRST_CHARGE_PANEL, .assetsName = "firstCharge"},
    {.windowName = CHAT_PANEL, .assetsName = "chat,voiceSystem"},
    {.windowName = MAILSEND_VIEW, .assetsName = "mailSend", .notCloseTop = true, .showEffect = false},
    {.windowName = MAIL_VIEW, .assetsName = "mail", .showEffect = false},
    {.windowName = SETTING_PANEL, .assetsName = "setting", .showEffect = false},
    {.windowName = PLAYER_CARD_PANEL, .assetsName = "messageCard", .showEffect = false},
    {.windowName = SETTING_FEEDBACK_PANEL, .assetsName = "feedBack", .showEffect = false},
    {.windowName = FRIEND_PANEL, .assetsName = "friend,voiceSystem", .showEffect = false},
    {.windowName = ALLIANCEASK_SUPPORT_VIEW, .assetsName = "allianceSupportAsk", .showEffect = false},
    {.windowName = ALLIANCE_SUPPORT_VIEW, .assetsName = "allianceSupportCard", .showEffect = false},
    {.windowName = ALLIANCESETTING_VIEW, .assetsName = "allianceMySetting,alliance", .notCloseTop = true, .showEffect = false},
    {.windowName = ALLIANCE_VIEW, .assetsName = "alliance,voiceSystem"},
    {.windowName = ALLIANCE_DISCUSS, .assetsName = "discuss", .notCloseTop = true},
    {.windowName = BARRACK_PANEL, .assetsName = "barracks"},
    {.windowName = ARSENAL_PANEL, .assetsName = "arsenal"},
    {.windowName = ALLIANCE_SHOP_PANEL, .assetsName = "allianceShop", .showEffect = false},
    {.windowName = ALLIANCE_SHOPPANEL_NOTICE, .assetsName = "allianceShopNotice", .notCloseTop = true, .showEffect = false},
    {.windowName = ALLIANCE_ARSENAL, .assetsName = "allianceArsenal", .release = AT_LOG_OFF, .showEffect = false},
    {.windowName = ALLIANCE_FURNACE, .assetsName = "furnace", .release = AFTER_BATTLE},
    {.windowName = ALLIANCE_FURNACEFORGING, .assetsName = "furnaceForging", .release = AFTER_BATTLE},
    {.windowName = ALLIANCE_STORAGE, .assetsName = "allianceStorage", .release = AFTER_BATTLE, .notCloseTop = true},
    {.windowName = ALLIANCE_BARRACK, .assetsName = "allianceBarrack", .notCloseTop = true, .showEffect = false},
    {.windowName = ALLIANCE_BATTLE_PANEL, .assetsName = "allianceBattle"},
    {.windowName = ALLIANCE_BATTLE_INTRO, .assetsName = "allianceBattleIntro", .notCloseTop = true},
    {.windowName = ALLIANCE_BATTLE_PROCEED, .assetsName = "allianceBattleProceed", .release = AFTER_BATTLE, .showEffect = false},
    {.windowName = ALLIANCE_BATTLE_CLASH, .assetsName = "allianceBattleClash", .notCloseTop = true},
    {.windowName = ALLIANCE_BATTLE_CLANCLASH, .assetsName = "allianceBattleClanClash", .notCloseTop = true},
    {.windowName = ALLIANCE_BATTLE_OVER, .assetsName = "allianceBattleOver", .notCloseTop = true, .showEffect = false},
    {.windowName = ALLIANCE_BATTLE_CHAT, .assetsName = "allianceBattleChat,voiceSystem,chat", .notCloseTop = true},
    {.windowName = ALLIANCE_BATTLE_APPLY_CLAN, .assetsName = "allianceBattleClanClash"},
    {.windowName = THROUGH_PANEL, .assetsName = "through", .release = AFTER_BATTLE, .showEffect = false},
    {.windowName = THROUGH_SELECT_PANEL, .assetsName = "throughSelect", .release = AFTER_BATTLE, .notCloseTop = true, .showEffect = false},
    {.windowName = THROUGH_RANKING_PANEL, .assetsName = "throughRanking", .showEffect = false},
    {.windowName = THROUGH_WIN_PANEL, .assetsName = "throughWin", .release = AFTER_BATTLE, .notCloseTop = true, .showEffect = false},
    {.windowName = THROUGH_FAIL_PANEL, .assetsName = "throughFail", .release = AFTER_BATTLE, .notCloseTop = true, .showEffect = false},
    {.windowName = THROUGH_EMBATTLE_PANEL, .assetsName = "throughEmbattle", .showEffect = false},
    {.windowName = THROUGH_EMBATTLE_ALERT, .assetsName = "throughEmbattleAlert", .notCloseTop = true, .showEffect = false, .bgAlpha = 0.95f},
    {.windowName = CLIMBTOWER_PANEL, .assetsName = "climbTower", .showEffect = false, .bgAlpha = 0},
    {.windowName = CLIMBTOWER_SELECT_PANEL, .assetsName = "throughSelect", .release = AFTER_BATTLE, .notCloseTop = true, .showEffect = false},
    {.windowName = CLIMBTOWER_RANK_PANEL, .assetsName = "throughRanking"},
    {.windowName = SNATCH_VIEW, .assetsName = "snatch"},
    {.windowName = SNATCH_PVP_VIEW, .assetsName = "snatchPVP"},
    {.windowName = PVPMATCH_VIEW, .assetsName = "pvpMatch", .showEffect = false},
    {.windowName = PVPMATCH_INFO_VIEW, .assetsName = "pvpMatchInfo", .notCloseTop = true},
    {.windowName = RANK_PANEL, .assetsName = "ranking"},
    {.windowName = STRIVE_PANEL, .assetsName = "strive"},
    {.windowName = WORLD_BOSS_PANEL, .assetsName = "worldBoss", .release = AT_LOG_OFF, .showEffect = false},
    {.windowName = WORLD_BOSS_RANKING_PANEL, .assetsName = "worldBossRanking", .showEffect = false},
    {.windowName = WORLD_BOSS_END_PANEL, .assetsName = "worldBossEnd", .showEffect = false},
    {.windowName = ACTIVITY_SETTLEMENT_PANEL, .assetsName = "activitieSettlement", .notCloseTop = true, .showEffect = false},
    {.windowName = FESTIVAL_BOSS, .assetsName = "festivalBoss"},
    {.windowName = FESTIVAL_BOSS_REWARD, .assetsName = "festivalBossReward", .notCloseTop = true},
    {.windowName = FESTIVAL_BOSS_END, .assetsName = "festivalBossEnd", .notCloseTop = true},
    {.windowName = EXPLORE_VIEW, .assetsName = "explore"},
    {.windowName = HERO_STORY_PANEL, .assetsName = "heroStory"},
    {.windowName = HERO_STORY_CHAPTER_PANEL, .assetsName = "heroStoryChapter", .release = AFTER_BATTLE},
    {.windowName = BRONZE_STAGE_PANEL, .assetsName = "bronzeStage"},
    {.windowName = ACTIVITY_PANEL, .assetsName = "activitys", .release = AFTER_BATTLE},
    {.windowName = ADMINISTRATIVE_VIEW, .assetsName = "position"},
    {.windowName = DAILY_REWARD_PANEL, .assetsName = "dailyReward"},
    {.windowName = DAILY_REWARD_QUESTION_PANEL, .assetsName = "dailyRewardQuestion"},
    {.windowName = DAILY_REWARD_TASK_PANEL, .assetsName = "dailyRewardTask"},
    {.windowName = ACHIEVEMENT_VIEW, .assetsName = "achievement"},
    {.windowName = WEEKLY_REWARD_PANEL, .assetsName = "weeklyReward", .showEffect = false},
    {.windowName = VITALITY_PANEL, .assetsName = "vitality"},
    {.windowName = RETURN_PANEL, .assetsName = "returns", .showEffect = false, .bgAlpha = 0},
};
// clang-format on
}  // namespace

// Walks the table from its first row and compares the text of the names, not their addresses, so a
// name put together at run time is found too. Were two rows to bear the same name, the first would
// win and the second never be found. The pointer leads into the constant table: it stays good for
// the whole run and must not be freed.
const WindowConfig* RegistWindow::find(std::string_view name) {
  // The search relies on no order among the rows, so a new one may stand anywhere in the table.
  const auto found = std::ranges::find(windows, name, &WindowConfig::windowName);
  // Without a match the search ends on the address behind the last row, which mustn't be read. It
  // becomes a null pointer, so callers have to test the result before they use it.
  return found == std::end(windows) ? nullptr : found;
}

// A view of the table itself and no copy, valid for the whole run, in the order of the rows. It
// covers a row whether or not a maker was registered for it; WindowManager::boundNames tells which
// names have one. The names inside are views as well, of text that lasts as long as the program. A
// WindowConfig filled elsewhere has to see to that itself, since the window manager keeps the
// views and not the text.
std::span<const WindowConfig> RegistWindow::all() { return windows; }

// Cuts assetsName at its commas and makes a path of each piece: "chat,voiceSystem" gives two, in
// that order. A window without atlases gives an empty list, and the window manager then builds it
// without loading anything. The list is worked out anew at each call. Atlases are let go by
// calling this a second time, so it has to give the same paths as when they were loaded.
std::vector<std::string> WindowConfig::assetsList() const {
  std::vector<std::string> urls;
  // rest is what is still to be cut; only this view shrinks, and assetsName stays as it is. The
  // test comes before the first pass, so an empty assetsName adds no path at all instead of one
  // without a name.
  for (std::string_view rest = assetsName; !rest.empty();) {
    // Without a further comma find gives npos, the largest size_t, and the smaller value is then
    // the length of the rest: the last name reaches to its end. For "chat,voiceSystem" comma is 4
    // at first, then 11. Left as npos, it would wrap to 0 when 1 is added below, nothing would be
    // cut off and the loop would never end.
    const size_t comma = std::min(rest.find(','), rest.size());
    // A piece is taken as it stands: a blank after a comma would become part of the file name, and
    // two commas in a row would ask for an atlas without a name.
    urls.push_back(Asset::url + "ui/" + std::string(rest.substr(0, comma)) + Asset::SUFFIX);
    // The 1 takes the comma away with the name. After the last name there is none, and comma + 1
    // would be more than is left, which remove_prefix doesn't allow. Of the 16 characters in
    // "chat,voiceSystem" 5 go first, then min(12, 11) = 11, and the loop ends. A comma at the very
    // end adds no empty name.
    rest.remove_prefix(std::min(comma + 1, rest.size()));
  }
  return urls;
}
