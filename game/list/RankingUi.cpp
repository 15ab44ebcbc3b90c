/*
 * Adds the strips and texts that stand around a ranking's list, at fixed places that fit the boxes
 * in the header.
 */
#include "game/list/RankingUi.h"

void RankingUi::addBanner(Sprite& at, std::string_view ribbon) {
  at.add(UITools::createScale9Image(ribbon, {.x = 20, .y = 114, .w = 916, .h = 38}));
}

void RankingUi::addHead(Sprite& at, const char* words, float x, float width) {
  // Here x counts from the list's left edge, so 80 puts the heading at 104. In addOwn it counts
  // from the parent.
  at.add(
      UITools::createTxt(words, {.x = list.x + x, .y = 121, .w = width, .h = 28}, Style::body.middle().in(ColorUtils::YELLOW)));
}

void RankingUi::addOwnStrip(Sprite& at) {
  at.add(UITools::createScale9Image("common/window/resources_bg", {.x = 20, .y = 568, .w = 916, .h = 52}));
}

GameText& RankingUi::addOwn(Sprite& at, float x, float width) {
  return at.add(UITools::createTxt("", {.x = x, .y = 582, .w = width, .h = 30}, Style::body.in(ColorUtils::ORANGE)));
}
