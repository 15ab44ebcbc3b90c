#include "features/boss/BossRankItem.h"

#include <algorithm>

std::vector<U12420RoleList> bestTen(std::vector<U12420RoleList> players, uint32_t last) {
  std::erase_if(players, [last](const U12420RoleList& player) { return !player.idx || player.idx > last; });
  std::ranges::stable_sort(players, {}, &U12420RoleList::idx);
  players.resize(std::min<size_t>(10, players.size()));
  return players;
}

Ref<Sprite> emptyRanking(const char* sign, const Rect& list) {
  const auto empty = make<Sprite>();
  const auto picture = UITools::createImage(sign);
  picture->moveTo(list.x + (list.w - picture->width()) / 2, list.y + (list.h - picture->height()) / 2 - 20);
  empty->add(picture);
  empty->add(UITools::createTxt("尚无人上榜，主公可为先锋", {.x = list.x, .y = list.bottom() - 60, .w = list.w, .h = 30},
                                Style::body.middle().in(ColorUtils::GREY)));
  empty->setTouchable(false);
  return empty;
}

BossRankItem::BossRankItem(Point size, uint32_t accent, const char* laurel, const Columns& columns, const char* window)
    : PlayerItem(size, {.accent = accent, .laurel = laurel, .name = {.x = 84, .w = columns.cnt - 88}, .choosesFirst = true}),
      window_(window),
      cnt_(add(UITools::createTxt("", {.x = columns.cnt, .y = 0, .w = 100, .h = size.y}, Style::body.middle().brush()))),
      dmg_(add(UITools::createTxt("", {.x = columns.dmg, .y = 0, .w = size.x - columns.dmg - 10, .h = size.y},
                                  Style::body.middle().brush()))) {
  cnt_.setVerticalAlign(Align::Middle), dmg_.setVerticalAlign(Align::Middle);
}

void BossRankItem::update() {
  const auto& player = data<U12420RoleList>();
  cnt_.setText(std::to_string(player.cnt));
  dmg_.setText(std::to_string(player.dmg));
  show({.id = player.player, .name = player.name, .place = static_cast<int>(player.idx), .backWindow = window_});
}
