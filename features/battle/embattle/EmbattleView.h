/*
 * Lays out the screen on which troops are arranged before a fight. Its members build the display
 * tree while they are being initialised: field_ goes into the window's content, then the side
 * panels, the arrows and the stakes go into field_, and each add() hands back the reference that
 * later members use. The order of declaration is therefore also the order of construction and of
 * adding children, so moving a member can break what depends on it or change what covers what.
 */
#pragma once
#include "features/battle/embattle/EmbattleArmyRestrain.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleEffectNew.h"
#include "game/window/BaseWindow.h"

struct EmbattleStakesUi {  // what the battle is about
  static constexpr float width = 219;
  static constexpr LabelStyle figure = Style::name.middle().brush();

  // Has to stay the first non-static member: the initialisers below call at.add(), and they run in
  // order of declaration.
  Sprite& at;
  Scale9Image& ground = at.add(UITools::createScale9Image("embattle/bg_PannelInfo", {.w = width, .h = 230}));
  GameText& heading = at.add(
      UITools::createTxt("完胜可获得", {.y = 2, .w = width, .h = 38}, Style::body.middle().in(ColorUtils::YELLOW).level()));
  Image& coinIcon = at.add(UITools::createImage("common/goods/small_coin", {.x = 34, .y = 52}));
  GameText& coin = at.add(UITools::createTxt("", {.x = 74, .y = 52, .w = 120, .h = 34}, figure));
  // Holds both medal rows and the caption between them, so one call on this sprite moves or hides
  // them together and leaves the coins alone.
  Sprite& honour = at.add(make<Sprite>());
  Image& winIcon = honour.add(UITools::createImage("common/goods/small_medal", {.x = 34, .y = 92}));
  GameText& win = honour.add(UITools::createTxt("", {.x = 74, .y = 92, .w = 120, .h = 34}, figure));
  GameText& lost =
      honour.add(UITools::createTxt("战败", {.y = 140, .w = width, .h = 30}, Style::body.middle().in(ColorUtils::GREY)));
  Image& loseIcon = honour.add(UITools::createImage("common/goods/small_medal", {.x = 34, .y = 176}));
  GameText& lose = honour.add(UITools::createTxt("", {.x = 74, .y = 176, .w = 120, .h = 34}, figure));
};

// Before a fight: both armies face each other, and the player moves his heroes into place.
class EmbattleView : public BaseWindow {
 public:
  EmbattleView();
  void goBack() override;
  const char* kind() const override { return "EmbattleView"; }

 protected:
  void open() override;
  void clear() override;
  void onCloseHandler() override;

 private:
  static constexpr float top = 66;
  void addTroopButton(const char* name, const char* guideId, Point middle);
  void showStakes();
  void fill(EmbattleSidePanel& panel, BelongType side);
  void armyRestrain();
  void saveSettingData();
  void hideTip();

  // What lies below the title gets smaller on a low screen.
  const float scale_ = std::min(1.f, (GameManager::viewRect.h - top) / EmbattleSidePanel::panelHeight);
  // The view's width in units of the scaled field: a view 1200 wide at a scale of 0.8 gives 1500.
  // It reads scale_, which must stay declared above it.
  const float width_ = GameManager::viewRect.w / scale_;
  Sprite& field_ = content().add(make<Sprite>());
  EmbattleSidePanel& attackers_ = field_.add(make<EmbattleSidePanel>(ATTACK_SIDE, "embattle"));
  EmbattleSidePanel& defenders_ = field_.add(make<EmbattleSidePanel>(DEFEND_SIDE, "embattle"));
  EmbattleArmyRestrain& restrain_ = field_.add(make<EmbattleArmyRestrain>());  // its arrows pass below what lies between
  Sprite& stakesHolder_ = field_.add(make<Sprite>());
  EmbattleStakesUi stakes_{stakesHolder_};
  // Like glow_, a reference without an initialiser here, so the constructor has to bind both.
  BitmapButton& fight_;
  ParticleEffectNew& glow_;
  Ref<Image> tip_;
};
