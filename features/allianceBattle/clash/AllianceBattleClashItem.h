#pragma once
#include "features/allianceBattle/AllianceBattleData.h"
#include "game/effects/EffectMark.h"
#include "game/ui/ListRender.h"
#include "game/ui/UITools.h"

// Who stands against whom in a city. A fight that is over can be watched.
class AllianceBattleClashItem : public ListRender {  // data: AllianceBattleClashItemVo
 public:
  static constexpr Point size{880, 80};
  AllianceBattleClashItem();
  void update() override;

 private:
  Ref<Sprite> face() const;
  struct Side {
    Side(Sprite& at, float x, uint32_t troopColour, uint32_t ownColour);
    void show(const std::optional<AllianceBattleJoinRoleVo>& role);
    GameText &name, &alliance, &troops, &none;
    const uint32_t own;  // the colour of the player's own name
  };
  Side attk_{*this, 12, 0xFFC900, ColorUtils::GREEN}, def_{*this, 488, 0x84DEFF, 0x339933};
  Image& image_ = add(UITools::createImage("allianceBattleClash/attk"));
  const Ref<EffectMark> blades_ = make<EffectMark>("through_attack", 70);
  BitmapButton& look_;
};
