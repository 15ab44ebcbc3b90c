/*
 * Takes the first polish of a piece without asking, once for each time it is requested. Each piece
 * id moves from ASKED to SENT when the polish has arrived and the request goes out, then to
 * ANSWERED. look enters pieces that nobody asked about here, and takeArrived does the sending for
 * both.
 */
#include "features/forging/promote/FirstPolish.h"

#include <algorithm>

#include "features/forging/promote/EquipPromote.h"
#include "game/goods/BagManager.h"

namespace {
constexpr uint32_t leftToThePlayer = 4;  // among the extra values of a piece

bool hasArrived(const GoodsItemVo& piece) { return piece.currentPolishVo.empty() && !piece.readyPolishVo.empty(); }
}  // namespace

bool FirstPolish::mayDecide(const GoodsItemVo& piece) {
  const std::vector<ExtraValue>& extra = piece.extra();
  // Only as many extra values count as there are ready polishes: with three values and two
  // polishes the third is ignored. The minimum also keeps the range within the shorter list.
  const auto end = extra.begin() + static_cast<ptrdiff_t>(std::min(extra.size(), piece.readyPolishVo.size()));
  return std::find_if(extra.begin(), end, [](const ExtraValue& value) { return value.name == leftToThePlayer; }) != end;
}

void FirstPolish::look(const GoodsItemVo& piece) {
  // try_emplace leaves a known piece alone, so looking again at one that was sent or answered
  // starts no second request.
  if (hasArrived(piece) && steps_.try_emplace(piece.id, ASKED).second) takeArrived();
}

void FirstPolish::takeArrived() {
  for (auto& [id, step] : steps_) {
    const Ref<GoodsItemVo> piece = bagManager.equipDic.get(id);
    if (step != ASKED || !piece || !hasArrived(*piece)) continue;
    // Marked before sending, so that another pass skips it.
    step = SENT;
    EquipPromoteFacade::takePolish.send({.eqmId = static_cast<uint32_t>(id)});
  }
}

void FirstPolish::answered() {
  // The answer names no piece here, so everything on its way is taken as answered.
  for (auto& [id, step] : steps_) {
    if (step == SENT) step = ANSWERED;
  }
}

bool FirstPolish::isBeingTaken(const GoodsItemVo& piece) const {
  const auto found = steps_.find(piece.id);
  return found != steps_.end() && found->second == SENT;
}
