#include "features/chat/rows/ChatRows.h"

#include "features/chat/rows/ChatRule.h"
#include "features/chat/voice/VoiceViews.h"
#include "game/goods/GoodsUtils.h"
#include "game/protocol/Bag.h"
#include "game/socket/GameSocketManager.h"
#include "game/tips/TipsManager.h"

namespace {
constexpr LabelStyle nameStyle = Style::name.sized(26);
constexpr Point tipAt{50, 50};  // from the finger

// Beside the list, not the line: busy talk soon takes that away.
void showTip(const Ref<GoodsItemVo>& item, Point stage, Sprite* list) {
  if (item) TipsManager::showTip({.item = item, .at = stage + tipAt, .isShowGet = false, .from = list});
}
}  // namespace

void ChatScroll::update(const std::vector<int>& numbers, const Maker& make) {
  const size_t gone = std::erase_if(rows_, [&](const auto& row) {
    const bool stays = std::ranges::binary_search(numbers, row.first);
    if (!stays) row.second->removeFromParent();
    return !stays;
  });
  const size_t before = rows_.size();
  for (const int number : numbers) {
    if (!rows_.contains(number)) content().add(rows_[number] = make(number));
  }
  showNone(rows_.empty());
  if (!gone && rows_.size() == before) return;
  stack();
  if (!scrolling()) scrollToPosition(maxScrollPosition());
}

ChatItem::Kind ChatItem::kindOf(const ChatVo& vo) {
  const Kind said{"【" + vo.name + "】: "};
  if (vo.player) return said;  // nobody speaks for the system, whatever his channel
  if (vo.channel == ChatChannel::SYSTEM) return {"【系统】: ", ColorUtils::RED};
  if (vo.channel == ChatChannel::RUMOUR) return {"【传闻】: ", ColorUtils::YELLOW};
  if (vo.channel == ChatChannel::BANNER) return {"【公告】: ", ColorUtils::YELLOW};
  if (vo.channel == ChatChannel::ALLIANCE_BATTLE_SYSTEM) return {"【号召】: ", ColorUtils::YELLOW};
  return said;
}

ChatItem::ChatItem(const ChatVo& vo, float width) {
  const Kind kind = kindOf(vo);
  const float x = addName(vo, kind) + 10;
  addWords(vo, kind, x, width - x);
}

float ChatItem::addName(const ChatVo& vo, const Kind& kind) {
  const auto label = UITools::createAutoTxt("", {.h = 30}, nameStyle.in(kind.color), Grow::Across);
  label->setText(kind.label);
  if (!vo.player) return head_.add(label).width();
  Sprite& badge = head_.add(ChatRule::badge(vo.name, vo.vipLev));
  badge.setY(std::trunc((label->height() - badge.height()) / 2) - 1);
  SpriteButton& name = head_.add(make<SpriteButton>());
  label->setTouchable(true);
  name.add(label);
  name.setX(badge.width() + 2);
  name.onClick = [this, player = vo.player](const ButtonEvent& event) {
    if (!event.hasDrag) ChatRule::openMenu(player, ChatRule::From::Name, event.at, parent());
  };
  return name.bounds().right();
}

void ChatItem::addWords(const ChatVo& vo, const Kind& kind, float x, float width) {
  if (!vo.player) return addText(ChatTextParse::notice(vo.msg), kind.color, x, width);
  if (VoiceSystemRule::isVoice(vo.msg)) {
    VoiceSystemPlayItem& voice = add(make<VoiceSystemPlayItem>(vo.msg));
    voice.setX(x);
    return head_.setY(std::trunc((voice.height() - head_.height()) / 2));
  }
  if (const auto shown = ChatTextParse::show(vo.msg)) {
    hearWhileShown(ChatMsg::CHAT_SHOW_GOODS_MSG, {this, &ChatItem::showGoods});
    return addText(*shown, ColorUtils::GREEN, x, width);
  }
  addText(ChatTextParse::typed(vo.msg), kind.color, x, width);
}

void ChatItem::addText(const ChatMarkup& markup, uint32_t color, float x, float width) {
  ChatText& text = add(make<ChatText>(markup, ChatText::Look{.color = color, .width = width}));
  text.setX(x);
  text.onLink = [this](const ChatLink& link, Point stage) { follow(link, stage); };
  head_.setY(text.baseline() - nameStyle.size * TextLayout::ascent);
}

void ChatItem::follow(const ChatLink& link, Point stage) {
  if (link.player) return ChatRule::openMenu(link.player, ChatRule::From::Link, stage, parent());
  if (link.showId.empty()) return showTip(GoodsUtils::getItemVoByBaseId(link.baseId), stage, parent());
  tapped_ = stage, asked_ = link.showId;
  if (!ChatFacade::dataManager.showGoodsDic.contains(asked_)) return App::socket.send(P10107{.showId = asked_});
  showGoods(asked_);
}

void ChatItem::showGoods(const std::string& showId) {
  const auto& shown = ChatFacade::dataManager.showGoodsDic;
  if (showId == asked_ && shown.contains(showId)) showTip(shown.at(showId), tapped_, parent());
}

ChatLinesPanel::ChatLinesPanel(const ChatLines& lines, const Box& box)
    : lines_(lines), rows_(add(make<ChatScroll>(box.w, box.h, 5, "还没有人说话，主公先打个招呼吧！", "chat/tattoo_bg"))) {
  rows_.moveTo(box.x, box.y);
  hearWhileShown(ChatMsg::CHAT_ADD_DATA, {this, &ChatLinesPanel::panelRefresh});
}

void ChatLinesPanel::panelRefresh() {
  std::vector<int> numbers;
  for (const auto& [number, line] : lines_.all()) numbers.push_back(number);
  rows_.update(numbers, [&](int number) { return make<ChatItem>(lines_.all().at(number), rows_.width() - 24); });
}
