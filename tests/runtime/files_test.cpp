/*
 * Tries file access where it can go wrong: paths that lead out of the folders, a disk that runs
 * full, saves that are damaged, and packed data that is broken or too large. Each file test puts
 * up a TestFiles, whose storage folder takes what is written, while reading falls back to the
 * installed files.
 */
#include <sys/resource.h>
#include <csignal>

#include "runtime/files/Disk.h"
#include "runtime/files/Zlib.h"
#include "tests/support/TestFiles.h"

namespace fs = std::filesystem;

TEST(Files, KeepToTheirFolders) {
  const TestFiles files;
  files.write("ver.dat", "installed");
  std::ofstream(files.folder / "secret") << "secret";
  // The last path is given its length of 10 so that the zero byte stays inside. A C call would
  // stop there and open ver.dat.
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
  Files::write("assets/ui/common.atf.unfinished-gYkAoR", "as a write leaves it that was killed");
  Files::write("assets/ui/common.atf", "second");
  EXPECT_EQ(Files::read("app-storage:/assets/ui/common.atf"), "second");

  // By default this signal ends the process when a file passes the size limit. Ignored, it lets
  // the write fail with an error, as on a full disk: 1000 of the 5000 bytes fit.
  std::signal(SIGXFSZ, SIG_IGN);
  rlimit before{};
  getrlimit(RLIMIT_FSIZE, &before);
  const rlimit full{1000, before.rlim_max};
  setrlimit(RLIMIT_FSIZE, &full);
  EXPECT_FALSE(Files::write("assets/ui/common.atf", std::string(5000, 'x')));
  // The limit holds for the whole process, so it is lifted before anything else is written.
  setrlimit(RLIMIT_FSIZE, &before);
  EXPECT_EQ(Files::readStored("assets/ui/common.atf"), "second");
  // One file is left: the remains of the killed write and of the failed one are both gone.
  EXPECT_EQ(std::distance(fs::directory_iterator(files.folder / "storage/assets/ui"), {}), 1);
}

TEST(Files, WhatAPlayerHasMadeIsThereTwiceAndNeverWrittenOver) {
  const TestFiles files;
  const fs::path city = files.folder / "storage/city", copy = city.string() + ".copy";
  // The check passed to readOwn decides whether a copy is good. Three results are told apart: the
  // name, "lost" when files exist but none is good, and an unset lord when there was nothing to
  // read.
  const auto known = [&] {
    std::string lord;
    const bool isRead = Disk::readOwn(city, [&](const std::string& bytes) { return bytes == "Liu Bei" && (lord = bytes, true); });
    return isRead ? lord : "lost";
  };
  const std::tuple<const char*, std::function<void(const fs::path&)>, const char*> mishaps[] = {
      {"missing", [](const fs::path& file) { fs::remove(file); }, ""},
      {"empty", [](const fs::path& file) { std::ofstream{file}; }, "lost"},
      {"cut short", [](const fs::path& file) { std::ofstream(file) << "Liu"; }, "lost"},
      {"unreadable", [](const fs::path& file) { fs::remove(file), fs::create_directory(file); }, "lost"}};
  for (const auto& [mishap, strike, left] : mishaps) {
    SCOPED_TRACE(mishap);
    for (const fs::path& place : {city, copy}) {
      EXPECT_TRUE(Disk::writeOwn(city, "Liu Bei"));
      strike(place);
      EXPECT_EQ(known(), "Liu Bei");
    }
    strike(city), strike(copy);
    EXPECT_EQ(known(), left);
  }
  // The second removal takes the file that the reading before relied on, so the first must have
  // been restored by then.
  for (const auto& [first, second] : {std::pair(city, copy), std::pair(copy, city)}) {
    EXPECT_TRUE(Disk::writeOwn(city, "Liu Bei"));
    for (const fs::path& gone : {first, second}) {
      fs::remove(gone);
      EXPECT_EQ(known(), "Liu Bei") << "reading brings it back";
    }
  }
  EXPECT_TRUE(Disk::writeOwn(city, "Cao Cao"));
  size_t kept = 0;
  // Damaged saves are set aside, not replaced, so the cut short "Liu" can still be found. Folders
  // left by the "unreadable" mishap are passed over.
  for (const fs::path& file : fs::directory_iterator(files.folder / "storage"))
    kept += !fs::is_directory(file) && Disk::find(file) == "Liu";
  EXPECT_EQ(kept, 3);
}

TEST(Zlib, GivesBackWhatWasPackedWithinItsBounds) {
  const std::string text(100000, 'a'), packed = Zlib::deflate(text);
  EXPECT_EQ(Zlib::inflate(packed, text.size()), text);
  EXPECT_EQ(Zlib::inflate(Zlib::deflate("")), "");
  // The second argument is the most that may come out; one byte less than the text needs is
  // refused.
  EXPECT_THROW(Zlib::inflate(packed, text.size() - 1), std::runtime_error);
  for (const std::string& damaged : {packed.substr(0, packed.size() - 1), std::string("no stream"), std::string()}) {
    EXPECT_THROW(Zlib::inflate(damaged), std::runtime_error);
  }
}
