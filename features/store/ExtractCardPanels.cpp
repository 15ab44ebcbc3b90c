/*
 * Animates drawn cards in three forms: a single card that rolls and grows, up to ten that turn in
 * two rows, and the rarest shown large over a dark ground. The first two report through a callback
 * when their cards are open, so that their owner can bring up the buttons, which are also built
 * here. Each step is started by the end of the one before or by the panel's own timer, and
 * positions count from the middle of the screen.
 */
#include "features/store/ExtractCardPanels.h"

#include <algorithm>

#include "features/store/ExtractCard.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/core/GameManager.h"
#include "game/effects/AnimationPlayer.h"
#include "game/effects/ParticleType.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Seconds halfTurn = 0.1;

// Other qualities have no effect and give null, which a caller has to test unless it knows the
// quality.
const char* surfaceOf(int quality) {
  switch (quality) {
    case 2: return ParticleType::LOTTERY_CARD_LV_20005;
    case 3: return ParticleType::LOTTERY_CARD_LAN_20005;
    case 4: return ParticleType::LOTTERY_CARD_ZI_20005;
    case 5: return ParticleType::LOTTERY_CARD_CHENG_20005;
    default: return nullptr;
  }
}

// With the pivot in the middle a card grows evenly to all sides, and moveTo places its middle
// rather than its corner.
void centre(DisplayObject& card) { card.setPivot(CardCommonUi::width / 2, CardCommonUi::height / 2); }
}  // namespace

ExtractCardButtons::ExtractCardButtons() {
  again_.onClick = [this] { onAgain(); };
  ten_.onClick = [this] { onTen(); };
  confirm_.onClick = [this] { onConfirm(); };
  for (StoreSum* price : {&price_, &priceOfTen_}) price->setScale(0.85f), price->moveTo(again_.width() / 2, -33);
  setVisible(false);
}

void ExtractCardButtons::showPrices() {
  const int kind = ExtractCard::data.cardType;
  const StoreCardBag& bag = cardBag(kind);
  // A free draw shows 0. The price for ten below makes no such allowance and is ten times the
  // single one.
  price_.show(bag.assetType, StoreFacade::dataManager.isFree(kind) ? 0 : bag.num);
  priceOfTen_.show(bag.assetType, 10 * bag.num);
}

void ExtractCardButtons::show(bool again, bool ten) {
  constexpr float gap = 24;
  again_.setVisible(again), ten_.setVisible(ten);
  std::vector<BitmapButton*> row;
  for (BitmapButton* button : {&again_, &ten_, &confirm_}) {
    if (button->visible()) row.push_back(button);
  }
  showPrices();
  // Spreads the visible buttons evenly around 0: three of width w stand at -(w + 24), 0 and w +
  // 24, one alone at 0. The confirm button is never hidden here, so the row has at least one and
  // the subtraction cannot wrap.
  float x = -(static_cast<float>(row.size() - 1) * (confirm_.width() + gap)) / 2;
  for (BitmapButton* button : row) button->moveTo(x, 0), x += confirm_.width() + gap;
  setVisible(true);
}

ExtractCardOnePanel::ExtractCardOnePanel(const Ref<GoodsItemVo>& card, Callback<> shown)
    : light_(add(make<ParticleEffectNew>(ParticleType::LOTTERY_CARD_20035))),
      face_(add(UITools::createCard())),
      shown_(std::move(shown)) {
  face_.setItemVo(card);
  face_.showCard(static_cast<bool>(card));
  centre(face_);
  // Stays hidden until the roll has ended; grow shows it.
  face_.setVisible(false);
  if (const char* surface = card ? surfaceOf(card->quality) : nullptr) {
    // Created now but not started: it begins in grow together with the face.
    surface_ = make<ParticleEffectNew>(surface);
    add(surface_);
  }
  light_.createParticle();
  timer_.start();
  timer_.doOnce(100, {this, &ExtractCardOnePanel::roll});
}

void ExtractCardOnePanel::roll() {
  // Plays once and hands itself to grow, which disposes of it before the face takes its place.
  const auto roll = make<BaseEffect>(Asset::url + "effect/card_roll" + Asset::SUFFIX, HeadAssetManager::instance(),
                                     BmpMovieClip::Play{.delay = 30, .repeat = 1, .endFun = {this, &ExtractCardOnePanel::grow}});
  AnimationPlayer::add(add(roll));
}

void ExtractCardOnePanel::grow(BmpMovieClip& roll) {
  roll.dispose();
  face_.setVisible(true);
  face_.setScale(0.6f);
  if (surface_) surface_->createParticle();
  Tween::to(face_, 0.5, {.scale = 1}).onComplete({this, &ExtractCardOnePanel::sparkle});
}

void ExtractCardOnePanel::sparkle() {
  stars_ = make<ParticleEffectNew>(ParticleType::CARD_SURFACE_20005);
  add(stars_);
  stars_->createParticle();
  // Last of the chain, so the buttons appear only when the card is fully open.
  shown_();
}

ExtractCardGodWillPanel::Slot::Slot(const Ref<GoodsItemVo>& card) {
  // Half of the back's 165 by 225, so the turn narrows the card towards its middle.
  setPivot(82.5f, 112.5f);
  face.setItemVo(card);
  face.showCard(static_cast<bool>(card));
  face.setVisible(false);
}

void ExtractCardGodWillPanel::Slot::turn(Callback<> turned) {
  // The card narrows to nothing, swaps back for face while it has no width, and widens again, 0.2
  // seconds in all.
  Tween::sequence(
      {Tween::to(*this, halfTurn, {.scaleX = 0}).onComplete({this, [this] { back.setVisible(false), face.setVisible(true); }}),
       Tween::to(*this, halfTurn, {.scaleX = 1})})
      .onComplete(std::move(turned));
}

// The upper row first.
ExtractCardGodWillPanel::ExtractCardGodWillPanel(const std::vector<Ref<GoodsItemVo>>& cards, Callback<> shown)
    : ground_(add(make<ParticleEffectNew>(ParticleType::CARD_TEN_20040))),
      shown_(std::move(shown)),
      left_(std::min<size_t>(cards.size(), 10)) {
  constexpr float across = 205, down = 265;
  ground_.createParticle();
  timer_.start();
  // Rounded up, so an odd card goes to the upper row: seven cards make four above and three below.
  const size_t columns = (left_ + 1) / 2;
  for (size_t i = 0; i < left_; ++i) {
    const Ref<Slot> slot = make<Slot>(cards[i]);
    const size_t column = i % columns, row = i / columns;
    // Centres the columns on 0: five of them stand at -410, -205, 0, 205 and 410, with the rows at
    // -132.5 and 132.5.
    slot->moveTo(across * (static_cast<float>(column) - static_cast<float>(columns - 1) / 2),
                 down * (static_cast<float>(row) - 0.5f));
    add(slot);
    const auto turn = [this, slot = slot.get()] { slot->turn({this, &ExtractCardGodWillPanel::oneTurned}); };
    // The starts are 300 apart: 1 for the first card, 301 for the second, 2701 for the tenth.
    timer_.doOnce(300 * static_cast<double>(i) + 1, {slot.get(), turn}, false);
  }
}

void ExtractCardGodWillPanel::oneTurned() {
  // Counts the cards still to turn and reports once, after the last. With no cards it would never
  // be reached, so the caller must not pass an empty list.
  if (!--left_) shown_();
}

ExtractOrangeCardPanel::ExtractOrangeCardPanel(const std::vector<Ref<GoodsItemVo>>& cards) {
  const Rect& view = GameManager::viewRect;
  const auto dark = make<Quad>(view.w, view.h, 0x000000);
  dark->setAlpha(0.95f);
  // The panel's origin is the middle of the screen, so the cover starts half a view to the left
  // and above.
  dark->moveTo(-view.w / 2, -view.h / 2);
  add(dark);
  add(UITools::createTxt("恭喜获得珍稀橙卡", {.x = -300, .y = -view.h / 2 + 30, .w = 600, .h = 66},
                         Style::title.middle().sized(50)));
  // Cards stand apart at their usual distance until they would overrun the view, then share its
  // width less 40: in a view 960 wide, ten cards get at most 92 each.
  const float step =
      std::min(CardCommonUi::width * 0.9f + 20, (view.w - 40) / static_cast<float>(std::max<size_t>(1, cards.size())));
  constexpr float high = -8;  // clear of the price, also on a long phone
  // Three cards stand at -step, 0 and step. The list must hold at least one card, since the count
  // is unsigned and 0 - 1 would wrap.
  float x = -step * static_cast<float>(cards.size() - 1) / 2;
  // Added before the faces, so the rays of one card never cover its neighbour.
  Sprite& behind = add(make<Sprite>());
  for (const Ref<GoodsItemVo>& card : cards) {
    // Reads the card without a test, so the list must hold no null; allTurned passes only known
    // cards of the orange quality.
    ParticleEffectNew& rays = behind.add(make<ParticleEffectNew>(surfaceOf(card->quality)));  // as for one drawn alone
    rays.moveTo(x, high);
    rays.createParticle();
    ParticleEffectNew& light = add(make<ParticleEffectNew>(ParticleType::CARD_TEN_CHENG_20044));
    CardCommon& face = add(UITools::createCard());
    face.setItemVo(card);
    centre(face);
    light.moveTo(x, high), face.moveTo(x, high);
    // No wider than the step, so that crowded cards shrink instead of overlapping once they are at
    // rest.
    const float scale = std::min(0.9f, step / CardCommonUi::width);
    face.setScale(scale);
    // Each face swells by a third for a moment, and its light starts only when it has settled.
    Tween::sequence({Tween::to(face, 0.2, {.scale = scale * 1.3f}), Tween::to(face, 0.2, {.scale = scale})})
        .onComplete({&light, [&light] { light.createParticle(); }});
    x += step;
  }
}
