#pragma once
#include <cstdint>
#include <optional>
#include <string>

// What hotswap.xml says of a main module.
struct HotSwap {
  std::string ver;  // the module's MD5 digest
  std::string verName, url;
  bool isOn = true;  // off: clients keep what they have

  static HotSwap read(const std::string& description);  // throws std::runtime_error
  int32_t number() const;                               // "1.3.1.001" counts as 131001
  bool describes(const std::string& module) const;
};

enum class MainModule { stored, shipped, newer };

// Which module to start, when `remote` describes the newest and the others those that are here.
MainModule choose(const HotSwap& remote, const std::optional<HotSwap>& stored, const std::optional<HotSwap>& shipped);
