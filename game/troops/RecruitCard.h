#pragma once
#include "game/ui/UITools.h"
#include "game/window/Alert.h"

// What barracks hold, of the city or of the alliance, and the three ways to fill them: by a tenth, by half, or to the brim.
struct Recruits {
  enum Kind { tenth = 1, half, all };
  int64_t held = 0, most = 0;

  bool full() const { return held >= most; }
  int64_t troops(int kind) const {
    return kind == tenth ? most / 10 : kind == half ? most / 2 : std::max<int64_t>(0, most - held);
  }
  bool overflows(int kind) const { return kind != all && most > (kind == tenth ? 10 : 2) * (most - held); }
  void begin(int kind, const Alert::Answer& recruit,
             const Alert::Basis& goesBy) const;  // when troops would be lost, the player is asked first
};

struct RecruitCardUi {
  Sprite& at;
  std::string atlas;
  int kind;
  std::string costIcon;
  Scale9Image& frame = at.add(UITools::createScale9Image("common/window/item_frame_3", {.w = 296, .h = 390}));
  Image& picture = at.add(UITools::createImage(atlas + "/barrack_" + std::to_string(kind), {.x = 8, .y = 8}));
  GameText& title = at.add(UITools::createTxt("", {.x = 8, .y = 200, .w = 280, .h = 34}, Style::name.middle().level()));
  GameText& free =
      at.add(UITools::createTxt("", {.x = 8, .y = 234, .w = 280, .h = 26}, Style::note.middle().in(ColorUtils::GREEN)));
  GameText& label = at.add(UITools::createTxt("需要消耗：", {.x = 26, .y = 270, .w = 110, .h = 40}, Style::body.level()));
  Image& icon = at.add(UITools::createImage(costIcon, {.x = 128, .y = 270}));
  GameText& price = at.add(UITools::createTxt("", {.x = 174, .y = 270, .w = 116, .h = 40}, Style::body.level()));
  BitmapButton& recruit = at.add(UITools::createBitmapButton(atlas + "/btn_speed", {.x = 73, .y = 322}));
};

// One way to recruit.
class RecruitCard : public Sprite {
 public:
  RecruitCard(const std::string& atlas, int kind, const std::string& costIcon);
  void show(const Recruits& recruits, int64_t price, bool canPay);
  void showFree(int count);  // left today: then it costs nothing

  BitmapButton& button() { return ui_.recruit; }

 private:
  RecruitCardUi ui_;
};
