#include "standin/Realm.h"

#include <random>

#include "game/core/Days.h"
#include "game/protocol/Chat.h"
#include "runtime/data/Md5.h"
#include "runtime/files/Disk.h"
#include "standin/Feature.h"
#include "standin/Lords.h"

namespace standin {
namespace {
// How far the clock was moved on, by the console or against a machine that is behind. It is kept, or what has
// happened since would lie in the future of the next server.
struct Passed {
  static constexpr const char* part = "clock";
  uint32_t seconds = 0;
  void wire(auto& io) { io.u32(seconds); }
};

// The other lords live on while the server is down, and catch up when somebody comes.
struct Lived {
  static constexpr const char* part = "lived";
  ServerTime until;
  void wire(auto& io) { io.u32(until); }
};

// It began anew, since its file couldn't be read, and nobody who plays has heard of that.
struct Loss {
  static constexpr const char* part = "loss";
  uint32_t untold = 0;
  void wire(auto& io) { io.u8(untold); }
};

struct Chance {
  static constexpr const char* part = "chance";
  uint32_t rolls = 0;
  void wire(auto& io) { io.u32(rolls); }
};

// Frames: whose state it is (0: the realm's), which, and its fields.
std::map<uint32_t, Keep> keepsIn(const std::string& bytes) {
  FrameSplitter frames;
  frames.add(bytes);
  std::map<uint32_t, Keep> keeps;
  while (const auto frame = frames.next()) {
    uint32_t owner = 0;
    std::string part;
    Reader(*frame).u32(owner).str(part);
    std::string fields(frame->substr(std::min(frame->size(), 6 + part.size())));
    keeps[owner].restore(std::move(part), std::move(fields));
  }
  return keeps;
}

std::string sealed(const std::string& frames) { return frames + md5(frames); }

// None when the file is damaged.
std::string framesOf(const std::string& file) {
  const std::string frames = file.substr(0, file.size() - std::min(file.size(), md5("").size()));
  return sealed(frames) == file ? frames : "";
}

void announce(const std::vector<Player*>& players, const std::string& text) {
  constexpr uint32_t banner = 11;
  for (const Player* player : players) player->send(U9902{.channel = banner, .msg = text});
}

double startedAt() {
  using namespace std::chrono;
  static const double start = duration<double>(system_clock::now().time_since_epoch()).count() - Seconds(Clock::now()).count;
  return start;
}
}  // namespace

Realm::Realm(Settings settings) : settings(std::move(settings)) {
  load();
  const ServerTime lived = state<Lived>().until;
  // The machine's clock may have been set back: nobody waits until it is there again. By whole days, so that midnight stays.
  if (const int64_t back = lived - now(); back > 0)
    state<Passed>().seconds += static_cast<uint32_t>((back + Days::length / 2) / Days::length * Days::length);
  lastTurn_ = now();
  if (lived.seconds && settings.pace) toLive_ = std::max(int64_t{0}, lastTurn_ - lived);
}

Realm::~Realm() = default;

ServerTime Realm::now() {
  const double start = settings.began.seconds ? settings.began.seconds - born.count : startedAt();
  return {static_cast<uint32_t>(start + Seconds(Clock::now()).count) + state<Passed>().seconds};
}

uint32_t Realm::today() { return Days::of(now()); }

void Realm::pass(uint32_t seconds) {
  state<Passed>().seconds += seconds;
  U1199 time;
  time.time = now();
  for (const Player* player : playing()) player->send(time);
}

uint32_t Realm::roll(uint32_t sides) { return sides ? std::mt19937(++state<Chance>().rolls)() % sides : 0; }

Lords& Realm::lords() {
  if (!lords_) {
    lords_ = std::make_unique<Lords>(*this);  // first of all: what gathers them may ask for them
    lords_->gather(keepsIn(savedLords_));
  }
  return *lords_;
}

bool Realm::lives() const { return lords_ ? lords_->pace : settings.pace; }

std::vector<Player*> Realm::everybody() {
  std::vector<Player*> all = players([](const Player& player) { return !player.record.name.empty(); });
  for (const auto& lord : lords().all()) all.push_back(lord.get());
  return all;
}

Player* Realm::find(const PlayerId& id) {
  const std::vector<Player*> all = everybody();
  const auto found = std::ranges::find(all, id, [](const Player* player) -> const PlayerId& { return player->record.player; });
  return found == all.end() ? nullptr : *found;
}

Player& Realm::newPlayer(Keep keep) {
  const auto id = static_cast<uint32_t>(players_.size()) + 1;
  return *players_.emplace_back(std::make_unique<Player>(*this, id, std::move(keep)));
}

void Realm::catchUp() { lords().live(std::exchange(toLive_, 0)); }

void Realm::turn() {
  const ServerTime time = now();
  const uint32_t day = today();
  const ServerTime before = std::exchange(lastTurn_, time);
  const int64_t passed = time - before;
  const bool newSecond = passed != 0, newDay = std::exchange(lastDay_, day) != day;
  toLive_ += std::max(int64_t{0}, passed);
  if (lords_) catchUp();
  if (newSecond) {
    for (const auto& step : registry::all<registry::Seconds>()) step(*this);
  }
  const std::vector<Player*> all = playing();
  if (!all.empty() && std::exchange(state<Loss>().untold, 0))
    announce(all, "主公，您原来的城池文件无法读取，已另行保存，只能重新开始。");
  for (Player* player : all) {
    if (newDay) bring(Moment::day, *player);
    if (newSecond) bring(Moment::second, *player);
    player->tellChanges();
  }
  const bool newMinute = time.seconds / 60 != before.seconds / 60;
  if (newMinute && lives()) state<Lived>().until = time;
  if (newSecond) save(newMinute);
}

bool Realm::save(bool withLords) {
  if (settings.state.empty()) return true;
  std::string bytes;
  keep_.store(0, bytes);
  for (const auto& player : players_) player->keep.store(player->record.player.id, bytes);
  if (lords_ && withLords) {
    savedLords_.clear();
    lords_->store(savedLords_);
  }
  bytes += savedLords_;
  if (bytes == saved_) return true;
  if (Disk::writeOwn(settings.state, sealed(bytes))) return saved_ = std::move(bytes), true;
  constexpr int64_t again = 60;
  const std::vector<Player*> all = playing();
  if (all.empty() || now() - warned_ < again) return false;
  warned_ = now();
  announce(all, "主公，您的城池无法保存，磁盘可能已满！请尽快腾出空间，否则下次将找不回此刻的城池。");
  return false;
}

void Realm::load() {
  if (settings.state.empty()) return;
  if (std::filesystem::is_directory(settings.state))  // set aside as damaged, all that is in it would be gone
    throw std::invalid_argument(settings.state + " is a folder");
  const auto take = [this](const std::string& file) { return !(saved_ = framesOf(file)).empty(); };
  const bool lost = !Disk::readOwn(settings.state, take);
  std::map<uint32_t, Keep> keeps = keepsIn(saved_);
  keep_ = std::move(keeps[0]);
  keeps.erase(0);
  if (lost) state<Loss>().untold = 1;
  for (auto& [id, keep] : keeps) Lords::owns(id) ? keep.store(id, savedLords_) : void(newPlayer(std::move(keep)));
}

}  // namespace standin
