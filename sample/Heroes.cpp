#include "sample/Catalogue.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"

namespace {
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

const std::vector<Hero> heroes{
    {.id = 19100,
     .headgear = Headgear::coronet,
     .dress = Dress::guarded,
     .weapon = Weapon::sword,
     .cloth = 0x9C2A1C,
     .trim = 0xE0BE78,
     .jaw = 0.35,
     .temper = 0.3},
    {.id = 19200,
     .woman = true,
     .headgear = Headgear::phoenix,
     .dress = Dress::silk,
     .weapon = Weapon::sword,
     .cloth = 0x2C5F78,
     .trim = 0xE8CF96,
     .jaw = 0.2,
     .temper = 0.1,
     .skin = 0xF6D8BC},
    {.id = 10001,
     .beard = Beard::flowing,
     .headgear = Headgear::scarf,
     .dress = Dress::lamellar,
     .weapon = Weapon::glaive,
     .cloth = 0x2F6B4E,
     .trim = 0x4C8C66,
     .jaw = 0.5,
     .temper = 0.5,
     .skin = 0xD98A6A},
    {.id = 10002,
     .beard = Beard::bristling,
     .headgear = Headgear::helmet,
     .dress = Dress::mirrors,
     .weapon = Weapon::spear,
     .cloth = 0x3A3A42,
     .trim = 0x9C2A1C,
     .jaw = 1,
     .temper = 1,
     .skin = 0xC98F6C},
    {.id = 10003,
     .headgear = Headgear::plumes,
     .dress = Dress::mirrors,
     .weapon = Weapon::halberd,
     .cloth = 0x8C2A5A,
     .trim = 0xC9452B,
     .jaw = 0.4,
     .temper = 0.8},
    {.id = 10004,
     .beard = Beard::goatee,
     .headgear = Headgear::scarf,
     .dress = Dress::robe,
     .weapon = Weapon::fan,
     .cloth = 0xB9C4C0,
     .trim = 0x3A5A70,
     .jaw = 0.2,
     .temper = -0.4},
};
}  // namespace

const Hero& heroOf(int id) {
  const auto found = std::find_if(heroes.begin(), heroes.end(), [id](const Hero& hero) { return hero.id == id; });
  if (found == heroes.end()) throw std::runtime_error("no hero has the picture " + std::to_string(id));
  return *found;
}

FilePictures figurePictures() {
  FilePictures all;
  for (const Hero& hero : heroes)
    all.push_back({"card/" + std::to_string(hero.id), std::to_string(hero.id), 512, 512, [&hero](Canvas& c) { card(c, hero); }});
  return all;
}
