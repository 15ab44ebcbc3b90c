/*
 * Pays out what has ripened in the farm or the market: the stock is measured, put into the
 * player's stores, and only then is the building emptied and its clock restarted.
 */
#include "game/core/StringTool.h"
#include "game/tables/City.h"
#include "game/tables/TypeCodes.h"
#include "standin/Features.h"
#include "standin/features/City.h"
#include "standin/features/Quests.h"

namespace standin {
namespace {

void harvest(Player& player, const P10320& ask) {
  Building* building = player.state<City>().find(ask.id);
  if (!building || (ask.id != BuildId::FARM && ask.id != BuildId::MARKET)) return player.answer<U10320>("这里没有可收获的资源");
  const bool isFarm = ask.id == BuildId::FARM;
  const uint32_t ripe = stock(player, *building);
  if (!ripe) return player.answer<U10320>("主公，现在还没有可收获的资源");
  // What counts is how much found room: with 500 ripe and room for 200, gained is 200 and the
  // building is emptied all the same. Only at 0 does it keep its stock.
  const int64_t gained = player.gain({isFarm ? GoodsType::FOOD : GoodsType::COIN, ripe});
  if (!gained) return player.answer<U10320>(isFarm ? "粮仓已满，请先升级仓库！" : "银库已满，请先升级仓库！");
  building->store = 0;  // what found no room is lost
  building->since = player.realm.now();
  tellBuilding(player, *building);
  player.answer<U10320>({}, StringTool::changeTxt(isFarm ? "收获粮草{0}" : "收获白银{0}", gained));
  did(player, Deed::harvest);
}

}  // namespace

void features::harvests() { on<P10320>(harvest); }
}  // namespace standin
