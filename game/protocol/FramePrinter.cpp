/*
 * Turns captured hex lines into readable ones. Each line is checked, decoded by CommandCollector,
 * printed as JSON through a Fields walker and encoded again, so the printed hex shows what the
 * message class understood. A bad line yields a reason and the next line is still handled.
 */
#include "game/protocol/FramePrinter.h"

#include <charconv>
#include <istream>
#include <nlohmann/json.hpp>
#include <ostream>

#include "game/protocol/CommandCollector.h"

namespace {
class JsonWriter : public Fields {
 public:
  std::string json = "[";

 private:
  void number(uint32_t& value, int) override { add(value); }
  void number(int32_t& value, int) override { add(value); }
  void number(double& value) override { add(value); }
  void text(std::string& value) override { add(value); }
  // The brackets already show where a list ends, so its count is not printed.
  void count(size_t&) override {}
  void open() override { next() += '['; }
  void close() override { json += ']'; }

  // Puts a comma before a value unless it is the first in its array. A text ending in '[' does no
  // harm, since its dump ends in a quote.
  std::string& next() { return json.back() == '[' ? json : json += ','; }
  void add(const nlohmann::json& value) {
    next() += value.dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);  // a text may be no UTF-8
  }
};

std::optional<std::string> fromHex(std::string_view hex) {
  std::string bytes;
  for (; hex.size() >= 2; hex.remove_prefix(2)) {
    uint8_t byte = 0;
    // Both characters must be digits: "1G" stops after one and is refused.
    if (std::from_chars(hex.data(), hex.data() + 2, byte, 16).ptr != hex.data() + 2) return std::nullopt;
    bytes += static_cast<char>(byte);
  }
  // A single digit left over means an odd length.
  if (!hex.empty()) return std::nullopt;
  return bytes;
}

std::string toHex(std::string_view bytes) {
  std::string hex;
  for (const uint8_t byte : bytes) hex += {"0123456789ABCDEF"[byte >> 4], "0123456789ABCDEF"[byte & 15]};
  return hex;
}

std::string describe(std::string_view line) {
  const bool framed = line.starts_with("U ") || line.starts_with("P ");
  const std::optional<std::string> frame = framed ? fromHex(line.substr(2)) : std::nullopt;
  if (!frame) return "refused: not U or P and a frame in hex";
  const auto [message, fault] = CommandCollector::decode(line[0], *frame);
  if (!message) return "refused: " + fault;
  // Bytes behind the last field do not make decode fail, but they are absent from this hex.
  return line[0] + std::to_string(message->commandId()) + " " + toJson(*message) + " " +
         toHex(*CommandCollector::encode(*message));
}
}  // namespace

std::string toJson(AnyMessage& message) {
  JsonWriter writer;
  message.visit(writer);
  // Closes the array that JsonWriter opens in its initial value.
  return writer.json + "]";
}

void printFrames(std::istream& in, std::ostream& out) {
  for (std::string line; std::getline(in, line);) out << describe(line) << '\n';
}
