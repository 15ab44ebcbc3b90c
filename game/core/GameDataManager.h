#pragma once
#include <vector>

#include "runtime/core/Ref.h"

// A feature's copy of the player's state. Each lists itself when it is made, and all are reset together at log-off.
class IDataManager : public Object {
 public:
  // With the log-off all of it ends. A line that comes back brings a login of its own: the server tells anew what it knows, and
  // only what no login tells again lasts as long as the account.
  enum Ends { withLogin, withAlliance, withAccount };
  explicit IDataManager(Ends ends = withLogin);
  ~IDataManager() override;
  virtual void dispose() = 0;
};

// One that needs no list of what it forgets: afterwards it is as new.
//   class VipDataManager : public DataManager<VipDataManager> {…}
template <class Self, IDataManager::Ends ends = IDataManager::withLogin>
class DataManager : public IDataManager {
 public:
  DataManager() : IDataManager(ends) {}
  void dispose() override { static_cast<Self&>(*this) = Self(); }
};

namespace GameDataManager {
void disposeGameData();      // in the order in which they were made
void disposeLoginData();     // all but what ends with the account
void disposeAllianceData();  // only what ends with the alliance, however the player leaves it
}  // namespace GameDataManager

// Registers the feature's handlers for incoming messages; once, for the whole run.
class ISocketHandler : public Object {
 public:
  virtual void registerCmd() = 0;
};
