#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Achievement.h"
#include "game/tables/Daily.h"
#include "game/window/Request.h"

namespace AchievementMsg {
inline constexpr Msg<> ACHIEVEMENT_LIST_UPDATE{"achievementachievement_list_update"};
inline constexpr Msg<int> GET_REWARD_SUCCEED{"achievementget_reward_succeed"};  // the achievement's id
}  // namespace AchievementMsg

enum class AchievementType { BATTLE, BUILD, HERO, EQUIP, SOCIAL };
constexpr int achievementTypes = 5;

// The step of its chain that the player has reached.
struct AchievementVo {
  U10700List data;
  bool isClaimed = false;  // the server has agreed; what comes next, it tells by itself

  int id() const { return static_cast<int>(data.id); }
  bool isFinish() const { return data.isFinish; }
  bool isGet() const { return data.isGet; }
  bool isClaimable() const { return isFinish() && !isGet(); }
  int progress() const { return static_cast<int>(data.progress); }
  const AchievementConfig& config() const { return achievementData.row(id()); }
};

class AchievementDataManager : public DataManager<AchievementDataManager> {
 public:
  std::vector<AchievementVo> achievementList;
  uint32_t achievementCnt = 0, achievementMaxCnt = 0;  // obtained, of all
  int currentInTabIndex = 0;

  void setAchievementList(const U10700& state);
  void changeAchievementList(const U10701& changes);
  AchievementVo* getAchievementVo(int id);
  std::vector<int> getTabList(int tab) const;  // places in the list
  std::vector<int> finishTabList() const;      // the tabs where a reward waits, in the order of the list
  int finishNum() const;
  void markIcon() const;
};

class AchievementFacade {
  static void claimed(int id);

 public:
  static void init();
  static inline AchievementDataManager dataManager;
  static inline Request<P10710, U10710> requestGetReward{
      {.succeeded = [](const U10710&, const P10710& asked) { claimed(static_cast<int>(asked.id)); }, .anyButZero = true}};
};
