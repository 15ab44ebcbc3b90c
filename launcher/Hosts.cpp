/*
 * Fills the two shared documents, HOST_XML and SETTINGS, from their files and answers from them
 * what the launcher needs. A single web address may then overrule the services they list. read()
 * has to come before start() and voice(), which look only at the documents.
 */
#include "launcher/Hosts.h"

#include "game/platform/GameEntry.h"
#include "runtime/core/Log.h"
#include "runtime/net/Http.h"

namespace {
// A file that fails to load is only logged; the client goes on without its values.
void readXml(pugi::xml_document& document, const std::filesystem::path& file) {
  const pugi::xml_parse_result result = document.load_file(file.c_str());
  if (!result) Log::warn("初始化读取" + file.filename().string() + "失败: " + result.description());
}

// Creates the root and the element when they are missing, so it works even after a failed read.
void set(pugi::xml_document& document, const char* element, const std::string& text) {
  pugi::xml_node root = document.document_element();
  if (!root) root = document.append_child("xml");
  pugi::xml_node node = root.child(element);
  if (!node) node = root.append_child(element);
  node.text() = text.c_str();
}

void moveAllTo(const std::string& address) {
  set(GameEntry::SETTINGS, "hotswapUrl", address + "/");
  set(GameEntry::SETTINGS, "account", address);
  set(GameEntry::SETTINGS, "voice", address + "/voice");
  set(GameEntry::HOST_XML, "webSev", address + "/");
  set(GameEntry::HOST_XML, "server", "0");
  // The search begins at the double slash to pass over the scheme's colon. `ip` keeps the scheme;
  // `port` stays empty without a second colon.
  const size_t colon = address.find(':', address.find("//"));
  // Put before the listed servers, with the id that "server" was just set to.
  pugi::xml_node item = GameEntry::HOST_XML.document_element().prepend_child("item");
  item.append_attribute("id") = "0";
  item.append_attribute("ip") = address.substr(0, colon).c_str();
  item.append_attribute("port") = colon == address.npos ? "" : address.substr(colon + 1).c_str();
}
}  // namespace

void Hosts::read(const std::filesystem::path& application, const std::string& host) {
  const bool isAddress = Http::isWebAddress(host);
  const std::filesystem::path folder = host.empty() || isAddress ? application : std::filesystem::path(host);
  readXml(GameEntry::HOST_XML, folder / "host.xml");
  readXml(GameEntry::SETTINGS, folder / "settings.xml");
  // After reading, as loading replaces a document's content. Closing slashes go, because moveAllTo
  // adds its own.
  if (isAddress) moveAllTo(host.substr(0, host.find_last_not_of('/') + 1));
}

Toolkit::Start Hosts::start() {
  const auto setting = [](const char* name) {
    const pugi::xml_node node = GameEntry::SETTINGS.document_element().child(name);
    // A missing element gives no value, an empty one gives an empty string.
    return node ? std::optional<std::string>(node.text().get()) : std::nullopt;
  };
  return {setting("hotswapUrl"), setting("resPlat"), setting("platform"), setting("platformMedia")};
}

std::string Hosts::voice() { return GameEntry::SETTINGS.document_element().child("voice").text().get(); }
