/*
 * Draws one build queue from its own copy of the queue record: update() takes the record and sets
 * what changes with it, show() works out what depends on the time left. show() is also called
 * every second, so the countdown moves on without new data.
 */
#include "features/city/build/BuildQueueItem.h"

#include "game/core/DateUtil.h"
#include "game/ui/GuideButtonManager.h"

namespace {
constexpr int firstQueue = 1, secondQueue = 2;  // the guide points at them
constexpr uint32_t usable = 0xFFFFFF, full = 0xFF0000;
}  // namespace

BuildQueueItem::BuildQueueItem() : Shown(UITools::createImage("build/bg_unseleted")) {
  tanIcon.setScale(0.7f);
  eachSecond({this, &BuildQueueItem::show});
  // queueVo is read at the tap, not when the handler is made, so the choice follows the time left
  // at that moment.
  onClick = [this] { queueVo.lastTime() > 0 ? BuildUtils::speedQueue(queueVo) : BuildUtils::openQueue(queueVo); };
}

void BuildQueueItem::update(const BuildQueueVo& queue) {
  queueVo = queue;
  setName("queue_" + std::to_string(queue.idx));
  setImageTexture(queue.open ? "build/bg_seleted" : "build/bg_unseleted");
  id = queue.idx == firstQueue ? "gj43" : queue.idx == secondQueue ? "gj44" : "";
  if (queue.idx == firstQueue) GuideButtonManager::savePoint(id, speedIcon);
  if (queue.idx == secondQueue) GuideButtonManager::savePoint(id, *this);
  show();
}

void BuildQueueItem::show() {
  const int64_t left = queueVo.lastTime();
  speedIcon.setVisible(left > 0);
  tanIcon.setVisible(queueVo.open && left == 0);
  time.setWidth(left > 0 ? 116 : 162);
  if (queueVo.open) {
    time.setText(DateUtil::secondToNewStr(left, 2));
    return time.setColour(queueVo.canUse() ? usable : full);
  }
  // A queue that is not open has no countdown, so its tip stands in the place of the time.
  time.setText(queueVo.queueTip());
  time.setColour(queueVo.isVipQueue() ? ColorUtils::ORANGE : ColorUtils::GREEN);
}
