#pragma once
#include "game/ui/UITools.h"

// A button that stays in or out.
class ToggleButton : public BitmapButton {
 public:
  struct Faces {
    std::string_view off, on;
  };
  ToggleButton(const Faces& faces, float w, float h);  // 0: as large as the picture

  Action<bool> onChange;  // whenever it is set, by a tap or by the program
  bool selected() const { return selected_; }
  void setSelected(bool selected);
  void showSelected(bool selected);  // changes its face and tells nobody

  void clicked(const ButtonEvent& event) override;
  const char* kind() const override { return "ToggleButton"; }

 protected:
  void tellGuide() override {}  // once it has changed, by click()

 private:
  friend class TogglePool;
  std::string off_, on_;
  bool selected_ = false;
  Callback<ToggleButton*> tellPool_;
};

// Toggles of which exactly one is on; a tap on that one leaves it on and is told all the same.
class TogglePool : public Object {
 public:
  TogglePool(std::initializer_list<std::reference_wrapper<ToggleButton>> buttons);  // the first is on

  Action<int> onChange;
  int index() const { return index_; }
  void setIndex(int index);
  void showIndex(int index);  // tells nobody

 private:
  void changed(ToggleButton* button);
  std::vector<WeakRef<ToggleButton>> buttons_;
  int index_ = 0;
};

namespace UITools {
Ref<ToggleButton> createToggle(const ToggleButton::Faces& faces, const Box& box = {});
Ref<ToggleButton> createTextToggle(std::string_view label, const Box& box = {});  // the common one
Ref<ToggleButton> createCheckBox(const Box& box = {});
}  // namespace UITools
