#pragma once
#include "features/friends/Friends.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TapTooMany.h"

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
  BitmapButton& accept_ = add(UITools::createBitmapButton2("接受", {.x = 12, .y = 86, .w = 84, .h = 42}));
  BitmapButton& refuse_ = add(UITools::createBitmapButton2("拒绝", {.x = 104, .y = 86, .w = 84, .h = 42}));
};

class FriendSearchPanel : public Shown<Sprite> {
 public:
  FriendSearchPanel();
  void update();

 private:
  void search();
  bool mayAsk();  // once in two seconds, by whichever button

  TapTooMany asked_;
  Scale9Image& left_ = add(UITools::createScale9Image("common/window/input_bg", {.x = 13, .y = 112, .w = 708, .h = 510}));
  Scale9Image& right_ = add(UITools::createScale9Image("common/window/input_bg", {.x = 729, .y = 112, .w = 214, .h = 510}));
  Scale9Image& field_ = add(UITools::createScale9Image("common/window/input_bg", {.x = 28, .y = 126, .w = 380, .h = 50}));
  TextInput& name_ = add(UITools::createTxtInput("", {.x = 40, .y = 132, .w = 356, .h = 38}, Style::name));
  BitmapButton& search_ = add(UITools::createBitmapButton("friend/btn_search", {.x = 424, .y = 124}));
  BitmapButton& random_ = add(UITools::createBitmapButton("friend/btn_random", {.x = 568, .y = 124}));
  ScrollScreen& found_ = add(UITools::createList<FriendSearchItem>({.x = 22, .y = 250, .w = 692, .h = 364},
                                                                   {.gap = 4, .none = "输入名字寻找玩家，或看看推荐"}));
  ScrollScreen& asking_ =
      add(UITools::createList<FriendAddListItem>({.x = 736, .y = 156, .w = 202, .h = 460}, {.gap = 4, .none = "暂无申请"}));
};
