#pragma once
#include <functional>

#include "features/chat/input/ChatPickers.h"
#include "features/chat/voice/ChatVoice.h"
#include "game/core/App.h"

// The strip to write and speak with, along the lower edge of a window of the usual size. The pictures are those of the atlas
// `skin`; the windows that hold one also load "voiceSystem".
//
//   input.onSend = [this](const std::string& text) { return talk(text); };  // false: it wasn't sent, and so stays
//   input.receiver = [] { return [](const std::string& voice) { VoiceSystemFacade::send9905(ChatChannel::WORLD, voice); }; };
class ChatInputItem : public Sprite {
 public:
  static constexpr Point window{956, 636};
  enum Voice { Spoken, Mute };
  explicit ChatInputItem(const std::string& skin = "chat", Voice voice = Spoken);

  std::function<bool(const std::string& text)> onSend;
  // To whom the player will speak; nobody when he can't, which he has been told.
  std::function<VoiceSystemRecordManager::Receiver()> receiver;
  const char* kind() const override { return "ChatInputItem"; }

 private:
  void send();
  void record();
  void showPicker(ChatPicker& picker, float x);

  Scale9Image& ground_ = add(UITools::createScale9Image("common/window/input_bg", {.x = 84, .y = 565, .w = 631, .h = 56}));
  TextInput& text_ = add(UITools::createTxtInput("", {.x = 98, .y = 571, .w = 524, .h = 44}, Style::name.sized(26)));
  const Ref<FaceVIew> faces_;
  const Ref<QuickView> phrases_;
};

// Whoever has just spoken waits a moment.
class ChatPause {
 public:
  explicit ChatPause(Milliseconds length) : length_(length) {}
  bool take();  // false: too early, which the player is told

 private:
  Milliseconds length_, over_ = 0;
};
