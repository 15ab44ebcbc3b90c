/*
 * Holds the stages the player has reached and works out which chapter and stage the map should go
 * to. Lists from the server pass through merge(), which adds unknown stages or updates known ones,
 * and UPDATE_MATCH_STEP then tells the map. For each stage type a Set remembers the open stage,
 * the last one visited and the one newly opened. Most queries look only at the current
 * chapterType, so their answers change with it.
 */
#include "features/match/MatchDataManager.h"

#include <algorithm>

#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/tables/Vip.h"
#include "game/ui/Message.h"

namespace {
constexpr size_t stagesAChapter = 10;

int lastNormalChapter() {
  int last = 0;
  for (const LevelRow& row : levelData.rows()) {
    if (row.type == MatchStepType::NORMAL) last = std::max(last, row.chapterId);
  }
  return last;
}
}  // namespace

// Never below 0, even if more attacks were made today than the table allows.
int MatchStepVo::dayAtkCnt() const { return std::max(0, config().dayCnt - static_cast<int>(data.dayAtkCnt)); }
int MatchStepVo::maxCanBuyCount() const { return vipData.count(VipFunctionType::MATCH_BUY_CNT); }
bool MatchStepVo::skipsAll() { return GameManager::playerVo->vipLev >= 8 || GameManager::playerVo->level >= 60; }
bool MatchStepVo::isSkip() const { return state() == HAS_THROUGH || skipsAll(); }

void MatchDataManager::merge(std::vector<U10400LevelList> list, bool isUpdate) {
  // In ascending order, so that the highest open stage is added last and is the one that stays in
  // its Set.
  std::ranges::sort(list, {}, &U10400LevelList::id);
  for (const U10400LevelList& data : list) {
    const Ref<MatchStepVo> known = getMatchStepVo(static_cast<int>(data.id));
    // A known stage is touched only by an update; the first list leaves its data as it is.
    if (!known) {
      add(data, isUpdate);
    } else if (isUpdate) {
      // The stars are summed before the data changes, so the flag is raised only when this update
      // completes the chapter, and not again for one already full.
      const int chapter = known->config().chapterId, before = getChapterTotalStar(chapter);
      // Changed in place, so whoever holds the stage sees the new data, and its buyCount is kept.
      known->data = data;
      if (before != MAX_STAR && getChapterTotalStar(chapter) == MAX_STAR) isNewSuccess = true;
    }
  }
}

void MatchDataManager::add(const U10400LevelList& data, bool isUpdate) {
  const LevelRow* config = levelData.find(static_cast<int>(data.id));
  // A stage that the table doesn't know is left out, so later code can rely on config() for what
  // is stored.
  if (!config) return;
  const Ref<MatchStepVo> step = matchSteps_[config->stepId] = make<MatchStepVo>();
  step->data = data;
  // A stage already passed, or not open yet, is stored but doesn't move the Set forward.
  if (step->state() != MatchStepVo::HAS_OPEN) return;
  const Ref<MatchStepVo>& waiting = getGotoStepVo();
  Set& set = sets_[config->type];
  // Only an update counts as newly opened. A waiting stage that is marked isHide is not pushed
  // aside by the next.
  if (isUpdate && (!waiting || !waiting->config().isHide)) set.opened = step;
  set.last = step;
  set.openChapter = config->chapterId, set.openStep = config->stepId;
}

// The map may be open before the stages come.
void MatchDataManager::setMatchStepList(std::vector<U10400LevelList> list) {
  merge(std::move(list), false);
  App::gameBus.sendMsg(MatchMsg::UPDATE_MATCH_STEP);
}

void MatchDataManager::changeMatchStepList(std::vector<U10400LevelList> list) {
  merge(std::move(list), true);
  App::gameBus.sendMsg(MatchMsg::UPDATE_MATCH_STEP);
}

void MatchDataManager::setMatchBuyData(const std::vector<U10402List>& list) {
  for (const U10402List& bought : list) {
    // Purchases for a stage that hasn't arrived are dropped, so the stages have to come first.
    if (const Ref<MatchStepVo> step = getMatchStepVo(static_cast<int>(bought.id)))
      step->buyCount = static_cast<int>(bought.buyCnt);
  }
}

Ref<MatchStepVo> MatchDataManager::getMatchStepVo(int stepId) const {
  const auto found = matchSteps_.find(stepId);
  return found == matchSteps_.end() ? nullptr : found->second;
}

std::vector<Ref<MatchStepVo>> MatchDataManager::getMatchChapterList(int chapterId) const {
  std::vector<Ref<MatchStepVo>> list;
  for (const auto& [id, step] : matchSteps_) {
    if (step->config().type == chapterType && step->config().chapterId == chapterId) list.push_back(step);
  }
  // The lock marks the place of the next stage: three stages get it as the fourth, ten get none.
  // An empty chapter shows it only if it is the last one to be reached.
  const bool more = list.empty() ? chapterId > 0 && chapterId == getLastChapterId() : list.size() < stagesAChapter;
  if (more) list.push_back(lock_);
  return list;
}

int MatchDataManager::getChapterTotalStar(int chapterId) const {
  int sum = 0;
  for (const auto& [id, step] : matchSteps_) {
    if (step->config().type == chapterType && step->config().chapterId == chapterId) sum += step->star();
  }
  return sum;
}

const MatchDataManager::Set& MatchDataManager::currentSet() const {
  // One lasting empty Set, so that a reference can be returned without adding an entry to the map
  // in a const method.
  static const Set none;
  const auto found = sets_.find(chapterType);
  return found == sets_.end() ? none : found->second;
}

Ref<MatchStepVo> MatchDataManager::farthest() const {
  Ref<MatchStepVo> farthest;
  for (const auto& [id, step] : matchSteps_) {
    // The last match wins, so this relies on matchSteps_ being walked in ascending order of id.
    if (step->config().type == chapterType) farthest = step;
  }
  return farthest;
}

int MatchDataManager::getCurrentOpenChapterId() const {
  // Chapter 0 means that no stage of this type is open; the farthest known stage then decides, and
  // without stages the result is 0.
  if (const int chapter = currentSet().openChapter) return chapter;
  const Ref<MatchStepVo> step = farthest();
  return step ? step->config().chapterId : 0;
}

int MatchDataManager::getLastChapterId() const {
  const int chapter = getCurrentOpenChapterId(), opened = currentSet().openStep;
  const Ref<MatchStepVo> step = opened ? getMatchStepVo(opened) : farthest();
  const bool isLastStage = step && step->config().stepIndex() == static_cast<int>(stagesAChapter);
  // The tenth stage brings the next chapter into view: from stage 10 of chapter 3 the answer is 4.
  // In the last normal chapter it stays, as none follows.
  return isLastStage && chapter != lastNormalChapter() ? chapter + 1 : chapter;
}

Ref<MatchStepVo> MatchDataManager::gotoVo() {
  const Set& set = sets_[chapterType];
  if (!set.opened && !set.last) return farthest();
  // Forgotten a frame later and not at once, since several maps may ask while they are being
  // refilled and should get the same answer.
  App::timer.doFrameOnce(1, {this, &MatchDataManager::forgetOpened});
  return set.opened ? set.opened : set.last;
}

void MatchDataManager::select(const Ref<MatchStepVo>& step, bool insteadOfOpened) {
  // Closed stages can't become the place to return to.
  if (!step || step->state() == MatchStepVo::NOT_OPENED) return;
  Set& set = sets_[step->config().type];
  set.last = step;
  // Otherwise a newly opened stage still goes before the selected one in gotoVo().
  if (insteadOfOpened) set.opened.reset();
}

// It opens with the first stage that is followed by one of the elite.
bool MatchDataManager::isOpenElite() const {
  // The first stage that opens an elite one decides alone; later ones are not looked at. If it
  // isn't passed, the player is told which stage is needed, so this is more than a silent query.
  for (const LevelRow& gate : levelData.rows()) {
    const std::vector<int32_t> opens = gate.actStr.list();
    const auto isElite = [](int32_t id) { return levelData.row(id).type == MatchStepType::ELITE; };
    if (std::ranges::none_of(opens, isElite)) continue;
    const Ref<MatchStepVo> step = getMatchStepVo(gate.stepId);
    if (step && step->state() == MatchStepVo::HAS_THROUGH) return true;
    Message::show(
        StringTool::changeTxt("需要通关第{0}章第{1}关{2}才可开通精英关卡", gate.chapterId, gate.stepIndex(), gate.stepName));
    return false;
  }
  return false;
}
