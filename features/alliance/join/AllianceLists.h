/*
 * Declares the list of alliances with its page of details, and the two tabs built on it. A tab
 * differs from the other in where alliances() looks and in what makes it ask the server; drawing
 * and joining are left to the base.
 */
#pragma once
#include "features/alliance/members/AllianceMemberItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class AllianceListItem : public PlayerItem {  // data: AllianceListItemVo
 public:
  static constexpr Point size{906, 66};
  // The captions head the columns and also serve as keys: columnOf() looks up a cell's column by
  // the same text, so a caption must be changed in both places.
  static constexpr Column columns[] = {{"联盟名称", 20, 250, Style::name},
                                       {"盟主", 276, 190},
                                       {"成员", 470, 90, Style::body.middle().brush()},
                                       {"状态", 564, 160, Style::body.middle().in(ColorUtils::GREEN)},
                                       {"联盟声望", 736, 162, Style::name.brush(), "alliance/medalImage"}};
  AllianceListItem()
      : PlayerItem(size, {.chosen = "alliance/item_select", .name = columnOf(columns, "联盟名称"), .choosesFirst = true}) {}
  void update() override;

 private:
  GameText& leader_ = cell(columnOf(columns, "盟主"));
  GameText& members_ = cell(columnOf(columns, "成员"));
  GameText& state_ = cell(columnOf(columns, "状态"));
  GameText& honor_ = cell(columnOf(columns, "联盟声望"));
};

// Alliances, and in their place the one that the player looks at.
class AllianceListPanel : public TabPanel {
 public:
  // Coming back to the tab leaves any details that were open and shows the list again.
  void panelRefresh() override { lookAt(false), update(); }

 protected:
  AllianceListPanel(float listY, const char* none);
  // Gives the data manager's own vector by reference. It is pure virtual, so the base constructor
  // must not call update().
  virtual const std::vector<AllianceListItemVo>& alliances() const = 0;
  void update();

  // Must be declared before list_, whose initialiser adds to it; members are initialised in
  // declaration order. The same holds for page_ and what is added to it.
  Sprite& listPage_ = add(make<Sprite>());

 private:
  void lookAt(bool alliance);
  void showAlliance();

  ScrollScreen& list_;
  Sprite& page_ = add(make<Sprite>());
  AllianceHead& head_ = page_.add(make<AllianceHead>());
  ScrollScreen& members_ =
      page_.add(UITools::createList<AllianceMemberItem>({.x = 24, .y = 244, .w = 908, .h = 380}, {.gap = 4}));
  BitmapButton& join_ = page_.add(UITools::createBitmapButton("alliance/btn_zjjoin", {.x = 782, .y = 150}));
  BitmapButton& back_ = page_.add(UITools::createBitmapButton("common/window/btn_Back", {.x = 10, .y = 2}));
};

// Those that would take the player.
class AllianceJoinPanel : public AllianceListPanel {
 public:
  AllianceJoinPanel();
  void panelRefresh() override;

 private:
  const std::vector<AllianceListItemVo>& alliances() const override { return AllianceFacade::listDataManager.pushAllianceList; }
};

class AllianceSearchPanel : public AllianceListPanel {
 public:
  AllianceSearchPanel();

 private:
  const std::vector<AllianceListItemVo>& alliances() const override { return AllianceFacade::listDataManager.searchAllianceList; }
  void search();
  // Both pointers are set in the constructor's body, as listPage_ has to exist first.
  TextInput* name_;
  BitmapButton* search_;
};
