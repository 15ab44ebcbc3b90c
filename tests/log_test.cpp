#include "runtime/Log.h"

#include <gtest/gtest.h>

TEST(Log, SaysARepeatedFaultOnce) {
  testing::internal::CaptureStderr();
  for (int i = 0; i < 3; ++i) Log::once("no texture a/b");
  EXPECT_EQ(testing::internal::GetCapturedStderr(), "warning: no texture a/b\n");
}
