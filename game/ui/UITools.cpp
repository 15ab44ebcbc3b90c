/*
 * Builds the parts of screens from a texture name or words and a Box. Pictures get their texture
 * through getTexture() and are then placed and sized by small helpers; for buttons made from a
 * picture the faces are sized, and the button is placed by its middle. A size of 0 means the
 * natural size for pictures, but a fixed default for several text fields and buttons.
 */
#include "game/ui/UITools.h"

#include "game/assets/ModuleAssetManager.h"
#include "game/ui/Scale9Grid.h"

namespace {
void size(DisplayObject& object, const Box& box) {
  if (box.w != 0) object.setWidth(box.w);
  if (box.h != 0) object.setHeight(box.h);
  // A scale of 1 counts as not given, so it leaves the size from w and h alone.
  if (box.scale != 1) object.setScale(box.scale);
}

template <class T>
Ref<T> placed(const Ref<T>& object, const Box& box) {
  object->moveTo(box.x, box.y);
  size(*object, box);
  return object;
}

template <class Button>
Ref<Button> centred(const Ref<Button>& button, const Box& box) {
  // The box names the top left corner, the button is moved by its middle: at x = 100 and 75 wide
  // it goes to 137, the half being cut to a whole number.
  button->moveTo(box.x + std::trunc(button->width() / 2), box.y + std::trunc(button->height() / 2));
  return button;
}

// Takes the box as it is, zeros too; createTxt() fills in its defaults before the call,
// createAutoTxt() has none.
Ref<GameText> text(const Box& box, const LabelStyle& style) {
  auto field = make<GameText>(box.w, box.h, "", style);
  field->moveTo(box.x, box.y);
  field->setTouchable(false);
  return field;
}
}  // namespace

LabelStyle::operator TextFormat() const {
  return {.font = Fonts::named(font), .size = size, .rgb = color, .bold = bold, .across = align, .down = down};
}

Ref<Texture> UITools::getTexture(std::string_view name) {
  Ref<Texture> texture = ModuleAssetManager::instance().getTexture(std::string(name));
  // The caller gets null for a missing texture; an empty name does too without a log entry if
  // nothing is found.
  if (!texture && !name.empty()) Log::once("no texture " + std::string(name));
  return texture;
}

std::vector<Ref<Texture>> UITools::getTextures(const std::string& prefix) {
  std::vector<Ref<Texture>> textures = ModuleAssetManager::instance().getTextures(prefix);
  if (textures.empty()) Log::once("no textures " + prefix);
  return textures;
}

void UITools::setTexture(Image& image, std::string_view name) {
  image.setTexture(getTexture(name));
  image.readjustSize();
}

Ref<Image> UITools::createImage(std::string_view name, const Box& box) { return placed(make<Image>(getTexture(name)), box); }

Ref<Scale9Image> UITools::createScale9Image(std::string_view name, const Box& box) {
  auto image = make<Scale9Image>();
  setTexture(*image, name);
  // Setting the texture keeps the size, so a new image first takes that of its picture; then the
  // box overrides the sides it names.
  image->readjustSize();
  return placed(image, box);
}

void UITools::setTexture(Scale9Image& image, std::string_view name) {
  const Ref<Texture> texture = getTexture(name);
  // The grid is worked out from the texture's size, so without a texture it is an empty one.
  image.setTexture(texture, texture ? scale9Grid(name, {texture->width(), texture->height()}) : Rect());
}

Ref<GameText> UITools::createTxt(std::string_view label, const Box& box, const LabelStyle& style) {
  auto field = text({.x = box.x, .y = box.y, .w = box.w != 0 ? box.w : 110, .h = box.h != 0 ? box.h : 30}, style);
  field->setShrink(true);
  field->setText(label);
  return field;
}

Ref<GameText> UITools::createTxtTouchable(std::string_view label, const Box& box, const LabelStyle& style) {
  auto field = createTxt(label, box, style);
  field->setBold(true);
  field->setTouchable(true);
  return field;
}

Ref<GameText> UITools::createAutoTxt(const Html& html, const Box& box, const LabelStyle& style, Grow grow) {
  auto field = text(box, style);
  field->setGrow(grow);
  field->setHtml(html);
  return field;
}

Ref<TextInput> UITools::createTxtInput(std::string_view label, const Box& box, const LabelStyle& style) {
  TextFormat format = style;
  // Overrides the style: the words stand halfway down the field.
  format.down = Align::Middle;
  auto input = make<TextInput>(box.w != 0 ? box.w : 100, box.h != 0 ? box.h : 40, label, format);
  input->moveTo(box.x, box.y);
  return input;
}

// Unlike createTxtInput(), it has no default size and keeps the style's own place down the box.
Ref<TextInput> UITools::createTxtArea(std::string_view label, const Box& box, const LabelStyle& style) {
  auto input = make<TextInput>(box.w, box.h, label, style, true);
  input->moveTo(box.x, box.y);
  return input;
}

Ref<BitmapButton> UITools::createBitmapButton(std::string_view name, const Box& box, BitmapButton::Options options) {
  // The picture is made without the box, which the overload for ready pictures applies to it.
  auto button = createBitmapButton(createImage(name), box, std::move(options));
  button->setName(std::string(name));
  return button;
}

Ref<BitmapButton> UITools::createBitmapButton(const Ref<DisplayObject>& up, const Box& box, BitmapButton::Options options) {
  size(*up, box);  // not the button: that shrinks and grows back to its full scale
  // The pressed face gets the same box, so that both faces agree in the sides it names.
  if (options.down) size(*options.down, box);
  return centred(make<BitmapButton>(up, std::move(options)), box);
}

Ref<BitmapButton2> UITools::createBitmapButton2(std::string_view label, const Box& box, BitmapButton::Options options) {
  return centred(make<BitmapButton2>(box.w != 0 ? box.w : 170, box.h != 0 ? box.h : 50, label, std::move(options)), box);
}

Ref<Sprite> UITools::createLaceFrame1(Lace lace, const Box& box) {
  const bool narrow = lace == Lace::Narrow;
  auto frame = make<Sprite>();
  frame->moveTo(box.x, box.y);
  frame->add(createScale9Image(narrow ? "common/window/item_frame_4" : "common/window/item_frame_5", {.w = box.w, .h = box.h}));
  for (const bool right : {false, true}) {
    Image& end = frame->add(createImage(narrow ? "common/window/item_lace_1" : "common/window/item_lace_2"));
    const float inset = right ? (narrow ? -1.f : -2.f) : (narrow ? 1.f : 0.f);
    // Each lace is centred on its edge of the frame, then nudged. With a narrow frame 400 wide and
    // laces 20 wide, the left one stands at 0 - 10 + 1 = -9 and the right one at 400 - 10 - 1 =
    // 389.
    end.moveTo((right ? box.w : 0) - end.width() / 2 + inset, (box.h - end.height()) / 2);
  }
  return frame;
}
