/*
 * Keeps a set of ticked piece ids in step with a list and a row of toggles. A tap on an entry
 * flips that piece alone, while a toggle rebuilds the whole set from the list's data. Both add
 * through tick(), which holds the limit, then redraw the list and call onChange.
 */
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
    // erase() gives 1 for a piece that was ticked, and that ends it. Only an unticked piece goes
    // on to tick(), where false means that the limit is reached.
    if (!ticks_.erase(entry.id()) && !tick(entry.id())) Message::show(std::string(enough_));
    list_.refresh();
    onChange();
  };
}

void TickBar::clear() {
  // The list is not redrawn here, so a caller must refresh it or give it new data afterwards.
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
  bool room = true;
  // The order of the list decides who gets a place: with a limit of 5 and 8 fitting pieces, the
  // first 5 are ticked.
  for (const Value& entry : pieces) {
    for (size_t i = 0; i < toggles_.size(); ++i) {
      if (toggles_[i]->selected() && covers(choices_[i], entry)) room &= tick(entry.to<ForgingEquipVo>().id());
    }
  }
  if (!room) Message::show(std::string(enough_));
  list_.refresh();
  onChange();
}

bool TickBar::tick(int32_t piece) {
  // A piece that is already in passes even at the limit, because two toggles, such as one quality
  // and all, may cover the same piece.
  if (ticks_.size() >= most_ && !ticks_.contains(piece)) return false;
  ticks_.insert(piece);
  return true;
}
