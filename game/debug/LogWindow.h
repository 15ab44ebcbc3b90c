#pragma once
#include "game/ui/ScrollView.h"

// What the game has said lately, for testers.
class LogWindow : public Sprite {
 public:
  static constexpr float width = 350;
  LogWindow();
  void addChatData(const std::string& html);
  void clear() { lines_->content().removeAll(), lines_->stack(); }
  const char* kind() const override { return "LogWindow"; }

 private:
  Ref<ScrollView> lines_;
  bool locked_ = false;  // stays where the tester reads
};
