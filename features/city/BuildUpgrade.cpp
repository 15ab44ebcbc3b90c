/*
 * Decides whether a building may be raised, and sends the order. request checks the level, the
 * building it relies on, the alliance's opening and the queues, in this order, and stops at the
 * first obstacle. buy checks nothing but the price, so a caller that goes there directly answers
 * for the rest.
 */
#include "features/city/BuildUpgrade.h"

#include "features/city/BuildQueues.h"
#include "features/city/City.h"
#include "game/core/App.h"
#include "game/core/StringTool.h"
#include "game/goods/ClientTools.h"
#include "game/protocol/Building.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Request.h"
#include "game/window/SystemOpen.h"

namespace {
Request<P10306, U10306> raise{{.succeeded = [] { App::gameBus.sendMsg(BuildMsg::UPGRADE_SUCCESS); }, .quiet = true}};

// Without a free queue: another one, or the end of what one works on.
void offerQueue() {
  // Only the first closed queue counts. If it is tied to a VIP level, or none is closed,
  // QUEUE_FULL is sent instead of an offer.
  const BuildQueueVo* closed = BuildFacade::dataManager.checkNoOpenQueue();
  if (closed && !closed->isVipQueue()) return BuildUtils::openQueue(*closed);
  App::gameBus.sendMsg(BuildMsg::QUEUE_FULL);
}

// Coins are looked at first, and food only if the row asks for no coins. A row without either
// price passes.
bool canPay(const BuildRow& row) {
  if (row.upCoin > 0) return ClientTools::canBuy(row.upCoin, GoodsType::COIN);
  return row.upFood <= 0 || ClientTools::canBuy(row.upFood, GoodsType::FOOD);
}
}  // namespace

void BuildUpgrade::request(const CityBuildVo& building, BitmapButton* button) {
  const BuildRow& row = building.buildConfig();
  if (building.level >= CityBuildVo::maxLevel) return Message::show("已升级到最高等级");
  const CityBuildVo& relied = CityFacade::dataManager.getBuildVo(row.relyBuild);
  if (building.id != BuildId::HALL && row.relyLevel > relied.level)
    return Message::show(StringTool::changeTxt("您需要升级{0}至{1}级!", relied.buildConfig().name, row.relyLevel));
  if (row.buildType == BuildId::ALLIANCE && !systemOpen.isOpen(SystemOpenType::ALLIANCE, true)) return;
  BuildFacade::dataManager.checkAvailableQueue() ? buy(building, button) : offerQueue();
}

void BuildUpgrade::buy(const CityBuildVo& building, BitmapButton* button) {
  if (!canPay(building.buildConfig())) return;
  // Copied, because the callback may run after the reference has gone.
  const int id = building.id;
  raise.send({.id = static_cast<uint32_t>(id)}, button, [id] { BuildFacade::dataManager.upgradeBaseId = id; });
}

void BuildUpgrade::mark(BitmapButton& button, int building) { raise.mark(button, {.id = static_cast<uint32_t>(building)}); }
