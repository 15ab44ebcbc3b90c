#include "features/heroes/HeroEquipItem.h"

namespace {
void centre(Image& image) {
  image.moveTo(std::round((HeroEquipItem::side - image.width()) / 2), std::round((HeroEquipItem::side - image.height()) / 2));
}
}  // namespace

std::string fullName(const GoodsItemVo& item) {
  return item.extLev > 0 ? item.name + "+" + std::to_string(item.extLev) : item.name;
}

HeroEquipItem::HeroEquipItem(const std::string& atlas, int type, bool openTips)
    : ground_(add(UITools::createImage(atlas + "/headBg", {.w = side, .h = side}))),
      outline_(add(UITools::createImage(atlas + "/equip_" + std::to_string(type)))),
      head_(add(UITools::createHead({.w = side}, {.showLev = true, .openTips = openTips}))),
      nameBg_(add(UITools::createImage(atlas + "/equipNameBg", {.x = -8, .y = side, .w = side + 16, .h = 24}))),
      name_(add(UITools::createTxt("", {.x = -8, .y = side, .w = side + 16, .h = 24}, Style::note.middle().level()))),
      lock_(add(UITools::createImage(atlas + "/icon_Lock"))),
      lockText_(add(UITools::createTxt("", {.y = 8, .w = side, .h = 72}, Style::note.middle().level()))),
      mark_(add(make<Image>())) {
  centre(outline_), centre(lock_);
  name_.setShrink(true);
  name_.setWrap(false);
  lockText_.setEdge(onPictures);
}

void HeroEquipItem::update(const Ref<GoodsItemVo>& equip, bool isOpen, const std::string& lockText, std::string_view mark) {
  for (Image* empty : {&ground_, &outline_}) empty->setVisible(!equip);
  head_.setVisible(static_cast<bool>(equip));
  head_.setItemVo(equip);
  name_.setText(equip ? fullName(*equip) : "");
  name_.setColour(ColorUtils::getQualityColor(equip ? equip->quality : 0));
  lock_.setVisible(!isOpen);
  lock_.setAlpha(lockText.empty() ? 1 : 0.35f);
  lockText_.setText(isOpen ? "" : lockText);
  mark_.setVisible(isOpen && !mark.empty());
  if (!mark.empty()) UITools::setTexture(mark_, mark);
  mark_.moveTo(side - mark_.width() + 8, side - mark_.height() + 6);
}
