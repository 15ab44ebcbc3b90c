#pragma once
#include "features/chat/window/ChatWindow.h"

// What the player's side says in the war, and the calls to arms; beside it the world's chat.
class AllianceBattleChatPanel : public ChatWindow {
 public:
  AllianceBattleChatPanel();

 protected:
  void open() override;
  void close() override;

 private:
  void read();
};
