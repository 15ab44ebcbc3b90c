#pragma once
#include <optional>

#include "game/ui/ScrollBar.h"
#include "game/ui/Scroller.h"
#include "game/ui/UITools.h"
#include "runtime/core/Action.h"

// How things follow each other, and with that which way they scroll.
enum class ScrollType {
  VERTICAL,
  HORIZONTAL,
  ROWS,     // as many side by side as fit, then the next row
  COLUMNS,  // as many on top of each other as fit, then the next column
};

// Between things, across and down. There is always one: 0 reads as the usual 2.
struct Gap {
  float x, y;
  constexpr Gap(float x, float y) : x(x != 0 ? x : 2), y(y != 0 ? y : 2) {}
  constexpr Gap(float both = 2) : Gap(both, both) {}
};

struct ScrollOptions {
  ScrollType layout = ScrollType::VERTICAL;
  Gap gap = {};
  bool centred = false;      // as long as all fits
  bool stillIfFits = false;  // else a finger can always pull it a little
  bool pages = false;        // rests only where a whole window begins
  bool bar = false;
  std::string_view none = {};  // what it says once there is nothing in it, under a sign where there is room
  std::string_view sign = "common/window/tattoo_bg";
};

// A window onto things that need more room. They follow the finger, glide and spring back as on a phone, and follow the mouse's
// wheel. A finger that moves them, or stops them, taps nothing. What news have just pushed on is still tapped where it lay.
class ScrollView : public Sprite {
 public:
  Action<> onStart;     // the player moves it
  Action<> onScroll;    // it has moved
  Action<> onComplete;  // it rests

  ScrollView(float w, float h, const ScrollOptions& options = {});

  Sprite& content() { return *content_; }
  void stack();  // puts the things in it one after the other; to be called after each change

  float scrollPosition() const { return scroller_.position(); }
  float maxScrollPosition();
  void scrollToPosition(float position, Seconds time = 0);
  bool scrolling() const { return scroller_.moving(); }
  int page() const;
  void letGo();  // of the finger that moves it, which means something else now

  // Pictures beside it that show whether there is more that way; both stay with their owner.
  void setArrows(DisplayObject& previous, DisplayObject& next);
  void setNone(std::string_view words);

  Rect area() const override { return {0, 0, window_.x, window_.y}; }
  void setWidth(float width) override { resize({width, window_.y}); }
  void setHeight(float height) override { resize({window_.x, height}); }
  DisplayObject* hit(Point own) override;
  void touch(Touch& touch) override;
  const char* kind() const override { return "ScrollView"; }

 protected:
  bool horizontal() const { return options_.layout == ScrollType::HORIZONTAL || options_.layout == ScrollType::COLUMNS; }
  float along(Point p) const { return horizontal() ? p.x : p.y; }
  float across(Point p) const { return horizontal() ? p.y : p.x; }
  Point point(float along, float across) const { return horizontal() ? Point{along, across} : Point{across, along}; }
  const ScrollOptions& options() const { return options_; }
  Point room() const { return {window_.x - (bar_ ? ScrollBar::width : 0), window_.y}; }  // for the things in it

  virtual float contentLength() const;
  virtual void show();  // what is now in the window
  void moved();         // shows it, and tells
  void showNone(bool none);
  void removedFromStage() override;

 private:
  // Where things lay, along the way they scroll, and how far they were scrolled then.
  struct Lay {
    struct Thing {
      WeakRef<DisplayObject> object;
      float from, to;
    };
    std::vector<Thing> things;
    float scrolled = 0;
    Milliseconds until = 0;
  };
  void resize(Point window);
  void forgetEarlier();                      // what nobody can have before his eyes any more
  std::optional<float> pushedOn(Point own);  // what lay there a moment ago, since then; none: it has gone
  void begin(const Touch& touch);
  void tryDrag(Touch& touch);
  void follow(Touch& touch);  // wherever the finger goes, until it is lifted
  void end(Touch& touch);
  float nextPage() const;
  void wheel(Touch& touch);
  void run();
  void onFrame(Seconds time);

  ScrollOptions options_;
  Point window_;
  Ref<Sprite> content_ = make<Sprite>();
  Ref<ScrollBar> bar_;
  WeakRef<DisplayObject> previous_, next_;
  Ref<Sprite> none_;
  Scroller scroller_;
  Lay lay_;
  std::vector<Lay> earlier_;        // what a player may still have before his eyes
  std::optional<float> aside_ = 0;  // so far was pushed on what the finger means
  std::optional<int> finger_;
  Point began_;
  float shown_ = 0;
  bool dragging_ = false, caught_ = false;  // caught: the finger has stopped it
};

namespace UITools {
Ref<ScrollView> createScroll(const Box& box, const ScrollOptions& options = {});
}
