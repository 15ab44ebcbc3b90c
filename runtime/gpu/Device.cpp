/*
 * Draws shapes as instances through OpenGL ES 3 and keeps the stack of textures that layers are
 * drawn into. Shapes are uploaded first, then a window or picture is begun as the bottom view, and
 * draws go to the view on top. Beginning a layer pushes a target and a view; ending it pops both
 * and draws the layer through a filter into the view below. Between these calls the quads' program
 * is current and texture unit 0 active, which the other methods rely on.
 */
#include "runtime/gpu/Device.h"

#include <cstddef>
#include <cstring>
#include <stdexcept>
#include <string>

namespace {
// The corners of a shape, from its place in a strip of four.
constexpr const char* vertexShader = R"(#version 300 es
layout(location = 0) in vec2 corner;
layout(location = 1) in vec2 across;
layout(location = 2) in vec2 down;
layout(location = 3) in vec4 uvIn;
layout(location = 4) in vec4 clipIn;
layout(location = 5) in vec4 roundIn;
layout(location = 6) in vec4 colourIn;
layout(location = 7) in uvec4 flagsIn;
uniform vec4 view;
uniform vec2 pixels;   // that a stage unit has
uniform vec2 texels;   // that a layer of pictures has
uniform vec2 shift;
out vec2 uv;
out vec2 place;
out vec2 around;       // from the middle of a round mask to its edge, at 1
flat out vec4 clip;
flat out vec4 colour;  // times what the picture has there,
flat out vec4 ground;  // and this: a shape without a picture is all ground
flat out vec2 source;  // the picture's layer and level
flat out float grey;
flat out int special;  // neither grey nor round, as nearly all are: 0
void main() {
  vec2 way = vec2(float(gl_VertexID & 1), float(gl_VertexID >> 1));
  if (flagsIn.w != 0u && gl_VertexID == 3) way.x = 0.0;
  place = corner + across * way.x + down * way.y;
  gl_Position = vec4((place + shift) * view.xy + view.zw, 0.0, 1.0);
  uv = uvIn.xy + uvIn.zw * way;
  clip = clipIn / 8.0;

  vec4 box = roundIn / 8.0;
  vec2 radii = (box.zw - box.xy) / 2.0;
  around = radii.x > 0.0 ? (place - box.xy) / radii - 1.0 : vec2(0.0);
  grey = float(flagsIn.y) / 255.0;
  special = int(flagsIn.y != 0u || radii.x > 0.0);

  bool pictured = flagsIn.x != 255u, opaque = (flagsIn.z & 1u) != 0u, coverage = (flagsIn.z & 2u) != 0u;
  colour = pictured ? colourIn : vec4(0.0);
  ground = colourIn - colour;
  if (opaque) colour.a = 0.0, ground.a = 1.0;
  vec2 pace = uvIn.zw * texels / max(vec2(length(across), length(down)) * pixels, 1e-6);  // texels from pixel to pixel
  float level = log2(max(1.0, max(pace.x, pace.y)));
  source = vec2(float(flagsIn.x), coverage ? 0.0 : level);  // coverage has no smaller ones
})";

// Who has no graphics card pays for each step here with every pixel: what a whole shape shares is told by its corners.
constexpr const char* quadShader = R"(#version 300 es
precision highp float;
uniform highp sampler2DArray pictures;
in vec2 uv;
in vec2 place;
in vec2 around;
flat in vec4 clip;
flat in vec4 colour;
flat in vec4 ground;
flat in vec2 source;
flat in float grey;
flat in int special;
out vec4 result;
void main() {
  if (any(lessThan(place, clip.xy)) || any(greaterThan(place, clip.zw))) discard;
  result = textureLod(pictures, vec3(uv, source.x), source.y) * colour + ground;
  if (special != 0) {
    result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.299, 0.587, 0.114))), grey);
    float distance = dot(around, around);
    result *= clamp((1.0 - distance) / max(fwidth(distance), 1e-6) + 0.5, 0.0, 1.0);
  }
})";

// The matrix is meant for plain colours, so alpha is divided out before it and multiplied in again
// after. The blur takes nine samples, whose weights add up to 1: 0.1964825 in the middle and twice
// 0.4017586 for the sides. Blur passes leave out the quad's alpha, which would otherwise count
// again in each of them; the pass that draws the result applies it.
constexpr const char* filterShader = R"(#version 300 es
precision highp float;
uniform sampler2D picture;
uniform int mode;       // 0 as it is, 1 colour matrix, 2 blur along `pace`, 3 its alpha in one colour
uniform mat4 matrix;
uniform vec4 offset;
uniform vec2 pace;
uniform vec3 tint;
in vec2 uv;
flat in vec4 colour;
flat in float grey;
out vec4 result;
void main() {
  result = texture(picture, uv);
  if (mode == 1) {
    vec4 plain = vec4(result.a > 0.0 ? result.rgb / result.a : vec3(0.0), result.a);
    plain = clamp(matrix * plain + offset, 0.0, 1.0);
    result = vec4(plain.rgb * plain.a, plain.a);
  } else if (mode == 2) {
    result *= 0.1964825;
    float weights[4] = float[](0.1747, 0.1210, 0.0678, 0.0382586);
    for (int i = 0; i < 4; ++i) result += weights[i] * (texture(picture, uv + pace * float(i + 1)) + texture(picture, uv - pace * float(i + 1)));
  } else if (mode == 3) {
    result = vec4(tint, 1.0) * result.a;
  }
  result.rgb = mix(result.rgb, vec3(dot(result.rgb, vec3(0.299, 0.587, 0.114))), grey);
  result *= mode == 2 ? 1.0 : colour.a;
})";

constexpr GLint picturesUnit = 1;  // the filters' picture is at 0

// Throws with the driver's log when the text doesn't compile.
GLuint compile(GLenum kind, const char* text) {
  const GLuint shader = glCreateShader(kind);
  glShaderSource(shader, 1, &text, nullptr);
  glCompileShader(shader);
  GLint good = 0;
  glGetShaderiv(shader, GL_COMPILE_STATUS, &good);
  if (good) return shader;
  char log[1024] = "";
  glGetShaderInfoLog(shader, sizeof log, nullptr, log);
  throw std::runtime_error(std::string("shader: ") + log);
}

GLuint link(const char* fragment) {
  const GLuint program = glCreateProgram();
  for (const GLuint shader : {compile(GL_VERTEX_SHADER, vertexShader), compile(GL_FRAGMENT_SHADER, fragment)}) {
    glAttachShader(program, shader);
    // Only marks the shader: it stays as long as the program it is attached to.
    glDeleteShader(shader);
  }
  glLinkProgram(program);
  return program;
}
}  // namespace

// In each program `id` is set first, because the places of its uniforms are then asked of it.
Device::Device() : quads_{link(quadShader)}, filters_{link(filterShader)} {
  glUseProgram(quads_.id);
  glUniform1i(quads_.at("pictures"), picturesUnit);
  glGenVertexArrays(1, &vertexArray_);
  for (Buffer& buffer : buffers_) glGenBuffers(1, &buffer.id);
  glBindVertexArray(vertexArray_);
  for (GLuint attribute = 0; attribute < 8; ++attribute) {
    glEnableVertexAttribArray(attribute);
    // Moves on once a shape instead of once a corner, so all four corners read the same record.
    glVertexAttribDivisor(attribute, 1);
  }
  glEnable(GL_BLEND);
}

Device::~Device() {
  // After a lost context these names mean nothing any more, or something else in a new one.
  if (!alive_) return;
  for (const Target& target : free_) {
    glDeleteFramebuffers(1, &target.frame);
    glDeleteTextures(1, &target.texture);
  }
  // A buffer without a fence holds null here, which GL ignores.
  for (const Buffer& buffer : buffers_) glDeleteBuffers(1, &buffer.id), glDeleteSync(buffer.drawn);
  glDeleteVertexArrays(1, &vertexArray_);
  glDeleteProgram(quads_.id);
  glDeleteProgram(filters_.id);
}

// The same memory again and again: a driver that looks for some in every frame finds it far from the caches.
void Device::upload(const void* shapes, size_t bytes) {
  // The fence stands behind the draws that read the current buffer, all made since the last
  // upload. The buffer's earlier fence was taken out when its turn began, so none is lost here.
  buffers_[turn_].drawn = glFenceSync(GL_SYNC_GPU_COMMANDS_COMPLETE, 0);
  turn_ = (turn_ + 1) % buffers_.size();
  Buffer& buffer = buffers_[turn_];
  if (const GLsync drawn = std::exchange(buffer.drawn, nullptr)) {
    // With three buffers this one was last filled three uploads ago, so the wait is mostly short.
    // It ends after one second at the latest; the flag makes sure that the fence gets to the GPU
    // at all.
    glClientWaitSync(drawn, GL_SYNC_FLUSH_COMMANDS_BIT, 1'000'000'000);
    glDeleteSync(drawn);
  }
  glBindVertexArray(vertexArray_);
  glBindBuffer(GL_ARRAY_BUFFER, buffer.id);
  // Grows to twice the need, so 10,000 bytes make room for 20,000 and slowly growing frames seldom
  // allocate. It doesn't shrink.
  if (buffer.size < bytes) glBufferData(GL_ARRAY_BUFFER, buffer.size = 2 * bytes, nullptr, GL_STREAM_DRAW);
  // The fence above has done the waiting, so the driver needn't do it again, and the old contents
  // needn't be kept.
  constexpr GLbitfield how = GL_MAP_WRITE_BIT | GL_MAP_INVALIDATE_RANGE_BIT | GL_MAP_UNSYNCHRONIZED_BIT;
  // GL refuses to map a range of no bytes.
  void* to = bytes ? glMapBufferRange(GL_ARRAY_BUFFER, 0, static_cast<GLsizeiptr>(bytes), how) : nullptr;
  if (!to) return;
  std::memcpy(to, shapes, bytes);
  glUnmapBuffer(GL_ARRAY_BUFFER);
}

// Binds the frame and tells both programs how stage units become GL's -1 to 1. For an area from x
// 100 and 200 wide, sx is 0.01 and the offset -2: 100 lands at -1 and 300 at 1. Flipped, the
// area's top lands at 1 instead of -1, so that in a texture row 0 is the top.
void Device::show(const View& view) {
  glBindFramebuffer(GL_FRAMEBUFFER, view.frame);
  glViewport(view.x, view.y, view.width, view.height);
  const float sx = 2 / view.area.w, sy = (view.flipped ? -2 : 2) / view.area.h;
  const float vector[] = {sx, sy, -1 - view.area.x * sx, (view.flipped ? 1 : -1) - view.area.y * sy};
  // Uniforms belong to a program, so both need them. The quads come last and so stay current.
  for (const Program& program : {filters_, quads_}) {
    glUseProgram(program.id);
    glUniform4fv(program.view, 1, vector);
    glUniform2f(program.pixels, view.width / view.area.w, view.height / view.area.h);
  }
}

// Drops whatever views were left and makes the window the bottom one.
void Device::toWindow(Point stage, const Rect& pixels) {
  const auto whole = [](float length) { return static_cast<int>(length); };
  views_.assign(1, {0, whole(pixels.w), whole(pixels.h), {0, 0, stage.x, stage.y}, true, whole(pixels.x), whole(pixels.y)});
  show(views_.back());
  glClearColor(0, 0, 0, 1);
  // Clearing ignores the viewport, so the margins around it turn black too.
  glClear(GL_COLOR_BUFFER_BIT);
}

// The picture is a layer with no view beneath. It must therefore be closed by `takePicture`, as
// `endLayer` would look for a view to draw into.
void Device::toPicture(Point stage, Point scale) {
  views_.clear();
  beginLayer({0, 0, stage.x, stage.y}, scale);
}

// Reads from the bound frame, so the layers begun inside the picture must have ended: that binds
// its frame again. Row 0 is the top already, and nothing needs turning over.
Pixels Device::takePicture() {
  const Target target = open_.back();
  open_.pop_back();
  Pixels picture(target.width, target.height);
  glReadPixels(0, 0, picture.width, picture.height, GL_RGBA, GL_UNSIGNED_BYTE, picture.data.data());
  give(target);
  return picture;
}

void Device::show(const TextureArray& pictures) {
  glActiveTexture(GL_TEXTURE0 + picturesUnit);
  glBindTexture(GL_TEXTURE_2D_ARRAY, pictures.id());
  // Back to unit 0, where targets and filter passes bind their textures without choosing a unit.
  glActiveTexture(GL_TEXTURE0);
  // Goes to the current program, which must be the quads' one.
  glUniform2f(texels_, static_cast<float>(pictures.width()), static_cast<float>(pictures.height()));
}

void Device::draw(uint32_t first, uint32_t shapes, const Blend& blend) {
  if (!shapes) return;
  constexpr GLsizei stride = 64;
  // ES 3.0 has no first instance for a draw, so the pointers start further on instead: shape 3
  // begins at byte 192. They refer to the buffer that `upload` left bound.
  const auto at = [&](size_t offset) { return reinterpret_cast<const void*>(first * stride + offset); };
  for (GLuint attribute = 0; attribute < 3; ++attribute)
    glVertexAttribPointer(attribute, 2, GL_FLOAT, GL_FALSE, stride, at(8 * attribute));
  // The record's 64 bytes: three pairs of floats to 24, four floats to 40, twice four shorts to
  // 56, four colour bytes scaled to 0 to 1, and four flag bytes that stay integers.
  glVertexAttribPointer(3, 4, GL_FLOAT, GL_FALSE, stride, at(24));
  glVertexAttribPointer(4, 4, GL_SHORT, GL_FALSE, stride, at(40));
  glVertexAttribPointer(5, 4, GL_SHORT, GL_FALSE, stride, at(48));
  glVertexAttribPointer(6, 4, GL_UNSIGNED_BYTE, GL_TRUE, stride, at(56));
  glVertexAttribIPointer(7, 4, GL_UNSIGNED_BYTE, stride, at(60));
  glBlendFunc(blend.source, blend.target);
  glDrawArraysInstanced(GL_TRIANGLE_STRIP, 0, 4, static_cast<GLsizei>(shapes));
}

// Gives a target of just this size, from the free ones if possible. It leaves `free_` until `give`
// brings it back, so no two users share one. Its contents are undefined or left from earlier use,
// and making a new one changes the bound frame: callers must `show` a view afterwards.
Device::Target Device::take(const Rect& area, Point scale) {
  constexpr float rounding = 0.01f;  // whole lengths stay whole
  // 100.004 gives 100 and 100.5 gives 101; an empty area still gets one pixel, as a frame can't be
  // drawn to without.
  const auto pixels = [](float length) { return std::max(1, static_cast<int>(std::ceil(length - rounding))); };
  const int width = pixels(area.w * scale.x), height = pixels(area.h * scale.y);
  const auto fits =
      std::ranges::find_if(free_, [&](const Target& target) { return target.width == width && target.height == height; });
  Target target;
  if (fits != free_.end()) {
    target = *fits;
    free_.erase(fits);
  } else {
    if (free_.size() > 8) {  // sizes that nobody asks for any more
      glDeleteFramebuffers(1, &free_.front().frame);
      glDeleteTextures(1, &free_.front().texture);
      // The first in the list was given back the longest time ago.
      free_.erase(free_.begin());
    }
    target.width = width;
    target.height = height;
    glGenTextures(1, &target.texture);
    glBindTexture(GL_TEXTURE_2D, target.texture);
    glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
    for (const GLenum wrap : {GL_TEXTURE_WRAP_S, GL_TEXTURE_WRAP_T}) glTexParameteri(GL_TEXTURE_2D, wrap, GL_CLAMP_TO_EDGE);
    for (const GLenum filter : {GL_TEXTURE_MIN_FILTER, GL_TEXTURE_MAG_FILTER}) glTexParameteri(GL_TEXTURE_2D, filter, GL_LINEAR);
    glGenFramebuffers(1, &target.frame);
    glBindFramebuffer(GL_FRAMEBUFFER, target.frame);
    glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, target.texture, 0);
  }
  target.area = area;
  return target;
}

void Device::beginLayer(const Rect& area, Point scale) {
  open_.push_back(take(area, scale));
  const Target& target = open_.back();
  views_.push_back({target.frame, target.width, target.height, area, false});
  show(views_.back());
  // Clear and not black: what the layer doesn't cover must let the view below through.
  glClearColor(0, 0, 0, 0);
  glClear(GL_COLOR_BUFFER_BIT);
}

// Draws `from` with one quad into the view shown last. `step` is in texture coordinates, `shift`
// in stage units.
void Device::pass(const Target& from, uint32_t quad, int mode, const Filter& filter, Point step, Point shift) {
  glUseProgram(filters_.id);
  const auto uniform = [&](const char* name) { return filters_.at(name); };
  glUniform1i(uniform("mode"), mode);
  glUniform2f(uniform("pace"), step.x, step.y);
  glUniform2f(uniform("shift"), shift.x, shift.y);
  glUniform3f(uniform("tint"), (filter.rgb >> 16 & 0xFF) / 255.f, (filter.rgb >> 8 & 0xFF) / 255.f, (filter.rgb & 0xFF) / 255.f);
  const auto& m = filter.matrix;
  // The filter has rows of five, while GL takes columns of four, so the matrix is turned here. The
  // fifth of each row, such as the amount of a brightness, goes into `offset`.
  const float columns[] = {m[0], m[5], m[10], m[15], m[1], m[6], m[11], m[16],
                           m[2], m[7], m[12], m[17], m[3], m[8], m[13], m[18]};
  glUniformMatrix4fv(uniform("matrix"), 1, GL_FALSE, columns);
  glUniform4f(uniform("offset"), m[4], m[9], m[14], m[19]);
  glBindTexture(GL_TEXTURE_2D, from.texture);
  // A blur's target wasn't cleared, so its passes replace what is there instead of blending with
  // it.
  draw(quad, 1, mode == 2 ? Blend{GL_ONE, GL_ZERO} : Blend::normal);
}

// Without a radius one pass does it. Otherwise the layer is blurred across into one target and
// down into another, and the result goes to the view below. That makes 3 draw calls for a blur and
// 4 for a glow or shadow, which have the layer itself on top.
int Device::endLayer(uint32_t quad, const Filter& filter, Point scale) {
  // A copy, since the entry goes with the next line.
  const Target layer = open_.back();
  open_.pop_back();
  views_.pop_back();
  int calls = 1;
  if (filter.radius <= 0) {
    show(views_.back());
    pass(layer, quad, filter.kind == Filter::Kind::Colour, filter, {});
  } else {
    const Target across = take(layer.area, scale), both = take(layer.area, scale);
    // A quarter of the radius, as the shader goes four steps to each side. Radius 2 at scale 2 in
    // a layer 200 wide gives 0.005, one pixel, so the farthest sample lies 4 pixels or 2 stage
    // units away.
    const Point step{filter.radius * scale.x / 4 / layer.width, filter.radius * scale.y / 4 / layer.height};
    // The same area as the layer's, so the one quad fits every pass.
    show({across.frame, across.width, across.height, layer.area, false});
    pass(layer, quad, 2, filter, {step.x, 0});
    show({both.frame, both.width, both.height, layer.area, false});
    pass(across, quad, 2, filter, {0, step.y});
    show(views_.back());
    const bool beneath = filter.kind != Filter::Kind::Blur;
    // Mode 3 takes only the blurred alpha and fills it with the filter's colour, moved by the
    // shadow's distance.
    pass(both, quad, beneath ? 3 : 0, filter, {}, {filter.dx, filter.dy});
    if (beneath) pass(layer, quad, 0, filter, {});
    calls += 2 + beneath;
    give(across);
    give(both);
  }
  give(layer);
  // Passes switch to the filters' program, but the shapes that follow need this one.
  glUseProgram(quads_.id);
  return calls;
}
