#include "features/chat/Chat.h"

#include "features/chat/ChatHandle.h"
#include "features/chat/ChatPanel.h"
#include "features/hud/MainFacade.h"
#include "features/hud/MainIconClickManager.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Chat.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Words.h"
#include "game/ui/Menu.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

void ChatLines::add(ChatVo line) {
  addBeyond(std::move(line));
  if (lines_.size() > most) lines_.erase(lines_.begin());
}

void ChatLines::addBeyond(ChatVo line) { lines_.emplace(++version_, std::move(line)); }

void ChatDataManager::receive(const ChatVo& line) {
  if (line.channel == ChatChannel::ALLIANCE_BATTLE) return allianceBattleChat.add(line);
  worldChat.add(line);
  synthesizeChat.add(line);
}

void ChatFacade::say(int channel, const std::string& msg) {
  App::socket.send(P9901{.channel = static_cast<uint32_t>(channel), .msg = ShieldData::checkShieldString(msg)});
}

void ChatFacade::init() {
  static ChatHandle handler;
  handler.registerCmd();
  WindowManager::bind<ChatPanel>(WindowName::CHAT_PANEL);
  MainIconClickManager::bind(MainIconId::CHAT, [] {
    dataManager.canShowMenu = true;
    WindowManager::openWindow(WindowName::CHAT_PANEL);
  });
  for (const bool mask : {true, false}) {
    Menu::bind(mask ? "屏蔽消息" : "解除屏蔽",
               {&dataManager, [mask](const MenuVo& menu) { dataManager.setMaskPlayerDic(menu.player, mask); }});
  }
}
