/*
 * Shows how many parts the player has of those needed, and offers either the button or the picture
 * in its place. Taps go to the derived class through combine().
 */
#include "game/card/CombineItem.h"

#include "game/core/StringTool.h"

CombineItem::CombineItem(Point size, std::string_view tooFew, std::string_view button)
    : frame_(add(UITools::createScale9Image("common/window/item_frame_1", {.w = size.x, .h = size.y}))),
      tooFew_(add(UITools::createImage(tooFew, {.x = 316, .y = 34}))),
      button_(add(UITools::createBitmapButton(button, {.x = 318, .y = 40}))) {
  button_.onClick = [this] {
    // A tap that comes too soon ends here, before combine(); changed() is told only of those that
    // went through.
    if (tapTooMany_) return;
    combine(button_);
    tapTooMany_.changed();
  };
}

void CombineItem::show(const Ref<GoodsItemVo>& part, std::string_view type, int needed) {
  // Without the first test a need of 0 would count as met by any number. With 30 needed, 29 show
  // the picture and 30 the button.
  const bool enough = needed && part->num >= needed;
  part_.setItemVo(part);
  type_.setText(StringTool::changeTxt("类型: {0}", type));
  quality_.setText(std::string("品质: ") + ColorUtils::getQualityColorName(part->quality));
  quality_.setColour(ColorUtils::getQualityColor(part->quality));
  number_.setText(StringTool::changeTxt("拥有数量: {0}/{1}", part->num, needed));
  tooFew_.setVisible(!enough);
  button_.setVisible(enough);
}
