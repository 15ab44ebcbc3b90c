/*
 * Holds the fields of the founding form, whose contents are read only when create() runs.
 */
#pragma once
#include "features/alliance/members/AllianceMySettingPanel.h"
#include "game/ui/TabPanel.h"

// Founds an alliance.
class AllianceCreatePanel : public TabPanel {
 public:
  AllianceCreatePanel();
  // Nothing is redrawn, so what was typed stays.
  void panelRefresh() override {}

 private:
  void create();
  static constexpr int price = 10000;  // silver
  // Shared by the caption, the name field and the form. The caption ends at 210 + 112 = 322, just
  // before the field at 330.
  static constexpr float left = 210;
  Image& picture_ = add(UITools::createImage("alliance/founding", {.x = 20, .y = 116}));
  Scale9Image& field_ = add(UITools::createScale9Image("common/window/input_bg", {.x = left + 120, .y = 134, .w = 390, .h = 52}));
  TextInput& name_ = add(UITools::createTxtInput("", {.x = left + 130, .y = 138, .w = 370, .h = 44}, Style::name));
  AllianceTermsForm& form_ = add(make<AllianceTermsForm>("：", 96.f));
  BitmapButton& create_ = add(UITools::createBitmapButton("alliance/btn_creat", {.x = 398, .y = 556}));
};
