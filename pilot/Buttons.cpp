/*
 * Lists the buttons that a tap would reach, each with its middle and a name. collect() walks the
 * tree, children before their group, and tests each button's middle against the whole stage;
 * wordsOf() names those that have no name.
 */
#include "pilot/Buttons.h"

#include "game/ui/SpriteButton.h"

namespace {
std::string wordsOf(const DisplayObject& object) {
  if (!object.visible()) return {};
  // The first text found, from the first child on and depth first, stands for the whole group.
  if (const std::string text = object.shownText(); !text.empty()) return text;
  if (const auto* group = dynamic_cast<const Sprite*>(&object)) {
    for (size_t i = 0; i < group->count(); ++i) {
      if (const std::string text = wordsOf(group->child(i)); !text.empty()) return text;
    }
  }
  return {};
}

void collect(DisplayObject& object, Sprite& stage, std::vector<PilotedGame::Button>& found) {
  auto* group = dynamic_cast<Sprite*>(&object);
  if (!group || !group->visible() || group->alpha() <= 0) return;
  for (size_t i = 0; i < group->count(); ++i) collect(group->child(i), stage, found);
  if (!dynamic_cast<const SpriteButton*>(group)) return;
  const Rect box = group->toStage().bounds(group->area());
  const Point middle{box.x + box.w / 2, box.y + box.h / 2};
  // Climbs from what the tap hits. Meeting this button means it is reached; running out of parents
  // means something else covers it.
  for (const DisplayObject* under = stage.hit(middle); under; under = under->parent()) {
    if (under == group) return found.push_back({middle, group->name().empty() ? wordsOf(*group) : group->name()});
    if (dynamic_cast<const SpriteButton*>(under)) return;  // one of its own
  }
}
}  // namespace

std::vector<PilotedGame::Button> shownButtons(Sprite& stage) {
  std::vector<PilotedGame::Button> found;
  collect(stage, stage, found);
  return found;
}
