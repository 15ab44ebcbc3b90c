/*
 * Shows a chapter's stars on a bar with the chests above it, and opens a chest's reward window.
 * The view creates one chest item for each star step in the table, once; updateReward() then hands
 * these same items the chests of whichever chapter is in focus. A tap remembers the chest as the
 * one shown and passes the window a callback that claims it through MatchFacade.
 */
#include "features/match/MatchRewardView.h"

#include "features/match/MatchFacade.h"
#include "features/reward/GetReward.h"
#include "game/core/StringTool.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
constexpr Point chestSize{67, 62};
}

MatchBoxItem::MatchBoxItem(const Ref<Sprite>& face)
    : BitmapButton(face),
      arrow_(face->add(UITools::createImage("match/icon_BoxArrow"))),
      chest_(face->add(UITools::createImage("match/disable_box"))),
      gleam_(add(make<EffectMark>("getReward", 25, MatchFacade::assetManager()))) {
  arrow_.moveTo((chestSize.x - arrow_.width()) / 2, chestSize.y - 4);
  arrow_.setTouchable(false);
  gleam_.moveTo(chestSize.x / 2, chestSize.y / 2);
  setPivot(chestSize.x / 2, chestSize.y / 2);
  // open() plays a sound of its own.
  playSound = false;
  onClick = [this] { open(); };
}

// A chapter may lack a chest that others have.
void MatchBoxItem::update(const MatchBoxVo& box, int star) {
  box_ = box;
  setVisible(box.config() != nullptr);
  const bool isReady = box.isReady(star);
  UITools::setTexture(chest_, box.state ? "match/open_box" : "match/disable_box");
  chest_.setAlpha(isReady ? 0 : 1);  // it still takes the touch
  gleam_.show(isReady);
  // The guide can point at a chest only while it gleams, so the entry comes and goes with the
  // gleam.
  if (gleam_.isShown()) GuideButtonManager::savePoint(id, *this);
  else GuideButtonManager::deleteButtonDic(id, *this);
}

void MatchBoxItem::open() {
  if (box_.state) return Message::show("您已领取过该奖励");
  const ChapterRewardRow* config = box_.config();
  if (!config) return;
  GameSoundManager::getInstance().playTempSound(SoundType::build_lev);
  MatchRewardDataManager& data = MatchFacade::rewardData;
  // Set before the window opens: when the claim succeeds, boxOpened() compares with it to decide
  // whether to close that window. A chest that isn't ready gets this far too, and the text names
  // the stars it needs.
  data.shownBox = box_;
  WindowManager::openWindow(WindowName::GETREWARD_VIEW,
                            GetReward{config->reward.list(),
                                      StringTool::changeTxt("关卡达到{0}星可领奖", box_.star),
                                      {&data, [box = box_](BitmapButton* button) { MatchFacade::openBox(box, button); }}});
}

MatchRewardView::MatchRewardView() {
  const std::vector<int>& stars = MatchRewardDataManager::getRewardStars();
  for (const int star : stars) {
    MatchBoxItem& box = *boxes_.emplace_back(&add(make<MatchBoxItem>()));
    // Multiplied before dividing, because these are whole numbers. With a bar 780 wide and a last
    // step of 30, the chest for 10 stars sits at 10 * 780 / 30 = 260. Chests match the bar's
    // filling as long as the last step equals MAX_STAR.
    const int step = star * static_cast<int>(ui_.barWidth) / stars.back();
    box.moveTo(MatchRewardViewUi::BAR_X + static_cast<float>(step) - 5, 16);
    // The new item is counted already, so the ids begin at gz02; gz01 is the close button of
    // MatchPanel.
    box.id = "gz0" + std::to_string(boxes_.size() + 1);  // the guide finds it once it can be claimed
    box.setName("box_" + std::to_string(star));
  }
  ui_.starBar.setMaxNum(MatchDataManager::MAX_STAR);
  ui_.starBar.setTouchable(false);
}

void MatchRewardView::updateReward(int chapterId) {
  const int star = MatchFacade::dataManager.getChapterTotalStar(chapterId);
  MatchFacade::rewardData.isPlayBar ? ui_.starBar.setValue(star) : ui_.starBar.jumpTo(star);
  ui_.starNum.setText(std::to_string(MatchRewardDataManager::getNextStarDiff(star)));
  ui_.getRewardTip.setVisible(star < MatchDataManager::MAX_STAR);
  ui_.successGetRewardTip.setVisible(star >= MatchDataManager::MAX_STAR);
  const std::vector<MatchBoxVo> boxes = MatchFacade::rewardData.boxVos(chapterId);
  // Both lists follow getRewardStars(), so they are equally long and the same index means the same
  // step.
  for (size_t i = 0; i < boxes_.size(); ++i) boxes_[i]->update(boxes[i], star);
}

void MatchRewardView::stopAnime() {
  // Nothing has to start the gleam again: the next updateReward() shows it where a chest is ready.
  for (const Ref<MatchBoxItem>& box : boxes_) box->stopAnime();
}
