/*
 * Lays out one entry of the alliance's board from top to bottom. The constructor hands a running y
 * from part to part: the words tell where they end, the answer buttons move that on, and the
 * support bar comes last. The name line is rewritten every second, while the rest is built once
 * from the entry as it was then. Tapping a shown item either opens its tip at once or asks the
 * server and opens it when the answer is announced.
 */
#include "features/alliance/board/AllianceChatItem.h"

#include <algorithm>

#include "features/chat/Chat.h"
#include "features/chat/voice/ChatVoice.h"
#include "features/chat/voice/PlayVoice.h"
#include "game/core/DateUtil.h"
#include "game/core/GameManager.h"
#include "game/core/ServerClock.h"
#include "game/core/ServerLabel.h"
#include "game/protocol/Bag.h"
#include "game/tips/TipsManager.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Alliance.h"

namespace {
constexpr uint32_t own = 0x1EF0C9;
constexpr int notice = 0, asksToJoin = 1, invites = 2;  // types of entries

std::string headOf(const AllianceMsgVo& entry) {
  const std::string server = serverLabel(entry.player.srvId);
  // At least one second, so an entry stamped slightly ahead of the local server clock doesn't get
  // a zero or negative age.
  const int64_t age = std::max<int64_t>(1, ServerClock::now - entry.ts);
  return entry.name + (server.empty() ? "" : "  " + server) + " (" + DateUtil::secondToNewStr(age, 2) + "前)";
}

// Whoever is not found among the members counts as an ordinary one, and so gets no badge beside
// the name.
int postOf(const PlayerId& player) {
  const AllianceMemberVo* member = AllianceFacade::dataManager.find(player);
  return member ? static_cast<int>(member->post) : AlliancePost::MEMBER;
}
}  // namespace

// The support bar depends on there being support data under this entry's id, not on the entry's
// type.
AllianceChatItem::AllianceChatItem(const AllianceMsgVo& entry) : entry_(entry), isMine_(GameManager::isSelf(entry.player)) {
  addName();
  float y = addWords();
  if (entry.type == asksToJoin || entry.type == invites) y = addAnswers(y);
  if (const SupportVo* support = AllianceFacade::allianceChatDataManager.support(entry.id)) addSupport(*support, y);
}

void AllianceChatItem::addName() {
  const LabelStyle style = Style::body.in(isMine_ ? own : ColorUtils::BLUE);
  name_ = &add(UITools::createAutoTxt("", {.h = 28}, style, Grow::Across));
  const int post = postOf(entry_.player);
  const uint32_t colour = post == AlliancePost::LEADER ? ColorUtils::ORANGE : ColorUtils::BLUE;
  if (post != AlliancePost::MEMBER)
    post_ = &add(UITools::createTxt(std::string("【") + AllianceRule::getPostStr(post) + "】", {.w = 130, .h = 28},
                                    Style::body.in(colour)));
  // Comes last because tellAge() uses name_ and looks at post_, and both have to be settled by
  // then.
  eachSecond({this, &AllianceChatItem::tellAge});
}

void AllianceChatItem::tellAge() {
  name_->setText(headOf(entry_));
  // The age is part of the name line and changes its width, so the badge is moved to 5 past its
  // end each time.
  if (post_) post_->setX(name_->width() + 5);
}

float AllianceChatItem::addWords() {
  constexpr float y = 30;
  // A voice message takes a fixed height of 40 and ends at 70; it skips the parsing and link
  // handling below.
  if (VoiceSystemRule::isVoice(entry_.msg)) {
    add(UITools::createVoice(entry_.msg)).setY(y);
    return y + 40;
  }
  const auto show = ChatTextParse::show(entry_.msg);
  const uint32_t colour = show || entry_.type == notice ? ColorUtils::GREEN : ColorUtils::WHITE;
  // A result of show() goes first. Otherwise invitations are read as notices and the rest as typed
  // text, even an entry of type notice, which differs just in its green colour.
  const ChatMarkup words = show                     ? *show
                           : entry_.type == invites ? ChatTextParse::notice(entry_.msg)
                                                    : ChatTextParse::typed(AllianceRule::wordsOf(entry_.msg));
  ChatText& text = add(make<ChatText>(words, ChatText::Look{.color = colour, .width = width, .size = 22, .skin = "alliance"}));
  text.setY(y);
  text.onLink = [this](const ChatLink& link, Point stage) {
    if (link.showId.empty()) return;
    // Place and id are kept because the answer may come later. A tap on another link replaces
    // both, so a late answer to the first opens nothing.
    tapped_ = stage, asked_ = link.showId;
    if (!ChatFacade::dataManager.showGoodsDic.contains(asked_)) return App::socket.send(P10107{.showId = asked_});
    showGoods(asked_);
  };
  if (show) hearWhileShown(ChatMsg::CHAT_SHOW_GOODS_MSG, {this, &AllianceChatItem::showGoods});
  return y + text.height();
}

void AllianceChatItem::showGoods(const std::string& showId) {
  const auto& shown = ChatFacade::dataManager.showGoodsDic;
  // The message reaches all entries that listen, so each reacts just to the id it asked for last,
  // and only once the details are there.
  if (showId == asked_ && shown.contains(showId))
    TipsManager::showTip({.item = shown.at(showId), .at = tapped_ + Point{50, 50}, .isShowGet = false, .from = parent()});
}

// The entry goes once the server has taken it off the board.
float AllianceChatItem::addAnswers(float y) {
  for (const bool accepts : {true, false}) {
    BitmapButton& button =
        add(UITools::createBitmapButton2(accepts ? "接受" : "拒绝", {.x = accepts ? 0.f : 120.f, .y = y + 6, .w = 110, .h = 46}));
    if (!accepts) button.setMuted();
    // Type and id together name the entry being answered; actionId is 1 to accept and 2 to refuse.
    const auto answer = [this](bool yes) { return P10809{.mqType = entry_.type, .mqId = entry_.id, .actionId = yes ? 1u : 2u}; };
    button.onClick = [ask = answer(accepts), other = answer(!accepts), &button] {
      // While the opposite answer to this entry is still waiting, a tap does nothing, so accepting
      // and refusing can't both be under way.
      if (!AllianceFacade::answer.waits(other)) AllianceFacade::answer.send(ask, &button);
    };
  }
  // 6 above the buttons, 46 for their height and 4 below.
  return y + 56;
}

void AllianceChatItem::addSupport(const SupportVo& support, float y) {
  constexpr float whole = 441;
  y += 12;
  add(UITools::createScale9Image("common/window/bar_bg", {.y = y, .w = whole + 2, .h = 26}));
  // 5 of 20 gives 0.25, a bar 110.25 wide. More than the maximum is cut to 1, and a maximum of 0
  // gives 0 instead of a division by zero.
  const float share = support.maxSupportNum > 0
                          ? std::min(1.f, static_cast<float>(support.nowSupportNum) / static_cast<float>(support.maxSupportNum))
                          : 0;
  // A sliver under 4 wide is not drawn: 1 of 200 would be about 2.2.
  if (share * whole >= 4) add(UITools::createScale9Image("common/window/bar", {.x = 1, .y = y + 6, .w = share * whole, .h = 14}));
  add(UITools::createTxt(std::to_string(support.nowSupportNum) + "/" + std::to_string(support.maxSupportNum),
                         {.y = y, .w = whole, .h = 26}, Style::note.middle().brush().level()));
  // Neither one's own call nor one already full offers the button.
  if (!isMine_ && !support.isFull())
    add(UITools::createBitmapButton("alliance/btn_Support", {.x = whole + 18, .y = y - 10})).onClick = [id = entry_.id] {
      WindowManager::openWindow(WindowName::ALLIANCE_SUPPORT_VIEW, id, WindowName::ALLIANCE_VIEW);
    };
}
