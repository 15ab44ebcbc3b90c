#include "features/forging/ResourceBar.h"

#include "game/core/App.h"
#include "game/core/GameManager.h"
#include "game/tables/TypeCodes.h"

namespace {
int held(int goodsType) {
  const PlayerVo& lord = GameManager::playerVo;
  switch (goodsType) {
    case GoodsType::GOLD: return lord->goldNum;
    case GoodsType::COIN: return lord->coinNum;
    case GoodsType::FOOD: return lord->foodNum;
    case GoodsType::PSTONE: return lord->pStone;
    default: return 0;
  }
}
}  // namespace

ResourceBar::ResourceBar(std::vector<int> goodsTypes) : goodsTypes_(std::move(goodsTypes)) {
  moveTo(5, 562);
  add(UITools::createScale9Image("common/window/resources_bg", {.w = 946, .h = 62}));
  float x = 25;
  for (const int type : goodsTypes_) {
    add(UITools::createImage(GoodsType::getGoodsIconUrl(type, SizeType::MEDIUM), {.x = x, .y = 11}));
    numbers_.push_back(&add(UITools::createTxt("", {.x = x + 48, .y = 21, .w = 130, .h = 30}, Style::body)));
    x += 190;
  }
  App::gameBus.registerMsg(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &ResourceBar::refresh});
  refresh();
}

void ResourceBar::refresh() {
  for (size_t i = 0; i < numbers_.size(); ++i) numbers_[i]->setText(std::to_string(held(goodsTypes_[i])));
}
