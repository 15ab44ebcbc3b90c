#include "sample/Catalogue.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

namespace {
using namespace beard;
using namespace headgear;
using namespace dress;
using namespace weapon;
using namespace held;
using namespace mark;

constexpr Colour tanned = 0xD0996F, swarthy = 0xB9805A, pale = 0xF6D8BC;
constexpr Colour grey = 0x77726C, white = 0xDAD6CC, brown = 0x4A2C1A;

// clang-format off
const Hero heroes[] = {
    // the lords
    {19100, shaven, coronet, guarded, sword, {0x9C2A1C, 0xE0BE78}, {.jaw = 0.35, .temper = 0.3}},
    {19200, shaven, phoenix, guarded, sword, {0x2C5F78, 0xE8CF96, silverMetal}, {.woman = true, .jaw = 0.2, .skin = pale}},

    {10001, flowing, softCap, lamellar, glaive, {0x2F6B4E, 0x3F8A60}, {.temper = 0.5, .skin = 0xCB6A4C}},  // 关羽
    {10002, bristling, helmet, beast, serpent, {0x2E2E36, 0x9C2A1C, ironMetal}, {.jaw = 1, .temper = 1, .skin = swarthy}},  // 张飞
    {10003, shaven, plumes, beast, halberd, {0x6A1A2A, 0xC9452B, redMetal}, {.jaw = 0.4, .temper = 0.8}},  // 吕布
    {10004, goatee, scarf, robe, unarmed, {0xD4D8D0, 0x3A5A70}, {.jaw = 0.2, .temper = -0.4, .held = fan}},  // 诸葛亮
    {10005, shaven, winged, lamellar, spear, {0xC8D4DC, 0x3E7FB0, silverMetal}, {.jaw = 0.3, .temper = 0.3}},  // 赵云
    {10006, threeLocks, beads, guarded, sword, {0x2A1E3A, 0xB03A28}, {.jaw = 0.5, .temper = 0.4, .age = 0.5}},  // 曹操
    {10007, shaven, coronet, guarded, sword, {0xA8322A, 0xF0E2C0, silverMetal}, {.jaw = 0.1, .skin = pale}},  // 周瑜
    {10008, threeLocks, official, robe, unarmed, {0x2A2E40, 0x8A7AB0}, {.temper = 0.3, .age = 0.8, .hair = grey, .held = scroll}},  // 司马懿
    {10009, full, helmet, lamellar, bow, {0x8A5A22, 0xC9452B, goldMetal}, {.temper = 0.4, .age = 1, .skin = tanned, .hair = white}},  // 黄忠
    {10010, shaven, headband, beast, spear, {0x8C2018, 0xD8452B, goldMetal}, {.jaw = 0.4, .temper = 0.6}},  // 孙策
    {10011, flowing, topknot, tunic, staff, {0x8A9A78, 0x5A6A4A}, {.temper = -0.8, .age = 1, .hair = white, .held = gourd}},  // 华佗
    {10012, shaven, buns, tunic, unarmed, {0xB0702E, 0x4F8C7A}, {.woman = true, .jaw = 0.4, .skin = 0xE8BE94, .hair = 0x5A341C, .held = scroll}},  // 黄月英

    {10013, moustache, coronet, guarded, twins, {0x3A6A3A, 0xE0BE78, goldMetal}, {.temper = -0.7}},  // 刘备
    {10014, full, beads, robe, sword, {0x8A2418, 0xE0BE78}, {.jaw = 0.6, .temper = 0.2, .hair = 0x5A2A4A}},  // 孙权
    {10015, shaven, lion, furred, spear, {0xB8C0C4, 0xD8DCDC, silverMetal}, {.jaw = 0.3, .temper = 0.5, .skin = pale}},  // 马超
    {10016, goatee, helmet, lamellar, glaive, {0x24405E, 0x4C7EA0}, {.jaw = 0.6, .temper = 0.5}},  // 张辽
    {10017, full, topknot, mirrors, sword, {0x2A3448, 0x4C6EA0, ironMetal}, {.jaw = 0.8, .temper = 0.9, .skin = tanned, .mark = patch}},  // 夏侯惇
    {10018, bristling, headband, beast, shortHalberds, {0x3A2A22, 0x8A3222, ironMetal}, {.jaw = 1, .temper = 1, .skin = swarthy}},  // 典韦
    {10019, moustache, topknot, furred, mace, {0x5A4230, 0x8A6A42, bronzeMetal}, {.jaw = 1.6, .temper = 0.8, .skin = tanned}},  // 许褚
    {10020, goatee, headband, lamellar, bow, {0x2C5A50, 0xE0BE78, bronzeMetal}, {.jaw = 0.4, .temper = 0.3}},  // 太史慈
    {10021, moustache, feathers, mirrors, sword, {0x8A2A20, 0x4FA0A0, bronzeMetal}, {.jaw = 0.6, .temper = 0.6, .skin = tanned, .mark = scar}},  // 甘宁
    {10022, shaven, scarf, guarded, sword, {0xE0D4B8, 0xA8322A, silverMetal}, {.jaw = 0.1, .temper = -0.2, .skin = pale}},  // 陆逊
    {10023, shaven, topknot, robe, unarmed, {0x5A6A9A, 0xC8CCE0}, {.jaw = 0, .temper = -0.3, .skin = pale, .hair = brown, .held = scroll}},  // 郭嘉
    {10024, bristling, lotus, robe, staff, {0x4A3A2A, 0x8A5A9A}, {.jaw = 1.2, .temper = -0.1, .skin = swarthy}},  // 庞统
    {10025, shaven, helmet, lamellar, spear, {0x2F6B4E, 0xD8E0DC, silverMetal}, {.jaw = 0.3, .temper = 0.3}},  // 姜维
    {10026, shaven, flowers, robe, unarmed, {0xC8507A, 0xFFB8C8}, {.woman = true, .jaw = 0, .temper = -0.5, .skin = pale}},  // 貂蝉
    {10027, shaven, ponytail, guarded, bow, {0xB03228, 0xF0B040, goldMetal}, {.woman = true, .jaw = 0.2, .temper = 0.4}},  // 孙尚香
    {10028, flowing, turban, robe, staff, {0xA87A1E, 0xE8B83A}, {.temper = 0.6, .age = 0.7, .skin = tanned, .hair = 0x3A3028}},  // 张角
    {10029, threeLocks, lotus, robe, unarmed, {0x6A5A8A, 0xC0B0E0}, {.temper = -0.6, .age = 1, .hair = white, .held = whisk}},  // 左慈

    {10030, moustache, helmet, lamellar, bow, {0x2A3A5A, 0xB03A28, ironMetal}, {.jaw = 0.6, .temper = 0.6}},  // 夏侯渊
    {10031, goatee, winged, lamellar, spear, {0x3A4A6A, 0x7A9AC0}, {.jaw = 0.4, .temper = 0.4}},  // 张郃
    {10032, full, hood, lamellar, axe, {0x4A5A62, 0xDCE0DC}, {.jaw = 0.7, .temper = 0.4}},  // 徐晃
    {10033, full, helmet, mirrors, glaive, {0x3A4A2A, 0x8A2A20, ironMetal}, {.jaw = 0.8, .temper = 0.9, .skin = 0xB8664A}},  // 魏延
    {10034, full, headband, lamellar, mace, {0x8A3A20, 0xC9A050}, {.jaw = 0.8, .temper = 0.5, .age = 1, .skin = tanned, .hair = grey}},  // 黄盖
    {10035, goatee, helmet, guarded, sword, {0xE0DCD0, 0xA8322A, silverMetal}, {.jaw = 0.5, .temper = 0.2}},  // 吕蒙
    {10036, threeLocks, official, robe, unarmed, {0x3A6A78, 0xD8D0B0}, {.jaw = 0.3, .temper = -0.6, .held = scroll}},  // 荀彧
    {10037, goatee, softCap, robe, unarmed, {0x3A2E3A, 0x6A5A6A}, {.jaw = 0.2, .temper = 0.5, .age = 0.7, .hair = grey, .held = fan}},  // 贾诩
    {10038, full, scarf, robe, unarmed, {0x8A6A3A, 0x5A3A2A}, {.jaw = 0.7, .temper = -0.7, .held = scroll}},  // 鲁肃
    {10039, bristling, winged, mirrors, glaive, {0x8A6A1E, 0x9C2A1C, goldMetal}, {.jaw = 0.9, .temper = 0.8, .skin = tanned}},  // 颜良
    {10040, moustache, lion, mirrors, spear, {0x2E4A3A, 0x8A6A2E}, {.jaw = 0.9, .temper = 0.9, .skin = swarthy}},  // 文丑
    {10041, bristling, headband, furred, glaive, {0x4A2A1E, 0xB0502A, ironMetal}, {.jaw = 1, .temper = 0.8, .skin = tanned}},  // 华雄
    {10042, goatee, helmet, furred, glaive, {0xC8C4B8, 0x9AA0A4, silverMetal}, {.jaw = 0.7, .temper = 0.6}},  // 庞德
    {10043, full, helmet, lamellar, spear, {0x2A3A52, 0x5A7AA0, ironMetal}, {.jaw = 0.9, .temper = 0.4}},  // 曹仁
    {10044, shaven, phoenix, robe, unarmed, {0x3E7A8A, 0xE8D8A8}, {.woman = true, .jaw = 0.1, .temper = -0.5, .skin = pale}},  // 大乔
    {10045, shaven, buns, robe, unarmed, {0xE09AA8, 0xFFF0D8}, {.woman = true, .jaw = 0, .temper = -0.4, .skin = pale}},  // 小乔
    {10046, shaven, hairpin, robe, unarmed, {0x6A8A6A, 0xD8E4C8}, {.woman = true, .jaw = 0.1, .temper = -0.8, .skin = pale, .held = lute}},  // 蔡文姬
    {10047, goatee, official, tunic, unarmed, {0x5A4A7A, 0xC8A050}, {.jaw = 0.3, .temper = -0.2, .held = scroll}},  // 刘晔
    {10048, moustache, topknot, tunic, mace, {0x7A5A3A, 0x3A6A78}, {.jaw = 0.4, .temper = -0.5, .skin = tanned, .hair = brown}},  // 马钧

    {10049, bristling, turban, lamellar, glaive, {0x3A5A42, 0x5A7A52, ironMetal}, {.jaw = 0.9, .temper = 0.6, .skin = 0x9A6644}},  // 周仓
    {10050, shaven, headband, lamellar, sword, {0x2F6B4E, 0x6AB088}, {.jaw = 0.3, .temper = 0.3}},  // 关平
    {10051, full, helmet, guarded, spear, {0x5A6A3A, 0xA8884A}, {.jaw = 0.5, .temper = 0.2, .age = 0.8, .hair = grey}},  // 廖化
    {10052, goatee, official, robe, unarmed, {0xA8884A, 0x5A3A22}, {.jaw = 0.8, .temper = -0.8}},  // 糜竺
    {10053, full, helmet, lamellar, serpent, {0x7A2A20, 0xC0A060}, {.jaw = 0.6, .temper = 0.3, .age = 1, .hair = grey}},  // 程普
    {10054, moustache, hood, lamellar, bow, {0x7A3A2A, 0x9A6A4A}, {.jaw = 0.6, .temper = 0.4, .skin = tanned}},  // 韩当
    {10055, goatee, helmet, guarded, sword, {0x3A5A6A, 0xB8C4C8}, {.jaw = 0.4, .temper = -0.3}},  // 李典
    {10056, bristling, helmet, lamellar, shortHalberds, {0x4A3A5A, 0xC05A2A, ironMetal}, {.jaw = 0.9, .temper = 0.9}},  // 乐进
    {10057, full, winged, guarded, spear, {0x4A4A52, 0x9A8A5A, ironMetal}, {.jaw = 0.6, .temper = 0.5}},  // 于禁
    {10058, moustache, helmet, lamellar, bow, {0x5A5A2E, 0x8A9A4A}, {.jaw = 0.5, .temper = 0.5, .skin = tanned}},  // 张任
    {10059, shaven, helmet, mirrors, spear, {0x3A2A3A, 0x7A5A9A, ironMetal}, {.jaw = 0.6, .temper = 0.7}},  // 高顺
    {10060, goatee, winged, furred, spear, {0xD0CCC0, 0x5A86A8, silverMetal}, {.jaw = 0.5, .temper = 0.4}},  // 公孙瓒
    {10061, threeLocks, scarf, robe, sword, {0x4A5A4A, 0x8A9A8A}, {.jaw = 0.3, .temper = 0.4}},  // 陈宫

    {10062, bristling, turban, tunic, axe, {0x7A5A2A, 0xD8A83A}, {.jaw = 0.9, .temper = 0.8, .skin = swarthy}},  // 裴元绍
    {10063, goatee, turban, robe, staff, {0x8A6A2A, 0xE0B040}, {.jaw = 0.2, .temper = 0.7, .skin = tanned}},  // 张宝
    {10064, full, turban, lamellar, spear, {0x6A5A2A, 0xD8A83A}, {.jaw = 0.8, .temper = 0.7, .skin = tanned}},  // 张梁
    {10065, moustache, turban, furred, glaive, {0x5A4A2A, 0xC89A3A}, {.jaw = 1, .temper = 0.9, .skin = swarthy, .mark = scar}},  // 管亥
    {10066, shaven, topknot, lamellar, bow, {0x4A6A4A, 0x9AB08A}, {.jaw = 0.5, .temper = 0.5}},  // 刘封
    {10067, full, helmet, mirrors, axe, {0x6A3A22, 0xC08A3A}, {.jaw = 1.3, .temper = 0.8, .skin = tanned}},  // 邢道荣
    {10068, moustache, winged, mirrors, axe, {0x7A6A3A, 0xC9452B, goldMetal}, {.jaw = 1.1, .temper = 0.3}},  // 潘凤
    {10069, goatee, helmet, lamellar, spear, {0x5A5A62, 0x8A8A92}, {.jaw = 0.7, .temper = -0.2}},  // 曹豹

    // nameless soldiers to be devoured
    {15700, stubble, headband, tunic, spear, {0x6A7A4A, 0xB05A3A}, {.jaw = 0.7, .skin = tanned}},
    {15701, moustache, hood, lamellar, spear, {0x3A5A7A, 0x6A8AA8, ironMetal}, {.jaw = 0.7, .skin = tanned}},
    {15702, goatee, helmet, lamellar, sword, {0x5A3A6A, 0x9A6AB0}, {.jaw = 0.6, .temper = 0.3}},
    {15703, full, winged, lamellar, glaive, {0x8A5A22, 0xD08A3A, goldMetal}, {.jaw = 0.7, .temper = 0.5, .age = 0.8, .hair = grey}},
};
// clang-format on

// A figure that stands on a page by itself ends in mist.
void card(Canvas& c, const Hero& hero) {
  drawHero(c, hero);
  for (int y = 440; y < c.height(); ++y) {
    const auto left = static_cast<uint32_t>(256 * (1 - smooth(440, 512, y)));
    uint32_t* line = c.row(y);
    for (int x = 0; x < c.width(); ++x) {
      uint32_t out = 0;
      for (int shift = 0; shift < 32; shift += 8) out |= ((line[x] >> shift & 255) * left >> 8) << shift;
      line[x] = out;
    }
  }
}
}  // namespace

const Hero& heroOf(int id) {
  const Hero* found = std::ranges::find(heroes, id, &Hero::id);
  if (found == std::end(heroes)) throw std::runtime_error("no hero has the picture " + std::to_string(id));
  return *found;
}

FilePictures figurePictures() {
  FilePictures all;
  for (const Hero& hero : heroes) {
    const std::string id = std::to_string(hero.id);
    all.push_back({"card/" + id, id, 512, 512, [&hero](Canvas& c) { card(c, hero); }});
    all.push_back({"head/head_" + id, "head_" + id, 90, 90, [&hero](Canvas& c) { drawFace(c, hero); }});
  }
  return all;
}
