// A busy screen: 5,000 small pictures from 4 atlases at random, half of them moving, with 200 Chinese labels among them. The
// driver discards the drawing, so what is measured is ours.
#include <SDL.h>
#include <malloc.h>
#include <span>

#include "bench/Measure.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/core/Random.h"
#include "runtime/display/Shapes.h"
#include "runtime/gpu/Device.h"
#include "runtime/text/TextField.h"

namespace {
// Builds one random scene and draws it in three ways: as a display tree, as a bare loop over
// structs handed to Device, and through SDL's renderer. The times are compared as ratios, so the
// limits depend less on the machine. SDL runs first and removes its window before the Screen is
// made; the bare loop runs after that, because it draws into the window the Screen has made
// current. At the end the same Screen shows whether objects are left behind and what an idle turn
// costs.
constexpr int pictures = 5000, labels = 200, glyphs = 6, atlases = 4, width = 1138, height = 640;

// The atlas counts for pictures only: all three ways of drawing ignore it for a label.
struct Thing {
  Point at;
  int atlas;
  bool moves, label;
};

// The seed is constant, so each run of the program gets the same places and atlases.
std::vector<Thing> scene() {
  Random::seed(7);
  std::vector<Thing> things;
  for (int i = 0; i < pictures + labels; ++i) {
    // Every 26th thing is a label, from 0 to 26 * 199 = 5174, which makes exactly 200 among the
    // 5200. As 26 is even, all labels are among the things that move.
    const bool label = i % (pictures / labels + 1) == 0 && i / (pictures / labels + 1) < labels;
    // Values in braces are evaluated from left to right, so the random numbers always go to x, y
    // and atlas in this order.
    things.push_back({{static_cast<float>(Random::below(width)), static_cast<float>(Random::below(height))},
                      Random::below(atlases),
                      i % 2 == 0,
                      label});
  }
  return things;
}

Pixels white() {
  Pixels pixels(64, 64);
  std::ranges::fill(pixels.data, 255);
  return pixels;
}

// The display tree that players get.
double ours(Screen& screen, const std::vector<Thing>& things) {
  std::vector<Ref<Texture>> textures;
  // Each texture is a small part of a page of its own, so neighbours in the scene mostly come from
  // different pages. The limit on draw calls would mean little if they shared one.
  for (int i = 0; i < atlases; ++i) textures.push_back(make<Texture>(make<TexturePage>(white()))->part({4, 4, 2, 2}));
  std::vector<DisplayObject*> moving;
  for (const Thing& thing : things) {
    Ref<DisplayObject> object;
    if (thing.label) object = make<TextField>(130, 24, "赤壁之战开始", TextFormat{.size = 18});
    else object = make<Image>(textures[thing.atlas]);
    object->moveTo(thing.at.x, thing.at.y);
    screen.stage().add(object);
    // Plain pointers are enough here: the stage keeps the objects, and nothing is removed while
    // the frames run.
    if (thing.moves) moving.push_back(object.get());
  }
  float shift = 0;
  const auto frame = [&] {
    // Alternates between 1 and 0, so the things step one pixel right, then one left, and stay
    // about where they were however many frames are drawn.
    shift = 1 - shift;
    for (DisplayObject* object : moving) object->setX(object->x() + (shift * 2 - 1));
    screen.draw();
  };
  for (int i = 0; i < 30; ++i) frame();  // all glyphs are there
  return Measure::best(frame, 60, 100);
}

// The least that any program must do for the same picture: walk the objects, write their quads, hand them over.
double bare(const std::vector<Thing>& things) {
  // Goes to the graphics card byte for byte, so the order and size of the fields must stay as
  // Device reads them. The default clip spans the whole range of its type.
  struct Shape {
    Point corner, across, down;
    Rect uv;
    std::array<int16_t, 4> clip{-32768, -32768, 32767, 32767}, round{};
    uint32_t rgba = 0xFFFFFFFF;
    uint8_t layer, grey = 0, look = 0, half = 0;
  };
  struct Node {
    Point at;
    std::span<const Shape> shapes;
    bool moves;
  };
  std::vector<Shape> looks;  // of all things: they differ by their place only
  for (uint8_t i = 0; i < atlases; ++i)
    looks.push_back({.across{2, 0}, .down{0, 2}, .uv{4 / 64.f, 4 / 64.f, 2 / 64.f, 2 / 64.f}, .layer = i});
  // The glyphs follow the four pictures, at indices 4 to 9, and take the layer after the last
  // atlas.
  for (int i = 0; i < glyphs; ++i) {
    looks.push_back({.corner{18.f * i, 3},
                     .across{18, 0},
                     .down{0, 18},
                     .uv{18 * i / 1024.f, 0, 18 / 1024.f, 18 / 1024.f},
                     .layer = atlases});
  }
  std::vector<std::unique_ptr<Node>> nodes;
  for (const Thing& thing : things) {
    // A picture gets the one look at the index of its atlas, a label all from index 4 on. The
    // spans point into looks, which must not grow from here on.
    const auto shapes =
        thing.label ? std::span<const Shape>(looks).subspan(atlases) : std::span<const Shape>(looks).subspan(thing.atlas, 1);
    nodes.push_back(std::make_unique<Node>(thing.at, shapes, thing.moves));
  }
  // 5000 pictures and 200 labels of 6 glyphs make 6200 shapes. The loop below writes exactly that
  // many, without a check, so the counts in scene() have to hold.
  std::vector<Shape> shapes(pictures + labels * glyphs);
  Device device;
  float shift = 0;
  return Measure::best(
      [&] {
        shift = 1 - shift;
        Shape* shape = shapes.data();
        for (const auto& node : nodes) {
          if (node->moves) node->at.x += shift * 2 - 1;
          for (const Shape& look : node->shapes) {
            *shape = look;
            // The place is the only thing that differs from the look: the fourth glyph of a label
            // lies 54 to the right of its node and 3 below.
            shape++->corner = node->at + look.corner;
          }
        }
        device.upload(shapes.data(), shapes.size() * sizeof(Shape));
        device.toWindow({width, height}, {width, height});
        device.draw(0, static_cast<uint32_t>(shapes.size()), Blend::normal);
        SDL_GL_SwapWindow(SDL_GL_GetCurrentWindow());
      },
      60, 100);
}

double sdl(const std::vector<Thing>& things) {
  SDL_Window* window = SDL_CreateWindow("sdl", 0, 0, width, height, SDL_WINDOW_OPENGL);
  // Both hints have to be set before the renderer is created, which is when SDL reads the
  // driver's.
  SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED);
  std::vector<SDL_Texture*> textures;
  for (int i = 0; i <= atlases; ++i) {  // the last one holds the glyphs
    const int side = i < atlases ? 64 : 1024;
    textures.push_back(SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, side, side));
  }
  float shift = 0;
  const double ms = Measure::best([&] {
    shift = 1 - shift;
    SDL_RenderClear(renderer);
    for (const Thing& thing : things) {
      // The shift is added on the fly and the things stay as they are, so the other two ways start
      // from the same places.
      const float x = thing.at.x + (thing.moves ? shift : 0);
      for (int i = 0; i < (thing.label ? glyphs : 1); ++i) {
        const SDL_Rect part = thing.label ? SDL_Rect{18 * i, 0, 18, 18} : SDL_Rect{4, 4, 2, 2};
        const SDL_FRect at{x + 18 * i, thing.at.y, static_cast<float>(part.w), static_cast<float>(part.h)};
        SDL_RenderCopyF(renderer, textures[thing.label ? atlases : thing.atlas], &part, &at);
      }
    }
    SDL_RenderPresent(renderer);
  });
  // Frees the textures too, which belong to the renderer.
  SDL_DestroyRenderer(renderer);
  SDL_DestroyWindow(window);
  return ms;
}

// Nothing that comes and goes may leave a trace.
bool leavesNothing(Screen& screen) {
  const auto round = [&] {
    for (int i = 0; i < 10000; ++i) {
      Quad& quad = screen.stage().add(make<Quad>(2, 2));
      quad.moveTo(static_cast<float>(i % width), 5);
    }
    screen.stage().removeAll();
  };
  // The first round also clears away what ours() has left on the stage, and lets anything that is
  // made only once come into being before the count is taken.
  round();
  const size_t before = Object::live();
  for (int i = 0; i < 100; ++i) round();
  return Measure::atMost("objects left of a million", static_cast<double>(Object::live() - before), 0);
}
}  // namespace

int main() {
  // The last argument is 0, so a value given from outside stays in force, unlike in the next line.
  setenv("GALLIUM_NOOP", "1", 0);
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  // Or the driver's buffer comes from the kernel anew in every frame of some runs, and costs as much as the rest.
  mallopt(M_MMAP_THRESHOLD, 16 << 20);
  mallopt(M_TRIM_THRESHOLD, 64 << 20);
  const auto things = scene();
  bool good = true;
  const double sdlMs = sdl(things);
  Screen screen("bench", width, height);
  screen.stage().setSize({width, height});
  const double ourMs = ours(screen, things);
  // A copy, taken while the last frame drawn is still that of the scene.
  const auto stats = screen.painter().stats();
  const double bareMs = bare(things);
  std::printf("ours %.3f ms, bare %.3f ms, SDL %.3f ms, %d quads\n", ourMs, bareMs, sdlMs, stats.quads);
  good &= Measure::atMost("scene against a bare loop", ourMs / bareMs, 1.2);
  good &= Measure::atLeast("scene against SDL's renderer", sdlMs / ourMs, 20);
  good &= Measure::atMost("draw calls", stats.drawCalls, 3);
  good &= leavesNothing(screen);
  const double still = Measure::best([&] { Loop::turn(); }, 600);
  // Milliseconds a turn, times 60 turns, out of the 1000 ms of a second, in percent: 0.1 ms gives
  // 0.6.
  good &= Measure::atMost("a still screen, % of a core", still * 60 / 10, 1);
  return good ? 0 : 1;
}
