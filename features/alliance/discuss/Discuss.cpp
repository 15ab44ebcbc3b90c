/*
 * Keeps what the server tells of the alliance's buildings and work queues, and decides whether a
 * building may be raised. Socket handlers store the data first and then announce it, so listeners
 * that read the manager find the new state. The building's own methods combine its level with its
 * table row and with the building it relies on. upLev() goes through these rules in turn and sends
 * a request if none objects.
 */
#include "features/alliance/discuss/Discuss.h"

#include <algorithm>

#include "features/alliance/Alliance.h"
#include "features/alliance/discuss/DiscussPanel.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/ui/TapTooMany.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
DiscussDataManager& data() { return DiscussFacade::dataManager; }
// Told of each successful upgrade; while it holds, upLev() drops further taps without a word.
TapTooMany raised;
}  // namespace

const DiscussBuildConfigs& DiscussBuildVo::config() const { return leagueBuild.row(baseId, lev); }
const DiscussBuildVo* DiscussBuildVo::relyBuildVo() const { return data().getBuildVo(config().relyBuild); }

// A missing row passes as released, so the card takes its text from noneTips(); isOpen() still
// keeps it closed, as it wants a baseId.
bool DiscussBuildVo::isReleased() const { return !config().baseId || config().maxLev > 0; }
bool DiscussBuildVo::isOpen() const {
  const DiscussBuildVo* rely = relyBuildVo();
  return config().baseId && rely && rely->lev >= config().openLev;
}
bool DiscussBuildVo::canUpLev() const {
  const DiscussBuildVo* rely = relyBuildVo();
  // The council hall is spared the comparison of levels, but it too needs a table row and a known
  // building to rely on.
  return config().baseId && rely && (id == AllianceBuildType::DISCUSS || rely->lev >= config().relyLev);
}

// Ask this when the building is closed or can't be raised: the last text is returned without
// checking relyLev again.
std::string DiscussBuildVo::noneTips() const {
  const DiscussBuildConfigs& row = config();
  const DiscussBuildVo* rely = relyBuildVo();
  if (!row.baseId || !rely) return "未开启";
  const std::string& name = rely->config().name;
  if (!isOpen()) return name + std::to_string(row.openLev) + "级开启";
  return StringTool::changeTxt("尊敬的联盟负责人，您联盟的{0}等级不够{1}级, 请先升级{2}", name, row.relyLev, name);
}

int DiscussBuildVo::sortNum() const {
  constexpr int order[] = {AllianceBuildType::DISCUSS, AllianceBuildType::STORAGE, AllianceBuildType::SHOP,
                           AllianceBuildType::ARSENAL, AllianceBuildType::BARRACK, AllianceBuildType::FORGING};
  const auto found = std::ranges::find(order, id);
  // Listed buildings rank from 1 to 6. Others get 0 and so come first, by id, because the map runs
  // by id and the sort is stable.
  return found == std::end(order) ? 0 : static_cast<int>(found - order) + 1;
}

std::vector<DiscussBuildVo> DiscussDataManager::buildList() const {
  std::vector<DiscussBuildVo> list;
  for (const auto& [id, building] : builds_) list.push_back(building);
  std::ranges::stable_sort(list, {}, &DiscussBuildVo::sortNum);
  return list;
}

const DiscussBuildVo* DiscussDataManager::getBuildVo(int id) const {
  const auto found = builds_.find(id);
  return found == builds_.end() ? nullptr : &found->second;
}

int64_t DiscussDataManager::totalTimer() const {
  int64_t total = 0;
  // The queues add up: 3600 seconds left in one and 7200 in another make 10800.
  for (const auto& [idx, queue] : queues_) total += ServerClock::left(queue.ts);
  return total;
}

void DiscussDataManager::seen(int id) {
  if (const auto found = builds_.find(id); found != builds_.end()) found->second.isUpLev = false;
}

void DiscussDataManager::setBuild(const U10350& told) {
  // The fourth field is left out and so becomes false: a full list marks nothing as newly raised,
  // while updateBuild() sets it. Buildings not mentioned stay as they were.
  for (const U10350BuildList& is : told.buildList)
    builds_[static_cast<int>(is.id)] = {static_cast<int>(is.id), static_cast<int>(is.baseId), static_cast<int>(is.lev)};
  setQueueList(told.queueList);
}

void DiscussDataManager::updateBuild(const U10351& told) {
  for (const U10351UpdateList& is : told.updateList)
    builds_[static_cast<int>(is.id)] = {static_cast<int>(is.id), static_cast<int>(is.baseId), static_cast<int>(is.lev), true};
}

void DiscussDataManager::setQueueList(const std::vector<WorkQueue>& queues) {
  // Merged by idx, so a queue that isn't mentioned keeps its last known end.
  for (const WorkQueue& queue : queues) queues_[queue.idx] = queue;
}

Request<P10353, U10353> DiscussFacade::upgrade{{.succeeded = [] { raised.changed(); }}};

void DiscussFacade::upLev(const DiscussBuildVo& building, BitmapButton* button) {
  const int post = GameManager::alliance.post;
  if (raised) return;
  // The limit is on the sum before the new work: at 85999 seconds another upgrade may still begin,
  // at 86000 none.
  if (data().totalTimer() >= DiscussDataManager::fullQueue)
    return Message::show("主公，目前联盟升级队列已满，请冷却后再进行升级");
  if (!GameManager::alliance) return;
  if (post != AlliancePost::DEPUTY && post != AlliancePost::LEADER) return Message::show("只有副盟主或盟主才能升级");
  if (building.isMaxLev()) return Message::show("尊敬的联盟负责人，已经升到最高等级");
  // Has to come after the test for the highest level, since noneTips() knows no reason of that
  // kind.
  if (!building.canUpLev()) return Message::show(building.noneTips());
  if (GameManager::alliance.coin < building.config().upAssets) return Message::show("尊敬的联盟负责人，您联盟的联盟物资不足");
  upgrade.send({.id = static_cast<uint32_t>(building.id)}, button);
}

void DiscussFacade::init() {
  App::socket.addCMD<U10350>([](const U10350& told) {
    if (!GameManager::alliance) return;  // an answer to who has left since
    data().setBuild(told);
    App::gameBus.sendMsg(DiscussMsg::BUILD_UPDATE);
    App::gameBus.sendMsg(DiscussMsg::QUEUE_UPDATE);
  });
  App::socket.addCMD<U10351>([](const U10351& told) {
    data().updateBuild(told);
    // This message carries no queues, so their update isn't announced here.
    App::gameBus.sendMsg(DiscussMsg::BUILD_UPDATE);
  });
  App::socket.addCMD<U10352>([](const U10352& told) {
    data().setQueueList(told.queueList);
    App::gameBus.sendMsg(DiscussMsg::QUEUE_UPDATE);
  });
  WindowManager::bind<DiscussPanel>(WindowName::ALLIANCE_DISCUSS);
}
