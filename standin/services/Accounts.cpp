#include "standin/services/Accounts.h"

#include <openssl/evp.h>
#include <openssl/rand.h>
#include <cstring>
#include <nlohmann/json.hpp>

#include "runtime/data/Json.h"
#include "standin/Features.h"

namespace standin {
namespace {
using nlohmann::json;

std::string hex(std::string_view bytes) {
  std::string text;
  for (const uint8_t byte : bytes) text += {"0123456789abcdef"[byte >> 4], "0123456789abcdef"[byte & 15]};
  return text;
}

std::string random(int size) {
  std::string bytes(static_cast<size_t>(size), '\0');
  if (RAND_bytes(reinterpret_cast<uint8_t*>(bytes.data()), size) != 1) throw std::runtime_error("no randomness");
  return bytes;
}

std::string md5(std::string_view text) {
  std::string digest(16, '\0');
  EVP_Digest(text.data(), text.size(), reinterpret_cast<uint8_t*>(digest.data()), nullptr, EVP_md5(), nullptr);
  return hex(digest);
}

std::string hashed(const std::string& password, const std::string& salt) {
  std::string hash(32, '\0');
  PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()), reinterpret_cast<const uint8_t*>(salt.data()),
                    static_cast<int>(salt.size()), 20000, EVP_sha256(), static_cast<int>(hash.size()),
                    reinterpret_cast<uint8_t*>(hash.data()));
  return hash;
}

std::string deviceAccount(const std::string& id) { return "device|" + id; }  // no name that one can register has a bar

Refusal faultOf(const std::string& name, const std::string& password) {
  if (name.empty() || password.empty()) return "名字或密码不能为空";
  if (std::ranges::any_of(name, [](unsigned char c) { return c <= ' ' || c > '~' || std::strchr("<>,'\"|", c); }))
    return "名字只能输入字母或者数字";
  if (name.size() < 4) return "名字长度少于4位，请重新尝试";
  if (name.size() > 50) return "名字长度超过50位，请重新尝试";
  if (password.size() < 6) return "密码长度少于6位，请重新尝试";
  if (password.size() > 200) return "密码长度超过50位，请重新尝试";
  return {};
}

WebReply reply(const Refusal& refusal, const std::string& session = "") {
  const json answer{{"label", refusal ? "fail" : "success"}, {"msg", refusal ? refusal.text() : session}};
  return {answer.dump(), "application/json; charset=utf-8"};
}

// The request is a JSON object of texts in the form's one field.
struct Asked {
  json values;
  explicit Asked(const WebRequest& request) : values(readOutsideJson(request.value("data"))) {}
  std::string operator[](const char* name) const {
    const auto found = values.is_object() ? values.find(name) : values.end();
    return found != values.end() && found->is_string() ? found->get<std::string>() : "";
  }
};

WebReply logIn(Realm& realm, const WebRequest& request) {
  const Asked asked(request);
  const bool ofDevice = asked["act"] == "4";
  const std::string name = asked[ofDevice ? "dev_id" : "username"], password = ofDevice ? "" : asked["passwd"];
  if (!ofDevice && asked["act"] != "1") return reply("未知的登录方式");
  if (asked["sign"] != md5(name + password + realm.settings.salt + asked["act"])) return reply("登录校验失败，请重新尝试");
  if (name.empty()) return reply("无法识别您的设备，请使用账号登录");
  auto& accounts = realm.state<Accounts>();
  if (!ofDevice && !accounts.knows(name, password)) return reply("账号或密码错误，请重新输入");
  return reply({}, accounts.open(name, ofDevice));
}

WebReply signUp(Realm& realm, const WebRequest& request) {
  const Asked asked(request);
  auto& accounts = realm.state<Accounts>();
  if (const Refusal refusal = accounts.add(asked["username"], asked["passwd"])) return reply(refusal);
  return reply({}, accounts.open(asked["username"]));
}
}  // namespace

void features::accounts() {
  page("/account/www/api/app.php", logIn);
  page("/account/www/api/reg.php", signUp);
}

Refusal Accounts::add(const std::string& name, const std::string& password) {
  if (const Refusal fault = faultOf(name, password)) return fault;
  if (std::ranges::find(accounts_, name, &Account::name) != accounts_.end()) return "该账号已被注册，请换一个名字";
  const std::string salt = random(16);
  accounts_.push_back({name, salt, hashed(password, salt)});
  return {};
}

bool Accounts::knows(const std::string& name, const std::string& password) const {
  const auto account = std::ranges::find(accounts_, name, &Account::name);
  return account != accounts_.end() && hashed(password, account->salt) == account->hash;
}

std::string Accounts::open(const std::string& name, bool ofDevice) {
  return sessions_[ofDevice ? deviceAccount(name) : name] = hex(random(16));
}

std::optional<std::string> Accounts::find(const std::string& name, const std::string& session) const {
  for (const std::string& account : {name, deviceAccount(name)}) {
    const auto found = sessions_.find(account);
    if (found != sessions_.end() && found->second == session) return account;
  }
  return std::nullopt;
}

}  // namespace standin
