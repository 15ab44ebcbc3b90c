/*
 * Fills the two ranking tabs, one for alliances and one for players. Both refresh in the same way:
 * ask for the ranking if it is missing, find the player's own entry in it, then set the list and
 * the line of own figures. The shared base builds the headings, the list and that line, and
 * UPDATE_PANEL leads to the refresh of whichever tab is derived from it.
 */
#include "features/allianceBattle/lobby/AllianceBattleRankViews.h"

#include "features/allianceBattle/AllianceBattle.h"
#include "game/core/ServerLabel.h"
#include "game/window/names/AllianceWar.h"

namespace {
Request<P13051, U13051> rolesAsked;
Request<P13052, U13052> clansAsked;
const AllianceBattleDataManager& data() { return AllianceBattleFacade::dataManager; }

// Gives place, credits and honour in the order of the captions. Without an entry of one's own each
// figure reads 000; an entry at place 3 with 250 credits and 40 honour gives 3, 250 and 40.
template <class Record>
std::array<std::string, 3> figuresOf(const AllianceBattleRankVo<Record>* own) {
  if (!own) return {"000", "000", "000"};
  return {std::to_string(own->index), std::to_string(own->data.credits), std::to_string(own->data.honor)};
}
}  // namespace

AllianceBattleRankItem::AllianceBattleRankItem(const Column& name)
    : PlayerItem(size,
                 {.chosen = "allianceBattle/bg_seleted", .laurel = "allianceBattle/no{0}", .name = name, .choosesFirst = true}) {}

void AllianceBattleRankItem::showFigures(uint32_t credits, uint32_t honor) {
  credits_.setText(std::to_string(credits));
  honor_.setText(std::to_string(honor));
}

void AllianceBattleClanRankItem::update() {
  // The names bind by position: first the place in the ranking, then the record itself.
  const auto& [place, alliance] = data<AllianceBattleRankVo<U13052ClanList>>();
  leader_.setText(alliance.leaderName);
  showFigures(alliance.credits, alliance.honor);
  show({.clan = alliance.clan, .name = alliance.name, .place = place, .menu = ""});
}

void AllianceBattleRoleRankItem::update() {
  const auto& [place, player] = data<AllianceBattleRankVo<U13051RoleList>>();
  clan_.setText(onServer(player.clanName, player.clan.srvId));
  showFigures(player.credits, player.honor);
  show({.id = player.player, .name = player.name, .place = place, .backWindow = WindowName::ALLIANCE_BATTLE_PANEL});
}

AllianceBattleRankView::AllianceBattleRankView(const Ref<ScrollScreen>& list, std::span<const Column> columns,
                                               const std::array<const char*, 3>& own)
    : list_(add(list)), captions_(own) {
  add(UITools::createHeads(columns, RankingUi::heads, "common/window/titleBg_2"));
  RankingUi::addOwnStrip(*this);
  // The three texts begin at 44, 344 and 644, each 280 wide.
  for (int i = 0; i < 3; ++i) own_[i] = &RankingUi::addOwn(*this, 44 + 300 * static_cast<float>(i), 280);
  // The method is virtual, so though the base is named here, the derived tab's panelRefresh is
  // what runs.
  hearWhileShown(AllianceBattleMsg::UPDATE_PANEL, {static_cast<TabPanel*>(this), &TabPanel::panelRefresh});
}

// Joins each caption with the figure at the same index, so the captions given to the constructor
// must keep the order of figuresOf.
void AllianceBattleRankView::showOwn(const std::array<std::string, 3>& figures) {
  for (size_t i = 0; i < figures.size(); ++i) own_[i]->setText(std::string(captions_[i]) + "：" + figures[i]);
}

AllianceBattleClanRankView::AllianceBattleClanRankView()
    : AllianceBattleRankView(UITools::createList<AllianceBattleClanRankItem>(RankingUi::list, {.gap = 4}),
                             AllianceBattleClanRankItem::columns, {"我的联盟", "总积分", "联盟声望"}) {}

void AllianceBattleClanRankView::panelRefresh() {
  if (!data().u13052) clansAsked.send({});
  const auto ranks = data().clanRankList();
  const auto own = std::ranges::find_if(ranks, [](const auto& rank) { return rank.data.clan == GameManager::alliance.clan; });
  // Set only once the answer is here; otherwise an empty list would claim that nobody has earned
  // anything while the request is still under way.
  if (data().u13052) list_.setNone("还没有联盟在盟战中立功");
  list_.setDataSource(ranks);
  // The player must have an alliance at all, so that an empty id can't be matched with an entry.
  // The pointer leads into ranks and is used up before that goes out of scope.
  showOwn(figuresOf(GameManager::alliance && own != ranks.end() ? &*own : nullptr));
}

AllianceBattleRoleRankView::AllianceBattleRoleRankView()
    : AllianceBattleRankView(UITools::createList<AllianceBattleRoleRankItem>(RankingUi::list, {.gap = 4}),
                             AllianceBattleRoleRankItem::columns, {"我的排名", "个人积分", "个人声望"}) {}

void AllianceBattleRoleRankView::panelRefresh() {
  if (!data().u13051) rolesAsked.send({});
  const auto ranks = data().roleRankList();
  // Searched by the player's identity, not by name. If he isn't ranked, this is the end of ranks
  // and must not be dereferenced.
  const auto own = std::ranges::find_if(ranks, [](const auto& rank) { return GameManager::isSelf(rank.data.player); });
  if (data().u13051) list_.setNone("还没有人在盟战中立功");
  list_.setDataSource(ranks);
  showOwn(figuresOf(own != ranks.end() ? &*own : nullptr));
}
