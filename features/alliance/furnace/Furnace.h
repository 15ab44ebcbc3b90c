#pragma once
#include <map>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/AllianceSupport.h"
#include "game/tables/Alliance.h"
#include "game/tables/Attributes.h"
#include "game/window/Request.h"

namespace FurnaceMsg {
inline constexpr Msg<> UPDATE{"furnaceupdate"};
}

// A group of pieces: weapons, armour and so on.
struct FurnaceFacadeVo {
  int type;  // an ItemType
  int picture;
  std::string image() const { return "furnace/image_" + std::to_string(picture); }
  std::string title() const { return "furnace/title_" + std::to_string(picture); }
  std::string forgingTitle() const { return "furnaceForging/title_" + std::to_string(picture); }
};
inline auto identityOf(const FurnaceFacadeVo& is) { return is.type; }
namespace FurnaceRule {
const std::vector<FurnaceFacadeVo>& itemAry();
}

// A piece of the alliance's forge. Before it can be forged it shows what its first level would give.
struct FurnaceForgingVo {
  const FurnaceEqmBaseConfig* config;
  int nowLev = 0;

  bool isActive() const { return nowLev > 0; }
  int lev() const { return std::max(1, nowLev); }
  int maxLev() const;
  const FurnaceLevelConfig& row() const { return clanEqmLevup.row(config->id, lev()); }
  Html desc() const;  // its level and what that gives
};
inline auto identityOf(const FurnaceForgingVo& is) { return is.config; }

class FurnaceDataManager : public DataManager<FurnaceDataManager, IDataManager::withAlliance> {
 public:
  bool needRequest = true;
  FurnaceFacadeVo targetFacadeVo{};  // the group that the player looks at; type 0: none

  void setData(const U10861& told);
  std::vector<FurnaceForgingVo> getGroupData(int type) const;
  GoodsAttrVo getGroupAttr(int type) const;  // of what is forged
  GoodsAttrVo getTotalAttr() const;

 private:
  std::map<int, int> levels_;
};

struct FurnaceFacade {
  static void init();
  static inline FurnaceDataManager dataManager;
  static Request<P10862, U10862> raise;
  static void upLev(const FurnaceForgingVo& piece, BitmapButton* button);  // or says why not
};
