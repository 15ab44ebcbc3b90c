/*
 * Declares an icon that is a button and the holder of everything shown on it. Glow and message
 * mark are permanent children that are switched on and off, while the badge is attached and
 * detached as its number changes.
 */
#pragma once
#include "features/hud/MainIconRule.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/effects/EffectMark.h"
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

  Amount iconNum() const { return num_; }
  void changeNum(Amount num);  // 0: no badge
  void setPicture(std::string_view texture);
  void setEffect(bool show) { effect_.show(show); }
  bool glows() const { return effect_.isShown(); }
  void setMessageImage(bool show) { message_.show(show); }
  void setCaption(std::string_view text);
  void countDown(ServerTime end);
  void updateLevel(int vipLevel);

  Rect area() const override;
  // The whole box reacts to a tap, transparent parts of the picture included; outside it the
  // button's own test decides.
  DisplayObject* hit(Point own) override { return area().contains(own) ? this : BitmapButton::hit(own); }
  const char* kind() const override { return "MainIconItem"; }

 private:
  void open();
  void tick();

  // A reference to the table's row, not a copy: the row must outlive the item.
  const MainIconVo& icon_;
  Image& picture_;
  // Held by a Ref, so it survives being taken off at 0 and can be added again.
  const Ref<NumberBadge> badge_ = make<NumberBadge>(ColorUtils::WHITE);
  Ref<GameText> caption_;
  Ref<NumberLabel> level_;
  EffectMark& effect_ = add(make<EffectMark>("effect_icon", 25, ResidentAssetManager::instance()));
  EffectMark& message_ = add(make<EffectMark>("iconMessage", 200, ResidentAssetManager::instance()));
  ServerTime end_;
  Amount num_ = 0;
};
