#include "features/battle/scene/Army.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "features/battle/grid/Grid.h"
#include "features/battle/scene/BattleHarmEffect.h"
#include "features/battle/scene/BattleSpeakBox.h"
#include "game/ui/LayerManager.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr float speed = 1.6f;  // pixels a millisecond
constexpr Point middle{Grid::cellWidth / 2, Grid::cellHeight / 2};
constexpr Point bar{37, -82};  // above the heads
}  // namespace

Army::Army(const Ref<ArmyVo>& record)
    : FieldUnit(record),
      tile_(addAt(UITools::createImage(record->belongType == ATTACK_SIDE ? "battle/grid_green" : "battle/grid_red"), 0)) {
  figures_.moveTo(middle.x, middle.y);
  signs_->setTouchable(false);
  if (record->petConfig().unitType != UnitType::ALLIANCE) {
    infoBar_ = make<ArmyInfoBar>(*record);
    infoBar_->moveTo(bar.x, bar.y);
    signs_->add(infoBar_);
  }
  setInfoSwitch(BattleFacade::dataManager.battleInfoSwitch());
  effects_.hitPlayed = {this, &Army::hitPlayed};
  place(Grid::getPoint(cell()));
  showHp();
}

void Army::place(Point at) {
  moveTo(at.x, at.y);
  signs_->moveTo(at.x, at.y);
}

Rect Army::area() const { return {0, 0, Grid::cellWidth, Grid::cellHeight}; }

void Army::showHp() {
  if (infoBar_) infoBar_->showHp(*armyVo());
  App::gameBus.sendMsg(BattleUiMsg::HP_CHANGE);
  BattleFacade::dataManager.countFuryTotal();
}

void Army::showMcNum() {
  const ArmyVo& unit = *armyVo();
  figures_.showMcNum(unit.maxHp > 0 ? static_cast<double>(unit.curHp()) / unit.maxHp : 0);
}

void Army::showRecord() {
  if (falls_) return;
  showHp();
  showMcNum();
  if (road_.empty()) place(Grid::getPoint(cell()));
  if (!armyVo()->cBuffs) return;
  for (const U10521CBuffs& buff : *armyVo()->cBuffs) playBuffEffect(static_cast<int>(buff.id));
  buffIcons_.checkBuffAll(*armyVo()->cBuffs);
  effects_.keepBuffs(*armyVo()->cBuffs);
}

void Army::setDead(bool dead) {
  armyVo()->isDead = dead;
  if (!dead || std::exchange(falls_, true)) return;
  tile_.setVisible(false);
  if (infoBar_) infoBar_->setVisible(false);
  buffIcons_.setVisible(false);
  figures_.fadeAway({this, &Army::gone});
  App::gameBus.sendMsg(BattleMsg::ARMY_DEAD, armyVo()->id);
}

void Army::leave(bool wiped) {
  constexpr Seconds time = 0.8;
  signs_->setVisible(false);
  if (!wiped) {
    Tween::to(*this, time, {.alpha = 0}).onComplete({this, &Army::gone});
    return;
  }
  const auto wipe = [this](double share) {
    constexpr Rect whole{-60, -110, 270, 200};
    setClip(Rect{whole.x, whole.y, whole.w, whole.h * static_cast<float>(1 - share)});
  };
  Tween::number(0, 1, time, {this, wipe}).onComplete({this, &Army::gone});
}

void Army::gone() { BattleFacade::armyData.removeOneArmy(*this); }

void Army::setToOrder(int number) {
  if (infoBar_) infoBar_->setToOrder(number);
}
void Army::setDarken(bool dark) {
  if (infoBar_) infoBar_->setSellTag(dark);
}

// The buffs stand on whatever is shown below them.
void Army::setInfoSwitch(bool show) {
  if (infoBar_) infoBar_->setInfoSwitch(show);
  buffIcons_.moveTo(bar.x, bar.y - BattleBuffIconContainer::side + (show ? 2 : 27));
}

void Army::showTalk(const std::string& line, Milliseconds time) {
  silence();
  talk_ = make<BattleSpeakBox>(line);
  talk_->moveTo(middle.x, -60);
  signs_->add(talk_);
  BattleFacade::dataManager.timer.doOnce(time, {this, &Army::silence});
}

void Army::silence() {
  if (const Ref<Sprite> said = std::exchange(talk_, nullptr)) said->removeFromParent();
}

// The record is in the next cell as soon as the unit sets out for it.
void Army::movePath(const std::vector<TileVo>& road) {
  road_.assign(road.begin() + 1, road.end());
  tile_.setVisible(false);
  dirTo(road_.front());
  figures_.setState(StateType::RUN);
  armyVo()->mapX = road_.front().ix, armyVo()->mapY = road_.front().iy;
}

void Army::walk(Milliseconds passed) {
  if (road_.empty()) return;
  const Point goal = Grid::getPoint(road_.front()), way = goal - Point{x(), y()};
  const float left = std::hypot(way.x, way.y), now = speed * static_cast<float>(passed.count);
  if (now < left) return place(Point{x(), y()} + way * (now / left));
  place(goal);
  road_.pop_front();
  if (!road_.empty()) {
    dirTo(road_.front());
    armyVo()->mapX = road_.front().ix, armyVo()->mapY = road_.front().iy;
    return;
  }
  figures_.setState(StateType::STAND);
  tile_.setVisible(!falls_);
  App::gameBus.sendMsg(BattleMsg::MOVE_END, armyVo());
}

void Army::dirTo(TileVo cell) {
  figures_.dirTo(this->cell(), cell);
  App::gameBus.sendMsg(BattleLayerMsg::ARMY_SEQUENCE_DEPTH);
}

void Army::beAttack(int attackerId, const U10521TargetList& hit) {
  figures_.setState(hit.isBlock || hit.targetHp >= 0 ? StateType::DEFENSE : StateType::BEATTACK);
  armyVo()->changeHp(hit.targetHp), armyVo()->changeFury(hit.targetFury);
  showHp();
  if (Sprite* field = parent()) {  // in front of everybody's plate
    BattleHarmEffect& harm = field->add(make<BattleHarmEffect>(hit, BattleUtils::isRestrain(attackerId, armyVo()->id)));
    harm.moveTo(x() + middle.x, y() + 10 - harm.height() / 2);
  }
  if (hit.isCrit || hit.isSeckill) App::gameBus.sendMsg(BattleMsg::SCENE_SHAKE);
  for (const U10521TargetBuffs& buff : hit.targetBuffs) playBuffEffect(static_cast<int>(buff.id));
}

void Army::playUniqueSkill(const SkillRow& skill, Callback<> complete) {
  if (uniqueSkill_) uniqueSkill_->dispose();
  uniqueSkill_ = make<BattleUniqueSkill>(*armyVo(), skill, std::move(complete));
  LayerManager::guideLayer->add(uniqueSkill_);
}

void Army::playBuffEffect(int buffId) {
  buffIcons_.addOneBuff(buffId);
  effects_.addBuff(buffId);
}

bool Army::playSkillEffect(const SkillRow& skill, SkillEffect kind) {
  return effects_.playSkill(skill, kind, figures_.action().direction);
}

void Army::hitPlayed() {
  if (!falls_) showMcNum();
  App::gameBus.sendMsg(BattleMsg::BEATTACK_SKILL_PLAY_COMPLETE);
}

void Army::step(Milliseconds passed) {
  figures_.step(passed);
  effects_.step(passed);
  walk(passed);
}

void Army::dispose() {
  silence();
  signs_->removeFromParent();
  effects_.clear();
  if (const auto cutIn = std::exchange(uniqueSkill_, nullptr)) cutIn->dispose();
}
