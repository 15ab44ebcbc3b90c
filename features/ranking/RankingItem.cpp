#include "features/ranking/RankingItem.h"

GameText& RankingItem::column(float x, float width, const LabelStyle& style) {
  GameText& text = add(UITools::createTxt("", {.x = x, .w = width, .h = size.y}, style));
  text.setVerticalAlign(Align::Middle);
  return text;
}

void RankingItem::reDrawRank(uint32_t last, uint32_t current) {
  const bool fell = last && last < current, stays = last == current;
  UITools::setTexture(point_, stays ? "ranking/pointNoChange" : fell ? "ranking/pointDown" : "ranking/pointUp");
  point_.moveTo(84, !last || stays ? 22 : 12);  // alone, or above its number
  places_.setText(!last || stays ? "" : std::to_string(fell ? current - last : last - current));
}

void RankingUi::addBanner(Sprite& at) {
  at.add(UITools::createScale9Image("ranking/banner_bg", {.x = 20, .y = 114, .w = 916, .h = 38}));
}

void RankingUi::addHead(Sprite& at, const char* words, float x, float width) {
  at.add(
      UITools::createTxt(words, {.x = list.x + x, .y = 121, .w = width, .h = 28}, Style::body.middle().in(ColorUtils::YELLOW)));
}

void RankingUi::addOwnStrip(Sprite& at) {
  at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 568, .w = 916, .h = 52}));
}

GameText& RankingUi::addOwn(Sprite& at, float x, float width) {
  return at.add(UITools::createTxt("", {.x = x, .y = 582, .w = width, .h = 30}, Style::body.in(ColorUtils::ORANGE)));
}
