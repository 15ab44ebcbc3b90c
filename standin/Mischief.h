#pragma once
#include "standin/Player.h"

namespace standin {
// Whether the console wants this request to be refused, to come late or to be lost; then nobody else answers it.
bool meddles(Player& player, const AnyMessage& request, std::string_view frame);
}  // namespace standin
