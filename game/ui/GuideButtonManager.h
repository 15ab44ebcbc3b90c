#pragma once
#include <optional>
#include <string>
#include <vector>

#include "runtime/display/DisplayObject.h"

// What answers a tap without being a button.
struct Tappable {};

// The controls that the guide can point at, each under a short code. Screens register theirs; one that leaves the stage can't be
// pointed at, and one that dies is forgotten.
namespace GuideButtonManager {
void savePoint(const std::string& id, DisplayObject& control, float above = 0);  // how much higher than its box it is pointed at
void deleteButtonDic(const std::string& id);
void deleteButtonDic(const std::string& id, const DisplayObject& control);  // unless another one has it by now
void clearAllButton();                                                      // at log-off

bool hadId(const std::string& id);                                 // it can be pointed at
std::optional<Rect> getMainUIButtonPtById(const std::string& id);  // on the stage
bool isSeen(const std::string& id);                                // nothing lies over it
bool isTouched(const std::string& id, Point at);                   // by a finger there
struct Others {
  std::vector<Rect> buttons, texts;
};
Others othersAround(const std::string& id);  // what else can be tapped or read while it shows
}  // namespace GuideButtonManager
