#include "game/ui/GuideButtonManager.h"

#include <algorithm>
#include <map>

#include "game/ui/GameText.h"
#include "game/ui/LayerManager.h"
#include "game/ui/ScrollScreen.h"
#include "runtime/display/Stage.h"
#include "runtime/text/TextInput.h"

namespace {
struct Control {
  WeakRef<DisplayObject> object;
  float above = 0;
};
std::map<std::string, Control> controls;

const DisplayObject* shownControl(const std::string& id) {
  const auto found = controls.find(id);
  const DisplayObject* control = found == controls.end() ? nullptr : found->second.object.get();
  return control && control->onStage() ? control : nullptr;
}

bool isIn(const DisplayObject* object, const DisplayObject& whole) {
  while (object && object != &whole) object = object->parent();
  return object;
}

// A part of it may answer for it, or what it is a part of.
bool belong(const DisplayObject& touched, const DisplayObject& control) {
  return isIn(&touched, control) || isIn(&control, touched);
}

// A row may only hold buttons.
bool answersTaps(const DisplayObject& object) {
  const auto* button = dynamic_cast<const SpriteButton*>(&object);
  if (!dynamic_cast<const ListRender*>(&object) || button->onClick)
    return button || dynamic_cast<const TextInput*>(&object) || dynamic_cast<const Tappable*>(&object);
  const DisplayObject* list = &object;
  while (list && !dynamic_cast<const ScrollScreen*>(list)) list = list->parent();
  return list && static_cast<const ScrollScreen*>(list)->onTap;
}

constexpr Point spots[] = {{0.5f, 0.5f}, {0.25f, 0.25f}, {0.75f, 0.25f}, {0.25f, 0.75f}, {0.75f, 0.75f}};

void collectOthers(const DisplayObject& object, Rect opening, const DisplayObject& control, GuideButtonManager::Others& others) {
  if (!object.visible() || object.alpha() <= 0 || &object == &control || &object == LayerManager::guideLayer.get()) return;
  if (const auto clip = object.clip()) opening = opening.intersect(object.toStage().bounds(*clip));
  if (const auto* text = dynamic_cast<const GameText*>(&object)) {
    const Rect seen = text->toStage().bounds(text->textBounds()).intersect(opening);
    if (!seen.empty()) others.texts.push_back(seen);
  }
  if (object.touchable() && answersTaps(object) && !isIn(&control, object)) {
    const Rect seen = object.toStage().bounds(object.area()).intersect(opening);
    const auto isTouched = [&](Point part) {
      return isIn(object.stage()->hit({seen.x + part.x * seen.w, seen.y + part.y * seen.h}), object);
    };
    if (!seen.empty() && std::ranges::any_of(spots, isTouched)) others.buttons.push_back(seen);
    return;
  }
  const auto* group = dynamic_cast<const Sprite*>(&object);
  for (size_t i = 0; group && i < group->count(); ++i) collectOthers(group->child(i), opening, control, others);
}
}  // namespace

void GuideButtonManager::savePoint(const std::string& id, DisplayObject& control, float above) {
  controls[id] = {control, above};
}
void GuideButtonManager::deleteButtonDic(const std::string& id) { controls.erase(id); }
void GuideButtonManager::deleteButtonDic(const std::string& id, const DisplayObject& control) {
  const auto found = controls.find(id);
  if (found != controls.end() && found->second.object.get() == &control) controls.erase(found);
}
void GuideButtonManager::clearAllButton() { controls.clear(); }

// Close buttons of whole screens touch the upper edge; what lies above it is still on its way in.
bool GuideButtonManager::hadId(const std::string& id) {
  const auto box = getMainUIButtonPtById(id);
  return box && box->y >= 0 && !box->empty();
}

// By where its corner would be unscaled: a button that just shrinks under a finger stays where it is.
std::optional<Rect> GuideButtonManager::getMainUIButtonPtById(const std::string& id) {
  const DisplayObject* control = shownControl(id);
  if (!control) return std::nullopt;
  const Rect own{control->x() - control->pivotX(), control->y() - control->pivotY(), control->width(), control->height()};
  Rect box = control->parent()->toStage().bounds(own);
  box.y -= controls[id].above;
  return box;
}

bool GuideButtonManager::isSeen(const std::string& id) {
  const DisplayObject* control = shownControl(id);
  const auto box = getMainUIButtonPtById(id);
  if (!control || box->empty()) return false;
  return std::ranges::any_of(spots,
                             [&](Point part) { return isTouched(id, {box->x + part.x * box->w, box->y + part.y * box->h}); });
}

bool GuideButtonManager::isTouched(const std::string& id, Point at) {
  const DisplayObject* control = shownControl(id);
  const DisplayObject* touched = control ? control->stage()->hit(at) : nullptr;
  return touched && belong(*touched, *control);
}

GuideButtonManager::Others GuideButtonManager::othersAround(const std::string& id) {
  Others others;
  if (const DisplayObject* control = shownControl(id))
    collectOthers(*control->stage(), control->stage()->area(), *control, others);
  return others;
}
