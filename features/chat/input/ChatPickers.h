#pragma once
#include "game/ui/DropDown.h"
#include "game/ui/UITools.h"

// Opens over an input row.
class ChatPicker : public DropDown {
 public:
  Action<const std::string&> onPick;

 protected:
  void pick(const std::string& text);
};

class FaceVIew : public ChatPicker {
 public:
  explicit FaceVIew(const std::string& skin);
  const char* kind() const override { return "FaceVIew"; }
};

class QuickView : public ChatPicker {
 public:
  explicit QuickView(const std::string& skin);
  const char* kind() const override { return "QuickView"; }
};
