#pragma once
#include "game/ui/BitmapButton.h"
#include "game/ui/GameText.h"
#include "game/ui/Style.h"
#include "runtime/display/Shapes.h"
#include "runtime/text/TextInput.h"

// Where a thing stands and how large it is; a size of 0 is its own.
struct Box {
  float x = 0, y = 0, w = 0, h = 0;
  float scale = 1;  // of its own size, whatever w and h say
};

// Makes what screens are built from. A texture is named by its atlas and its place there ("common/window/bg_Window"); one that
// no loaded atlas holds draws nothing and is logged.
namespace UITools {
Ref<Texture> getTexture(std::string_view name);
std::vector<Ref<Texture>> getTextures(const std::string& prefix);  // of an animation, in order
void setTexture(Image& image, std::string_view name);              // as large as the picture
Ref<Image> createImage(std::string_view name, const Box& box = {});
Ref<Scale9Image> createScale9Image(std::string_view name, const Box& box = {});
void setTexture(Scale9Image& image, std::string_view name);  // the size stays

Ref<GameText> createTxt(std::string_view label, const Box& box = {}, const LabelStyle& style = {});  // touches pass through
// Bold, takes touches.
Ref<GameText> createTxtTouchable(std::string_view label, const Box& box = {}, const LabelStyle& style = {});
Ref<GameText> createAutoTxt(const Html& html, const Box& box, const LabelStyle& style = Style::note, Grow grow = Grow::No);
Ref<TextInput> createTxtInput(std::string_view label, const Box& box = {}, const LabelStyle& style = Style::name);
Ref<TextInput> createTxtArea(std::string_view label, const Box& box, const LabelStyle& style = Style::body);

// Buttons turn about their middle; the box still names their top left corner.
Ref<BitmapButton> createBitmapButton(std::string_view name, const Box& box = {}, BitmapButton::Options options = {});
Ref<BitmapButton> createBitmapButton(const Ref<DisplayObject>& up, const Box& box = {}, BitmapButton::Options options = {});
Ref<BitmapButton2> createBitmapButton2(std::string_view label, const Box& box = {}, BitmapButton::Options options = {});

enum class Lace { Narrow = 1, Wide };  // side panels; content boxes
Ref<Sprite> createLaceFrame1(Lace lace, const Box& box);
}  // namespace UITools
