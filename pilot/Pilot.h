#pragma once
#include <functional>
#include <iosfwd>
#include <optional>
#include <random>
#include <span>
#include <string>
#include <vector>

#include "runtime/Screen.h"

// The game's windows by name, and what it counts. It fills this in when it starts.
struct PilotedGame {
  std::function<void(const std::string&)> open, close;
  std::function<bool(const std::string&)> isOpen = [](const std::string&) { return false; };
  std::function<std::string()> counts = [] { return std::string("no game yet"); };
  struct Button {
    Point at;
    std::string name;
  };
  std::function<std::vector<Button>()> buttons = [] { return std::vector<Button>(); };  // that can be tapped now
  std::function<std::optional<Point>()> guide = [] { return std::optional<Point>(); };  // where it wants a tap
};

// Eyes and fingers for roads through the client: one command a line, the first that fails ends the road.
class Pilot {
 public:
  explicit Pilot(Screen& screen, std::string console = {});  // console: where the stand-in takes its commands
  bool fly(std::istream& road, std::ostream& out);  // true: every command worked

  static inline PilotedGame game;

 private:
  using Words = std::vector<std::string>;
  struct Line {
    int number;
    std::string text;
  };
  using Road = std::vector<Line>;
  bool fly(std::span<const Line> road, std::ostream& out);
  static size_t inside(std::span<const Line> road);
  void run(const Words& words, const std::string& rest, std::ostream& out);
  void logIn(const std::string& wish, std::ostream& out);
  void follow(const std::string& goal, std::ostream& out);
  bool goWhereGuided(std::ostream& out);  // false: the guide is silent
  void wander(uint32_t seed, const std::string& goal, std::ostream& out);
  void tapAny(std::mt19937& dice, std::ostream& out);
  void findBack(std::ostream& out);
  void heed(std::ostream& out);  // what the client reports ends the road, unless it bears faults
  void pinch(Point middle, float from, float to);
  void size(int width, int height);
  void tap(const std::string& what);
  void drag(Point from, Point to, double seconds);
  void type(const std::string& text);
  void wait(const Words& words, const std::string& rest, bool atOnce);
  void waitFor(const std::function<bool()>& there, const char* otherwise);
  void tree(const DisplayObject& object, int depth, std::ostream& out) const;
  std::string counted() const;  // what lives
  void stats(bool same, std::ostream& out);
  void pass(double seconds);
  void pass(double most, const std::string& what);
  void away(double seconds);
  std::string tellServer(const std::string& line);

  bool shows(const std::string& what) const;
  Point pointOf(const std::string& what);  // waits for it
  void finger(Uint32 event, Point at, int id = 0);
  void key(SDL_Keycode key);

  Screen& screen_;
  std::string console_;
  std::string living_;  // as the last stats told it
  std::string tapped_;
  Point followed_;   // where the guide led last
  int inVain_ = 0;  // how often it has led there
  bool bearsFaults_ = false;
  static constexpr double longestBattle = 240, look = 0.5;
};
