/*
 * Draws one tale with the heroes it needs and its bonus, and lets the player activate it. update
 * fills the row from the item's data, adding hero heads as required and reusing them afterwards.
 * activate checks the tale, asks the player and then sends the request with the heroes to be used
 * up.
 */
#include "features/adventures/tales/HeroStoryChapterActiveItem.h"

#include "game/tables/TypeCodes.h"
#include "game/window/Alert.h"

namespace {
constexpr float pitch = HeroStoryChapterHeroItem::width + 5;
}

HeroStoryChapterHeroItem::HeroStoryChapterHeroItem() {
  mask_.moveTo(4, 4);
  mask_.setAlpha(0.6f);
  mask_.setTouchable(false);
}

void HeroStoryChapterHeroItem::show(const HeroStoryNeedHeroVo& hero, bool isActivate) {
  const auto id = static_cast<uint32_t>(hero.baseId), count = static_cast<uint32_t>(hero.num);
  head_.setReward({.type = GoodsType::ITEM, .val1 = id, .val2 = 1, .val3 = count});
  // Darkens a hero who cannot be used yet; once the tale is active none is darkened.
  mask_.setVisible(!isActivate && !hero.canActivate());
}

HeroStoryChapterActiveItem::HeroStoryChapterActiveItem() {
  row_.setPivot(0, 41);
  row_.moveTo(14, 89);
  activate_.onClick = [this] { activate(); };
}

void HeroStoryChapterActiveItem::update() {
  const auto& tale = data<HeroStoryActiveVo>();
  name_.setText(tale.config.name);
  heroes_.setHtml(tale.groupDesc());
  heroes_.setX(name_.x() + name_.width() + 6);
  bonus_.setText(tale.config.attrDesc);
  // Heads are added but not removed; the loop below hides those a shorter tale does not need.
  while (heads_.size() < tale.heroList.size()) {
    heads_.push_back(make<HeroStoryChapterHeroItem>());
    heads_.back()->setX(pitch * static_cast<float>(heads_.size() - 1));
    row_.add(heads_.back());
  }
  const float room = activated_.x() - row_.x();
  // Shrinks the row to end before the activated mark, but does not enlarge it: with a pitch of 100
  // and room for 400, five heroes give 0.8.
  row_.setScale(std::min(1.f, room / (pitch * static_cast<float>(tale.heroList.size()))));
  for (size_t i = 0; i < heads_.size(); ++i) {
    heads_[i]->setVisible(i < tale.heroList.size());
    if (i < tale.heroList.size()) heads_[i]->show(tale.heroList[i], tale.isActivate);
  }
  activate_.setImageTexture(tale.isMayActivate() ? "heroStoryChapter/btn_activate" : "heroStoryChapter/btn_missing");
  activate_.setVisible(!tale.isActivate), activated_.setVisible(tale.isActivate);
}

void HeroStoryChapterActiveItem::activate() {
  const auto& tale = data<HeroStoryActiveVo>();
  if (!tale.isMayActivate()) return Message::show("主公，需要集齐对应1级武将方可激活奇谭成就。");
  // The request is copied into the answer, so it keeps this tale even if the item shows another by
  // then.
  const P12702 ask{.id = static_cast<uint32_t>(tale.config.id), .CardList = tale.activateHeroList()};
  Alert::showMsg("激活该奇谭成就需要消耗对应武将卡，是否激活？",
                 {this, [this, ask] { HeroStoryFacade::activate.send(ask, &activate_); }}, {.notTips = Alert::HERO_STORY});
}
