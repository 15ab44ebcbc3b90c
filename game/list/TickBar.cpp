#include "game/list/TickBar.h"

#include <algorithm>

#include "game/ui/Message.h"

TickBar::TickBar(ScrollScreen& list, Item item, Ticks& ticks, std::vector<Choice> choices)
    : list_(list), item_(item), ticks_(ticks), choices_(std::move(choices)) {
  for (size_t i = 0; i < choices_.size(); ++i) {
    toggles_.push_back(&add(UITools::createTextToggle(choices_[i].label, {.x = 106 * static_cast<float>(i)})));
    toggles_[i]->onChange = [this, i] { toggled(i); };
  }
  list_.onTap = [this](const Value& entry) {
    if (!ticks_.erase(item_(entry).id) && !tick(entry)) Message::show(std::string(enough_));
    list_.refresh();
    onChange();
  };
}

void TickBar::clear() {
  for (ToggleButton* toggle : toggles_) toggle->showSelected(false);
  ticks_.clear();
  onChange();
}

bool TickBar::covers(const Choice& choice, const Value& entry) const {
  return !choice.quality || item_(entry).quality == choice.quality;
}

// The toggles alone say what is ticked, whatever the player has tapped before.
void TickBar::toggled(size_t index) {
  const Value::List& entries = list_.dataSource();
  const auto wanted = [&](const Value& entry) { return covers(choices_[index], entry); };
  if (toggles_[index]->selected() && !choices_[index].nothing.empty() && std::ranges::none_of(entries, wanted)) {
    Message::show(std::string(choices_[index].nothing));
    toggles_[index]->showSelected(false);
  }
  ticks_.clear();
  bool room = true;
  for (const Value& entry : entries) {
    for (size_t i = 0; i < toggles_.size(); ++i) {
      if (toggles_[i]->selected() && covers(choices_[i], entry)) room &= tick(entry);
    }
  }
  if (!room) Message::show(std::string(enough_));
  list_.refresh();
  onChange();
}

bool TickBar::tick(const Value& entry) {
  const int32_t id = item_(entry).id;
  if (ticks_.size() >= most_ && !ticks_.contains(id)) return false;
  ticks_.insert(id);
  return true;
}
