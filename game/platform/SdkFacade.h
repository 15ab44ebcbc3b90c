#pragma once
#include "game/platform/IPlatformSdkCalls.h"

struct SdkFacade {
  static inline const Ref<IPlatformSdkCalls> sdkCalls = make<ConcretePlatformSdkCalls>();
  static inline std::string sdkArgs;  // what the login reply says to the SDK
};
