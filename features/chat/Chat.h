#pragma once
#include <map>
#include <set>
#include <string>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/goods/GoodsItemVo.h"
#include "game/protocol/Message.h"

namespace ChatMsg {
inline constexpr Msg<> CHAT_ADD_DATA{"Chatchat_add_data"};                         // a list has other lines than before
inline constexpr Msg<std::string> CHAT_SHOW_GOODS_MSG{"Chatchat_show_goods_msg"};  // of this show id all is known now
}  // namespace ChatMsg

namespace ChatChannel {
inline constexpr int COMMAND = 0, WORLD = 1, ALLIANCE = 2, ALLIANCE_BATTLE = 5, RUMOUR = 10, BANNER = 11, SYSTEM = 14,
                     ALLIANCE_BATTLE_SYSTEM = 15;
}

struct ChatVo {
  int channel = ChatChannel::WORLD;
  std::string msg;
  PlayerId player = {};  // nobody: the server itself speaks
  std::string name = {};
  int vipLev = 0;
};

// The last lines of a list by their numbers, which no other line ever gets.
class ChatLines {
 public:
  static constexpr size_t most = 15;
  void add(ChatVo line);
  void addBeyond(ChatVo line);  // however many there are: the long answer of a test command
  const std::map<int, ChatVo>& all() const { return lines_; }
  bool hasNew() const { return last() > read_; }
  void read() { read_ = last(); }

 private:
  int last() const { return lines_.empty() ? 0 : lines_.rbegin()->first; }

  std::map<int, ChatVo> lines_;
  int read_ = 0;
  static inline int version_ = 0;
};

class ChatDataManager : public DataManager<ChatDataManager, IDataManager::withAccount> {
 public:
  ChatLines synthesizeChat;  // what players say, and the server's notices
  ChatLines worldChat;       // what players say
  ChatLines allianceBattleChat;
  std::map<std::string, Ref<GoodsItemVo>> showGoodsDic;  // shown items by their show id, once somebody has asked
  bool canShowMenu = true;  // whether a name leads to the player's card: not from within the alliance war

  void setMaskPlayerDic(const PlayerId& player, bool isMask) {
    isMask ? void(masked_.insert(player)) : void(masked_.erase(player));
  }
  bool getMaskPlayerDic(const PlayerId& player) const { return masked_.contains(player); }
  void receive(const ChatVo& line);  // a player's

 private:
  std::set<PlayerId> masked_;
};

struct ChatFacade {
  static void init();
  static inline ChatDataManager dataManager;
  static void say(int channel, const std::string& msg);
};
