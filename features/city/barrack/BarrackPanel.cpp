/*
 * Shows how many troops the barracks hold and offers three cards to recruit more. The cards are
 * built once; update() refills them when the window opens, when the player's data change and when
 * new free recruits are told.
 */
#include "features/city/barrack/BarrackPanel.h"

#include "game/core/GameManager.h"
#include "game/ui/TextUtils.h"

BarrackPanel::BarrackPanel() : BaseWindow({.close = true, .back = true}) {
  setTitleImage("barracks/barrackTitle");
  for (const int kind : {Recruits::tenth, Recruits::half, Recruits::all}) {
    Ref<RecruitCard> card = make<RecruitCard>("barracks", kind, "common/goods/medium_coin");
    // Kinds have to count from 1, since kind - 1 gives both the place and the index in cards_:
    // kind 2 stands at 330.
    card->moveTo(26 + 304 * static_cast<float>(kind - 1), 74);
    card->button().setGuideId("bm1" + std::to_string(kind));
    // A plain pointer, because a Ref kept by the card's own button would hold the card forever.
    card->button().onClick = [kind, button = card.get()] { BarrackFacade::recruit(kind, &button->button()); };
    cards_.push_back(card);
    content().add(card);
  }
  hearWhileShown(PlayerMsg::MAINUI_PLAYERVO_UPDATE, {this, &BarrackPanel::update});
}

void BarrackPanel::open() { update(); }

void BarrackPanel::update() {
  const Recruits now = BarrackFacade::recruits();
  troops_.setHtml("当前兵营兵力: " + TextUtils::getColorHtml(ColorUtils::HTML_GREEN, std::to_string(now.held)) + " / " +
                  std::to_string(now.most));
  // Capped, so that more troops than the limit still make just a full bar.
  bar_.set(std::min(now.held, now.most), now.most);
  for (const int kind : {Recruits::tenth, Recruits::half, Recruits::all}) {
    const Amount price = BarrackFacade::coinPrice(now.troops(kind));
    cards_[static_cast<size_t>(kind) - 1]->show(now, price, GameManager::playerVo->coinNum >= price);
  }
  cards_.front()->showFree(BarrackFacade::dataManager.freeRecruits());
}
