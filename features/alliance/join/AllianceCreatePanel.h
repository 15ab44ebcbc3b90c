#pragma once
#include "features/alliance/members/AllianceMySettingPanel.h"
#include "game/ui/TabPanel.h"

// Founds an alliance.
class AllianceCreatePanel : public TabPanel {
 public:
  AllianceCreatePanel();
  void panelRefresh() override {}

 private:
  void create();
  static constexpr int price = 10000;  // silver
  TextInput* name_;
  AllianceTermsForm& form_;
  BitmapButton& create_ = add(UITools::createBitmapButton("alliance/btn_creat", {.x = 398, .y = 556}));
};
