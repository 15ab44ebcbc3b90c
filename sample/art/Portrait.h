#pragma once
#include "sample/art/Canvas.h"
#include "sample/art/Relief.h"

struct Sitter;
using Piece = void (*)(Sitter&);

// All that tells one hero from another.
struct Hero {
  int id;
  Piece beard, headgear, dress, weapon;
  struct {
    Colour cloth, trim;
    Metal metal = bronzeMetal;
  } wears;
  struct {
    bool woman = false;
    double jaw = 0.5;   // 0 slender, 1 broad
    double temper = 0;  // -1 gentle, 1 fierce: brows and mouth
    double age = 0;
    Colour skin = 0xEBC4A0, hair = 0x1E1816;
    Piece mark = nullptr;  // on the face
    Piece held = nullptr;  // in the hand before the chest
  } is;
};

// The hero as a half figure on 512 × 512, on a veil of ink. A card shows 244 × 348 of it from (119, 91).
void drawHero(Canvas& to, const Hero& hero);
void drawFace(Canvas& to, const Hero& hero);  // head and collar, filling a picture of any size

const Hero& heroOf(int id);

// Who is being drawn: every part draws itself around the middle of the face, which is some 100 wide and 150 high.
struct Sitter {
  Canvas& to;
  const Hero& hero;

  void shape(std::initializer_list<Point> outline, const Paint& paint, double line = 1.6);
  void both(const std::function<void()>& half);  // the same on either side of the face
  // Single hairs from one line to another, or within a lock between two lines.
  void strands(std::span<const Point> from, std::span<const Point> until, int count, double thick, const Colour& colour);
  void combed(std::span<const Point> inner, std::span<const Point> outer, int count, const Colour& colour);
  Paint hairPaint() const;
};

inline constexpr Colour contour(0x1A1210, 0.85);
void loosenedHair(Sitter& sitter);  // falls behind the shoulders

namespace beard {
void shaven(Sitter&), stubble(Sitter&), moustache(Sitter&), goatee(Sitter&), threeLocks(Sitter&), full(Sitter&), flowing(Sitter&),
    bristling(Sitter&);
}
namespace headgear {
// men; each combs the hair too
void coronet(Sitter&), scarf(Sitter&), softCap(Sitter&), topknot(Sitter&), headband(Sitter&), feathers(Sitter&),
    official(Sitter&), beads(Sitter&), turban(Sitter&), lotus(Sitter&), hood(Sitter&), helmet(Sitter&), winged(Sitter&),
    lion(Sitter&), plumes(Sitter&);
// women
void phoenix(Sitter&), buns(Sitter&), flowers(Sitter&), ponytail(Sitter&), hairpin(Sitter&);
}  // namespace headgear
namespace dress {
void robe(Sitter&), tunic(Sitter&), guarded(Sitter&), lamellar(Sitter&), mirrors(Sitter&), furred(Sitter&), beast(Sitter&);
}
namespace weapon {
void unarmed(Sitter&), spear(Sitter&), serpent(Sitter&), glaive(Sitter&), halberd(Sitter&), axe(Sitter&), mace(Sitter&),
    staff(Sitter&), sword(Sitter&), twins(Sitter&), shortHalberds(Sitter&), bow(Sitter&);
}
namespace held {
void fan(Sitter&), scroll(Sitter&), whisk(Sitter&), gourd(Sitter&), lute(Sitter&);
}
namespace mark {
void patch(Sitter&), scar(Sitter&);
}
