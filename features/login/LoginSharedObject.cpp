/*
 * Keeps the accounts, the servers entered last and the server list in a key-value store, and the
 * passwords in the credential store. Accounts are JSON records, written with an empty password
 * field. The first access opens the store and moves passwords found in old records to the
 * credential store. After that, a login updates the last account, the recent servers and the
 * history.
 */
#include "features/login/LoginSharedObject.h"

#include <limits>
#include <nlohmann/json.hpp>
#include <sstream>

#include "game/platform/AneFace.h"
#include "game/tables/Texts.h"
#include "runtime/files/Files.h"

using nlohmann::ordered_json;

namespace {
constexpr char separator = '|';  // after each record of the history; a name may hold one too

// The same input must give the same text, since flushAccount finds repeats by comparing text;
// ordered_json keeps the fields in this order. Bytes that aren't UTF-8 are replaced, where dump
// would otherwise throw.
std::string record(const std::string& useName, int32_t serverId, const std::string& host) {
  const ordered_json fields{{"useName", useName}, {"usePwd", ""}, {"serverId", std::to_string(serverId)}, {"host", host}};
  return fields.dump(-1, ' ', false, ordered_json::error_handler_t::replace);
}

struct StoredAccount : LoginSharedVo {
  std::string openPwd;  // an earlier client has left it in the clear
};

std::optional<StoredAccount> account(const ordered_json& fields) {
  // A missing field reads as empty, and a number as its digits, so 3 and "3" give the same server.
  const auto text = [&](const char* name) {
    const auto found = fields.find(name);
    if (found == fields.end()) return std::string();
    return found->is_string() ? found->get<std::string>() : found->dump();
  };
  if (!fields.is_object()) return {};
  StoredAccount account{{.useName = text("useName"), .host = text("host")}, text("usePwd")};
  account.serverId = toNumber(text("serverId"));
  return account;
}

// What is damaged is left out.
std::vector<StoredAccount> accounts(const std::string& text) {
  std::vector<StoredAccount> all;
  std::istringstream in(text);
  // Each round parses one JSON value and then skips past the next separator. Cutting the text at
  // the separators wouldn't do, as a '|' inside a quoted name belongs to the record.
  while (in.peek() != std::istringstream::traits_type::eof()) {
    ordered_json fields;
    try {
      in >> fields;
      if (auto found = account(fields)) all.push_back(*found);
    } catch (const ordered_json::exception&) {
      // A failed read blocks the stream until it is cleared.
      in.clear();
      in.unget();  // it may have been the separator
    }
    in.ignore(std::numeric_limits<std::streamsize>::max(), separator);
  }
  return all;
}
}  // namespace

std::string LoginSharedVo::usePwd() const { return Extensions::credentials->find(useName).value_or(""); }
bool LoginSharedVo::isDevice() const { return useName == AneFace::getDeviceId(); }

KeyValueStore& LoginSharedObject::store() {
  if (store_) return *store_;
  store_ = std::make_unique<KeyValueStore>(Files::locate(std::string(Files::storage) + "game_account"));
  // Must follow the assignment to store_: it calls store() again, which would otherwise open the
  // file anew without end.
  protectPasswords();
  return *store_;
}

void LoginSharedObject::protectPasswords() {
  for (const auto& [key, end] : {std::pair("accountStr", ""), std::pair("history", "|")}) {
    bool open = false;
    std::string safe;
    for (const StoredAccount& account : accounts(text(key))) {
      safe += record(account.useName, account.serverId, account.host) + end;
      if (account.openPwd.empty()) continue;
      // The password is kept before the text that held it is overwritten below.
      Extensions::credentials->keep(account.useName, account.openPwd);
      open = true;
    }
    // Rewritten only if a password was found; damaged records are dropped along with it.
    if (open) store_->set(key, safe);
  }
}

void LoginSharedObject::flushAccount(const std::string& useName, const std::string& usePwd, int32_t serverId,
                                     const std::string& host) {
  // Reading the history comes first because it may open the store, and that can keep an old
  // password for this name. The new one, kept on the next line, then replaces it.
  const std::string entry = record(useName, serverId, host), history = text("history");
  if (!usePwd.empty()) Extensions::credentials->keep(useName, usePwd);
  store().set("accountStr", entry);

  std::vector<int32_t> lately = getLatelyAccount();
  if (lately.empty() || lately.back() != serverId) {
    // Keeps the former last server and the new one: "3,5" becomes "5,7" after entering 7, and
    // stays as it is after entering 5.
    store().set("lately", (lately.empty() ? "" : std::to_string(lately.back()) + ",") + std::to_string(serverId));
  }
  // The whole record is compared, so one account on two servers has two entries. A repeat keeps
  // its old place.
  if (history.find(entry + separator) == std::string::npos) store().set("history", history + entry + separator);
}

std::optional<LoginSharedVo> LoginSharedObject::getAccount() {
  const auto found = accounts(text("accountStr"));
  return found.empty() ? std::nullopt : std::optional<LoginSharedVo>(found.front());
}

std::vector<LoginSharedVo> LoginSharedObject::getHistoryAccount() {
  const auto found = accounts(text("history"));
  return {found.begin(), found.end()};
}

std::vector<int32_t> LoginSharedObject::getLatelyAccount() {
  std::vector<int32_t> servers = IdText(text("lately")).list();
  std::erase(servers, 0);  // no number at all
  return servers;
}
