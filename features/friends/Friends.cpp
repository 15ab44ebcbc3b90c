#include "features/friends/Friends.h"

#include <algorithm>

#include "features/friends/FriendHandler.h"
#include "features/friends/FriendView.h"
#include "features/hud/MainFacade.h"
#include "game/core/GameEvent.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/core/StringTool.h"
#include "game/ui/Menu.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

namespace {
FriendDataManager& data() { return FriendFacade::dataManager; }
FriendNoticeDataManager& notices() { return FriendFacade::friendNoticeDataManager; }

Request<P11013, U11013> removal;
Request<P11021, U11021> lines{{.lost = "服务器没有回应，对方可能没有收到您的消息！"}};

void forget(const PlayerId& asks) {
  std::erase_if(data().friendAddData, [&](const FriendVo& one) { return one.player == asks; });
  notices().noticeDataList.erase(asks);
}

void answered(const U11012&, const P11012& asked) {
  forget(asked.player);
  notices().mark();
  App::gameBus.sendMsg(FriendMsg::FRIEND);
}

void askToRemove(const MenuVo& menu) {
  const FriendVo* known = data().find(menu.player);
  if (!known) return;
  Alert::showMsg(StringTool::changeTxt("确认要删除您的好友{0} 么？", known->name),
                 {&data(), [player = menu.player] { removal.send({.player = player}); }},
                 {.goesBy = [player = menu.player] { return data().find(player) != nullptr; }});
}
}  // namespace

const FriendVo* FriendDataManager::find(const PlayerId& player) const {
  const auto found = std::ranges::find(friendMyData, player, &FriendVo::player);
  return found == friendMyData.end() ? nullptr : &*found;
}

void FriendDataManager::store(const FriendVo& friendVo) {
  const auto known = std::ranges::find(friendMyData, friendVo.player, &FriendVo::player);
  known == friendMyData.end() ? friendMyData.push_back(friendVo) : void(*known = friendVo);
  forget(friendVo.player);  // he asks no more
}

void FriendDataManager::remove(const PlayerId& player) {
  std::erase_if(friendMyData, [&](const FriendVo& known) { return known.player == player; });
  if (targetFriendVo && targetFriendVo->player == player) targetFriendVo.reset();
}

void FriendDataManager::chatMsgAdd(const PlayerId& with, FriendChatVo line) {
  std::vector<FriendChatVo>& log = friendChatDic[with];
  if (log.size() >= mostLines) log.erase(log.begin());
  line.time = ServerClock::now;
  line.version = ++friendChatVersion_;
  log.push_back(std::move(line));
}

void FriendDataManager::mineChatData(const std::string& msg, const PlayerId& to, bool isOffLine) {
  chatMsgAdd(to, {.player = GameManager::self(), .name = GameManager::playerVo->playerName, .msg = msg, .isOffLine = isOffLine});
  App::gameBus.sendMsg(FriendMsg::CHAT_UPDATE_SENDER_MSG);
}

bool FriendNoticeDataManager::isOnLine(const PlayerId& player) const {
  const auto found = online.find(player);
  return found != online.end() && found->second;
}

void FriendNoticeDataManager::delNotice(const PlayerId& player) {
  if (friendChatNoticeDic.erase(player)) mark();
}

void FriendNoticeDataManager::mark() const {
  const auto isNew = [&](const FriendVo& known) { return friendChatNoticeDic.contains(known.player); };
  const bool waits = !data().friendAddData.empty() || std::ranges::any_of(data().friendMyData, isNew);
  App::gameBus.sendMsg(waits ? MainIconMsg::ADD_MESSAGE_IMAGE : MainIconMsg::REMOVE_MESSAGE_IMAGE, MainIconId::FRIENDS);
}

Request<P11010, U11010> FriendFacade::ask;
Request<P11020, U11020> FriendFacade::search;
Request<P11030, U11030> FriendFacade::recommend;

// The server tells but once who asks: until it has the answer he stays.
Request<P11012, U11012> FriendFacade::answers{
    {.succeeded = &answered, .refused = &answered, .lost = "服务器没有回应，对方可能没有收到您的答复！"}};

void FriendFacade::answer(const PlayerId& player, bool agrees, BitmapButton* button) {
  if (answers.waits({.isAgree = !agrees, .player = player})) return;
  answers.send({.isAgree = agrees, .player = player}, button);
}

bool FriendFacade::say(const std::string& msg, const PlayerId& to) {
  if (!lines.send({.player = to, .msg = msg})) return false;
  data().mineChatData(msg, to);
  return true;
}

void FriendFacade::init() {
  App::gameBus.registerMsg(GameEvent::GAME_START, [] {
    data().friendMyData.clear(), data().targetFriendVo.reset();
    App::socket.send(P11000());
  });
  App::gameBus.registerMsg(MainMsg::OPEN_MAIN_TOTAL_UI, {&friendNoticeDataManager, &FriendNoticeDataManager::mark});
  for (const char* entry : {"添加好友", "申请好友"})
    Menu::bind(entry, [](const MenuVo& menu) { ask.send({.player = menu.player}); });
  Menu::bind("删除好友", askToRemove);
  WindowManager::bind<FriendView>(WindowName::FRIEND_PANEL);
  static FriendHandler handler;
  handler.registerCmd();
  answers.listen(), removal.listen(), lines.listen();
}

std::string FriendRule::passTime(const FriendChatVo& line) {
  const int64_t seconds = ServerClock::passed(line.time), minutes = seconds / 60;
  if (seconds < 60) return "几秒钟";
  if (minutes < 60) return StringTool::changeTxt("{0}分钟", minutes);
  return StringTool::changeTxt("{0}时{1}分钟", minutes / 60, minutes % 60);
}
