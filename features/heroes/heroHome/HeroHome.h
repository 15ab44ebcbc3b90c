#pragma once
#include <set>
#include <vector>

#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"

class BitmapButton;
struct P10115;

namespace HeroHomeTabType {
enum { HERO, SOUL, REFINING, BOOK, REBORN };
}

// A card, soul or kind of hero in a list. It keeps nothing of its own: what it answers is true when it is asked.
struct HeroHomeHeroVo {
  Ref<GoodsItemVo> heroVo;
  bool bookShow = false;  // in the codex: the player has had it

  bool inMilitary() const { return heroVo->inMilitary() || heroVo->inVice(); }  // fights, or is a deputy
  bool equalHeroInMilitary() const;                                             // he does, on whichever card
  bool inLadder() const;                                                        // in the line-up of the gate ladder or the tower
  bool canRefine() const;                                                       // he may be given away
  int sortNum() const;
};
inline auto identityOf(const HeroHomeHeroVo& is) { return is.heroVo; }

// The player's heroes, the best first.
class HeroHomeDataManager : public DataManager<HeroHomeDataManager> {
 public:
  using List = std::vector<HeroHomeHeroVo>;
  List heroList() const;
  List heroSoulList() const;
  List refiningList() const;                           // who may be given away
  List getBookListByGoodType(int baseArmyType) const;  // every hero there is who leads such troops
  int openNum() const;                                 // so many kinds the player has had,
  int totalNum() const;                                // and so many there are

  int currentInTabIndex = HeroHomeTabType::HERO;
  std::set<int32_t> needRefiningList;  // the cards that are to be smelted
  int32_t targetRebornVo = 0;          // the card that is to begin anew

  bool grown();  // there are other numbers of heroes than when it was last asked, and more than there is room for

 private:
  size_t count_ = 0;
};

struct HeroHomeFacade {
  static void init();
  static inline HeroHomeDataManager dataManager;
  static void smelt(const P10115& cards, BitmapButton* button);
  static void reborn(int32_t card, BitmapButton& button);
  static void combine(const GoodsItemVo& soul, BitmapButton& button);
};
