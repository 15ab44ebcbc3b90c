/*
 * Turns a table of people into pictures: a figure and a small head for each of them, and further
 * figures in other moods for those who speak. The table is constexpr, so toldApart can compare its
 * rows while compiling, and risen derives the lords' later looks from the first two rows. heroOf
 * searches that table alone, and portraitName makes the name under which a figure in a given mood
 * is listed. figurePictures gathers everything into a list of names, sizes and drawing functions.
 * Those functions keep references to the rows, which works because the tables live as long as the
 * program.
 */
#include "sample/Catalogue.h"
#include "sample/art/Fade.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"
#include "sample/tables/Talks.h"
#include "sample/tables/World.h"

namespace {
using namespace beard;
using namespace headgear;
using namespace dress;
using namespace weapon;
using namespace mark;
using enum Eyes;
using enum Brows;
using enum Nose;

// Skin tones shared by several rows; a tone that a single row needs is written there as a number,
// and a row without .skin takes the default that Hero gives.
constexpr Colour tanned = 0xD0996F, swarthy = 0xB9805A, pale = 0xF6D8BC;
// Age does not choose the hair colour in these rows: 10006 has .age = 0.4 and leaves .hair at its
// default, while the rows with grey or white hair set both fields.
constexpr Colour grey = 0x77726C, white = 0xDAD6CC, brown = 0x4A2C1A;

// clang-format off
constexpr Hero heroes[] = {
    // the lords
    {19100, highTail, shaven, caped, spear, {0x5A3A7A, 0x7A2E5A, goldMetal}, {narrow, rising, straight, 0.5, 0.2}},
    {19200, phoenix, shaven, guarded, bow, {0x6A4A8A, 0xE8CF96, silverMetal}, {almond, fine, straight, 0.2, 0},
     {.woman = true, .skin = pale}},
    // orange
    {10001, softCap, flowing, halfRobed, glaive, {0x2F6B4E, 0x3F8A60}, {narrow, arched, straight, 0.6, 0.3},  // 关羽
     {.skin = 0xCB6A4C}},
    {10002, mane, bristling, beast, serpent, {0x24463A, 0x9C2A1C, ironMetal}, {wide, bushy, broad, 1, 0.9},  // 张飞
     {.skin = swarthy}},
    {10003, plumes, shaven, beast, halberd, {0x4A2050, 0xC9452B, redMetal}, {narrow, rising, hooked, 0.6, 0.9}},  // 吕布
    {10004, scarf, goatee, robe, fan, {0xC4D4C4, 0x3A6A5A}, {almond, fine, straight, 0.2, -0.4}, {.turn = -11}},  // 诸葛亮
    {10005, winged, shaven, breastplate, spear, {0x4A8A72, 0x3E8A70, silverMetal}, {almond, rising, straight, 0.4, 0.2},  // 赵云
     {.turn = 13}},
    {10006, beads, threeLocks, guarded, sword, {0x1E2E52, 0xB08A3A}, {narrow, rising, hooked, 0.5, 0.5}, {.age = 0.4}},  // 曹操
    {10007, ribbons, shaven, guarded, flute, {0xA8322A, 0xF0E2C0, silverMetal}, {narrow, fine, straight, 0.15, -0.1},  // 周瑜
     {.skin = pale, .turn = -12}},
    {10008, eaves, threeLocks, furred, scroll, {0x24304E, 0x5A6A90, ironMetal}, {hooded, rising, hooked, 0.3, 0.4},  // 司马懿
     {.age = 0.8, .hair = grey}},
    {10009, flame, full, lamellar, bow, {0x5A7A3A, 0xC9452B, goldMetal}, {hooded, bushy, straight, 0.6, 0.3},  // 黄忠
     {.age = 1, .skin = tanned, .hair = white, .turn = -12}},
    {10010, tiger, shaven, mirrors, spear, {0x8C2018, 0xD8452B, goldMetal}, {wide, rising, straight, 0.6, 0.5}},  // 孙策
    {10011, strawHat, flowing, tunic, gourd, {0x8A9A78, 0x5A6A4A}, {almond, arched, broad, 0.5, -0.8},  // 华佗
     {.age = 1, .hair = white}},
    {10012, loops, shaven, tunic, crossbow, {0x5A8A62, 0xC87A32}, {almond, fine, straight, 0.5, 0},  // 黄月英
     {.woman = true, .skin = 0xE8BE94, .hair = 0x5A341C}},
    // purple
    {10013, coronet, moustache, caped, twins, {0x3A6A3A, 0x2E6A4A, goldMetal}, {almond, arched, broad, 0.5, -0.6}},  // 刘备
    {10014, crown, full, robe, sword, {0x8A2418, 0xE0BE78}, {wide, rising, straight, 0.7, 0.2},  // 孙权
     {.hair = 0x5A2A4A, .turn = -12}},
    {10015, lion, shaven, furred, spear, {0x7FA890, 0xD8DCDC, silverMetal}, {narrow, rising, hooked, 0.4, 0.6},  // 马超
     {.skin = pale}},
    {10016, horsetail, goatee, halfRobed, glaive, {0x24405E, 0x4C7EA0}, {narrow, rising, straight, 0.7, 0.5}},  // 张辽
    {10017, topknot, full, mirrors, sabre, {0x2A3C5E, 0x4C6EA0, ironMetal}, {wide, bushy, hooked, 0.8, 0.9},  // 夏侯惇
     {.skin = tanned, .mark = patch}},
    {10018, headband, bristling, beast, shortHalberds, {0x2A3A52, 0x5A7AA0, ironMetal}, {wide, bushy, broad, 1, 1},  // 典韦
     {.skin = swarthy}},
    {10019, topknot, moustache, bare, mace, {0x2E4A72, 0x5A7AA0}, {hooded, bushy, broad, 1.7, 0.7}, {.skin = tanned}},  // 许褚
    {10020, headband, goatee, guarded, bow, {0x9A3A26, 0xE0BE78}, {almond, rising, straight, 0.5, 0.2}, {.turn = -12}},  // 太史慈
    {10021, feathers, stubble, bare, sabre, {0x8A2A20, 0xD8A040}, {narrow, rising, broad, 0.7, 0.6},  // 甘宁
     {.skin = tanned, .mark = scar}},
    {10022, squareCap, shaven, robe, sword, {0xB0483A, 0xE0D4B8, silverMetal}, {almond, fine, straight, 0.1, -0.2},  // 陆逊
     {.skin = pale, .turn = -12}},
    {10023, topknot, shaven, robe, cup, {0x5A7AAA, 0xC8CCE0}, {hooded, fine, straight, 0.1, -0.2},  // 郭嘉
     {.skin = pale, .hair = brown}},
    {10024, lotus, bristling, robe, staff, {0x3A5A3A, 0x8AA05A}, {wide, bushy, broad, 1.3, -0.1}, {.skin = swarthy}},  // 庞统
    {10025, helmet, shaven, breastplate, halberd, {0x2F6B4E, 0xB8D8C4, silverMetal},  // 姜维
     {almond, rising, straight, 0.4, 0.3}},
    {10026, flowers, shaven, robe, silkFan, {0xB04A8A, 0xFFB8C8}, {narrow, fine, straight, 0, -0.5},  // 貂蝉
     {.woman = true, .skin = pale}},
    {10027, ponytail, shaven, lamellar, bow, {0xB03228, 0xF0B040, goldMetal}, {wide, rising, straight, 0.3, 0.4},  // 孙尚香
     {.woman = true}},
    {10028, turban, flowing, robe, staff, {0xA87A1E, 0xE8B83A}, {narrow, bushy, hooked, 0.3, 0.6},  // 张角
     {.age = 0.7, .skin = tanned, .hair = 0x3A3028, .turn = -12}},
    {10029, lotus, threeLocks, robe, whisk, {0x6A5A8A, 0xC0B0E0}, {hooded, arched, broad, 0.3, -0.6},  // 左慈
     {.age = 1, .hair = white}},
    // blue
    {10030, visored, moustache, breastplate, bow, {0x2A3A5A, 0x4A7AB0, ironMetal},  // 夏侯渊
     {narrow, rising, straight, 0.7, 0.6}},
    {10031, kettle, goatee, lamellar, spear, {0x34507A, 0x7A9AC0, steelMetal}, {almond, rising, hooked, 0.5, 0.4},  // 张郃
     {.turn = -12}},
    {10032, hood, full, lamellar, axe, {0x3A5A72, 0xB8C8D0, steelMetal}, {hooded, rising, broad, 0.8, 0.4}},  // 徐晃
    {10033, horned, full, mirrors, glaive, {0x2E5A3A, 0x8AA040, bronzeMetal}, {wide, rising, hooked, 0.9, 0.9},  // 魏延
     {.skin = 0xB8664A}},
    {10034, headband, full, halfRobed, mace, {0x7A3A2A, 0xA8402E}, {hooded, bushy, broad, 0.9, 0.5},  // 黄盖
     {.age = 1, .skin = tanned, .hair = grey}},
    {10035, helmet, goatee, guarded, sabre, {0xB0402E, 0xF0E0C8, silverMetal}, {narrow, arched, straight, 0.6, 0.1},  // 吕蒙
     {.turn = -12}},
    {10036, official, threeLocks, robe, scroll, {0x3A6A8A, 0xD8D0B0}, {almond, fine, straight, 0.3, -0.6}},  // 荀彧
    {10037, hood, goatee, robe, cup, {0x2E3A5A, 0x4A5A7A}, {hooded, fine, hooked, 0.2, 0.5},  // 贾诩
     {.age = 0.7, .hair = grey, .turn = -12}},
    {10038, squareCap, full, robe, scroll, {0x9A4A3A, 0x6A3A2A}, {almond, arched, broad, 0.8, -0.7}},  // 鲁肃
    {10039, lion, bristling, mirrors, glaive, {0x5A4A6A, 0x9A6AA0, goldMetal}, {wide, rising, broad, 0.9, 0.8},  // 颜良
     {.skin = tanned}},
    {10040, visored, moustache, mirrors, spear, {0x4A3A5A, 0x8A7AA0}, {hooded, bushy, hooked, 1, 0.9},  // 文丑
     {.skin = swarthy, .turn = -12}},
    {10041, kettle, bristling, furred, glaive, {0x3A322E, 0xA08A7A, ironMetal}, {narrow, bushy, broad, 1.1, 0.8},  // 华雄
     {.skin = tanned}},
    {10042, visored, goatee, furred, glaive, {0x4A6A9A, 0xB8C4D4, silverMetal}, {wide, rising, hooked, 0.8, 0.6}},  // 庞德
    {10043, horsetail, full, breastplate, spear, {0x2A3A5E, 0x5A7AA0, ironMetal}, {hooded, arched, broad, 1, 0.4}},  // 曹仁
    {10044, leaning, shaven, robe, branch, {0xC0504A, 0xFFE0C8}, {almond, fine, straight, 0.1, -0.5},  // 大乔
     {.woman = true, .skin = pale}},
    {10045, buns, shaven, robe, flute, {0xE08A86, 0xFFF0D8}, {wide, fine, straight, 0, -0.4},  // 小乔
     {.woman = true, .skin = pale, .turn = -12}},
    {10046, hairpin, shaven, robe, lute, {0x5A8AAA, 0xD8E4E8}, {hooded, fine, straight, 0.1, -0.8},  // 蔡文姬
     {.woman = true, .skin = pale}},
    {10047, official, goatee, tunic, scroll, {0x3E5A8A, 0xC8A050}, {narrow, rising, straight, 0.3, -0.2}, {.turn = -12}},  // 刘晔
    {10048, topknot, moustache, tunic, crossbow, {0x4A6A8A, 0xB08A52}, {wide, arched, broad, 0.4, -0.5},  // 马钧
     {.skin = tanned, .hair = brown}},
    // green
    {10049, wrapped, bristling, lamellar, glaive, {0x3A5A42, 0x6A8A52, ironMetal}, {wide, bushy, broad, 1, 0.6},  // 周仓
     {.skin = 0x9A6644}},
    {10050, headband, shaven, halfRobed, sabre, {0x2F6B4E, 0x6AB088}, {narrow, arched, straight, 0.4, 0.3}},  // 关平
    {10051, helmet, full, guarded, spear, {0x5A7A4A, 0xA8B06A}, {hooded, arched, straight, 0.5, 0.2},  // 廖化
     {.age = 0.8, .hair = grey, .turn = -12}},
    {10052, official, moustache, robe, cup, {0x6A8A5A, 0xE0CFA0}, {almond, arched, broad, 1.2, -0.8}},  // 糜竺
    {10053, kettle, full, breastplate, serpent, {0x7A2A20, 0xC0A060, redMetal}, {narrow, rising, hooked, 0.6, 0.3},  // 程普
     {.age = 1, .hair = grey}},
    {10054, hood, moustache, halfRobed, bow, {0x7A3A2A, 0xB0523A}, {hooded, rising, straight, 0.8, 0.4},  // 韩当
     {.skin = tanned, .turn = -12}},
    {10055, wrapped, goatee, guarded, crossbow, {0x3A5A7A, 0xB8C4C8, steelMetal}, {almond, arched, straight, 0.4, -0.3}},  // 李典
    {10056, horsetail, bristling, lamellar, shortHalberds, {0x34406A, 0x9AB0D0}, {wide, rising, broad, 0.8, 0.9}},  // 乐进
    {10057, horned, full, guarded, halberd, {0x3A4A6A, 0x9AA0B0, ironMetal}, {hooded, rising, hooked, 0.7, 0.5}},  // 于禁
    {10058, curtained, goatee, tunic, bow, {0x6A4A3A, 0xB09A6A}, {narrow, rising, hooked, 0.6, 0.5},  // 张任
     {.skin = tanned, .turn = -12}},
    {10059, curtained, stubble, breastplate, halberd, {0x3A2A3A, 0x7A5A9A, ironMetal},  // 高顺
     {narrow, rising, straight, 0.8, 0.7}},
    {10060, horsetail, goatee, furred, spear, {0xB0B4B8, 0xF0F0EC, silverMetal}, {almond, rising, hooked, 0.5, 0.4}},  // 公孙瓒
    {10061, squareCap, threeLocks, tunic, sword, {0x4A464E, 0x8A8A92}, {hooded, rising, straight, 0.3, 0.4},  // 陈宫
     {.turn = -12}},
    // white
    {10062, turban, bristling, tunic, axe, {0x8A6424, 0xD8A83A}, {wide, bushy, broad, 1, 0.8}, {.skin = swarthy}},  // 裴元绍
    {10063, turban, goatee, robe, whisk, {0x946A24, 0xE0B040}, {narrow, rising, hooked, 0.2, 0.7},  // 张宝
     {.skin = tanned, .turn = -12}},
    {10064, turban, full, lamellar, sabre, {0x7A5A22, 0xD8A83A}, {hooded, bushy, straight, 0.9, 0.7}, {.skin = tanned}},  // 张梁
    {10065, turban, moustache, furred, glaive, {0x6A5022, 0xC89A3A}, {wide, rising, broad, 1.1, 0.9},  // 管亥
     {.skin = swarthy, .mark = scar}},
    {10066, topknot, stubble, lamellar, bow, {0x4A6A4A, 0x9AB08A}, {almond, rising, broad, 0.6, 0.5}, {.turn = -12}},  // 刘封
    {10067, kettle, full, mirrors, axe, {0x5A4A42, 0xC08A3A}, {wide, bushy, broad, 1.5, 0.8}, {.skin = tanned}},  // 邢道荣
    {10068, lion, moustache, mirrors, axe, {0x6A4A5A, 0xC9A04A, steelMetal}, {wide, arched, broad, 1.2, 0.2}},  // 潘凤
    {10069, helmet, stubble, breastplate, spear, {0x5A5A62, 0x8A8A92, steelMetal}, {hooded, fine, broad, 0.9, -0.3},  // 曹豹
     {.turn = -12}},
    // nameless soldiers to be devoured
    {15700, headband, stubble, tunic, sabre, {0x6A7A4A, 0xB05A3A}, {almond, rising, broad, 0.7, 0}, {.skin = tanned}},
    {15701, hood, moustache, breastplate, spear, {0x3A5A7A, 0x6A8AA8, ironMetal}, {wide, rising, straight, 0.7, 0.1},
     {.skin = tanned, .turn = -12}},
    {15702, kettle, moustache, guarded, bow, {0x5A3A6A, 0x9A6AB0, steelMetal}, {narrow, rising, straight, 0.6, 0.3}},
    {15703, helmet, full, furred, halberd, {0x8A5A22, 0xD08A3A, goldMetal}, {hooded, bushy, broad, 0.8, 0.5},
     {.age = 0.8, .hair = grey}},
};
// clang-format on

// The lords once their quality has risen: the same faces, dressed ever more splendidly.
constexpr Hero risen(Hero lord, int step, Piece headgear, Piece dress, Piece weapon, const decltype(Hero::wears)& wears) {
  // The lord came in by value, so these assignments leave the table's row alone. Beard, face and
  // the optional traits are not touched and carry over: step 3 of 19200 becomes 19203 with a new
  // outfit but still has .woman set and the pale skin.
  lord.id += step, lord.headgear = headgear, lord.dress = dress, lord.weapon = weapon, lord.wears = wears;
  return lord;
}
// The lords are taken by position, so 19100 and 19200 must stay the first two rows of heroes; a
// row put above them would give these outfits to the wrong person. toldApart does not look at this
// table, which is why step 1 of 19100 can keep the highTail, and heroOf does not find its numbers.
constexpr Hero risenLords[] = {
    risen(heroes[0], 1, highTail, breastplate, spear, {0x34507A, 0x8AB0E0, silverMetal}),
    risen(heroes[0], 2, coronet, guarded, sword, {0x5A2A7A, 0xD0A0F0, goldMetal}),
    risen(heroes[0], 3, crown, beast, halberd, {0x8A2418, 0xFFD070, goldMetal}),
    risen(heroes[1], 1, hairpin, lamellar, bow, {0x34507A, 0x8AB0E0, silverMetal}),
    risen(heroes[1], 2, phoenix, breastplate, bow, {0x6A2A8A, 0xE0B0FF, goldMetal}),
    risen(heroes[1], 3, crown, caped, bow, {0x9C2418, 0xFFD070, goldMetal}),
};

// Who the guide is: a girl of the lord's house.
constexpr Hero maid{
    0, braids, shaven, tunic, lantern, {0xE0A070, 0xC8465A}, {wide, fine, straight, 0.1, -0.6}, {.woman = true, .skin = pale}};

// Picks the headgear whose metal counts towards likeness in toldApart. For a piece that is not
// listed here, two wearers with the same metal are no more alike than two with different metals,
// so a new metal helmet has to be added to the list to be judged strictly.
constexpr bool isHelmet(Piece headgear) {
  for (const Piece one : {helmet, winged, lion, horsetail, kettle, visored, flame, horned, curtained})
    if (one == headgear) return true;
  return false;
}

// Nobody may be taken for somebody else, and the best are known by their outline alone.
constexpr bool toldApart() {
  // Each row is compared only with the rows after it, so each pair is met once and no row meets
  // itself. It also means that one is always the row that stands earlier in the table, which the
  // last test below relies on.
  for (const Hero& one : heroes)
    for (const Hero* other = &one + 1; other != std::end(heroes); ++other) {
      const bool sameHead = one.headgear == other->headgear;
      // The same helmet in the same metal counts twice, once as headgear and once here, because
      // the two heads then look almost the same.
      const bool sameHelmet = sameHead && isHelmet(one.headgear) && one.wears.metal == other->wears.metal;
      // The bools add up as 0 or 1, giving a likeness from 0 to 5. Rows 10031 and 15702 both wear
      // a kettle of steelMetal, which makes 2, and differ in beard, dress and weapon, so they stay
      // at 2.
      const int same =
          sameHead + sameHelmet + (one.beard == other->beard) + (one.dress == other->dress) + (one.weapon == other->weapon);
      // Two shared points are the most a pair may have. If 15702 carried a spear like 10031, the
      // pair would reach 3 and fail.
      if (same > 2) return false;
      // The lords and 10001 to 10012 may not share their headgear with any later row, however
      // different the rest is. From 10013 on, sharing is allowed: 10023 and 10048 both have a
      // topknot. Only the earlier row's number is tested, so the table must keep the lords first
      // and the numbers 10001 to 10012 directly after them, or some pairs would slip through.
      if (sameHead && (one.id < 10013 || one.id >= 19100)) return false;
    }
  return true;
}
// The check costs nothing at run time: a new or changed row that comes too close to another one
// stops the build.
static_assert(toldApart());

// A figure that stands on a page by itself ends in mist.
Draw card(const Hero& hero, Mood mood = Mood::calm) {
  // The hero is captured by reference and the drawing happens later, so the argument must outlive
  // the returned function. Rows of the tables above do; a temporary Hero would leave a dangling
  // reference.
  return [&hero, mood](Canvas& c) {
    drawHero(c, hero, mood);
    // Fading comes after the drawing because it works on what is already on the canvas. The band
    // from 440 to 512 is the lowest 72 rows of the 512 high picture that portrait asks for, so the
    // two heights must be changed together.
    fade(c, [](double, double y) { return 1 - smooth(440, 512, y); });
  };
}

// The name is used twice, with the folder in front and bare: "10001" gives "card/10001" and
// "10001". The drawing function is taken by value and moved on, which spares a copy of what it
// holds.
FilePicture portrait(const std::string& name, Draw draw) { return {"card/" + name, name, 512, 512, std::move(draw)}; }
}  // namespace

// Returns a reference to the row itself, which stays valid for the whole program, so callers may
// keep it in a drawing function.
const Hero& heroOf(int id) {
  // A plain search from the front, comparing the id of each row; with fewer than a hundred rows no
  // index is needed, and the rows need not be sorted by number.
  const Hero* found = std::ranges::find(heroes, id, &Hero::id);
  // An unknown number is an error and not a blank picture. The numbers of the risen lords, such as
  // 19101, and the maid's 0 end here too, since they are not in heroes.
  if (found == std::end(heroes)) throw std::runtime_error("no hero has the picture " + std::to_string(id));
  return *found;
}

std::string portraitName(int hero, Mood mood) {
  const std::string id = std::to_string(hero);
  // The calm figure has the bare number, which is the name figurePictures gives to everybody's
  // ordinary card. Other moods add an underscore and the value of the enumerator, so reordering
  // Mood would rename the pictures.
  return mood == Mood::calm ? id : id + "_" + std::to_string(static_cast<int>(mood));
}

FilePictures figurePictures() {
  // The maid goes in first and by hand, as she needs a fixed name and no head. Her "card_10002"
  // does not collide with hero 10002, whose card is called "10002".
  FilePictures all{portrait("card_10002", card(maid))};
  // Takes the hero by reference and must be given rows of the static tables, because both drawing
  // functions made here refer back to that row long after this call has ended.
  const auto add = [&all](const Hero& hero) {
    const std::string id = std::to_string(hero.id);
    all.push_back(portrait(id, card(hero)));
    all.push_back({"head/head_" + id, "head_" + id, 90, 90, [&hero](Canvas& c) { drawFace(c, hero); }});
  };
  // The risen lords go through the same steps as the others; their own numbers, 19101 to 19103 and
  // 19201 to 19203, keep their names apart from those of the first look.
  std::ranges::for_each(heroes, add), std::ranges::for_each(risenLords, add);
  // Speakers get three more figures each. Calm is left out because the pass above has already made
  // it, and a second one would bear the same name. A speaker who is missing from heroes makes
  // heroOf throw, so no list is returned at all.
  for (const int speaker : World::speakers())
    for (const Mood mood : {Mood::angry, Mood::glad, Mood::grieved})
      all.push_back(portrait(portraitName(speaker, mood), card(heroOf(speaker), mood)));
  return all;
}
