#pragma once
#include "game/core/DateUtil.h"
#include "game/ui/Shown.h"
#include "game/ui/UITools.h"

// How long it is until a moment of the server's clock, second by second.
//   Countdown& next = at.add(UITools::createCountdown("下次自动刷新: {0}", {.x = 30, .y = 520, .w = 420, .h = 30}, Style::body));
//   next.onEnd = [this] { refresh(); };
//   next.show(manager.nextTime);
class Countdown : public Shown<GameText> {
 public:
  using Words = std::string (*)(int64_t seconds);
  explicit Countdown(float width, float height) : Shown(width, height) {}
  void setSentence(std::string sentence, Words words = DateUtil::clockString) { sentence_ = std::move(sentence), words_ = words; }

  void show(ServerTime until);  // 0: nothing
  // When the moment comes, or at the first sight of one that is past; again each minute until there is a later one. So what
  // it asks for need not be answered.
  Action<> onEnd;

 private:
  void count();

  std::string sentence_ = "{0}";
  Words words_ = DateUtil::clockString;
  ServerTime until_, next_;  // next_: when onEnd is due
};

// How long ago a moment was: "3分12秒前", and on as long as it can be seen.
class Age : public Shown<GameText> {
 public:
  explicit Age(float width, float height) : Shown(width, height) {}
  void show(ServerTime since, int units = 3) { since_ = since, units_ = units, eachSecond({this, &Age::count}); }

 private:
  void count();
  ServerTime since_;
  int units_ = 3;
};

namespace UITools {
Ref<Age> createAge(const Box& box, const LabelStyle& style);
Ref<Countdown> createCountdown(std::string_view sentence, const Box& box, const LabelStyle& style,
                               Countdown::Words words = DateUtil::clockString);
}  // namespace UITools
