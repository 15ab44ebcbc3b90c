#include <algorithm>

#include "game/protocol/Shop.h"
#include "game/tables/Alliance.h"
#include "standin/Features.h"
#include "standin/features/Bag.h"
#include "standin/features/Technology.h"

// The alliance's shop takes nothing but contribution.
namespace standin {
namespace {
struct Bought {
  static constexpr const char* part = "clanShop";
  uint32_t day = 0;
  std::vector<U10650LimitBuyList> articles;
  void wire(auto& io) { io.u32(day).list(articles); }
};

std::vector<U10650LimitBuyList>& boughtToday(Player& player) {
  Bought& bought = player.state<Bought>();
  if (bought.day != player.realm.today()) bought = {player.realm.today(), {}};
  return bought.articles;
}

// All of them: the client keeps what it isn't told anew.
void tellBought(Player& player) {
  U10650 news;
  for (const AllianceShopConfig& row : leagueData.rows()) {
    const auto& articles = boughtToday(player);
    const auto found = std::ranges::find(articles, static_cast<uint32_t>(row.index), &U10650LimitBuyList::id);
    news.limitBuyList.push_back({static_cast<uint32_t>(row.index), found == articles.end() ? 0 : found->buyNum});
  }
  player.send(news);
}

Refusal buy(Player& player, uint32_t index) {
  Clan* clan = clanOf(player);
  if (!clan) return "主公，请先加入联盟。";
  const AllianceShopConfig* row = leagueData.find(static_cast<int>(index));
  if (!row) return "没有此商品";
  if (levelOf(*clan, AllianceBuildType::SHOP) < static_cast<uint32_t>(row->buildLevel)) return "奇珍阁等级不够";
  auto& articles = boughtToday(player);
  auto entry = std::ranges::find(articles, index, &U10650LimitBuyList::id);
  if (entry == articles.end()) entry = articles.insert(entry, {index, 0});
  if (entry->buyNum >= static_cast<uint32_t>(row->exchangeCount)) return "主公，该物品兑换次数已满，请明天再来";
  uint32_t& held = clan->find(player.record.player)->contribution;
  if (held < static_cast<uint32_t>(row->price)) return "您的联盟贡献不足";
  held -= static_cast<uint32_t>(row->price);
  ++entry->buyNum;
  receive(player, row->asset.list());
  return {};
}
}  // namespace

void features::allianceShop() {
  on<P10650>(tellBought);
  on<P10651>([](Player& player, const P10651& ask) {
    const Refusal refusal = buy(player, ask.idx);
    player.answer<U10651>(refusal, "兑换成功");
    if (refusal) return;
    tellBought(player);
    player.send(U10850{.donateVal = clanOf(player)->find(player.record.player)->contribution});
  });
  at(Moment::day, tellBought);
}
}  // namespace standin
