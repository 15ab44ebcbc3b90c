/*
 * Reads a Value without knowing its type: what doesn't fit gives a shared neutral value, so the
 * references returned stay valid.
 */
#include "runtime/core/Value.h"

Value::operator bool() const {
  if (const double* number = std::get_if<double>(&data_)) return *number != 0;
  if (const std::string* text = std::get_if<std::string>(&data_)) return !text->empty();
  // An empty list and a null object still count as true.
  return !isNothing();
}

const Value::List& Value::list() const {
  static const List none;
  const auto* list = std::get_if<std::shared_ptr<const List>>(&data_);
  return list ? **list : none;
}

const Value& Value::at(size_t index) const {
  static const Value nothing;
  if (!isList()) return index ? nothing : *this;
  return index < list().size() ? list()[index] : nothing;
}

void Value::mismatch(const char* wanted) const {
  // In the order of the variant's alternatives, since index() picks the word.
  static constexpr const char* kinds[] = {"nothing", "a number", "a text", "a list", "a record", "an object"};
  const Ref<Object>* object = std::get_if<Ref<Object>>(&data_);
  const bool isNull = object && !*object;
  if (!isNothing() && !isNull) Log::once(std::string("a value holds ") + kinds[data_.index()] + " where " + wanted + " is read");
}
