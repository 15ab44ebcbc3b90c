/*
 * Fills the arsenal window with one card for each technology, showing its level, its gains and the
 * price of the next step. Opening the window asks the server for the list; the handler set in
 * ArsenalFacade::init() stores the answer, and update() hands it to the cards.
 */
#include "features/city/arsenal/ArsenalPanel.h"

#include "game/socket/GameSocketManager.h"
#include "game/tables/BattleCodes.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"

ArsenalScrollItem::ArsenalScrollItem() : TechCard("arsenal", GoodsType::GOODS) {}

void ArsenalScrollItem::update() {
  const auto& technology = data<U10200List>();
  const int type = static_cast<int>(technology.type), lev = static_cast<int>(technology.lev);
  // Null at level 150 or where the table has no row; the card then shows neither gains nor a
  // price.
  const TroopUpRow* step = lev < ArsenalFacade::highest ? troopUp.find(type, lev) : nullptr;
  const AttrTechRow &now = attrTech.row(type, lev), &next = attrTech.row(type, lev + 1);
  const auto line = [step](const char* label, int is, int more) {
    return TechText::gain(label, std::to_string(is), step ? std::to_string(more) : "");
  };
  // Gains are differences between two levels: with 100 hp now and 120 at the next, the line gets
  // "100" and "20".
  const Html gains = line("当前等级: ", lev, 1) + "\n" + line("兵力附加: ", now.hp, next.hp - now.hp) + "\n" +
                     line("攻击附加: ", now.attack, next.attack - now.attack);
  show({.name = std::string(ArmyType::getByArmyName(type)) + "科技",
        .troop = type,
        .gains = gains,
        .price = step ? std::optional(step->needFood) : std::nullopt});
  // Marks the button with the same troop that upgrade() sends, so each card is tied to its own
  // request.
  ArsenalFacade::raise.mark(ui_.upgrade, {.troop = technology.type});
  ui_.upgrade.setGuideId("zb0" + std::to_string(type));
}

ArsenalPanel::ArsenalPanel()
    : TechPanel({.atlas = "arsenal",
                 .purse = {GoodsType::COIN, GoodsType::GOODS, GoodsType::GOLD},
                 .cards = UITools::createList<ArsenalScrollItem>({.x = 61, .y = 100, .w = 834, .h = 412},
                                                                 {.layout = ScrollType::HORIZONTAL, .gap = 4})}) {}

void ArsenalPanel::open() {
  // The base opens first, then fresh data is requested, so what was stored earlier may show until
  // the answer comes.
  TechPanel::open();
  App::socket.send(P10200());
}
