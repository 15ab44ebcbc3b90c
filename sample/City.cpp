#include "sample/Catalogue.h"
#include "sample/CityPlan.h"
#include "sample/art/Ambience.h"
#include "sample/art/Frames.h"
#include "sample/art/Icons.h"
#include "sample/art/Landscape.h"
#include "sample/art/Town.h"
#include "sample/art/Townsfolk.h"

namespace {
void buildings(UiPictures& all) {
  const std::pair<int, void (*)(Canvas&, int)> kinds[] = {
      {100, town::hall},     {101, town::heroHall}, {104, town::arsenal}, {105, town::barracks}, {106, town::forge},
      {120, town::alliance}, {130, town::storage},  {200, town::farm},    {300, town::market},
  };
  for (const auto& [id, draw] : kinds) {
    const CityPlan::Site& site = *std::ranges::find(CityPlan::sites, id, &CityPlan::Site::building);
    for (int stage = 1; stage <= 3; ++stage)
      all.push_back(
          {"common/citybuild/" + std::to_string(10 * id + stage), site.width, site.height, [=](Canvas& c) { draw(c, stage); }});
    if (id == 120) all.push_back({"common/citybuild/1200", site.width, site.height, town::ruins});
  }
}

void clip(UiPictures& all, const std::string& name, int count, int width, int height, void (*draw)(Canvas&, double)) {
  for (int i = 0; i < count; ++i)
    all.push_back({"common/cityElement/" + name + std::to_string(i + 1), width, height,
                   [=](Canvas& c) { draw(c, static_cast<double>(i) / count); }});
}

// Six frames a direction: to the upper left, the lower left, the upper right and the lower right.
void walkers(UiPictures& all) {
  constexpr int paces = 6;
  constexpr townsfolk::Way ways[] = {{false, true}, {false, false}, {true, true}, {true, false}};
  for (int kind = 0; kind < 4; ++kind)
    for (int frame = 0; frame < 4 * paces; ++frame)
      all.push_back({"common/cityElement/element_build" + std::to_string(400 + kind) + "_" + std::to_string(frame + 1), 36, 46,
                     [=](Canvas& c) {
                       townsfolk::walk(c, static_cast<townsfolk::Kind>(kind), ways[frame / paces],
                                       frame % paces / static_cast<double>(paces));
                     }});
}

void levelPlate(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(2, 3, w - 4, h - 6, 9).fill(down(0x8E2A1A, 0x3E0F0A));
  emboss(c, goldMetal, 1.2, [&](Canvas& rim) { rim.box(2, 3, w - 4, h - 6, 9).stroke(ink::black, 2.4); });
}

// A round signal that calls for a tap.
Draw signal(const Colour& colour, const std::string& sign = "") {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    c.disc(m, m, m - 1).fill(Paint(Paint::radial, {{0, 0xFFFFFF}, {0.72, Colour(0xFFFBE0, 0.85)}, {1, Colour(0xFFF0B0, 0)}}));
    c.disc(m, m, m - 7)
        .fill(Paint(Paint::radial, {{0, 0xFFFDF2}, {0.55, mix(colour, silk::white, 0.72)}, {1, mix(colour, silk::white, 0.2)}}));
    emboss(c, {mix(colour, ink::black, 0.7), mix(colour, ink::black, 0.4), colour, mix(colour, silk::white, 0.5), 0xFFFFFF}, 2,
           [&](Canvas& rim) { rim.disc(m, m, m - 8).stroke(ink::black, 6); });
    if (sign.empty()) return;
    Canvas picture(34, 34);
    icon(sign)(picture);
    c.put(picture, 1, CAIRO_OPERATOR_OVER, m - 17, m - 17);
  };
}

void speech(Canvas& c) {  // its tip points down, 30 from the right
  const float w = c.width(), low = c.height() - 7.f;
  const auto bubble = [&](Canvas& to) -> Canvas& {
    return to.box(1.5, 1.5, w - 3, low - 2, 9).lines({{w - 37, low - 2}, {w - 25, low - 2}, {w - 31, low + 5}});
  };
  Canvas body = c.blank();
  bubble(body).stroke(0x6A4A2A, 2.6);
  bubble(body).fill(0xFFFAEC);
  c.shadow(body, 0, 1, 1, Colour(0x000000, 0.35)).put(body);
}
}  // namespace

UiPictures cityPictures() {
  UiPictures all{
      {"common/citybuild/citymap", CityPlan::width, CityPlan::height, cityMap},
      {"common/citybuild/levBg", 50, 36, levelPlate},
      {"common/citybuild/bg_Green", 60, 60, signal(0x3E9E3A)},
      {"common/citybuild/bg_Red", 60, 60, signal(0xD0341E)},
      {"common/citybuild/support_icon", 60, 60, signal(0x2E7AC0, "barracks")},
      {"common/citybuild/bg_White", 78, 46, speech},
  };
  buildings(all), walkers(all);
  clip(all, "banner_", 8, 36, 52, ambience::banner);
  clip(all, "smoke_", 8, 36, 58, ambience::smoke);
  clip(all, "crane_", 16, 170, 64, ambience::cranes);
  clip(all, "boat_", 8, 60, 42, ambience::boat);
  clip(all, "petal_", 10, 66, 60, ambience::petals);
  return all;
}
