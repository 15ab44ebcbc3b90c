/*
 * Checks which game module the launcher starts and what it keeps on disk. The choice is made from
 * up to three descriptions: the host's, the stored one and the one shipped with the application.
 * The store then accepts a module only if its digest matches the description saved with it.
 */
#include <gtest/gtest.h>

#include "launcher/HotSwap.h"
#include "launcher/ModuleStore.h"
#include "runtime/data/Md5.h"
#include "tests/support/TestFiles.h"

namespace {
// The rest goes in beside the version name, which lets a case add one or more switches.
HotSwap version(const std::string& name, const std::string& rest = "") {
  return HotSwap::read("<version><verName>" + name + "</verName>" + rest + "</version>");
}
}  // namespace

TEST(HotSwap, ChoosesTheModuleToStart) {
  const std::optional<HotSwap> none;
  const auto off = "<switch> 0 </switch>";
  // Versions are compared as numbers made of all their digits: 1.1.0 is 110 and 1.0.10 is 1010, so
  // the stored one stays. A stored module goes before a shipped one, even with a lower number.
  // Only a single switch reading 0, spaces aside, turns updates off, and even then the host's
  // module is taken when there is no other.
  const struct {
    const char* what;
    HotSwap remote;
    std::optional<HotSwap> stored, shipped;
    MainModule choice;
  } cases[] = {
      {"a newer one", version("1.3.2.000"), version("1.3.1.001"), version("1.3.1.001"), MainModule::newer},
      {"the same", version("1.3.1.001"), version("1.3.1.001"), version("1.0"), MainModule::stored},
      {"the digits count, not the parts", version("1.1.0"), version("1.0.10"), none, MainModule::stored},
      {"no number counts as 0", version("beta"), none, version("1"), MainModule::shipped},
      {"nothing stored", version("1.3.1.001"), none, version("1.3.1.001"), MainModule::shipped},
      {"nothing stored, and a newer one", version("1.3.1.002"), none, version("1.3.1.001"), MainModule::newer},
      {"nothing here", version("0"), none, none, MainModule::newer},
      {"switched off", version("9.9", off), version("1"), version("2"), MainModule::stored},
      {"switched off, nothing stored", version("9.9", off), none, version("1"), MainModule::shipped},
      {"switched off, nothing here", version("9.9", off), none, none, MainModule::newer},
      {"two switches don't either", version("9.9", std::string(off) + off), version("1"), version("2"), MainModule::newer},
      {"00 doesn't switch off", version("9.9", "<switch>00</switch>"), version("1"), version("2"), MainModule::newer},
  };
  for (const auto& [what, remote, stored, shipped, choice] : cases) EXPECT_EQ(choose(remote, stored, shipped), choice) << what;
  EXPECT_THROW(HotSwap::read("<version><ver"), std::runtime_error);
}

TEST(ModuleStore, KeepsOnlyWhatItsDescriptionSays) {
  const TestFiles files;
  const std::string description = "<version><ver>" + md5("module") + "</ver><verName>2</verName></version>";
  EXPECT_FALSE(ModuleStore::stored());
  ModuleStore::store(description, "module");
  EXPECT_EQ(ModuleStore::stored().value().module, "module");
  // The digest fits, but the bytes are no library that could be loaded.
  EXPECT_THROW(ModuleStore::load("module"), std::runtime_error) << "it is none";
  ModuleStore::store(description, "modulE");
  // One changed letter breaks the digest. Neither the module nor its description is left behind.
  EXPECT_FALSE(ModuleStore::stored());
  EXPECT_FALSE(Files::readStored("gameClient.so") || Files::readStored("game.ver"));
}
