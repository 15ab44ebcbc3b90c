/*
 * Turns bus messages into calls on the main screen's view and its icons, and answers other
 * features' questions about them. One controller holds the view, and init() registers its messages
 * and binds the window for grouped icons. Questions about an item or its point go to the view and
 * get null or nullopt while there is none; those about codes, openness and pictures are answered
 * from MainIconRule without it.
 */
#include "features/hud/MainFacade.h"

#include "features/hud/ChildIconView.h"
#include "features/hud/MainIconClickManager.h"
#include "features/hud/MainTotalView.h"
#include "game/core/BaseController.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/ui/LayerManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/City.h"

namespace {
class MainTotalController : public ViewController<MainTotalView> {
 public:
  MainTotalController() : ViewController(true) {}

  void registerEvent() override {
    using namespace MainMsg;
    App::gameBus.registerMsg(OPEN_MAIN_TOTAL_UI, {this, &MainTotalController::show});
    // Hiding affects the layer alone: the view stays, so messages still reach its icons meanwhile.
    App::gameBus.registerMsg(HIDE_MAIN_TOTAL_UI, [] { LayerManager::mainUILayer->setVisible(false); });
    App::gameBus.registerMsg(CLOSE_MAIN_TOTAL_UI, {this, [this] { closeHandler(); }});
    registerIcons();
    registerPlayer();
  }

 private:
  // The layer is made visible explicitly, because an earlier HIDE_MAIN_TOTAL_UI leaves it
  // invisible.
  void show() {
    openHandler();
    LayerManager::mainUILayer->setVisible(true);
  }

  void registerIcons() {
    using namespace MainIconMsg;
    viewHears(CHANGE_ICON_NUM, &MainTotalView::changeNum);
    viewHears(ADD_ONE_ICON, &MainTotalView::addIcon);
    viewHears(NEW_ADD_ONE_ICON, &MainTotalView::addNewIcon);
    viewHears(REMOVE_ONE_ICON, &MainTotalView::removeIcon);

    // One handler serves both messages: ADD_ICON_EFFECT is registered with glows true,
    // REMOVE_ICON_EFFECT with false. The flag is captured by value, since the loop variable is
    // gone when a message arrives.
    for (const bool glows : {true, false}) {
      const auto show = [this, glows](int iconId) {
        if (view()) view()->setEffect(iconId, glows);
      };
      App::gameBus.registerMsg(glows ? ADD_ICON_EFFECT : REMOVE_ICON_EFFECT, {this, show});
    }
    iconHears(ADD_MESSAGE_IMAGE, [](MainIconItem& icon) { icon.setMessageImage(true); });
    iconHears(REMOVE_MESSAGE_IMAGE, [](MainIconItem& icon) { icon.setMessageImage(false); });
    iconHears(ACTIVE_ICON_UPDATE, [](MainIconItem& icon, const std::string& texture) { icon.setPicture(texture); });
    iconHears(ADD_TEXT_MSG, [](MainIconItem& icon, const IconText& text) {
      // An end time wins over the words: when both are set, the text is ignored.
      text.end ? icon.countDown(*text.end) : icon.setCaption(text.text);
    });
  }

  void registerPlayer() {
    for (const Msg<>& news : {PlayerMsg::MAINUI_PLAYERVO_UPDATE, PlayerMsg::PLAYER_NAME_CHANGED, GameEvent::VIP_UPDATE})
      viewHears(news, &MainTotalView::refresh);
    viewHears(PlayerMsg::PLAYER_PORTRAIT_CHANGED, &MainTotalView::refresh);
  }

  // While another window hides the icons, too.
  template <class... Data, class Act>
  void iconHears(const Msg<int, Data...>& message, Act act) {
    App::gameBus.registerMsg(message, {this, [this, act](int iconId, const Data&... data) {
                                         // The message is dropped if there is no view or the view
                                         // has no such icon. The Ref keeps the item alive while
                                         // act works on it.
                                         const Ref<MainIconItem> icon = view() ? view()->getIconItem(iconId) : nullptr;
                                         if (icon) act(*icon, data...);
                                       }});
  }
};

MainTotalController& controller() {
  // Constructed at the first call, so it doesn't depend on the order in which globals of other
  // sources are initialized.
  static MainTotalController controller;
  return controller;
}
}  // namespace

void MainFacade::init() {
  controller().registerEvent();
  WindowManager::bind<ChildIconView>(WindowName::CHILD_ICON_VIEW);
}

Ref<MainIconItem> MainFacade::getIconItem(int iconId) {
  const MainTotalView* view = controller().view();
  return view ? view->getIconItem(iconId) : nullptr;
}

std::optional<Point> MainFacade::getIconPoint(int iconId) {
  const MainTotalView* view = controller().view();
  return view ? view->getIconPoint(iconId) : std::nullopt;
}

int MainFacade::getIconId(int code) { return MainIconRule::getIconId(code); }
bool MainFacade::isIconOpen(int iconId) { return MainIconRule::isIconOpen(iconId); }

std::string MainFacade::getIconUrl(int iconId) {
  // The picture comes from the icon's row, so one set later through ACTIVE_ICON_UPDATE doesn't
  // show here. An unknown id gives an empty string.
  const MainIconVo* icon = MainIconRule::find(iconId);
  return icon ? icon->iconUrl() : "";
}
