/*
 * Checks the game's tables: how they are read from packed bytes, written and read back, and what
 * their lookups give for missing, repeated or odd entries. The tables are global, so a test fills
 * those it needs with its own rows before it asks. Many answers also depend on the player's level,
 * which goes into GameManager::playerVo and is disposed of at the end of the test that set it, as
 * no fixture does so here.
 */
#include <gmock/gmock.h>
#include <fstream>
#include <pugixml.hpp>
#include <set>
#include <sstream>

#include "game/assets/ResidentAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/tables/Administrative.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/City.h"
#include "game/tables/Goods.h"
#include "game/tables/Growth.h"
#include "game/tables/Reborn.h"
#include "game/tables/Tasks.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Vip.h"
#include "game/window/SystemOpen.h"
#include "runtime/files/Zlib.h"
#include "sample/tables/SampleTables.h"
#include "tests/support/TestFiles.h"

using namespace std::string_literals;
using testing::ElementsAre;
using testing::FieldsAre;
using testing::IsEmpty;

namespace {
// The defaults matter: a key without a row is answered with a Note made from them, which "none"
// makes visible. wire() gives the order of the fields in the bytes.
struct Note {
  int32_t type = 0, lev = 0;
  std::string text = "none";
  void wire(auto& io) { io.i32(type, lev).str(text); }
};

// Puts the bytes where the table looks for them, under its name, and tells whether they could be
// read.
bool load(TableFile& table, const std::string& file) {
  ResidentAssetManager::instance().addByteArray(table.name, file);
  return table.load();
}
}  // namespace

TEST(Tables, ReadRowsFromBytesAndFindTheLastOfAKey) {
  static Table<&Note::type, &Note::lev> notes{"notes", TableFile::OnFirstUse};
  // Numbers are four bytes with the highest first, and a text follows its length in two bytes: the
  // two characters take 6. The rows are 16, 10 and 11 bytes long. The s at the end makes it a
  // std::string that keeps the zero bytes.
  const std::string body =
      "\0\0\0\3\xFF\xFF\xFF\xFF\0\6刀兵"
      "\0\0\0\3\0\0\1\0\0\0"
      "\0\0\0\3\xFF\xFF\xFF\xFF\0\1x"s;
  EXPECT_TRUE(load(notes, Zlib::deflate(body)));
  // The key 3, -1 comes twice, and the later row answers. rows() still gives both, in the order of
  // the bytes.
  EXPECT_EQ(notes.row(3, -1).text, "x");
  EXPECT_EQ(notes.row(3, 256).text, "");
  // find() tells a missing row by a null pointer, while row() gives the defaults. The empty text
  // of key 3, 256 is a real one from the bytes.
  EXPECT_EQ(notes.find(3, 0), nullptr);
  EXPECT_EQ(notes.row(3, 0).text, "none");
  EXPECT_THAT(notes.rows(), ElementsAre(FieldsAre(3, -1, "刀兵"), FieldsAre(3, 256, ""), FieldsAre(3, -1, "x")));

  // The first two rows take 26 bytes, so the cut at 30 leaves four of the third. The load fails,
  // but the whole rows before the cut are kept, and the first again answers for its key.
  EXPECT_FALSE(load(notes, Zlib::deflate(body.substr(0, 30))));  // within the third row
  EXPECT_EQ(notes.row(3, -1).text, "刀兵");
  EXPECT_FALSE(load(notes, Zlib::deflate(body).substr(0, 12)));
  EXPECT_FALSE(load(notes, "no zlib stream"));
  EXPECT_FALSE(load(notes, ""));
  // An empty body, properly packed, is a valid table without rows. An empty file, as in the line
  // before, is not.
  EXPECT_TRUE(load(notes, Zlib::deflate("")));
  EXPECT_THAT(notes.rows(), IsEmpty());
}

TEST(Tables, OfTheSampleWorldAreWrittenAndReadBack) {
  const TestFiles files;
  const auto folder = files.folder / "app";
  writeTables(folder);
  EXPECT_THAT(brokenReferences(), IsEmpty());
  std::map<std::string, std::string> written;
  // Remembers the bytes of the tables as they were written, to compare them with what they give
  // after the reading.
  for (TableFile* table : TableFile::all()) written[table->name] = table->bytes();

  for (const auto& file : std::filesystem::directory_iterator(folder)) {
    std::ostringstream bytes;
    bytes << std::ifstream(file.path(), std::ios::binary).rdbuf();
    // The file's name without its extension is the name of the table.
    ResidentAssetManager::instance().addByteArray(file.path().stem(), bytes.str());
  }
  // With one file taken away, decode() must name exactly this table. Its bytes are compared below
  // as well, so a table that finds no file keeps the rows it had.
  ResidentAssetManager::instance().removeByteArray("equip_up");
  EXPECT_THAT(GameData::decode(), ElementsAre("equip_up"));
  for (TableFile* table : TableFile::all()) EXPECT_EQ(table->bytes(), written[table->name]) << table->name;
}

TEST(AttackRange, IsAFieldAroundTheUnit) {
  // Each text is a field of five rows with the unit in the middle. Type 11 reaches its own place
  // and the four beside it, 21 leaves the middle out, and the unknown type 0 reaches nothing.
  const std::pair<int, const char*> ranges[] = {{11, "..... ..x.. .xxx. ..x.. ....."}, {12, "..x.. .xxx. xxxxx .xxx. ..x.."},
                                                {21, "..x.. .x.x. x...x .x.x. ..x.."}, {22, ".x.x. x...x ..... x...x .x.x."},
                                                {31, "..... .xxx. .xxx. .xxx. ....."}, {41, "..x.. ..... x...x ..... ..x.."},
                                                {51, "..x.. ..x.. xxxxx ..x.. ..x.."}, {61, ".xxx. xx.xx x...x xx.xx .xxx."},
                                                {62, "xx.xx x...x ..... x...x xx.xx"}, {0, "..... ..... ..... ..... ....."}};
  for (const auto& [type, field] : ranges) {
    std::string reached;
    for (int row = -2; row <= 2; ++row) {
      // A blank goes between the rows, so not before the first one.
      if (row > -2) reached += ' ';
      for (int column = -2; column <= 2; ++column) reached += attackReaches(type, column, row) ? 'x' : '.';
    }
    EXPECT_EQ(reached, field) << type;
  }
}

TEST(Texts, AreListsToTheirReaders) {
  EXPECT_THAT(RewardText("{2,10000,0,0}, {8, 5, 0, 0}").list(), ElementsAre(FieldsAre(2, 10000, 0, 0), FieldsAre(8, 5, 0, 0)));
  EXPECT_THAT(RewardText("").list(), IsEmpty());
  // What stands outside the braces is dropped, here a and e. An inner opening brace starts no
  // group of its own, which joins b and c, and a group that is never closed gives a single empty
  // entry.
  EXPECT_THAT(braceGroups("a{b{c,d}e}{f"), ElementsAre(ElementsAre("bc", "d"), ElementsAre("")));
  EXPECT_THAT(IdText("12,13").list(), ElementsAre(12, 13));
  EXPECT_THAT(IdText("").list(), IsEmpty());

  BaseGoodsItem item;
  // Blanks around the numbers do no harm, and a missing second number becomes 0.
  item.dropSource = "{101,2001},{ 102 , 2005 },{103}";
  EXPECT_THAT(item.dropList(), ElementsAre(GoodsDropVo{101, 2001}, GoodsDropVo{102, 2005}, GoodsDropVo{103, 0}));

  TaskRow task;
  // The first colon divides type and name, and a later one stays in the name. Without a colon the
  // whole text is the name and the type is empty.
  const std::tuple<const char*, const char*, const char*> icons[] = {
      {"build:104", "build", "104"}, {"flag", "", "flag"}, {"a:b:c", "a", "b:c"}};
  for (const auto& [text, type, name] : icons) {
    task.icon = text;
    EXPECT_EQ(task.task_iconType(), type);
    EXPECT_EQ(task.task_icon(), name);
  }
}

TEST(Reborn, GivesOnlyTheCardsThatCount) {
  // Of the four counts 0, 3, -1 and 1 just the positive ones yield cards. The row below has no
  // counts at all and yields nothing.
  EXPECT_THAT((RebornCardRow{5, 20, 0, 3, -1, 1}.expCard()),
              ElementsAre(FieldsAre(10, 15701, 10, 3), FieldsAre(10, 15703, 35, 1)));
  EXPECT_THAT((RebornTreasureRow{5, 20}.expEquip()), IsEmpty());
}

TEST(SystemOpen, FollowsThePlayersLevel) {
  // A struct with the one field in question is enough to set it in playerVo.
  struct {
    uint32_t lev;
  } player{20};
  GameManager::playerVo.concat(player);
  // At level 20 system 7 is open, as its level is just reached. System 8 has two rows, and the
  // later one with 21 counts. System 9 has no row and is open.
  systemOpen.fill({{7, "", 20}, {8, "", 30}, {8, "", 21}});
  EXPECT_TRUE(systemOpen.isOpen(7));
  EXPECT_FALSE(systemOpen.isOpen(8));
  EXPECT_TRUE(systemOpen.isOpen(9));
  EXPECT_EQ(systemOpen.iconOpenLev(8), 21);
  GameManager::playerVo.dispose();
}

TEST(SystemOpen, AFeatureAsksAtTheLoginAndWhenTheLordRisesToItHoweverFar) {
  systemOpen.fill({{7, "", 10}, {8, "", 20}});
  Object owner;
  std::string asked;
  systemOpen.whenOpen(7, {&owner, [&] { asked += "7"; }});
  systemOpen.whenOpen(8, {&owner, [&] { asked += "8"; }});
  const auto rise = [](uint32_t level) {
    struct {
      uint32_t lev;
    } player{level};
    GameManager::playerVo.concat(player);
  };
  // The level passes 10 here, but before GAME_START nobody may be asked. The message then calls
  // those whose level is already reached, so 7 and not 8.
  rise(15);
  EXPECT_EQ(asked, "") << "the login tells his level first";
  App::gameBus.sendMsg(GameEvent::GAME_START);
  EXPECT_EQ(std::exchange(asked, ""), "7");
  // From 19 to 24 the level 20 is jumped over, and 8 must still be asked. The step to 25 must not
  // ask it again.
  rise(19), rise(24), rise(25);
  EXPECT_EQ(asked, "8");
  GameManager::playerVo.dispose();
}

TEST(VipData, GrantsNothingWithoutARow) {
  // Without a row for the level a factor is 1 and a count 0, so nothing is added. A count is cut
  // to a whole number, 2.9 to 2.
  vipData.fill({{"volume", 3, "1.2"}, {"volume", 0, "1"}, {"food_buy_cnt", 3, "2.9"}, {"food_buy_cnt", 12, "3"}});
  EXPECT_EQ(vipData.factor("volume", 3), 1.2);
  EXPECT_EQ(vipData.factor("volume", 2), 1);
  EXPECT_EQ(vipData.count("food_buy_cnt", 3), 2);
  EXPECT_EQ(vipData.count("food_buy_cnt", 4), 0);
  EXPECT_EQ(vipData.vipMaxLevel(), 12);

  struct {
    uint32_t vipLev;
  } player{3};
  GameManager::playerVo.concat(player);
  // VIP level 3 has the factor 1.2, which makes 1200 of 1000. The food volume stays at 2.
  EXPECT_EQ((BuildOutRow{.tableVolume = 1000, .tableFoodVolume = 2}.volume()), 1200);
  EXPECT_EQ((BuildOutRow{.tableVolume = 1000, .tableFoodVolume = 2}.foodVolume()), 2);
  GameManager::playerVo.dispose();
}

TEST(Administrative, FindsTheBandOrTheNearest) {
  administrative.fill({{1, "a", 0, 99, "", 5, 3}, {2, "b", 100, 100, "", 0, 6}, {3, "c", 101, 499}});
  // The bands hold both their ends, and the second is a single value. Below the first band the
  // first row answers, above the last the last one; five billion also proves that the number is
  // not cut to 32 bits.
  const std::pair<int64_t, int> cases[] = {{0, 1}, {99, 1}, {100, 2}, {101, 3}, {499, 3}, {-1, 1}, {5'000'000'000, 3}};
  for (const auto& [medal, id] : cases) EXPECT_EQ(administrative.getCareerByMedal(medal).id, id) << medal;
  EXPECT_EQ(AdministrativeUtil::guanzhiType(50), "icon_Medal3");
  EXPECT_EQ(AdministrativeUtil::guanzhiNum(50), "icon_MedalLev5");
  EXPECT_EQ(AdministrativeUtil::guanzhiType(100), "icon_Medal1");
  // With no rows at all there is no nearest one, and the lookup gives an empty row.
  administrative.fill({});
  EXPECT_EQ(administrative.getCareerByMedal(5).careerName, "");
}

TEST(TypeCodes, HaveNamesAndPictures) {
  pugi::xml_document atlas;
  // Read from the folder the tests are started in, and needed for all that follows, so the test
  // stops here if it is missing.
  ASSERT_TRUE(atlas.load_file("assets/assets/ui/common.xml"));
  std::set<std::string> drawn;
  for (const pugi::xml_node picture : atlas.child("atlas")) drawn.insert(picture.attribute("name").value());
  // Every code up to FIGHT must have a picture in all three sizes; the message names the one that
  // is missing.
  for (int type = 0; type <= GoodsType::FIGHT; ++type) {
    for (const char* size : {SizeType::SMALL, SizeType::MEDIUM, SizeType::LARGE})
      EXPECT_TRUE(drawn.contains(GoodsType::getGoodsIconUrl(type, size))) << GoodsType::getGoodsIconUrl(type, size);
  }
  goodsData.fill({{.baseId = 7, .name = "赤兔马"}});
  EXPECT_EQ(GoodsType::getRewardName(GoodsType::ITEM, 7), "赤兔马");
  EXPECT_NE(GoodsType::getRewardName(GoodsType::ITEM, 8), "") << "an unknown one";
  // One past the last code must give an empty text and not read beyond the names.
  EXPECT_STREQ(ItemType::getDescByGoodsType(ItemType::TREASURECHIP + 1), "");
  EXPECT_STREQ(QualityType::getByQuality(QualityType::ORANGE_QUALITY + 1), "");
}
