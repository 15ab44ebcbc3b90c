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
  // Before each tap: what it costs. Without a point: what goes next, nobody has spent.
  std::function<void(std::optional<Point>)> readPrices = [](std::optional<Point>) {};
};

// A line of a road: its words, the first of which is the command.
struct Order {
  std::vector<std::string> words;
  const std::string& line;
  std::ostream& out;

  Order(const std::string& line, std::ostream& out);
  // These throw std::runtime_error when there is none.
  const std::string& word(size_t index) const;
  double number(size_t index) const;
  Point point(size_t index) const { return point(word(index)); }
  std::string from(size_t index) const;  // the rest of the line from this word on, as it is; may be empty
  static Point point(const std::string& text);
};

// Eyes and fingers for roads through the client: one command a line, the first that fails ends the road.
class Pilot {
 public:
  explicit Pilot(Screen& screen, std::string console = {});  // console: where the stand-in takes its commands
  bool fly(std::istream& road, std::ostream& out);           // true: every command worked

  static inline PilotedGame game;

 private:
  struct Command {
    const char *name, *help;
    void (*run)(Pilot& pilot, const Order& order);
  };
  static std::span<const Command> commands();
  struct Line {
    int number;
    std::string text;
  };
  using Road = std::vector<Line>;
  bool fly(std::span<const Line> road, std::ostream& out);
  static size_t inside(std::span<const Line> road);
  void run(const Order& order);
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
  void wait(const Order& order, bool atOnce);
  void waitFor(const std::function<bool()>& there, const char* otherwise);
  void tree(const DisplayObject& object, int depth, std::ostream& out) const;
  std::string counted() const;  // what lives
  void stats(bool same, std::ostream& out);
  void pass(double seconds);
  void pass(double most, const std::string& what);
  void away(double seconds);
  std::string tellServer(const std::string& line);
  void meetServer();

  bool shows(const std::string& what) const;
  Point pointOf(const std::string& what);  // waits for it
  void finger(Uint32 event, Point at, int id = 0);
  void key(SDL_Keycode key);

  Screen& screen_;
  std::string console_;
  std::string living_;  // as the last stats told it
  std::string tapped_;
  Point followed_;  // where the guide led last
  int inVain_ = 0;  // how often it has led there
  bool bearsFaults_ = false;
  static constexpr double longestBattle = 240, look = 0.5;
};
