/*
 * Tests how sample pictures are painted, stored and packed. drawAll runs the painter of each
 * FilePicture and yields Drawings, which can go to a file and back, or through writeAtlas into
 * pages with an XML description beside each. Files lie under a TestFiles that each test needing
 * one makes for itself.
 */
#include <pugixml.hpp>
#include <set>

#include "runtime/files/Picture.h"
#include "sample/Atlas.h"
#include "sample/Pages.h"
#include "tests/support/TestFiles.h"

namespace {
// An empty string stands for no fault. Only a runtime_error is caught; another exception fails the
// test.
std::string faultOf(const FilePictures& pictures) {
  try {
    drawAll(pictures);
  } catch (const std::runtime_error& error) {
    return error.what();
  }
  return "";
}

Drawings tiles(const std::string& file, int count) {
  Drawings all;
  for (int i = 0; i < count; ++i) all.push_back({file, "common/tile" + std::to_string(i), Canvas(600, 600)});
  return all;
}
}  // namespace

TEST(SampleArt, WhatIsCutOffAtAnEdgeIsRefusedByItsName) {
  const auto box = [](const char* name, double x, double y, double w, double h) -> FilePicture {
    // Captured by value, because the painter runs after box has returned.
    return {"res/things", name, 40, 40, [=](Canvas& c) { c.box(x, y, w, h).fill(0xFFFFFFu); }};
  };
  // Ending exactly on an edge is allowed: shore reaches 30 + 10 = 40.
  EXPECT_EQ(
      faultOf({box("free", 2, 2, 30, 30), box("ground", 0, 0, 40, 40), box("bar", 0, 10, 40, 8), box("shore", 0, 30, 40, 10)}),
      "");
  // roof starts at -5 and tail ends at 30 + 20 = 50, beyond 40. One message names both, in the
  // order given.
  EXPECT_EQ(faultOf({box("roof", 10, -5, 12, 30), box("free", 2, 2, 9, 9), box("tail", 30, 20, 20, 6)}),
            "roof is cut off at its upper edge\ntail is cut off at its right edge\n");
}

TEST(SampleArt, DrawingsAreKeptAsTheyWere) {
  TestFiles files;
  FilePictures pictures{{"army/army_1", "run_1", 60, 50, [](Canvas& c) { c.box(20, 10, 8, 30).fill(Colour(0x3366CC, 0.5)); }}};
  const Drawings drawn = drawAll(pictures);
  writeDrawings(files.place("a.drawn"), drawn);
  const Drawings read = readDrawings(files.place("a.drawn"));
  ASSERT_EQ(read.size(), 1u);
  EXPECT_EQ(read[0].file + " " + read[0].name, "army/army_1 run_1");
  // One pixel is kept round the box: 20 - 1 = 19, 10 - 1 = 9, and 8 + 2 = 10 for the width.
  EXPECT_EQ((std::tuple{read[0].left, read[0].top, read[0].fullWidth, read[0].fullHeight}), (std::tuple{19, 9, 60, 50}));
  ASSERT_EQ(read[0].canvas.width(), 10);
  EXPECT_EQ(read[0].canvas.row(5)[5], drawn[0].canvas.row(5)[5]);
  files.write("a.drawn", "army/army_1\nrun_1\n10 32 19 9 60 50 400\nshort");
  EXPECT_THROW(readDrawings(files.place("a.drawn")), std::runtime_error);
}

TEST(SampleArt, OnlyWhatAllWindowsShareTakesMorePages) {
  TestFiles files;
  const auto assets = files.place("assets/x").parent_path();
  files.place("assets/ui/x");
  writeAtlas(assets / "ui/common", tiles("ui/common", 11), true);
  const std::vector<std::string> pages = Pages::shared(assets);
  EXPECT_EQ(pages, (std::vector<std::string>{"ui/common.atf", "ui/common_2.atf"}));
  std::set<std::string> found;
  for (const std::string& page : pages) {
    const Pixels sheet = Picture::decode(Files::read("assets/" + page));
    pugi::xml_document description;
    description.load_string(Files::read("assets/" + page.substr(0, page.size() - 4) + ".xml").c_str());
    for (const pugi::xml_node picture : description.child("atlas")) {
      // A set, so a count of 11 means that no tile is missing, even if one were listed twice.
      found.insert(picture.attribute("name").value());
      EXPECT_LE(picture.attribute("x").as_int() + 600, sheet.width);
      EXPECT_LE(picture.attribute("y").as_int() + 600, sheet.height);
    }
  }
  EXPECT_EQ(found.size(), 11u);
  EXPECT_THROW(writeAtlas(assets / "ui/build", tiles("ui/build", 11), true), std::runtime_error);
}
