// Reads a mixed stream of messages, and the same by hand and with protobuf.
#include <chrono>
#include <cstdio>
#include <random>

#include "game/protocol/Bag.h"
#include "game/protocol/Chat.h"
#include "game/protocol/CommandCollector.h"
#include "game/protocol/Friend.h"
#include "game/protocol/Login.h"
#include "wire.pb.h"

namespace {
// Draws repeatable test content: the seed is fixed, so every run measures the same messages.
class Filler : public Fields {
  // The first shift keeps as many random bits as the field has, the second drops up to all but one
  // of them, so small values occur as well as large ones. With one byte, 200 shifted by 5 gives 6.
  // bytes must lie between 1 and 4.
  void number(uint32_t& value, int bytes) override { value = random_() >> (32 - 8 * bytes) >> random_() % (8 * bytes); }
  void number(int32_t& value, int) override { value = static_cast<int32_t>(random_() % 100) - 50; }
  void number(double& value) override { value = random_(); }
  // Appends one to ten characters of three UTF-8 bytes each, 3 to 30 bytes in all, so the string
  // must come in empty.
  void text(std::string& value) override {
    for (size_t left = 1 + random_() % 10; left--;) value += "将";
  }
  // At least one record, so no list is left empty and the code for its elements always runs.
  void count(size_t& records) override { records = 1 + random_() % 5; }
  std::mt19937 random_{7};
};

// Gives protobuf the same content: its fields stand in the same order.
class ProtoWriter : public Fields {
 public:
  explicit ProtoWriter(google::protobuf::Message& message) : levels_{{&message}} {}

 private:
  // One step of nesting. With list unset, values go into message; with list set, message is the
  // parent and each open() adds a record to that list.
  struct Level {
    google::protobuf::Message* message;
    const google::protobuf::FieldDescriptor* list = nullptr;
    int next = 0;
  };
  // Fields are taken by their position in the message's declaration, not by name or tag, so that
  // order must match the order in which wire() visits the members.
  const google::protobuf::FieldDescriptor* next() {
    Level& level = levels_.back();
    return level.message->GetDescriptor()->field(level.next++);
  }
  void number(uint32_t& value, int) override {
    const auto* field = next();
    levels_.back().message->GetReflection()->SetUInt32(levels_.back().message, field, value);
  }
  // Signed and floating values have no counterpart here; a message that holds one stops the
  // benchmark instead of being measured with a field left out.
  void number(int32_t&, int) override { std::abort(); }
  void number(double&) override { std::abort(); }
  void text(std::string& value) override {
    const auto* field = next();
    levels_.back().message->GetReflection()->SetString(levels_.back().message, field, value);
  }
  // Nothing to write: a repeated field grows by one with each AddMessage in open().
  void count(size_t&) override {}
  // Calls alternate between list and record. For U10103, the first open() picks the field for
  // upList, the second adds a package whose fields count from 0 again, and the third picks that
  // package's items. Each needs its close(), or later values land in the wrong message.
  void open() override {
    const Level top = levels_.back();
    if (top.list) levels_.push_back({top.message->GetReflection()->AddMessage(top.message, top.list)});
    else levels_.push_back({top.message, next()});
  }
  void close() override { levels_.pop_back(); }

  std::vector<Level> levels_;
};

// What one would write for these four messages alone.
struct ByHand {
  const uint8_t* at;
  const uint8_t* end;
  bool ranOut = false;

  // A shortage sticks: at moves to end, so each later request for a byte or more fails too, and
  // the readers can simply return and leave ranOut to tell.
  bool has(size_t bytes) { return static_cast<size_t>(end - at) >= bytes || (at = end, ranOut = true, false); }
  // This and the next two do not check the length; has() must have covered their bytes. They read
  // big-endian and move on first, hence the negative indices: 01 2C gives 300.
  uint32_t u8() { return *at++; }
  uint32_t u16() { return at += 2, at[-2] << 8 | at[-1]; }
  // The top byte is widened to unsigned first, so that 128 or more is not shifted into the sign
  // bit of an int.
  uint32_t u32() { return at += 4, static_cast<uint32_t>(at[-4]) << 24 | at[-3] << 16 | at[-2] << 8 | at[-1]; }
  void str(std::string& text) {
    if (!has(2)) return;
    const uint32_t size = u16();
    if (!has(size)) return;
    text.assign(reinterpret_cast<const char*>(at), size);
    at += size;
  }
  // least is the fewest bytes that one record can take. Checking it against what is left keeps a
  // wrong count from making resize() allocate far more than the frame could fill.
  uint32_t count(size_t least) {
    if (!has(2)) return 0;
    const uint32_t records = u16();
    return has(records * least) ? records : 0;
  }

  void read(U9901& m) {
    if (!has(5)) return;
    m.channel = u8(), m.player.id = u32();
    str(m.player.platform);
    if (!has(2)) return;
    m.player.srvId = u16();
    str(m.name);
    if (!has(1)) return;
    m.vipLev = u8();
    str(m.msg);
    m.special.resize(count(3));
    for (auto& special : m.special) {
      if (!has(1)) return;
      special.type = u8();
      str(special.val);
    }
  }
  void read(U10002& m) {
    // 18 numbers of four bytes and 2 of two make 76, so one check covers the whole message.
    if (!has(76)) return;
    m.exp = u32(), m.gold = u32(), m.food = u32(), m.coin = u32(), m.mate = u32(), m.troops = u32(), m.will = u32();
    m.fToken = u32(), m.jToken = u32(), m.feat = u32(), m.seal = u16(), m.pStone = u32(), m.mStone = u32(), m.cToken = u16();
    m.jewelry = u32(), m.foodMax = u32(), m.coinMax = u32(), m.honor = u32(), m.honorMax = u32(), m.troopsMax = u32();
  }
  void read(U10103& m) {
    m.upList.resize(count(3));
    for (auto& package : m.upList) {
      if (!has(1)) return;
      package.type = u8();
      package.items.resize(count(46));
      // Once the bytes have run out, each remaining item returns at its first check.
      for (auto& item : package.items) read(item);
    }
  }
  void read(U10103Items& item) {
    if (!has(8)) return;
    item.id = u32(), item.baseId = u32();
    str(item.name);
    if (!has(32)) return;
    item.lev = u8(), item.extLev = u8(), item.starLev = u8(), item.quality = u8(), item.num = u16(), item.hasSoul = u32();
    item.subTroop = u16(), item.hpMax = u32(), item.atk = u32(), item.def = u32(), item.critpoint = u32();
    item.blockpoint = u32();
    // These records have a fixed size of 1 + 4 + 1 bytes, so count(6) has already checked them all
    // and the loop needs no check of its own.
    item.polishAttr.resize(count(6));
    for (auto& polish : item.polishAttr) polish.type = u8(), polish.value = u32(), polish.star = u8();
    item.extra.resize(count(7));
    for (auto& extra : item.extra) {
      if (!has(5)) return;
      extra.name = u8(), extra.value = u32();
      str(extra.str);
    }
  }
  void read(U11000& m) {
    // 22 is a friend with four empty strings' worth of nothing but lengths and numbers: 4 + 2 + 2
    // + 2 + 10 + 2.
    m.friendList.resize(count(22));
    for (auto& one : m.friendList) {
      if (!has(4)) return;
      one.player.id = u32();
      str(one.player.platform);
      if (!has(2)) return;
      one.player.srvId = u16();
      str(one.name);
      if (!has(10)) return;
      one.lev = u16(), one.honor = u32(), one.intimacy = u32();
      str(one.clan);
    }
  }
};

// The empty assembly claims to read the memory behind the pointer, so the compiler cannot drop the
// parsing whose result nobody uses.
void keep(const void* message) { asm volatile("" : : "r"(message) : "memory"); }

struct Sample {
  std::string frame, proto;
  void (*byHand)(std::string_view frame);
  void (*byProto)(std::string_view bytes);
};

template <class M>
M byHand(std::string_view frame) {
  const auto* bytes = reinterpret_cast<const uint8_t*>(frame.data());
  // The fields begin after the frame's first two bytes, which are skipped unread.
  ByHand from{bytes + 2, bytes + frame.size()};
  M message;
  from.read(message);
  if (from.ranOut) std::abort();
  return message;
}

template <class M>
void readByHand(std::string_view frame) {
  const M message = byHand<M>(frame);
  keep(&message);
}

template <class Proto>
void readByProto(std::string_view bytes) {
  Proto message;
  if (!message.ParseFromArray(bytes.data(), static_cast<int>(bytes.size()))) std::abort();
  keep(&message);
}

template <class M, class Proto>
Sample sample(Fields& filler) {
  M message;
  message.wire(filler);
  Proto proto;
  ProtoWriter writer(proto);
  message.wire(static_cast<Fields&>(writer));
  const std::string frame = *CommandCollector::encode(message);
  // Encoding again what was read by hand must give the same bytes. This catches a field that the
  // hand-written reader skips or swaps, which would make its time meaningless.
  if (CommandCollector::encode(byHand<M>(frame)) != frame) std::abort();
  return {frame, proto.SerializeAsString(), readByHand<M>, readByProto<Proto>};
}

bool holds(const char* name, double figure, const char* goal, bool holds) {
  std::printf("%s  %.2f  %s  %s\n", name, figure, goal, holds ? "holds" : "short");
  return holds;
}
}  // namespace

int main() {
  Filler filler;
  Fields& fields = filler;
  std::vector<Sample> samples;
  // Four are added at a time, so this ends at exactly 5000 samples, 1250 of each message.
  while (samples.size() < 5000) {
    samples.push_back(sample<U9901, proto::ChatLine>(fields));
    samples.push_back(sample<U10002, proto::Resources>(fields));
    samples.push_back(sample<U10103, proto::ItemsChanged>(fields));
    samples.push_back(sample<U11000, proto::Friends>(fields));
  }

  // Rounds side by side and their median: what else the machine does meanwhile slows all three alike.
  const auto seconds = [&](auto read) {
    const auto start = std::chrono::steady_clock::now();
    for (const Sample& sample : samples) read(sample);
    return std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count();
  };
  std::vector<double> byHand, byProto;
  for (int round = 0; round < 101; ++round) {
    // The decoded result lives until the end of the full expression, so keep() sees a live
    // message, and freeing it counts in the time, as it does for the other two readers.
    const double wire = seconds([](const Sample& sample) { keep(CommandCollector::decode('U', sample.frame).message.get()); });
    // The two ratios point opposite ways: here a smaller one is better for the wire code, in the
    // next line a larger one.
    byHand.push_back(wire / seconds([](const Sample& sample) { sample.byHand(sample.frame); }));
    byProto.push_back(seconds([](const Sample& sample) { sample.byProto(sample.proto); }) / wire);
  }
  const auto median = [](std::vector<double>& figures) {
    // Of 101 figures, index 50 has as many before it as after it; only that element is sure to be
    // in its sorted place.
    std::ranges::nth_element(figures, figures.begin() + 50);
    return figures[50];
  };
  const double near = median(byHand), far = median(byProto);
  constexpr double noise = 0.05;  // one run differs from the next by so much
  // The allowance applies to this limit alone: 1.24 holds and 1.26 does not. Both results are
  // stored before they are combined, so both lines are printed even if the first falls short.
  const bool isNear = holds("wire: time against code by hand", near, "at most 1.2, give or take 0.05", near <= 1.2 + noise);
  const bool isFar = holds("wire: protobuf's time against it", far, "at least 3", far >= 3);
  return isNear && isFar ? 0 : 1;
}
