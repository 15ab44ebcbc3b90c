/*
 * Leads from the login pictures to the login page in a chain of callbacks: resource update,
 * background, asset list, pre-loading, resident textures, start of the features. Each stage starts
 * the next when it is done, and a failure shows a text with the stage to return to. The parsed
 * asset list is kept in assets_, because two later stages pick their files from it.
 */
#include "entry/LoaderInitManager.h"

#include <filesystem>

#include "entry/FirstEnterGame.h"
#include "game/assets/Asset.h"
#include "game/assets/ModuleAssetManager.h"
#include "game/assets/PreLoaderManager.h"
#include "game/assets/ResidentAssetManager.h"
#include "game/assets/VersionData.h"
#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "game/report/ShowLog.h"
#include "game/tables/LoadTips.h"
#include "game/ui/ButtonBus.h"
#include "runtime/Loop.h"

namespace {
const std::string background = Asset::url + "loading/loading_after_logo.png", assetsXml = Asset::url + "assets.xml";

void show(const std::string& barTip, double loaded) {
  GameEntry::loadingViewChange({.barTip = barTip, .loaded = loaded, .total = 1});
}
void showPreLoad() { GameEntry::loadingViewChange({.loaded = 0.5 * PreLoaderManager::getInstance().proNum(), .total = 1}); }
bool isSound(const std::string& url) { return url.find(".mp3") != url.npos; }
}  // namespace

void LoaderInitManager::initLoginView() {
  AneFace::logStep("资源更新");
  GameEntry::loadingViewChange({.tip = "小提示：" + LoadTips::getRandomTip(), .barTip = "正在更新资源...[0%]", .total = 1});
  LoaderManager::getInstance().complete.add({this, &LoaderInitManager::onLoaded});
  LoaderManager::getInstance().ioError.add({this, &LoaderInitManager::onIoError});
  gameUpdate_.start({this, &LoaderInitManager::loadBackground});
}

void LoaderInitManager::loadBackground() {
  AneFace::logStep("文件更新完毕");
  Message::showLog("文件更新完毕....");
  show("加载新的背景图....", 0.01);
  LoaderManager::getInstance().load(background);
}

void LoaderInitManager::loadAssetsXml() {
  show("文件更新完毕....", 0.01);
  LoaderManager::getInstance().load(assetsXml);
}

void LoaderInitManager::onLoaded(const LoaderEvent& file) {
  // Results are told apart by their address alone; any other file is ignored here.
  if (file.url == background) {
    GameEntry::loadingViewChange({.detailType = EntryLoadingViewEvent::CHANGE_BG, .picture = file.data.to<Ref<Texture>>()});
    loadAssetsXml();
  } else if (file.url == assetsXml) {
    const std::string text = file.data.to<std::string>();
    // The document makes its own copy of the buffer, so it outlives text.
    if (assets_.load_buffer(text.data(), text.size())) return preLoad();
    // If the damaged copy can be discarded, the list is loaded afresh; otherwise the failure is
    // shown and waits for a tap.
    VersionData::instance().discard(assetsXml) ? loadAssetsXml() : onIoError(assetsXml);
  }
}

void LoaderInitManager::onIoError(const std::string& url) {
  Message::showLog("IOErrorEvent: " + url);
  if (url == background) loadAssetsXml();  // the old one does too
  if (url == assetsXml) fail("游戏文件已损坏: " + url, &LoaderInitManager::loadAssetsXml);
}

void LoaderInitManager::preLoad() {
  count(CountType::UPDATE_COMPLETE);
  AneFace::logStep("游戏数据");
  show("正在加载游戏数据（不消耗流量）", 0);
  PreLoaderManager& loader = PreLoaderManager::getInstance();
  for (const Item& item : items("preItem")) {
    // Sounds are left out of the pre-loading; its files are all kept as byte arrays.
    if (!isSound(item.url)) loader.addItem(item.url);
  }
  loader.itemComplete.add([](const LoaderEvent& file) {
    ResidentAssetManager::instance().addByteArray(Asset::getName(file.url), file.data.to<std::string>());
  });
  loader.loadComplete.add({this, &LoaderInitManager::loadResident});
  // Polls the progress every frame and fills the first half of the bar.
  Loop::frames().add(showPreLoad);
  loader.load();
}

void LoaderInitManager::loadResident() {
  AneFace::logStep("纹理素材");
  Message::showLog("--------------------------->preLoaderComplete");
  Message::showLog("正在初始化纹理素材....");
  // Must stop before the second half begins, or it would keep setting the bar back.
  Loop::frames().remove(showPreLoad);
  show("主公，正在快马加鞭前往主城中...", 0.5);
  ResidentAssetManager& resident = ResidentAssetManager::instance();
  std::vector<std::string> common;
  for (const Item& item : items("item")) {
    // Three ways: sounds load at once, items named "c" go first as a group, and the rest only join
    // a queue.
    if (isSound(item.url)) resident.loadAssets(item.url);
    else if (item.name == "c") common.push_back(item.url);
    else resident.addEnqueue(item.url);
  }
  // The queue is started in the callback, so the textures in it come after the common ones.
  ModuleAssetManager::instance().loadAssetList(
      common, {this, [this] { ResidentAssetManager::instance().loadQueue({this, &LoaderInitManager::onResident}); }});
}

void LoaderInitManager::onResident(double progress) {
  // The second half of the bar: a progress of 0.4 shows as 0.7. Only a progress of exactly 1
  // starts the game.
  GameEntry::loadingViewChange({.loaded = 0.5 + 0.5 * progress, .total = 1});
  if (progress == 1) initGame();
}

void LoaderInitManager::initGame() {
  count(CountType::TEXTURE_COMPLETE);
  AneFace::logStep("资源加载完成");
  Message::showLog("-------->资源加载完成");
  startGame();
  // startGame() answers nothing, so the failure is read from fault. Returning to preLoad() goes
  // through the files again before the features resume at the step that failed.
  if (!FirstEnterGame::fault.empty()) return fail(FirstEnterGame::fault, &LoaderInitManager::preLoad);
  AneFace::logStep("登录");
  GameEntry::loadingViewChange({.detailType = EntryLoadingViewEvent::HIDE_LOADING_VIEW});
  App::timer.start();
  ButtonBus::start();
  // Comes last because the features that hear it register during startGame().
  App::gameBus.sendMsg(GameEvent::GO_TO_LOGIN_VIEW);
}

void LoaderInitManager::fail(const std::string& tip, void (LoaderInitManager::*again)()) {
  Faults::tell(tip);
  GameEntry::loadingViewChange({.tip = tip, .tryAgain = {this, again}});
}

void LoaderInitManager::count(CountType step) {
  // A repeated stage is reported once only. This relies on CountType rising in the order of the
  // stages; a lower value after a higher one is dropped.
  if (step <= counted_) return;
  counted_ = step;
  GameHttpRequest::gameCount(step);
}

// The files that the list names in such elements, wherever they stand in it.
std::vector<LoaderInitManager::Item> LoaderInitManager::items(const char* element) const {
  std::vector<Item> items;
  // XPath compares whole names, so asking for item does not bring in the preItem elements.
  for (const pugi::xpath_node& found : assets_.select_nodes((std::string("//") + element).c_str())) {
    const Item item{Asset::url + found.node().attribute("url").value(), found.node().attribute("name").value()};
    // An element without a url yields only the asset folder, which has no extension, so it is
    // logged and left out.
    std::filesystem::path(item.url).has_extension() ? items.push_back(item) : Log::warn("assets.xml names no file: " + item.url);
  }
  return items;
}
