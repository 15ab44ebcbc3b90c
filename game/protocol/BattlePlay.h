#pragma once
#include "game/protocol/Message.h"

// The round being fought
struct U10513 : Incoming<10513> {
  uint32_t round = 0;
  void wire(auto& io) { io.u8(round); }
};

// Attacks, one after the other, and how the units stand after them
struct U10521SelfBuffs {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
using U10521TargetBuffs = U10521SelfBuffs;
struct U10521TargetList {
  uint32_t targetId = 0, isCrit = 0, isBlock = 0;
  uint32_t isUndmg = 0;    // evaded
  uint32_t isSeckill = 0;  // killed at once
  uint32_t isDmgback = 0;  // threw damage back
  uint32_t isBlood = 0;    // drained life
  int32_t targetHp = 0, targetFury = 0;
  std::vector<U10521TargetBuffs> targetBuffs;
  void wire(auto& io) {
    io.u16(targetId).u8(isCrit, isBlock, isUndmg, isSeckill, isDmgback, isBlood).i32(targetHp, targetFury).list(targetBuffs);
  }
};
struct U10521AtkPlay {
  uint32_t id = 0;
  int32_t x = 0, y = 0;
  uint32_t mod = 0;      // 0 and 4 active, 1 defends, 2 only moves, 5 passive
  uint32_t skill = 0;    // 99999 the plain attack
  int32_t selfFury = 0;  // a change, as are those of the targets
  std::vector<U10521SelfBuffs> selfBuffs;
  std::vector<U10521TargetList> targetList;
  void wire(auto& io) { io.u16(id).i8(x, y).u8(mod).u32(skill).i32(selfFury).list(selfBuffs, targetList); }
};
using U10521CBuffs = U10521SelfBuffs;
using U10521Drop = WideRewardTuple;
struct U10521Units {
  uint32_t id = 0, hpMax = 0;
  int32_t hp = 0;
  uint32_t fury = 0, move = 0;
  int32_t x = 0, y = 0;
  uint32_t isDie = 0, isUnatk = 0, isUnmove = 0, isUnatked = 0, isSleep = 0;
  std::vector<U10521CBuffs> cBuffs;  // all that the unit holds now
  std::vector<U10521Drop> drop;
  void wire(auto& io) {
    io.u16(id).u32(hpMax).i32(hp).u16(fury).u8(move).i8(x, y);
    io.u8(isDie, isUnatk, isUnmove, isUnatked, isSleep).list(cBuffs, drop);
  }
};
struct U10521 : Incoming<10521> {
  uint32_t playIdx = 0;
  std::vector<U10521AtkPlay> atkPlay;
  std::vector<U10521Units> units;
  void wire(auto& io) { io.u16(playIdx).list(atkPlay, units); }
};

// Talks, effects and units of the story
struct U10522StoryTalkPlay {
  uint32_t id = 0, talkId = 0;
  void wire(auto& io) { io.u16(id, talkId); }
};
struct U10522StoryEffectPlay {
  uint32_t id = 0, effId = 0;
  void wire(auto& io) { io.u16(id, effId); }
};
struct U10522UnitPlay {
  uint32_t id = 0, baseId = 0;
  std::string name;
  uint32_t type = 0, group = 0, lev = 0, quality = 0, troop = 0, subTroop = 0;
  uint32_t hpMax = 0, hp = 0, move = 0, fury = 0, show = 0;
  int32_t x = 0, y = 0;
  void wire(auto& io) {
    io.u16(id).u32(baseId).str(name).u8(type, group, lev, quality, troop).u16(subTroop);
    io.u32(hpMax, hp).u8(move, fury, show).i8(x, y);
  }
};
struct U10522StoryUnitPlay {
  uint32_t playType = 0;                        // 1 adds, 2 removes, 3 poses the units
  uint32_t playSubType1 = 0;                    // how they go, or the pose
  uint32_t playSubType2 = 0;                    // how often
  uint32_t playSubType3 = 0;                    // milliseconds a frame
  uint32_t playSubType4 = 0, playSubType5 = 0;  // cell to face
  std::vector<U10522UnitPlay> unitPlay;
  void wire(auto& io) {
    io.u8(playType, playSubType1, playSubType2).u16(playSubType3).u8(playSubType4, playSubType5).list(unitPlay);
  }
};
struct U10522 : Incoming<10522> {
  uint32_t playIdx = 0;
  std::vector<U10522StoryTalkPlay> storyTalkPlay;
  std::vector<U10522StoryEffectPlay> storyEffectPlay;
  std::vector<U10522StoryUnitPlay> storyUnitPlay;
  void wire(auto& io) { io.u16(playIdx).list(storyTalkPlay, storyEffectPlay, storyUnitPlay); }
};

// Waits for the player to follow the guide
struct U10523 : Incoming<10523> {
  ServerTime ts;
  void wire(auto& io) { io.u32(ts); }
};

// All has been played up to this index
struct P10525 : Outgoing<10525> {
  uint32_t playIdx = 0;
  void wire(auto& io) { io.u16(playIdx); }
};

// The attackers whose tags are lit
struct U10526Idx {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
struct U10526 : Incoming<10526> {
  std::vector<U10526Idx> idx;
  uint32_t ts = 0;
  void wire(auto& io) { io.list(idx).u32(ts); }
};

// The defenders whose tags are lit
using U10527Idx = U10526Idx;
struct U10527 : Incoming<10527> {
  std::vector<U10527Idx> idx;
  void wire(auto& io) { io.list(idx); }
};

// The attackers' fury
struct U10528 : Incoming<10528> {
  uint32_t atkFury = 0;
  void wire(auto& io) { io.u16(atkFury); }
};

// The unit whose turn it is
struct U10529 : Incoming<10529> {
  uint32_t id = 0;
  void wire(auto& io) { io.u16(id); }
};
