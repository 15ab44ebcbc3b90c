/*
 * Keeps what the server says about explorations and passes it on to the rest of the game. A state
 * replaces the counts and the list of waiting finds, a result is stored as the last one and added
 * to the records, and after either a message goes out on the game bus. The facade's init hooks up
 * these handlers, the window and the reminders of unfinished things, and asks for a state once the
 * feature opens. The panel reads the lists from the data manager when it hears the messages.
 */
#include "features/adventures/exploration/Exploration.h"

#include <algorithm>

#include "features/adventures/exploration/ExplorationPanel.h"
#include "features/city/City.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameManager.h"
#include "game/protocol/Vip.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "game/ui/TextUtils.h"
#include "game/window/GotoWindow.h"
#include "game/window/SystemOpen.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"

namespace {
ExplorationDataManager& data() { return ExplorationFacade::dataManager; }

// Hidden stages stand behind each other, the shop before them.
int typeIndex(const ExplorationListVo& find) {
  // Matters only between finds with the same ts: a higher index sorts later and so counts as
  // newer.
  switch (find.info().out_type) {
    case GoodsType::CONVERSTORE: return 1;
    case GoodsType::CUSTOMS: return 3;
    default: return 0;
  }
}

Html contentOf(const U11605& result) {
  Html text = ExplorationDataManager::gained;
  const auto add = [&text](const std::string& what, uint32_t amount) {
    // Zero amounts are left out. A result with no silver, no food and no talk therefore stays
    // exactly the gained text, and by that the panel knows which records to skip.
    if (amount) text += TextUtils::getColorHtml("#0abefd", what + std::to_string(amount)) + "  ";
  };
  add("白银", result.coin), add("粮草", result.food);
  const std::string& talk = explorationData.row(static_cast<int>(result.idx)).talk;
  return talk.empty() ? text : text + "<br>" + Html::markup(talk);
}

void stateCame(const U11600& state) {
  // The data must be set before the messages go out, since the listeners read it at once.
  data().setState(state);
  const auto stages = std::ranges::count_if(data().explorationList, &ExplorationListVo::isStage);
  // The icon counts explorations left and waiting stages together: 5 left and 2 stages show 7.
  App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::EXPLORE, static_cast<int>(state.cnt + stages));
  App::gameBus.sendMsg(ExplorationEvent::LIST_UPDATE);
}

void resultCame(const U11605& result) {
  // With ret zero neither the last result nor the records change.
  if (!result.ret) return;
  data().setResult(result);
  App::gameBus.sendMsg(ExplorationEvent::EXPLORE_SUCCEED);
}

void notExplored() { App::gameBus.sendMsg(ExplorationEvent::EXPLORE_REFUSED); }

void askForState() { App::socket.send(P11600()); }
}  // namespace

bool ExplorationListVo::isStage() const { return info().out_type == GoodsType::CUSTOMS; }

int ExplorationPanelVo::maxCnt() const {
  return ExplorationDataManager::initCnt + vipData.count(VipFunctionType::EXPLORATION_CNT);
}
int ExplorationPanelVo::maxBuyNum() const { return vipData.count(VipFunctionType::EXPLORATION_BUY_CNT); }

bool ExplorationPanelVo::ifBeyondCapacity() const {
  const PlayerVo& lord = GameManager::playerVo;
  // At hall level 10 grown is 50 + 100 = 150, so there must be room for 2 * 1150 = 2300 silver and
  // 2 * 400 = 800 food.
  const int level = CityFacade::dataManager.getBuildVo(BuildId::HALL).level, grown = 5 * level + level * level;
  return 2 * (grown + 1000) > lord->coinMax - lord->coinNum || 2 * (grown + 250) > lord->foodMax - lord->foodNum;
}

void ExplorationDataManager::setState(const U11600& state) {
  explorationVo = {static_cast<int>(state.cnt), static_cast<int>(state.dayBuyNum)};
  explorationList.clear();
  for (const U11600List& find : state.list) explorationList.push_back({find.idx, find.ts});
  // Sorting by ts leaves the newest find at the end, and slots relies on that to mark it.
  std::ranges::stable_sort(explorationList, {},
                           [](const ExplorationListVo& find) { return std::pair(find.ts, typeIndex(find)); });
}

void ExplorationDataManager::setResult(const U11605& result) {
  explorationResultVo = result;
  recordList.push_back(contentOf(result));
  // The sixteenth record pushes out the first.
  if (recordList.size() > mostRecords) recordList.pop_front();
}

bool ExplorationDataManager::hadStore() const {
  return std::ranges::any_of(explorationList,
                             [](const ExplorationListVo& find) { return find.info().out_type == GoodsType::SECRETSTORE; });
}

// The shop first, hidden stages from the fourth on.
std::vector<ExplorationSlot> ExplorationDataManager::slots() const {
  std::vector<ExplorationSlot> all(6);
  // Stages fill the slots from index 3 on, so three fit into the six; a fourth goes to index 6 and
  // the list grows to seven.
  size_t next = 3, newest = 0;
  for (const ExplorationListVo& find : explorationList) {
    // After the loop this holds the index that belongs to the last find in the list.
    newest = find.isStage() ? next++ : 0;
    all.resize(std::max(all.size(), next));
    if (find.isStage() || find.info().out_type == GoodsType::SECRETSTORE) all[newest].find = find;
  }
  if (!explorationList.empty()) all[newest].isNewest = true;
  return all;
}

// A refusal and a missing answer both end in the same message, so the panel needs only one way to
// stop.
Request<P11605, U11600, U11605> ExplorationFacade::explore{
    {.refused = notExplored, .unanswered = notExplored, .anyButZero = true, .quiet = true}};
Request<P11606, U11600, U11606> ExplorationFacade::buy;

void ExplorationFacade::init() {
  systemOpen.whenOpen(SystemOpenType::EXPLORE, &askForState);
  App::socket.addCMD<U11600>(&stateCame);
  App::socket.addCMD<U11605>(&resultCame);
  App::socket.addCMD<U11401>([](const U11401&) {  // on a higher VIP level he may explore more often, from now on
    if (systemOpen.isOpen(SystemOpenType::EXPLORE)) askForState();
  });
  WindowManager::bind<ExplorationPanel>(WindowName::EXPLORE_VIEW);
  // Zero is reported until the first state has come.
  Unfinished::bind(TaskWindowType::EXPLORE, [] { return data().explorationVo ? data().explorationVo->cnt : 0; });
  Unfinished::bind(TaskWindowType::MYSTERYSHOP, [] { return data().hadStore() ? GameManager::playerVo->fToken : 0; });
}
