/*
 * Declares the board's tab and the row for one member. The tab owns the entries' rows and keeps
 * them between refreshes, while the members' rows belong to a list that fills them through
 * update(). Positions are derived from two boxes, one for each side.
 */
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
  // The pictures start empty, since update() chooses them by presence and post each time the row
  // gets its data.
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

  // Moving a box moves its ground and what lies on it: the entries start at 17 + 12 = 29 across
  // and 112 + 8 = 120 down.
  static constexpr Box left{.x = 17, .y = 112, .w = 650, .h = 444}, right{.x = 671, .y = 112, .w = 270, .h = 444};
  Scale9Image& entriesGround_ = add(UITools::createScale9Image("common/window/input_bg", left));
  ScrollView& entries_ =
      add(UITools::createScroll({.x = left.x + 12, .y = left.y + 8, .w = left.w - 18, .h = left.h - 16},
                                {.gap = 12, .bar = true, .none = "盟友的留言与求援都在这里", .sign = "alliance/tattoo_bg"}));
  // Holds just the rows now listed; showEntries() replaces the map as a whole.
  std::map<int, Ref<AllianceChatItem>> rows_;  // by the entry's version
  Scale9Image& membersGround_ = add(UITools::createScale9Image("common/window/input_bg", right));
  ScrollScreen& members_ = add(UITools::createList<AllianceChatFriendItem>(
      {.x = right.x + 6, .y = right.y + 46, .w = 258, .h = right.h - 54}, {.gap = 4}));
  // Taken by send() for typed text; the voice receiver doesn't consult it.
  ChatPause pause_{2000};
  ChatInputItem& input_ = add(make<ChatInputItem>("alliance"));
};
