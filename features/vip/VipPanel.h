#pragma once
#include "features/vip/Vip.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TanIcon.h"
#include "game/window/BaseWindow.h"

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
  GameText& name_ = add(UITools::createTxt("", {.x = 6, .w = 134, .h = 56}, Style::name.middle().in(0xFFDF8C).level()));
  TanIcon& tan_ = add(make<TanIcon>(116.f, 2.f));
};

struct VipInfoTextItem : ListRender {
  static constexpr Point size{690, 46};
  void update() override { text_.setHtml(Html::markup(data<std::string>())); }

 private:
  GameText& text_ = add(UITools::createAutoTxt("", {.x = 14, .y = 8, .w = 670, .h = 32}, Style::body));
  Image& line_ = add(UITools::createImage("common/window/line_1", {.x = 10, .y = 42, .w = 670}));
};

struct VipPanelUi {
  Sprite& at;
  Scale9Image& progressBg = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 200, .y = 66, .w = 736, .h = 108}));
  GameText& now = at.add(UITools::createTxt("", {.x = 220, .y = 82, .w = 150, .h = 34}, Style::name.in(0xFFDF8C)));
  ProgressBar& bar = at.add(UITools::createBar({.x = 380, .y = 78, .w = 360}));
  GameText& next = at.add(UITools::createAutoTxt("", {.x = 220, .y = 126, .w = 520, .h = 30}, Style::body));
  GameText& note = at.add(UITools::createTxt("(活动返利不计入VIP升级经验中)", {.x = 220, .y = 150, .w = 520, .h = 22},
                                             Style::note.in(ColorUtils::GREY)));
  BitmapButton& recharge = at.add(UITools::createBitmapButton("vip/vipOpen", {.x = 762, .y = 90}));
  Scale9Image& tabBg = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 16, .y = 66, .w = 168, .h = 554}));
  ScrollScreen& tabs = at.add(UITools::createList<TabButtonItem>({.x = 24, .y = 74, .w = 152, .h = 538}, {.gap = 6}));
  Scale9Image& contentBg = at.add(UITools::createScale9Image("common/window/input_bg", {.x = 200, .y = 184, .w = 736, .h = 436}));
  GameText& heading = at.add(UITools::createTxt("", {.x = 220, .y = 196, .w = 480, .h = 40}, Style::title.in(0xFFDF8C)));
  ScrollScreen& lines = at.add(UITools::createList<VipInfoTextItem>({.x = 222, .y = 246, .w = 694, .h = 286}));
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
