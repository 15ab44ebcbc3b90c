#include "game/goods/HeroLevels.h"

#include <algorithm>

#include "game/tables/Growth.h"

int HeroLevels::worth(int quality, int lev) { return cardUp.row(quality, lev).beEatExp; }

HeroLevel HeroLevels::after(int quality, HeroLevel now, int gained, int highest) {
  now.exp += gained;
  for (const CardUpRow* row; (row = cardUp.find(quality, now.lev)) && now.exp >= row->exp; ++now.lev) {
    if (now.lev >= highest) return {now.lev, std::max(0, row->exp - 1)};
    now.exp -= row->exp;
  }
  return now;
}

int HeroLevels::price(int quality, int from, int to) {
  int coin = cardUp.row(quality, from).coin;
  for (int lev = from + 1; lev < to; ++lev) coin += cardUp.row(quality, lev).coin;
  return coin;
}
