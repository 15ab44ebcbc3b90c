/*
 * Runs the campaign window: which set and chapter it shows, and how map, title, star bar and
 * chapter list follow. A change of chapter ends in showChapter(), which stores the chapter in the
 * data manager and redraws. updateChapterData() derives the chapter from the stage to act on,
 * while the arrows, the list and the end of a scroll name it themselves. Messages about stages,
 * chests and the chosen stage redraw their parts while the window is shown.
 */
#include "features/match/MatchPanel.h"

#include "features/match/MatchFacade.h"
#include "game/core/GameEvent.h"
#include "game/effects/ParticleType.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/MatchItemRule.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

namespace {
constexpr Seconds glideTime = 0.5;  // to where the map rests
MatchDataManager& data() { return MatchFacade::dataManager; }
}  // namespace

void MatchChapterListItem::update() {
  const ChapterRow& row = data<ChapterRow>();
  ground_.setAlpha(0.01f);
  number_.setText(row.chapterStr());
  name_.setText(row.chapterNameStr());
}

Ref<Image> MatchPanelUi::mirrored(std::string_view name) {
  auto image = UITools::createImage(name);
  // With the pivot on the right edge, a point at x lands on width - x, so the flipped picture
  // still fills 0 to width. Flipped about the left edge it would lie to the left of its place.
  image->setPivot(image->width(), 0);
  image->setScaleX(-1);
  return image;
}

MatchPanelUi::MatchPanelUi(Sprite& parent) : at(parent) {
  rewards.moveTo(0, h - MatchRewardViewUi::height);
  // It covers the whole window and would otherwise take the touches meant for the map and buttons
  // beneath.
  mask.setTouchable(false);
  chapters.moveTo(0, 35);
  chapters.setVisible(false);
  commonToggle.setGuideId("jy01");
  eliteToggle.setGuideId("jy02");
}

MatchPanel::MatchPanel() : BaseWindow({.type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
  showClose();  // on top of all
  closeBtn()->setGuideId("gz01");
  // No check of the ends here: gotoChapterId() ignores a chapter out of range.
  ui_.leftBtn.onClick = [this] { gotoChapterId(data().chapterId - 1); };
  ui_.rightBtn.onClick = [this] { gotoChapterId(data().chapterId + 1); };
  ui_.chapterBar.onClick = [this] { dropChapters(); };
  ui_.chapters.listScroll.onTap = [this](const ChapterRow& row) {
    GameSoundManager::getInstance().playTempSound(SoundType::button_sound);
    ui_.chapters.setVisible(false);
    gotoChapterId(row.chapterId);
  };
  sets_->onChange = [this](int index) { changeSet(index == 1); };
  ui_.pages.onComplete = [this] { scrollComplete(); };

  hearWhileShown(MatchMsg::UPDATE_MATCH_STEP, {this, [this] {
                                                 updateChapterData();
                                                 updateChapterList();
                                               }});
  hearWhileShown(MatchMsg::UPDATE_MATCH_REWARD, {this, [this] { ui_.rewards.updateReward(data().chapterId); }});
  hearWhileShown(MatchMsg::SELECT_MATCH_STEP, {this, [this](const Ref<MatchStepVo>& step) {
                                                 data().select(step);
                                                 ui_.pages.selectMatchStep(step.get());
                                               }});
}

void MatchPanel::open() {
  ui_.chapters.setVisible(false);
  // The flag turns true only with the reply, which then fills the chests through
  // UPDATE_MATCH_REWARD.
  if (!MatchFacade::rewardData.rewardInit) App::socket.send(P10401());
  // Must come before the toggle is set, because a requested stage may switch the set.
  if (openData().isList()) setGotoStepId(openData().at(0).to<int>());
  sets_->showIndex(data().chapterType == MatchStepType::ELITE);
  updateChapterData();
  updateChapterList();
  if (std::exchange(data().isNewSuccess, false)) cheer();
}

void MatchPanel::setGotoStepId(int stepId) const {
  const Ref<MatchStepVo> step = data().getMatchStepVo(stepId);
  // An unknown stage changes nothing, and the window opens where it would have without one.
  if (!step) return;
  // The set goes first, since the data manager keeps its opened and last stage by set.
  data().chapterType = step->config().type;
  data().select(step, true);
}

// Stages behind the fifth are brought in from the right.
void MatchPanel::updateChapterData() {
  constexpr int inViewAtFirst = 5;
  constexpr float perStage = 110;
  // Stage 8 starts at 110 * (8 - 5) = 330, stages 1 to 5 at 0. With no stage to act on, chapter 1
  // is shown from its left edge.
  const Ref<MatchStepVo> step = data().gotoVo();
  const float x = perStage * static_cast<float>(step ? std::max(0, step->config().stepIndex() - inViewAtFirst) : 0);
  showChapter(step ? step->config().chapterId : 1, MatchScroll::getCurrentChapterX(x, ui_.pages.area().w), true);
}

void MatchPanel::showChapter(int chapterId, float x, bool anew) {
  // Stored before the redraw: the arrows, the chapter list and the chest message all take the
  // chapter in focus from here. The x that is passed on counts from this chapter's own left edge.
  data().chapterId = chapterId;
  ui_.pages.matchOpen(chapterId, x, anew);
  ui_.rewards.updateReward(chapterId);
  const ChapterRow& row = chapterData.row(chapterId, data().chapterType);
  ui_.chapterText.setText(row.chapterStr());
  ui_.chapterName.setText(row.chapterNameStr());
  App::timer.doFrameOnce(2, [] { App::gameBus.sendMsg(TaskEvent::CONTINUE_GUIDE); });
}

void MatchPanel::gotoChapterId(int chapterId) {
  if (chapterId > 0 && chapterId <= data().getLastChapterId()) showChapter(chapterId, 0, false);
}

// It glides on until no two chapters share the screen; then the one in view is in focus, and its neighbours come beside it.
void MatchPanel::scrollComplete() {
  // A glide can still end after the window was closed.
  if (!isOpen()) return;
  const float x = ui_.pages.scrollPosition(), rest = MatchScroll::getCurrentChapterX(x, ui_.pages.area().w);
  // The comparison is exact, so a resting place has to map to itself; otherwise the gliding would
  // never end.
  if (rest != x) return ui_.pages.scrollToPosition(rest, glideTime);
  // The remainder turns the position on the whole strip into one within the chapter: were maps
  // 1000 wide, 2040 would give 40.
  showChapter(ui_.pages.chapterInView(), std::fmod(x, MatchItemRule::mapSize.x), false);
}

void MatchPanel::updateChapterList() {
  std::vector<ChapterRow> rows;
  // With no open chapter the bound is 0 and the list stays empty. A chapter without a row in this
  // set is left out.
  for (int chapter = 1; chapter <= data().getCurrentOpenChapterId(); ++chapter)
    if (const ChapterRow* row = chapterData.find(chapter, data().chapterType)) rows.push_back(*row);
  ui_.chapters.listScroll.setDataSource(rows);
}

// Down to where he is.
void MatchPanel::dropChapters() {
  updateChapterList();
  ui_.chapters.setVisible(!ui_.chapters.visible());
  // The rows start with chapter 1, so chapter 3 is item 2.
  ui_.chapters.listScroll.scrollToItem(data().chapterId - 1);
}

void MatchPanel::changeSet(bool isElite) {
  // isOpenElite() has told the player why, so only the toggle is put back; set and map stay as
  // they were.
  if (isElite && !data().isOpenElite()) return sets_->showIndex(0);
  ui_.chapters.setVisible(false);
  // Both updates below read the set from the data manager, so it has to change first.
  data().chapterType = isElite ? MatchStepType::ELITE : MatchStepType::NORMAL;
  updateChapterData();
  updateChapterList();
}

void MatchPanel::cheer() {
  ParticleEffectNew& effect = content().add(make<ParticleEffectNew>(ParticleType::MATCH_20034));
  effect.moveTo(ui_.w / 2, ui_.h / 2 - 100);
  effect.createParticle({&effect, &ParticleEffectNew::dispose});
}

void MatchPanel::close() {
  BaseWindow::close();
  // The stage window belongs to a stage of this map and must not stay behind alone.
  WindowManager::closeWindow(WindowName::MATCH_STEP_VIEW);
}

// What moves rests with the window.
void MatchPanel::clear() {
  // Otherwise the next opening without data would jump to the stage asked for this time.
  setOpenData({});
  ui_.pages.clear();
  ui_.rewards.stopAnime();
  MatchFacade::rewardData.isPlayBar = false;
}
