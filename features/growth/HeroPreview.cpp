#include "features/growth/HeroPreview.h"

#include "features/heroes/military/Military.h"

bool HeroPreview::recall(const GoodsItemVo& hero, const HeroStage& next) {
  if (next != wanted_) hero_.reset();
  wanted_ = next;
  name_ = hero.name;
  return static_cast<bool>(this->hero());
}

void HeroPreview::ask(const GoodsItemVo& hero, const HeroStage& next) {
  recall(hero, next);
  P11590 request;
  request.idx = next.id, request.lev = next.lev, request.extLev = next.extLev;
  request.starLev = next.starLev, request.subTroop = next.subTroop;
  App::socket.send(request);
}

const Ref<GoodsItemVo>& HeroPreview::hero() {
  const Ref<GoodsItemVo>& latest = MilitaryFacade::dataManager.temporaryGoodsVo;
  if (latest && wanted_.id && HeroStage::of(*latest) == wanted_) {
    hero_ = latest;
    hero_->name = name_;  // the lord has one of his own
  }
  return hero_;
}
