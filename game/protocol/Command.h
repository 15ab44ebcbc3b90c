#pragma once
#include <memory>
#include <span>

#include "game/protocol/Reader.h"

// A message of any class, as the link, the stand-in server and the log see it.
class AnyMessage {
 public:
  virtual ~AnyMessage() = default;
  virtual uint16_t commandId() const = 0;
  virtual bool read(std::string_view fields) = 0;  // false if they end too early
  virtual void visit(Fields& fields) = 0;
  virtual bool refuse(uint32_t ret, const std::string& reason) = 0;  // false: it has no result to say so
  template <class M> const M& as() const;
};

template <class M>
struct MessageOf final : AnyMessage {
  M message;
  uint16_t commandId() const override { return M::commandId; }
  bool read(std::string_view fields) override {
    Reader from(fields);
    message.wire(from);
    return !from.ranOut();
  }
  void visit(Fields& fields) override { message.wire(fields); }
  bool refuse([[maybe_unused]] uint32_t ret, [[maybe_unused]] const std::string& reason) override {
    if constexpr (requires { message.msg = reason; }) message.msg = reason;
    if constexpr (requires { message.ret = ret; }) return message.ret = ret, true;
    return false;
  }
};

template <class M>
const M& AnyMessage::as() const {
  return static_cast<const MessageOf<M>&>(*this).message;
}

struct Command {
  char direction;  // 'U' to the client, 'P' to the server
  uint16_t id;
  std::unique_ptr<AnyMessage> (*make)();
};
using Commands = std::span<const Command>;

template <class M>
std::unique_ptr<AnyMessage> makeMessage() {
  return std::make_unique<MessageOf<M>>();
}

template <class... M>
constexpr Command commands[] = {{M::direction, M::commandId, makeMessage<M>}...};

// Each family lists its messages in its own .cpp, so that a change compiles only that one.
// clang-format off
enum class Family {
  achievement, activity, alliance, allianceSupport, allianceWar, army, arsenal, bag, battleEnd, battlePlay, battleStart, boss,
  building, campaign, chat, daily, friends, gateLadder, growth, login, mail, player, rankLadder, ranking, shop, sideAdventures,
  task, treasurePlunder, vip, welfare, count
};
// clang-format on
template <Family> Commands messagesOf();
