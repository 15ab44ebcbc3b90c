#include "features/chat/window/ChatWindow.h"

ChatWindow::ChatWindow(const std::array<Page, 2>& pages, ChatInputItem::Voice voice)
    : BaseWindow({.close = true}), pages_(pages), input_(content().add(make<ChatInputItem>("chat", voice))) {
  tab_.onChange = [this](int index) { showTab(index); };
  input_.onSend = [this](const std::string& text) { return send(text); };
}

void ChatWindow::open() { tab_.setIndex(openData().isNumber() ? std::clamp(openData().to<int>(), 0, 1) : 0); }

void ChatWindow::close() {
  VoiceSystemFacade::playManager.stop();
  BaseWindow::close();
}

void ChatWindow::showTab(int index) {
  for (const auto& list : lists_) list->removeFromParent();
  content().addBelow(lists_[static_cast<size_t>(index)], input_);
}

bool ChatWindow::send(const std::string& text) {
  const auto page = static_cast<size_t>(tab_.index());
  if (!pauses_[page].take()) return false;
  ChatFacade::say(pages_[page].channel, text);
  return true;
}
