/*
 * Draws one stage of a map and answers a tap on it. update() takes the stage: null hides the item,
 * a locked one shows just the lock, an open one gets its picture, name, stars and attempts. A tap
 * sends the stage out as a message and opens its window; the ring isn't touched by that, but by
 * whoever calls setSelected().
 */
#include "features/match/MatchItem.h"

#include "features/match/MatchFacade.h"
#include "game/effects/ParticleType.h"
#include "game/ui/GuideButtonManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Match.h"

MatchItemUi::MatchItemUi(Sprite& parent) : at(parent) {
  head.setRoundMask(true);
  ring.setPivot(ring.width() / 2, ring.height() / 2);
  ring.moveTo(middle.x, middle.y);
  ring.setVisible(false);
  underway.setName("underway");
  info.moveTo(middle.x - strip.width() / 2, 112);
  // The frame alone takes touches. The loop reaches only children that exist by now, so one added
  // to this sprite later must be set by itself.
  for (size_t i = 0; i < at.count(); ++i) at.child(i).setTouchable(&at.child(i) == &frame);
}

MatchItem::MatchItem(const Ref<Sprite>& face) : BitmapButton(face), ui_(*face) {
  setPivot(MatchItemUi::middle.x, MatchItemUi::middle.y);
  onClick = [this](const ButtonEvent& event) {
    // A drag of the map that happens to end on a stage must not choose it.
    if (!event.hasDrag) choose();
  };
}

void MatchItem::update(const Ref<MatchStepVo>& step) {
  step_ = step;
  setVisible(step != nullptr);
  // An item is used again for other stages, so the old guide entry goes first. Emptying id keeps
  // it from being deleted a second time.
  if (!id.empty()) GuideButtonManager::deleteButtonDic(std::exchange(id, ""));
  if (!step) return;
  const bool isOpen = step->state() != MatchStepVo::NOT_OPENED;
  if (step->stepId()) setGuideId(std::to_string(step->stepId()));
  showFrame();
  ui_.underway.setVisible(step->state() == MatchStepVo::HAS_OPEN);
  ui_.passed.setVisible(step->state() == MatchStepVo::HAS_THROUGH);
  ui_.info.setVisible(isOpen);
  setName(isOpen ? "stage_" + id : "stage_locked");
  if (!isOpen) return;
  ui_.name.setText(step->config().stepName);
  ui_.stars.show(step->star());
  ui_.count.setText(std::to_string(step->dayAtkCnt()) + "/" + std::to_string(step->config().dayCnt));
  // Compares the objects, not their ids. The mark outlives gotoVo() by a frame, which is what lets
  // items redrawn right after that call still find it.
  if (step == MatchFacade::dataManager.getGotoStepVo()) burst();
}

// A stage's picture is a sign of its atlas, or the portrait of whom the player meets there.
void MatchItem::showFrame() {
  const std::string& res = step_->config().res;
  const bool isOpen = step_->state() != MatchStepVo::NOT_OPENED, isSign = res.starts_with("ui:");
  UITools::setTexture(ui_.frame, !isOpen ? "match/lock_step" : isSign ? "match/common_bg" : "match/boss_frame");
  constexpr size_t folder = std::string_view("ui:match/").size();  // the table may name another one, as long
  // Cuts the first nine characters: "ui:match/abc" becomes "match/abc". Anything no longer than
  // the prefix clears the picture.
  UITools::setTexture(ui_.picture, isOpen && isSign && res.size() > folder ? "match/" + res.substr(folder) : "");
  // Centred after the texture is set, since the width and height are those of the new picture.
  ui_.picture.moveTo(MatchItemUi::middle.x - ui_.picture.width() / 2, MatchItemUi::middle.y - ui_.picture.height() / 2);
  ui_.head.clean();
  if (!isOpen || isSign) return;
  constexpr float side = 104;
  ui_.head.moveTo(MatchItemUi::middle.x - side / 2, MatchItemUi::middle.y - side / 2);
  ui_.head.setAssetManager(MatchFacade::assetManager());
  ui_.head.resImage(res, "head", {.w = side, .h = side});
}

void MatchItem::burst() {
  ParticleEffectNew& effect = add(make<ParticleEffectNew>(ParticleType::MATCH_LOCK));
  effect.moveTo(MatchItemUi::middle.x - 10, MatchItemUi::middle.y - 10);
  effect.createParticle({&effect, &ParticleEffectNew::dispose});
}

void MatchItem::setSelected(bool selected) {
  // Without this, selecting the same stage again would start the pulse over.
  if (selected == pulse_.running()) return;
  ui_.ring.setVisible(selected);
  pulse_.stop();
  if (!selected) return;
  // A stopped pulse leaves the ring at any size and alpha, so both are put back before the next
  // one starts.
  ui_.ring.setScale(1.1f);
  ui_.ring.setAlpha(1);
  pulse_ = Tween::to(ui_.ring, 1, {.scale = 1.45f, .alpha = 0}).ease(Ease::linear).repeat();
}

void MatchItem::choose() const {
  if (!step_ || step_->state() == MatchStepVo::NOT_OPENED) return;
  App::gameBus.sendMsg(MatchMsg::SELECT_MATCH_STEP, step_);
  WindowManager::openWindow(WindowName::MATCH_STEP_VIEW);
}
