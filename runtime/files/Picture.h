#pragma once
#include <string_view>

#include "runtime/gpu/Texture.h"

namespace Picture {
Pixels decode(std::string_view bytes);                             // png or jpeg, by content; throws std::runtime_error
Pixels readAgain(const std::string& file, int width, int height);  // clear when it can't be read or isn't of that size
Ref<TexturePage> page(const PictureLevels& levels, const std::string& file);  // which it reads again after a lost context
}  // namespace Picture
