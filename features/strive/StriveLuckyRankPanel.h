/*
 * Declares a fixed table of ten rows and the panel that sets two of them side by side. The columns
 * hold no data of their own: the panel hands them the manager's lists on each refresh.
 */
#pragma once
#include "features/strive/Strive.h"
#include "game/ui/TabPanel.h"
#include "game/ui/UITools.h"

// Ten ranks that pay a bonus on their day.
class StriveLuckyColumn : public Sprite {
 public:
  static constexpr int rows = 10;
  static constexpr float width = 450;
  StriveLuckyColumn(const char* title, uint32_t colour);
  void show(const std::vector<U11703ListLucky>& lucky);

 private:
  // The constructor sets these pointers for all the rows to children it has added to the column,
  // so show() uses them without a null check.
  struct Row {
    GameText *idx, *name, *reward;
    Image* icon;
  } rows_[rows];
};

class StriveLuckyRankPanel : public TabPanel {
 public:
  StriveLuckyRankPanel();
  void panelRefresh() override;

 protected:
  void addedToStage() override;

 private:
  void ask();
  StriveLuckyColumn& yesterday_ = add(make<StriveLuckyColumn>("strive/label_Last", ColorUtils::BLUE));
  StriveLuckyColumn& today_ = add(make<StriveLuckyColumn>("strive/label_Rank", ColorUtils::ORANGE));
};
