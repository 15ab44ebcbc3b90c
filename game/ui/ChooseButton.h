#pragma once
#include "game/ui/UITools.h"

// A left and a right arrow around a choice: one of several labels, or a number that can be typed too.
class ChooseButton : public Sprite {
 public:
  explicit ChooseButton(std::vector<std::string> labels);
  explicit ChooseButton(int step);

  Action<int> onChange;  // by the arrows
  int index() const;     // of the label, or the number
  bool isEmpty() const;  // the number has been wiped out
  void setIndex(int index);
  const char* kind() const override { return "ChooseButton"; }

 private:
  void build();
  void stepBy(int direction);

  std::vector<std::string> labels_;
  int step_ = 1, index_ = 0;
  Ref<GameText> label_;
  Ref<TextInput> input_;
};

namespace UITools {
Ref<ChooseButton> createChooser(std::vector<std::string> labels, const Box& box);
Ref<ChooseButton> createNumberChooser(const Box& box, int step = 100);
}  // namespace UITools
