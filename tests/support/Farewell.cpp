#include <SDL.h>
#include <gtest/gtest.h>

// SDL gives its last things back only when told to.
struct Farewell : testing::Environment {
  void TearDown() override { SDL_Quit(); }
};
static auto* const farewell = testing::AddGlobalTestEnvironment(new Farewell);
