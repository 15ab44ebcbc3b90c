/*
 * Runs the features' init functions one after another from a fixed table, with the decoding of the
 * data tables as one step among them. The position in the table outlives the call, so a call after
 * a failure resumes there. A standard exception does not reach the caller: it becomes the text in
 * fault, which must be looked at after each call. LoaderInitManager does so, shows the text, and
 * its retry leads back here through Game::start.
 */
#include "entry/FirstEnterGame.h"

#include <stdexcept>

#include "features/activity/Activity.h"
#include "features/adventures/beauties/Beauties.h"
#include "features/adventures/exploration/Exploration.h"
#include "features/adventures/tales/Tales.h"
#include "features/alliance/Alliance.h"
#include "features/alliance/arsenal/AllianceArsenal.h"
#include "features/alliance/barrack/AllianceBarrack.h"
#include "features/alliance/furnace/Furnace.h"
#include "features/alliance/shop/AllianceShop.h"
#include "features/alliance/storage/AllianceStorage.h"
#include "features/allianceBattle/AllianceBattle.h"
#include "features/battle/BattleFacade.h"
#include "features/battle/arming/Arming.h"
#include "features/battle/reports/BattleReports.h"
#include "features/battle/settlement/Settlement.h"
#include "features/boss/festivalBoss/FestivalBoss.h"
#include "features/boss/worldBoss/WorldBoss.h"
#include "features/chat/Chat.h"
#include "features/chat/voice/ChatVoice.h"
#include "features/city/City.h"
#include "features/city/arsenal/Arsenal.h"
#include "features/city/barrack/Barrack.h"
#include "features/city/build/CityWindows.h"
#include "features/daily/achievement/Achievement.h"
#include "features/daily/administrative/Administrative.h"
#include "features/daily/dailyReward/DailyReward.h"
#include "features/daily/returns/Returns.h"
#include "features/daily/vitality/Vitality.h"
#include "features/daily/weeklyReward/WeeklyReward.h"
#include "features/forging/Forging.h"
#include "features/forging/armoury/Armoury.h"
#include "features/forging/promote/EquipPromote.h"
#include "features/forging/select/SelectEquip.h"
#include "features/friends/Friends.h"
#include "features/growth/heroAdvance/HeroAdvance.h"
#include "features/growth/succeed/GrowthSucceed.h"
#include "features/growth/troopAdvance/TroopAdvance.h"
#include "features/growth/upGrade/UpGrade.h"
#include "features/growth/upQuality/UpQuality.h"
#include "features/growth/upStar/UpStar.h"
#include "features/guide/Guide.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "features/heroes/heroHome/HeroHome.h"
#include "features/heroes/military/Military.h"
#include "features/hud/MainFacade.h"
#include "features/ladder/Ladder.h"
#include "features/login/LoginFacade.h"
#include "features/login/creationRole/CreationRole.h"
#include "features/mail/Mail.h"
#include "features/match/MatchFacade.h"
#include "features/messageCard/MessageCard.h"
#include "features/plunder/Plunder.h"
#include "features/ranking/Ranking.h"
#include "features/reward/GetReward.h"
#include "features/settings/SettingFacade.h"
#include "features/snatch/Snatch.h"
#include "features/startAnimation/StartAnimationFacade.h"
#include "features/store/MysteryShop.h"
#include "features/store/Store.h"
#include "features/strive/Strive.h"
#include "features/task/Task.h"
#include "features/vip/Vip.h"
#include "features/webView/GameWebView.h"
#include "game/goods/GoodsFacade.h"
#include "game/shop/PriceAlerts.h"
#include "game/tables/Table.h"
#include "game/tips/TipsManager.h"
#include "game/window/Alert.h"

namespace {
// Gathers the names of all tables that decode() reports before it throws, so one message tells the
// whole damage. With A and B reported, the text ends in ": A B". With none reported, the step
// succeeds.
void decodeTables() {
  std::string damaged;
  for (const std::string& name : GameData::decode()) damaged += " " + name;
  if (!damaged.empty()) throw std::runtime_error("数据表缺失或损坏:" + damaged);
}

// Makes a row of the name as text, for the fault message, and the address of its init, which
// therefore must take no arguments and return nothing. The tables' row is written out by hand
// because it calls a local function.
#define FACADE(name) {#name, name::init}
// Who stands first hears first what several of them hear. Those below the tables may read them.
constexpr struct {
  // Used only to say which step failed; it has no influence on the order.
  const char* name;
  // Reports failure by throwing. A step that threw is called again from its beginning, so it must
  // bear being run a second time after stopping halfway.
  void (*init)();
} steps[] = {
    FACADE(MainFacade),
    FACADE(CityFacade),
    FACADE(StartAnimationFacade),
    FACADE(BattleFacade),
    FACADE(GoodsFacade),
    FACADE(Alert),
    FACADE(PriceAlert),
    FACADE(TipsManager),
    FACADE(GameWebView),
    FACADE(AllianceFacade),
    FACADE(VipFacade),
    {"GameData", decodeTables},
    FACADE(LoginFacade),
    FACADE(MilitaryFacade),
    FACADE(FunctionOpenFacade),
    FACADE(ExplorationFacade),
    FACADE(MatchFacade),
    FACADE(ArmingFacade),
    FACADE(GetRewardFacade),
    FACADE(ForgingFacade),
    FACADE(ArmouryFacade),
    FACADE(SelectEquipFacade),
    FACADE(StoreFacade),
    FACADE(AdministrativeFacade),
    FACADE(HeroHomeFacade),
    FACADE(CityWindows),
    FACADE(PvpMatchFacade),
    FACADE(HeroAdvanceFacade),
    FACADE(GrowthSucceedFacade),
    FACADE(SnatchFacade),
    FACADE(BarrackFacade),
    FACADE(SettlementFacade),
    FACADE(TaskFacade),
    FACADE(MysteryShopFacade),
    FACADE(EquipPromoteFacade),
    FACADE(UpGradeFacade),
    FACADE(UpQualityFacade),
    FACADE(SettingFacade),
    FACADE(TroopAdvanceFacade),
    FACADE(MailFacade),
    FACADE(MessageCardFacade),
    FACADE(RankingFacade),
    FACADE(StriveFacade),
    FACADE(ArsenalFacade),
    FACADE(BattleReports),
    FACADE(LadderFacade),
    FACADE(DailyRewardFacade),
    FACADE(LevelOpenFacade),
    FACADE(ChatFacade),
    FACADE(AchievementFacade),
    FACADE(WeeklyRewardFacade),
    FACADE(FriendFacade),
    FACADE(ActivityFacade),
    FACADE(VitalityFacade),
    FACADE(ReturnsFacade),
    FACADE(GuideFacade),
    FACADE(WorldBossFacade),
    FACADE(AllianceShopFacade),
    FACADE(VoiceSystemFacade),
    FACADE(CreationRoleFacade),
    FACADE(UpStarFacade),
    FACADE(AllianceStorageFacade),
    FACADE(AllianceBarrackFacade),
    FACADE(FestivalBossFacade),
    FACADE(HeroStoryFacade),
    FACADE(BronzeStageFacade),
    FACADE(AllianceArsenalFacade),
    FACADE(AllianceBattleFacade),
    FACADE(FurnaceFacade),
};
#undef FACADE
}  // namespace

void FirstEnterGame::initGame() {
  // Kept for the life of the process, so a step that has succeeded is not run again. Once it
  // equals the number of steps, a further call only clears fault.
  static size_t next = 0;
  // Cleared first, so that after a successful retry the old text does not still read as a failure.
  fault.clear();
  try {
    // next moves on only after init() has returned. If the tables fail, at index 11, it stays 11:
    // the eleven steps before are not repeated, and the next call begins with the tables.
    for (; next < std::size(steps); ++next) steps[next].init();
  } catch (const std::exception& error) {
    // next still points at the step that threw, so its name can be put before the reason.
    fault = std::string(steps[next].name) + ": " + error.what();
  }
}
