/*
 * Declares the window that sets two players' cards side by side, the second hidden until it is
 * asked for.
 */
#pragma once
#include "features/messageCard/MessageCard.h"
#include "game/window/BaseWindow.h"

// Another player's card; his own slides in beside it.
class MessageCardPanel : public BaseWindow {
 public:
  MessageCardPanel();

 protected:
  void open() override;
  void clear() override;

 private:
  void updateTargetCard();
  void updateSelfCard();
  void compare(bool shown);

  static constexpr float frameW = 480, frameH = 566;
  MessageCard& card_ = content().add(make<MessageCard>("messageCard"));
  BitmapButton& friend_ = content().add(UITools::createBitmapButton("messageCard/btn_friend", {.x = 84, .y = 502}));
  BitmapButton& compare_ = content().add(UITools::createBitmapButton("messageCard/btn_compare", {.x = 256, .y = 502}));
  // Kept by its own reference, as the constructor fills it before adding it to the content.
  const Ref<Sprite> own_ = make<Sprite>();
  // Lies inside own_ and is set in the constructor.
  MessageCard* ownCard_;
  bool compares_ = false;
};
