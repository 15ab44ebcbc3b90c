#include "features/heroes/heroInfo/HeroInfoColumn.h"

#include <algorithm>

namespace {
constexpr float heading = 42, margin = 12, range = 118;
constexpr LabelStyle headline = Style::body.middle().in(ColorUtils::YELLOW);
constexpr const char* attributeNames[] = {"兵力", "攻击", "防御", "暴击", "格挡"};  // as GoodsAttrVo has them
constexpr Point attributePlaces[] = {{0, 0}, {0, 1}, {0, 2}, {1, 1}, {1, 0}};
}  // namespace

HeroInfoItem::HeroInfoItem(float width, const char* titleBg)
    : frame_(add(UITools::createScale9Image("common/window/item_frame_5", {.w = width, .h = heading}))),
      titleBg_(add(UITools::createImage(titleBg, {.x = (width - 190) / 2, .y = 5}))),
      title_(add(UITools::createTxt("", {.x = 0, .y = 5, .w = width, .h = 34}, headline.level()))),
      body_(add(make<Sprite>())),
      content_(body_.add(UITools::createAutoTxt("", {.x = margin, .w = width - 2 * margin, .h = 20}, Style::note, Grow::Down))) {
  body_.setY(heading);
}

void HeroInfoItem::fit(float height) { frame_.setHeight(heading + height + margin); }

void HeroInfoItem::update(const HeroInfoVo::Section& section) {
  title_.setText(section.title);
  content_.setHtml(section.content);
  fit(section.content.empty() ? 0 : content_.textHeight());
}

HeroInfoColumn::HeroInfoColumn(const Box& box, const char* colon, const char* titleBg)
    : ScrollView(box.w, box.h, {.gap = 6}),
      colon_(colon),
      titleBg_(titleBg),
      width_(box.w),
      troop_(make<HeroInfoItem>(box.w, titleBg)),
      attributes_(make<HeroInfoItem>(box.w, titleBg)),
      troopImage_(troop_->body().add(make<Image>())),
      troopText_(troop_->body().add(
          UITools::createTxt("", {.x = margin, .y = 76, .w = box.w - range - 3 * margin, .h = 76}, Style::note))),
      range_(troop_->body().add(make<FightRectView>())) {
  moveTo(box.x, box.y);
  const float left = box.w - range - margin;
  troop_->body().add(UITools::createTxt("攻击范围", {.x = left, .w = range, .h = 24}, Style::note.middle().in(ColorUtils::GREY)));
  range_.moveTo(left, 26);
  range_.setScale(range / FightRectView::side);
  for (const Point at : attributePlaces) {
    values_.push_back(&attributes_->body().add(
        UITools::createTxt("", {.x = margin + at.x * box.w / 2, .y = at.y * 30, .w = box.w / 2 - margin, .h = 28}, Style::body)));
  }
}

void HeroInfoColumn::update(const HeroInfoVo& info, int subTroop, const GoodsAttrVo& attr) {
  showTroop(info, subTroop);
  showAttributes(attr);
  content().removeAll();
  content().add(troop_);
  content().add(attributes_);
  while (items_.size() < info.infoList.size()) items_.push_back(make<HeroInfoItem>(width_, titleBg_));
  for (size_t i = 0; i < info.infoList.size(); ++i) {
    items_[i]->update(info.infoList[i]);
    content().add(items_[i]);
  }
  stack();
  scrollToPosition(0);
}

void HeroInfoColumn::showTroop(const HeroInfoVo& info, int subTroop) {
  troop_->update({"兵种信息", ""});
  troop_->fit(range + 26);
  UITools::setTexture(troopImage_, "common/troop/icon_Troop_" + std::to_string(subTroop));
  troopImage_.moveTo((width_ - range - margin - troopImage_.width()) / 2, 2);
  troopText_.setText(info.troopDescribe);
  range_.setData(info.attackType);
}

void HeroInfoColumn::showAttributes(const GoodsAttrVo& attr) {
  attributes_->update({"武将信息", ""});
  attributes_->fit(84);
  for (size_t i = 0; i < values_.size(); ++i)
    values_[i]->setText(attributeNames[i] + colon_ + std::to_string(attr.*GoodsAttrVo::all[i]));
}
