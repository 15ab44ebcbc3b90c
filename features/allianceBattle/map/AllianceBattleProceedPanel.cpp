/*
 * Runs the window of the war: it joins the buttons to their windows, passes the war's messages to
 * the map or to its own labels, and fills those labels from the war's data. The messages are heard
 * while the window is shown, so open() brings everything up to date itself. Whenever a window
 * opens or closes over it, showCovered() decides anew what stays visible. Touches go to the map
 * first, so that a tap elsewhere can close the ring.
 */
#include "features/allianceBattle/map/AllianceBattleProceedPanel.h"

#include "features/alliance/Alliance.h"
#include "features/allianceBattle/AllianceBattle.h"
#include "features/battle/BattleFacade.h"
#include "features/chat/Chat.h"
#include "game/core/GameEvent.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"
#include "game/window/names/AllianceWar.h"

namespace {
AllianceBattleProceedDataManager& war() { return AllianceBattleFacade::proceedDataManager; }
std::string number(uint64_t value) { return std::to_string(value); }

const char* pictureOf(AllianceBattleProceedDataManager::State state) {
  constexpr const char* pictures[] = {"moving", "queuing", "standing", "fighting"};
  // The state serves as an index, so the pictures must stand in the order of the enum.
  return pictures[static_cast<size_t>(state)];
}
}  // namespace

AllianceBattleProceedPanel::AllianceBattleProceedPanel() {
  const auto opens = [](BitmapButton& button, const char* window) {
    // The name is captured as a pointer, so it must outlive the button, as a constant does.
    button.onClick = [window] { WindowManager::openWindow(window); };
  };
  opens(ui_.title, WindowName::ALLIANCE_BATTLE_CLANCLASH);
  opens(ui_.chat, WindowName::ALLIANCE_BATTLE_CHAT);
  opens(ui_.donate, WindowName::ALLIANCE_STORAGE);
  opens(ui_.barrack, WindowName::ALLIANCE_BARRACK);
  opens(ui_.introduce, WindowName::ALLIANCE_BATTLE_INTRO);
  ui_.quit.onClick = &AllianceBattleFacade::leave;
  ui_.quit.setName("close"), ui_.quit.leadsBack = true;
  listen();
}

void AllianceBattleProceedPanel::listen() {
  hearWhileShown(AllianceBattleMsg::UPDATE_BUILD, {&map_, &AllianceBattleMapView::update});
  // This message names one city, so only that city is drawn anew and the army is left alone.
  hearWhileShown(AllianceBattleMsg::UPDATE_ONE_BUILD, {&map_, &AllianceBattleMapView::updateCity});
  hearWhileShown(AllianceBattleMsg::CLASH_PANEL_UPDATE, {this, &AllianceBattleProceedPanel::updateUi});
  hearWhileShown(AllianceBattleMsg::CONTINUE_MOVE, {&map_, &AllianceBattleMapView::continueMove});
  // Ends the march and puts the army back to rest by the player's city.
  hearWhileShown(AllianceBattleMsg::CLEAR_MOVE_DOT, {&map_, &AllianceBattleMapView::stopMove});
  hearWhileShown(AllianceBattleMsg::SHOW_SYSTEM_MSG, {this, &AllianceBattleProceedPanel::showSystemMsg});
  hearWhileShown(ChatMsg::CHAT_ADD_DATA, {this, &AllianceBattleProceedPanel::showUnread});
  hearWhileShown(CityMsg::EXIT_CITY, {this, &AllianceBattleProceedPanel::showCovered});
  hearWhileShown(GameEvent::CLOSE_ONE_WINDOW, {this, &AllianceBattleProceedPanel::showCovered});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &AllianceBattleProceedPanel::expelled});
}

// Over a clash that he watches nothing opens: the map sends him away when he comes back.
void AllianceBattleProceedPanel::expelled() {
  Message::show("主公，您已离开参战联盟，不能继续作战");
  // During a battle, or while its scene is up, only the message appears and the player is not
  // taken out of the war yet.
  if (!BattleFacade::dataManager.isBattle && !BattleFacade::dataManager.isBattleScene) AllianceBattleFacade::leave();
}

// Who comes back from a clash that he has watched to its end may find the war over, for all or for himself.
void AllianceBattleProceedPanel::open() {
  // Checked before anything is shown: if the war is not running or the player does not serve in
  // it, this window gives way to the alliance battle panel.
  if (!AllianceBattleFacade::dataManager.isRunning() || !war().serves()) {
    WindowManager::closeWindow(windowName());
    return WindowManager::openWindow(WindowName::ALLIANCE_BATTLE_PANEL);
  }
  showCovered();
  // update() comes before showArmy(), which needs the army's city and resting place that update()
  // sets.
  map_.update();
  map_.showArmy();
  updateUi();
  GameSoundManager::getInstance().playBgSound(SoundType::battle_bgm);
}

void AllianceBattleProceedPanel::close() {
  map_.close();
  // The notice is kept by its reference and outlives the closing; the next message adds it again.
  notice_->removeFromParent();
  GameSoundManager::getInstance().playBgSound();
  BaseWindow::close();
}

void AllianceBattleProceedPanel::updateUi() {
  // Without a role the side and the player's own numbers keep their last look, while everything
  // below is still filled.
  if (const auto& own = war().myJoinRoleVo) {
    UITools::setTexture(ui_.side,
                        own->realm == WarRealm::ATTACK ? "allianceBattleProceed/head_attk" : "allianceBattleProceed/head_def");
    ui_.own.setText("自身杀敌数：" + number(own->killNum) + "\n自身积分：" + number(own->credits));
  }
  const char* state = pictureOf(war().oneSelfState());
  UITools::setTexture(ui_.state, std::string("allianceBattleProceed/") + state);
  ui_.state.setName(state);
  showKillers();
  ui_.attkCount.setText(number(war().alliancesOf(WarRealm::ATTACK).size()) + "  攻方联盟");
  ui_.defCount.setText("守方联盟  " + number(war().alliancesOf(WarRealm::DEFEND).size()));
  const auto& summary = AllianceBattleFacade::dataManager.u13000;
  // Before the summary has arrived there is no time to show, and the clock is left as it is.
  if (summary) ui_.time.show(summary->ts);
  showUnread();
}

void AllianceBattleProceedPanel::showUnread() { ui_.unread.show(ChatFacade::dataManager.allianceBattleChat.hasNew()); }

void AllianceBattleProceedPanel::showKillers() {
  const auto best = war().topKillers(AllianceBattleProceedPanelUi::killers);
  // The box is hidden only if it would be empty: no role and no killers.
  ui_.infoBg.setVisible(war().myJoinRoleVo || !best.empty());
  // Each killer takes a line of 23, so three make 72 + 69 = 141; with none, 62 is enough for the
  // player's own two lines.
  ui_.infoBg.setHeight(best.empty() ? 62 : 72 + 23 * static_cast<float>(best.size()));
  // Goes through all the labels, not just the names found, so that a shorter list leaves no old
  // names behind.
  for (size_t i = 0; i < std::size(ui_.kills); ++i)
    ui_.kills[i]->setText(i < best.size() ? number(i + 1) + "." + best[i]->name + " " + number(best[i]->killNum) : "");
}

void AllianceBattleProceedPanel::touch(Touch& touch) {
  // Only the lifted finger counts as a tap for the ring; the other phases go just to the base
  // window.
  if (touch.phase == Touch::Ended) map_.tapped(touch.target.get());
  BaseWindow::touch(touch);
}

void AllianceBattleProceedPanel::showCovered() {
  // Asks which window is the target now instead of counting openings and closings, so it can be
  // called at any time and as often as needed.
  const bool covered = WindowManager::targetWindow() != windowName();
  controls_.setVisible(!covered);
  map_.setCovered(covered);
  showUnread();  // he may come from the chat
}

void AllianceBattleProceedPanel::showSystemMsg(const std::string& text) {
  // Added with each message, because close() takes the notice off the content.
  content().add(notice_);
  notice_->setY(104);
  notice_->reset(text);
}
