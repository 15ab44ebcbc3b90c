#pragma once
#include <bit>
#include <string_view>
#include <type_traits>

#include "game/protocol/Fields.h"

// Reads the fields of a message from its bytes. That they ran out is remembered, and looked at once at the end.
class Reader {
 public:
  explicit Reader(std::string_view bytes) : at_(bytes.data()), end_(at_ + bytes.size()) {}
  bool ranOut() const { return ranOut_; }
  bool atEnd() const { return at_ == end_; }

  Reader& u8(auto&... values) { return numbers<uint8_t>(values...); }
  Reader& u16(auto&... values) { return numbers<uint16_t>(values...); }
  Reader& u32(auto&... values) { return numbers<uint32_t>(values...); }
  Reader& i8(auto&... values) { return numbers<int8_t>(values...); }
  Reader& i32(auto&... values) { return numbers<int32_t>(values...); }
  Reader& f64(auto&... values) { return numbers<double>(values...); }
  Reader& str(auto&... values) { return (text(values), ..., *this); }
  Reader& list(auto&... lists) { return (records(lists), ..., *this); }
  Reader& part(auto&... records) { return (records.wire(*this), ..., *this); }

 private:
  bool has(size_t bytes) {
    if (bytes <= static_cast<size_t>(end_ - at_)) return true;
    at_ = end_;
    ranOut_ = true;
    return false;
  }

  template <class Number>
  Reader& numbers(auto&... values) {
    constexpr size_t size = sizeof(Number) * sizeof...(values);
    if (!has(size)) return *this;
    const char* from = at_;
    at_ += size;
    (set(values, load<Number>(from)), ...);
    return *this;
  }
  static void set(auto& field, auto value) { field = value; }
  static void set(ServerTime& field, uint32_t value) { field.seconds = value; }

  template <class Number>
  static Number load(const char*& from) {
    if constexpr (std::is_same_v<Number, double>) {
      return std::bit_cast<double>(load<uint64_t>(from));
    } else {
      std::make_unsigned_t<Number> value = 0;
      for (size_t i = 0; i < sizeof value; ++i) value = value << 8 | static_cast<uint8_t>(*from++);
      return static_cast<Number>(value);
    }
  }

  void text(std::string& value) {
    uint32_t size = 0;
    if (!u16(size).has(size)) return;
    value = std::string(at_, size);  // quicker than to assign to it
    at_ += size;
  }

  // No count is believed that the bytes left could not hold.
  template <class Record>
  void records(std::vector<Record>& list) {
    uint32_t count = 0;
    if (!u16(count).has(count * least<Record>())) return;
    list.resize(count);
    for (Record& record : list) record.wire(*this);
  }

  // Bytes of the shortest record, which is an empty one.
  template <class Record>
  static size_t least() {
    static const size_t size = [] {
      Writer writer;
      Record().wire(static_cast<Fields&>(writer));
      return writer.size();
    }();
    return size;
  }

  const char* at_;
  const char* end_;
  bool ranOut_ = false;
};
