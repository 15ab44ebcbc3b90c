#include "features/login/GameCentre.h"

#include "game/core/GameManager.h"
#include "game/platform/PlatformConsts.h"
#include "runtime/net/Http.h"

std::string GameCentre::url(const std::string& page) {
  const std::string address = (ip.find("://") == std::string::npos ? "http://" : "") + ip + ":" + port;
  return address + "/" + page + "?platform=" + Http::escape(GameManager::systemVo.platform()) +
         "&media=" + Http::escape(PlatformConsts::platformMedia);
}
