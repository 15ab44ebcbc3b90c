/*
 * Shows the hero chosen in the army, with six equipment places at the sides of his card and a row
 * of buttons below. The constructor builds the places and wires the taps once; update() reads the
 * chosen place from MilitaryFacade::dataManager on every call, so the panel keeps no hero of its
 * own. A tap asks the data manager again and acts on whoever is chosen at that moment. Growth
 * leads out through HeroGrowth, equipment through WindowManager, and a change of hero through
 * onChange.
 */
#include "features/heroes/military/MilitaryHeroPanel.h"

#include "features/forging/Forging.h"
#include "features/heroes/ButtonRow.h"
#include "features/heroes/HeroGrowth.h"
#include "features/heroes/changeEquip/ChangeEquip.h"
#include "features/heroes/military/Military.h"
#include "game/goods/BagManager.h"
#include "game/ui/GuideButtonManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Heroes.h"

namespace {
constexpr Rect buttonRow{0, 486, MilitaryHeroPanelUi::width, 74};
// Indexed by what ForgingTabType::getBelongByEquip() returns for the place, so the order of the
// two texts must match its values.
constexpr const char* nothingToWear[] = {"您没有可穿戴的装备，征战关卡、碎片合成，商店兑换均可以获得哦",
                                         "您没有可穿戴的饰品/兵书/宝物，升级主城30级，参与《夺宝》玩法可掠夺"};

// The number of the enumerator is the index: COMBINE is 2 and gives icon_combine, NONE is 0 and
// gives no picture. A new enumerator needs its entry at the same position.
const char* markOf(MilitaryEquipShowType type) {
  constexpr const char* marks[] = {"", "military/icon_dress", "military/icon_combine", "military/icon_better"};
  return marks[static_cast<int>(type)];
}

// Null when there is no chosen place, so callers test it before they read from it.
const MilitaryHeroVo* chosen() { return MilitaryFacade::dataManager.targetTroopsVo(); }
std::string guideId(size_t index) { return "gw1" + std::to_string(index + 1); }
}  // namespace

MilitaryHeroPanel::MilitaryHeroPanel() {
  for (size_t i = 0; i < equips_.size(); ++i) {
    const auto item = make<HeroEquipItem>("military", MilitaryEquipType::all[i], false);
    // A plain pointer that owns nothing: it stays good only while the button made from the item
    // keeps it.
    equips_[i] = item.get();
    places_[i] = &add(UITools::createBitmapButton(item));
    // Places 0 to 2 go down the left side and 3 to 5 down the right, with i % 3 as the row. Place
    // 4 is in row 1, so its y is 8 + 124 = 132.
    places_[i]->placeAt(i < 3 ? 6 : MilitaryHeroPanelUi::width - HeroEquipItem::side - 22, 8 + 124 * static_cast<float>(i % 3));
    places_[i]->onClick = [this, i] { tapEquip(i); };
    GuideButtonManager::savePoint(guideId(i), *places_[i]);
  }
  ui_.change.setGuideId("gw41"), ui_.advance.setGuideId("gw42"), ui_.grade.setGuideId("gw43"), ui_.upQuality.setGuideId("gw46");
  // With nobody chosen the test is false and onChange still runs; MilitaryView::changeHero() copes
  // with a hero who is gone.
  ui_.change.onClick = [this] { chosen() && chosen()->alliance ? Message::show("联盟援兵无法进行武将更换") : onChange(); };
  ui_.upQuality.onClick = [] { HeroGrowth::openFromRoster(HeroGrowth::QUALITY); };
  ui_.grade.onClick = [] { HeroGrowth::openFromRoster(HeroGrowth::LEVEL); };
  ui_.advance.onClick = [] { HeroGrowth::openFromRoster(HeroGrowth::ADVANCE); };
  ui_.show.onClick = [] {
    if (!chosen()) return;
    if (chosen()->alliance) return Message::show("联盟援兵无法进行武将展示");
    WindowManager::openWindow(WindowName::TIPS_ALERT_VIEW, chosen()->goodsVo());
  };
}

void MilitaryHeroPanel::update() {
  const MilitaryHeroVo* place = chosen();
  setVisible(place);
  // Everything below reads through place, so an empty choice hides the panel and ends here.
  if (!place) return;
  const GoodsItemVo& hero = *place->goodsVo();
  // Compared by address: the lord is the very object that bagManager holds as playerItemVo, not a
  // card with equal values. He can't be replaced, and he alone gets the quality button.
  const bool isLord = &hero == bagManager.playerItemVo.get();
  ui_.change.setVisible(!isLord);
  ui_.upQuality.setVisible(isLord && HeroGrowth::isThere(HeroGrowth::QUALITY));
  ui_.grade.setVisible(HeroGrowth::isThere(HeroGrowth::LEVEL));
  ui_.advance.setVisible(HeroGrowth::isThere(HeroGrowth::ADVANCE));
  standInRow(buttonRow, 8, {&ui_.change, &ui_.upQuality, &ui_.grade, &ui_.advance});

  ui_.card.resImage(hero.cardSrcID);
  ui_.name.setText("Lv. " + std::to_string(hero.lev()) + "   " + fullName(hero));
  ui_.name.setColour(ColorUtils::getQualityColor(hero.quality));
  ui_.starLev.setNumber(hero.starLev);
  ui_.fight.setNumber(hero.fight());
  updateEquips(*place);
}

void MilitaryHeroPanel::updateEquips(const MilitaryHeroVo& place) {
  const auto worn = place.equipList();
  // equipList() and equips_ both follow MilitaryEquipType::all, so one index fits the piece, its
  // picture and its button.
  for (size_t i = 0; i < worn.size(); ++i) {
    const bool isOpen = worn[i].isOpen || place.alliance;
    // An ally's hero shows all his places as open and without a mark, because the player can do
    // nothing about them; tapEquip() ignores them as well.
    equips_[i]->update(worn[i].equipVo(), isOpen, worn[i].character(), place.alliance ? "" : markOf(worn[i].addType()));
    places_[i]->id = worn[i].isOpen && !place.alliance ? guideId(i) : "";
  }
}

// What can be worn there is chosen in a window of its own; chips become equipment in the armoury first.
void MilitaryHeroPanel::tapEquip(size_t index) {
  const MilitaryHeroVo* place = chosen();
  if (!place || place->alliance) return;
  const MilitaryEquipVo equip = place->equipList()[index];
  if (!equip.isOpen) return;
  // Chips lead to the forging window only if the player can open it. Otherwise the place is
  // treated like any other: with no piece of this type to wear a message appears, else the choice
  // of equipment opens.
  const bool combines = equip.addType() == MilitaryEquipShowType::COMBINE && WindowManager::canOpen(WindowName::FORGING_VIEW);
  if (!combines && ForgingFacade::dataManager.getEquipListByType(equip.type).empty())
    return Message::show(nothingToWear[ForgingTabType::getBelongByEquip(equip.type)]);
  // Filled before the window closes, so nothing after that has to read place.
  const ChangeEquip wanted{place->goodsVo(), equip.type};
  WindowManager::closeWindow(WindowName::MILITARY_VIEW);
  combines
      ? WindowManager::openWindow(WindowName::FORGING_VIEW, static_cast<int>(ForgingTabType::CHIP), WindowName::MILITARY_VIEW)
      : WindowManager::openWindow(WindowName::CHANGE_EQUIP_VIEW, wanted, WindowName::MILITARY_VIEW);
}
