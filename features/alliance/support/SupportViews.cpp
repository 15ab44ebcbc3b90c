/*
 * Two windows for help with troops: one asks the alliance for it, the other picks a hero to lend.
 * The lending window is opened with the number of a call, lists the player's heroes, strongest
 * first, and follows the call through the chat messages, closing once it is gone or full. The
 * chosen hero is a single static id that the cards compare themselves with, so a change of choice
 * needs a refresh of the list. Closing leads to the back window if one is set.
 */
#include "features/alliance/support/SupportViews.h"

#include <algorithm>

#include "game/core/GameManager.h"
#include "game/goods/BagManager.h"
#include "game/tables/TypeCodes.h"
#include "game/tables/Words.h"
#include "game/ui/Message.h"
#include "game/window/WindowManager.h"

SupportAskView::SupportAskView() : BaseWindow({.close = true, .type = WindowType::BASIC_SMALL, .w = 550, .h = 350}) {
  words_.setMaxChars(50);
  setTitleImage("allianceSupportAsk/supportTitle");
  content().add(UITools::createTxt("（向您所在联盟成员发送请求兵力支援）", {.x = 50, .y = 182, .w = 450, .h = 30},
                                   Style::body.middle().in(ColorUtils::GREEN)));
  confirm_.onClick = [this] { ask(); };
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &SupportAskView::onCloseHandler});
}

void SupportAskView::open() { words_.setText("我需要支援"); }

// Refused words leave the window open with the text as typed; otherwise the window closes without
// waiting for an answer.
void SupportAskView::ask() {
  const std::string words = words_.text();
  if (!ShieldData::checkChat(words)) return Message::show(AllianceRule::shielded);
  AllianceFacade::askSupport.send({.msg = words}, &confirm_);
  onCloseHandler();
}

void SupportAskView::onCloseHandler() {
  backWindow().empty() ? BaseWindow::onCloseHandler() : WindowManager::openBackWindow(backWindow());
}

void SupportCardItem::update() {
  const auto hero = data<Ref<GoodsItemVo>>();
  show(hero);
  // An empty card has no hero and is tested first, so that its id isn't read.
  mark(hero && hero->id == chosenId ? chosen : "");
}

SupportCardView::SupportCardView() : BaseWindow({.close = true, .type = WindowType::BASIC_WITHOUT_LIGHT_BG}) {
  setTitleImage("allianceSupportCard/chooseZYWJTitle");
  heroes_.onTap = [this](const Ref<GoodsItemVo>& hero) { choose(hero); };
  confirm_.onClick = [this] { lend(); };
  hearWhileShown(AllianceMsg::ALLIANCE_CHAT_UPDATE, {this, &SupportCardView::update});
  hearWhileShown(AllianceMsg::ALLIANCE_QUIT_SUCCESS, {this, &SupportCardView::update});
}

void SupportCardView::open() {
  // Opened without a number, it has entry 0, which update() doesn't treat as a call that has
  // ended.
  entry_ = openData().isNumber() ? openData().to<uint32_t>() : 0;
  SupportCardItem::chosenId = 0;
  std::vector<Ref<GoodsItemVo>> heroes;
  for (const auto& [id, hero] : bagManager.heroDic) {
    if (hero->goodsType != ItemType::PLAYER) heroes.push_back(hero);
  }
  // By fight, then level, then quality, highest first: of two heroes with fight 900, level 30
  // comes before level 28. Full ties keep the order of heroDic.
  std::ranges::stable_sort(heroes, std::greater(),
                           [](const Ref<GoodsItemVo>& hero) { return std::tuple(hero->fight(), hero->lev(), hero->quality); });
  heroes_.setDataSource(heroes);
  // Forget the last call before update(). Opened again for an unchanged call, update() would
  // otherwise see no difference and leave the troops at 0.
  support_ = {};
  showTroops(0);
  update();
}

// Others answer too: the call may be over meanwhile.
void SupportCardView::update() {
  const SupportVo* support = AllianceFacade::allianceChatDataManager.support(entry_);
  if (entry_ && (!support || support->isFull())) return onCloseHandler();
  // Stores the new state and compares it with the old. Chat news that doesn't touch this call
  // stops here and doesn't overwrite the troops of a hero just chosen.
  if (!support || std::exchange(support_, *support) == *support) return;
  showTroops(support->nowSupportNum);
}

void SupportCardView::showTroops(int troops) {
  troops_.setText("可接受兵力 : " + std::to_string(troops) + " / " + std::to_string(support_.maxSupportNum));
}

void SupportCardView::choose(const Ref<GoodsItemVo>& hero) {
  const int troops = hero->maxHp();
  // Too few troops in the barracks leaves an earlier choice standing, whereas a hero above the
  // call's limit clears it: with a limit of 5000, one of 6000 resets chosenId to 0.
  if (GameManager::playerVo->barrackNum < troops) return Message::show("兵营兵力值不够");
  const bool tooMany = troops > support_.maxSupportNum;
  if (tooMany) Message::show("该武将超过对方可接受的兵力上限");
  SupportCardItem::chosenId = tooMany ? 0 : hero->id;
  if (!tooMany) showTroops(troops);
  heroes_.refresh();
}

void SupportCardView::lend() {
  if (!SupportCardItem::chosenId) return Message::show("请选择支援武将");
  AllianceFacade::lend(entry_, SupportCardItem::chosenId, &confirm_);
}

void SupportCardView::onCloseHandler() {
  backWindow().empty() ? BaseWindow::onCloseHandler() : WindowManager::openBackWindow(backWindow());
}
