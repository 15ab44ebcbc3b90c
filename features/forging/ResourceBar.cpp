/*
 * Lays out an icon and a number for each goods type, then rewrites the numbers whenever the game
 * bus tells of a change to the player.
 */
#include "features/forging/ResourceBar.h"

#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"

ResourceBar::ResourceBar(std::vector<int> goodsTypes) : goodsTypes_(std::move(goodsTypes)) {
  moveTo(5, 562);
  add(UITools::createScale9Image("common/window/resources_bg", {.w = 946, .h = 62}));
  float x = 25;
  // One number is stored for each type and in the same order, which refresh() relies on when it
  // pairs them by index. Without types only the background is drawn.
  for (const int type : goodsTypes_) {
    add(UITools::createImage(GoodsType::getGoodsIconUrl(type, SizeType::MEDIUM), {.x = x, .y = 11}));
    numbers_.push_back(&add(UITools::createTxt("", {.x = x + 48, .y = 21, .w = 130, .h = 30}, Style::body)));
    x += 190;
  }
  App::gameBus.registerMsg(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &ResourceBar::refresh});
  // The texts were made empty, so they are filled at once and do not wait for the first message.
  refresh();
}

void ResourceBar::refresh() {
  for (size_t i = 0; i < numbers_.size(); ++i) numbers_[i]->setText(std::to_string(ClientTools::held(goodsTypes_[i])));
}
