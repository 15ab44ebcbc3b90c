/*
 * Receives the five rankings and passes them on: each reply is stored sorted, then announced by
 * its own message, on which the panel redraws. It also turns a hero's record into a card and opens
 * that card from the menu. init has to run before the first request, or no handler takes the
 * reply.
 */
#include "features/ranking/Ranking.h"

#include <algorithm>

#include "features/heroes/heroInfo/HeroInfo.h"
#include "features/ranking/RankingPanel.h"
#include "game/goods/GoodsUtils.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Menu.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"
#include "game/window/names/Heroes.h"

namespace {
template <class Reply, auto list, const Msg<>& loaded>
void take() {
  App::socket.addCMD<Reply>([](const Reply& reply) {
    auto& ranks = RankingFacade::dataManager.*list;
    ranks = reply.rankList;
    // The server's order isn't relied on; records of equal rank keep it.
    std::ranges::stable_sort(ranks, {}, [](const auto& record) { return record.idx; });
    App::gameBus.sendMsg(loaded);
  });
}

void showHero(const MenuVo& menu) {
  const auto hero = menu.data.to<Ref<GoodsItemVo>>();
  // Records whose card no longer exists carry a null hero.
  if (!hero) return;
  HeroInfoFacade::dataManager.targetHeroVo = hero;
  WindowManager::openWindow(WindowName::HEROES_INFO_VIEW, false, menu.backWindow);
}
}  // namespace

Ref<GoodsItemVo> RankingFacade::heroOf(const U11108RankList& record) {
  // The base card supplies the name and kind, the record then adds what this player's hero has of
  // its own.
  const Ref<GoodsItemVo> hero = GoodsUtils::getItemVoByBaseId(static_cast<int>(record.baseId));
  if (!hero) return hero;
  hero->isClone = true;
  hero->take(record);
  return hero;
}

void RankingFacade::init() {
  using Data = RankingDataManager;
  take<U11101, &Data::reputationDataSource, RankingMsg::REPUTATION_DATA_LOADED>();
  take<U11106, &Data::fightDataSource, RankingMsg::FIGHT_DATA_LOADED>();
  take<U11107, &Data::wealthDataSource, RankingMsg::WEALTH_DATA_LOADED>();
  take<U11103, &Data::allianceDataSource, RankingMsg::ALLIANCE_DATA_LOADED>();
  take<U11108, &Data::heroDataSource, RankingMsg::HERO_DATA_LOADED>();
  Menu::bind("查看武将", showHero);
  WindowManager::bind<RankingPanel>(WindowName::RANK_PANEL);
}
