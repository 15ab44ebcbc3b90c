#pragma once
#include <string>
#include <vector>

#include "runtime/core/Listeners.h"

struct VoiceStatus {
  enum class Type { initComplete, onComplete, onOnlyUploadVoiceMessageResp, playCompletion } type;
  std::string storage;                             // initComplete: the folder of the voice files
  std::string filePath;                            // onComplete, and again after its upload: the recording
  int32_t voiceDuration = 0, voiceDataLength = 0;  // its milliseconds and bytes
  std::string voiceUrl;                            // onOnlyUploadVoiceMessageResp: where others find it
  int32_t resultCode = 0;                          // 0: uploaded
};

// The service that records, uploads and plays voice messages; this one is missing and does nothing. Every call but
// startRecord() is answered by a status, later.
class Voice : public Object {
 public:
  Listeners<const VoiceStatus&> status;

  virtual void init(const std::string& /*appId*/, bool /*isTest*/, bool /*hasVideo*/) {}
  virtual bool startRecord(int32_t /*minRecordTime*/ = 1000, int32_t /*maxRecordTime*/ = 60000) {  // milliseconds
    return false;  // nothing hears the player here
  }
  virtual void stopRecord() {}
  virtual void uploadVoiceMessage(const std::string& /*filePath*/) {}
  virtual void playAudio(const std::string& /*filePath*/) {}
  virtual void stopAudio() {}
  virtual void bring(std::vector<int16_t> /*speech*/) {}  // to be recorded instead of what a microphone hears
};
