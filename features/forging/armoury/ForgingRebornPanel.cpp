/*
 * Lets the player choose one piece that nobody wears and, after an alert with what comes back,
 * asks for its rebirth. The choice is a single id in ForgingDataManager, 0 for none. Each card
 * compares its own id with it, so a tap only has to store the new id and refresh the list for the
 * tick to move.
 */
#include "features/forging/armoury/ForgingRebornPanel.h"

#include "features/forging/armoury/Armoury.h"
#include "features/heroes/rebornAlert/RebornAlert.h"
#include "game/goods/GoodsUtils.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

namespace {
int32_t& target() { return ForgingFacade::dataManager.targetRebornVo; }
}  // namespace

void ForgingRebornItem::update() {
  const ForgingEquipVo& entry = data<ForgingEquipVo>();
  show(entry, entry.id() == target());
}

ForgingRebornPanel::ForgingRebornPanel() {
  equips_.onTap = [this](const ForgingEquipVo& entry) {
    target() = entry.id();
    equips_.refresh();
  };
  rebornBtn_.onClick = [this] { reborn(); };
}

void ForgingRebornPanel::panelRefresh() {
  // An earlier choice may have been put on or used up since, so it is dropped, and before the
  // cards are filled, because they read it.
  target() = 0;
  equips_.setDataSource(ForgingFacade::dataManager.getAllEquipList(ForgingEquipType::ALLEQUIP));
}

// Whatever is chosen by the time the player agrees, the piece that he was shown begins anew.
void ForgingRebornPanel::reborn() {
  // The piece is looked up again at the click, so the level and the returns shown are those of
  // this moment.
  const Ref<GoodsItemVo> equip = ForgingFacade::dataManager.getForgingEquipVo(target()).equipVo;
  if (!equip) return Message::show("请选择要重练的装备");
  if (equip->lev() == 1) return Message::show("主公，该装备未经过任何强化，不需要重炼");
  // The id is copied into the callback, which reads nothing from target() when the alert runs it.
  const auto send = [this, id = equip->id] { ArmouryFacade::reborn(id, rebornBtn_); };
  WindowManager::openWindow(
      WindowName::REBORNALERT_PANEL,
      RebornAlert{RebornAlert::EQUIP, GoodsUtils::getRebornRewardList(*equip), "本次装备重练获得以下返还", {this, send}});
}
