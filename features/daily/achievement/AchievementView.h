/*
 * Declares the achievement window and its list items along with their layouts. Each layout struct
 * builds its children in its member initialisers, on the sprite handed to it: the item passes
 * itself, the window its content. An item's data is only an index, so it keeps no achievement of
 * its own and must be updated when the list changes.
 */
#pragma once
#include "features/daily/achievement/Achievement.h"
#include "game/card/StarRow.h"
#include "game/effects/AchievementItemEffect.h"
#include "game/list/ClaimItem.h"
#include "game/ui/GameTab.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct AchievementItemUi {
  // Both the star row and the glow are placed from this and from row.pitch, so they stay in line
  // when the numbers change.
  static constexpr float firstStar = 300;
  static constexpr StarRow::Options row{.places = 5, .pitch = 30};
  Sprite& at;
  GameText& name = at.add(UITools::createTxt("", {.x = 20, .y = 14, .w = 270, .h = 36}, Style::name));
  StarRow& stars = at.add(UITools::createStars("achievement/icon_Star", "", {firstStar, 14}, row));
  GameText& desc = at.add(UITools::createTxt("", {.x = 20, .y = 62, .w = 440, .h = 30}, Style::body.in(ColorUtils::GREY)));
  GameText& reward = at.add(UITools::createTxt("", {.x = 474, .y = 40, .w = 180, .h = 30}, Style::body.in(ColorUtils::GOLD)));
  Image& icon = at.add(UITools::createImage("", {.y = 39}));
  BitmapButton& go = at.add(UITools::createBitmapButton("achievement/icon_Goto", {.x = 670, .y = 29}));
};

class AchievementItem : public ClaimItem {  // data: its place in the manager's list
 public:
  static constexpr Point size{930, 110};
  AchievementItem();

 protected:
  void update() override;
  // An item can be cleaned in the middle of a glow. Ending it here resets the flag, or the next
  // update() would return without drawing.
  void clean() override { endGlow(); }
  void claim(BitmapButton& button) override;

 private:
  // Returns a copy, which stays valid even if the manager's list is replaced.
  AchievementVo one() const;
  void showReward(const std::vector<RewardTuple>& rewards);
  void playEffect(int id);
  void endGlow();
  void goThere() const;

  AchievementItemUi ui_{*this};
  // Held by the item and added as a child only while it plays, so one effect serves again and
  // again.
  Ref<AchievementItemEffect> glow_ = make<AchievementItemEffect>();
  bool glows_ = false;  // what comes next waits for its end
};

struct AchievementViewUi {
  Sprite& at;
  // The tab's index is compared with the table's tabType, so the order here matters, and the
  // number of tabs must agree with achievementTypes.
  GameTab& tab = at.add(UITools::createTab({{"achievement/label_Battle"},
                                            {"achievement/label_Build"},
                                            {"achievement/label_Hero"},
                                            {"achievement/label_Eqm"},
                                            {"achievement/label_Social"}}));
  Scale9Image& ground = at.add(UITools::createScale9Image("common/window/panel_frame_1", {.x = 8, .y = 109, .w = 940, .h = 520}));
  ScrollScreen& list =
      at.add(UITools::createList<AchievementItem>({.x = 13, .y = 116, .w = 930, .h = 460}, {.gap = 6, .none = "暂无此类成就"}));
  GameText& count =
      at.add(UITools::createTxt("已获得成就", {.x = 13, .y = 584, .w = 930, .h = 36}, Style::body.middle().in(ColorUtils::GOLD)));
};

// Long-term goals, sorted by what they are about.
class AchievementView : public BaseWindow {
 public:
  AchievementView();

 protected:
  void open() override;

 private:
  void showTab(int index);
  void showCount();
  void updateAchievement();
  AchievementViewUi ui_{content()};
};
