/*
 * Recruits troops for the barracks, free or for coins, and keeps the day's free recruits as the
 * server tells them. The count is requested when the game starts, and its answer updates the
 * stored data, the badge and the open window. recruit() serves the cards, while fill() sends its
 * request without going through begin().
 */
#include "features/city/barrack/Barrack.h"

#include "features/city/City.h"
#include "features/city/barrack/BarrackPanel.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/protocol/Building.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
BarrackDataManager& data() { return BarrackFacade::dataManager; }
Request<P10323, U10323> request{{.done = "招募成功", .anyButZero = true}};

void takeFree(const U11200& told) {
  data().freeCnt = told.troopFreeCnt;
  int sum = 0;
  // The badge adds up all entries, whereas freeRecruits() reads only the first.
  for (const U11200TroopFreeCnt& is : told.troopFreeCnt) sum += static_cast<int>(is.cnt);
  App::gameBus.sendMsg(CityMsg::CHARGE_TIP_NUM, BuildId::BARRACK, sum);
  if (auto* window = WindowManager::view<BarrackPanel>(WindowName::BARRACK_PANEL); window && window->isOpen()) window->update();
}
}  // namespace

Recruits BarrackFacade::recruits() { return {GameManager::playerVo->barrackNum, GameManager::playerVo->barrackMax}; }

void BarrackFacade::recruit(int kind, BitmapButton* button) {
  const Recruits now = recruits();
  if (now.full()) return Message::show("您的兵力已达上限，无法招募更多兵力！");
  const bool free = kind == Recruits::tenth && data().freeRecruits() > 0;
  // Only the smallest kind can be free. Otherwise ten troops cost a coin, rounded up: 95 troops
  // cost 10.
  if (!free && !ClientTools::canBuy(coinPrice(now.troops(kind)), GoodsType::COIN)) return;
  // The button is held weakly, so that this function does not keep it alive while it waits to be
  // called.
  const auto send = [kind, button = WeakRef<BitmapButton>(button)] {
    request.send({.type = static_cast<uint32_t>(kind)}, button.get());
  };
  // The last function asks for the recruits anew, not for the copy in now, so it judges by the
  // numbers at the time it is called.
  now.begin(kind, {&data(), send}, [kind] { return recruits().overflows(kind); });
}

void BarrackFacade::fill() {
  if (ClientTools::canBuy(coinPrice(recruits().troops(Recruits::all)), GoodsType::COIN)) request.send({.type = Recruits::all});
}

void BarrackFacade::init() {
  App::socket.addCMD<U11200>(takeFree);
  App::gameBus.registerMsg(GameEvent::GAME_START, [] { App::socket.send(P11200()); });
  WindowManager::bind<BarrackPanel>(WindowName::BARRACK_PANEL);
}
