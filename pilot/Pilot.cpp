/*
 * Drives the client from a script of text commands, as a user with fingers and a keyboard would.
 * Lines are read one by one, with repetitions gathered whole, and each command is run and followed
 * by a look for faults that the client has reported. Input goes in as SDL events, and the loop is
 * then passed frame by frame so that the client can act on it. Commands fail by throwing; the
 * nearest fly() catches that, prints the line with its number and stops the run.
 */
#include "pilot/Pilot.h"

#include <cmath>
#include <iomanip>
#include <istream>
#include <ostream>
#include <sstream>
#include <stdexcept>

#include "pilot/FindShown.h"
#include "runtime/Loop.h"
#include "runtime/device/Extensions.h"
#include "runtime/net/Http.h"
#include "runtime/sound/Wave.h"

namespace {
// Counted in the frames that are passed, not by a real clock, so a slow machine gets no fewer
// tries.
constexpr double longestWait = 20;  // client seconds
constexpr double frame = 1 / 60.0;

[[noreturn]] void fail(const std::string& why) { throw std::runtime_error(why); }

Point point(const std::string& text) {
  Point p;
  char comma = 0;
  std::istringstream in(text);
  // The character between the numbers must be a comma, so 3;4 is refused.
  if (in >> p.x >> comma >> p.y && comma == ',') return p;
  fail("not a point: " + text);
}

// Called before each command and within the waiting loops, so that a client that has ended stops
// the run at once and not after the longest wait.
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
  // The comma is required, so a bare number such as 120 is still looked for as text on the screen.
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
    // Each comparison counts as 0 or 1. The lines repeat, tap and end give depths 1, 1 and 0, so
    // all three are held back and flown together at the end.
    depth += (command == "repeat") - (command == "end");
    part.push_back({number, text});
    if (depth <= 0 && !fly(std::exchange(part, {}), out)) return false;
  }
  // Something is left only when a repetition was never closed. Flying it makes inside() fail,
  // which reports the line where the repetition began.
  return fly(part, out);
}

bool Pilot::fly(std::span<const Line> road, std::ostream& out) {
  for (size_t i = 0; i < road.size(); ++i) {
    const auto& [number, line] = road[i];
    std::istringstream in(line);
    Words words;
    for (std::string word; in >> word;) words.push_back(word);
    // The rest is cut from the line itself, because names and texts may hold several spaces in a
    // row, which splitting into words loses. There is at least one word, as blank lines were
    // dropped while reading.
    const size_t rest = line.find_first_not_of(" \t", line.find(words[0]) + words[0].size());
    try {
      if (words[0] == "repeat") {
        const auto inner = road.subspan(i + 1, inside(road.subspan(i + 1)));
        // A count of 0 skips the lines. When one of them fails, the inner call has already
        // reported it, so this one only passes the result on.
        for (int times = std::stoi(words.at(1)); times > 0; --times)
          if (!fly(inner, out)) return false;
        // Moves to the line with the end, and the loop then steps past it: with the repetition at
        // 4 and two lines inside, i becomes 7.
        i += inner.size() + 1;
      } else {
        run(words, rest == std::string::npos ? "" : line.substr(rest), out);
        // Looked for after each command, so that a fault is reported with the line during which it
        // came up.
        heed(out);
      }
    } catch (const std::exception& error) {
      out << "line " << number << ": " << line << ": " << error.what() << std::endl;
      if (offScreen()) screen_.save("failed.png");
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
  // Starts at 1 for the repetition that the caller has already read. The index at which it falls
  // to 0 is also the number of lines inside.
  int depth = 1;
  for (size_t i = 0; i < road.size(); ++i) {
    const std::string command = firstWord(road[i].text);
    depth += (command == "repeat") - (command == "end");
    if (!depth) return i;
  }
  fail("the repetition has no end");
}

void Pilot::run(const Words& words, const std::string& rest, std::ostream& out) {
  const std::string& command = words[0];
  goOn();
  const auto word = [&](size_t index) -> const std::string& {
    // Checked here for all commands, so that a missing word ends in a message and not in a read
    // past the end.
    if (index >= words.size()) fail("more words needed");
    return words[index];
  };
  const auto number = [&](size_t index) { return std::stod(word(index)); };
  if (command == "tap") return tap(rest);
  if (command == "drag") return drag(point(word(1)), point(word(2)), words.size() > 3 ? number(3) : 0.3);
  if (command == "type") return type(rest);
  if (command == "key") {
    const std::map<std::string, SDL_Keycode> keys{
        {"enter", SDLK_RETURN}, {"back", SDLK_BACKSPACE}, {"tab", SDLK_TAB}, {"escape", SDLK_AC_BACK}};
    return key(keys.contains(word(1)) ? keys.at(word(1)) : throw std::runtime_error("no such key"));
  }
  // Forgetting the last tap makes the next one count as new, even with the same words, so it isn't
  // taken for the second half of a double tap.
  if (command == "wait" || command == "expect") return tapped_.clear(), wait(words, rest, command == "expect");
  if (command == "open" || command == "close") {
    if (!game.open) fail("the game doesn't run yet");
    return command == "open" ? game.open(word(1)) : game.close(word(1));
  }
  if (command == "size") return size(static_cast<int>(number(1)), static_cast<int>(number(2)));
  if (command == "login") return logIn(rest, out);
  if (command == "follow") return follow(rest, out);
  if (command == "pinch") return pinch(point(word(1)), static_cast<float>(number(2)), static_cast<float>(number(3)));
  // The search starts behind the number, or a word that also occurs in it would be found too
  // early: in "12 2" the second word is at 3, not at 1.
  if (command == "wander") return wander(static_cast<uint32_t>(number(1)), rest.substr(rest.find(word(2), words[1].size())), out);
  // Any other word, or none, makes faults fatal again.
  if (command == "bear") return void(bearsFaults_ = rest == "faults");
  if (command == "pass") return words.size() < 3 ? pass(number(1)) : pass(number(1), rest.substr(rest.find(words[2])));
  if (command == "away") return away(number(1));
  if (command == "speech") return Extensions::voice->bring(Wave::hum(number(1)));
  if (command == "tree") return tree(screen_.stage(), 0, out);
  if (command == "stats") return stats(rest == "same", out);
  if (command == "server") return void(out << tellServer(rest) << std::endl);
  if (command == "shot") {
    if (!screen_.save(rest)) fail("can't write the picture");
    return;
  }
  fail("no such command; ./play --help tells them");
}

Point Pilot::pointOf(const std::string& what) {
  // A point is used as it stands and at once. A name is looked for frame by frame until it shows,
  // and the middle of its box is taken: x 100 and width 40 give 120.
  if (isPoint(what)) return point(what);
  const DisplayObject* object = nullptr;
  // The pointer is good only until more frames pass, since the client may remove the object; so it
  // is used right away and not kept.
  waitFor([&] { return (object = findShown(screen_.stage(), what)) != nullptr; }, "not on the screen");
  const Rect box = object->toStage().bounds(object->area());
  return {box.x + box.w / 2, box.y + box.h / 2};
}

void Pilot::finger(Uint32 type, Point at, int id) {
  SDL_Event event{};
  event.type = type;
  // SDL's finger events don't use the units of the stage, so the position is converted first.
  const Point window = screen_.toWindow(at);
  event.tfinger.fingerId = id;
  event.tfinger.x = window.x, event.tfinger.y = window.y;
  SDL_PushEvent(&event);
}

// Who taps something else, or has waited, looks first; the same words at once are a double tap.
void Pilot::tap(const std::string& what) {
  constexpr double glance = 0.4;
  // Waits for the thing to be there before anything is remembered. The result isn't used, because
  // the thing may still move during the glance; its place is asked for again below.
  pointOf(what);
  if (std::exchange(tapped_, what) != what) Loop::pass(glance);
  const Point at = pointOf(what);
  // A frame passes between down and up, so the client sees the two in different frames.
  for (const Uint32 type : {SDL_FINGERDOWN, SDL_FINGERUP}) finger(type, at), Loop::pass(frame);
  Loop::pass(2 * frame);
}

// Two fingers, so far from each other at first and at last.
void Pilot::pinch(Point middle, float from, float to) {
  constexpr int steps = 20;
  // Step 0 puts the fingers down, 1 to 20 move them and 21 lifts them. The share is held at 1 so
  // that they lift where they last were. From 100 to 200, step 10 has them 150 apart, 75 to each
  // side of the middle.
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
  // Both settings are made before entering, and only if there is a console to send them to.
  if (wish != "guided" && !console_.empty()) tellServer("quest 0");
  if (wish != "gifted" && !console_.empty()) tellServer("sign 0");
  const auto await = [&](auto... names) { waitFor([&] { return (shows(names) || ...); }, "no way into the game"); };
  // Either page may come first, so both are accepted here and the button of the earlier one is
  // tapped only if it shows.
  await("login/btnEnter", "login/enterGame");
  waitFor([&] { return !shows("正在加载游戏中"); }, "it never loads");
  Loop::pass(0.5);
  if (shows("login/btnEnter")) tap("login/btnEnter");
  tap("login/enterGame");
  // A new player gets the creation page and a known one the city, hence two names again.
  await("creationRole/toGameBtn", "mainIcon_12");
  if (shows("creationRole/toGameBtn")) tap("creationRole/toGameBtn");
  await("build_100");
  waitFor([&] { return !shows("正在玩命加载中") && !game.isOpen("creation_role_view"); }, "it never loads");
  out << "in the city" << std::endl;
}

void Pilot::drag(Point from, Point to, double seconds) {
  finger(SDL_FINGERDOWN, from), Loop::pass(frame);
  // At least one step, so that even a drag of 0 seconds moves to its goal before the finger lifts.
  const int steps = std::max(1, static_cast<int>(seconds / frame));
  for (int i = 1; i <= steps; ++i) {
    finger(SDL_FINGERMOTION, from + (to - from) * (static_cast<float>(i) / steps));
    Loop::pass(frame);
  }
  finger(SDL_FINGERUP, to), Loop::pass(frame);
}

void Pilot::type(const std::string& text) {
  for (size_t i = 0; i < text.size();) {  // a character an event, as a keyboard sends them
    // Bytes of the form 10xxxxxx continue a UTF-8 character and are taken along with its first
    // byte. A Chinese character of three bytes thus goes out as one event.
    size_t end = i + 1;
    while (end < text.size() && (text[end] & 0xC0) == 0x80) ++end;
    SDL_Event event{};
    event.type = SDL_TEXTINPUT;
    // The copy writes no closing zero; it is there because the event was cleared first.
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
  // Both words count as such only with something after them, so "wait gone" waits for the text
  // "gone" itself.
  const bool window = words.size() > 2 && words[1] == "window", gone = words.size() > 2 && words[1] == "gone";
  const std::string what = window || gone ? rest.substr(rest.find(words[2])) : rest;
  const auto there = [&] {
    if (window) return game.isOpen(what);
    // For "gone" both must be over: nothing shown by that name and no window open under it.
    // Otherwise being shown is enough, and open windows aren't asked about.
    return (findShown(screen_.stage(), what) != nullptr || (gone && game.isOpen(what))) != gone;
  };
  const char* otherwise = gone ? "still there" : "not there";
  if (!atOnce) return waitFor(there, otherwise);
  if (!there()) fail(otherwise);
}

void Pilot::waitFor(const std::function<bool()>& there, const char* otherwise) {
  // Looks before the first frame, so what is already there costs no time.
  for (double passed = 0; !there(); passed += frame) {
    if (passed > longestWait) fail(otherwise);
    goOn();
    SDL_Delay(1);  // what comes over a socket needs real time too
    Loop::pass(frame);
  }
}

// A hundred times as fast as it says, so that the server's answers come in their time.
void Pilot::pass(double seconds) {
  // Goes in steps of 0.1 with the remainder last: 0.25 becomes 0.1, 0.1 and 0.05.
  for (; seconds > 0; seconds -= 0.1) {
    goOn();
    SDL_Delay(1);
    Loop::pass(std::min(seconds, 0.1));
  }
}

// Up to when something can be seen, which may take so long at most.
void Pilot::pass(double most, const std::string& what) {
  for (; !shows(what); most -= 0.1) {
    // Comes after the look, so a time of 0 still succeeds if the thing is already on the screen.
    if (most <= 0) fail("not on the screen");
    pass(0.1);
  }
}

// A phone in a pocket: nothing runs, and all that time has passed at once.
void Pilot::away(double seconds) {
  Loop::setActive(false);
  // The clock jumps between the two switches, so the loop is active again only when the whole time
  // is over, and the next frame meets it in one leap.
  Clock::pass(Milliseconds(Seconds(seconds)));
  Loop::setActive(true);
  Loop::pass(frame);
}

std::string Pilot::tellServer(const std::string& line) {
  std::optional<std::string> answer;
  Object owner;
  // The callbacks write to a local variable, so this must not return before one of them has run.
  // The text of a failure is returned like an answer, and callers can't tell them apart.
  Http::send({.url = console_, .form = {{"line", line}}, .done = {&owner, [&](const std::string& text) { answer = text; }},
              .failed = {&owner, [&](const HttpFailure& failure) { answer = failure.text; }}});
  while (!answer) SDL_Delay(1), Loop::turn();
  return *answer;
}

void Pilot::tree(const DisplayObject& object, int depth, std::ostream& out) const {
  // What is hidden is left out together with all that it holds.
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
  // The first look has nothing to match, so calm takes at least four looks, the last three each
  // equal to the one before. If the counts never settle, the 30th look is taken as it is.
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
  // Makes sure that there is something to draw, and the next line that it is drawn even where
  // nobody watches; otherwise the time would be that of an idle frame.
  DisplayObject::markChanged();
  screen_.setWatched(true);
  Loop::pass(frame);
  screen_.setWatched(!offScreen());
  // Taken before the counting below, whose pauses would otherwise be part of it.
  const double ms = std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
  const std::string living = counted();  // drawing has made what pictures it still lacked
  out << "draw calls " << screen_.painter().stats().drawCalls << ", quads " << screen_.painter().stats().quads << ", frame "
      << std::setprecision(2) << ms << " ms, " << living << std::endl;
  // The new counts are stored before the comparison, so the next one is made against these even if
  // this one fails. The numbers are printed by then and can be read beside the old ones in the
  // message.
  const std::string before = std::exchange(living_, living);
  if (same && living_ != before) fail("before: " + before);
}
