/*
 * Sends error logs, progress steps and player feedback as HTTP forms. Logs and steps go through
 * post to webSev and report nothing back to their caller, while feedback goes to the host of the
 * configured account address and tells its caller how it went. Device, version and player values
 * are read from the global state at the moment of each call.
 */
#include "game/report/GameHttpRequest.h"

#include <ctime>
#include <nlohmann/json.hpp>

#include "game/core/DateUtil.h"
#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "game/platform/PlatformConsts.h"
#include "game/report/ShowLog.h"
#include "runtime/net/Http.h"

using nlohmann::ordered_json;

namespace {
// A failed delivery is only written to the logs. Passing it to sendLog would post again to the
// service that has just failed.
void post(const std::string& page, std::vector<std::pair<std::string, std::string>> form) {
  if (GameHttpRequest::webSev.empty()) return;
  Http::send({.url = GameHttpRequest::webSev + page, .form = std::move(form), .failed = [](const HttpFailure& failure) {
                Message::logEverywhere("a report was not delivered: " + failure.text);
              }});
}
}  // namespace

void GameHttpRequest::sendLog(const std::string& text) {
  const SystemVo& system = GameManager::systemVo;
  // An unknown device value becomes a JSON null here, whereas gameCount has to send the word
  // "null" because its form fields are plain text.
  const auto known = [](const std::string& value) { return value.empty() ? ordered_json() : ordered_json(value); };
  const ordered_json report{{"平台标识", PlatformConsts::platform},        {"日志信息", text},
                            {"用户名", GameManager::playerVo->playerName}, {"服务器ID", system.zoneId},
                            {"设备ID", known(AneFace::getDeviceId())},     {"设备名", known(AneFace::getDeviceName())},
                            {"客户端版本", system.clientVersion},          {"系统版本", system.osVersion}};
  // With the replace handler, bytes that aren't valid UTF-8 turn into replacement characters; the
  // default handler would throw, and the report would be lost over one bad name or text.
  post("api/game.php", {{"data", report.dump(-1, ' ', false, ordered_json::error_handler_t::replace)}});
}

// The step travels as its number, so LOGIN_ENTER_GAME is sent as 4; renumbering the enum would
// change what is reported. The time is the device's own clock.
void GameHttpRequest::gameCount(CountType step) {
  const SystemVo& system = GameManager::systemVo;
  const auto known = [](const std::string& value) { return value.empty() ? "null" : value; };
  Message::showLog("platform:" + PlatformConsts::platform + " platformMedia:" + PlatformConsts::platformMedia);
  post("api/count.php", {{"platform", PlatformConsts::platform},
                         {"deviceid", known(AneFace::getDeviceId())},
                         {"ver", system.clientVersion},
                         {"devicename", known(AneFace::getDeviceName())},
                         {"os_ver", system.osVersion},
                         {"srv_id", std::to_string(system.zoneId)},
                         {"stype", std::to_string(static_cast<int>(step))},
                         {"media", PlatformConsts::platformMedia},
                         {"ctime", DateUtil::toStringToYMDHMS({static_cast<uint32_t>(std::time(nullptr))})},
                         {"os", "2"}});
}

// Doesn't depend on webSev, so it also works where post sends nothing. Whatever body comes back
// counts as arrived, since the answer's text isn't looked at.
void GameHttpRequest::feedback(int type, const std::string& msg, Callback<bool> done) {
  const std::string account = GameEntry::SETTINGS.document_element().child("account").text().get();
  // Finds the end of the scheme, so that its slashes aren't taken for the start of the path. With
  // "://" at 4 the search for the next slash begins at 7; if there is none, the whole address is
  // kept.
  const size_t host = account.find("://");
  const SystemVo& system = GameManager::systemVo;
  // Both callbacks are bound to this object; being static, it outlives the call.
  static Object service;
  Http::send({.url = account.substr(0, account.find('/', host == account.npos ? 0 : host + 3)) + "/api/fb.php?",
              .form = {{"rid", std::to_string(GameManager::playerVo->playerID)},
                       {"platform", system.platform()},
                       {"srv_id", std::to_string(system.zoneId)},
                       {"name", GameManager::playerVo->playerName},
                       {"ver", system.clientVersion},
                       {"devname", AneFace::getDeviceName()},
                       {"type", std::to_string(type)},
                       {"msg", msg},
                       {"os", system.osVersion}},
              .done = {&service, [done](const std::string&) { done(true); }},
              .failed = {&service, [done](const HttpFailure&) { done(false); }}});
}

void GameHttpRequest::uncaughtError(const std::string& text) {
  AneFace::logcat("ErrorMsg: " + text);
  Message::showFault("ErrorMsg: " + text);
  sendLog(text);
}
