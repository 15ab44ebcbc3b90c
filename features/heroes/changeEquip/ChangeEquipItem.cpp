#include "features/heroes/changeEquip/ChangeEquipItem.h"

#include "features/forging/promote/EquipPromote.h"
#include "features/heroes/changeEquip/ChangeEquip.h"
#include "features/heroes/military/Military.h"
#include "game/tables/TypeCodes.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"
#include "game/window/names/Heroes.h"

namespace {
constexpr const char* guideId = "zc41";  // of the first card's button
const Ref<GoodsItemVo>& hero() { return ChangeEquipFacade::dataManager.currentChooseHero; }
}  // namespace

ChangeEquipItem::ChangeEquipItem() {
  ui_.dressBtn.onClick = [this] { dress(); };
  ui_.forgeBtn.onClick = [this] { forge(); };
}

void ChangeEquipItem::update() {
  const ForgingEquipVo& entry = data<ForgingEquipVo>();
  guideToFirst(ui_.dressBtn, guideId);
  ui_.none.setVisible(!entry.equipVo);
  ui_.equipContent.setVisible(static_cast<bool>(entry.equipVo));
  if (!entry.equipVo) return;
  if (std::exchange(shown_, entry.equipVo->id) != entry.equipVo->id) tapTooMany_.changed();
  const Ref<GoodsItemVo> wearer = entry.dressHero();
  const bool own = wearer && hero() && wearer->id == hero()->id;
  ui_.equip.setItemVo(entry.equipVo);
  ui_.typeText.setText(std::string("类型: ") + ItemType::getDescByGoodsType(entry.equipVo->goodsType));
  ui_.attrText.setText(entry.attr());
  ui_.whoDressText.setText(entry.whoDress());
  ui_.dressBtn.setVisible(!own);
  if (const auto ask = order()) MilitaryFacade::dress.mark(ui_.dressBtn, *ask);
  ui_.forgeBtn.setVisible(own && WindowManager::canOpen(WindowName::EQUIP_PROMOTE_VIEW));
}

// What was put on has changed the list's order, and the hero may stand in another place by now than when he was chosen.
std::optional<P11503> ChangeEquipItem::order() const {
  const MilitaryDataManager& army = MilitaryFacade::dataManager;
  const Ref<GoodsItemVo> wearer = hero() ? hero() : army.targetGoodItemVo();
  const int place = wearer ? army.indexOf(wearer->id) : 0;
  const GoodsItemVo& equip = *data<ForgingEquipVo>().equipVo;
  P11503 ask;
  ask.idx = place, ask.type = equip.goodsType, ask.eqmId = equip.id;
  return place ? std::optional(ask) : std::nullopt;
}

void ChangeEquipItem::dress() {
  if (tapTooMany_) return;
  if (const auto ask = order()) MilitaryFacade::dress.send(*ask, &ui_.dressBtn);
}

void ChangeEquipItem::forge() {
  const ForgingEquipVo& entry = data<ForgingEquipVo>();
  const std::optional<int> tab = entry.equipVo->isTreasure() ? std::optional(0) : std::nullopt;
  EquipPromoteFacade::open(entry, tab, WindowName::CHANGE_EQUIP_VIEW);
}
