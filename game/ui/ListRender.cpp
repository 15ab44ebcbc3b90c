#include "game/ui/ListRender.h"

#include "game/sound/GameSoundManager.h"
#include "game/ui/ButtonAround.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/ScrollScreen.h"

namespace {
constexpr Milliseconds reaction = 350;  // of a player, to what has come under his finger
}

bool ListRender::selected() const { return list_ && list_->selectedIndex() == index_; }

DisplayObject* ListRender::hit(Point own) {
  if (Clock::now() - came_ < reaction) return nullptr;
  DisplayObject* found = SpriteButton::hit(own);
  return found || !area().contains(own) ? found : this;
}

void ListRender::touch(Touch& touch) {
  SpriteButton::touch(touch);
  if (!showEffect) return;
  if (touch.phase == Touch::Began && !buttonIn(touch.target.get())) {
    shrink();
    shrunk_ = true;
  } else if (shrunk_ && (touch.phase == Touch::Ended || touch.dragged)) {
    growBack();
    shrunk_ = false;
  }
}

void ListRender::setGuideId(const std::string& id) {
  GuideButtonManager::deleteButtonDic(guideId_, *this);
  guideId_ = id;
  if (!id.empty()) GuideButtonManager::savePoint(id, *this);
}

void ListRender::guideToFirst(BitmapButton& control, const std::string& id) const {
  if (!index_) return control.setGuideId(id);
  GuideButtonManager::deleteButtonDic(id, control);
  control.id.clear();
}

// What it calls may refill the list or close the whole window.
void ListRender::clicked(const ButtonEvent& event) {
  const Ref<ScrollScreen> list(list_);
  const Value element = data_;
  if (showEffect) GameSoundManager::getInstance().playTempSound(SoundType::button_sound);
  SpriteButton::clicked(event);
  if (list) list->onTap(element);
}

void ListRender::removedFromStage() {
  if (showEffect) stayWhole();
}

bool ListRender::buttonIn(DisplayObject* touched) const {
  const SpriteButton* button = buttonAround(touched);
  return button && button != this;
}
