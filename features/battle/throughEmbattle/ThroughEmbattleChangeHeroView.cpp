#include "features/battle/throughEmbattle/ThroughEmbattleChangeHeroView.h"

#include "game/core/App.h"

namespace {
constexpr float pull = 30;
constexpr Seconds slide = 0.5;
}  // namespace

void ThroughEmbattleChangeHeroItem::update() {
  if (token_) token_->removeFromParent();
  token_ = make<EmbattleHeroItem>(data<EmbattleHeroVo>(), "throughEmbattle");
  token_->setTouchable(false);
  token_->moveTo(1, 2);
  add(token_);
}

void ThroughEmbattleChangeHeroItem::touch(Touch& touch) {
  if (touch.phase == Touch::Began) began_ = touch.at, pulled_ = false;
  const EmbattleHeroVo hero = data<EmbattleHeroVo>();
  if (touch.phase == Touch::Moved && !pulled_ && !hero.isDie && began_.y - touch.at.y > pull) {
    pulled_ = true;
    App::gameBus.sendMsg(ThroughEmbattleMsg::DRAG_HEAD, PulledHero{hero, touch.at, touch.finger});
  }
  if (pulled_) return touch.stop();
  if (touch.phase == Touch::Ended && !touch.dragged && !hero.isDie && token_) token_->showTip();
  ListRender::touch(touch);
}

ThroughEmbattleChangeHeroView::ThroughEmbattleChangeHeroView() {
  handle_.moveTo(width / 2, 30);
  handle_.setName("changeHero");
  handle_.onClick = [this] { toggle(); };
  holder_.setY(hidden);
  show(false);
}

// Closed, only its handle stands at the screen's edge.
void ThroughEmbattleChangeHeroView::show(bool open) { ground_.setVisible(open), list_.setVisible(open); }

void ThroughEmbattleChangeHeroView::toggle() {
  const bool opens = !isOpen();
  if (opens) {
    show(true);
    onOpen();
  }
  Tween::to(holder_, slide, {.y = opens ? 0 : hidden}).onComplete({this, [this, opens] { show(opens); }});
}

void ThroughEmbattleChangeHeroView::replace(int32_t cardId, const EmbattleHeroVo& by) {
  std::vector<EmbattleHeroVo> heroes;
  for (const Value& hero : list_.dataSource()) {
    const auto& is = hero.to<EmbattleHeroVo>();
    heroes.push_back(is.armyVo->cardId == cardId ? by : is);
  }
  fill(heroes);
}
