/*
 * Checks what the player typed before it is sent on, and returns the first fault found as the text
 * to show. Registration runs the login checks with two of its own around them. Lengths are counted
 * in UTF-16 units, not in bytes.
 */
#include "features/login/LoginRule.h"

#include "game/assets/Asset.h"
#include "game/platform/PlatformConsts.h"
#include "runtime/text/Utf8.h"

namespace {
// As the account service counts: what lies beyond the basic plane is two.
size_t length(const std::string& text) {
  // Two letters and one character above 0xFFFF make 4.
  size_t units = 0;
  for (const char32_t code : Utf8::decode(text)) units += code > 0xFFFF ? 2 : 1;
  return units;
}

bool isForbidden(char32_t code) {
  return (code >= 0x4E00 && code <= 0x9FA5) || std::u32string_view(U"<>,【】 '\"").find(code) != std::u32string_view::npos;
}
}  // namespace

bool LoginRule::isGameAccountSysLogin() {
  const std::string& platform = PlatformConsts::platform;
  return platform == "dev" || platform == "plomb" || platform == "qurnsf";
}

std::vector<std::string> LoginRule::getLoginList() {
  return {Asset::url + "ui/login" + Asset::SUFFIX, Asset::url + "ui/logo" + Asset::SUFFIX};
}

std::string LoginRule::fault(const std::string& name, const std::string& password) {
  if (name.empty() || password.empty()) return "名字或密码不能为空";
  // Tested before the length, so a name of two ideographs is told about its characters, not that
  // it is too short.
  if (std::ranges::any_of(Utf8::decode(name), isForbidden)) return "名字只能输入字母或者数字";
  if (length(name) < 4) return "名字长度少于4位，请重新尝试";
  if (length(name) > 50) return "名字长度超过50位，请重新尝试";
  if (length(password) < 6) return "密码长度少于6位，请重新尝试";
  if (length(password) > 50) return "密码长度超过50位，请重新尝试";
  return {};
}

std::string LoginRule::registerFault(const std::string& name, const std::string& password, const std::string& again) {
  // Waits for both fields to be filled, so that an empty one is reported first. A login isn't held
  // to this test.
  if (!name.empty() && !password.empty() && name.find('|') != std::string::npos) return "名字只能输入字母或者数字";
  const std::string wrong = fault(name, password);
  // The repeated password matters only once all else is in order.
  return wrong.empty() && password != again ? "密码不一致" : wrong;
}
