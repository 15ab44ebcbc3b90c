#include "features/battle/arming/ArmingView.h"

#include "features/battle/arming/Arming.h"
#include "features/battle/embattle/EmbattleArmyRestrain.h"
#include "features/heroes/military/Military.h"
#include "game/assets/HeadAssetManager.h"
#include "game/window/LoadingWindow.h"

namespace {
constexpr Seconds slide = 0.5;
}

ArmingView::ArmingView()
    : BaseWindow({.close = true, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}) {
  layer_.setScale(scale_);
  layer_.add(Ref<BitmapButton>(closeBtn())).moveTo(ArmingPanelUi::width - 30, 30);
  ui_.title.setX(std::round((ArmingPanelUi::width - ui_.title.width()) / 2));
  ui_.grid.moveTo(35, 90);
  ui_.grid.setName("defence");
  ui_.grid.onMove = [this] { moveComplete(); };
  hearWhileShown(MilitaryMsg::MILITARY_UPDATE, {this, &ArmingView::update});
  hearWhileShown(ArmingMsg::GUIDE_ARMING, {this, &ArmingView::guideArming});
}

void ArmingView::open() {
  layer_.moveTo(GameManager::viewRect.w, (GameManager::viewRect.h - ArmingPanelUi::height * scale_) / 2);
  std::vector<std::string> heads;
  for (const EmbattleHeroVo& hero : ArmingFacade::dataManager.armyList()) {
    if (const std::string head = hero.headAssetsScr(); !head.empty()) heads.push_back(head);
  }
  LoadingWindow::open();
  HeadAssetManager& assets = HeadAssetManager::instance();
  assets.loadAssetList(heads, {&assets, [view = WeakRef<ArmingView>(this)] {
                                 LoadingWindow::close();
                                 if (const Ref<ArmingView> open = view.lock(); open && open->isOpen()) open->slideIn();
                               }});
}

void ArmingView::slideIn() {
  update();
  Tween::to(layer_, slide, {.x = GameManager::viewRect.w - ArmingPanelUi::width * scale_});
}

void ArmingView::update() {
  std::vector<EmbattleHeroVo> heroes = ArmingFacade::dataManager.armyList();
  for (const EmbattleHeroVo& element : ArmingFacade::dataManager.elemList()) heroes.push_back(element);
  ui_.grid.update(heroes, true, EmbattleBasePanel::From::DEFENCE);
  ui_.fightTx.setText(std::to_string(GameManager::playerVo->fight));
}

// Who has moved is told with all the others.
bool ArmingView::submitDataToServer() {
  P11501 places;
  bool changed = false;
  for (const auto& hero : ui_.grid.heroList()) {
    const ArmyVo& unit = *hero->embattleHeroVo().armyVo;
    const bool isElement = hero->embattleHeroVo().isElement, isHero = unit.elementType == 0 || unit.elementType == 1;
    if (!hero->posIndex || (!isElement && !isHero)) continue;
    changed |= hero->posIndex != unit.defPos;
    isElement ? void(places.Elem.push_back({hero->posIndex, static_cast<uint32_t>(unit.id)}))
              : void(places.Army.push_back({hero->posIndex, static_cast<uint32_t>(unit.idx)}));
  }
  if (changed) ArmingFacade::dataManager.send(places);
  return changed;
}

void ArmingView::close() {
  submitDataToServer();
  hand_.reset();
  BaseWindow::close();
  App::gameBus.sendMsg(PvpMatchMsg::ENTER_PVP_MATCH);
}

// From the first hero to a place that is three further on, or back.
void ArmingView::guideArming() {
  if (ui_.grid.heroList().empty()) return;
  constexpr int way = 3, lastForward = 8;
  const int from = ui_.grid.heroList().front()->posIndex, to = from <= lastForward ? from + way : from - way;
  const auto corner = [this](int place) {
    return Point{ui_.grid.x(), ui_.grid.y()} + ui_.grid.cell(place) +
           Point{EmbattleBasePanel::titleXSize, EmbattleBasePanel::titleYSize + 20};
  };
  if (hand_) hand_->removeFromParent();
  hand_ = make<ArmingGuideHand>();
  layer_.add(hand_);
  hand_->guideStart(corner(from), corner(to));
}

void ArmingView::moveComplete() {
  if (!hand_ || !submitDataToServer()) return;
  hand_->removeFromParent();
  hand_.reset();
  App::gameBus.sendMsg(TaskMsg::GUIDE_RESTRAIN_COMPLETE);
}
