/*
 * Declares the window in which a new player picks one of several portraits and types a name,
 * beside a large card of the role. A chosen portrait is told so through its own choose(bool),
 * while the window's choose() takes the role itself.
 */
#pragma once
#include "features/login/creationRole/CreationRole.h"
#include "game/card/HeadImage.h"
#include "game/ui/UITools.h"
#include "game/window/BaseWindow.h"

// One of the portraits to choose from.
class CreationRoleItem : public BitmapButton {
 public:
  explicit CreationRoleItem(const CreationRoleVo& role);
  void choose(bool chosen);

 private:
  Ref<Image> frame_ = UITools::createImage("creationRole/chosen", {.x = -8, .y = -8});
  Ref<Quad> veil_ = make<Quad>(190, 180, 0x000000);
};

// Who the new player is, and what he is called.
class CreationRoleView : public BaseWindow {
 public:
  CreationRoleView();

 private:
  void open() override;
  void buildCard(Sprite& left);
  void buildChoice(Sprite& right);
  void choose(const CreationRoleVo& role);
  void drawName();
  void enter();

  const Ref<BigCardImage> card_ = make<BigCardImage>(Rect{0, 0, 512, 512});
  Ref<TextInput> nameTxt_;
  std::vector<CreationRoleItem*> items_;
  // Starts out null, so code that reads it must allow for no role having been picked yet.
  const CreationRoleVo* role_ = nullptr;
};
