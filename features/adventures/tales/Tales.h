#pragma once
#include <map>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/SideAdventures.h"
#include "game/tables/Adventures.h"
#include "game/window/Request.h"

namespace HeroStoryMsg {
inline constexpr Msg<> LEVEL_UPDATE{"HEROSTORYlevel_update"};  // a chapter has another dungeon
inline constexpr Msg<> PANEL_UPDATE{"HEROSTORYpanel_update"};  // the counts or the achievements
}  // namespace HeroStoryMsg

// So many cards of a hero, as an achievement takes them: fresh ones that nobody needs.
struct HeroStoryNeedHeroVo {
  int32_t baseId = 0;
  size_t num = 0;
  std::vector<int32_t> activeList() const;  // those that the player would give, not more than it takes
  bool canActivate() const { return activeList().size() >= num; }
};

struct HeroStoryActiveVo {
  HeroStoryConfig config;
  std::vector<HeroStoryNeedHeroVo> heroList;
  bool isActivate = false;

  HeroStoryActiveVo() = default;
  explicit HeroStoryActiveVo(const HeroStoryConfig& config);
  bool isMayActivate() const;
  int index() const;  // in the list: what can be activated first, then what can't yet
  std::vector<P12702CardList> activateHeroList() const;
  Html groupDesc() const;  // the heroes' names
};
inline auto identityOf(const HeroStoryActiveVo& is) { return is.config.id; }

struct HeroStoryChapterVo {
  int type = 0, levelId = 0;
  std::vector<HeroStoryActiveVo> activeList;
  bool isActive() const { return levelId; }  // once the server has named a dungeon
  int completeNum() const;
  int totalNum() const { return static_cast<int>(activeList.size()); }
  std::string noneTips() const;
  const HeroStoryLevelConfig& levelConfig() const { return heroStoryLevel.row(levelId, type); }
};
inline auto identityOf(const HeroStoryChapterVo& is) { return is.type; }

struct HeroStoryDataManager : DataManager<HeroStoryDataManager> {
  static constexpr int maxCnt = 10;  // challenges a day, and with each purchase
  int dayCnt = 0, dayBuyCnt = 0;     // challenges and purchases left today
  std::map<int, HeroStoryChapterVo> chapters;
  int target = 0;  // the chapter that the player has chosen

  void setInfoData(const U12700& state);
  void updateList(const std::vector<U12700Level>& levels);
  void updateActive(const std::vector<U12700Active>& active);
  const HeroStoryChapterVo* targetChapterVo() const;
  int fight() const;  // what the achievements add to the power of the army
};

// The tales of famous generals: three chapters of dungeons, and achievements that hero cards are given for.
struct HeroStoryFacade {
  static void init();
  static inline HeroStoryDataManager dataManager;
  static void fightDungeon(BitmapButton* button = nullptr);  // of the chosen chapter
  static void offerChallenges();
  static inline Request<P12702, U12702> activate;
  static inline Request<P12703, U12703> change;
};
