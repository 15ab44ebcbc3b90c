#pragma once
#include "sample/art/Canvas.h"
#include "sample/art/Relief.h"

enum class Beard { none, moustache, goatee, full, flowing, bristling };
enum class Headgear { coronet, scarf, helmet, plumes, topknot, phoenix, buns, flowers };
enum class Dress { robe, silk, guarded, lamellar, mirrors };
enum class Weapon { none, spear, glaive, halberd, sword, twins, fan, bow, mace };

// All that tells one hero from another.
struct Hero {
  int id;
  bool woman = false;
  Beard beard = Beard::none;
  Headgear headgear = Headgear::coronet;
  Dress dress = Dress::robe;
  Weapon weapon = Weapon::none;
  Colour cloth = lacquer::red, trim = bronze::light;
  double jaw = 0.5;   // 0 slender, 1 broad
  double temper = 0;  // -1 gentle, 1 fierce: brows and mouth
  Colour skin = 0xEBC4A0, hair = 0x1E1816;
};

// The hero as a half figure on 512 × 512, on a veil of ink; the face lies around (256, 170).
void drawHero(Canvas& to, const Hero& hero);
void drawFace(Canvas& to, const Hero& hero);  // head and collar, filling a picture of any size

const Hero& heroOf(int id);

// The parts of it, each around the middle of the face.
struct Sitter {
  Canvas& to;
  const Hero& hero;

  void shape(std::initializer_list<Point> outline, const Paint& paint, double line = 1.6);
  void both(const std::function<void()>& half);  // the same on either side of the face
  void backHair();
  void head();
  void beard();
  void hair();
  void headgear();
  void dress();
  void weapon();

 private:
  void eye(bool far);
  void strands(std::span<const Point> from, std::span<const Point> until, int count, double thick, const Colour& colour);
  void combed(std::span<const Point> inner, std::span<const Point> outer, int count, const Colour& colour);
  void neck(float depth);
  void collar();
  void scales();
  void plates();
};
