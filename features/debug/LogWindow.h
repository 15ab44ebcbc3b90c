#pragma once
#include "game/ui/BitmapButton.h"
#include "game/ui/ScrollView.h"

// What the game has said lately, for testers.
class LogWindow : public Sprite {
 public:
  static constexpr float width = 350;
  LogWindow();
  static void keep(const std::string& html);  // what is said before there is a window
  void addChatData(const std::string& html);
  void clear() { lines_->content().removeAll(), lines_->stack(); }
  const char* kind() const override { return "LogWindow"; }

 protected:
  void removedFromStage() override;

 private:
  void setLocked(bool locked);
  void showLast() { lines_->scrollToPosition(lines_->maxScrollPosition()); }

  Ref<ScrollView> lines_;
  Ref<BitmapButton2> lock_;
  bool locked_ = false;  // stays where the tester reads
};
