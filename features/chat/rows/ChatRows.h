#pragma once
#include <functional>

#include "features/chat/Chat.h"
#include "features/chat/text/ChatText.h"
#include "game/ui/ScrollView.h"
#include "game/ui/TabPanel.h"

// Lines of any height one below the other, known by their numbers; the newest comes into view, unless the player is moving them.
//   rows.update(numbers, [&](int number) { return make<FriendChatItem>(lines.at(number)); });
class ChatScroll : public ScrollView {
 public:
  using Maker = std::function<Ref<DisplayObject>(int number)>;
  ChatScroll(float w, float h, Gap gap = 5, std::string_view none = {}, std::string_view sign = "")
      : ScrollView(w, h, {.gap = gap, .bar = true, .none = none, .sign = sign}) {}
  void update(const std::vector<int>& numbers, const Maker& make);  // rising; makes what is new, drops what has gone

 private:
  std::map<int, Ref<DisplayObject>> rows_;
};

// A line of the public chat: 【name】 with the speaker's badge, and what he says, shows or has spoken.
class ChatItem : public Shown<Sprite> {
 public:
  ChatItem(const ChatVo& vo, float width);
  const char* kind() const override { return "ChatItem"; }

 private:
  struct Kind {
    std::string label;
    uint32_t color = ColorUtils::WHITE;
  };
  static Kind kindOf(const ChatVo& vo);
  float addName(const ChatVo& vo, const Kind& kind);
  void addWords(const ChatVo& vo, const Kind& kind, float x, float width);
  void addText(const ChatMarkup& markup, uint32_t color, float x, float width);
  void follow(const ChatLink& link, Point stage);
  void showGoods(const std::string& showId);

  Sprite& head_ = add(make<Sprite>());
  std::string asked_;  // the shown item whose details are on their way
  Point tapped_;
};

// One of the store's lists in a window: the world's, the combined one, the alliance war's.
class ChatLinesPanel : public TabPanel {
 public:
  ChatLinesPanel(const ChatLines& lines, const Box& box);
  void panelRefresh() override;

 protected:
  void addedToStage() override { panelRefresh(); }

 private:
  const ChatLines& lines_;
  ChatScroll& rows_;
};
