#pragma once
#include "features/friends/FriendChatPanel.h"
#include "features/friends/FriendSearchPanel.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

// The player's friends and what they say; on the other tab those who could become friends.
class FriendView : public BaseWindow {
 public:
  FriendView();

 protected:
  void open() override;
  void close() override;

 private:
  enum { FRIENDS, ADD };
  void showTab(int index);
  void mark();

  GameTab& tab_;
  FriendChatPanel& chat_ = content().add(make<FriendChatPanel>());
  FriendSearchPanel& search_ = content().add(make<FriendSearchPanel>());
};
