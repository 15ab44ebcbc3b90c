#include "pilot/Pilot.h"

#include <iomanip>
#include <istream>
#include <ostream>
#include <sstream>
#include <stdexcept>

#include "pilot/FindShown.h"
#include "runtime/Loop.h"
#include "runtime/net/Http.h"

namespace {
constexpr double longestWait = 20;  // client seconds
constexpr double frame = 1 / 60.0;

[[noreturn]] void fail(const std::string& why) { throw std::runtime_error(why); }

Point point(const std::string& text) {
  Point p;
  char comma = 0;
  std::istringstream in(text);
  if (in >> p.x >> comma >> p.y && comma == ',') return p;
  fail("not a point: " + text);
}

bool isPoint(const std::string& text) {
  return !text.empty() && text.find_first_not_of("0123456789.,-") == std::string::npos && text.find(',') != std::string::npos;
}
}  // namespace

Pilot::Pilot(Screen& screen, std::string console) : screen_(screen), console_(std::move(console)) {}

bool Pilot::fly(std::istream& road, std::ostream& out) {
  Clock::hold();
  std::string line;
  for (int number = 1; std::getline(road, line); ++number) {
    std::istringstream in(line);
    Words words;
    for (std::string word; in >> word;) words.push_back(word);
    if (words.empty() || words[0][0] == '#') continue;
    const size_t rest = line.find_first_not_of(" \t", line.find(words[0]) + words[0].size());
    try {
      run(words, rest == std::string::npos ? "" : line.substr(rest), out);
    } catch (const std::exception& error) {
      out << "line " << number << ": " << line << ": " << error.what() << std::endl;
      return false;
    }
  }
  return true;
}

void Pilot::run(const Words& words, const std::string& rest, std::ostream& out) {
  const std::string& command = words[0];
  const auto word = [&](size_t index) -> const std::string& {
    if (index >= words.size()) fail("more words needed");
    return words[index];
  };
  const auto number = [&](size_t index) { return std::stod(word(index)); };
  if (command == "tap") return tap(rest);
  if (command == "drag") return drag(point(word(1)), point(word(2)), words.size() > 3 ? number(3) : 0.3);
  if (command == "type") return type(rest);
  if (command == "key") return key(word(1) == "enter" ? SDLK_RETURN : word(1) == "back" ? SDLK_BACKSPACE : SDLK_AC_BACK);
  if (command == "wait" || command == "expect") return wait(words, rest, command == "expect");
  if (command == "open" || command == "close") {
    if (!game.open) fail("the game doesn't run yet");
    return command == "open" ? game.open(word(1)) : game.close(word(1));
  }
  if (command == "size") return screen_.resize(static_cast<int>(number(1)), static_cast<int>(number(2))), Loop::pass(frame);
  if (command == "pass") return Loop::pass(number(1));
  if (command == "away") return away(number(1));
  if (command == "tree") return tree(screen_.stage(), 0, out);
  if (command == "stats") return stats(rest == "same", out);
  if (command == "server") return void(out << tellServer(rest) << std::endl);
  if (command == "shot") {
    if (!screen_.save(rest)) fail("can't write the picture");
    return;
  }
  fail("no such command; ./play --help tells them");
}

Point Pilot::pointOf(const std::string& what) const {
  if (isPoint(what)) return point(what);
  const DisplayObject* object = findShown(screen_.stage(), what);
  if (!object) fail("not on the screen");
  const Rect box = object->toStage().bounds(object->area());
  return {box.x + box.w / 2, box.y + box.h / 2};
}

void Pilot::finger(Uint32 type, Point at) {
  SDL_Event event{};
  event.type = type;
  const Point window = screen_.toWindow(at);
  event.tfinger.x = window.x, event.tfinger.y = window.y;
  SDL_PushEvent(&event);
  Loop::pass(frame);
}

void Pilot::tap(const std::string& what) {
  const Point at = pointOf(what);
  finger(SDL_FINGERDOWN, at);
  finger(SDL_FINGERUP, at);
  Loop::pass(2 * frame);
}

void Pilot::drag(Point from, Point to, double seconds) {
  finger(SDL_FINGERDOWN, from);
  const int steps = std::max(1, static_cast<int>(seconds / frame));
  for (int i = 1; i <= steps; ++i) finger(SDL_FINGERMOTION, from + (to - from) * (static_cast<float>(i) / steps));
  finger(SDL_FINGERUP, to);
}

void Pilot::type(const std::string& text) {
  for (size_t i = 0; i < text.size();) {  // a character an event, as a keyboard sends them
    size_t end = i + 1;
    while (end < text.size() && (text[end] & 0xC0) == 0x80) ++end;
    SDL_Event event{};
    event.type = SDL_TEXTINPUT;
    text.copy(event.text.text, end - i, i);
    SDL_PushEvent(&event);
    i = end;
  }
  Loop::pass(frame);
}

void Pilot::key(SDL_Keycode code) {
  for (const Uint32 type : {SDL_KEYDOWN, SDL_KEYUP}) {
    SDL_Event event{};
    event.type = type;
    event.key.keysym.sym = code;
    SDL_PushEvent(&event);
  }
  Loop::pass(frame);
}

void Pilot::wait(const Words& words, const std::string& rest, bool atOnce) {
  const bool window = words.size() > 2 && words[1] == "window", gone = words.size() > 2 && words[1] == "gone";
  const std::string what = window || gone ? rest.substr(rest.find(words[2])) : rest;
  const auto there = [&] {
    if (window) return game.isOpen(what);
    return (findShown(screen_.stage(), what) != nullptr || (gone && game.isOpen(what))) != gone;
  };
  for (double passed = 0; !there(); passed += frame) {
    if (atOnce || passed > longestWait) fail(gone ? "still there" : "not there");
    SDL_Delay(1);  // what comes over a socket needs real time too
    Loop::pass(frame);
  }
}

// A phone in a pocket: nothing runs, and all that time has passed at once.
void Pilot::away(double seconds) {
  Loop::setActive(false);
  Clock::pass(Milliseconds(Seconds(seconds)));
  Loop::setActive(true);
  Loop::pass(frame);
}

std::string Pilot::tellServer(const std::string& line) {
  std::optional<std::string> answer;
  Object owner;
  Http::send({.url = console_, .form = {{"line", line}}, .done = {&owner, [&](const std::string& text) { answer = text; }},
              .failed = {&owner, [&](const HttpFailure& failure) { answer = failure.text; }}});
  while (!answer) SDL_Delay(1), Loop::turn();
  return *answer;
}

void Pilot::tree(const DisplayObject& object, int depth, std::ostream& out) const {
  if (!object.visible()) return;
  const Rect box = object.toStage().bounds(object.area());
  out << std::string(2 * depth, ' ') << object.kind() << (object.name().empty() ? "" : " #" + object.name()) << std::fixed
      << std::setprecision(0) << " " << box.x << "," << box.y << " " << box.w << "x" << box.h;
  if (!object.shownText().empty()) out << " \"" << object.shownText() << "\"";
  out << "\n";
  if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
    for (size_t i = 0; i < group->count(); ++i) tree(group->child(i), depth + 1, out);
  }
}

void Pilot::stats(bool same, std::ostream& out) {
  const auto start = std::chrono::steady_clock::now();
  DisplayObject::markChanged();
  Loop::pass(frame);
  const double ms = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  std::ostringstream living;
  living << "textures " << TexturePage::count() << " (" << TexturePage::totalBytes() / (1 << 20) << " MB), objects "
         << Object::live() << ", " << game.counts();
  out << "draw calls " << screen_.painter().stats().drawCalls << ", quads " << screen_.painter().stats().quads << ", frame "
      << std::setprecision(2) << ms << " ms, " << living.str() << std::endl;
  const std::string before = std::exchange(living_, living.str());
  if (same && living_ != before) fail("before: " + before);
}
