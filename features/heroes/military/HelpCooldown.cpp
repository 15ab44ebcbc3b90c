#include "features/heroes/military/HelpCooldown.h"

#include "features/heroes/military/Military.h"
#include "game/core/GameManager.h"
#include "game/protocol/AllianceSupport.h"
#include "game/tables/Vip.h"
#include "game/ui/Message.h"
#include "game/window/Privileges.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/Heroes.h"

namespace {
Request<P10839, U10839> ending;

void offerToEnd() {
  const auto bought = [] {
    const MilitaryDataManager& army = MilitaryFacade::dataManager;
    return army.canHelp() ? std::nullopt : std::optional(army.dayBuyCnt);
  };
  Privileges::offerMore(
      {.question = "您是否确定花费{0}钻石购买清除求援cd？这是今日的第{2}次购买，当前VIP等级每日购买次数上限是{3}次",
       .firstPrice = 20,
       .dearer = 20,
       .most = vipData.count(VipFunctionType::CLAN_CLEAN_CD),
       .bought = bought},
      [] { ending.send({}); });
}
}  // namespace

void HelpCooldown::ask() {
  if (!MilitaryFacade::dataManager.canHelp()) return offerToEnd();
  const bool joined{GameManager::alliance};
  if (!joined) Message::show("主公，您目前没有加入任何联盟，请加入联盟后再进行尝试");
  const char* window = joined ? WindowName::ALLIANCEASK_SUPPORT_VIEW : WindowName::ALLIANCE_VIEW;
  WindowManager::openWindow(window, {}, WindowName::MILITARY_VIEW);
}
