/*
 * Runs the board's tab: the entries on the left, the members on the right and the input for text
 * and voice. Messages drive the refreshes, and both lists are read from the alliance's data
 * managers each time. Rows of entries are reused by version, so a refresh builds just what is new.
 * Sending text or voice first checks that the player is in an alliance.
 */
#include "features/alliance/board/AllianceChatPanel.h"

#include "features/chat/Chat.h"
#include "features/friends/Friends.h"
#include "game/core/GameManager.h"
#include "game/ui/Message.h"
#include "game/window/names/Alliance.h"

namespace {
// More than a test: it also tells the player why nothing happens, so it belongs in answers to
// something the player did.
bool belongs() {
  if (!GameManager::alliance) Message::show("主公，请先加入联盟。");
  return static_cast<bool>(GameManager::alliance);
}

// The leader stands first; each deputy comes right after him.
std::vector<AllianceMemberVo> inOrder(const std::vector<AllianceMemberVo>& members) {
  std::vector<AllianceMemberVo> list;
  for (const AllianceMemberVo& member : members) {
    // The min below matters for a deputy met while the list is still empty: place 1 would lie past
    // its end. With the leader in first, a later deputy goes ahead of an earlier one.
    const size_t place = member.post == AlliancePost::LEADER ? 0 : member.post == AlliancePost::DEPUTY ? 1 : list.size();
    list.insert(list.begin() + static_cast<std::ptrdiff_t>(std::min(place, list.size())), member);
  }
  return list;
}
}  // namespace

AllianceChatFriendItem::AllianceChatFriendItem()
    : PlayerItem(size, {.chosen = "alliance/icon_Choice", .name = {.x = 44, .w = 208}, .nameHeight = 32, .choosesFirst = true}) {
  level_.setEdge(onPictures);
}

void AllianceChatFriendItem::update() {
  const auto& member = data<AllianceMemberVo>();
  const int post = static_cast<int>(member.post);
  const bool online = AllianceFacade::allianceChatDataManager.isOnLine(member.player);
  UITools::setTexture(onLineIcon_, online ? "voiceSystem/onLine" : "voiceSystem/onLine2");
  UITools::setTexture(peopleIcon_, AllianceRule::getPicUrl(post));
  peopleName_.setText(AllianceRule::getPostStr(post));
  level_.setText(std::to_string(member.lev));
  // A friend's menu leaves out adding as a friend, which is why the list is also refreshed when
  // friendships change.
  show({.id = member.player,
        .name = member.name,
        .online = online,
        .menu = FriendFacade::dataManager.find(member.player) ? "查看信息,发送邮件" : "查看信息,添加好友,发送邮件",
        .backWindow = WindowName::ALLIANCE_VIEW});
}

AllianceChatPanel::AllianceChatPanel() {
  add(UITools::createScale9Image("common/window/titleBg_1", {.x = right.x + 6, .y = right.y + 6, .w = 258, .h = 34}));
  add(UITools::createTxt("盟友成员", {.x = right.x, .y = right.y + 12, .w = right.w, .h = 30}, Style::body.middle()));
  input_.onSend = [this](const std::string& text) { return send(text); };
  // Membership is checked whenever a receiver is asked for, not once when the tab is built.
  // Without an alliance there is none.
  input_.receiver = []() -> VoiceSystemRecordManager::Receiver {
    if (!belongs()) return nullptr;
    return [](const std::string& voice) { VoiceSystemFacade::send9905(ChatChannel::ALLIANCE, voice); };
  };
  hearWhileShown(AllianceMsg::ALLIANCE_CHAT_UPDATE, {this, &AllianceChatPanel::panelRefresh});
  hearWhileShown(AllianceMsg::ALLIANCE_MYALLIANCE_UPDATE, {this, &AllianceChatPanel::showMembers});
  // These change how rows look, not who is listed, so the rows are refreshed without a new data
  // source or another request.
  for (const Msg<>& change : {AllianceMsg::ONLINE_UPDATE, FriendMsg::FRIEND})
    hearWhileShown(change, {&members_, &ScrollScreen::refresh});
}

void AllianceChatPanel::panelRefresh() { showEntries(), showMembers(); }

void AllianceChatPanel::showEntries() {
  std::map<int, Ref<AllianceChatItem>> rows;
  entries_.content().removeAll();
  for (const AllianceMsgVo& entry : AllianceFacade::allianceChatDataManager.messages()) {
    const auto known = rows_.find(entry.version);
    // With rows 5 and 6 kept and entries 6 and 7 told, 6 is reused, 7 is made and 5 goes with the
    // old map.
    Ref<AllianceChatItem>& row = rows[entry.version] = known == rows_.end() ? make<AllianceChatItem>(entry) : known->second;
    entries_.content().add(row);
  }
  rows_ = std::move(rows);
  entries_.stack();
  // A list being scrolled stays where it is; otherwise it jumps to its end, where the last entry
  // stands.
  if (!entries_.scrolling()) entries_.scrollToPosition(entries_.maxScrollPosition());
}

void AllianceChatPanel::showMembers() {
  members_.setDataSource(inOrder(AllianceFacade::dataManager.members()));
  // Sent at every refresh of the members, so whatever handles the answer must not call this
  // method, or answer and request would chase each other.
  if (GameManager::alliance) App::socket.send(P10841());
}

bool AllianceChatPanel::send(const std::string& text) {
  // Membership comes first: a refusal for lack of an alliance leaves the pause untouched.
  if (!belongs() || !pause_.take()) return false;
  ChatFacade::say(ChatChannel::ALLIANCE, text);
  return true;
}
