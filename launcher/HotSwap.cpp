/*
 * Reads a module's description, turns its version name into a number and checks a module against
 * its digest. choose() compares such numbers to decide between the module on the device and the
 * one on the host.
 */
#include "launcher/HotSwap.h"

#include <algorithm>
#include <pugixml.hpp>
#include <stdexcept>

#include "runtime/data/Md5.h"

namespace {
std::string trimmed(const std::string& text) {
  constexpr const char* blanks = " \t\r\n";
  const size_t start = text.find_first_not_of(blanks);
  return start == text.npos ? "" : text.substr(start, text.find_last_not_of(blanks) + 1 - start);
}
}  // namespace

HotSwap HotSwap::read(const std::string& description) {
  pugi::xml_document document;
  const pugi::xml_parse_result result = document.load_buffer(description.data(), description.size());
  if (!result) throw std::runtime_error(result.description());
  const pugi::xml_node root = document.document_element();
  const auto text = [&](const char* element) { return trimmed(root.child(element).text().get()); };
  // Off takes exactly one switch element that says 0; a missing or repeated one counts as on.
  const bool isOff = text("switch") == "0" && !root.child("switch").next_sibling("switch");
  return {text("ver"), text("verName"), text("url"), !isOff};
}

// Any character but digits and dots makes the whole number 0. It is summed unsigned, where
// overflow wraps and isn't undefined.
int32_t HotSwap::number() const {
  uint32_t number = 0;
  for (const char c : verName) {
    if (c == '.') continue;
    if (c < '0' || c > '9') return 0;
    number = number * 10 + static_cast<uint32_t>(c - '0');
  }
  return static_cast<int32_t>(number);
}

bool HotSwap::describes(const std::string& module) const {
  // Only `ver` is lowered, so a description may write its digest in capitals.
  return std::ranges::equal(md5(module), ver, {}, {}, [](unsigned char c) { return std::tolower(c); });
}

MainModule choose(const HotSwap& remote, const std::optional<HotSwap>& stored, const std::optional<HotSwap>& shipped) {
  // A stored module goes before the shipped one, whatever their numbers.
  const std::optional<HotSwap>& local = stored ? stored : shipped;
  // With nothing here, the newer one is taken even if updates are off. Otherwise its number must
  // be greater: 131002 replaces 131001, an equal one doesn't.
  if (!local || (remote.isOn && local->number() < remote.number())) return MainModule::newer;
  return stored ? MainModule::stored : MainModule::shipped;
}
