#include "features/daily/vitality/Vitality.h"

#include <algorithm>

#include "features/daily/vitality/VitalityPanel.h"
#include "features/hud/MainFacade.h"
#include "game/core/Due.h"
#include "game/core/ServerClock.h"
#include "game/tables/Daily.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GetAssetsManager.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Daily.h"

namespace {
constexpr uint32_t foodWindow = 4 * 3600, foodAmount = 5000;

void ask() { App::socket.send(P12100()); }

VitalityTaskVo freeFood(int id, const U12100& state) {
  VitalityTaskVo row{.id = id};
  row.task = id == VitalityTaskVo::noon ? "主公，每天中午<font color='#3FEB23'>12点</font>可以免费领取<font "
                                          "color='#FFA820'>5000</font>粮草哦，有4个小时的领取时间。"
                                        : "主公，每天下午<font color='#3FEB23'>18点</font>可以免费领取<font "
                                          "color='#FFA820'>5000</font>粮草哦，有4个小时的领取时间。";
  const auto told = std::ranges::find(state.foodEvent, static_cast<uint32_t>(id), &U12100FoodEvent::eventId);
  if (told != state.foodEvent.end()) row.foodTime = told->deadline, row.isGet = told->isGet;
  return row;
}

// The last that the server tells of an id counts.
template <class Told>
uint32_t toldOf(const std::vector<Told>& list, uint32_t Told::* id, int wanted, uint32_t Told::* value) {
  uint32_t found = 0;
  for (const Told& told : list)
    if (static_cast<int>(told.*id) == wanted) found = told.*value;
  return found;
}
}  // namespace

ServerTime VitalityTaskVo::opens() const { return {foodTime.seconds - std::min(foodTime.seconds, foodWindow)}; }

VitalityTaskVo::Food VitalityTaskVo::food() const {
  if (isGet) return Taken;
  if (foodTime <= ServerClock::now) return Missed;
  return opens() > ServerClock::now ? Early : Open;
}

void VitalityDataManager::vitalityInfoLoaded(const U12100& state) {
  VitalityVo& info = VitalityInfo.emplace();
  info.vitalityNum = static_cast<int>(state.point);
  for (const VitalityBoxConfig& row : activeReward.rows()) {
    const bool taken = toldOf(state.reward, &U12100Reward::rewardId, row.id, &U12100Reward::isGet);
    info.boxArr.push_back({row.id, row.need, taken, row.reward.list()});
  }
  for (const int id : {VitalityTaskVo::noon, VitalityTaskVo::evening}) info.taskArr.push_back(freeFood(id, state));
  for (const VitalityTaskConfig& row : dailyActive.rows()) {
    const uint32_t times = toldOf(state.event, &U12100Event::id, row.id, &U12100Event::curFinTimes);
    info.taskArr.push_back({.id = row.id,
                            .task = row.task,
                            .current = static_cast<int>(times),
                            .total = row.total,
                            .vitality = row.vitality,
                            .window = row.window,
                            .openLevel = row.openLevel});
  }
  std::ranges::stable_partition(info.taskArr, [](const VitalityTaskVo& task) { return task.current != task.total; });
  changed();
}

void VitalityDataManager::foodTaken(const U12101& reply) {
  if (!VitalityInfo) return;
  for (VitalityTaskVo& task : VitalityInfo->taskArr)
    if (task.id == static_cast<int>(reply.rewardId)) task.isGet = reply.isGet;
  changed();
}

void VitalityDataManager::boxTaken(const U12102& reply) {
  if (!VitalityInfo) return;
  for (VitalityBoxVo& box : VitalityInfo->boxArr)
    if (box.id == static_cast<int>(reply.rewardId)) box.isGet = reply.isGet;
  changed();
}

int VitalityDataManager::claimableCount() const {
  if (!VitalityInfo) return 0;
  const auto boxes = std::ranges::count_if(
      VitalityInfo->boxArr, [this](const VitalityBoxVo& box) { return !box.isGet && VitalityInfo->vitalityNum >= box.numNeed; });
  const auto food = std::ranges::count_if(
      VitalityInfo->taskArr, [](const VitalityTaskVo& task) { return task.isFood() && task.food() == VitalityTaskVo::Open; });
  return static_cast<int>(boxes + food);
}

void VitalityDataManager::markIcon() const {
  using namespace MainIconMsg;
  const int count = claimableCount();
  App::gameBus.sendMsg(count ? ADD_ICON_EFFECT : REMOVE_ICON_EFFECT, MainIconId::DAILY_VITALITY);
  App::gameBus.sendMsg(CHANGE_ICON_NUM, MainIconId::DAILY_VITALITY, count);
}

// Until free food opens, or is gone.
void VitalityDataManager::changed() {
  markIcon();
  App::gameBus.sendMsg(VitalityMsg::VITALITY_INFO_LOADED);
  std::optional<ServerTime> next;
  for (const VitalityTaskVo& task : VitalityInfo->taskArr) {
    for (const ServerTime moment : {task.opens(), task.foodTime})
      if (task.isFood() && moment > ServerClock::now) next = std::min(next.value_or(moment), moment);
  }
  if (next) Due::at(*next, {this, &VitalityDataManager::changed});
}

std::vector<RewardTuple> VitalityFacade::foodGift() { return {{.type = GoodsType::FOOD, .val1 = foodAmount}}; }
void VitalityFacade::foodCame() { GetAssetsManager::showGetAssetsEffect(foodGift()); }

void VitalityFacade::boxCame(const P12102& asked) {
  if (!dataManager.VitalityInfo) return;
  const auto box = std::ranges::find(dataManager.VitalityInfo->boxArr, static_cast<int>(asked.rewardId), &VitalityBoxVo::id);
  if (box != dataManager.VitalityInfo->boxArr.end()) GetAssetsManager::showGetAssetsEffect(box->reward);
}

void VitalityFacade::init() {
  systemOpen.whenOpen(SystemOpenType::DAILY_VITALITY, &ask);
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, {&dataManager, &VitalityDataManager::markIcon});
  App::socket.addCMD<U12100>([](const U12100& state) { dataManager.vitalityInfoLoaded(state); });
  App::socket.addCMD<U12101>([](const U12101& reply) { dataManager.foodTaken(reply); });
  App::socket.addCMD<U12102>([](const U12102& reply) {
    WindowManager::closeWindow(WindowName::GETREWARD_VIEW);
    dataManager.boxTaken(reply);
  });
  WindowManager::bind<VitalityPanel>(WindowName::VITALITY_PANEL);
}
