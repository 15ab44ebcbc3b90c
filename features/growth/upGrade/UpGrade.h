#pragma once
#include <vector>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/HeroLevels.h"

namespace UpGradeMsg {
inline constexpr Msg<> UPDATE_SWALLOW_LIST{"UpGradeMsgupdate_swallow_list"};  // others are to be devoured
// The server's answers, with the hero as he was.
inline constexpr Msg<Ref<GoodsItemVo>> STRENGTHEN_SUCCESS_UPDATE{"UpGradeMsgstrengthen_success_update"};
inline constexpr Msg<Ref<GoodsItemVo>> STRENGTHEN_LOSE{"UpGradeMsgregine_lose"};
}  // namespace UpGradeMsg

// Whom the player raises, whom that hero devours, and what comes of it.
class UpGradeDataManager : public DataManager<UpGradeDataManager> {
 public:
  using Heroes = std::vector<Ref<GoodsItemVo>>;
  static constexpr size_t MAX_SELECT_NUM = 8;

  void setTargetHero(const GoodsItemVo& hero) { targetId_ = hero.id; }
  Ref<GoodsItemVo> targetHero() const;  // null once the player has lost him

  Heroes getAllHeroList() const;      // who could be devoured, those who are worth least first
  Heroes selectList() const;          // without those whom the player has lost
  void setSelectList(Heroes heroes);  // as many as there is room for
  void removeOneItemVo(const GoodsItemVo& hero);
  void autoSelect();
  bool hasHighQuality() const;
  void clear() { selectList_.clear(); }

  static int highestLevel();  // that the mansion allows
  static int getSwallowExp(const Heroes& heroes);
  static HeroLevel getUpgradeMaxLevel(const GoodsItemVo& hero, const Heroes& devoured);
  static int getFullLevelExp(const GoodsItemVo& hero);  // to the highest level; 0 or less: he is there
  Heroes getAutoUpGradeList() const;                    // as many of the plain ones as his level and the silver allow

 private:
  int32_t targetId_ = 0;
  Heroes selectList_;
};

struct UpGradeFacade {
  static constexpr const char* autoSelectId = "zw00";  // to the guide
  static void init();
  static inline UpGradeDataManager dataManager;
  static bool swallow(const GoodsItemVo& hero, const UpGradeDataManager::Heroes& devoured);  // false while it is on its way
};
