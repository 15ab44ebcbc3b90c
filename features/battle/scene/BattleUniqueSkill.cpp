/*
 * Shows a hero's skill in timed steps over a dimmed battle. The constructor builds everything,
 * leaves all but the dimming hidden and asks for the card's picture; its arrival or a time limit
 * starts comeIn, and timers lead on through flash and goOut to end. left_ mirrors places and
 * movements by the hero's side. From comeIn on it takes about 900 ms: 100 to slide in, 600 to
 * read, 200 to leave.
 */
#include "features/battle/scene/BattleUniqueSkill.h"

#include "features/battle/BattleMsg.h"
#include "game/effects/ParticleType.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Seconds slide = 0.1;
constexpr Milliseconds longestLoad = 1500, reading = 600;
constexpr float cardSize = 512, cardTop = -180;
constexpr uint32_t dark = 0x140C0A;

uint32_t skillDesQuality(int quality) {
  constexpr uint32_t colours[] = {0xEEF4FF, 0x77FE42, 0x5EE3FF, 0xFD6EFF, 0xFB9101};
  // A quality outside 1 to 5 gets the first colour.
  return colours[quality >= 1 && quality <= 5 ? quality - 1 : 0];
}

std::string spaced(const std::string& name) {
  std::string text;
  for (size_t i = 0; i < name.size(); ++i) {
    // In UTF-8 a byte of the form 10xxxxxx continues a character, so a space goes before first
    // bytes alone: abc becomes a b c, and two characters of three bytes get one space between
    // them.
    if (i && (name[i] & 0xC0) != 0x80) text += ' ';
    text += name[i];
  }
  return text;
}

// Slants across the screen behind all that is to be seen and read.
Ref<Quad> band(float width, uint32_t colour) {
  constexpr float height = 360, over = 40;
  uint32_t deep = 0;
  // The channels drop to 45 percent, rounded down: 255 * 45 / 100 = 114, so 0xFFFFFF becomes
  // 0x727272.
  for (const int channel : {16, 8, 0}) deep |= (colour >> channel & 255) * 45 / 100 << channel;
  const auto band = make<Quad>(width + 2 * over, height, deep);
  band->setAlpha(0.6f);
  band->setPivot(width / 2 + over, height / 2);
  band->moveTo(width / 2, GameManager::viewRect.h / 2);
  band->setRotation(-0.07f);
  return band;
}
}  // namespace

BattleUniqueSkill::BattleUniqueSkill(const ArmyVo& hero, const SkillRow& skill, Callback<> complete)
    : left_(hero.belongType == ATTACK_SIDE),
      holder_(add(make<Sprite>())),
      light_(holder_.add(make<ParticleEffectNew>(ParticleType::SKILL_PLAY_LIGHT))),
      card_(holder_.add(make<BigCardImage>(Rect{0, 0, cardSize, cardSize}))),
      words_(holder_.add(make<Sprite>())),
      complete_(std::move(complete)) {
  const Ref<Quad> dimmed = make<Quad>(screen_, GameManager::viewRect.h, 0x000000);
  dimmed->setAlpha(0.8f);
  addAt(dimmed, 0);
  setTouchable(false);  // who wants to skip the battle can do so now too

  const BaseGoodsItem& card = goodsData.row(hero.atkConfig().cardId);
  const uint32_t colour = ColorUtils::getQualityColor(card.quality);
  holder_.addAt(band(screen_, colour), 0);
  holder_.setVisible(false);
  words_.add(UITools::createTxt(spaced(skill.name), {.w = 420, .h = 80}, Style::title.sized(64).strong().in(colour)))
      .setEdge({.outline = 4, .rgb = dark});
  const auto deed = UITools::createAutoTxt(Html::markup(skill.skill_desc), {.x = 4, .y = 84, .w = 400},
                                           Style::name.in(skillDesQuality(card.quality)), Grow::Down);
  deed->setEdge({.outline = 2, .rgb = dark});
  // Sized from the text, so the deed has to exist first. It reaches 40 past the text at the sides
  // and 6 above and below, and is added before the text to lie beneath it.
  const Box shade{.x = -36, .y = 78, .w = deed->textWidth() + 80, .h = deed->textHeight() + 12};
  words_.add(UITools::createScale9Image("common/bg_messageShow", shade));  // the streaks of light have the words' colour
  words_.add(deed);
  words_.setPivot(210, 60);
  words_.moveTo(left_ ? 700 : screen_ - 700, GameManager::viewRect.h / 2);
  words_.setVisible(false);

  timer_.start();
  // The timer and onLoad are both set before resImage, so a picture that is there at once is not
  // missed and finds the timer ready to be cleared.
  timer_.doOnce(longestLoad, {this, &BattleUniqueSkill::comeIn});
  card_.onLoad = [this] { comeIn(); };
  card_.resImage(card.cardSrcID);
}

void BattleUniqueSkill::comeIn() {
  // Load and time limit can both call; the one that comes second finds the holder shown and must
  // not start the steps again.
  if (holder_.visible()) return;
  timer_.clearTimer({this, &BattleUniqueSkill::comeIn});
  holder_.setVisible(true);
  const float y = std::floor(GameManager::viewRect.h / 2) - 150 + cardTop;
  card_.moveTo(left_ ? -cardSize : screen_ + cardSize, y + 60);
  Tween::to(card_, slide, {.x = left_ ? 30 : screen_ - cardSize - 30});
  light_.moveTo(left_ ? 0 : screen_, y + 320);
  light_.setScaleX(left_ ? -1 : 1);
  light_.createParticle();
  timer_.doOnce(Milliseconds(slide), {this, &BattleUniqueSkill::flash});
}

// The card's double bursts outwards, the battle shakes, and the words come.
void BattleUniqueSkill::flash() {
  const Ref<Image> burst = make<Image>(card_.texture());
  burst->setPivot(burst->width() / 2, burst->height() / 2);
  burst->placeAt(card_.x(), card_.y());
  // Below the words, or the growing picture would cover them.
  holder_.addBelow(burst, words_);
  Tween::to(*burst, 0.2, {.scale = 1.8, .alpha = 0});
  Tween::to(card_, 0.2, {.x = card_.x() + (left_ ? 20 : -20)});
  App::gameBus.sendMsg(BattleMsg::SCENE_SHAKE);
  words_.setVisible(true);
  words_.setScale(0.6f);
  Tween::to(words_, 0.2, {.scale = 1}).ease(Ease::outBack);
  timer_.doOnce(reading, {this, &BattleUniqueSkill::goOut});
}

void BattleUniqueSkill::goOut() {
  light_.clear();
  // The dimming is not part of holder_, so it stays until end.
  Tween::to(holder_, slide, {.x = left_ ? -screen_ : screen_});
  timer_.doOnce(200, {this, &BattleUniqueSkill::end});
}

void BattleUniqueSkill::end() {
  // Copied, since dispose empties complete_; called last, since the receiver may release this
  // object.
  const Callback<> complete = complete_;
  dispose();
  complete();
}

void BattleUniqueSkill::dispose() {
  timer_.clearAllTimer();
  timer_.stop();
  complete_ = {};
  light_.clear();
  removeFromParent();
}
