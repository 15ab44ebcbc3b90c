/*
 * Keeps the latest spoken messages in memory and serves them over the realm's web port. A request
 * with a body stores a clip and answers its address; one without a body fetches a clip by its
 * number. isClip and hummed use the same addresses for chat texts.
 */
#include "standin/features/Voices.h"

#include <map>

#include "runtime/sound/Wave.h"
#include "standin/Features.h"

namespace standin {
namespace {
constexpr size_t most = 40;

struct Clips {
  static constexpr const char* part = "clips";
  std::map<uint32_t, std::string> files;  // gone with the server
  uint32_t last = 0;                      // so that an old line never speaks with another's voice
  void wire(auto& io) { io.u32(last); }
};

std::string service(const Realm& realm) { return "http://127.0.0.1:" + std::to_string(realm.webPort) + "/voice"; }

std::string keepClip(Realm& realm, std::string file) {
  Clips& clips = realm.state<Clips>();
  clips.files[++clips.last] = std::move(file);
  // The map is ordered by number, so the first is the oldest: clip 41 drives out clip 1.
  if (clips.files.size() > most) clips.files.erase(clips.files.begin());
  return service(realm) + "?clip=" + std::to_string(clips.last);
}

const std::string* find(Realm& realm, const std::string& number) {
  const auto& files = realm.state<Clips>().files;
  // Reading stops at the first character that is no digit, so a number followed by a comma and the
  // seconds, as hummed writes it, still finds its clip. Text without a number gives 0, while clips
  // are numbered from 1.
  const auto found = files.find(static_cast<uint32_t>(std::strtoul(number.c_str(), nullptr, 10)));
  return found == files.end() ? nullptr : &found->second;
}
}  // namespace

bool isClip(Realm& realm, const std::string& voiceText) {
  const std::string start = service(realm) + "?clip=";
  return voiceText.starts_with(start) && find(realm, voiceText.substr(start.size()));
}

std::string hummed(Realm& realm, int seconds) {
  return keepClip(realm, Wave::file(Wave::hum(seconds))) + "," + std::to_string(seconds);
}

void features::voices() {
  page("/voice", [](Realm& realm, const WebRequest& request) -> WebReply {
    if (!request.body.empty())
      return Wave::isOne(request.body) ? WebReply{keepClip(realm, request.body)} : WebReply{.status = 400};
    const std::string* clip = find(realm, request.value("clip"));
    return clip ? WebReply{*clip, "audio/wav"} : WebReply{.status = 404};
  });
}
}  // namespace standin
