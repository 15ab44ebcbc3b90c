/*
 * Keeps the set of ticked ids in step with the toggles and with taps on the list. Both ways of
 * ticking go through tick(), which holds the limit, and end in changed(), which puts out toggles
 * that have nothing ticked, refreshes the list and calls onChange. The list and the set are held
 * by reference, so both must outlive their use here.
 */
#include "game/list/TickBar.h"

#include <algorithm>

#include "game/core/StringTool.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"

TickBar::TickBar(ScrollScreen& list, Item item, Ticks& ticks, std::vector<int> qualities, std::string_view itemName)
    : list_(list), item_(item), ticks_(ticks), qualities_(std::move(qualities)), itemName_(itemName) {
  for (const int quality : qualities_) {
    const size_t i = toggles_.size();
    const std::string label = quality ? StringTool::changeTxt("全选{0}色", QualityType::getByQuality(quality)) : "全选全部";
    toggles_.push_back(&add(UITools::createTextToggle(label, {.x = 106 * static_cast<float>(i)})));
    toggles_[i]->onChange = [this, i] { toggled(i); };
  }
  list_.onTap = [this](const Value& entry) {
    // A tap first tries to take a tick away; only where there was none does it set one, and the
    // message comes if the limit forbids that.
    if (!ticks_.erase(item_(entry).id) && !tick(entry)) Message::show(std::string(enough_));
    changed();
  };
}

void TickBar::clear() {
  for (ToggleButton* toggle : toggles_) toggle->showSelected(false);
  ticks_.clear();
  onChange();
}

bool TickBar::covers(size_t toggle, const Value& entry) const {
  // A quality of 0 covers each entry.
  return !qualities_[toggle] || item_(entry).quality == qualities_[toggle];
}

// The toggles alone say what is ticked, whatever the player has tapped before.
void TickBar::toggled(size_t index) {
  const Value::List& entries = list_.dataSource();
  const bool on = toggles_[index]->selected();
  ticks_.clear();
  // Ticks are given in list order, so at the limit the earlier entries win. An entry that two
  // toggles cover counts once, as the ticks are a set.
  for (const Value& entry : entries) {
    for (size_t i = 0; i < toggles_.size(); ++i) {
      if (toggles_[i]->selected() && covers(i, entry)) tick(entry);
    }
  }
  changed();
  // changed() may have put out the toggle that the player just switched on. Then either the limit
  // left no room for its entries or the list has none of them, and the message says which.
  if (!on || toggles_[index]->selected()) return;
  if (std::ranges::any_of(entries, [&](const Value& entry) { return covers(index, entry); }))
    return Message::show(std::string(enough_));
  const int quality = qualities_[index];
  const std::string kind = quality ? QualityType::getByQuality(quality) + std::string("色") : "可炼化";
  Message::show(StringTool::changeTxt("主公，您当前没有任何{0}{1}喔", kind, itemName_));
}

bool TickBar::tick(const Value& entry) {
  const int32_t id = item_(entry).id;
  // An id that is already ticked passes even at the limit, as it adds nothing.
  if (ticks_.size() >= most_ && !ticks_.contains(id)) return false;
  ticks_.insert(id);
  return true;
}

// A toggle that ticks nothing goes out: else it would tick something as soon as another one makes room.
void TickBar::changed() {
  for (size_t i = 0; i < toggles_.size(); ++i) {
    const auto ticked = [&](const Value& entry) { return covers(i, entry) && ticks_.contains(item_(entry).id); };
    if (std::ranges::none_of(list_.dataSource(), ticked)) toggles_[i]->showSelected(false);
  }
  list_.refresh();
  onChange();
}
