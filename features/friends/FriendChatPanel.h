#pragma once
#include "features/chat/input/ChatInput.h"
#include "features/chat/rows/ChatRows.h"
#include "features/friends/Friends.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TanIcon.h"

// A friend: the first tap opens his log, the next one his menu.
class FriendMyListItem : public PlayerItem {  // data: FriendVo
 public:
  static constexpr Point size{204, 96};
  FriendMyListItem();
  void update() override;

 private:
  GameText& clan_ = add(UITools::createTxt("", {.x = 14, .y = 38, .w = 180, .h = 24}, Style::note));
  GameText& level_ = add(UITools::createTxt("", {.x = 14, .y = 64, .w = 70, .h = 24}, Style::note));
  GameText& honor_ = add(UITools::createTxt("", {.x = 118, .y = 64, .w = 80, .h = 24}, Style::note));
  TanIcon& news_ = add(make<TanIcon>(176.f, 2.f));
};

// A line of the log.
class FriendChatItem : public Shown<Sprite> {
 public:
  explicit FriendChatItem(const FriendChatVo& line);

 private:
  void tellAge();
  const FriendChatVo line_;
  GameText* head_ = nullptr;
};

class FriendChatPanel : public Shown<Sprite> {
 public:
  FriendChatPanel();
  void update();

 private:
  void updateLog();
  void choose(const FriendVo& friendVo);
  bool send(const std::string& text);

  GameText& partner_;
  GameText& heading_;
  Image& sign_;
  GameText& hint_;  // in place of the lines
  ChatScroll& log_;
  ScrollScreen& friends_;
  ChatInputItem& input_;
  ChatPause pause_{2000};
};
