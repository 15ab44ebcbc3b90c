#pragma once
#include <map>
#include <optional>
#include <set>
#include <vector>

#include "game/core/GameBus.h"
#include "game/core/GameDataManager.h"
#include "game/protocol/Friend.h"
#include "game/window/Request.h"

namespace FriendMsg {
inline constexpr Msg<> FRIEND{"friendsfriend"};  // the friends, or who asks to be one
inline constexpr Msg<> FRIEND_SEARCHLIST_UPDATE{"friendsfriend_searchList_update"};
inline constexpr Msg<> CHAT_UPDATE_SENDER_MSG{"friendschat_updata_sender_msg"};  // a log has a new line, or another one is chosen
inline constexpr Msg<> ONLINE_UPDATE{"friendsonlineUpdate"};
}  // namespace FriendMsg

// A friend, one who asks to be, or a player found.
struct FriendVo {
  PlayerId player;
  std::string name;
  int32_t lev = 0;
  Amount honor = 0;
  std::string clan = {};
  Amount intimacy = 0;  // of a friend only
};

// A line between the player and a friend.
struct FriendChatVo {
  PlayerId player;  // who wrote it
  std::string name;
  std::string msg;
  ServerTime time = {};
  int32_t version = 0;     // no two lines of a login have the same, whoever they are with
  bool isOffLine = false;  // not written by anybody: the friend has left
};

// What friends have written and who asks to be one comes but once; who they are, each login tells anew.
class FriendDataManager : public DataManager<FriendDataManager, IDataManager::withAccount> {
 public:
  static constexpr size_t mostFriends = 50, mostRequests = 10, mostLines = 15;
  std::vector<FriendVo> friendMyData;
  std::vector<FriendVo> friendAddData;  // who asks, oldest first
  std::vector<FriendVo> friendSearchData;
  std::map<PlayerId, std::vector<FriendChatVo>> friendChatDic;  // the last lines with each, oldest first
  std::optional<FriendVo> targetFriendVo;                       // whom the player talks to

  const FriendVo* find(const PlayerId& player) const;  // null: he is no friend
  void store(const FriendVo& friendVo);                // in his old place, if he has one
  void remove(const PlayerId& player);
  void chatMsgAdd(const PlayerId& with, FriendChatVo line);
  void mineChatData(const std::string& msg, const PlayerId& to, bool isOffLine = false);

 private:
  int32_t friendChatVersion_ = 0;
};

// What the player hasn't seen yet, and who is there.
class FriendNoticeDataManager : public DataManager<FriendNoticeDataManager, IDataManager::withAccount> {
 public:
  std::set<PlayerId> friendChatNoticeDic;  // whose lines wait to be read
  std::set<PlayerId> noticeDataList;       // whose requests haven't been looked at
  std::map<PlayerId, bool> online;

  bool isOnLine(const PlayerId& player) const;
  void delNotice(const PlayerId& player);  // his lines have been read
  void mark() const;  // the friends' icon: as long as a row has something new, or somebody waits for an answer
};

struct FriendFacade {
  static void init();
  static inline FriendDataManager dataManager;
  static inline FriendNoticeDataManager friendNoticeDataManager;

  static Request<P11010, U11010> ask;  // somebody to be friends
  static Request<P11020, U11020> search;
  static Request<P11030, U11030> recommend;
  static Request<P11012, U11012> answers;
  static void answer(const PlayerId& player, bool agrees, BitmapButton* button = nullptr);  // until it has arrived he stays
  static bool say(const std::string& msg, const PlayerId& to);  // and puts it into the log; false: it waits there already
};

namespace FriendRule {
std::string passTime(const FriendChatVo& line);  // how long ago: "几秒钟"
}
