#pragma once
#include "features/forging/Forging.h"
#include "features/forging/promote/FirstPolish.h"
#include "game/core/GameBus.h"
#include "game/protocol/Growth.h"
#include "game/window/Request.h"

// Where each tab of the improvement window is: equipment and treasures have tabs of their own. -1: not there.
struct EquipPromoteTabType {
  static inline int INTENSIFY = -1, REFINE = -1, SWALLOW = -1, POLISH = -1, REPLACE = -1;
  static void setType(bool isTreasure);
};

namespace EquipPromoteMsg {
inline constexpr Msg<> PANEL_UPDATE{"EquipPromotepanel_update"};
inline constexpr Msg<> INTENSIFY_SUCCEED{"EquipPromoteintensify_succeed"};
inline constexpr Msg<> REFINE_SUCCEED{"EquipPromoterefine_succeed"};
inline constexpr Msg<> SWALLOW_SUCCEED{"EquipPromoteswallow_succeed"};
inline constexpr Msg<> POLISH_SUCCEED{"EquipPromotepolish_succeed"};
inline constexpr Msg<> REPLACE_SUCCEED{"EquipPromotereplace_succeed"};
inline constexpr Msg<> PROMOTE_LOSE{"EquipPromotepromote_lose"};
inline constexpr Msg<> SHOW_RATIO{"EquipPromoteshow_ratio"};
}  // namespace EquipPromoteMsg

// The piece that is being improved, and what has been chosen for it.
class EquipPromoteDataManager : public DataManager<EquipPromoteDataManager> {
 public:
  using Slots = std::vector<Ref<GoodsItemVo>>;  // null: an empty one

  void setTargetForgingEquip(const ForgingEquipVo& entry);
  ForgingEquipVo targetForgingEquip() const { return {targetPromoteEquip()}; }
  Ref<GoodsItemVo> targetPromoteEquip() const;  // the bag may have come anew since it was chosen

  bool isFodder(const GoodsItemVo& piece) const;  // owned, worn by nobody, and not the one that is being improved

  int targetRefineIndex = 0;             // the slot that the picker fills next
  const Slots& targetRefineEquipList();  // copies of the piece, to be consumed
  void resetRefineSlots() { refineSlots_.reset(); }
  void refineCallBack(const Ref<GoodsItemVo>& piece);

  Ref<GoodsItemVo> replaceAimedEquipVo;  // what shall receive the polish
  void replaceCallBack(const Ref<GoodsItemVo>& piece);

  FirstPolish firstPolish;

  int currentInTabIndex = 0;
  int ratio() const { return ratio_; }  // of the last strengthening: so many levels at once
  void setRatio(int ratio);

 private:
  ForgingDataManager::List refineList() const;

  Ref<GoodsItemVo> target_;
  std::optional<Slots> refineSlots_;
  int ratio_ = 0;
};

struct EquipPromoteFacade {
  static void init();
  // Their answers go to all tabs, as an EquipPromoteMsg.
  static Request<P10112, U10112> strengthen;
  static Request<P10113, U10113> strengthenOn;  // as far as it goes
  static Request<P10120, U10120> refine;
  static Request<P10124, U10124> swallow;
  static Request<P10130, U10130> polish;
  static Request<P10131, U10131> takePolish;
  static Request<P10132, U10132> transfer;

  // The window, for this piece; without a tab, on the one that was looked at last.
  static void open(const ForgingEquipVo& entry, std::optional<int> tab, const std::string& backWindow);
  static inline EquipPromoteDataManager dataManager;
};
