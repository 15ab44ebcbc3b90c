#pragma once
#include "game/window/Alert.h"

// A question or a notice on the login layer, for when there are no windows yet or no more. A new one takes the place of the old.
namespace LoginAlert {
struct Cancel {
  Alert::Answer answer;
  std::string label = "取 消";
};
void show(const std::string& text, const Alert::Answer& ok = {}, const std::string& okLabel = "确 定");
void show(const std::string& text, const Alert::Answer& ok, const Cancel& cancel, const std::string& okLabel = "确 定");
bool answer(bool yes);  // as a tap on its button, if it has that one; false while there is none
void close();
}  // namespace LoginAlert
