/*
 * Shows a row of tabs, one of them chosen. A tapped tab tells the guide its id, sounds and hands
 * its index to the bar; setIndex() then swaps the pictures, calls onChange and sends TAB_EVENT, in
 * this order. A tap on the chosen tab calls onAgain instead, and a tab with tips does nothing but
 * show them.
 */
#include "game/ui/GameTab.h"

#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/Message.h"
#include "game/ui/UITools.h"

namespace {
constexpr float pitch = 140, margin = 20;  // a tab is touched as well a little above and below its picture
}

struct GameTab::Tab : SpriteButton {
  Tab(GameTab& bar, int index, const Entry& entry) : tips(entry.tips), bar_(bar), index_(index) {
    moveTo(pitch * static_cast<float>(index), 0);
    setName(entry.title);
    // The face needs its picture before the title is placed, because the title is centred by the
    // width and height of that picture.
    choose(false);
    Image& title = add(UITools::createImage(entry.title));
    title.moveTo(std::trunc((face_.width() - title.width()) / 2), std::trunc((face_.height() - title.height()) / 2));
  }

  void choose(bool chosen) { face_.setTexture(UITools::getTexture(bar_.skin_ + (chosen ? "_down" : "_up"))); }

  // It reaches into the next tab, and so lies over all of them.
  void showTan(bool show) {
    // Made when first shown and kept afterwards. Its parent is the bar, so it is placed by the
    // bar's coordinates: on the second tab a face 130 wide puts it at 140 + 117 = 257.
    if (!tan_ && show) tan_ = make<TanIcon>(x() + face_.width() * 0.9f, 0.f), tan_->setScale(0.7f);
    if (show) bar_.add(tan_);
    else if (tan_) tan_->removeFromParent();
  }

  DisplayObject* hit(Point own) override {
    // The tab answers for its whole area and never names a part of itself: a face 50 high is hit
    // from -20 to 70.
    return Rect{0, -margin, face_.width(), face_.height() + 2 * margin}.contains(own) ? this : nullptr;
  }

  void clicked(const ButtonEvent& event) override {
    if (!tips.empty()) return Message::show(tips, 0);
    App::gameBus.sendMsg(GameEvent::BUTTON_CLICK, id);
    GameSoundManager::getInstance().playTempSound(SoundType::button_sound);
    bar_.index_ == index_ ? bar_.onAgain() : bar_.setIndex(index_);
    SpriteButton::clicked(event);
  }

  std::string tips, id;

 private:
  GameTab& bar_;
  int index_;
  Image& face_ = add(make<Image>());
  Ref<TanIcon> tan_;
};

GameTab::GameTab(const std::vector<Entry>& entries, const std::string& skin) : skin_(skin) {
  moveTo(15, 57);
  for (const Entry& entry : entries) {
    const int index = static_cast<int>(tabs_.size());
    tabs_.push_back(make<Tab>(*this, index, entry));
    add(tabs_.back());
  }
}

void GameTab::setIndex(int index) {
  if (std::exchange(index_, index) == index) return;
  // An index without a tab leaves the pictures as they were, yet onChange and TAB_EVENT still
  // carry it. The index that is already set has returned above and tells nobody.
  if (has(index)) {
    for (const auto& tab : tabs_) tab->choose(tab == tabs_[index]);
  }
  onChange(index);
  App::gameBus.sendMsg(TAB_EVENT, index);
}

// A window that opens again stands where it was left: the guide has seen other tabs since.
void GameTab::addedToStage() {
  if (has(index_)) App::gameBus.sendMsg(TAB_EVENT, index_);
}

// An empty text makes the tab selectable again. A missing index throws here and in setId(), while
// showTan() passes over it.
void GameTab::setTips(int index, std::string tips) { tabs_.at(index)->tips = std::move(tips); }
void GameTab::setId(int index, std::string id) {
  // The point is saved before the id is moved into the tab, since the string can't be relied on
  // afterwards.
  GuideButtonManager::savePoint(id, *tabs_.at(index));
  tabs_[index]->id = std::move(id);
}
void GameTab::showTan(int index, bool show) {
  if (has(index)) tabs_[index]->showTan(show);
}

Ref<GameTab> UITools::createTab(const std::vector<GameTab::Entry>& entries, const std::string& skin) {
  return make<GameTab>(entries, skin);
}
