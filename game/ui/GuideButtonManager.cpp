#include "game/ui/GuideButtonManager.h"

#include <map>

#include "runtime/display/Sprite.h"

namespace {
std::map<std::string, WeakRef<DisplayObject>> controls;
}  // namespace

void GuideButtonManager::savePoint(const std::string& id, DisplayObject& control) { controls[id] = control; }
void GuideButtonManager::deleteButtonDic(const std::string& id) { controls.erase(id); }
void GuideButtonManager::deleteButtonDic(const std::string& id, const DisplayObject& control) {
  const auto found = controls.find(id);
  if (found != controls.end() && found->second.get() == &control) controls.erase(found);
}
void GuideButtonManager::clearAllButton() { controls.clear(); }

// Close buttons of whole screens touch the upper edge; what lies above it is still on its way in.
bool GuideButtonManager::hadId(const std::string& id) {
  const auto box = getMainUIButtonPtById(id);
  return box && box->y >= 0 && !box->empty();
}

// By where its corner would be unscaled: a button that just shrinks under a finger stays where it is.
std::optional<Rect> GuideButtonManager::getMainUIButtonPtById(const std::string& id) {
  const auto found = controls.find(id);
  const DisplayObject* control = found == controls.end() ? nullptr : found->second.get();
  if (!control || !control->onStage()) return std::nullopt;
  const Rect own{control->x() - control->pivotX(), control->y() - control->pivotY(), control->width(), control->height()};
  Rect box = control->parent()->toStage().bounds(own);
  if (id == "bs10" || id == "bn10") box.y -= 15;  // the market's and the farm's roofs
  return box;
}
