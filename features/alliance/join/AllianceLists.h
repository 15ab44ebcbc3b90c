#pragma once
#include "features/alliance/members/AllianceMemberItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// An alliance in a list; a tap on the chosen one opens its menu.
class AllianceListItem : public ListRender {
 public:
  static constexpr Point size{906, 66};
  AllianceListItem();
  void update() override;
  void select(bool selected) override { chosen_.setVisible(selected); }
  void touch(Touch& touch) override;
  void clicked(const ButtonEvent& event) override;

 private:
  GameText& column(float x, float width, const LabelStyle& style);

  Scale9Image& ground_ = add(UITools::createScale9Image("common/window/item_frame_4", {.w = size.x, .h = size.y}));
  Scale9Image& chosen_ = add(UITools::createScale9Image("alliance/item_select", {.w = size.x, .h = size.y}));
  GameText &name_, &leader_, &members_, &state_, &honor_;
  bool wasChosen_ = false;
};

// Alliances, and in their place the one that the player looks at.
class AllianceListPanel : public TabPanel {
 public:
  void panelRefresh() override { lookAt(false), update(); }

 protected:
  AllianceListPanel(float listY, const char* none);
  virtual const std::vector<AllianceListItemVo>& alliances() const = 0;
  void update();

  Sprite& listPage_ = add(make<Sprite>());

 private:
  void lookAt(bool alliance);
  void showAlliance();

  const char* const none_;
  Sprite& heads_ = listPage_.add(make<Sprite>());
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
  TextInput* name_;
};
