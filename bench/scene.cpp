// A busy screen: 5,000 small pictures from 4 atlases at random, half of them moving, with 200 Chinese labels among them. The driver
// discards the drawing, so what is measured is ours.
#include <SDL.h>

#include "bench/Measure.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"
#include "runtime/core/Random.h"
#include "runtime/display/Shapes.h"
#include "runtime/gpu/Device.h"
#include "runtime/text/TextField.h"

namespace {
constexpr int pictures = 5000, labels = 200, atlases = 4, width = 1138, height = 640;

struct Thing {
  Point at;
  int atlas;
  bool moves, label;
};

std::vector<Thing> scene() {
  Random::seed(7);
  std::vector<Thing> things;
  for (int i = 0; i < pictures + labels; ++i) {
    const bool label = i % (pictures / labels + 1) == 0 && i / (pictures / labels + 1) < labels;
    things.push_back({{static_cast<float>(Random::below(width)), static_cast<float>(Random::below(height))}, Random::below(atlases), i % 2 == 0, label});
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
  for (int i = 0; i < atlases; ++i) textures.push_back(make<Texture>(make<TexturePage>(white()))->part({4, 4, 2, 2}));
  std::vector<DisplayObject*> moving;
  for (const Thing& thing : things) {
    Ref<DisplayObject> object;
    if (thing.label) object = make<TextField>(130, 24, "赤壁之战开始", TextFormat{.size = 18});
    else object = make<Image>(textures[thing.atlas]);
    object->moveTo(thing.at.x, thing.at.y);
    screen.stage().add(object);
    if (thing.moves) moving.push_back(object.get());
  }
  float shift = 0;
  const auto frame = [&] {
    shift = 1 - shift;
    for (DisplayObject* object : moving) object->setX(object->x() + (shift * 2 - 1));
    screen.draw();
  };
  for (int i = 0; i < 30; ++i) frame();  // all glyphs are there
  return Measure::best(frame);
}

// The least that any program must do for the same picture: walk the objects, write their vertices, hand them over.
double bare(const std::vector<Thing>& things, int quads) {
  struct Node {
    float x, y;
    int quads;
    bool moves;
  };
  struct Shape {
    Point corner, across, down;
    Rect uv;
    std::array<int16_t, 4> clip, round;
    uint32_t rgba;
    uint8_t unit, grey, opaque, half;
  };
  std::vector<std::unique_ptr<Node>> nodes;
  for (const Thing& thing : things) nodes.push_back(std::make_unique<Node>(thing.at.x, thing.at.y, thing.label ? 6 : 1, thing.moves));
  std::vector<Shape> shapes(quads);
  Device device;
  float shift = 0;
  return Measure::best([&] {
    shift = 1 - shift;
    Shape* shape = shapes.data();
    for (const auto& node : nodes) {
      if (node->moves) node->x += shift * 2 - 1;
      for (int i = 0; i < node->quads; ++i) {
        const float size = node->quads == 1 ? 2 : 18;
        *shape++ = {{node->x + 18 * i, node->y}, {size, 0}, {0, size}, {0.1f, 0.1f, 0.1f, 0.1f}, {-32768, -32768, 32767, 32767}, {}, 0xFFFFFFFF, 1, 0, 0, 0};
      }
    }
    device.upload(shapes.data(), shapes.size() * sizeof(Shape));
    device.toWindow({width, height}, {width, height});
    device.draw(0, quads, Blend::normal);
    SDL_GL_SwapWindow(SDL_GL_GetCurrentWindow());
  });
}

double sdl(const std::vector<Thing>& things) {
  SDL_Window* window = SDL_CreateWindow("sdl", 0, 0, width, height, SDL_WINDOW_OPENGL);
  SDL_SetHint(SDL_HINT_RENDER_DRIVER, "opengles2");
  SDL_SetHint(SDL_HINT_RENDER_BATCHING, "1");
  SDL_Renderer* renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED);
  std::vector<SDL_Texture*> textures;
  for (int i = 0; i < atlases + labels; ++i) {
    textures.push_back(SDL_CreateTexture(renderer, SDL_PIXELFORMAT_RGBA32, SDL_TEXTUREACCESS_STATIC, i < atlases ? 64 : 130, i < atlases ? 64 : 24));
  }
  float shift = 0;
  const double ms = Measure::best([&] {
    shift = 1 - shift;
    int label = atlases;
    SDL_RenderClear(renderer);
    for (const Thing& thing : things) {
      const SDL_Rect part{4, 4, 2, 2};
      const SDL_FRect at{thing.at.x + (thing.moves ? shift : 0), thing.at.y, thing.label ? 130.f : 2.f, thing.label ? 24.f : 2.f};
      SDL_RenderCopyF(renderer, thing.label ? textures[label++] : textures[thing.atlas], thing.label ? nullptr : &part, &at);
    }
    SDL_RenderPresent(renderer);
  });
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
  round();
  const size_t before = Object::live();
  for (int i = 0; i < 100; ++i) round();
  return Measure::atMost("objects left of a million", static_cast<double>(Object::live() - before), 0);
}
}  // namespace

int main() {
  setenv("GALLIUM_NOOP", "1", 0);
  setenv("SDL_VIDEODRIVER", "offscreen", 1);
  const auto things = scene();
  bool good = true;
  const double sdlMs = sdl(things);
  Screen screen("bench", width, height);
  screen.stage().setSize({width, height});
  const double ourMs = ours(screen, things);
  const auto stats = screen.painter().stats();
  const double bareMs = bare(things, stats.quads);
  std::printf("ours %.3f ms, bare %.3f ms, SDL %.3f ms, %d quads\n", ourMs, bareMs, sdlMs, stats.quads);
  good &= Measure::atMost("scene against a bare loop", ourMs / bareMs, 1.5);
  good &= Measure::atLeast("scene against SDL's renderer", sdlMs / ourMs, 20);
  good &= Measure::atMost("draw calls", stats.drawCalls, 3);
  good &= leavesNothing(screen);
  const double still = Measure::best([&] { Loop::turn(); }, 600);
  good &= Measure::atMost("a still screen, % of a core", still * 60 / 10, 1);
  return good ? 0 : 1;
}
