#pragma once
#include <random>

#include "standin/battle/Troops.h"

namespace standin {

// What one unit does when its turn has come.
struct Turn {
  int round = 1;
  uint32_t unit = 0;
  std::vector<U10521AtkPlay> steps;
  std::vector<U10521Units> changed;  // how those concerned stand afterwards
};

// A battle of two armies, decided by their numbers, the tables and a seed: the same three make the same fight. Turns go by the
// line-up, one side after the other, for ten rounds at most; then the attacker has lost.
class Fight {
 public:
  static constexpr int mostRounds = 10, furyCost = 100;
  Fight(std::vector<U10510AtkUnits> attackers, std::vector<U10510AtkUnits> defenders, uint32_t seed);

  std::optional<Turn> next();  // nothing once it is decided
  bool over() const;
  bool won() const;  // by the attacker

  int pool(uint32_t group) const;  // fury to spend
  bool arm(uint32_t unitId);       // its fury skill, for its next turn; false when it can't
  bool isLed = false;              // the attackers wait to be armed; else both sides let their fury go themselves

  const std::vector<Troops>& units() const { return field_.all; }
  int round() const { return round_; }
  bool newRoundNext() const { return order_.empty(); }
  const std::vector<uint32_t>& waiting() const { return order_; }  // for their turn in this round

 private:
  void newRound();
  void act(Troops& unit, Turn& turn);
  void attack(Troops& unit, U10521AtkPlay& step);
  void unleash(Troops& unit, Troops& target, U10521AtkPlay& step);
  void heal(Troops& unit, U10521AtkPlay& step);
  void strike(Troops& unit, Troops& target, double force, U10521AtkPlay& step);
  void suffer(Troops& unit, Turn& turn);
  void tire(Troops& unit);
  double chance() { return static_cast<double>(dice_()) / 4294967296.0; }
  double between(double low, double high) { return low + chance() * (high - low); }

  Field field_;
  std::mt19937 dice_;
  std::vector<uint32_t> order_;  // unit ids that are still to act in this round
  int round_ = 0;
  int spent_[3] = {};  // fury, by side
};

}  // namespace standin
