#pragma once
#include "features/heroes/military/MilitaryDataManager.h"
#include "features/heroes/military/MilitaryViceDataManager.h"
#include "game/core/GameBus.h"
#include "game/window/Request.h"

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

  static Request<P11502, U11502> changeHero;
  static Request<P12301, U12301> changeDeputy;
  static Request<P11503, U11503> dress;
};
