#pragma once
#include <functional>
#include <string>
#include <string_view>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "runtime/core/Time.h"

struct VoiceStatus;

// A spoken message travels as a line of text: the clip's address, a comma, its whole seconds.
namespace VoiceSystemRule {
struct Clip {
  std::string address;
  int seconds = 0;
};
bool isVoice(std::string_view msg);
Clip voiceMsgParse(std::string_view msg);
bool isOurs(const std::string& address);  // kept by the voice service: nothing else is fetched, whoever has written it
}  // namespace VoiceSystemRule

namespace VoiceSystemMsg {
inline constexpr Msg<> UP_VOICE{"VoiceSystemupVoice"};            // the recorder does something else than before
inline constexpr Msg<> PLAY_COMPLETE{"VoiceSystemplayComplete"};  // another clip is heard, or none
}  // namespace VoiceSystemMsg

// What the player says, until it has reached the others. One at a time.
class VoiceSystemRecordManager : public IDataManager {
 public:
  using Receiver = std::function<void(const std::string& voiceText)>;
  enum State { IDLE, RECORDING, UPLOADING };
  State state() const { return state_; }

  void press(Receiver receiver);  // whoever is meant when it begins gets it
  void release();
  void drop();  // nobody gets what is being said
  void dispose() override;

  void recorded(const VoiceStatus& status);
  void uploaded(const VoiceStatus& status);

 private:
  void setState(State state);
  void end(const char* told = "");
  void gaveUp() { end("语音上传失败"); }

  State state_ = IDLE;
  Receiver receiver_;
  std::string file_;  // being uploaded
  int seconds_ = 0;
  int dropped_ = 0;  // recordings that will still be reported
};

// What the player hears. A clip is fetched at the first tap and heard at the next.
class VoiceSystemPlayManager : public IDataManager {
 public:
  void touch(const std::string& address);  // plays it, or ends it
  void stop();
  bool isPlaying(std::string_view address) const { return !playing_.empty() && playing_ == address; }
  void dispose() override { stop(); }

  void keep(const std::string& address, const std::string& clip);  // so that it needn't be fetched
  void completed();
  std::string path;  // the folder of the clips, once the service has told it

 private:
  std::string pathOf(const std::string& address) const;
  void load(const std::string& address);
  void setPlaying(const std::string& address);
  void makeRoom() const;

  std::string playing_, loading_;
  int stopped_ = 0;  // those also report their end
};

struct VoiceSystemFacade {
  static void init();
  static inline VoiceSystemRecordManager recordManager;
  static inline VoiceSystemPlayManager playManager;
  static void send9905(int channel, const std::string& voiceText);
};
