#include "game/ui/GuideButtonManager.h"

#include <map>

#include "runtime/display/Sprite.h"

namespace {
std::map<std::string, WeakRef<DisplayObject>> controls;
std::map<std::string, Rect> places;

// By where its corner would be unscaled: a button that just shrinks under a finger stays where it is.
std::optional<Rect> measure(const std::string& id) {
  const auto found = controls.find(id);
  const DisplayObject* control = found == controls.end() ? nullptr : found->second.get();
  if (!control || !control->onStage()) return std::nullopt;
  const Point at = control->parent()->toStage(Point{control->x(), control->y()});
  const float above = id == "bs10" || id == "bn10" ? 15 : 0;  // the market's and the farm's roofs
  return Rect{at.x - control->pivotX(), at.y - control->pivotY() - above, control->width(), control->height()};
}
}  // namespace

void GuideButtonManager::savePoint(const std::string& id, DisplayObject& control) { controls[id] = control; }
void GuideButtonManager::saveRect(const std::string& id, const Rect& stage) { places[id] = stage; }
void GuideButtonManager::deleteButtonDic(const std::string& id) { controls.erase(id); }
void GuideButtonManager::clearAllButton() { controls.clear(); }

bool GuideButtonManager::hadId(const std::string& id) {
  const auto box = measure(id);
  return (box && box->y > 0 && !box->empty()) || places.contains(id);
}

std::optional<Rect> GuideButtonManager::getMainUIButtonPtById(const std::string& id) {
  if (const auto box = measure(id)) return box;
  const auto place = places.find(id);
  return place == places.end() ? std::nullopt : std::optional(place->second);
}
