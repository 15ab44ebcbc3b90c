#pragma once
#include <string_view>

#include "runtime/gpu/Texture.h"

namespace Picture {
Pixels decode(std::string_view bytes);                                 // png or jpeg, by content; throws std::runtime_error
Ref<TexturePage> page(const Pixels& pixels, const std::string& file);  // which it reads again after a lost context
}  // namespace Picture
