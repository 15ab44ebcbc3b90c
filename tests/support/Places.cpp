#include "tests/support/Places.h"

#include <algorithm>

#include "game/platform/pilot/FindShown.h"
#include "game/ui/ProgressBar.h"
#include "game/ui/ScrollView.h"
#include "runtime/display/Shapes.h"
#include "runtime/motion/FrameClip.h"
#include "runtime/text/TextField.h"

namespace {
Rect originOf(const DisplayObject& object) {
  const Affine at = object.toStage();
  return {at.tx, at.ty};
}

std::string kindOf(const TextField& text, const Rect& box) {
  constexpr const char* sides[] = {"", " middle", " end"};
  const TextFormat& format = text.format();
  const float scale = box.h / std::max(1.f, text.area().h);
  return "text " + Places::whole(format.size * scale) + sides[static_cast<int>(format.across)];
}
}  // namespace

// Halves and thirds, which another machine may bring out a hair smaller, stay the same.
std::string Places::whole(float length) { return std::to_string(static_cast<int>(std::floor(length + 0.3f))); }

void Places::look(const Sprite& shown) {
  names_ = namesOfPictures();
  std::vector<Thing> before = std::exchange(things_, {});
  visit(shown);
  if (!std::exchange(hasLooked_, true)) return;
  std::ranges::sort(before);
  std::erase_if(things_, [&](const Thing& thing) { return !std::ranges::binary_search(before, thing); });
}

std::vector<std::string> Places::lines() const {
  std::vector<std::string> lines;
  std::unordered_map<std::string, size_t> known;
  for (const auto& [what, at] : things_) {
    const auto [line, isNew] = known.emplace(what, lines.size());
    if (isNew) lines.push_back(what + " at");
    lines[line->second] += " " + at;
  }
  return lines;
}

void Places::put(const std::string& what, const Rect& box, bool isSized) {
  things_.push_back({what + (isSized ? " " + whole(box.w) + "x" + whole(box.h) : ""), whole(box.x) + "," + whole(box.y)});
}

void Places::visit(const DisplayObject& object) {
  if (!object.visible() || object.alpha() <= 0) return;
  const auto* group = dynamic_cast<const Sprite*>(&object);
  const Rect box = object.toStage().bounds(object.area());
  const auto picture = [&](const Texture* texture) {
    const auto found = names_.find(texture);
    if (texture) put((object.toStage().a < 0 ? "(mirrored)" : "") + (found == names_.end() ? "picture" : found->second), box);
  };
  if (!group && shownPart(object).empty()) return;
  if (const auto* text = dynamic_cast<const TextField*>(&object)) {
    if (!text->shownText().empty()) put(kindOf(*text, box), box, text->format().grow == Grow::No);
  } else if (const auto* image = dynamic_cast<const Image*>(&object)) {
    picture(image->texture().get());
  } else if (const auto* stretched = dynamic_cast<const Scale9Image*>(&object)) {
    picture(stretched->texture().get());
  } else if (const auto* clip = dynamic_cast<const FrameClip*>(&object)) {
    const auto found = names_.find(clip->shown());  // a unit that breathes still stands there
    const std::string name =
        found == names_.end() ? "" : found->second.substr(0, found->second.find_last_not_of("0123456789") + 1);
    if (!name.empty()) put((object.toStage().a < 0 ? "(mirrored)" : "") + name, originOf(object), false);
  } else if (!object.shownText().empty()) {
    put("figures", box, false);
  } else if (!group) {
    put(object.kind(), box);
  }
  if (const auto* scroll = dynamic_cast<const ScrollView*>(&object))
    put("scrolled " + whole(scroll->scrollPosition()) + " of " + whole(const_cast<ScrollView*>(scroll)->maxScrollPosition()),
        box);
  for (size_t i = 0; group && i < group->count(); ++i) {
    const bool isFilling = i == 1 && dynamic_cast<const ProgressBar*>(group);  // as far as the hour has it
    isFilling ? put("filling", originOf(group->child(i)), false) : visit(group->child(i));
  }
}
