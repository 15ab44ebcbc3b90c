#pragma once
#include "game/core/App.h"
#include "game/ui/BitmapButton.h"
#include "game/ui/GameText.h"
#include "game/ui/Shown.h"
#include "runtime/core/Value.h"
#include "runtime/display/Shapes.h"

// A screen or a part of one. dispose() stops what it and its parts have running, whoever may still hold them.
class BaseSprite : public Sprite {
 public:
  virtual void dispose();
};

// One that finds its own place: the middle of the logical screen.
class BasePanel : public BaseSprite {
 protected:
  virtual void onResize();
};

enum class WindowType { NON, BASIC, BASIC_WITHOUT_LIGHT_BG, BASIC_SMALL = 4, BASIC_SECOND_SMALL };

struct WindowFrame {
  bool close = true, back = false;  // its buttons
  WindowType type = WindowType::BASIC;
  float w = 956, h = 636;
};

// The base of every window. The window manager makes it, opens it with data and closes it, and disposes it as registered.
class BaseWindow : public Shown<BasePanel> {
 public:
  BaseWindow();  // the whole screen, without a frame
  explicit BaseWindow(const WindowFrame& frame);

  const std::string& windowName() const { return windowName_; }
  const std::string& backWindow() const { return backWindow_; }  // where this one was opened from
  const Value& openData() const { return openData_; }
  void setOpenData(Value data) { openData_ = std::move(data); }
  bool isOpen() const { return isOpen_; }
  Milliseconds meantSince() const override { return openedAt_; }
  void closeThis() { onCloseHandler(); }  // as a tap on the close button
  virtual void goBack();                  // as one on the back button

  // For the window manager.
  void initWindowData(std::string name, Value data, bool showEffect, std::string backWindow);
  void windowClose();

 protected:
  Sprite& content() { return *content_; }
  float mw() const { return mw_; }
  float mh() const { return mh_; }
  BitmapButton* closeBtn() const { return closeBtn_.get(); }
  BitmapButton* backBtn() const { return backBtn_.get(); }
  void showClose();  // on top of what has been added since
  void setTitleImage(std::string_view texture, float y = 5);
  void setTitleText(std::string_view text);

  virtual void open() {}   // show openData()
  virtual void close();    // overrides call this one
  virtual void clear() {}  // release what open() built
  void onResize() override;
  virtual void onCloseHandler();
  virtual std::string wayBack() const { return backWindow_; }  // where the back button leads; it hides when that is nowhere

 private:
  void buildFrame(const WindowFrame& frame);
  void centre();

  Ref<Sprite> content_ = make<Sprite>();
  Ref<BitmapButton> closeBtn_, backBtn_;
  Ref<Image> titleImage_;
  Ref<GameText> titleText_;
  std::string windowName_, backWindow_;
  Value openData_;
  Milliseconds openedAt_ = 0;
  float mw_, mh_;
  bool framed_, isOpen_ = false, showEffect_ = true;
};
