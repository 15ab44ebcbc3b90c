#pragma once
#include "features/daily/returns/Returns.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/effects/EffectMark.h"
#include "game/ui/ScrollScreen.h"
#include "game/window/BaseWindow.h"

struct ReturnUnfinishedItem : ListRender {  // data: UnfinishedVo
  static constexpr Point size{430, 64};
  ReturnUnfinishedItem();
  void update() override;

 private:
  GameText& left_ = add(UITools::createAutoTxt("", {.x = 6, .y = 4, .w = 316, .h = 28}, Style::body));
  GameText& desc_ = add(UITools::createTxt("", {.x = 6, .y = 33, .w = 310, .h = 24}, Style::note.in(ColorUtils::GREY)));
  Image& line_ = add(UITools::createImage("returns/line", {.y = 61}));
  BitmapButton& go_ = add(UITools::createBitmapButton("returns/btn_leaveFor", {.x = 322, .y = 8}));
};

struct ReturnCanGetItem : ListRender {  // data: ReturnTomorrowRewardVo
  static constexpr Point size{150, 138};
  ReturnCanGetItem();
  void update() override;
  void clean() override { shine_.show(false); }

 private:
  GameText& above_ = add(UITools::createTxt("", {.w = 150, .h = 24}, Style::note.middle()));
  BitmapButton& icon_ = add(UITools::createBitmapButton("common/main/mainIcon/icon_Mall", {.x = 32, .y = 20, .scale = 0.95f}));
  GameText& below_ = add(UITools::createTxt("", {.y = 114, .w = 150, .h = 24}, Style::note.middle().in(ColorUtils::YELLOW)));
  EffectMark& shine_ = add(make<EffectMark>("effect_icon", 25, ResidentAssetManager::instance()));
};

struct ReturnPanelUI {
  static constexpr float width = 960, height = 520;  // what is seen on every screen
  Sprite& at;
  Image& woman = at.add(UITools::createImage("common/task/woman", {.x = 30}));
  Image& notice = at.add(UITools::createImage("returns/notice", {.x = 204, .y = 14}));
  Image& board = at.add(UITools::createImage("returns/board", {.x = 448}));
  Image& unfinished = at.add(UITools::createImage("returns/unfinished", {.x = 478, .y = 10}));
  Image& line = at.add(UITools::createImage("returns/line", {.x = 478, .y = 48}));
  ScrollScreen& rows = at.add(UITools::createList<ReturnUnfinishedItem>(
      {.x = 478, .y = 54, .w = 430, .h = 198}, {.none = "恭喜主公，您今天已经完成了所有事情，你好厉害哦。"}));
  Image& canGetBG = at.add(UITools::createImage("returns/canGetBG", {.x = 458, .y = 274}));
  Image& canGet = at.add(UITools::createImage("returns/canGet", {.x = 478, .y = 276}));
  Image& down = at.add(UITools::createImage("returns/down", {.x = 858, .y = 284}));
  ScrollScreen& tiles = at.add(
      UITools::createList<ReturnCanGetItem>({.x = 458, .y = 308, .w = 470, .h = 138},
                                            {.layout = ScrollType::HORIZONTAL, .gap = 1, .centred = true, .stillIfFits = true}));
  BitmapButton& leave = at.add(UITools::createBitmapButton("returns/btn_leave", {.x = 500, .y = 462}));
  BitmapButton& stay = at.add(UITools::createBitmapButton("returns/btn_return", {.x = 706, .y = 462}));
};

// Asks whether the player really wants to go.
class ReturnPanel : public BaseWindow {
 public:
  ReturnPanel();

 protected:
  void open() override;

 private:
  void showRows();
  Image& ground_ = content().add(UITools::createImage("returns/returnBG"));
  Sprite& middle_ = content().add(make<Sprite>());
  ReturnPanelUI ui_{middle_};
};
