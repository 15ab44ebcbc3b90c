// What the city costs where no graphics card draws it: against the same quads with the plainest shader and one plain texture.
#include <GLES3/gl3.h>
#include <fstream>
#include <iterator>

#include "bench/City.h"
#include "bench/Client.h"
#include "bench/Measure.h"
#include "game/assets/ResidentAssetManager.h"
#include "runtime/gpu/Device.h"

namespace {
// Draws the city through the client's painter, copies the quads it left in the vertex buffer, and
// draws those same bytes again with a minimal program and a single texture. The client comes first
// because it provides the GL context that all later calls need, and the copy is taken before
// Device uploads anything. The two ways are then timed in turn, and the result is their ratio.
constexpr int width = 1138, height = 640;

// The bits of gl_VertexID choose the corner: 0 is the corner itself, 1 goes across, 2 down, 3
// both. The divisors are half of width and height, so x = 1138 lands on 1 and y = 640 on -1; they
// must change along with those constants.
constexpr const char* vertexShader = R"(#version 300 es
layout(location = 0) in vec2 corner;
layout(location = 1) in vec2 across;
layout(location = 2) in vec2 down;
layout(location = 3) in vec4 uvIn;
layout(location = 6) in vec4 colourIn;
out vec2 uv;
flat out vec4 colour;
void main() {
  vec2 way = vec2(float(gl_VertexID & 1), float(gl_VertexID >> 1));
  vec2 place = corner + across * way.x + down * way.y;
  gl_Position = vec4(place / vec2(569.0, -320.0) + vec2(-1.0, 1.0), 0.0, 1.0);
  uv = uvIn.xy + uvIn.zw * way;
  colour = colourIn;
})";

constexpr const char* pixelShader = R"(#version 300 es
precision highp float;
uniform sampler2D picture;
in vec2 uv;
flat in vec4 colour;
out vec4 result;
void main() { result = texture(picture, uv) * colour; })";

GLuint plainProgram() {
  const GLuint program = glCreateProgram();
  for (const auto& [kind, text] : {std::pair{GL_VERTEX_SHADER, vertexShader}, {GL_FRAGMENT_SHADER, pixelShader}}) {
    const GLuint shader = glCreateShader(kind);
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    glAttachShader(program, shader);
  }
  glLinkProgram(program);
  return program;
}

void bindPlainTexture() {
  constexpr int side = 2048;
  GLuint texture = 0;
  glGenTextures(1, &texture);
  glBindTexture(GL_TEXTURE_2D, texture);
  // Four levels, 2048, 1024, 512 and 256 a side, so that the mipmap filter set below has levels to
  // choose from.
  glTexStorage2D(GL_TEXTURE_2D, 4, GL_RGBA8, side, side);
  glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, GL_LINEAR_MIPMAP_NEAREST);
}

// As the painter has left them in its buffer.
std::vector<char> quadsOfTheFrame() {
  // Relies on the painter's buffer still being bound. The bytes are copied out before the
  // unmapping, which ends the life of the pointer.
  GLint size = 0;
  glGetBufferParameteriv(GL_ARRAY_BUFFER, GL_BUFFER_SIZE, &size);
  const auto* bytes = static_cast<const char*>(glMapBufferRange(GL_ARRAY_BUFFER, 0, size, GL_MAP_READ_BIT));
  std::vector<char> quads(bytes, bytes + size);
  glUnmapBuffer(GL_ARRAY_BUFFER);
  return quads;
}
}  // namespace

int main() {
  setenv("LP_NUM_THREADS", "0", 1);  // all in this thread, whose time is taken
  BenchClient client({.drawing = BenchClient::Drawing::software});
  BenchClient::load(ResidentAssetManager::instance(), "res/mainScene.atf");
  CityScene::enter();
  Loop::pass(2);

  // Nothing moves between two calls, so the change has to be marked by hand. glFinish holds the
  // clock until the pixels are really done.
  const auto draw = [&] {
    DisplayObject::markChanged();
    client.screen.draw();
    glFinish();
  };
  draw();
  const std::vector<char> quads = quadsOfTheFrame();
  Device device;
  bindPlainTexture();
  const GLuint plain = plainProgram();
  const auto drawPlain = [&] {
    device.upload(quads.data(), quads.size());
    device.toWindow({width, height}, {0, 0, width, height});
    glUseProgram(plain);
    // A quad takes 64 bytes, so 64,000 bytes are drawn as 1000 quads.
    device.draw(0, static_cast<uint32_t>(quads.size() / 64), Blend::normal);
    SDL_GL_SwapWindow(SDL_GL_GetCurrentWindow());
    glFinish();
  };
  double ours = 1e9, least = 1e9;
  for (int i = 0; i < 40; ++i) {  // in turn, so that a noisy neighbour disturbs both
    ours = std::min(ours, Measure::best(draw, 2, 2));
    least = std::min(least, Measure::best(drawPlain, 2, 2));
  }
  // Still the numbers of the city's own frame, since the plain drawing goes past the painter.
  const auto& stats = client.screen.painter().stats();
  std::printf("the city %.2f ms, the same quads plain %.2f ms, %d quads in %d calls\n", ours, least, stats.quads,
              stats.drawCalls);
  return Measure::atMost("the city in software against one plain texture", ours / least, 1.2) ? 0 : 1;
}
