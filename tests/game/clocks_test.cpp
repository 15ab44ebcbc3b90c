// Every time that the city and the windows show, as hours go by: what runs down {-} and up {+} is compared with what somebody has
// read, in tests/accepted/clocks.
#include <regex>

#include "game/core/ServerClock.h"
#include "game/protocol/Building.h"
#include "game/protocol/Daily.h"
#include "game/socket/GameSocketManager.h"
#include "runtime/text/TextField.h"
#include "tests/support/Accepted.h"
#include "tests/support/ReadWorld.h"

namespace {
struct Span {
  std::string text;
  int64_t seconds = 0, unit = 1;  // the smallest that it tells
};
// "冷却 {}" and what stands there.
struct Timed {
  std::string sentence;
  std::vector<Span> spans;
  explicit Timed(const std::string& text) {
    static const std::regex time(
        "(?:([0-9]+)天)?(?:([0-9]+)(?:小时|时))?(?:([0-9]+)(?:分钟|分))?(?:([0-9]+)秒)?(?:(?:([0-9]+):)?([0-9]+):([0-9]{2}))?");
    constexpr int64_t lengths[] = {86400, 3600, 60, 1, 3600, 60, 1};
    size_t from = 0;
    for (std::sregex_iterator found(text.begin(), text.end(), time), end; found != end; ++found) {
      if (!found->length()) continue;
      Span span{.text = found->str()};
      for (size_t i = 0; i < std::size(lengths); ++i)
        if ((*found)[i + 1].matched) span.seconds += lengths[i] * std::stoll((*found)[i + 1]), span.unit = lengths[i];
      const auto at = static_cast<size_t>(found->position());
      sentence += text.substr(from, at - from) + "{}";
      from = at + span.text.size();
      spans.push_back(span);
    }
    sentence += text.substr(from);
  }
};

struct ShownTime {
  Ref<TextField> label;
  Timed first;
  std::vector<std::pair<int64_t, std::string>> later = {};  // after so many seconds

  // Whether it has gone so many seconds up (1) or down (-1), or stands (0). One that has run down may say anything.
  bool goes(size_t span, int way) const {
    return std::ranges::all_of(later, [&](const auto& moment) {
      const Span& before = first.spans[span];
      const int64_t then = before.seconds + way * moment.first;
      const Timed now(moment.second);
      if (way < 0 && then <= before.unit) return now.sentence != first.sentence || now.spans[span].seconds <= before.unit;
      return now.sentence == first.sentence &&
             std::abs(now.spans[span].seconds - then) < 2 + (way ? std::max(before.unit, now.spans[span].unit) : 0);
    });
  }
  std::string told() const {
    std::string line = first.sentence;
    for (size_t i = 0; i < first.spans.size(); ++i) {
      const std::string& text = first.spans[i].text;
      const std::string how = goes(i, 0) ? text : goes(i, -1) ? "{-}" : goes(i, 1) ? "{+}" : "{" + text + "?}";
      line.replace(line.find("{}"), 2, how);
    }
    return std::regex_replace(line, std::regex("\n"), " ");
  }
};

struct Clocks : ReadWorld {
  static void collect(DisplayObject& object, std::vector<ShownTime>& found) {
    if (!object.visible() || object.alpha() <= 0) return;
    if (auto* text = dynamic_cast<TextField*>(&object)) {
      if (Timed timed(text->shownText()); !timed.spans.empty()) found.push_back({Ref<TextField>(text), std::move(timed)});
    } else if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
      for (size_t i = 0; i < group->count(); ++i) collect(group->child(i), found);
    }
  }
  // Only the client's clock goes: nothing else happens meanwhile.
  static std::string read(std::initializer_list<Sprite*> layers) {
    std::vector<ShownTime> clocks;
    for (Sprite* layer : layers) collect(*layer, clocks);
    const ServerTime began = ServerClock::now;
    for (const uint32_t leap : {60, 3700, 90000}) {
      ServerClock::now.seconds = began.seconds + leap;
      Loop::pass(3);
      for (ShownTime& clock : clocks)
        clock.later.emplace_back(ServerClock::now - began, clock.label->onStage() ? clock.label->shownText() : "");
    }
    ServerClock::now = began;
    std::string all;
    for (const ShownTime& clock : clocks) {
      const std::string line = "  " + clock.told() + "\n";
      const bool isDated = std::ranges::all_of(clock.first.spans, [](const Span& span) { return span.unit == 86400; });
      if (all.find(line) == all.npos && !(isDated && line.find('{') == line.npos)) all += line;
    }
    return all;
  }
};
}  // namespace

TEST_F(Clocks, GoOnWhileTheyAreSeen) {
  for (const char* line : {"hour 12", "worldboss open 1 3500", "festival open 3 3500", "arsenal 12 36000", "research 2 36000",
                           "attacked 300", "buildings 30", "truce 36000", "affairs 0 1"})
    tell(line);
  App::socket.send(P10306{.id = 101});
  App::socket.send(P11901{.id = 1});
  rest(), leave(), leave();  // the news of a raid open by themselves
  std::string all = "city\n" + read({&screen->stage()});
  eachOpening([&](const std::string& name, const Value& data, const std::string& title) {
    if (open(name, data))
      if (const std::string clocks = read({LayerManager::windowLayer.get()}); !clocks.empty()) all += title + "\n" + clocks;
    leave();
  });
  expectAccepted("clocks", {{"all", all}});
}
