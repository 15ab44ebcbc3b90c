#include "runtime/Screen.h"

#include <SDL_image.h>

#include <stdexcept>

#include "runtime/Loop.h"

namespace {
Screen* theScreen = nullptr;
constexpr int mouse = -1;         // the mouse's finger
constexpr float wheelNotch = 60;  // stage units
}  // namespace

Screen::Screen(const std::string& title, int width, int height) {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO)) throw std::runtime_error(std::string("no display: ") + SDL_GetError());
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  window_ = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                             SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window_) throw std::runtime_error(std::string("no window: ") + SDL_GetError());
  theScreen = this;
  makeContext();
  painter_ = std::make_unique<Painter>();
  TexturePage::restoreAll();  // those that an earlier window has left
  stage_ = make<Stage>();
  SDL_StopTextInput();
}

Screen::~Screen() {
  stage_.reset();
  painter_.reset();
  SDL_GL_DeleteContext(context_);
  SDL_DestroyWindow(window_);
  SDL_QuitSubSystem(SDL_INIT_VIDEO);
  theScreen = nullptr;
}

Screen* Screen::current() { return theScreen; }

void Screen::makeContext() {
  context_ = SDL_GL_CreateContext(window_);
  if (!context_) throw std::runtime_error(std::string("no OpenGL ES 3: ") + SDL_GetError());
  SDL_GL_SetSwapInterval(1);
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window_, &width, &height);
  pixels_ = {static_cast<float>(width), static_cast<float>(height)};
}

void Screen::loseContext() {
  SDL_GL_DeleteContext(context_);
  makeContext();
  painter_->forgetContext();
  TexturePage::restoreAll();
  DisplayObject::markChanged();
  restored_();
}

void Screen::resize(int width, int height) {
  SDL_SetWindowSize(window_, width, height);
  takeEvents();
}

Point Screen::toStage(float x, float y) const {
  int width = 1, height = 1;
  SDL_GetWindowSize(window_, &width, &height);
  return {x / width * stage_->size().x, y / height * stage_->size().y};
}

SDL_Rect Screen::toWindow(const Rect& area) const {
  int width = 1, height = 1;
  SDL_GetWindowSize(window_, &width, &height);
  const float sx = width / stage_->size().x, sy = height / stage_->size().y;
  return {static_cast<int>(area.x * sx), static_cast<int>(area.y * sy), static_cast<int>(area.w * sx), static_cast<int>(area.h * sy)};
}

void Screen::takeEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    onEvent(event);
    events_(event);
  }
}

void Screen::onEvent(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT: return Loop::quit();
    case SDL_APP_WILLENTERBACKGROUND: return Loop::setActive(false);
    case SDL_APP_DIDENTERFOREGROUND: return Loop::setActive(true);
    case SDL_FINGERDOWN: case SDL_FINGERMOTION: case SDL_FINGERUP: {
      const Point at{event.tfinger.x * stage_->size().x, event.tfinger.y * stage_->size().y};
      const auto phase = event.type == SDL_FINGERDOWN ? Touch::Began : event.type == SDL_FINGERUP ? Touch::Ended : Touch::Moved;
      return stage_->finger(static_cast<int>(event.tfinger.fingerId), phase, at);
    }
    case SDL_MOUSEBUTTONDOWN: case SDL_MOUSEBUTTONUP:
      if (event.button.button != SDL_BUTTON_LEFT) return;
      return stage_->finger(mouse, event.type == SDL_MOUSEBUTTONDOWN ? Touch::Began : Touch::Ended, toStage(event.button.x, event.button.y));
    case SDL_MOUSEMOTION:
      return stage_->finger(mouse, event.motion.state & SDL_BUTTON_LMASK ? Touch::Moved : Touch::Hover, toStage(event.motion.x, event.motion.y));
    case SDL_MOUSEWHEEL:
      return stage_->wheel(toStage(event.wheel.mouseX, event.wheel.mouseY), Point{-event.wheel.preciseX, event.wheel.preciseY} * wheelNotch);
    case SDL_WINDOWEVENT:
      if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) Loop::setActive(false);
      if (event.window.event == SDL_WINDOWEVENT_RESTORED) Loop::setActive(true);
      if (event.window.event == SDL_WINDOWEVENT_EXPOSED) DisplayObject::markChanged();
      if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
        int width = 0, height = 0;
        SDL_GL_GetDrawableSize(window_, &width, &height);
        pixels_ = {static_cast<float>(width), static_cast<float>(height)};
        DisplayObject::markChanged();
        resized_();
      }
      return;
  }
}

void Screen::draw() {
  if (!DisplayObject::takeChange()) return;
  painter_->begin(stage_->size(), pixels_);
  stage_->paint(*painter_, {});
  painter_->end();
  SDL_GL_SwapWindow(window_);
}

// Drawn apart from the window: off screen that doesn't grow with resize().
Pixels Screen::capture() {
  painter_->begin(stage_->size(), pixels_, true);
  stage_->paint(*painter_, {});
  return painter_->endAsPicture();
}

Ref<Texture> Screen::picture(const DisplayObject& object) {
  const Rect area = object.area();
  const Point scale{pixels_.x / stage_->size().x, pixels_.y / stage_->size().y};
  const Point pixels{std::ceil(area.w * scale.x), std::ceil(area.h * scale.y)};
  if (area.empty()) return {};
  const Point size{pixels.x / scale.x, pixels.y / scale.y};
  painter_->begin(size, pixels, true);
  object.paint(*painter_, {.at = Affine{1, 0, 0, 1, -area.x, -area.y} * object.matrix().inverse()});
  const Pixels drawn = painter_->endAsPicture();
  return make<Texture>(make<TexturePage>(drawn, [drawn] { return drawn; }), Rect{0, 0, pixels.x, pixels.y}, Rect{0, 0, size.x, size.y}, Point{area.w, area.h});
}

bool Screen::save(const std::string& png) {
  Pixels picture = capture();
  for (size_t i = 3; i < picture.data.size(); i += 4) picture.data[i] = 255;
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(picture.data.data(), picture.width, picture.height, 32, picture.width * 4, SDL_PIXELFORMAT_RGBA32);
  const bool saved = IMG_SavePNG(surface, png.c_str()) == 0;
  SDL_FreeSurface(surface);
  return saved;
}
