#pragma once
#include "features/chat/input/ChatInput.h"
#include "features/chat/rows/ChatRows.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

// Two lists of lines under tabs, and the strip to write with.
class ChatWindow : public BaseWindow {
 protected:
  struct Page {
    const char* title;  // the picture of its name
    const ChatLines& lines;
    int channel;  // to which it writes
  };
  ChatWindow(const std::array<Page, 2>& pages, ChatInputItem::Voice voice);
  ChatInputItem& input() { return input_; }
  void open() override;
  void close() override;

 private:
  static constexpr Box listBox{.x = 20, .y = 118, .w = 916, .h = 431};
  void showTab(int index);
  bool send(const std::string& text);

  const std::array<Page, 2> pages_;
  GameTab& tab_ = content().add(UITools::createTab({{pages_[0].title}, {pages_[1].title}}));
  Scale9Image& ground_ =
      content().add(UITools::createScale9Image("common/window/input_bg", {.x = 15, .y = 108, .w = 926, .h = 449}));
  const std::array<Ref<ChatLinesPanel>, 2> lists_{make<ChatLinesPanel>(pages_[0].lines, listBox),
                                                  make<ChatLinesPanel>(pages_[1].lines, listBox)};
  std::array<ChatPause, 2> pauses_{ChatPause(2500), ChatPause(2500)};
  ChatInputItem& input_;
};
