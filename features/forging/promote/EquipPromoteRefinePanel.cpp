/*
 * Draws the refine tab and sends its request. panelUpdate takes the piece from the shared data
 * manager and shows it beside what one more refinement would make of it, then rebuilds the slots
 * for the consumed pieces. A tap on a slot goes through choose to the picker, whose callback
 * belongs to the data manager and not to this panel. refine checks the conditions and may ask the
 * player, and send builds the request from the slots as they are at that moment.
 */
#include "features/forging/promote/EquipPromoteRefinePanel.h"

#include "game/core/StringTool.h"
#include "game/goods/AttrCount.h"
#include "game/goods/ClientTools.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"

namespace {
constexpr float slotPitch = 112;

// The row is keyed by the present extLev and describes the step away from it: at extLev 3 it holds
// the chance and the price of going to 4. panelUpdate reads it at the highest level too, so the
// lookup has to work there as well.
const EquipReRow& nextStep(const GoodsItemVo& equip) { return equipRe.row(equip.goodsType, equip.quality, equip.extLev); }
bool isHighest(const GoodsItemVo& equip) { return equip.extLev >= GoodsRule::EQUIP_REFINE_MAX; }
}  // namespace

EquipPromoteRefinePanel::EquipPromoteRefinePanel() {
  ui_.arrow.setScaleX(-1);
  ui_.refine.setGuideId("zq20");
  ui_.refine.onClick = [this] { refine(); };
}

void EquipPromoteRefinePanel::panelUpdate() {
  // At the highest level both sides share the same object; below it the right side gets a copy
  // with extLev one higher and the same lev.
  const Ref<GoodsItemVo> equip = piece(), next = isHighest(*equip) ? equip : withLevels(equip, equip->lev(), equip->extLev + 1);
  ui_.stand.show(equip);
  ui_.rate.setText(StringTool::changeTxt("精炼成功率：{0}%", nextStep(*equip).percent));
  showSlots();
  ui_.now.show(equip);
  ui_.next.show(next);
  // Left empty at the highest level, so the rows get no later values to compare with.
  std::optional<GoodsAttrVo> after;
  if (!isHighest(*equip)) after = EquipAttrCount::getEquipAttr(*next);
  ui_.rows.show(GrowthRows::of(equip->extLev, EquipAttrCount::getEquipAttr(*equip), after));
  ui_.cost.show(nextStep(*equip).needCoin);
}

void EquipPromoteRefinePanel::showSlots() {
  const EquipPromoteDataManager::Slots& pieces = data().targetRefineEquipList();
  ui_.slots.removeAll();
  // Centres the row in the frame, 380 wide. The 10 is half the gap between a pitch of 112 and a
  // slot of 92: three pieces start at 190 - 168 + 10 = 32 and end at 348, which leaves 32 on
  // either side.
  const float x = 190 - slotPitch * static_cast<float>(pieces.size()) / 2 + 10;
  for (size_t i = 0; i < pieces.size(); ++i) {
    EquipSlot& slot = ui_.slots.add(
        make<EquipSlot>("equipPromote/chooseEquipBg", Box{.x = x + slotPitch * static_cast<float>(i), .y = 334}, "点击切换装备"));
    slot.show(pieces[i]);
    slot.setGuideId("zq21");
    slot.onClick = [this, i] { choose(static_cast<int>(i)); };
  }
}

// Neither the piece itself nor what lies in a slot already can be chosen.
void EquipPromoteRefinePanel::choose(int slot) {
  const Ref<GoodsItemVo> equip = piece();
  SelectEquipVo wanted{.callBack = {&data(), &EquipPromoteDataManager::refineCallBack},
                       .siftIdList = {equip->id},
                       .baseIdList = {equip->baseId},
                       .siftDress = true};
  for (const Ref<GoodsItemVo>& used : data().targetRefineEquipList()) {
    if (used) wanted.siftIdList.push_back(used->id);
  }
  // The callback carries no slot number, so the index must be in the data manager before the
  // picker opens.
  data().targetRefineIndex = slot;
  openPicker(std::move(wanted), EquipPromoteTabType::REFINE);
}

void EquipPromoteRefinePanel::refine() {
  const Ref<GoodsItemVo> equip = piece();
  if (isHighest(*equip)) return Message::show("主公,您当前装备的精炼等级已经最高级了");
  const EquipPromoteDataManager::Slots& pieces = data().targetRefineEquipList();
  // One free slot is enough to refuse. The check below dereferences every piece and relies on this
  // one.
  if (std::ranges::find(pieces, nullptr) != pieces.end()) return Message::show("主公,请放入精炼装备");
  if (!ClientTools::canBuy(nextStep(*equip).needCoin, GoodsType::COIN)) return;
  // A piece at level 1 with extLev 0 is consumed without a question; level 2 or a single
  // refinement is enough to ask.
  const bool precious = std::ranges::any_of(pieces, [](const auto& used) { return used->extLev > 0 || used->lev() > 1; });
  if (!precious) return send();
  Alert::showMsg("选中的装备已经被精炼或者强化过，是否确定要精炼？", {this, &EquipPromoteRefinePanel::send});
}

void EquipPromoteRefinePanel::send() {
  P10120 request{.eqmId = static_cast<uint32_t>(piece()->id)};
  for (const Ref<GoodsItemVo>& used : data().targetRefineEquipList()) {
    if (!used) return panelUpdate();  // it has gone while the player was asked
    request.List1.push_back({static_cast<uint32_t>(used->id)});
  }
  if (EquipPromoteFacade::refine.send(request, &ui_.refine)) await();
}
