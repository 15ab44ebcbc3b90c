/*
 * Describes the game's sounds as code: each row holds a name, a length and a function that plays
 * notes and noises onto a Tape at given times. Melodies are strings which sing turns into start
 * times, steps and lengths, and tone turns a step into a frequency. The calm and battle functions
 * build whole pieces from such strings, with a line of roots below. The row's length is stated
 * apart from the notes, so the two must be changed together.
 */
#include "sample/Sounds.h"

#include <cmath>
#include <string_view>

namespace {
// The five tones of the old scale, counted on through the octaves from D.
double tone(int step, double base = 293.66) {
  // Semitones above the base within one octave. Step 6 is one octave and index 1, so 14 semitones
  // up: about 659 Hz from 293.66.
  constexpr int scale[] = {0, 2, 4, 7, 9};
  // Rounds down and not towards zero, since steps can be negative. Step -1 gives octave -1 and
  // index 4, three semitones below the base; plain integer division would give index -1 and read
  // outside the array.
  const int octave = static_cast<int>(std::floor(step / 5.0));
  return base * std::pow(2, octave + scale[step - octave * 5] / 12.0);
}

// A melody is written a letter a beat: 'a' is the lowest tone, '-' lets the last one ring.
template <class Play>
void sing(std::string_view notes, double beat, Play play) {
  for (size_t i = 0; i < notes.size(); ++i) {
    // A dash was already counted into the note before it, and a space is a beat of silence that
    // also ends the note. Both still take up their beat, so leading dashes delay the first note.
    if (notes[i] == '-' || notes[i] == ' ') continue;
    size_t end = i + 1;
    while (end < notes.size() && notes[end] == '-') ++end;
    // The letter c is step 0, which makes a step -2. With a beat of 0.5, "c--e" plays c at 0 for
    // 1.5 and e at 1.5 for 0.5.
    play(i * beat, notes[i] - 'a' - 2, static_cast<double>(end - i) * beat);
  }
}

void accompany(Tape& tape, std::string_view roots, double beat, double strength) {  // a root for every four beats
  for (size_t i = 0; i < roots.size(); ++i)
    for (int k = 0; k < 4; ++k) {
      constexpr int rise[] = {0, 3, 5, 3};
      // Roots count from a as step 0, unlike melodies, where c is 0. The base is two octaves
      // lower. Over a root of a the four plucks are the base, a fifth above, the octave and the
      // fifth again, with the first one stressed.
      tape.pluck((i * 4 + k) * beat, tone(roots[i] - 'a' + rise[k], 73.42), strength * (k ? 0.6 : 1), 3);
    }
}

void calm(Tape& tape, std::string_view melody, std::string_view answer, std::string_view roots, double beat) {
  // Plucked notes fade in a fixed time and ignore the written length. The flute holds its notes
  // 0.25 longer than written, so they overlap what follows.
  sing(melody, beat, [&](double at, int step, double) { tape.pluck(at, tone(step), 0.55, 3.2); });
  sing(answer, beat, [&](double at, int step, double length) { tape.flute(at, tone(step), 0.5, length + 0.25); });
  accompany(tape, roots, beat, 0.4);
  tape.room(0.7);
}

// The pieces and the lengths of their rows share these, so a new tempo changes both at once.
constexpr double cityBeat = 0.5, battleBeat = 0.25;

void city(Tape& tape) {
  // The melody has 128 beats and the 32 roots cover four each, which agrees with the 128 beats in
  // the row of city_bgm.
  calm(tape,
       "h---gfe-g-------f-e-de--c-------e-f-g-h-j---h-g-f---e-f-g-------"
       "h---j-h-g---f-e-g---f-e-d---c---e---f-g-h---g-f-e-d-c-d-c-------",
       "--------------------------------------------------------c---d-e-"
       "g-------f-------e-------g-------h-------g---f---e-------c-------",
       "aaddccaaaaddeeaaaaddccddaaccddaa", cityBeat);
}

void opening(Tape& tape) {
  calm(tape, "c---e---g---f-e-d---f---e-------h---g---f---e-d-c---d---c-------",
       "----------------g-------h-------j---h---g-------f---e---c-------", "aaccddaaffddccaa", 0.62);
  // Eight strokes, one for every eight beats, cover the 64 beats of the piece. The 0.62 is the
  // same beat as in the call above and in the newplayer row; all must agree. The drum is added
  // after calm has made its room call.
  for (int bar = 0; bar < 8; ++bar) tape.drum(bar * 8 * 0.62, 58, 0.3, 0.8);
}

void battle(Tape& tape, std::string_view melody, std::string_view roots, double weight) {
  for (size_t beat = 0; beat < melody.size(); ++beat) {
    const double at = beat * battleBeat;
    // In each group of eight the low drum falls on beats 0, 3 and 6, and the higher, softer one on
    // 2 and 6, so both sound on 6. The wood fills the odd beats. The melody's length, not the
    // roots', decides how long this goes on.
    if (beat % 8 == 0 || beat % 8 == 3 || beat % 8 == 6) tape.drum(at, 62, weight, 0.45);
    if (beat % 4 == 2) tape.drum(at, 118, weight * 0.5, 0.18);
    if (beat % 2) tape.wood(at, 900, 0.12);
  }
  sing(melody, battleBeat, [&](double at, int step, double length) {
    tape.pluck(at, tone(step), 0.6, 1.2);
    // Five steps are one octave in this scale, so the flute doubles the melody an octave lower.
    tape.flute(at, tone(step - 5), 0.28, length);
  });
  // Here a root lasts eight beats, twice as long as in accompany, and is repeated on one tone with
  // a stress on every fourth beat. Sixteen roots fill 128 beats.
  for (size_t i = 0; i < roots.size(); ++i)
    for (int k = 0; k < 8; ++k) tape.pluck((i * 8 + k) * battleBeat, tone(roots[i] - 'a', 73.42), k % 4 ? 0.28 : 0.5, 0.6);
  tape.room(0.35);
}

void run(Tape& tape, std::string_view notes, double beat, double strength) {
  // Quick runs use a base an octave above the melodies and a short ring; the written length of a
  // note isn't used.
  sing(notes, beat, [&](double at, int step, double) { tape.pluck(at, tone(step, 587.33), strength, 1.4); });
}

// What the elements sound like when they strike: at once, since each is played at the moment of contact.
std::vector<SoundRow> hits() {
  return {
      {"skill_steel", 0.5, false, 0.5,
       [](Tape& t) {
         t.drum(0, 150, 0.9, 0.12), t.bell(0, 2350, 0.7, 0.4), t.bell(0.004, 3120, 0.4, 0.3), t.rush(0, 0.7, 0.14, 5200, 1400);
       }},
      {"skill_arrow", 0.5, false, 0.5,
       [](Tape& t) {
         // Commas join the calls into one statement, so both belong to the loop without braces.
         // The wood falls from 360 to 315 to 261 while its strength drops from 1 to 0.8 to 0.56.
         for (const double at : {0.0, 0.05, 0.11}) t.wood(at, 360 - at * 900, 1 - at * 4), t.drum(at, 190, 0.7, 0.06);
         t.rush(0, 0.5, 0.1, 4200, 1600), t.bell(0.004, 1480, 0.18, 0.2);
       }},
      {"skill_charge", 0.8, false, 0.52,
       [](Tape& t) {
         t.drum(0, 92, 1, 0.2), t.bell(0, 1760, 0.5, 0.35), t.rush(0, 0.8, 0.2, 2600, 600);
         for (const double at : {0.1, 0.17, 0.3, 0.37}) t.drum(at, 128, 0.55, 0.09), t.wood(at, 260, 0.3);
       }},
      {"skill_fire", 0.9, false, 0.5,
       [](Tape& t) { t.drum(0, 82, 1, 0.3), t.rush(0, 1, 0.2, 1800, 700), t.rush(0.06, 0.9, 0.8, 900, 260); }},
      {"skill_thunder", 1.2, false, 0.55,
       [](Tape& t) {
         t.drum(0, 46, 1, 0.7), t.rush(0, 1.4, 0.09, 4800, 2400), t.rush(0.05, 1, 0.4, 1600, 300),
             t.rush(0.2, 0.7, 0.9, 420, 120);
       }},
      {"skill_spell", 1, false, 0.45,
       [](Tape& t) {
         t.drum(0, 98, 0.6, 0.2), t.bell(0, 622, 0.8, 0.9), t.bell(0.05, 880, 0.5, 0.8), t.rush(0.02, 0.4, 0.6, 3000, 500),
             t.room(0.4);
       }},
      {"skill_poison", 0.8, false, 0.42,
       [](Tape& t) {
         t.drum(0, 170, 0.8, 0.1), t.rush(0, 0.6, 0.5, 2400, 500);
         // The multiplication and the remainder come before the sum: the pitches go 260, 313, 366,
         // 419, 282 and so on. They jump about as if by chance yet are the same each time.
         for (int i = 0; i < 9; ++i) t.drum(0.05 + i * 0.06, 260 + i * 53 % 190, 0.3, 0.04);
       }},
      {"skill_healing", 1.2, false, 0.42, [](Tape& t) { t.bell(0, 1174, 0.7, 0.9), run(t, "ceghj", 0.06, 0.55), t.room(0.5); }},
      {"skill_stone", 0.8, false, 0.52,
       [](Tape& t) {
         t.drum(0, 64, 1, 0.28), t.rush(0, 1, 0.3, 1500, 240);
         // The same trick for falling pebbles. The strength sinks from 0.5 to 0.15; at ten or more
         // of them it would reach zero.
         for (int i = 0; i < 8; ++i) t.wood(0.07 + i * 0.055, 240 + i * 71 % 260, 0.5 - i * 0.05);
       }},
  };
}
// What a building answers a tap with.
std::vector<SoundRow> buildings() {
  return {
      {"hall", 1.3, false, 0.42,
       [](Tape& t) { t.bell(0, 294, 1, 1.2), t.bell(0.004, 441, 0.35, 0.8), t.drum(0, 70, 0.5, 0.3), t.room(0.4); }},
      {"heroes", 0.8, false, 0.42,
       [](Tape& t) { t.drum(0, 78, 1, 0.3), t.drum(0.14, 78, 0.6, 0.2), t.bell(0.14, 1568, 0.25, 0.4), t.room(0.25); }},
      {"arsenal", 0.7, false, 0.4,
       [](Tape& t) { t.rush(0, 0.5, 0.16, 1400, 5200), t.bell(0.08, 2489, 0.5, 0.5), t.wood(0, 420, 0.4); }},
      {"barracks", 0.8, false, 0.42,
       [](Tape& t) {
         for (const double at : {0.0, 0.13, 0.26}) t.drum(at, 110, at > 0.2 ? 1 : 0.7, 0.14), t.rush(at, 0.3, 0.08, 1600, 600);
       }},
      {"forge", 0.9, false, 0.42,
       [](Tape& t) {
         // The first blow is at 0.0, which counts as false, so it rings at full strength and the
         // second at half.
         for (const double at : {0.0, 0.2})
           t.bell(at, 1760, at ? 0.5 : 1, 0.5), t.bell(at, 2794, 0.4, 0.3), t.drum(at, 190, 0.5, 0.06);
       }},
      {"alliance", 1.1, false, 0.4, [](Tape& t) { t.flute(0, 294, 0.7, 0.4), t.flute(0.3, 440, 0.8, 0.6), t.room(0.5); }},
      {"storage", 0.5, false, 0.4,
       [](Tape& t) { t.wood(0, 300, 1), t.drum(0, 130, 0.7, 0.12), t.wood(0.1, 240, 0.7), t.rush(0.1, 0.3, 0.2, 900, 300); }},
  };
}
}  // namespace

std::vector<SoundRow> sounds() {
  // The order of the list is strikes, buildings, then everything else.
  std::vector<SoundRow> all = hits();
  std::ranges::move(buildings(), std::back_inserter(all));
  const std::vector<SoundRow> others{
      {"buttonon", 0.16, false, 0.35, [](Tape& t) { t.wood(0, 720, 0.8), t.wood(0.012, 1180, 0.35); }},
      {"box_close", 0.24, false, 0.35, [](Tape& t) { t.wood(0, 520, 0.8), t.wood(0.06, 360, 0.7); }},
      {"coin", 0.7, false, 0.4, [](Tape& t) { t.bell(0, 2093, 0.6, 0.5), t.bell(0.07, 2637, 0.6, 0.6); }},
      {"food", 0.5, false, 0.4, [](Tape& t) { t.rush(0, 0.7, 0.22, 2600, 900), t.drum(0.16, 130, 0.6, 0.15); }},
      {"equip_get", 0.9, false, 0.45, [](Tape& t) { t.rush(0, 0.5, 0.2, 1200, 5000), t.bell(0.14, 1318, 0.8, 0.7); }},
      {"reward_get", 1.5, false, 0.45, [](Tape& t) { run(t, "cefhj", 0.075, 0.7), t.bell(0.36, 1760, 0.4, 1), t.room(0.4); }},
      {"treasure_get", 1.8, false, 0.45, [](Tape& t) { run(t, "acefhjk", 0.07, 0.7), t.bell(0.5, 2349, 0.4, 1.2), t.room(0.4); }},
      {"hero_get", 2.8, false, 0.5,  // the card opens at 0.8
       [](Tape& t) {
         // The leading dashes place the notes: the run climbs at 0.2, 0.4 and 0.6, and the eight
         // dashes of the next one bring its first note in at 0.8 with the drum and the bell.
         t.rush(0.1, 0.5, 0.8, 300, 3200), run(t, "--c-e-g-", 0.1, 0.5);
         t.drum(0.8, 70, 1, 0.5), t.bell(0.8, 880, 1, 1.9), run(t, "--------h-j-m", 0.1, 0.5), t.room(0.4);
       }},
      {"hero_up", 1.6, false, 0.45, [](Tape& t) { t.rush(0, 0.4, 0.5, 600, 4000), run(t, "--cegj", 0.09, 0.7), t.room(0.4); }},
      {"function_open", 2, false, 0.45, [](Tape& t) { run(t, "ecehjh", 0.12, 0.7), t.bell(0, 587, 0.4, 1.8), t.room(0.5); }},
      {"build_complete", 1.8, false, 0.5,
       [](Tape& t) {
         t.drum(0, 90, 0.8, 0.25), t.drum(0.16, 90, 0.8, 0.25), t.drum(0.32, 64, 1, 0.5), run(t, "---ceh", 0.11, 0.6),
             t.room(0.35);
       }},
      {"attack", 0.6, false, 0.45,  // it strikes at 0.3
       [](Tape& t) { t.rush(0.08, 0.6, 0.3, 700, 3800), t.drum(0.3, 120, 1, 0.12), t.bell(0.3, 1900, 0.3, 0.2); }},
      {"fury", 0.9, false, 0.5,
       [](Tape& t) { t.rush(0, 0.8, 0.6, 240, 2600), t.drum(0.3, 58, 1, 0.45), t.bell(0.3, 392, 0.5, 0.6), t.room(0.3); }},
      {"battle_ready", 2, false, 0.55,
       [](Tape& t) {
         // Comparing with 0.9 exactly works, because at is a copy of the very same literal.
         for (const double at : {0.0, 0.3, 0.6, 0.75, 0.9}) t.drum(at, 62, at == 0.9 ? 1 : 0.7, 0.5);
         t.room(0.4);
       }},
      {"battle_win", 3.6, false, 0.55,  // the stars land at 0.7, 0.9 and 1.1
       [](Tape& t) {
         // With a beat of 0.1 the letters h, j and m fall at 0.7, 0.9 and 1.1, the times of the
         // drums below. Adding a letter or a dash before them would break that.
         run(t, "c-e-g--h-j-m--j-h-j-m", 0.1, 0.7);
         for (const double at : {0.7, 0.9, 1.1}) t.drum(at, 66, at > 1 ? 1 : 0.8, 0.5), t.bell(at, at > 1 ? 880 : 587, 0.4, 1.6);
         t.room(0.5);
       }},
      {"battle_lose", 3, false, 0.5,
       [](Tape& t) {
         sing("h-g-f-d-c---a", 0.2, [&](double at, int step, double length) {
           t.flute(at, tone(step), 0.6, length + 0.2), t.pluck(at, tone(step - 5), 0.5, 2);
         });
         // The drum at 1.6 meets the long c, the ninth character at 0.2 a beat.
         t.drum(1.6, 50, 0.7, 1), t.room(0.6);
       }},
      {"city_bgm", 128 * cityBeat, true, 0.4, city},
      {"newplayer", 64 * 0.62, true, 0.42, opening},
      {"def_bgm", 64 * 0.55, true, 0.4,
       [](Tape& t) {
         calm(t, "e---d-c-a-------c---d-e-d-------g---f-e-d---e-c-a---c---a-------", "", "aaffddaaccddffaa", 0.55);
       }},
      {"battle_bgm", 128 * battleBeat, true, 0.45,
       [](Tape& t) {
         battle(t,
                "c-c-e-c-f-e-c---c-c-e-g-f-e-f---h-h-g-f-e-f-g---f-e-c-d-c-------c-c-e-c-f-e-c---g-g-h-g-j-h-g---h-g-f-e-g-f-e---"
                "f-e-d-c-a---c---",
                "aaddaaddffccaaaa", 0.6);
       }},
      {"battle_bgm1", 128 * battleBeat, true, 0.48,
       [](Tape& t) {
         battle(t,
                "h--h--g-f--f--e-g--g--f-e-------e--e--f-g--g--h-j--j--h-g-------h--h--g-f--f--e-c--c--e-f-------j--h--g-f--e--c-"
                "d--f--e-c-------",
                "aaccddaaffddccaa", 0.75);
       }},
      {"battle_bgm2", 128 * battleBeat, true, 0.48,
       [](Tape& t) {
         battle(t,
                "c---f-e-c---h-g-f---e-f-g-------c---f-e-h---j-h-g---f-e-c-------f-f-g-f-e-e-f-e-d-d-e-d-c-------h-h-j-h-g-g-h-g-"
                "f-e-d-e-c-------",
                "ddaaffccddaaccaa", 0.8);
       }},
  };
  all.insert(all.end(), others.begin(), others.end());
  return all;
}
