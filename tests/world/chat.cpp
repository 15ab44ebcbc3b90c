/*
 * Fills the chat with a notice, several speakers and one long message, then opens both tabs.
 */
#include "game/window/names/Social.h"
#include "tests/support/World.h"

static const World::Part chat{[](World& world) {
  world.tell("evening 6");
  world.tell("notice 14 服务器将于今晚维护，请主公提前下线。");
  world.tell("say 吕惊鸿 shows");
  world.tell("say 柳望舒 speaks 12");
  world.tell("say 江东苏太守 加入联盟你买不了吃亏，加入联盟你买不了上当，快来吧！[呲牙]今晚八点攻城[鼓掌]");
  for (const int tab : {0, 1}) world.opens(WindowName::CHAT_PANEL, tab);
}};
