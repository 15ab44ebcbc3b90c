#include "features/friends/FriendHandler.h"

#include <algorithm>

#include "features/friends/Friends.h"
#include "game/core/App.h"
#include "game/core/StringTool.h"
#include "game/protocol/Friend.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

namespace {
constexpr const char* offLineMsg = "（主公，该好友已下线无法收到您的消息。）";

FriendDataManager& data() { return FriendFacade::dataManager; }
FriendNoticeDataManager& notices() { return FriendFacade::friendNoticeDataManager; }

void changed() {
  notices().mark();
  App::gameBus.sendMsg(FriendMsg::FRIEND);
}

FriendVo friendOf(const U11000FriendList& told) {
  return {.player = told.player,
          .name = told.name,
          .lev = static_cast<int32_t>(told.lev),
          .honor = told.honor,
          .clan = told.clan,
          .intimacy = told.intimacy};
}

void listCame(const U11000& message) {
  for (const U11000FriendList& told : message.friendList) data().store(friendOf(told));
  changed();
}

void added(const U11001& message) {
  for (const U11001FriendList& told : message.friendList) {
    if (!data().find(told.player)) Message::show(StringTool::changeTxt("您成功与{0}成为好友", told.name), 1);
    data().store(friendOf(told));
  }
  changed();
}

void removed(const U11013& reply) {
  if (!reply.player) return;
  data().remove(reply.player);
  changed();
}

void askedFor(const U11011& asks) {
  std::vector<FriendVo>& requests = data().friendAddData;
  std::erase_if(requests, [&](const FriendVo& earlier) { return earlier.player == asks.player; });
  requests.push_back({.player = asks.player, .name = asks.name});
  notices().noticeDataList.insert(asks.player);
  if (requests.size() > FriendDataManager::mostRequests) {
    notices().noticeDataList.erase(requests.front().player);
    requests.erase(requests.begin());
  }
  changed();
}

template <class Found>
void found(const Found& message, const char* nobody) {
  if (message.names.empty()) return Message::show(nobody);
  data().friendSearchData.clear();
  for (const U11020Names& told : message.names) {
    data().friendSearchData.push_back({.player = told.player,
                                       .name = told.name,
                                       .lev = static_cast<int32_t>(told.lev),
                                       .honor = told.honor,
                                       .clan = told.clanName});
  }
  App::gameBus.sendMsg(FriendMsg::FRIEND_SEARCHLIST_UPDATE);
}

// Whoever shows the log says meanwhile that it has been read.
void wrote(const U11022& message) {
  const FriendVo* known = data().find(message.player);
  data().chatMsgAdd(message.player, {.player = message.player, .name = known ? known->name : "", .msg = message.msg});
  notices().friendChatNoticeDic.insert(message.player);
  App::gameBus.sendMsg(FriendMsg::CHAT_UPDATE_SENDER_MSG);
  notices().mark();
}

void cameOrWent(const U11032& message) {
  for (const U11032FriendList& told : message.friendList) {
    const bool left = notices().isOnLine(told.player) && told.online != 1;
    notices().online[told.player] = told.online == 1;
    const bool isPartner = data().targetFriendVo && data().targetFriendVo->player == told.player;
    if (left && isPartner && WindowManager::isOpen(WindowName::FRIEND_PANEL)) data().mineChatData(offLineMsg, told.player, true);
  }
  App::gameBus.sendMsg(FriendMsg::ONLINE_UPDATE);
}
}  // namespace

void FriendHandler::registerCmd() {
  App::socket.addCMD<U11000>(&listCame);
  App::socket.addCMD<U11001>(&added);
  App::socket.addCMD<U11011>(&askedFor);
  App::socket.addCMD<U11013>(&removed);
  App::socket.addCMD<U11014>(&Message::answer<U11014>);
  App::socket.addCMD<U11015>([] {});
  App::socket.addCMD<U11020>([](const U11020& message) { found(message, "没有此玩家"); });
  App::socket.addCMD<U11022>(&wrote);
  App::socket.addCMD<U11030>([](const U11030& message) { found(message, "主公，没有找到与您等级相近的在线玩家喔。"); });
  App::socket.addCMD<U11031>([](const U11031& message) {
    for (const U11031FriendList& told : message.friendList) notices().online[told.player] = told.online == 1;
    App::gameBus.sendMsg(FriendMsg::ONLINE_UPDATE);
  });
  App::socket.addCMD<U11032>(&cameOrWent);
}
