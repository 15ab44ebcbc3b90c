/*
 * Draws the signs that lie over the alliance war's map and lists them with their names and sizes.
 * A drawing here is either a function that paints on a canvas or a maker that returns such a
 * function with its words and colours kept inside. warSignPictures gathers them into one list; the
 * painting itself happens when an entry's drawing is called with a canvas. Larger pieces grow in
 * layers: a black silhouette for the shadow, then the cloth, the metal rim and last the words. The
 * buttons' symbols keep to a fixed square and go through hudIcon, while badges and frames measure
 * themselves by their canvas.
 */
#include "sample/Scenes.h"
#include "sample/art/Emblems.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Icons.h"
#include "sample/art/Portrait.h"
#include "sample/art/Yard.h"

// What lies over the alliance war's map: the state of its cities and armies, and what a player can do there.
namespace {
// Gold and azure tell the two sides apart in titleBg, gold on the left and azure on the right.
constexpr Colour accent = Accent::war, gold = 0xE8B23C, azure = 0x6CBCE4, dark = 0x1A110D, crimson = 0xB4281A;
using gear::outline;

// Gives the dark end of a gradient: the larger the share, the nearer to black, so 0.74 is darker
// than 0.52 in titleBg.
Colour deep(const Colour& c, double much = 0.55) { return mix(c, ink::black, much); }

// Things that stand on one round button each, drawn on 100 × 100.
void wardShield(Canvas& c) {
  c.curve({{50, 4}, {72, 14}, {90, 16}, {88, 54}, {50, 96}, {12, 54}, {10, 16}, {28, 14}})
      .fill(sheen(goldMetal))
      .stroke(outline, 4.6);
  c.curve({{50, 17}, {66, 25}, {78, 26}, {76, 52}, {50, 81}, {24, 52}, {22, 26}, {34, 25}})
      .fill(slanted(0x8AD8B0, 0x1E5A48))
      .stroke(outline, 2.8);
  // Two open bars painted as one path. They stop 5 short of the inner shield, 22 to 76 against 17
  // to 81, so that green shows around the cross.
  c.lines({{50, 22}, {50, 76}}, false).lines({{27, 45}, {73, 45}}, false).stroke(0xFFE79A, 6);
}

void warDrum(Canvas& c) {
  // Legs and sticks come before the drum, whose body of radius 33 hides their inner ends: a leg
  // starts about 24 from the middle.
  for (const bool right : {false, true})
    c.place({.x = 50, .mirror = right}, [&] {
      // The same path is stroked twice, broad and dark, then narrower in its own colour. With 11
      // and 6 this leaves an edge of 2.5 on either side; the order must not change.
      c.lines({{-18, 74}, {-34, 96}}, false).stroke(outline, 11).stroke(0x8A4A2A, 6);
      c.lines({{-46, 8}, {-14, 34}}, false).stroke(outline, 10).stroke(0xE8C88A, 5.4);
      c.disc(-12, 36, 6.4).fill(0xF8E6B8).stroke(outline, 3);
    });
  // Three discs about one middle, largest first: the skin of 24 on the body of 33 leaves a red rim
  // 9 wide.
  c.disc(50, 58, 33).fill(slanted(0xE8503A, 0x7A1610)).stroke(outline, 4.4);
  c.disc(50, 58, 24).fill(slanted(0xFFF6DC, 0xD8B47C)).stroke(outline, 2.6);
  c.disc(50, 58, 8).fill(slanted(0xE8503A, 0x8A1A12));
}

// The returned drawing outlives this call. It copies the colour, though that came by reference,
// but of the sign it keeps just the pointer, so the text must live on as a literal does. The same
// holds for badge and sideSign.
Draw standard(const char* sign, const Colour& cloth) {
  return [=](Canvas& c) {
    c.lines({{22, 97}, {22, 6}}, false).stroke(outline, 11).stroke(0xD8A45A, 5.6);
    c.curve({{24, 13}, {50, 17}, {74, 10}, {94, 15}, {87, 40}, {94, 66}, {72, 62}, {50, 68}, {24, 64}})
        .fill(slanted(mix(cloth, silk::white, 0.25), deep(cloth, 0.4)))
        .stroke(outline, 4.4);
    c.text(sign, Font::title, 41, 58, 40).fill(0xFFF4C8);
    c.disc(22, 7, 6).fill(sheen(goldMetal)).stroke(outline, 2.8);
  };
}

void eye(Canvas& c) {
  c.curve({{3, 52}, {24, 27}, {50, 18}, {76, 27}, {97, 52}, {76, 75}, {50, 83}, {24, 75}})
      .fill(down(0xFFFFFF, 0xD4E0E4))
      .stroke(outline, 5);
  c.disc(50, 50, 25).fill(round(0xF0B040, 0x8A4A12)).stroke(outline, 4);
  c.disc(50, 50, 11).fill(0x14100E);
  c.disc(42, 41, 6).fill(0xFFFFFF);
}

void leaving(Canvas& c) {  // through the gate, where it is light
  c.lines({{14, 94}, {14, 26}, {38, 8}, {62, 26}, {62, 94}}).fill(slanted(0xB8784A, 0x5A2E1A)).stroke(outline, 4.6);
  c.lines({{24, 92}, {24, 34}, {38, 22}, {52, 34}, {52, 92}}).fill(down(0xFFF4C0, 0xF0A83C)).stroke(outline, 3);
  // The arrow comes last, as it starts inside the doorway at 34 and must pass over the gate's
  // right post, which ends at 62.
  c.lines({{34, 53}, {66, 53}, {66, 37}, {97, 62}, {66, 87}, {66, 71}, {34, 71}})
      .fill(slanted(0xFFFFFF, 0xC8D4D8))
      .stroke(outline, 4.6);
}

void camp(Canvas& c) {
  c.lines({{50, 18}, {50, 2}}, false).stroke(outline, 8).stroke(0xD8A45A, 4);
  c.lines({{52, 2}, {78, 9}, {52, 17}}).fill(slanted(0xF06A4A, 0x9C2A1C)).stroke(outline, 3);
  c.lines({{50, 18}, {96, 90}, {4, 90}}).fill(slanted(0xFFF2D2, 0xB08850)).stroke(outline, 4.8);
  // Half-clear shade over the tent's right side gives it a second face; the opening is drawn
  // afterwards and so stays unshaded by it.
  c.lines({{50, 18}, {96, 90}, {66, 90}}).fill(Colour(0x5A3420, 0.5));
  c.lines({{50, 42}, {66, 90}, {34, 90}}).fill(0x3A2018).stroke(outline, 3);
  // The band is broken from 34 to 66 to leave the opening free, which is about 27 wide at this
  // height.
  c.lines({{6, 82}, {34, 82}}, false).lines({{66, 82}, {93, 82}}, false).stroke(0xC8452B, 6);
}

// A small sign of a stratagem that works in a city.
Draw stratagem(int kind, const Colour& field) {
  return [=](Canvas& c) {
    // Coordinates are fixed for a picture of 26 × 26, with its middle at 13.
    c.disc(13, 13, 12).fill(slanted(mix(field, silk::white, 0.25), deep(field, 0.35))).stroke(0x140C0A, 1.6);
    c.disc(13, 13, 10.6).stroke(Colour(0xFFF0C8, 0.75), 1);
    // The kind merely chooses a path, a shield, a flame-like drop or a flag; the strokes after the
    // three tests paint it. A new kind needs a path of its own here.
    if (kind == 1) c.curve({{13, 5}, {16.5f, 6.8f}, {19.5f, 7}, {19, 13.5f}, {13, 20.5f}, {7, 13.5f}, {6.5f, 7}, {9.5f, 6.8f}});
    if (kind == 2) c.curve({{13, 20.5f}, {8, 17}, {8, 12}, {11, 9.5f}, {12, 4.5f}, {16, 8.5f}, {18.5f, 13}, {17.5f, 18}});
    if (kind == 3) c.lines({{8, 21}, {8, 5}, {19.5f, 5}, {17, 9.5f}, {19.5f, 14}, {10, 14}, {10, 21}});
    // Stroke before fill: the fill covers the inner half of the line, so 1.2 of its 2.4 remains as
    // an edge and the small sign keeps its full shape.
    c.stroke(Colour(0x1A0C08, 0.85), 2.4).fill(down(0xFFFFFF, 0xF6DCA0));
  };
}

// A word on lacquer that tells how things stand.
Draw badge(const char* words, const Colour& field, double size) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    // The silhouette serves just to cast the shadow; the visible box is painted over it with the
    // same measures, and both must change together.
    Canvas body = c.blank();
    body.box(3, 3, w - 6, h - 7, h / 2).fill(ink::black);
    c.shadow(body, 0, 2, 2);
    c.box(3, 3, w - 6, h - 7, h / 2)
        .fill(Paint(Paint::linear, {{0, mix(field, silk::white, 0.22)}, {0.5, field}, {1, deep(field)}}));
    // Black marks where the metal goes; its shades come from the metal that is passed in.
    emboss(c, goldMetal, 1, [&](Canvas& rim) { rim.box(3, 3, w - 6, h - 7, h / 2).stroke(ink::black, 2.2); });
    // Half a unit above the canvas's middle is the middle of the box: 3 + (h - 7) / 2, which gives
    // 15.5 for a height of 32.
    lettering(c, words, size, w / 2, h / 2 - 0.5, down(0xFFFFFF, 0xFFE9B0), 1);
  };
}

// A city under siege: arrows close in from all around.
void siege(Canvas& c) {
  const double x = c.width() / 2.0, y = c.height() / 2.0;
  Canvas all = c.blank();
  // Eight arrows on an ellipse. They are drawn pointing right, so the half turn aims them inwards:
  // on 128 × 88 the first stands at 107, 44 with its tip at 90.
  for (int turn = 0; turn < 360; turn += 45) {
    const double a = turn * 0.0174533;
    all.place({.x = x + std::cos(a) * (x - 21), .y = y + std::sin(a) * (y - 19), .turn = turn + 180.0}, [&] {
      all.lines({{-15, -4.6f}, {1, -4.6f}, {1, -11}, {17, 0}, {1, 11}, {1, 4.6f}, {-15, 4.6f}, {-9, 0}})
          .stroke(0x2A0806, 4)
          .fill(down(0xFF9A5A, 0xD8301A))
          .stroke(0xFFE2A8, 1.2);
    });
  }
  // The arrows are made opaque on their own layer and faded together, so that their edges don't
  // show through their fills.
  c.put(all, 0.78);
}

// Its size of 14 must agree with the constant dot in WarPlan::way, which takes off half of it to
// set the middle on the road.
void dot(Canvas& c) {
  c.disc(7, 7, 5.8).fill(Colour(0x2A1206, 0.9));
  c.disc(7, 7, 4.4).fill(round(0xFFFFE8, 0xFFC23A));
}

// An army's head: an oval frame whose point stands on the road.
Draw headFrame(const Metal& metal, const Colour& field) {
  return [=](Canvas& c) {
    // On 72 × 88 the oval's middle is 36, 36 and the point ends at 85.
    const float m = c.width() / 2.f, y = 36, foot = c.height() - 3.f;
    // Shadow and metal share this one outline. The triangle's upper side at y + 26 lies inside the
    // oval, which reaches about y + 30 there, so no gap opens between them.
    const auto shape = [&](Canvas& to) -> Canvas& {
      return to.lines({{m - 13, y + 26}, {m, foot}, {m + 13, y + 26}}).oval(m, y, 32, 33);
    };
    Canvas body = c.blank();
    shape(body).fill(ink::black);
    c.shadow(body, 0, 1.5, 2, Colour(0x000000, 0.7));
    emboss(c, metal, 1.8, [&](Canvas& rim) { shape(rim).fill(ink::black); });
    // The field is smaller than the metal oval, 28.4 by 30 against 32 by 33, and so leaves a ring
    // of 3 to 3.6.
    c.oval(m, y, 28.4, 30).fill(slanted(mix(field, silk::white, 0.15), deep(field))).stroke(0x140C0A, 1.6);
  };
}

Draw lord(int hero) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    Canvas face = c.blank();
    drawFace(face, heroOf(hero));
    c.oval(w / 2, h / 2, w / 2 - 2, h / 2 - 2).clipped([&] { c.put(face); });
    // The edge is stroked after the clip has ended, or its outer half would be cut away. It
    // reaches 1.3 beyond the oval, within the margin of 2.
    c.oval(w / 2, h / 2, w / 2 - 2, h / 2 - 2).stroke(0x120A08, 2.6);
  };
}

void portraitFrame(Canvas& c) {
  const double w = c.width(), h = c.height(), x = w / 2, y = 57;
  c.box(2, 2, w - 4, h - 4, 12).fill(slanted(mix(accent, ink::black, 0.35), mix(accent, ink::black, 0.8)));
  emboss(c, bronzeMetal, 1.3, [&](Canvas& rim) {
    rim.box(2.5, 2.5, w - 5, h - 5, 11).stroke(ink::black, 3);
    // Frets sit in the two upper corners; the right one is the left one mirrored, at 104 on a
    // width of 112.
    for (const bool right : {false, true})
      rim.place({.x = right ? w - 8 : 8.0, .y = 8, .mirror = right}, [&] { cornerFret(rim, 13); });
  });
  c.oval(x, y, 46, 51).fill(0x120A08);
  emboss(c, goldMetal, 1.8, [&](Canvas& rim) { rim.oval(x, y, 45, 50).stroke(ink::black, 4.6); });
}

Draw sideSign(const char* word, const Colour& field) {
  return [=](Canvas& c) {
    const double m = c.width() / 2.0;
    Canvas body = c.blank();
    body.disc(m, m, m - 3).fill(ink::black);
    c.shadow(body, 0, 1.5, 1.5);
    c.disc(m, m, m - 3).fill(slanted(mix(field, silk::white, 0.25), deep(field, 0.5)));
    // The ring spans m - 5.5 to m - 2.5 and so covers the disc's edge at m - 3.
    emboss(c, goldMetal, 1.2, [&](Canvas& rim) { rim.disc(m, m, m - 4).stroke(ink::black, 3); });
    lettering(c, word, m * 1.02, m, m, down(0xFFFFFF, 0xFFF0C8));
  };
}

void nameBg(Canvas& c) {  // dark silk between two threads
  const double w = c.width(), h = c.height();
  // Starting at 0.5, a line of width 1 fills whole pixels and stays sharp.
  c.box(0.5, 0.5, w - 1, h - 1, 5).fill(Colour(0x170E0B, 0.84)).stroke(Colour(0x000000, 0.6), 1);
  c.box(2, 2, w - 4, h - 4, 4).stroke(Colour(0xC08A4A, 0.75), 1.2);
}

// The two sides' banners meet; the numbers of their alliances stand on calm silk.
void titleBg(Canvas& c) {
  // On 440 × 58 the cloth runs from 7 to 49 and the halves meet at 220.
  const float w = c.width(), h = c.height(), m = w / 2, top = 7, low = h - 9;
  Canvas body = c.blank();
  const auto half = [&](Canvas& to) -> Canvas& {
    return to.lines({{3, top}, {m, top}, {m, low}, {3, low}, {15, (top + low) / 2}});
  };
  for (const bool right : {false, true}) {
    const Colour cloth = right ? azure : gold;
    // Both halves are drawn as a left one; the right starts from the far edge and is mirrored, so
    // its notched end also points outwards.
    body.place({.x = right ? w : 0.0, .mirror = right}, [&] {
      half(body).fill(across({{0, deep(cloth, 0.52)}, {0.55, deep(cloth, 0.74)}, {1, deep(cloth, 0.6)}}));
      for (const float y : {top + 1.4f, low - 1.4f})
        body.box(5, y - 1.2, m - 5, 2.4).fill(across({{0, cloth}, {1, deep(cloth, 0.3)}}));
      body.lines({{4, top + 1}, {16, (top + low) / 2}, {4, low - 1}}, false).stroke(cloth, 2);
    });
  }
  // The halves are joined on one layer first, so the shadow belongs to the whole banner and none
  // falls along the seam.
  c.shadow(body, 0, 2, 2.5).put(body);
  for (const bool right : {false, true})  // each flag leans over the other's pole
    lift(c, {.x = m, .y = h / 2.0, .mirror = right}, 1.5, [&](Canvas& to) {
      const Colour cloth = right ? azure : gold;
      to.lines({{16, 24}, {-26, -24}}, false).stroke(outline, 5).stroke(0xC08A4A, 2.6);
      to.curve({{-26, -23}, {-40, -21}, {-55, -24}, {-50, -13}, {-54, -2}, {-36, 0}, {-10, -4}})
          .fill(slanted(mix(cloth, silk::white, 0.3), deep(cloth, 0.3)))
          .stroke(outline, 1.8);
    });
  // Covers the place where the poles cross. Its height, h / 2 - 1, is the middle of the cloth, (7
  // + h - 9) / 2.
  c.disc(m, h / 2 - 1, 24).fill(ink::black);
  c.disc(m, h / 2 - 1, 23).fill(slanted(0xD8442A, 0x5A120C));
  emboss(c, goldMetal, 1.5, [&](Canvas& rim) { rim.disc(m, h / 2 - 1, 23).stroke(ink::black, 3.6); });
  lettering(c, "战", 28, m, h / 2 - 1, gilded());
}

// The city stays to be seen in its middle.
void circle(Canvas& c) {
  const float m = c.width() / 2.f, out = m - 3, in = m - 49;
  Canvas ring = c.blank();
  // One broad stroke makes the ring: on 190 it has radius 69 and width 46, so it covers 46 to 92
  // and leaves the middle open.
  ring.disc(m, m, (out + in) / 2).stroke(0x1C120C, out - in);
  c.put(ring, 0.66);
  Canvas rim = c.blank();
  emboss(rim, bronzeMetal, 1.1, [&](Canvas& to) {
    for (const float radius : {out - 1, in + 1}) to.disc(m, m, radius).stroke(ink::black, 2.6);
  });
  // Twelve diamonds, 30 degrees apart. Starting at 15 keeps them off the straight up, down and
  // sideways directions.
  for (int turn = 15; turn < 360; turn += 30)
    rim.place({.x = m, .y = m, .turn = static_cast<double>(turn)},
              [&] { rim.lines({{0, 4 - out}, {3, 9 - out}, {0, 14 - out}, {-3, 9 - out}}).fill(Colour(0xE0BE78, 0.7)); });
  c.put(rim, 0.9);
}
}  // namespace

// An entry holds name, width, height and drawing. Drawings with fixed coordinates, such as dot and
// stratagem, need the size given here.
UiPictures warSignPictures() {
  const Colour jade = 0x2E7A5E, red = 0x9C2A1C, blue = 0x2C5A86, umber = 0x7A4E26, violet = 0x5A3A7A, slate = 0x44505E;
  UiPictures all{{"allianceBattleProceed/battling", 84, 32, badge("交战中", crimson, 19)},
                 {"allianceBattleProceed/planBattle", 84, 32, badge("备战中", 0x9A6A1E, 19)},
                 {"allianceBattleProceed/attkIcon", 36, 36, icon("fight")},
                 {"allianceBattleProceed/arrow", 128, 88, siege},
                 {"allianceBattleProceed/dot", 14, 14, dot},
                 {"allianceBattleProceed/headBg", 72, 88, headFrame(goldMetal, accent)},
                 {"allianceBattleProceed/headBg2", 72, 88, headFrame({0x123A5A, 0x2C78A8, 0x6CBCE4, 0xB8E8FF, 0xFFFFFF}, blue)},
                 {"allianceBattleProceed/portraitBg", 112, 116, portraitFrame},
                 {"allianceBattleProceed/head_attk", 40, 40, sideSign("攻", 0xC88A1E)},
                 {"allianceBattleProceed/head_def", 40, 40, sideSign("守", 0x3A8AC0)},
                 {"allianceBattleProceed/moving", 110, 34, badge("行军中", jade, 21)},
                 {"allianceBattleProceed/queuing", 110, 34, badge("排队中", 0x9A6A1E, 21)},
                 {"allianceBattleProceed/standing", 110, 34, badge("驻守中", blue, 21)},
                 {"allianceBattleProceed/fighting", 110, 34, badge("交战中", crimson, 21)},
                 {"allianceBattleProceed/nameBg", 28, 26, nameBg},
                 {"allianceBattleProceed/infoBg", 32, 32, panel(dark, mix(accent, silk::sand, 0.3), 6, 0.62)},
                 {"allianceBattleProceed/titleBg", 440, 58, titleBg},
                 {"allianceBattleProceed/circleBg", 190, 190, circle}};
  // Both sides get the same three signs and differ in the field's colour, red for attk and green
  // for def.
  for (int kind = 1; kind <= 3; ++kind) {
    all.push_back({"allianceBattleProceed/attk_" + std::to_string(kind), 26, 26, stratagem(kind, 0xC8301E)});
    all.push_back({"allianceBattleProceed/def_" + std::to_string(kind), 26, 26, stratagem(kind, 0x2E9A74)});
  }
  // The first pair is spelt out to fix the list's type; the others are converted to it.
  for (const auto& [portrait, hero] : {std::pair{"1", 19100}, {"2", 19200}, {"3", 10050}, {"4", 10027}})
    all.push_back({std::string("allianceBattleProceed/portrait_") + portrait, 88, 98, lord(hero)});
  // Rows that name no side get 68. The last five are larger, at 78.
  const struct {
    const char *picture, *word;
    Colour field;
    Draw thing;
    int side = 68;
  } buttons[] = {{"buff_1", "坚守", jade, wardShield},
                 {"buff_2", "振奋", umber, warDrum},
                 {"buff_3", "募兵", blue, standard("兵", 0xC8452B)},
                 {"attackBtn", "攻击", red, iconSign("fight")},
                 {"lookBtn", "查看", slate, eye},
                 {"plotBtn", "计谋", violet, gear::featherFan},
                 {"callBtn", "号召", umber, gear::horn},
                 {"moveBtn", "移动", jade, [](Canvas& c) { gear::horse(c, {0xB06A34, 0x3A1E12}); }},
                 {"chatBtn", "聊天", jade, emblem::talk, 78},
                 {"quitBtn", "退出", umber, leaving, 78},
                 {"barrackBtn", "兵营", slate, camp, 78},
                 {"donateBtn", "捐献", red, emblem::purse, 78},
                 {"introduceBtn", "规则", blue, [](Canvas& c) { gear::strips(c, "规则"); }, 78}};
  // The prefix is made a std::string first, since two plain character pointers can't be added.
  for (const auto& [picture, word, field, thing, side] : buttons)
    all.push_back({std::string("allianceBattleProceed/btn/") + picture, side, side, hudIcon(word, field, thing)});
  return all;
}
