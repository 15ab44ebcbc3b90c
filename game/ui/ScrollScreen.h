#pragma once
#include <map>

#include "game/ui/ListRender.h"
#include "game/ui/ScrollView.h"
#include "runtime/core/Action.h"

// Is an element still about the same thing, whatever else has changed? Where neither player, alliance nor id says so, its type
// has a function for that:
//   inline auto identityOf(const OfferVo& offer) { return std::pair(offer.goods, offer.price); }
template <class T>
bool isStill(const T& was, const T& is) {
  if constexpr (requires { identityOf(is); }) return identityOf(was) == identityOf(is);
  else if constexpr (requires { is.player == is.player; }) return was.player == is.player;
  else if constexpr (requires { is.clan == is.clan; }) return was.clan == is.clan;
  else if constexpr (requires { is.id(); }) return was.id() == is.id();
  else if constexpr (requires { is.id == is.id; }) return was.id == is.id;
  else return was == is;
}

// A list of any length: it has no more items than fit in its window. Filled anew it stays where the player has scrolled to.
//   days.setDataSource(manager.days);
//   days.onTap = [this](const DayVo& day) { open(day); };
class ScrollScreen : public ScrollView {
 public:
  using Maker = Ref<ListRender> (*)();
  ScrollScreen(Maker maker, Point item, Point window, const ScrollOptions& options = {});
  ~ScrollScreen() override;

  // onComplete comes a frame after each filling too.
  template <std::ranges::input_range Elements>
  void setDataSource(const Elements& elements) {
    using Element = std::ranges::range_value_t<Elements>;
    fill(Value::List(std::ranges::begin(elements), std::ranges::end(elements)),
         [](const Value& was, const Value& is) { return isStill<Element>(was.to<Element>(), is.to<Element>()); });
  }
  const Value::List& dataSource() const { return data_; }
  int length() const { return static_cast<int>(data_.size()); }
  void refresh();  // the items in view show their elements again

  Action<const Value&> onTap;  // an item was tapped, and none of its own buttons

  int selectedIndex() const { return selected_; }  // where it was tapped last; -1: nowhere
  void setSelectedIndex(int index);
  template <class Item>
  Item* item(int index) const {  // null while it is out of view
    const auto found = items_.find(index);
    return found == items_.end() ? nullptr : static_cast<Item*>(found->second.get());
  }

  void scrollToItem(int index, Seconds time = 0);   // until it ends at the window's far edge
  void scrollByItems(int count, Seconds time = 0);  // rows or columns; below 0: back
  // To the first element that counts: list.scrollToFirst<TaskVo>(isChosen). False: there is none.
  template <class Element>
  bool scrollToFirst(const auto& counts) {
    const auto first = std::ranges::find_if(data_, [&](const Value& is) { return counts(is.to<Element>()); });
    if (first != data_.end()) scrollToItem(static_cast<int>(first - data_.begin()));
    return first != data_.end();
  }

  void touch(Touch& touch) override;
  const char* kind() const override { return "ScrollScreen"; }

 protected:
  float contentLength() const override;
  void show() override;

 private:
  using Same = bool (*)(const Value& was, const Value& is);
  void fill(Value::List list, Same same);
  int perLine() const;
  int lines() const { return (length() + perLine() - 1) / perLine(); }
  float pitch() const { return along(item_) + along({options().gap.x, options().gap.y}); }
  Point place(int index) const;
  void showItems(bool anew);
  void laidOut() { moved(), onComplete(); }
  Ref<ListRender> take();
  void give(ListRender& item, int index);
  void putAside(int index);
  ListRender* itemOf(DisplayObject* touched) const;

  Maker maker_;
  Point item_;
  Value::List data_;
  std::map<int, Ref<ListRender>> items_;  // in view
  std::vector<Ref<ListRender>> spare_;
  int selected_ = -1;
  Milliseconds pressed_;
};

namespace UITools {
template <std::derived_from<ListRender> Item>
Ref<ScrollScreen> createList(const Box& box, const ScrollOptions& options = {}) {
  static_assert(Item::size.x > 0 && Item::size.y > 0, "an item says how much room it takes");
  auto list = make<ScrollScreen>([] { return Ref<ListRender>(make<Item>()); }, Item::size, Point{box.w, box.h}, options);
  list->moveTo(box.x, box.y);
  return list;
}
}  // namespace UITools
