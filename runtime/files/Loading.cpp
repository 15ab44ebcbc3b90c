/*
 * Runs pieces of work in order on one background thread and calls what follows each of them from
 * the loop. The worker only counts the finished pieces: as it keeps their order, the front of
 * `waiting` belongs to the next one counted. `waiting` has no lock, so `run` and `takeOver` must
 * stay on one thread.
 */
#include "runtime/files/Loading.h"

#include <SDL_thread.h>
#include <condition_variable>
#include <deque>
#include <mutex>
#include <thread>

#include "runtime/Loop.h"

namespace {
constexpr Milliseconds patience = 4;  // a turn: one large texture, or dozens of small files, are taken over in it

class Worker {
 public:
  ~Worker() {
    change([this] { closing_ = true; });
    thread_.join();
  }
  void give(std::function<void()> work) {
    change([&] { todo_.push_back(std::move(work)); });
  }
  // Whether one more piece is done; `wait` for it, if need be.
  bool take(bool wait) {
    std::unique_lock lock(mutex_);
    if (wait) news_.wait(lock, [this] { return done_ > 0; });
    return done_ && done_--;
  }

 private:
  void change(auto how) {
    const std::scoped_lock lock(mutex_);
    how();
    news_.notify_all();
  }
  void work() {
    std::unique_lock lock(mutex_);
    while (true) {
      news_.wait(lock, [this] { return closing_ || !todo_.empty(); });
      // Closing leaves the pieces that haven't begun undone.
      if (closing_) return SDL_TLSCleanup();
      std::function<void()> work = std::move(todo_.front());
      todo_.pop_front();
      lock.unlock();
      // What the work captured is destroyed here, outside the lock and before the piece counts as
      // done.
      std::exchange(work, nullptr)();
      lock.lock();
      ++done_;
      news_.notify_all();
    }
  }

  std::mutex mutex_;
  std::condition_variable news_;
  std::deque<std::function<void()>> todo_;
  size_t done_ = 0;
  bool closing_ = false;
  // Last, so that the thread starts when all that it uses exists.
  std::thread thread_{&Worker::work, this};
};

Worker& worker() {
  static Worker worker;
  return worker;
}
std::deque<Callback<>> waiting;  // one a piece

void takeOver() {
  const Milliseconds until = Clock::now() + patience;
  while (!waiting.empty() && worker().take(Clock::held())) {
    const Callback<> done = std::move(waiting.front());
    // Removed before the call, which may itself add to `waiting`.
    waiting.pop_front();
    done();
    if (Clock::now() > until) return;
  }
}
}  // namespace

void Loading::run(std::function<void()> work, Callback<> done) {
  Loop::arrivals().add(takeOver);
  waiting.push_back(std::move(done));
  worker().give(std::move(work));
}
