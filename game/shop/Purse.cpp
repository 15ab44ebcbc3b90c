/*
 * Sets plate, icon and number side by side for the given currencies and keeps a pointer to the
 * numbers, which refresh rewrites. They are created empty and filled on reaching the stage, then
 * again at player updates while shown.
 */
#include "game/shop/Purse.h"

#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"

Purse::Purse(const std::vector<int>& goodsTypes, float pitch) {
  float x = 0;
  for (const int type : goodsTypes) {
    add(UITools::createImage("common/window/resources_bg_2", {.x = x, .y = 1}));
    add(UITools::createImage(GoodsType::getGoodsIconUrl(type, SizeType::MEDIUM), {.x = x + 4}));
    GameText& number =
        add(UITools::createTxt("", {.x = x + 46, .y = 1, .w = 118, .h = 38}, Style::body.middle().brush().level()));
    numbers_.emplace_back(type, &number);
    // With a pitch of 190 the plates begin at 0, 190 and 380.
    x += pitch;
  }
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &Purse::refresh});
}

void Purse::refresh() {
  for (const auto& [type, number] : numbers_) number->setText(std::to_string(ClientTools::held(type)));
}
