/*
 * Shows side by side how much of each currency in types the player holds, filling the numbers when
 * the purse comes on stage and again at each player update heard while it is shown.
 */
#pragma once
#include <array>

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Shown.h"
#include "game/ui/UITools.h"

// What gifts are paid with: diamonds and jewels.
class Purse : public Shown<Sprite> {
 public:
  Purse() {
    for (size_t i = 0; i < types.size(); ++i) {
      // Each currency takes 190 across: the first one's background stands at 0, the second one's
      // at 190.
      const float x = 190 * static_cast<float>(i);
      add(UITools::createImage("common/window/resources_bg_2", {.x = x}));
      add(UITools::createImage(GoodsType::getGoodsIconUrl(types[i], SizeType::MEDIUM), {.x = x + 4, .y = -1}));
      amounts_[i] = &add(UITools::createTxt("", {.x = x + 46, .w = 118, .h = 38}, Style::body.middle().brush()));
      amounts_[i]->setVerticalAlign(Align::Middle);
    }
    hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &Purse::update});
  }
  void update() {
    // amounts_ and types share their index, so a number stands beside its own icon.
    for (size_t i = 0; i < types.size(); ++i) amounts_[i]->setText(std::to_string(ClientTools::held(types[i])));
  }

 protected:
  void addedToStage() override { update(); }

 private:
  static constexpr std::array types{GoodsType::GOLD, GoodsType::JEWEL};
  std::array<GameText*, types.size()> amounts_{};
};
