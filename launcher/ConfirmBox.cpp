/*
 * Builds the question box from a frame, a text and two picture buttons. A tap on either button
 * takes the box away and then runs that button's callback.
 */
#include "launcher/ConfirmBox.h"

#include "runtime/display/Shapes.h"
#include "runtime/text/TextField.h"

namespace {
constexpr float pressed = 0.95f;
}

// The frame is added first: it lies beneath the rest, and its width places the text and the
// buttons.
ConfirmBox::ConfirmBox(AssetStore& pictures, const std::string& question, const Callback<>& confirm, const Callback<>& cancel)
    : pictures_(pictures) {
  const Image& frame = add(make<Image>(pictures.getTexture("gameStart/confirmBg")));
  const TextFormat format{.font = Fonts::named("fzzy_GBK"),
                          .size = 24,
                          .rgb = 0xF4DFB6,
                          .across = Align::Middle,
                          .down = Align::Middle,
                          .shrink = true};
  add(make<TextField>(frame.width() - 80, 110, question, format)).moveTo(40, 66);
  addButton("confirmBtn", frame.width() / 2 - 95, confirm);
  addButton("cancelBtn", frame.width() / 2 + 95, cancel);
}

// `x` is the button's middle: with the pivot at its centre, it shrinks in place when pressed.
void ConfirmBox::addButton(const std::string& name, float x, const Callback<>& answer) {
  Image& button = add(make<Image>(pictures_.getTexture("gameStart/" + name)));
  button.setName(name);
  button.setPivot(button.width() / 2, button.height() / 2);
  button.moveTo(x, 222);
  button.touched().add({this, [this, &button, answer](Touch& touch) {
                          if (touch.phase == Touch::Hover) return;
                          const bool inside = button.area().contains(touch.in(button));
                          button.setScale(inside && touch.phase != Touch::Ended ? pressed : 1);
                          // Only a finger lifted over the button without dragging is an answer;
                          // sliding off takes it back.
                          if (!inside || touch.phase != Touch::Ended || touch.dragged) return;
                          // Gone before the callback runs, so a further question doesn't lie over
                          // this one.
                          removeFromParent();
                          answer();
                        }});
}
