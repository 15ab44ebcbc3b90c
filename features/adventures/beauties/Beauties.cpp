/*
 * Keeps what the server has said about the beauties, derives from it who is unlocked and what can
 * be trained, and sends the requests to conquer and to give gifts. State and conqueror lists are
 * stored first, and then UPDATE_PANEL tells the window to redraw from them. Until the first U12900
 * has come, `state` is empty and the counts are 0. init() ties it together: it registers the
 * handlers, the window and the way a battle is fought again.
 */
#include "features/adventures/beauties/Beauties.h"

#include <algorithm>

#include "features/adventures/beauties/BronzeStageView.h"
#include "features/battle/BattleFacade.h"
#include "features/hud/MainFacade.h"
#include "features/vip/Vip.h"
#include "game/core/DateUtil.h"
#include "game/core/GameManager.h"
#include "game/window/SystemOpen.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Adventures.h"

namespace {
constexpr int vipForFree = 5;
BronzeStageDataManager& data() { return BronzeStageFacade::dataManager; }
Request<P12910, U10510, U12910> conquest{{.succeeded = [] { conquest.end(); },  // another one isn't fought after it
                                          .refused = BattleFacade::notBegun,
                                          .unanswered = BattleFacade::notBegun}};

void askForState() { App::socket.send(P12900()), App::socket.send(P12930()); }
void changed() { App::gameBus.sendMsg(BronzeStageMsg::UPDATE_PANEL); }

void updateJewel() {
  if (data().state)
    App::gameBus.sendMsg(MainIconMsg::CHANGE_ICON_NUM, MainIconId::BRONZE_STAGE, BronzeStageRule::getCanTrainCount());
}

void stateCame(const U12900& state) {
  data().setBeautyData(state);
  updateJewel();
  changed();
}

// crit is stored before the message goes out, because the training page takes it from the data
// manager when it hears FAVOUR_EFFECT.
void favourAnswered(const U12920& reply) {
  data().crit = reply.crit;
  if (reply.ret == 1) App::gameBus.sendMsg(BronzeStageMsg::FAVOUR_EFFECT);
}
}  // namespace

// The sorting matters to currentUpdateID(), which takes the last conquered beauty in list order.
// Entries in the map are overwritten but not removed, so a beauty absent from a later reply keeps
// her old one.
void BronzeStageDataManager::setBeautyData(const U12900& reply) {
  state = reply;
  std::ranges::sort(state->list, {}, &U12900List::id);
  for (const U12900List& beauty : state->list) beauties[static_cast<int>(beauty.id)] = beauty;
}

void BronzeStageDataManager::setConquerorListData(const U12930& reply) {
  for (const U12930BList& beauty : reply.bList)
    if (!beauty.cList.empty()) conquerors[static_cast<int>(beauty.id)] = beauty.cList;
}

const U12900List* BronzeStageDataManager::getBeautyVo(int beautyID) const {
  const auto found = beauties.find(beautyID);
  return found == beauties.end() ? nullptr : &found->second;
}

// The shared empty list gives the returned reference something to refer to when nobody is known.
const std::vector<U12930CList>& BronzeStageDataManager::getConquerorPlayerList(int beautyID) const {
  static const std::vector<U12930CList> nobody;
  const auto found = conquerors.find(beautyID);
  return found == conquerors.end() ? nobody : found->second;
}

bool BronzeStageDataManager::isConquered(int beautyID) const {
  const U12900List* beauty = getBeautyVo(beautyID);
  return beauty && beauty->isConquer == 1;
}

// With 1 and 2 conquered and 3 not, this gives 2.
int BronzeStageDataManager::currentUpdateID() const {
  int last = 0;
  if (state)
    for (const U12900List& beauty : state->list) last = beauty.isConquer == 1 ? static_cast<int>(beauty.id) : last;
  return last;
}

// An unknown id is locked, and a row with unlockLev 0 is open from the start. Otherwise the beauty
// with the id just below decides: if beauty 3 has unlockLev 10, she stays locked while beauty 2 is
// on level 9 and opens on level 10.
bool BronzeStageRule::isUnlock(int beautyID) {
  const BronzeStageBeautyInfoConfig* row = beautyData.find(beautyID);
  if (!row || !row->unlockLev) return row;
  const U12900List* before = data().getBeautyVo(beautyID - 1);
  return before && static_cast<int>(before->lev) >= row->unlockLev;
}

int BronzeStageRule::freeFavorsLeft() {
  if (!data().state || VipFacade::dataManager.getVipLev < vipForFree) return 0;
  // One favour used leaves 2; a count above 3 gives 0 instead of a negative number.
  return std::max(0, freeFavours - static_cast<int>(data().state->freeFavorCnt));
}

Amount BronzeStageRule::getCanTrainCount() {
  if (!data().state) return 0;
  const int id = data().currentUpdateID();
  const U12900List* beauty = data().getBeautyVo(id);
  if (!beauty || beauty->lev == beauty->maxLev) return 1;  // there is another one to conquer
  // Only the last conquered beauty is counted. With a normal cost of 20, 90 jewelry and one free
  // favour left, the result is 1 + 4 = 5. A cost of 0 adds nothing, which also avoids dividing by
  // it.
  const int cost = beautyUplev.row(id, static_cast<int>(beauty->lev)).normalCost;
  return freeFavorsLeft() + (cost > 0 ? GameManager::playerVo->jewelry / cost : 0);
}

std::string BronzeStageRule::getPropertyDesc(int beautyID, int lev) {
  const BronzeStageBeautyUpdateConfig& row = beautyUplev.row(beautyID, lev);
  std::string text;
  for (const auto& [name, value] :
       {std::pair{"兵力", row.troop}, {"攻击", row.attack}, {"防御", row.defense}, {"格挡", row.block}, {"暴击", row.crit}}) {
    // Values of 0 are left out. The line break goes before an entry, and not before the first, so
    // the text neither begins nor ends with one.
    if (value > 0) text += (text.empty() ? "" : "\n") + std::string(name) + " + " + std::to_string(value);
  }
  return text;
}

std::string BronzeStageRule::conquerTime(ServerTime moment) {
  std::string day = DateUtil::secondToStr(moment);
  std::ranges::replace(day, '-', '.');
  return day;
}

Request<P12920, U12900, U12920> BronzeStageFacade::favour{{.quiet = true}};

void BronzeStageFacade::conquer(int beautyID, BitmapButton* button) {
  // When this check fails nothing is sent, and the beauty chosen before stays chosen.
  if (!BattleUtils::getByBarrackFill(WindowName::BRONZE_STAGE_PANEL)) return;
  dataManager.currentBeautyID = beautyID;
  conquest.send({.id = static_cast<uint32_t>(beautyID)}, button);
}

void BronzeStageFacade::init() {
  systemOpen.whenOpen(SystemOpenType::BRONZE_STAGE, &askForState);
  // The number on the HUD depends on the player's jewelry as well as on the beauties, so it is
  // worked out again here too.
  App::gameBus.registerMsg(PlayerMsg::MAINUI_PLAYERVO_UPDATE, &updateJewel);
  App::socket.addCMD<U12900>(&stateCame);
  App::socket.addCMD<U12901>([](const U12901&) { changed(); });
  App::socket.addCMD<U12920>(&favourAnswered);
  App::socket.addCMD<U12930>([](const U12930& reply) {
    data().setConquerorListData(reply);
    changed();
  });
  WindowManager::bind<BronzeStageView>(WindowName::BRONZE_STAGE_PANEL);
  // Fighting again runs through conquer() with the id it remembered, so the barrack check is made
  // anew; there is no button to pass this time.
  BattleKinds::bind(BattleType::BRONZESTAGE, {.again = [](const U10510&) { return conquer(dataManager.currentBeautyID), true; },
                                              .back = WindowName::BRONZE_STAGE_PANEL});
}
