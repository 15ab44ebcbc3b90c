#pragma once
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Welfare.h"
#include "game/tables/Administrative.h"
#include "game/window/Request.h"

namespace AdministrativeMsg {
inline constexpr Msg<> CAREER_UPDATE{"career_update"};  // when the salary is due, or that it is
}

class AdministrativeDataManager : public DataManager<AdministrativeDataManager> {
 public:
  std::optional<ServerTime> salaryTime;  // when the next salary is due
  bool canClaim() const;                 // it waits
  bool isTaken() const { return salaryTime && !canClaim(); }

  void myAdministrativeDataLoaded(const U11202& state);
  std::vector<AdministrativeConfig> getAdministrativeDataSource() const;  // the ranks above the player's
  static const AdministrativeConfig& career();                            // his own
  void markIcon() const;

 private:
  void changed();
};

class AdministrativeFacade {
  static void paid();
  static inline Request<P11203, U11203> salary_{{.succeeded = [] { paid(); }, .quiet = true}};

 public:
  static void init();
  static inline AdministrativeDataManager dataManager;
  static void claim(BitmapButton* button);  // asks first when a store would run over
};
