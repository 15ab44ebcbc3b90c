#include "sample/Catalogue.h"
#include "sample/art/Arms.h"
#include "sample/art/Gear.h"

namespace {
using namespace gear;

enum Quality { plain = 1, green, blue, purple, orange };
using Thing = std::function<void(Canvas&)>;

// The thing on a ground of its quality's colour, lit from the upper left.
Draw tile(Quality level, const Thing& thing) {
  return [=](Canvas& c) {
    const double side = c.width();
    const Colour tint = quality(level);
    c.box(0, 0, side, side)
        .fill(Paint(Paint::radial,
                    {{0, mix(tint, ink::soft, 0.45)}, {0.55, mix(tint, ink::black, 0.66)}, {1, mix(tint, ink::black, 0.86)}}));
    c.place({.x = side * 0.3, .y = side * 0.2},
            [&] { c.oval(0, 0, side * 0.6, side * 0.5).fill(round(tint.alpha(0.35), tint.alpha(0))); });
    lift(c, {.x = side * 0.07, .y = side * 0.07, .scale = side * 0.0086}, 3, thing);
  };
}

// From the lower left corner to the upper right one.
Thing pole(Arm arm, const Forged& forged) {
  return [=](Canvas& c) { c.place({.x = 25, .y = 75, .scale = 0.8, .turn = 45}, [&] { arm(c, forged); }); };
}
Thing blade(Arm arm, const Forged& forged) {
  return [=](Canvas& c) { c.place({.x = 29, .y = 71, .scale = 0.66, .turn = 45}, [&] { arm(c, forged); }); };
}
Thing bent(const Forged& forged) {
  return [=](Canvas& c) { c.place({.x = 50, .y = 50, .scale = 0.43, .turn = 40}, [&] { arms::bow(c, forged); }); };
}
void crossed(Canvas& c) {
  for (const bool right : {false, true})
    c.place({.x = 50, .mirror = right}, [&] {
      c.place({.x = -23, .y = 72, .scale = 0.62, .turn = 36},
              [&] { arms::sword(c, {.fittings = right ? jadeMetal : goldMetal, .grip = right ? lacquer::jade : lacquer::red}); });
    });
}
Thing suit(const Metal& metal, const Colour& cloth, Plates plates) {
  return [=](Canvas& c) { armour(c, {metal, cloth}, plates); };
}
Thing steed(const Coat& coat) {
  return [=](Canvas& c) { horse(c, coat); };
}

// clang-format off
const struct { int id; Quality quality; Thing thing; } equips[] = {
    // weapons
    {31000, plain, blade(arms::sabre, {.blade = ironMetal, .fittings = ironMetal})},
    {31010, plain, pole(arms::spear, {.blade = {0x4A5A2A, 0x7A8A42, 0xB0B86A, 0xE0E0A0, 0xFFFFE0}, .fittings = ironMetal, .grip = 0x8A9A4A, .tassel = 0x8A9A4A})},
    {31020, green, blade(arms::sabre, {})},
    {31030, green, pole(arms::spear, {.blade = ironMetal, .fittings = ironMetal})},
    {31040, green, bent({.fittings = ironMetal, .grip = 0x6A4A2E, .tassel = 0x3A2A20})},
    {31050, blue, pole(arms::axe, {})},
    {31060, blue, pole(arms::spear, {.grip = 0x5A2A1E})},
    {31070, blue, bent({.grip = 0x9A5A2A})},
    {31080, purple, blade(arms::sabre, {.blade = bronzeMetal, .grip = lacquer::wine})},
    {31090, purple, crossed},
    {31100, purple, pole(arms::halberd, {.blade = ironMetal, .fittings = ironMetal, .grip = 0x3A2A22, .tassel = 0x8A2A20})},
    {31110, purple, bent({.grip = 0x5A2A5A, .tassel = lacquer::vermilion})},
    {31120, orange, pole(arms::glaive, {.grip = 0x2F7A56})},
    {31130, orange, pole(arms::serpent, {.blade = silverMetal, .grip = 0x2A2A30})},
    {31140, orange, pole(arms::halberd, {.blade = silverMetal, .grip = 0x7A1E1A})},
    {31150, orange, blade(arms::sword, {.blade = {0x1A4A6A, 0x3E8ABA, 0x8AD0F0, 0xD0F4FF, 0xFFFFFF}, .grip = lacquer::blue})},
    {31160, orange, pole(arms::spear, {.blade = silverMetal, .fittings = silverMetal, .grip = 0xC8D0D4, .tassel = 0xF4F4F0})},

    // armour
    {32000, plain, [](Canvas& c) { gown(c, 0x9A8A6A, 0x6A5A42, false); }},
    {32010, plain, suit({0x3A2212, 0x5E3A20, 0x8A5A34, 0xB8885A, 0xE8C8A0}, 0x5A4A32, Plates::hide)},
    {32020, green, suit(steelMetal, lacquer::red, Plates::rows)},
    {32030, green, suit({0x3A3414, 0x6A6028, 0x9A8C42, 0xD0C070, 0xF4ECB0}, 0x5A6A2A, Plates::woven)},
    {32040, blue, suit(steelMetal, lacquer::blue, Plates::mirrors)},
    {32050, blue, suit(bronzeMetal, lacquer::blue, Plates::hide)},
    {32060, purple, suit(goldMetal, lacquer::wine, Plates::chain)},
    {32070, purple, [](Canvas& c) { gown(c, 0x6A5A9A, 0xE0C070, true); }},
    {32080, orange, suit(redMetal, 0x3A1A1A, Plates::beast)},
    {32090, orange, suit(silverMetal, 0x3E7FB0, Plates::beast)},
    {32100, orange, suit(ironMetal, 0x2C5A50, Plates::shell)},

    // ornaments
    {33000, green, [](Canvas& c) { pendant(c, jadeMetal, lacquer::vermilion, ""); }},
    {33010, green, [](Canvas& c) { pendant(c, bronzeMetal, 0x3E6A8A, "安"); }},
    {33020, blue, fang},
    {33030, blue, twinFish},
    {33040, purple, bells},
    {33050, purple, hairOrnament},
    {33060, orange, [](Canvas& c) { pendant(c, {0x6A8A7A, 0x9AC0AC, 0xD0ECDC, 0xF4FFF8, 0xFFFFFF}, 0xE0A63C, ""); }},
    {33070, orange, pearl},

    // books
    {34000, green, [](Canvas& c) { strips(c, "六韬"); }},
    {34010, green, [](Canvas& c) { strips(c, "司马"); }},
    {34020, blue, [](Canvas& c) { book(c, "尉缭", lacquer::blueLight, false); }},
    {34030, blue, [](Canvas& c) { book(c, "三略", lacquer::jadeLight, false); }},
    {34040, purple, [](Canvas& c) { book(c, "孟德", 0x5A3A7A, false); }},
    {34050, purple, [](Canvas& c) { book(c, "青囊", 0x2E7A6A, false); }},
    {34060, orange, [](Canvas& c) { book(c, "孙子", lacquer::red, true); }},
    {34070, orange, [](Canvas& c) { book(c, "太平", 0xC8962A, true); }},

    // treasures
    {35000, green, tripod},
    {35010, green, horn},
    {35020, blue, lamp},
    {35030, blue, tally},
    {35040, purple, featherFan},
    {35050, purple, zither},
    {35060, orange, seal},
    {35070, orange, compass},
    {36000, blue, [](Canvas& c) { casket(c, {0x1E3A32, 0x3A6A5A, 0x5E9A84, 0x9AD0B8, 0xE0FFF0}); }},
    {36001, purple, [](Canvas& c) { casket(c, goldMetal); }},

    // horses
    {37000, plain, steed({0x8A7A66, 0x5A4A3A, 0x6A5A42})},
    {37010, green, steed({0xD0A050, 0xF0E0B0, 0x7A3A22})},
    {37020, green, steed({0x7A8A8A, 0x2E5A5A, 0x3A4A3A})},
    {37030, blue, steed({0x34323A, 0x16141A, 0x4C7EA0, 0x6A6A74})},
    {37040, blue, steed({0xB06A34, 0x3A1E12, 0x274A66, 0xF4ECD9})},
    {37050, purple, steed({0x4A3E5E, 0x9A7ACA, 0xC8A050, 0x4A3E5E, true})},
    {37060, purple, steed({0xF0ECE0, 0xE0A63C, 0x7A3A8A})},
    {37070, orange, steed({0xC03A22, 0xFF8A2A, 0xE0BE78, 0xC03A22, true})},
    {37080, orange, steed({0xE0DCD4, 0x8A8A8E, 0x9C2A1C, 0x5A5A5E})},
    {37090, orange, steed({0xF8FAFC, 0xBFE4FF, 0x4C7EA0, 0xF8FAFC, true})},
};
// clang-format on
}  // namespace

FilePictures equipPictures() {
  FilePictures all;
  for (const auto& equip : equips) {
    const std::string name = "equip_" + std::to_string(equip.id);
    all.push_back({"equip/" + name, name, 90, 90, tile(equip.quality, equip.thing)});
  }
  return all;
}
