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
  Image& onLineIcon_ = add(UITools::createImage("", {.x = 11, .y = 57}));
  GameText& level_ = add(UITools::createTxt("", {.x = 8, .y = 57, .w = 40, .h = 34}, Style::note.middle().brush().level()));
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
  void scrollToNews();  // else to whom he talks

 private:
  void updateLog();
  void choose(const FriendVo& friendVo);
  bool send(const std::string& text);

  static constexpr Box left{13, 112, 708, 446}, right{729, 112, 214, 446};
  Scale9Image& logGround_ = add(UITools::createScale9Image("common/window/input_bg", left));
  Scale9Image& friendsGround_ = add(UITools::createScale9Image("common/window/input_bg", right));
  Scale9Image& partnerGround_ =
      add(UITools::createScale9Image("common/window/gray_bg", {.x = left.x + 57, .y = left.y + 8, .w = 594, .h = 30}));
  GameText& partner_ = add(
      UITools::createTxt("", {.x = left.x, .y = left.y + 8, .w = left.w, .h = 30}, Style::name.middle().in(ColorUtils::YELLOW)));
  GameText& heading_ = add(UITools::createTxt("", {.x = right.x, .y = right.y + 8, .w = right.w, .h = 30},
                                              Style::body.middle().in(ColorUtils::YELLOW)));
  // In place of the lines
  Image& sign_ = add(UITools::createImage("friend/tattoo_bg", {.x = left.x + 234, .y = left.y + 66}));
  GameText& hint_ = add(
      UITools::createTxt("", {.x = left.x, .y = left.y + 322, .w = left.w, .h = 30}, Style::body.middle().in(ColorUtils::GREY)));
  ChatScroll& log_ = add(make<ChatScroll>(680.f, 390.f, Gap(8)));
  ScrollScreen& friends_ = add(UITools::createList<FriendMyListItem>(
      {.x = right.x + 5, .y = right.y + 44, .w = 206, .h = right.h - 52}, {.gap = 4, .none = "暂无好友"}));
  ChatInputItem& input_ = add(make<ChatInputItem>("friend"));
  ChatPause pause_{2000};
};
