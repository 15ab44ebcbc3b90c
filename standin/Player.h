#pragma once
#include <initializer_list>

#include "game/protocol/Login.h"
#include "standin/GameLink.h"
#include "standin/Keep.h"

namespace standin {

// Why something isn't done, in words for the player. It counts as false when it is done.
struct Refusal : std::string {
  using std::string::string;
  Refusal(std::string text) : std::string(std::move(text)) {}
  explicit operator bool() const { return !empty(); }
  const std::string& text() const { return *this; }
};

struct Cost {
  int type = 0;  // GoodsType
  int64_t amount = 0;
};

// What is known of a lord, whatever features there are.
struct Lord {
  static constexpr const char* part = "lord";
  std::string account;
  U10000 record;
  int32_t vipLev = 0;

  Lord();  // a new one, with what he begins with
  void wire(auto& io) { record.wire(io.str(account).i32(vipLev)); }
};

// Diamonds that he has paid in all.
struct Spending {
  static constexpr const char* part = "spending";
  uint32_t diamonds = 0;
  void wire(auto& io) { io.u32(diamonds); }
};

// A player and what he owns. Features write into the record: when a request is dealt with, his client hears what has changed.
class Player {
 public:
  Player(Realm& realm, uint32_t id, Keep keep);
  Player(const Player&) = delete;

  Realm& realm;
  Keep keep;
  Lord& lord;
  U10000& record;
  GameLink* link = nullptr;                                // none while he is away
  bool isPlayed() const { return !lord.account.empty(); }  // by somebody; the realm's other lords live by themselves

  template <class T>
  T& state() {
    return keep.get<T>(*this);
  }
  template <class Message>
  void send(const Message& message) const {
    if (link) link->send(message);
  }
  template <class Reply>
  void answer(const Refusal& refusal, std::string done = "") const {
    Reply reply;
    reply.ret = !refusal;
    reply.msg = refusal ? refusal.text() : std::move(done);
    if (refusal) noteRefusal(Reply::commandId, reply.msg);
    send(reply);
  }
  void noteRefusal(uint16_t command, const std::string& why) const;  // the console tells of them

  Refusal pay(std::initializer_list<Cost> costs);  // all of them or none
  int64_t gain(Cost what);                         // as much as the stores hold: how much that was
  int64_t reward(Cost what);                       // all of it, also into a full store
  void own(uint32_t amount);                       // of everything, as much as the stores hold
  void heap(uint32_t amount);                      // whatever they hold

  void enter(GameLink& link);
  void tellChanges();

 private:
  U10000 told_;
};

}  // namespace standin
