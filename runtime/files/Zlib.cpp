/*
 * Packs and unpacks whole zlib streams in memory, with a limit on what may come out.
 */
#include "runtime/files/Zlib.h"

#include <zlib.h>

#include <algorithm>
#include <stdexcept>

std::string Zlib::inflate(std::string_view bytes, size_t most) {
  z_stream stream{};
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(bytes.data()));
  stream.avail_in = static_cast<uInt>(bytes.size());
  inflateInit(&stream);
  std::string result;
  int state = Z_OK;
  while (state == Z_OK && result.size() <= most) {
    const size_t had = result.size();
    // 100 bytes in give room for 464 at first, then for 1392, until the limit stops it.
    result.resize(std::min(most + 1, 2 * had + 4 * bytes.size() + 64));  // one more than allowed shows that there is more
    stream.next_out = reinterpret_cast<Bytef*>(result.data() + had);
    stream.avail_out = static_cast<uInt>(result.size() - had);
    state = ::inflate(&stream, Z_NO_FLUSH);
  }
  // Cuts off the room that wasn't filled.
  result.resize(stream.total_out);
  inflateEnd(&stream);
  if (result.size() > most) throw std::runtime_error("more than " + std::to_string(most) + " inflated bytes");
  // Input that ends early makes no more progress, which leaves the loop with another state than
  // the stream's end.
  if (state != Z_STREAM_END) throw std::runtime_error("not a whole zlib stream");
  return result;
}

std::string Zlib::deflate(std::string_view bytes) {
  // The bound covers the worst case, so one call is enough; `size` then becomes the true length.
  uLongf size = compressBound(bytes.size());
  std::string result(size, '\0');
  compress(reinterpret_cast<Bytef*>(result.data()), &size, reinterpret_cast<const Bytef*>(bytes.data()), bytes.size());
  result.resize(size);
  return result;
}
