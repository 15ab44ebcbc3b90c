#include <cmath>
#include <ostream>
#include <random>
#include <stdexcept>

#include "game/platform/pilot/FindShown.h"
#include "game/platform/pilot/Pilot.h"

namespace {
constexpr const char* reward = "task/getReward_btn";

std::string words(Point at) { return std::to_string(at.x) + "," + std::to_string(at.y); }
}  // namespace

bool Pilot::shows(const std::string& what) const { return findShown(screen_.stage(), what) != nullptr; }

// Taps only what the guide shows, and claims what has been earned, until the goal can be seen.
void Pilot::follow(const std::string& goal, std::ostream& out) {
  inVain_ = 0;
  for (double idle = 0; idle < longestBattle; idle += look) {
    pass(look);
    if (shows(goal)) return;
    if (goWhereGuided(out)) idle = 0;
  }
  throw std::runtime_error("the guide shows nothing");
}

bool Pilot::goWhereGuided(std::ostream& out) {
  constexpr double near = 60;
  constexpr int patience = 12;  // with taps that lead nowhere
  const std::optional<Point> wanted = game.guide();
  if (!wanted && !shows(reward)) return false;
  const Point at = wanted ? *wanted : pointOf(reward);
  const bool again = std::hypot(at.x - followed_.x, at.y - followed_.y) < near;
  inVain_ = again ? inVain_ + 1 : 0;
  followed_ = at;
  if (inVain_ > patience) throw std::runtime_error("it leads nowhere: " + words(at));
  out << "follows to " << (wanted ? words(at) : reward) << std::endl;
  tap(words(at));
  return true;
}

// As `follow`, but he is easily distracted: he taps this and that, taps twice, and his line breaks. In the end he wants to get
// on, and has to find back. Where nothing guides him he goes so many steps, wherever they lead.
void Pilot::wander(uint32_t seed, const std::string& goal, std::ostream& out) {
  constexpr int mostDetours = 40, mostStepsBack = 250;
  constexpr double silence = 6;  // of the guide, until he looks for a way himself
  std::mt19937 dice(seed);
  const auto oneIn = [&](unsigned count) { return dice() % count == 0; };
  const bool guided = goal.find_first_not_of("0123456789") != std::string::npos;
  int detours = guided ? mostDetours : std::stoi(goal);
  inVain_ = 0;
  int straight = 0;
  for (double idle = 0; idle < longestBattle && straight < mostStepsBack; idle += look) {
    pass(look);
    heed(out);
    if (guided ? shows(goal) : !detours) return;
    if (shows("login/enterGame") || shows("login/btnEnter")) {
      logIn(guided ? "guided" : "", out);
      idle = 0;
    } else if (detours && oneIn(40) && !console_.empty()) {
      out << "loses the connection" << std::endl;
      tellServer("close");
      --detours;
    } else if (detours && (!guided || oneIn(3)) && !game.buttons().empty()) {
      tapAny(dice, out);
      --detours, idle = 0, inVain_ = 0;
    } else if (inVain_ > 3) {  // something may lie over it, or another tab be open
      inVain_ = 0;
      findBack(out);
    } else if (goWhereGuided(out)) {
      if (detours && oneIn(5)) tap(std::string(tapped_));
      idle = 0, straight += !detours;
    } else if (idle > silence) {
      findBack(out);
    }
  }
  throw std::runtime_error(straight < mostStepsBack ? "he is stuck" : "he goes round in a circle");
}

void Pilot::tapAny(std::mt19937& dice, std::ostream& out) {
  const std::vector<PilotedGame::Button> all = game.buttons();
  const PilotedGame::Button& one = all[dice() % all.size()];
  out << "taps " << one.name << " at " << words(one.at) << std::endl;
  tap(words(one.at));
  if (dice() % 5 == 0) tap(std::string(tapped_));
}

// He answers what is asked, goes to battle as he stands, and closes what lies over the city.
void Pilot::findBack(std::ostream& out) {
  for (const std::string way : {"确 定", "取 消", "embattle/btn_OpenFight", "settlement/confirmBtn", "close"}) {
    if (!shows(way)) continue;
    out << "finds back by " << way << std::endl;
    return tap(words(pointOf(way)));
  }
}
