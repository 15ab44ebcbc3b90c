/*
 * Fills the friend list and the mail through told lines, then opens both friend tabs, three mail
 * tabs and the letter form.
 */
#include "game/window/names/Social.h"
#include "features/mail/Mail.h"
#include "tests/support/World.h"

static const World::Part social{[](World& world) {
  world.tell("friend joins 吕惊鸿");
  world.tell("friend joins 柳望舒");
  world.tell("friend asks 吕怀瑾");
  // The writer is one of the two friends who joined above, not the one still asking.
  world.tell("friend writes 柳望舒 今晚攻城[微笑]");
  world.tell("mail system 3");
  world.tell("mail player 4");
  world.tell("attacked 300");
  world.tell("attacked 20");
  for (const int tab : {0, 1}) world.opens(WindowName::FRIEND_PANEL, tab);
  for (const int tab : {MailTabIndex::BATTLE_LOG, MailTabIndex::SYSTEM_MESSAGE, MailTabIndex::PLAYER_MESSAGE})
    world.opens(WindowName::MAIL_VIEW, tab);
  world.opens(WindowName::MAILSEND_VIEW, SendMailVo{{1, "dev", 23}});
}};
