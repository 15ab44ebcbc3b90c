#pragma once
#include <string>
#include <string_view>

namespace Zlib {
// Throws std::runtime_error when the stream is damaged or cut short, or holds more than `most` bytes.
std::string inflate(std::string_view bytes, size_t most = 64 << 20);
std::string deflate(std::string_view bytes);
}  // namespace Zlib
