/*
 * Writes the time left or gone into a label second by second, and reports when a countdown has run
 * out. show() sets the moment and starts the ticking; count() does the rest.
 */
#include "game/ui/Countdown.h"

#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"

namespace {
template <class Label>
Ref<Label> createLabel(const Box& box, const LabelStyle& style) {
  auto label = make<Label>(box.w, box.h);
  label->moveTo(box.x, box.y);
  label->setFormat(style);
  label->setShrink(true);
  label->setTouchable(false);
  return label;
}
}  // namespace

void Countdown::show(ServerTime until) {
  // Showing the same moment again leaves next_ alone, so onEnd isn't called early by it.
  if (until != std::exchange(until_, until)) next_ = until;
  if (until.seconds) return eachSecond({this, &Countdown::count});
  setText("");
  eachSecond({});
}

void Countdown::count() {
  constexpr uint32_t again = 60;
  setText(StringTool::changeTxt(sentence_, words_(ServerClock::left(until_))));
  if (next_ > ServerClock::now) return;
  // Set before onEnd, which may call show() with a moment of its own: after an end at 1000 the
  // next call is due at 1060, unless show() has made it 1300. The reference below keeps the label
  // alive should onEnd drop it.
  next_ = {ServerClock::now.seconds + again};
  const Ref<Countdown> alive(this);
  onEnd();
}

void Age::count() { setText(DateUtil::secondToNewStr(std::max<int64_t>(1, ServerClock::now - since_), units_) + "前"); }

Ref<Age> UITools::createAge(const Box& box, const LabelStyle& style) { return createLabel<Age>(box, style); }

Ref<Countdown> UITools::createCountdown(std::string_view sentence, const Box& box, const LabelStyle& style,
                                        Countdown::Words words) {
  auto label = createLabel<Countdown>(box, style);
  label->setSentence(std::string(sentence), words);
  return label;
}
