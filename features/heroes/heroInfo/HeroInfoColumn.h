#pragma once
#include <vector>

#include "features/heroes/heroInfo/HeroInfoVo.h"
#include "game/card/FightRectView.h"
#include "game/ui/ScrollView.h"

// A box with a heading, as high as what it says.
class HeroInfoItem : public Sprite {
 public:
  HeroInfoItem(float width, const char* titleBg);
  void update(const HeroInfoVo::Section& section);
  Sprite& body() { return body_; }  // below the heading
  void fit(float height);           // of the body

 private:
  Scale9Image& frame_;
  Image& titleBg_;
  GameText& title_;
  Sprite& body_;
  GameText& content_;
};

// What stands beside a hero's picture: his troops and whom they reach, his attributes, skills and bonds.
class HeroInfoColumn : public ScrollView {
 public:
  HeroInfoColumn(const Box& box, const char* colon, const char* titleBg);
  void update(const HeroInfoVo& info, int subTroop, const GoodsAttrVo& attr);

 private:
  void showTroop(const HeroInfoVo& info, int subTroop);
  void showAttributes(const GoodsAttrVo& attr);

  std::string colon_;
  const char* titleBg_;
  float width_;
  Ref<HeroInfoItem> troop_, attributes_;
  Image& troopImage_;
  GameText& troopText_;
  FightRectView& range_;
  std::vector<GameText*> values_;         // as GoodsAttrVo has them
  std::vector<Ref<HeroInfoItem>> items_;  // made for the longest list so far
};
