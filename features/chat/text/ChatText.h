#pragma once
#include <optional>

#include "features/chat/text/Faces.h"
#include "game/protocol/Message.h"
#include "game/ui/UITools.h"

// What a tap on a word leads to: a player, a kind of item, or the very item that somebody has shown.
struct ChatLink {
  PlayerId player = {};
  int32_t baseId = 0;
  std::string showId = {};
};

// A line as html, with what its <a>s count and the faces in their places.
struct ChatMarkup {
  Html html;
  std::vector<ChatLink> links = {};
  std::vector<int> faces = {};
};

namespace ChatTextParse {
ChatMarkup typed(std::string_view text);    // by a player: his words never change how a line looks
ChatMarkup written(std::string_view text);  // by a player to another: it keeps its blanks and braces
ChatMarkup notice(std::string_view text);
std::optional<ChatMarkup> show(std::string_view text);  // "{show,12,30001}"; nothing when it names no known item
}  // namespace ChatTextParse

// A line's words with their faces; links tell where they were tapped.
class ChatText : public Sprite {
 public:
  struct Look {
    uint32_t color = ColorUtils::WHITE;
    float width = 680, size = 26;
    std::string skin = "chat";  // the atlas with the faces
  };
  ChatText(const ChatMarkup& markup, const Look& look);
  Action<const ChatLink&, Point> onLink;  // the point is the stage's

  float baseline() const { return text_.layout().lines().front().baseline(); }  // of its first line: a face makes that higher
  void touch(Touch& touch) override;
  const char* kind() const override { return "ChatText"; }

 private:
  void addFaces(const std::vector<int>& faces, const Look& look);

  const std::vector<ChatLink> links_;
  GameText& text_;
};
