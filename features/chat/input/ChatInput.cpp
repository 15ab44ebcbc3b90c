#include "features/chat/input/ChatInput.h"

#include <strings.h>

#include "features/chat/Chat.h"
#include "features/chat/voice/VoiceViews.h"
#include "game/core/StringTool.h"
#include "game/platform/GameEntry.h"
#include "game/protocol/Chat.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

namespace {
constexpr size_t longest = 50;  // Chinese characters; of others two are one

bool isTooLong(const std::string& text) {
  if (StringTool::getStringBytesLength(text) / 2 <= longest) return false;
  Message::show("主公，您输入的字数超过上限，请重新尝试！");
  return true;
}

// Testers type orders to the server, and "task" to get out of the guide's way.
bool isOrder(const std::string& text) {
  if (!GameEntry::HOST_XML.document_element().child("showLog").text().as_int()) return false;
  const std::string word = text.substr(0, 4);
  if (strcasecmp(word.c_str(), "task") == 0) return WindowManager::closeWindow(WindowName::CHAT_PANEL), true;
  if (strcasecmp(word.c_str(), "CMD ") != 0) return false;
  App::socket.send(P9900{.cmd = text.substr(4)});
  return true;
}
}  // namespace

ChatInputItem::ChatInputItem(const std::string& skin, Voice voice)
    : faces_(make<FaceVIew>(skin)), phrases_(make<QuickView>(skin)) {
  const auto button = [&](const std::string& picture, float x, float y) -> BitmapButton& {
    return add(UITools::createBitmapButton(picture, {.x = x, .y = y}));
  };
  if (voice == Spoken) {
    button("voiceSystem/btn_VoiceC", 15, 561).onClick = [this] { record(); };
  } else {  // the text takes its room
    ground_.setX(15), ground_.setWidth(700);
    text_.setX(29), text_.setWidth(593);
  }
  button(skin + "/btn_Face", 644, 562).onClick = [this] { showPicker(*faces_, 615); };
  button(skin + "/btn_Faster", 722, 565).onClick = [this] { showPicker(*phrases_, 174); };
  button(skin + "/btn_Send", 832, 565).onClick = [this] { send(); };
  text_.onEnter = [this] { send(); };
  faces_->onPick = [this](const std::string& tag) { text_.setText(text_.text() + tag); };
  phrases_->onPick = [this](const std::string& phrase) { text_.setText(phrase); };
}

void ChatInputItem::send() {
  const std::string text = text_.text();
  if (StringTool::isBlank(text) || isTooLong(text) || isOrder(text) || !onSend || !onSend(text)) return;
  text_.setText("");
}

void ChatInputItem::record() {
  text_.blur();
  if (const auto to = receiver ? receiver() : nullptr) add(make<VoiceSystemPanel>(window, to));
}

void ChatInputItem::showPicker(ChatPicker& picker, float x) {
  picker.moveTo(x, 555 - picker.area().h);
  add(Ref(&picker));
}

bool ChatPause::take() {
  if (Clock::now() < over_) return Message::show("您说话过于频繁，请稍候发送！"), false;
  over_ = Clock::now() + length_;
  return true;
}
