/*
 * Splits a line of a road into words and runs the command that the first word names. Each command
 * takes its arguments from the Order by index, and the rest of the line as text where blanks
 * matter. Whatever is missing or malformed throws; Pilot::fly catches that, prints it with the
 * line's number and ends the road. The table serves both the lookup and the help.
 */
#include <ostream>
#include <sstream>
#include <stdexcept>

#include "game/platform/pilot/Pilot.h"
#include "runtime/device/Extensions.h"
#include "runtime/sound/Wave.h"

Order::Order(const std::string& line, std::ostream& out) : line(line), out(out) {
  std::istringstream in(line);
  for (std::string word; in >> word;) words.push_back(word);
}

// Word 0 is the command itself, so arguments begin at 1.
const std::string& Order::word(size_t index) const {
  return index < words.size() ? words[index] : throw std::runtime_error("more words needed");
}

// Only the start of the word has to be a number: "3s" reads as 3, "s3" throws.
double Order::number(size_t index) const {
  double value = 0;
  if (std::istringstream in(word(index)); in >> value) return value;
  throw std::runtime_error("no number: " + word(index));
}

Point Order::point(const std::string& text) {
  Point p;
  char comma = 0;
  std::istringstream in(text);
  // The separator is read as a character and compared, so "10,20" is a point and "10;20" isn't.
  if (in >> p.x >> comma >> p.y && comma == ',') return p;
  throw std::runtime_error("not a point: " + text);
}

// Gives the text as it stands in the line, with its own spacing, and nothing when there is no such
// word, so that commands can have optional text. Each search starts behind the word before: in
// "wait gone on", word 2 is found at 10, not at 6 inside "gone".
std::string Order::from(size_t index) const {
  if (index >= words.size()) return {};
  size_t at = 0;
  for (size_t i = 0; i <= index; ++i) at = line.find(words[i], i ? at + words[i - 1].size() : 0);
  return line.substr(at);
}

namespace {
// Until the game has set its functions, opening or closing a window ends the road with a readable
// message.
PilotedGame& running() { return Pilot::game.open ? Pilot::game : throw std::runtime_error("the game doesn't run yet"); }
}  // namespace

// `./play --help` reads the names and what stands beside them from here: both belong into one line.
std::span<const Pilot::Command> Pilot::commands() {
  // Static, because the returned span and the iterators that run compares point into it. The
  // functions capture nothing and so fit into a constant table.
  static constexpr Command all[] = {
      {"login", "[guided|gifted]: into the city, from wherever the client is; guided leaves the guide on, gifted the day's gift",
       [](Pilot& pilot, const Order& order) { pilot.logIn(order.from(1), order.out); }},
      {"follow", "TEXT: taps what the guide shows until the text can be seen",
       [](Pilot& pilot, const Order& order) { pilot.follow(order.from(1), order.out); }},
      {"wander", "SEED TEXT|STEPS: likewise, but by this seed he taps other things too, taps twice, and loses the connection",
       [](Pilot& pilot, const Order& order) {
         // word(2) is called only to throw when the goal is missing, since from(2) would just be
         // empty. A goal of digits alone is a number of steps: "wander 7 30" takes seed 7 and 30
         // steps.
         pilot.wander(static_cast<uint32_t>(order.number(1)), (order.word(2), order.from(2)), order.out);
       }},
      {"bear", "faults: goes on when the client reports a fault, which else ends the road",
       [](Pilot& pilot, const Order& order) { pilot.bearsFaults_ = order.from(1) == "faults"; }},
      {"tap", "TEXT|NAME|X,Y: waits until it is there", [](Pilot& pilot, const Order& order) { pilot.tap(order.from(1)); }},
      {"drag", "X,Y X,Y [SECONDS]",
       [](Pilot& pilot, const Order& order) {
         // The command and two points make three words, so a fourth is the duration.
         pilot.drag(order.point(1), order.point(2), order.words.size() > 3 ? order.number(3) : 0.3);
       }},
      {"pinch", "X,Y FROM TO: two fingers, so far apart",
       [](Pilot& pilot, const Order& order) {
         pilot.pinch(order.point(1), static_cast<float>(order.number(2)), static_cast<float>(order.number(3)));
       }},
      {"type", "TEXT", [](Pilot& pilot, const Order& order) { pilot.type(order.from(1)); }},
      {"key", "enter|back|tab|escape",
       [](Pilot& pilot, const Order& order) {
         // "back" deletes a character; "escape" sends the phone's back key, which isBackKey
         // accepts just as it does Escape.
         const std::map<std::string, SDL_Keycode> keys{
             {"enter", SDLK_RETURN}, {"back", SDLK_BACKSPACE}, {"tab", SDLK_TAB}, {"escape", SDLK_AC_BACK}};
         pilot.key(keys.contains(order.word(1)) ? keys.at(order.word(1)) : throw std::runtime_error("no such key"));
       }},
      {"wait", "TEXT|NAME, wait window NAME, wait gone TEXT|NAME",
       [](Pilot& pilot, const Order& order) { pilot.wait(order, false); }},
      {"expect", "...: as wait, but at once", [](Pilot& pilot, const Order& order) { pilot.wait(order, true); }},
      {"open", "WINDOW", [](Pilot&, const Order& order) { running().open(order.word(1)); }},
      {"close", "WINDOW", [](Pilot&, const Order& order) { running().close(order.word(1)); }},
      {"size", "W H: of the screen, first of all",
       [](Pilot& pilot, const Order& order) {
         pilot.size(static_cast<int>(order.number(1)), static_cast<int>(order.number(2)));
       }},
      {"repeat", "N: so often what stands before its end", nullptr},
      {"end", "of what is repeated", nullptr},
      {"pass", "SECONDS [TEXT]: at most so long, until the text can be seen",
       [](Pilot& pilot, const Order& order) {
         // Without a text the time simply passes; with one, the road fails if the text hasn't
         // appeared by then.
         order.words.size() < 3 ? pilot.pass(order.number(1)) : pilot.pass(order.number(1), order.from(2));
       }},
      {"away", "SECONDS: in the background", [](Pilot& pilot, const Order& order) { pilot.away(order.number(1)); }},
      {"speech", "SECONDS: is heard from now on instead of a microphone",
       [](Pilot&, const Order& order) { Extensions::voice->bring(Wave::hum(order.number(1))); }},
      {"server", "LINE: tells the stand-in server something; server help lists what",
       [](Pilot& pilot, const Order& order) { order.out << pilot.tellServer(order.from(1)) << std::endl; }},
      {"tree", "prints what is shown", [](Pilot& pilot, const Order& order) { pilot.tree(pilot.screen_.stage(), 0, order.out); }},
      {"shot", "FILE.png",
       [](Pilot& pilot, const Order& order) {
         // A failed save comes back as false and has to be thrown to end the road.
         if (!pilot.screen_.save(order.from(1))) throw std::runtime_error("can't write the picture");
       }},
      {"stats", "what a frame costs and what lives; stats same fails if that isn't as at the last stats",
       [](Pilot& pilot, const Order& order) { pilot.stats(order.from(1) == "same", order.out); }},
      {"help", "this list",
       [](Pilot&, const Order& order) {
         for (const Command& command : commands()) order.out << command.name << " " << command.help << std::endl;
       }},
  };
  return all;
}

void Pilot::run(const Order& order) {
  // There is a first word, because fly drops blank lines and comments before it makes an Order.
  const auto found = std::ranges::find(commands(), order.words[0], &Command::name);
  // "repeat" is handled in fly and never gets here; an "end" without its "repeat" does, and having
  // no function it is refused like an unknown name.
  if (found == commands().end() || !found->run) throw std::runtime_error("no such command; help lists them");
  found->run(*this, order);
}
