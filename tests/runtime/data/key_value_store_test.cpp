#include "runtime/data/KeyValueStore.h"

#include "tests/support/TestFiles.h"

TEST(KeyValueStore, KeepsTextsAcrossRunsAndSurvivesDamage) {
  const TestFiles files;
  const std::filesystem::path file = files.folder / "storage/account";
  KeyValueStore(file).set("accountStr", "{\"useName\":\"安娜\"}");
  KeyValueStore(file).set("lately", "7,9");
  EXPECT_EQ(KeyValueStore(file).get("accountStr"), "{\"useName\":\"安娜\"}");
  EXPECT_EQ(KeyValueStore(file).get("history"), std::nullopt);
  std::ofstream(file) << "{\"lately\": \"7,";
  EXPECT_EQ(KeyValueStore(file).get("lately"), "7,9");
  for (const char* copy : {"", ".copy"}) std::ofstream(file.string() + copy) << "[]";
  EXPECT_EQ(KeyValueStore(file).get("lately"), std::nullopt);
  KeyValueStore store(file);
  for (const char* text : {"1", "2", "3", "3"}) EXPECT_TRUE(store.set("lately", text));
  EXPECT_EQ(KeyValueStore(file).get("lately"), "3");

  const std::filesystem::path folder = file.parent_path();
  std::filesystem::remove_all(folder);
  std::ofstream{folder};
  EXPECT_FALSE(store.set("lately", "4"));
  std::filesystem::remove(folder);
  EXPECT_TRUE(store.set("lately", "4"));
  EXPECT_EQ(KeyValueStore(file).get("lately"), "4") << "though it is nothing new";
}
