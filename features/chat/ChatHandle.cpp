#include "features/chat/ChatHandle.h"

#include "features/chat/Chat.h"
#include "game/core/App.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Bag.h"
#include "game/protocol/Chat.h"
#include "game/protocol/Shop.h"
#include "game/socket/GameSocketManager.h"
#include "game/ui/GetAssetsManager.h"
#include "game/ui/Message.h"

namespace {
ChatDataManager& data() { return ChatFacade::dataManager; }
void changed() { App::gameBus.sendMsg(ChatMsg::CHAT_ADD_DATA); }

void said(const U9901& message) {
  if (data().getMaskPlayerDic(message.player)) return;
  data().receive({.channel = static_cast<int>(message.channel),
                  .msg = message.msg,
                  .player = message.player,
                  .name = message.name,
                  .vipLev = static_cast<int>(message.vipLev)});
  changed();
}

void noticed(const U9902& message) {
  const ChatVo line{.channel = static_cast<int>(message.channel), .msg = message.msg};
  switch (line.channel) {
    case ChatChannel::BANNER: Message::showSystem(line.msg); [[fallthrough]];
    case ChatChannel::RUMOUR:
    case ChatChannel::SYSTEM: data().synthesizeChat.add(line); break;
    case ChatChannel::ALLIANCE_BATTLE_SYSTEM: data().allianceBattleChat.add(line); break;
    default: return;
  }
  changed();
}

void answered(const U9900& message) {
  for (size_t start = 0; start <= message.msg.size();) {
    const size_t end = std::min(message.msg.find('>', start), message.msg.size());
    data().synthesizeChat.addBeyond({.channel = ChatChannel::COMMAND, .msg = message.msg.substr(start, end - start)});
    start = end + 1;
  }
  changed();
}

void shown(const U10107& message) {
  const Ref<GoodsItemVo> item = GoodsUtils::getItemVoByBaseId(static_cast<int32_t>(message.baseId));
  if (!item) return;
  item->take(message);
  item->currentPolishVo = message.polishAttr;
  data().showGoodsDic[message.showId] = item;
  App::gameBus.sendMsg(ChatMsg::CHAT_SHOW_GOODS_MSG, message.showId);
}
}  // namespace

void ChatHandle::registerCmd() {
  App::socket.addCMD<U9900>(&answered);
  App::socket.addCMD<U9901>(&said);
  App::socket.addCMD<U9902>(&noticed);
  App::socket.addCMD<U9903>(&Message::answer<U9903>);
  App::socket.addCMD<U9905>(&Message::answer<U9905>);
  App::socket.addCMD<U9916>([](const U9916& gains) {
    if (gains.type == 0) GetAssetsManager::showGetAssetsEffect({gains.addList.begin(), gains.addList.end()});
  });
  App::socket.addCMD<U10106>([] {});
  App::socket.addCMD<U10107>(&shown);
  App::socket.addCMD<U10602>([](const U10602& broadcast) {
    if (broadcast.type != 0 || broadcast.logList.empty()) return;
    data().synthesizeChat.add({.channel = ChatChannel::RUMOUR, .msg = broadcast.logList.front().log});
    changed();
  });
}
