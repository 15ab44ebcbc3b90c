#pragma once
#include "features/vip/Vip.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TanIcon.h"
#include "game/window/BaseWindow.h"

// A level as a picture.
struct VipFigure : Sprite {
  void show(int level) { UITools::setTexture(level_, "vip/lev" + std::to_string(level)); }

 private:
  Image& vip_ = add(UITools::createImage("vip/vip"));
  Image& level_ = add(UITools::createImage("", {.x = vip_.width()}));
};

// The tab of one level: whether its gift waits, and whether it is the one shown.
struct TabVo {
  int index = 0;
  bool isGet = false, isShown = false;
};
inline auto identityOf(const TabVo& is) { return is.index; }
struct TabButtonItem : ListRender {
  static constexpr Point size{150, 58};
  void update() override;

 private:
  Image& ground_ = add(make<Image>());
  VipFigure& level_ = add(make<VipFigure>());
  TanIcon& tan_ = add(make<TanIcon>(116.f, 2.f));
};

struct VipPanelUi {
  Sprite& at;
  Scale9Image& progressBg = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 200, .y = 66, .w = 736, .h = 108}));
  GameText& now = at.add(UITools::createTxt("当前:", {.x = 220, .y = 82, .w = 60, .h = 34}, Style::name));
  VipFigure& nowLevel = at.add(make<VipFigure>());
  GameText& progress = at.add(UITools::createTxt("升级进度：", {.x = 376, .y = 84, .w = 100, .h = 30}, Style::body));
  ProgressBar& bar = at.add(UITools::createBar({.x = 476, .y = 78, .w = 278}));
  GameText& next = at.add(UITools::createAutoTxt("", {.x = 220, .y = 126, .w = 520, .h = 30}, Style::body));
  Image& gold = at.add(UITools::createImage("common/goods/medium_gold", {.y = 117}));
  GameText& upTo = at.add(UITools::createTxt("升级到", {.y = 126, .w = 70, .h = 30}, Style::body));
  VipFigure& nextLevel = at.add(make<VipFigure>());
  GameText& note = at.add(UITools::createTxt("(活动返利不计入VIP升级经验中)", {.x = 220, .y = 150, .w = 520, .h = 22},
                                             Style::note.in(ColorUtils::GREY)));
  BitmapButton& recharge = at.add(UITools::createBitmapButton("vip/vipOpen", {.x = 762, .y = 90}));
  Scale9Image& tabBg = at.add(UITools::createScale9Image("vip/vipTabBG", {.x = 16, .y = 66, .w = 168, .h = 554}));
  ScrollScreen& tabs = at.add(UITools::createList<TabButtonItem>({.x = 24, .y = 74, .w = 152, .h = 538}, {.gap = 6}));
  Scale9Image& contentBg = at.add(UITools::createScale9Image("vip/vipContentBG", {.x = 200, .y = 184, .w = 736, .h = 436}));
  Image& heading = at.add(UITools::createImage("vip/vipInfoTitleBG", {.x = 218, .y = 194}));
  ScrollView& lines = at.add(UITools::createScroll({.x = 222, .y = 246, .w = 694, .h = 286}, {.gap = 3, .bar = true}));
  BitmapButton& gift = at.add(UITools::createBitmapButton("vip/vipGift", {.x = 488, .y = 546}));
};

// What each VIP level gives, and how far it is to the next.
class VipPanel : public BaseWindow {
 public:
  VipPanel();

 protected:
  void open() override;
  void clear() override;

 private:
  void select(int level);
  void updateTab();
  void updateTxt();
  void updateVip();

  VipPanelUi ui_{content()};
  Ref<ParticleEffectNew> glow_;
  int shown_ = 0;
};
