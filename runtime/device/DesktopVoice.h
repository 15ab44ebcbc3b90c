/*
 * A Voice on real sound devices, with at most one open microphone and one current sound; statuses
 * wait in a queue, so callers hear of results only after their call has returned.
 */
#pragma once
#include <SDL_audio.h>

#include <vector>

#include "runtime/core/Time.h"
#include "runtime/device/Voice.h"
#include "runtime/sound/Sound.h"

// `service` is where clips are left for others, in one request each that is answered by the clip's address.
class DesktopVoice : public Voice {
 public:
  DesktopVoice(std::string storage, std::string service) : storage_(std::move(storage)), service_(std::move(service)) {}
  ~DesktopVoice() override { closeMicrophone(); }

  void init(const std::string& appId, bool, bool) override;
  bool startRecord(int32_t minRecordTime, int32_t maxRecordTime) override;
  void stopRecord() override;
  void uploadVoiceMessage(const std::string& filePath) override;
  void playAudio(const std::string& filePath) override;
  void stopAudio() override;
  // Not used up by a recording: it replaces the microphone each time until an empty vector is
  // brought.
  void bring(std::vector<int16_t> speech) override { brought_ = std::move(speech); }

 private:
  void answer(VoiceStatus status);
  void tell();
  std::vector<int16_t> heard(Milliseconds length);
  void closeMicrophone();
  void ended() { answer({.type = VoiceStatus::Type::playCompletion}); }

  const std::string storage_, service_;
  std::string appId_;
  std::vector<VoiceStatus> answers_;
  std::vector<int16_t> brought_;
  // 0 while none is open.
  SDL_AudioDeviceID microphone_ = 0;
  // The clock at startRecord(), and the longest length that recording may report.
  Milliseconds began_, longest_;
  // Numbers the files of this run, from record1.amr on.
  int recordings_ = 0;
  Ref<Sound> sound_;
};
