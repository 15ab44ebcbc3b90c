/*
 * Sends logins and registrations to the account service and turns what comes back into an
 * AccountReply. Each public method builds a form, post() sends it as JSON in the field "data", and
 * the answer is called from either the reply or the failure handler. An unreachable service and a
 * reply that can't be understood give the player the same message.
 */
#include "features/login/AccountService.h"

#include <nlohmann/json.hpp>

#include "game/core/GameManager.h"
#include "game/platform/AneFace.h"
#include "game/platform/GameEntry.h"
#include "game/report/ShowLog.h"
#include "runtime/data/Json.h"
#include "runtime/data/Md5.h"
#include "runtime/net/Http.h"

using nlohmann::json;
using nlohmann::ordered_json;

namespace {
constexpr const char *urlLogin = "/account/www/api/app.php", *urlReg = "/account/www/api/reg.php";
const std::string clientType = std::to_string(SystemVo::clientType);

// A setting that isn't there comes out as an empty text, as pugixml lets a missing node be read.
std::string setting(const char* name) { return GameEntry::SETTINGS.document_element().child(name).text().get(); }

// The service knows the salt too.
std::string sign(const std::string& credentials, const char* act) { return md5(credentials + setting("loginSalt") + act); }

// Works on its own copy; new fields are appended, so they follow the caller's in the ordered JSON.
ordered_json fromHere(ordered_json data) {
  const SystemVo& system = GameManager::systemVo;
  data["ver"] = system.clientVersion;
  data["dev_id"] = system.hardwareAddress;
  data["dev_name"] = system.osVersion;
  data["os"] = clientType;
  return data;
}

AccountReply read(const std::string& text) {
  const json reply = readOutsideJson(text);
  const auto field = [&](const char* name) {
    const auto found = reply.find(name);
    return found != reply.end() && found->is_string() ? found->get<std::string>() : "";
  };
  const std::string label = field("label"), msg = field("msg");
  // Takes a label of success or fail and a msg with words in it. A field that is missing or isn't
  // a string reads as empty, and so ends in the general message.
  const bool understood = (label == "success" || label == "fail") && !msg.empty();
  return {understood && label == "success", understood ? msg : "登录失败，请检查您的网络是否正常连接"};
}

void post(const char* page, const ordered_json& data, const AccountService::Answer& answer) {
  static Object service;  // waits for the reply, whoever asked
  const auto unreachable = [answer](const HttpFailure& failure) {
    AneFace::logcat("the account service doesn't answer: " + failure.text);
    answer({.msg = "登录失败，请检查您的网络是否正常连接"});
  };
  const std::string url = setting("account") + page;
  Message::logEverywhere("http: " + url);
  constexpr size_t longestAnswer = 64 << 10;
  // Broken UTF-8 in a name is replaced by dump() instead of making it throw.
  Http::send({.url = url,
              .form = {{"data", data.dump(-1, ' ', false, ordered_json::error_handler_t::replace)}},
              .done = {&service, [answer](const std::string& text) { answer(read(text)); }},
              .failed = {&service, unreachable},
              .most = longestAnswer});
}
}  // namespace

// The act goes into both the form and the signature, so the two must be changed together; name and
// password are signed joined, in that order.
void AccountService::login(const std::string& name, const std::string& password, const Answer& answer) {
  post(urlLogin, fromHere({{"act", "1"}, {"username", name}, {"passwd", password}, {"sign", sign(name + password, "1")}}),
       answer);
}

// Builds its form without fromHere(), since dev_id and dev_name come from AneFace here and not
// from the SystemVo.
void AccountService::loginDevice(const Answer& answer) {
  const std::string device = AneFace::getDeviceId();
  const std::string name = AneFace::getDeviceName();
  post(urlLogin, {{"act", "4"}, {"sign", sign(device, "4")}, {"dev_id", device}, {"dev_name", name}, {"os", clientType}}, answer);
}

void AccountService::regist(const std::string& name, const std::string& password, const Answer& answer) {
  post(urlReg, fromHere({{"username", name}, {"passwd", password}}), answer);
}
