#include "runtime/data/KeyValueStore.h"

#include <gtest/gtest.h>
#include <unistd.h>

#include <fstream>

TEST(KeyValueStore, KeepsTextsAcrossRunsAndSurvivesDamage) {
  const std::filesystem::path file = std::filesystem::temp_directory_path() / ("store" + std::to_string(getpid()));
  KeyValueStore(file).set("accountStr", "{\"useName\":\"安娜\"}");
  KeyValueStore(file).set("lately", "7,9");
  EXPECT_EQ(KeyValueStore(file).get("accountStr"), "{\"useName\":\"安娜\"}");
  EXPECT_EQ(KeyValueStore(file).get("lately"), "7,9");
  EXPECT_EQ(KeyValueStore(file).get("history"), std::nullopt);
  std::ofstream(file) << "{\"lately\": \"7,";
  EXPECT_EQ(KeyValueStore(file).get("lately"), std::nullopt);
  KeyValueStore(file).set("lately", "3");
  EXPECT_EQ(KeyValueStore(file).get("lately"), "3");
  std::filesystem::remove(file);
}
