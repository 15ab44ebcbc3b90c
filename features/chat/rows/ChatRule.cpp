#include "features/chat/rows/ChatRule.h"

#include "features/chat/Chat.h"
#include "features/friends/Friends.h"
#include "game/core/GameManager.h"
#include "game/ui/Menu.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"

void ChatRule::openMenu(const PlayerId& player, From from, Point stage, const WeakRef<DisplayObject>& list) {
  if (GameManager::isSelf(player)) return Message::show("主公，无需查看自己喔。");
  const ChatDataManager& data = ChatFacade::dataManager;
  std::string entries;
  const auto offer = [&](const char* entry) { entries += (entries.empty() ? "" : ",") + std::string(entry); };
  if (data.canShowMenu) {
    offer("查看信息");
    if (GameManager::alliance && GameManager::alliance.post > 0) offer("邀请入盟");
  }
  if (!FriendFacade::dataManager.find(player)) offer("添加好友");
  offer("发送邮件");
  if (from == From::Name) offer(data.getMaskPlayerDic(player) ? "解除屏蔽" : "屏蔽消息");
  Menu::show(entries, {.player = player, .backWindow = WindowManager::targetWindow(), .from = list}, stage);
}

Ref<Sprite> ChatRule::badge(const std::string& name, int vipLev) {
  auto badge = make<Sprite>();
  if (name.find("GM") != name.npos || name.find("gm") != name.npos) {
    badge->add(UITools::createImage("voiceSystem/gm"));
    return badge;
  }
  float right = badge->add(UITools::createImage("voiceSystem/vip")).width() - 3;
  for (const char digit : std::to_string(std::max(0, vipLev)))
    right += badge->add(UITools::createImage(std::string("voiceSystem/lev") + digit, {.x = right})).width() - 5;
  return badge;
}
