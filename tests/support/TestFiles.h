/*
 * Gives the client an "app" and a "storage" folder of its own, and makes small files for it to
 * read. The constructor points Files at both, so it has to run before the client loads anything.
 * All files are placed under "app", and missing folders are made on the way.
 */
#pragma once
#include <SDL_image.h>
#include <gtest/gtest.h>
#include <filesystem>
#include <fstream>

#include "runtime/files/Files.h"

// The client's two folders in a temporary one, gone with the test.
struct TestFiles {
  // The process id keeps tests that run side by side apart. Within one process the name is the
  // same, so let one go before making the next.
  std::filesystem::path folder = std::filesystem::temp_directory_path() / ("client" + std::to_string(getpid()));

  TestFiles() {
    for (const char* part : {"app", "storage"}) std::filesystem::create_directories(folder / part);
    Files::setFolders(folder / "app", folder / "storage");
  }
  ~TestFiles() { std::filesystem::remove_all(folder); }

  std::filesystem::path place(const std::string& path) const {
    const auto file = folder / "app" / path;
    std::filesystem::create_directories(file.parent_path());
    return file;
  }
  void write(const std::string& path, std::string_view bytes) const { std::ofstream(place(path), std::ios::binary) << bytes; }

  // One colour, as red, green, blue and alpha bytes.
  void picture(const std::string& path, int width, int height, uint32_t rgba = 0xFFFFFFFF) const {
    // Red is the highest byte: 0xFF0000FF is opaque red.
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA8888);
    SDL_FillRect(surface, nullptr, rgba);
    IMG_SavePNG(surface, place(path).c_str());
    SDL_FreeSurface(surface);
  }

  // A low hum: one channel of bytes, 8000 a second.
  void sound(const std::string& path, int seconds) const {
    // Lowest byte first, as WAV wants it: 8000 in four bytes is 40 1F 00 00.
    const auto number = [](uint32_t value, int bytes) {
      std::string text;
      for (; bytes--; value >>= 8) text += static_cast<char>(value);
      return text;
    };
    std::string samples(8000 * seconds, '\0');
    // Eight-bit samples rest at 128, and these swing 28 to either side. A wave of 80 samples makes
    // 100 Hz.
    for (size_t i = 0; i < samples.size(); ++i) samples[i] = static_cast<char>(i % 80 < 40 ? 100 : 156);
    const auto size = static_cast<uint32_t>(samples.size());
    // The size after "RIFF" leaves out the first 8 of the 44 header bytes: one second has 8000
    // samples, says 8036 and fills 8044 bytes.
    write(path, "RIFF" + number(36 + size, 4) + "WAVEfmt " + number(16, 4) + number(1, 2) + number(1, 2) + number(8000, 4) +
                    number(8000, 4) + number(1, 2) + number(8, 2) + "data" + number(size, 4) + samples);
  }
};
