#pragma once
#include <iosfwd>

#include "game/protocol/Command.h"

// The values of a message in wire order, each record an array: [1,"",[[7,"张辽"]]].
std::string toJson(AnyMessage& message);

// For a captured frame in each line, `U` or `P` and the hex of id and fields, a line that says what it is.
void printFrames(std::istream& in, std::ostream& out);
