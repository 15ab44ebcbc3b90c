#include "features/friends/FriendChatPanel.h"

#include <algorithm>

#include "features/chat/voice/PlayVoice.h"
#include "game/core/GameManager.h"
#include "game/core/StringTool.h"
#include "game/ui/Message.h"
#include "game/window/names/Social.h"

namespace {
FriendDataManager& data() { return FriendFacade::dataManager; }
}  // namespace

FriendMyListItem::FriendMyListItem()
    : PlayerItem(size, {.chosen = "friend/icon_Choice", .name = {.x = 14, .w = 166}, .nameHeight = 30, .choosesFirst = true}) {
  level_.setEdge(onPictures);
  add(UITools::createImage("common/goods/small_medal", {.x = 84, .y = 60}));
}

void FriendMyListItem::update() {
  const auto& one = data<FriendVo>();
  clan_.setText(one.clan.empty() ? "无联盟" : "联盟:" + one.clan);
  const bool online = FriendFacade::friendNoticeDataManager.isOnLine(one.player);
  UITools::setTexture(onLineIcon_, online ? "voiceSystem/onLine" : "voiceSystem/onLine2");
  level_.setText(std::to_string(one.lev));
  honor_.setText(std::to_string(one.honor));
  news_.setVisible(FriendFacade::friendNoticeDataManager.friendChatNoticeDic.contains(one.player));
  show({.id = one.player,
        .name = one.name,
        .online = online,
        .menu = "查看信息,发送邮件,删除好友",
        .backWindow = WindowName::FRIEND_PANEL});
  news_.setFilter({});  // also of one who has left
}

FriendChatItem::FriendChatItem(const FriendChatVo& line) : line_(line) {
  constexpr float width = 640;
  if (line.isOffLine) {
    add(make<ChatText>(ChatTextParse::written(line.msg), ChatText::Look{ColorUtils::RED, width, 18, "friend"}));
    return;
  }
  const uint32_t colour = GameManager::isSelf(line.player) ? ColorUtils::GREEN : 0x4FB8FF;
  head_ = &add(UITools::createTxt("", {.w = width, .h = 28}, Style::body.in(colour)));
  eachSecond({this, &FriendChatItem::tellAge});
  if (VoiceSystemRule::isVoice(line.msg)) {
    add(UITools::createVoice(line.msg)).moveTo(20, 32);
  } else {
    add(make<ChatText>(ChatTextParse::written(line.msg), ChatText::Look{ColorUtils::WHITE, width - 24, 23, "friend"}))
        .moveTo(20, 32);
  }
}

void FriendChatItem::tellAge() {
  head_->setText((GameManager::isSelf(line_.player) ? "您" : line_.name) + "  " + FriendRule::passTime(line_) + "前");
}

FriendChatPanel::FriendChatPanel() {
  log_.moveTo(left.x + 14, left.y + 46);
  friends_.onTap = [this](const FriendVo& friendVo) { choose(friendVo); };
  input_.onSend = [this](const std::string& text) { return send(text); };
  input_.receiver = []() -> VoiceSystemRecordManager::Receiver {
    const auto to = data().targetFriendVo;
    if (!to) return Message::show("主公，请选中好友聊天。"), nullptr;
    return [player = to->player](const std::string& voice) { FriendFacade::say(voice, player); };
  };
  hearWhileShown(FriendMsg::FRIEND, {this, &FriendChatPanel::update});
  hearWhileShown(FriendMsg::ONLINE_UPDATE, {this, &FriendChatPanel::update});
  hearWhileShown(FriendMsg::CHAT_UPDATE_SENDER_MSG, {this, &FriendChatPanel::update});
}

void FriendChatPanel::update() {
  if (!visible()) return;
  updateLog();
  heading_.setText(StringTool::changeTxt("好友列表 {0}/{1}", data().friendMyData.size(), FriendDataManager::mostFriends));
  friends_.setDataSource(data().friendMyData);
  if (!data().targetFriendVo) return friends_.setSelectedIndex(-1);
  const auto chosen = std::ranges::find(data().friendMyData, data().targetFriendVo->player, &FriendVo::player);
  friends_.setSelectedIndex(chosen == data().friendMyData.end() ? -1 : static_cast<int>(chosen - data().friendMyData.begin()));
}

void FriendChatPanel::scrollToNews() {
  const auto& news = FriendFacade::friendNoticeDataManager.friendChatNoticeDic;
  const auto wrote = [&](const FriendVo& known) { return news.contains(known.player); };
  if (!friends_.scrollToFirst<FriendVo>(wrote)) friends_.scrollToItem(std::max(0, friends_.selectedIndex()));
}

void FriendChatPanel::updateLog() {
  const auto& target = data().targetFriendVo;
  partnerGround_.setVisible(target.has_value());
  partner_.setText(target ? target->name : "");
  std::vector<int> numbers;
  if (target) {
    for (const FriendChatVo& line : data().friendChatDic[target->player]) numbers.push_back(line.version);
    FriendFacade::friendNoticeDataManager.delNotice(target->player);
  }
  log_.update(numbers, [&](int number) {
    const auto& lines = data().friendChatDic[target->player];
    return Ref<DisplayObject>(make<FriendChatItem>(*std::ranges::find(lines, number, &FriendChatVo::version)));
  });
  sign_.setVisible(numbers.empty()), hint_.setVisible(numbers.empty());
  hint_.setText(target                        ? "还没有聊过天，主公先打个招呼吧！"
                : data().friendMyData.empty() ? "主公还没有好友，先去添加好友吧！"
                                              : "请选中好友聊天");
}

void FriendChatPanel::choose(const FriendVo& friendVo) {
  data().targetFriendVo = friendVo;
  update();
}

bool FriendChatPanel::send(const std::string& text) {
  if (!data().targetFriendVo) return Message::show("请选中好友聊天"), false;
  if (!pause_.take()) return false;
  return FriendFacade::say(text, data().targetFriendVo->player);
}
