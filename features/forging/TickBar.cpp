#include "features/forging/TickBar.h"

#include <algorithm>

#include "game/ui/Message.h"

namespace {
bool covers(const TickBar::Choice& choice, const Value& entry) {
  return !choice.quality || entry.to<ForgingEquipVo>().equipVo->quality == choice.quality;
}
}  // namespace

TickBar::TickBar(ScrollScreen& list, Ticks& ticks, std::vector<Choice> choices)
    : list_(list), ticks_(ticks), choices_(std::move(choices)) {
  for (size_t i = 0; i < choices_.size(); ++i) {
    toggles_.push_back(&add(UITools::createTextToggle(choices_[i].label, {.x = 106 * static_cast<float>(i)})));
    toggles_[i]->onChange = [this, i] { toggled(i); };
  }
  list_.onTap = [this](const ForgingEquipVo& entry) {
    if (!ticks_.erase(entry.id())) ticks_.insert(entry.id());
    list_.refresh();
    onChange();
  };
}

void TickBar::clear() {
  for (ToggleButton* toggle : toggles_) toggle->showSelected(false);
  ticks_.clear();
  onChange();
}

// The toggles alone say what is ticked, whatever the player has tapped before.
void TickBar::toggled(size_t index) {
  const Value::List& pieces = list_.dataSource();
  const auto wanted = [&](const Value& entry) { return covers(choices_[index], entry); };
  if (toggles_[index]->selected() && !choices_[index].nothing.empty() && std::ranges::none_of(pieces, wanted)) {
    Message::show(std::string(choices_[index].nothing));
    toggles_[index]->showSelected(false);
  }
  ticks_.clear();
  for (const Value& entry : pieces) {
    for (size_t i = 0; i < toggles_.size(); ++i) {
      if (toggles_[i]->selected() && covers(choices_[i], entry)) ticks_.insert(entry.to<ForgingEquipVo>().id());
    }
  }
  list_.refresh();
  onChange();
}
