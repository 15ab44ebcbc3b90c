/*
 * Draws a building's bars as a column in its row of the building list. update throws the old bars
 * away and makes new ones from getBuildBarList, so it has to be called again after a change. A bar
 * is finished in its constructor and keeps no link to the data.
 */
#include "features/city/BuildCapacityView.h"

#include "game/ui/UITools.h"

namespace {
constexpr float fullBar = 180, barHeight = 60;  // each with the room around it
constexpr float left = 5, middle = 277.5;       // of the stack in the row

class BuildCapacityBar : public Sprite {
 public:
  explicit BuildCapacityBar(const BuildBarVo& bar) {
    add(UITools::createImage(bar.iconTexture, {.y = 8}));
    add(UITools::createImage("build/bar_Bg", {.x = 47, .y = 30}));
    // The share with the next level goes in first and the present one covers it, so only the gain
    // sticks out: 50 + 25 of 100 gives a width of 135 under one of 90.
    addFill("build/bar_Push", bar.pushBarPercentage());
    addFill("build/bar", bar.barPercentage());
    add(UITools::createTxt(bar.barTxt(), {.x = 49, .y = 7, .w = 183, .h = 22}, Style::note));
    if (bar.addValue <= 0) return;
    add(UITools::createImage("build/gain_Bg", {.x = 144.5, .y = 34}));
    add(UITools::createImage("build/icon_Up", {.x = 152, .y = 28, .scale = 0.8f}));
    GameText& gain = add(UITools::createTxt(std::to_string(bar.addValue), {.x = 175, .y = 31, .w = 54, .h = 22},
                                            Style::note.in(ColorUtils::GREEN)));
    gain.setEdge(onPictures);
  }

 private:
  void addFill(const char* texture, double share) {
    if (share > 0) add(UITools::createImage(texture, {.x = 49.5, .y = 34, .w = fullBar * static_cast<float>(share)}));
  }
};
}  // namespace

void BuildCapacityView::update(const CityBuildVo& building) {
  removeAll();
  const std::vector<BuildBarVo> bars = getBuildBarList(building);
  const float gap = bars.size() == 2 ? 5 : bars.size() == 3 ? -5 : 0, pitch = barHeight + gap;
  // There is one gap fewer than bars: three give 55 * 3 + 5 = 170, so the first starts at 277.5 -
  // 85 = 192.5.
  const float length = pitch * static_cast<float>(bars.size()) - gap;
  for (size_t i = 0; i < bars.size(); ++i)
    add(make<BuildCapacityBar>(bars[i])).moveTo(left, middle - length / 2 + pitch * static_cast<float>(i));
}
