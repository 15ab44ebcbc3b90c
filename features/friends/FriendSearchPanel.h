#pragma once
#include "features/friends/Friends.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "runtime/text/TextInput.h"

class FriendSearchItem : public PlayerItem {  // data: FriendVo
 public:
  static constexpr Point size{690, 62};
  static constexpr Column columns[] = {{"玩家", 16, 278, Style::name},
                                       {"等级", 300, 90},
                                       {"联盟", 394, 166},
                                       {"声望", 566, 120, Style::body.brush(), "common/goods/small_medal"}};
  FriendSearchItem();
  void update() override;

 private:
  GameText& level_ = cell(columnOf(columns, "等级"));
  GameText& clan_ = cell(columnOf(columns, "联盟"));
  GameText& honor_ = cell(columnOf(columns, "声望"));
};

// Who asks to be a friend.
class FriendAddListItem : public ListRender {  // data: FriendVo
 public:
  static constexpr Point size{200, 135};
  FriendAddListItem();
  void update() override;

 private:
  Scale9Image& frame_ = add(UITools::createScale9Image("common/window/item_frame_0", {.w = size.x, .h = size.y}));
  GameText& words_ = add(UITools::createAutoTxt("", {.x = 10, .y = 8, .w = 180, .h = 74}, Style::note));
};

class FriendSearchPanel : public Shown<Sprite> {
 public:
  FriendSearchPanel();
  void update();

 private:
  void search();
  TextInput& name_;
  BitmapButton &search_, &random_;
  ScrollScreen &found_, &asking_;
};
