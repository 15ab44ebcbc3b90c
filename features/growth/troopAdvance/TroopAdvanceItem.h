/*
 * Declares the button for one choice of troops and the parts it is drawn from. The item holds its
 * own copy of the option and its own preview, so several items can wait for their answers side by
 * side. Its owner calls updateItem when new attributes arrive and setSelected when the choice
 * moves.
 */
#pragma once
#include "features/growth/HeroPreview.h"
#include "features/growth/troopAdvance/TroopAdvanceVo.h"
#include "game/card/FightRectView.h"
#include "game/ui/ScrollView.h"
#include "game/ui/SpriteButton.h"

struct TroopAdvanceItemUi {
  static constexpr float width = 330;

  Sprite& at;
  Image& card = at.add(UITools::createImage("troopAdvance/troop_bg"));
  Image& troop = at.add(UITools::createImage("common/troop/icon_Troop_1", {.x = 54, .y = 40}));
  GameText& caption =
      at.add(UITools::createTxt("攻击范围", {.x = 180, .y = 10, .w = 118, .h = 24}, Style::note.middle().in(ColorUtils::GREY)));
  FightRectView& fightRect = at.add(make<FightRectView>());
  ScrollView& scroll = at.add(UITools::createScroll({.x = 20, .y = 157, .w = 290, .h = 236}, {.stillIfFits = true}));
  // Lies in the scroll's content and grows downward, so a long text scrolls within the 236 of
  // height.
  GameText& content = scroll.content().add(UITools::createAutoTxt("", {.w = 290}, Style::note, Grow::Down));
  Image& light = at.add(UITools::createImage("troopAdvance/choose_light"));
};

// One kind of troops to choose.
class TroopAdvanceItem : public SpriteButton {
 public:
  explicit TroopAdvanceItem(const TroopAdvanceVo& option);
  // The reference is good as long as the item lives; copy the option to keep it longer.
  const TroopAdvanceVo& troopVo() const { return option_; }
  void updateItem();  // with what the server says, as soon as it has
  void setSelected(bool chosen) { ui_.light.setVisible(chosen); }
  const char* kind() const override { return "TroopAdvanceItem"; }

 private:
  TroopAdvanceVo option_;
  HeroPreview preview_;
  TroopAdvanceItemUi ui_{*this};
};
