/*
 * Shows the ranking of single heroes. A row builds the hero's card from its record for name,
 * quality and menu. A first tap selects the row, and a further tap on the player's own row offers
 * to view the hero, which leads to the handler bound in RankingFacade::init.
 */
#include "features/ranking/RankingHeroPanel.h"

#include "game/goods/HeroesManager.h"
#include "game/tables/TypeCodes.h"
#include "game/window/names/Contests.h"

void RankingHeroItem::update() {
  const auto& record = data<U11108RankList>();
  const Ref<GoodsItemVo> hero = RankingFacade::heroOf(record);
  // Without a card the row remains, with no name and the colour of quality 0.
  const int quality = hero ? hero->quality : 0;
  const uint32_t colour = ColorUtils::getQualityColor(quality);
  // An extLev of 3 adds +3 to the name, 0 adds nothing.
  hero_.setText(!hero ? "" : record.extLev ? hero->name + "+" + std::to_string(record.extLev) : hero->name);
  hero_.setColour(colour);
  level_.setText(std::to_string(record.lev));
  quality_.setText(QualityType::getByQuality(quality));
  quality_.setColour(colour);
  troop_.setText(HeroesManager::getArmyTypeName(static_cast<int>(record.subTroop)));
  fight_.setText(std::to_string(record.fight));
  reDrawRank(record.lastIdx, record.idx);
  // Viewing the hero is offered when there is a card to show; viewing the player always is.
  show({.id = record.player,
        .name = record.roleName,
        .place = static_cast<int>(record.idx),
        .menu = hero ? "查看玩家,查看武将" : "查看玩家",
        .backWindow = WindowName::RANK_PANEL,
        .data = hero});
}

void RankingHeroItem::touch(Touch& touch) {
  // Noted before the base handles the touch, since by the time of the click the row may have
  // become selected through this very tap.
  if (touch.phase == Touch::Began) wasChosen_ = selected();
  RankingItem::touch(touch);
}

// Of his own heroes too there is something to see.
void RankingHeroItem::clicked(const ButtonEvent& event) {
  // A copy, so that it stays valid whatever the base does with the row during the click.
  const U11108RankList record = data<U11108RankList>();
  RankingItem::clicked(event);
  // The row may have left the stage meanwhile, and a menu needs it as its origin.
  if (!wasChosen_ || !GameManager::isSelf(record.player) || !onStage()) return;
  if (const Ref<GoodsItemVo> hero = RankingFacade::heroOf(record))
    Menu::show("查看武将", {.player = record.player, .backWindow = WindowName::RANK_PANEL, .data = hero, .from = this}, event.at);
}

RankingHeroPanel::RankingHeroPanel() {
  add(UITools::createHeads(RankingHeroItem::columns, RankingUi::heads, "ranking/banner_bg"));
  hearWhileShown(RankingMsg::HERO_DATA_LOADED, {this, [this] {
                                                  list_.setNone("暂无排名");
                                                  panelRefresh();
                                                }});
}

void RankingHeroPanel::addedToStage() { RankingFacade::ask<P11108, U11108>(RankingFacade::dataManager.heroDataSource); }

void RankingHeroPanel::panelRefresh() {
  // Cleared before the new data, so that no hero inherits the selection of another.
  list_.setSelectedIndex(-1);
  list_.setDataSource(RankingFacade::dataManager.heroDataSource);
}
