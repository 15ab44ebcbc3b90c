/*
 * Shows a long list with few items: data_ holds the elements, items_ the items in view by index,
 * spare_ those waiting to be used again. When the view moves, show() lets showItems() put aside
 * what has left the window and fill what comes in. fill() swaps the data, gives the visible items
 * their new elements and marks those that changed their meaning, so that touch() can refuse a tap
 * meant for the earlier one.
 */
#include "game/ui/ScrollScreen.h"

#include "game/core/App.h"

ScrollScreen::ScrollScreen(Maker maker, Point item, Point window, const ScrollOptions& options)
    : ScrollView(window.x, window.y, options), maker_(maker), item_(item) {}

ScrollScreen::~ScrollScreen() {
  // Someone else may still hold an item, and it must not point to a list that is gone.
  for (const auto& [index, item] : items_) item->list_ = nullptr;
}

int ScrollScreen::perLine() const {
  if (options().layout == ScrollType::VERTICAL || options().layout == ScrollType::HORIZONTAL) return 1;
  const Gap& gap = options().gap;
  // The last item needs no gap after it, so the room gets one more: items of 100 with a gap of 2
  // in 304 make 306 / 102 = 3. At least 1, since others divide by it.
  return std::max(1, static_cast<int>(across({room().x + gap.x, room().y + gap.y}) / across({item_.x + gap.x, item_.y + gap.y})));
}

float ScrollScreen::contentLength() const { return lines() ? lines() * pitch() - along({options().gap.x, options().gap.y}) : 0; }

Point ScrollScreen::place(int index) const {
  const Gap& gap = options().gap;
  const float step = across({item_.x + gap.x, item_.y + gap.y});
  const Point at = point(static_cast<float>(index / perLine()) * pitch(), static_cast<float>(index % perLine()) * step);
  if (options().layout == ScrollType::ROWS && !options().centred) {  // in the middle, whether the last row is full or not
    // The last gap is given back: room for 320 less 3 * 102 plus 2 leaves 16, so the rows start at
    // 8.
    const float spare = room().x - static_cast<float>(perLine()) * step + gap.x;
    return at + Point{std::max(0.f, std::floor(spare / 2)), 0};
  }
  if (!options().centred) return at;
  // The last gap does not count here either. Where the content is longer than the room, the shift
  // stays 0.
  const Point all = point(contentLength(), std::min(length(), perLine()) * step - across({gap.x, gap.y}));
  return at + Point{std::max(0.f, std::floor((room().x - all.x) / 2)), std::max(0.f, std::floor((room().y - all.y) / 2))};
}

void ScrollScreen::show() {
  ScrollView::show();
  showItems(false);
}

void ScrollScreen::showItems(bool anew) {
  const float from = scrollPosition(), to = from + along({area().w, area().h});
  const int first = std::max(0, static_cast<int>(std::ceil((from - along(item_)) / pitch()))) * perLine();
  const int end = std::min(length(), (static_cast<int>(std::floor(to / pitch())) + 1) * perLine());
  while (!items_.empty() && items_.begin()->first < first) putAside(items_.begin()->first);
  while (!items_.empty() && items_.rbegin()->first >= end) putAside(items_.rbegin()->first);
  for (int i = first; i < end && i < length(); ++i) {  // what an item shows may refill the list
    const bool here = items_.contains(i);
    const Ref<ListRender> item = here ? items_[i] : items_[i] = take();
    const Point at = place(i);
    item->moveTo(at.x + item_.x / 2, at.y + item_.y / 2);  // its middle: it may be small just now, under the finger
    // An item that stays in view is cleaned before it gets its new element, as putAside() does for
    // one that leaves.
    if (here && anew) item->clean();
    if (!here || anew) give(*item, i);
  }
}

Ref<ListRender> ScrollScreen::take() {
  if (spare_.empty()) {
    spare_.push_back(maker_());
    spare_.back()->size_ = item_;
    spare_.back()->setPivot(item_.x / 2, item_.y / 2);
  }
  const Ref<ListRender> item = spare_.back();
  spare_.pop_back();
  item->list_ = this;
  // A used item must not keep the time at which an earlier element came to it.
  item->came_ = ListRender::always;
  return item;
}

void ScrollScreen::give(ListRender& item, int index) {
  item.index_ = index;
  item.data_ = data_[index];
  content().add(Ref<ListRender>(&item));
  item.update();
  item.select(index == selected_);
}

void ScrollScreen::putAside(int index) {
  // Keeps the item alive while the map and the parent let go of it.
  const Ref<ListRender> item = items_[index];
  items_.erase(index);
  item->removeFromParent();
  item->clean();
  item->list_ = nullptr;
  spare_.push_back(item);
}

// Whoever reaches for a row just now means what lay there before.
void ScrollScreen::fill(Value::List list, Same same) {
  const Value::List before = std::exchange(data_, std::move(list));
  const float position = scrollPosition();
  // The selection stays at its index, cut to the last element; an empty list makes it -1.
  selected_ = std::min(selected_, length() - 1);
  // The new length has to set the scroll limit before showItems() works out which rows are in
  // view.
  ScrollView::show();
  showItems(true);
  showNone(data_.empty());
  for (const auto& [index, item] : items_) {
    const auto place = static_cast<size_t>(index);
    // A row is new to the finger if the list has shifted or its element is about something else.
    // Beyond the old end nothing lay there to be mistaken.
    if (place < before.size() && (scrollPosition() != position || !same(before[place], data_[place]))) item->came_ = Clock::now();
  }
  App::timer.doFrameOnce(1, {this, &ScrollScreen::laidOut});
}

void ScrollScreen::refresh() {
  // A copy, because update() may refill the list and so change items_.
  std::vector<Ref<ListRender>> items;
  for (const auto& [index, item] : items_) items.push_back(item);
  for (const auto& item : items) {
    item->update();
    item->select(item->selected());
  }
}

void ScrollScreen::setSelectedIndex(int index) {
  const int before = std::exchange(selected_, std::clamp(index, -1, length() - 1));
  if (before == selected_) return;
  if (auto* item = this->item<ListRender>(before)) item->select(false);
  if (auto* item = this->item<ListRender>(selected_)) item->select(true);
}

void ScrollScreen::scrollToItem(int index, Seconds time) {
  // With one item a line and a pitch of 52, item 5 ends at 312, its gap included; a window of 100
  // is scrolled to 212.
  const float end = static_cast<float>(index / perLine() + 1) * pitch();
  scrollToPosition(end - along({area().w, area().h}), time);
}

void ScrollScreen::scrollByItems(int count, Seconds time) {
  scrollToPosition(scrollPosition() + static_cast<float>(count) * pitch(), time);
}

ListRender* ScrollScreen::itemOf(DisplayObject* touched) const {
  for (; touched && touched != this; touched = touched->parent()) {
    if (auto* item = dynamic_cast<ListRender*>(touched); item && item->list_ == this) return item;
  }
  return nullptr;
}

void ScrollScreen::touch(Touch& touch) {
  // First, since this marks a touch that moved or stopped the view as dragged, and such a touch
  // selects nothing.
  ScrollView::touch(touch);
  if (touch.phase == Touch::Began) pressed_ = touch.time;
  if (touch.phase != Touch::Ended || touch.dragged) return;
  const ListRender* item = itemOf(touch.target.get());
  if (!item) return;
  // The element came after the finger went down, so the tap was meant for another.
  if (item->came_ >= pressed_) return touch.drag();  // under the finger
  setSelectedIndex(item->index());
}
