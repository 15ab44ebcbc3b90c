/*
 * Lets the player choose how far to sweep and hands that gate to the Ladder after closing the
 * window.
 */
#include "features/ladder/LadderSelectPanel.h"

LadderSelectPanel::LadderSelectPanel(LadderKind kind)
    : BaseWindow({.type = WindowType::BASIC_SECOND_SMALL, .w = 376, .h = 276}), ladder_(LadderFacade::of(kind)) {
  setTitleImage("common/title/tipsTitle");
  common_.setName("common"), elite_.setName("elite");
  common_.onClick = [this] { sweep(ladder_.best()); };
  elite_.onClick = [this] { sweep(ladder_.best() - Ladder::eliteDistance); };
}

void LadderSelectPanel::open() {
  // The shorter sweep needs its goal beyond the last gate: with best equal to last + eliteDistance
  // it stays grey.
  const bool far = ladder_.best() - Ladder::eliteDistance > ladder_.last();
  elite_.setImageTexture(far ? "throughSelect/elite_image" : "throughSelect/elite_gray_image");
  elite_.setTouchable(far);
}

void LadderSelectPanel::sweep(int gate) {
  closeThis();
  ladder_.sweep(gate);
}
