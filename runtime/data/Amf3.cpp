/*
 * Turns AMF3 bytes into a Value and back. The reader goes down recursively from next(), and a body
 * that holds values calls next() again; texts, traits and complex values each fill a table in the
 * order they come, and later bytes name them by their place there, so the order of reads must not
 * change. Damage throws nothing: fail() sets a flag that read() checks at the end. The writer puts
 * everything in full and never refers back.
 */
#include "runtime/data/Amf3.h"

#include <bit>

namespace {
// clang-format off
enum Marker : uint8_t {
  // The place in this list is the byte in the encoding, from undefined = 0 to dictionary = 17, so
  // the order is fixed.
  undefined, null, no, yes, integer, real, text, xmlDocument, date, array, object, xml, byteArray,
  intVector, uintVector, realVector, objectVector, dictionary
};
// clang-format on
constexpr int mostDepth = 64;
constexpr size_t mostText = 64 << 20;  // a few bytes can repeat a long text

class Amf3Reader {
 public:
  explicit Amf3Reader(std::string_view bytes) : left_(bytes) {}

  std::optional<Value> read() {
    const Value value = next();
    return broken_ ? std::nullopt : std::optional(value);
  }

 private:
  struct Traits {
    std::string type;
    std::vector<std::string> names;
    bool open;  // more members follow, each with its name
  };
  struct Known {
    Value value;
    int height = 0;  // levels of values below it
  };

  Value next() {
    if (depth_ >= mostDepth) return fail();
    // The deepest level reached is noted on the way down, for shared() to work out heights.
    deepest_ = std::max(deepest_, ++depth_);
    Value value = read(static_cast<Marker>(byte()));
    --depth_;
    return value;
  }

  Value read(Marker marker) {
    switch (marker) {
      case undefined:
      case null: return {};
      case no: return false;
      case yes: return true;
      // Bit 28 is moved up to the sign bit and back: 0x1FFFFFFF becomes -8, then -1.
      case integer: return static_cast<int32_t>(number() << 3) >> 3;  // 29 bits with a sign
      case real: return fixed<double>();
      case text: return string();
      default: return marker > dictionary ? fail() : shared(marker);
    }
  }

  // All of these can be named again by their place in one table.
  Value shared(Marker marker) {
    // A clear lowest bit means a place in the table; a set one means the value follows, and the
    // other bits are its length or, for an object, its traits.
    const uint32_t head = number(), index = head >> 1;
    if (!(head & 1)) return recall(index);
    const size_t place = known_.size();
    // The place is taken before the body is read, because values inside it take the next ones.
    // Until the body is done, a reference to it finds nothing.
    known_.emplace_back();
    // Measures this value alone: a list at depth 3 with a number in a list inside it reaches 5, so
    // its height is 2. The outer maximum is put back afterwards.
    const int outer = std::exchange(deepest_, depth_);
    Value value = body(marker, head >> 1);
    known_[place] = {value, deepest_ - depth_};
    deepest_ = std::max(deepest_, outer);
    return value;
  }

  Value recall(uint32_t index) {
    // A reference brings its whole height along: at depth 63, a value of height 2 would reach 65
    // and is refused. Without this, a few references could nest values far beyond the limit.
    if (index >= known_.size() || depth_ + known_[index].height > mostDepth) return fail();
    deepest_ = std::max(deepest_, depth_ + known_[index].height);
    return known_[index].value;
  }

  Value body(Marker marker, uint32_t head) {
    switch (marker) {
      case date: return fixed<double>();
      case array: return readArray(head);
      case object: return readObject(head);
      case intVector: return byte(), readList(head, [this] { return fixed<int32_t>(); });  // the byte: is its length fixed
      case uintVector: return byte(), readList(head, [this] { return fixed<uint32_t>(); });
      case realVector: return byte(), readList(head, [this] { return fixed<double>(); });
      case objectVector: return byte(), string(), readList(head, [this] { return next(); });
      // Each entry becomes a list of key and value; braces evaluate from left to right, so the key
      // is read first.
      case dictionary: return byte(), readList(head, [this] { return Value::List{next(), next()}; });
      default: return std::string(take(head));
    }
  }

  Value readArray(uint32_t count) {
    Amf3Object named;
    // The named members come before the counted ones, even when there are none. If there are some,
    // the result is an object and the counted entries get the names "0", "1" and so on.
    readNamed(named);
    const Value list = readList(count, [this] { return next(); });
    if (named.members.empty()) return list;
    for (uint32_t i = 0; i < list.list().size(); ++i) named.members[std::to_string(i)] = list.at(i);
    return named;
  }

  template <class Entry>
  Value readList(uint32_t count, Entry entry) {
    Value::List list;
    // The count is only claimed by the bytes and can be near 2^28, so the loop must end with the
    // first failure.
    for (uint32_t i = 0; i < count && !broken_; ++i) list.emplace_back(entry());
    return list;
  }

  Value readObject(uint32_t head) {
    const Traits traits = readTraits(head);
    // Traits named by their place cost a byte or two but copy all their texts, so these count
    // towards the limit as well.
    Amf3Object object{again(traits.type), {}};
    for (const std::string& name : traits.names) object.members[again(name)] = next();
    if (traits.open) readNamed(object);
    return object;
  }

  Traits readTraits(uint32_t head) {
    // The bits from the lowest: traits follow here, written by the class itself, open; the rest is
    // the number of names. Two fixed members give 17: 1 + (2 << 3).
    if (!(head & 1)) return head >> 1 < traits_.size() ? traits_[head >> 1] : (fail(), Traits{});
    if (head & 2) fail();  // only its class knows how such an object is written
    Traits traits{string(), {}, (head & 4) != 0};
    for (uint32_t i = 0; i < head >> 3 && !broken_; ++i) traits.names.push_back(string());
    traits_.push_back(traits);
    return traits;
  }

  void readNamed(Amf3Object& object) {
    // An empty name ends the members.
    for (std::string name = string(); !name.empty() && !broken_; name = string()) object.members[name] = next();
  }

  std::string string() {
    const uint32_t head = number(), index = head >> 1;
    if (!(head & 1)) return index < strings_.size() ? again(strings_[index]) : (fail(), std::string());
    const std::string text(take(index));
    // The empty text gets no place in the table; giving it one would shift all later references.
    if (!text.empty()) strings_.push_back(text);
    return text;
  }

  std::string again(const std::string& text) {
    repeated_ += text.size();
    return repeated_ > mostText ? (fail(), std::string()) : text;
  }

  // Seven bits a byte while the highest is set; the fourth byte gives all eight.
  uint32_t number() {
    uint32_t value = 0;
    for (int i = 0; i < 3; ++i) {
      const uint8_t part = byte();
      value = value << 7 | (part & 0x7F);
      if (part < 0x80) return value;
    }
    // Three times seven bits and these eight make 29.
    return value << 8 | byte();
  }

  template <class T>
  T fixed() {
    uint64_t bits = 0;
    // The highest byte comes first. When too few are left, take() gives none and the result is 0.
    for (const char part : take(sizeof(T))) bits = bits << 8 | static_cast<uint8_t>(part);
    if constexpr (std::is_floating_point_v<T>) return std::bit_cast<T>(bits);
    else return static_cast<T>(bits);
  }

  uint8_t byte() { return fixed<uint8_t>(); }

  std::string_view take(size_t size) {
    if (size > left_.size()) fail();
    const std::string_view taken = left_.substr(0, size);
    left_.remove_prefix(taken.size());
    return taken;
  }

  // With no bytes left, every later read yields 0 or an empty text, so the callers run out by
  // themselves.
  Value fail() {
    broken_ = true;
    left_ = {};
    return {};
  }

  std::string_view left_;
  std::vector<std::string> strings_;
  std::vector<Known> known_;
  std::vector<Traits> traits_;
  size_t repeated_ = 0;
  int depth_ = 0, deepest_ = 0;
  bool broken_ = false;
};

struct Amf3Writer {
  std::string bytes;

  // Any other record, an object or nothing is written as null.
  void write(const Value& value) {
    if (const Amf3Object* object = value.as<Amf3Object>()) return write(*object);
    if (value.isList()) return write(value.list());
    if (value.isText()) return mark(text), string(value.to<std::string>());
    if (value.isNumber()) return write(value.to<double>());
    mark(null);
  }

 private:
  void write(double value) {
    // Whole numbers strictly between -2^28 and 2^28 fit into 29 bits, negative ones by dropping
    // the top three. The rest, NaN and infinity too, go as eight bytes.
    if (value == std::floor(value) && std::abs(value) < 1 << 28) {
      mark(integer), number(static_cast<int32_t>(value) & 0x1FFFFFFF);
    } else {
      mark(real);
      for (int shift = 56; shift >= 0; shift -= 8) bytes += static_cast<char>(std::bit_cast<uint64_t>(value) >> shift);
    }
  }

  void write(const Value::List& list) {
    // The empty text says that no named members come before the entries.
    mark(array), number(static_cast<uint32_t>(list.size()) << 1 | 1), string("");
    for (const Value& entry : list) write(entry);
  }

  void write(const Amf3Object& written) {
    // The count sits above four flag bits; 3 means that object and traits both follow here, with a
    // fixed set of names. Names and values go in two passes over the same map, so their order
    // agrees.
    mark(object), number(static_cast<uint32_t>(written.members.size()) << 4 | 3), string(written.type);
    for (const auto& [name, value] : written.members) string(name);
    for (const auto& [name, value] : written.members) write(value);
  }

  void string(const std::string& text) { number(static_cast<uint32_t>(text.size()) << 1 | 1), bytes += text; }
  void mark(Marker marker) { bytes += static_cast<char>(marker); }

  void number(uint32_t value) {
    if (value >= 1 << 21) {
      for (int shift : {22, 15, 8}) bytes += static_cast<char>(value >> shift | 0x80);
      bytes += static_cast<char>(value);
    } else {
      // Leading zero groups are left out: 300 has nothing above bit 14, so it becomes 0x82 0x2C,
      // read back as 2 << 7 | 44.
      for (int shift : {14, 7})
        if (value >> shift) bytes += static_cast<char>(value >> shift | 0x80);
      bytes += static_cast<char>(value & 0x7F);
    }
  }
};
}  // namespace

std::optional<Value> Amf3::read(std::string_view bytes) { return Amf3Reader(bytes).read(); }

std::string Amf3::write(const Value& value) {
  Amf3Writer writer;
  writer.write(value);
  // A member isn't moved out by a plain return; it would be copied.
  return std::move(writer.bytes);
}
