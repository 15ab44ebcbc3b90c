/*
 * Plays the voice service without microphone or network. Calls queue a status with the time it
 * falls due, and look() hands out the due ones, staying hooked to the loop's arrivals only while
 * some still wait.
 */
#include "runtime/device/VoiceSimulate.h"

#include <filesystem>
#include <fstream>

#include "runtime/Loop.h"

using Type = VoiceStatus::Type;

void VoiceSimulate::init(const std::string&, bool, bool) { answer(1000, {.type = Type::initComplete, .storage = storage_}); }

void VoiceSimulate::stopRecord() {
  constexpr int32_t milliseconds = 2224, bytes = 3584;
  const std::string filePath = storage_ + "/record.amr";
  // A folder that can't be made is no reason to throw.
  std::error_code ignored;
  std::filesystem::create_directories(storage_, ignored);
  std::ofstream(filePath, std::ios::binary) << std::string(bytes, '\0');
  answer(1000, {.type = Type::onComplete, .filePath = filePath, .voiceDuraion = milliseconds, .voiceDataLength = bytes});
}

void VoiceSimulate::uploadVoiceMessage(const std::string& filePath) {
  answer(1000, {.type = Type::onOnlyUploadVoiceMessageResp, .filePath = filePath, .voiceUrl = voiceUrl_});
}

void VoiceSimulate::playAudio(const std::string&) { answer(2000, {.type = Type::playCompletion}); }
void VoiceSimulate::stopAudio() { answer(100, {.type = Type::playCompletion}); }

void VoiceSimulate::answer(Milliseconds delay, VoiceStatus status) {
  // A delay of 1000 asked for at 5000 falls due at 6000.
  answers_.push_back({Clock::now() + delay, std::move(status)});
  Loop::arrivals().add({this, &VoiceSimulate::look});
}

void VoiceSimulate::look() {
  std::vector<Answer> due;
  // What is not yet due goes back in its old order.
  for (Answer& answer : std::exchange(answers_, {})) (answer.due > Clock::now() ? answers_ : due).push_back(std::move(answer));
  // Unhooked before the listeners run, so that an answer queued by one of them keeps its new hook.
  if (answers_.empty()) Loop::arrivals().remove({this, &VoiceSimulate::look});
  for (const Answer& answer : due) status.guarded(answer.status);
}
