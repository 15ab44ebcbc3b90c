// How long loading holds up the client: the longest turn while a large atlas comes in, and how soon many small files are there.
#include <SDL_image.h>
#include <cstdio>
#include <cstdlib>
#include <fstream>

#include "bench/Measure.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/files/AssetStore.h"
#include "runtime/files/Files.h"
#include "runtime/files/Picture.h"

namespace {
// Writes two PNG files into a temporary folder, queues them in an AssetStore and drives the loop
// by hand until the store reports the end. The atlas is judged by its longest turn against the
// time of decoding it in one go, the 200 cards by their total time. Both must keep their limits
// for exit status 0.
const std::filesystem::path folder = std::filesystem::temp_directory_path() / "bench_loading";

void picture(const char* name, int size) {
  Pixels pixels(size, size);
  // Steps on every 97 bytes, is scaled anew every 4096 and cut to eight bits: byte 20000 gives 206
  // * 4 = 824, stored as 56.
  for (size_t i = 0; i < pixels.data.size(); ++i) pixels.data[i] = static_cast<uint8_t>(i / 97 % 251 * (i / 4096 % 7));
  // The surface only borrows the memory of the pixels, which must therefore outlive it.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(pixels.data.data(), size, size, 32, size * 4, SDL_PIXELFORMAT_RGBA32);
  IMG_SavePNG(surface, (folder / name).c_str());
  SDL_FreeSurface(surface);
}

struct Load {
  double longestTurn = 0, total = 0;
};
Load load(const char* name, int times) {
  AssetStore store;
  bool ended = false;
  const Milliseconds start = Clock::now();
  for (int i = 0; i < times; ++i) store.addEnqueue(name);
  // The callback writes to a local, so the function may not return before the part has reached 1.
  store.loadQueue({&store, [&](double part) { ended = part == 1; }});
  Load result;
  while (!ended) {
    const Milliseconds before = Clock::now();
    Loop::turn();
    result.longestTurn = std::max(result.longestTurn, (Clock::now() - before).count);
    // Outside the timed turn but inside the total: twelve waits already take 96 of the 100 ms
    // allowed for the cards.
    SDL_Delay(8);
  }
  result.total = (Clock::now() - start).count;
  return result;
}
}  // namespace

int main() {
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  setenv("GALLIUM_NOOP", "1", 1);
  std::filesystem::create_directories(folder);
  Files::setFolders(folder, folder);
  Screen screen("bench", 960, 640);
  picture("atlas.png", 2048);
  picture("card.png", 64);

  const std::string file = Files::read("atlas.png");
  const Load atlas = load("atlas.png", 1), cards = load("card.png", 200);  // first of all: later, memory comes more easily
  const double decoding = Measure::best([&] { Picture::decode(file); }, 1);
  std::printf("decoding the atlas takes %.1f ms, loading it %.1f, its longest turn %.1f\n", decoding, atlas.total,
              atlas.longestTurn);
  bool good = Measure::atMost("loading: longest turn with an atlas, of its decoding", atlas.longestTurn / decoding, 0.2);
  good &= Measure::atMost("loading: ms for 200 cards", cards.total, 100);
  std::filesystem::remove_all(folder);
  return good ? 0 : 1;
}
