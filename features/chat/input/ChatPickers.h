#pragma once
#include "game/ui/UITools.h"

// What opens over an input row to choose from. A touch beside it closes it, and is for nothing else.
class ChatPicker : public Sprite, public WayBack {
 public:
  Action<const std::string&> onPick;
  DisplayObject* hit(Point own) override;
  void touch(Touch& touch) override;
  bool stepBack() override { return removeFromParent(), true; }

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
