/*
 * Builds and fills the rows of the mailbox: battle reports, system mails with attachments and
 * letters from players. The constructors place the parts and attach the click handlers once;
 * update() then writes the current record into them. The handlers look the record up with data()
 * when they are clicked, so they act on what the row shows at that moment. Where an answer comes
 * later, the record is copied first.
 */
#include "features/mail/MailItems.h"

#include <algorithm>

#include "features/battle/BattleFacade.h"
#include "game/core/GameManager.h"
#include "game/goods/ClientTools.h"
#include "game/ui/Message.h"
#include "game/window/Alert.h"
#include "game/window/WindowManager.h"
#include "game/window/names/Social.h"

MailItem::MailItem(Point size)
    : card_(add(UITools::createScale9Image("mail/contentBG", {.w = size.x, .h = size.y}))),
      head_(addText(24, 12, 300, Style::name.in(ColorUtils::YELLOW))),
      time_(add(UITools::createAge({.x = size.x - 190, .y = 12, .w = 170, .h = 30}, Style::note.end().in(ColorUtils::GREY)))) {}

GameText& MailItem::addText(float x, float y, float w, const LabelStyle& style) {
  return add(UITools::createTxt("", {.x = x, .y = y, .w = w, .h = 30}, style));
}

MailLetterItem::MailLetterItem(Point size, float top, float high)
    : MailItem(size),
      letter_(add(UITools::createScroll({.x = 24, .y = top, .w = 716, .h = high}, {.stillIfFits = true, .bar = true}))) {
  // The place is kept by mail id outside the row, so it outlives both the row and the record it
  // shows.
  letter_.onScroll = [this] { MailFacade::dataManager.readTo[data<MailVo>().id] = letter_.scrollPosition(); };
}

void MailLetterItem::showWords(const Html& words) {
  // Read before the text is replaced, since a new layout could move the scroll view and let
  // onScroll overwrite the remembered place. A letter not opened yet gives 0.
  const float readTo = MailFacade::dataManager.readTo[data<MailVo>().id];
  words_.setHtml(words);
  letter_.stack();
  letter_.scrollToPosition(readTo);
}

MailBattleLogItem::MailBattleLogItem() : MailItem(size) {
  add(UITools::createImage("common/goods/small_medal", {.x = 332, .y = 46}));
  add(UITools::createImage("common/goods/small_fight", {.x = 470, .y = 46}));
  const char* icons[] = {"medal", "coin", "food"};
  for (int i = 0; i < 3; ++i) {
    // The three losses stand at y 64, 96 and 128, in the order of icons, which update() follows
    // with honor, coin and food.
    const float y = 64 + 32 * static_cast<float>(i);
    add(UITools::createImage(std::string("common/goods/small_") + icons[i], {.x = 690, .y = y}));
    losses_[i] = &addText(728, y, 120, Style::body.brush());
  }
  time_.moveTo(size.x - 190, 12);
  units_.moveTo(16, 82);
  report_.onClick = [this] {
    // Set before the battle takes over, so that the mailbox opens again on the tab the player
    // left.
    MailFacade::dataManager.comesBack = true;
    BattleFacade::replay(static_cast<int>(data<U10546List>().id), WindowName::MAIL_VIEW);
  };
  revenge_.onClick = [this] { revenge(); };
}

void MailBattleLogItem::update() {
  const auto& log = data<U10546List>();
  // The attacker comes as a list that may be empty; a default one then stands in, and front()
  // isn't touched.
  const U10546Attacker attacker = log.attacker.empty() ? U10546Attacker() : log.attacker.front();
  constexpr uint32_t attacked = 1;
  // The result is read from the side given in the log. Side 1 with result 1 means the city held,
  // while another side with result 1 means it fell.
  const bool held = log.side == attacked ? log.result == 1 : log.result != 1;
  head_.setText("Lv. " + std::to_string(attacker.lev) + "  " + attacker.name);
  clan_.setText("所在联盟:" + (attacker.clanName.empty() ? "无" : attacker.clanName));
  honor_.setText(std::to_string(attacker.honor)), fight_.setText(std::to_string(attacker.fight));
  units_.show(log.atkUnits);
  time_.show(log.ts);
  UITools::setTexture(result_, held ? "mail/battleLog/icon_Win" : "mail/battleLog/icon_Lose");
  stars_.show(log.star);
  const int32_t lost[] = {log.robHonor, log.robCoin, log.robFood};
  // Widened to 64 bits before the sign is turned, because the lowest 32-bit value has no positive
  // counterpart. A loss of 120 reads -120, and 0 stays 0.
  for (int i = 0; i < 3; ++i) losses_[i]->setText(std::to_string(-int64_t{lost[i]}));
  story_.setText(attacker.name + (held ? "妄图偷袭您的主城但被将士英勇击退。" : "趁您不备袭击了你的主城掳掠大量资源。"));
  // Of the three losses only the first shares the colour of the story.
  for (GameText* told : {&story_, losses_[0]}) told->setColour(held ? ColorUtils::ORANGE : 0x0ABBFF);
  report_.setVisible(log.flag), revenge_.setVisible(log.veng);
  // Side by side the buttons stand at 682 and 796; one alone moves between them to 740.
  report_.placeAt(log.veng ? 682 : 740, 168), revenge_.placeAt(log.flag ? 796 : 740, 168);
}

void MailBattleLogItem::revenge() {
  // A copy, because the player may answer the question below after the row has been given another
  // report.
  const U10546List log = data<U10546List>();
  // The empty check also covers go, which calls front() on the copied list.
  if (log.attacker.empty() || !BattleUtils::getByBarrackNum(WindowName::MAIL_VIEW)) return;
  const auto go = [log] {
    MailFacade::dataManager.comesBack = true;
    BattleFacade::avenge(log.attacker.front().player, static_cast<int>(log.id), WindowName::MAIL_VIEW);
  };
  // Without a truce there is nothing to lose, so the battle starts without a question.
  if (!GameManager::playerVo.isTruce) return go();
  Alert::showMsg("复仇将清除免战时间，这样您将可能被人攻击，确定继续吗？", {&MailFacade::dataManager, go},
                 {.goesBy = [] { return GameManager::playerVo.isTruce; }});
}

MailSystemItem::MailSystemItem() : MailLetterItem(size, 48, 68) {
  get_.onClick = [this] { claim(); };
  delete_.onClick = [this] {
    const MailVo& mail = data<MailVo>();
    // A mail that still holds goods is not removed from here; the player is told to take them
    // first.
    mail.gain.empty() ? void(MailFacade::remove.send({.id = mail.id}, &delete_)) : Message::show("请先领取物品后删除");
  };
}

void MailSystemItem::update() {
  const auto& mail = data<MailVo>();
  head_.setText(mail.title);
  time_.show(mail.ts);
  // Without attachments the letter takes their room too: from 48 it reaches down to 222 instead of
  // 116, where the goods begin at 124. The height is set before showWords(), which restores the
  // scroll position within it.
  letter_.setHeight(mail.gain.empty() ? 174 : 68);
  showWords(Html::markup(mail.cont));
  gains_.show(mail.gain);
  for (DisplayObject* part : std::initializer_list<DisplayObject*>{&attached_, &gains_, &get_})
    part->setVisible(!mail.gain.empty());
  // Both buttons are marked anew with the id that the row shows now.
  MailFacade::claim.mark(get_, {.id = mail.id});
  MailFacade::remove.mark(delete_, {.id = mail.id});
  // Below the claim button when there is one, otherwise nearer the middle of the row.
  delete_.placeAt(766, mail.gain.empty() ? 94 : 128);
}

void MailSystemItem::claim() {
  // Copied, since the request goes out from a continuation that may run when the row already shows
  // another mail.
  const MailVo mail = data<MailVo>();
  ClientTools::receive(mail.gain, {this, [this, mail] {
                                     MailFacade::claim.send({.id = mail.id}, &get_,
                                                            [mail] { MailFacade::dataManager.claimed = mail.gain; });
                                   }});
}

MailPlayerItem::MailPlayerItem() : MailLetterItem(size, 50, 118) {
  add(UITools::createImage("common/goods/small_medal", {.x = 570, .y = 8}));
  reply_.onClick = [this] {
    // The title goes along, so the answer is sent under the title of the letter it answers.
    const MailVo& mail = data<MailVo>();
    WindowManager::openWindow(WindowName::MAILSEND_VIEW, SendMailVo{mail.player, mail.title});
  };
  delete_.onClick = [this] { MailFacade::remove.send({.id = data<MailVo>().id}, &delete_); };
}

void MailPlayerItem::update() {
  const auto& mail = data<MailVo>();
  head_.setText(mail.fromName);
  clan_.setText(mail.fromClan), honor_.setText(std::to_string(mail.fromHonor));
  // Passes the player's text as it is, whereas a system mail goes through Html::markup first.
  showWords(mail.cont);
  MailFacade::remove.mark(delete_, {.id = mail.id});
  time_.show(mail.ts);
}
