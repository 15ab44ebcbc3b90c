/*
 * Feeds chosen treasures to the one being promoted. The choice lives in the swallow data manager,
 * and a message from there redraws the slots, the expected level and the experience. By hand, the
 * way leads from swallow through askForPrecious and sendChosen to send, with a question wherever
 * something would be lost. upgrade takes a list of its own instead, previews it in the same slots
 * and joins the others at send.
 */
#include "features/forging/promote/EquipPromoteSwallowPanel.h"

#include "game/core/GameManager.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/Privileges.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

namespace {
constexpr int upgradeVip = 11;

SwallowDataManager& chosen() { return SwallowFacade::dataManager; }
// Whichever is lower holds: a forge at level 30 keeps treasures at 30 while the general maximum is
// higher.
int cap() { return std::min(forgeLevel(), GoodsRule::EQUIP_LEV_MAX); }

int expOf(const SwallowDataManager::List& fodder) {
  int exp = 0;
  for (const auto& item : fodder) exp += TreasureGrowth::expOf(*item);
  return exp;
}
}  // namespace

EquipPromoteSwallowPanel::EquipPromoteSwallowPanel() {
  for (size_t i = 0; i < SwallowDataManager::slots; ++i) {
    // Even slots go down the left side and odd ones down the right: slot 5 lies at x 829 and y 122
    // + 126 * 2 = 374.
    const Box box{.x = i % 2 ? 829.f : 35.f, .y = 122 + 126 * static_cast<float>(i / 2)};
    slots_.push_back(&ui_.fodder.add(make<EquipSlot>("equipPromote/chooseBg", box)));
    slots_.back()->onClick = [this, i] { tapped(i); };
  }
  ui_.autoSelect.onClick = [] { chosen().autoSelect(); };
  ui_.swallow.onClick = [this] { swallow(); };
  ui_.automatic.onClick = [this] { upgrade(); };
  // The view keeps panels it has taken off the stage, and they still hear this. Such a panel can
  // skip the redraw, since it is drawn anew when its tab is shown.
  App::gameBus.registerMsg(SwallowMsg::UPDATE_SWALLOW_LIST, {this, [this] {
                                                               if (onStage()) panelUpdate();
                                                             }});
}

void EquipPromoteSwallowPanel::panelUpdate() {
  const Ref<GoodsItemVo> treasure = piece();
  const List& fodder = chosen().selectList();
  const int exp = expOf(fodder);
  updateSwallowArea(fodder);
  upgradeLevel_ = TreasureGrowth{treasure->lev(), treasure->hadExp}.after(*treasure, exp).level;
  ui_.stand.show(treasure);
  // Only the text is capped: with a cap of 30, a treasure of level 28 that would reach 33 shows
  // "28 -> 30", while upgradeLevel_ stays 33 for the check in swallow.
  ui_.intensifyLevel.setText(std::to_string(treasure->lev()) + " -> " + std::to_string(std::min(upgradeLevel_, cap())));
  // The fodder's experience is added but the need is that of the present level, so the first
  // number may be the larger: 50 held and 200 chosen against 120 gives "250/120".
  ui_.exp.setText(std::to_string(treasure->hadExp + exp) + "/" +
                  std::to_string(TreasureGrowth::expNeed(*treasure, treasure->lev())));
  ui_.targetAttribute.setText(ForgingEquipVo{treasure}.attr());
}

void EquipPromoteSwallowPanel::updateSwallowArea(const List& shown) {
  for (size_t i = 0; i < slots_.size(); ++i) slots_[i]->show(i < shown.size() ? shown[i] : nullptr);
}

// Unlike the inherited one, this doesn't wait for the shine to end: touches return after the short
// rest, so the next swallowing can begin while it still shines.
void EquipPromoteSwallowPanel::showParticle() {
  rest();
  ui_.stand.shine();
  panelUpdate();
}

void EquipPromoteSwallowPanel::tapped(size_t slot) {
  const List& fodder = chosen().selectList();
  // The slots are filled from the front in the order of the list, so a slot's number is also the
  // index of its treasure, and any slot past the end is free.
  if (slot < fodder.size()) return chosen().removeOneItemVo(*fodder[slot]);
  WindowManager::openWindow(WindowName::SWALLOW_SELECTED_PANEL, {}, WindowName::EQUIP_PROMOTE_VIEW);
}

void EquipPromoteSwallowPanel::swallow() {
  const int level = piece()->lev();
  if (level >= GoodsRule::EQUIP_LEV_MAX) return Message::show("主公，您的装备已经达到当前最高等级");
  // It also renews upgradeLevel_, which the comparison with the cap below depends on.
  panelUpdate();  // what has been put on meanwhile isn't there any more
  if (chosen().selectList().empty()) return Message::show("主公，请选择吞噬装备");
  if (level >= cap()) return offerForge("主公，装备等级已达当前锻造所的上限,是否前往升级?");
  // Reaching the cap exactly asks as well: with a cap of 30, a result of 29 goes on and one of 30
  // is questioned.
  if (upgradeLevel_ < cap()) return askForPrecious();
  Alert::showMsg("主公，当前秘宝强化超过锻造所等级上限，多余的经验将消失，是否确定进行精炼？",
                 {this, &EquipPromoteSwallowPanel::askForPrecious});
}

void EquipPromoteSwallowPanel::askForPrecious() {
  const auto precious = [](const auto& item) { return item->quality > QualityType::BLUE_QUALITY; };
  if (std::ranges::none_of(chosen().selectList(), precious)) return sendChosen();
  Alert::showMsg("主公，被吞噬的装备拥有紫、橙色秘宝，是否确定要继续精炼？", {this, &EquipPromoteSwallowPanel::sendChosen});
}

void EquipPromoteSwallowPanel::sendChosen() { send(chosen().selectList()); }

// However it stops, the slots show again what has been chosen by hand.
void EquipPromoteSwallowPanel::upgrade() {
  const Ref<GoodsItemVo> treasure = piece();
  if (treasure->lev() >= GoodsRule::EQUIP_LEV_MAX) return Message::show("主公，您的装备已经达到当前最高等级");
  if (GameManager::playerVo->vipLev < upgradeVip)
    return Alert::showMsg("主公,此功能为VIP11才开放，是否前往充值提升至VIP11？", Privileges::show);
  const bool capped = treasure->lev() >= cap();  // then what counts is whether a higher forge would help
  // At the cap the search runs up to the general maximum instead. An empty list then means that a
  // higher forge wouldn't help either, and the player isn't sent there for nothing; a filled one
  // leads to the offer and is never sent.
  const List fodder = chosen().getAutoUpGradeList(*treasure, capped ? GoodsRule::EQUIP_LEV_MAX : cap());
  if (fodder.empty()) return Message::show("主公,暂时没有符合条件的装备可以吞噬哦");
  if (capped) {
    Message::show("主公,装备等级已达当前锻造所的上限，无法吞噬！");
    return offerForge("主公,装备等级已达当前锻造所的上限,是否前往升级?");
  }
  updateSwallowArea(fodder);
  const Alert::Answer restore{this, &EquipPromoteSwallowPanel::panelUpdate};
  Alert::showMsg("主公,您是否要进行一键升级，该操作会消耗大量蓝色秘宝装备",
                 {this, [this, fodder] { send(fodder), panelUpdate(); }},
                 {.okLabel = "确定", .cancel = restore, .close = restore});
}

void EquipPromoteSwallowPanel::send(const List& fodder) {
  P10124 request{.id = static_cast<uint32_t>(piece()->id)};
  for (const auto& item : fodder) {
    // Checked again at the last moment, because a question may have stood open since the list was
    // made. If nothing is left, no request goes out and the panel stays touchable.
    if (data().isFodder(*item)) request.UseGem.push_back({static_cast<uint32_t>(item->id)});
  }
  if (request.UseGem.empty()) return;
  if (EquipPromoteFacade::swallow.send(request, &ui_.swallow)) await();
}
