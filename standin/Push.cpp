/*
 * Lets the console send a server message with its fields given as JSON. `visit` walks the fields
 * in wire order, and `JsonFields` serves each from the innermost open list, taking values off its
 * front.
 */
#include <nlohmann/json.hpp>

#include "standin/Features.h"

namespace standin {
namespace {
using nlohmann::json;

// Fills a message from its values in wire order, a list and each record in it as an array of its own. What is left out keeps
// its value.
class JsonFields : public Fields {
 public:
  explicit JsonFields(json values) : lists_{std::move(values)} {}

 private:
  void number(uint32_t& value, int) override { take(value); }
  void number(int32_t& value, int) override { take(value); }
  void number(double& value) override { take(value); }
  void text(std::string& value) override { take(value); }
  // Only looks: the list stays for `open` to take. With [[1,2],[3,4]] next, this is 2 records.
  void count(size_t& records) override { records = lists_.back().empty() ? 0 : lists_.back().front().size(); }
  // A list left out comes as null, which counts as empty, so what is read inside it keeps its
  // values.
  void open() override { lists_.push_back(next()); }
  void close() override { lists_.pop_back(); }

  void take(auto& value) {
    // A null written out skips a field as well.
    if (const json given = next(); !given.is_null()) given.get_to(value);
  }
  json next() {
    json& list = lists_.back();
    if (list.empty()) return nullptr;
    json first = std::move(list.front());
    list.erase(list.begin());
    return first;
  }

  // A stack, the innermost list last; `open` and `close` must pair.
  std::vector<json> lists_;
};
}  // namespace

void features::push() {
  command("push", "U<ID> [VALUES]: sends a message, its fields in wire order: push U10001 [7]",
          [](Player& player, std::istream& words) {
            char direction = 0;
            uint16_t id = 0;
            words >> direction >> id;
            const Command* command = CommandCollector::find('U', id);
            if (direction != 'U' || !command) throw std::invalid_argument("no such message");
            const std::string values(std::istreambuf_iterator<char>(words), {});
            const auto message = command->make();
            JsonFields fields(values.empty() ? json::array() : json::parse(values));
            message->visit(fields);
            player.link->sendFrame(CommandCollector::encode(*message));
            return "sent";
          });
}
}  // namespace standin
