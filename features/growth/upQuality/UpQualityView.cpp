/*
 * Leads the player from the hero's state to the lit star and on to a rise in quality. Opening
 * settles the target hero and asks the server for his state, and the answer fills the panels and
 * the row of stars. A press on the button checks the costs and sends a request; success starts a
 * flight of stars, after which panels and row move on. Open requests and flies_ together keep a
 * second press out meanwhile. A rise in quality arrives separately, with the army's update, and
 * leads to the success window.
 */
#include "features/growth/upQuality/UpQualityView.h"

#include <algorithm>
#include <cmath>

#include "features/heroes/military/Military.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/effects/ParticleType.h"
#include "game/goods/ClientTools.h"
#include "game/tables/TypeCodes.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Growth.h"

using StringTool::changeTxt;

namespace {
constexpr float bobbing = 10;
constexpr Seconds bobTime = 2;
constexpr Point starIcon{88, 23};  // in its box

UpQualityDataManager& data() { return UpQualityFacade::dataManager; }
}  // namespace

UpQualityView::UpQualityView() : BaseWindow({.close = true, .back = true, .type = WindowType::BASIC_SECOND_SMALL}) {
  setTitleImage("heroUpQuality/title");
  // The card is laid out in a box of 512 by 512. About 0.86 shrinks it to the side of 440 with
  // which open() centres it.
  ui_.card.setScale(UpQualityViewUi::cardSide / 512);
  ui_.starBox.moveTo(24, 70);
  ui_.points.moveTo(UpQualityViewUi::middle.x - 95, 410);
  // Both lie over other controls, the label right on the button, so they must let touches through.
  ui_.lightLabel.setTouchable(false), ui_.effects.setTouchable(false);
  ui_.light.setGuideId("zw05");
  ui_.light.onClick = [this] { lightNext(); };
  hearWhileShown(UpQualityMsg::HERO_CHANGED, [] { UpQualityFacade::state.send({}); });
  hearWhileShown(UpQualityMsg::INIT_DATA_RECEIVED, {this, &UpQualityView::stateCame});
  hearWhileShown(UpQualityMsg::UP_QUALITY_RESULT_RECEIVED, {this, &UpQualityView::resultCame});
  hearWhileShown(MilitaryMsg::MILITARY_UPDATE, {this, &UpQualityView::troopsUpdate});
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, [this] {
                                                       // During a request or a flight the old costs stay;
                                                       // updateDisplay renews them once the flight is over.
                                                       if (!isAsking() && !flies_) updateCost();
                                                     }});
}

void UpQualityView::open() {
  // Without open data the hero who was set earlier stays the target.
  const auto hero = openData().isNothing() ? nullptr : openData().to<Ref<GoodsItemVo>>();
  if (hero) data().setTargetHero(hero);
  if (!data().targetHero()) return closeThis();
  // The tween starts where the card stands, so it is put back first. It then swings between 62 and
  // 72, two seconds each way, until clear() stops it.
  ui_.card.moveTo(UpQualityViewUi::middle.x - UpQualityViewUi::cardSide / 2, UpQualityViewUi::cardTop);
  Tween::to(ui_.card, bobTime, {.y = UpQualityViewUi::cardTop + bobbing}).ease(Ease::linear).repeat().yoyo();
  updateHero();
  UpQualityFacade::state.send({});
}

void UpQualityView::close() {
  BaseWindow::close();
  UpQualityFacade::state.end(), UpQualityFacade::light.end();
  // Closing can cut a flight short, before its callback resets this. Left true, it would block
  // lightNext in the reopened window.
  flies_ = false;
}

void UpQualityView::clear() {
  Tween::stopAll(ui_.card);
  ui_.points.clear();
  ui_.effects.clear();
}

void UpQualityView::stateCame() {
  // Slot 0 puts the last lit star on the left, with the next two in view beside it.
  ui_.points.updateDisplayDirectWidthId(data().upQualityLevel, 0);
  updateDisplay();
}

void UpQualityView::updateDisplay() {
  ui_.stars.setText("x " + std::to_string(data().copyStarLevel));
  updateAttributes();
  updateCost();
  updateHero();
  updateGain();
  updateTip();
}

void UpQualityView::updateHero() {
  const GoodsItemVo& hero = *data().targetHero();
  ui_.card.resImage(hero.cardSrcID);
  updateEffect(hero.quality);
}

void UpQualityView::updateEffect(int quality) {
  const char* name = quality == QualityType::BLUE_QUALITY     ? ParticleType::UPQUALITY_PEX_20055
                     : quality == QualityType::PURPLE_QUALITY ? ParticleType::UPQUALITY_PEX_20056
                                                              : ParticleType::UPQUALITY_PEX_20057;
  // Each refresh of the hero comes through here; an unchanged glow runs on instead of starting
  // over.
  if (glow_ && glow_->particleName() == name) return;
  if (glow_) glow_->dispose();
  glow_ = make<ParticleEffectNew>(name, true);
  glow_->moveTo(UpQualityViewUi::middle.x, UpQualityViewUi::middle.y);
  ui_.glow.add(glow_);
  glow_->createParticle();
}

void UpQualityView::updateAttributes() {
  const GoodsAttrVo all = data().targetHero()->attr();
  Html html;
  for (const auto& [label, member] : starAttributes) {
    // The hero's total already holds the star bonus, so the two are shown apart: 500 with a bonus
    // of 80 reads 420 +80.
    const int bonus = data().proTotalAddVo.*member;
    html += StringTool::changeHtml("<font color='#ffc900'>{0}&nbsp;&nbsp;</font><font color='#ffffff'>{1}&nbsp;&nbsp;</font>",
                                   label, all.*member - bonus);
    if (bonus > 0) html += StringTool::changeHtml("<font color='#3feb23'>+{0}</font>", bonus);
    html += "<br/>";
  }
  ui_.attributes.setHtml(html);
}

// What the player can't pay is red.
void UpQualityView::updateCost() {
  const auto [stars, coin, tokens] = data().nextCost();
  // Only the index joins these rows to ui_.costs, so both must keep the same order.
  const struct {
    int type, amount;
    int64_t held;
  } costs[] = {{GoodsType::COIN, coin, ClientTools::held(GoodsType::COIN)},
               {GoodsType::COPY_STAR, stars, data().copyStarLevel},
               {GoodsType::ADVANCE, tokens, ClientTools::held(GoodsType::ADVANCE)}};
  for (size_t i = 0; i < ui_.costs.size(); ++i) {
    ui_.costs[i]->setReward({.type = static_cast<uint32_t>(costs[i].type), .val1 = static_cast<uint32_t>(costs[i].amount)});
    ui_.costs[i]->setTextColor(costs[i].amount > costs[i].held ? ColorUtils::RED : ColorUtils::WHITE);
  }
  const StarDataRow* star = data().nextPoint();
  if (star) ui_.costs[2]->setVisible(star->isQualityStep());
  // Visible heads share the panel evenly, each in the middle of its part. With two, a part is 262
  // / 2 = 131 wide and the first head starts at 670 + 65.5 - 39 = 696.5. The third one's
  // visibility decides the count and so must be set before.
  const float room = ui_.costPanel.width() / (ui_.costs[2]->visible() ? 3 : 2);
  for (size_t i = 0; i < ui_.costs.size(); ++i)
    ui_.costs[i]->setX(ui_.costPanel.x() + room * (static_cast<float>(i) + 0.5f) - UpQualityViewUi::headWidth / 2);
}

void UpQualityView::updateGain() {
  const StarDataRow* star = data().nextPoint();
  ui_.gainPanel.setVisible(star), ui_.gain.setVisible(star);
  if (!star) return;
  std::string text;
  // A quality step lists the gain of each attribute on its own line; another star names just the
  // one that it raises.
  if (star->isQualityStep()) {
    for (const auto& [label, member] : starAttributes)
      text += changeTxt("{0}{1}+{2}", text.empty() ? "" : "\n", label, data().nextProAddVo.*member);
  } else if (const StarAttribute* attribute = starAttribute(*star)) {
    text = changeTxt("{0}+{1}", attribute->label, star->addValue);
  }
  ui_.gainPanel.setHeight(star->isQualityStep() ? 176 : 56);
  ui_.gain.setHeight(ui_.gainPanel.height());
  ui_.gain.setText(text);
  UITools::setTexture(ui_.lightLabel, star->isQualityStep() ? "heroUpQuality/up_quality_btn2" : "heroUpQuality/up_quality_btn1");
}

void UpQualityView::updateTip() {
  // step is counted from the first star on: with 13 lit and a step at 20, the tip asks for 7 more.
  // Zero means that no step is left.
  const int lit = data().upQualityLevel, step = data().nextQualityStep();
  ui_.tip.setHtml(
      step ? StringTool::changeHtml("已点亮<font color='#ffc900'>{0}</font>颗命星，再点亮<font color='#ffc900'>{1}</font>"
                                    "个命星可提升品质（获得新技能和联携属性）",
                                    lit, step - lit)
           : StringTool::changeHtml("已点亮<font color='#ffc900'>{0}</font>颗命星，继续点星获得额外附加属性", lit));
}

void UpQualityView::lightNext() {
  if (isAsking() || flies_) return;
  if (!data().nextPoint()) return Message::show("主公，您的点星升品已经达到最高等级");
  const auto [stars, coin, tokens] = data().nextCost();
  if (!ClientTools::canBuy(coin, GoodsType::COIN)) return;
  if (data().copyStarLevel < stars) return Message::show("主公，您的关卡星星不足，进行关卡征战会获得大量的星星喔");
  if (ClientTools::held(GoodsType::ADVANCE) < tokens)
    return Message::show("主公，您的进阶令不足，炼化紫、橙武将可获得大量进阶令喔");
  UpQualityFacade::light.send({}, &ui_.light, [] { data().keepTargetHero(); });
}

// Stars fly from the player's own to the one that is lit; then the row moves on.
void UpQualityView::resultCame(const UpQualityResult& result) {
  flies_ = result.done;
  if (!result.done) return Message::show(Html::markup(result.msg));
  const int lit = data().upQualityLevel;
  // About one star flies for three that are paid, but at least one: a cost of 10 gives 3, of 5
  // gives 2, of 1 gives 1.
  const int flying = std::max(1, static_cast<int>(std::lround(starData.row(lit).starCost / 3.0)));
  const Point place = ui_.points.getCurrentItemPosition();
  const Point from{ui_.starBox.x() + starIcon.x, ui_.starBox.y() + starIcon.y};
  ui_.effects.playUpQualitySuccess(flying, from, {ui_.points.x() + place.x, ui_.points.y() + place.y},
                                   {this, [this, lit] { ui_.points.updateDisplayDirectWidthId(lit); }},
                                   {this, [this, lit] {
                                      // The old numbers stay until the flight is over. The row
                                      // then slides on from the middle slot, where the first
                                      // callback showed the star, and the button answers again
                                      // when that is done.
                                      updateDisplay();
                                      ui_.points.updateDisplayWidthId(lit, {this, [this] { flies_ = false; }});
                                    }});
}

// With his quality the lord's card changes. The army is told anew more than once, but he rises only once.
void UpQualityView::troopsUpdate() {
  updateAttributes();
  const Ref<GoodsItemVo> before = data().lastTargetUpHero;
  // The same baseId means that he hasn't risen. The local reference keeps the old hero for
  // celebrate, since keepTargetHero renews what the next update is compared with.
  if (!before || before->baseId == data().targetHero()->baseId) return;
  data().keepTargetHero();
  updateHero(), updateGain(), updateTip();
  ui_.effects.playUpQualitySuccess2(UpQualityViewUi::middle, {this, [this, before] { celebrate(before); }});
}

void UpQualityView::celebrate(const Ref<GoodsItemVo>& before) {
  // Asked before closing, so that a refusal leaves this window open.
  if (!WindowManager::canOpen(WindowName::HERO_UP_QUALITY_SUCCESS_VIEW)) return;
  const Value::List heroes{before, data().targetHero()};
  WindowManager::closeWindow(windowName());
  WindowManager::openWindow(WindowName::HERO_UP_QUALITY_SUCCESS_VIEW, heroes, WindowName::HERO_UP_QUALITY_VIEW);
}
