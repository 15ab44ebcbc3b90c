/*
 * Lays out a tab with a head, a scrolling member list and two buttons; each part is built and
 * added by its own field initialiser, so reordering the fields reorders the children.
 */
#pragma once
#include "features/alliance/members/AllianceMemberItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

// The player's alliance and its members.
class AllianceMyPanel : public TabPanel {
 public:
  AllianceMyPanel();
  void panelRefresh() override;

 private:
  void askToQuit();

  AllianceHead& head_ = add(make<AllianceHead>());
  ScrollScreen& members_ = add(UITools::createList<AllianceMemberItem>({.x = 24, .y = 244, .w = 908, .h = 380}, {.gap = 4}));
  BitmapButton& setting_ = add(UITools::createBitmapButton("alliance/btn_setting", {.x = 792, .y = 134}));
  BitmapButton& quit_ = add(UITools::createBitmapButton("alliance/btn_quit", {.x = 792, .y = 182}));
};
