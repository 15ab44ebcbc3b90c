/*
 * Plays back the report of a sweep as lines that appear one after another. open() turns each fight
 * into a few functions in playList_, without building a picture yet. nextOne() calls the next
 * function, puts its sprite below the earlier ones and sets a timer to call itself again once that
 * line's animation has run. When the list is used up, the close button appears. Closing leads back
 * to the map and stage windows that open() had closed.
 */
#include "features/match/MatchWipeOutPanel.h"

#include "game/card/GoodsHead.h"
#include "game/core/StringTool.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

using StringTool::changeTxt;

namespace {
constexpr Seconds popTime = 0.2;
constexpr float lineWidth = 520, gap = 5;

// It grows about its middle, once those before it stand.
void pop(DisplayObject& object, Seconds delay = 0) {
  const float scale = object.scaleX();
  const Rect box = object.area();
  object.setPivot(box.w / 2, box.h / 2);
  // Makes up for the pivot's move to the middle, so that the picture stays in place: one 100 wide
  // at scale 0.8 moves 40 to the right.
  object.moveTo(object.x() + scale * box.w / 2, object.y() + scale * box.h / 2);
  // A delayed object starts at nothing, so it can't be seen while it waits; one without delay
  // starts at half its size.
  object.setScale(delay.count > 0 ? 0 : scale / 2);
  Tween::to(object, popTime, {.scale = scale}).ease(Ease::outBack).delay(delay);
}
}  // namespace

MatchWipeOutPanel::MatchWipeOutPanel() : BaseWindow({.close = false, .type = WindowType::NON, .w = 574, .h = 448}) {
  ui_.closeBtn.setName("close"), ui_.closeBtn.leadsBack = true;
  ui_.closeBtn.playSound = false;
  ui_.closeBtn.onClick = [this] { onCloseHandler(); };
}

void MatchWipeOutPanel::open() {
  WindowManager::closeWindow(WindowName::MATCH_VIEW);
  WindowManager::closeWindow(WindowName::MATCH_STEP_VIEW);
  const U10509* report = openData().as<U10509>();
  if (!report) return WindowManager::closeWindow(windowName());
  ui_.closeBtn.setVisible(false);
  // The same window may open again, so the lines, the counter and the height all start anew.
  playList_.clear();
  played_ = 0, contentH_ = 0;
  for (size_t i = 0; i < report->resultList.size(); ++i) {
    const U10509ResultList& fight = report->resultList[i];
    playList_.emplace_back([i] { return title(i + 1); });
    // The fight is captured by value, so the line written later doesn't depend on the report still
    // being there.
    playList_.emplace_back([fight] { return resources(fight.coin, fight.useTroops); });
    if (!fight.dropList.empty())
      playList_.emplace_back([fight] { return rewards({fight.dropList.begin(), fight.dropList.end()}); });
    playList_.emplace_back(&separator);
  }
  playList_.emplace_back(&complete);
  nextOne();
}

void MatchWipeOutPanel::nextOne() {
  // The end of the chain: no new timer is set, and the way out appears.
  if (played_ == playList_.size()) return ui_.closeBtn.setVisible(true);
  const Line line = playList_[played_++]();
  line.view->setY(contentH_);
  ui_.scrollScreen.content().add(line.view);
  // A fight without drops takes 45 + 35 + 8 = 88 in height, gaps included; a single row of drops
  // adds 115.
  contentH_ += line.height + gap;
  if (contentH_ > ui_.scrollScreen.height()) ui_.scrollScreen.scrollToPosition(contentH_, 0.3);
  step_ = after(line.time, {this, &MatchWipeOutPanel::nextOne});
}

MatchWipeOutPanel::Line MatchWipeOutPanel::title(size_t fight) {
  // Plain digits stand in when there is no Chinese numeral for the number.
  const std::string known = StringTool::getChineseNumStr(static_cast<int>(fight));
  auto view = make<Sprite>();
  view->add(UITools::createImage("matchWipeOut/resource_bg", {.x = 7, .w = lineWidth}));
  pop(view->add(UITools::createTxt(changeTxt("第{0}战", known.empty() ? std::to_string(fight) : known),
                                   {.x = 167, .y = 4, .w = 200, .h = 34}, Style::name.sized(26).middle())));
  return {view, 40, popTime};
}

MatchWipeOutPanel::Line MatchWipeOutPanel::resources(int coin, int troops) {
  constexpr LabelStyle style = Style::body.sized(22).in(ColorUtils::YELLOW);
  auto view = make<Sprite>();
  pop(view->add(UITools::createTxt(changeTxt("获得：{0}银两", coin), {.x = 30, .w = 190, .h = 30}, style)));
  pop(view->add(UITools::createTxt(changeTxt("损失：{0}兵力", troops), {.x = 230, .w = 190, .h = 30}, style)), popTime);
  // The loss pops up only after the gain, so the line needs two pops, 0.4 seconds.
  return {view, 30, 2 * popTime.count};
}

MatchWipeOutPanel::Line MatchWipeOutPanel::rewards(const std::vector<RewardTuple>& drops) {
  constexpr float side = 0.8f * GoodsHead::side, rowHeight = 110;
  constexpr size_t perRow = 5;
  // Rounds up to whole rows: 7 drops make (7 + 4) / 5 = 2 rows, 220 high.
  const float height = rowHeight * static_cast<float>((drops.size() + perRow - 1) / perRow);
  auto view = make<Sprite>();
  view->add(UITools::createScale9Image("matchWipeOut/reward_bg", {.x = 5, .w = 525, .h = height}));
  for (size_t i = 0; i < drops.size(); ++i) {
    GoodsHead& head = view->add(UITools::createHead(
        {.x = 15 + 100 * static_cast<float>(i % perRow), .y = rowHeight * static_cast<float>(i / perRow), .w = side},
        {.openTips = true}));
    head.setReward(drops[i]);
    // The heads appear in turn, each waiting for those before it, so 7 drops take 1.4 seconds in
    // all.
    pop(head, popTime.count * static_cast<double>(i));
  }
  return {view, height, popTime.count * static_cast<double>(drops.size())};
}

MatchWipeOutPanel::Line MatchWipeOutPanel::separator() {
  auto view = make<Sprite>();
  Image& line = view->add(UITools::createImage("common/window/line_2", {.x = lineWidth, .w = lineWidth}));
  // Slides in from the right end of the line, from x 520 to 7.
  Tween::to(line, 0.1, {.x = 7});
  return {view, 3, 0.1};
}

MatchWipeOutPanel::Line MatchWipeOutPanel::complete() {
  auto view = make<Sprite>();
  pop(view->add(UITools::createImage("matchWipeOut/complete_img", {.x = 138, .scale = 0.85f})));
  return {view, 147, popTime};  // the report of one fight needs no scrolling
}

void MatchWipeOutPanel::clear() {
  // Otherwise a pending timer would go on writing lines into the closed window.
  step_.stop();
  ui_.scrollScreen.content().removeAll();
}

void MatchWipeOutPanel::onCloseHandler() {
  BaseWindow::onCloseHandler();
  WindowManager::openWindow(WindowName::MATCH_VIEW);
  WindowManager::openWindow(WindowName::MATCH_STEP_VIEW);
}
