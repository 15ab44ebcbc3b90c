/*
 * Keeps a list of moments with their callbacks and looks through it every second while any are
 * left.
 */
#include "game/core/Due.h"

#include "game/core/App.h"
#include "game/core/GameDataManager.h"
#include "game/core/ServerClock.h"

namespace {
class Calendar : public DataManager<Calendar> {
 public:
  void note(ServerTime moment, const MethodCallback<>& then) {
    // A callback has at most one entry, so a moment that has already passed just cancels the
    // earlier one.
    std::erase_if(entries_, [&](const Entry& entry) { return entry.then == then; });
    if (moment > ServerClock::now) entries_.push_back({moment, then});
    App::timer.doLoop(1000, {this, &Calendar::look});
  }

 private:
  struct Entry {
    ServerTime moment;
    Callback<> then;
  };
  void look() {
    const auto later =
        std::ranges::stable_partition(entries_, [](const Entry& entry) { return entry.moment <= ServerClock::now; });
    // Due entries are copied out and erased before any is called, since a callback may change
    // entries_ through note().
    const std::vector<Entry> due(entries_.begin(), later.begin());
    entries_.erase(entries_.begin(), later.begin());
    for (const Entry& entry : due) entry.then();  // it may note its next moment
    if (entries_.empty()) App::timer.clearTimer({this, &Calendar::look});
  }
  std::vector<Entry> entries_;
};
}  // namespace

void Due::at(ServerTime moment, MethodCallback<> then) {
  static Calendar calendar;
  calendar.note(moment, then);
}
