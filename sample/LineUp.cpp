/*
 * Paints what the windows for setting up troops show: grid cells, badges, the drum that starts a
 * fight, hints on which troop beats which, and the guide's hand and note. Most painters are plain
 * functions; restraint and lane build one from their arguments, so that a hint or an arrow differs
 * only in badges, colours, words and direction. lineUpPictures lists the single pictures and then
 * has addGrid repeat the common ones in four folders.
 */
#include "sample/Scenes.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Icons.h"

namespace {
// The numbers are those troopBadge takes, so their order is fixed. In the hints below, blades beat
// bows, bows beat spears, spears beat riders and riders beat blades.
enum Family { blades = 1, spears, bows, riders };

void cell(Canvas& c) {
  const double w = c.width(), h = c.height();
  c.box(2, 2, w - 4, h - 4, 6)
      .fill(Paint(Paint::radial, {{0, 0x4A3828}, {1, 0x221813}}))
      .stroke(0x0C0806, 2)
      .stroke(0x8A683C, 1.2);
  // One angle is drawn for four corners. A scale of -1 turns it upside down and left to right at
  // once, so the lower left corner needs the mirror to undo the sideways part, and the lower right
  // one does without.
  for (const bool right : {false, true})
    for (const bool low : {false, true})
      c.place({.x = right ? w - 6 : 6, .y = low ? h - 6 : 6, .scale = low ? -1.0 : 1.0, .mirror = right != low},
              [&] { c.lines({{0, 14}, {0, 0}, {14, 0}}, false).stroke(Colour(0xE0BE78, 0.75), 2); });
}

// Along the lower edge of a hero's head: the troop's badge stands at its left end.
void nameBar(Canvas& c) {
  // The bar begins 12 from the left, so the badge at that end stands out beyond it.
  const double w = c.width(), h = c.height();
  c.box(12, 2, w - 14, h - 4, 5).fill(Colour(0x0C0806, 0.88)).stroke(Colour(0xA87C3C, 0.9), 1.2);
}

// What every line-up shows on its grid, in each window's own folder.
void addGrid(UiPictures& all, const std::string& folder) {
  // Added to whatever the list already holds. The folder is the sole difference between the sets.
  all.insert(all.end(), {{folder + "/bg_Grid", 110, 105, cell},
                         {folder + "/bar_NameInfo", 110, 30, nameBar},
                         {folder + "/levBg", 20, 22, panel(0x5A1A14, 0xE0BE78, 4, 0.92)}});
  // The grid has badges for seven kinds, three more than Family names.
  for (int family = 1; family <= 7; ++family)
    all.push_back({folder + "/troop_icon" + std::to_string(family), 30, 30, troopBadge(family)});
}

// The stakes: a heading on lacquer, rows below it.
void stakes(Canvas& c) {
  const double w = c.width();
  panel(0x1E1511, bronze::mid, 7, 0.96)(c);
  c.box(4, 4, w - 8, 36, 5).fill(down(0x8E2718, 0x4E130C));
  // The metal line lies across the lower edge of the heading, which ends at 40, and hides it.
  emboss(c, bronzeMetal, 1.1, [&](Canvas& rim) { rim.box(4, 39, w - 8, 2).fill(ink::black); });
}

// A war drum with two sticks: the fight begins with it.
void warDrum(Canvas& c) {
  // The drum's middle lies a little above that of the picture, which is 168 high; this leaves room
  // for the shadow below.
  const double m = c.width() / 2.0, y = 82;
  // Serves for the shadow alone and is not itself put on the canvas.
  Canvas body = c.blank();
  body.disc(m, y, 74).fill(ink::black);
  c.shadow(body, 0, 5, 6);
  c.disc(m, y, 74).fill(slanted(0xD8462C, 0x5A120C));
  emboss(c, goldMetal, 2, [&](Canvas& rim) {
    rim.disc(m, y, 71).stroke(ink::black, 6).disc(m, y, 55).stroke(ink::black, 4);
    // Twenty studs, 18 degrees apart, make a full circle. At 63 from the middle they fit between
    // the two rings, whose strokes leave 57 to 68 free.
    for (int i = 0; i < 20; ++i) rim.place({.x = m, .y = y, .turn = i * 18.0}, [&] { rim.disc(0, -63, 3.6).fill(ink::black); });
  });
  c.disc(m, y, 53).fill(Paint(Paint::radial, {{0, 0xFFF6DC}, {0.7, 0xE8CE98}, {1, 0xA87C4A}}));
  // The sticks are turned to either side around the drum's middle and so cross there. The words
  // come after them and stay readable.
  for (const bool right : {false, true})
    c.place({.x = m, .y = y, .turn = right ? 38.0 : -38.0}, [&] {
      c.box(-4, -26, 8, 96, 4).fill(across({{0, 0xC08A4E}, {1, 0x6A3A1C}})).stroke(Colour(0x2A140A), 1.6);
      c.oval(0, -30, 10, 13).fill(slanted(0xF06A4A, 0x8E1E16)).stroke(Colour(0x2A140A), 1.8);
    });
  lettering(c, "开 战", 40, m, y + 2, gilded(), 0);
}

// Who beats whom: the troop, an arrow, its prey; below it the one to beware of.
Draw restraint(int family, int prey, int hunter, const char* words, const char* warning) {
  // The words are kept as pointers, so they have to outlive the drawing function, as literals do.
  return [=](Canvas& c) {
    const double w = c.width();
    panel(0x1A1310, bronze::light, 7, 0.97)(c);
    // troopBadge paints from the corner of a canvas, so a badge gets a small one of its own and is
    // then put at its place in the row.
    const auto badge = [&](int kind, double x, double y, int side) {
      Canvas drawn(side, side);
      troopBadge(kind)(drawn);
      c.put(drawn, 1, CAIRO_OPERATOR_OVER, x, y);
    };
    // A row reads from left to right: the left troop beats the right one. The arrow takes 58 to
    // 92, between badges that end at 52 and begin at 96.
    const auto row = [&](double y, int left, int right, const char* text, const Colour& colour) {
      badge(left, 12, y, 40), badge(right, 96, y, 40);
      c.lines({{58, static_cast<float>(y + 16)},
               {76, static_cast<float>(y + 16)},
               {76, static_cast<float>(y + 9)},
               {92, static_cast<float>(y + 20)},
               {76, static_cast<float>(y + 31)},
               {76, static_cast<float>(y + 24)},
               {58, static_cast<float>(y + 24)}})
          .fill(colour)
          .stroke(gear::outline, 1.6);
      // The middle of the space right of the badges: 203 in a picture 270 wide.
      c.text(text, Font::text, 19, (146 + w - 10) / 2, y + 20).fill(silk::white);
    };
    // In the first row this troop is the winner on the left. In the second it stands on the right,
    // as the loser, behind its hunter.
    row(12, family, prey, words, 0x6FD08A);
    row(62, hunter, family, warning, 0xF0785A);
  };
}

// Three chevrons that point to the enemy, or back from him.
Draw lane(const Colour& lit, const Colour& deep, bool back, const char* word) {
  return [=](Canvas& c) {
    const double h = c.height();
    // To point back, the origin moves to the right edge and the drawing is mirrored, so the same
    // coordinates serve both ways. The word is painted outside this block, or it would be mirrored
    // as well.
    c.place({.x = back ? c.width() : 0.0, .mirror = back}, [&] {
      for (int i = 0; i < 3; ++i) {
        // The chevrons start at 58, 82 and 106, clear of the word, and the last tip reaches 138 of
        // 150.
        const float x = 58.f + i * 24, m = static_cast<float>(h / 2);
        c.lines({{x, 6}, {x + 14, 6}, {x + 32, m}, {x + 14, 2 * m - 6}, {x, 2 * m - 6}, {x + 18, m}})
            .fill(down(lit, deep))
            .stroke(Colour(0x140C0A, 0.9), 2.6);
      }
    });
    lettering(c, word, 25, back ? c.width() - 31 : 31, h / 2, down(0xFFFFFF, lit));
  };
}

void finger(Canvas& c) {
  const Paint skin = slanted(0xFFE8CC, 0xD89A68);
  const Colour edge = 0x4A2412;
  // Hand and cuff reach down to 116 in their own measure. Scaled by 0.84 that is about 97, which
  // fits the picture's 104.
  lift(c, {.x = 0, .y = 0, .scale = 0.84}, 3, [&](Canvas& to) {
    to.curve({{30, 60},
              {24, 12},
              {34, 4},
              {43, 12},
              {48, 44},
              {60, 40},
              {68, 46},
              {80, 44},
              {86, 54},
              {94, 56},
              {96, 74},
              {86, 98},
              {50, 102},
              {22, 78},
              {10, 62},
              {16, 54}})
        .fill(skin)
        .stroke(edge, 4);
    for (const float x : {60.f, 74.f, 87.f}) to.lines({{x, 50}, {x + 2, 64}}, false).stroke(edge, 3);
    // The cuff comes last and covers the lower edge of the hand.
    to.lines({{46, 100}, {88, 96}, {92, 112}, {48, 116}}).fill(slanted(0xD8462C, 0x6E1A12)).stroke(edge, 4);
  });
}

void note(Canvas& c) {
  const double w = c.width(), h = c.height();
  // The brown box shows as a border of 2 around the lighter one laid on it.
  c.box(2, 2, w - 4, h - 4, 10).fill(0x5A3A20);
  c.box(4, 4, w - 8, h - 8, 8).fill(0xF8EFD8);
  c.text("拖动武将，克制敌军！", Font::text, 21, w / 2, h / 2).fill(0x3A1E10);
}
}  // namespace

UiPictures lineUpPictures() {
  // The two hint lists must agree with each other: whoever is a troop's prey here names that troop
  // as its hunter where it has a hint of its own.
  UiPictures all{
      {"embattle/label_TitleReady", 240, 56, caption("备 战", 42, 8)},
      {"embattle/bg_PannelInfo", 60, 70, stakes},
      {"embattle/btn_OpenFight", 164, 168, warDrum},
      {"embattle/btn_Cavalry", 72, 72, troopBadge(riders)},
      {"embattle/btn_Archer", 72, 72, troopBadge(bows)},
      {"embattle/btn_Weapons", 72, 72, troopBadge(blades)},
      {"embattle/tips_Cavalry", 270, 114, restraint(riders, blades, spears, "骑兵克刀兵", "须防枪兵")},
      {"embattle/tips_Archer", 270, 114, restraint(bows, spears, blades, "弓兵克枪兵", "须防刀兵")},
      {"embattle/tips_Weapons", 270, 114, restraint(blades, bows, riders, "刀兵克弓兵", "须防骑兵")},
      {"embattle/guide_Finger", 90, 104, finger},
      {"embattle/guide_Note", 240, 48, note},
      {"embattle/icon_restrain", 150, 48, lane(0x8AF0A0, 0x1E8A4A, false, "克")},
      {"embattle/icon_restrained", 150, 48, lane(0xFFA080, 0xB02A1C, true, "危")},
      {"throughEmbattle/btn_OpenFight", 164, 168, warDrum},
      {"throughEmbattle/icon_restrain", 150, 48, lane(0x8AF0A0, 0x1E8A4A, false, "克")},
      {"throughEmbattle/icon_restrained", 150, 48, lane(0xFFA080, 0xB02A1C, true, "危")},
      {"arming/label_TitleDef", 180, 38, caption("城防布阵", 27)},
      {"arming/guide_Finger", 90, 104, finger},
      {"arming/guide_Note", 240, 48, note},
      {"battleContrast/label_TitleZRDB", 240, 56, caption("阵容对比", 40, 4)},
  };
  // These folders get the same grid pictures under the same names; a further window with a grid
  // needs its folder added here.
  for (const char* folder : {"embattle", "battleContrast", "arming", "throughEmbattle"}) addGrid(all, folder);
  return all;
}
