/*
 * Decides what a tap on an icon does and whether it would do anything. A bound action comes before
 * the window named in the icon's row; binding an id again replaces its action.
 */
#include "features/hud/MainIconClickManager.h"

#include <algorithm>
#include <map>

#include "features/hud/MainIconRule.h"
#include "game/window/WindowManager.h"
#include "game/window/names/City.h"

namespace {
std::map<int, Callback<>> actions;
}

void MainIconClickManager::bind(int iconId, Callback<> action) { actions[iconId] = std::move(action); }

bool MainIconClickManager::hasAction(int iconId) {
  const MainIconVo* icon = MainIconRule::find(iconId);
  if (!icon || actions.contains(iconId)) return icon;
  // A group counts as available as soon as one of its children is.
  if (icon->window == WindowName::CHILD_ICON_VIEW) return std::ranges::any_of(MainIconRule::children(iconId), hasAction);
  const auto windows = WindowManager::boundNames();
  return std::ranges::find(windows, icon->window) != windows.end();
}

void MainIconClickManager::onClickHandler(int iconId) {
  const auto action = actions.find(iconId);
  if (action != actions.end()) return action->second();
  const MainIconVo* icon = MainIconRule::find(iconId);
  if (!icon || icon->window.empty()) return;
  // A group's window needs the parent's id to find its children; other windows are opened with an
  // empty value.
  const bool group = icon->window == WindowName::CHILD_ICON_VIEW;
  WindowManager::openWindow(std::string(icon->window), group ? Value(iconId) : Value());
}
