#pragma once
#include "game/protocol/Alliance.h"
#include "game/protocol/AllianceSupport.h"
#include "game/protocol/Army.h"
#include "standin/Player.h"
#include "standin/Realm.h"

namespace standin {

struct ClanMember {
  enum Post : uint32_t { member = 0, deputy = 10, leader = 20 };
  PlayerId player;
  uint32_t post = member;
  uint32_t donate = 0, donated = 0;      // troops lent and borrowed of late
  uint32_t given = 0, contribution = 0;  // to the alliance in all, and what he can still spend of it
  void wire(auto& io) { io.part(player).u32(post, donate, donated, given, contribution); }
};

struct ClanBuilding {
  uint32_t id = 0, lev = 1;  // an AllianceBuildType
  void wire(auto& io) { io.u32(id, lev); }
};

struct Clan {
  static constexpr size_t mostMembers = 50;
  ClanId id;
  std::string name, desc;
  uint32_t applyType = 0, condHonor = 0;  // 0 open to all, 1 by approval, 2 closed
  uint32_t given = 0, coin = 0, feat = 0, troops = 0, mate = 0;
  std::vector<ClanMember> members;
  std::vector<U10805Mq> board;
  std::vector<ClanBuilding> buildings;
  ServerTime busy;  // until then its buildings can't be raised without end
  void wire(auto& io) {
    io.part(id)
        .str(name, desc)
        .u32(applyType, condHonor, given, coin, feat, troops, mate)
        .list(members, board, buildings)
        .u32(busy);
  }
  ClanMember* find(const PlayerId& player);
  const ClanMember& head() const;

  template <class Message>  // a friend: it stays out of the way of the features' own tell(player)
  friend void tell(Realm& realm, Clan& clan, const Message& message) {
    for (Player* player : realm.playing()) {
      if (clan.find(player->record.player)) player->send(message);
    }
  }
};

// The alliances of all servers. Those of the lords whom nobody plays are there from the start.
struct Clans {
  static constexpr const char* part = "clans";
  std::vector<Clan> all;
  uint32_t lastClan = 0, lastEntry = 0;
  explicit Clans(Realm& realm);
  void wire(auto& io) { io.list(all).u32(lastClan, lastEntry); }
  Clan* find(const ClanId& id);
};

// Of a player it is known without asking the alliances, so that they aren't made before somebody needs them.
struct Membership {
  static constexpr const char* part = "clan";
  ClanId clan;
  uint32_t asks = 0;  // he waits for an answer
  void wire(auto& io) { io.part(clan).u32(asks); }
};

Clan* clanOf(Player& lord);  // null: he is in none
std::string clanNameOf(Player& lord);
bool areAllies(Player& lord, const Player& other);
uint32_t honorOf(Realm& realm, const Clan& clan);  // of all its members
U10801Members recordOf(Player& lord, const ClanMember& member);

void tellMembers(Realm& realm, Clan& clan, const std::vector<PlayerId>& changed);
void tellStores(Realm& realm, Clan& clan);

Clan& found(Player& lord, const P10810& terms);
void enter(Player& lord, Clan& clan, uint32_t post = ClanMember::member);
void leave(Player& lord, const std::string& why);  // the last one dissolves it

enum EntryType : uint32_t { notice = 0, asksToJoin = 1, invites = 2, talks = 3 };
void put(Player& lord, Clan& clan, EntryType type, const std::string& words);
void takeOff(Realm& realm, Clan& clan, uint32_t entry);
Refusal writeOnBoard(Player& lord, const std::string& words, bool typed);  // or spoken, or an item that he shows

void apply(Player& lord, Clan& clan);  // he is let in, or somebody has to answer
void invite(Player& lord, Player& by);
Refusal callForSupport(Player& lord, const std::string& words);
bool helpOnce(Player& lord);  // an ally answers his call, if one can
const std::vector<U11500Boost>& helpersOf(Player& lord);
void dismissHelpers(Player& lord);
void endWait(Player& lord);  // until he may call again

}  // namespace standin
