#pragma once
#include "features/activity/Activity.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// What all pages begin with: a name, when it runs and what it is about.
struct ActivityPageUi {
  static constexpr float width = 730, height = 560;

  explicit ActivityPageUi(Sprite& at, std::string_view title = "") : at(at), usual_(title) { setTitle(""); }
  void setTitle(const std::string& titleRes);  // by the server; else the usual one
  void setTexts(const Html& time, const Html& desc);
  void show(const ActivitySubVo& sub, const Html& more = "");

  Sprite& at;
  Image& titleBg = at.add(UITools::createImage("activitys/panelTitleBg", {.x = 165, .y = 8}));
  Image& title = at.add(make<Image>());
  GameText& activityTime = at.add(UITools::createAutoTxt("", {.x = 28, .y = 60, .w = 674, .h = 26}, Style::note));
  GameText& activityDesc = at.add(UITools::createAutoTxt("", {.x = 28, .y = 84, .w = 674, .h = 72}, Style::note));

 private:
  std::string usual_;
};

namespace ActivityPage {
// The words over the columns of a list: where each begins, and its picture.
void addHeadings(Sprite& at, float y, std::initializer_list<std::pair<float, const char*>> columns);
}  // namespace ActivityPage
