/*
 * Owns the window and its GL context, turns SDL's events into touches on the stage, and paints the
 * stage into the window, a picture or a file. Positions pass through three measures: parts of the
 * window, device pixels and stage units. measure() works out the rectangle that the stage fills,
 * and both conversions and painting rely on it, so it must run again whenever the window or the
 * stage's shape changes. One screen at a time is the current one.
 */
#include "runtime/Screen.h"

#include <SDL_image.h>
#include <map>
#include <stdexcept>

#include "runtime/Loop.h"

namespace {
Screen* theScreen = nullptr;
constexpr int mouse = -1;         // the mouse's finger
constexpr float wheelNotch = 60;  // stage units
std::map<int, Point> fingers;     // where they are

void report(Stage& stage, int finger, Touch::Phase phase, Point at, Milliseconds time = Clock::now()) {
  // The list changes before the stage hears of it, so it stays right even if a listener throws.
  phase == Touch::Ended ? void(fingers.erase(finger)) : void(fingers[finger] = at);
  stage.finger(finger, phase, at, time);
}

void isNoTap(Touch& touch) { touch.drag(), touch.liftedFrom.reset(); }

// Nobody will tell when they are lifted: what they hold hears of the end all the same.
void loseFingers(Stage& stage) {
  // Listens only during these ends, so that none of them passes for a tap. The list is emptied
  // before the stage is told, and each end is guarded, so one failure keeps neither the other
  // fingers nor the removal below from their turn.
  stage.touches().add(isNoTap);
  for (const auto& [finger, at] : std::exchange(fingers, {})) Faults::guarded([&] { stage.finger(finger, Touch::Ended, at); });
  stage.touches().remove(isNoTap);
}

Milliseconds timeOf(const SDL_Event& event) {
  // SDL stamps events with its own ticks, so the age is carried over to our clock: an event 8 ms
  // old happened at now minus 8. A held clock doesn't follow those ticks, and its own time is
  // taken.
  return Clock::held() ? Clock::now() : Clock::now() - static_cast<double>(SDL_GetTicks() - event.common.timestamp);
}
}  // namespace

Screen::Screen(const std::string& title, int width, int height) {
  if (SDL_InitSubSystem(SDL_INIT_VIDEO)) throw std::runtime_error(std::string("no display: ") + SDL_GetError());
  // Where no display answers, SDL draws where nobody looks.
  if (!std::getenv("SDL_VIDEODRIVER") && std::string_view(SDL_GetCurrentVideoDriver()) == "offscreen")
    throw std::runtime_error("no display can be opened");
  // Otherwise SDL would report a finger a second time, as a mouse.
  SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
  SDL_SetHint(SDL_HINT_IME_SHOW_UI, "1");
  // SDL reads these when it makes the window and the context, so they come before both.
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_ES);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
  SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 0);
  window_ = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height,
                             SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
  if (!window_) throw std::runtime_error(std::string("no window: ") + SDL_GetError());
  theScreen = this;
  // The painter and the textures need a current context, so they follow it.
  makeContext();
  painter_ = std::make_unique<Painter>();
  TexturePage::restoreAll();  // those that an earlier window has left
  stage_ = make<Stage>();
  SDL_StopTextInput();
}

Screen::~Screen() {
  // Stage and painter go while the context that their GL objects live in still exists.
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
  measure();
}

void Screen::measure() {
  int width = 0, height = 0;
  SDL_GL_GetDrawableSize(window_, &width, &height);
  pixels_ = {static_cast<float>(width), static_cast<float>(height)};
  // Until fitStage() sets a shape, the first size of the window is the shape.
  if (shape_ == Point()) shape_ = pixels_;
  // The smaller scale shows the shape whole. A shape of 1000 x 800 in 1600 x 900 pixels is scaled
  // by 1.125 to 1125 x 900, and starts at x 237 between two bars.
  const float scale = std::min(pixels_.x / shape_.x, pixels_.y / shape_.y);
  const Point size{std::round(shape_.x * scale), std::round(shape_.y * scale)};
  shown_ = {std::floor((pixels_.x - size.x) / 2), std::floor((pixels_.y - size.y) / 2), size.x, size.y};
}

void Screen::fitStage(Point size) {
  constexpr float rounded = 0.01f;  // to whole units: that is worth no bars
  stage_->setSize(size);
  // 1136 x 640 in 1920 x 1080 pixels is off by 0.16 percent, so it is stretched to fill the
  // window; from one percent on it keeps its own shape.
  shape_ = std::abs(size.x * pixels_.y / (size.y * pixels_.x) - 1) < rounded ? pixels_ : size;
  measure();
}

void Screen::loseContext() {
  SDL_GL_DeleteContext(context_);
  makeContext();
  // What the painter remembers belongs to the old context, so it must forget that before anything
  // is drawn. Listeners are told last, when the textures are back.
  painter_->forgetContext();
  TexturePage::restoreAll();
  DisplayObject::markChanged();
  restored_();
}

void Screen::setIcon(const std::string& picture) {
  SDL_Surface* icon = IMG_Load(picture.c_str());
  if (icon) SDL_SetWindowIcon(window_, icon);
  // A picture that can't be loaded leaves the icon as it was; freeing null does nothing.
  SDL_FreeSurface(icon);
}

void Screen::resize(int width, int height) {
  SDL_SetWindowSize(window_, width, height);
  // Handles a size change that SDL has queued, so the new measures hold on return.
  takeEvents();
}

Point Screen::toStage(Point window) const {
  // Takes off the bar, then scales. With 1600 pixels, a bar of 237, 1125 shown and a stage 1000
  // wide, 0.5 becomes about 500. A point on a bar lands outside the stage, on the left below zero.
  return {(window.x * pixels_.x - shown_.x) / shown_.w * stage_->size().x,
          (window.y * pixels_.y - shown_.y) / shown_.h * stage_->size().y};
}

Point Screen::toStage(int mouseX, int mouseY) const {
  int width = 1, height = 1;
  // The mouse comes in the system's units, which on a dense display are fewer than the pixels, so
  // it is divided by the window's size and not by pixels_.
  SDL_GetWindowSize(window_, &width, &height);
  return toStage({static_cast<float>(mouseX) / width, static_cast<float>(mouseY) / height});
}

Point Screen::toWindow(Point stage) const {
  const Point part{stage.x / stage_->size().x, stage.y / stage_->size().y};
  return {(shown_.x + part.x * shown_.w) / pixels_.x, (shown_.y + part.y * shown_.h) / pixels_.y};
}

SDL_Rect Screen::toWindow(const Rect& stage) const {
  int width = 1, height = 1;
  SDL_GetWindowSize(window_, &width, &height);
  const Point from = toWindow(Point{stage.x, stage.y}), to = toWindow(Point{stage.right(), stage.bottom()});
  const auto whole = [](float part, int length) { return static_cast<int>(part * static_cast<float>(length)); };
  return {whole(from.x, width), whole(from.y, height), whole(to.x - from.x, width), whole(to.y - from.y, height)};
}

void Screen::takeEvents() {
  SDL_Event event;
  while (SDL_PollEvent(&event)) {
    // The screen goes first, so listeners to a size change already find the new measures. Each
    // side is guarded, and a failure doesn't stop the queue.
    Faults::guarded([&] { onEvent(event); });
    events_.guarded(event);
  }
}

void Screen::onEvent(const SDL_Event& event) {
  switch (event.type) {
    case SDL_QUIT: return Loop::quit();
    // Fingers are let go before the listeners to activity hear of the background.
    case SDL_APP_WILLENTERBACKGROUND: loseFingers(*stage_); return Loop::setActive(false);
    case SDL_APP_DIDENTERFOREGROUND: return Loop::setActive(true);
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
      const auto phase = event.type == SDL_FINGERDOWN ? Touch::Began : event.type == SDL_FINGERUP ? Touch::Ended : Touch::Moved;
      return report(*stage_, static_cast<int>(event.tfinger.fingerId), phase, toStage({event.tfinger.x, event.tfinger.y}),
                    timeOf(event));
    }
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
      if (event.button.button != SDL_BUTTON_LEFT) return;
      return report(*stage_, mouse, event.type == SDL_MOUSEBUTTONDOWN ? Touch::Began : Touch::Ended,
                    toStage(event.button.x, event.button.y), timeOf(event));
    case SDL_MOUSEMOTION:
      return report(*stage_, mouse, event.motion.state & SDL_BUTTON_LMASK ? Touch::Moved : Touch::Hover,
                    toStage(event.motion.x, event.motion.y));
    case SDL_MOUSEWHEEL:
      // A notch of 1 scrolls 60 units, a finer wheel's 0.5 scrolls 30.
      return stage_->wheel(toStage(event.wheel.mouseX, event.wheel.mouseY),
                           Point{-event.wheel.preciseX, event.wheel.preciseY} * wheelNotch);
    case SDL_WINDOWEVENT:
      // The release may go to another window, so the fingers are let go now.
      if (event.window.event == SDL_WINDOWEVENT_FOCUS_LOST) loseFingers(*stage_);
      if (event.window.event == SDL_WINDOWEVENT_MINIMIZED) Loop::setActive(false);
      if (event.window.event == SDL_WINDOWEVENT_RESTORED) Loop::setActive(true);
      if (event.window.event == SDL_WINDOWEVENT_EXPOSED) DisplayObject::markChanged();
      if (event.window.event == SDL_WINDOWEVENT_SIZE_CHANGED) {
        measure();
        DisplayObject::markChanged();
      }
      return;
  }
}

void Screen::draw() {
  // Unwatched, the change isn't taken, so it is still there to be drawn once somebody looks again.
  if (!watched_ || !DisplayObject::takeChange()) return;
  painter_->begin(stage_->size(), {shown_.w, shown_.h});
  stage_->paint(*painter_, {});
  painter_->end({shown_.x, shown_.y});
  SDL_GL_SwapWindow(window_);
}

// Drawn apart from the window: off screen that doesn't grow with resize().
Pixels Screen::capture() {
  // Doesn't take the mark of a change, so the window still gets its own drawing.
  painter_->begin(stage_->size(), {shown_.w, shown_.h}, true);
  stage_->paint(*painter_, {});
  return painter_->endAsPicture();
}

Ref<Texture> Screen::picture(const DisplayObject& object) {
  const Rect area = object.area();
  const Point scale{shown_.w / stage_->size().x, shown_.h / stage_->size().y};
  // Whole pixels, rounded up; size below is what they cover in stage units. At a scale of 1.125, a
  // width of 10.5 needs 11.8 pixels, gets 12 and covers 10.67, so the picture keeps the window's
  // exact scale.
  const Point pixels{std::ceil(area.w * scale.x), std::ceil(area.h * scale.y)};
  if (area.empty()) return {};
  const Point size{pixels.x / scale.x, pixels.y / scale.y};
  painter_->begin(size, pixels, true);
  // The inverse cancels the object's own place, turn and scale, and the shift brings the corner of
  // its area to zero.
  object.paint(*painter_, {.at = Affine{1, 0, 0, 1, -area.x, -area.y} * object.matrix().inverse()});
  const Pixels drawn = painter_->endAsPicture();
  // No file stands behind these pixels, so the page gets a function that can give them again.
  return make<Texture>(make<TexturePage>(drawn, [drawn] { return drawn; }), Rect{0, 0, pixels.x, pixels.y},
                       Rect{0, 0, size.x, size.y}, Point{area.w, area.h});
}

bool Screen::save(const std::string& png) {
  Pixels picture = capture();
  // Every fourth byte is alpha; set to full, it leaves no see-through spots in the file.
  for (size_t i = 3; i < picture.data.size(); i += 4) picture.data[i] = 255;
  // The surface borrows the picture's bytes without copying them, so the picture must outlive it.
  SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(picture.data.data(), picture.width, picture.height, 32,
                                                            picture.width * 4, SDL_PIXELFORMAT_RGBA32);
  const bool saved = IMG_SavePNG(surface, png.c_str()) == 0;
  SDL_FreeSurface(surface);
  return saved;
}
