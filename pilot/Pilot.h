#pragma once
#include <iosfwd>
#include <string>

#include "runtime/Screen.h"

// The game's windows by name, and what it counts. It fills this in when it starts.
struct PilotedGame {
  std::function<void(const std::string&)> open, close;
  std::function<bool(const std::string&)> isOpen = [](const std::string&) { return false; };
  std::function<std::string()> counts = [] { return std::string("no game yet"); };
};

// Eyes and fingers for roads through the client: one command a line, the first that fails ends the road.
class Pilot {
 public:
  explicit Pilot(Screen& screen, std::string console = {});  // console: where the stand-in takes its commands
  bool fly(std::istream& road, std::ostream& out);  // true: every command worked

  static inline PilotedGame game;

 private:
  using Words = std::vector<std::string>;
  void run(const Words& words, const std::string& rest, std::ostream& out);
  void tap(const std::string& what);
  void drag(Point from, Point to, double seconds);
  void type(const std::string& text);
  void wait(const Words& words, const std::string& rest, bool atOnce);
  void tree(const DisplayObject& object, int depth, std::ostream& out) const;
  void stats(bool same, std::ostream& out);
  void away(double seconds);
  std::string tellServer(const std::string& line);

  Point pointOf(const std::string& what) const;
  void finger(Uint32 event, Point at);
  void key(SDL_Keycode key);

  Screen& screen_;
  std::string console_;
  std::string living_;  // as the last stats told it
};
