#pragma once
#include "features/hud/MainIconRule.h"
#include "game/effects/BaseEffect.h"
#include "game/ui/BitmapButton.h"
#include "game/ui/NumberBadge.h"
#include "game/ui/NumberLabel.h"
#include "game/ui/Shown.h"
#include "runtime/core/Time.h"

// An icon of the main screen with all that can hang on it. Its place is the middle of its box.
class MainIconItem : public Shown<BitmapButton> {
 public:
  explicit MainIconItem(const MainIconVo& icon);
  const MainIconVo& icon() const { return icon_; }

  int iconNum() const { return num_; }
  void changeNum(int num);  // 0: no badge
  void setPicture(std::string_view texture);
  void setEffect(bool show);
  bool glows() const { return static_cast<bool>(effect_); }
  void setMessageImage(bool show);
  void setCaption(std::string_view text);
  void countDown(ServerTime end);
  void updateLevel(int vipLevel);

  Rect area() const override;
  DisplayObject* hit(Point own) override { return area().contains(own) ? this : BitmapButton::hit(own); }
  const char* kind() const override { return "MainIconItem"; }

 private:
  void open();
  void tick();
  void showClip(Ref<BaseEffect>& clip, bool show, std::string_view name, const BmpMovieClip::Play& play, Point at);

  const MainIconVo& icon_;
  Image& picture_;
  const Ref<NumberBadge> badge_ = make<NumberBadge>(ColorUtils::WHITE);
  Ref<GameText> caption_;
  Ref<NumberLabel> level_;
  Ref<BaseEffect> effect_, message_;
  ServerTime end_;
  int num_ = 0;
};
