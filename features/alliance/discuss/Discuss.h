#pragma once
#include <map>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Building.h"
#include "game/tables/Alliance.h"
#include "game/window/Request.h"

namespace DiscussMsg {
inline constexpr Msg<> BUILD_UPDATE{"discussbuild_update"};
inline constexpr Msg<> QUEUE_UPDATE{"discussqueue_update"};
}  // namespace DiscussMsg

class BaseWindow;

// One of the alliance's buildings. What no table row tells of counts as closed.
struct DiscussBuildVo {
  int id = 0, baseId = 0, lev = 0;
  bool isUpLev = false;  // it has been raised, and nobody has seen it yet

  const DiscussBuildConfigs& config() const;
  bool isReleased() const;  // the game has it already
  bool isOpen() const;      // the alliance too
  bool canUpLev() const;
  bool isMaxLev() const { return lev >= config().maxLev; }
  std::string noneTips() const;  // why it is closed or can't be raised
  int sortNum() const;

 private:
  const DiscussBuildVo* relyBuildVo() const;
};

// The alliance's buildings and the queues that raise them.
class DiscussDataManager : public DataManager<DiscussDataManager, IDataManager::withAlliance> {
 public:
  static constexpr int64_t fullQueue = 86000;  // seconds of work; with so many nothing more is begun
  std::vector<DiscussBuildVo> buildList() const;
  const DiscussBuildVo* getBuildVo(int id) const;  // null: nothing is known of it
  int64_t totalTimer() const;
  void seen(int id);  // that it was raised

  void setBuild(const U10350& told);
  void updateBuild(const U10351& told);
  void setQueueList(const std::vector<WorkQueue>& queues);

 private:
  std::map<int, DiscussBuildVo> builds_;
  std::map<uint32_t, WorkQueue> queues_;
};

struct DiscussFacade {
  static void init();
  static inline DiscussDataManager dataManager;
  static void upLev(const DiscussBuildVo& building, BitmapButton* button);  // or says why not
  static Request<P10353, U10353> upgrade;
};
