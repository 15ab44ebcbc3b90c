/*
 * Runs the window of buildings: three cards refilled for each tab, up to five queues and the
 * player's resources. The constructor builds the parts and subscribes to the game's messages while
 * the window is shown; open() then picks the tab and fills everything once, and each message
 * refreshes only its own part. The effect for a finished upgrade is made on demand and given up in
 * clear().
 */
#include "features/city/build/BuildPanel.h"

#include "features/city/City.h"
#include "game/core/GameManager.h"
#include "game/effects/ParticleType.h"
#include "game/sound/GameSoundManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Store.h"

namespace {
constexpr int resourceTab = 2;  // of the mall
// A row for each tab, a column for each card; showTab() relies on three of both.
constexpr int tabs[][3] = {{BuildId::HALL, BuildId::HERO_HALL, BuildId::BARRACK},
                           {BuildId::FARM, BuildId::MARKET, BuildId::STORAGE},
                           {BuildId::FORGE, BuildId::ARSENAL, BuildId::ALLIANCE}};
}  // namespace

BuildPanel::BuildPanel() : BaseWindow({.close = true, .back = true}), ui{content()} {
  setTitleImage("build/title_build");
  backBtn()->placeAt(860, 566);
  for (size_t i = 0; i < buildItems.size(); ++i) {
    buildItems[i] = &content().add(make<BuildItem>());
    // The cards stand at 11, 266 and 521.
    buildItems[i]->moveTo(11 + 255 * static_cast<float>(i), 111);
  }
  for (size_t i = 0; i < queueItems.size(); ++i) {
    queueItems[i] = &content().add(make<BuildQueueItem>());
    queueItems[i]->placeAt(783, 149 + 86 * static_cast<float>(i));
  }

  for (const int i : {0, 1, 2}) ui.tab.setId(i, "gj3" + std::to_string(i + 1));
  ui.buy.setGuideId("gj41");
  ui.tab.onChange = [this](int index) { showTab(index); };
  ui.buy.onClick = [] { WindowManager::visit(WindowName::STORE_VIEW, resourceTab); };

  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &BuildPanel::playerVoUpdate});
  hearWhileShown(CityMsg::CITY_BUILD_UPDATE, {this, [this](Ref<CityBuildVo> building) { buildUpdate(*building); }});
  hearWhileShown(BuildMsg::MAINUI_QUEUE_UPDATE, {this, &BuildPanel::queueUpdate});
  hearWhileShown(BuildMsg::QUEUE_FULL, {this, &BuildPanel::queueSpeed});
  hearWhileShown(BuildMsg::UPGRADE_SUCCESS, {this, &BuildPanel::upgradeSuccess});
}

void BuildPanel::open() {
  // Numbers out of range are brought to the nearest tab, so 7 opens tab 2; anything that is no
  // number opens the first.
  const int index = openData().isNumber() ? std::clamp(openData().to<int>(), 0, 2) : 0;
  // If the tab is already chosen, the cards are filled directly; otherwise setIndex() leads to
  // showTab() through onChange.
  ui.tab.index() == index ? showTab(index) : ui.tab.setIndex(index);
  queueUpdate();
  playerVoUpdate();
}

void BuildPanel::clear() {
  // Disposed of before the reference is dropped; the next success makes a new one.
  if (upgradeEffect) upgradeEffect->dispose();
  upgradeEffect.reset();
}

void BuildPanel::showTab(int index) {
  for (size_t i = 0; i < buildItems.size(); ++i) buildItems[i]->update(tabs[index][i]);
}

// What the others may reach depends on the city hall.
void BuildPanel::buildUpdate(const CityBuildVo& building) {
  for (BuildItem* item : buildItems) {
    // A building on another tab changes no card, while the city hall refreshes all three, each
    // with its own building.
    if (item->building() == building.id || building.id == BuildId::HALL) item->update(item->building());
  }
}

void BuildPanel::playerVoUpdate() {
  const PlayerVo& player = GameManager::playerVo;
  ui.coin.show(player->coinNum);
  ui.food.show(player->foodNum);
  ui.gold.show(player->goldNum);
}

void BuildPanel::queueUpdate() {
  const auto& queues = BuildFacade::dataManager.queueList();
  for (size_t i = 0; i < queueItems.size(); ++i) {
    // Slots without a queue are hidden: with two queues, the last three. A sixth queue would have
    // no slot.
    queueItems[i]->setVisible(i < queues.size());
    if (i < queues.size()) queueItems[i]->update(queues[i]);
  }
}

void BuildPanel::queueSpeed() {
  const BuildQueueVo* full = BuildFacade::dataManager.getOneAvailableQueue();
  // Without a queue to speed up, the message is passed over.
  if (full) BuildUtils::speedQueue(*full);
}

void BuildPanel::upgradeSuccess() {
  // Kept after it has run, so that later upgrades reuse it.
  if (!upgradeEffect) upgradeEffect = make<ParticleEffectNew>(ParticleType::BUILD_LEV_20006);
  for (const BuildItem* item : buildItems) {
    // Measured from the card's corner: the first card, at 11 and 111, puts the effect at 127 and
    // 237.
    if (item->building() == BuildFacade::dataManager.upgradeBaseId) upgradeEffect->moveTo(item->x() + 116, item->y() + 126);
  }
  // Added each time, because the effect takes itself off the panel when it ends.
  add(upgradeEffect);
  upgradeEffect->createParticle({upgradeEffect.get(), &DisplayObject::removeFromParent});
  GameSoundManager::getInstance().playTempSound(SoundType::build_lev);
}
