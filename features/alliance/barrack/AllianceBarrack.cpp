/*
 * Recruits troops for the alliance as a whole, paid from its coin. recruit() checks for a
 * hindrance, then hands over to Recruits::begin() with the sending and a way to check again.
 */
#include "features/alliance/barrack/AllianceBarrack.h"

#include "features/alliance/Alliance.h"
#include "features/alliance/barrack/AllianceBarrackPanel.h"
#include "features/alliance/discuss/Discuss.h"
#include "game/core/GameManager.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
Request<P10357, U10357> request;

// An empty text means that nothing stands in the way. Post, room and coin are checked in that
// order, so only the first hindrance is named.
std::string refusal(int kind) {
  const AllianceVo& mine = GameManager::alliance;
  const Recruits now = AllianceBarrackFacade::recruits();
  if (mine.post != AlliancePost::DEPUTY && mine.post != AlliancePost::LEADER) return "只有副盟主或盟主才能升级";
  if (now.full()) return "您的兵力已达上限，无法招募更多兵力！";
  if (mine.coin < AllianceBarrackFacade::price(now.troops(kind)))
    return "尊敬的联盟负责人，您联盟的物资不足，请待各位联盟成员捐献后再进行尝试";
  return "";
}
}  // namespace

int AllianceBarrackFacade::level() {
  const DiscussBuildVo* building = DiscussFacade::dataManager.getBuildVo(AllianceBuildType::BARRACK);
  // A building not known counts as level 0.
  return building ? building->lev : 0;
}

int AllianceBarrackFacade::capacity(int level) { return leagueVolume.row(AllianceBuildType::BARRACK, level).limit; }
Recruits AllianceBarrackFacade::recruits() { return {GameManager::alliance.troops, capacity(level())}; }

void AllianceBarrackFacade::recruit(int kind, BitmapButton* button) {
  if (const std::string why = refusal(kind); !why.empty()) return Message::show(why);
  // The button is held weakly, since it may be gone before the request is sent.
  const auto send = [kind, button = WeakRef<BitmapButton>(button)] {
    request.send({.type = static_cast<uint32_t>(kind)}, button.get());
  };
  recruits().begin(kind, {&DiscussFacade::dataManager, send},
                   [kind] { return std::pair(refusal(kind), recruits().overflows(kind)); });
}

void AllianceBarrackFacade::init() { WindowManager::bind<AllianceBarrackPanel>(WindowName::ALLIANCE_BARRACK); }
