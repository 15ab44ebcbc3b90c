#pragma once
#include <vector>

#include "features/growth/succeed/UpStarSucceedView.h"
#include "features/growth/upStar/UpStarCardItem.h"
#include "features/growth/upStar/UpStarGossipView.h"
#include "features/growth/upStar/UpStarGulpItem.h"
#include "game/card/GoodsHead.h"

struct UpStarStageUi {
  static constexpr Point wheel{478, 302}, left{143, 262}, right{813, 262};

  Sprite& at;
  Image& ground = at.add(UITools::createImage("upStar/gossipBg", {.x = 201, .y = 90}));
  Image& mirrored = at.add(UITools::createImage("upStar/gossipBg", {.x = 755, .y = 90}));
  UpStarGossipView& gossip = at.add(make<UpStarGossipView>());
  Quad& clickQuad = at.add(make<Quad>(400.f, 400.f));
  GoodsHead& material = at.add(UITools::createHead({.x = wheel.x - 44, .y = wheel.y - 34, .scale = 0.8f}, {.showName = false}));
  Quad& backQuad = at.add(make<Quad>(2400.f, 1200.f, 0x000000));
  UpStarCardItem& target = at.add(make<UpStarCardItem>(left, false));
  UpStarCardItem& upStar = at.add(make<UpStarCardItem>(right, true));
  Sprite& items = at.add(make<Sprite>());
  ParticleEffectNew& burst = at.add(make<ParticleEffectNew>(ParticleType::UPSTAT_PEX_20073));
  ParticleEffectNew& streak = at.add(make<ParticleEffectNew>(ParticleType::UPSTAR_PEX_20075));
  UpStarSucceedView& succeed = at.add(make<UpStarSucceedView>());
  Image& title = at.add(UITools::createImage("upStar/label_Success"));
  GameText& tips = at.add(UITools::createTxt("神魂可以在奇货铺获得\n点击任意地方继续", {.x = 178, .y = 556, .w = 600, .h = 64},
                                             Style::body.sized(23).middle().in(ColorUtils::getQualityColor(5))));
};

// The wheel with the hero before and behind it. It takes him in with his copies, and sends him out with another star.
class UpStarStage : public Sprite, public WayBack {
 public:
  UpStarStage();
  void setItems(int count);  // so many places, which circle the wheel
  const std::vector<Ref<UpStarGulpItem>>& items() const { return items_; }
  UpStarStageUi& ui() { return ui_; }

  void playAnimation();  // the wheel rests, then turns
  void upStarSucceed(const Ref<GoodsItemVo>& before, const Ref<GoodsItemVo>& after);
  bool playing() const { return playing_; }
  void clear();
  bool stepBack() override;
  Action<int> onItem;  // a place was tapped
  Action<> onLeave;    // the player has seen his new star
  const char* kind() const override { return "UpStarStage"; }

 private:
  void turn(bool turning);
  void rendering();
  void takeIn();
  void takeItems();
  void closeWheel();
  void accelerate();
  void sendOut();
  void reveal();
  void celebrate();

  UpStarStageUi ui_{*this};
  std::vector<Ref<UpStarGulpItem>> items_;
  Ref<GoodsItemVo> before_, after_;
  Tween step_;  // the next one, while nothing that moves tells when
  bool turning_ = false, playing_ = false;
};
