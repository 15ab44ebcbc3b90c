/*
 * Describes the particle effects of skills as data: each effect is a list of layers and mostly a
 * length in seconds. Nine kinds of strike append their layers for a given force, using shared
 * makers for sparks, flash and dust. skillEffects runs every kind with every force, adds what is
 * seen at the feet of the striker and the target, and enters a few effects that stand alone.
 * Layers start by their own delay, so the delays and lives have to fit the length of their effect.
 */
#include "sample/Particles.h"

// What is seen of a skill on those it strikes. The number appears 0.2 s after its beginning: it is brightest then. Twelve can be
// hit at once, so that each takes 40 particles at most.
namespace {
// How hard a strike is: it sets the scale of the layers, the length of the effect and how often
// the main layer repeats.
struct Force {
  const char* name;
  double size, seconds;
  // At most 3, since steel and thunder look up a value for each wave in tables of three.
  int waves;
};
// The names become the ends of the effects' names. A longer strike needs its seconds: the third
// wave of fury starts at 0.4, or at 0.68 for thunder.
constexpr Force forces[] = {{"blow", 0.85, 0.45, 1}, {"skill", 1, 0.7, 2}, {"fury", 1.25, 1.1, 3}};
constexpr double pace = 0.2;  // between waves

constexpr Colour white = 0xFFFFFF;
// Angles start at the right and grow downwards, so 270 points up; the second number is the spread
// around it.
constexpr Span up{270, 14};

using Tint = std::array<Colour, 4>;
// Three strengths of one colour and then nothing, so that a particle fades out at the end of its
// life instead of vanishing at once.
Tint shown(const Colour& c, double first, double second, double third) {
  return {c.alpha(first), c.alpha(second), c.alpha(third), c.alpha(0)};
}

// Spreads in all directions. Reach, speed and first size grow with s, but the count does not: a
// caller who wants more sparks has to ask for them.
Layer sparks(int count, const Element& e, double s, double delay = 0.08) {
  return {.texture = "spark",
          .born = {count, 0.34, 0.06, delay},
          .area = {14 * s, 12 * s},
          .way = {{0, 180}, {190 * s, 80 * s}, 260},
          .size = {12 * s, 5 * s},
          .end = {3, 2},
          .tint = {white, e.light, e.deep, e.deep.alpha(0)},
          .shining = false};
}

Layer flash(const Element& e, double s, double delay = 0.06) {
  return {.texture = "star",
          .born = {1, 0.3, 0.1, delay},
          .size = {70 * s},
          .end = {120 * s},
          .tint = shown(mix(e.light, white, 0.5), 0.9, 0.8, 0.3),
          .turn = {10, 40}};
}

// The life comes from the caller, who works it out from the length of the strike so that delay and
// life together end just before it. For fire that is 0.1 + (seconds - 0.2), or 0.1 s before the
// end. A strike too short would leave no life at all.
Layer dust(int count, const Colour& c, double s, double delay, double life) {
  return {.texture = "smoke",
          .born = {count, life, 0.08, delay},
          .area = {34 * s, 5, 0, 26},
          .way = {up, {22, 12}},
          .size = {40 * s, 10},
          .end = {74 * s, 14},
          .tint = shown(c, 0.5, 0.4, 0.2),
          .spin = 60,
          .shining = false};
}

using Layers = std::vector<Layer>;

void steel(Layers& all, const Force& f) {
  // The middle angle of each cut. The second is the first turned by 180 degrees, so it comes back
  // from the other side.
  constexpr double ways[] = {-28, 152, 60};
  for (int i = 0; i < f.waves; ++i) {
    const double delay = i * pace;
    // Each cut sweeps 58 degrees, from 34 before its middle angle to 24 past it: the first goes
    // from -62 to -4.
    all.push_back({.texture = "slash",
                   .born = {1, 0.34, 0.1, delay},
                   .size = {92 * f.size},
                   .end = {156 * f.size},
                   .tint = shown(white, 0.7, 1, 0.7),
                   .shining = false,
                   .turn = {ways[i] - 34, ways[i] + 24}});
    all.push_back(sparks(7, element::steel, f.size, delay + 0.08));
  }
  // One flash serves the whole strike, while the sparks above come with each cut.
  all.push_back(flash(element::steel, f.size));
}

// A volley from where it was loosed, the upper left.
void arrow(Layers& all, const Force& f) {
  constexpr double falls = 52;  // degrees below the horizon
  for (int i = 0; i < f.waves; ++i) {
    const double delay = i * pace;
    // The volleys grow with the force: 5, 7 or 9 darts in each wave. They start up and to the
    // left, at -52 and -72, and keep the angle of their flight.
    all.push_back({.texture = "dart",
                   .born = {3 + 2 * f.waves, 0.26, 0.1, delay},
                   .area = {40 * f.size, 14, -52, -72},
                   .way = {{falls, 0}, {440, 40}},
                   .size = {62 * f.size, 8},
                   .end = {58 * f.size, 8},
                   .tint = shown(white, 1, 1, 1),
                   .shining = false,
                   .turn = {falls, falls}});
    // The start lies about 89 from the middle and a dart flies 440 a second, so it arrives after
    // 0.2 s. Change the start or the speed and this delay has to follow.
    all.push_back(sparks(6, element::arrow, f.size, delay + 0.2));
  }
  all.push_back(dust(3, 0x6A5238, f.size * 0.8, 0.2, f.seconds - 0.26));
}

// Lances drive through from the left, and hooves leave dust.
void charge(Layers& all, const Force& f) {
  for (int i = 0; i < f.waves; ++i) {
    const double delay = i * pace;
    // Each lance comes 16 higher than the one before: 12, -4, -20. From -46 at 330 a second it is
    // near the middle after 0.12 s, when its sparks start. Writing 12.0 makes the sum a double, as
    // the braces take no int that varies.
    all.push_back({.texture = "lance",
                   .born = {1, 0.34, 0.1, delay},
                   .area = {0, 0, -46, 12.0 - 16 * i},
                   .way = {{0, 0}, {330, 0}},
                   .size = {136 * f.size},
                   .end = {168 * f.size},
                   .tint = shown(white, 0.9, 1, 0.8),
                   .shining = false});
    all.push_back(sparks(7, element::charge, f.size, delay + 0.12));
  }
  all.push_back(dust(5, 0x8A6A48, f.size, 0, f.seconds - 0.1));
  all.push_back(flash(element::charge, f.size * 0.8, 0.1));
}

void fire(Layers& all, const Force& f) {
  // Each wave burns on a wider base, 22, 34 and then 46 times the size.
  for (int i = 0; i < f.waves; ++i)
    all.push_back({.texture = "tongue",
                   .born = {6, 0.42, 0.06, i * pace},
                   .area = {(22 + 12 * i) * f.size, 6, 0, 16},
                   .way = {up, {46, 16}},
                   .size = {34 * f.size, 8},
                   .end = {56 * f.size, 8},
                   .tint = shown(white, 0.9, 1, 0.75),
                   .shining = false});
  // Sparks and smoke are added once, outside the loop, so more waves bring more flames but no more
  // of these.
  all.push_back(sparks(12, element::fire, f.size));
  all.push_back(dust(3, 0x2A1C18, f.size, 0.1, f.seconds - 0.2));
}

void thunder(Layers& all, const Force& f) {
  constexpr double sides[] = {0, -24, 22};
  for (int i = 0; i < f.waves; ++i) {
    // Bolts keep their own pace: with a life of 0.32 s and a gap of 0.34 s, one is over before the
    // next. The third of fury starts at 0.68 and ends at about 1.0, within its 1.1 s.
    const double delay = i * 0.34;
    // The higher start for a larger force makes up for the larger bolt: at size 1 it is 26 - 78 =
    // -52.
    all.push_back({.texture = "bolt",
                   .born = {1, 0.32, 0.1, delay},
                   .area = {0, 0, sides[i], 26 - 78 * f.size},
                   .size = {64 * f.size},
                   .end = {66 * f.size},
                   .tint = shown(white, 1, 1, 0.5),
                   .shining = false});
    all.push_back(sparks(7, element::thunder, f.size, delay + 0.02));
  }
  all.push_back(flash(element::thunder, f.size));
}

void spell(Layers& all, const Force& f) {
  all.push_back(flash(element::spell, f.size));
  // Even waves shrink from 128 to 76 and odd ones grow from 60 to 128. The turns differ too: the
  // first goes from 0 to 130 degrees, the second stays at 40 and the third goes back from 80 to
  // -50.
  for (int i = 0; i < f.waves; ++i)
    all.push_back({.texture = "signs",
                   .born = {1, 0.42, 0.1, i * pace},
                   .size = {(128 - 68 * (i % 2)) * f.size},
                   .end = {(76 + 52 * (i % 2)) * f.size},
                   .tint = shown(white, 0.5, 1, 0.8),
                   .shining = false,
                   .turn = {i * 40.0, 130 - i * 90.0}});
  all.push_back(sparks(10, element::spell, f.size));
}

void poison(Layers& all, const Force& f) {
  // The bubbles start at the same size for every force, and just their end grows with it.
  for (int i = 0; i < f.waves; ++i)
    all.push_back({.texture = "bubble",
                   .born = {7, 0.4, 0.08, i * pace},
                   .area = {38 * f.size, 22, 0, 10},
                   .way = {up, {64, 30}},
                   .size = {14, 5},
                   .end = {32 * f.size, 11},
                   .tint = shown(white, 0.8, 1, 0.9),
                   .shining = false});
  // The vapour starts at once and lasts until 0.1 s before the end, so it fills the gaps between
  // waves.
  all.push_back(dust(5, element::poison.deep, f.size, 0, f.seconds - 0.1));
}

void healing(Layers& all, const Force& f) {
  for (int i = 0; i < f.waves; ++i)
    all.push_back({.texture = "leaf",
                   .born = {7, 0.42, 0.08, i * pace},
                   .area = {40 * f.size, 12, 0, 22},
                   .way = {up, {120, 40}},
                   .size = {14 * f.size, 3},
                   .end = {18 * f.size, 4},
                   .tint = shown(white, 0.6, 1, 0.9),
                   .spin = 120,
                   .shining = false});
  // The rays stand for nearly the whole strike, 0.33 s in a blow and 0.98 s in fury, while the
  // leaves come in waves.
  all.push_back({.texture = "ray",
                 .born = {5, f.seconds - 0.12, 0.1},
                 .area = {34 * f.size, 4, 0, -6},
                 .way = {{270, 0}, {20, 8}},
                 .size = {20, 6},
                 .end = {26, 6},
                 .tint = shown(element::healing.deep, 0.3, 0.7, 0.4)});
}

void stone(Layers& all, const Force& f) {
  // The speed grows with the force as well as the size, so heavier strikes throw their pieces
  // further.
  for (int i = 0; i < f.waves; ++i)
    all.push_back({.texture = "shard",
                   .born = {7, 0.42, 0.05, i * pace},
                   .area = {16 * f.size, 6, 0, 16},
                   .way = {{270, 60}, {230 * f.size, 70}, 760},
                   .size = {20 * f.size, 8},
                   .end = {15 * f.size, 6},
                   .tint = shown(white, 1, 1, 1),
                   .spin = 200,
                   .shining = false});
  all.push_back(dust(6, element::stone.deep, f.size, 0.02, f.seconds - 0.12));
  // No delay here: the flash belongs to the first impact.
  all.push_back(flash(element::stone, f.size * 0.8, 0));
}

// Around the feet of who begins a fury skill: power gathers from the ground.
Effect gathering(const Element& e) {
  // The ring shrinks from 190 to 80 and draws the eye inwards. It and the sparks are over before
  // the 0.55 s at the end.
  return {{{.texture = "groundRing",
            .born = {1, 0.42, 0.1},
            .area = {0, 0, 0, 24},
            .size = {190},
            .end = {80},
            .tint = {e.deep.alpha(0.2), e.deep, e.light, e.light.alpha(0)},
            .shining = false},
           {.texture = "spark",
            .born = {16, 0.4, 0.08},
            .area = {52, 16, 0, 22},
            .way = {up, {130, 50}},
            .size = {12, 5},
            .end = {4, 2},
            .tint = {e.deep.alpha(0), e.light, e.deep, e.deep.alpha(0)}}},
          0.55};
}

// The ring runs the other way from that of gathering, from 60 out to 188, at the same height below
// the middle.
Effect shaken(const Element& e) {  // the ground below a target
  return {{{.texture = "groundRing",
            .born = {1, 0.46, 0.1},
            .area = {0, 0, 0, 24},
            .size = {60},
            .end = {188},
            .tint = {e.light, e.deep, e.deep.alpha(0.7), e.dark.alpha(0)},
            .shining = false},
           {.texture = "glow",
            .born = {1, 0.4, 0.1},
            .area = {0, 0, 0, 24},
            .size = {120},
            .end = {150},
            .tint = shown(e.deep, 0.5, 0.4, 0.2)}},
          0.5};
}

// A word falls onto the field, rings it like a gong and is gone.
Effect toArms() {
  // The moment of impact. The falling word lives 0.25 s, a touch longer than this, so that no gap
  // shows before the resting word takes over. Both meet at size 290, upright and fully white;
  // change one and the other has to change with it. Sparks, ring and smoke wait for the same
  // moment.
  const double lands = 0.24;
  const Colour gold = silk::gold, fire = glow::fire;
  return {{{.texture = "toArms",
            .born = {1, 0.25, 0.1},
            .size = {720},
            .end = {290},
            .tint = {white.alpha(0), white.alpha(0.5), white, white},
            .shining = false,
            .turn = {-12, 0}},
           {.texture = "toArms",
            .born = {1, 1.0, 0.1, lands},
            .size = {290},
            .end = {316},
            .tint = {white, white, white, white.alpha(0)},
            .shining = false},
           {.texture = "spark",
            .born = {50, 0.8, 0.06, lands},
            .area = {110, 70},
            .way = {{0, 180}, {360, 190}, 300},
            .size = {16, 8},
            .end = {3, 2},
            .tint = {white, gold, fire, fire.alpha(0)}},
           {.texture = "ring", .born = {1, 0.6, 0.1, lands}, .size = {240}, .end = {820}, .tint = shown(gold, 0.9, 0.5, 0.2)},
           {.texture = "smoke",
            .born = {12, 0.9, 0.06, lands},
            .area = {150, 30, 0, 60},
            .way = {{0, 180}, {130, 60}},
            .size = {110, 30},
            .end = {240, 40},
            .tint = shown(0x5A3A28, 0.5, 0.4, 0.2),
            .spin = 40,
            .shining = false}},
          1.5};
}

// Light that streams in from the screen's right edge, behind the hero's great card.
Effect streaming() {
  // All that moves here flies to the left, at 180 degrees. Beams and glow start transparent, so
  // they do not pop in at the edge. No length is given, so the default of Effect stands.
  const Colour gold = 0xFFC24A, pale = 0xFFF0C0;
  return {{{.texture = "beam",
            .born = {44, 0.4},
            .area = {160, 220},
            .way = {{180, 0}, {1700, 600}},
            .size = {420, 200},
            .end = {620, 160},
            .tint = {pale.alpha(0), pale, gold, gold.alpha(0)}},
           {.texture = "spark",
            .born = {24, 0.7},
            .area = {80, 210},
            .way = {{180, 8}, {760, 260}},
            .size = {14, 7},
            .end = {4, 2},
            .tint = {pale, pale, gold, glow::fire.alpha(0)}},
           {.texture = "glow",
            .born = {3, 0.6},
            .size = {820, 60},
            .end = {900, 60},
            .tint = {gold.alpha(0), gold.alpha(0.35), gold.alpha(0.35), gold.alpha(0)}}}};
}

// The plate of a ladder's next gate has swung in.
Effect gong() {
  // The sparks live longest, 0.8 s, and set the least length the effect can have; it gets 1 s.
  const Colour gold = silk::gold;
  return {{{.texture = "ring", .born = {2, 0.6, 0.2}, .size = {80}, .end = {620}, .tint = shown(gold, 0.9, 0.6, 0.2)},
           {.texture = "star",
            .born = {1, 0.5, 0.1},
            .size = {160},
            .end = {330},
            .tint = shown(0xFFF6D0, 0.9, 0.7, 0.2),
            .turn = {0, 45}},
           {.texture = "spark",
            .born = {44, 0.8, 0.08},
            .area = {150, 30},
            .way = {{0, 180}, {260, 130}, 260},
            .size = {14, 7},
            .end = {3, 2},
            .tint = {white, gold, glow::fire, glow::fire.alpha(0)}}},
          1};
}
}  // namespace

NamedEffects skillEffects() {
  // One row for each kind. The colours are used for gathering and shaken alone, as the strikes
  // name their element themselves, so both places have to agree.
  constexpr struct {
    const char* name;
    Element colours;
    void (*strike)(Layers&, const Force&);
  } elements[] = {{"steel", element::steel, steel}, {"fire", element::fire, fire},       {"thunder", element::thunder, thunder},
                  {"spell", element::spell, spell}, {"poison", element::poison, poison}, {"healing", element::healing, healing},
                  {"stone", element::stone, stone}, {"arrow", element::arrow, arrow},    {"charge", element::charge, charge}};
  NamedEffects all{{"skill_20023", toArms()}, {"skill_20031", gong()}, {"skill_light", streaming()}};
  for (const auto& [name, colours, strike] : elements) {
    // Names are put together from kind and force, as in skill_steel_blow or skill_fire_shaken.
    // Renaming a row or a force renames the effects.
    const std::string kind = std::string("skill_") + name + "_";
    for (const Force& force : forces) {
      // The length is set first and the strike then fills the empty list of layers in place.
      Effect effect{{}, force.seconds};
      strike(effect.layers, force);
      all.emplace_back(kind + force.name, effect);
    }
    all.emplace_back(kind + "gathering", gathering(colours));
    all.emplace_back(kind + "shaken", shaken(colours));
  }
  // The 0.7 has to match the seconds in the two forces below, since the life of the dust is worked
  // out from those.
  Effect blast{{}, 0.7};  // of the demon king's hall
  // Two strikes fill the same list, so fire and stone play together. They read size, seconds and
  // waves, not the name.
  fire(blast.layers, {"", 1.5, 0.7, 2}), stone(blast.layers, {"", 1.3, 0.7, 1});
  // The same effect is entered under two names.
  all.emplace_back("skill_32700", blast), all.emplace_back("skill_001", blast);
  return all;
}
