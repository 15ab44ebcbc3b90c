#pragma once
#include "sample/art/Canvas.h"
#include "sample/art/Relief.h"

struct Sitter;
using Piece = void (*)(Sitter&);

enum class Eyes { narrow, wide, almond, hooded };
enum class Brows { rising, arched, bushy, fine };
enum class Nose { straight, hooked, broad };
enum class Mood { calm, angry, glad, grieved };

// All that tells one hero from another.
struct Hero {
  int id;
  Piece headgear, beard, dress, weapon;
  struct {
    Colour cloth, trim;
    Metal metal = bronzeMetal;
  } wears;
  struct {
    Eyes eyes;
    Brows brows;
    Nose nose;
    double jaw;     // 0 slender, 1 broad
    double temper;  // -1 gentle, 1 fierce
  } face;
  struct {
    bool woman = false;
    double age = 0;
    Colour skin = 0xEBC4A0, hair = 0x1E1816;
    double turn = 12;      // degrees, to the right; the weapon stands on the side to which the hero turns
    Piece mark = nullptr;  // on the face
  } is;
};

// The hero as a half figure on 512 × 512. A card shows 244 × 348 of it from (119, 91).
void drawHero(Canvas& to, const Hero& hero, Mood mood = Mood::calm);
void drawFace(Canvas& to, const Hero& hero);  // head and collar, filling a picture of any size

const Hero& heroOf(int id);
std::string portraitName(int hero, Mood mood);

// How he differs from the one face that all are drawn from; 1 is that face.
struct Measures {
  float length = 1, cheeks = 1, nose = 1, mouth = 1, eyes = 1, brows = 1, shoulders = 1;  // the length from the eyes to the chin
  float apart = 25;                                                                       // from the middle to each eye
  float tilt = 0;                                                                         // of the head, in degrees
};

// Who is being drawn: every part draws itself as seen from the front, around the middle of the face, which is some 100 wide and
// 150 high. A card shows what lies between -170 and 164, from -174 down.
struct Sitter {
  Canvas& to;
  const Hero& hero;
  Mood mood = Mood::calm;
  Measures own;

  float turned() const;  // how far the middle of what faces forward moves aside, for each unit of its depth
  float side() const { return hero.is.turn < 0 ? -1 : 1; }

  void shape(std::span<const Point> outline, const Paint& paint, double line = 2.5);
  void shape(std::initializer_list<Point> outline, const Paint& paint, double line = 2.5) {
    shape(std::span(outline.begin(), outline.size()), paint, line);
  }
  void both(const std::function<void()>& half);  // the same on either side of the face
  // Single hairs from one line to another, or within a lock between two lines.
  void strands(std::span<const Point> from, std::span<const Point> until, int count, double thick, const Colour& colour);
  void combed(std::span<const Point> inner, std::span<const Point> outer, int count, const Colour& colour);
  Paint hairPaint() const;
  Colour flush() const { return mix(hero.is.skin, 0x9A4A34, 0.42); }  // the skin in shadow
};

inline constexpr Colour contour(0x1A1210, 0.85);
void face(Sitter& sitter);
void loosenedHair(Sitter& sitter);  // falls behind the shoulders

// What several headgears have in common.
void hairline(Sitter&), sideLocks(Sitter&), knot(Sitter&);
void gem(Sitter& sitter, double y, double size);

namespace beard {
void shaven(Sitter&), stubble(Sitter&), moustache(Sitter&), goatee(Sitter&), threeLocks(Sitter&), full(Sitter&), flowing(Sitter&),
    bristling(Sitter&);
}
namespace headgear {
// men; each combs the hair too
void coronet(Sitter&), scarf(Sitter&), softCap(Sitter&), topknot(Sitter&), headband(Sitter&), feathers(Sitter&),
    official(Sitter&), beads(Sitter&), turban(Sitter&), lotus(Sitter&), hood(Sitter&), crown(Sitter&), squareCap(Sitter&),
    wrapped(Sitter&), eaves(Sitter&), strawHat(Sitter&), ribbons(Sitter&), highTail(Sitter&);
void helmet(Sitter&), winged(Sitter&), lion(Sitter&), plumes(Sitter&), horsetail(Sitter&), kettle(Sitter&), visored(Sitter&),
    flame(Sitter&), tiger(Sitter&), mane(Sitter&), horned(Sitter&), curtained(Sitter&);
// women
void phoenix(Sitter&), buns(Sitter&), flowers(Sitter&), ponytail(Sitter&), hairpin(Sitter&), loops(Sitter&), leaning(Sitter&),
    braids(Sitter&);
}  // namespace headgear
namespace dress {
void robe(Sitter&), tunic(Sitter&), guarded(Sitter&), lamellar(Sitter&), mirrors(Sitter&), furred(Sitter&), beast(Sitter&),
    caped(Sitter&), bare(Sitter&), breastplate(Sitter&), halfRobed(Sitter&);
}
namespace weapon {  // each with the hand that holds it
void spear(Sitter&), serpent(Sitter&), glaive(Sitter&), halberd(Sitter&), axe(Sitter&), mace(Sitter&), staff(Sitter&),
    sword(Sitter&), sabre(Sitter&), twins(Sitter&), shortHalberds(Sitter&), bow(Sitter&), crossbow(Sitter&);
void fan(Sitter&), scroll(Sitter&), whisk(Sitter&), gourd(Sitter&), lute(Sitter&), flute(Sitter&), cup(Sitter&), silkFan(Sitter&),
    branch(Sitter&), lantern(Sitter&);
}  // namespace weapon
namespace mark {
void patch(Sitter&), scar(Sitter&);
}
