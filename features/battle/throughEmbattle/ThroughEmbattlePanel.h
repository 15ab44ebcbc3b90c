#pragma once
#include "features/battle/embattle/EmbattleArmyRestrain.h"
#include "features/battle/throughEmbattle/ThroughEmbattleChangeHeroView.h"
#include "features/ladder/Ladder.h"
#include "game/core/GameManager.h"
#include "game/window/BaseWindow.h"

// The line-up of the gate ladder and the tower, before each fight. Its heroes change places, or are exchanged for others; their
// number stays.
class ThroughEmbattlePanel : public BaseWindow {
 public:
  ThroughEmbattlePanel();
  void goBack() override;
  const char* kind() const override { return "ThroughEmbattlePanel"; }

 protected:
  void open() override;
  void clear() override;
  void onCloseHandler() override;
  std::string wayBack() const override { return ladder_.is.panel; }

 private:
  static constexpr float top = 66, edge = 8;
  void lineUpCame(LadderKind kind);
  void showGate();
  void showArmies();
  std::vector<EmbattleHeroVo> placed() const;  // as they stand now
  void save();
  void fight();

  void drag(const PulledHero& pulled);
  void follow(Touch& touch);
  void drop(Point stage);
  void exchange(int posIndex, EmbattleHeroVo hero);

  Ladder& ladder_ = LadderFacade::current();
  const float scale_ = std::min(1.f, (GameManager::viewRect.h - top) / EmbattleSidePanel::panelHeight);
  const float width_ = GameManager::viewRect.w / scale_;
  const float headWidth_ = std::min(320.f, width_ - 2 * (EmbattleSidePanel::panelWidth + 2 * edge));  // between the armies
  Sprite& field_ = content().add(make<Sprite>());
  EmbattleSidePanel& attackers_ = field_.add(make<EmbattleSidePanel>(ATTACK_SIDE, "throughEmbattle", "throughEmbattle/windowBg"));
  EmbattleSidePanel& defenders_ = field_.add(make<EmbattleSidePanel>(DEFEND_SIDE, "throughEmbattle", "throughEmbattle/windowBg"));
  GameText &title_, &desc_;
  std::vector<std::pair<int, GameText*>> prizes_;
  EmbattleArmyRestrain& restrain_ = field_.add(make<EmbattleArmyRestrain>("throughEmbattle"));
  // Beside the player's army: over its lowest row a hero would be let go onto one whom nobody sees.
  const float room_ = GameManager::viewRect.w - (2 * edge + EmbattleSidePanel::panelWidth) * scale_;
  const float stripWidth_ = std::min(room_ - edge, ThroughEmbattleChangeHeroView::widest);
  const float stripLeft_ = GameManager::viewRect.w - room_ + (room_ - edge - stripWidth_) / 2;
  const float defendersLeft_ = GameManager::viewRect.w - (edge + EmbattleSidePanel::panelWidth) * scale_;
  ThroughEmbattleChangeHeroView& strip_ =
      content().add(make<ThroughEmbattleChangeHeroView>(stripWidth_, defendersLeft_ - edge - stripLeft_));
  Ref<EmbattleHeroItem> pulled_;
  int finger_ = 0;
};
