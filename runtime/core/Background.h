#pragma once
#include <future>
#include <thread>

// For the few calls of the system that can only wait: name lookups, the password store.
namespace Background {
// The result may be dropped at any time; that waits for nothing.
template <class F>
std::future<std::invoke_result_t<F>> run(F work) {
  std::packaged_task<std::invoke_result_t<F>()> task(std::move(work));
  auto result = task.get_future();
  std::thread(std::move(task)).detach();
  return result;
}

template <class Future>
bool ready(const Future& result, std::chrono::milliseconds patience = {}) {
  return result.wait_for(patience) == std::future_status::ready;
}
}  // namespace Background
