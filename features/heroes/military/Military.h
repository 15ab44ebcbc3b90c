#pragma once
#include "features/heroes/military/MilitaryDataManager.h"
#include "features/heroes/military/MilitaryViceDataManager.h"
#include "game/core/GameBus.h"

namespace MilitaryMsg {
inline constexpr Msg<> MILITARY_UPDATE{"militarytroops_update"};                   // the army has changed
inline constexpr Msg<> MILITARY_VICE_UPDATE{"militarymilitary_vice_update"};       // the deputies
inline constexpr Msg<> MILITARY_DRESS_SUCCEED{"militarytroops_clothing_succeed"};  // a hero wears what the player gave him
inline constexpr Msg<> REQUEST_MILITARY_ATTR{"militaryrequest_military_attr"};     // temporaryGoodsVo has come
}  // namespace MilitaryMsg

// The player's army: asked for when the game starts, told anew by the server after each change.
struct MilitaryFacade {
  static void init();
  static inline MilitaryDataManager dataManager;
  static inline MilitaryViceDataManager viceDataManager;
};

namespace MilitaryRequest {
bool requestChangeHero(int idx, int32_t cardId);  // false while one is on its way
void requestViceChangeHero(int idx, int32_t cardId);
void requestDressEquip(int idx, const GoodsItemVo& equip);
void requestCDClear();  // ends the wait for allies' help
void requestTemporaryGoodsVo(int32_t id, int lev, int extLev, int subTroop, int starLev);
}  // namespace MilitaryRequest
