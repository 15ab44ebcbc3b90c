/*
 * Keeps a single TipsView, made for the first tip and used again until dispose drops it, and sends
 * the request to show an item in a chat. init connects it to the rest: after that, messages on the
 * game bus open the tip, and a change of tab closes it.
 */
#include "game/tips/TipsManager.h"

#include "game/core/App.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Bag.h"
#include "game/socket/GameSocketManager.h"
#include "game/tips/TipsAlertView.h"
#include "game/tips/TipsView.h"
#include "game/ui/GameTab.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Common.h"

namespace {
struct OpenTip : IDataManager {
  Ref<TipsView> view;
  void dispose() override {  // another player may log in
    TipsManager::closeTips();
    view.reset();
  }
};
// Never deleted, so no destructor runs for it at exit.
OpenTip& tip() {
  static auto& tip = *new OpenTip;
  return tip;
}
}  // namespace

void TipsManager::showTip(const Tip& shown) {
  if (!shown.item) return closeTips();
  if (!tip().view) tip().view = make<TipsView>();
  tip().view->open(shown);
}

void TipsManager::closeTips() {
  if (isOpen()) tip().view->close();
}

bool TipsManager::isOpen() { return tip().view && tip().view->onStage(); }

// One made from the item table is shown as the player's own of its kind.
bool TipsManager::requestShow(Channel channel, GoodsItemVo& item) {
  // An item lacking its package or its id borrows the missing one from the bag. The caller's item
  // is changed too, as it comes by reference. Without one in the bag nothing is sent.
  if (!item.packagesType || !item.id) {
    const Ref<GoodsItemVo> own = GoodsUtils::getBagItemVoByBaseId(item.baseId);
    if (!own) return false;
    if (!item.packagesType) item.packagesType = own->packagesType;
    if (!item.id) item.id = own->id;
  }
  P10106 request;
  request.channel = channel;
  request.packageType = item.packagesType;
  request.id = item.id;
  App::socket.send(request);
  return App::socket.isSocketConnected();
}

void TipsManager::init() {
  WindowManager::bind<TipsAlertView>(WindowName::TIPS_ALERT_VIEW);
  App::gameBus.registerMsg(TipsMsg::SHOW_TIP, showTip);
  App::gameBus.registerMsg(GameTab::TAB_EVENT, [](int) { closeTips(); });  // what it describes is out of sight
}
