/*
 * Draws one slot in the list of finds: the portrait and name of what waits there, a countdown for
 * hidden stages, and a burst of light when it has just been found.
 */
#include "features/adventures/exploration/ExplorationItem.h"

#include "game/effects/ParticleType.h"
#include "game/tables/TypeCodes.h"

void ExplorationFace::show(const ExplorationInfo* row) {
  constexpr float portraitScale = 0.55f, portraitWidth = 190 * portraitScale;
  name_.setText(row ? row->name() : "");
  if (!row) return portrait_.cleanHead();
  // The scaled portrait is 104.5 wide, which leaves 16.25 on either side of it.
  portrait_.moveTo((width - portraitWidth) / 2, 72);
  portrait_.setScale(portraitScale);
  portrait_.resImage(GoodsType::getImageUrl(row->out_type), "citizen");
}

void ExplorationItem::update() {
  const auto& find = data<ExplorationSlot>().find;
  face_.show(find ? &find->info() : nullptr);
  // Anything but a stage gets an empty ServerTime, so a countdown left over from a previous find
  // is replaced.
  time_.show(find && find->isStage() ? find->end() : ServerTime());
}

void ExplorationItem::playTween(Callback<> complete) {
  if (!light_) light_ = make<ParticleEffectNew>(ParticleType::EXPLORE_PEX_20067);
  light_->moveTo(size.x / 2, 170);
  light_->setTouchable(false);
  add(light_);
  light_->createParticle(std::move(complete));
}
