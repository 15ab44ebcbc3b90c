#include "features/allianceBattle/chat/AllianceBattleChatPanel.h"

namespace {
ChatDataManager& chat() { return ChatFacade::dataManager; }
}  // namespace

AllianceBattleChatPanel::AllianceBattleChatPanel()
    : ChatWindow({Page{"allianceBattleChat/label_lmz", chat().allianceBattleChat, ChatChannel::ALLIANCE_BATTLE},
                  Page{"allianceBattleChat/label_World", chat().worldChat, ChatChannel::WORLD}},
                 ChatInputItem::Mute) {
  setTitleImage("allianceBattleChat/title_chat");
  hearWhileShown(ChatMsg::CHAT_ADD_DATA, {this, &AllianceBattleChatPanel::read});
}

// Names lead no further than to a letter: other windows would take the place of the map.
void AllianceBattleChatPanel::open() {
  chat().canShowMenu = false;
  read();
  ChatWindow::open();
}

void AllianceBattleChatPanel::close() {
  chat().canShowMenu = true;
  ChatWindow::close();
}

void AllianceBattleChatPanel::read() { chat().allianceBattleChat.read(); }
