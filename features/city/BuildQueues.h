#pragma once
#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "runtime/core/Time.h"

struct WorkQueue;

namespace BuildMsg {
inline constexpr Msg<> UPGRADE_SUCCESS{"BuildMsgupgrade_success"};
inline constexpr Msg<> MAINUI_QUEUE_UPDATE{"mainui_queue_update"};
inline constexpr Msg<> QUEUE_FULL{"queue_full"};  // no queue takes more work, and none can be bought
}  // namespace BuildMsg

// A queue that buildings are raised on. It takes more work while less than eight hours are booked.
struct BuildQueueVo {
  int idx = 0;        // 1 to 5
  bool open = false;  // the player has it
  ServerTime ts;      // until when it works

  int64_t lastTime() const;  // seconds
  bool canUse() const;
  int getSpeedGold() const;  // diamonds that end its work at once

  // How one that isn't open is come by.
  int price() const;  // in diamonds; 0: it isn't for sale
  int buyLimitVipLevel() const;
  bool isVipQueue() const { return buyLimitVipLevel() > 0; }
  bool isCanBuy() const;
  const char* queueTip() const;
};

class BuildDataManager : public DataManager<BuildDataManager> {
 public:
  const std::vector<BuildQueueVo>& queueList() const { return queues_; }
  bool checkAvailableQueue() const { return usable() > 0; }
  const BuildQueueVo* checkNoOpenQueue() const;      // the first that the player hasn't got
  const BuildQueueVo* getOneAvailableQueue() const;  // the first that is full: worth speeding up
  const BuildQueueVo* nextForSale() const;           // the only one that the server sells now

  int upgradeBaseId = 0;  // the building of the last upgrade

  void queueUpdate(const std::vector<WorkQueue>& told);

 private:
  void changed();
  int usable() const;
  std::vector<BuildQueueVo> queues_;
};

struct BuildFacade {
  static void init();
  static inline BuildDataManager dataManager;
};

namespace BuildUtils {
void openQueue(const BuildQueueVo& queue);   // offers to buy the next one
void speedQueue(const BuildQueueVo& queue);  // offers to end its work
}  // namespace BuildUtils
