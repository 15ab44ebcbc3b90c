#include "features/friends/FriendSearchPanel.h"

#include "game/core/ServerLabel.h"
#include "game/core/StringTool.h"
#include "game/tables/Words.h"
#include "game/ui/Message.h"
#include "game/window/names/Social.h"

namespace {
constexpr size_t longest = 7;  // Chinese characters
FriendDataManager& data() { return FriendFacade::dataManager; }
}  // namespace

FriendSearchItem::FriendSearchItem() : PlayerItem(size, {.accent = Accent::friends, .name = columnOf(columns, "玩家")}) {}

void FriendSearchItem::update() {
  const auto& one = data<FriendVo>();
  level_.setText("Lv." + std::to_string(one.lev));
  clan_.setText(one.clan.empty() ? "无联盟" : one.clan);
  honor_.setText(std::to_string(one.honor));
  const bool known = FriendFacade::dataManager.find(one.player);
  show({.id = one.player,
        .name = one.name,
        .menu = known ? "查看信息,发送邮件" : "查看信息,发送邮件,申请好友",
        .backWindow = WindowName::FRIEND_PANEL});
}

FriendAddListItem::FriendAddListItem() {
  refuse_.setMuted();
  accept_.onClick = [this] { FriendFacade::answer(data<FriendVo>().player, true, &accept_); };
  refuse_.onClick = [this] { FriendFacade::answer(data<FriendVo>().player, false, &refuse_); };
}

void FriendAddListItem::update() {
  const auto& asks = data<FriendVo>();
  words_.setText(onServer(asks.name, asks.player.srvId) + "想加您为好友是否同意?");
  FriendFacade::answers.mark(accept_, {.isAgree = true, .player = asks.player});
  FriendFacade::answers.mark(refuse_, {.isAgree = false, .player = asks.player});
}

FriendSearchPanel::FriendSearchPanel() {
  name_.setPrompt("玩家名字");
  add(UITools::createHeads(FriendSearchItem::columns, {.x = 22, .y = 212, .w = 692, .h = 36}, "common/window/titleBg_2"));
  add(UITools::createTxt("搜索结果:", {.x = 13, .y = 182, .w = 708, .h = 30}, Style::body.middle()));
  for (const bool right : {false, true}) {
    Image& ornament = add(UITools::createImage("friend/decorated"));
    const float away = 64 + ornament.width();
    ornament.moveTo(367 + (right ? away : -away), 197 - ornament.height() / 2);
    ornament.setScaleX(right ? -1 : 1);
  }
  add(UITools::createTxt("申请好友列表", {.x = 729, .y = 120, .w = 214, .h = 30}, Style::body.middle().in(ColorUtils::YELLOW)));
  search_.onClick = [this] { search(); };
  name_.onEnter = [this] { search(); };
  random_.onClick = [this] {
    if (mayAsk()) FriendFacade::recommend.send({}, &random_);
  };
  hearWhileShown(FriendMsg::FRIEND, {this, &FriendSearchPanel::update});
  hearWhileShown(FriendMsg::FRIEND_SEARCHLIST_UPDATE, {this, &FriendSearchPanel::update});
}

void FriendSearchPanel::search() {
  const std::string name = name_.text();
  if (name.empty()) return;
  if (StringTool::getStringBytesLength(name) / 2 > longest) return Message::show("主公，您输入的字数超过上限，请重新尝试！");
  if (!ShieldData::checkChat(name)) return Message::show("主公，您输入的文字含有非法字符哦");
  if (mayAsk()) FriendFacade::search.send({.frename = name}, &search_);
}

bool FriendSearchPanel::mayAsk() {
  if (asked_) return false;
  asked_.changed(2000);
  return true;
}

void FriendSearchPanel::update() {
  if (!visible()) return;
  found_.setDataSource(data().friendSearchData);
  asking_.setDataSource(data().friendAddData);
}
