/*
 * Records speech to files, uploads them and plays them back, by way of SDL, Sound and Http. A
 * recording runs from startRecord() to stopRecord(), which takes its samples from brought_ or from
 * the microphone. Results go through answer() into answers_, and tell() passes them to the status
 * listeners when the loop handles its arrivals.
 */
#include "runtime/device/DesktopVoice.h"

#include <SDL.h>

#include "runtime/Loop.h"
#include "runtime/core/Log.h"
#include "runtime/files/Disk.h"
#include "runtime/net/Http.h"
#include "runtime/sound/Wave.h"

using Type = VoiceStatus::Type;

namespace {
SDL_AudioDeviceID openMicrophone() {
  Sound::openDevice();
  const char* driver = SDL_GetCurrentAudioDriver();
  // SDL's dummy driver hears nothing, so it counts as no microphone; 0 is also SDL's answer when
  // opening fails.
  if (!driver || driver == std::string_view("dummy")) return 0;
  // With no callback SDL queues what it hears until heard() fetches it, and with no changes
  // allowed it converts to this format.
  const SDL_AudioSpec wanted{.freq = Wave::rate, .format = AUDIO_S16SYS, .channels = 1, .samples = 1024};
  return SDL_OpenAudioDevice(nullptr, 1, &wanted, nullptr, 0);
}
}  // namespace

void DesktopVoice::init(const std::string& appId, bool, bool) {
  appId_ = appId;
  answer({.type = Type::initComplete, .storage = storage_});
}

bool DesktopVoice::startRecord(int32_t, int32_t maxRecordTime) {
  closeMicrophone();
  began_ = Clock::now(), longest_ = maxRecordTime;
  if (!brought_.empty()) return true;
  microphone_ = openMicrophone();
  // SDL opens devices paused; this starts the capture.
  if (microphone_) SDL_PauseAudioDevice(microphone_, 0);
  return microphone_;
}

void DesktopVoice::stopRecord() {
  // Goes by the clock, not by samples: with a limit of 60000, stopping after 70000 ms still
  // reports 60000.
  const Milliseconds length = std::min(Clock::now() - began_, longest_);
  const std::string bytes = Wave::file(heard(length));
  std::string path = storage_ + "/record" + std::to_string(++recordings_) + ".amr";
  if (!Disk::write(path, bytes)) path.clear();  // what lies there was said in an earlier run
  answer({.type = Type::onComplete,
          .filePath = path,
          .voiceDuration = static_cast<int32_t>(length.count),
          .voiceDataLength = static_cast<int32_t>(bytes.size())});
}

std::vector<int16_t> DesktopVoice::heard(Milliseconds length) {
  const auto most = static_cast<size_t>(Seconds(length).count * Wave::rate);
  if (!microphone_) return {brought_.begin(), brought_.begin() + std::min(most, brought_.size())};
  std::vector<int16_t> samples(most);
  const auto room = static_cast<uint32_t>(samples.size() * sizeof(int16_t));
  // SDL returns the bytes it really had, so the vector shrinks to the samples heard, which may be
  // fewer than the clock suggests.
  samples.resize(SDL_DequeueAudio(microphone_, samples.data(), room) / sizeof(int16_t));
  closeMicrophone();
  return samples;
}

void DesktopVoice::closeMicrophone() {
  // The id is zeroed as the device closes, so a second call does nothing.
  if (microphone_) SDL_CloseAudioDevice(std::exchange(microphone_, 0));
}

void DesktopVoice::uploadVoiceMessage(const std::string& filePath) {
  const auto done = [this, filePath](const std::string& address) {
    // An empty address stands for a missing clip or a failed request; like any reply that is no
    // web address, it gives resultCode 1.
    const bool isStored = Http::isWebAddress(address);
    answer({.type = Type::onOnlyUploadVoiceMessageResp,
            .filePath = filePath,
            .voiceUrl = isStored ? address : "",
            .resultCode = isStored ? 0 : 1});
  };
  const std::optional<std::string> clip = Disk::find(filePath);
  if (!clip) return done("");
  Http::send({.url = service_ + "?app=" + Http::escape(appId_),
              .body = clip,
              .done = {this, done},
              .failed = {this, [done](const HttpFailure&) { done(""); }},
              .most = 1000});
}

void DesktopVoice::playAudio(const std::string& filePath) {
  if (sound_) sound_->stop();
  Sound::openDevice();
  try {
    sound_ = make<Sound>(Sound::decodeWhole(Disk::read(filePath)));
    sound_->play({this, &DesktopVoice::ended});
  } catch (const std::exception& error) {
    Log::warn(filePath + ": " + error.what());
    // A clip that can't be read or decoded still reports its end, so nobody waits for it.
    ended();
  }
}

void DesktopVoice::stopAudio() {
  if (sound_) sound_->stop();
  ended();
}

// In a later turn of the loop, as from a service.
void DesktopVoice::answer(VoiceStatus status) {
  answers_.push_back(std::move(status));
  Loop::arrivals().add({this, &DesktopVoice::tell});
}

void DesktopVoice::tell() {
  Loop::arrivals().remove({this, &DesktopVoice::tell});
  // The queue is emptied and the hook removed before the listeners run: one that causes a new
  // answer adds both again undisturbed.
  for (const VoiceStatus& answer : std::exchange(answers_, {})) status.guarded(answer);
}
