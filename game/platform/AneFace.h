#pragma once
#include "runtime/device/Extensions.h"

// The device, as every part of the client reaches it.
namespace AneFace {
void init();  // once, before the splash: from then on the toolkit drives the start

inline void logcat(const std::string& text) { Extensions::toolkit->logcat(text); }  // never an account, a password or a session
void logStep(const std::string& step);  // of the start, with its time since the process began
inline std::string getDeviceId() { return Extensions::toolkit->getDeviceInfo().deviceId; }  // empty when the device doesn't say
inline std::string getDeviceName() { return Extensions::toolkit->getDeviceInfo().deviceName; }
inline bool keepsDeviceId() { return Extensions::toolkit->keepsDeviceId(); }

inline void splash() { Extensions::toolkit->splash(); }
inline void apkCheckUpdate() { Extensions::toolkit->apkCheckUpdate(); }
inline void exit() { Extensions::toolkit->exit({"提示", "确定退出游戏？", "确定", "取消"}); }

inline void pubStatisticsInit() { Extensions::statistics->init(); }
inline void pubStatisticsLogin(const std::string& userId, const std::string& regionalName, bool isChannelUser) {
  Extensions::statistics->login(userId, regionalName, isChannelUser);
}
inline void pubsdkPause() { Extensions::statistics->pause(); }
inline void pubsdkResume() { Extensions::statistics->resume(); }
}  // namespace AneFace
