#pragma once
#include <GLES3/gl3.h>
#include <array>
#include <vector>

#include "runtime/gpu/Painter.h"

// The GL side of the painter: programs, buffers and the textures that layers are drawn into.
class Device {
 public:
  Device();
  ~Device();
  void abandon() { alive_ = false; }  // the context took everything with it

  void upload(const void* shapes, size_t bytes);
  void toWindow(Point stage, const Rect& pixels);
  void toPicture(Point stage, Point scale);
  Pixels takePicture();
  void show(const TextureArray& pictures);
  void draw(uint32_t first, uint32_t shapes, const Blend& blend);
  void beginLayer(const Rect& area, Point scale);
  int endLayer(uint32_t quad, const Filter& filter, Point scale);  // draw calls made

 private:
  struct Target {
    GLuint frame = 0, texture = 0;
    int width = 0, height = 0;
    Rect area;
  };
  struct View {
    GLuint frame;
    int width, height;
    Rect area;
    bool flipped;  // the window's rows go down, a texture's up
    int x = 0, y = 0;
  };

  Target take(const Rect& area, Point scale);
  void give(Target target) { free_.push_back(target); }
  void show(const View& view);
  struct Program {
    GLuint id;
    GLint view = at("view"), pixels = at("pixels");
    GLint at(const char* uniform) const { return glGetUniformLocation(id, uniform); }
  };
  void pass(const Target& from, uint32_t quad, int mode, const Filter& filter, Point step, Point shift = {});

  Program quads_, filters_;
  GLint texels_ = quads_.at("texels");
  GLuint vertexArray_ = 0;
  struct Buffer {
    GLuint id = 0;
    size_t size = 0;
    GLsync drawn = nullptr;
  };
  std::array<Buffer, 3> buffers_;  // in turn: the GPU may still read the frames before
  size_t turn_ = 0;
  std::vector<Target> free_, open_;
  std::vector<View> views_;
  bool alive_ = true;
};
