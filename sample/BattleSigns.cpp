/*
 * Lists the signs that show up in a fight, such as struck words, flying digits, buff outlines and
 * dropped goods, and tells how they are painted. battleSignPictures fills one list with entries of
 * path, width, height and a Draw. Building the list paints nothing: a Draw is a closure that does
 * its work once it is handed a canvas. The closures keep copies of their words and colours, so
 * they do not depend on the tables they were built from. Buff outlines are plain functions on a
 * field of 100 × 100, which buffIcon scales to the canvas.
 */
#include "game/tables/TypeCodes.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"

namespace {
// Words and digits that fly over the fight: a thick edge holds them together on any ground.
void shout(Canvas& c, const std::string& words, double size, const Paint& face, const Colour& edge) {
  const double x = c.width() / 2.0, y = c.height() / 2.0;
  // The words are drawn twice, and the order matters: a stroke straddles the outline, so the broad
  // edge also grows inwards and would eat into the face if it came last. At size 35 the edge is
  // 8.4 wide, 4.2 of it outside the glyph; the face then covers the inner part, with a stroke of
  // 1.4.
  c.text(words, Font::title, size, x, y).stroke(edge, size * 0.24).fill(edge);
  c.text(words, Font::title, size, x, y).fill(face).stroke(face, size * 0.04);
}
Draw shouted(const std::string& words, double size, const Paint& face, const Colour& edge) {
  // Captures by value, because callers pass temporaries that are gone by the time the picture is
  // drawn.
  return [=](Canvas& c) { shout(c, words, size, face, edge); };
}

// What a buff does, known by its outline: drawn on 100 × 100.
using Draw100 = void (*)(Canvas&);
const Colour line(0x140C0A);

void blade(Canvas& c, const Place& place, bool broken = false) {
  c.place(place, [&] {
    if (broken) c.lines({{-9, -50}, {2, -66}, {12, -48}, {9, -32}, {-3, -40}}).fill(slanted(0xFFFFFF, 0x8A9AA4)).stroke(line, 5);
    // Either branch leaves a bare path; the fill and stroke below it serve the jagged stump as
    // well as the whole blade.
    if (broken) c.lines({{-10, 14}, {-10, -22}, {-2, -30}, {4, -18}, {10, -26}, {10, 14}});
    else c.lines({{-10, 14}, {-10, -42}, {0, -60}, {10, -42}, {10, 14}});
    // The stops at 0.5 and 0.51 nearly coincide, so light turns to dark in a sharp line that reads
    // as the blade's ridge.
    c.fill(across({{0, 0xFFFFFF}, {0.5, 0xC4D0D8}, {0.51, 0x8494A0}, {1, 0x66747E}})).stroke(line, 5);
    c.box(-20, 12, 40, 10, 4).fill(down(0xFFDF8C, 0xA06A1E)).stroke(line, 4.5);
    c.box(-5, 21, 10, 18, 3).fill(lacquer::vermilion).stroke(line, 4);
  });
}

void trend(Canvas& c, bool up) {
  // The falling arrow is the rising one turned by 180 degrees, and its paint turns with it. That
  // is why its colours are given dark first: the dark tip ends up at the bottom, and light still
  // comes from above.
  c.place({.x = 78, .y = up ? 26.0 : 74.0, .turn = up ? 0.0 : 180.0}, [&] {
    c.lines({{0, -22}, {20, 2}, {8, 2}, {8, 22}, {-8, 22}, {-8, 2}, {-20, 2}})
        .fill(up ? down(0xE8FFB0, 0x3EA04A) : down(0xB02018, 0xFF9A7A))
        .stroke(line, 5.5);
  });
}

void guard(Canvas& c, bool cracked) {
  c.curve({{42, 8}, {74, 18}, {76, 50}, {64, 78}, {42, 94}, {20, 78}, {8, 50}, {10, 18}})
      .fill(slanted(0xBCD8EC, 0x2C5A8A))
      .stroke(line, 6);
  c.curve({{42, 22}, {62, 28}, {63, 50}, {55, 68}, {42, 78}, {29, 68}, {21, 50}, {22, 28}}).stroke(0xFFE9A0, 4.5);
  // The false keeps the crack an open line instead of joining its ends; the thin bright stroke
  // runs inside the broad dark one.
  if (cracked) c.lines({{50, 10}, {36, 34}, {52, 48}, {34, 70}, {43, 90}}, false).stroke(line, 11).stroke(0xF0785A, 3);
}

void attackUp(Canvas& c) { blade(c, {.x = 40, .y = 58, .turn = 20}), trend(c, true); }
void attackDown(Canvas& c) { blade(c, {.x = 38, .y = 64, .scale = 0.84, .turn = -14}, true), trend(c, false); }
void guardUp(Canvas& c) { guard(c, false), trend(c, true); }
void guardDown(Canvas& c) { guard(c, true), trend(c, false); }
void keenEye(Canvas& c) {
  std::vector<Point> burst;
  for (int i = 0; i < 16; ++i) {
    // Sixteen corners, about 22.5 degrees apart, starting at the top and going clockwise. Odd ones
    // are the notches at 26, every fourth is a long ray at 49, the rest are short rays at 38.
    // Corner 0 lands on (50, 1), corner 4 on (99, 50).
    const double angle = i * 0.3927, reach = i % 2 ? 26 : i % 4 ? 38 : 49;
    burst.push_back({static_cast<float>(50 + reach * std::sin(angle)), static_cast<float>(50 - reach * std::cos(angle))});
  }
  c.lines(burst).fill(Paint(Paint::radial, {{0, 0xFFFBE0}, {0.5, 0xFFC040}, {1, 0xE2451E}})).stroke(line, 5.5);
  blade(c, {.x = 50, .y = 56, .scale = 0.72});
}
void parry(Canvas& c) {
  blade(c, {.x = 64, .y = 64, .scale = 0.95, .turn = -42});
  blade(c, {.x = 36, .y = 64, .scale = 0.95, .turn = 42});
}
void wing(Canvas& c) {
  const Paint feather = slanted(0xFFFFFF, 0x7FC0D8);
  c.curve({{10, 84}, {20, 50}, {48, 22}, {92, 8}, {88, 26}, {62, 44}, {40, 66}, {28, 90}}).fill(feather).stroke(line, 5.5);
  c.curve({{28, 88}, {40, 62}, {62, 46}, {88, 38}, {80, 54}, {56, 66}, {44, 92}}).fill(feather).stroke(line, 5);
  c.curve({{40, 90}, {52, 70}, {78, 64}, {70, 80}, {54, 94}}).fill(feather).stroke(line, 5);
}

Draw buffIcon(Draw100 thing) {
  // Leaves 1 px free on either side: at a width of 28 the scale is 26 / 100 = 0.26.
  return [=](Canvas& c) { lift(c, {.x = 1, .y = 1, .scale = (c.width() - 2) / 100.0}, 1, thing); };
}

// What falls from the beaten: a chest of the item's quality, or a small box with what it holds.
Draw chest(const Colour& tint) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    c.disc(m, m, m).fill(round(mix(tint, silk::white, 0.5).alpha(0.8), tint.alpha(0)));
    lift(c, {.x = 6, .y = 8, .scale = 0.52}, 2, [&](Canvas& to) {
      to.curve({{6, 44}, {10, 16}, {50, 8}, {90, 16}, {94, 44}})
          .fill(slanted(mix(tint, silk::white, 0.45), mix(tint, ink::black, 0.3)))
          .stroke(line, 5);
      // The body starts at 42 and the lid ends at 44, so the body has to come second to cover the
      // seam.
      to.box(6, 42, 88, 46, 6).fill(slanted(tint, mix(tint, ink::black, 0.55))).stroke(line, 5);
      for (const double x : {16.0, 74.0}) to.box(x, 12, 11, 76, 3).fill(sheen(goldMetal)).stroke(line, 2.6);
      to.box(38, 34, 24, 26, 5).fill(sheen(goldMetal)).stroke(line, 4).disc(50, 45, 4.5).fill(line);
    });
  };
}

Draw spoils(const std::string& word) {
  return [=](Canvas& c) {
    const float w = c.width(), h = c.height();
    c.disc(w / 2, h / 2, w / 2).fill(round(Colour(0xFFE9A0, 0.75), Colour(0xFFC040, 0)));
    // The icon gets a canvas of its own and is laid on the picture as a whole. On 64 × 64 it spans
    // 10 to 54 across and 4 to 48 down. The box drawn afterwards begins at 64 - 27 = 37 and hides
    // the icon's lowest part, so the goods seem to stand in it.
    Canvas drawn(44, 44);
    icon(word)(drawn);
    c.put(drawn, 1, CAIRO_OPERATOR_OVER, (w - 44) / 2, 4);
    c.lines({{8, h - 24}, {w - 8, h - 24}, {w - 13, h - 3}, {13, h - 3}}).fill(down(0xB07A40, 0x5A3018)).stroke(line, 2.6);
    c.box(5, h - 27, w - 10, 7, 3).fill(sheen(goldMetal)).stroke(line, 2);
  };
}

void addBuffs(UiPictures& all) {
  for (const auto& [name, thing] : std::initializer_list<std::pair<const char*, Draw100>>{{"attack_boost", attackUp},
                                                                                          {"attack_decline", attackDown},
                                                                                          {"crit_boost", keenEye},
                                                                                          {"defense_boost", guardUp},
                                                                                          {"defense_decline", guardDown},
                                                                                          {"parry_boost", parry},
                                                                                          {"dodge", wing}})
    all.push_back({std::string("battle/buff/buff_") + name, 28, 28, buffIcon(thing)});
}

void addDigits(UiPictures& all) {
  const Paint hurt(Paint::linear, {{0.2, 0xFFFBE0}, {0.55, 0xFFD24A}, {0.85, 0xF0801E}}), healed = down(0xFFFFFF, 0x6FE08A);
  for (const std::string sign : {"0", "1", "2", "3", "4", "5", "6", "7", "8", "9", "-", "+"}) {
    // The yellow set has the minus and the green set the plus; both have the ten digits, which
    // makes eleven pictures a set.
    if (sign != "+") all.push_back({"battle/number/y" + sign, 22, 30, shouted(sign, 32, hurt, 0x5A140A)});
    if (sign != "-") all.push_back({"battle/number/g" + sign, 22, 30, shouted(sign, 32, healed, 0x0C3A24)});
  }
}

using namespace GoodsType;
// The number becomes the end of the picture's path and the word picks the icon. Two codes may
// share a word, as CONTRIBUTE and CONTRI do, and each still gets a picture under its own number.
constexpr std::pair<int, const char*> gains[] = {
    {GOLD, "gold"},           {COIN, "coin"},           {FOOD, "food"},
    {GOODS, "goods"},         {BARRACK, "barracks"},    {EXP, "exp"},
    {MEDAL, "medal"},         {WILL, "will"},           {REFRESH, "refresh"},
    {ADVANCE, "advance"},     {FEAT, "feat"},           {PSTONE, "append"},
    {GODSOUL, "godSoul"},     {CHALLENGE, "challenge"}, {JEWEL, "gem"},
    {MATERIALS, "materials"}, {MATE, "mate"},           {CONTRIBUTE, "contri"},
    {CONTRI, "contri"},
};
}  // namespace

UiPictures battleSignPictures() {
  UiPictures all;
  // Columns: end of the path, words, upper and lower colour of the face, edge. Two characters at
  // size 35 take about 70 px and the edge adds 4.2 on either side, so a width of 84 leaves little
  // room for a larger size or a third character.
  for (const auto& [name, words, lit, deep, edge] :
       std::initializer_list<std::tuple<const char*, const char*, Colour, Colour, Colour>>{
           {"Crit", "暴击", 0xFFF0A0, 0xF0521E, 0x5A0C08},
           {"evasion", "闪避", 0xFFFFFF, 0x8AD0F0, 0x10304A},
           {"Block", "格挡", 0xFFFFFF, 0xB0BCC8, 0x1E2A34},
           {"Seckill", "斩杀", 0xFFD0A0, 0xD01E1E, 0x2A0606},
           {"blood", "吸血", 0xFFC8C0, 0xE03048, 0x4A0618},
           {"dmgback", "反伤", 0xF4E0FF, 0xA870E8, 0x2A1050},
           {"CritHeal", "回春", 0xFFFFE0, 0x5AD88A, 0x0C3A24},
           {"Restrain", "克制", 0xFFFBE0, 0xF0B030, 0x4A2A08}})
    all.push_back({std::string("battle/harm/label_") + name, 84, 40, shouted(words, 35, down(lit, deep), edge)});
  addBuffs(all), addDigits(all);

  for (int level = 1; level <= 5; ++level)
    all.push_back({"battle/drop/drop" + std::to_string(level), 64, 64, chest(quality(level))});
  for (const auto& [type, word] : gains) all.push_back({"battle/drop/dropBox" + std::to_string(type), 64, 64, spoils(word)});
  return all;
}
