#include "features/growth/AttrGains.h"

#include "game/ui/MainText.h"
#include "game/ui/TextUtils.h"

namespace {
constexpr float rowHeight = 24, between = 20;
constexpr float labels = -170;  // from the arrows' middle

struct Attribute {
  const char* name;
  GoodsAttrVo::Member value;
};
constexpr Attribute hp{"兵力", &GoodsAttrVo::hpMax}, attack{"攻击", &GoodsAttrVo::atk}, defence{"防御", &GoodsAttrVo::def},
    critical{"暴击", &GoodsAttrVo::critpoint}, block{"格挡", &GoodsAttrVo::blockpoint};
constexpr Attribute grown[] = {hp, attack, defence, critical, block}, all[] = {hp, attack, defence, block, critical};
}  // namespace

void AttrGains::show(const GoodsAttrVo& before, const GoodsAttrVo& after) {
  removeAll();
  for (const auto& [name, value] : look_.complete ? all : grown) {
    if (look_.complete || (before.*value && before.*value != after.*value))
      addRow(std::string(name) + look_.colon, before.*value, after.*value);
  }
}

void AttrGains::addRow(const std::string& label, int before, int after) {
  const float y = static_cast<float>(count()) * (rowHeight + look_.gap);
  Sprite& row = add(make<Sprite>());
  row.setY(y);
  const std::string was = std::to_string(before);
  row.add(UITools::createAutoTxt(look_.complete ? TextUtils::getColorHtml(ColorUtils::HTML_YELLOW, label) +
                                                      TextUtils::getColorHtml(ColorUtils::HTML_GREEN, was)
                                                : label + was,
                                 {.x = labels, .h = rowHeight}, Style::body, Grow::Across));
  Image& arrow = row.add(UITools::createImage(look_.arrow));
  arrow.moveTo(std::round(-arrow.width() / 2), std::round((rowHeight - arrow.height()) / 2));
  MainText& next = row.add(make<MainText>(arrow.x() + arrow.width() + between, 0.f, Style::body.in(ColorUtils::GREEN)));
  look_.complete ? next.setText(std::to_string(after)) : next.setMovieTextNum(after);
}
