/*
 * Covers the screen with four dark blocks around a rectangular hole.
 */
#include "features/story/MutualMasker.h"

#include "game/core/GameManager.h"

MutualMasker::MutualMasker() {
  for (Ref<Quad>& block : blocks_) {
    block = make<Quad>(0, 0, 0x000000);
    block->setAlpha(0.7f);
    add(block);
  }
}

void MutualMasker::setMask(const Rect& hole) {
  const Rect& view = GameManager::viewRect;
  // On a view of 640 by 960, a hole of 100 by 120 at (200, 300) leaves 300 above, 540 below, 200
  // to the left and 340 to the right.
  const Rect parts[] = {{0, 0, view.w, hole.y},
                        {0, hole.y, hole.x, hole.h},
                        {hole.right(), hole.y, view.w - hole.right(), hole.h},
                        {0, hole.bottom(), view.w, view.h - hole.bottom()}};
  for (size_t i = 0; i < std::size(parts); ++i) {
    blocks_[i]->moveTo(parts[i].x, parts[i].y);
    blocks_[i]->setSize(parts[i].w, parts[i].h);
  }
}
