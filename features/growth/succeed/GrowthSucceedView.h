#pragma once
#include "game/card/CardCommon.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/window/BaseWindow.h"
#include "runtime/motion/Tween.h"

// A hero after a step that has succeeded: the title, his card and what he has gained pop up one after the other. He comes with
// the window's data, behind the same hero as he was: {before, after}. A touch anywhere leads back.
class GrowthSucceedView : public BaseWindow, public WayBack {
 public:
  DisplayObject* hit(Point) override { return this; }
  void touch(Touch& touch) override;
  bool stepBack() override;

 protected:
  static constexpr float panelWidth = 470, panelHeight = 440;

  explicit GrowthSucceedView(std::string_view title);
  Sprite& panel() { return panel_; }  // where the heroes are compared
  virtual void compare(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after) = 0;
  virtual const char* light(const GoodsItemVo& hero) const = 0;  // the effect behind his card

  void open() override;
  void clear() override;
  void onResize() override { moveTo(0, 0); }

 private:
  void shine(const char* effect);

  Image& title_;
  Sprite &cardPlace_ = content().add(make<Sprite>()), &panelPlace_ = content().add(make<Sprite>());  // about their middles
  CardCommon& card_;
  Sprite& panel_ = panelPlace_.add(make<Sprite>());
  Tween intro_;
  Ref<ParticleEffectNew> light_;
};
