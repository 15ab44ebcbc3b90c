#include "features/chat/ChatPanel.h"

ChatPanel::ChatPanel() : BaseWindow({.close = true}) {
  setTitleImage("chat/title_chat");
  tab_.onChange = [this](int index) { showTab(index); };
  input_.onSend = [this](const std::string& text) { return send(text); };
  input_.receiver = [] { return [](const std::string& voice) { VoiceSystemFacade::send9905(ChatChannel::WORLD, voice); }; };
}

void ChatPanel::open() { tab_.setIndex(openData().isNumber() ? std::clamp(openData().to<int>(), 0, 1) : 0); }

void ChatPanel::close() {
  VoiceSystemFacade::playManager.stop();
  BaseWindow::close();
}

void ChatPanel::showTab(int index) {
  for (const auto& list : lists_) list->removeFromParent();
  content().addBelow(lists_[static_cast<size_t>(index)], input_);
}

bool ChatPanel::send(const std::string& text) {
  if (!pauses_[static_cast<size_t>(tab_.index())].take()) return false;
  ChatRequest::sendMessage(ChatChannel::WORLD, text);
  return true;
}
