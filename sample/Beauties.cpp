/*
 * Paints the terrace where the beauties live, the pieces of the screens that show and train them,
 * and their portraits. beautiesPictures returns the pieces as a list of paths, sizes and closures
 * that paint later; beautyPortraits returns one image file for each row of the table of heroes.
 * The scenery is layered from back to front inside bay, which calls on pond, curtain and
 * bronzeBird, and pavilionView reuses it for a larger view. One pink, petal, runs through the
 * flowers, cloth and trimmings and ties the pictures together.
 */
#include "sample/Catalogue.h"
#include "sample/art/Emblems.h"
#include "sample/art/Fade.h"
#include "sample/art/Frames.h"
#include "sample/art/Gear.h"
#include "sample/art/Headline.h"
#include "sample/art/Noise.h"
#include "sample/art/Portrait.h"
#include "sample/art/Scenery.h"

// The Bronze Sparrow Terrace at dusk, and the beauties who live there.
namespace {
constexpr Colour petal = Accent::beauties, lacquerPost = 0x7A2A22;

void lotus(Canvas& c, double x, double y, double size, const Colour& colour) {
  // The outer petals come first and the upright one last, so each pair lies behind the next. A
  // petal is 22 units long, so size 20 draws it 22 px long.
  for (const double turn : {-64.0, 64.0, -34.0, 34.0, 0.0})
    c.place({.x = x, .y = y, .scale = size / 20, .turn = turn}, [&] {
      c.curve({{0, 2}, {-6, -8}, {0, -22}, {6, -8}})
          .fill(down(mix(colour, silk::white, 0.2), mix(colour, silk::white, 0.75)))
          .stroke(Colour(0x5A2038, 0.5), 0.9);
    });
}

// The pond under the evening sky, as wide as one likes; `y` is the far shore.
void pond(Canvas& c, double w, double y, double foot, uint32_t seed) {
  Dice dice(seed);
  c.box(0, y, w, foot - y).fill(down(0xE8A48C, 0x8A5A78, 0x3A3450));
  for (int i = 0; i < 40; ++i) {
    // One number sets both place and shape: the nearer a ripple is to the foot, the lower, longer
    // and thicker it gets, and the fainter.
    const double t = dice.unit(), at = y + 4 + t * (foot - y - 8);
    c.box(dice.between(-20, w), at, dice.between(14, 60) * (0.4 + t), 1 + t).fill(Colour(0xFFE0C0, 0.26 * (1 - t)));
  }
  for (int i = 0; i < 16; ++i) {
    // Here the depth grows with i instead of being rolled, so nearer leaves are painted over
    // farther ones. It runs from 0.12 to 0.945, and the leaf's half width from about 11.6 to 29.8
    // px.
    const double t = 0.12 + 0.055 * i, x = dice.between(24, w - 24), at = y + t * (foot - y), size = 9 + 22 * t;
    c.oval(x, at, size, size * 0.34).fill(slanted(0x6E9A7A, 0x24483E)).stroke(Colour(0x14261E, 0.6), 1);
    // Every third leaf bears a flower, drawn at once so that nearer leaves can still cover it. The
    // tint changes with the parity of i: 0 is petal, 3 the other pink, 6 petal again.
    if (i % 3 == 0) lotus(c, x + size * 0.3, at - size * 0.2, size * 0.8, i % 2 ? Colour(0xE88AA8) : petal);
  }
}

void curtain(Canvas& c, double from, double width, double top, double foot, bool mirrored) {
  // Drawn rightwards from its post; when mirrored, `from` is the right edge and the cloth spreads
  // to the left.
  c.place({.x = from, .mirror = mirrored}, [&] {
    const auto w = static_cast<float>(width), a = static_cast<float>(top), b = static_cast<float>(foot),
               knot = a + (b - a) * 0.56f;
    c.curve({{0, a}, {w, a}, {w * 0.92f, a + (b - a) * 0.25f}, {w * 0.34f, knot}, {w * 0.5f, b}, {0, b}})
        .fill(
            across({{0, mix(petal, ink::black, 0.3)}, {0.5, mix(petal, silk::white, 0.3).alpha(0.95)}, {1, petal.alpha(0.85)}}));
    // Folds above the knot run together towards 0.24 of the width, those below it spread again
    // from 0.2. The gold clasp comes last to hide where they meet.
    for (const float fold : {0.22f, 0.46f, 0.7f})
      c.brush({{w * fold, a}, {w * fold * 0.9f, a + (b - a) * 0.3f}, {w * 0.24f, knot}}, 3, Colour(0x4A1830, 0.55), 0.6, 0.3);
    for (const float fold : {0.16f, 0.34f}) c.brush({{w * 0.2f, knot + 6}, {w * fold, b}}, 3, Colour(0x4A1830, 0.5), 0.2, 0.6);
    c.box(0, knot - 5, w * 0.38, 10, 3).fill(sheen(goldMetal)).stroke(Colour(0x2A140A, 0.8), 1.2);
  });
}

void bronzeBird(Canvas& c) {  // 40 wide, on the origin
  c.curve({{-19, -8}, {-8, -15}, {4, -14}, {11, -22}, {17, -21}, {22, -17}, {15, -14}, {10, -4}, {-2, 0}, {-10, -3}})
      .fill(sheen(bronzeMetal))
      .stroke(gear::outline, 1.6);
  c.curve({{-4, -12}, {-16, -26}, {-24, -24}, {-12, -6}}).fill(sheen(goldMetal)).stroke(gear::outline, 1.4);
  c.disc(16, -18.4, 1.3).fill(0x1A0E0A);
}

// One bay of the terrace: its posts, half on either side, go on in the next one.
Draw bay(bool roofed) {
  return [roofed](Canvas& c) {
    // Most heights follow the canvas, so cards of 462 and 420 and the larger view share one
    // layout. At 462 the shore is at 231 and the rail at about 370; the eaves keep their size in
    // pixels.
    const double w = c.width(), h = c.height(), eaves = roofed ? 44 : 12, shore = h * 0.5, rail = h - h * 0.2;
    c.box(0, 0, w, h).fill(Paint(Paint::linear, {{0, 0x3A2C52}, {0.3, 0x9A5478}, {0.52, 0xF0AE88}, {1, 0x3A3450}}));
    c.disc(w / 2, shore - 6, w * 0.6).fill(round(Colour(0xFFE6B0, 0.75), Colour(0xFFC890, 0)));
    // The far ridge is drawn first, the near one lower and flatter in front of it. Thirteen points
    // make the crest, and a point on the shore at either end closes the shape. The absolute sine
    // gives rounded humps: at x = 2 the far ridge rises 10 + 34 × 0.985, about 43 px above the
    // shore.
    for (int ridge = 0; ridge < 2; ++ridge) {
      std::vector<Point> hills{{0, static_cast<float>(shore)}};
      for (int x = 0; x <= 12; ++x)
        hills.push_back({static_cast<float>(w * x / 12),
                         static_cast<float>(shore - 10 + ridge * 6 -
                                            std::abs(std::sin(x * (0.7 + ridge * 0.5) + ridge)) * (34 - ridge * 14))});
      hills.push_back({static_cast<float>(w), static_cast<float>(shore)});
      c.lines(hills).fill(ridge ? down(0x7A4A6E, 0xB0707E) : down(0xA8688A, 0xE09A90));
    }
    pond(c, w, shore, h, 12);
    for (const bool right : {false, true}) {
      // The clip keeps the cloth from showing above the eaves.
      c.box(0, eaves, w, h).clipped([&] { curtain(c, right ? w : 0, w * 0.19, eaves, h, right); });
      // Each edge carries half a post, 8 px wide. The right half ends in lacquerPost and the left
      // half begins with it, so two bays side by side show one post of 16 px, shaded evenly from
      // light to dark. Changing one gradient alone would open a seam.
      c.box(right ? w - 8 : 0, eaves - 4, 8, h - eaves + 4)
          .fill(right ? across({{0, 0xB04A38}, {1, lacquerPost}}) : across({{0, lacquerPost}, {1, 0x4A140F}}));
    }
    for (const double y : {rail, rail + h * 0.09})
      c.box(0, y, w, 7).fill(down(0xC85A42, 0x5A1A14)).stroke(Colour(0x1A0806, 0.7), 1);
    // The bars stand in the middle of ten equal parts, so the rhythm goes on across the joint. At
    // a width of 235 the last is centred 11.75 px before the edge and the first of the next bay
    // 11.75 px after it, the same 23.5 as between neighbours.
    for (int i = 0; i < 10; ++i) c.box((i + 0.5) * w / 10 - 2.5, rail + 7, 5, h * 0.09 - 7).fill(down(0xA8402E, 0x4A140F));
    c.box(0, rail + h * 0.09 + 7, w, h).fill(down(0x5A4048, 0x2A1C24));
    if (!roofed) return;
    c.box(0, 24, w, 24).fill(down(0x6E8A84, 0x24403E));
    // Thirteen ribs for twelve tiles: the first and last are cut in half by the edges and are made
    // whole by the bays next to them. The round tile ends sit midway between the ribs.
    for (int i = 0; i <= 12; ++i) c.box(i * w / 12 - 2, 24, 4, 24, 2).fill(down(0x9AB8B0, 0x36524E));
    for (int i = 0; i < 12; ++i) c.disc((i + 0.5) * w / 12, 47, 4.6).fill(sheen(bronzeMetal)).stroke(gear::outline, 1);
    c.box(0, 18, w, 8).fill(down(0xC8DAD0, 0x46625C));
    c.place({.x = w / 2, .y = 20, .scale = 0.62}, [&] { bronzeBird(c); });
  };
}

// Where one of them is trained: the same evening, and more of it.
void pavilionView(Canvas& c) {
  const double w = c.width(), h = c.height();
  // Calls the bay directly on this canvas, so it is laid out anew for these measures instead of
  // being stretched. The clip rounds its corners, which the rim then covers.
  c.box(0, 0, w, h, 6).clipped([&] { bay(true)(c); });
  emboss(c, bronzeMetal, 1.4, [&](Canvas& rim) { rim.box(2, 2, w - 4, h - 4, 6).stroke(ink::black, 3.4); });
}

// A flower of her own behind the ear, and what she holds.
template <Piece held, uint32_t colour, int petals>
void adorned(Sitter& s) {
  held(s);
  for (const auto& [x, y, size] : {std::tuple{-57.0, -46.0, 1.9}, {-64.0, -20.0, 1.2}})
    s.to.place({.x = x, .y = y, .scale = size}, [&] {
      for (int i = 0; i < petals; ++i)
        s.to.place({.turn = i * 360.0 / petals}, [&] {
          // Petals narrow as their number grows: the half width is 4.8 for five and 3 for eight,
          // so the ring stays about equally full.
          s.to.oval(0, -6.4, 24.0 / petals, 6.6)
              .fill(round(mix(colour, silk::white, 0.75), colour))
              .stroke(Colour(0x3A1420, 0.55), 0.8);
        });
      s.to.disc(0, 0, 2.6).fill(goldMetal.light).stroke(Colour(0x5A3A10, 0.6), 0.6);
    });
}

using namespace headgear;
using namespace weapon;
constexpr Colour pale = 0xF6DCC6;
// Sets what the beauties have in common, such as the robe, gold metal, fine brows and pale skin;
// the table gives what tells them apart.
constexpr Hero beauty(int id, Piece hair, Piece held, const Colour& cloth, const Colour& trim, Eyes eyes, double turn) {
  return {id,
          hair,
          beard::shaven,
          dress::robe,
          held,
          {cloth, trim, goldMetal},
          {eyes, Brows::fine, Nose::straight, 0.05, -0.6},
          {.woman = true, .skin = pale, .turn = turn}};
}
// The id names the portrait's file. The table has static storage, and the closures of
// beautyPortraits rely on that, since they refer to its rows.
constexpr Hero beauties[] = {
    beauty(18001, braids, adorned<cup, 0xFFC83A, 6>, 0xC0903A, 0xFFF0C0, Eyes::wide, 12),                 // 糜贞
    beauty(18002, ponytail, adorned<fan, 0xF4F8FF, 5>, 0x4E8A6E, 0xE0F0D0, Eyes::almond, 12),             // 步练师
    beauty(18003, loops, adorned<scroll, 0xA884F0, 8>, 0x54549A, 0xD8D0F0, Eyes::narrow, 12),             // 张春华
    beauty(18004, hairpin, adorned<lute, 0x7AC0F4, 5>, 0x5A8AAA, 0xD8E4E8, Eyes::hooded, 12),             // 蔡文姬
    beauty(18005, leaning, adorned<branch, 0xE8483E, 7>, 0xC0504A, 0xFFE0C8, Eyes::almond, 12),           // 大乔
    beauty(18006, buns, adorned<flute, 0xFF9AB4, 5>, 0xE08A86, 0xFFF0D8, Eyes::wide, 12),                 // 小乔
    beauty(18007, phoenix, adorned<weapon::lantern, 0xFFC4DC, 8>, 0x3E7A8A, 0xD0F0EC, Eyes::almond, 12),  // 甄宓
    beauty(18008, flowers, adorned<silkFan, 0xFF5A9A, 6>, 0xB04A8A, 0xFFB8C8, Eyes::narrow, 12),          // 貂蝉
};

// As dark as the colours of names need it.
Draw nameStrip(const Colour& colour) {
  return [colour](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(0, 0, w, h).fill(colour.alpha(0.9));
    for (const double y : {0.0, h - 1.6})
      c.box(0, y, w, 1.6).fill(across({{0, petal}, {0.5, mix(petal, silk::gold, 0.6)}, {1, petal}}));
  };
}

void padlock(Canvas& c) {
  // The scale leaves 4 px on either side: a width of 76 gives 0.68.
  lift(c, {.x = 4, .y = 2, .scale = (c.width() - 8) / 100.0}, 3, [](Canvas& lock) {
    lock.box(28, 8, 44, 56, 22).stroke(gear::outline, 15).stroke(0xD8DEE0, 9);
    // Starts at 42 while the shackle reaches down to 64, so it hides the lower part of that closed
    // ring and leaves an arch.
    lock.box(14, 42, 72, 52, 9).fill(slanted(0xF0C878, 0x7A4A20)).stroke(gear::outline, 4);
    lock.disc(50, 62, 8).fill(gear::outline).box(46.5, 62, 7, 20, 2).fill(gear::outline);
  });
}

Draw heart(bool beating) {
  return [beating](Canvas& c) {
    const float w = c.width(), h = c.height();
    // The points are fractions of the canvas, shared by both states, so a beating heart matches a
    // faded one exactly in outline.
    const std::vector<Point> shape{{w / 2, h - 4},         {w * 0.2f, h * 0.66f}, {4, h * 0.36f},         {w * 0.17f, h * 0.09f},
                                   {w * 0.38f, h * 0.09f}, {w / 2, h * 0.25f},    {w * 0.62f, h * 0.09f}, {w * 0.83f, h * 0.09f},
                                   {w - 4, h * 0.36f},     {w * 0.8f, h * 0.66f}};
    c.curve(shape).fill(beating ? slanted(0xFF8AA8, 0xA81E4A) : slanted(0xA88A96, 0x4A303C)).stroke(gear::outline, 5);
    c.curve(shape).stroke(beating ? silk::gold : silk::shade, 2.2);
    c.oval(w * 0.3, h * 0.27, w * 0.1, h * 0.08, -30).fill(Colour(0xFFFFFF, 0.55));
  };
}

// A gift on silk: a tap hands it over.
Draw favour(const char* words, const Draw& gift, const Colour& cloth) {
  return [=](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.box(3, 3, w - 6, h - 8, 12).fill(slanted(mix(cloth, silk::white, 0.12), mix(cloth, ink::black, 0.55)));
    c.oval(w / 2, h * 0.4, w * 0.42, h * 0.36).fill(round(Colour(0xFFF0C8, 0.7), Colour(0xFFE0A0, 0)));
    // At 0.96 the gift measures 96 px, and starting 48 left of the middle centres it.
    lift(c, {.x = w / 2 - 48, .y = 9, .scale = 0.96}, 4, gift);
    // Darkens the lower part, fading in from above, so the gilded words stay readable over the
    // gift and the silk.
    c.box(5, h - 50, w - 10, 40)
        .fill(Paint(Paint::linear, {{0, Colour(0x140608, 0)}, {0.4, Colour(0x140608, 0.7)}, {1, Colour(0x140608, 0.85)}}));
    emboss(c, goldMetal, 1.5, [&](Canvas& rim) { rim.box(4, 4, w - 8, h - 10, 11).stroke(ink::black, 3.6); });
    lettering(c, words, 25, w / 2, h - 29, gilded(), 3);
  };
}

void onwards(Canvas& c) {
  const float w = c.width(), h = c.height();
  c.lines({{4, h * 0.3f},
           {w * 0.55f, h * 0.3f},
           {w * 0.55f, 5},
           {w - 4, h / 2},
           {w * 0.55f, h - 5},
           {w * 0.55f, h * 0.7f},
           {4, h * 0.7f}})
      .fill(across({{0, mix(petal, ink::black, 0.3)}, {1, mix(petal, silk::white, 0.45)}}))
      .stroke(silk::gold, 2);
}

// Behind what she gives once she can be won over no further.
void bliss(Canvas& c) {
  const double w = c.width(), m = w / 2;
  c.disc(m, m, m - 4).fill(round(Colour(0xE87A9C, 0.5), Colour(0x7A2A4A, 0)));
  // Sixteen rays, 22.5 degrees apart, long and short by turns: on 480 px they reach about 226 and
  // 197. They start 90 from the middle, well under the dark disc of radius 149 drawn after them,
  // which hides their blunt inner ends.
  for (int i = 0; i < 16; ++i)
    c.place({.x = m, .y = m, .turn = i * 22.5}, [&] {
      const float reach = static_cast<float>(i % 2 ? m * 0.82 : m * 0.94);
      c.curve({{-16, -90}, {-24, -reach * 0.8f}, {0, -reach}, {24, -reach * 0.8f}, {16, -90}})
          .fill(down(mix(petal, silk::white, 0.35).alpha(0.4), petal.alpha(0.05)))
          .stroke(mix(petal, silk::gold, 0.5).alpha(0.35), 1.6);
    });
  c.disc(m, m, m * 0.62).fill(round(Colour(0x2A0E1A, 0.95), Colour(0x2A0E1A, 0.75))).stroke(mix(petal, silk::gold, 0.6), 2.4);
  c.disc(m, m, m * 0.58).stroke(mix(petal, silk::gold, 0.4).alpha(0.6), 1.2);
}

Draw manifold(int times) {
  return [times](Canvas& c) {
    const double w = c.width(), h = c.height();
    c.oval(w / 2, h / 2, w * 0.48, h * 0.46).fill(round(Colour(0xFF6A9A, 0.85), Colour(0xC02A5A, 0)));
    // The number is put before the words, so 3 reads 3倍恩宠.
    lettering(c, std::to_string(times) + "倍恩宠", 44, w / 2, h / 2, gilded(), 3);
  };
}
}  // namespace

UiPictures beautiesPictures() {
  const Colour soft = mix(petal, ink::black, 0.5), deep = 0x200E18;
  UiPictures all{
      {"bronzeStage/title/bronzeStage", headlineWidth(3), 44, headline(emblem::terrace, "铜雀台")},
      {"bronzeStage/title/beautyPalace", headlineWidth(3), 44, headline(emblem::terrace, "美人宫")},
      {"bronzeStage/title/beautyTrain", headlineWidth(4), 44, headline(emblem::terrace, "美人恩宠")},
      {"bronzeStage/card", 235, 462, bay(true)},
      {"bronzeStage/palaceCard", 235, 420, bay(true)},
      {"bronzeStage/ribbon", 235, 40, nameStrip(deep)},
      {"bronzeStage/lock", 76, 80, padlock},
      {"bronzeStage/btn_conquer", 140, 56, button("征 服", Look::red, 26)},
      {"bronzeStage/btn_palace", 150, 50, button("美人宫", Look::jade, 24)},
      {"bronzeStage/btn_conquerors", 180, 50, button("征服者名单", Look::jade, 22)},
      {"bronzeStage/firstConqueror", 200, 34, ribbon(soft, 0.95)},
      {"bronzeStage/title/conqueror", 160, 40, caption("征服者", 28)},
      {"bronzeStage/trained/view", 384, 470, pavilionView},
      {"bronzeStage/trained/leftHeart", 58, 54, heart(true)},
      {"bronzeStage/trained/rightHeart", 58, 54, heart(false)},
      {"bronzeStage/trained/updateProgressBarBG", 24, 26, groove()},
      {"bronzeStage/trained/updateProgressBar", 8, 14, filling(0xFF9AB8, 0xA82A58)},
      {"bronzeStage/trained/arrow", 84, 72, onwards},
      {"bronzeStage/trained/bliss", 480, 480, bliss},
      {"bronzeStage/trained/normalFavors", 220, 160, favour("珠玉之礼", gear::hairOrnament, mix(petal, lacquer::jade, 0.55))},
      {"bronzeStage/trained/seniorFavors", 220, 160, favour("稀世之礼", gear::pearl, mix(petal, lacquer::wine, 0.3))},
  };
  // Makes crit_2 to crit_5; the number in the path is the one painted on the picture.
  for (int times = 2; times <= 5; ++times)
    all.push_back({"bronzeStage/trained/crit_" + std::to_string(times), 260, 80, manifold(times)});
  return all;
}

FilePictures beautyPortraits() {
  FilePictures all;
  for (const Hero& one : beauties) {
    const std::string id = std::to_string(one.id);
    // The closure outlives the loop, yet may hold a reference: `one` is bound to a row of the
    // static table, not to a copy. Looping by value would leave it dangling.
    all.push_back({"card/" + id, id, 512, 512, [&one](Canvas& c) {
                     drawHero(c, one);
                     // Has to follow drawHero, since it thins out what is already painted. The
                     // figure stays whole down to y = 440 and dissolves to nothing at the lower
                     // edge, 512, so it has no hard cut there.
                     fade(c, [](double, double y) { return 1 - smooth(440, 512, y); });
                   }});
  }
  return all;
}
