#include "features/battle/throughEmbattle/ThroughEmbattleChangeHeroView.h"

#include <algorithm>

#include "game/core/App.h"

namespace {
constexpr float pull = 30;
constexpr Seconds slide = 0.5, turn = 0.5;
int32_t cardOf(const EmbattleHeroVo& hero) { return hero.armyVo->cardId; }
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
  if (token_) token_->setAlpha(pulled_ && touch.phase != Touch::Ended ? 0.5f : 1);
  if (pulled_) return touch.stop();
  if (touch.phase == Touch::Ended && !touch.dragged && !hero.isDie && token_) token_->showTip();
  ListRender::touch(touch);
}

ThroughEmbattleChangeHeroView::ThroughEmbattleChangeHeroView(float width, float handleEnd) : width_(width) {
  handle_.moveTo(std::min(width, 2 * handleEnd - handle_.width()) / 2, 18);
  handle_.setName("changeHero");
  handle_.onClick = [this] { toggle(); };
  next_.placeAt(width - previous_.x() - next_.width() / 2, 74);
  next_.setScaleX(-1);
  list_.setArrows(previous_, next_);
  const int inView = static_cast<int>((width - 2 * margin) / (ThroughEmbattleChangeHeroItem::size.x + gap));
  previous_.onClick = [this, inView] { list_.scrollByItems(-inView, turn); };
  next_.onClick = [this, inView] { list_.scrollByItems(inView, turn); };
  holder_.setY(hidden);
  body_.setVisible(false);
}

// Closed, only its handle stands at the screen's edge.
void ThroughEmbattleChangeHeroView::toggle() {
  const bool opens = !isOpen();
  if (opens) {
    body_.setVisible(true);
    onOpen();
  }
  Tween::to(holder_, slide, {.y = opens ? 0 : hidden}).onComplete({this, [this, opens] { body_.setVisible(opens); }});
}

std::vector<EmbattleHeroVo> ThroughEmbattleChangeHeroView::heroes() const {
  std::vector<EmbattleHeroVo> heroes;
  for (const Value& hero : list_.dataSource()) heroes.push_back(hero.to<EmbattleHeroVo>());
  return heroes;
}

void ThroughEmbattleChangeHeroView::update(std::vector<EmbattleHeroVo> now) {
  const std::vector<EmbattleHeroVo> before = heroes();
  std::ranges::stable_sort(now, {}, [&](const EmbattleHeroVo& hero) { return std::ranges::find(before, cardOf(hero), cardOf); });
  fill(now);
}

void ThroughEmbattleChangeHeroView::replace(int32_t cardId, const EmbattleHeroVo& by) {
  std::vector<EmbattleHeroVo> now = heroes();
  std::ranges::replace_if(now, [cardId](const EmbattleHeroVo& hero) { return cardOf(hero) == cardId; }, by);
  fill(now);
}

void ThroughEmbattleChangeHeroView::rest() {
  list_.letGo();
  list_.scrollToPosition(from_, 0.15);
}

void ThroughEmbattleChangeHeroView::touch(Touch& touch) {
  Sprite::touch(touch);
  if (touch.phase == Touch::Began) from_ = list_.scrollPosition();
}
