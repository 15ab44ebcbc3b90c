#pragma once
#include "game/ui/GameText.h"
#include "game/ui/SpriteButton.h"
#include "game/ui/WayBack.h"
#include "runtime/display/Shapes.h"

// A button around any picture: it shrinks while pressed, sounds, and tells the guide its id.
class BitmapButton : public SpriteButton, public WayBack {
 public:
  struct Options {
    Ref<Image> down = {};    // shown while pressed
    bool showEffect = true;  // shrink while pressed
  };
  explicit BitmapButton(Ref<DisplayObject> up, Options options);
  explicit BitmapButton(Ref<DisplayObject> up) : BitmapButton(std::move(up), Options()) {}

  Value data;  // free for the owner
  int index = 0;
  std::string id;  // by which the guide knows it
  void setGuideId(std::string id);
  bool playSound = true;
  bool leadsBack = false;  // the back key presses it

  void setLabel(std::string_view text, float size = 27, uint32_t color = 0xFFFFFF);
  void setImageTexture(std::string_view name);  // for a plain picture, at its own size
  void setTexture(std::string_view name);       // for a stretched one
  void setMuted();                              // likewise; it isn't what the player came for
  void setWaiting(bool waiting);                // grey and deaf, until the server has answered
  // What it has asked for may be granted before the second tap comes.
  Milliseconds meantSince() const override { return asked_; }
  void sendButtonClick();

  void touch(Touch& touch) override;
  bool stepBack() override;
  const char* kind() const override { return "BitmapButton"; }

 protected:
  virtual void tellGuide();  // when the finger is lifted
  void removedFromStage() override;

 private:
  void press();
  void release(bool onIt);
  void showUp();

  Ref<DisplayObject> up_;
  Options options_;
  Ref<GameText> label_;
  bool waiting_ = false;
  Milliseconds asked_ = SpriteButton::meantSince();  // when it last began to wait
};

// The common stretchable button with a text.
class BitmapButton2 : public BitmapButton {
 public:
  BitmapButton2(float w, float h, std::string_view label, Options options);
  void setLabel(std::string_view text, float size = 25, uint32_t color = 0xEEF4FF) { BitmapButton::setLabel(text, size, color); }
};
