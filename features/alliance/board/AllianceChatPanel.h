#pragma once
#include "features/alliance/board/AllianceChatItem.h"
#include "features/chat/input/ChatInput.h"
#include "game/list/PlayerItem.h"
#include "game/ui/ScrollScreen.h"
#include "game/ui/TabPanel.h"

class AllianceChatFriendItem : public PlayerItem {
 public:
  static constexpr Point size{258, 72};
  AllianceChatFriendItem();
  void update() override;

 private:
  Image& onLineIcon_ = add(UITools::createImage("", {.x = 6, .y = 4}));
  GameText& level_ = add(UITools::createTxt("", {.x = 3, .y = 4, .w = 40, .h = 34}, Style::note.middle().brush().level()));
  Image& peopleIcon_ = add(UITools::createImage("", {.x = 8, .y = 39}));
  GameText& peopleName_ = add(UITools::createTxt("", {.x = 46, .y = 42, .w = 140, .h = 24}, Style::note));
};

// What allies say to each other and want from each other, and who they are.
class AllianceChatPanel : public TabPanel {
 public:
  AllianceChatPanel();
  void panelRefresh() override;

 private:
  void showEntries();
  void showMembers();
  bool send(const std::string& text);

  ScrollView& entries_;
  std::map<int, Ref<AllianceChatItem>> rows_;  // by the entry's version
  ScrollScreen& members_;
  ChatPause pause_{2000};
  ChatInputItem& input_;
};
