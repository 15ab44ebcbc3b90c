#pragma once
#include "game/ui/ChooseButton.h"
#include "game/window/BaseWindow.h"

// How others come in, and what the alliance says of itself.
struct AllianceTermsForm : Sprite {
  AllianceTermsForm(const std::string& colon, float wordsHigh);  // behind the captions
  Scale9Image& field;
  TextInput& contentTxt;
  ChooseButton &choose1, &choose2;  // who may come in, and with how much honour
};

class AllianceMySettingPanel : public BaseWindow {
 public:
  AllianceMySettingPanel();

 protected:
  void open() override;

 private:
  void save();

  GameText& name_ = content().add(UITools::createTxt("", {.x = 150, .y = 76, .w = 400, .h = 34}, Style::name));
  AllianceTermsForm& form_ = content().add(make<AllianceTermsForm>("", 124.f));
  BitmapButton& save_ = content().add(UITools::createBitmapButton("allianceMySetting/btn_saveSetting", {.x = 216, .y = 408}));
};
