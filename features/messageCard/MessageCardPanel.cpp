/*
 * Shows another player's card and, on request, the player's own beside it. The constructor builds
 * both cards and listens for the messages that report new data; open() draws whatever is known
 * already, and later messages redraw it. compare() slides the window to the left and the second
 * card out to the right, or both back again, with compares_ holding which state is wanted.
 */
#include "features/messageCard/MessageCardPanel.h"

#include "features/friends/Friends.h"
#include "game/core/GameManager.h"
#include "runtime/motion/Tween.h"

namespace {
constexpr Seconds slide = 0.5;
}

MessageCardPanel::MessageCardPanel()
    : BaseWindow({.close = true, .back = true, .type = WindowType::BASIC_SECOND_SMALL, .w = frameW, .h = frameH}) {
  setTitleImage("messageCard/title_player");
  card_.moveTo(13, 62);
  own_->add(UITools::createScale9Image("common/window/bg_Window", {.w = frameW, .h = frameH}));
  own_->add(UITools::createScale9Image("common/window/panel_bg", {.x = 5, .y = 55, .w = frameW - 10, .h = frameH - 61}));
  const auto title = UITools::createImage("messageCard/title_mine");
  title->moveTo((frameW - title->width()) / 2, 5);
  own_->add(title);
  ownCard_ = &own_->add(make<MessageCard>("messageCard"));
  ownCard_->moveTo(13, 62);
  BitmapButton& away = own_->add(UITools::createBitmapButton("messageCard/btn_back", {.x = 170, .y = 502}));
  away.leadsBack = true;
  away.onClick = [this] { compare(false); };
  // Put at index 0, beneath the rest of the content, so that it slides out from behind the other
  // card.
  content().addAt(own_, 0);

  compare_.onClick = [this] { compare(true); };
  friend_.onClick = [this] {
    // Until the card has come, a tap asks for nothing.
    if (MessageCardFacade::dataManager.targetVo)
      FriendFacade::ask.send({.player = MessageCardFacade::dataManager.asked}, &friend_);
  };
  hearWhileShown(MessageCardMsg::OTHERS_INFO_LOADED, {this, &MessageCardPanel::updateTargetCard});
  hearWhileShown(FriendMsg::FRIEND, {this, &MessageCardPanel::updateTargetCard});
  hearWhileShown(SettingMsg::MYSELF_INFO_LOADED, {this, &MessageCardPanel::updateSelfCard});
}

void MessageCardPanel::open() {
  own_->setVisible(false);
  updateTargetCard(), updateSelfCard();
}

void MessageCardPanel::clear() {
  // A slide still running would go on moving the closed window. With the flag reset, the next
  // opening starts with one card.
  Tween::stopAll(*this), Tween::stopAll(*own_);
  compares_ = false;
}

void MessageCardPanel::updateTargetCard() {
  const auto& card = MessageCardFacade::dataManager.targetVo;
  card ? card_.updateCardVo(*card) : card_.clear();
  const bool known = card && FriendFacade::dataManager.find(card->player);
  friend_.setVisible(!known);
  // A friend needs no friend button, so the remaining one moves from x 256 to 166.
  compare_.placeAt(known ? 166 : 256, 502);
}

void MessageCardPanel::updateSelfCard() {
  const auto& card = MessageCardFacade::dataManager.selfVo;
  card ? ownCard_->updateCardVo(*card) : ownCard_->clear();
}

// Both stand side by side in the middle of the screen.
void MessageCardPanel::compare(bool shown) {
  // Stores the new state and leaves if it was the same already, so a repeated tap doesn't restart
  // the slide.
  if (std::exchange(compares_, shown) == shown) return;
  const float alone = (GameManager::viewRect.w - frameW * scaleX()) / 2;
  // On a view 1000 wide at scale 1, one card stands at 260; for two the window moves to 20, and
  // the pair reaches to 980.
  Tween::to(*this, slide, {.x = shown ? alone - frameW * scaleX() / 2 : alone});
  if (shown) {
    own_->setVisible(true), own_->setAlpha(0), own_->setX(0);
    Tween::to(*own_, slide, {.x = frameW, .alpha = 1});
    return;
  }
  // Reads the flag only at the end, so a card called back meanwhile stays visible.
  Tween::to(*own_, slide, {.x = 0, .alpha = 0}).onComplete({this, [this] { own_->setVisible(compares_); }});
}
