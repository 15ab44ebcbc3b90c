#pragma once
#include "features/chat/voice/ChatVoice.h"
#include "game/ui/Shown.h"
#include "game/ui/UITools.h"

// A spoken message in a row: a tap plays it or ends it.
class VoiceSystemPlayItem : public Shown<SpriteButton> {
 public:
  explicit VoiceSystemPlayItem(std::string_view msg);
  const char* kind() const override { return "VoiceSystemPlayItem"; }

 protected:
  void addedToStage() override { update(); }
  void removedFromStage() override;

 private:
  void update();
  void turn();

  const VoiceSystemRule::Clip clip_;
  Scale9Image& skin_ = add(UITools::createScale9Image("voiceSystem/VoiceBG", {.h = 36}));
  Image& wave_ = add(UITools::createImage("voiceSystem/rateStop"));
  int picture_ = 0;
};

struct VoiceSystemPanelUi {
  static constexpr float side = 350;
  Sprite& at;
  Scale9Image& ground = at.add(UITools::createScale9Image("common/window/panel_bg", {.w = side, .h = side}));
  Image& horn = at.add(UITools::createImage("voiceSystem/btn_Voice", {.x = 65, .y = 26}));
  Image& level = at.add(UITools::createImage("voiceSystem/btn_Voice2", {.x = 65, .y = 26}));
  GameText& hint = at.add(UITools::createTxt("", {.x = 25, .y = 258, .w = 300, .h = 30}, Style::body.middle()));
  GameText& cost = at.add(UITools::createTxt("(花费1", {.x = 70, .y = 298, .w = 100, .h = 30}, Style::body.end()));
  Image& diamond = at.add(UITools::createImage("common/goods/small_gold", {.x = 174, .y = 294, .w = 30, .h = 30}));
  GameText& end = at.add(UITools::createTxt(")", {.x = 208, .y = 298, .w = 20, .h = 30}, Style::body));
};

// The horn that is pressed to speak, over a veil that keeps all touches from the window. A touch beside it closes it.
class VoiceSystemPanel : public Shown<Sprite>, public WayBack {
 public:
  VoiceSystemPanel(Point window, VoiceSystemRecordManager::Receiver receiver);
  void touch(Touch& touch) override;
  bool stepBack() override { return removeFromParent(), true; }
  const char* kind() const override { return "VoiceSystemPanel"; }

 protected:
  void addedToStage() override { update(); }
  void removedFromStage() override;

 private:
  void update();
  void tick();

  const VoiceSystemRecordManager::Receiver receiver_;
  Quad& veil_ = add(make<Quad>(0.f, 0.f, 0x000000));
  Sprite& pad_ = add(make<Sprite>());
  VoiceSystemPanelUi ui_{pad_};
  int ticks_ = 0;
};
