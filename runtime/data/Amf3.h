#pragma once
#include <map>
#include <optional>
#include <string>
#include <string_view>

#include "runtime/core/Value.h"

struct Amf3Object {
  std::string type;  // the alias of its class; empty for a plain object
  std::map<std::string, Value, std::less<>> members;

  template <class T>
  T get(std::string_view name, T otherwise = {}) const {
    const auto found = members.find(name);
    return found == members.end() ? otherwise : found->second.template to<T>();
  }
};

// One value in AMF3 encoding. Arrays and vectors become lists, dates and truths numbers, byte arrays and XML texts, objects
// Amf3Objects. What refers to itself reads as nothing there.
namespace Amf3 {
std::optional<Value> read(std::string_view bytes);  // none when the bytes are damaged
std::string write(const Value& value);              // numbers, texts, lists and Amf3Objects
}  // namespace Amf3
