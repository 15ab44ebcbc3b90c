#include "features/heroes/military/Military.h"

#include <algorithm>

#include "features/city/City.h"
#include "features/heroes/changeEquip/ChangeEquipView.h"
#include "features/heroes/changeHero/ChangeHeroView.h"
#include "features/heroes/military/MilitaryView.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconClickManager.h"
#include "game/assets/Asset.h"
#include "game/assets/HeadAssetManager.h"
#include "game/core/GameEvent.h"
#include "game/goods/Army.h"
#include "game/protocol/AllianceSupport.h"
#include "game/socket/GameSocketManager.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/LoadingWindow.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Heroes.h"

namespace {
MilitaryDataManager& data() { return MilitaryFacade::dataManager; }

void armyCame(const U11500& told) {
  armyStore.u11500 = told;
  std::ranges::sort(armyStore.u11500->army, {}, &U11500Army::idx);
  data().setData();
}

void deputiesCame(const U12300& told) {
  MilitaryFacade::viceDataManager.setViceData(told);
  App::gameBus.sendMsg(MilitaryMsg::MILITARY_VICE_UPDATE);
}

// With the pictures that it shows first.
void openRoster() {
  std::vector<std::string> pictures;
  const auto add = [&](const char* folder, const char* prefix, const Ref<GoodsItemVo>& item) {
    if (item && item->cardSrcID)
      pictures.push_back(Asset::url + folder + prefix + std::to_string(item->cardSrcID) + Asset::SUFFIX);
  };
  for (const MilitaryHeroVo& place : data().heroList()) add("head/", "head_", place.goodsVo());
  if (const MilitaryHeroVo* place = data().targetTroopsVo()) {
    add("card/", "", place->goodsVo());
    for (const MilitaryEquipVo& worn : place->equipList()) add("equip/", "equip_", worn.equipVo());
  }
  LoadingWindow::open();
  HeadAssetManager::instance().loadAssetList(pictures, [] {
    LoadingWindow::close();
    WindowManager::openWindow(WindowName::MILITARY_VIEW);
  });
}

void registerCmd() {
  App::socket.addCMD<U11500>(&armyCame);
  App::socket.addCMD<U12300>(&deputiesCame);
  App::socket.addCMD<U11590>([](const U11590& preview) {
    if (data().setTemporaryGoodsVo(preview)) App::gameBus.sendMsg(MilitaryMsg::REQUEST_MILITARY_ATTR);
  });
  App::socket.addCMD<U10840>([](const U10840& count) { data().dayBuyCnt = static_cast<int>(count.dayBuyCnt); });
}
}  // namespace

void MilitaryFacade::init() {
  WindowManager::bind<MilitaryView>(WindowName::MILITARY_VIEW);
  WindowManager::bind<ChangeHeroView>(WindowName::CHANGE_HERO_VIEW);
  WindowManager::bind<ChangeEquipView>(WindowName::CHANGE_EQUIP_VIEW);
  MainIconClickManager::bind(MainIconId::HEROICON, &openRoster);

  App::gameBus.registerMsg(GameEvent::GAME_START, [] {
    App::socket.send(P10840());
    App::socket.send(P11500());
    App::socket.send(P12300());
  });
  // The bag and the buildings may come after the army.
  for (const Msg<>& news : {GameEvent::BAG_ALL_UPDATE, CityMsg::CITY_BUILDLIST_START})
    App::gameBus.registerMsg(news, [] { data().setData(); });
  registerCmd();
}

Request<P11502, U11502> MilitaryFacade::changeHero{{.refused = [] { data().notSent(); }, .unanswered = [] { data().notSent(); }}};
Request<P12301, U12301> MilitaryFacade::changeDeputy;
Request<P11503, U11503> MilitaryFacade::dress{{.succeeded = [] {
  GameSoundManager::getInstance().playTempSound(SoundType::equipGet);
  App::gameBus.sendMsg(MilitaryMsg::MILITARY_DRESS_SUCCEED);
}}};
