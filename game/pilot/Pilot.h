#pragma once
#include <functional>
#include <iosfwd>
#include <map>
#include <string>

#include "runtime/Screen.h"

// Eyes and fingers for roads through the client: one command a line, the first that fails ends the road.
class Pilot {
 public:
  explicit Pilot(Screen& screen);
  bool fly(std::istream& road, std::ostream& out);  // true: every command worked
  static const char* help();

  std::function<std::string(const std::string&)> server;  // a line to the stand-in's console, answered

 private:
  using Words = std::vector<std::string>;
  void run(const Words& words, const std::string& rest, std::ostream& out);
  void tap(const std::string& what);
  void drag(Point from, Point to, double seconds);
  void type(const std::string& text);
  void wait(const Words& words, const std::string& rest, bool atOnce);
  void tree(const DisplayObject& object, int depth, std::ostream& out) const;
  void stats(std::ostream& out);

  Point pointOf(const std::string& what) const;
  void finger(Uint32 event, Point at);
  void key(SDL_Keycode key);

  Screen& screen_;
};
