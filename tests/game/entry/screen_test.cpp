/*
 * Checks how device pixels become logical units, and how far the city is enlarged on wider views.
 */
#include <gtest/gtest.h>

#include "game/core/ScaleType.h"

TEST(ScaleType, FitsTheLogicalScreenToTheDevice) {
  const struct {
    Point pixels, units;
  } cases[] = {{{1920, 1080}, {1138, 640}}, {{1280, 720}, {1138, 640}}, {{1024, 768}, {1024, 768}}, {{2340, 1080}, {1138, 525}},
               {{960, 640}, {1043, 695}},   {{1280, 672}, {1219, 640}}, {{800, 480}, {1138, 682}},  {{1138, 640}, {1138, 640}},
               {{600, 900}, {1024, 768}},   {{1900, 500}, {1138, 487}}};
  for (const auto& [pixels, units] : cases) EXPECT_EQ(ScaleType::viewRect(pixels), (Rect{0, 0, units.x, units.y})) << pixels.x;
  // The view is 1219 units wide here: 1219 / 1138, kept to three decimals, is 1.071.
  EXPECT_EQ(ScaleType::cityScale({1280, 672}), 1.071f);
  EXPECT_EQ(ScaleType::cityScale({1280, 720}), 1);
}
