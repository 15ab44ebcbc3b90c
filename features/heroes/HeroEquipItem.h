#pragma once
#include "game/card/GoodsHead.h"
#include "game/ui/UITools.h"

std::string fullName(const GoodsItemVo& item);  // "关羽+3": with its advance or refine level

// One of a hero's places for equipment: what he wears there, or an outline of what could be worn.
class HeroEquipItem : public Sprite {
 public:
  static constexpr float side = 88, height = 116;
  HeroEquipItem(const std::string& atlas, int type, bool openTips);
  void update(const Ref<GoodsItemVo>& equip, bool isOpen, const std::string& lockText = {}, std::string_view mark = {});
  const char* kind() const override { return "HeroEquipItem"; }

 private:
  Image& ground_;
  Image& outline_;
  GoodsHead& head_;
  Image& nameBg_;
  GameText& name_;
  Image& lock_;  // faint behind words
  GameText& lockText_;
  Image& mark_;
};
