#pragma once
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>

#include "runtime/core/Listeners.h"

// A message on the bus is declared once, in the header of who posts it: its name and what it carries.
template <class... Data>
struct Msg {
  std::string_view name;
};

// The one message bus: heard at once and in the order of registration. A listener may take fewer parameters than the message
// carries. One that throws ends that post for those behind it; the poster never notices.
class GameBus {
 public:
  template <class... Data>
  using Listener = Callback<const std::type_identity_t<Data>&...>;

  template <class... Data>
  void sendMsg(const Msg<Data...>& message, const std::type_identity_t<Data>&... data) {
    // A copy: a listener may add names and move the table.
    if (const auto channel = channelOf(message)) post(message.name, [&] { channel->listeners(data...); });
  }
  template <class... Data>
  void registerMsg(const Msg<Data...>& message, Listener<Data...> listener) {
    std::shared_ptr<AnyChannel>& channel = channels_[message.name];
    if (!channel) channel = std::make_shared<Channel<Data...>>();
    channelOf(message)->listeners.add(std::move(listener));
  }
  size_t count() const;  // listeners alive

  Listeners<const std::string&> failed;  // what a listener threw

 private:
  struct AnyChannel {
    virtual ~AnyChannel() = default;
    virtual size_t count() const = 0;
    const void* data = nullptr;  // what kind it carries
  };
  template <class... Data>
  struct Channel : AnyChannel {
    static constexpr char carries = 0;
    Channel() { data = &carries; }
    Listeners<const Data&...> listeners;
    size_t count() const override { return listeners.count(); }
  };
  std::shared_ptr<AnyChannel> find(std::string_view name) const;
  // Two messages of one name that carry different things would read foreign memory.
  template <class... Data>
  std::shared_ptr<Channel<Data...>> channelOf(const Msg<Data...>& message) const {
    const auto channel = find(message.name);
    if (channel && channel->data != &Channel<Data...>::carries)
      throw std::logic_error("two messages are called " + std::string(message.name));
    return std::static_pointer_cast<Channel<Data...>>(channel);
  }
  template <class Post>
  void post(std::string_view name, Post heard) {
    try {
      heard();
    } catch (const std::exception& error) {
      report(name, error);
    }
  }
  void report(std::string_view name, const std::exception& error);

  std::unordered_map<std::string_view, std::shared_ptr<AnyChannel>> channels_;  // names are literals
};
