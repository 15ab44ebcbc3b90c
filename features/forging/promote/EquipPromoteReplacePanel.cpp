/*
 * Shows two pieces side by side and asks for the polish of the first to be moved to the second.
 * The source is the piece being promoted and the target is replaceAimedEquipVo, both held by the
 * shared data manager, so panelUpdate can redraw everything from there. choose opens the picker
 * for a target, while transfer checks both pieces and passes to send, directly or after a
 * question.
 */
#include "features/forging/promote/EquipPromoteReplacePanel.h"

#include "game/goods/Polish.h"
#include "game/protocol/Growth.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"

PolishColumn::PolishColumn(const char* heading, float x) : frame_(add(createPromoteFrame(heading, {.w = width, .h = 444}))) {
  moveTo(x, 112);
}

void PolishColumn::describe(const GoodsItemVo* equip) {
  std::string text, score;
  // Going through the types on the outside lists the lines in order of type, however the polish is
  // stored. A null piece ends the loop before it is dereferenced.
  for (uint32_t type = PolishType::HEALTH; equip && type <= PolishType::BLOCK; ++type) {
    for (const GoodsPolishVo& polish : equip->currentPolishVo) {
      if (polish.type == type) text += std::string(PolishType::getPolishName(type)) + "+" + std::to_string(polish.value) + "\n";
    }
  }
  // Without a piece both texts stay blank; a piece without polish gets this notice and no score.
  if (equip && equip->currentPolishVo.empty()) text = "\n暂无洗炼属性";
  if (equip && !equip->currentPolishVo.empty())
    score = "洗炼评分：" + std::to_string(PolishUtils::getPolishScore(equip->currentPolishVo));
  attributes_.setText(text);
  score_.setText(score);
}

EquipPromoteReplacePanel::EquipPromoteReplacePanel() {
  ui_.aimed.onClick = [this] { choose(); };
  ui_.transfer.onClick = [this] { transfer(); };
}

void EquipPromoteReplacePanel::panelUpdate() {
  const Ref<GoodsItemVo> equip = piece(), aimed = data().replaceAimedEquipVo;
  ui_.source.stand().show(equip);
  ui_.target.stand().show(aimed);
  ui_.source.describe(equip.get());
  ui_.target.describe(aimed.get());
  ui_.aimed.show(aimed);
}

void EquipPromoteReplacePanel::choose() {
  const Ref<GoodsItemVo> equip = piece();
  // The picker is given the piece's own goodsType as its tab, and its id to sift out, so that it
  // can't become its own target.
  openPicker({.tabList = {equip->goodsType},
              .callBack = {&data(), &EquipPromoteDataManager::replaceCallBack},
              .siftIdList = {equip->id}},
             EquipPromoteTabType::REPLACE);
}

void EquipPromoteReplacePanel::transfer() {
  const Ref<GoodsItemVo> equip = piece(), aimed = data().replaceAimedEquipVo;
  if (!aimed) return Message::show("请选择转移的目标装备");
  if (equip->currentPolishVo.empty()) return Message::show("洗炼属性为空，无法转移");
  // Only a target with the higher score raises a question: from a source of 120, a target of 120
  // is sent at once and one of 121 is asked about.
  if (PolishUtils::getPolishScore(aimed->currentPolishVo) <= PolishUtils::getPolishScore(equip->currentPolishVo)) return send();
  Alert::showMsg("主公，目标装备的洗炼评分更高，确认转移属性吗？", {this, &EquipPromoteReplacePanel::send});
}

void EquipPromoteReplacePanel::send() {
  const Ref<GoodsItemVo> aimed = data().replaceAimedEquipVo;
  if (!aimed) return;  // the window was closed while the player was asked
  // The promoted piece is the one that gives, the aimed one the one that receives.
  const P10132 request{.sEqmId = static_cast<uint32_t>(piece()->id), .tEqmId = static_cast<uint32_t>(aimed->id)};
  if (EquipPromoteFacade::transfer.send(request, &ui_.transfer)) await();
}
