#pragma once
#include "features/chat/input/ChatInput.h"
#include "features/chat/rows/ChatRows.h"
#include "game/ui/GameTab.h"
#include "game/window/BaseWindow.h"

// The public chat: all that is said and announced on the first tab, only what players say on the second. Both write to the world.
class ChatPanel : public BaseWindow {
 public:
  ChatPanel();

 protected:
  void open() override;
  void close() override;

 private:
  static constexpr Box listBox{.x = 20, .y = 118, .w = 916, .h = 431};
  void showTab(int index);
  bool send(const std::string& text);

  GameTab& tab_ = content().add(UITools::createTab({{"chat/label_Synthesis"}, {"chat/label_World"}}));
  Scale9Image& ground_ =
      content().add(UITools::createScale9Image("common/window/input_bg", {.x = 15, .y = 108, .w = 926, .h = 449}));
  const std::array<Ref<ChatLinesPanel>, 2> lists_{make<ChatLinesPanel>(ChatFacade::chatDataManager.synthesizeChat, listBox),
                                                  make<ChatLinesPanel>(ChatFacade::chatDataManager.worldChat, listBox)};
  std::array<ChatPause, 2> pauses_{ChatPause(2500), ChatPause(2500)};
  ChatInputItem& input_ = content().add(make<ChatInputItem>());
};
