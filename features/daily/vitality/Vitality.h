#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Daily.h"
#include "game/window/Request.h"

namespace VitalityMsg {
inline constexpr Msg<> VITALITY_INFO_LOADED{"vitality_info_loaded"};
}

struct VitalityBoxVo {
  int id = 0, numNeed = 0;
  bool isGet = false;
  std::vector<RewardTuple> reward;
};

// A row of the list: a task of the table, or free food.
struct VitalityTaskVo {
  int id = 0;
  std::string task;  // html
  int current = 0, total = 1, vitality = 0;
  int window = 0, openLevel = 1;

  ServerTime foodTime;  // free food can be had in the four hours before it
  bool isGet = false;
  static constexpr int noon = 101, evening = 102;
  bool isFood() const { return id == noon || id == evening; }
  enum Food { Missed, Early, Open, Taken };
  Food food() const;
  ServerTime opens() const;
};

struct VitalityVo {
  int vitalityNum = 0;
  std::vector<VitalityBoxVo> boxArr;
  std::vector<VitalityTaskVo> taskArr;
};

// The day's activity points, as the server last told them.
class VitalityDataManager : public DataManager<VitalityDataManager> {
 public:
  std::optional<VitalityVo> VitalityInfo;
  void vitalityInfoLoaded(const U12100& state);
  void foodTaken(const U12101& reply);
  void boxTaken(const U12102& reply);
  int claimableCount() const;  // boxes and food to be had now
  void markIcon() const;

 private:
  void changed();
};

class VitalityFacade {
  static void foodCame();
  static void boxCame(const P12102& asked);

 public:
  static void init();
  static std::vector<RewardTuple> foodGift();  // of each meal
  static inline VitalityDataManager dataManager;
  static inline Request<P12101, U12101> food{{.succeeded = [] { foodCame(); }}};
  static inline Request<P12102, U12102> box{
      {.succeeded = [](const U12102&, const P12102& asked) { boxCame(asked); }, .anyButZero = true}};
};
