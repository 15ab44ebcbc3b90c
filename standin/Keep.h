#pragma once
#include <concepts>
#include <map>
#include <memory>
#include <string>

#include "game/protocol/Reader.h"
#include "runtime/core/Log.h"

namespace standin {

// A state that lists its fields in a `wire` outlives the server, in its file; any other begins anew.
template <class T>
concept Lasting = requires(T state, Fields& fields) { state.wire(fields); };

// What the features remember of a player, or of the whole realm: one state of each type, under the name that its `part` gives.
class Keep {
 public:
  // A state that isn't there yet is made: of its owner if it can be, so that a new player begins with what he should have.
  template <class T, class Owner>
  T& get(Owner& owner) {
    std::unique_ptr<Any>& place = states_[T::part];
    if (!place) {
      place = begin<T>(owner);
      if (settled_) settled_->emplace(T::part, place->hash());
    }
    return dynamic_cast<Of<T>&>(*place).state;
  }

  void store(uint32_t owner, std::string& file);  // appends a frame for each state
  void settle();                                  // what it holds now can be made again, and what is made from now on too
  bool hasChanged() const;                        // since then; true if it never was settled
  void restore(std::string part, std::string bytes) { unread_[std::move(part)] = std::move(bytes); }

 private:
  struct Any {
    virtual ~Any() = default;
    virtual bool write(Writer&) { return false; }
    size_t hash() {
      Writer to;
      return write(to) ? std::hash<std::string>()(to.take().value_or("")) : 0;
    }
  };
  template <class T>
  struct Of final : Any {
    T state;
    explicit Of(T state) : state(std::move(state)) {}
    bool write(Writer& to) override {
      if constexpr (Lasting<T>) state.wire(static_cast<Fields&>(to));
      return Lasting<T>;
    }
  };

  template <class T, class Owner>
  static T fresh(Owner& owner) {
    if constexpr (std::constructible_from<T, Owner&>) return T(owner);
    else return T{};
  }
  template <class T, class Owner>
  std::unique_ptr<Any> begin(Owner& owner) {
    if constexpr (Lasting<T>) {
      if (const auto saved = unread_.extract(T::part)) {
        T state = fresh<T>(owner);
        Reader from(saved.mapped());
        state.wire(from);
        if (from.atEnd() && !from.ranOut()) return std::make_unique<Of<T>>(std::move(state));
        Log::warn(std::string("the file's ") + T::part + " has another layout: it begins anew");
      }
    }
    return std::make_unique<Of<T>>(fresh<T>(owner));
  }

  std::map<std::string, std::unique_ptr<Any>> states_;
  std::map<std::string, std::string> unread_;  // from the file, until somebody asks
  std::optional<std::map<std::string, size_t>> settled_;
};

}  // namespace standin
