#pragma once
#include "features/activity/Activity.h"
#include "game/card/GoodsHead.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// What all pages begin with: a name, when it runs and what it is about.
struct ActivityPageUi {
  static constexpr float width = 730, height = 560;

  explicit ActivityPageUi(Sprite& at, std::string_view title = "") : at(at), usual_(title) { setTitle(""); }
  void setTitle(const std::string& titleRes);  // by the server; else the usual one
  void setTexts(const std::string& time, const std::string& desc);
  void show(const ActivitySubVo& sub, const std::string& more = "");

  Sprite& at;
  Image& titleBg = at.add(UITools::createImage("activitys/panelTitleBg", {.x = 165, .y = 8}));
  Image& title = at.add(make<Image>());
  GameText& activityTime = at.add(UITools::createAutoTxt("", {.x = 28, .y = 60, .w = 674, .h = 26}, Style::note));
  GameText& activityDesc = at.add(UITools::createAutoTxt("", {.x = 28, .y = 84, .w = 674, .h = 72}, Style::note));

 private:
  std::string usual_;
};

// A reward in a row of them.
struct ActivityRewardItem : ListRender {  // data: CommonItemVo
  static constexpr Point size{72, 92};
  void update() override;
  void clean() override { head_.cleanHead(); }

 private:
  GoodsHead& head_ = add(UITools::createHead({.x = 2, .y = 1, .w = 68}, {.openTips = true}));
};

namespace ActivityPage {
// The words over the columns of a list: where each begins, and its picture.
void addHeadings(Sprite& at, float y, std::initializer_list<std::pair<float, const char*>> columns);
template <std::ranges::input_range Elements>
void refill(ScrollScreen& list, const Elements& elements) {  // it stays where the player has scrolled to
  const float position = list.scrollPosition();
  list.setDataSource(elements);
  list.scrollToPosition(std::min(position, list.maxScrollPosition()));
}
}  // namespace ActivityPage
