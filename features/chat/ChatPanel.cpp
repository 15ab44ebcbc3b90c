#include "features/chat/ChatPanel.h"

ChatPanel::ChatPanel()
    : ChatWindow({Page{"chat/label_Synthesis", ChatFacade::dataManager.synthesizeChat, ChatChannel::WORLD},
                  Page{"chat/label_World", ChatFacade::dataManager.worldChat, ChatChannel::WORLD}},
                 ChatInputItem::Spoken) {
  setTitleImage("chat/title_chat");
  input().receiver = [] { return [](const std::string& voice) { VoiceSystemFacade::send9905(ChatChannel::WORLD, voice); }; };
}
