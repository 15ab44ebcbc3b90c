/*
 * Shows a piece beside itself one level higher and sends the request to strengthen it, once or as
 * far as it goes. The highest level, the forge and the silver are checked here before anything is
 * sent, and the panel starts to wait only if the send succeeded. Particles and the picture of the
 * ratio then play over the result.
 */
#include "features/forging/promote/EquipPromoteIntensifyPanel.h"

#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/core/StringTool.h"
#include "game/effects/AnimationPlayer.h"
#include "game/goods/AttrCount.h"
#include "game/goods/ClientTools.h"
#include "game/protocol/Growth.h"
#include "game/tables/Growth.h"
#include "game/ui/Message.h"

namespace {
const EquipUpRow& nextStep(const GoodsItemVo& equip) { return equipUp.row(equip.goodsType, equip.quality, equip.lev()); }
bool isHighest(const GoodsItemVo& equip) { return equip.lev() >= GoodsRule::EQUIP_LEV_MAX; }
}  // namespace

EquipPromoteIntensifyPanel::EquipPromoteIntensifyPanel() {
  ui_.intensify.setGuideId("zq10");
  ui_.automatic.setGuideId("zq11");
  ui_.intensify.onClick = [this] { intensify(false); };
  ui_.automatic.onClick = [this] { intensify(true); };
  ui_.ratio.setTouchable(false);
  App::gameBus.registerMsg(EquipPromoteMsg::SHOW_RATIO, {this, &EquipPromoteIntensifyPanel::showRatio});
}

void EquipPromoteIntensifyPanel::panelUpdate() {
  // At the highest level the piece stands in for its own next step, and after stays empty, so the
  // rows get no second set of values.
  const Ref<GoodsItemVo> equip = piece(), next = isHighest(*equip) ? equip : withLevels(equip, equip->lev() + 1, equip->extLev);
  ui_.stand.show(equip);
  ui_.cap.setText(StringTool::changeTxt("当前强化等级上限: {0}/{1}级", equip->lev(), forgeLevel()));
  ui_.next.show(next);
  std::optional<GoodsAttrVo> after;
  if (!isHighest(*equip)) after = EquipAttrCount::getEquipAttr(*next);
  ui_.rows.show(GrowthRows::of(equip->lev(), EquipAttrCount::getEquipAttr(*equip), after));
  ui_.cost.show(nextStep(*equip).needCoin);
}

void EquipPromoteIntensifyPanel::intensify(bool automatic) {
  const Ref<GoodsItemVo> equip = piece();
  if (isHighest(*equip)) return Message::show("主公,您当前的装备强化等级已经是最高级了");
  const EquipUpRow& step = nextStep(*equip);
  // The automatic way needs a forge one level above the piece, so level 10 needs 11; a single step
  // takes its need from the table row.
  const int forge = automatic ? equip->lev() + 1 : step.buildLevNeed;
  if (forgeLevel() < forge) return offerForge(StringTool::changeTxt("需要锻造所达到{0}级,是否前往升级", forge));
  // Only the price of the next step is checked, for the automatic way too.
  if (!ClientTools::canBuy(step.needCoin, GoodsType::COIN)) return;
  const auto hero = static_cast<uint32_t>(equip->heroId), id = static_cast<uint32_t>(equip->id);
  const bool sent = automatic ? EquipPromoteFacade::strengthenOn.send({.cardId = hero, .eqmId = id}, &ui_.automatic)
                              : EquipPromoteFacade::strengthen.send({.cardId = hero, .eqmId = id}, &ui_.intensify);
  if (sent) await();
}

void EquipPromoteIntensifyPanel::showParticle() {
  if (effect_) effect_->dispose();
  // The exchange yields the old value of seen_, so the first effect has a delay of 30 and the
  // later ones 50.
  const BmpMovieClip::Play once{
      .delay = std::exchange(seen_, true) ? 50 : 30, .repeat = 1, .endFun = {this, &EquipPromoteIntensifyPanel::tellEnd}};
  effect_ = make<BaseEffect>(Asset::url + "effect/effect_equip" + Asset::SUFFIX, HeadAssetManager::instance(), once);
  // The effect is a child of result just as next is, so both share coordinates and this is the
  // middle of the head.
  effect_->moveTo(ui_.next.x() + GoodsHead::side / 2, ui_.next.y() + GoodsHead::side / 2);
  effect_->setTouchable(false);
  AnimationPlayer::add(ui_.result.add(effect_));
  ui_.stand.shine();
}

void EquipPromoteIntensifyPanel::goOn() {
  if (effect_) effect_->dispose();
  EquipPromotePanel::goOn();
}

// So many levels at once: it falls onto the piece and fades.
void EquipPromoteIntensifyPanel::showRatio() {
  // The message is registered for in the constructor and can arrive while another tab is shown.
  if (!onStage()) return;
  ui_.ratio.setScale(1);
  UITools::setTexture(ui_.ratio, "equipPromote/QH_" + std::to_string(data().ratio()));
  ui_.ratio.setPivot(ui_.ratio.width() / 2, ui_.ratio.height() / 2);
  ui_.ratio.moveTo(272, 150);
  // The fade of the last run ended at alpha 0, so the picture would stay invisible without this.
  ui_.ratio.setAlpha(1);
  ui_.ratio.setScale(2);
  Tween::sequence({Tween::to(ui_.ratio, 0.2, {.scale = 1}), Tween::to(ui_.ratio, 0.8, {.alpha = 0})});
}
