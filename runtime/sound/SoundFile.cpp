/*
 * Reckons from the raw bytes how many seconds a sound file can decode to, without decoding it, and
 * throws for what it doesn't accept. longest() tells the kind by the first bytes and hands over to
 * wave(), vorbis() or mp3(), which walk through chunks, pages or frames and add up what they
 * really find. The first two read their numbers through number(), which refuses a field that
 * reaches past the end.
 */
#include "runtime/sound/SoundFile.h"

#include <algorithm>
#include <cstdint>
#include <stdexcept>

namespace {
[[noreturn]] void refuse(const char* why) { throw std::runtime_error(std::string("no sound: ") + why); }

uint32_t number(std::string_view file, size_t at, int bytes) {
  uint32_t value = 0;
  if (at + bytes > file.size()) refuse("it is cut short");
  // The lowest byte comes first in the file, so the loop starts from the last: the bytes 44 AC
  // give 0xAC44, which is 44100.
  for (int i = bytes; i--;) value = value << 8 | static_cast<uint8_t>(file[at + i]);
  return value;
}

uint32_t checked(uint32_t rate, uint32_t lanes) {
  if (rate < 8000 || rate > 48000 || lanes < 1 || lanes > 2) refuse("its rate or its lanes are unheard of");
  return rate;
}

double wave(std::string_view file) {
  uint32_t bytesASecond = 0;
  double seconds = 0;
  // Chunks begin after the 12 bytes of RIFF, size and WAVE. `at` has 64 bits, so adding a size
  // near 4 GiB can't wrap it around.
  for (uint64_t at = 12; at + 8 <= file.size();) {
    const std::string_view name = file.substr(at, 4);
    const uint32_t size = number(file, at + 4, 4);
    at += 8;
    if (name == "fmt ") {
      const uint32_t lanes = number(file, at + 2, 2), width = number(file, at + 14, 2), frame = lanes * width / 8;
      const bool isPlain = number(file, at, 2) == 1 && (width == 8 || width == 16) && number(file, at + 12, 2) == frame;
      // A second format is refused as well, since the seconds of all data chunks are reckoned by
      // one rate.
      if (bytesASecond || !isPlain) refuse("an unusual wav");
      bytesASecond = checked(number(file, at + 4, 4), lanes) * frame;
    } else if (name == "data") {
      if (!bytesASecond) refuse("a wav without its format");
      // Only bytes that are there count, whatever size the chunk claims: 705600 of them at 176400
      // a second make 4 seconds.
      seconds += static_cast<double>(std::min<size_t>(size, file.size() - at)) / bytesASecond;
    }
    // A chunk of odd size is followed by a byte of padding.
    at += size + size % 2;
  }
  return seconds;
}

// Every packet of a stream gives half a long block at most.
double vorbis(std::string_view file) {
  constexpr size_t head = 27;
  uint32_t rate = 0, block = 0;
  uint64_t packets = 0;
  for (size_t at = 0; at < file.size();) {
    const size_t segments = number(file, at + head - 1, 1);
    size_t size = head + segments;
    for (size_t i = 0; i < segments; ++i) {
      const uint32_t length = number(file, at + head + i, 1);
      size += length;
      // A length under 255 ends a packet: 600 bytes are stored as 255, 255, 90 and count once, in
      // whichever page the last part lies.
      packets += length < 255;
    }
    const std::string_view page = file.substr(at, size);
    const bool begins = page.size() > 5 && (page[5] & 2);
    // Pages must follow each other without a gap, and the first page, and no other, must begin a
    // stream. So one rate and one block size hold for the whole file.
    if (!page.starts_with("OggS") || begins != !at) refuse("an unusual Ogg file");
    if (begins) {
      const std::string_view packet = page.substr(std::min(page.size(), head + segments));
      if (!packet.starts_with("\x01vorbis")) refuse("an Ogg file without Vorbis");
      rate = checked(number(packet, 12, 4), number(packet, 11, 1));
      // The upper four bits are the exponent of the long block: 0xB8 gives 11, hence 2048 samples.
      block = 1u << (number(packet, 28, 1) >> 4);
    }
    at += size;
  }
  // With blocks of 2048 at 44100 Hz, 431 packets give about 10 seconds. The header packets are
  // counted too, which can only raise the result.
  return static_cast<double>(packets) * block / 2 / rate;
}

struct Mp3Frame {
  size_t size = 0;
  double seconds = 0;
};

Mp3Frame frameAt(std::string_view file, size_t at) {
  constexpr int kilobits[2][16] = {{0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160, 0},
                                   {0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320, 0}};
  constexpr int rates[] = {44100, 48000, 32000, 0};
  const auto byte = [&](size_t i) { return static_cast<uint8_t>(file[at + i]); };
  if (at + 4 > file.size() || byte(0) != 0xFF || (byte(1) & 0xE6) != 0xE2) return {};  // the third layer only
  const int version = byte(1) >> 3 & 3;                                                // 3, 2 and 0: each has half the rates
  const int rate = rates[byte(2) >> 2 & 3] >> (version == 3 ? 0 : version == 2 ? 1 : 2);
  const int speed = kilobits[version == 3][byte(2) >> 4] * 1000, samples = version == 3 ? 1152 : 576;
  if (version == 1 || !rate || !speed) return {};
  // For version 3 at 128 kilobits and 44100 Hz this is 144 * 128000 / 44100 = 417 bytes, one more
  // with padding, and about 0.026 seconds. A size of 0, as returned above, means that no frame
  // starts here.
  return {static_cast<size_t>(samples / 8 * speed / rate + (byte(2) >> 1 & 1)), static_cast<double>(samples) / rate};
}

double mp3(std::string_view file) {
  double seconds = 0;
  for (size_t at = 0; at < file.size();) {
    const Mp3Frame frame = frameAt(file, at);
    seconds += frame.seconds;
    // Where no frame starts the walk goes on by one byte, so it passes over tags and always comes
    // to an end.
    at += std::max<size_t>(1, frame.size);
  }
  return seconds;
}
}  // namespace

double SoundFile::longest(std::string_view file) {
  if (file.starts_with("RIFF") && file.substr(8).starts_with("WAVE")) return wave(file);
  if (file.starts_with("OggS")) return vorbis(file);
  if (file.starts_with("ID3") || frameAt(file, 0).size) return mp3(file);
  refuse("an unknown kind");
}
