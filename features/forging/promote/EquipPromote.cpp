/*
 * Holds the state that the tabs of the improvement window share, and ties it to server replies and
 * to the bag. Opening sets the target first and then the window; the tabs read the target and the
 * slots from the data manager, and the outcome of a polish goes back to them over the game bus.
 */
#include "features/forging/promote/EquipPromote.h"

#include "features/forging/promote/EquipPromoteView.h"
#include "game/core/GameEvent.h"
#include "game/goods/BagManager.h"
#include "game/goods/HeroEquipManager.h"
#include "game/protocol/Growth.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Growth.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

namespace {
void post(const Msg<>& message) { App::gameBus.sendMsg(message); }

// A ret other than zero counts as success and has the panels updated; zero is announced as a loss.
template <class Reply>
void polishDecided(const Reply& reply) {
  Message::answer(reply);
  post(reply.ret ? EquipPromoteMsg::PANEL_UPDATE : EquipPromoteMsg::PROMOTE_LOSE);
}
}  // namespace

// A tab that the kind lacks gets -1 and the others close up: equipment has polish at 2 and replace
// at 3, treasures have swallow at 0, polish at 1 and replace at 2.
void EquipPromoteTabType::setType(bool isTreasure) {
  INTENSIFY = isTreasure ? -1 : 0, REFINE = isTreasure ? -1 : 1, SWALLOW = isTreasure ? 0 : -1;
  POLISH = isTreasure ? 1 : 2, REPLACE = isTreasure ? 2 : 3;
}

void EquipPromoteDataManager::setTargetForgingEquip(const ForgingEquipVo& entry) {
  target_ = entry.equipVo;
  resetRefineSlots();
}

Ref<GoodsItemVo> EquipPromoteDataManager::targetPromoteEquip() const {
  // Prefers the object that the bag holds now under this id; if the bag has none, the piece stays
  // as it was chosen.
  const Ref<GoodsItemVo> current = target_ ? bagManager.equipDic.get(target_->id) : nullptr;
  return current ? current : target_;
}

bool EquipPromoteDataManager::isFodder(const GoodsItemVo& piece) const {
  return bagManager.equipDic.contains(piece.id) && !(target_ && target_->id == piece.id) &&
         !HeroEquipManager::getEquipByWhoDress(piece);
}

// Copies that nobody wears, those first on which the least has been spent.
ForgingDataManager::List EquipPromoteDataManager::refineList() const {
  ForgingDataManager::List list = ForgingFacade::dataManager.getAllEquipList(ForgingEquipType::EQUIP);
  const Ref<GoodsItemVo> target = targetPromoteEquip();
  std::erase_if(list,
                [&](const ForgingEquipVo& entry) { return entry.equipVo->baseId != target->baseId || entry.id() == target->id; });
  std::ranges::reverse(list);
  return list;
}

// Only what is as it was made goes there by itself. What has been lost or put on since has left its slot.
const EquipPromoteDataManager::Slots& EquipPromoteDataManager::targetRefineEquipList() {
  const Ref<GoodsItemVo> target = targetPromoteEquip();
  if (!refineSlots_ && target) {
    refineSlots_.emplace(equipRe.row(target->goodsType, target->quality, target->extLev).needEquipNum);
    const ForgingDataManager::List candidates = refineList();
    for (size_t i = 0; i < std::min(refineSlots_->size(), candidates.size()); ++i) {
      const Ref<GoodsItemVo>& piece = candidates[i].equipVo;
      // A candidate that fails this leaves its slot empty, and the next one does not move up: if
      // the second of three has level 5, slot 1 stays free for the player.
      if (!piece->extLev && piece->lev() < 2) (*refineSlots_)[i] = piece;
    }
  }
  if (!refineSlots_) refineSlots_.emplace();
  for (Ref<GoodsItemVo>& piece : *refineSlots_) {
    if (piece && !isFodder(*piece)) piece.reset();
  }
  return *refineSlots_;
}

void EquipPromoteDataManager::refineCallBack(const Ref<GoodsItemVo>& piece) {
  // Makes sure that refineSlots_ has a value before its size is read.
  targetRefineEquipList();
  if (targetRefineIndex >= 0 && targetRefineIndex < static_cast<int>(refineSlots_->size()))
    (*refineSlots_)[targetRefineIndex] = piece;
}

void EquipPromoteDataManager::replaceCallBack(const Ref<GoodsItemVo>& piece) {
  replaceAimedEquipVo = piece;
  post(EquipPromoteMsg::PANEL_UPDATE);
}

void EquipPromoteDataManager::setRatio(int ratio) {
  ratio_ = ratio;
  // Listeners read ratio(), so it is stored before the message goes out; a ratio of 1 posts
  // nothing.
  if (ratio > 1) post(EquipPromoteMsg::SHOW_RATIO);
}

void EquipPromoteFacade::init() {
  App::socket.addCMD<U10131>([] { dataManager.firstPolish.answered(); });
  App::socket.addCMD<U10131>(&polishDecided<U10131>);
  App::socket.addCMD<U10133>(&polishDecided<U10133>);
  App::gameBus.registerMsg(GameEvent::BAG_UPDATE, {&dataManager.firstPolish, &FirstPolish::takeArrived});
  WindowManager::bind<EquipPromoteView>(WindowName::EQUIP_PROMOTE_VIEW);
}

void EquipPromoteFacade::open(const ForgingEquipVo& entry, std::optional<int> tab, const std::string& backWindow) {
  dataManager.setTargetForgingEquip(entry);
  // A tab of -1, which setType gives to a missing one, becomes 0; no tab at all is passed on as an
  // empty value.
  WindowManager::openWindow(WindowName::EQUIP_PROMOTE_VIEW, tab ? Value(std::max(0, *tab)) : Value(), backWindow);
}
