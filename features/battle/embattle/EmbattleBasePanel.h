#pragma once
#include "features/battle/embattle/EmbattleHeroItem.h"

// The twelve places of an army, four in a column; the first column faces the enemy. Every screen that shows a line-up has one,
// with its own pictures. Heroes that may be moved follow the finger: onto a free place, or another's, who then takes theirs.
class EmbattleBasePanel : public Sprite {
 public:
  static constexpr float titleXSize = 110, titleYSize = 105;
  static constexpr int places = 12;
  EmbattleBasePanel(BelongType side, std::string folder);

  enum class From { BATTLE, DEFENCE };  // which of a unit's places is meant
  void update(const std::vector<EmbattleHeroVo>& heroes, bool canDrag = false, From from = From::BATTLE);
  const std::vector<Ref<EmbattleHeroItem>>& heroList() const { return heroes_; }
  Action<> onMove;  // a hero was let go, wherever

  Point cell(int posIndex) const;   // its corner
  int posIndexAt(Point own) const;  // 0: there is none
  Rect area() const override { return {0, 0, 3 * titleXSize, 4 * titleYSize}; }
  void touch(Touch& touch) override;
  const char* kind() const override { return "EmbattleBasePanel"; }

 private:
  void settle(EmbattleHeroItem& hero, int posIndex);
  int freePlace() const;
  Ref<EmbattleHeroItem> at(int posIndex) const;
  void lift(const Touch& touch);
  void drop(const Touch& touch);
  void answer(int posIndex);
  void sortDepth();

  const BelongType side_;
  const std::string folder_;
  Sprite& cells_ = add(make<Sprite>());
  Sprite& tokens_ = add(make<Sprite>());
  std::vector<Ref<EmbattleHeroItem>> heroes_;
  bool canDrag_ = false;

  Ref<EmbattleHeroItem> held_;
  int finger_ = 0;
  Point grip_, began_;
  bool moved_ = false;
};
