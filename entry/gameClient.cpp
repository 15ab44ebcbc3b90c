/*
 * Starts the client when the launcher calls startGame() and ties the running application to its
 * platform. start() hooks activity changes, window events and the toolkit's questions, fits the
 * logical screen, and then puts a Game on the stage. After that, control comes in through those
 * hooks: a change of activity goes out on the game bus and to the SDKs, and the back key is
 * offered to one taker after another until only leaving is left.
 */
#include "entry/gameClient.h"

#include <LauncherFit.h>

#include "entry/Game.h"
#include "features/guide/Guide.h"
#include "features/login/LoginMsg.h"
#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/ScaleType.h"
#include "game/core/StringTool.h"
#include "game/platform/AneFace.h"
#include "game/platform/BackKey.h"
#include "game/platform/GameEntry.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/SdkFacade.h"
#include "game/platform/pilot/Pilot.h"
#include "game/report/GameHttpRequest.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/LayerManager.h"
#include "game/ui/WayBack.h"
#include "game/window/HastyTaps.h"
#include "game/window/LoginAlert.h"
#include "game/window/Unfinished.h"
#include "game/window/WindowManager.h"
#include "pilot/Buttons.h"
#include "pilot/Gallery.h"
#include "pilot/PriceTags.h"
#include "runtime/Loop.h"
#include "runtime/Screen.h"

namespace {
Screen& screen() { return *Screen::current(); }

// The login info view goes away while the question stands. Declining brings it back; agreeing runs
// leave and doesn't restore it.
void ask(const Toolkit::Question& question, const Callback<>& leave) {
  if (App::socket.isAlert) return;  // this question would take the place of the only way on
  App::gameBus.sendMsg(LoginMsg::REMOVE_LOGIN_INFO_VIEW);
  const auto stay = [] { App::gameBus.sendMsg(LoginMsg::ADD_LOGIN_INFO_VIEW); };
  LoginAlert::show(question.message, {&gameClient::getInstance(), [leave] { leave(); }}, {stay, question.cancel}, question.sure);
}

void servePilot() {
  Gallery::regist();
  Pilot::game = {
      .open = [](const std::string& name) { WindowManager::openWindow(name); },
      .close = WindowManager::closeWindow,
      .isOpen = WindowManager::isOpen,
      .counts =
          [] { return "listeners " + std::to_string(App::gameBus.count()) + ", timers " + std::to_string(App::timer.count()); },
      .buttons = [] { return shownButtons(screen().stage()); },
      .guide = GuideFacade::wanted,
      .readPrices = PriceTags::read};
}
}  // namespace

// The launcher looks for it before it loads a module.
extern "C" const char fitsLauncher[];
// A const at namespace scope has internal linkage by default. The extern declaration above is what
// gives this one a symbol that can be looked up from outside.
const char fitsLauncher[] = LAUNCHER_FIT;

extern "C" void startGame() { gameClient::getInstance().start(); }

gameClient& gameClient::getInstance() {
  // Made on the first call and not deleted here, so that the handlers registered with this in
  // start() keep a valid target.
  static auto& client = *new gameClient;
  return client;
}

void gameClient::start() {
  GameEntry::loadingViewChange({.tip = "正在加载游戏中..."});
  Faults::heard = GameHttpRequest::uncaughtError;
  Loop::activity().add({this, &gameClient::onActivity});
  App::gameBus.registerMsg(Unfinished::LEAVE_GAME, {this, &gameClient::leave});
  screen().events().add({this, &gameClient::onEvent});
  screen().restored().add([] {
    for (const std::string manager : {"ResidentAssetManager", "ModuleAssetManager"})
      AneFace::logcat(manager + "----->上传纹理成功");
  });
  Extensions::toolkit->ask = ask;
  SDL_DisableScreenSaver();
  HastyTaps::swallow(screen().stage());
  // Before the Game is made, so that GameManager::viewRect and the layer scales are already set
  // when its constructor runs.
  fitScreen();
  servePilot();
  // Index 0 puts the game beneath whatever the stage holds already.
  screen().stage().addAt(make<Game>(), 0);
}

// The scales say how many pixels one logical unit takes, for each axis on its own. A view of 960 x
// 540 on a window of 1920 x 1080 pixels would give 2 for both.
void gameClient::fitScreen() {
  const Point pixels = screen().pixels();
  const Rect& view = GameManager::viewRect = ScaleType::viewRect(pixels);
  screen().fitStage({view.w, view.h});
  LayerManager::scaleX = pixels.x / view.w;
  LayerManager::scaleY = pixels.y / view.h;
  AneFace::logcat(sizes());
}

std::string gameClient::sizes() {
  const Point pixels = screen().pixels();
  const Rect& view = GameManager::viewRect;
  return StringTool::changeTxt("stage: {0} x {1}, viewRect: {2} x {3}", static_cast<int>(pixels.x), static_cast<int>(pixels.y),
                               static_cast<int>(view.w), static_cast<int>(view.h));
}

void gameClient::onActivity(bool active) {
  // Set before the message goes out, so that a listener to ACTIVATE or DEACTIVATE reads the new
  // state.
  App::isActivate = active;
  AneFace::logcat((active ? "激活应用程序时: " : "应用程序进入后台时: ") + std::string(active ? "true" : "false"));
  App::gameBus.sendMsg(active ? GameEvent::ACTIVATE : GameEvent::DEACTIVATE);
  active ? AneFace::pubsdkResume() : AneFace::pubsdkPause();
  active ? SdkFacade::sdkCalls->resume() : SdkFacade::sdkCalls->pause();
}

void gameClient::onEvent(const SDL_Event& event) {
  // A key held down counts once; otherwise one long press of the back key would run through
  // several steps of goBack().
  if (event.type != SDL_KEYDOWN || event.key.repeat) return;
  if (event.key.keysym.sym == SDLK_RETURN) LoginAlert::answer(true);
  if (isBackKey(event)) goBack();
}

// One step: out of what is written, of a question, of what lies on top; and only then out of the game.
void gameClient::goBack() {
  // The calls act as well as test, so their order is the order of precedence, and && stops at the
  // first that takes the key. While text is being written, none of them is asked.
  if (!SDL_IsTextInputActive() && !LoginAlert::answer(false) && !WayBack::take(screen().stage())) leave();
}

void gameClient::leave() {
  // A development platform has no exit dialog of an SDK to rely on here, so the game asks for
  // itself and quits the loop on a yes. Elsewhere the SDK's exit() takes over.
  PlatformConsts::isDev() ? ask({"", "是否退出游戏？", "确定", "取消"}, Loop::quit) : SdkFacade::sdkCalls->exit();
}
