/*
 * Turns messages from the bus into calls on the main screen and its icons, and lets other code ask
 * for an icon or its place. One controller does this; init() registers its handlers, which stay
 * registered while the screen comes and goes. on() and onIcon() therefore look for their target at
 * each message and drop the message if it is not there. Messages about an icon carry a list with
 * its id in front.
 */
#include "game/mainUI/MainFacade.h"

#include "game/core/BaseController.h"
#include "game/core/GameManager.h"
#include "game/mainUI/ChildIconView.h"
#include "game/mainUI/MainTotalView.h"
#include "game/tables/Texts.h"
#include "game/window/LayerManager.h"
#include "game/window/WindowManager.h"
#include "game/window/WindowName.h"

namespace {
class MainTotalController : public ViewController<MainTotalView> {
 public:
  MainTotalController() : ViewController(true) {}

  void registerEvent() override {
    using namespace MainMsg;
    App::gameBus.registerMsg(OPEN_MAIN_TOTAL_UI, {this, &MainTotalController::show});
    // This hides only the layer and leaves the view as it is, unlike closing.
    App::gameBus.registerMsg(HIDE_MAIN_TOTAL_UI, [] { LayerManager::mainUILayer->setVisible(false); });
    App::gameBus.registerMsg(CLOSE_MAIN_TOTAL_UI, {this, &MainTotalController::closeHandler});
    registerIcons();
    registerPlayer();
  }

 private:
  void show() {
    openHandler({});
    // An earlier HIDE_MAIN_TOTAL_UI may have left the layer invisible, so opening has to show it
    // again.
    LayerManager::mainUILayer->setVisible(true);
  }

  void registerIcons() {
    using namespace MainIconMsg;
    on(CHANGE_ICON_NUM,
       [](MainTotalView& view, const Value& data) { view.changeNum(data.at(0).to<int>(), data.at(1).to<int>()); });
    on(ADD_ONE_ICON, [](MainTotalView& view, const Value& data) { view.addIcon(data.at(0).to<int>()); });
    on(NEW_ADD_ONE_ICON, [](MainTotalView& view, const Value& data) { view.addNewIcon(data.at(0).to<int>()); });
    on(REMOVE_ONE_ICON, [](MainTotalView& view, const Value& data) { view.removeIcon(data.at(0).to<int>()); });

    onIcon(ADD_ICON_EFFECT, [](MainIconItem& icon, const Value&) { icon.setEffect(true); });
    onIcon(REMOVE_ICON_EFFECT, [](MainIconItem& icon, const Value&) { icon.setEffect(false); });
    onIcon(ADD_MESSAGE_IMAGE, [](MainIconItem& icon, const Value&) { icon.setMessageImage(true); });
    onIcon(REMOVE_MESSAGE_IMAGE, [](MainIconItem& icon, const Value&) { icon.setMessageImage(false); });
    onIcon(ACTIVE_ICON_UPDATE, [](MainIconItem& icon, const Value& data) { icon.setPicture(data.at(1).to<std::string>()); });
    onIcon(ADD_TEXT_MSG, [](MainIconItem& icon, const Value& data) {
      const Value& text = data.at(1);
      // The third element is optional, so the length is tested before it is read; a list of two
      // means a plain caption.
      const bool isTime = data.list().size() > 2 && data.at(2);
      if (!isTime) return icon.setCaption(text.to<std::string>());
      // The time may come as a number or as text that spells one: 90 and "90" both pass 90 to
      // countDown().
      icon.countDown({text.isNumber() ? text.to<uint32_t>() : static_cast<uint32_t>(toNumber(text.to<std::string>()))});
    });
  }

  void registerPlayer() {
    // Whichever of these four messages comes, the whole view is refreshed, and what the message
    // carries is not read.
    for (const char* name :
         {PlayerMsg::MAINUI_PLAYERVO_UPDATE, PlayerMsg::PLAYER_NAME_CHANGED, PlayerMsg::PLAYER_PORTRAIT_CHANGED, "vip_update"})
      on(name, [](MainTotalView& view, const Value&) { view.refresh(); });
  }

  using Act = void (*)(MainTotalView& view, const Value& data);
  // Act is a plain function pointer, so the lambdas passed here cannot capture anything and get
  // the view and the data as arguments.
  void on(const char* name, Act act) {
    App::gameBus.registerMsg(name, {this, [this, act](const Value& data) {
                                      if (hasShow()) act(*view(), data);
                                    }});
  }
  using IconAct = void (*)(MainIconItem& icon, const Value& data);
  void onIcon(const char* name, IconAct act) {
    App::gameBus.registerMsg(name, {this, [this, act](const Value& data) {
                                      // The icon is looked up by the first element for each
                                      // message, as it may have been added or removed since the
                                      // last. It is null both without a view and when the view
                                      // returns none.
                                      const Ref<MainIconItem> icon = view() ? view()->getIconItem(data.at(0).to<int>()) : nullptr;
                                      if (icon) act(*icon, data);
                                    }});
  }
};

// Built at the first call and kept until the program ends, since the handlers on the bus hold a
// pointer to it.
MainTotalController& controller() {
  static MainTotalController controller;
  return controller;
}
}  // namespace

void MainFacade::init() {
  controller().registerEvent();
  WindowManager::bind<ChildIconView>(WindowName::CHILD_ICON_VIEW);
}

Ref<MainIconItem> MainFacade::getIconItem(int iconId) {
  // Null while the main screen is not there, so callers must check the result.
  const MainTotalView* view = controller().view();
  return view ? view->getIconItem(iconId) : nullptr;
}

std::optional<Point> MainFacade::getIconPoint(int iconId) {
  const MainTotalView* view = controller().view();
  // Without a view there is no place to give, and the result is empty instead of a point at 0, 0.
  return view ? view->getIconPoint(iconId) : std::nullopt;
}
