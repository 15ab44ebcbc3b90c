#include "features/battle/arming/Arming.h"

#include <algorithm>

#include "features/battle/arming/ArmingView.h"
#include "features/city/City.h"
#include "features/heroes/military/Military.h"
#include "game/goods/Army.h"
#include "game/tables/City.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Heroes.h"

namespace {
void notSaved() { ArmingFacade::dataManager.forget(); }

void refused(const U11501& reply) {
  notSaved();
  Message::show("布阵失败", static_cast<int>(reply.ret));
}

Request<P11501, U11501> saving{{.succeeded = [] { Message::show("布阵成功", 1); }, .refused = refused, .unanswered = notSaved}};
}  // namespace

std::vector<EmbattleHeroVo> ArmingDataManager::armyList() const {
  std::vector<EmbattleHeroVo> heroes;
  if (!armyStore.u11500) return heroes;
  for (const U11500Army& place : armyStore.u11500->army) {
    if (!place.cardId) continue;
    const auto unit = make<ArmyVo>(place);
    if (sent_) {
      const auto moved = std::ranges::find(sent_->Army, place.idx, &P11501Army::idx);
      if (moved != sent_->Army.end()) unit->defPos = moved->defPos;
    }
    heroes.push_back({unit, DEFEND_SIDE, false});
  }
  return heroes;
}

std::vector<EmbattleHeroVo> ArmingDataManager::elemList() const {
  std::vector<EmbattleHeroVo> elements;
  const int level = CityFacade::dataManager.getBuildVo(BuildId::ALLIANCE).level;
  if (!armyStore.u11500 || level <= 0) return elements;
  for (const U11500Elem& lent : armyStore.u11500->elem) {
    const UnitBuildRow* row = unitBuild.find(static_cast<int>(lent.id), level);
    if (!row) continue;
    const auto unit = make<ArmyVo>(lent);
    unit->baseId = row->heroId, unit->level = level;
    if (sent_) {
      const auto moved = std::ranges::find(sent_->Elem, lent.id, &P11501Elem::id);
      if (moved != sent_->Elem.end()) unit->defPos = moved->defPos;
    }
    elements.push_back({unit, DEFEND_SIDE, true});
  }
  return elements;
}

void ArmingDataManager::send(const P11501& places) {
  sent_ = places;
  saving.send(places);
}

void ArmingFacade::init() {
  WindowManager::bind<ArmingView>(WindowName::ARMING_VIEW);
  App::gameBus.registerMsg(MilitaryMsg::MILITARY_UPDATE, [] { dataManager.forget(); });
  App::socket.addCMD<U11505>([](const U11505& notice) { Message::answer(notice); });
}
