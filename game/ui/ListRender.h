#pragma once
#include "game/ui/BitmapButton.h"
#include "game/ui/Shown.h"
#include "game/ui/SpriteButton.h"
#include "runtime/core/Value.h"

class ScrollScreen;

// One row or tile of a list. It is handed from element to element as the list scrolls: update() shows the one it has now, and
// whatever is to last is kept with the data.
//   struct HeroRow : ListRender {
//     static constexpr Point size{520, 84};
//     HeroRowUi ui{*this};
//     void update() override { ui.name.setText(data<HeroVo>().name); }
//   };
class ListRender : public Shown<SpriteButton> {
 public:
  template <class T>
  decltype(auto) data() const {
    return data_.to<T>();
  }
  int index() const { return index_; }  // of its element
  bool selected() const;

  Rect area() const override { return {0, 0, size_.x, size_.y}; }
  DisplayObject* hit(Point own) override;
  Milliseconds meantSince() const override { return came_; }
  void touch(Touch& touch) override;
  void clicked(const ButtonEvent& event) override;
  const char* kind() const override { return "ListRender"; }

 protected:
  bool showEffect = false;  // it shrinks and sounds like a button, when none of its own is pressed

  void setGuideId(const std::string& id);                                 // where the guide finds its element; empty: nowhere
  void guideToFirst(BitmapButton& control, const std::string& id) const;  // it finds that of the first element only

  virtual void update() = 0;
  virtual void select(bool /*selected*/) {}
  virtual void clean() {}  // its element goes: release pictures and effects that show it
  void removedFromStage() override;

 private:
  friend class ScrollScreen;
  static constexpr Milliseconds always = std::numeric_limits<double>::lowest();
  bool buttonIn(DisplayObject* touched) const;  // is it one of its own buttons, or part of one

  ScrollScreen* list_ = nullptr;
  Value data_;
  Point size_;
  int index_ = -1;
  Milliseconds came_ = always;  // when another element lay here last
  std::string guideId_;
  bool shrunk_ = false;
};
