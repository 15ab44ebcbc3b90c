#include "features/chat/voice/ChatVoice.h"
#include "game/core/App.h"
#include "game/sound/GameSoundManager.h"
#include "game/ui/Message.h"
#include "runtime/data/Md5.h"
#include "runtime/device/Extensions.h"
#include "runtime/files/Disk.h"
#include "runtime/net/Http.h"
#include "runtime/sound/Wave.h"

namespace fs = std::filesystem;

namespace {
constexpr size_t largestClip = 2 << 20, mostClips = 100;
constexpr const char* lost = "主公，该语音年代久远已经无法读取了。";
}  // namespace

std::string VoiceSystemPlayManager::pathOf(const std::string& address) const { return path + "/" + md5(address) + ".amr"; }

void VoiceSystemPlayManager::touch(const std::string& address) {
  if (isPlaying(address)) return stop();
  if (path.empty() || !VoiceSystemRule::isOurs(address)) return Message::show(lost);
  if (!Wave::isOne(Disk::find(pathOf(address)).value_or(""))) return load(address);
  stop();
  Extensions::voice->playAudio(pathOf(address));
  setPlaying(address);
}

void VoiceSystemPlayManager::stop() {
  if (playing_.empty()) return;
  ++stopped_;
  Extensions::voice->stopAudio();
  setPlaying("");
}

void VoiceSystemPlayManager::completed() { stopped_ ? void(--stopped_) : setPlaying(""); }

void VoiceSystemPlayManager::setPlaying(const std::string& address) {
  playing_ = address;
  GameSoundManager::getInstance().setVolume(address.empty() ? 1 : 0.5);
  App::gameBus.sendMsg(VoiceSystemMsg::PLAY_COMPLETE);
}

void VoiceSystemPlayManager::load(const std::string& address) {
  if (loading_ == address) return;
  loading_ = address;
  const auto ended = [this, address] {
    if (loading_ == address) loading_.clear();
  };
  const auto came = [this, address, ended](const std::string& bytes) {
    ended();
    if (!Wave::isOne(bytes) || !Disk::write(pathOf(address), bytes)) return Message::show(lost);
    makeRoom();
  };
  const auto failed = [ended](const HttpFailure&) { ended(), Message::show(lost); };
  Http::send({.url = address, .done = {this, came}, .failed = {this, failed}, .most = largestClip});
}

void VoiceSystemPlayManager::keep(const std::string& address, const std::string& clip) {
  std::error_code fault;
  if (!path.empty()) fs::rename(clip, pathOf(address), fault);
  makeRoom();
}

// The oldest go first.
void VoiceSystemPlayManager::makeRoom() const {
  std::vector<std::pair<fs::file_time_type, fs::path>> clips;
  std::error_code fault;
  for (const fs::directory_entry& file : fs::directory_iterator(path, fault))
    clips.emplace_back(file.last_write_time(fault), file);
  if (clips.size() <= mostClips) return;
  std::ranges::sort(clips);
  for (size_t i = 0; i < clips.size() - mostClips; ++i) fs::remove(clips[i].second, fault);
}
