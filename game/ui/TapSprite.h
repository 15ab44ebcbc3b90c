#pragma once
#include "game/ui/BitmapButton.h"

// A widget that is a button only while it may be touched. Otherwise its touches go to whatever holds it, the row of a list or a
// larger button.
class TapSprite : public Sprite {
 public:
  TapSprite() { add(content_); }
  Action<> onClick;
  void setCanTouch(bool can);

 protected:
  Sprite& content() { return *content_; }
  void centre();  // after each change: it shrinks about its middle
  virtual void tapped();

 private:
  Ref<Sprite> content_ = make<Sprite>();
  Ref<BitmapButton> button_;
};
