#pragma once
#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <variant>
#include <vector>

#include "runtime/core/Log.h"
#include "runtime/core/Ref.h"

// What bus messages, windows, buttons and list entries carry: nothing, a number, a text, a list, a record (any struct) or
// an object. It is read with a type; what is not of that type reads as its neutral value and is logged.
class Value {
 public:
  using List = std::vector<Value>;

  Value() = default;
  Value(std::nullptr_t) {}
  template <class T> requires(std::is_arithmetic_v<T> || std::is_enum_v<T>)
  Value(T number) : data_(static_cast<double>(number)) {}
  Value(std::string text) : data_(std::move(text)) {}
  Value(std::string_view text) : data_(std::string(text)) {}
  Value(const char* text) : data_(std::string(text)) {}
  Value(List list) : data_(std::make_shared<const List>(std::move(list))) {}
  template <class T> requires std::derived_from<T, Object>
  Value(const Ref<T>& object) : data_(Ref<Object>(object)) {}
  template <class T> requires std::derived_from<T, Object>
  Value(T* object) : data_(Ref<Object>(object)) {}
  template <class T> requires(std::is_class_v<T> && !std::derived_from<T, Object> && !std::convertible_to<T, std::string>)
  Value(T record) : data_(Record{std::make_shared<const T>(std::move(record)), &typeid(T)}) {}

  bool isNothing() const { return std::holds_alternative<std::monostate>(data_); }
  bool isNumber() const { return std::holds_alternative<double>(data_); }
  bool isText() const { return std::holds_alternative<std::string>(data_); }
  bool isList() const { return std::holds_alternative<std::shared_ptr<const List>>(data_); }

  // False for nothing, 0 and the empty text.
  explicit operator bool() const;

  // As T: numbers, enums, bool, std::string, List, Ref<T> and T* of objects; any other struct as const T&.
  template <class T> decltype(auto) to() const;

  // The record, or null when this holds something else; the way to ask what came.
  template <class T>
  const T* as() const {
    const Record* record = std::get_if<Record>(&data_);
    return record && *record->type == typeid(T) ? static_cast<const T*>(record->data.get()) : nullptr;
  }

  const List& list() const;             // empty for anything but a list
  const Value& at(size_t index) const;  // of a list; a value that is no list counts as a list of itself

 private:
  struct Record {
    std::shared_ptr<const void> data;
    const std::type_info* type;
  };
  void mismatch(const char* wanted) const;

  std::variant<std::monostate, double, std::string, std::shared_ptr<const List>, Record, Ref<Object>> data_;
};

namespace detail {
// clang-format off
template <class T> struct ObjectOf {};
template <class T> struct ObjectOf<T*> { using Type = T; };
template <class T> struct ObjectOf<Ref<T>> { using Type = T; };
template <class T> concept ObjectHandle = requires { typename ObjectOf<T>::Type; };
// clang-format on
}  // namespace detail

template <class T>
decltype(auto) Value::to() const {
  if constexpr (std::is_same_v<T, Value>) {
    return static_cast<const Value&>(*this);
  } else if constexpr (std::is_same_v<T, bool>) {
    return static_cast<bool>(*this);
  } else if constexpr (std::is_arithmetic_v<T> || std::is_enum_v<T>) {
    const double* number = std::get_if<double>(&data_);
    if (!number) mismatch("a number");
    if constexpr (std::is_floating_point_v<T>) return static_cast<T>(number ? *number : 0);
    else return static_cast<T>(number ? static_cast<int64_t>(*number) : 0);
  } else if constexpr (std::is_same_v<T, std::string>) {
    const std::string* text = std::get_if<std::string>(&data_);
    if (!text) mismatch("a text");
    return text ? *text : std::string();
  } else if constexpr (std::is_same_v<T, List>) {
    return list();
  } else if constexpr (detail::ObjectHandle<T>) {
    const Ref<Object>* object = std::get_if<Ref<Object>>(&data_);
    auto* found = object ? dynamic_cast<typename detail::ObjectOf<T>::Type*>(object->get()) : nullptr;
    if (!found) mismatch("another object");
    return T(found);
  } else {
    static const T neutral{};
    const T* record = as<T>();
    if (!record) mismatch(typeid(T).name());
    return static_cast<const T&>(record ? *record : neutral);
  }
}
