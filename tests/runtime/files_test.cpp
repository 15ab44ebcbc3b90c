#include <sys/resource.h>
#include <csignal>

#include "runtime/files/Zlib.h"
#include "tests/support/TestFiles.h"

namespace fs = std::filesystem;

TEST(Files, KeepToTheirFolders) {
  const TestFiles files;
  files.write("ver.dat", "installed");
  std::ofstream(files.folder / "secret") << "secret";
  const std::string outside[] = {
      "../secret", "a/../../secret", "..", "", (files.folder / "secret").string(), std::string("ver.dat\0/x", 10)};
  for (const std::string& path : outside) {
    EXPECT_THROW(Files::read(path), std::system_error) << path;
    EXPECT_THROW(Files::read("app-storage:/" + path), std::system_error) << path;
    EXPECT_THROW(Files::write(path, "x"), std::system_error) << path;
  }
  EXPECT_EQ(Files::read("ver.dat"), "installed");
  EXPECT_EQ(Files::readStored("ver.dat"), std::nullopt);
  EXPECT_THROW(Files::read("assets"), std::system_error);
}

TEST(Files, AreWrittenWholeOrNotAtAll) {
  const TestFiles files;
  Files::write("assets/ui/common.atf", "first");
  Files::write("assets/ui/common.atf", "second");
  EXPECT_EQ(Files::read("app-storage:/assets/ui/common.atf"), "second");

  std::signal(SIGXFSZ, SIG_IGN);
  rlimit before{};
  getrlimit(RLIMIT_FSIZE, &before);
  const rlimit full{1000, before.rlim_max};
  setrlimit(RLIMIT_FSIZE, &full);
  EXPECT_THROW(Files::write("assets/ui/common.atf", std::string(5000, 'x')), std::system_error);
  setrlimit(RLIMIT_FSIZE, &before);
  EXPECT_EQ(Files::readStored("assets/ui/common.atf"), "second");
  EXPECT_EQ(std::distance(fs::directory_iterator(files.folder / "storage/assets/ui"), {}), 1);
}

TEST(Zlib, GivesBackWhatWasPackedWithinItsBounds) {
  const std::string text(100000, 'a'), packed = Zlib::deflate(text);
  EXPECT_EQ(Zlib::inflate(packed, text.size()), text);
  EXPECT_EQ(Zlib::inflate(Zlib::deflate("")), "");
  EXPECT_THROW(Zlib::inflate(packed, text.size() - 1), std::runtime_error);
  for (const std::string& damaged : {packed.substr(0, packed.size() - 1), std::string("no stream"), std::string()}) {
    EXPECT_THROW(Zlib::inflate(damaged), std::runtime_error);
  }
}
