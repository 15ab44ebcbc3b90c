#include "features/chat/voice/VoiceViews.h"

#include "game/core/App.h"
#include "runtime/core/Random.h"

namespace {
constexpr Milliseconds pictureTime = 600, levelTime = 200;
constexpr float padSide = VoiceSystemPanelUi::side;

float widthOf(int seconds) { return 100 + 20 * static_cast<float>(std::clamp((seconds - 1) / 10, 0, 5)); }
VoiceSystemPlayManager& player() { return VoiceSystemFacade::playManager; }
VoiceSystemRecordManager& recorder() { return VoiceSystemFacade::recordManager; }
}  // namespace

VoiceSystemPlayItem::VoiceSystemPlayItem(std::string_view msg) : clip_(VoiceSystemRule::voiceMsgParse(msg)) {
  const float width = widthOf(clip_.seconds);
  skin_.setWidth(width);
  wave_.moveTo(10, (skin_.height() - wave_.height()) / 2);
  add(UITools::createTxt(std::to_string(clip_.seconds) + "''", {.x = width + 5, .y = 3, .w = 60, .h = 30}, Style::name))
      .setTouchable(true);
  onClick = [this](const ButtonEvent& event) {
    if (!event.hasDrag) player().touch(clip_.address);
  };
  hearWhileShown(VoiceSystemMsg::PLAY_COMPLETE, {this, &VoiceSystemPlayItem::update});
}

void VoiceSystemPlayItem::update() {
  const bool plays = player().isPlaying(clip_.address);
  App::timer.clearTimer({this, &VoiceSystemPlayItem::turn});
  if (plays) App::timer.doLoop(pictureTime, {this, &VoiceSystemPlayItem::turn});
  picture_ = 0;
  UITools::setTexture(wave_, plays ? "voiceSystem/rate1" : "voiceSystem/rateStop");
  wave_.setName(plays ? "voiceSystem/rate1" : "voiceSystem/rateStop");
}

void VoiceSystemPlayItem::turn() {
  picture_ = (picture_ + 1) % 3;
  UITools::setTexture(wave_, "voiceSystem/rate" + std::to_string(picture_ + 1));
}

void VoiceSystemPlayItem::removedFromStage() { App::timer.clearTimer({this, &VoiceSystemPlayItem::turn}); }

VoiceSystemPanel::VoiceSystemPanel(Point window, VoiceSystemRecordManager::Receiver receiver) : receiver_(std::move(receiver)) {
  veil_.setSize(window.x, window.y);
  veil_.setAlpha(0.7f);
  pad_.moveTo((window.x - padSide) / 2, (window.y - padSide) / 2);
  hearWhileShown(VoiceSystemMsg::UP_VOICE, {this, &VoiceSystemPanel::update});
}

void VoiceSystemPanel::touch(Touch& touch) {
  const bool onPad = Rect{0, 0, padSide, padSide}.contains(touch.in(pad_));
  if (touch.phase == Touch::Began) onPad ? recorder().press(receiver_) : removeFromParent();
  if (touch.phase == Touch::Ended) touch.dragged ? recorder().drop() : recorder().release();
}

void VoiceSystemPanel::update() {
  const auto state = recorder().state();
  ticks_ = 0;
  ui_.level.setVisible(state == VoiceSystemRecordManager::RECORDING);
  App::timer.clearTimer({this, &VoiceSystemPanel::tick});
  if (state != VoiceSystemRecordManager::IDLE) App::timer.doLoop(levelTime, {this, &VoiceSystemPanel::tick});
  ui_.hint.setText(state == VoiceSystemRecordManager::UPLOADING ? "正在上传语音中" : "点击话筒开始录音");
  ui_.hint.setColour(ColorUtils::WHITE);
  if (state == VoiceSystemRecordManager::RECORDING) tick();
}

// The horn fills with light as one speaks; how loud it is, the service doesn't tell.
void VoiceSystemPanel::tick() {
  ++ticks_;
  if (recorder().state() == VoiceSystemRecordManager::UPLOADING)
    return ui_.hint.setText("正在上传语音中" + std::string(1 + ticks_ % 3, '.'));
  const float high = ui_.level.height() * static_cast<float>(Random::between(0.3, 1));
  ui_.level.setClip(Rect{0, ui_.level.area().h - high, ui_.level.area().w, high});
  ui_.hint.setText("松开手指停止录音");
  ui_.hint.setColour(0x33FF33);
}

void VoiceSystemPanel::removedFromStage() {
  App::timer.clearTimer({this, &VoiceSystemPanel::tick});
  recorder().drop();
}
