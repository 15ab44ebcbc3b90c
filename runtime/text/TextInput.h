#pragma once
#include <SDL.h>

#include "runtime/core/Action.h"
#include "runtime/core/Time.h"
#include "runtime/text/TextEditor.h"
#include "runtime/text/TextField.h"

// Text that the player writes. One has the focus at a time: by a tap or focus(), until a tap elsewhere or it leaves the stage.
// Tab leads to the next.
class TextInput : public DisplayObject {
 public:
  TextInput(float width, float height, std::string_view text = {}, const TextFormat& format = {}, bool multiline = false);
  ~TextInput() override;

  Action<> onChange, onEnter, onFocus, onBlur;

  std::string text() const;
  void setText(std::string_view text);
  void setPrompt(std::string_view prompt);  // shown while there is no text
  void setMasked(bool masked);
  void setMaxChars(size_t most) { editor_.setMost(most); }
  void setRestrict(std::string_view pattern);  // like "0-9"
  void setFormat(const TextFormat& format);

  void focus();
  void blur();
  bool focused() const;

  void setWidth(float width) override { setBox({width, size_.y}); }
  void setHeight(float height) override { setBox({size_.x, height}); }
  Rect area() const override { return {0, 0, size_.x, size_.y}; }
  void touch(Touch& touch) override;
  const char* kind() const override { return "TextInput"; }
  std::string shownText() const override { return field_.shownText(); }

 protected:
  void draw(Painter& painter, const Pen& pen) const override;
  void removedFromStage() override { blur(); }

 private:
  void setBox(Point size);
  void show();  // after any change to what is seen
  void scrollToCaret();
  void edited(bool changed);
  size_t shownCaret() const { return editor_.caret() + composed_.size(); }
  bool caretVisible() const;

  void onEvent(const SDL_Event& event);
  void onKey(const SDL_Keysym& key);
  bool shortcut(SDL_Keycode key);  // true when the text changed
  void leave();
  void leaveTo(int step);  // the next input (1) or the one before (-1)
  void onTouchAnywhere(Touch& touch);
  void onFrame();

  TextEditor editor_;
  TextField field_;
  TextFormat format_;
  std::string prompt_;
  std::u32string composed_;  // by the IME, not yet part of the text
  Point size_, scroll_;
  Milliseconds moved_;
  bool masked_ = false, caretWasVisible_ = false;
};
