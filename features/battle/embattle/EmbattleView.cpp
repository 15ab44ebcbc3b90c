#include "features/battle/embattle/EmbattleView.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleInitManager.h"
#include "game/effects/ParticleType.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/Message.h"

namespace {
constexpr float edge = 8, drumSide = 164;
}

EmbattleView::EmbattleView()
    : BaseWindow(
          {.close = true, .back = true, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}),
      fight_(field_.add(UITools::createBitmapButton("embattle/btn_OpenFight", {.x = (width_ - drumSide) / 2, .y = 334}))),
      glow_(field_.add(make<ParticleEffectNew>(ParticleType::BATTLE_START_PEX_20032))) {
  const auto title = UITools::createImage("embattle/label_TitleReady");
  title->moveTo((GameManager::viewRect.w - title->width()) / 2, 4);
  content().add(title);
  field_.setScale(scale_);
  field_.moveTo(0, top);
  attackers_.moveTo(edge, 0);
  defenders_.moveTo(width_ - EmbattleSidePanel::panelWidth - edge, 0);
  restrain_.setTouchable(false);
  stakesHolder_.moveTo((width_ - EmbattleStakesUi::width) / 2, 0);
  const Point drum{width_ / 2, 334 + drumSide / 2};
  glow_.moveTo(drum.x, drum.y);
  glow_.setTouchable(false);
  addTroopButton("Cavalry", "zd10", drum + Point{0, -112});
  addTroopButton("Archer", "zd11", drum + Point{-72, 112});
  addTroopButton("Weapons", "zd12", drum + Point{72, 112});

  fight_.setGuideId("zd01");
  fight_.onClick = [this] { saveSettingData(); };
  attackers_.grid.onMove = [this] { armyRestrain(); };
  hearWhileShown(TaskMsg::GUIDE_RESTRAIN, {this, [this] {
                                             restrain_.needGuide = true;
                                             armyRestrain();
                                           }});
  hearWhileShown(BattleMsg::SCENE_CLICK, {this, &EmbattleView::hideTip});
}

void EmbattleView::addTroopButton(const char* name, const char* guideId, Point middle) {
  const auto button = UITools::createBitmapButton(std::string("embattle/btn_") + name);
  button->moveTo(middle.x, middle.y);
  button->setGuideId(guideId);
  button->onClick = [this, name = std::string("embattle/tips_") + name, middle] {
    hideTip();
    tip_ = UITools::createImage(name);
    constexpr float reach = 44;  // away from the button that starts the fight
    const float aside = middle.x - width_ / 2, w = tip_->width(), h = tip_->height();
    if (std::abs(aside) < reach / 2) tip_->moveTo(middle.x - w / 2, middle.y - h - reach);
    else tip_->moveTo(aside < 0 ? middle.x - reach - w : middle.x + reach, middle.y + 35 - h);
    tip_->setTouchable(false);
    field_.add(tip_);
  };
  field_.add(button);
}

void EmbattleView::hideTip() {
  if (tip_) tip_->removeFromParent();
  tip_.reset();
}

void EmbattleView::open() {
  battleInitManager.backgroundLoad();
  showStakes();
  fill(attackers_, ATTACK_SIDE);
  fill(defenders_, DEFEND_SIDE);
  glow_.createParticle();
  GameSoundManager::getInstance().playBgSound(SoundType::battle_bgm);
  armyRestrain();
}

void EmbattleView::showStakes() {
  const U10510 header = BattleFacade::dataManager.u10510.value_or(U10510());
  const bool honour = header.type != BattleType::PVE;
  stakesHolder_.setVisible(header.coin || header.honorWin || header.honorLose);
  stakes_.ground.setHeight(honour ? 230 : 104);
  stakes_.honour.setVisible(honour);
  stakes_.coin.setText(std::to_string(header.coin));
  stakes_.win.setText(std::to_string(header.honorWin));
  stakes_.lose.setText(std::to_string(header.honorLose));
}

void EmbattleView::fill(EmbattleSidePanel& panel, BelongType side) {
  const EmbattleDataManager& data = BattleFacade::embattle;
  const bool own = side == ATTACK_SIDE;
  panel.grid.update(own ? data.attackHeroList() : data.defendHeroList(), own);
  panel.update(own ? data.attackName() : data.defendName(), own ? data.attackFight() : data.defendFight());
}

void EmbattleView::armyRestrain() { restrain_.startDetection(attackers_, defenders_); }

void EmbattleView::saveSettingData() {
  std::vector<P10511List> places;
  std::vector<Ref<ArmyVo>> units;
  for (const auto& hero : attackers_.grid.heroList()) {
    places.push_back({static_cast<uint32_t>(hero->unitId()), hero->posIndex});
    units.push_back(hero->embattleHeroVo().armyVo);
  }
  if (places.empty()) return Message::show("请选择上阵武将后再点击开始战斗！");
  BattleFacade::embattle.attackArmyVos = units;
  BattleFacade::lineUp(places);
}

void EmbattleView::goBack() { BattleUtils::goBack(); }

void EmbattleView::onCloseHandler() {
  BattleUtils::leave();
  BaseWindow::onCloseHandler();
}

void EmbattleView::clear() {
  restrain_.needGuide = false;
  restrain_.removeAll();
  glow_.clear();
  hideTip();
}
