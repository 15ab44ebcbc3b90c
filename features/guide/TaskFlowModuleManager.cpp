#include "features/guide/TaskFlowModuleManager.h"

#include "features/battle/arming/Arming.h"
#include "features/city/City.h"
#include "features/guide/functionOpen/FunctionOpen.h"
#include "features/hud/MainFacade.h"
#include "features/story/DialogueManager.h"
#include "features/task/Task.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/GameTab.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/LayerManager.h"
#include "game/window/GotoWindow.h"
#include "game/window/WindowManager.h"

namespace {
constexpr Milliseconds again = 50, cityStands = 100, claimLook = 200, talkTime = 5000;
constexpr int anyTab = 0, otherTab = 9;
constexpr int lastFeature = 99, restrainLesson = 100, armingLesson = 102;  // pop_fun
constexpr const char* maid = "card_10002";

std::string speakerName(const std::string& speaker) {
  if (speaker == maid) return "小蝉儿";
  if (speaker == "role") return GameManager::playerVo->playerName;
  return GoodsType::getRewardName(GoodsType::ITEM, toNumber(speaker));
}
}  // namespace

TaskFlowModuleManager& TaskFlowModuleManager::getInstance() {
  static TaskFlowModuleManager manager;
  return manager;
}

TaskFlowModuleManager::TaskFlowModuleManager() {
  flow_->add(arrow_);
  registerMsgs();
}

void TaskFlowModuleManager::registerMsgs() {
  GameBus& bus = App::gameBus;
  bus.registerMsg(TaskEvent::WINDOW_TO_GUIDE, {this, &TaskFlowModuleManager::targetWindowGuide});
  bus.registerMsg(TaskEvent::CONTINUE_GUIDE, {this, &TaskFlowModuleManager::scrollContinueGuide});
  bus.registerMsg(TaskMsg::GUIDE_RESTRAIN_COMPLETE, {this, &TaskFlowModuleManager::nextGuide});
  bus.registerMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE, {this, &TaskFlowModuleManager::functionOpened});
  bus.registerMsg(GameEvent::BUTTON_CLICK, {this, &TaskFlowModuleManager::pressed});
  bus.registerMsg(GameTab::TAB_EVENT, {this, [this](int index) {
                                         tab_ = index + 1;
                                         targetWindowGuide();
                                       }});
  bus.registerMsg(CityMsg::EXIT_CITY, {this, [this] {
                                         isInCity_ = false;
                                         clear();  // the new window stands a moment later
                                       }});
  bus.registerMsg(CityMsg::ENTER_CITY, {this, [this] {
                                          if (!std::exchange(isInCity_, true))
                                            App::timer.doOnce(cityStands, {this, &TaskFlowModuleManager::cityGuide});
                                        }});
}

const TaskActionRow* TaskFlowModuleManager::actionAt(size_t index) const {
  return index < list_.size() ? taskAction.find(list_[index]) : nullptr;
}

bool TaskFlowModuleManager::isHere(const TaskActionRow& action) const {
  const std::string_view screen = TaskUtils::getTaskUIName(action.ui_type_str);
  const std::string top = WindowManager::targetWindow();
  return screen == TaskUtils::CITY ? isInCity_ && top.empty() : !isInCity_ && screen == top;
}

// The first of the tab that is open or of no tab in particular; else the one that leads to the right tab. The city has no tabs.
std::optional<size_t> TaskFlowModuleManager::stepHere(bool withButton) const {
  const auto first = [&](auto fits) -> std::optional<size_t> {
    for (size_t i = 0; i < list_.size(); ++i) {
      const TaskActionRow* action = actionAt(i);
      if (action && isHere(*action) && fits(action->ui_label) && (!withButton || !action->button_id.empty())) return i;
    }
    return std::nullopt;
  };
  const auto direct = first([this](int label) { return isInCity_ || label == anyTab || label == tab_; });
  return direct ? direct : first([](int label) { return label == otherTab; });
}

void TaskFlowModuleManager::playMainTask(std::vector<int32_t> list, AtEnd atEnd, bool fromStart) {
  list_ = std::move(list);
  atEnd_ = atEnd;
  isSendToServer_ = false;
  index_ = fromStart ? 0 : stepHere().value_or(0);
  play();
}

void TaskFlowModuleManager::play() {
  clear();
  if (isHeld() || isSendToServer_ || list_.empty()) return;
  if (index_ >= list_.size()) return taskPlayFinish();
  if (const TaskActionRow* action = actionAt(index_)) show(*action);
}

void TaskFlowModuleManager::show(const TaskActionRow& action) {
  if (opened_.contains(action.pop_fun)) return nextGuide();
  const bool here = isHere(action);
  if (!action.pop_msg.empty() && here) playTalk(action);
  if (action.pop_fun > 0 && action.pop_fun <= lastFeature) {
    isFlying_ = true;
    opened_.insert(action.pop_fun);
    App::gameBus.sendMsg(FunctionOpenMsg::OPEN, action.pop_fun);
    const bool waits = isFlying_ && !FunctionOpenFacade::isShown();  // for the way home, which the next steps show
    if (waits) isFlying_ = false, nextGuide();
    return;
  }
  if (action.pop_fun == restrainLesson && here) App::gameBus.sendMsg(TaskMsg::GUIDE_RESTRAIN);
  if (action.pop_fun == armingLesson && here) App::gameBus.sendMsg(ArmingMsg::GUIDE_ARMING);
  if (action.button_id.empty()) return;
  if (GuideButtonManager::hadId(action.button_id)) scrollContinueGuide();
  else if (action.pop_msg.empty()) App::timer.doOnce(again, {this, &TaskFlowModuleManager::continueGuide});
}

// pop_type is who speaks and on which side: "{role,1}".
void TaskFlowModuleManager::playTalk(const TaskActionRow& action) {
  const auto groups = braceGroups(action.pop_type);
  const std::string speaker = groups.empty() || groups[0].empty() ? maid : groups[0][0];
  const bool right = !groups.empty() && groups[0].size() > 1 && toNumber(groups[0][1]) != static_cast<int>(DialogueDir::LEFT);
  LayerManager::guideLayer->add(talk_);
  DialogueManager::open({.assets = speaker,
                         .name = speakerName(speaker),
                         .content = action.pop_msg,
                         .dir = right ? DialogueDir::RIGHT : DialogueDir::LEFT,
                         .callBack = {this, [this, index = index_] { talkRead(index); }},
                         .delay = talkTime,
                         .parent = talk_.get()});
}

// What time has closed out of the player's sight he hasn't read: it is said again when he comes back.
void TaskFlowModuleManager::talkRead(size_t index) {
  if (index == index_ && talk_->onStage()) nextGuide();
}

void TaskFlowModuleManager::nextGuide() {
  ++index_;
  play();
}

void TaskFlowModuleManager::taskPlayFinish() {
  isSendToServer_ = atEnd_ != AtEnd::Complete;
  const AtEnd end = atEnd_;  // who hears of it may start another list
  if (end == AtEnd::Active) return App::gameBus.sendMsg(TaskEvent::TASK_NEED_ACTIVE);
  if (end != AtEnd::Complete) App::gameBus.sendMsg(TaskEvent::TASK_NEED_FINISH);
  if (end != AtEnd::Finish) App::gameBus.sendMsg(TaskEvent::TASK_MODULE_COMPLETE);
}

void TaskFlowModuleManager::targetWindowGuide() {
  if (isHeld()) return;
  clear();
  if (TaskFacade::claim) {
    App::timer.doOnce(claimLook, {this, &TaskFlowModuleManager::targetWindowGuide});
    return;
  }
  if (const auto step = stepHere()) index_ = *step, play();
}

// Its control isn't there yet. Another one of this screen may be.
void TaskFlowModuleManager::continueGuide() {
  if (const auto step = stepHere(true)) index_ = *step, play();
}

void TaskFlowModuleManager::cityGuide() {
  if (isInCity_ && App::isActivate) targetWindowGuide();
}

void TaskFlowModuleManager::scrollContinueGuide() {
  const TaskActionRow* action = actionAt(index_);
  if (!action || isHeld() || isSendToServer_ || !isHere(*action) || action->arrow_msg.empty() || action->button_id.empty())
    return;
  if (const int building = CityFacade::getGuided(action->button_id)) App::gameBus.sendMsg(CityMsg::SHOW_BUILDING, building);
  LayerManager::guideLayer->addAt(flow_, 0);
  arrow_->open(*action);
}

bool TaskFlowModuleManager::leadsTo(std::string_view button) const {
  return std::ranges::any_of(list_, [button](int32_t id) { return taskAction.row(id).button_id == button; });
}

void TaskFlowModuleManager::pressed(const std::string& id) {
  const TaskActionRow* action = actionAt(index_);
  if (!action || action->button_id != id || isHeld() || isSendToServer_) return;
  if (!id.empty() || isHere(*action)) nextGuide();
}

// The icon that has found its place says so too; what counts is the end of the flight.
void TaskFlowModuleManager::functionOpened() {
  if (FunctionOpenFacade::isShown()) return;
  if (std::exchange(isFlying_, false)) App::timer.doOnce(cityStands, {this, &TaskFlowModuleManager::nextGuide});
  else App::timer.doOnce(cityStands, {this, &TaskFlowModuleManager::targetWindowGuide});
}

bool TaskFlowModuleManager::isHeld() const { return isFlying_ || FunctionOpenFacade::isShown(); }

void TaskFlowModuleManager::clear() {
  App::timer.clearTimer({this, &TaskFlowModuleManager::continueGuide});
  arrow_->close();
  flow_->removeFromParent();
  talk_->removeFromParent();
}

void TaskFlowModuleManager::stop() {
  clear();
  list_.clear();
  index_ = 0;
}

void TaskFlowModuleManager::dispose() {
  stop();
  for (const auto method :
       {&TaskFlowModuleManager::cityGuide, &TaskFlowModuleManager::nextGuide, &TaskFlowModuleManager::targetWindowGuide})
    App::timer.clearTimer({this, method});
  opened_.clear();
  isFlying_ = isSendToServer_ = false;
}
