#pragma once
#include <array>
#include <optional>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Growth.h"
#include "game/protocol/TreasurePlunder.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/window/Request.h"

namespace SnatchMsg {
inline constexpr Msg<> PANEL_UPDATE{"snatchpanel_update"};               // another recipe, or the server has answered
inline constexpr Msg<uint32_t> COMBINE_SUCCEED{"snatchcombin_succeed"};  // data: what was made
inline constexpr Msg<> PVP_LIST_UPDATE{"snatchpvp_list_update"};
inline constexpr Msg<> PVP_UPDATE{"snatchpvp_update"};  // the tries
inline constexpr Msg<> CDCOMPLETE{"snatchcdcomplete"};  // the player may ask for other rivals again
}  // namespace SnatchMsg

namespace SnatchTabType {
enum { ORNAMENT, BOOK, TREASURE, COUNT };
}

using SnatchConfig = EquipCombineGemRow;

// A treasure, and the pieces that it is made of.
struct SnatchVo {
  const SnatchConfig* config = nullptr;  // null: no recipe is offered
  Ref<GoodsItemVo> equipVo() const;
  std::vector<Ref<GoodsItemVo>> chipList() const;
  Html desc() const, exclusive() const;

  // Where the pieces lie around the treasure, and which part of its picture each shows.
  struct Place {
    Point showPoint;
    Rect cutRect;
  };
  static const std::vector<Place>& places(size_t chips);
};
inline auto identityOf(const SnatchVo& is) { return is.config; }

// Somebody who may hold the wanted piece.
struct SnatchPVPVo {
  U11801List is;
  struct Band {
    std::string text;
    uint32_t colour = 0xFFFFFF;
  };
  Band probability() const;  // the stronger he is, the likelier he has it
};
inline auto identityOf(const SnatchPVPVo& is) { return is.is.player; }

// What the player has chosen. A line that comes back finds it as it was.
class SnatchDataManager : public DataManager<SnatchDataManager, IDataManager::withAccount> {
 public:
  int currentInTabIndex = SnatchTabType::ORNAMENT;
  std::array<int32_t, SnatchTabType::COUNT> selectedList{};  // the treasure that the player has picked last, by tab
  int32_t targetSnatchChip = 0;                              // the piece that he wants

  std::vector<SnatchVo> getChipListByType(int goodsType) const;  // what is offered, the latest recipes first
  std::vector<SnatchVo> tabList() const { return getChipListByType(ItemType::ARTS + currentInTabIndex); }
  SnatchVo targetSnatchVo() const;  // the picked one, or else the first
};

class SnatchPVPDataManager : public DataManager<SnatchPVPDataManager> {
 public:
  static constexpr int maxCnt = 15;
  std::vector<SnatchPVPVo> snatchPvpList;  // the strongest first
  std::optional<U11800> snatchPvpData;

  void setData(const U11801& holders);
  bool cdIsComplete() const { return !waits_; }
  void startCd();

 private:
  void endCd();
  bool waits_ = false;
};

// Treasures are made of pieces, and missing pieces taken from those who hold them.
struct SnatchFacade {
  static void init();
  static inline SnatchDataManager dataManager;
  static inline SnatchPVPDataManager pvpDataManager;

  static void requestSnatchPanel();                                      // the tries; there are none below level 30
  static void requestSnatchPvp();                                        // other rivals
  static void snatchFrom(const PlayerId& holder, BitmapButton& button);  // or offers tries when none is left
  static Request<P10123, U10123> combine;
};
