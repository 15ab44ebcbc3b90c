#pragma once
#include "standin/Player.h"

namespace standin {
// Whether the console wants this request to be refused, to come late or to be lost; then nobody else answers it.
bool meddles(Player& player, const AnyMessage& request, std::string_view frame);

std::function<void(const std::string& frame)>& overheard();  // by a test: all that the clients are told
}  // namespace standin
