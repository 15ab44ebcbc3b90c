#include "features/battle/throughEmbattle/ThroughEmbattlePanel.h"

#include <algorithm>

#include "features/battle/throughEmbattle/ThroughEmbattleHeroes.h"
#include "game/sound/GameSoundManager.h"
#include "game/tables/TypeCodes.h"
#include "game/tips/TipsManager.h"
#include "game/ui/Message.h"
#include "game/window/LoadingWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Contests.h"
#include "runtime/display/Stage.h"

namespace {
constexpr const char* atTheTop = "恭喜主公已经挑战至最高关卡，请返回领取奖励。";
}  // namespace

ThroughEmbattlePanel::ThroughEmbattlePanel()
    : BaseWindow(
          {.close = true, .back = true, .type = WindowType::NON, .w = GameManager::viewRect.w, .h = GameManager::viewRect.h}),
      title_(field_.add(UITools::createTxt("", {.w = headWidth_, .h = 36}, Style::name.middle().in(ColorUtils::YELLOW)))),
      desc_(field_.add(UITools::createAutoTxt("", {.w = headWidth_ - 24, .h = 60}, Style::note.middle()))) {
  field_.setScale(scale_);
  field_.moveTo(0, top);
  attackers_.moveTo(edge, 0);
  defenders_.moveTo(width_ - EmbattleSidePanel::panelWidth - edge, 0);
  restrain_.setTouchable(false);
  const float left = (width_ - headWidth_) / 2;
  field_.addAt(UITools::createScale9Image("throughEmbattle/infoBg", {.x = left, .w = headWidth_, .h = 250}), 0);
  title_.moveTo(left, 8), desc_.moveTo(left + 12, 50);
  field_.add(UITools::createTxt("通关奖励：", {.x = left + 20, .y = 116, .w = 140, .h = 28}, Style::body.in(ColorUtils::YELLOW)));
  float y = 150;
  for (const int type : ladder_.is.prizes) {
    field_.add(UITools::createImage(GoodsType::getGoodsIconUrl(type), {.x = left + 50, .y = y}));
    prizes_.emplace_back(type,
                         &field_.add(UITools::createTxt("0", {.x = left + 96, .y = y, .w = 160, .h = 30}, Style::body.brush())));
    y += 32;
  }
  BitmapButton& fight =
      field_.add(UITools::createBitmapButton("throughEmbattle/btn_OpenFight", {.x = (width_ - 164) / 2, .y = 268}));
  fight.setGuideId("zd01");
  fight.onClick = [this] { this->fight(); };
  content().add(UITools::createTxt("拖动进行武将更换", {.x = 100, .y = 18, .w = 260, .h = 28}, Style::body));
  strip_.moveTo(stripLeft_, GameManager::viewRect.h - ThroughEmbattleChangeHeroView::height);
  strip_.onOpen = [this] { strip_.fill(ThroughEmbattleHeroes::bag(ladder_, placed())); };
  attackers_.grid.onMove = [this] { restrain_.startDetection(attackers_, defenders_); };
  hearWhileShown(LadderMsg::LINE_UP, {this, &ThroughEmbattlePanel::lineUpCame});
  hearWhileShown(ThroughEmbattleMsg::DRAG_HEAD, {this, &ThroughEmbattlePanel::drag});
}

void ThroughEmbattlePanel::open() {
  GameSoundManager::getInstance().playBgSound(SoundType::battle_bgm);
  showGate();
  if (ladder_.isLineUpKnown()) return showArmies();
  LoadingWindow::open("正在获取数据中...");
  ladder_.askAll();
  ladder_.askLog();
}

void ThroughEmbattlePanel::lineUpCame(LadderKind kind) {
  if (kind != ladder_.is.kind || !ladder_.isLineUpKnown()) return;
  showGate();
  showArmies();
}

void ThroughEmbattlePanel::showGate() {
  if (!ladder_.canFight()) Message::show(atTheTop);
  const GateRow& gate = ladder_.gate();
  title_.setText("第" + std::to_string(gate.id) + "关 " + gate.title);
  desc_.setText(gate.desc);
  for (const RewardTuple& reward : gate.rewardStr.list()) {
    for (const auto& [type, text] : prizes_) {
      if (type == static_cast<int>(reward.type)) text->setText(std::to_string(reward.val1));
    }
  }
}

void ThroughEmbattlePanel::showArmies() {
  if (LoadingWindow::isLoading() && !ladder_.isGoingToFight()) LoadingWindow::close();
  if (ladder_.lineUp().army.empty()) return WindowManager::openWindow(WindowName::THROUGH_EMBATTLE_ALERT);
  WindowManager::closeWindow(WindowName::THROUGH_EMBATTLE_ALERT);
  const auto own = ThroughEmbattleHeroes::attackers(ladder_), others = ThroughEmbattleHeroes::defenders(ladder_);
  attackers_.grid.update(own, true);
  defenders_.grid.update(others);
  attackers_.update(GameManager::playerVo->playerName, ThroughEmbattleHeroes::fight(own));
  defenders_.update(ladder_.gate().title, ThroughEmbattleHeroes::fight(others));
  restrain_.startDetection(attackers_, defenders_);
  if (strip_.isOpen()) strip_.update(ThroughEmbattleHeroes::bag(ladder_, own));
}

std::vector<EmbattleHeroVo> ThroughEmbattlePanel::placed() const {
  std::vector<EmbattleHeroVo> army;
  for (const auto& token : attackers_.grid.heroList()) {
    army.push_back(token->embattleHeroVo());
    army.back().armyVo->posIdx = token->posIndex;
  }
  return army;
}

void ThroughEmbattlePanel::save() {
  std::vector<P12205ArmyList> army;
  for (const EmbattleHeroVo& hero : placed())
    army.push_back({hero.slot, static_cast<uint32_t>(hero.armyVo->cardId), static_cast<uint32_t>(hero.armyVo->posIdx)});
  if (army.size() == ladder_.lineUp().army.size()) ladder_.save(army);
}

void ThroughEmbattlePanel::fight() {
  TipsManager::closeTips();
  if (!ladder_.canFight()) return Message::show(atTheTop);
  const std::vector<EmbattleHeroVo> own = placed();
  if (std::ranges::all_of(own, &EmbattleHeroVo::isDie)) {
    const auto others = ThroughEmbattleHeroes::bag(ladder_, own);
    return Message::show(std::ranges::all_of(others, &EmbattleHeroVo::isDie)
                             ? "主公，您已没有可上阵武将，请重置或获得新的武将"
                             : "主公，您上阵的武将已全部牺牲，请布置新的武将上阵");
  }
  if (ladder_.isGoingToFight()) return;
  save();
  ladder_.fight();
}

void ThroughEmbattlePanel::goBack() {
  GameSoundManager::getInstance().playBgSound();
  BaseWindow::goBack();
}

void ThroughEmbattlePanel::onCloseHandler() {
  BaseWindow::onCloseHandler();
  GameSoundManager::getInstance().playBgSound();
}

void ThroughEmbattlePanel::clear() {
  if (pulled_) pulled_->removeFromParent();
  pulled_.reset();
  restrain_.removeAll();
}

// The hero leaves the strip under the finger that pulled him.
void ThroughEmbattlePanel::drag(const PulledHero& pulled) {
  if (pulled_) return;
  finger_ = pulled.finger;
  strip_.rest();
  pulled_ = make<EmbattleHeroItem>(pulled.hero, "throughEmbattle");
  pulled_->setPivot(55, 52);
  pulled_->setTouchable(false);
  content().add(pulled_);
  const Point at = content().fromStage(pulled.at);
  pulled_->moveTo(at.x, at.y);
  stage()->touches().add({this, &ThroughEmbattlePanel::follow});
}

void ThroughEmbattlePanel::follow(Touch& touch) {
  if (!pulled_ || touch.finger != finger_) return;
  const Point at = content().fromStage(touch.at);
  pulled_->moveTo(at.x, at.y);
  if (touch.phase == Touch::Ended) drop(touch.at);
}

void ThroughEmbattlePanel::drop(Point at) {
  const Ref<EmbattleHeroItem> token = std::exchange(pulled_, nullptr);
  token->removeFromParent();
  stage()->touches().remove({this, &ThroughEmbattlePanel::follow});
  const Point own = attackers_.grid.fromStage(at);
  if (attackers_.grid.area().contains(own)) exchange(attackers_.grid.posIndexAt(own), token->embattleHeroVo());
}

void ThroughEmbattlePanel::exchange(int posIndex, EmbattleHeroVo hero) {
  std::vector<EmbattleHeroVo> army = placed();
  const auto replaced = std::ranges::find(army, posIndex, [](const EmbattleHeroVo& other) { return other.armyVo->posIdx; });
  if (replaced == army.end()) return Message::show("主公，闯关开始后只能替换已上阵武将，不能增加上阵武将数哦");
  const auto isSame = [&](const EmbattleHeroVo& other) { return !other.isDie && other.armyVo->baseId == hero.armyVo->baseId; };
  if (std::ranges::any_of(army, isSame)) return Message::show("主公，已有相同武将上阵了");
  strip_.replace(hero.armyVo->cardId, *replaced);
  hero.slot = replaced->slot, hero.armyVo->posIdx = posIndex;
  *replaced = hero;
  attackers_.grid.update(army, true);
  attackers_.update(GameManager::playerVo->playerName, ThroughEmbattleHeroes::fight(army));
  restrain_.startDetection(attackers_, defenders_);
  save();
}
