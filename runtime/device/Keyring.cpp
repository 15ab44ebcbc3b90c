/*
 * Keeps passwords in libsecret as well as in the inherited map, which find() tries first. Requests
 * run in the background, each chained behind the one before through last_. Once an answer has
 * failed to come in time, lost_ is set and neither keep() nor find() asks the store again.
 */
#include "runtime/device/Keyring.h"

#include <libsecret/secret.h>

#include "runtime/core/Background.h"
#include "runtime/core/Log.h"

namespace {
// Storing and searching both match by this name and attribute; changing either loses sight of
// passwords stored before.
const SecretSchema schema{"game.account", SECRET_SCHEMA_NONE, {{"account", SECRET_SCHEMA_ATTRIBUTE_STRING}}};

// Frees the error, so the caller's pointer is dead afterwards. Null gives an empty text, which
// answer() takes for no fault.
std::string takeMessage(GError* error) {
  const std::string message = error ? error->message : "";
  g_clear_error(&error);
  return message;
}

// Only what is open already: nobody is asked to unlock a store before the login page has even shown.
std::optional<std::string> search(const std::string& account, GError** error) {
  GList* items =
      secret_password_search_sync(&schema, SECRET_SEARCH_LOAD_SECRETS, nullptr, error, "account", account.c_str(), nullptr);
  SecretValue* secret =
      items ? secret_retrievable_retrieve_secret_sync(SECRET_RETRIEVABLE(items->data), nullptr, error) : nullptr;
  // The secret holds its own reference and outlives the list.
  g_list_free_full(items, g_object_unref);
  if (!secret) return {};
  gsize size = 0;
  const char* bytes = secret_value_get(secret, &size);
  const std::string password(bytes, size);
  secret_value_unref(secret);
  return password;
}
}  // namespace

Keyring::~Keyring() {
  // Lets a password just kept reach the store, but holds up the end no longer than patience_.
  if (last_.valid() && !lost_) last_.wait_for(patience_);
}

void Keyring::keep(const std::string& account, const std::string& password) {
  Credentials::keep(account, password);
  ask([=] {
    GError* error = nullptr;
    secret_password_store_sync(&schema, SECRET_COLLECTION_DEFAULT, account.c_str(), password.c_str(), nullptr, &error, "account",
                               account.c_str(), nullptr);
    return Answer{{}, takeMessage(error)};
  });
}

std::optional<std::string> Keyring::find(const std::string& account) {
  if (auto password = Credentials::find(account); password || lost_) return password;
  ask([=] {
    GError* error = nullptr;
    const auto password = search(account, &error);
    return Answer{password, takeMessage(error)};
  });
  return answer();
}

template <class Work>
void Keyring::ask(Work work) {
  if (lost_) return;
  // The work holds copies of the account and password, not the Keyring, so it may outlive it.
  last_ = Background::run([before = last_, work = std::move(work)] {
    if (before.valid()) before.wait();
    return work();
  });
}

std::optional<std::string> Keyring::answer() {
  lost_ = !Background::ready(last_, patience_);
  // get() would block on a silent store, so it is called only when the result is there.
  const Answer answer = lost_ ? Answer{{}, "the password store doesn't answer"} : last_.get();
  if (!answer.fault.empty()) Log::once("passwords are not remembered: " + answer.fault);
  return answer.password;
}
