#include "features/battle/embattle/EmbattleHeroItem.h"

#include "game/tips/TipsManager.h"

EmbattleHeroItem::EmbattleHeroItem(EmbattleHeroVo hero, const std::string& folder) : hero_(std::move(hero)), ui_{*this, folder} {
  const Ref<GoodsItemVo> card = hero_.heroVo();
  for (DisplayObject* part :
       std::initializer_list<DisplayObject*>{&ui_.head, &ui_.bar, &ui_.troop, &ui_.name, &ui_.levelBg, &ui_.level})
    part->setVisible(!hero_.isElement);
  ui_.alliance.setVisible(hero_.isElement);
  ui_.head.setItemVo(card);
  ui_.name.setText(hero_.armyVo->name);
  ui_.name.setColour(ColorUtils::getQualityColor(card ? card->quality : 0));
  UITools::setTexture(ui_.troop,
                      folder + "/troop_icon" + std::to_string(std::clamp(hero_.armyVo->petConfig().baseArmyType, 1, 7)));
  ui_.troop.moveTo(0, 76);
  ui_.level.setText("Lv." + std::to_string(hero_.armyVo->level));
  ui_.levelBg.setWidth(ui_.level.textWidth() + 8);
  if (hero_.hpPer) showWounds(folder);
}

void EmbattleHeroItem::showWounds(const std::string& folder) {
  constexpr float full = 76;
  ui_.name.setY(71);  // above the bar
  add(make<Quad>(full + 2, 6.f, 0x000000)).moveTo(32, 98);
  const int left = hero_.isDie ? 0 : std::min(*hero_.hpPer, 100);
  add(make<Quad>(full * static_cast<float>(left) / 100, 4.f, left > 30 ? 0x6FD08A : 0xF0785A)).moveTo(33, 99);
  if (hero_.isDie) add(UITools::createImage(folder + "/hero_die", {.x = 5, .y = 4}));
}

void EmbattleHeroItem::showTip() {
  if (const Ref<GoodsItemVo> card = hero_.heroVo())
    TipsManager::showTip({.item = card, .at = toStage(Point{50, 50}), .isShowGet = false, .from = this});
}
