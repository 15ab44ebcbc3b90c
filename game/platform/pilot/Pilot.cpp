#include "game/platform/pilot/Pilot.h"

#include <cmath>
#include <iomanip>
#include <istream>
#include <ostream>
#include <sstream>
#include <stdexcept>
#include <thread>

#include "game/platform/pilot/FindShown.h"
#include "runtime/Loop.h"
#include "runtime/net/Http.h"

namespace {
constexpr double longestWait = 20;  // client seconds
constexpr double frame = 1 / 60.0;

[[noreturn]] void fail(const std::string& why) { throw std::runtime_error(why); }

void goOn() {
  if (Loop::ended()) fail("the client has ended");
}

// What nobody sees is painted only for a picture or the numbers.
bool offScreen() { return std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen"; }

std::string firstWord(const std::string& line) {
  std::string word;
  std::istringstream(line) >> word;
  return word;
}

bool isPoint(const std::string& text) {
  return !text.empty() && text.find_first_not_of("0123456789.,-") == std::string::npos && text.find(',') != std::string::npos;
}
}  // namespace

Pilot::Pilot(Screen& screen, std::string console) : screen_(screen), console_(std::move(console)) {
  screen_.setWatched(!offScreen());
}

// Lines are flown as they come, those of a repetition when its end has.
bool Pilot::fly(std::istream& road, std::ostream& out) {
  Clock::hold();
  Road part;
  int depth = 0;
  std::string text;
  for (int number = 1; std::getline(road, text); ++number) {
    const std::string command = firstWord(text);
    if (command.empty() || command[0] == '#') continue;
    depth += (command == "repeat") - (command == "end");
    part.push_back({number, text});
    if (depth <= 0 && !fly(std::exchange(part, {}), out)) return false;
  }
  return fly(part, out);
}

bool Pilot::fly(std::span<const Line> road, std::ostream& out) {
  for (size_t i = 0; i < road.size(); ++i) {
    const auto& [number, line] = road[i];
    const Order order(line, out);
    try {
      if (order.words[0] == "repeat") {
        const auto inner = road.subspan(i + 1, inside(road.subspan(i + 1)));
        for (int times = static_cast<int>(order.number(1)); times > 0; --times)
          if (!fly(inner, out)) return false;
        i += inner.size() + 1;
      } else {
        goOn();
        run(order);
        heed(out);
      }
    } catch (const std::exception& error) {
      out << "line " << number << ": " << line << ": " << error.what() << std::endl;
      return false;
    }
  }
  return true;
}

void Pilot::heed(std::ostream& out) {
  const std::optional<std::string> fault = Faults::take();
  if (!fault) return;
  if (!bearsFaults_) fail("the client reports: " + *fault);
  out << "the client reports: " << *fault << std::endl;
}

// The lines before the end of a repetition, others within it included.
size_t Pilot::inside(std::span<const Line> road) {
  int depth = 1;
  for (size_t i = 0; i < road.size(); ++i) {
    const std::string command = firstWord(road[i].text);
    depth += (command == "repeat") - (command == "end");
    if (!depth) return i;
  }
  fail("the repetition has no end");
}

Point Pilot::pointOf(const std::string& what) {
  if (isPoint(what)) return Order::point(what);
  const DisplayObject* object = nullptr;
  waitFor([&] { return (object = findShown(screen_.stage(), what)) != nullptr; }, "not on the screen");
  const Rect box = shownPart(*object);
  return {box.x + box.w / 2, box.y + box.h / 2};
}

void Pilot::finger(Uint32 type, Point at, int id) {
  SDL_Event event{};
  event.type = type;
  const Point window = screen_.toWindow(at);
  event.tfinger.fingerId = id;
  event.tfinger.x = window.x, event.tfinger.y = window.y;
  SDL_PushEvent(&event);
}

// Who taps something else, or has waited, looks first; the same words at once are a double tap.
void Pilot::tap(const std::string& what) {
  constexpr double glance = 0.4;
  pointOf(what);
  if (std::exchange(tapped_, what) != what) Loop::pass(glance);
  const Point at = pointOf(what);
  game.readPrices(at);
  for (const Uint32 type : {SDL_FINGERDOWN, SDL_FINGERUP}) finger(type, at), Loop::pass(frame);
  Loop::pass(2 * frame);
}

// Two fingers, so far from each other at first and at last.
void Pilot::pinch(Point middle, float from, float to) {
  constexpr int steps = 20;
  for (int i = 0; i <= steps + 1; ++i) {
    const Uint32 type = i == 0 ? SDL_FINGERDOWN : i > steps ? SDL_FINGERUP : SDL_FINGERMOTION;
    const float half = std::lerp(from, to, std::min(1.f, static_cast<float>(i) / steps)) / 2;
    finger(type, middle - Point{half, 0}, 0), finger(type, middle + Point{half, 0}, 1);
    Loop::pass(frame);
  }
}

// Before the game runs it is the screen that it will find; later it is a window that somebody resizes.
void Pilot::size(int width, int height) {
  screen_.resize(width, height);
  if (!game.open) screen_.fitStage(screen_.pixels());
  Loop::pass(frame);
}

// From the first frame, or from the login page, into the city; a new lord takes the name that he is offered. Most roads know
// their way: only who wants to be guided is, or asked to take the day's gift.
void Pilot::logIn(const std::string& wish, std::ostream& out) {
  if (wish != "guided" && !console_.empty()) tellServer("quest 0");
  if (wish != "gifted" && !console_.empty()) tellServer("sign 0");
  const auto await = [&](auto... names) {  // the guide's window may lie over the city before anybody has seen that
    waitFor([&] { return (shows(names) || ...) || game.isOpen("task_view"); }, "no way into the game");
  };
  await("login/btnEnter", "login/enterGame");
  waitFor([&] { return !shows("正在加载游戏中"); }, "it never loads");
  Loop::pass(0.5);
  if (shows("login/btnEnter")) tap("login/btnEnter");
  tap("login/enterGame");
  await("creationRole/toGameBtn", "mainIcon_12");
  if (shows("creationRole/toGameBtn")) tap("creationRole/toGameBtn");
  await("build_100");
  waitFor([&] { return !shows("正在玩命加载中") && !game.isOpen("creation_role_view"); }, "it never loads");
  out << "in the city" << std::endl;
}

void Pilot::drag(Point from, Point to, double seconds) {
  finger(SDL_FINGERDOWN, from), Loop::pass(frame);
  const int steps = std::max(1, static_cast<int>(seconds / frame));
  for (int i = 1; i <= steps; ++i) {
    finger(SDL_FINGERMOTION, from + (to - from) * (static_cast<float>(i) / steps));
    Loop::pass(frame);
  }
  finger(SDL_FINGERUP, to), Loop::pass(frame);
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

void Pilot::wait(const Order& order, bool atOnce) {
  const bool window = order.words.size() > 2 && order.words[1] == "window",
             gone = order.words.size() > 2 && order.words[1] == "gone";
  const std::string what = order.from(window || gone ? 2 : 1);
  const auto there = [&] {
    if (window) return game.isOpen(what);
    return (shows(what) || (gone && game.isOpen(what))) != gone;
  };
  const char* otherwise = gone ? "still there" : "not there";
  tapped_.clear();
  if (!atOnce) return waitFor(there, otherwise);
  if (!there()) fail(otherwise);
}

void Pilot::waitFor(const std::function<bool()>& there, const char* otherwise) {
  constexpr int tenth = 6;  // of a second
  for (int frames = 0; !there(); ++frames) {
    if (frames * frame > longestWait) fail(otherwise);
    goOn();
    frames % tenth ? SDL_Delay(1) : meetServer();
    Loop::pass(frame);
  }
}

// Much faster than it says.
void Pilot::pass(double seconds) {
  for (; seconds > 0; seconds -= 0.1) {
    goOn();
    meetServer();
    Loop::pass(std::min(seconds, 0.1));
  }
}

// The client's time runs ahead of ours, and nobody knows how busy the machine is: what was asked before is answered when the
// server has answered this.
void Pilot::meetServer() {
  SDL_Delay(1);
  if (!console_.empty()) tellServer("");
}

// Up to when something can be seen, which may take so long at most.
void Pilot::pass(double most, const std::string& what) {
  for (; !shows(what); most -= 0.1) {
    if (most <= 0) fail("not on the screen");
    pass(0.1);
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
  if (!line.empty()) game.readPrices({});
  std::optional<std::string> answer;
  Object owner;
  Http::send({.url = console_,
              .form = {{"line", line}},
              .done = {&owner, [&](const std::string& text) { answer = text; }},
              .failed = {&owner, [&](const HttpFailure& failure) { answer = failure.text; }}});
  while (!answer) std::this_thread::sleep_for(std::chrono::microseconds(50)), Loop::arrivals().guarded();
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

// Once nothing changes any more: the server's last answers may still be on their way.
std::string Pilot::counted() const {
  constexpr int calm = 3, patience = 30;
  std::string living;
  for (int same = 0, looks = 0; same < calm && looks < patience; ++looks) {
    SDL_Delay(20);
    Loop::pass(frame);
    std::ostringstream now;
    now << "textures " << TexturePage::count() << " (" << TexturePage::totalBytes() / (1 << 20) << " MB), objects "
        << Object::live() << ", " << game.counts();
    same = now.str() == living ? same + 1 : 0;
    living = now.str();
  }
  return living;
}

void Pilot::stats(bool same, std::ostream& out) {
  const auto start = std::chrono::steady_clock::now();
  DisplayObject::markChanged();
  screen_.setWatched(true);
  Loop::pass(frame);
  screen_.setWatched(!offScreen());
  const double ms = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  const std::string living = counted();  // drawing has made what pictures it still lacked
  out << "draw calls " << screen_.painter().stats().drawCalls << ", quads " << screen_.painter().stats().quads << ", frame "
      << std::setprecision(2) << ms << " ms, " << living << std::endl;
  const std::string before = std::exchange(living_, living);
  if (same && living_ != before) fail("before: " + before);
}
