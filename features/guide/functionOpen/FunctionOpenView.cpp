#include "features/guide/functionOpen/FunctionOpenView.h"

#include "features/city/City.h"
#include "features/hud/MainFacade.h"
#include "game/effects/ParticleType.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/LayerManager.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"

namespace {
constexpr Milliseconds iconAppears = 1150, buildingAppears = 1000;  // after the tap
constexpr double flight = 6;
}  // namespace

FunctionOpenVo::FunctionOpenVo(int systemOpenId) : iconId(MainFacade::getIconId(systemOpenId)), code(systemOpenId) {
  if (!iconId) buildId = CityFacade::getLevelOpen(systemOpenId);
}

std::string FunctionOpenVo::name() const {
  return iconId ? systemOpen.row(code).name : CityFacade::dataManager.getBuildVo(buildId).buildConfig().name;
}

std::string FunctionOpenVo::source() const {
  if (iconId == MainIconId::MALLICON) return "common/main/mainIcon/icon_Store";
  return iconId ? MainFacade::getIconUrl(iconId) : CityFacade::dataManager.getBuildVo(buildId).buildConfig().resUrl();
}

Point FunctionOpenVo::endPoint() const {
  return iconId ? MainFacade::getIconPoint(iconId).value_or(Point{}) : CityFacade::dataManager.getBuildPoint(buildId);
}

FunctionOpenViewUi::FunctionOpenViewUi(Sprite& parent)
    : at(parent), lightParticle(at.add(make<ParticleEffectNew>(ParticleType::FUNCTIONOPEN_20007))) {
  blackBg.setAlpha(0.7f);
  lightParticle.moveTo(middle.x, middle.y - 12);
  okBtn.placeAt(std::floor(middle.x - okBtn.width() / 2), top + 275);
  line.setX(middle.x - line.width() / 2);
}

void FunctionOpenViewUi::createIcon(const FunctionOpenVo& vo) {
  name.setText(vo.name());
  note.setText(vo.iconId ? "新功能已开放" : "新建筑已开放");
  UITools::setTexture(iconImage, vo.source());
  iconImage.moveTo(std::floor(middle.x - iconImage.width() / 2), std::floor(middle.y - 10 - iconImage.height() / 2));
}

FunctionOpenView::FunctionOpenView() {
  ui_.okBtn.leadsBack = true;
  ui_.okBtn.onClick = [this] { startPlay(); };
}

// Who speaks and points makes way for it.
void FunctionOpenView::open(const FunctionOpenVo& vo) {
  vo_ = vo;
  WindowManager::closeTopWindow();
  if (vo_.buildId) App::gameBus.sendMsg(CityMsg::SHOW_BUILDING, vo_.buildId);
  LayerManager::guideLayer->removeAll();
  LayerManager::guideLayer->add(Ref<FunctionOpenView>(this));
  add(panel_);
  ui_.createIcon(vo_);
  ui_.lightParticle.createParticle();
}

std::optional<Point> FunctionOpenView::button() const {
  return panel_->onStage() ? std::optional(ui_.okBtn.toStage(Point{ui_.okBtn.pivotX(), ui_.okBtn.pivotY()})) : std::nullopt;
}

void FunctionOpenView::startPlay() {
  GameSoundManager::getInstance().playTempSound(SoundType::functionOpen);
  ui_.lightParticle.clear();
  panel_->removeFromParent();
  LayerManager::lockScreen(true);
  const Ref<FunctionOpenView> self(this);  // the next announcement mustn't lose this one's icon
  if (vo_.iconId) {
    App::timer.doOnce(iconAppears, {this, [self] { App::gameBus.sendMsg(MainIconMsg::NEW_ADD_ONE_ICON, self->vo_.iconId); }});
    burst(ParticleType::ICON_FLY_20018, ui_.middle, &FunctionOpenView::fly);
  } else {
    App::timer.doOnce(buildingAppears, {this, [self] { App::gameBus.sendMsg(CityMsg::ADD_ONE_BUILD, self->vo_.buildId); }});
    burst(ParticleType::BUILDOPEN_PEX_20062, vo_.endPoint(), &FunctionOpenView::onMoveCompleteHandler);
  }
}

void FunctionOpenView::burst(const char* effect, Point at, void (FunctionOpenView::*then)(), std::optional<ParticleMoveVo> move) {
  if (effect_) effect_->removeFromParent();
  effect_ = make<ParticleEffectNew>(effect);
  effect_->moveTo(at.x, at.y);
  add(effect_);
  effect_->createParticle({this, then}, std::move(move));
}

void FunctionOpenView::fly() {
  burst(ParticleType::ICON_FLY_20019, ui_.middle, &FunctionOpenView::land,
        ParticleMoveVo{.targetList = {vo_.endPoint()}, .speed = flight});
}

void FunctionOpenView::land() { burst(ParticleType::ICON_FLY_20017, vo_.endPoint(), &FunctionOpenView::onMoveCompleteHandler); }

void FunctionOpenView::onMoveCompleteHandler() {
  close();
  App::gameBus.sendMsg(MainIconMsg::FUNCTION_OPEN_COMPLETE);
}

void FunctionOpenView::close() {
  LayerManager::lockScreen(false);
  if (effect_) effect_->removeFromParent();
  ui_.lightParticle.clear();
  removeFromParent();
}
