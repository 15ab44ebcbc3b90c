#pragma once
#include <optional>
#include <string>
#include <vector>

#include "runtime/core/Time.h"

// Walks the fields of a message without knowing its class. Writing, printing and the tests build on it; reading, which has
// to be quick, has a class of its own.
class Fields {
 public:
  virtual ~Fields() = default;

  Fields& u8(auto&... values) { return (number(values, 1), ..., *this); }
  Fields& u16(auto&... values) { return (number(values, 2), ..., *this); }
  Fields& u32(auto&... values) { return (number(values, 4), ..., *this); }
  Fields& i8(auto&... values) { return (number(values, 1), ..., *this); }
  Fields& i32(auto&... values) { return (number(values, 4), ..., *this); }
  Fields& f64(auto&... values) { return (number(values), ..., *this); }
  Fields& str(auto&... values) { return (text(values), ..., *this); }
  Fields& list(auto&... lists) { return (walk(lists), ..., *this); }
  Fields& part(auto&... records) { return (records.wire(*this), ..., *this); }  // its fields as if they stood here

 protected:
  virtual void number(uint32_t& value, int bytes) = 0;
  virtual void number(int32_t& value, int bytes) = 0;
  virtual void number(double& value) = 0;
  virtual void text(std::string& value) = 0;
  virtual void count(size_t& records) = 0;
  virtual void open() {}  // a list, and each record in it
  virtual void close() {}

 private:
  void number(ServerTime& value, int bytes) { number(value.seconds, bytes); }

  template <class Record>
  void walk(std::vector<Record>& records) {
    size_t size = records.size();
    count(size);
    records.resize(size);
    open();
    for (Record& record : records) {
      open();
      record.wire(*this);
      close();
    }
    close();
  }
};

class Writer : public Fields {
 public:
  Writer() = default;
  explicit Writer(uint16_t commandId) { put(commandId, 2); }
  size_t size() const { return bytes_.size(); }
  std::optional<std::string> take();  // nothing if a text or a list was too long for its 16-bit count

 private:
  void number(uint32_t& value, int bytes) override { put(value, bytes); }
  void number(int32_t& value, int bytes) override { put(value, bytes); }
  void number(double& value) override;
  void text(std::string& value) override;
  void count(size_t& records) override;
  void put(uint64_t value, int bytes);

  std::string bytes_;
  bool tooLong_ = false;
};
