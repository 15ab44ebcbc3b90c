/*
 * Shows the alliance's technologies as a row of cards, each with its level, its bonus and the
 * price of the next level. Opening the window asks the server for the list; the cards work out
 * their texts from the leagueArsenal table. A change of the alliance's assets refreshes prices and
 * purse without asking for the list again.
 */
#include "features/alliance/arsenal/AllianceArsenalPanel.h"

#include "features/alliance/Alliance.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Alliance.h"
#include "game/tables/TypeCodes.h"

namespace {
// Bonuses are in tenths of a percent: 125 gives "12.5%", and 120 gives "12%" without a decimal.
std::string percent(int tenths) {
  return std::to_string(tenths / 10) + (tenths % 10 ? "." + std::to_string(tenths % 10) : "") + "%";
}
}  // namespace

AllianceArsenalScrollItem::AllianceArsenalScrollItem() : TechCard("allianceArsenal", GoodsType::CONTRIBUTE) {
  hearWhileShown(AllianceMsg::ALLIANCE_ASSETS_UPDATE, {this, &AllianceArsenalScrollItem::showPrice});
}

void AllianceArsenalScrollItem::update() {
  const auto& is = data<U10250List>();
  const int troop = static_cast<int>(is.troop), tech = static_cast<int>(is.tech), lev = static_cast<int>(is.lev);
  // Null at the highest level; the card then shows no gain and no price.
  const AllianceArsenalConfig* next = leagueArsenal.find(troop, tech, lev + 1);
  const int now = leagueArsenal.row(troop, tech, lev).bonus();
  const std::string label = tech == 1 ? "兵力附加: " : "攻击附加: ";
  // The name is taken from the row of level 1, whatever the present level. The gain is the
  // difference to the next row: bonuses of 125 and 150 show 12.5% with 2.5% to come.
  show({.name = leagueArsenal.row(troop, tech, 1).name,
        .troop = troop,
        .gains = TechText::gain("当前等级: ", std::to_string(lev), next ? "1" : "") + "\n" +
                 TechText::gain(label, percent(now), next ? percent(next->bonus() - now) : ""),
        .price = next ? std::optional(next->price) : std::nullopt});
  // Ties the button to the request for this very technology, named by the same two fields that
  // upgrade() sends.
  AllianceArsenalFacade::raise.mark(ui_.upgrade, {.troop = is.troop, .tech = is.tech});
}

AllianceArsenalPanel::AllianceArsenalPanel()
    : TechPanel({.atlas = "allianceArsenal",
                 .purse = {GoodsType::COIN, GoodsType::CONTRIBUTE, GoodsType::GOLD},
                 .cards = UITools::createList<AllianceArsenalScrollItem>({.x = 61, .y = 132, .w = 834, .h = 412},
                                                                         {.layout = ScrollType::HORIZONTAL, .gap = 4})}) {
  content().add(UITools::createImage("allianceArsenal/top_banner", {.x = 28, .y = 76}));
  content().add(UITools::createTxt("军备所开启时，对应等级的军团科技会对自身的主城兵工院属性进行加成",
                                   {.x = 28, .y = 76, .w = 900, .h = 44}, Style::body.middle().level()));
  hearWhileShown(AllianceMsg::ALLIANCE_ASSETS_UPDATE, {this, &AllianceArsenalPanel::assetsUpdate});
  // Without an alliance there is nothing to show, so the window closes itself.
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &AllianceArsenalPanel::closeThis});
}

void AllianceArsenalPanel::open() {
  TechPanel::open();
  // Asked at each opening; until the answer comes, the panel has only what the data manager
  // already holds.
  App::socket.send(P10250());
}

void AllianceArsenalPanel::assetsUpdate() { purse_.refresh(); }
