#include <algorithm>

#include "game/tables/Alliance.h"
#include "standin/Features.h"
#include "standin/features/Technology.h"

// The alliance's forge: its pieces strengthen every member's heroes.
namespace standin {
namespace {
// What the forge is large enough for begins with the first level.
std::vector<U10861ClanEqmList> piecesOf(Realm& realm, const Clan& clan) {
  std::vector<U10861ClanEqmList> pieces;
  const auto& forged = worksOf(realm, clan).forged;
  for (const FurnaceEqmBaseConfig& row : clanEqmBase.rows()) {
    if (levelOf(clan, AllianceBuildType::FORGING) < static_cast<uint32_t>(clanEqmLevup.row(row.id, 1).buildLev)) continue;
    const uint32_t id = static_cast<uint32_t>(row.id);
    const auto found = std::ranges::find(forged, id, &U10861ClanEqmList::id);
    pieces.push_back({id, static_cast<uint32_t>(row.type), found == forged.end() ? 1 : found->lev});
  }
  return pieces;
}

U10861 forgeOf(Realm& realm, const Clan& clan) {
  U10861 news;
  news.mate = clan.mate, news.clanEqmList = piecesOf(realm, clan);
  return news;
}

Refusal forge(Player& player, uint32_t id) {
  Clan* clan = clanOf(player);
  if (!clan) return "主公，请先加入联盟。";
  if (clan->find(player.record.player)->post < ClanMember::deputy) return "只有盟主或副盟主才能进行打造";
  const auto pieces = piecesOf(player.realm, *clan);
  const auto piece = std::ranges::find(pieces, id, &U10861ClanEqmList::id);
  if (piece == pieces.end()) return "此物尚未激活";
  const int lev = static_cast<int>(piece->lev);
  if (!clanEqmLevup.find(static_cast<int>(id), lev + 1)) return "已达最高等级";
  if (piece->lev >= levelOf(*clan, AllianceBuildType::FORGING)) return "锻造所等级不够";
  const uint32_t price = static_cast<uint32_t>(clanEqmLevup.row(static_cast<int>(id), lev).expend);
  if (clan->mate < price) return "联盟百炼钢不足";
  clan->mate -= price;
  auto& forged = worksOf(player.realm, *clan).forged;
  std::erase_if(forged, [id](const U10861ClanEqmList& is) { return is.id == id; });
  forged.push_back({id, piece->type, piece->lev + 1});
  return {};
}
}  // namespace

void tellForge(Realm& realm, Clan& clan) {
  tell(realm, clan, forgeOf(realm, clan));
  renewArmies(realm, clan);
}

GoodsAttrVo forgeBonus(Player& player) {
  GoodsAttrVo sum;
  const Clan* clan = player.isPlayed() ? clanOf(player) : nullptr;
  if (!clan) return sum;
  for (const U10861ClanEqmList& piece : piecesOf(player.realm, *clan)) {
    const FurnaceLevelConfig& row = clanEqmLevup.row(static_cast<int>(piece.id), static_cast<int>(piece.lev));
    sum.hpMax += row.hp, sum.atk += row.atk, sum.def += row.def;
    sum.critpoint += row.critpoint, sum.blockpoint += row.blockpoint;
  }
  return sum;
}

void features::allianceForge() {
  on<P10861>([](Player& player) {
    const Clan* clan = clanOf(player);
    player.send(clan ? forgeOf(player.realm, *clan) : U10861());
  });
  on<P10862>([](Player& player, const P10862& ask) {
    const Refusal refusal = forge(player, ask.id);
    player.answer<U10862>(refusal, "打造成功");
    if (!refusal) tellForge(player.realm, *clanOf(player));
  });
}
}  // namespace standin
