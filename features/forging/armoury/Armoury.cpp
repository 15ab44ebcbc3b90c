/*
 * Sends the armoury's requests for smelting, rebirth and combining, and holds the store for the
 * codex's pictures. Only combining has a handler for success here: it opens a window with the
 * piece that was made. init() ties the forging window's name to its view.
 */
#include "features/forging/armoury/Armoury.h"

#include "features/forging/armoury/ForgingView.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Growth.h"
#include "game/window/Request.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Forging.h"

namespace {
Request<P10117, U10117> smelting;
Request<P10142, U10142> rebirth;
Request<P10122, U10122> forging{{.succeeded = [](const U10122& reply) {
  const Ref<GoodsItemVo> made = GoodsUtils::getItemVoByBaseId(static_cast<int32_t>(reply.baseId));
  WindowManager::openWindow(WindowName::COMBINE_SUCCEED_VIEW, made);
}}};
}  // namespace

// The refining panel keeps its button by a weak reference and passes what that yields, hence a
// pointer here where the other two take a reference.
void ArmouryFacade::smelt(const P10117& pieces, BitmapButton* button) { smelting.send(pieces, button); }
void ArmouryFacade::reborn(int32_t piece, BitmapButton& button) {
  P10142 request;
  request.eqmId = static_cast<uint32_t>(piece);
  rebirth.send(request, &button);
}
void ArmouryFacade::combine(int recipe, BitmapButton& button) {
  P10122 request;
  request.index = static_cast<uint32_t>(recipe);
  forging.send(request, &button);
}

void ArmouryFacade::init() { WindowManager::bind<ForgingView>(WindowName::FORGING_VIEW); }

AssetManagerNew& ArmouryFacade::assetsManager() {
  // Made on the first call and never destroyed, so views that are torn down late, at the end of
  // the program, still find it.
  static auto& manager = *new AssetManagerNew;
  return manager;
}
