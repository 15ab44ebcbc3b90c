#include <gtest/gtest.h>
#include <unistd.h>

#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "game/platform/PlatformConsts.h"
#include "game/platform/SdkFacade.h"
#include "runtime/Loop.h"
#include "runtime/device/DesktopToolkit.h"

TEST(Platform, LeadsTheLauncherFromTheSplashToTheStart) {
  const std::filesystem::path memory = std::filesystem::temp_directory_path() / ("toolkit" + std::to_string(getpid()));
  const Ref<Toolkit> none = std::exchange(
      Extensions::toolkit, make<DesktopToolkit>(Toolkit::Start{.hotswapUrl = "http://u/", .platform = "uc_android"}, memory));
  static std::string road;
  GameEntry::entryInit = [] {
    road += "init(" + GameEntry::resVerUrl + GameEntry::resPlat + "," + PlatformConsts::platform + "," +
            PlatformConsts::platformMedia + ") ";
    SdkFacade::sdkCalls->startInit();
  };
  GameEntry::entryStart = [] { road += "start"; };

  AneFace::init();
  AneFace::splash();
  EXPECT_EQ(PlatformConsts::platform, "dev") << "answers come in later turns";
  for (int i = 0; i < 3; ++i) Loop::turn();
  EXPECT_EQ(road, "init(http://u/,uc_android,dev) start");

  EXPECT_EQ(AneFace::getDeviceId().size(), 32);
  EXPECT_EQ(DesktopToolkit({}, memory).getDeviceInfo().deviceId, AneFace::getDeviceId()) << "the same at the next start";
  Extensions::toolkit = none;
  PlatformConsts::platform = "dev";
  std::filesystem::remove(memory);
}
