/*
 * A Voice that answers from a list of delayed statuses, given the folder for its sample and the
 * address every upload reports.
 */
#pragma once
#include <vector>

#include "runtime/core/Time.h"
#include "runtime/device/Voice.h"

// Answers as the service would, with one sample recording that is silence.
class VoiceSimulate : public Voice {
 public:
  VoiceSimulate(std::string storage, std::string voiceUrl) : storage_(std::move(storage)), voiceUrl_(std::move(voiceUrl)) {}

  void init(const std::string&, bool, bool) override;
  void stopRecord() override;
  void uploadVoiceMessage(const std::string& filePath) override;
  void playAudio(const std::string&) override;
  void stopAudio() override;

 private:
  struct Answer {
    // A moment on Clock, not a delay.
    Milliseconds due;
    VoiceStatus status;
  };
  void answer(Milliseconds delay, VoiceStatus status);
  void look();

  const std::string storage_, voiceUrl_;
  // In the order of the calls, which need not be the order they fall due.
  std::vector<Answer> answers_;
};
