/*
 * Leads from a battle's header to its open window by a chain of loads, each of which names the
 * step that follows it. After the units come the editor, an empty line-up or, for a replay, the
 * ready request. The cards load meanwhile, and the map waits for both cards and line-up: whichever
 * is there last starts it. A run number ties every load to its battle, so that late ones end
 * without effect.
 */
#include "features/battle/BattleInitManager.h"

#include "features/battle/BattleFacade.h"
#include "features/battle/BattleMsg.h"
#include "game/assets/ArmyAssetManager.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/assets/VersionData.h"
#include "game/ui/Message.h"
#include "game/window/LoadingWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Battle.h"
#include "runtime/data/Amf3.h"

namespace {
std::string urlOf(const std::string& folder, const std::string& name) { return Asset::url + folder + "/" + name + Asset::SUFFIX; }
// Needs a header: the optional is read without a check.
std::string sceneId() { return std::to_string(BattleFacade::dataManager.u10510->sceneId); }
std::string mapUrl() { return Asset::url + "map/mapData/" + sceneId() + ".map"; }
}  // namespace

std::optional<MapData> readMap(std::string_view file) {
  const std::optional<Value> value = Amf3::read(file);
  const Amf3Object* map = value ? value->as<Amf3Object>() : nullptr;
  // Bytes that can't be read, a value that is no object and an object of another type all give
  // none.
  if (!map || map->type != "vo.MapData") return {};
  return MapData{map->get<int32_t>("assetsId"), map->get<int32_t>("gridX"), map->get<int32_t>("gridY")};
}

// The callback keeps a copy of the run number. A load begun in run 5 does nothing once stop() or
// the next header has made it 6.
void BattleInitManager::load(BaseAssetManager& assets, const std::vector<std::string>& urls, void (BattleInitManager::*next)()) {
  assets.loadAssetList(urls, {this, [this, next, run = run_] {
                                if (run == run_) (this->*next)();
                              }});
}

void BattleInitManager::initBattle() {
  ++run_;
  linedUp_ = false, cards_ = Cards::NOT_YET;
  std::vector<std::string> armies;
  cardUrls_.clear();
  for (const Ref<ArmyVo>& unit : BattleFacade::embattle.allArmyVo()) {
    const AtkRow& attack = unit->atkConfig();
    if (!attack.assetsId.empty()) armies.push_back(unit->assetsUrl());
    // The unit's own picture is already noted above; only shown fighters need a card and a head as
    // well.
    if (unit->petConfig().unitType != UnitType::FIGHT || unit->show != 1) continue;
    if (attack.cardId) cardUrls_.push_back(urlOf("card", std::to_string(attack.cardId)));
    if (!attack.iconResource.empty()) cardUrls_.push_back(urlOf("head", attack.iconResource));
  }
  for (const char* effect : {"xuqi", "baoqi"}) cardUrls_.push_back(urlOf("effect", effect));
  cover("正在加载兵种资源...");
  load(ArmyAssetManager::instance(), armies, &BattleInitManager::armyLoadComplete);
}

// The server may have confirmed the line-up before anybody asked: then the battle goes on already.
void BattleInitManager::armyLoadComplete() {
  // Returns without uncover(), because by then prepareBattle() has put up a cover of its own,
  // which has to stay.
  if (linedUp_ && !BattleFacade::dataManager.isReplay()) return;
  uncover();
  if (BattleFacade::dataManager.isReplay()) return void(BattleFacade::ready.send({}));
  if (!BattleKinds::current().linesUp) return BattleFacade::lineUp({});
  cover("正在加载布阵资源...");
  load(HeadAssetManager::instance(), BattleFacade::embattle.headUrls(), &BattleInitManager::openLineUp);
}

void BattleInitManager::openLineUp() {
  // The line-up came while the heads were loading: the editor is no longer needed, and the cover
  // now belongs to prepareBattle().
  if (linedUp_) return;
  uncover();
  WindowManager::openWindow(WindowName::EMBATTLE_VIEW, {}, BattleFacade::dataManager.backWindow);
}

void BattleInitManager::backgroundLoad() {
  // Both the editor and prepareBattle() may ask; only the first call for a battle loads.
  if (cards_ != Cards::NOT_YET) return;
  cards_ = Cards::LOADING;
  load(HeadAssetManager::instance(), cardUrls_, &BattleInitManager::cardsLoaded);
}

void BattleInitManager::cardsLoaded() {
  cards_ = Cards::LOADED;
  // If the line-up isn't there yet, prepareBattle() finds LOADED later and goes on from there.
  if (linedUp_) loadMap();
}

void BattleInitManager::prepareBattle() {
  // Only the first line-up of a running battle counts. Without a battle linedUp_ stays as it is,
  // since the exchange isn't reached.
  if (!BattleFacade::dataManager.isBattle || std::exchange(linedUp_, true)) return;
  if (cards_ == Cards::LOADED) return loadMap();
  cover("正在加载卡牌资源...");
  // Does nothing if the cards are loading already; cardsLoaded() then goes on to the map, as
  // linedUp_ is set.
  backgroundLoad();
}

void BattleInitManager::loadMap() {
  cover("正在加载地图资源...");
  load(HeadAssetManager::instance(), {mapUrl()}, &BattleInitManager::mapFileLoaded);
}

void BattleInitManager::mapFileLoaded() {
  std::optional<MapData>& map = BattleFacade::dataManager.mapData;
  HeadAssetManager& files = HeadAssetManager::instance();
  const std::string* file = files.getByteArray(sceneId());
  map = readMap(file ? *file : "");
  if (map)
    return load(ArmyAssetManager::instance(), {urlOf("map", std::to_string(map->assetsId))}, &BattleInitManager::openScene);
  // The unreadable file is let go first. Another attempt follows only if discard() returns true;
  // otherwise the player is told and goes back.
  files.disposeOneTexture(sceneId());
  if (VersionData::instance().discard(mapUrl())) return loadMap();
  Message::show("战场地图加载失败");
  BattleUtils::goBack();
}

void BattleInitManager::openScene() {
  uncover();
  WindowManager::openWindow(WindowName::BATTLE_SCENE_VIEW);
}

void BattleInitManager::stop() {
  // Makes the callbacks of all loads under way outdated. The state of the cards is left alone, as
  // initBattle() resets it.
  ++run_;
  linedUp_ = false;
  uncover();
}

void BattleInitManager::cover(std::string_view meanwhile) {
  covers_ = true;
  LoadingWindow::open(meanwhile);
}

void BattleInitManager::uncover() {
  // Closes the loading window only if cover() has opened it since the last time, so repeated calls
  // don't close one that somebody else has put up.
  if (std::exchange(covers_, false)) LoadingWindow::close();
}
