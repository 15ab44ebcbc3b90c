/*
 * Gives a picture the behaviour of a button: its look while pressed, its sound, its label and the
 * word to the guide. touch() sees to these alone, and the click comes separately from ButtonBus,
 * while stepBack() does both for the back key. A waiting button stops touches and refuses the back
 * key.
 */
#include "game/ui/BitmapButton.h"

#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/UITools.h"

namespace {
constexpr float labelMargin = 8;
}

BitmapButton::BitmapButton(Ref<DisplayObject> up, Options options) : up_(std::move(up)), options_(std::move(options)) {
  add(up_);
  // With the pivot in the middle the button shrinks around its centre. Truncated, it stays on
  // whole pixels: 50 for a width of 101.
  setPivot(std::trunc(width() / 2), std::trunc(height() / 2));
  setTouchGroup(true);
}

void BitmapButton::setLabel(std::string_view text, float size, uint32_t color) {
  // The label is made at the first call and takes size and colour from it; later calls change just
  // the text. A picture 120 wide leaves 104 for it, with 8 free on both sides.
  if (!label_) {
    const Rect box = up_->bounds();
    label_ = UITools::createTxt("", {.x = box.x + labelMargin, .y = box.y, .w = box.w - 2 * labelMargin, .h = box.h},
                                {.align = Align::Middle, .color = color, .size = size, .down = Align::Middle});
    label_->setWrap(false);
    add(label_);
  }
  label_->setText(text);
}

void BitmapButton::setImageTexture(std::string_view name) {
  if (auto* image = dynamic_cast<Image*>(up_.get())) UITools::setTexture(*image, name);
}

void BitmapButton::setTexture(std::string_view name) {
  if (auto* image = dynamic_cast<Scale9Image*>(up_.get())) UITools::setTexture(*image, name);
}

void BitmapButton::setMuted() {
  constexpr uint32_t browned = 0xA8D8D8;  // the red
  if (auto* image = dynamic_cast<Scale9Image*>(up_.get())) image->setColour(browned);
}

void BitmapButton::setGuideId(std::string guideId) {
  id = std::move(guideId);
  GuideButtonManager::savePoint(id, *this);
}

void BitmapButton::setWaiting(bool waiting) {
  // Each call with true renews the moment, even during a wait, and it stays after the wait has
  // ended. ButtonBus compares it with the time the finger went down: down at 1000, waiting from
  // 1100, and the lift at 1200 is no click.
  if (waiting) asked_ = Clock::now();
  if (std::exchange(waiting_, waiting) != waiting) up_->setFilter(waiting ? FilterTools::grayFilter() : Filter());
}

void BitmapButton::sendButtonClick() { App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, id); }

void BitmapButton::tellGuide() {
  if (!id.empty()) sendButtonClick();
}

void BitmapButton::touch(Touch& touch) {
  if (waiting_) return touch.stop();
  if (touch.phase == Touch::Began) press();
  if (touch.phase == Touch::Ended) release(touch.endsOn(*this));
  SpriteButton::touch(touch);
}

bool BitmapButton::stepBack() {
  if (!leadsBack || waiting_) return false;
  release(true);
  click({});
  return true;
}

void BitmapButton::press() {
  if (options_.showEffect) shrink();
  if (!options_.down) return;
  up_->setVisible(false);
  // It goes to the bottom so that the label stays above it. The normal picture is only hidden and
  // keeps its place for showUp().
  addAt(options_.down, 0);
}

void BitmapButton::showUp() {
  if (!options_.down) return;
  options_.down->removeFromParent();
  up_->setVisible(true);
}

void BitmapButton::release(bool onIt) {
  showUp();
  if (onIt) tellGuide();
  if (onIt && playSound) GameSoundManager::getInstance().playTempSound(SoundType::button_sound);
  if (options_.showEffect) growBack();
}

// A screen that closes under the finger never hears of its end.
void BitmapButton::removedFromStage() {
  showUp();
  if (options_.showEffect) stayWhole();
}

BitmapButton2::BitmapButton2(float w, float h, std::string_view label, Options options)
    : BitmapButton(UITools::createScale9Image("common/btn/btn_checkBG", {.w = w, .h = h}), std::move(options)) {
  // This calls the setLabel() of BitmapButton2, with size 25 and its own colour. An empty text
  // makes no label, so the first later call can still choose both.
  if (!label.empty()) setLabel(label);
}
