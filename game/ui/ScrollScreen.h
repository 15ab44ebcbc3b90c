#pragma once
#include <map>

#include "game/ui/ListRender.h"
#include "game/ui/ScrollView.h"
#include "runtime/core/Action.h"

// A list of any length: it has no more items than fit in its window.
//   days.setDataSource(manager.days);
//   days.onTap = [this](const DayVo& day) { open(day); };
class ScrollScreen : public ScrollView {
 public:
  using Maker = Ref<ListRender> (*)();
  ScrollScreen(Maker maker, Point item, Point window, const ScrollOptions& options = {});
  ~ScrollScreen() override;

  // onComplete comes a frame after each filling too.
  void setDataSource(Value::List list);
  template <std::ranges::input_range Elements>
  void setDataSource(const Elements& elements) {
    setDataSource(Value::List(std::ranges::begin(elements), std::ranges::end(elements)));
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

  void touch(Touch& touch) override;
  const char* kind() const override { return "ScrollScreen"; }

 protected:
  float contentLength() const override;
  void show() override;

 private:
  int perLine() const;
  int lines() const { return (length() + perLine() - 1) / perLine(); }
  float pitch() const { return along(item_) + along({options().gap.x, options().gap.y}); }
  Point place(int index) const;
  void showItems(bool anew);
  void laidOut() { moved(), onComplete(); }
  Ref<ListRender> take();
  void give(ListRender& item, int index, bool anew);
  void putAside(int index);
  ListRender* itemOf(DisplayObject* touched) const;

  Maker maker_;
  Point item_;
  Value::List data_;
  std::map<int, Ref<ListRender>> items_;  // in view
  std::vector<Ref<ListRender>> spare_;
  int selected_ = -1;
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
