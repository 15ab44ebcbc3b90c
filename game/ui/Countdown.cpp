#include "game/ui/Countdown.h"

#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"

void Countdown::show(ServerTime until) {
  until_ = until;
  ended_ = !until.seconds;
  if (ended_) {
    setText("");
    return eachSecond({});
  }
  eachSecond({this, &Countdown::count});
}

void Countdown::count() {
  const int64_t left = std::max<int64_t>(0, until_ - ServerClock::now);
  setText(StringTool::changeTxt(sentence_, words_(left)));
  if (!left && !std::exchange(ended_, true)) {
    const Ref<Countdown> alive(this);
    onEnd();
  }
}

Ref<Countdown> UITools::createCountdown(std::string_view sentence, const Box& box, const LabelStyle& style,
                                        Countdown::Words words) {
  auto label = make<Countdown>(box.w, box.h);
  label->moveTo(box.x, box.y);
  label->setFormat(style);
  label->setShrink(true);
  label->setTouchable(false);
  label->setSentence(std::string(sentence), words);
  return label;
}
