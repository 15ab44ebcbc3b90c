#include "features/chat/voice/ChatVoice.h"

#include "game/core/App.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/platform/GameEntry.h"
#include "game/protocol/Chat.h"
#include "game/socket/GameSocketManager.h"
#include "game/tables/Texts.h"
#include "game/ui/Message.h"
#include "runtime/device/Extensions.h"
#include "runtime/net/Http.h"

namespace {
constexpr int shortest = 2000;  // milliseconds: a slip of the finger
constexpr Milliseconds longestUpload = 15000;
constexpr const char* noticeWord = "主公，您的安装包不支持语音读取，请到官网下载1.1.5版本以上最新的游戏安装包。";

std::string setting(const char* name) { return GameEntry::SETTINGS.document_element().child(name).text().get(); }

void heard(const VoiceStatus& status) {
  switch (status.type) {
    case VoiceStatus::Type::initComplete: VoiceSystemFacade::playManager.path = status.storage; break;
    case VoiceStatus::Type::onComplete: VoiceSystemFacade::recordManager.recorded(status); break;
    case VoiceStatus::Type::onOnlyUploadVoiceMessageResp: VoiceSystemFacade::recordManager.uploaded(status); break;
    case VoiceStatus::Type::playCompletion: VoiceSystemFacade::playManager.completed(); break;
  }
}
}  // namespace

bool VoiceSystemRule::isVoice(std::string_view msg) { return msg.find("http://") != msg.npos; }

VoiceSystemRule::Clip VoiceSystemRule::voiceMsgParse(std::string_view msg) {
  const size_t comma = std::min(msg.find(','), msg.size());
  return {std::string(msg.substr(0, comma)), std::clamp(toNumber(msg.substr(std::min(comma + 1, msg.size()))), 0, 60)};
}

bool VoiceSystemRule::isOurs(const std::string& address) { return Http::isWithin(address, setting("voice")); }

void VoiceSystemRecordManager::setState(State state) {
  if (std::exchange(state_, state) != state) App::gameBus.sendMsg(VoiceSystemMsg::UP_VOICE);
}

void VoiceSystemRecordManager::press(Receiver receiver) {
  if (state_ != IDLE) return;
  if (GameManager::playerVo->goldNum < 1) return Message::show("主公，您钻石不足，无法发送语音");
  if (!Extensions::voice->startRecord()) return Message::show(noticeWord);
  receiver_ = std::move(receiver);
  setState(RECORDING);
}

void VoiceSystemRecordManager::release() {
  if (state_ != RECORDING) return;
  App::timer.doOnce(longestUpload, {this, &VoiceSystemRecordManager::gaveUp});
  Extensions::voice->stopRecord();
  setState(UPLOADING);
}

void VoiceSystemRecordManager::drop() {
  if (state_ != RECORDING) return;
  ++dropped_;
  Extensions::voice->stopRecord();
  setState(IDLE);
}

void VoiceSystemRecordManager::recorded(const VoiceStatus& status) {
  if (dropped_) return void(--dropped_);
  if (state_ != UPLOADING) return;
  if (!status.voiceDataLength || status.voiceDuration <= shortest) return end("录音时间太短");
  file_ = status.filePath;
  seconds_ = status.voiceDuration / 1000;
  Extensions::voice->uploadVoiceMessage(file_);
}

void VoiceSystemRecordManager::uploaded(const VoiceStatus& status) {
  if (state_ != UPLOADING || status.filePath != file_) return;
  const std::string& url = status.voiceUrl;
  const bool canBeHeard = VoiceSystemRule::isVoice(url) && VoiceSystemRule::isOurs(url);
  if (status.resultCode || !canBeHeard) return gaveUp();
  VoiceSystemFacade::playManager.keep(url, file_);
  const Receiver receiver = receiver_;
  end();
  Message::show("语音发送成功", 1);
  receiver(url + "," + std::to_string(seconds_));
}

void VoiceSystemRecordManager::end(const char* told) {
  App::timer.clearTimer({this, &VoiceSystemRecordManager::gaveUp});
  Message::show(told);
  file_.clear(), receiver_ = nullptr;
  setState(IDLE);
}

void VoiceSystemRecordManager::dispose() {
  drop();
  if (state_ != IDLE) end();
}

void VoiceSystemFacade::send9905(int channel, const std::string& voiceText) {
  App::socket.send(P9905{.channel = static_cast<uint32_t>(channel), .msg = voiceText});
}

void VoiceSystemFacade::init() {
  Extensions::voice->status.add(&heard);
  App::gameBus.registerMsg(GameEvent::DEACTIVATE, {&recordManager, &VoiceSystemRecordManager::drop});
  Extensions::voice->init(setting("voiceApp"), true, false);
}
