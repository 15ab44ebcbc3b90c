#pragma once
#include <algorithm>
#include <memory>
#include <vector>

#include "runtime/core/Faults.h"

// Callbacks in the order they were added, each once. Adding, removing and even destroying the list is allowed from inside a
// call: who is removed is no longer called, who is added waits for the next one.
template <class... Args>
class Listeners {
 public:
  void add(Callback<Args...> listener) {
    if (!list_) list_ = std::make_shared<List>();
    if (std::ranges::find(list_->entries, listener) == list_->entries.end()) list_->entries.push_back(std::move(listener));
  }
  void remove(const Callback<Args...>& listener) {
    if (list_) drop(std::ranges::find(list_->entries, listener));
  }
  void clear() {
    if (list_)
      for (auto& entry : list_->entries) entry = nullptr;
    sweep();
  }
  size_t count() const {
    return list_ ? std::ranges::count_if(list_->entries, [](const auto& entry) { return entry.alive(); }) : 0;
  }
  bool empty() const { return !count(); }

  void operator()(Args... args) {
    each([&](const Callback<Args...>& listener) { listener(args...); });
  }
  // One that throws costs those behind it nothing.
  void guarded(Args... args) {
    each([&](const Callback<Args...>& listener) { Faults::guarded([&] { listener(args...); }); });
  }

 private:
  void each(const auto& call) {
    if (!list_) return;
    const std::shared_ptr<List> list = list_;  // the owner may go while its listeners run
    const Running running{*list};
    const size_t count = list->entries.size();
    for (size_t i = 0; i < count; ++i) {
      if (const Callback<Args...>& entry = list->entries[i]) {
        call(entry);
      } else {
        list->holes = true;
      }
    }
  }

  struct List {
    std::vector<Callback<Args...>> entries;
    int depth = 0;
    bool holes = false;
    void sweep() {
      if (depth || !holes) return;
      std::erase_if(entries, [](const auto& entry) { return !entry.alive(); });
      holes = false;
    }
  };
  struct Running {
    List& list;
    explicit Running(List& list) : list(list) { ++list.depth; }
    ~Running() {
      --list.depth;
      list.sweep();
    }
  };
  void drop(typename std::vector<Callback<Args...>>::iterator entry) {
    if (entry == list_->entries.end()) return;
    *entry = nullptr;
    sweep();
  }
  void sweep() {
    if (!list_) return;
    list_->holes = true;
    list_->sweep();
  }

  std::shared_ptr<List> list_;
};
