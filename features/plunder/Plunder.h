#pragma once
#include <map>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/BattleStart.h"
#include "game/protocol/Player.h"
#include "game/window/Request.h"
#include "runtime/core/Geometry.h"

namespace PvpMatchMsg {
inline constexpr Msg<> PVP_UPDATE{"pvp_matchpvp_update"};           // the server has told the cities
inline constexpr Msg<> CDCOMPLETE{"pvp_matchcdcomplete"};           // the player may ask for others again
inline constexpr Msg<> EXIT_PVP_MATCH{"pvp_matchexite_pvp_match"};  // a window comes to lie over the map
}  // namespace PvpMatchMsg

namespace PvpMatch10508Flag {
inline constexpr uint32_t FIRST_REQUEST = 0, REQUEST_UPDATE = 1;
}

// A rival's city.
struct PvpMatchVo {
  U10508PlayerList is;
  bool isNeedFail = false;  // it has just been beaten: its stamp is still to be seen

  bool isFail() const { return is.isFail != 0; }
  std::string buildAssets() const;  // the larger, the higher its lord
  Point showPoint() const;          // on the map
};

// What is known of a rival: the data of his window.
struct PvpMatchInfoVo {
  U10021 is;
  int defendWinRate() const;  // in percent, rounded down
  std::vector<Ref<GoodsItemVo>> heroList() const;
  std::string dropNames() const;  // of the rare ones among them
};

class PvpMatchDataManager : public DataManager<PvpMatchDataManager> {
 public:
  std::map<uint32_t, PvpMatchVo> cities;  // by their places on the map
  bool firstRequest = true;               // the map has to ask for the cities
  bool isNeedShake = false;               // one was beaten since the map was seen last

  void setData(const U10508& batch);
  bool isFail(const PlayerId& rival) const;
  int cost() const;  // of other cities

  bool cdIsComplete() const { return !waits_; }
  void startCd();

 private:
  void endCd();
  bool waits_ = false;
};

// Ten cities of other lords, to be plundered.
struct PvpMatchFacade {
  static void init();
  static inline PvpMatchDataManager dataManager;
  static Request<P10508, U10508> askCities;
  static Request<P10021, U10021> askRival;
};
