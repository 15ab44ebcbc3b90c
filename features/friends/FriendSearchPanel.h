#pragma once
#include "features/friends/Friends.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "runtime/text/TextInput.h"

class FriendSearchItem : public PlayerItem {  // data: FriendVo
 public:
  static constexpr Point size{690, 62};
  FriendSearchItem();
  void update() override;

 private:
  GameText& level_ = add(UITools::createTxt("", {.x = 300, .y = 19, .w = 90, .h = 30}, Style::body.middle()));
  GameText& clan_ = add(UITools::createTxt("", {.x = 400, .y = 19, .w = 150, .h = 30}, Style::body.middle()));
  GameText& honor_ = add(UITools::createTxt("", {.x = 600, .y = 19, .w = 84, .h = 30}, Style::body.brush()));
};

// Who asks to be a friend.
class FriendAddListItem : public ListRender {  // data: FriendVo
 public:
  static constexpr Point size{200, 112};
  FriendAddListItem();
  void update() override;

 private:
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_0", {.w = size.x, .h = size.y}));
  GameText& words_ = add(UITools::createAutoTxt("", {.x = 10, .y = 8, .w = 180, .h = 50}, Style::note));
};

class FriendSearchPanel : public Shown<Sprite> {
 public:
  FriendSearchPanel();
  void update();

 private:
  void search();
  TextInput& name_;
  BitmapButton &search_, &random_;
  GameText& none_;
  ScrollScreen &found_, &asking_;
};
