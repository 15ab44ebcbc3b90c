/*
 * Connects the toolkit's callbacks to the start of the client. The toolkit's answer to init fills
 * in the update address and the platform ids, and the end of the splash leads to the check for a
 * newer application. When that is skipped, GameEntry::entryInit goes on.
 */
#include "game/platform/AneFace.h"

#include "game/platform/GameEntry.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/SdkFacade.h"
#include "runtime/Loop.h"
#include "runtime/core/Time.h"

namespace {
void initOver(const Toolkit::Start& start) {
  const auto take = [](std::string& own, const std::optional<std::string>& given) {
    // What the device leaves out keeps its default; an empty string that it does give replaces it.
    if (given) own = *given;
  };
  take(GameEntry::resVerUrl, start.hotswapUrl);
  take(GameEntry::resPlat, start.resPlat);
  take(PlatformConsts::platform, start.platform);
  take(PlatformConsts::platformMedia, start.platformMedia);
  AneFace::logcat(">>KV 初始化返回resVerUrl: " + GameEntry::resVerUrl + " resPlat:" + GameEntry::resPlat +
                  " Platform:" + PlatformConsts::platform + " platformMedia:" + PlatformConsts::platformMedia);
}

void skipUpdate() {
  AneFace::logcat(">>KV SkipUpdate");
  GameEntry::entryInit();
}

void toolExit() {
  Loop::quit();
  SdkFacade::sdkCalls->exitEx();
}
}  // namespace

void AneFace::init() {
  Toolkit& toolkit = *Extensions::toolkit;
  toolkit.initOver = initOver;
  toolkit.splashClose = apkCheckUpdate;
  toolkit.skipUpdate = skipUpdate;
  toolkit.toolExit = toolExit;
  // Last, so that every callback is in place when the toolkit first answers.
  toolkit.init(PlatformConsts::platform, PlatformConsts::platformMedia);
}

void AneFace::logStep(const std::string& step) { logcat(std::to_string(static_cast<int>(Clock::now().count)) + " ms: " + step); }
