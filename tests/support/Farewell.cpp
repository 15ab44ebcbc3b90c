#include <SDL.h>
#include <gtest/gtest.h>

#include "runtime/core/Faults.h"

namespace {
// SDL gives its last things back only when told to.
struct Farewell : testing::Environment {
  void TearDown() override { SDL_Quit(); }
};

// The loop goes on after a fault, but not the test that didn't expect it.
struct FaultsFail : testing::EmptyTestEventListener {
  void OnTestEnd(const testing::TestInfo&) override {
    if (const auto fault = Faults::take()) ADD_FAILURE() << "a fault nobody took: " << *fault;
  }
};

auto* const farewell = testing::AddGlobalTestEnvironment(new Farewell);
const bool strict = (testing::UnitTest::GetInstance()->listeners().Append(new FaultsFail), true);
}  // namespace
